/*
 * Draws what surrounds a character's body, measured from the feet at cx, cy, with y growing
 * downwards. The painters of the name, target lines, hits, effects and waypoint run one after
 * another from paint, so the layering depends on that order of calls and not on this code. Two of
 * them lean on state set elsewhere: paintName reads the nameVisible that updateNameVisible renews
 * now and then, and the effect pictures show only while their index lies within their pieces.
 */
namespace Vorlan;

// What is painted over and around a body: name, gauge, lines to targets, hits, attached effects, the way to go.
public partial class Char
{
    /// <summary>Pictures that play once on the character, behind and before the body; index -1 none.</summary>
    public EffectFrames? effectBack;

    public EffectFrames? effectFront;
    public int effectBackIndex = -1;
    public int effectFrontIndex = -1;

    /// <summary>
    /// The own name appears only in mode 1, and that branch returns before readNameMark, so a mark
    /// on the own name is neither read nor cut off here.
    /// </summary>
    public void paintName(Graphics g)
    {
        const int namesOn = 1;
        const int namesOff = 2;
        int nameMode = AutoPlayPanel.instance.nameMode;
        int headLift = findHeadLift();
        int fontHeight = GameFont.tahoma7White.getHeight();
        if (isMe)
        {
            if (nameMode == namesOn) paintNameText(g, GameFont.tahoma7Red, cy - headLift - fontHeight - 5);
            return;
        }
        if (isInvisible || MapTiles.mapId == 113 && cy > 359) return;
        readNameMark();

        Char me = myChar();
        bool isFocused = me.charFocus == this;
        // The gauge comes before the test for namesOff, so a focused character keeps it even when
        // names are switched off.
        if (isFocused) paintHpBar(g, cx, cy - headLift - 7);
        if (nameMode == namesOff) return;

        bool isClanMate = me.clan != null && clanId == me.clan.id;
        // A focused name moves 5 pixels further up to leave room for the gauge, which is centred 7
        // pixels above the head.
        int y = cy - headLift - fontHeight - (isFocused ? 10 : 5);
        if (isClanMate)
        {
            // charFocus here belongs to the painted character, not to the player: a clan mate that
            // has another character in focus loses its name unless the player focuses it.
            if (isFocused || charFocus == null) paintNameText(g, chooseNameFont(true), y);
        }
        else if (nameVisible || nameMode == namesOn || isPkModeFight() || pkMode == FightMode.AGAINST_ALL)
        {
            paintNameText(g, chooseNameFont(false), y);
        }
    }

    /// <summary>Lets a text rise from the head, or from a point above it.</summary>
    public void showFlyingText(string text, int style, int above = 0) =>
        GameScreen.addFlyingText(text, cx, cy - height - above, 0, -1, style);

    /// <summary>Height of the head's top above the feet.</summary>
    private int findHeadLift()
    {
        // The cast turns a negative frame into a huge number, so one comparison catches both ends;
        // a frame outside the table is measured as pose 0.
        int[] headPose = FRAME_TABLE[(uint)frame < FRAME_TABLE.Length ? frame : 0][PART_HEAD];
        PartImage? image = PartTemplate.find(getAnimatedHead(head))?.findImage(headPose);
        // Parts are painted at y + dy - pose[2], so the negated offset is the height of the head's
        // top; without a picture the last measured height serves.
        return image == null ? height : headPose[2] - image.dy;
    }

    /// <summary>Takes the sign of a marked name off.</summary>
    private void readNameMark()
    {
        // The flag outlives the cut, since later calls no longer find the mark. "$Ann" becomes
        // "Ann" with isDollarNamed set; one call takes off one sign only.
        if (name.StartsWith('$')) isDollarNamed = true;
        else if (name.StartsWith('#')) isHashNamed = true;
        else return;
        name = name[1..];
    }

    private GameFont chooseNameFont(bool isClanMate)
    {
        // A marked name stays blue whatever the fight mode or clan.
        if (isDollarNamed || isHashNamed) return GameFont.nameBlue;
        return pkMode switch
        {
            FightMode.DUEL or FightMode.AGAINST_ALL => GameFont.nameRed,
            FightMode.PRACTICE => GameFont.nameYellow,
            _ => isClanMate ? GameFont.nameGreen : GameFont.tahoma7White,
        };
    }

    /// <summary>The name with the badges behind it.</summary>
    private void paintNameText(Graphics g, GameFont font, int y)
    {
        font.drawStringBorder(g, name, cx, y, GameFont.CENTER, GameFont.nameGrey);
        if (hasBadgeZero) TimedEffectRegistry.paintFirstAt(g, cx + GameFont.tahoma7bWhite.getWidth(name) / 2 + 1, y);
        if (!AutoPlayPanel.instance.showBadge) return;
        // An id of 0 is an empty place, and an id without a registered effect is passed over. The
        // badges share one point, so later ones lie over earlier ones.
        for (int i = 0; i < badgeIds.Count; i++)
        {
            if (badgeIds[i] != 0) TimedEffectRegistry.entries.get(badgeIds[i])?.paint(g, cx, y);
        }
    }

    /// <summary>The small gauge: ten rows of a sheet, the full one first.</summary>
    public void paintHpBar(Graphics g, int x, int y)
    {
        // Whole tenths are counted from 0: 55 of 100 gives 5 - 1 = 4, so row 5, cut out at y 30.
        // Full health gives row 0; anything below 20 percent is clamped to row 9. Math.Max
        // prevents a division by zero.
        long tenths = hp * 100 / Math.Max(maxHp, 1) / 10 - 1;
        int row = 9 - (int)Math.Clamp(tenths, 0, 9);
        g.drawRegion(Mob.imgHpSmall, 0, row * 6, 9, 6, Graphics.TRANSFORM_NONE, x, y, StaticTables.CENTER);
    }

    private void paintTargetLines(Graphics g)
    {
        if (!hasTarget || !everyTicks(2)) return;
        int y = cy - height / 2;
        g.setColor(0xF6F900);
        if (targetChar != null) g.drawLine(cx, y, targetChar.cx, targetChar.cy - targetChar.height / 2);
        if (targetMob != null) g.drawLine(cx, y, targetMob.x, targetMob.y - targetMob.h / 2);
    }

    public void paintSkillHits(Graphics g)
    {
        // Without targets the comparison with null is false and the loop does not run.
        for (int i = 0; i < skillTargets?.Length; i++)
        {
            // A target whose effect has run out stays in the array and is only skipped; the test
            // must come before currentImageId is asked for a picture.
            if (skillTargets[i] is not { } target || target.frameIndex >= target.effect.pieces.Length) continue;
            int imageId = target.currentImageId();
            if (target.mob is { } mob)
            {
                SmallImageCache.drawSmallImage(g, imageId, mob.x, mob.y - hitLift(mob), 0, StaticTables.BOTTOM_HCENTER);
            }
            else if (target.character is { } character)
            {
                SmallImageCache.drawSmallImage(g, imageId, character.cx, character.cy, 0, StaticTables.BOTTOM_HCENTER);
            }
        }
        paintEffectPiece(g, effectBack, effectBackIndex);
        paintEffectPiece(g, effectFront, effectFrontIndex);
    }

    /// <summary>Hits on the large bosses show higher up.</summary>
    private static int hitLift(Mob mob) => mob switch
    {
        EffectDataMob => 60,
        BigMob72 => 50,
        BigMob71 => 40,
        _ => 0,
    };

    private void paintEffectPiece(Graphics g, EffectFrames? effect, int index)
    {
        // An index past the last piece shows nothing, just like -1, so a finished effect
        // disappears even before anyone resets it.
        if (effect == null || index < 0 || index >= effect.pieces.Length) return;
        EffectPiece piece = effect.pieces[index];
        SmallImageCache.drawSmallImage(g, piece.imageId, cx + piece.dx, cy + piece.dy, 0, StaticTables.CENTER);
    }

    public void paintEffectsBack(Graphics g) => paintEffectLayer(g, 0);

    public void paintEffectsFront(Graphics g) => paintEffectLayer(g, 1);

    private void paintEffectLayer(Graphics g, int layer)
    {
        for (int i = 0; i < effects.size(); i++)
        {
            Effect effect = effects.elementAt(i)!;
            // Effects not marked alwaysShown vanish while the character moves and return once it
            // stands still.
            if (effect.layer == layer && (effect.alwaysShown || isStandingStill())) effect.paint(g);
        }
    }

    /// <summary>Paints the effects of high ids once more, over everything.</summary>
    public void paintEffectsHigh(Graphics g)
    {
        for (int i = 0; i < effects.size(); i++)
        {
            Effect effect = effects.elementAt(i)!;
            // Neither layer nor movement counts here, so an effect with id 201 in layer 1 can be
            // painted twice in one frame. The set effect, the auras and the front layer still come
            // after it.
            if (effect.id > 200) effect.paint(g);
        }
    }

    /// <summary>Blinks beside the character on the side of the quest's target, or marks the target when it is near.</summary>
    public void paintWaypointArrow(Graphics g)
    {
        // A 0 in either coordinate means that there is no waypoint. The sign shows in ticks 5 to 9
        // of every ten.
        if (waypointX == 0 || waypointY == 0 || actionStatus == STATUS_DEAD || GameView.gameTick % 10 <= 4) return;
        // Only the horizontal distance decides, so the hand appears at the target even when it
        // lies far above or below.
        if (Math.Abs(cx - waypointX) <= 100)
        {
            g.drawImage(GamePanel.imgHand, waypointX - 30, waypointY - 55, 0);
            return;
        }
        // Up to 150 pixels of height difference the arrow points sideways, beyond that up or down.
        // With dx -300 and dy 40 it points left at cx - 30; with dx 300 and dy -200 it points up
        // at cy - 75.
        int dx = waypointX - cx;
        int dy = waypointY - cy;
        (int transform, int x, int y) = Math.Abs(dy) <= 150
            ? dx < 0 ? (Graphics.TRANSFORM_MIRROR, cx - 30, cy - 15) : (Graphics.TRANSFORM_NONE, cx + 30, cy - 15)
            : dy < 0 ? (Graphics.TRANSFORM_FLIP_V_ROT270, cx, cy - 75) : (Graphics.TRANSFORM_ROT90, cx, cy + 45);
        g.drawRegion(GameScreen.questArrowImage, 0, 0, 13, 16, transform, x, y, StaticTables.CENTER);
    }

    /// <summary>Hides the name where it would lie over somebody else.</summary>
    public void updateNameVisible()
    {
        // The scan over all characters and NPCs runs only at intervals; in between, the last
        // answer holds. Mode 1 and the fight modes tested in paintName show the name regardless.
        if (charId >= 0 && everyTicks(20)) nameVisible = !isNameCovering();
    }

    private bool isNameCovering()
    {
        for (int i = 0; i < GameScreen.chars.size(); i++)
        {
            Char other = GameScreen.chars.elementAt(i)!;
            if (other == this) continue;
            // A positive rise means that this character stands lower, where its name would cross
            // the other's body. With this one at 300 and the other at 280, 20 pixels aside, only
            // this one's name is hidden; at equal height both give way.
            int rise = cy - other.cy;
            int distance = Math.Abs(other.cx - cx);
            if (rise == 0 && distance <= 35 || rise is >= 1 and <= 31 && distance <= 23) return true;
        }
        for (int i = 0; i < GameScreen.npcs.size(); i++)
        {
            Npc npc = GameScreen.npcs.elementAt(i)!;
            if (npc.cy == cy && Math.Abs(npc.cx - cx) <= 24) return true;
        }
        return false;
    }

    /// <summary>The "[...]" in front of the name, or nothing.</summary>
    public string getClanTag() => name.StartsWith('[') ? name[..(name.IndexOf(']') + 1)] : "";
}
