/*
 * Paints an NPC in two passes: paint draws the shadow, the figure or picture, the focus mark and
 * the quest mark, and paintOverlay later adds the name. Both depend on isShown and choose by
 * template id, so the offsets in paint and in findNameLift have to fit together. States with a
 * countdown take their picture from stateImages, and its height moves the mark, the countdown and
 * the name.
 */
namespace Vorlan;

/// <summary>How an NPC is drawn: its figure or picture, its name and its quest mark.</summary>
public partial class Npc
{
    private const int postImage = 265;
    private const int zonePostImage = 545;
    private const int mapWithoutNames = 113;

    private string countdownText = "";
    /// <summary>
    /// Differs from a countdown of 0, so that one gets its text too.
    /// </summary>
    private int countdownTextSeconds = -1;

    private bool isShown => !isLoadingMap && actionStatus != STATUS_HIDDEN && !isHidden && isPaintable();

    /// <summary>
    /// Without a player the left side is null, which never equals this NPC.
    /// </summary>
    private bool hasFocus => myCharInstance?.npcFocus == this;

    public override void paint(Graphics g)
    {
        if (!isShown) return;
        // An NPC that can fight is painted by the base class alone, without the marks below; its
        // name still comes from paintOverlay.
        if (pkMode != FightMode.PEACE)
        {
            base.paint(g);
            return;
        }
        if (template == null) return;
        // An open paged bubble hides the mark, but the name stays raised because findNameLift asks
        // hasFocus alone.
        bool isFocused = hasFocus && SpeechBubble.pagedBubble == null;
        if (template.id is not (invisible or collapsingStates or stateCount))
        {
            g.drawImage(MapTiles.shadowImage, cx, cy, StaticTables.CENTER);
        }
        switch (template.id)
        {
            case invisible:
                break;
            case post:
                drawStanding(g, postImage, cx, cy);
                if (isFocused) paintFocusMark(g, cy - height + 4);
                break;
            case zonePost:
                drawStanding(g, zonePostImage, cx, cy + 5);
                if (isFocused) paintFocusMark(g, cy - height - 9);
                GameFont.tahoma7bWhite.drawString(g, MapTiles.zone.ToString(), cx, cy - height - GameFont.tahoma7.getHeight() + 19, GameFont.CENTER);
                break;
            case collapsingStates or stateCount:
                paintState(g, isFocused);
                break;
            default:
                paintFigure(g, template);
                if (isFocused && MapTiles.mapId != showMap) paintFocusMark(g, cy - height - (template.id == lowMark ? 39 : 7));
                break;
        }
        // Stands outside the switch, so even an invisible NPC shows its quest mark.
        paintTaskMark(g, template.id == post ? 60 : 65);
    }

    private void paintFigure(Graphics g, NpcTemplate look)
    {
        // Keeps a frame outside the table from reaching Figure.
        if (frame < 0 || frame >= FRAME_TABLE.Length) return;
        Figure figure = new(PartTemplate.find(look.head), PartTemplate.find(look.leg), PartTemplate.find(look.body), frame);
        if (figure.isReady()) figure.paint(g, cx, cy, dir);
    }

    private void paintState(Graphics g, bool isFocused)
    {
        if (findStateImage() is not { } stateImage) return;
        // It trembles.
        drawStanding(g, stateImage, cx + Util.randomRange(-1, 1), cy);
        int top = cy - getStateHeight() - height;
        if (isFocused) paintFocusMark(g, top + 7);
        // The text is built only when the seconds change, not at each paint.
        if (countdownTextSeconds != countdownSeconds)
        {
            countdownTextSeconds = countdownSeconds;
            countdownText = TextUtils.formatCountdown(countdownSeconds);
        }
        // The 8 extra pixels match those by which findNameLift raises the name, so the countdown's
        // line starts 20 pixels above the name's with or without the mark.
        int textY = top - GameFont.tahoma7.getHeight() - (isFocused ? 20 : 12);
        GameFont.tahoma7bWhite.drawStringBorder(g, countdownText, cx, textY, GameFont.CENTER, GameFont.tahoma7bBrown);
    }

    /// <summary>
    /// As uint a negative index becomes huge, -1 for instance 4294967295, so one comparison checks
    /// both ends.
    /// </summary>
    private int? findStateImage() =>
        stateImages != null && (uint)stateIndex < (uint)stateImages.Length ? stateImages[stateIndex] : null;

    /// <summary>Height of the state's picture, 0 until it is there.</summary>
    private int getStateHeight()
    {
        if (findStateImage() is not { } id) return 0;
        FrameStrip? entry = id >= 0 && id < SmallImageCache.entries.Length ? SmallImageCache.entries[id] : null;
        return Graphics.getImageHeight(entry?.image);
    }

    /// <summary>
    /// The anchor is the middle of the lower edge, so pictures of different heights share the same
    /// foot point.
    /// </summary>
    private static void drawStanding(Graphics g, int imageId, int x, int y) =>
        SmallImageCache.drawSmallImage(g, imageId, x, y, Graphics.TRANSFORM_NONE, StaticTables.BOTTOM_HCENTER);

    private void paintFocusMark(Graphics g, int y) =>
        g.drawRegion(Mob.imgHpSmall, 0, 0, 9, 6, Graphics.TRANSFORM_NONE, cx, y, StaticTables.BOTTOM_HCENTER);

    private void paintTaskMark(Graphics g, int lift)
    {
        if (effectFront == null || effectFrontIndex < 0 || effectFrontIndex >= effectFront.pieces.Length) return;
        EffectPiece piece = effectFront.pieces[effectFrontIndex];
        SmallImageCache.drawSmallImage(g, piece.imageId, cx + piece.dx, cy + piece.dy - lift, Graphics.TRANSFORM_NONE, StaticTables.CENTER);
    }

    /// <summary>Draws the name, over everything on the map.</summary>
    public void paintOverlay(Graphics g)
    {
        if (findNameTop() is not { } top) return;
        // template can't be null here, as findNameTop gives no height without one.
        GameFont.tahoma7Yellow.drawStringBorder(g, template!.name, cx, top, GameFont.CENTER, GameFont.tahoma7Grey);
    }

    private int? findNameTop() =>
        isShown && template != null && findNameLift(template.id) is { } lift ? cy - height - GameFont.tahoma7.getHeight() - lift : null;

    /// <summary>How far above its head the name stands, or null without a name. A focus mark raises it.</summary>
    private int? findNameLift(int templateId)
    {
        bool isFocused = hasFocus;
        switch (templateId)
        {
            case invisible:
                return null;
            case post:
                return isFocused ? 5 : 3;
            case zonePost:
                // The focus mark ends 9 pixels above the head and is 6 tall, so it reaches 15; a
                // lift of 16 just clears it.
                return isFocused ? 16 : 8;
            case collapsingStates or stateCount:
                // Follows the picture's height: at 50 pixels the lift is 42, or 50 with focus.
                return stateImages == null ? null : getStateHeight() - (isFocused ? 0 : 8);
        }
        // Comes after the switch, so posts and NPCs with states keep their names on these maps.
        if (MapTiles.mapId is showMap or mapWithoutNames) return null;
        // The 32 is also the difference between 39 and 7 in paint, so name and mark rise together
        // for lowMark.
        return (isFocused ? 15 : 8) + (templateId == lowMark ? 32 : 0);
    }
}
