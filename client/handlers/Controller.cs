using static Vorlan.ServerCommand;

namespace Vorlan;

/// <summary>
/// Receives every message of the server on the main thread and hands it to the handler of its command.
/// A handler reads all its fields first and applies them afterwards, so a message that ends too early changes nothing.
/// Nine do so piece by piece, as each piece is whole by itself, and count as far as they go: -5, -12, 11, 74, -94, -28/4,
/// -30/0, -30/7 and -42.
/// </summary>
public partial class Controller : MessageHandler
{
    public const int MAIN_SESSION = 1;
    public const int SECOND_SESSION = 2;

    // Bits of the sessions with news; the network threads set them, the canvas takes them.
    public static int connectOkPending;
    public static int connectFailPending;
    public static int disconnectPending;

    /// <summary>The sessions keep their messages back while the own character travels.</summary>
    public static ref bool queuePaused => ref LinkState.now.queuePaused;

    public static Controller? instance;

    /// <summary>One line a command. <see cref="Controller2"/> has the others.</summary>
    public readonly CommandTable commands;

    public Controller()
    {
        commands = new CommandTable
        {
            // Login (LoginCommands)
            { LOGIN_REFUSED, handleLoginRefused },
            { CREATE_CHARACTER, handleCreateCharacter },
            { SHOW_SERVER_LIST, handleShowServerList },
            { CLIENT_TYPE_RESET, handleClientTypeReset },
            { NOT_LOGIN_COMMAND, handleNotLoginCommand },
            { NOT_MAP_COMMAND, handleNotMapCommand },

            // Data and pictures (GameDataCommands, DownloadCommands, PictureCommands, MapCommands)
            { GAME_DATA, handleGameData },
            { RESOURCE_DOWNLOAD, handleResourceDownload },
            { SMALL_IMAGE, handleSmallImage },
            { NAMED_IMAGE, handleNamedImage },
            { EFFECT_TEMPLATE, handleEffectTemplate },
            { MOB_TEMPLATE, handleMobTemplate },
            { BACKGROUND_TEMPLATES, handleBackgroundTemplates },
            { BACKGROUND_IMAGE, handleBackgroundImage },
            { BAG_FRAMES, handleBagFrames },
            { CLAN_ICON_FRAMES, handleClanIconFrames },
            { SMALL_IMAGE_CHECKS, handleSmallImageChecks },
            { BACKGROUND_IMAGE_CHECKS, handleBackgroundImageChecks },
            { TILE_TYPES, handleTileTypes },

            // Maps (MapInformation, MapCommands, BeanTreeCommands, PictureCheckCommands)
            { MAP_INFO, handleMapInfo },
            { LEAVE_MAP, handleLeaveMap },
            { ZONE_LIST, handleZoneList },
            { RESET_ACTION_STATE, handleResetActionState },
            { SUMMONED_DRAGON, handleSummonedDragon },
            { TELEPORT, handleTeleport },
            { MAGIC_TREE, handleMagicTree },
            { PICTURE_CHECK, handlePictureCheck },
            { TRANSPORT_LIST, handleTransportList },

            // Items on the map and money (MapItemCommands)
            { ADD_MAP_ITEM, handleAddMapItem },
            { REMOVE_MAP_ITEM, handleRemoveMapItem },
            { OWN_PICK_UP, handleOwnPickUp },
            { OTHER_PICK_UP, handleOtherPickUp },
            { OWN_THROW, handleOwnThrow },
            { OTHER_THROW, handleOtherThrow },
            { PURSE, handlePurse },

            // Monsters and NPCs (MonsterCommands)
            { MOB_REVIVAL, handleMobRevival },
            { MOB_DEATH, handleMobDeath },
            { MOB_REMOVAL, handleMobRemoval },
            { MOB_ATTACKS_OWN, handleMobAttacksOwn },
            { MOB_ATTACKS_OTHER, handleMobAttacksOther },
            { MOB_HIT, handleMobHit },
            { MOB_MISS, handleMobMiss },
            { NPC_VISIBILITY, handleNpcVisibility },

            // Marks on monsters, and monsters of characters (MonsterMarks, SummonedMobCommands)
            { MOB_MAX_HP, handleMobMaxHp },
            { MOB_SUPER_LEVEL, handleMobSuperLevel },
            { MOB_FLAG_1, CommandTable.ignore },
            { MOB_ROOTED, handleMobRooted },
            { MOB_FLAG_3, CommandTable.ignore },
            { MOB_FROZEN, handleMobFrozen },
            { MOB_ROOTED_2, handleMobRooted2 },
            { MOB_HOLD, handleMobHold },
            { SUMMONED_MOB, handleSummonedMob },
            { SUMMONED_MOB_ATTACK, handleSummonedMobAttack },

            // Fights (AttackCommands, SkillStateCommands, FightDeclarations, BattlefieldCommands)
            { PLAYER_ATTACK_NPC, handlePlayerAttackNpc },
            { PLAYER_ATTACK_N_P, handlePlayerAttackNP },
            { ATTACK_CHARS, handleAttackChars },
            { CHAR_HIT, handleCharHit },
            { CHAR_REVIVAL, handleCharRevival },
            { SKILL_STATE, handleSkillState },
            { FIGHT_DECLARED_BY_OTHER, handleFightDeclaredByOther },
            { FIGHT_DECLARED_BY_OWN, handleFightDeclaredByOwn },
            { CLEAR_CUU_SAT, handleClearCuuSat },
            { BATTLEFIELD, handleBattlefield },

            // Other characters (OtherCharacters, CharacterRecords, BadgeCommands)
            { ADD_CHAR, handleAddChar },
            { CHAR_MOVE, handleCharMove },
            { MOVE_FAST, handleMoveFast },
            { CHAR_POSITIONS, handleCharPositions },
            { CHAR_LEAVES, handleCharLeaves },
            { CHAR_DEATH, handleCharDeath },
            { CHAR_CHAT, handleCharChat },
            { CHAR_TRANSFORMATION, handleCharTransformation },
            { CHAR_BAG, handleCharBag },
            { BADGES, handleBadges },

            // The own character (OwnCharacter, OwnStats, ItemRecords, AbilityCommands, DiscipleCommands)
            { CHAR_COMMAND, handleCharCommand },
            { OWN_DEATH, handleOwnDeath },
            { OWN_REVIVAL, handleOwnRevival },
            { OWN_POSITION, handleOwnPosition },
            { OWN_STATS, handleOwnStats },
            { LEVEL_NAMES, handleLevelNames },
            { POWER_GAIN, handlePowerGain },
            { GOLD_TO_COLLECT, handleGoldToCollect },
            { GOLD_COLLECTED, handleGoldCollected },
            { GOLD_GAIN, handleGoldGain },
            { MAX_VITALITY, handleMaxVitality },
            { VITALITY, handleVitality },
            { ACTIVE_POINTS, handleActivePoints },
            { SKILL_COOL_DOWNS, handleSkillCoolDowns },
            { TEXT_TIMER, handleTextTimer },
            { WORN_ITEMS, handleWornItems },
            { WORN_ITEM_OPTIONS, handleWornItemOptions },
            { BAG_ITEMS, handleBagItems },
            { CHEST, handleChest },
            { ITEM_USE_QUESTION, handleItemUseQuestion },
            { OWN_HAT, handleOwnHat },
            { ABILITIES, handleAbilities },
            { DISCIPLE, handleDisciple },

            // Shops, trade and combining (ShopCommands, TradeCommands, CombineCommands)
            { SHOP, handleShop },
            { SALE_QUESTION, handleSaleQuestion },
            { TRADE, handleTrade },
            { COMBINE, handleCombine },

            // Friends, enemies, rankings and clans (PeopleCommands, ClanCommands, ClanBoard)
            { FRIENDS, handleFriends },
            { ENEMIES, handleEnemies },
            { RANKING, handleRanking },
            { OWN_CLAN, handleOwnClan },
            { CLAN_MEMBER_CHANGE, handleClanMemberChange },
            { CLAN_MESSAGE, handleClanMessage },
            { CLAN_MEMBERS, handleClanMembers },
            { CLAN_SEARCH, handleClanSearch },
            { CLAN_ICONS, handleClanIcons },
            { CHAR_CLAN, handleCharClan },

            // Quests (QuestCommands)
            { TASK_GET, handleTaskGet },
            { TASK_NEXT_STEP, handleTaskNextStep },
            { TASK_UPDATE, handleTaskUpdate },
            { ADD_HUNT_MISSION, handleAddHuntMission },
            { HUNT_PROGRESS, handleHuntProgress },
            { ACHIEVEMENTS, handleAchievements },

            // Talk, questions and notices (TalkCommands, DialogCommands, PeopleCommands)
            { NPC_MENU, handleNpcMenu },
            { OPEN_UI_MENU, handleOpenUiMenu },
            { OPEN_UI_SAY, handleOpenUiSay },
            { VALUE_MENU, handleValueMenu },
            { SINGLE_MENU, handleSingleMenu },
            { TEXT_INPUT, handleTextInput },
            { YES_NO_QUESTION, handleYesNoQuestion },
            { LARGE_MESSAGE, handleLargeMessage },
            { DUEL_INVITATION, handleDuelInvitation },
            { CLAN_INVITATION, handleClanInvitation },
            { ALERT, handleAlert },
            { NOTICE, handleNotice },
            { NOTICE_2, handleNotice },
            { NOTIFICATIONS, handleNotifications },
            { CHAT_LINE, handleChatLine },
            { DELETE_ACCOUNT_ENTRY, handleDeleteAccountEntry },
            { PLAYER_POWER, handlePlayerPower },

            // Told, but of no use to this client
            { READY, CommandTable.ignore },
            { STORED_VALUES, CommandTable.ignore },
        };
    }

    public static Controller getInstance() => instance ??= new Controller();

    public void onMessage(Message message)
    {
        ServerWaits.noteMessage(message.command);
        if (!Controller2.onMessage(message) && !commands.handle(message))
        {
            DebugLog.warnOnce("No handler for " + ServerCommand.nameOf(message.command));
        }
    }

    /// <summary>What is left to do between the messages, once a tick.</summary>
    public static void update()
    {
        Controller controller = getInstance();
        controller.updatePictures();
        ServerWaits.update();
        // Counted here, so that it also ends while another screen is open.
        if (GameScreen.inputUnlockTicks > 0 && --GameScreen.inputUnlockTicks == 0) queuePaused = false;
    }

    public void onConnectOK(bool isMainSession) => SystemUtils.onConnectOK(isMainSession);

    public void onConnectionFail(bool isMainSession) => SystemUtils.onConnectionFail(isMainSession);

    public void onDisconnected(bool isMainSession) => SystemUtils.onDisconnected(isMainSession);

    /// <summary>The own character or another one on the map.</summary>
    public static Char? findChar(int charId)
    {
        var me = Char.myChar();
        return charId == me.charId ? me : GameScreen.findCharById(charId);
    }

    /// <summary>Reads a block of known length; one that is longer than the message fails before anything is made for it.</summary>
    public static sbyte[] readBytes(DataReader reader, int length)
    {
        sbyte[] bytes = new sbyte[reader.checkedCount(length, 1)];
        reader.readFully(bytes);
        return bytes;
    }

    /// <summary>Reads a block that starts with its length.</summary>
    private static sbyte[] readBlock(DataReader reader) => readBytes(reader, reader.readInt());

    /// <summary>Reads a count of entries with at least so many bytes each. Below 1 there are none.</summary>
    public static int readCount(DataReader reader, int bytesEach) => reader.checkedCount(Math.Max((sbyte)0, reader.readByte()), bytesEach);

    public static short[] readShorts(DataReader reader, int count)
    {
        short[] values = new short[reader.checkedCount(count, 2)];
        for (int i = 0; i < values.Length; i++) values[i] = reader.readShort();
        return values;
    }

    public static void replaceAll<T>(ObjectList<T> list, IEnumerable<T> entries)
    {
        list.removeAllElements();
        list.items.AddRange(entries);
    }

    /// <summary>What is left of the message, without moving on.</summary>
    private static sbyte[] copyRest(DataReader reader)
    {
        int start = reader.position;
        sbyte[] rest = readBytes(reader, reader.available());
        reader.position = start;
        return rest;
    }
}
