namespace Vorlan;

public partial class GameScreen
{
    public static int hudTextWidth;
    public static int hpBarWidth;
    public static int mpBarWidth;
    public static int spBarWidth;
    public bool menuAlert;
    public void paintStatusPanels(Graphics g) => throw new NotImplementedException();
    public void paintCharPanel(Graphics g, bool leftAligned, Char character) => throw new NotImplementedException();
    public void paintRightCharPanel(Graphics g, Char character) => throw new NotImplementedException();
    public void paintSmallCharPanel(Graphics g, int x, int y, Char character) => throw new NotImplementedException();
    public void paintHud(Graphics g) => throw new NotImplementedException();
    public void paintTouchButtons(Graphics g) => throw new NotImplementedException();
    public void paintCaptchaPad(Graphics g) => throw new NotImplementedException();
    public void paintChatButton(Graphics g) => throw new NotImplementedException();
    public void paintNoticeTicker(Graphics g) => throw new NotImplementedException();
    public void paintLuckyNumber(Graphics g) => throw new NotImplementedException();
    public void paintQuestArrow(Graphics g) => throw new NotImplementedException();
    public Char? findFirstFighter() => throw new NotImplementedException();
    public Char? findSecondFighter() => throw new NotImplementedException();
    public bool isPkActive() => throw new NotImplementedException();
    public bool isOnBattlefieldTeamMode() => throw new NotImplementedException();
    public bool isSmallScreen() => throw new NotImplementedException();
}
