namespace Vorlan;

/// <summary>The second byte after <see cref="ServerCommand.NOT_LOGIN_COMMAND"/>.</summary>
public static class NotLoginCommand
{
    public const sbyte LOGIN = 0;
    public const sbyte REGISTER = 1;
    public const sbyte CLIENT_INFO = 2;
    public const sbyte SERVER_LIST = 2;
}

/// <summary>The last field of <see cref="NotLoginCommand.LOGIN"/>.</summary>
public static class LoginKind
{
    public const sbyte ACCOUNT = 0;
    public const sbyte GUEST = 1;
}

/// <summary>The second byte after <see cref="ServerCommand.NOT_MAP_COMMAND"/>.</summary>
public static class NotMapCommand
{
    public const sbyte CREATE_CHARACTER = 2;
    public const sbyte LOGIN_ACCEPTED = 4;
    public const sbyte MAPS = 6;
    public const sbyte SKILLS = 7;
    public const sbyte ITEMS = 8;
    public const sbyte MAP_GRID = 10;
    public const sbyte DATA_ARE_CURRENT = 13;
    public const sbyte TOP_UP_CARD = 16;
    public const sbyte CLEAR_TASK = 17;
    public const sbyte RENAME = 18;
    public const sbyte PK_POINTS = 20;
    public const sbyte PLAIN_NOTICE = 35;
    public const sbyte PROTECT_ACCOUNT = 37;
    public const sbyte PROTECTION_CODE = 39;
    public const sbyte END_PROTECTION = 41;
}

/// <summary>The second byte after <see cref="ServerCommand.CHAR_COMMAND"/>.</summary>
public static class CharCommand
{
    public const sbyte OWN_CHAR = 0;
    public const sbyte CLASS = 1;
    public const sbyte SKILLS = 2;
    public const sbyte MONEY_AND_VITALS = 4;
    public const sbyte OWN_HP = 5;
    public const sbyte OWN_MP = 6;
    public const sbyte LOOK = 7;
    public const sbyte SPEED = 8;
    public const sbyte HP = 9;
    public const sbyte EXTRA_PART = 10;
    public const sbyte BODY = 11;
    public const sbyte LEG = 12;
    public const sbyte REGENERATION = 13;
    public const sbyte HIT = 14;
    public const sbyte REVIVAL = 15;
    public const sbyte SPEND_POTENTIAL = 16;
    public const sbyte SORT_CHEST = 19;
    public const sbyte COLLECT_GOLD = 21;
    public const sbyte LEARN_SKILL = 23;
    public const sbyte PK_MODE = 35;
    public const sbyte STORED_SLOTS = 61;
    public const sbyte UPGRADE_SKILL = 62;
    public const sbyte PLAYER_MENU = 63;
    public const sbyte PLAYER_MENU_CHOICE = 64;
}

/// <summary>What <see cref="CharCommand.SPEND_POTENTIAL"/> raises.</summary>
public static class Stat
{
    public const sbyte HP = 0;
    public const sbyte KI = 1;
    public const sbyte ATTACK = 2;
    public const sbyte ARMOUR = 3;
    public const sbyte CRITICAL = 4;
}

/// <summary>The steps of <see cref="ServerCommand.RESOURCE_DOWNLOAD"/>, as the client takes them.</summary>
public static class DownloadStep
{
    public const sbyte START = 1;
    public const sbyte SEND_FILES = 2;
    public const sbyte DONE = 3;
}

/// <summary>The kinds of <see cref="ServerCommand.STORED_RECORD"/>. A client only sends.</summary>
public static class RecordStep
{
    public const sbyte STORE = 0;
    public const sbyte SEND = 1;
}

/// <summary>Where an item lies, in requests and answers.</summary>
public static class ItemPlace
{
    public const sbyte WORN = 0;
    public const sbyte BAG = 1;
    public const sbyte CHEST = 2;
}

/// <summary>What <see cref="ServerCommand.USE_ITEM"/> asks for.</summary>
public static class ItemUse
{
    public const sbyte USE = 0;
    public const sbyte THROW_AWAY = 1;
    /// <summary>Yes to an <see cref="ServerCommand.ITEM_USE_QUESTION"/> whose first byte isn't 0.</summary>
    public const sbyte YES_TO_FLAGGED = 2;
    public const sbyte YES_TO_PLAIN = 3;
}

/// <summary>What <see cref="ServerCommand.MOVE_ITEM"/> asks for.</summary>
public static class ItemMove
{
    public const sbyte CHEST_TO_BAG = 0;
    public const sbyte BAG_TO_CHEST = 1;
    public const sbyte WORN_TO_CHEST = 3;
    public const sbyte BAG_TO_WORN = 4;
    public const sbyte WORN_TO_BAG = 5;
    public const sbyte BAG_TO_DISCIPLE = 6;
    public const sbyte DISCIPLE_TO_BAG = 7;
}

/// <summary>The steps of <see cref="ServerCommand.SELL"/>.</summary>
public static class SaleStep
{
    public const sbyte ASK_PRICE = 0;
    public const sbyte CONFIRM = 1;
}

/// <summary>The kinds of <see cref="ServerCommand.SHOP"/>. What a record of its goods holds depends on it.</summary>
public static class ShopKind
{
    public const sbyte GOLD_AND_GEMS = 0;
    public const sbyte LEARNING = 1;
    public const sbyte MARKET = 2;
    public const sbyte SPECIAL_CURRENCY = 3;
    /// <summary>What the player has received and may take.</summary>
    public const sbyte RECEIVED = 4;
    public const sbyte BULK = 8;
}

/// <summary>What has become of a player's own goods at the market.</summary>
public static class GoodsState
{
    public const sbyte IN_BAG = 0;
    public const sbyte ON_SALE = 1;
    public const sbyte SOLD = 2;
}

/// <summary>What a player pays with.</summary>
public static class Payment
{
    public const sbyte GOLD = 0;
    public const sbyte GEMS = 1;
    /// <summary>The shop's own currency, or potential for a lesson.</summary>
    public const sbyte SPECIAL = 3;
}

/// <summary>What <see cref="ServerCommand.BUY"/> asks for in the list of received items.</summary>
public static class ReceivedItems
{
    public const sbyte TAKE = 0;
    public const sbyte DELETE = 1;
    public const sbyte TAKE_ALL = 2;
}

/// <summary>The steps of <see cref="ServerCommand.TRADE"/>, as a player takes them.</summary>
public static class TradeStep
{
    public const sbyte INVITE = 0;
    public const sbyte ACCEPT = 1;
    public const sbyte OFFER = 2;
    public const sbyte CANCEL = 3;
    public const sbyte TAKE_BACK = 4;
    public const sbyte LOCK = 5;
    public const sbyte FINISH = 7;

    /// <summary>Offers gold in place of an item of the bag.</summary>
    public const sbyte GOLD_SLOT = -1;
}

/// <summary>What <see cref="ServerCommand.MARKET_PAGE"/> asks for.</summary>
public static class MarketStep
{
    public const sbyte OFFER = 0;
    public const sbyte TAKE_BACK = 1;
    public const sbyte COLLECT_MONEY = 2;
    public const sbyte BUY = 3;
    public const sbyte SHOW_PAGE = 4;
    public const sbyte PUT_ON_TOP = 5;
}

/// <summary>What <see cref="ServerCommand.COMBINE"/> sends.</summary>
public static class CombineStep
{
    public const sbyte CHOSEN_ITEMS = 1;
}

/// <summary>What <see cref="ServerCommand.SKILL_STATE"/> tells of a special skill, in requests and answers.</summary>
public static class SkillState
{
    public const sbyte STUN = 0;
    public const sbyte SWITCHED_ON = 1;
    public const sbyte STILL_ON = 2;
    public const sbyte SWITCHED_OFF = 3;
    public const sbyte CHARGE = 4;
    public const sbyte STOP = 5;
    public const sbyte CAST = 6;
    public const sbyte CHARGE_BLAST = 7;
    /// <summary>The others see the skill's animation; the own character plays it by itself.</summary>
    public const sbyte SHOW_OTHERS = 8;

    // Only to the server, by the id of the skill's template.

    public const sbyte USE_19 = 9;
    public const sbyte USE_21 = 10;
    public const sbyte CAST_24 = 15;
}

/// <summary>The steps of <see cref="ServerCommand.DUEL_INVITATION"/>, as a player takes them.</summary>
public static class DuelStep
{
    public const sbyte INVITE = 0;
    public const sbyte ACCEPT = 1;
    public const sbyte DECLINE = 2;
}

/// <summary>What <see cref="ServerCommand.DISCIPLE_ORDER"/> asks for. Those up to GO_HOME hold until the next one.</summary>
public static class DiscipleOrder
{
    public const sbyte FOLLOW = 0;
    public const sbyte PROTECT = 1;
    public const sbyte ATTACK = 2;
    public const sbyte GO_HOME = 3;
    public const sbyte FUSE = 4;
    public const sbyte FUSE_FOR_EVER = 5;
}

/// <summary>What <see cref="ServerCommand.FRIENDS"/> asks for.</summary>
public static class FriendStep
{
    public const sbyte LIST = 0;
    public const sbyte ADD = 1;
    public const sbyte REMOVE = 2;
}

/// <summary>What <see cref="ServerCommand.ENEMIES"/> asks for.</summary>
public static class EnemyStep
{
    public const sbyte LIST = 0;
    public const sbyte TAKE_REVENGE = 1;
    public const sbyte REMOVE = 2;
}

/// <summary>What <see cref="ServerCommand.FLAGS"/> asks for.</summary>
public static class FlagStep
{
    public const sbyte LIST = 0;
    public const sbyte CHOOSE = 1;
    public const sbyte SEND_PICTURE = 2;
}

/// <summary>A player's role in a clan, in requests and answers.</summary>
public static class ClanRole
{
    public const sbyte LEADER = 0;
    public const sbyte DEPUTY = 1;
    public const sbyte MEMBER = 2;
    /// <summary>Takes the player out of the clan.</summary>
    public const sbyte NONE = -1;
}

/// <summary>The kinds of messages on a clan's board, in requests and answers.</summary>
public static class ClanPost
{
    public const sbyte CHAT = 0;
    public const sbyte BEAN_REQUEST = 1;
    public const sbyte JOIN_REQUEST = 2;
}

/// <summary>What <see cref="ServerCommand.CLAN_ICONS"/> asks for.</summary>
public static class ClanSetting
{
    public const sbyte WISH_TO_FOUND = 1;
    public const sbyte FOUND = 2;
    public const sbyte LIST_ICONS = 3;
    public const sbyte CHANGE = 4;
}

/// <summary>The steps of <see cref="ServerCommand.CLAN_INVITATION"/>, as a player takes them.</summary>
public static class ClanInviteStep
{
    public const sbyte INVITE = 0;
    public const sbyte ACCEPT = 1;
    public const sbyte REFUSE = 2;
}

/// <summary>The answers of <see cref="ServerCommand.CLAN_JOIN_ANSWER"/>.</summary>
public static class JoinAnswer
{
    public const sbyte TAKE_IN = 0;
    public const sbyte REFUSE = 1;
}

/// <summary>What <see cref="ServerCommand.ABILITIES"/> asks for.</summary>
public static class AbilityStep
{
    public const sbyte OPEN_MENU = 0;
}

/// <summary>What <see cref="ServerCommand.MAGIC_TREE"/> asks for.</summary>
public static class BeanTreeStep
{
    public const sbyte OPEN_MENU = 1;
    public const sbyte SEND_STATE = 2;
}

/// <summary>What <see cref="ServerCommand.COLLECTION"/> asks for.</summary>
public static class CollectionStep
{
    public const sbyte LIST = 0;
    public const sbyte USE_CARD = 1;
}

/// <summary>What <see cref="ServerCommand.RACE"/> asks for. Gold or gems of <see cref="Payment"/> in its place begin another game.</summary>
public static class RaceStep
{
    public const sbyte CLAIM = 2;
}
