namespace Vorlan;

/// <summary>An entry on the clan's board: a line of chat, or a request for beans or for joining.</summary>
public class ClanMessage
{
    private const int maxMessages = 20;

    /// <summary>The newest first.</summary>
    public static ObjectList<ClanMessage> messages => LoginState.now.clanMessages;

    public int id;
    public int type;
    public int playerId;
    public string senderName = "";
    public bool hasBadge;
    /// <summary>The sender's role in the clan.</summary>
    public sbyte role;
    /// <summary>Seconds since 1970; 0 when it isn't known.</summary>
    public long time;
    public int elapsedSeconds;
    public string[] chatLines = [];
    /// <summary>Not 0: the chat is shown in red.</summary>
    public sbyte color;
    public int beansReceived;
    public int beansRequested;
    /// <summary>Captions of the buttons that answer it.</summary>
    public string[]? options;

    private readonly NumberLine ageLine = new();
    private readonly NumberLine beanLine = new();

    private bool isComplete => beansRequested != 0 && beansRequested == beansReceived;

    /// <summary>
    /// Puts a message on the board, at the end for position -1, else at the top. One with a known id takes the place of
    /// the old one or goes to the top. Bean requests that are complete leave.
    /// </summary>
    public static void add(ClanMessage message, int position, bool toFront)
    {
        for (int i = 0; i < messages.size(); i++)
        {
            ClanMessage listed = messages.items[i];
            if (listed.id == message.id)
            {
                messages.removeElementAt(i);
                messages.insertElementAt(message, toFront ? 0 : i);
                return;
            }
            if (listed.isComplete) messages.removeElementAt(i--);
        }
        if (position == -1) messages.addElement(message);
        else messages.insertElementAt(message, 0);
        if (messages.size() > maxMessages) messages.removeElementAt(maxMessages);
    }

    public void update()
    {
        if (time != 0) elapsedSeconds = (int)(SystemUtils.currentTimeMillis() / 1000 - time);
    }

    /// <summary>Two lines in a row that is so wide.</summary>
    public void paint(Graphics g, int x, int y, int width)
    {
        GameFont nameFont = fontOfRole(role);
        if (ageLine.isOld(TextTable.ago, elapsedSeconds / 60, type))
        {
            ageLine.text = (type == ClanPost.BEAN_REQUEST ? TextTable.requestBean + " " : "") + TextUtils.formatTimeLeft(elapsedSeconds) + " " + TextTable.ago;
        }
        switch (type)
        {
            case ClanPost.CHAT:
                int ageWidth = GameFont.tahoma7Grey.getWidth(ageLine.text);
                nameFont.drawStringFit(g, senderName, x + 3, y + 1, GameFont.LEFT, width - ageWidth - 12);
                if (hasBadge) TimedEffectRegistry.paintFirstAt(g, x + nameFont.getWidth(senderName) + 4, y + 1);
                GameFont.tahoma7Grey.drawString(g, ageLine.text, x + width - 3, y + 1, GameFont.RIGHT);
                (color != 0 ? GameFont.tahoma7Red : GameFont.tahoma7Grey).drawStringFit(g, firstLine, x + 3, y + 11, GameFont.LEFT, width - 6);
                break;
            case ClanPost.BEAN_REQUEST:
                if (beanLine.isOld(senderName, beansReceived, beansRequested))
                {
                    beanLine.text = senderName + " (" + beansReceived + "/" + beansRequested + ")";
                }
                nameFont.drawStringFit(g, beanLine.text, x + 3, y + 1, GameFont.LEFT, width - 6);
                GameFont.tahoma7Blue.drawStringFit(g, ageLine.text, x + 3, y + 11, GameFont.LEFT, width - 6);
                break;
            case ClanPost.JOIN_REQUEST:
                nameFont.drawStringFit(g, senderName, x + 3, y + 1, GameFont.LEFT, width - 6);
                GameFont.tahoma7Blue.drawStringFit(g, TextTable.requestJoin, x + 3, y + 11, GameFont.LEFT, width - 6);
                break;
        }
    }

    /// <summary>The chat's first line, with dots when there are more.</summary>
    private string firstLine => field ??= chatLines.Length == 0 ? "" : chatLines[0] + (chatLines.Length > 1 ? "..." : "");

    public static GameFont fontOfRole(int role) => role switch
    {
        ClanRole.LEADER => GameFont.tahoma7bRed,
        ClanRole.DEPUTY => GameFont.tahoma7bGreen,
        ClanRole.MEMBER => GameFont.tahoma7bGreen2,
        _ => GameFont.tahoma7bBrown,
    };
}
