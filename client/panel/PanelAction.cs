namespace Vorlan;

/// <summary>Actions of commands whose listener is the panel.</summary>
public static class PanelAction
{
    // Moving items between bag, body, chest and disciple.

    public const int chestToBag = 1000;
    public const int bagToChest = 1001;
    public const int bodyToChest = 1002;
    public const int wear = 2000;
    public const int use = 2001;
    public const int takeOff = 2002;
    public const int throwAway = 2003;
    public const int agreeToUse = 2004;
    public const int giveToDisciple = 2005;
    public const int takeFromDisciple = 2006;
    public const int useFromChest = 2010;
    public const int throwFromChest = 2011;

    // Shops. Received items have the numbers of a bulk shop: the server is told how far they are from the first one,
    // which is a step of ReceivedItems, or a Payment.

    public const int buyForGold = 3000;
    public const int buyForGems = 3001;
    public const int sell = 3002;
    public const int agreeToSale = 3003;
    public const int learn = 3004;
    public const int buyForSpecialPrice = 3005;
    public const int buyRowForGold = 30001;
    public const int buyRowForGems = 30002;
    public const int receive = 30001;
    public const int dropReceived = 30002;
    public const int receiveAll = 30003;
    public const int buyMany = 17072000;

    // The market.

    public const int offerForGold = 10012;
    public const int offerForGems = 10013;
    public const int takeBackOffer = 10014;
    public const int collectMoney = 10015;
    public const int buyOfferForGold = 10016;
    public const int buyOfferForGems = 10017;
    public const int putOfferOnTop = 10018;
    public const int agreeToOfferOne = 11000;
    public const int agreeToOfferMany = 11001;
    public const int declineOffer = 11002;

    // Combining and trading.

    public const int addToCombined = 6000;
    public const int removeFromCombined = 6001;
    public const int addToTrade = 7000;
    public const int removeFromTrade = 7001;
    public const int finishTrade = 7002;

    // Clans.

    public const int joinClan = 4000;
    public const int viewClanMembers = 4001;
    public const int makeLeader = 5001;
    public const int makeCoLeader = 5002;
    public const int dismissCoLeader = 5003;
    public const int kickMember = 5004;

    // Other players.

    public const int chat = 8001;
    public const int removeFriend = 8002;
    public const int addFriend = 8003;
    public const int goToPlayer = 8004;
    public const int challenge = 9999;
    public const int takeRevenge = 10000;
    public const int removeEnemy = 10001;
    public const int changeFlag = 10030;

    // Potential and skills.

    public const int raiseOnce = 9000;
    public const int raise10Times = 9006;
    public const int raise100Times = 9007;
    public const int tellHowToUpgrade = 9002;
    public const int tellHowToLearn = 9004;
    public const int chooseKey = 9003;

    // The account.

    public const int forgetAccount = 10019;
    public const int keepAccount = 10020;
    public const int deleteAccount = 69;
    public const int restartForSize = 170391;

    // Closing.

    public const int close = 1003;
    public const int closeDialog = 4005;
    public const int closeDialog2 = 4007;
    public const int closeMenu = 8000;
}
