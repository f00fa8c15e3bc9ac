/*
 * Puts the English words into the static text fields of TextTable, which screens read directly by
 * name. One call of fill sets them in a single pass and keeps no state of its own. It has to run
 * before a screen takes its texts: TwoFieldFormScreen reads title, captions and hints in its
 * constructor, and TravelScreen reads its caption in switchToMe, so neither picks up a later
 * change until that code runs again. SystemUtils.buildVariant and supportSite are read during the
 * call and need their values before it.
 */
using static Vorlan.TextTable;

namespace Vorlan;

/// <summary>Every text of the table in English.</summary>
public static class TextEnglish
{
    /// <summary>
    /// Calling it again simply overwrites the fields and builds new arrays, so an array somebody
    /// kept from an earlier call doesn't change with it. The order of the lines is free, except
    /// that the two checks of buildVariant must come after the general tables they replace.
    /// </summary>
    public static void fill()
    {
        // Common words, units and buttons
        notEnough = "Not enough";
        functionInMaintenance = "Function in maintenance.";
        wait = "Wait";
        pleaseWait = "Please wait";
        billionSuffix = "bil";
        millionSuffix = "mil";
        menu = "Menu";
        close = "Close";
        on = "On";
        off = "Off";
        enable = "Enable";
        clear = "Clear";
        view = "View";
        continueReading = "Continue";
        next = "Next";
        use = "Use";
        sort = "Sort";
        yes = "Yes";
        no = "No";
        exitCommand = "Exit";
        ok = "OK";
        retry = "Retry";
        uncheck = "Uncheck";
        accept = "Accept";
        cancel = "Cancel";
        select = "Select";
        openLink = "Open link";
        quitQuestion = "Do you want to quit?";
        back = "Back";
        goldWord = "gold";
        gemWord = "gem";
        rubyWord = "ruby";
        month = "month";
        week = "week";
        day = "day";
        hour = "hour";
        second = "second";
        minute = "minute";
        minuteShort = "m";
        forever = "forever";
        // The blank in front belongs to the text, so a number can be joined on directly: 5 gives
        // "5 time". The suffixes for billion and million have no such blank.
        timesSuffix = " time";
        levelLabel = "Level";
        ago = "ago";
        free = "Free";
        freeLine1 = "Free";
        freeLine2 = "";
        page = "Page";
        remain = "Remain";

        // Connection, download and restart
        continuePlaying = "Continue";
        connectFailed = "Connect fail, please try again";
        noAnswer = "The server doesn't answer";
        cannotStore = "The game can't store its data. Is the disk full?";
        lowGraphics = "Low graphics";
        highGraphics = "High graphics";
        // First half of a question that playedBeforeSuffix ends. The blank here and the one that
        // opens the suffix keep the server's name apart from the words on both sides, so neither
        // may be trimmed.
        playedBeforeQuestion = "Did you already play and own a Vorlan Online's account at server ";
        playedBeforeSuffix = " before?";
        selectServer = "Select server";
        connecting = "Connecting";
        loggingIn = "Logging in";
        loading = "Loading... ";
        downloading = "Downloading ";
        // Reads the same as selectServer but is a field of its own. Several texts come in such
        // pairs, cancel and cancelDownload among them; a new wording for one leaves the other as
        // it was, so look for the twin when changing either.
        selectServerShort = "Select server";
        errorRestart = "Error! please restart game.";
        lostConnection = "Lost connection ";
        cannotConnect = "Can not connect, please check your GPRS/3G/Wifi connection.";
        updateCommand = "Update";
        server = "Server";
        restartToUpdateData = "Please restart game to update data";
        playGame = "Play game";
        noAccount = "Not have account";
        downloadDataPrompt = "Please download data to play";
        cancelDownload = "Cancel";
        download = "Download";
        clearData = "Clear data";
        clearDataExplanation = "When game have data errors, you should delete data. After delete data, you have to download data to play game.";
        newGame = "New game";
        playAccount = "Play acc";

        // Login, account, card and protection
        gemsLimitToday = "You bought many gems today. Let's try again tomorrow!";
        buyGems = "Buy more gems";
        securityCode = "Security password";
        enterSecurityCode = "Enter Security password";
        // The length is only told to the player here. If the rule for the code changes, this
        // sentence has to be changed by hand, as have the other texts that name a limit.
        securityCodeSixDigits = "Security password must be 6 number.";
        registerToProtect = "Register to protect account";
        registering = "Registering";
        smsSending = "Sending message..";
        smsSentWaitConfirm = "Sent message, please wait for confirmed message.";
        smsNotDelivered = "Message can not be delivered. Please check your account and restart game.";
        smsDelivered = "Message delivered";
        smsCannotSend = "Can not send message";
        smsPredictionSent = "Congratulation, you have just send predicted message successfully.";
        smsFailed = "Message sending failed.";
        protectPasswordSixChars = "Password must be 6 characters length.";
        protectPasswordDigitsOnly = "Enter number for private password only.";
        enterProtectPassword = "Enter private password";
        changeAccount = "Change account";
        noEmailOrPhone = "You didn't enter you email or phone number.";
        noPassword = "You didn't enter password";
        // By its wording a name of 5 characters is still refused and 6 is the shortest that
        // passes; keep "longer than" in step with the check.
        accountNameTooShort = "Account name must be longer than 5 character";
        invalidPhone = "Phone number is invalid. Please enter like these following form: 0912345678 or 84918765432";
        invalidEmail = "Email is invalid. Please enter like these following form: ten@mail.example or ten@post.example";
        // The line breaks are part of the caption and spread it over three lines. Keep them when
        // rewording, and keep each piece short, since a longer word widens the whole caption.
        registerNewAccount = "Register\nnew\naccount";
        selectServerCommand = "Select\nserver";
        forgotPassword = "Forget pwd";
        password = "Password";
        // One sentence cut by hand into two lines, one entry for each. Moving a word from one
        // entry to the other moves the break; playtimeLimit further down is cut in the same way
        // into three.
        noAccountHint = ["Didn't have account? Please", "choose register menu."];
        cancelProtectionQuestion = "Do you want to cancel account protection function?";
        // Ends with a line break, so what is joined after it starts on a line of its own.
        checkRecoveryInfo = "Please check your account information carefully to recover account, in case forgot password\n";
        phoneNumber = "Phone number";
        email = "Email";
        accountShort = "Acc";
        passwordShort = "Pwd";
        // The address is joined in while fill runs. If supportSite gets another value afterwards,
        // this text keeps the old one until fill is called again.
        recoverPasswordHint = "To recover password, please visit website " + supportSite;
        login = "Log in";
        loginShort = "Log in";
        register = "Register";
        websiteForum = "Website\nforum";
        // Each entry is a whole tip that can be read alone, and none leans on the one before it.
        // Numbers such as 10 beans or 3 days are plain words here and don't follow the rules of
        // the game by themselves.
        loginTips =
        [
            "Vitae Bean is used for recovering HP and KI immediately",
            "You can only keep 10 Vitae Beans belong with you. If you want to have more, ask from your clan's friend",
            "All skills can be learnt free at your teacher, when you have enough potential points",
            "You can not fly or use skill if out of KI",
            "Attack monsters with your clan's friend will bring more potential points than training alone",
            "Training with your friends at appropriate zone will brought more potential points than attack monsters",
            "When upgraded, Vitae Bean will recover more HP and KI",
            "Login daily to get free Gem",
            "Chicken drumsticks will recover 100% HP and KI. Tomato recover 100% KI. Carrot recover 100% HP",
            "Vitae Bean tree will ripe after a period, even though you are offline",
            "If you don't login in 3 days, you power will decrease because of your laziness",
            "Your strength will decrease when attack monster, but it will increase when you stop",
            "Out of Gem? Go find NPC Bean seller",
        ];
        // TwoFieldFormScreen shows this and cardCode as the hints of its two fields, so they
        // should be names of what to type and not whole sentences.
        cardSerial = "Serial number";
        cardCode = "Card's code";
        cardPayTitle = "Pay by phone or game card";
        payCard = "Pay card";
        // Shown by TwoFieldFormScreen.pay when the serial number is empty. That check comes first,
        // so with both fields empty the player sees this text, and enterCardCode only once a
        // serial number is there.
        enterCardSerial = "Please enter serial number";
        enterCardCode = "Please enter card's code";
        remember = "Remember";
        loseAccountWarning = "You will lost your account forever if you change to another account,do you agree?";
        registerPrompt = "Please enter your number phone or email ,then enter your password to create new account";
        fillAllFields = "Please enter complete information";
        receiveGems = "Receive gem";
        fullName = "Full name";
        birthDay = "Birth day";
        birthMonth = "Birth month";
        birthYear = "Birth year";
        homeAddress = "Registered home address";
        idNumber = "Number of identity card or passport";
        idIssueDate = "Date of issue";
        idIssuePlace = "Place of issue";
        phoneOrEmail = "Phone number or email";
        detailsMissing = "Please fill in all details";
        quit = "Exit";
        playtimeLimit = ["Under 18s can", "play for only", "180 minutes a day"];

        // Character creation
        gameTitle = "Vorlan";
        character = "Character";
        accountServer = "Account server";
        charNameMissing = "You didn't enter character name";
        charNameTooShort = "Character name can not too short";
        charNameTooLong = "Character name can not longer than 15 characters";
        charNameMustChange = "Character need to change name";
        charNameLabel = "Character name";
        planet = "Planet";
        // Read by position: 1 stands before the people and 2 before the hair, each with its colon
        // and blank so that the value can follow directly.
        charPartLabels = ["", "People: ", "Hair: "];
        raceNames = ["Earth", "Verdanian", "Korvath"];
        // Replaces the table just set, with three names again, so an index from 0 to 2 fits
        // whichever of the two is in force. A name added to one has to be added to the other.
        if (SystemUtils.buildVariant == 7) raceNames = ["Earth dragon", "Green dragon", "Red dragon"];
        newCharacter = "New character";
        // Three rows of three names, picked by row and then by place: [1][2] is "Leaves". The
        // table for variant 7 below has the same shape, where [1][2] is "Red leaves", so the same
        // pair of indexes works in both.
        hairStyleNames = [["Bun", "Braids", "Band"], ["Bloom", "Bud", "Leaves"], ["Swept", "Ridge", "Stacked"]];
        if (SystemUtils.buildVariant == 7)
        {
            hairStyleNames = [["Big bun", "Long braids", "Red band"], ["Big bloom", "Long bud", "Red leaves"], ["Swept up", "High ridge", "Twin stack"]];
        }
        notRegistered = "Not register yet";

        // Panel tabs, features and options
        deleteAccount = "Delete account";
        collectionBook = "Collection book";
        autoRevive = "Auto reborn";
        autoFunction = "Auto function";
        disciple = "Disciple";
        analogOn = "Turn on analog";
        analogOff = "Turn off analog";
        analog = "Analog";
        soundAlt = "Sound";
        sound = "Sound";
        account = "Account";
        changeZone = "Change zone";
        selectZone = "Select zone";
        characterTabs =
        [
            "Inventory",
            "Skill",
            "Potential",
            "Info",
            "Equipment",
        ];
        // Each tab is a pair, the upper and the lower part of its caption. A word too long for one
        // part is broken with a hyphen and goes on in the second, as "Inven-" and "tory" do.
        mainTabs = [["Quest", ""], ["Inven-", "tory"], ["Skill", ""], ["Func-", "tion"]];
        // The clan goes in before the last tab, so the function tab moves from index 3 to 4 while
        // quest, inventory and skill keep 0 to 2. Code that works with both tables can't use one
        // fixed number for the function tab.
        mainTabsWithClan = [["Quest", ""], ["Inven-", "tory"], ["Skill", ""], ["Clan", ""], ["Func-", "tion"]];
        // The inventory is added at the end, so indexes 0 and 1 mean the same here as in
        // discipleTabs and only index 2 is new.
        discipleTabsWithInventory = [["Dis-", "ciple"], ["Status", ""], ["Inven-", "tory"]];
        discipleTabs = [["Dis-", "ciple"], ["Status", ""]];
        // A flat list with one word for each tab, not pairs as in mainTabs, so [1] is the whole
        // caption "Quest" and not the second half of one.
        mapQuestClanTabs = ["Map", "Quest", "Clan"];
        worldChat = "World chat";
        changeFlag = "Change Flag";
        bossNotice = "Notification";
        miniGame = "Mini game";
        options = "Option";
        qualityHigh = "High";
        qualityMedium = "Medium";
        qualityLow = "Low";
        raiseGraphics = "Increase resolution (strong devices)";
        lowerGraphics = "Decrease resolution (weak devices)";
        serverNotice = "Server notice";
        serverNoticeAlt = "Server notice";
        bigScreen = "Big screen";
        smallScreen = "Small screen";
        exitToResizeQuestion = "Do you want to exit game to change screen size?";
        specialAura = "Special aura";
        specialAuraAlt = "Special aura";
        powerAura = "Power aura";
        powerAuraAlt = "Power aura";
        hideAccessories = "Hide accessories";
        showAccessories = "Show accessories";
        chestTab = ["Chest", ""];
        inventoryTab = ["Inven-", "tory"];
        combineTab = ["Combine", ""];
        mapTab = ["Map", ""];
        giveItemTab = ["Give", "item"];
        receiveItemTab = ["Receive", "item"];
        zoneTab = ["Zone", ""];
        recharge = "Recharge";
        rechargeNeedsQuest = "You must finish the mission find 6 star Vorlan to recharge";

        // Items, chest, shop and trade
        consignRubyNotice = "When selling successfully, you will receive Ruby non Gem. Do you want to continue consign?";
        collectionEquip = "Equip";
        collectionUnlock = "Unlock";
        combineSpell = "Abracadabra...";
        combineFailed = "Better luck next time my dear";
        combineSucceeded = "Congratulations my dear";
        locked = "Locked";
        noLock = "No lock";
        chest = "Chest";
        receiveItem = "Receive item";
        item = "Item";
        give = "Give";
        receive = "Receive";
        receiveAll = "Receive All";
        // This and the next two texts end with a line break, so the text after them starts on a
        // new line. They follow the order of raceNames: Earth, Verdanian, Korvath.
        forEarthOnly = "For Earth only\n";
        forVerdanOnly = "For Verdanian Only\n";
        forKorvathOnly = "For Korvath Only\n";
        expire = "Expire";
        powerRequired = "Power required";
        yourPower = "Your power";
        used = "Used";
        slotWord = "place";
        moveToChest = "Move to chest";
        moveToChestOneLine = "Move to chest";
        trade = "Trade";
        // Comes after a player's name and brings its own blank: "Player1" gives "Player1 didn't
        // lock transaction". The same goes for lockedSuffix and tradeRequestSuffix, while
        // tradeNotLocked and tradeLocked are sentences that need no name.
        didNotLockSuffix = " didn't lock transaction";
        tradeNotLocked = "Transaction is not locked";
        lockedSuffix = " locked transaction";
        tradeLocked = "Transaction is locked";
        lockTrade = "Lock transaction";
        waitOpponentLock = "Wait opponent to lock transaction";
        pressDone = "Press 'Done'";
        throwAway = "Throw away";
        split = "Split";
        done = "Done";
        opponent = "Opponent";
        you = "You";
        lockWord = "Lock";
        tradeAmount = "Transaction amount";
        takeOut = "Take out";
        takeOff = "Take off";
        useForDisciple = "User for\ndisciple";
        withdrawGold = "Withdrawn gold";
        depositGold = "Deposit gold";
        transferGold = "Transfer gold";
        deposit = "Deposit";
        sell = "Sale";
        sellMany = "Sale many";
        sellAll = "Sell all";
        buy = "Buy";
        buyMany = "Buy many";
        buyManyTitle = "Buy items";
        // The range is only shown here; nothing in this method holds a quantity to it. When the
        // limit for buying many changes, change the 1000 in this hint as well.
        buyManyHint = "Quantity (1 - 1000)";
        buyManyWrong = "Invalid quantity";
        enterTradeMoney = "Enter money to trade";
        enterMoney = "Enter money";
        wrongAmount = "Enter wrong amount, please try again";
        notEnoughMoney = "Not enough money, please try again";
        enterTradeQuantity = "Enter quantity you want to trade";
        enterQuantity = "Enter quantity";
        wrongQuantity = "Enter wrong quantity, please try again";
        alreadyHaveItem = "You already have this item";
        unlockBeforeTrade = "Please unlock before trade this item";
        selectItem = "Select item";
        whatToBuy = "What do you want to buy?";
        confirmTrade = "Are you sure you want to trade with those items?";
        learnWith = "Learn with";
        buyWith = "Buy with";
        useForCombine = "Use\nfor\ncombine";
        useForTrade = "Use\nfor\ntrade";
        tradeRequestSuffix = " want to trade with you, do you accept?";
        consign = "Consign";
        // The same words as consignByGold, with a line break for a narrow caption. The gem texts
        // form a second pair of this kind, so a rewording touches two fields each time.
        consignByGoldTwoLines = "Consign by\ngold";
        consignByGemTwoLines = "Consign by\ngem";
        consignByGold = "Consign by gold";
        consignByGem = "Consign by gem";
        cancelConsign = "Cancel\nconsign";
        collectMoney = "Get\nmoney";
        selling = "Selling";
        sold = "Sold";
        upTop = "Up top";
        pullDownForMore = "Hold down to get more";
        pullUpForMore = "Hold up to get more";
        noItemsForSale = "No items to buy";
        yourPresents = "These are for you!";
        noPresents = "No presents left";
        confirmPickUp = "Are you sure you want to pick this item?";

        // Skills and stats
        skillKeyLabels = ["Add\nkey 1", "Add\nkey 2", "Add\nkey 3", "Add\nkey 4", "Add\nkey 5", "Add\nkey 6", "Add\nkey 7", "Add\nkey 8", "Add\nkey 9", "Add\nkey 0"];
        // Has ten entries as well, so an index from 0 to 9 fits both tables. Its first five count
        // on from key 7: index 0 is key 7, index 4 is key 11.
        skillKeyLabelsShort = ["Add\nkey 7", "Add\nkey 8", "Add\nkey 9", "Add\nkey 10", "Add\nkey 11", "", "", "", "", ""];
        attackSkillNoPoints = "Your current attack skill didn't add points";
        notEnoughKi = "Not enough KI to use";
        youLearnt = "You have learnt ";
        rank = "Rank";
        activePointsLabel = "Active point";
        notUpgraded = "Not upgraded";
        cannotUpgrade = "Can't upgrade";
        upgrade = "Upgrade";
        addShortcut = "Add\nShort cut";
        // The break puts "place" on the second line, and the blank at the end leaves room for the
        // number: joined with 3 it reads "Into", then "place 3".
        intoSlot = "Into\nplace ";
        powerLabel = "Power";
        baseWord = "Base";
        needLower = "need";
        need = "Need";
        whatToLearn = "What do you want to learn?";
        // Goes together with upgradedTo, which has a blank on both sides: "You have just upgrade
        // ", a name, " to ", a level.
        youUpgraded = "You have just upgrade ";
        upgradedTo = " to ";
        potentialPtsShort = "potential pts";
        potentialPoints = "Potential points";
        achievementPoints = "Achievement point";
        increaseLower = "increase";
        increase = "Increase";
        // Opens a sentence that practiceMoreSuffix carries on, with one number between them and
        // one behind: "You only have 50 potential pts. Let's practice more to earn 100".
        youOnlyHave = "You only have ";
        practiceMoreSuffix = " potential pts. Let's practice more to earn ";
        // Made of three texts and two numbers: useQuestion, the price, potentialToAdd, the gain,
        // and one of the five endings below. With 1000 and 20 it reads "Do you want to use 1000
        // potential pts to add 20 for HP?". Each ending brings its own question mark.
        useQuestion = "Do you want to use ";
        potentialToAdd = " potential pts to add ";
        forHpQuestion = " for HP?";
        forKiQuestion = " for KI?";
        forAttackQuestion = " for attack?";
        forArmorQuestion = " for armor?";
        forCriticalQuestion = " for critical?";
        // Joined with freeUpgradeSuffix and buyRecipesHint around a number of points and a name.
        // The last part opens with a full stop, which ends the sentence, so the name before it
        // must not bring one.
        whenYouHave = "When you have ";
        freeUpgradeSuffix = " potential points, you can upgrade for free ";
        buyRecipesHint = ". Beside that, you can buy recipes at your teacher to learn quickly";
        hpLabel = "HP";
        kiLabel = "KI";
        attackLabel = "Attack";
        armorLabel = "Armor";
        vitalityLabel = "Vitality";
        criticalLabel = "Critical";
        skillLevel = "Level";
        kiConsume = "KI consume: ";
        speedLabel = "Speed";
        millisecond = "millisecond";
        maxLevelReached = "Maximum level reached";
        nextLevelRequired = "Next level required ";
        potentialLabel = "potential";
        notLearnt = "Not learnt";
        require = "Require ";
        learn = "Learn";
        // The gains, 20 for HP and KI and 1 for attack and armor, are written into these four
        // texts. They don't follow a change of the real step, so both have to be changed together.
        gainHp = "to gain 20 HP";
        gainMp = "to gain 20 KI";
        gainPower = "to gain 1 attack";
        gainArmor = "to gain 1 armor";

        // Chat, friends and clan
        message = "Message";
        messageTab = ["Message", ""];
        noMessage = "No message";
        chat = "Chat";
        revenge = "Revenge";
        friend = "Friend";
        enemy = "Enemy";
        noFriend = "No friend";
        pressHashToChat = "Press # to chat";
        pressCToChat = "Press c to chat";
        donate = "Donate";
        receiveDonation = "Receive";
        online = "Online";
        offline = "Offline";
        makeFriend = "Make friend";
        chatPlayer = "Chat player";
        chatWith = "Chat with";
        capsuleDonate = "Capsule Donate";
        personalCapsule = "Personal Capsule";
        clanCapsule = "Clan's Capsule";
        giveBean = "Give bean";
        receiveBean = "Receive bean";
        requestBean = "Request bean";
        received = "Received";
        joinDate = "Join date";
        clanLeader = "Clan Leader";
        clanCoLeader = "Clan coleader";
        powerPointsLabel = "Power points";
        member = "Member";
        memberTab = ["Member", ""];
        clanChatTab = ["Chat", "clan"];
        leaveClanTab = ["Leave", "clan"];
        createClanTab = ["Create", "clan"];
        findClanTab = ["Find", "clan"];
        // This tab and iconTab have a single entry, unlike the pairs around them. Index 1 doesn't
        // exist here, so code that draws both parts of a tab must go by the length of the array.
        sloganTab = ["Slogan"];
        iconTab = ["Icon"];
        requestBeanTab = ["Request", "bean"];
        clanFounded = "Clan birthday";
        clanList = "Clan list";
        create = "Create";
        find = "Find";
        leave = "Leave";
        notInClan = "Not joint clan";
        // Five lines of one message, cut by hand and shown from the first to the last. The lines
        // after the first begin with a blank, so they also stay apart when they are joined into
        // one.
        aloneInClan =
        [
            "You are the only one",
            " member of this clan.",
            " Someone may request to join.",
            " You can select other players",
            " to invite them join clan",
        ];
        enterClanName = "Enter clan's name";
        clanName = "Clan's name";
        clanChat = "Clan chat";
        enterNewClanName = "Enter clan's name you want to create";
        enterClanSlogan = "Enter clan's slogan";
        // Stops before the clan's name and, unlike playedBeforeQuestion, has no second half in the
        // table. A question mark therefore has to come from the code that adds the name;
        // leaveClanQuestion works the same way.
        joinClanQuestion = "Do you want to join clan ";
        leaveClanQuestion = "Do you want to leave clan ";
        selectClanIcon = "Select clan's icon";
        requestJoin = "Request join";
        viewClanMembers = "View clan's\nmember";
        makeCoLeader = "Order\ncoleader";
        makeLeader = "Order\nleader";
        dismiss = "Dismiss";
        kickMember = "Kick member";
        pleaseEnterClanName = "Please enter clan's name";
        pleaseEnterClanSlogan = "Please enter clan's slogan";
        clanNotFound = "Can not find clan";
        findingClan = "Finding clan";
        worldChatNoGems = "You don't have enough gem to chat on world channel";
        // The price is part of the text. If a message on the world channel costs another number of
        // gems, the 5 has to be changed here too.
        worldChatCost = "Chat on world channel (5 gems)";
        // Contains the words of tapToChat but isn't built from it, so a change to that suffix
        // doesn't reach this title.
        worldChannelTitle = "World channel (tap to chat)";
        tapToChat = " (tap to chat)";
        // Hiding and showing have the same caption, so the difference reaches the player through
        // hideWorldChatHint and showWorldChatHint. Keep those two clearly opposite.
        selectToHide = "Select";
        selectToShow = "Select";
        hideWorldChatHint = "Select to disable world channel";
        showWorldChatHint = "Select to enable world channel";
        noEnemy = "No enemy";
        goTo = "Go to";

        // Quests, disciple, world and fights
        floorLevel = "level";
        luckyNumberResults = "Results lucky number";
        discipleAttack = "Attack";
        discipleProtect = "Protect";
        discipleFollow = "Follow";
        status = "Status";
        discipleGoHome = "Go home";
        // The place in the list is what tells the entries apart, and some wordings are close:
        // index 4 is "Invite clan", index 8 "Invite to clan" and index 9 blocks such invitations.
        // Translate each in its place; a changed order would put a caption on another action.
        playerActions =
        [
            "Challenge",
            "Practice",
            "PK",
            "Add friend",
            "Invite clan",
            "Recover",
            "Information",
            "Private chat",
            "Invite to clan",
            "Block invite to clan",
        ];
        outOfBeans = "Out of Vitae Bean. Come back and harvest more";
        alreadyInZone = "You are already in this zone";
        // The first three are pieces of one sentence around two names: "Find ", who, " at ",
        // where, " to receive quest.". The fourth is a complete message for a player with no quest
        // left and isn't joined to them.
        questDirections =
        [
            "Find ",
            " at ",
            " to receive quest.",
            "You now complete all quests of this version, please wait for upcoming version.",
        ];
        // Read by position, so the order has to stay. The price of reviving at once stands in the
        // last caption, and its breaks put "(1 gem)" on a line of its own.
        deathOptions =
        [
            "Exhausted",
            "Wait",
            "Return\nhome",
            "Revive\nnow\n(1 gem)",
        ];
        joinClassForQuest = "After join class, you can receive quest from Head Master";
        enterPlace = "Enter";
        kill = "Kill";
        killBoss = "Kill boss";
        pkPointsPrefix = "You PK point is ";
        attacksYouSuffix = " attacks you";
        youReceived = "You have received";
        zone = "Zone";
        map = "Map";
        noMapForArea = "Have no map for this area";
        questFlashingPoint = "Go to the flashing point on the map for quest";
        beanTreeUpgrading = "Upgrading";
        talk = "Chat";
        miss = "Miss";
        doubleTap = "Double Tap";
        canHarvest = "Can harvest";
        // The bracket is left open on purpose of joining: what follows has to close it, for
        // instance a number of seconds and ")". pressHashToAccept is the same text for another
        // key.
        pressYToAccept = "Press Y to accept (";
        pressHashToAccept = "Press # to accept (";
        randomPlace = "Random";
        hello = "Hello!";
        cannotWhileDying = "You can not perform this action when dying";
        hpKiFull = "HP and KI are full, no need to use bean";
        questPlace = "Quest place";
        noQuest = "You don't have quest";
        completeReward = "Complete, reward ";
        achievementQuest = "Achievement quest";
        equipment = "Equipment";
        actionQuestion = "What do you want to do";
        selectDestination = "Select your destination";
        beanQuantity = "Quaintly";
        speedUp = "Speed up";
        // Asked by TravelScreen before a space voyage is shortened. The 1 gem named here matches
        // its hasGem, which wants at least one, so the price in the text and that check must
        // change together.
        goToFutureQuestion = "Do you want go to future now with 1 gem?";
        fusion = "Valmeld";
        fusionForeverQuestion = "Are you sure you fusion forever with your disciple? You will lost your disciple and all disciple's equip, all disciple's power will convert to your potential.";
        fusionForever = "Valmeld forever";
        // The # holds the place of the price and has to stay in a new wording. In pressHashToChat
        // and pressHashToAccept the same sign means the key itself.
        pickingHint = "Tap as many as you like, then the green tick: each one becomes a surprise. One costs # or a ticket.";
        luckyNumberWon = "Congratulations, you have won lucky number";
    }
}
