/*
 * Draws the quest tab as a scrolling text with a map button below it, and handles its keys.
 * paintQuestTab draws either the current task or a hint where to find the next one, and then fits
 * the scroll to the number of lines. The lines of a task are kept in questLines and joined again
 * only when the task or the hunts have moved on. questTabKeys moves the scroll and watches the
 * button. selectMainTab passes a selection in any of the main tabs to the code of that tab, which
 * for this one opens the map.
 */
namespace Vorlan;

// The first tab: the current quest, and the button that opens the map.
public partial class GamePanel
{
    private const int questLineHeight = 12;
    /// <summary>The map button's part of the tab.</summary>
    private const int questFoot = 35;
    private const int lowScreen = 301;
    private const int allQuestsDone = -3;
    private const int masterTask = 9;
    private const int mapButtonHalfWidth = 35;
    private const int mapButtonHalfHeight = 15;

    public Scroll? questScroll;
    public int questScrollOffset;
    public int questLineCount;
    public int questLineY;
    public int questTextX;
    /// <summary>1 while the pointer is on the map button, else -1.</summary>
    public int mapButtonState = -1;

    private readonly List<QuestLine> questLines = new();
    /// <summary>
    /// The state from which questLines was last joined. fillQuestLines compares it with the current
    /// one to see whether the lines still hold.
    /// </summary>
    private QuestTask? questLinesTask;
    private int questLinesStep;
    private int questLinesCount;
    private int questLinesHunts;

    /// <summary>A line of the quest tab. A line that blinks is the step to do now.</summary>
    private readonly record struct QuestLine(string text, GameFont font, int y, bool isCentred, bool blinks);

    public void selectMainTab()
    {
        try
        {
            // Without a clan tab, index 3 fails its guard and falls to the functions, which then
            // take that place.
            switch (currentTab)
            {
                case 0: openQuestMap(); break;
                case 1: selectBagRow(); break;
                case 2: selectSkillRow(); break;
                case 3 when hasClanTab: selectClanRow(); break;
                default: selectFunctionRow(); break;
            }
        }
        catch (Exception failure)
        {
            // A failure while handling a row is logged and ends here, so that it does not reach
            // the caller.
            DebugLog.failure("Throw ex ", failure);
        }
    }

    /// <summary>
    /// Negative: the middle of the button lies 15 or 20 pixels above the lower edge of the list.
    /// Painting, pointer test and scroll height share it, so that the button is hit where it is
    /// seen.
    /// </summary>
    private static int mapButtonLift => GameView.height < lowScreen ? -15 : -20;

    public void paintQuestTab(Graphics g)
    {
        // The button and the arrows are drawn before the clip and the shift are set, so that they
        // stay in place while the text scrolls.
        if (mapImagesOn && !isOffTheMap()) paintMapButton(g);
        questTextX = listX + 5;
        if (questScroll is { scrollY: > 0 }) paintScrollArrow(g, Graphics.TRANSFORM_FLIP_V, listY + 3);
        if (questScroll != null && questScroll.scrollY < questScroll.limitY) paintScrollArrow(g, Graphics.TRANSFORM_NONE, listY + listH - 45);
        g.setClip(listX, listY, listW, listH - questFoot);
        g.translate(0, -(questScroll?.scrollY ?? 0));
        // This has to come before the scroll is set up, because painting is what brings
        // questLineCount up to date. Without any text, the scroll is left as it is.
        if (Char.myChar().currentTask is { } task) paintTask(g, task);
        else if (!paintNextQuest(g)) return;
        // While there is no scroll yet, the left side is null and differs from any count, so the
        // first frame creates one. Later it is set up again only when the number of lines changes.
        if (questScroll?.itemCount == questLineCount) return;
        questScroll ??= new Scroll();
        questScroll.setStyle(questLineCount, questLineHeight, listX, listY, listW, listH + mapButtonLift - 40, true, 1);
    }

    private static bool isOffTheMap() => GameScreen.getInstance().isMapId53To62() || GameScreen.getInstance().isMapIdAbove62();

    private void paintMapButton(Graphics g)
    {
        int x = listX + listW / 2;
        int y = listY + listH + mapButtonLift;
        g.drawImage(mapButtonState == 1 ? GameScreen.imgButtonFocus : GameScreen.imgButton, x, y, Graphics.HCENTER | Graphics.VCENTER);
        GameFont.tahoma7bBrown.drawStringFit(g, TextTable.map, x, y - 5, GameFont.CENTER, 2 * mapButtonHalfWidth - 8);
    }

    private void paintTask(Graphics g, QuestTask task)
    {
        fillQuestLines(task);
        int tick = GameView.gameTick;
        // Only ticks 11 to 19 of each 20 shake the line by a pixel: tick 14 gives 1, tick 16 gives
        // 0 and tick 5 gives 0.
        int shake = tick % 20 >= 11 ? tick % 4 / 2 : 0;
        foreach (QuestLine line in questLines)
        {
            if (line.isCentred) line.font.drawString(g, line.text, listX + listW / 2, listY + line.y, GameFont.CENTER);
            else if (line.font == GameFont.tahoma7White || line.font == GameFont.tahoma7bYellow) paintPaleLine(g, line.font, line.text, listY + line.y);
            else line.font.drawString(g, line.text, questTextX + 5 + (line.blinks ? shake : 0), listY + line.y, GameFont.LEFT);
        }
    }

    private void paintPaleLine(Graphics g, GameFont font, string text, int y) =>
        font.drawStringBorder(g, text, questTextX + 5, y, GameFont.LEFT, GameFont.tahoma7Grey);

    /// <summary>Joins the lines anew when the quest has moved on.</summary>
    private void fillQuestLines(QuestTask task)
    {
        int hunts = huntProgress();
        // Whatever the lines show has to be covered by this comparison; a value left out of it
        // would stay on the screen after it had changed.
        if (questLinesTask == task && questLinesStep == task.stepIndex && questLinesCount == task.doneCount && questLinesHunts == hunts)
        {
            return;
        }
        questLinesTask = task;
        questLinesStep = task.stepIndex;
        questLinesCount = task.doneCount;
        questLinesHunts = hunts;
        questLines.Clear();
        questLineY = 14;
        foreach (string name in task.nameLines) addQuestLine(name, GameFont.tahoma7Grey, -5, isCentred: true);
        // addSteps begins by adding this height again. With one name, drawn at 9, the first step
        // therefore stands at 26.
        questLineY -= questLineHeight;
        addSteps(task);
        questLineY += 5;
        addDetails(task);
        addHunts();
        questLineCount = questLines.Count;
    }

    /// <summary>A colour at the beginning of a line also holds for the lines after it.</summary>
    private void addDetails(QuestTask task)
    {
        GameFont font = GameFont.tahoma7Green2;
        foreach (string line in task.detailLines)
        {
            // The length is tested first, since cutting two characters from a shorter line would
            // throw. After "c1Go" a plain "east" is bold yellow as well, and the mark itself is
            // not shown.
            GameFont? marked = line.Length < 2 ? null : line[..2] switch
            {
                "c0" => GameFont.tahoma7bBrown,
                "c1" => GameFont.tahoma7bYellow,
                "c2" => GameFont.tahoma7bGreen,
                _ => null,
            };
            font = marked ?? font;
            addQuestLine(marked == null ? line : line[2..], font);
        }
    }

    private void addQuestLine(string text, GameFont font, int shift = 0, bool isCentred = false, bool blinks = false)
    {
        // The shift moves this line only; the lines after it keep their distance.
        questLines.Add(new QuestLine(text, font, questLineY + shift, isCentred, blinks));
        questLineY += questLineHeight;
    }

    private void addQuestText(string text, GameFont font, bool blinks = false)
    {
        // Each wrapped piece becomes a line of its own and so counts for the height of the scroll.
        foreach (string line in font.splitToLines(text, listW - 16)) addQuestLine(line, font, blinks: blinks);
    }

    /// <summary>Done steps are white; of those to do only the first is told, the others stay a secret.</summary>
    private void addSteps(QuestTask task)
    {
        questLineY += questLineHeight;
        string lastName = "";
        bool pendingShown = false;
        for (int i = 0; i < task.stepNames.Length; i++)
        {
            string? name = task.stepNames[i];
            // A step without a name is skipped once it is done. While it is still to do, it
            // repeats the last name, as the step before it is going on.
            if (name == null && i < task.stepIndex) continue;
            string text = "- " + (name ?? lastName);
            lastName = name ?? lastName;
            GameFont? font = null;
            if (name != null) (text, font) = describeStep(task, i, text);
            // No font means still to do. With the names A, none, B and the step index 1, this
            // gives a white "- A", a blinking "- A" and "- ...".
            if (font != null) addQuestText(text, font);
            else if (pendingShown) addQuestLine("- ...", GameFont.tahoma7Grey);
            else addQuestText(text, GameFont.tahoma7Blue, blinks: true);
            pendingShown |= font == null;
        }
    }

    /// <summary>The step's text with its count; no font for a step that is still to do.</summary>
    private static (string text, GameFont? font) describeStep(QuestTask task, int step, string text)
    {
        // A step beyond the end of stepCounts is treated like one with -1: it has no count to
        // show.
        int count = step < task.stepCounts.Length ? task.stepCounts[step] : (short)-1;
        bool isDone = step < task.stepIndex;
        if (count == -1) return (text, isDone ? GameFont.tahoma7White : null);
        // A count of 1 is not written out. For a count of 10, a done step ends in (10/10), the
        // current one in (4/10) after four, and a later one in 0/10.
        bool isCounted = count != 1;
        if (isDone) return (isCounted ? $"{text} ({count}/{count})" : text, GameFont.tahoma7White);
        if (step > task.stepIndex) return (isCounted ? $"{text} 0/{count}" : text, null);
        // The current step gets a font of its own as soon as its count is full. It is then no
        // longer pending, so addSteps tells the next step openly.
        return (isCounted ? $"{text} ({task.doneCount}/{count})" : text, task.doneCount == count ? GameFont.tahoma7 : null);
    }

    private void addHunts()
    {
        foreach (HuntMission hunt in Char.myChar().huntMissions.items)
        {
            string verb = hunt.kind == 0 ? TextTable.kill : TextTable.killBoss;
            bool isDone = hunt.doneCount >= hunt.needCount;
            // The cast turns a negative id into a very large number, so one comparison covers both
            // ends; an unknown monster gets an empty name.
            string name = (uint)hunt.mobTemplateId < (uint)Mob.templates.Length ? Mob.templates[hunt.mobTemplateId].name : "";
            addQuestText($"{verb} {name} ({hunt.doneCount}/{hunt.needCount})", isDone ? GameFont.tahoma7 : GameFont.tahoma7Green2);
            addQuestText(hunt.description, GameFont.tahoma7Green2);
        }
    }

    private static int huntProgress()
    {
        int progress = 0;
        // Not a sum to show but a number that changes with the hunts. Template 5 with 2 done gives
        // 8; a second hunt with template 0 and none done makes it 249. The added 1 lets even such
        // a hunt differ from no hunt.
        foreach (HuntMission hunt in Char.myChar().huntMissions.items) progress = progress * 31 + hunt.doneCount + hunt.mobTemplateId + 1;
        return progress;
    }

    /// <summary>Without a quest: where to get the next one. False when nobody knows.</summary>
    private bool paintNextQuest(Graphics g)
    {
        // These lines are not counted, so the scroll is set up with nothing to move.
        questLineCount = 0;
        if (nextQuestText() is not { } text) return false;
        string[] lines = GameFont.tahoma7White.splitToLines(text, 150);
        for (int i = 0; i < lines.Length; i++) paintPaleLine(g, GameFont.tahoma7White, lines[i], listY + 14 + i * questLineHeight);
        return true;
    }

    private static string? nextQuestText()
    {
        int map = GameScreen.getQuestTargetMap();
        int npc = GameScreen.getQuestTargetNpc();
        // Has to be tested before the check for negative values below, which would take -3 as an
        // unknown place.
        if (map == allQuestsDone || npc == allQuestsDone) return TextTable.questDirections[3];
        var me = Char.myChar();
        if (me.taskId == masterTask && me.charClass is { id: 0 }) return TextTable.joinClassForQuest;
        if (map < 0 || npc < 0) return null;
        string npcName = npc < Npc.templates.Length ? Npc.templates[npc].name : "";
        string mapName = MapTiles.nameOf(map);
        // The sentence is joined only when the map or the person has changed; otherwise the kept
        // text is returned.
        return nextQuest.isOld(TextTable.questDirections[0], map, npc)
            ? nextQuest.text = TextTable.questDirections[0] + npcName + TextTable.questDirections[1] + mapName + TextTable.questDirections[2]
            : nextQuest.text;
    }

    private static readonly NumberLine nextQuest = new();

    public void questTabKeys()
    {
        if (GameKey.take(GameKey.up)) questScrollOffset -= 5;
        if (GameKey.take(GameKey.down)) questScrollOffset += 5;
        // The 60 makes room for the button: 20 lines are 240 high, so with listH 150 the offset
        // may reach 150. The inner Math.Max keeps the limit from going below 0, where Math.Clamp
        // would throw.
        questScrollOffset = Math.Clamp(questScrollOffset, 0, Math.Max(0, questLineHeight * questLineCount - listH + 60));
        // On touch screens the scroll follows the pointer alone, and the offset moved by keys is
        // not handed to it.
        if (!GameView.isTouch) questScroll?.targetY = questScrollOffset;
        questScroll?.updateKey();
        // Comes after the scroll's own update, so that its pressed state is fresh and dragging the
        // text does not press the button.
        updateMapButton();
        GameView.clearKeyPressed();
    }

    private void updateMapButton()
    {
        mapButtonState = -1;
        if (!mapImagesOn || GameScreen.getInstance().isMapId53To62() || questScroll is { pressed: true }) return;
        int left = listX + listW / 2 - mapButtonHalfWidth;
        int top = listY + listH + mapButtonLift - mapButtonHalfHeight;
        if (!GameView.isPointerHoldIn(left, top, 2 * mapButtonHalfWidth, 2 * mapButtonHalfHeight)) return;
        mapButtonState = 1;
        // Holding the pointer on the button only lights it up; the release inside it is what
        // counts.
        if (!GameView.isPointerJustRelease) return;
        SoundManager.getInstance().playClickSound();
        // The map is not opened here; only a short countdown is started. The pointer events are
        // then cleared, so that the same release is not used a second time.
        selectCountdown = 2;
        GameView.clearAllPointerEvent();
    }
}
