/*
 * Puts the Vietnamese wording into the static members of TextTable, which the using static line
 * lets the code below name without their class. One call of fill runs straight through the
 * assignments and replaces the texts that stood there before. Nearly all values are constants, but
 * two inputs are read on the way: supportSite goes into the password hint, and
 * SystemUtils.buildVariant picks other race and hair style names. Both must be set before the
 * call. A caption that a reader such as ChatInputBox has already copied into a command does not
 * change with a later call.
 */
using static Vorlan.TextTable;

namespace Vorlan;

/// <summary>Every text of the table in Vietnamese.</summary>
public static class TextVietnamese
{
    /// <summary>
    /// Can be run again: with the same two inputs it gives the same texts. The arrays are built
    /// anew on each call, however, so a reference kept from an earlier call still points at the
    /// older array. Code that reads the table in the middle of a call would find some members
    /// changed and others not yet.
    /// </summary>
    public static void fill()
    {
        // Common words, units and buttons
        notEnough = "Bạn không đủ";
        functionInMaintenance = "Chức năng tạm dừng để bảo trì";
        wait = "Chờ";
        pleaseWait = "Xin chờ";
        // "Tỉ" and "Tr" (short for triệu, a million) carry no space of their own, unlike
        // timesSuffix below, so any gap after the number has to come from the code that joins
        // them.
        billionSuffix = "Tỉ";
        millionSuffix = "Tr";
        menu = "Menu";
        close = "Đóng";
        on = "Bật";
        off = "Tắt";
        enable = "Kích hoạt";
        clear = "Xóa";
        view = "Xem";
        continueReading = "Tiếp tục";
        next = "Tiếp theo";
        use = "Sử dụng";
        sort = "Sắp xếp";
        yes = "Có";
        no = "Không";
        exitCommand = "Thoát";
        ok = "OK";
        retry = "Thử lại";
        uncheck = "Bỏ";
        accept = "Đồng ý";
        cancel = "Hủy";
        select = "Chọn";
        openLink = "Mở link";
        quitQuestion = "Bạn có muốn thoát game không?";
        // Reads the same as close, but it is a member of its own; a new wording for one leaves the
        // other as it was.
        back = "Đóng";
        goldWord = "vàng";
        gemWord = "ngọc";
        rubyWord = "hồng ngọc";
        month = "tháng";
        week = "tuần";
        day = "ngày";
        hour = "giờ";
        second = "giây";
        minute = "phút";
        minuteShort = "ph";
        forever = "vĩnh viễn";
        // The leading space belongs to the text, because a number goes directly in front: 3 and
        // this suffix give "3 lần".
        timesSuffix = " lần";
        levelLabel = "Cấp";
        ago = "trước";
        free = "Miễn phí";
        // The two halves of free for places that show it on two lines; "Miễn" above "phí" reads as
        // "Miễn phí", so all three have to change together.
        freeLine1 = "Miễn";
        freeLine2 = "phí";
        page = "Trang";
        remain = "Còn lại";

        // Connection, download and restart
        continuePlaying = "Chơi tiếp";
        connectFailed = "Máy chủ tắt hoặc mất sóng";
        noAnswer = "Máy chủ không trả lời";
        cannotStore = "Không thể lưu dữ liệu game. Có phải ổ đĩa đã đầy?";
        lowGraphics = "Cấu hình thấp";
        highGraphics = "Cấu hình cao";
        // First half of a question whose second half is playedBeforeSuffix. The name of a server
        // belongs between them, which is why this half ends in a space and the other one begins
        // with it; trimming either would glue the name to its neighbour.
        playedBeforeQuestion = "Bạn đã từng chơi và có tài khoản Vorlan Online ở máy chủ ";
        playedBeforeSuffix = " từ trước?";
        selectServer = "Chọn máy chủ";
        connecting = "Đang kết nối";
        loggingIn = "Đang đăng nhập";
        // The space at the end keeps whatever is put behind the text apart from it. The same goes
        // for the next text, which has no dots.
        loading = "Đang tải... ";
        downloading = "Đang tải ";
        selectServerShort = "Chọn";
        errorRestart = "Có lỗi xảy ra, xin vui lòng khởi động lại game.";
        lostConnection = "Mất kết nối với máy chủ ";
        cannotConnect = "Không thể kết nối, xin kiểm tra lại GPRS/3G/Wifi.";
        updateCommand = "Cập nhật";
        server = "Máy chủ";
        restartToUpdateData = "Xin khởi động lại game để cập nhật dữ liệu";
        playGame = "Chơi game";
        noAccount = "Chưa có tài khoản";
        downloadDataPrompt = "Vui lòng tải dữ liệu để chơi";
        cancelDownload = "Hủy";
        download = "Tải dữ liệu";
        clearData = "Xóa dữ liệu";
        clearDataExplanation = "Bạn cần xóa trong trường hợp có lỗi tải dữ liệu. Khi xóa xong, bạn phải tải lại toàn bộ để có thể chơi.";
        newGame = "Chơi mới";
        playAccount = "Chơi TK";

        // Login, account, card and protection
        gemsLimitToday = "Hôm nay bạn đã nạp nhiều ngọc. Ngày mai hãy nạp tiếp nhé!";
        buyGems = "Nạp Ngọc";
        securityCode = "Mã bảo vệ";
        enterSecurityCode = "Nhập mã bảo vệ";
        // The length of 6 is only wording here. The same holds for the other limits named in this
        // table, such as 5 characters for an account name or 15 for a character name: a check that
        // changes its limit needs its text changed by hand.
        securityCodeSixDigits = "Mã bảo vệ phải có độ dài là 6 số.";
        registerToProtect = "Đăng kí để bảo vệ tài khoản";
        registering = "Đang đăng ký";
        smsSending = "Đang gửi tin nhắn..";
        smsSentWaitConfirm = "Đã gửi tin nhắn, xin chờ tin nhắn xác nhận.";
        smsNotDelivered = "Không thể gởi tin nhắn. Xin kiểm tra tiền và thử khởi động lại game.";
        smsDelivered = "Gửi tin nhắn thành công";
        smsCannotSend = "Không thể gửi tin nhắn";
        smsPredictionSent = "Chúc mừng bạn đã gởi tin nhắn dự đoán thành công.";
        smsFailed = "Tin nhắn gửi không thành công.";
        protectPasswordSixChars = "Mật khẩu phải có độ dài là 6 ký tự.";
        protectPasswordDigitsOnly = "Mật khẩu bảo vệ chỉ cho nhập số.";
        enterProtectPassword = "Nhập mật khẩu bảo vệ";
        changeAccount = "Đổi tài khoản";
        noEmailOrPhone = "Bạn chưa nhập email hoặc số di động.";
        noPassword = "Bạn chưa nhập mật khẩu";
        // "Nhiều hơn 5" means more than five, so by this wording a name of 5 characters is still
        // too short and one of 6 is long enough.
        accountNameTooShort = "Tên tài khoản phải nhiều hơn 5 ký tự";
        // Shows the two accepted ways to write a number: ten digits with the leading 0, or the
        // country code 84 in place of that 0, which makes eleven digits.
        invalidPhone = "Số di động không hợp lệ. Xin nhập theo mẫu 0912345678 hoặc 84918765432";
        invalidEmail = "Email không hợp lệ. Xin nhập theo mẫu ten@mail.example hoặc ten@post.example";
        // The line breaks are part of the caption and split it into three short lines. A longer
        // translation should be broken at similar widths; selectServerCommand next to it is split
        // the same way.
        registerNewAccount = "Đăng ký\ntài khoản\nmới";
        selectServerCommand = "Chọn\nmáy chủ";
        forgotPassword = "Quên M.khẩu";
        password = "Mật khẩu";
        // One sentence cut into two lines, so the first entry ends without a full stop and makes
        // no sense alone.
        noAccountHint = ["Chưa có tài khoản xin", "chọn menu đăng ký."];
        cancelProtectionQuestion = "Bạn có muốn huỷ chức năng bảo vệ tài khoản không?";
        // Ends in a line break so that the details to be checked start on a line of their own
        // below the request.
        checkRecoveryInfo = "Kiểm tra chính xác để lấy lại được tài khoản nếu sau này quên mật khẩu\n";
        phoneNumber = "Số di động";
        email = "Địa chỉ mail";
        accountShort = "TK";
        passwordShort = "MK";
        // The only text here that is joined from another member. The address is copied in at this
        // moment: if supportSite is still null, C# adds nothing and the hint ends after "website
        // ", and a later change of supportSite does not reach the hint until fill runs again.
        recoverPasswordHint = "Để lấy lại mật khẩu, xin vui lòng vào website " + supportSite;
        login = "Đăng nhập";
        loginShort = "Đ.Nhập";
        register = "Đăng ký";
        websiteForum = "Website\ndiễn đàn";
        // Each entry is a complete tip that can stand alone, unlike arrays such as
        // questDirections, whose entries are pieces of a sentence. The tips state game values in
        // words, for instance 10 beans carried or 3 days of absence, and these do not follow the
        // rules of the game by themselves.
        loginTips =
        [
            "Đậu thần dùng để tăng KI và HP ngay lập tức",
            "Bạn chỉ mang theo người được 10 hạt đậu. Nếu muốn mang nhiều hơn, hãy xin từ bạn bè trong Bang",
            "Tất cả các sách kỹ năng đều có thể học miễn phí ở chỗ thầy cô của bạn, khi bạn có đủ điểm tiềm năng",
            "Bạn không thể bay, dùng kỹ năng, nếu hết KI",
            "Tấn công quái vật cùng bạn bè trong Bang sẽ mang lại nhiều điểm tiềm năng hơn đánh một mình",
            "Tập luyện với bạn bè tại khu vực thích hợp sẽ mang lại nhiều điểm tiềm năng hơn đánh quái vật",
            "Khi được nâng cấp, đậu Vitae sẽ phục hồi nhiều HP và KI hơn",
            "Vào trò chơi đều đặn mỗi ngày để nhận được Ngọc miễn phí",
            "Đùi gà sẽ phục hồi 100% HP, KI. Cà chua phục hồi 100% KI. Cà rốt phục hồi 100% HP",
            "Cây đậu Vitae kết một hạt sau một thời gian, cho dù bạn đang offline",
            "Sau 3 ngày không tham gia trò chơi, bạn sẽ bị giảm sức mạnh do lười luyện tập",
            "Bạn sẽ giảm thể lực khi đánh quái, nhưng sẽ tăng lại thể lực khi không đánh nữa",
            "Khi nào hết ngọc, bạn hãy đến chỗ Bà hàng đậu",
        ];
        cardSerial = "Số seri";
        cardCode = "Mã thẻ";
        cardPayTitle = "Nạp thẻ điện thoại, thẻ game";
        payCard = "Nạp thẻ";
        enterCardSerial = "Vui lòng nhập số serial";
        enterCardCode = "Vui lòng nhập mã code";
        remember = "Nhớ";
        loseAccountWarning = "Bạn sẽ mất tài khoản đang chơi và không thể khôi phục được nếu đổi tài khoản khác, bạn có đồng ý không?";
        registerPrompt = "Vui lòng nhập số điện thoại hoặc địa chỉ email,sau đó nhập mật khẩu để tạo tài khoản mới";
        fillAllFields = "Vui lòng nhập đủ thông tin";
        receiveGems = "Nhận ngọc";
        fullName = "Họ và tên";
        birthDay = "Ngày sinh";
        birthMonth = "Tháng sinh";
        birthYear = "Năm sinh";
        homeAddress = "Địa chỉ đăng ký thường trú";
        idNumber = "Số Chứng minh nhân dân hoặc số hộ chiếu";
        idIssueDate = "Ngày cấp";
        idIssuePlace = "Nơi cấp";
        phoneOrEmail = "Số điện thoại/ địa chỉ email";
        detailsMissing = "Vui lòng điền đầy đủ thông tin";
        quit = "Thoát";
        // One notice over three lines: under 18 years, may only play, 180 minutes a day. The "p"
        // is short for phút, so the limit it names is three hours.
        playtimeLimit = ["Dưới 18 tuổi", "chỉ có thể chơi", "180p 1 ngày"];

        // Character creation
        gameTitle = "Vorlan";
        character = "Nhân vật";
        accountServer = "Tài khoản máy chủ";
        charNameMissing = "Bạn chưa nhập tên nhân vật";
        charNameTooShort = "Tên nhân vật quá ngắn";
        charNameTooLong = "Tên nhân vật không được quá 15 kí tự";
        charNameMustChange = "Nhân vật cần đổi tên";
        charNameLabel = "Tên nhân vật";
        planet = "Hành tinh";
        // The first label is empty on purpose of position: it keeps index 1 for "Dân tộc: " and
        // index 2 for "Tóc: ". Removing it would move both labels down by one. The colon and space
        // are included, so a value can follow directly.
        charPartLabels = ["", "Dân tộc: ", "Tóc: "];
        // The order counts, because a race is found by its place: 0 is "Trái Đất", 1 is "Verdan",
        // 2 is "Korvath". The three rows of hairStyleNames below have to stay in step with it.
        raceNames = ["Trái Đất", "Verdan", "Korvath"];
        // Has to come after the general assignment, which would otherwise overwrite it. The array
        // for variant 7 has three entries as well, so an index valid for one is valid for the
        // other.
        if (SystemUtils.buildVariant == 7) raceNames = ["Rồng đất", "Rồng xanh", "Rồng đỏ"];
        newCharacter = "Tạo mới";
        // Three rows of three names, the first index choosing the row and the second the style in
        // it: [1][2] is "Lá rủ". A missing name would make that index throw.
        hairStyleNames = [["Búi nơ", "Hai bím", "Buộc băng"], ["Hoa nở", "Nụ khép", "Lá rủ"], ["Hất sau", "Sống cao", "Xếp chồng"]];
        // Variant 7 renames the styles without changing their number or order, and like the race
        // names it must be applied after the general list.
        if (SystemUtils.buildVariant == 7)
        {
            // Same shape as above, so a stored pair of indices keeps its meaning: [1][2] is "Lá
            // đỏ" here instead of "Lá rủ".
            hairStyleNames = [["Búi nơ to", "Bím dài", "Băng đỏ"], ["Hoa to", "Nụ dài", "Lá đỏ"], ["Hất cao", "Sống nhọn", "Chồng đôi"]];
        }
        notRegistered = "Chưa đăng ký";

        // Panel tabs, features and options
        deleteAccount = "Xóa tài khoản";
        collectionBook = "Sổ sưu tầm";
        autoRevive = "Tự động hồi sinh";
        autoFunction = "Chức năng auto";
        disciple = "Đệ tử";
        // The on, off and plain labels all read "Bàn phím ảo", so this wording alone does not tell
        // the player whether the virtual pad is switched on.
        analogOn = "Bàn phím ảo";
        analogOff = "Bàn phím ảo";
        analog = "Bàn phím ảo";
        soundAlt = "Âm thanh";
        sound = "Âm thanh";
        account = "Tài khoản";
        changeZone = "Đổi khu vực";
        selectZone = "Chọn khu vực";
        // Captions on one line, one string for each tab, whereas the tab arrays that follow hold a
        // pair of strings for each tab. The two kinds differ in type and cannot be exchanged.
        characterTabs =
        [
            "Hành trang",
            "Kỹ năng",
            "Tiềm năng",
            "Thông tin",
            "Trang bị",
        ];
        // The inner pair is the upper and the lower line of one caption, so index 0 reads "Nhiệm"
        // above "Vụ". The outer index is the place of the tab.
        mainTabs = [["Nhiệm", "Vụ"], ["Hành", "Trang"], ["Kỹ", "Năng"], ["Chức", "Năng"]];
        // The clan tab is put in before the last one, not at the end. "Chức Năng" is therefore at
        // index 3 in mainTabs but at index 4 here, while the first three places agree. Code that
        // goes by the index has to know which of the two arrays is shown.
        mainTabsWithClan = [["Nhiệm", "Vụ"], ["Hành", "Trang"], ["Kỹ", "Năng"], ["Bang", "Hội"], ["Chức", "Năng"]];
        // Here the extra tab comes last, so indices 0 and 1 mean the same as in discipleTabs and
        // only index 2 is new.
        discipleTabsWithInventory = [["Đệ", "Tử"], ["Trạng", "Thái"], ["Hành", "Trang"]];
        discipleTabs = [["Đệ", "Tử"], ["Trạng", "Thái"]];
        mapQuestClanTabs = ["Bản đồ", "Nhiệm vụ", "Gia tộc"];
        worldChat = "Chat thế giới";
        changeFlag = "Đổi cờ";
        bossNotice = "Boss";
        miniGame = "Mini game";
        options = "Cấu hình";
        qualityHigh = "Cao";
        qualityMedium = "Vừa";
        qualityLow = "Thấp";
        raiseGraphics = "Tăng đồ họa (cho máy mạnh)";
        lowerGraphics = "Giảm đồ họa (cho máy yếu)";
        serverNotice = "Thông báo từ máy chủ";
        serverNoticeAlt = "Thông báo từ máy chủ";
        bigScreen = "Màn hình lớn";
        smallScreen = "Màn hình nhỏ";
        exitToResizeQuestion = "Bạn có muốn thoát game để thay đổi cỡ màn hình không?";
        specialAura = "Hào quang đặc biệt";
        specialAuraAlt = "Hào quang đặc biệt";
        powerAura = "Hào quang sức mạnh";
        powerAuraAlt = "Hào quang sức mạnh";
        hideAccessories = "Phụ kiện";
        showAccessories = "Hiện phụ kiện";
        // From here single tabs use the same pair of upper and lower line as the arrays above.
        // Both entries are needed even if a translation would fit on one line.
        chestTab = ["Rương", "Đồ"];
        inventoryTab = ["Hành", "Trang"];
        combineTab = ["Kết", "hợp"];
        mapTab = ["Bản", "đồ"];
        giveItemTab = ["Item", "cho"];
        receiveItemTab = ["Item", "nhận"];
        zoneTab = ["Khu", "Vực"];
        recharge = "Nạp tiền";
        rechargeNeedsQuest = "Bạn phải hoàn thành nhiệm vụ tìm ngọc 6 sao mới có thể nạp tiền";

        // Items, chest, shop and trade
        consignRubyNotice = "Khi bán thành công sẽ nhận lại Hồng Ngọc không phải Ngọc, bạn có muốn tiếp tục kí gửi?";
        collectionEquip = "Sử dụng";
        collectionUnlock = "Mở khóa";
        combineSpell = "Úm ba la xì bùa...";
        combineFailed = "Chúc con may mắn lần sau";
        combineSucceeded = "Chúc mừng con nhé";
        locked = "Đã khóa";
        noLock = "Không khóa";
        chest = "Rương đồ";
        receiveItem = "Item nhận";
        item = "Item";
        give = "Cho";
        receive = "Nhận";
        receiveAll = "Nhận tất";
        // The line break at the end lets the next part of an item description start on its own
        // line. It is the same for the three races, and a text without it would run into what
        // follows.
        forEarthOnly = "Dành cho Trái Đất\n";
        forVerdanOnly = "Dành cho Verdan\n";
        forKorvathOnly = "Dành cho Korvath\n";
        expire = "Hạn dùng";
        powerRequired = "Sức mạnh yêu cầu";
        yourPower = "Sức mạnh của bạn";
        used = "Đã dùng";
        slotWord = "ô";
        moveToChest = "Cất vào\nrương";
        moveToChestOneLine = "Cất vào rương";
        trade = "Giao dịch";
        // Begins with a space because the name of a player goes in front. tradeNotLocked says the
        // same with a capital letter, for use without a name, and lockedSuffix and tradeLocked
        // form the same kind of pair.
        didNotLockSuffix = " chưa khóa giao dịch";
        tradeNotLocked = "Chưa khóa giao dịch";
        lockedSuffix = " đã khóa giao dịch";
        tradeLocked = "Đã khóa giao dịch";
        lockTrade = "Khóa giao dịch";
        waitOpponentLock = "Chờ đối thủ khóa";
        pressDone = "Nhấn nút 'Xong'";
        throwAway = "Bỏ ra đất";
        split = "Tách";
        done = "Xong";
        opponent = "Đối phương";
        you = "Bạn";
        lockWord = "Khóa";
        tradeAmount = "Số tiền giao dịch";
        takeOut = "Lấy ra";
        takeOff = "Cởi ra";
        useForDisciple = "Sử dụng\ncho\nđệ tử";
        withdrawGold = "Rút xu";
        depositGold = "Cất xu";
        transferGold = "Chuyển xu";
        deposit = "Cất vào";
        sell = "Bán";
        sellMany = "Bán nhiều";
        sellAll = "Bán hết";
        buy = "Mua";
        buyMany = "Mua nhiều";
        buyManyTitle = "Mua vật phẩm";
        // The range of 1 to 1000 is only told to the player here; nothing in this table enforces
        // it.
        buyManyHint = "Số lượng (1 - 1000)";
        buyManyWrong = "Số lượng không hợp lệ";
        enterTradeMoney = "Nhập số tiền muốn giao dịch";
        enterMoney = "Nhập số tiền";
        wrongAmount = "Nhập sai số tiền, vui lòng nhập lại";
        notEnoughMoney = "Bạn không đủ tiền, vui lòng nhập lại";
        enterTradeQuantity = "Nhập số lượng muốn giao dịch";
        enterQuantity = "Nhập số lượng";
        wrongQuantity = "Nhập sai số lượng, vui lòng nhập lại";
        alreadyHaveItem = "Đã có vật phẩm này";
        unlockBeforeTrade = "Vui lòng mở khóa trước khi sử dụng vật phẩm để giao dịch";
        selectItem = "Chọn vật phẩm";
        whatToBuy = "Cậu muốn mua gì?";
        confirmTrade = "Bạn có chắc muốn giao dịch với những vật phẩm trên không?";
        learnWith = "Học với";
        buyWith = "Mua bằng";
        useForCombine = "Sử dụng\nđể\nkết hợp";
        useForTrade = "Sử dụng\nđể\ngiao dịch";
        tradeRequestSuffix = " muốn giao dịch với bạn, bạn có đồng ý không?";
        consign = "Kí gửi";
        // The same words as consignByGold and consignByGem further down, broken into two lines for
        // narrow keys. A change of wording has to be made in both forms.
        consignByGoldTwoLines = "Bán bằng\nvàng";
        consignByGemTwoLines = "Bán bằng\nngọc";
        consignByGold = "Bán bằng vàng";
        consignByGem = "Bán bằng ngọc";
        cancelConsign = "Hủy\nkí gửi";
        collectMoney = "Nhận tiền";
        selling = "Đang bán";
        sold = "Đã bán";
        upTop = "Up Top";
        pullDownForMore = "Kéo xuống để cập nhật thêm";
        pullUpForMore = "Kéo lên để cập nhật thêm";
        noItemsForSale = "Chưa có vật phẩm rao bán";
        yourPresents = "Quà của bạn đây!";
        noPresents = "Hết quà rồi";
        confirmPickUp = "Bạn có chắc muốn nhặt vật phẩm này không?";

        // Skills and stats
        skillKeyLabels = ["Vào\nphím 1", "Vào\nphím 2", "Vào\nphím 3", "Vào\nphím 4", "Vào\nphím 5", "Vào\nphím 6", "Vào\nphím 7", "Vào\nphím 8", "Vào\nphím 9", "Vào\nphím 0"];
        // Ten entries like skillKeyLabels, but only five are filled: index 0 is key 7 and index 4
        // is key 11. The empty ones keep the length equal, so an index from 5 to 9 gives an empty
        // label instead of throwing. In skillKeyLabels index 0 is key 1 and the last index, 9, is
        // key 0.
        skillKeyLabelsShort = ["Vào\nphím 7", "Vào\nphím 8", "Vào\nphím 9", "Vào\nphím 10", "Vào\nphím 11", "", "", "", "", ""];
        attackSkillNoPoints = "Chiêu đánh hiện tại của bạn chưa nâng cấp độ";
        notEnoughKi = "Không đủ KI để sử dụng";
        youLearnt = "Bạn học được ";
        rank = "Hạng";
        activePointsLabel = "Năng động";
        notUpgraded = "Chưa nâng cấp";
        cannotUpgrade = "Không thể nâng cấp";
        upgrade = "Nâng cấp";
        addShortcut = "Gán ô\nphím tắt";
        intoSlot = "Vào ô\nthứ ";
        powerLabel = "Sức mạnh";
        baseWord = "gốc";
        // The small letter is for the middle of a sentence, the capital in need for its start.
        // increaseLower and increase are divided the same way.
        needLower = "cần";
        need = "Cần";
        whatToLearn = "Con muốn học gì?";
        // Joins with upgradedTo: a skill name goes between them and the new level behind, as in
        // "Bạn vừa nâng cấp X sang cấp 3". The spaces around the gaps are already in the two
        // texts.
        youUpgraded = "Bạn vừa nâng cấp ";
        upgradedTo = " sang cấp ";
        potentialPtsShort = "tiềm năng để học";
        potentialPoints = "Điểm tiềm năng";
        achievementPoints = "Điểm thành tích";
        increaseLower = "tăng";
        increase = "Tăng";
        // Two amounts complete this sentence, one after it and one after practiceMoreSuffix. With
        // 500 owned and 1000 needed it reads "Bạn chỉ có 500 điểm tiềm năng. Hãy luyện tập thêm để
        // có đủ 1000".
        youOnlyHave = "Bạn chỉ có ";
        practiceMoreSuffix = " điểm tiềm năng. Hãy luyện tập thêm để có đủ ";
        // Opens a question made of three texts and two numbers: this one, the cost,
        // potentialToAdd, the gain, then one of the five endings below. A cost of 1000 for 20 HP
        // gives "Bạn có muốn dùng 1000 tiềm năng để tăng vào 20 HP không?". A translation with
        // another word order has to fit these same gaps.
        useQuestion = "Bạn có muốn dùng ";
        potentialToAdd = " tiềm năng để tăng vào ";
        forHpQuestion = " HP không?";
        forKiQuestion = " KI không?";
        forAttackQuestion = " sức đánh không?";
        forArmorQuestion = " giáp không?";
        forCriticalQuestion = " chí mạng không?";
        whenYouHave = "Khi có ";
        freeUpgradeSuffix = " tiềm năng, bạn sẽ được nâng cấp miễn phí ";
        // Starts with the full stop that ends the sentence before it, so that sentence must not
        // bring one of its own.
        buyRecipesHint = ". Ngoài ra bạn có thể mua Bí Kíp từ thầy cô của bạn để học nhanh";
        hpLabel = "HP";
        kiLabel = "KI";
        attackLabel = "Sức đánh";
        armorLabel = "Giáp";
        vitalityLabel = "Thể lực";
        criticalLabel = "Chí mạng";
        skillLevel = "Cấp độ";
        kiConsume = "KI tiêu hao: ";
        speedLabel = "Tốc độ";
        millisecond = "miligiây";
        maxLevelReached = "Đã đạt cấp tối đa";
        nextLevelRequired = "Cấp kế cần ";
        potentialLabel = "tiềm năng";
        notLearnt = "Chưa học";
        require = "Để học cần ";
        learn = "Học";
        // Begins with a small letter because it continues a phrase about the cost. The steps of 20
        // for HP and KI and of 1 for attack and armour are fixed words and have to match the real
        // gains.
        gainHp = "để tăng 20 HP gốc";
        gainMp = "để tăng 20 KI gốc";
        gainPower = "để tăng 1 sức đánh gốc";
        gainArmor = "để tăng 1 giáp gốc";

        // Chat, friends and clan
        message = "Tin nhắn";
        messageTab = ["Tin", "nhắn"];
        noMessage = "Không có tin nhắn";
        chat = "Chat";
        revenge = "Trả thù";
        friend = "Bạn bè";
        enemy = "Kẻ thù";
        noFriend = "Không có bạn bè";
        pressHashToChat = "Nhấn phím # để chat";
        pressCToChat = "Nhấn phím c để chat";
        donate = "Cho";
        receiveDonation = "Nhận";
        online = "Đang online";
        offline = "Đang offline";
        makeFriend = "Kết bạn";
        chatPlayer = "Chat player";
        chatWith = "Chat với";
        capsuleDonate = "Capsule cho bang";
        personalCapsule = "Capsule cá nhân";
        clanCapsule = "Capsule bang";
        giveBean = "Cho đậu";
        receiveBean = "Nhận đậu";
        requestBean = "Xin đậu";
        received = "Đã nhận";
        joinDate = "Ngày gia nhập";
        clanLeader = "Bang chủ";
        clanCoLeader = "Phó bang";
        powerPointsLabel = "Điểm sức mạnh";
        member = "Thành viên";
        memberTab = ["Thành", "viên"];
        clanChatTab = ["Chat", "bang"];
        leaveClanTab = ["Rời", "bang"];
        createClanTab = ["Lập", "bang"];
        findClanTab = ["Tìm", "bang"];
        sloganTab = ["Khẩu", "hiệu"];
        iconTab = ["Biểu", "tượng"];
        requestBeanTab = ["Xin", "đậu"];
        clanFounded = "Ngày thành lập: ";
        clanList = "Danh sách bang";
        create = "Lập";
        find = "Tìm";
        leave = "Rời";
        notInClan = "Chưa vào bang";
        // One message over five lines. The later lines start with a space, so they also read
        // correctly when joined into one string.
        aloneInClan =
        [
            "Hiện tại bang chỉ có",
            " 1 thành viên là bạn.",
            " Xin chờ có người xin vào.",
            " Bạn có thể chọn vào nhân vật",
            " khác để mời họ vào bang",
        ];
        enterClanName = "Nhập tên bang";
        clanName = "Tên bang";
        clanChat = "Chat bang";
        enterNewClanName = "Nhập tên bang cần tạo";
        enterClanSlogan = "Nhập khẩu hiệu bang";
        // Stops before the clan name and has no question mark; both have to be added behind it, as
        // with leaveClanQuestion.
        joinClanQuestion = "Bạn có muốn xin vào bang ";
        leaveClanQuestion = "Bạn có muốn rời bang ";
        selectClanIcon = "Chọn biểu tượng bang";
        requestJoin = "Xin vào";
        viewClanMembers = "Xem thành\nviên";
        makeCoLeader = "Phong\nphó bang";
        makeLeader = "Phong\nchủ bang";
        dismiss = "Cắt chức";
        kickMember = "Loại thành viên";
        pleaseEnterClanName = "Bạn hãy nhập tên bang";
        pleaseEnterClanSlogan = "Bạn hãy nhập khẩu hiệu bang";
        clanNotFound = "Không tìm thấy bang";
        findingClan = "Đang tìm bang";
        worldChatNoGems = "Bạn không đủ ngọc để chat kênh thế giới";
        worldChatCost = "Chat kênh thế giới (5 ngọc)";
        worldChannelTitle = "Kênh thế giới (Click để chat)";
        tapToChat = " (Click để chat)";
        // Hiding and showing have the same short label. The difference is told only by the longer
        // hints, hideWorldChatHint and showWorldChatHint.
        selectToHide = "Chọn";
        selectToShow = "Chọn";
        hideWorldChatHint = "Chọn để ẩn chat thế giới";
        showWorldChatHint = "Chọn để hiện chat thế giới";
        noEnemy = "Không có kẻ thù";
        goTo = "Dịch \nchuyển tới";

        // Quests, disciple, world and fights
        floorLevel = "tầng";
        luckyNumberResults = "Con số may mắn";
        discipleAttack = "Tấn công";
        discipleProtect = "Bảo vệ";
        discipleFollow = "Đi theo";
        status = "Trạng thái";
        discipleGoHome = "Về nhà";
        // A list of separate choices, found by position: 0 is the challenge, 3 the offer of
        // friendship, 7 the private chat. A new choice in the middle would shift those behind it.
        playerActions =
        [
            "Thách đấu",
            "Luyện tập",
            "Cừu sát",
            "Kết bạn",
            "Mời vào bang",
            "Phục hồi",
            "Xem thông tin",
            "Chat riêng",
            "Mời vào tộc",
            "Chặn xin vào tộc",
        ];
        outOfBeans = "Đã hết đậu Vitae. Cậu hãy về thu hoạch thêm";
        alreadyInZone = "Bạn đang ở khu vực này";
        // Entries 0 to 2 are pieces of one sentence with a gap after each of the first two, for
        // whom to find and where: "Hãy đi tìm X ở Y để nhận nhiệm vụ." Entry 3 is a whole message
        // for a player who has finished the quests, and is not joined to them.
        questDirections =
        [
            "Hãy đi tìm ",
            " ở ",
            " để nhận nhiệm vụ.",
            "Bạn đã hoàn thành hết nhiệm vụ phiên bản này, vui lòng chờ cho đến khi ra phiên bản tiếp theo.",
        ];
        // Entry 0 names the state of exhaustion, and the choices start at index 1: wait, go home,
        // revive at once. The price of 1 gem is written into the last caption.
        deathOptions =
        [
            "Kiệt sức",
            "Chờ",
            "Về nhà",
            "Hồi sinh\nngay\n(1 ngọc)",
        ];
        joinClassForQuest = "Sau khi gia nhập vào lớp học, thì có thể nhận nhiệm vụ từ hiệu trưởng";
        enterPlace = "Đi vào";
        kill = "Tiêu diệt";
        killBoss = "Bắt tà thú";
        pkPointsPrefix = "Điểm hiếu chiến của bạn hiện tại là ";
        attacksYouSuffix = " bắt đầu cừu sát bạn";
        youReceived = "Bạn nhận được";
        zone = "Khu vực";
        map = "Bản đồ";
        noMapForArea = "Chưa có bản đồ cho khu vực này";
        questFlashingPoint = "Hãy đến vị trí chớp nháy trên bản đồ để làm nhiệm vụ";
        beanTreeUpgrading = "Đang nâng cấp";
        talk = "Nói chuyện";
        miss = "Hụt";
        doubleTap = "Nhấn 2 lần";
        canHarvest = "Có thể thu hoạch";
        // Ends inside an open bracket, so it is only the start of a line: what is appended has to
        // close it. The next text does the same for the # key.
        pressYToAccept = "Nhấn Y để đồng ý (";
        pressHashToAccept = "Nhấn # để đồng ý (";
        randomPlace = "Bất kì";
        hello = "Xin chào!";
        cannotWhileDying = "Không thể thực hiện khi đang kiệt sức";
        hpKiFull = "HP và KI đã đầy, không cần dùng đậu Vitae";
        questPlace = "Địa điểm nhiệm vụ";
        noQuest = "Không có nhiệm vụ";
        completeReward = "Hoàn thành, thưởng ";
        achievementQuest = "Nhiệm vụ thành tích";
        equipment = "Trang bị";
        actionQuestion = "Bạn muốn làm gì";
        selectDestination = "Chọn nơi muốn đến";
        beanQuantity = "Số lượng";
        speedUp = "Tăng tốc";
        goToFutureQuestion = "Bạn có đến tương lai ngay bây giờ với giá 1 ngọc không?";
        fusion = "Hợp thể";
        fusionForeverQuestion = "Bạn có chắc muốn kết hợp vĩnh viễn với đệ tử của mình không? Bạn sẽ mất đệ tử và toàn bộ trang bị đệ tử đang mặc, toàn bộ sức mạnh của đệ tử sẽ chuyển thành tiềm năng của bạn";
        fusionForever = "Hợp thể vĩnh viễn";
        // Here the # is not a key, as it is in pressHashToAccept, but stands where the price of
        // one item belongs. A translation has to keep it in that place.
        pickingHint = "Chạm bao nhiêu món tùy thích, rồi bấm dấu xanh: mỗi món biến thành một món quà bất ngờ. Một món tốn # hoặc một vé.";
        luckyNumberWon = "Xin chúc mừng, bạn đã giành được giải thưởng Con số may mắn";
    }
}
