namespace Vorlan;

/// <summary>The quest that the own character is on.</summary>
public class QuestTask
{
    private const int panelMargin = 20;

    public short taskId;

    /// <summary>The current step.</summary>
    public int stepIndex;

    /// <summary>The count to reach in each step, -1 for a step without one.</summary>
    public short[] stepCounts;

    /// <summary>Name and detail, wrapped for the panel.</summary>
    public string[] nameLines;

    public string[] detailLines;
    public string?[] stepNames;

    /// <summary>One text a step, shown while the step is the current one.</summary>
    public string?[] contents;

    /// <summary>Count reached in the current step.</summary>
    public short doneCount;

    public QuestTask(int taskId, int stepIndex, string name, string detail, string?[] stepNames, short[] stepCounts, int doneCount, string?[] contents)
    {
        this.taskId = (short)taskId;
        this.stepIndex = stepIndex;
        nameLines = wrap(GameFont.tahoma7Grey, name);
        detailLines = wrap(GameFont.tahoma7Green2, detail);
        this.stepNames = stepNames;
        this.stepCounts = stepCounts;
        this.doneCount = (short)doneCount;
        this.contents = contents;
    }

    private static string[] wrap(GameFont font, string text) =>
        text.Length == 0 ? [] : font.splitToLines(text, GamePanel.panelWidth - panelMargin);
}
