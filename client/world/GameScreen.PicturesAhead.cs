namespace Vorlan;

/// <summary>
/// Asks for pictures before they are needed: all poses of everybody on the map, portraits, the assistant, the icons of own
/// things and shops, and the decorations of other maps.
/// They are few a tick, as a server may take a flood of requests for an attack.
/// </summary>
public partial class GameScreen
{
    private const int picturesATick = 2;

    private static void preparePictures()
    {
        for (int i = 0; i < picturesATick && prepareNextPicture(); i++) { }
    }

    private static bool prepareNextPicture()
    {
        var me = Char.myChar();
        if (prepareNextPose(me) || SmallImageCache.prepare(me.getAvatarId()) || prepareNextEffect(me.skills)) return true;
        foreach (int icon in mainTicker.iconTable[Math.Clamp(me.race, 0, 2)])
        {
            if (icon > 0 && SmallImageCache.prepare(icon)) return true;
        }
        foreach (Npc npc in npcs.items)
        {
            if (SmallImageCache.prepare(npc.avatarImageId)) return true;
        }
        foreach (Char other in chars.items)
        {
            if (prepareNextPose(other)) return true;
        }
        foreach (Item?[] tab in me.shopItems)
        {
            if (prepareNextIcon(tab)) return true;
        }
        return prepareNextIcon(me.bodyItems) || prepareNextIcon(me.bagItems) || prepareNextIcon(me.boxItems) || BackgroundItem.prepareNextImage();
    }

    private static bool prepareNextPose(Char character) =>
        PartTemplate.find(character.head)?.prepareNextPicture() == true
        || PartTemplate.find(character.body)?.prepareNextPicture() == true
        || PartTemplate.find(character.leg)?.prepareNextPicture() == true;

    /// <summary>Effects around who uses a skill, and on whom it hits.</summary>
    private static bool prepareNextEffect(ObjectList<Skill> skills)
    {
        foreach (Skill skill in skills.items)
        {
            if (Char.findSkillAnimation(skill.skillId) is not { } animation) continue;
            if (prepareNextPiece(animation.hitEffectId)) return true;
            foreach (SkillAnimationFrame frame in animation.groundFrames)
            {
                if (prepareNextPiece(frame.effect1Id) || prepareNextPiece(frame.effect2Id) || prepareNextPiece(frame.effect3Id)) return true;
            }
        }
        return false;
    }

    private static bool prepareNextPiece(int effectId)
    {
        foreach (EffectPiece piece in Char.findEffectFrames(effectId)?.pieces ?? [])
        {
            if (SmallImageCache.prepare(piece.imageId)) return true;
        }
        return false;
    }

    private static bool prepareNextIcon(Item?[] items)
    {
        foreach (Item? item in items)
        {
            if (item != null && SmallImageCache.prepare(item.template.iconId)) return true;
        }
        return false;
    }
}
