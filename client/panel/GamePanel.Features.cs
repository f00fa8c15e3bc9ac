namespace Vorlan;

public partial class GamePanel
{
    public static string[] featureTexts = [];
    public static ObjectList<NotificationRecord> notices = new();
    public void paintFunctionTab(Graphics g) => throw new NotImplementedException();
    public void selectFunctionRow() => throw new NotImplementedException();
    public void requestDisciple() => throw new NotImplementedException();
    public void openCollectionBook() => throw new NotImplementedException();
}
