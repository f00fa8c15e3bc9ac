/*
 * Supplies the server's side of a login as ready payloads and plays them into a GameClient. logIn
 * sends the basic data, and enterGame goes on from there with the own character, quest, stats,
 * map, grid and second player. The payloads refer to each other by number, for example the map
 * number, the player ids and the part ids, so a change in one often needs a change in others.
 * giveItems, item and noItem add items for tests that need them after the login.
 */
namespace Vorlan.Tests;

/// <summary>The smallest messages that bring a new player onto a map with a monster, an NPC and a second player.</summary>
internal static class MainRoad
{
    /// <summary>
    /// The number is also written as C7 in quest and mapInfo, and mapTemplates puts the map's name
    /// at this index. Change all of them together.
    /// </summary>
    public const int MAP = 199;
    public const int PLAYER = 1;
    /// <summary>
    /// Both player ids stand in the hex texts too: 00000001 in ownChar and 00000002 at the start of
    /// otherChar.
    /// </summary>
    public const int OTHER_PLAYER = 2;

    /// <summary>60 x 24 tiles with ground from y 360 on.</summary>
    private const int width = 60;
    private const int height = 24;
    /// <summary>
    /// A tile is 24 pixels high, so row 15 begins at 15 * 24 = 360. Rows 15 to 23 are ground.
    /// </summary>
    private const int groundRow = 15;

    /// <summary>
    /// The payloads in fields are shared by all tests. Payload's writing methods change the object
    /// they are called on, so send these but append nothing to them.
    /// </summary>
    public static readonly Payload smallImageChecks = Payload.fromHex("000100");
    public static readonly Payload tileTypes = Payload.fromHex("0101000000020101");
    public static readonly Payload loginAccepted = Payload.fromHex("040101010100010000000000000000");
    /// <summary>
    /// Texts in the hex have a two-byte length in front: 0005 436C617373 is "Class" and 0003 486974
    /// is "Hit".
    /// </summary>
    public static readonly Payload skillData = Payload.fromHex(
        "070100010005436C61737301000003486974010001000000012300000100000100000000000000000001000001F40032003201000A00000000");
    /// <summary>
    /// The client counts the items as loaded after all four parts; MainRoadTests relies on the last
    /// one completing them.
    /// </summary>
    public static readonly Payload[] itemData =
    [
        Payload.fromHex("08010000"),
        Payload.fromHex("0801010000"),
        Payload.fromHex("0801640000"),
        Payload.fromHex("08010200000000"),
    ];
    public static readonly Payload ownChar = Payload.fromHex(
        "000000000114000040000654657374657200000000000000000000000000000000010000000000000000000000000000000000000000"
        + "000000000000000000000000000000FFFFFFFFFF");
    public static readonly Payload quest = Payload.fromHex("00140000045461736B0000010004537465700000C70000");
    public static readonly Payload ownStats = Payload.fromHex(
        "00000000000000640000000000000064000000000000000A00000000000000640000000000000064000000000000006400000000000000"
        + "6404010101000000000000000A0000000000000000000000000000010000000000");
    /// <summary>
    /// The own position is 00C8, 0168, which is 200, 360. The monster stands at 0190, 0168 (400,
    /// 360) and the NPC is sent at 012C, 0165 (300, 357).
    /// </summary>
    public static readonly Payload mapInfo = Payload.fromHex(
        "C700010000000854657374206D61700000C80168000100000000000000000000000000006401000000000000006401900168020000000101012C"
        + "01650000000000000000000000");
    /// <summary>
    /// The position is 00FA, 0168: 250, 360, on the ground like the own character.
    /// </summary>
    public static readonly Payload otherChar = Payload.fromHex(
        "00000002FFFFFFFF0000000000004000054F74686572000000000000006400000000000000640039003AFFFF0000FA01680000000000000000"
        + "FFFF0000FFFFFFFFFF");

    public static Payload gameData() => new Payload().b(1)
        .block(new Payload().s(0))
        .block(new Payload().s(0))
        .block(new Payload().s(180).repeat(180, (data, id) => data.s(id).b(1).s(0).b(0, 0)))
        .block(new Payload().s(0))
        .block(new Payload().s(65).repeat(65, writePart))
        .block(new Payload().s(1).s(0, 80).b(0).b(1).raw(new byte[25]).b(1).raw(new byte[25]));

    /// <summary>The parts that characters wear without clothes, and one head for each of the others.</summary>
    private static void writePart(Payload data, int id)
    {
        (int kind, int pieces) = id switch
        {
            6 or 9 or (>= 27 and <= 32) or 64 => (0, 3),
            1 or 7 or 12 or 57 or 59 => (1, 17),
            2 or 8 or 13 or 58 or 60 => (2, 14),
            _ => (3, 2),
        };
        // No count is written, so the reader must know the pieces from the kind. Kind 1 takes 1 +
        // 4 * 17 = 69 bytes.
        data.b(kind).raw(new byte[4 * pieces]);
    }

    /// <summary>
    /// Names are found by their position: 199 empty ones put "Test map" at index 199. The 64, 57
    /// and 58 of the NPC are ids to which writePart gives the kinds 0, 1 and 2.
    /// </summary>
    public static Payload mapTemplates() => new Payload().b(6, 1, 200)
        .repeat(MAP, (data, _) => data.t("")).t("Test map")
        .b(1).t("Npc").s(64, 57, 58).b(0)
        .b(1).b(0).t("Mob").l(100).b(0, 1, 0);

    /// <summary>
    /// The row of a cell is cell / width: cell 899 is in row 14 and empty, cell 900 is the first of
    /// row 15 and ground.
    /// </summary>
    public static Payload grid() => new Payload().b(10, width, height)
        .repeat(width * height, (data, cell) => data.b(cell / width >= groundRow ? 1 : 0));

    /// <summary>Logs in with all data, as on a first start.</summary>
    public static void logIn(GameClient client)
    {
        client.receive(ServerCommand.SMALL_IMAGE_CHECKS, smallImageChecks);
        client.receive(ServerCommand.TILE_TYPES, tileTypes);
        // On a first start this makes the client ask for its data; the messages after it are the
        // answers.
        client.receive(ServerCommand.NOT_MAP_COMMAND, loginAccepted);
        client.receive(ServerCommand.GAME_DATA, gameData());
        client.receive(ServerCommand.NOT_MAP_COMMAND, mapTemplates());
        client.receive(ServerCommand.NOT_MAP_COMMAND, skillData);
        foreach (Payload part in itemData) client.receive(ServerCommand.NOT_MAP_COMMAND, part);
    }

    /// <summary>The whole road: the client stands on the map and has sent everything that belongs to it.</summary>
    public static void enterGame(GameClient client)
    {
        logIn(client);
        client.receive(ServerCommand.CHAR_COMMAND, ownChar);
        client.receive(ServerCommand.TASK_GET, quest);
        client.receive(ServerCommand.OWN_STATS, ownStats);
        client.receive(ServerCommand.MAP_INFO, mapInfo);
        client.receive(ServerCommand.NOT_MAP_COMMAND, grid());
        client.receive(ServerCommand.ADD_CHAR, otherChar);
        // Requests and notices of the entry are thrown away, so that a test sees what its own
        // messages cause.
        client.sent();
        client.takeNotices();
    }

    // Item templates of giveItems, each of the type that it is named after.
    public const int CLOTHES = 0;
    public const int BEAN = 1;
    public const int GOLD = 2;
    public const int STONE = 3;

    /// <summary>Tells the client about a few items.</summary>
    public static void giveItems(GameClient client)
    {
        // The index is the template id, so the order must stay that of CLOTHES, BEAN, GOLD and
        // STONE.
        int[] types = [0, 6, 9, 14];
        var templates = new Payload().b(8, 1, 1).s(types.Length);
        for (int id = 0; id < types.Length; id++) templates.b(types[id], 3).t("Item " + id, "").b(1).i(0).s(0, 120 + id).b(0);
        client.receive(ServerCommand.NOT_MAP_COMMAND, templates);
        client.receive(ServerCommand.NOT_MAP_COMMAND, new Payload().b(8, 1, 0, 24).repeat(24, (data, id) => data.t("Option " + id).b(0)));
    }

    public static Payload item(this Payload payload, int templateId, int quantity, params (int id, int param)[] options)
    {
        // Appends to the given payload. Without options an entry has 2 + 4 + 2 + 2 + 1 = 11 bytes,
        // and each option adds 3.
        payload.s(templateId).i(quantity).t("", "").b(options.Length);
        foreach ((int id, int param) in options) payload.b(id).s(param);
        return payload;
    }

    /// <summary>
    /// An empty place is the id -1 alone; neither quantity nor options follow.
    /// </summary>
    public static Payload noItem(this Payload payload) => payload.s(-1);
}
