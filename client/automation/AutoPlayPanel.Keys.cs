namespace Vorlan;

/// <summary>The add-on's keys, its command in chat lines, and the small services that several of its parts use.</summary>
public partial class AutoPlayPanel
{
    private const short blackOrbImage = 2322;
    private const int keeperAnswerMs = 2000;

    /// <summary>Maximum HP before the orb keeper was asked; 0 while no answer is awaited.</summary>
    private long keeperHpBefore;
    private long keeperAskedAt;

    /// <summary>Acts on a letter that the game itself doesn't use. The result is always false: nobody else is kept from it.</summary>
    public bool handleKey(int key)
    {
        var me = Char.myChar();
        var service = RequestService.getInstance();
        switch ((char)key)
        {
            case 'a':
                AutoSkillPanel.instance.autoAttack = !AutoSkillPanel.instance.autoAttack;
                AddOn.tellSwitch("Tự Đánh", AutoSkillPanel.instance.autoAttack);
                break;
            case 'b':
                service.sendFriendAction(FriendStep.LIST);
                break;
            case 'c':
                useFirstItem(194, 193);
                break;
            case 'd':
                AutoSkillPanel.instance.freezeCurrentSkill();
                break;
            case 'e':
                options.toggle(AddOnAction.autoRevive);
                break;
            case 'f':
                bool wasFused = me.isFused;
                useFirstItem(454, 921);
                if (wasFused) service.sendDiscipleCommand(DiscipleOrder.GO_HOME);
                break;
            case 'g':
                offerTrade(me.charFocus);
                break;
            case 'h':
                flyToBallKeeper();
                break;
            case 'i':
                toggleTargetLock(me.charFocus);
                break;
            case 'j':
                AutoMapTravel.instance.jumpToLeftExit();
                break;
            case 'k':
                AutoMapTravel.instance.jumpToMiddleExit();
                break;
            case 'l':
                AutoMapTravel.instance.jumpToRightExit();
                break;
            case 'm':
                service.requestZoneList();
                break;
            case 's':
                focusNextPlayer(me);
                break;
            case 't':
                useItemByTemplate(521);
                break;
            case 'x':
                show();
                break;
        }
        return false;
    }

    /// <summary>Takes "k5" as the wish to change to zone 5; false leaves the line to the chat.</summary>
    public bool handleChatCommand(string text)
    {
        if (!text.StartsWith('k') || text.Contains(' ') || !int.TryParse(text.AsSpan(1), out int zone)) return false;
        if (zone is >= sbyte.MinValue and <= sbyte.MaxValue) RequestService.getInstance().requestChangeZone(zone);
        return true;
    }

    private static void offerTrade(Char? player)
    {
        if (player == null)
        {
            AddOn.tell("Vui Lòng Chọn Mục Tiêu!");
            return;
        }
        RequestService.getInstance().sendTradeAction(TradeStep.INVITE, player.charId);
        AddOn.tell("Đã Gửi Lời Mời Giao Dịch Đến: " + player.name);
    }

    private void toggleTargetLock(Char? focus)
    {
        if (targetLock)
        {
            targetLock = false;
            AddOn.tellSwitch("Khoá Mục Tiêu", false);
        }
        else if (focus != null)
        {
            targetLock = true;
            lockedCharId = focus.charId;
            AddOn.tell("Đã Khóa: " + focus.name);
        }
        else
        {
            openAddOnInput(this, lockPrompt[0], lockPrompt[1], TextField.NUMERIC);
        }
    }

    /// <summary>Takes another player into focus; among the orbs it is the one who carries the black orb.</summary>
    private void focusNextPlayer(Char me)
    {
        bool amongOrbs = isInBallMap();
        foreach (Char other in GameScreen.chars.items)
        {
            if (amongOrbs ? other.bagTimerOn : isRealPlayer(other) && other.name != me.charFocus?.name)
            {
                focusOnly(me, other);
                return;
            }
        }
    }

    private static void focusOnly(Char me, Char other)
    {
        me.mobFocus = null;
        me.npcFocus = null;
        me.itemFocus = null;
        me.charFocus = other;
    }

    /// <summary>Sets the own character down at a point and reports it.</summary>
    public void teleportTo(int x, int y)
    {
        var me = Char.myChar();
        me.cx = x;
        me.cy = y;
        RequestService.getInstance().sendCharMove();
    }

    /// <summary>On these maps players fight for orbs.</summary>
    public bool isInBallMap() => MapTiles.mapId is >= firstBallMap and <= lastBallMap;

    public void useItemByTemplate(int templateId) => useFirstItem(templateId, templateId);

    private static void useFirstItem(int templateId, int otherTemplateId)
    {
        int slot = findBagSlot(templateId, otherTemplateId);
        if (slot >= 0) RequestService.getInstance().useItem(ItemUse.USE, ItemPlace.BAG, slot);
    }

    private static int findBagSlot(int templateId, int otherTemplateId)
    {
        Item?[] bag = Char.myChar().bagItems;
        for (int slot = 0; slot < bag.Length; slot++)
        {
            if (bag[slot] is { } item && (item.template.id == templateId || item.template.id == otherTemplateId)) return slot;
        }
        return -1;
    }

    /// <summary>Makes a player of the map the only focus.</summary>
    public void lockOnChar(int charId)
    {
        foreach (Char other in GameScreen.chars.items)
        {
            if (other.charId == charId && !other.isDollarNamed && !other.isHashNamed)
            {
                focusOnly(Char.myChar(), other);
                return;
            }
        }
    }

    /// <summary>Players have a capital after their clan's tag; bosses, helpers and the referee don't count.</summary>
    public bool isRealPlayer(Char? character)
    {
        if (character == null || !isListed(character)) return false;
        string name = character.name;
        int start = name[0] == '[' ? name.IndexOf(']') + 1 : 0;
        return start < name.Length && char.IsUpper(name[start]);
    }

    /// <summary>Characters with a name of their own, bosses included.</summary>
    private static bool isListed(Char character) =>
        character.name is { Length: > 0 } name && !character.isDollarNamed && !character.isHashNamed
        && name[0] is not ('#' or '$') && name != "Trọng tài";

    /// <summary>Takes the black orb to its keeper.</summary>
    public void flyToBallKeeper()
    {
        if (!isInBallMap())
        {
            AddOn.tell("Vui Lòng Vào Map Vorlan Đen!");
            return;
        }
        var me = Char.myChar();
        if (me.teamFlag != 8 || !carriesBlackOrb(me))
        {
            AddOn.tell("Vui Lòng Nhặt Vorlan Đen!");
            return;
        }
        Npc? keeper = null;
        bool isNear = false;
        foreach (Npc npc in GameScreen.npcs.items)
        {
            if (isOrbKeeper(npc))
            {
                keeper = npc;
                isNear |= Math.Abs(me.cx - npc.cx) < 60;
            }
        }
        if (!isNear)
        {
            if (me.isHeldBySkill)
            {
                AddOn.tell("Đang Bị Không Chế, Không Thể Bay Đi Xhp");
                return;
            }
            if (keeper != null) teleportTo(keeper.cx, keeper.cy - 3);
        }
        keeperHpBefore = me.maxHp;
        keeperAskedAt = SystemUtils.currentTimeMillis();
        int template = MapTiles.mapId == firstBallMap ? 36 : MapTiles.mapId - firstBallMap + 29;
        var service = RequestService.getInstance();
        AnsweredMenus.expect(template);
        // Its menu may be of any kind.
        const int moreHp = 2;
        service.requestMenuFromNpc(template);
        service.confirmMenuById(template, 0, moreHp);
        service.openUiMenu(moreHp);
        service.confirmNpcMenu(template, moreHp);
    }

    /// <summary>The keeper answers by raising the maximum HP.</summary>
    private void awaitBallKeeper()
    {
        bool isDone = Char.myChar().maxHp != keeperHpBefore;
        if (isDone || SystemUtils.currentTimeMillis() - keeperAskedAt > keeperAnswerMs)
        {
            keeperHpBefore = 0;
            AddOn.tell(isDone ? "Đã Xhp!" : "Lỗi Xhp!");
        }
    }

    internal static bool carriesBlackOrb(Char me) =>
        BagRecord.byKey.get(me.bag.ToString())?.frames is { } frames && Array.IndexOf(frames, blackOrbImage) >= 0;

    internal static bool isOrbKeeper(Npc npc) => npc.template?.id is >= 30 and <= 36;
}
