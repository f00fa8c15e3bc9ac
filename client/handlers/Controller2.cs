using static Vorlan.ServerCommand;

namespace Vorlan;

/// <summary>
/// The second table of commands: the session, notices and forms, effects on characters, bosses, and the screens beside
/// the game.
/// </summary>
public static partial class Controller2
{
    /// <summary>One line a command.</summary>
    public static readonly CommandTable commands = new()
    {
        // Login and session (SessionCommands)
        { ACCOUNT_INFO, handleAccountInfo },
        { CHANGE_SERVER, handleChangeServer },
        { LOGIN_WAIT, handleLoginWait },
        { RELOGIN, handleRelogin },
        { GUEST_LOGIN, handleGuestLogin },
        { PING, handlePing },
        { PING_2, handlePing2 },
        { STORED_RECORD, handleStoredRecord },
        { IMAGE_SOURCES, handleImageSources },

        // Notices, speech and forms (NoticeCommands)
        { SERVER_NOTICE, handleServerNotice },
        { DIGIT_ROLL, handleDigitRoll },
        { NPC_SPEECH, handleNpcSpeech },
        { NPC_STATE, handleNpcState },
        { OWN_PROGRESS_BAR, handleOwnProgressBar },
        { EVENT_PROGRESS, handleEventProgress },
        { AUTO_FIGHT_ALLOWED, handleAutoFightAllowed },
        { INPUT_FORM, handleInputForm },
        { SKILL_SLOTS, handleSkillSlots },

        // What shows on characters (CharacterEffects, SkillHolds, FlagCommands)
        { COMPANION_ICON, handleCompanionIcon },
        { CHAR_EFFECT, handleCharEffect },
        { MAP_EFFECT, handleMapEffect },
        { CHAR_JUMP, handleCharJump },
        { FUSION, handleFusion },
        { ICON_TIMER, handleIconTimer },
        { CHAR_MP_PERCENT, handleCharMpPercent },
        { OWN_RANK, handleOwnRank },
        { SKILL_HOLD, handleSkillHold },
        { FLAGS, handleFlags },

        // Bosses and the special character (BossCommands)
        { BOSS_70_ACTION, handleBoss70Action },
        { BOSS_ACTION, handleBossAction },
        { SPECIAL_CHAR_ATTACK, handleSpecialCharAttack },
        { SPECIAL_CHAR_STATE, handleSpecialCharState },

        // Items (ItemUpdates)
        { ITEM_SLOT, handleItemSlot },
        { MARKET_PAGE, handleMarketPage },

        // Screens beside the game (CollectionCommands, SideScreenCommands)
        { COLLECTION, handleCollection },
        { RACE, handleRace },
        { TRAVEL, handleTravel },

        // Told, but of no use to this client
        { ADVERT, CommandTable.ignore },
        { UNUSED_BYTE, CommandTable.ignore },
        { UNUSED_VALUES, CommandTable.ignore },
    };

    /// <summary>False when the command is not one of this table.</summary>
    public static bool onMessage(Message message) => commands.handle(message);
}
