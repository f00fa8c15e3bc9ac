/*
 * Builds the gallery pages for the side panel. Opening one runs fill, then the page's own opener,
 * then panel.show. fill starts with GallerySamples.fill, because later steps use the bag and body
 * items made there, and then adds skills, people, places and clan. Nearly everything goes into
 * shared static state such as Char.myChar(), GameView.panel and MapTiles, so an opener's changes
 * last until something sets them again.
 */
namespace Vorlan.Play;

/// <summary>Something to show in every list of the side panel, as a server would send it.</summary>
public static class PanelSamples
{
    private static readonly string[] names = ["Lam", "Bao of the nine kettles", "Mỹ Duyên", "<3 |7|1|", "Sen"];

    private static GamePanel panel => GameView.panel;

    /// <summary>
    /// Only closures are made here; the panel and the samples are touched when a page is opened. So
    /// GameView.panel need not exist when this class is first used.
    /// </summary>
    public static readonly GalleryPage[] pages =
    [
        page("Side panel", () => openTab(0)),
        page("Panel: skills", () => openTab(2)),
        page("Panel: clan board", () => openTab(3)),
        page("Panel: clan members", () => { openTab(3); panel.clanMemberView = true; panel.clanMessageView = false; panel.refreshClanTab(); }),
        page("Panel: clans", openClans),
        page("Panel: functions", () => openTab(4)),
        page("Panel: options", () => panel.openOptionList()),
        page("Panel: account", () => panel.openAccountMenu()),
        page("Panel: planet map", () => panel.openQuestMap()),
        page("Panel: zones", () => panel.openZoneList()),
        page("Panel: destinations", () => panel.openTransportList()),
        page("Panel: friends", () => panel.openFriendList()),
        page("Panel: enemies", () => panel.openEnemyList()),
        page("Panel: ranking", () => panel.openRankingList(0)),
        page("Panel: flags", () => panel.openFlagList()),
        page("Panel: another player", () => panel.openPlayerCommands(player(1))),
        page("Panel: world chat", () => panel.openWorldChat()),
        page("Panel: chat channels", openChannels),
        page("Panel: private chat", () => { panel.chatPartner = names[1]; panel.openPrivateChat(); }),
        page("Panel: achievements", () => panel.openAchievementList()),
        page("Panel: bosses", () => panel.openBossNames()),
        page("Panel: boss history", () => { panel.chosenBoss = 0; panel.openBossHistory(); }),
        page("Panel: abilities", () => panel.openAbilityList()),
        page("Panel: shop", () => openShop(ShopKind.GOLD_AND_GEMS)),
        page("Panel: learning", () => openShop(ShopKind.LEARNING)),
        page("Panel: market", () => openShop(ShopKind.MARKET)),
        page("Panel: trade", openTrade),
        page("Panel: combine", () => { panel.openCombine(); Controller.replaceAll(panel.combineItems, [bag[0]!, bag[1]!]); panel.refreshCombineList(); }),
        page("Panel: disciple", () => { GameView.panel2 = null; panel.openDisciple(); }),
    ];

    private static Item?[] bag => Char.myChar().bagItems;

    /// <summary>
    /// fill comes first because openers take items from the bag and change what it has set; show
    /// comes last, when the opener has chosen the list.
    /// </summary>
    private static GalleryPage page(string name, Action open) => new(name, _ =>
    {
        fill();
        open();
        panel.show();
    });

    public static void openTab(int tab)
    {
        panel.mainTabCaptions = TextTable.mainTabsWithClan;
        panel.lastTabOfType[0] = tab;
        panel.openMainTabs();
    }

    private static void openClans()
    {
        // fill has just given the player a clan, so it is taken away again before the tab opens;
        // the next panel page's fill gives it back.
        Char.myChar().clan = null;
        openTab(3);
        panel.clanSearchResults = [clan(1, "Kettle"), clan(2, "Friends of the early morning"), clan(3, "Nhà Bếp")];
        panel.refreshClanTab();
    }

    private static void openChannels()
    {
        panel.type = 26;
        panel.initType(0);
        panel.rowCount = panel.chatTabs.Count;
    }

    public static void openShop(int kind)
    {
        Item?[] goods = Enumerable.Range(0, 12).Select(i => ware(i, kind)).ToArray();
        // Five tabs with 12, 3, 0, 12 and 4 wares. They hold the same Item objects, so a change to
        // ware 0 shows in four tabs. pageCount and pageIndex below have one entry for each of
        // these tabs.
        Char.myChar().shopItems = [goods, goods[..3], [], goods, goods[..4]];
        panel.tabCaptionsByType[1] = [["Wear", ""], ["Warm", "things"], ["Rare", ""], ["Food", ""]];
        panel.pageCount = [3, 1, 1, 1, 1];
        panel.pageIndex = new int[5];
        // Only the second panel is shown here; the main one is shown by page() afterwards, and
        // another caller would have to do so itself.
        GameView.panel2 = new GamePanel();
        if (kind == ShopKind.MARKET) GameView.panel2.openConsignList();
        else GameView.panel2.openSideInventory();
        GameView.panel2.show();
        panel.openShopList(kind);
    }

    private static Item ware(int index, int kind)
    {
        // Wares alternate between the bag's first two items, which must not be null, and take over
        // their template and options.
        Item like = bag[index % 2]!;
        Item item = new() { template = like.template, itemOption = like.itemOption, quantity = 1 + index % 3, isBlink = index == 1 };
        // Learning has a price in potential only, from 1,250,000 up to 15,000,000. Otherwise three
        // cases take turns: index 0 has 12,500 gold and -1 gems, index 1 has 25,000 gold and 15
        // gems, index 2 has -1 gold and 30 gems.
        if (kind == ShopKind.LEARNING) item.potentialPrice = 1_250_000L * (index + 1);
        else (item.goldPrice, item.gemPrice) = (index % 3 == 2 ? -1 : 12_500 * (index + 1), index % 3 == 0 ? -1 : 15 * index);
        if (kind != ShopKind.MARKET) return item;
        item.consignState = (sbyte)(index % 4);
        item.isHighlight = (sbyte)(index % 5 == 0 ? 1 : 0);
        return item;
    }

    private static void openTrade()
    {
        panel.openTrade(player(1));
        panel.giveItems.addElement(bag[0]!);
        panel.currentTab = 1;
        panel.refreshTradeList(true);
        // The other side's goods go into the second panel if there is one after openTrade, and
        // into the main panel if not.
        GamePanel partner = GameView.panel2 ?? panel;
        partner.receiveItems.addElement(bag[1]!);
        partner.receiveGold = 1_500_000;
        partner.refreshTradeList(false);
    }

    public static void fill()
    {
        GallerySamples.fill();
        var me = Char.myChar();
        me.charId = 1;
        me.clan = clan(1, "Kettle");
        me.clanRole = ClanRole.LEADER;
        me.potential = 250_000;
        (me.hpBase, me.mpBase, me.attackBase, me.armorBase, me.critBase) = (2_000, 1_800, 210, 12, 2);
        (me.hpStep, me.mpStep, me.attackStep, me.attackCostFactor) = (20, 20, 1, 100);
        MapTiles.planetId = 0;
        MapTiles.mapId = 1;
        MapTiles.mapNames = Enumerable.Range(0, 60).Select(i => "Windy bend " + i).ToArray();
        MapTiles.mapName = GallerySamples.mapName;
        GamePanel.mapImagesOn = true;
        GameScreen.questTargetMaps = [5, 5, 5, 5];
        fillSkills(me);
        fillPeople();
        fillPlaces();
        fillClan();
        me.rewardTasks =
        [
            new RewardTask { title = "1. Ring the early bell", detail = "Be there before the cock crows", reward = 5 },
            new RewardTask { title = "2. A full basket", detail = "Gather 100 stones", reward = 10, isDone = true },
            new RewardTask { title = "3. Grandmother's soup", detail = "Eat it all up", reward = 2, isDone = true, isRewarded = true },
        ];
        me.abilityLists = [["Attack +12%", "Grandmother's soup gives back 8% more HP"], ["KI +5%"]];
        me.abilityIcons = [[567, 568], [569]];
        panel.tabCaptionsByType[25] = [["First", ""], ["Second", "row"]];
        // Cleared first, so that bosses from the last opened page do not stay. The order of the
        // notices matters: Old Grit appears and is then beaten by Lam, while The Ladle only
        // appears.
        BossTracker.instance.bosses.Clear();
        BossTracker.instance.onServerNotice("BOSS Old Grit vừa xuất hiện tại Windy bend 3");
        BossTracker.instance.onServerNotice("Lam vừa tiêu diệt Old Grit mọi người đều ngưỡng mộ");
        BossTracker.instance.onServerNotice("BOSS The Ladle vừa xuất hiện tại Windy bend 4");
        me.race = 1;
        Char.myPet().bodyItems = [me.bodyItems[0], null, me.bagItems[1]];
        // Needs fillSkills to have run, for elementAt(0). The second slot has only a text and no
        // template.
        Char.myPet().skillSlots = [me.skills.elementAt(0), new Skill { moreInfo = "Needs 150 mil power" }];
    }

    private static void fillSkills(Char me)
    {
        SkillTemplate[] templates = Enumerable.Range(0, 4).Select(i => new SkillTemplate
        {
            id = (sbyte)i,
            name = new[] { "Steam fist", "Kettle call", "Wind that carries a whole house", "Nap" }[i],
            iconId = 540,
            maxLevel = 3,
            description = ["Hot air, well aimed."],
            damageText = "Damage #%",
        }).ToArray();
        // A second pass, because each skill points back to its template, which must exist first.
        // Level n lies at index n - 1 and needs 12,500 times n squared: 12,500, 50,000 and
        // 112,500.
        foreach (SkillTemplate template in templates)
        {
            template.skills = Enumerable.Range(1, 3).Select(level => new Skill
            {
                template = template,
                level = level,
                powerRequired = 12_500L * level * level,
                coolDown = 500,
                manaUse = 10 * level,
                effectValue = (short)(100 + 10 * level),
            }).ToArray();
        }
        me.charClass = new SkillClassRecord { skillTemplates = templates };
        me.skills.removeAllElements();
        me.skills.addElement(templates[0].skills[0]);
        me.skills.addElement(templates[1].skills[2]);
        GamePanel.abilityText = "A warm word for everybody: +3% HP";
        GamePanel.abilityIcon = 540;
    }

    /// <summary>
    /// Index 0 has the id and name of the player himself; index 1 is Bao with charId 2. Names
    /// repeat after five, but ids do not.
    /// </summary>
    public static Char player(int index) => new() { charId = 1 + index, name = names[index % names.Length], head = 64, avatarImageId = 3002 + 5 * index, hasBadgeZero = index == 2 };

    private static void fillPeople()
    {
        panel.friendList.removeAllElements();
        panel.enemyList.removeAllElements();
        panel.rankingList.removeAllElements();
        panel.worldChatList.removeAllElements();
        panel.chatTabs[names[1]] = new ChatTab(names[1]);
        // Starts at 1 to leave out the player himself. loginTips needs at least five entries.
        for (int i = 1; i < 5; i++)
        {
            panel.friendList.addElement(new KnownPlayer(player(i), TextTable.powerLabel + ": 1,28mil", online: i % 2 == 1));
            panel.worldChatList.addElement(new TimedNotice(TextTable.loginTips[i]) { sender = player(i), senderFlag = i == 2 });
            // Odd messages come from Bao, even ones from player(0), so the chat has both sides.
            panel.chatTabs[names[1]].messages.addElement(new TimedNotice(TextTable.loginTips[i]) { sender = player(i % 2) });
        }
        panel.rankingKey = "Top 100";
        for (int i = 0; i < 40; i++)
        {
            // The subtraction comes before the text is joined, so rank 1 has 1200000 points and
            // rank 40 has 1199961.
            panel.rankingList.addElement(new PlayerListEntry { rank = i + 1, name = names[i % 5], playerId = i + 1, avatarId = 3002 + 5 * (i % 9), text = 1_200_000 - i + " points", note = "Windy bend", hasBadge = i == 2 });
        }
        panel.flagList.removeAllElements();
        for (int i = 0; i < 3; i++) panel.flagList.addElement(bag[1]!);
        panel.viewCommands.removeAllElements();
        foreach (string caption in TextTable.playerActions)
        {
            panel.viewCommands.addElement(new Command(caption, 0) { tag = caption.Length > 10 ? caption : "" });
        }
    }

    private static void fillPlaces()
    {
        var zones = GameScreen.getInstance();
        // The zone arrays run in parallel: index 1 has 9 of 15 players and two names with ranks 7
        // and 23, index 2 is full, and index 3 has the id -1 and nobody in it.
        zones.zoneIds = [0, 1, 2, -1];
        zones.zoneStates = [0, 1, 2, 0];
        zones.zonePlayers = [3, 9, 15, 0];
        zones.zoneMaxPlayers = [15, 15, 15, 15];
        zones.zoneTopNames1 = [null, names[1], null, null];
        zones.zoneTopNames2 = [null, names[2], null, null];
        zones.zoneTopRanks1 = [0, 7, 0, 0];
        zones.zoneTopRanks2 = [0, 23, 0, 0];
        panel.transportMapNames = ["Grandmother Tam's yard", "The harbour of the long evening winds"];
        panel.transportMapInfos = ["Earth", "Verdan, costs 1 capsule"];
    }

    /// <summary>
    /// The id is the emblem id too, so it should be one of the 0 to 7 that
    /// GallerySamples.fillEmblems hands out.
    /// </summary>
    private static ClanRecord clan(int id, string name) => new()
    {
        id = id,
        name = name,
        emblemId = id,
        slogan = "Whoever is last washes up, and nobody is ever last",
        leaderName = names[1],
        memberCount = 12,
        points = "1,2mil",
        capsules = 35,
        level = 3,
        foundedAt = 1_700_000_000,
    };

    private static void fillClan()
    {
        panel.otherClanMembers = null;
        panel.myClanMembers.removeAllElements();
        for (int i = 0; i < 5; i++)
        {
            // playerId, name and avatar follow the same rule as player(i), so both mean the same
            // person. Roles run 0, 1, 2, 2, 2.
            panel.myClanMembers.addElement(new ClanMember { playerId = i + 1, name = names[i], role = (sbyte)Math.Min(i, 2), avatarId = (short)(3002 + 5 * i), head = 64, powerText = "1,28mil", capsulesGiven = 7 * i, joinDate = "1/2/2026" });
        }
        ClanMessage.messages.removeAllElements();
        // Message times are in seconds, so the milliseconds are divided by 1000. The posts below
        // are 90 seconds, a bit over an hour, and no time old.
        long now = SystemUtils.currentTimeMillis() / 1000;
        ClanMessage.add(new ClanMessage { id = 1, senderName = names[0], role = 0, time = now - 90, chatLines = ["Soup is ready, and it is the good one"] }, -1, false);
        ClanMessage.add(new ClanMessage { id = 2, type = ClanPost.BEAN_REQUEST, playerId = 2, senderName = names[1], role = 1, time = now - 4000, beansReceived = 2, beansRequested = 5, options = [TextTable.donate] }, -1, false);
        // Player 9 is not among the members 1 to 5, as fits somebody who asks to join.
        ClanMessage.add(new ClanMessage { id = 3, type = ClanPost.JOIN_REQUEST, playerId = 9, senderName = "Sen", role = 2, time = now, options = [TextTable.cancel, TextTable.receive] }, -1, false);
    }
}
