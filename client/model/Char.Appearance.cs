namespace Vorlan;

// What a character looks like: the ids of its parts and of what it wears over them.
public partial class Char
{
    /// <summary>Rows of heads that take turns; a character wears the first of a row.</summary>
    public static int[][] animatedHeads = [[542, 543]];

    /// <summary>Heads that have a portrait of their own, and below it the portraits.</summary>
    public static ref short[] avatarHeadIds => ref LoginState.now.avatarHeadIds;

    public static ref short[] avatarImageIds => ref LoginState.now.avatarImageIds;

    /// <summary>Part ids, indexes into the game screen's part table.</summary>
    public int head;

    public int body;
    public int leg;
    public int extraPart;

    /// <summary>Worn on the back; below 0 nothing.</summary>
    public int bag;

    /// <summary>Worn over the parts; -1 none.</summary>
    public short hatId = -1;

    public short auraId = -1;
    public short setEffectId = -1;

    /// <summary>Portrait in dialogs and lists; -1 shows the head part.</summary>
    public int avatarImageId = -1;

    /// <summary>The real parts while others are tried on; -1 when none are.</summary>
    public int pendingHead = -1;

    public int pendingBody = -1;
    public int pendingLeg = -1;
    public int pendingBag = -1;

    public int animTicks;

    public void setDefaultBody()
    {
        if (race is >= 0 and <= 2) body = race == 1 ? 59 : 57;
    }

    public void setDefaultLeg()
    {
        if (race is >= 0 and <= 2) leg = race == 1 ? 60 : 58;
    }

    public void setDefaultBodyAndLeg()
    {
        setDefaultBody();
        setDefaultLeg();
    }

    public void setDefaultExtraPart()
    {
        if (race == 0) extraPart = 0;
    }

    /// <summary>Replaces parts; -1 keeps one.</summary>
    public void setParts(int head, int body, int leg, int bag)
    {
        this.head = head == -1 ? this.head : head;
        this.body = body == -1 ? this.body : body;
        this.leg = leg == -1 ? this.leg : leg;
        this.bag = bag == -1 ? this.bag : bag;
    }

    /// <summary>Remembers the real parts before others are tried on.</summary>
    public void savePartsAsPending()
    {
        if (pendingHead != -1) return;
        pendingHead = head;
        pendingBody = body;
        pendingLeg = leg;
        pendingBag = bag;
    }

    /// <summary>Changes the real parts. What is tried on meanwhile gives way to them.</summary>
    public void changeParts(Action change)
    {
        bool isTryingOn = pendingHead != -1;
        applyPendingParts();
        change();
        if (isTryingOn) savePartsAsPending();
    }

    /// <summary>Puts the real parts on again.</summary>
    public void applyPendingParts()
    {
        if (pendingHead == -1) return;
        head = pendingHead;
        body = pendingBody;
        leg = pendingLeg;
        bag = pendingBag;
        pendingHead = pendingBody = pendingLeg = pendingBag = -1;
    }

    public bool isAnimatedHead(int id) => findAnimatedHead(id) != null;

    /// <summary>The head to show now in place of this one.</summary>
    public int getAnimatedHead(int id)
    {
        int[]? heads = findAnimatedHead(id);
        return heads == null ? id : heads[animTicks / 4 % heads.Length];
    }

    private static int[]? findAnimatedHead(int id)
    {
        foreach (int[] heads in animatedHeads)
        {
            if (heads.Length > 0 && heads[0] == id) return heads;
        }
        return null;
    }

    public void updateAnimatedHead()
    {
        animTicks = isAnimatedHead(head) && animTicks < 10000 ? animTicks + 1 : 0;
    }

    /// <summary>The portrait of a head; -1 none.</summary>
    public int findAvatarId(int headId)
    {
        int index = Array.IndexOf(avatarHeadIds, (short)headId);
        return index >= 0 && index < avatarImageIds.Length ? avatarImageIds[index] : -1;
    }

    public int getAvatarId() => findAvatarId(head);

    public string getRaceText() => race switch
    {
        0 => "Trái đất",
        1 => "Verdan",
        _ => "Korvath",
    };

    /// <summary>True when the flag's picture is known, or none is yet.</summary>
    public bool isFlagKnown(int flag)
    {
        for (int i = 0; i < GameScreen.flagColors.size(); i++)
        {
            if (GameScreen.flagColors.elementAt(i)!.flag == flag) return true;
        }
        return GameScreen.flagColors.size() == 0;
    }
}
