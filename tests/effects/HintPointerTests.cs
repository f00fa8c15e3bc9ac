/*
 * Tests where HintPointer puts its hand for a step of the quest, and when the hand presses. The
 * constructor builds what the hand can choose from: a panel with a known place, an exit, a
 * character to talk to and two monsters. setTask() then picks the step, and locate() reads the
 * result from the static fields of HintPointer. Those fields outlive a test, so the flags for
 * visited and finished steps are cleared first.
 */
using Vorlan.Tests.Model;

namespace Vorlan.Tests.Effects;

public class HintPointerTests : MapTest
{
    public HintPointerTests()
    {
        player.mp = 10;
        GameView.menu = new CommandMenu();
        GameView.panel = new GamePanel { listX = 40, listY = 30, listW = 100, listH = 150, tabStartX = 50 };
        GameView.isTouch = true;
        GameView.currentScreen = GameScreen.getInstance();
        HintPointer.visitedTask2 = HintPointer.visitedTask3 = HintPointer.doneTask2 = false;
        MapTiles.mapId = 1;
        PopUp.add(new PopUp("Exit", 200, 200));
        Npc.templates = [new NpcTemplate(), new NpcTemplate { id = 1 }];
        GameScreen.questTargetNpcs = [1, 1, 1, 1, 1, 1];
        GameScreen.npcs.addElement(new Npc(0, 1, 500, 60, 1, 0));
        GameScreen.mobs.addElement(new Mob { x = 10, y = 20 });
        // Only this second monster is given the standing status, so it is the one to be pointed
        // at.
        GameScreen.mobs.addElement(new Mob { x = 700, y = 80, status = Mob.STATUS_STAND });
    }

    private void setTask(int taskId, int step) =>
        player.currentTask = new QuestTask(taskId, step, "", "", [], [], 0, []);

    private (int, int, bool) locate()
    {
        // Run twice, so that the place asserted is one that a repeated call keeps.
        HintPointer.locate();
        HintPointer.locate();
        return (HintPointer.x, HintPointer.y, HintPointer.inMap);
    }

    [Fact]
    public void Points_at_what_the_step_needs()
    {
        PopUp exit = PopUp.popups.firstElement();
        // The hand goes to the middle of the exit and 30 below its top; for a monster it goes 5
        // below its y, so 80 gives 85.
        var atExit = (exit.x + exit.w / 2, exit.y + 30, true);
        var atNpc = (500, 60, true);
        var atMob = (700, 85, true);
        var atBottom = (GameView.width / 2, GameView.height - 15, false);

        setTask(0, 1);
        Assert.Equal(atExit, locate());
        setTask(0, 2);
        Assert.Equal(atNpc, locate());
        setTask(1, 0);
        Assert.Equal(atMob, locate());
        GameView.panel.isShow = true;
        setTask(0, 3);
        // With the panel open the hand points into the list: 40 + 100 / 2 = 90 and 30 + 20 = 50.
        // On the wrong tab it points 35 below listY instead, 10 or 90 to the right of tabStartX.
        Assert.Equal((90, 50, false), locate());
        GameView.panel.currentTab = 1;
        Assert.Equal((60, 65, false), locate());
        setTask(3, 0);
        Assert.Equal((140, 65, false), locate());
        GameView.panel.currentTab = 2;
        // The result isn't read, but the call is needed: it notes that tab 2 was visited, and so
        // the hand turns to the exit once the panel is closed.
        locate();
        GameView.panel.isShow = false;
        Assert.Equal(atExit, locate());
        player.actionStatus = Char.STATUS_DEAD;
        Assert.Equal(atBottom, locate());
    }

    [Fact]
    public void Without_a_step_there_is_no_hand()
    {
        foreach ((int task, int step) in new[] { (2, 1), (4, 0), (3, 2) })
        {
            // Both flags are raised before each step, otherwise the assertion would also hold if
            // locate() left them alone.
            HintPointer.shown = HintPointer.edgeArrow = true;
            setTask(task, step);
            locate();
            Assert.Equal((false, false), (HintPointer.shown, HintPointer.edgeArrow));
        }
        player.currentTask = null;
        HintPointer.shown = true;
        HintPointer.update();
        Assert.False(HintPointer.shown);
    }

    [Fact]
    public void The_mark_moves_to_the_next_monster()
    {
        setTask(1, 0);
        locate();
        Mob marked = GameScreen.mobs.lastElement();
        Assert.True(marked.hintMark);
        Mob first = GameScreen.mobs.firstElement();
        first.status = Mob.STATUS_STAND;
        GameScreen.cameraX = 0;
        marked.x = 5000;
        // The mark stays on its monster although another one now stands and this one is far away;
        // it moves on only when the monster is gone.
        Assert.Equal((5000, 85, true), locate());
        marked.status = Mob.STATUS_GONE;
        locate();
        Assert.Equal((10, 25, true), locate());
    }

    [Fact]
    public void A_press_ends_when_the_double_tap_becomes_a_tap()
    {
        GameScreen.questTargetNpcs = [];
        setTask(1, 0);
        LoginState.now.hintPressing = true;
        LoginState.now.hintBounceTicks = 5;
        HintPointer.update();
        Assert.True(HintPointer.pressed);
        // The step changes in the middle of a press. The next update must drop both flags, or the
        // old press would go on at the new place.
        setTask(0, 1);
        HintPointer.update();
        Assert.Equal((false, false), (HintPointer.pressed, HintPointer.pressing));
    }

    [Fact]
    public void Hand_presses_every_fifty_ticks()
    {
        GamePanel.imgHand = TestHost.makeImage(14, 16);
        setTask(0, 2);
        HintPointer.pressing = false;
        HintPointer.bounceTicks = 0;
        var presses = new List<int>();
        for (int tick = 1; tick <= 61; tick++)
        {
            HintPointer.update();
            if (HintPointer.pressed) presses.Add(tick);
        }
        // After some fifty ticks at rest come two presses of two ticks each, with two ticks
        // between them. Counting to 61 shows that no third one follows at once.
        Assert.Equal([52, 53, 56, 57], presses);
        host.paint(HintPointer.paint);
        // The picture begins 15 to the left of 500; the host draws two pixels for each logical
        // one.
        Assert.Equal((500 - 15) * 2, host.drawnArea().Left);
    }
}
