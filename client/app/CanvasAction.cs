namespace Vorlan;

/// <summary>Actions of commands whose listener is the canvas.</summary>
public static class CanvasAction
{
    // Dialogs and the way into the game.

    public const int systemHook = 999;
    public const int openLink = 8881;
    public const int closeDialog = 8882;
    public const int showLogin = 8884;
    public const int exit = 8885;
    public const int startWithData = 9000;
    public const int connectAndLogIn = 9999;
    public const int logIn = 888393;
    public const int closeDialog2 = 888394;
    public const int closeNotice = 888395;
    public const int closeQuestion = 888396;
    public const int stay = 101023;
    public const int traceAndClose = 101024;
    public const int trace = 101025;

    // Answers to what the server asks.

    public const int sendText53 = 8886;
    public const int sendCommand76 = 8887;
    public const int sendCommand77 = 8888;
    public const int sendText17 = 8889;
    public const int sendCommand37 = 88810;
    public const int sendCommand50 = 88811;
    public const int sendSelectedItems = 88814;
    public const int sendInput = 88818;
    public const int sendNewCharName = 88829;

    // Rows of menus: of one entry, with a value each, of the NPC itself and below it, of the server, of the bean tree.

    public const int singleMenuRow = 88817;
    public const int valueMenuRow = 88819;
    public const int npcMenuRow = 88820;
    public const int npcSubMenuRow = 88821;
    public const int serverMenuRow = 88822;
    public const int beanTreeMenuRow = 888392;

    // What became of a text message to the operator.

    public const int smsSent = 88823;
    public const int smsNotDelivered = 88824;
    public const int smsDelivered = 88825;
    public const int smsCannotSend = 88826;
    public const int smsPredictionSent = 88827;
    public const int smsFailed = 88828;

    // The code that protects an account.

    public const int askProtectionCode = 88836;
    public const int sendProtectionCode = 88837;
    public const int askCancelProtection = 88839;
    public const int setProtection = 888361;
    public const int cancelProtection = 888391;
}
