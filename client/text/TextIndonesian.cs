/*
 * Switches the game's shared text table to Indonesian by overwriting its static members, which the
 * static import of TextTable lets the code name without a prefix. One parameterless method does
 * the work in a straight run of assignments, with no branch, no return value and no state of its
 * own. The wording therefore lives in TextTable, and a member not assigned here keeps the value it
 * had before. Many entries are sentence fragments or position-dependent lists, so their spaces,
 * line breaks and element order matter as much as the words. One input is read, supportSite, which
 * must hold its value before the method runs.
 */
using static Vorlan.TextTable;

namespace Vorlan;

/// <summary>Every text of the table in Indonesian.</summary>
public static class TextIndonesian
{
    /// <summary>
    /// Assigns unconditionally, so the last language filled in wins and a second call yields the
    /// same texts again. The list entries are built anew on each call: code that kept a reference
    /// to an earlier list, or copied a string, goes on using the old language until it reads the
    /// table again.
    /// </summary>
    public static void fill()
    {
        // Common words, units and buttons
        notEnough = "Tidak cukup";
        functionInMaintenance = "Fitur ini sedang diperbaiki.";
        wait = "Tunggu";
        pleaseWait = "Harap tunggu";
        // Indonesian abbreviates "miliar" (1,000,000,000) to M and "juta" (1,000,000) to jt. The M
        // here is thus not the English "million": 2M means two billion and 2jt two million.
        // Swapping the two would misstate amounts by a factor of 1000.
        billionSuffix = "M";
        millionSuffix = "jt";
        menu = "Menu";
        close = "Tutup";
        on = "Nyala";
        off = "Mati";
        enable = "Aktifkan";
        clear = "Hapus";
        view = "Lihat";
        continueReading = "Lanjut";
        next = "Berikutnya";
        use = "Pakai";
        sort = "Urutkan";
        yes = "Ya";
        no = "Tidak";
        exitCommand = "Keluar";
        ok = "OK";
        retry = "Coba lagi";
        uncheck = "Batalkan";
        accept = "Terima";
        cancel = "Batal";
        select = "Pilih";
        openLink = "Buka tautan";
        quitQuestion = "Kamu ingin keluar?";
        back = "Kembali";
        goldWord = "gold";
        gemWord = "gem";
        rubyWord = "ruby";
        month = "bulan";
        week = "minggu";
        day = "hari";
        hour = "jam";
        second = "detik";
        minute = "menit";
        // Differs from billionSuffix only by case, so upper-casing a text built with it would turn
        // 5m, five minutes, into 5M, five billion.
        minuteShort = "m";
        forever = "selamanya";
        // The leading space belongs to the text, because the number is joined directly in front:
        // "3" + " kali" gives "3 kali". Other entries that begin or end with a space work the same
        // way, and trimming them would glue words together.
        timesSuffix = " kali";
        levelLabel = "Level";
        ago = "yang lalu";
        free = "Gratis";
        freeLine1 = "Gratis";
        freeLine2 = "";
        page = "Halaman";
        remain = "Sisa";

        // Connection, download and restart
        continuePlaying = "Lanjut";
        connectFailed = "Koneksi bermasalah, coba lagi";
        noAnswer = "Server tidak menjawab";
        cannotStore = "Data game tidak bisa disimpan. Apakah disk penuh?";
        lowGraphics = "Grafis rendah";
        highGraphics = "Grafis tinggi";
        playedBeforeQuestion = "Apakah kamu telah bermain dan memiliki akun di server Vorlan Online sebelumnya? ";
        playedBeforeSuffix = " sebelumnya?";
        selectServer = "Pilih server";
        connecting = "Menghubungkan";
        loggingIn = "Sedang masuk";
        loading = "Memuat...";
        // Ends in a space so that a progress value or name can follow directly, unlike the
        // neighbouring "Memuat...", which is complete by itself.
        downloading = "Mengunduh ";
        selectServerShort = "Pilih server";
        errorRestart = "Ada kesalahan. Mulai ulang game.";
        lostConnection = "Koneksi terputus ";
        cannotConnect = "Tidak bisa terhubung. Periksa koneksi GPRS/3G/Wifi kamu.";
        updateCommand = "Perbarui";
        server = "Server";
        restartToUpdateData = "Mulai ulang game agar data diperbarui";
        playGame = "Main game";
        noAccount = "Belum punya akun";
        downloadDataPrompt = "Unduh data dulu untuk bermain";
        cancelDownload = "Batal";
        download = "Unduh";
        clearData = "Hapus data";
        clearDataExplanation = "Hapus data kalau data game rusak. Setelah itu data harus diunduh lagi sebelum bermain.";
        newGame = "Game baru";
        playAccount = "Main";

        // Login, account, card and protection
        gemsLimitToday = "Hari ini kamu sudah membeli banyak gem. Coba lagi besok!";
        buyGems = "Beli gem lagi";
        securityCode = "Kode keamanan";
        enterSecurityCode = "Masukkan kode keamanan";
        // The digit count is written into the sentence, not computed. If the accepted length
        // changes where the input is checked, this text has to be edited too; the same holds for
        // the lengths named in the password and account name messages below.
        securityCodeSixDigits = "Kode keamanan harus 6 angka.";
        registerToProtect = "Daftar untuk melindungi akun";
        registering = "Mendaftar";
        smsSending = "Mengirim pesan..";
        smsSentWaitConfirm = "Pesan terkirim, tunggu konfirmasi";
        smsNotDelivered = "Pesan tidak bisa dikirim. Periksa akunmu dan mulai ulang game.";
        smsDelivered = "Pesan terkirim";
        smsCannotSend = "Pesan tidak bisa dikirim";
        smsPredictionSent = "Selamat, kamu baru saja berhasil mengirim pesan yang diprediksi.";
        smsFailed = "Pengiriman pesan gagal.";
        protectPasswordSixChars = "Password harus 6 karakter";
        protectPasswordDigitsOnly = "Password pribadi hanya boleh angka";
        enterProtectPassword = "Masukkan password pribadi";
        changeAccount = "Pilih akun";
        noEmailOrPhone = "Email atau nomor HP belum diisi";
        noPassword = "Password belum diisi";
        accountNameTooShort = "Nama akun minimal 6 karakter";
        // The two samples show two accepted ways of writing a number: ten digits starting with 0,
        // and eleven digits starting with 84 with no 0 after it. They are only text, so they have
        // to agree with the check that triggers this message.
        invalidPhone = "Nomor HP tidak valid. Contoh: 0912345678 atau 84918765432";
        invalidEmail = "Email tidak valid. Contoh: ten@mail.example atau ten@post.example";
        // Each \n stacks a word on its own row, three rows here, which keeps the caption narrow.
        // Replacing the breaks with spaces would make one row of 16 characters.
        registerNewAccount = "Daftar\nakun\nbaru";
        selectServerCommand = "Pilih\nserver";
        forgotPassword = "Lupa pass\n";
        password = "Password";
        // One sentence cut into two rows by hand. The cut comes after "Silakan", so the elements
        // make sense only in this order, and a reworded text has to be divided again.
        noAccountHint = ["Belum punya akun? Silakan", "pilih menu daftar."];
        cancelProtectionQuestion = "Kamu ingin membatalkan perlindungan akun?";
        checkRecoveryInfo = "Periksa data akunmu dengan teliti agar akun bisa dipulihkan jika kamu lupa password\n";
        phoneNumber = "Nomor HP";
        email = "Email";
        accountShort = "Acc";
        passwordShort = "Pwd";
        // The address is joined in when this line runs, not when the text is shown. A later change
        // of supportSite does not reach recoverPasswordHint until fill is called again.
        recoverPasswordHint = "Untuk memulihkan password, kunjungi situs web " + supportSite;
        login = "Masuk";
        loginShort = "Masuk";
        register = "Daftar";
        websiteForum = "Situs web\nforum";
        // Some sentences run across two neighbouring entries: "Jika kamu tidak masuk selama 3
        // hari" is continued by "powermu akan menurun karena kemalasanmu". Sorting the list, or
        // inserting a tip between such halves, would break the sentence. Figures such as 3 days or
        // 100% are plain text and do not follow the game's rules by themselves.
        loginTips =
        [
            "Minta dari teman clanmu",
            "Semua skill bisa dipelajari dengan gratis dari gurumu",
            "Jika kamu mempunyai poin potensi yang cukup",
            "Kamu tidak bisa terbang atau menggunakan skill jika KI habis",
            "Serang monster dengan teman clan akan mendapatkan poin potensi lebih daripada latihan sendiri",
            "Berlatih bersama teman di zona yang tepat akan memberi poin potensi lebih daripada menyerang monster",
            "Saat diupgrade",
            "Kacang Vitae akan mengisi lebih banyak HP dan KI",
            "Masuk setiap hari untuk mendapat gem gratis",
            "Paha ayam akan mengisi HP dan KI sebanyak 100%. Tomat mengisi 100% KI. Wortel mengisi 100% HP.",
            "Pohon kacang Vitae akan berbuah secara berkala",
            "meskipun kamu offline",
            "Jika kamu tidak masuk selama 3 hari",
            "powermu akan menurun karena kemalasanmu",
            "Kekuatanmu akan berkurang saat menyerang monster",
            "tapi akan bertambah jika kamu berhenti",
            "Kehabisan Gem? Cari Penjual kacang",
        ];
        cardSerial = "Nomor seri";
        cardCode = "Kode kartu";
        cardPayTitle = "Bayar dengan kartu telepon atau kartu game";
        payCard = "Bayar";
        enterCardSerial = "Nomor seri belum diisi";
        enterCardCode = "Kode kartu belum diisi";
        remember = "Ingat";
        loseAccountWarning = "Akun ini akan hilang selamanya jika kamu berganti ke akun lain. Lanjutkan?";
        registerPrompt = "Isi nomor HP atau email, lalu password, untuk membuat akun baru";
        fillAllFields = "Lengkapi semua isian";
        receiveGems = "Terima gem";
        fullName = "Nama lengkap";
        birthDay = "Tgl. lahir";
        birthMonth = "Bulan lahir";
        birthYear = "Tahun lahir";
        homeAddress = "Alamat tinggal terdaftar";
        idNumber = "Nomor KTP atau paspor";
        idIssueDate = "Tanggal terbit";
        idIssuePlace = "Tempat terbit";
        phoneOrEmail = "Nomor telepon atau email";
        detailsMissing = "Lengkapi semua data";
        quit = "Keluar";
        // Three rows of a single notice, read from top to bottom: players under 18 may play only
        // 180 minutes, or three hours, a day. The limit is merely stated here, so changing the
        // number alters the notice and not the allowed time.
        playtimeLimit = ["Di bawah 18 tahun", "hanya boleh main", "180 menit sehari"];

        // Character creation
        gameTitle = "Vorlan";
        character = "Karakter";
        accountServer = "Akun server";
        charNameMissing = "Nama karakter belum diisi";
        // Together with the next message this tells the player that a name has 5 to 15 letters,
        // both ends included: 4 is too short and 16 too long. Both numbers are fixed text and must
        // match the check that selects the message.
        charNameTooShort = "Nama karakter minimal 5 huruf";
        charNameTooLong = "Nama karakter maksimal 15 huruf";
        charNameMustChange = "Karakter harus berganti nama";
        charNameLabel = "Nama karakter";
        planet = "Planet";
        // Picked by position: index 1 introduces the planet and index 2 the hair. Those labels
        // carry their own colon and space, so the chosen value can be appended directly, as in
        // "Planet: " + "Bumi".
        charPartLabels = ["", "Planet: ", "Rambut: "];
        // The order is the meaning: 0 is Bumi, 1 Verdan and 2 Korvath. The same three names are
        // written out again in forEarthOnly, forVerdanOnly and forKorvathOnly, so a renamed planet
        // has to be changed in both places.
        raceNames = ["Bumi", "Verdan", "Korvath"];
        newCharacter = "Buat";
        // Three rows of three names, as many rows as raceNames has entries. The first index picks
        // the row and the second the style within it, so hairStyleNames[1][2] is "Daun". Moving a
        // row or a name relabels a style without changing the style itself.
        hairStyleNames = [["Cepol", "Kepang", "Bando"], ["Mekar", "Kuncup", "Daun"], ["Sisir", "Jambul", "Susun"]];
        notRegistered = "Belum terdaftar";

        // Panel tabs, features and options
        deleteAccount = "Hapus akun";
        collectionBook = "Buku koleksi";
        autoRevive = "Bangkit otomatis";
        autoFunction = "Fungsi otomatis";
        disciple = "Murid";
        analogOn = "Nyalakan analog";
        analogOff = "Matikan analog";
        analog = "Analog";
        // Stored under two names with the same wording, as are the server notice and the two auras
        // further down. Each name is a separate member, so a changed translation has to be entered
        // in both or the screens will differ.
        soundAlt = "Suara";
        sound = "Suara";
        account = "Akun";
        changeZone = "Pindah zona";
        selectZone = "Pilih zona";
        characterTabs =
        [
            "Tas",
            "Skill",
            "Potensi",
            "Info",
            "Perlengkapan",
        ];
        // Each inner pair is the caption of one tab in two pieces, and the outer position
        // identifies the tab. The list with the clan tab inserts it at index 3, which moves
        // "Fungsi" from 3 to 4. Code that handles a selected tab must therefore know which of the
        // two lists is in use.
        mainTabs = [["Quest", ""], ["Tas", ""], ["Skill", ""], ["Fungsi", ""]];
        mainTabsWithClan = [["Quest", ""], ["Tas", ""], ["Skill", ""], ["Clan", ""], ["Fungsi", ""]];
        // Indexes 0 and 1 mean the same here as in the shorter list that follows; the bag is added
        // at the end, at index 2. Putting it earlier would shift the shared positions.
        discipleTabsWithInventory = [["Murid", ""], ["Status", ""], ["Tas", ""]];
        discipleTabs = [["Murid", ""], ["Status", ""]];
        mapQuestClanTabs = ["Peta", "Quest", "Clan"];
        worldChat = "Chat dunia";
        changeFlag = "Ganti bendera";
        bossNotice = "Pemberitahuan";
        miniGame = "Mini game";
        options = "Pengaturan";
        qualityHigh = "Tinggi";
        qualityMedium = "Sedang";
        qualityLow = "Rendah";
        raiseGraphics = "Naikkan grafis (perangkat kuat)";
        lowerGraphics = "Turunkan grafis (perangkat lemah)";
        serverNotice = "Kabar server";
        serverNoticeAlt = "Kabar server";
        bigScreen = "Layar besar";
        smallScreen = "Layar kecil";
        exitToResizeQuestion = "Keluar dari game untuk mengubah ukuran layar?";
        specialAura = "Aura khusus";
        specialAuraAlt = "Aura khusus";
        powerAura = "Aura kekuatan";
        powerAuraAlt = "Aura kekuatan";
        hideAccessories = "Sembunyikan aksesori";
        showAccessories = "Tampilkan aksesori";
        chestTab = ["Peti", ""];
        inventoryTab = ["Tas", ""];
        // A single word, "Kombinasi", split over the two caption pieces, which is why the first
        // ends in a hyphen. Tabs made of two words, such as "Beri" and "item", need none.
        combineTab = ["Kom-", "binasi"];
        mapTab = ["Peta", ""];
        giveItemTab = ["Beri", "item"];
        receiveItemTab = ["Terima", "item"];
        zoneTab = ["Zona", ""];
        recharge = "Isi ulang";
        rechargeNeedsQuest = "Kamu harus menyelesaikan misi mencari Vorlan bintang 6 untuk isi ulang";

        // Items, chest, shop and trade
        consignRubyNotice = "Jika terjual, kamu akan menerima Ruby, bukan Gem. Lanjutkan menitipkan?";
        collectionEquip = "Pakai";
        collectionUnlock = "Terbuka";
        combineSpell = "Abrakadabra...";
        // Spoken by a character rather than by the interface: "Nak" is how an elder addresses a
        // child. The success message after it uses the same voice, so the two should be reworded
        // together.
        combineFailed = "Semoga lain kali lebih beruntung, Nak";
        combineSucceeded = "Selamat, Nak";
        locked = "Terkunci";
        noLock = "Tidak terkunci";
        chest = "Peti";
        receiveItem = "Terima item";
        item = "Item";
        give = "Beri";
        receive = "Terima";
        receiveAll = "Terima semua";
        // The closing \n makes whatever is appended start on a new row, so the restriction stands
        // alone above it. The other two planet restrictions depend on the same break.
        forEarthOnly = "Hanya untuk Bumi\n";
        forVerdanOnly = "Hanya untuk Verdan\n";
        forKorvathOnly = "Hanya untuk Korvath\n";
        expire = "Kedaluwarsa";
        powerRequired = "Kekuatan dibutuhkan";
        yourPower = "Kekuatanmu";
        used = "Terpakai";
        slotWord = "tempat";
        moveToChest = "Pindah ke peti";
        moveToChestOneLine = "Pindah ke peti";
        trade = "Bertukar";
        // Follows the name of a trader, hence the leading space; lockedSuffix is built alike.
        // tradeNotLocked and tradeLocked are full sentences about the trade and take no name.
        didNotLockSuffix = " belum mengunci transaksi";
        tradeNotLocked = "Transaksi belum terkunci";
        lockedSuffix = " sudah mengunci transaksi";
        tradeLocked = "Transaksi sudah terkunci";
        lockTrade = "Kunci transaksi";
        waitOpponentLock = "Tunggu lawan mengunci transaksi";
        // Quotes the caption held in done, "Selesai". The quote is typed out and not taken from
        // that member, so renaming the button means editing this hint as well.
        pressDone = "Tekan 'Selesai'";
        throwAway = "Buang";
        split = "Pisahkan";
        done = "Selesai";
        opponent = "Lawan";
        you = "Kamu";
        lockWord = "Kunci";
        tradeAmount = "Jumlah transaksi";
        takeOut = "Ambil";
        takeOff = "Lepas";
        useForDisciple = "Pakai\nuntuk\nmurid";
        withdrawGold = "Tarik gold";
        depositGold = "Simpan gold";
        transferGold = "Kirim gold";
        deposit = "Simpan";
        sell = "Jual";
        sellMany = "Jual\nbanyak";
        sellAll = "Jual semua";
        buy = "Beli";
        buyMany = "Borong";
        buyManyTitle = "Beli barang";
        // Promises a range of 1 to 1000 with both ends included, so 0 and 1001 lie outside it. The
        // bounds are only wording and have to equal those applied when the quantity is checked.
        buyManyHint = "Jumlah (1 - 1000)";
        buyManyWrong = "Jumlah tidak valid";
        enterTradeMoney = "Masukkan uang untuk ditukar";
        enterMoney = "Masukkan uang";
        wrongAmount = "Jumlah salah, silakan coba lagi";
        notEnoughMoney = "Uang tidak cukup, silakan coba lagi";
        enterTradeQuantity = "Masukkan jumlah yang ingin ditukar";
        enterQuantity = "Masukkan jumlah";
        wrongQuantity = "Jumlah salah, silakan coba lagi";
        alreadyHaveItem = "Kamu sudah punya item ini";
        unlockBeforeTrade = "Buka kunci item ini sebelum menukarnya";
        selectItem = "Pilih item";
        whatToBuy = "Kamu mau beli apa?";
        confirmTrade = "Kamu yakin ingin menukar item-item itu?";
        learnWith = "Belajar dengan";
        buyWith = "Bayar";
        useForCombine = "Gunakan untuk kombinasi";
        useForTrade = "Gunakan untuk bertukar";
        tradeRequestSuffix = " ingin bertukar dengan kamu, terima?";
        consign = "Titip jual";
        consignByGoldTwoLines = "Titip dengan\ngold";
        consignByGemTwoLines = "Beri dengan gem";
        consignByGold = "Titip dengan gold";
        consignByGem = "Serahkan dengan\ngem";
        cancelConsign = "Batal\ntitip";
        collectMoney = "Ambil\nuang";
        selling = "Dijual";
        sold = "Terjual";
        upTop = "Ke atas";
        pullDownForMore = "Tarik ke bawah untuk lebih banyak";
        pullUpForMore = "Tarik ke atas untuk lebih banyak";
        noItemsForSale = "Tidak ada item yang dijual";
        yourPresents = "Ini semua untukmu!";
        noPresents = "Hadiahnya sudah habis";
        confirmPickUp = "Yakin ingin mengambil barang ini?";

        // Skills and stats
        skillKeyLabels = ["Tambah\n1", "Tambah\n2", "Tambah\n3", "Tambah\n4", "Tambah\n5", "Tambah\n6", "Tambah\n7", "Tambah\n8", "Tambah\n9", "Tambah\n0"];
        // Has ten elements like skillKeyLabels, so a slot index from 0 to 9 stays in range in
        // either list. The first five are labelled with the index plus 7: index 0 shows 7 and
        // index 4 shows 11.
        skillKeyLabelsShort = ["Tambah\n7", "Tambah\n8", "Tambah\n9", "Tambah\n10", "Tambah\n11", "", "", "", "", ""];
        attackSkillNoPoints = "Skill ini belum dipelajari";
        notEnoughKi = "Tidak cukup KI";
        youLearnt = "Kamu telah mempelajari ";
        rank = "Peringkat";
        activePointsLabel = "Poin aktif";
        notUpgraded = "Belum di-upgrade";
        cannotUpgrade = "Tidak bisa di-upgrade";
        upgrade = "Upgrade";
        addShortcut = "Tambah\npintasan";
        // The slot number goes after the closing space, giving "di" on one row and, for slot 3,
        // "tempat 3" on the next.
        intoSlot = "di\ntempat ";
        powerLabel = "Kekuatan";
        baseWord = "dasar";
        needLower = "butuh";
        need = "Butuh";
        whatToLearn = "Kamu mau belajar apa?";
        // Opens a sentence that upgradedTo continues: this text, the name of what was upgraded, "
        // ke ", then the new level. Both fragments bring their own spaces, so the inserted values
        // need none.
        youUpgraded = "Kamu baru saja mengupgrade ";
        upgradedTo = " ke ";
        potentialPtsShort = "poin potensi";
        potentialPoints = "Poin potensi";
        achievementPoints = "Poin prestasi";
        increaseLower = "tambah";
        increase = "Tambah";
        // Forms one message with practiceMoreSuffix around two numbers. With 50 points owned and
        // 100 needed it reads "Kamu hanya memiliki 50 poin potensi. Mari latihan lagi untuk
        // mendapatkan 100".
        youOnlyHave = "Kamu hanya memiliki ";
        practiceMoreSuffix = " poin potensi. Mari latihan lagi untuk mendapatkan ";
        // First part of a question assembled from three fragments and two numbers: useQuestion,
        // the cost, potentialToAdd, the gain, then one of the five endings that name the stat. A
        // cost of 100 for 20 HP gives "Pakai 100 poin potensi untuk menambah 20 HP?". A
        // translation with another word order would need the assembling code changed too.
        useQuestion = "Pakai ";
        potentialToAdd = " poin potensi untuk menambah ";
        forHpQuestion = " HP?";
        forKiQuestion = " KI?";
        forAttackQuestion = " serangan?";
        forArmorQuestion = " armor?";
        forCriticalQuestion = " critical?";
        // Followed by a point total, then freeUpgradeSuffix and the name of the skill.
        // buyRecipesHint can be attached after that, and it begins with a full stop because it has
        // to end this sentence before starting its own.
        whenYouHave = "Saat kamu punya ";
        freeUpgradeSuffix = " poin potensi, kamu bisa meng-upgrade dengan gratis ";
        buyRecipesHint = ". Selain itu, kamu bisa membeli resep dari gurumu agar cepat belajar";
        hpLabel = "HP";
        kiLabel = "KI";
        attackLabel = "Serangan";
        armorLabel = "Armor";
        vitalityLabel = "Stamina";
        criticalLabel = "Critical";
        skillLevel = "Level";
        kiConsume = "Pemakaian KI: ";
        speedLabel = "Kecepatan";
        millisecond = "milidetik";
        maxLevelReached = "Level maksimum tercapai";
        nextLevelRequired = "Level berikut dibutuhkan ";
        potentialLabel = "potensi";
        notLearnt = "Belum dipelajari";
        require = "Butuh ";
        learn = "Pelajari";
        // The gains are part of the wording in these four texts: 20 for HP and KI, 1 for attack
        // and armor. Changing what a point really buys requires changing them here as well.
        gainHp = "untuk menambah 20 HP";
        gainMp = "untuk menambah 20 KI";
        gainPower = "untuk menambah 1 serangan";
        gainArmor = "untuk menambah 1 armor";

        // Chat, friends and clan
        message = "Pesan";
        messageTab = ["Pesan", ""];
        noMessage = "Tidak ada pesan";
        chat = "Chat";
        revenge = "Balas dendam";
        friend = "Teman";
        enemy = "Musuh";
        noFriend = "Tidak ada teman";
        // Here # is the key the player presses, and the next text gives the same hint for the c
        // key. It has to reach the screen unchanged, unlike the # in pickingHint.
        pressHashToChat = "Tekan # untuk chat";
        pressCToChat = "Tekan c untuk chat";
        donate = "Beri";
        receiveDonation = "Terima";
        online = "Online";
        offline = "Offline";
        makeFriend = "Berteman";
        chatPlayer = "Chat dengan pemain";
        chatWith = "Chat dengan";
        capsuleDonate = "Kapsul untuk clan";
        personalCapsule = "Kapsul pribadi";
        clanCapsule = "Kapsul clan";
        giveBean = "Beri kacang";
        receiveBean = "Terima kacang";
        requestBean = "Minta kacang";
        received = "Diterima";
        joinDate = "Tanggal bergabung";
        clanLeader = "Ketua clan";
        clanCoLeader = "Wakil ketua";
        powerPointsLabel = "Poin kekuatan";
        member = "Anggota";
        memberTab = ["Anggota", ""];
        clanChatTab = ["Chat", "clan"];
        leaveClanTab = ["Keluar", "clan"];
        createClanTab = ["Buat", "clan"];
        findClanTab = ["Cari", "clan"];
        // This caption and iconTab consist of one piece, so only index 0 exists, whereas the clan
        // tabs before them have indexes 0 and 1.
        sloganTab = ["Slogan"];
        iconTab = ["Ikon"];
        requestBeanTab = ["Minta", "kacang"];
        clanFounded = "Ulang tahun clan";
        clanList = "Daftar clan";
        create = "Buat";
        find = "Cari";
        leave = "Keluar";
        notInClan = "Belum punya clan";
        // Five rows of one message. From the second on they start with a space, so joining them
        // without a separator still reads correctly: "Kamu satu-satunya" + " anggota clan ini.".
        aloneInClan =
        [
            "Kamu satu-satunya",
            " anggota clan ini.",
            " Mungkin ada yang minta bergabung.",
            " Kamu bisa memilih pemain lain",
            " untuk diajak bergabung",
        ];
        enterClanName = "Masukkan nama clan";
        clanName = "Nama clan";
        clanChat = "Chat clan";
        enterNewClanName = "Buat clan baru";
        enterClanSlogan = "Masukkan slogan clan";
        // Stops before the clan name, as does leaveClanQuestion. Neither contains the question
        // mark, which has to be added after the name.
        joinClanQuestion = "Apakah kamu ingin bergabung dengan clan ";
        leaveClanQuestion = "Apakah kamu ingin keluar dari clan ";
        selectClanIcon = "Pilih ikon clan";
        requestJoin = "Minta gabung";
        viewClanMembers = "Lihat anggota clan";
        makeCoLeader = "Angkat\nwakil";
        makeLeader = "Angkat\nketua";
        dismiss = "Copot";
        kickMember = "Keluarkan anggota";
        pleaseEnterClanName = "Nama clan belum diisi";
        pleaseEnterClanSlogan = "Slogan clan belum diisi";
        clanNotFound = "Clan tidak ditemukan";
        findingClan = "Mencari clan";
        worldChatNoGems = "Gem kamu tidak cukup untuk chat dunia";
        // The price of 5 gems is typed into the text, so it must be kept equal to what is really
        // charged.
        worldChatCost = "Chat di saluran dunia (5 gem)";
        worldChannelTitle = "Saluran dunia (klik untuk chat)";
        tapToChat = " (klik untuk chat)";
        // Reads the same as selectToShow, so the caption alone does not tell the player what will
        // happen. The two hints that follow make the difference: one speaks of turning the channel
        // off, the other of turning it on.
        selectToHide = "Pilih";
        selectToShow = "Pilih";
        hideWorldChatHint = "Pilih untuk mematikan saluran dunia";
        showWorldChatHint = "Pilih untuk menyalakan saluran dunia";
        noEnemy = "Tidak ada musuh";
        goTo = "Pergi ke";

        // Quests, disciple, world and fights
        floorLevel = "lantai";
        luckyNumberResults = "Hasil nomor keberuntungan";
        discipleAttack = "Serang";
        discipleProtect = "Lindungi";
        discipleFollow = "Ikuti";
        status = "Status";
        discipleGoHome = "Pulang";
        // An action is identified by its position, not its wording: indexes 4 and 8 both read
        // "Undang ke clan", and a search by text would find only the first. New actions therefore
        // belong at the end, so that existing positions stay put.
        playerActions =
        [
            "Ajak duel",
            "Ajak latihan",
            "PK",
            "Tambah teman",
            "Undang ke clan",
            "Pulihkan",
            "Informasi",
            "Chat pribadi",
            "Undang ke clan",
            "Blokir undangan clan",
        ];
        outOfBeans = "Kacang Vitae habis. Panen lagi di pohonmu";
        alreadyInZone = "Kamu sudah di zona ini";
        // Holds two messages. Entries 0 to 2 wrap two values, whom to find and where: "Temukan " +
        // X + " di " + Y + " untuk menerima quest.". Entries 3 and 4 are the two rows shown when
        // no quest is left in this version.
        questDirections =
        [
            "Temukan ",
            " di ",
            " untuk menerima quest.",
            "Kamu telah menyelesaikan semua quest di versi ini",
            "harap menunggu versi yang akan datang.",
        ];
        // Choices after a defeat, told apart by position. The last one includes its price of 1 gem
        // on a second row, so a change of price has to be made in this text too.
        deathOptions =
        [
            "Pingsan",
            "Tunggu",
            "Pulang",
            "Bangkit sekarang\n(1 gem)",
        ];
        joinClassForQuest = "Setelah masuk kelas, kamu bisa menerima quest dari Kepala Guru";
        enterPlace = "Masuk";
        kill = "Kalahkan";
        killBoss = "Kalahkan boss";
        pkPointsPrefix = "PK Point kamu adalah ";
        attacksYouSuffix = " menyerangmu";
        youReceived = "Kamu menerima";
        zone = "Zona";
        map = "Peta";
        noMapForArea = "Tidak ada peta untuk area ini";
        questFlashingPoint = "Pergilah ke titik yang berkedip di peta untuk quest";
        beanTreeUpgrading = "Sedang di-upgrade";
        talk = "Bicara";
        miss = "Meleset";
        doubleTap = "Tekan dua kali";
        canHarvest = "Siap dipanen";
        // Ends with an open bracket, as does the variant for the # key. Whatever is appended, such
        // as a remaining time, has to bring the closing bracket.
        pressYToAccept = "Tekan Y untuk terima (";
        pressHashToAccept = "Tekan # untuk terima (";
        randomPlace = "Acak";
        hello = "Halo!";
        cannotWhileDying = "Kamu tidak bisa melakukan ini saat sekarat";
        hpKiFull = "HP dan KI penuh, tidak perlu memakai kacang";
        questPlace = "Tempat quest";
        noQuest = "Kamu tidak punya quest";
        completeReward = "Hadiah karena selesai ";
        achievementQuest = "Quest prestasi";
        equipment = "Perlengkapan";
        actionQuestion = "Kamu mau apa?";
        selectDestination = "Pilih tujuan";
        beanQuantity = "Jumlah";
        speedUp = "Naikkan kecepatan";
        goToFutureQuestion = "Pergi ke masa depan dengan 1 gem?";
        fusion = "Valmeld";
        // Confirms a step with lasting results, so a rewording should keep the three consequences:
        // the disciple is lost, the equipment is lost with him, and his power becomes the player's
        // potential.
        fusionForeverQuestion = "Apakah kamu yakin ingin menyatu selamanya dengan muridmu? Kamu akan kehilangan murid dan semua perlengkapannya, dan semua kekuatan murid akan menjadi potensimu.";
        fusionForever = "Valmeld selamanya";
        // The # marks where the price of one item belongs and has to be replaced before display; a
        // translation without it would show no price. Do the replacement on this text alone, since
        // in pressHashToChat and pressHashToAccept the same sign is a real key.
        pickingHint = "Sentuh sebanyak yang kamu mau, lalu centang hijau: tiap barang menjadi kejutan. Satu barang seharga # atau satu tiket.";
        luckyNumberWon = "Selamat, nomor keberuntunganmu menang";
    }
}
