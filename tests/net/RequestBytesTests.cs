/*
 * Calls request methods of RequestService and compares the message each leaves in the send queue
 * with its expected command and bytes. The session is kept closed, so messages stay in the queue
 * where Sent can read them. Most cases are rows of one table that a theory runs by name; requests
 * that depend on earlier calls or on the character's state have tests of their own. The game's
 * state is static and shared by the cases, so each test calls Prepare before it sends.
 */
namespace Vorlan.Tests.Net;

/// <summary>The bytes of every request: command, then payload.</summary>
public class RequestBytesTests : IClassFixture<RequestBytesTests.Client>
{
    /// <summary>
    /// xUnit makes one of these before the first case and disposes it after the last, so all cases
    /// share a single host. The test class needs only its lifetime and never asks for the object.
    /// </summary>
    public sealed class Client : IDisposable
    {
        private readonly TestHost host = new();
        public void Dispose() => host.Dispose();
    }

    /// <summary>
    /// The command stands in signed decimal and the payload in hex, highest byte first: 300 as a
    /// short is 012C, and -1 as a byte is FF. A text has its length in bytes, not letters, in
    /// front, so "Thành" counts 6 because à takes two bytes in UTF-8. Spaces only part the fields,
    /// each # accepts any digit, and an empty string means that nothing may be sent. Names must
    /// differ: a repeated one would silently replace the earlier row, as the indexer overwrites.
    /// </summary>
    private static readonly Dictionary<string, (Action<RequestService> Send, string Bytes)> requests = new()
    {
        ["client information"] = (s => s.sendClientInfo(), "-29 02 04 02 00 00000200 0000012C 01 01 0015 506320706C6174666F726D207878787C302E302E32 ########"),
        ["login with an account"] = (s => s.sendLogin("ab", "c", "0.0.2", 0), "-29 00 0002 6162 0001 63 0005 302E302E32 00"),
        ["guest account"] = (s => s.requestGuestAccount(""), "-101 0000 01"),
        ["register"] = (s => s.sendRegister("ab", "c", ""), "-29 01 0002 6162 0001 63"),
        ["register with a guest name"] = (s => s.sendRegister("ab", "c", "g"), "-29 01 0002 6162 0001 63 0001 67 0001 78"),
        ["client is ready"] = (s => s.sendClientReady(), "-38"),
        ["race"] = (s => s.sendCharRace(2), "-41 02"),
        ["echo"] = (s => s.sendPingEcho(), "-120"),
        ["second echo"] = (s => s.sendPingEcho2(), "-121"),

        ["create a character"] = (s => s.createCharacter("Thành", 1, 29), "-28 02 0006 5468C3A06E68 01 1D"),
        ["account information"] = (s => s.sendAccountInfo("1", "2", "3", "4", "5", "6", "7", "8", "9"), "42 0001 31 0001 32 0001 33 0001 34 0001 35 0001 36 0001 37 0001 38 0001 39"),
        ["top-up card"] = (s => s.sendTopUpCard("a", "b"), "-28 10 0001 61 0001 62"),
        ["input form"] = (s => s.sendInputForm([new TextField { text = "a" }, new TextField { text = "b" }]), "-125 02 0001 61 0001 62"),
        ["collection"] = (s => s.requestRadarEntry(0, -1), "127 00"),
        ["card in use"] = (s => s.requestRadarEntry(1, 300), "127 01 012C"),
        ["race again"] = (s => s.sendRaceAction(1, 0), "-127 01"),
        ["race prizes"] = (s => s.sendRaceAction(2, 7), "-127 02 07"),
        ["transport"] = (s => s.requestTransportNow(), "-105"),

        ["looks"] = (s => s.requestUpdateData(), "-87"),
        ["maps"] = (s => s.requestMapUpdate(), "-28 06"),
        ["skills"] = (s => s.requestSkillUpdate(), "-28 07"),
        ["items"] = (s => s.requestItemUpdate(), "-28 08"),
        ["map template"] = (s => s.requestMapTemplate(), "-28 0D"),
        ["resources"] = (s => s.requestResource(2), "-74 02"),
        ["listed resources"] = (s => s.requestResource(2, List("5", "12")), "-74 02 0002 0005 000C"),
        ["a list that the action does not take"] = (s => s.requestResource(3, List("5", "12")), "-74 03"),
        ["image by name"] = (s => s.requestImageByName("a"), "66 0001 61"),
        ["decoration"] = (s => s.requestBackgroundItemImage(300), "-32 012C"),
        ["image sources"] = (s => s.sendImageSourceList(new ObjectList<ImageSourceList>()), "-111 0000"),
        ["stored record"] = (s => s.sendServerData(1, 7, [1, 2]), "-110 01 00000007 0002 0102"),
        ["stored record of no bytes"] = (s => s.sendServerData(1, 7, []), "-110 01 00000007 0000"),
        ["missing record"] = (s => s.sendServerData(1, -1, null), "-110 01 FFFFFFFF"),
        ["record that is too long"] = (s => s.sendServerData(1, 7, new sbyte[32768]), "-110 01 FFFFFFFF"),
        ["tiles of a map"] = (s => s.sendCurrentMapId(199), "-28 0A C7"),

        ["text input"] = (s => s.sendInputWithId(300, "a"), "88 012C 0001 61"),
        ["new name"] = (s => s.sendCharRename("a", 7), "-28 12 00000007 0001 61"),
        ["53"] = (s => s.sendText53("a"), "53 0001 61"),
        ["76"] = (s => s.sendCommand76(7), "76 00000007"),
        ["77"] = (s => s.sendCommand77(7), "77 00000007"),
        ["17"] = (s => s.sendText17("a"), "17 0001 61"),
        ["37"] = (s => s.sendCommand37(7), "37 00000007"),
        ["50"] = (s => s.sendCommand50(), "50"),
        ["selected items"] = (s => s.sendSelectedList([new Item { slotIndex = 3 }, null, new Item { slotIndex = 5 }]), "13 03 05"),
        ["protection code"] = (s => s.sendProtectionCode(123456), "-28 27 0001E240"),
        ["set protection"] = (s => s.setAccountProtection(123456), "-28 25 0001E240"),
        ["cancel protection"] = (s => s.cancelAccountProtection(123456), "-28 29 0001E240"),

        ["move timing"] = (s => s.sendMoveTiming(9), "-78 00000009"),
        ["exit"] = (s => s.requestChangeMap(), "-23"),
        ["offline exit"] = (s => s.requestMapOffline(), "-33"),
        ["zones"] = (s => s.requestZoneList(), "29"),
        ["change zone"] = (s => s.requestChangeZone(-1), "21 FF"),
        ["home"] = (s => s.requestReturnHome(), "-15"),
        ["revive"] = (s => s.requestRevive(), "-16"),

        ["hit a monster"] = (s => s.sendSkillAttack(List(Monster(7)), new(), 1), "54 07"),
        ["hit a summoned monster"] = (s => s.sendSkillAttack(List(Monster(300, isTemporary: true)), new(), 1), "54 FF 0000012C"),
        ["to a player"] = (s => s.requestTeleportToPlayer(7), "18 00000007"),
        ["hit a player"] = (s => s.sendSkillAttack(new(), List(Player(7)), 2), "-60 00000007"),
        ["hit both, at a player"] = (s => s.sendSkillAttack(List(Monster(1), Monster(2)), List(Player(7)), 2), "67 02 01 02 00000007"),
        ["hit both, at a monster"] = (s => s.sendSkillAttack(List(Monster(1)), List(Player(7)), 1), "-4 01 01 00000007"),
        ["hit both with another kind"] = (s => s.sendSkillAttack(List(Monster(1)), List(Player(7)), 3), ""),
        ["hit nobody"] = (s => s.sendSkillAttack(List(Monster(1)), new(), 0), ""),
        ["skill"] = (s => s.selectSkill(5), "34 0005"),
        ["special skill"] = (s => s.sendUseSkillType(6), "-45 06"),
        ["skill keys"] = (s => s.sendSkillSlots([0, 1, -1, -1, -1, -1, -1, -1, -1, -1]), "-113 00 01 FF FF FF FF FF FF FF FF"),
        ["fusion"] = (s => s.sendFusion(4), "125 04"),
        ["duel"] = (s => s.sendDuelAction(1, 3, 7), "-59 01 03 00000007"),
        ["challenge"] = (s => s.sendChallenge(-1), "-118 FFFFFFFF"),
        ["disciple's order"] = (s => s.sendDiscipleCommand(3), "-108 03"),
        ["disciple"] = (s => s.requestPetInfo(), "-107"),

        ["talk"] = (s => s.requestMenuFromNpc(39), "33 0027"),
        ["answer"] = (s => s.confirmNpcMenu(21, 0), "32 0015 00"),
        ["answer by number"] = (s => s.confirmMenuById(4, 1, 2), "22 04 01 02"),
        ["answer a value"] = (s => s.openUiMenu(300), "27 012C"),
        ["bean tree"] = (s => s.sendBeanTreeAction(1), "-34 01"),
        ["bean tree again"] = (s => s.sendBeanTreeHarvest(), "-34 02"),
        ["destination"] = (s => s.requestMagicTree(3), "-91 03"),
        ["monster pictures"] = (s => s.requestMobTemplate(70), "11 46"),
        ["effect"] = (s => s.requestEffectData(300), "-66 012C"),
        ["thing on the back"] = (s => s.requestBagImage(200), "-63 C8"),
        ["clan icon"] = (s => s.requestPart(3), "-62 03"),

        ["move an item"] = (s => s.sendItemMove(4, 2), "-40 04 02"),
        ["sell"] = (s => s.sellItem(1, 1, 3), "7 01 01 0003"),
        ["combine"] = (s => s.sendCombineItems(1, List(new Item { slotIndex = 3 }, new Item { slotIndex = 4 })), "-81 01 02 03 04"),
        ["combine, another step"] = (s => s.sendCombineItems(0, List(new Item())), "-81 00"),
        ["pick up"] = (s => s.pickItemOnMap(300), "-20 012C"),
        ["lock the bag"] = (s => s.setLockInventory(12345), "-104 00003039"),

        ["buy"] = (s => s.buyItem(1, 300, 5), "6 01 012C 00000005"),
        ["trade: invite"] = (s => s.sendTradeAction(0, 7), "-86 00 00000007"),
        ["trade: offer"] = (s => s.sendTradeAction(2, index: -1, quantity: 500), "-86 02 FF 000001F4"),
        ["trade: cancel"] = (s => s.sendTradeAction(3), "-86 03"),
        ["trade: take back"] = (s => s.sendTradeAction(4, index: 2), "-86 04 02"),
        ["market: sell"] = (s => s.sendItemMarketAction(0, 300, 1, 9, 2), "-100 00 012C 01 00000009 00000002"),
        ["market: cancel"] = (s => s.sendItemMarketAction(1, 300, 1, 9, 2), "-100 01 012C"),
        ["market: buy"] = (s => s.sendItemMarketAction(3, 300, 1, 9, 2), "-100 03 012C 01 00000009"),
        ["market: page"] = (s => s.sendItemMarketAction(4, 0, 2, 5, 0), "-100 04 02 05"),

        ["friends"] = (s => s.sendFriendAction(0, -1), "-80 00"),
        ["add a friend"] = (s => s.sendFriendAction(1, 7), "-80 01 00000007"),
        ["enemies"] = (s => s.sendEnemyAction(0, 7), "-99 00"),
        ["revenge"] = (s => s.sendEnemyAction(1, 7), "-99 01 00000007"),
        ["look at a player"] = (s => s.requestPlayerInfo(7), "-79 00000007"),
        ["menu of a player"] = (s => s.requestPlayerMenu(7), "-30 3F 00000007"),
        ["choice for a player"] = (s => s.sendPlayerMenuChoice(7, 300), "-30 40 00000007 012C"),
        ["private chat"] = (s => s.sendPrivateChat("a", 7), "-72 00000007 0001 61"),
        ["map chat"] = (s => s.sendMapChat("a"), "44 0001 61"),
        ["world chat"] = (s => s.sendWorldChat("a"), "-71 0001 61"),
        ["search clans"] = (s => s.searchClan(""), "-47 0000"),
        ["clan icons"] = (s => s.sendClanSetting(3, 5, "a"), "-46 03"),
        ["found a clan"] = (s => s.sendClanSetting(2, 5, "a"), "-46 02 05 0001 61"),
        ["clan members"] = (s => s.requestClanMembers(7), "-50 00000007"),
        ["clan chat"] = (s => s.sendClanMessage(0, "a", 7), "-51 00 0001 61"),
        ["ask for beans"] = (s => s.sendClanMessage(1, "a", 7), "-51 01"),
        ["ask to join"] = (s => s.sendClanMessage(2, "a", 7), "-51 02 00000007"),
        ["give beans"] = (s => s.sendClanDonation(7), "-54 00000007"),
        ["answer a newcomer"] = (s => s.answerClanJoinRequest(7, 1), "-49 00000007 01"),
        ["leave the clan"] = (s => s.leaveClan(), "-55"),
        ["clan role"] = (s => s.setClanMemberRole(7, -1), "-56 00000007 FF"),
        ["invite to the clan"] = (s => s.sendClanInvite(0, 7, 8, 9), "-57 00 00000007"),
        ["accept the clan"] = (s => s.sendClanInvite(1, -1, 8, 9), "-57 01 00000008 00000009"),

        ["flags"] = (s => s.sendFlagAction(0, -1), "-103 00"),
        ["choose a flag"] = (s => s.sendFlagAction(1, 3), "-103 01 03"),
        ["potential"] = (s => s.sendStatPointAdd(2, 300), "-30 10 02 012C"),
        ["reward"] = (s => s.requestGems(3), "-76 03"),
        ["112"] = (s => s.sendCommand112(0), "112 00"),
        ["ranking"] = (s => s.sendPanelTextAndByte("a", 3), "-96 0001 61 03"),
        ["delete the account"] = (s => s.requestPanel69(), "69"),
        ["picture check"] = (s => s.sendCaptchaChar('A'), "-85 00 41"),
        ["use an item"] = (s => s.useItem(0, 1, 3, -1), "-43 00 01 03"),
        ["use an item of a kind"] = (s => s.useItem(0, 1, -1, 15), "-43 00 01 FF 000F"),
        ["out of beans"] = (s => s.sendOutOfBeans(), "-114"),
        ["screen shown"] = (s => s.sendScreenShown(), "-39"),
    };

    /// <summary>
    /// Only names are handed to the theory, since xUnit can show and serialise a string but not a
    /// delegate. Each case looks its row up again, so a new row in the table becomes a test without
    /// further work.
    /// </summary>
    public static TheoryData<string> Names => new(requests.Keys);

    [Theory]
    [MemberData(nameof(Names))]
    public void Request_has_its_bytes(string name)
    {
        // Must come before the call, because it empties the queue and sets the static values that
        // some rows have in their bytes.
        Prepare();
        requests[name].Send(RequestService.getInstance());
        // The row's bytes are used twice: as the expected value, and as the mask that tells Sent
        // which digits to blank out.
        Assert.Equal(Joined(requests[name].Bytes), Sent(GameSession.getInstance(), requests[name].Bytes));
    }

    /// <summary>
    /// Both calls have to swallow the failure, as an exception would end the test, and neither may
    /// leave a message in the queue.
    /// </summary>
    [Fact]
    public void A_request_that_cannot_be_written_is_not_sent()
    {
        Prepare();
        RequestService.getInstance().sendMapChat(null!);
        // The first field can be written and the second cannot, so this shows that a half-written
        // message is dropped as a whole.
        RequestService.getInstance().sendInputForm([new TextField { text = "a" }, null!]);
        Assert.Equal("", Sent(GameSession.getInstance(), ""));
    }

    /// <summary>
    /// With autoLogin on, the account of the call gives way to the remembered one, while version
    /// and last byte still come from the call.
    /// </summary>
    [Fact]
    public void Automatic_login_sends_the_remembered_account()
    {
        Prepare();
        var autoPlay = AutoPlayPanel.instance;
        // Sent with autoLogin off, this login is the one that gets remembered.
        RequestService.getInstance().sendLogin("ann", "x", "0.0.2", 0);
        autoPlay.autoLogin = true;
        // Sent accepts a single message, so the first login has to leave the queue.
        GameSession.getInstance().clearSendQueue();
        RequestService.getInstance().sendLogin("bob", "y", "0.0.2", 1);
        // Switched off ahead of the assertions, because the panel is shared and a failure would
        // leave it on for other tests.
        autoPlay.autoLogin = false;
        // After the byte 00 come 0003 616E6E for "ann", 0001 78 for "x" and 0005 302E302E32 for
        // the version. The final 01 is the last argument of bob's call.
        Assert.Equal("-29 000003616E6E0001780005302E302E3201", Sent(GameSession.getInstance(), ""));
        // The call for bob must not overwrite the remembered name.
        Assert.Equal("ann", autoPlay.savedUser);
    }

    /// <summary>
    /// Goes through three states of the same character, and each part builds on the position that
    /// the one before reported. Reordering the parts changes the expected bytes.
    /// </summary>
    [Fact]
    public void Moves_are_reported_once_and_say_only_what_changed()
    {
        Prepare();
        // Only x differs from the last reported position, 90 against 100, so y should be missing
        // from the message.
        var me = Char.myChar();
        (me.cx, me.cy, me.lastSentX, me.lastSentY, me.canFly, me.mpBase, me.mp) = (100, 240, 90, 240, true, 300, 5);
        (MapTiles.mapWidth, MapTiles.mapHeight, MapTiles.tileTypes) = (24, 14, new int[24 * 14]);
        // With tiles of 24 pixels, the point (100, 240) is column 4 and row 10, index 10 * 24 + 4
        // = 244, well inside the 336 entries.
        Array.Fill(MapTiles.tileTypes, 2);
        RequestService.getInstance().sendCharMove();
        // Nothing has moved since the first call, which stored the reported position, so this one
        // must add no message. Sent would fail on two.
        RequestService.getInstance().sendCharMove();
        // The byte 00, then x as 0064, which is 100.
        Assert.Equal("-7 000064", Sent(GameSession.getInstance(), ""));

        Prepare();
        // With the tiles emptied the first byte becomes 01, and as both coordinates have changed,
        // y follows x: 0065 is 101 and 00EF is 239.
        Array.Clear(MapTiles.tileTypes);
        (me.cx, me.cy) = (101, 239);
        RequestService.getInstance().sendCharMove();
        Assert.Equal("-7 01006500EF", Sent(GameSession.getInstance(), ""));
        // The character began with 5 mp, so the reported moves have cost 3 in all.
        Assert.Equal(2, me.mp);

        Prepare();
        (me.cx, me.isTeleporting) = (200, true);
        // A teleporting character reports nothing although x went from 101 to 200.
        RequestService.getInstance().sendCharMove();
        // Reset before the assertions, since the own character is shared with other tests.
        me.isTeleporting = false;
        Assert.Equal("", Sent(GameSession.getInstance(), ""));
        // The last reported x is still 101, so the skipped move was not noted as sent.
        Assert.Equal(101, me.lastSentX);
    }

    /// <summary>
    /// Brings the shared state to a known point. It may run several times in one test, and it
    /// leaves the character and the map alone, so the tests can carry those over from one part to
    /// the next.
    /// </summary>
    private static void Prepare()
    {
        // Closed first, so that no open link can take messages out of the queue before Sent looks
        // at them.
        GameSession.getInstance().close();
        GameSession.getInstance().clearSendQueue();
        GameView.isTouch = true;
        Main.typeClient = 4;
        // Shows up in the bytes: "register with a guest name" ends with 0001 78, the text "x".
        LoginScreen.QUICK_PASSWORD = "x";
        // Created only if there is none yet, so a dialog from an earlier test stays in use.
        GameView.messageDialog ??= new MessageDialog();
    }

    /// <summary>The only message in the queue; where the expected ones have "#" any will do.</summary>
    private static string Sent(SocketSession session, string expected)
    {
        // No message gives an empty string, which is what rows without bytes and the tests of
        // unsent requests compare with.
        if (session.sendingMessages.Count == 0) return "";
        // Fails if more than one message waits, so a request that is sent twice is noticed.
        string request = SentRequests.line(Assert.Single(session.sendingMessages));
        string mask = Joined(expected);
        // Positions match because both strings keep the single space behind the command. Digits
        // beyond the mask are kept, so a request that is too long still differs from the expected
        // one, and a short one stays short.
        return string.Concat(request.Select((digit, i) => i < mask.Length && mask[i] == '#' ? '#' : digit));
    }

    /// <summary>The table parts the fields by spaces, which only stand behind the command otherwise.</summary>
    private static string Joined(string request)
    {
        // Without a space IndexOf gives -1 and end becomes 0, so a lone command such as "-38"
        // passes through unchanged. For "-29 01 0002" end is 4, and the result is "-29 010002".
        int end = request.IndexOf(' ') + 1;
        return request[..end] + request[end..].Replace(" ", "");
    }

    /// <summary>
    /// Keeps the order of the arguments, on which the payload depends: "5" and "12" must come out
    /// as 0005 000C.
    /// </summary>
    private static ObjectList<T> List<T>(params T[] elements)
    {
        var list = new ObjectList<T>();
        foreach (var element in elements) list.addElement(element);
        return list;
    }

    /// <summary>
    /// The number is sent in one byte, 7 as 07. A temporary monster has FF in that place and its
    /// number in four bytes behind it, so 300 becomes FF 0000012C.
    /// </summary>
    private static Mob Monster(int id, bool isTemporary = false) => new() { mobId = id, isTemporary = isTemporary };

    /// <summary>
    /// Only the number matters to the requests, and it takes four bytes: 7 becomes 00000007.
    /// </summary>
    private static Char Player(int id) => new() { charId = id };
}
