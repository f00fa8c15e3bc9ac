namespace Vorlan.Practice;

/// <summary>The quest line: what a player has to do, and what happens when it is done.</summary>
public sealed partial class World
{
    private Quest QuestOf(Player player) => data.Quests.Find(quest => quest.Id == player.Character.Quest)!;

    private QuestStep StepOf(Player player) => QuestOf(player).Steps[player.Character.QuestStep];

    /// <summary>In the first task nobody leaves the home map before it is done.</summary>
    private static bool MustStayHome(Player player) => player.Character.Quest == 0 && player.Place!.Map.AfterDeath != null;

    private void SendQuest(Player player)
    {
        var quest = QuestOf(player);
        int race = player.Character.Race;
        player.Send(new Packet(TASK_GET).Short(quest.Id).Byte(player.Character.QuestStep)
            .Text(quest.Name.In(player.Language)).Text(quest.Detail.In(player.Language))
            .List(quest.Steps, (p, step) => p.Text(step.Name.In(player.Language)).Byte(step.Person[race]).Short(step.Map[race]).Text(step.Guide.In(player.Language)))
            .Short(StepOf(player).Count > 0 ? player.Character.QuestCount : -1)
            .Each(quest.Steps, (p, step) => p.Short(step.Count)));
    }

    /// <summary>Counts something that the player did when the current step asks for it.</summary>
    private void Reached(Player player, Func<QuestGoal, bool> isAskedFor)
    {
        var step = StepOf(player);
        if (!isAskedFor(step.Goal)) return;
        if (step.Count > 0)
        {
            player.Character.QuestCount++;
            player.Send(new Packet(TASK_UPDATE).Short(player.Character.QuestCount));
            if (player.Character.QuestCount < step.Count) return;
        }
        NextStep(player);
    }

    private void NextStep(Player player)
    {
        var quest = QuestOf(player);
        var c = player.Character;
        c.QuestStep++;
        c.QuestCount = 0;
        if (c.QuestStep < quest.Steps.Length)
        {
            player.Send(new Packet(TASK_NEXT_STEP));
        }
        else
        {
            c.QuestStep = 0;
            c.Quest = data.Quests[data.Quests.IndexOf(quest) + 1].Id;
            SendQuest(player);
            Text[] given = quest.Rewards.Select(reward => Give(player, reward)).Where(text => text != Text.Empty).ToArray();
            SendStats(player);
            SendRank(player);
            if (given.Length > 0) TellGifts(player, given);
        }
        ShowWay(player);
        Keep(player);
    }

    /// <summary>Gives the player's race its part, and says what it was; empty when there is nothing for this race.</summary>
    private Text Give(Player player, QuestReward reward)
    {
        var c = player.Character;
        int value = reward.Values[c.Race];
        // Item 0 is somebody's old tunic; nobody gets it for a task.
        if (value <= 0) return Text.Empty;
        switch (reward.Kind)
        {
            case "item":
                AddToBag(player, value, reward.Quantity);
                return NameOf(value, reward.Quantity);
            case "skill":
                var template = data.Skills.Find(skill => skill.Id == value)!;
                if (KnownSkill(c, value) != null) return Text.Empty;
                Teach(player, template);
                return template.Name;
            case "gold":
                c.Gold += value;
                SendPurse(player);
                return data.Line("gold given").With(value);
            case "gems":
                c.Gems += value;
                SendPurse(player);
                return data.Line("gems given").With(value);
            case "power":
                GainPower(player, value);
                return data.Line("power given").With(value);
            default:
                throw new InvalidDataException($"quests.md: what is the reward \"{reward.Kind}\"?");
        }
    }

    private void TellGifts(Player player, params Text[] gifts) => player.Notice(data.Line("given").With(Text.Join(", ", gifts)));

    private Text NameOf(int item, int quantity) =>
        quantity > 1 ? Text.Join(" x", data.Items[item].Name, All(quantity.ToString())) : data.Items[item].Name;

    /// <summary>A talk with the person of the current step. False when the person has nothing to do with it.</summary>
    private bool TalkForQuest(Player player, int person)
    {
        var step = StepOf(player);
        if (!step.Goal.Is("talk") || step.Person[player.Character.Race] != person) return false;
        foreach (var gift in step.Gifts) Exchange(player, gift);
        int quest = player.Character.Quest;
        NextStep(player);
        // The client itself tells the next step, but not the first one of a new task.
        var lines = data.People[person].Lines;
        Say(player, person, player.Character.Quest == quest ? lines[random.Next(lines.Length)] : StepOf(player).Guide);
        return true;
    }

    private void Exchange(Player player, QuestGoal gift)
    {
        int item = gift.Numbers[0];
        if (gift.Word == "get")
        {
            AddToBag(player, item, 1);
            return;
        }
        TakeFromBag(player, item);
        if (gift.Word == "eat") Heal(player, Strength(player).Hp, 0);
    }
}
