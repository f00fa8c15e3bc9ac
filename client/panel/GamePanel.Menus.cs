namespace Vorlan;

public partial class GamePanel
{
    public static string[] optionTexts = [];
    public static string[] accountTexts = [];
    public static string[] autoTexts = [];
    public void openOptionList() => throw new NotImplementedException();
    public void openAccountMenu() => throw new NotImplementedException();
    public void paintOptionList(Graphics g) => throw new NotImplementedException();
    public void selectOption() => throw new NotImplementedException();
    public void paintAccountMenu(Graphics g) => throw new NotImplementedException();
    public void selectAccountMenu() => throw new NotImplementedException();
    public void initAutoRows() => throw new NotImplementedException();
    public void paintChatChannels(Graphics g) => throw new NotImplementedException();
    public void selectChatChannel() => throw new NotImplementedException();
}
