/*
 * Offers a character the next level of each skill open to its race, as far as its potential
 * reaches. OfferLessons builds the menu, and the chosen answer calls TakeLesson, which changes the
 * skills and saves the player. Potential is only compared, not spent.
 */
namespace Vorlan.Practice;

/// <summary>The teachers: who has gathered enough potential learns for free.</summary>
public sealed partial class World
{
    private void OfferLessons(Player player, int teacher)
    {
        var c = player.Character;
        var lessons = data.Skills.Where(skill => skill.Classes.Contains(c.Race)).Select(skill => (Skill: skill, Level: NextLevel(c, skill)))
            .Where(lesson => lesson.Level != null).ToArray();
        var open = lessons.Where(lesson => lesson.Level!.Potential <= c.Potential).ToArray();
        if (open.Length > 0)
        {
            Ask(player, teacher, data.Line("lessons"), [.. open.Select(lesson => (Text.Join("\n", lesson.Skill.Name, All(lesson.Level!.Level.ToString())),
                (Action)(() => TakeLesson(player, lesson.Skill, lesson.Level)))), (data.Line("not now"), DoNothing)]);
        }
        else if (lessons.Length > 0)
        {
            // Nothing is within reach yet, so the teacher names the lowest potential that opens a
            // lesson.
            Say(player, teacher, data.Line("lesson later").With(lessons.Min(lesson => lesson.Level!.Potential)));
        }
        else
        {
            Say(player, teacher, data.Line("no lesson left"));
        }
    }

    private SkillLevel? NextLevel(Character c, SkillTemplate skill)
    {
        int known = KnownSkill(c, skill.Id)?.Level.Level ?? 0;
        // An unknown skill counts as level 0, so its level 1 comes next; past the last level the
        // result is null and the skill is not offered.
        return skill.Levels.Find(level => level.Level == known + 1);
    }

    private void TakeLesson(Player player, SkillTemplate skill, SkillLevel level)
    {
        if (KnownSkill(player.Character, skill.Id) is var (_, known))
        {
            // Skills holds ids of levels, so the new id replaces the old one in the same slot.
            player.Character.Skills[player.Character.Skills.IndexOf(known.Id)] = level.Id;
            player.Send(new Packet(CHAR_COMMAND).Byte(CharCommand.UPGRADE_SKILL).Short(level.Id));
        }
        else
        {
            Teach(player, skill);
        }
        Keep(player);
    }
}
