/*
 * Paints the strip under a panel's header and the thin line that closes it. paintTitleBar asks the
 * current panel type for a title: a string is drawn centred, while null hands over to paintTabs,
 * which draws a frame and a caption per tab. privateChatTitle supplies the title of a private chat
 * from a kept text.
 */
namespace Vorlan;

// The strip between header and list: tabs, or the title of a list without tabs.
public partial class GamePanel
{
    private const int titleY = 59;
    private const int titleLineY = 78;

    public void paintTitleBar(Graphics g)
    {
        if (panelTypes[type].title(this) is { } title) GameFont.tahoma7bBrown.drawStringFit(g, title, listX + listW / 2, titleY, GameFont.CENTER, listW - 4);
        else paintTabs(g);
        g.setColor(UiPainter.colorOrange);
        g.fillRect(panelX + 1, titleLineY, panelW - 2, 1);
    }

    private const string tapToChat = " (Click để chat)";

    private readonly NumberLine partnerTitle = new();

    private string privateChatTitle()
    {
        // The text is joined again when chatPartner no longer matches the kept key; otherwise the
        // string of an earlier call serves.
        if (partnerTitle.isOld(chatPartner, 0)) partnerTitle.text = chatPartner + tapToChat;
        return partnerTitle.text;
    }

    private void paintTabs(Graphics g)
    {
        for (int i = 0; i < tabCaptions.Length; i++)
        {
            int x = tabStartX + i * tabW;
            PopUp.paintPopupFrame(g, x, tabTop, tabW - 1, tabHeight, i == currentTab ? 1 : 0, true);
            if (i == tabHover) g.drawImage(ItemMap.flareImage, x + tabW / 2, 62, Graphics.HCENTER | Graphics.VCENTER);
            paintTabCaption(g, tabCaptions[i], x + tabW / 2, i == currentTab ? GameFont.tahoma7Green2 : GameFont.tahoma7Grey);
        }
        // True on one tick in four (8, 12, 16), so the mark flickers at the clan tab, which has
        // index 3.
        bool blinks = type == mainType && hasClanTab && GameScreen.clanMessageMark && (GameView.gameTick & 3) == 0;
        if (blinks) g.drawImage(ItemMap.flareImage, tabStartX + 3 * tabW + tabW / 2, 77, Graphics.HCENTER | Graphics.BOTTOM);
    }

    private void paintTabCaption(Graphics g, string[] caption, int centre, GameFont font)
    {
        // A missing or empty second line leaves the first at 59; with two lines they move to 53
        // and 64.
        bool hasTwoLines = caption.Length > 1 && caption[1] != "";
        font.drawStringFit(g, caption[0], centre, hasTwoLines ? 53 : 59, GameFont.CENTER, tabW - 9);
        if (hasTwoLines) font.drawStringFit(g, caption[1], centre, 64, GameFont.CENTER, tabW - 9);
    }
}
