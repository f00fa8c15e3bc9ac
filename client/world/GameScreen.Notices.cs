namespace Vorlan;

/// <summary>Starts what the screen shows for a short time: notices, flying texts, markers, rolling digits, zones.</summary>
public partial class GameScreen
{
    public const int flyingTextSlots = 5;
    private const int flyingTextRise = 10;
    private const int flyingTextStep = 5;
    private const int flyingTextNear = 20;
    private const int noticeLineWidth = 500;
    private const int maxBossSightings = 5;
    private const int duelSeconds = 180;
    private const int rollStartTicks = 100;

    // The strip along the bottom edge.

    /// <summary>Notices of the server, the running one first.</summary>
    public static readonly ObjectList<string> noticeQueue = new();
    public bool noticeRunning;
    public int noticeX;
    public int noticeWidth;
    /// <summary>A notice that began with "!" runs: the world is dimmed and fireworks go off.</summary>
    public bool importantNotice;

    public string noticeText = "";
    public string[] noticeLines = [];

    // Texts that rise or fall from a point; a travel of -1 is a free slot.

    public static ref int[] flyTravel => ref MapState.now.flyTravel;
    public static ref int[] flyLimit => ref MapState.now.flyLimit;
    public static ref int[] flyX => ref MapState.now.flyX;
    public static ref int[] flyY => ref MapState.now.flyY;
    public static ref int[] flyDx => ref MapState.now.flyDx;
    public static ref int[] flyDy => ref MapState.now.flyDy;
    public static ref int[] flyHold => ref MapState.now.flyHold;
    public static ref string[] flyText => ref MapState.now.flyText;
    public static ref int[] flyStyle => ref MapState.now.flyStyle;

    // Two short markers; an age of -1 is a free slot.

    public static ref int[] markerAge => ref MapState.now.markerAge;
    public static ref int[] markerX => ref MapState.now.markerX;
    public static ref int[] markerY => ref MapState.now.markerY;
    public static ref int[] markerDir => ref MapState.now.markerDir;
    public static ref int[] markerFrame => ref MapState.now.markerFrame;

    // The lucky number, one entry a digit; it shows until rollEndTicks is 0.

    public int[] rollTarget = [];
    public int[] rollShown = [];
    public int[] rollDelay = [];
    public int[] rollCount = [];
    public int[] rollExtra = [];
    public int rollIndex;
    public int rollEndTicks;
    public string rollCaption = "";
    public static ref long rollSecondMark => ref LoginState.now.rollSecondMark;
    public static ref int rollSeconds => ref LoginState.now.rollSeconds;

    // The countdown of a duel.

    public int countdownSeconds;
    public long countdownTick;
    public long countdownStart;

    // The zones of the map, one entry each.

    public int[] zoneIds = [];
    public int[] zoneStates = [];
    public int[] zonePlayers = [];
    public int[] zoneMaxPlayers = [];
    public string?[] zoneTopNames1 = [];
    public int[] zoneTopRanks1 = [];
    public string?[] zoneTopNames2 = [];
    public int[] zoneTopRanks2 = [];

    /// <summary>Queues a notice for the strip; "!" in front makes it an important one.</summary>
    public void addServerNotice(string text)
    {
        if (!noticeRunning)
        {
            noticeWidth = GameFont.tahoma7bYellow.getWidth(text);
            noticeRunning = true;
            noticeX = GameView.width;
        }
        if (text.StartsWith('!'))
        {
            text = text[1..];
            importantNotice = true;
        }
        BossTracker.instance.onServerNotice(text);
        if (text.StartsWith("BOSS", StringComparison.Ordinal) && BossSighting.fromNotice(text) is { } sighting)
        {
            ObjectList<BossSighting> sightings = AutoPlayPanel.instance.bossSightings;
            sightings.addElement(sighting);
            if (sightings.size() > maxBossSightings) sightings.removeElementAt(0);
        }
        noticeQueue.addElement(text);
    }

    private void clearNotices()
    {
        noticeQueue.removeAllElements();
        noticeRunning = false;
        importantNotice = false;
    }

    /// <summary>Sets the lines at the left edge; an empty text removes them.</summary>
    public void setNoticeText(string text)
    {
        noticeText = text;
        noticeLines = GameFont.tahoma7.splitToLines(text, noticeLineWidth);
    }

    /// <summary>Rolls digits that settle one after the other; the caption follows as a notice.</summary>
    public void startDigitRoll(string digits, string caption)
    {
        rollTarget = new int[digits.Length];
        rollShown = new int[digits.Length];
        rollDelay = new int[digits.Length];
        rollCount = new int[digits.Length];
        rollExtra = new int[digits.Length];
        for (int i = 0; i < digits.Length && char.IsAsciiDigit(digits[i]); i++)
        {
            rollTarget[i] = digits[i] - '0';
            rollShown[i] = Util.randomRange(0, 10);
            rollDelay[i] = 1;
        }
        rollCaption = caption;
        rollIndex = 0;
        rollEndTicks = rollStartTicks;
        rollSeconds = 0;
        rollSecondMark = SystemUtils.currentTimeMillis();
    }

    /// <summary>Lets a text fly from a point; when all slots are busy it is dropped.</summary>
    public static void addFlyingText(string text, int x, int y, int dx, int dy, int style)
    {
        int slot = Array.IndexOf(flyTravel, -1);
        if (slot < 0) return;
        flyText[slot] = text;
        flyStyle[slot] = style;
        flyX[slot] = x;
        flyY[slot] = y;
        flyDx[slot] = dx;
        flyDy[slot] = dy < 0 ? -flyingTextStep : flyingTextStep;
        flyTravel[slot] = 0;
        flyHold[slot] = 0;
        flyLimit[slot] = flyingTextRise;
        if (dy >= 0) return;
        // Texts that rise from one place end one above the other.
        for (int other = 0; other < flyingTextSlots; other++)
        {
            if (other == slot || flyTravel[other] == -1 || Math.Abs(x - flyX[other]) > flyingTextNear) continue;
            if (flyLimit[other] == flyLimit[slot]) flyLimit[slot] += flyingTextRise;
        }
    }

    /// <summary>Starts a marker; false when both slots are busy.</summary>
    public static bool addMarker(int x, int y, int dir)
    {
        int slot = markerAge[0] == -1 ? 0 : 1;
        if (markerAge[slot] != -1) return false;
        markerAge[slot] = 0;
        markerDir[slot] = dir;
        markerX[slot] = x;
        markerY[slot] = y;
        return true;
    }

    public void startCountdown()
    {
        countdownSeconds = duelSeconds;
        countdownTick = countdownStart = SystemUtils.currentTimeMillis();
    }

    /// <summary>Reads the zones of the map and opens the panel on them.</summary>
    public void openZoneList(Message message)
    {
        InfoDialog.hide();
        try
        {
            readZones(message.reader);
        }
        catch (Exception failure)
        {
            DebugLog.failure("The list of zones is not complete: ", failure);
        }
        GameView.panel.openZoneList();
        GameView.panel.show();
    }

    private void readZones(DataReader reader)
    {
        int count = Math.Max(reader.readByte(), (sbyte)0);
        zoneIds = new int[count];
        zoneStates = new int[count];
        zonePlayers = new int[count];
        zoneMaxPlayers = new int[count];
        zoneTopNames1 = new string?[count];
        zoneTopRanks1 = new int[count];
        zoneTopNames2 = new string?[count];
        zoneTopRanks2 = new int[count];
        for (int i = 0; i < count; i++)
        {
            zoneIds[i] = reader.readByte();
            zoneStates[i] = reader.readByte();
            zonePlayers[i] = reader.readByte();
            zoneMaxPlayers[i] = reader.readByte();
            if (reader.readByte() == 1)
            {
                zoneTopNames1[i] = reader.readUTF();
                zoneTopRanks1[i] = reader.readInt();
                zoneTopNames2[i] = reader.readUTF();
                zoneTopRanks2[i] = reader.readInt();
            }
        }
    }

    public static void addEffect(int type, int layer) =>
        addSheetEffect(new SheetEffect(type, layer));

    public static void addSheetEffect(SheetEffect effect)
    {
        switch (effect.layer)
        {
            case 0:
                EffectList.addLayer0(effect);
                break;
            case 1:
                EffectList.addLayer1(effect);
                break;
            default:
                EffectList.addLayer2(effect);
                break;
        }
    }
}
