/*
 * Names the numbers a command carries so that the game screen can tell what to do; it holds
 * constants only and no state. The values are all different and have to stay so, since the number
 * alone picks the action. They don't run in step with the groups: closeDialog3 is 12001, between
 * foundClan and acceptClan.
 */
namespace Vorlan;

/// <summary>Actions of commands without a listener; the game screen carries them out.</summary>
public static class ScreenAction
{
    public const int closeDialog = 1;
    public const int closeDialog2 = 2001;
    public const int closeDialog3 = 12001;
    public const int closeMenu = 2;
    public const int closeMenu2 = 110004;

    public const int acceptDuel = 2000;
    public const int inviteToDuel = 2003;
    public const int inviteToPractice = 2004;
    public const int acceptPractice = 2005;
    public const int declinePractice = 2006;
    public const int exitGame = 2007;
    public const int dropPrompt = 2009;
    public const int attackOnArrival = 8002;

    /// <summary>
    /// Five and six digits stand side by side here and are easily mixed up: openPanel is 11000,
    /// openPanel2 is 110001, and closeMenu2 above is 110004.
    /// </summary>
    public const int openPanel = 11000;
    public const int openPanel2 = 110001;
    public const int nextFocus = 11001;
    public const int mainPanelPage = 11002;
    public const int deathMenu = 11038;
    public const int npcMenuEntry = 11057;
    public const int useSlotSkill = 11059;

    public const int viewFocusedPlayer = 11111;
    public const int addFriend = 11112;
    public const int inviteToTrade = 11113;
    public const int acceptTrade = 11114;
    public const int playerMenuEntry = 11115;
    public const int putOnScreenSlot = 11120;
    public const int putOnKeySlot = 11121;

    public const int foundClan = 12000;
    public const int acceptClan = 12002;
    public const int refuseClan = 12003;
    public const int useSkill = 12004;
    public const int chooseServer = 12005;
    public const int connectionFailed = 12006;

    /// <summary>
    /// These carry one digit more than deathMenu, 11038, so the two can't meet.
    /// </summary>
    public const int waitWhileDead = 110381;
    public const int returnHome = 110382;
    public const int reviveNow = 110383;
    public const int inviteToClan = 110391;
    public const int fuseForEver = 888351;
}
