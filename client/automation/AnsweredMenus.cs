namespace Vorlan;

/// <summary>
/// Menus that come because the add-on asked somebody for something. It sends its answer along with the question, so these menus
/// never open, and what the player has open stays.
/// </summary>
internal static class AnsweredMenus
{
    private const int patienceMs = 10_000;
    /// <summary>A message that doesn't say whose menu it brings.</summary>
    public const int anybody = -1;
    /// <summary>The question whether a thing shall be sold at its price.</summary>
    public const int saleQuestion = -2;

    private static List<(int npcTemplateId, long until)> expected => LinkState.now.answeredMenus;

    public static void expect(int npcTemplateId, int count = 1)
    {
        long until = SystemUtils.currentTimeMillis() + patienceMs;
        for (; count > 0; count--) expected.Add((npcTemplateId, until));
    }

    /// <summary>True for a menu that is answered already.</summary>
    public static bool take(int npcTemplateId)
    {
        // The player has asked somebody as well.
        if (npcTemplateId == anybody && InfoDialog.waiting) return false;
        long now = SystemUtils.currentTimeMillis();
        expected.RemoveAll(menu => menu.until < now);
        int index = expected.FindIndex(menu => npcTemplateId == anybody ? menu.npcTemplateId >= 0 : menu.npcTemplateId == npcTemplateId);
        if (index < 0) return false;
        expected.RemoveAt(index);
        return true;
    }
}
