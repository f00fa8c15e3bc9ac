/*
 * Checks how an Npc counts down its timed state, marks the player's tasks, collapses and is
 * painted. The constructor fills the static template table and quest targets before each test;
 * makeNpc then creates a figure at (100, 72) and enters it in the shared list. The tests advance
 * it through update, move the host's clock by hand where real time matters, and paint it to look
 * at the drawn area.
 */
namespace Vorlan.Tests.Model;

public class NpcTests : MapTest
{
    private const int states = 51;
    private const int collapsing = 50;

    public NpcTests()
    {
        // The table is indexed by template id, so position and id have to agree.
        Npc.templates = Enumerable.Range(0, 60).Select(id => new NpcTemplate { id = id, name = "Npc" + id }).ToArray();
        GameScreen.questTargetNpcs = [7];
    }

    private static Npc makeNpc(int templateId, int status = 1)
    {
        var npc = new Npc(0, status, 100, 72, templateId, 0);
        GameScreen.npcs.addElement(npc);
        return npc;
    }

    /// <summary>
    /// The number of steps is given by the array lengths, and step counts from 0: step 2 of 3 is
    /// the last.
    /// </summary>
    private static QuestTask makeTask(int step, int steps) =>
        new(9, step, "", "", new string[steps], new short[steps], 0, new string[steps]);

    /// <summary>
    /// A hundred updates with the clock at rest leave the countdown at 2. Three seconds are then
    /// let pass, one more than needed, to show that it stops at 0.
    /// </summary>
    [Fact]
    public void Counts_seconds_whatever_the_tick_rate()
    {
        Npc npc = makeNpc(states, 1);
        Assert.Equal(1, npc.stateIndex);
        npc.setTimedStatus(0, 2);
        run(100, npc.update);
        Assert.Equal((0, 2), (npc.stateIndex, npc.countdownSeconds));
        for (int i = 0; i < 3; i++)
        {
            host.skipTime(1000);
            npc.update();
        }
        Assert.Equal(0, npc.countdownSeconds);
    }

    /// <summary>Mark 57 offers a class, 62 ends its task, 98 belongs to the quest's next step; 0 means no mark.</summary>
    [Theory]
    [InlineData(7, 0, 0, 1, 98)]
    [InlineData(8, 0, 0, 1, 0)]
    [InlineData(7, 0, -1, 1, 0)]
    [InlineData(10, 9, -1, 1, 57)]
    [InlineData(10, 10, 2, 3, 62)]
    [InlineData(10, 10, 1, 3, 0)]
    [InlineData(11, 9, -1, 1, 0)]
    public void Shows_the_mark_of_the_players_task(int templateId, int taskId, int step, int steps, int mark)
    {
        player.taskId = taskId;
        player.charClass = new SkillClassRecord { id = 3 };
        player.currentTask = step < 0 ? null : makeTask(step, steps);
        Npc npc = makeNpc(templateId);
        run(1, npc.update);
        Assert.Equal(mark == 0 ? null : GameScreen.effectFrameTable[mark], npc.effectFront);
        // This static call is not told about any figure, yet it has to clear the mark of this one.
        Npc.clearAllTaskMarks();
        Assert.Null(npc.effectFront);
    }

    /// <summary>
    /// Each of the two pictures lasts two ticks; the first shows for just one tick at the start.
    /// </summary>
    [Fact]
    public void The_mark_plays_on_without_a_gap()
    {
        player.currentTask = makeTask(0, 1);
        Npc npc = makeNpc(7);
        var shown = new List<int>();
        run(9, () =>
        {
            npc.update();
            host.paint(npc.paint);
            shown.Add(npc.effectFrontIndex);
        });
        Assert.Equal([0, 1, 1, 0, 0, 1, 1, 0, 0], shown);
    }

    [Fact]
    public void Only_the_collapsed_one_disappears()
    {
        Npc npc = makeNpc(collapsing);
        Npc.collapseActive = true;
        run(110, npc.update);
        Assert.False(Npc.collapseActive);
        Assert.NotEqual(collapsing, npc.template!.id);
        // A new figure must still get template 50: the collapse may change the figure's own
        // template, but not the shared table.
        Assert.Equal(collapsing, makeNpc(collapsing).template!.id);
    }

    [Fact]
    public void Figures_are_drawn_from_their_parts_and_named()
    {
        PartTemplate makePart(int type, short imageId)
        {
            var part = new PartTemplate(type);
            for (int i = 0; i < part.images!.Length; i++) part.images[i] = new PartImage { imageId = imageId };
            return part;
        }
        GameScreen.partTable = [makePart(0, 0), makePart(1, 0), makePart(2, 0)];
        SmallImageCache.sheets = null;
        SmallImageCache.entries = [new FrameStrip(TestHost.makeImage(4, 4))];
        // Part 900 is far beyond the three entries of partTable; the rest of the figure must be
        // drawn without it.
        Npc.templates[8] = new NpcTemplate { id = 8, head = 0, body = 1, leg = 900, name = "Trader" };
        Npc npc = makeNpc(8);
        host.paint(npc.paint);
        Assert.InRange(host.drawnArea().Height, 30, 80);
        host.paint(npc.paintOverlay);
        // The drawn area is measured at double scale, hence the factor 2. The name has to end
        // above the head, whose top is at 72 - height.
        Assert.True(host.drawnArea().Bottom < (72 - npc.height) * 2);
    }

    [Fact]
    public void Speakers_without_a_place_have_no_template()
    {
        var speaker = new Npc(-1, 0, -100, -100, 5, 0);
        speaker.update();
        host.paint(speaker.paint);
        host.paint(speaker.paintOverlay);
        Assert.True(host.drawnArea().IsEmpty);
    }
}
