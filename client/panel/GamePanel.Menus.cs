namespace Vorlan;

public partial class GamePanel
{
    public static string[] optionTexts = [];
    public static string[] accountTexts = [];
    public static string[] autoTexts = [];
    public void openOptionList() => notYetOpened();
    public void openAccountMenu() => notYetOpened();
    public void paintOptionList(Graphics g) => notYet();
    public void selectOption() => notYet();
    public void paintAccountMenu(Graphics g) => notYet();
    public void selectAccountMenu() => notYet();
    public void initAutoRows() => notYet();
    public void paintChatChannels(Graphics g) => notYet();
    public void selectChatChannel() => notYet();
}
