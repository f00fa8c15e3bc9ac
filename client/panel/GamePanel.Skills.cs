/*
 * Paints the skill tab and answers its rows, which are of three kinds told apart by row number.
 * refreshSkillList sets the number of rows, paintSkillTab hands each visible row to the painter of
 * its kind, and selectSkillRow divides the rows in the same way, so the three have to agree on the
 * order. Painting and choosing both take their prices from statCost and nextLevel, which keeps the
 * row and its menu in step. Raising and learning aren't done here: the choice leaves as a command
 * with a PanelAction, or through service for the entry of the server.
 */
using System.Globalization;

namespace Vorlan;

// The skill tab: the stats that potential raises, an entry of the server, and the skills of the class.
public partial class GamePanel
{
    /// <summary>
    /// Rows 0 to 4 are the stats, and their row number is used directly as the Stat value. Row 5 is
    /// the entry of the server.
    /// </summary>
    private const int abilityRow = 5;
    /// <summary>
    /// Row i shows classSkills[i - 6], so row 8 is the skill at index 2.
    /// </summary>
    private const int firstSkillRow = 6;

    /// <summary>
    /// Indexed by stat, which is also the row, so the order must be that of the rows.
    /// </summary>
    private static readonly short[] statIcons = [567, 569, 568, 721, 719];

    /// <summary>Potential for one more percent of critical; the last entry holds for all higher values.</summary>
    public static readonly long[] critCosts =
    [
        50_000_000, 250_000_000, 1_250_000_000, 5_000_000_000, 15_000_000_000, 30_000_000_000, 45_000_000_000,
        60_000_000_000, 75_000_000_000, 90_000_000_000, 110_000_000_000, 130_000_000_000, 150_000_000_000, 170_000_000_000,
    ];

    /// <summary>The entry that the server describes; without a text it is empty.</summary>
    public static ref string? abilityText => ref LoginState.now.abilityText;
    /// <summary>
    /// Painted only while abilityText isn't null.
    /// </summary>
    public static ref short abilityIcon => ref LoginState.now.abilityIcon;

    /// <summary>
    /// Empty while the player has no class; the tab then ends after its six fixed rows.
    /// </summary>
    private static SkillTemplate[] classSkills => Char.myChar().charClass?.skillTemplates ?? [];

    /// <summary>Potential that so many steps of a stat cost. Each step makes the next one dearer.</summary>
    public static long statCost(int stat, int steps)
    {
        var me = Char.myChar();
        // The sum 0 + 1 + ... + (steps - 1): 0 for one step, 45 for 10, 4950 for 100. The 1L makes
        // the product a long.
        long rises = steps * (steps - 1L) / 2;
        // With hpBase 200, one step of HP costs 1200 and ten cost 10 * 1200 + 20 * 45 = 12,900, as
        // each costs 20 more than the one before. Armour with base 5 costs (10 * 10 + 45) *
        // 100,000 = 14,500,000 for ten. Critical ignores steps and gives the price of a single
        // one; a critBase of 20 is held to the last index, 13.
        return stat switch
        {
            Stat.HP => steps * (me.hpBase + 1000) + 20 * rises,
            Stat.KI => steps * (me.mpBase + 1000) + 20 * rises,
            Stat.ATTACK => (steps * me.attackBase + rises) * me.attackCostFactor,
            Stat.ARMOUR => (steps * (me.armorBase + 5L) + rises) * 100_000,
            _ => critCosts[Math.Clamp(me.critBase, 0, critCosts.Length - 1)],
        };
    }

    private static int statStep(int stat)
    {
        var me = Char.myChar();
        return stat switch
        {
            Stat.HP => me.hpStep,
            Stat.KI => me.mpStep,
            Stat.ATTACK => me.attackStep,
            _ => me.critStep,
        };
    }

    private static long statBase(int stat)
    {
        var me = Char.myChar();
        return stat switch
        {
            Stat.HP => me.hpBase,
            Stat.KI => me.mpBase,
            Stat.ATTACK => me.attackBase,
            Stat.ARMOUR => me.armorBase,
            _ => me.critBase,
        };
    }

    private static string statName(int stat) => stat switch
    {
        Stat.HP => TextTable.hpLabel,
        Stat.KI => TextTable.kiLabel,
        Stat.ATTACK => TextTable.attackLabel,
        Stat.ARMOUR => TextTable.armorLabel,
        _ => TextTable.criticalLabel,
    };

    /// <summary>
    /// The count must be the one that paintSkillTab passes to visibleRows: 7 skills make 13 rows.
    /// The greater row height holds an icon beside two lines of text.
    /// </summary>
    public void refreshSkillList() => setUpList(firstSkillRow + classSkills.Length, skillRowHeight);

    public void paintSkillTab(Graphics g)
    {
        clipToList(g);
        SkillTemplate[] skills = classSkills;
        (int first, int end) = visibleRows(firstSkillRow + skills.Length);
        for (int i = first; i < end; i++)
        {
            int y = rowTop(i);
            bool isSelected = i == selected;
            // The nested conditions give the entry of the server its own pair of colours, selected
            // or not; the other rows use the colours of the common lists.
            g.setColor(i == abilityRow ? isSelected ? 0xFFFB84 : 0xFFD084 : isSelected ? colorSelected : colorRow);
            g.fillRect(listX + 30, y, listW - 30, rowH - 1);
            g.drawImage(GameScreen.imgSkillSlot, listX, y, 0);
            if (i < abilityRow) paintStat(g, i, y);
            else if (i == abilityRow) paintAbility(g, y);
            else paintSkill(g, i, skills[i - firstSkillRow], y);
        }
        // Comes last because it resets the translation that clipToList has set for the rows.
        paintScrollArrows(g);
    }

    private void paintStat(Graphics g, int stat, int y)
    {
        paintSkillIcon(g, statIcons[stat], y);
        // Each row owns two stored texts, 2 * row and 2 * row + 1. The painters of all three kinds
        // keep to this, so that no row overwrites the text of another.
        NumberLine value = rowLine(2 * stat), price = rowLine(2 * stat + 1);
        long cost = statCost(stat, 1);
        // The label is compared along with the number, so that the text is also built again when
        // the label changes.
        if (value.isOld(statName(stat), statBase(stat)))
        {
            value.text = statName(stat) + " " + TextTable.baseWord + ": " + (stat == Stat.CRITICAL ? statBase(stat) + "%" : TextUtils.formatNumberGrouped(statBase(stat)));
        }
        if (price.isOld(TextTable.potentialLabel, cost, statStep(stat)))
        {
            // Critical is written with a unit because its prices run up to 170 billion, too long
            // for the line when written out.
            price.text = (stat == Stat.CRITICAL ? Util.formatNumberWithUnit(cost) : TextUtils.formatNumberGrouped(cost))
                + " " + TextTable.potentialLabel + ": " + TextTable.increaseLower + " " + statStep(stat);
        }
        paintSkillLine(g, GameFont.tahoma7bBlue, value.text, y + 3);
        paintSkillLine(g, GameFont.tahoma7Green2, price.text, y + 15);
    }

    private void paintAbility(Graphics g, int y)
    {
        // Without a text only the ground and the slot remain, which paintSkillTab has already
        // painted.
        if (abilityText == null) return;
        paintSkillIcon(g, abilityIcon, y);
        // The stored text holds what is left for the second line; paintTwoLines leaves it alone
        // when the text fits on one line of 120.
        paintTwoLines(g, GameFont.tahoma7Green2, abilityText, rowLine(2 * abilityRow), listX + 35, y + 3, 12, 120);
    }

    private void paintSkill(Graphics g, int row, SkillTemplate template, int y)
    {
        paintSkillIcon(g, template.iconId, y);
        Skill? skill = Char.myChar().getSkill(template);
        NumberLine need = rowLine(2 * row), level = rowLine(2 * row + 1);
        // A skill not yet learnt counts as level 0 here, so the text is renewed when the first
        // level is learnt and again at each further level.
        if (need.isOld(template.name, skill?.level ?? 0)) need.text = needText(template, skill);
        paintSkillLine(g, GameFont.tahoma7Green2, need.text, y + 15);
        if (skill == null)
        {
            paintSkillLine(g, GameFont.tahoma7bGreen, template.name, y + 3);
            return;
        }
        if (level.isOld(TextTable.skillLevel, skill.level)) level.text = TextTable.skillLevel + ": " + skill.level;
        int levelWidth = GameFont.tahoma7Blue.getWidth(level.text);
        // The name gets what the level leaves: it begins at 35, the level ends 5 before the edge,
        // and the remaining 4 of the 44 keep the two apart.
        GameFont.tahoma7bBlue.drawStringFit(g, template.name, listX + 35, y + 3, GameFont.LEFT, listW - 44 - levelWidth);
        GameFont.tahoma7Blue.drawString(g, level.text, listX + listW - 5, y + 3, GameFont.RIGHT);
    }

    private static string needText(SkillTemplate template, Skill? skill)
    {
        Skill? next = nextLevel(template, skill);
        // Two cases have no next record: a learnt skill at its highest level, which says so, and
        // an unlearnt one without any records, which shows nothing.
        if (next == null) return skill == null ? "" : TextTable.maxLevelReached;
        string price = " " + Util.formatNumberWithUnit(next.powerRequired) + " ";
        return skill == null
            ? TextTable.need + price + TextTable.potentialPtsShort
            : TextTable.skillLevel + " " + (skill.level + 1) + " " + TextTable.needLower + price + TextTable.potentialLabel;
    }

    /// <summary>The record of the level to learn next; null at the highest level.</summary>
    private static Skill? nextLevel(SkillTemplate template, Skill? skill)
    {
        // The records begin with level 1 at index 0, so the current level is also the index of the
        // next one: at level 3, skills[3] describes level 4. An unlearnt skill takes index 0.
        int index = skill?.level ?? 0;
        bool isHighest = skill != null && skill.level >= template.maxLevel;
        // The length is checked besides maxLevel, so a skill with fewer records than levels gives
        // null and not an exception.
        return !isHighest && index < template.skills.Length ? template.skills[index] : null;
    }

    private void paintSkillIcon(Graphics g, int icon, int y) =>
        SmallImageCache.drawSmallImage(g, icon, listX + 4, y + 4, Graphics.TRANSFORM_NONE, 0);

    private void paintSkillLine(Graphics g, GameFont font, string text, int y) =>
        font.drawStringFit(g, text, listX + 35, y, GameFont.LEFT, listW - 37);

    public void selectSkillRow()
    {
        int row = selected;
        if (row < 0) return;
        // A row of the skills is checked against the present length of classSkills, as the class
        // may have fewer skills than when the rows were counted.
        if (row < abilityRow) selectStat(row);
        else if (row == abilityRow) service.sendCommand112(AbilityStep.OPEN_MENU);
        else if (row - firstSkillRow < classSkills.Length) selectSkill(classSkills[row - firstSkillRow]);
    }

    private void selectStat(int stat)
    {
        long potential = Char.myChar().potential;
        // From here on at least one step can be paid; the cases below only decide how many steps
        // to offer.
        if (potential < statCost(stat, 1))
        {
            GameView.startOkDialog(TextTable.youOnlyHave + formatStat(stat, potential) + TextTable.practiceMoreSuffix + formatStat(stat, statCost(stat, 1)));
            return;
        }
        // Critical is always asked for one step at a time. HP, KI and attack get the plain
        // question while ten steps are too dear, and armour goes straight to the menu.
        if (stat == Stat.CRITICAL || stat != Stat.ARMOUR && potential < statCost(stat, 10))
        {
            askToRaise(stat);
            return;
        }
        ObjectList<Command> commands = new();
        addRaiseCommand(commands, stat, 1, PanelAction.raiseOnce);
        addRaiseCommand(commands, stat, 10, PanelAction.raise10Times);
        // With hpBase 200, steps of 1, 10 and 100 cost 1200, 12,900 and 219,000, so a potential of
        // 50,000 brings the first two. Armour gets all three entries whatever the potential.
        if (stat == Stat.ARMOUR || potential >= statCost(stat, 100)) addRaiseCommand(commands, stat, 100, PanelAction.raise100Times);
        openRowMenu(commands);
        describePotentialRow(stat);
    }

    /// <summary>Numbers in the answer that there is too little potential.</summary>
    private static string formatStat(int stat, long amount) => stat switch
    {
        Stat.ARMOUR => TextUtils.formatNumberGrouped(amount),
        Stat.CRITICAL => Util.formatNumberWithUnit(amount),
        _ => amount.ToString(),
    };

    private void askToRaise(int stat)
    {
        // selectStat doesn't send armour here, so the last arm of the switch below stands for
        // critical alone. The stat itself travels as the argument of the command.
        string cost = stat == Stat.CRITICAL ? Util.formatMoneyShort(statCost(stat, 1)) : statCost(stat, 1).ToString();
        string suffix = stat switch
        {
            Stat.HP => TextTable.forHpQuestion,
            Stat.KI => TextTable.forKiQuestion,
            Stat.ATTACK => TextTable.forAttackQuestion,
            _ => TextTable.forCriticalQuestion,
        };
        GameView.startYesNoDialog(TextTable.useQuestion + cost + TextTable.potentialToAdd + statStep(stat) + suffix,
            new Command(TextTable.increase, this, PanelAction.raiseOnce, stat), new Command(TextTable.cancel, this, PanelAction.closeDialog2, null));
    }

    private void addRaiseCommand(ObjectList<Command> commands, int stat, int steps, int action)
    {
        // The price of all the steps together, not of one; it grows faster than their number.
        string cost = Util.formatNumberWithUnit(statCost(stat, steps));
        // The gain is the step times the number of steps: an hpStep of 20 and 10 steps give 200.
        // For armour the number of steps itself is written as the gain. Where the text ends in a
        // minus, it stands directly before the cost.
        string gain = stat switch
        {
            Stat.ATTACK => statStep(stat) * steps + "\n" + TextTable.attackLabel + "\n-",
            Stat.ARMOUR => steps + " " + TextTable.armorLabel + "\n",
            _ => statStep(stat) * steps + statName(stat) + "\n-",
        };
        commands.addElement(new Command(TextTable.increase + "\n" + gain + cost, this, action, stat));
    }

    /// <summary>Tells what one step of HP, KI, attack or armour costs and brings.</summary>
    public void describePotentialRow(int row)
    {
        // The row is a Stat value. Attack and armour share the last text, and selectStat doesn't
        // call this for critical.
        string gain = row switch
        {
            Stat.HP => TextTable.gainHp,
            Stat.KI => TextTable.gainMp,
            _ => TextTable.gainPower,
        };
        showDetail("|5|2|" + TextTable.use + " " + statCost(row, 1) + " " + TextTable.potentialLabel + "\n|5|2|" + gain);
    }

    private void selectSkill(SkillTemplate template)
    {
        Skill? skill = Char.myChar().getSkill(template);
        Skill? next = nextLevel(template, skill);
        ObjectList<Command> commands = new();
        if (next != null)
        {
            // The command carries the record of the next level, not the template, so its action
            // has the price and level at hand.
            commands.addElement(new Command(skill == null ? TextTable.learn : TextTable.upgrade, this, skill == null ? PanelAction.tellHowToLearn : PanelAction.tellHowToUpgrade, next));
        }
        if (skill != null) commands.addElement(new Command(TextTable.addShortcut, this, PanelAction.chooseKey, skill.template));
        // An unlearnt skill without records leaves the list empty, and openRowMenu then adds the
        // close command itself. Here the shortcut is already in the list, so it has to be added by
        // hand.
        if (skill != null && next == null) commands.addElement(new Command(TextTable.close, this, PanelAction.closeMenu, null));
        openRowMenu(commands);
        describeSkillRow(template, skill, next);
    }

    public void describeSkillRow(SkillTemplate template, Skill? skill, Skill? nextRecord)
    {
        List<string> lines = ["|0|" + template.name];
        foreach (string line in template.description) lines.Add("|4|" + line);
        lines.Add("--");
        // A learnt skill shows its present effect and use, then the price and effect of the next
        // level. An unlearnt one shows the values of its first record instead. With neither
        // record, only name, description and the dividing line remain.
        if (skill != null)
        {
            lines.Add("|2|" + TextTable.skillLevel + ": " + skill.level);
            lines.Add("|5|" + effectText(template, skill));
            addUseLines(lines, "|5|", template, skill);
            lines.Add("--");
            lines.Add(nextRecord == null
                ? "|0|" + TextTable.maxLevelReached
                : "|1|" + TextTable.nextLevelRequired + Util.formatMoneyShort(nextRecord.powerRequired) + " " + TextTable.potentialLabel);
            if (nextRecord != null) lines.Add("|4|" + effectText(template, nextRecord));
        }
        else if (nextRecord != null)
        {
            lines.Add("|2|" + TextTable.notLearnt);
            lines.Add("|1|" + TextTable.require + Util.formatMoneyShort(nextRecord.powerRequired) + " " + TextTable.potentialLabel);
            lines.Add("|4|" + effectText(template, nextRecord));
            addUseLines(lines, "|4|", template, nextRecord);
        }
        showDetail(string.Join('\n', lines));
    }

    /// <summary>
    /// Every # in the text is replaced: "Damage #%" with 110 becomes "Damage 110%". The invariant
    /// culture keeps the number's form independent of the system's language.
    /// </summary>
    private static string effectText(SkillTemplate template, Skill skill) => template.damageText.Replace("#", skill.effectValue.ToString(CultureInfo.InvariantCulture));

    private static void addUseLines(List<string> lines, string mark, SkillTemplate template, Skill skill)
    {
        // The caller chooses the mark, so the same two lines serve a learnt skill and one still to
        // be learnt. manaUse is a share or a plain amount depending on the template, and only the
        // sign behind it tells which.
        lines.Add(mark + TextTable.kiConsume + skill.manaUse + (template.costsPercentOfMana ? "%" : ""));
        lines.Add(mark + TextTable.speedLabel + ": " + skill.coolDown + TextTable.millisecond);
    }
}
