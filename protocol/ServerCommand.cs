/*
 * Gives names to the signed number that opens a message and finds the name again for the log. The
 * constants stand in two blocks, each in rising order and without a repeated number. The second
 * block shares -43, 6, 7 and 18 with the first, so there the direction of the message decides the
 * meaning. Several commands go on with a second byte, whose values are in classes such as
 * NotLoginCommand and TradeStep. Since constants are copied into the code that uses them, a
 * changed number needs all its users compiled again.
 */
using System.Reflection;

namespace Vorlan;

/// <summary>
/// The first byte of each message between client and server. A request and its answer share a name, unless the number
/// means two things.
/// </summary>
public static class ServerCommand
{
    // From the server, many of them also to it.

    public const sbyte CHAR_EFFECT = -128;
    /// <summary>
    /// The step that follows is either RaceStep.CLAIM, 2, or a Payment, 0 for gold and 1 for gems.
    /// They share one byte, so a new step must not take 0 or 1.
    /// </summary>
    public const sbyte RACE = -127;
    public const sbyte DIGIT_ROLL = -126;
    public const sbyte INPUT_FORM = -125;
    public const sbyte SKILL_HOLD = -124;
    public const sbyte CHAR_MP_PERCENT = -123;
    public const sbyte NPC_STATE = -122;
    public const sbyte PING_2 = -121;
    public const sbyte PING = -120;
    public const sbyte OWN_RANK = -119;
    public const sbyte EVENT_PROGRESS = -117;
    public const sbyte AUTO_FIGHT_ALLOWED = -116;
    public const sbyte OWN_PROGRESS_BAR = -115;
    public const sbyte SKILL_SLOTS = -113;
    public const sbyte MOB_HOLD = -112;
    public const sbyte IMAGE_SOURCES = -111;
    /// <summary>
    /// RecordStep tells the two directions apart: 0 stores a record, 1 sends one.
    /// </summary>
    public const sbyte STORED_RECORD = -110;
    public const sbyte BADGES = -109;
    public const sbyte DISCIPLE = -107;
    public const sbyte ICON_TIMER = -106;
    /// <summary>
    /// As an sbyte this is -105, but the same eight bits read as an unsigned byte are 151. That is
    /// how to find any negative command in a dump of raw bytes: add 256.
    /// </summary>
    public const sbyte TRAVEL = -105;
    public const sbyte FLAGS = -103;
    public const sbyte RELOGIN = -102;
    public const sbyte GUEST_LOGIN = -101;
    public const sbyte MARKET_PAGE = -100;
    public const sbyte ENEMIES = -99;
    public const sbyte YES_NO_QUESTION = -98;
    public const sbyte ACTIVE_POINTS = -97;
    public const sbyte RANKING = -96;
    public const sbyte SUMMONED_MOB = -95;
    public const sbyte SKILL_COOL_DOWNS = -94;
    public const sbyte BACKGROUND_IMAGE_CHECKS = -93;
    public const sbyte CLIENT_TYPE_RESET = -92;
    public const sbyte TRANSPORT_LIST = -91;
    public const sbyte CHAR_TRANSFORMATION = -90;
    public const sbyte UNUSED_BYTE = -89;
    public const sbyte SHOW_SERVER_LIST = -88;
    public const sbyte GAME_DATA = -87;
    /// <summary>
    /// TradeStep follows. Its GOLD_SLOT, -1, is no step but stands where an offer names a slot of
    /// the bag, so real slots can't use -1.
    /// </summary>
    public const sbyte TRADE = -86;
    public const sbyte PICTURE_CHECK = -85;
    public const sbyte MOB_MAX_HP = -84;
    public const sbyte SUMMONED_DRAGON = -83;
    public const sbyte TILE_TYPES = -82;
    public const sbyte COMBINE = -81;
    public const sbyte FRIENDS = -80;
    public const sbyte PLAYER_POWER = -79;
    public const sbyte SMALL_IMAGE_CHECKS = -77;
    public const sbyte ACHIEVEMENTS = -76;
    public const sbyte MOB_SUPER_LEVEL = -75;
    /// <summary>
    /// The numbers of DownloadStep are the client's steps, from START, 1, to DONE, 3.
    /// </summary>
    public const sbyte RESOURCE_DOWNLOAD = -74;
    public const sbyte NPC_VISIBILITY = -73;
    public const sbyte LARGE_MESSAGE = -70;
    public const sbyte MAX_VITALITY = -69;
    public const sbyte VITALITY = -68;
    public const sbyte SMALL_IMAGE = -67;
    public const sbyte EFFECT_TEMPLATE = -66;
    public const sbyte TELEPORT = -65;
    public const sbyte CHAR_BAG = -64;
    public const sbyte BAG_FRAMES = -63;
    public const sbyte CLAN_ICON_FRAMES = -62;
    public const sbyte CHAR_CLAN = -61;
    public const sbyte ATTACK_CHARS = -60;
    public const sbyte DUEL_INVITATION = -59;
    /// <summary>
    /// Here 1 accepts and 2 refuses, since 0 is the invitation itself. CLAN_JOIN_ANSWER counts
    /// differently: 0 takes the player in and 1 refuses.
    /// </summary>
    public const sbyte CLAN_INVITATION = -57;
    public const sbyte OWN_CLAN = -53;
    public const sbyte CLAN_MEMBER_CHANGE = -52;
    public const sbyte CLAN_MESSAGE = -51;
    public const sbyte CLAN_MEMBERS = -50;
    public const sbyte CLAN_SEARCH = -47;
    /// <summary>
    /// Covers more than pictures: ClanSetting also has steps to found a clan and to change it.
    /// </summary>
    public const sbyte CLAN_ICONS = -46;
    /// <summary>
    /// SkillState follows, 0 to 8 in its general part. Its values 9, 10 and 15 go only to the
    /// server and belong to single skill templates.
    /// </summary>
    public const sbyte SKILL_STATE = -45;
    /// <summary>
    /// The ShopKind must be read before the goods, because it decides what each record holds.
    /// </summary>
    public const sbyte SHOP = -44;
    /// <summary>
    /// The first byte of the question picks the answer in USE_ITEM: 0 is answered with
    /// ItemUse.YES_TO_PLAIN, 3, anything else with YES_TO_FLAGGED, 2.
    /// </summary>
    public const sbyte ITEM_USE_QUESTION = -43;
    public const sbyte OWN_STATS = -42;
    public const sbyte LEVEL_NAMES = -41;
    public const sbyte WORN_ITEMS = -37;
    public const sbyte BAG_ITEMS = -36;
    public const sbyte CHEST = -35;
    public const sbyte MAGIC_TREE = -34;
    public const sbyte BACKGROUND_IMAGE = -32;
    public const sbyte BACKGROUND_TEMPLATES = -31;
    /// <summary>
    /// The second byte is from CharCommand, where numbers mean other things than here: 2 is SKILLS
    /// there and CREATE_CHARACTER in this class.
    /// </summary>
    public const sbyte CHAR_COMMAND = -30;
    /// <summary>
    /// In NotLoginCommand the second byte 2 has two names, CLIENT_INFO and SERVER_LIST, so a reader
    /// must know who sent the message.
    /// </summary>
    public const sbyte NOT_LOGIN_COMMAND = -29;
    public const sbyte NOT_MAP_COMMAND = -28;
    public const sbyte KEY_REPLY = -27;
    public const sbyte ALERT = -26;
    public const sbyte NOTICE = -25;
    public const sbyte MAP_INFO = -24;
    public const sbyte LEAVE_MAP = -22;
    public const sbyte REMOVE_MAP_ITEM = -21;
    public const sbyte OWN_PICK_UP = -20;
    public const sbyte OTHER_PICK_UP = -19;
    public const sbyte OWN_THROW = -18;
    public const sbyte OWN_DEATH = -17;
    public const sbyte OWN_REVIVAL = -16;
    public const sbyte OTHER_THROW = -14;
    public const sbyte MOB_REVIVAL = -13;
    public const sbyte MOB_DEATH = -12;
    public const sbyte MOB_ATTACKS_OWN = -11;
    public const sbyte MOB_ATTACKS_OTHER = -10;
    public const sbyte MOB_HIT = -9;
    public const sbyte CHAR_DEATH = -8;
    public const sbyte CHAR_MOVE = -7;
    public const sbyte CHAR_LEAVES = -6;
    public const sbyte ADD_CHAR = -5;
    public const sbyte PLAYER_ATTACK_N_P = -4;
    public const sbyte POWER_GAIN = -3;
    public const sbyte GOLD_TO_COLLECT = -2;
    public const sbyte GOLD_COLLECTED = -1;
    public const sbyte LOGIN_REFUSED = 1;
    public const sbyte CREATE_CHARACTER = 2;
    public const sbyte PURSE = 6;
    /// <summary>
    /// Shares 7 with SELL, whose SaleStep first asks for the price, 0, and then confirms, 1.
    /// </summary>
    public const sbyte SALE_QUESTION = 7;
    public const sbyte MOB_TEMPLATE = 11;
    public const sbyte CHAR_POSITIONS = 18;
    public const sbyte STORED_VALUES = 19;
    public const sbyte BATTLEFIELD = 20;
    public const sbyte OWN_HAT = 24;
    public const sbyte VALUE_MENU = 27;
    public const sbyte ZONE_LIST = 29;
    public const sbyte COMPANION_ICON = 31;
    public const sbyte NPC_MENU = 32;
    public const sbyte OPEN_UI_MENU = 33;
    public const sbyte OPEN_UI_SAY = 38;
    public const sbyte READY = 39;
    public const sbyte TASK_GET = 40;
    public const sbyte TASK_NEXT_STEP = 41;
    public const sbyte ACCOUNT_INFO = 42;
    public const sbyte TASK_UPDATE = 43;
    public const sbyte CHAR_CHAT = 44;
    public const sbyte MOB_MISS = 45;
    public const sbyte OWN_POSITION = 46;
    public const sbyte RESET_ACTION_STATE = 47;
    public const sbyte CHANGE_SERVER = 48;
    public const sbyte NOTIFICATIONS = 50;
    public const sbyte SPECIAL_CHAR_ATTACK = 51;
    public const sbyte SPECIAL_CHAR_STATE = 52;
    public const sbyte PLAYER_ATTACK_NPC = 54;
    public const sbyte CHAR_HIT = 56;
    public const sbyte SINGLE_MENU = 57;
    public const sbyte MOVE_FAST = 58;
    public const sbyte FIGHT_DECLARED_BY_OTHER = 62;
    public const sbyte FIGHT_DECLARED_BY_OWN = 63;
    public const sbyte CLEAR_CUU_SAT = 64;
    public const sbyte TEXT_TIMER = 65;
    public const sbyte NAMED_IMAGE = 66;
    public const sbyte ADD_MAP_ITEM = 68;
    public const sbyte DELETE_ACCOUNT_ENTRY = 69;
    public const sbyte MOB_REMOVAL = 74;
    public const sbyte MOB_FLAG_1 = 81;
    public const sbyte MOB_ROOTED = 82;
    public const sbyte SUMMONED_MOB_ATTACK = 83;
    public const sbyte CHAR_REVIVAL = 84;
    public const sbyte MOB_FLAG_3 = 85;
    public const sbyte MOB_FROZEN = 86;
    public const sbyte MOB_ROOTED_2 = 87;
    public const sbyte TEXT_INPUT = 88;
    public const sbyte WORN_ITEM_OPTIONS = 90;
    public const sbyte CHAT_LINE = 92;
    public const sbyte SERVER_NOTICE = 93;
    public const sbyte NOTICE_2 = 94;
    public const sbyte GOLD_GAIN = 95;
    public const sbyte ADD_HUNT_MISSION = 96;
    public const sbyte HUNT_PROGRESS = 97;
    public const sbyte ITEM_SLOT = 100;
    public const sbyte BOSS_70_ACTION = 101;
    public const sbyte BOSS_ACTION = 102;
    public const sbyte ABILITIES = 112;
    public const sbyte MAP_EFFECT = 113;
    public const sbyte UNUSED_VALUES = 114;
    public const sbyte ADVERT = 121;
    public const sbyte LOGIN_WAIT = 122;
    public const sbyte CHAR_JUMP = 123;
    public const sbyte NPC_SPEECH = 124;
    public const sbyte FUSION = 125;
    public const sbyte COLLECTION = 127;

    // Only to the server. They stand last, because nameOf takes the first name of a number.

    public const sbyte CHALLENGE = -118;
    public const sbyte OUT_OF_BEANS = -114;
    /// <summary>
    /// Orders 0 to 3 of DiscipleOrder replace one another and last; the two fusions, 4 and 5, don't
    /// belong to these.
    /// </summary>
    public const sbyte DISCIPLE_ORDER = -108;
    public const sbyte BAG_LOCK = -104;
    public const sbyte MOVE_TIMING = -78;
    public const sbyte PRIVATE_CHAT = -72;
    public const sbyte WORLD_CHAT = -71;
    public const sbyte CLAN_ROLE = -56;
    public const sbyte LEAVE_CLAN = -55;
    public const sbyte CLAN_DONATION = -54;
    public const sbyte CLAN_JOIN_ANSWER = -49;
    public const sbyte USE_ITEM = -43;
    /// <summary>
    /// The ItemMove that follows names both ends of the move in one number, and 2 isn't among them.
    /// </summary>
    public const sbyte MOVE_ITEM = -40;
    public const sbyte SCREEN_SHOWN = -39;
    public const sbyte CLIENT_READY = -38;
    public const sbyte OFFLINE_EXIT = -33;
    public const sbyte EXIT = -23;
    public const sbyte RETURN_HOME = -15;
    /// <summary>
    /// Shares 6 with PURSE. In the list of received items its step is from ReceivedItems, where 1
    /// deletes.
    /// </summary>
    public const sbyte BUY = 6;
    public const sbyte SELL = 7;
    public const sbyte SELECTED_ITEMS = 13;
    public const sbyte GO_TO_PLAYER = 18;
    public const sbyte CHANGE_ZONE = 21;
    public const sbyte MENU_CHOICE = 22;
    public const sbyte SELECT_SKILL = 34;
    public const sbyte PLAYER_ATTACK_P_N = 67;
    public const sbyte DEVICE_TEXT = 126;

    /// <summary>The name of a server's command for the log; slow, not for every message.</summary>
    public static string nameOf(sbyte command)
    {
        // Goes through the public fields by reflection and stops at the first match, so a shared
        // number gets the name that GetFields returns first: 6 gives PURSE when the fields come as
        // declared.
        foreach (FieldInfo field in typeof(ServerCommand).GetFields())
        {
            // GetRawConstantValue throws on a field that isn't a constant, so this class can't
            // hold a public static variable. Constants of another type than sbyte are passed over.
            if (field.GetRawConstantValue() is sbyte value && value == command) return field.Name;
        }
        // A number without a name still gives a usable text: 5 becomes "command 5".
        return "command " + command;
    }
}
