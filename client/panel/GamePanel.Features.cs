namespace Vorlan;

public partial class GamePanel
{
    public static string[] featureTexts = [];
    public static ObjectList<NotificationRecord> notices = new();
    public void paintFunctionTab(Graphics g) => notYet();
    public void selectFunctionRow() => notYet();
    public void requestDisciple() => notYet();
    public void openCollectionBook() => notYet();
}
