/*
 * Supplies the texts for accounts, registration, SMS, passwords, top-ups and login in Vietnamese,
 * English and Indonesian. Reading a property passes the three versions to pick and returns its
 * result, so no chosen text is stored here. The order Vietnamese, English, Indonesian is the
 * contract: swapping two arguments still compiles but shows the wrong language. Multi-line hints
 * and tips follow the same order as rows of private tables, which a pick overload narrows to one
 * row. Nothing here checks input or sends messages; lengths and formats named in the texts have to
 * agree with the code that enforces them.
 */
namespace Vorlan;

public static partial class TextTable
{
    /// <summary>
    /// Names a daily limit without its amount and invites another try the next day, so a change to
    /// the limit needs no new text here.
    /// </summary>
    public static string gemsLimitToday => pick(
        "Hôm nay bạn đã nạp nhiều ngọc. Ngày mai hãy nạp tiếp nhé!",
        "You bought many gems today. Let's try again tomorrow!",
        "Hari ini kamu sudah membeli banyak gem. Coba lagi besok!");
    public static string buyGems => pick("Nạp Ngọc", "Buy more gems", "Beli gem lagi");
    /// <summary>
    /// The English text says "Security password" where this name says code. The protectPassword
    /// texts further down use "private password" instead, so a search for one wording misses the
    /// other group.
    /// </summary>
    public static string securityCode => pick("Mã bảo vệ", "Security password", "Kode keamanan");
    public static string enterSecurityCode => pick("Nhập mã bảo vệ", "Enter Security password", "Masukkan kode keamanan");
    /// <summary>
    /// The length 6 is written into each of the three strings, not inserted from a constant. A
    /// different code length means editing all three together with whatever code tests the length.
    /// </summary>
    public static string securityCodeSixDigits => pick("Mã bảo vệ phải có độ dài là 6 số.", "Security password must be 6 number.", "Kode keamanan harus 6 angka.");
    public static string registerToProtect => pick("Đăng kí để bảo vệ tài khoản", "Register to protect account", "Daftar untuk melindungi account");
    public static string registering => pick("Đang đăng ký", "Registering", "Mendaftar");
    /// <summary>
    /// By their wording, the SMS texts follow a sequence: sending, then sent and waiting for a
    /// confirming message, then delivered. Sent therefore does not yet mean success, and
    /// smsDelivered must not replace smsSentWaitConfirm.
    /// </summary>
    public static string smsSending => pick("Đang gửi tin nhắn..", "Sending message..", "Mengirim pesan..");
    public static string smsSentWaitConfirm => pick(
        "Đã gửi tin nhắn, xin chờ tin nhắn xác nhận.",
        "Sent message, please wait for confirmed message.",
        "Pesan terkirim, harap tunggu konfirmasi");
    /// <summary>
    /// The only one of the SMS failure texts that also tells the player what to do, namely check
    /// the phone balance and restart the game. smsCannotSend and smsFailed just state the failure,
    /// so they suit cases where that advice would mislead.
    /// </summary>
    public static string smsNotDelivered => pick(
        "Không thể gởi tin nhắn. Xin kiểm tra tiền và thử khởi động lại game.",
        "Message can not be delivered. Please check your account and restart game.",
        "Pesan tidak bisa dikirim. Harap periksa account anda dan mulai kembali game-nya");
    public static string smsDelivered => pick("Gửi tin nhắn thành công", "Message delivered", "Pesan terkirim");
    public static string smsCannotSend => pick("Không thể gửi tin nhắn", "Can not send message", "Pesan tidak bisa dikirim");
    public static string smsPredictionSent => pick(
        "Chúc mừng bạn đã gởi tin nhắn dự đoán thành công.",
        "Congratulation, you have just send predicted message successfully.",
        "Selamat, kamu baru saja berhasil mengirim pesan yang diprediksi.");
    public static string smsFailed => pick("Tin nhắn gửi không thành công.", "Message sending failed.", "Pengiriman pesan gagal.");
    /// <summary>
    /// Covers a wrong length only; protectPasswordDigitsOnly covers wrong characters. An entry such
    /// as "12a456" has the right length and would need the second text, so the two conditions have
    /// to be told apart before choosing one.
    /// </summary>
    public static string protectPasswordSixChars => pick(
        "Mật khẩu phải có độ dài là 6 ký tự.",
        "Password must be 6 characters length.",
        "Password harus sepanjang 6 karakter (huruf)");
    public static string protectPasswordDigitsOnly => pick(
        "Mật khẩu bảo vệ chỉ cho nhập số.",
        "Enter number for private password only.",
        "Masukkan nomor untuk password pribadi saja");
    public static string enterProtectPassword => pick("Nhập mật khẩu bảo vệ", "Enter private password", "Masukkan password pribadi");
    public static string changeAccount => pick("Đổi tài khoản", "Change account", "Pilih akun");
    /// <summary>
    /// One message for an input that accepts either an email or a phone number. It reports that
    /// nothing was entered, while invalidPhone and invalidEmail report an entry of the wrong form.
    /// </summary>
    public static string noEmailOrPhone => pick(
        "Bạn chưa nhập email hoặc số di động.",
        "You didn't enter you email or phone number.",
        "Email atau nomor HP tidak dimasukkan");
    public static string noPassword => pick("Bạn chưa nhập mật khẩu", "You didn't enter password", "Password tidak dimasukkan");
    /// <summary>
    /// The wording excludes 5 itself: a name of 5 characters is refused and one of 6 is the
    /// shortest accepted. A check that goes with this text has to treat length &lt;= 5 as too
    /// short.
    /// </summary>
    public static string accountNameTooShort => pick(
        "Tên tài khoản phải nhiều hơn 5 ký tự",
        "Account name must be longer than 5 character",
        "Nama account harus lebih panjang dari 5 karakter");
    /// <summary>
    /// Shows both accepted forms: a leading 0 with nine more digits (10 in all), or the country
    /// code 84 with nine more digits (11 in all). The samples are repeated in each language, so a
    /// change of format touches three strings.
    /// </summary>
    public static string invalidPhone => pick(
        "Số di động không hợp lệ. Xin nhập theo mẫu 0912345678 hoặc 84918765432",
        "Phone number is invalid. Please enter like these following form: 0912345678 or 84918765432",
        "Nomor HP tidak valid. Contoh: 0912345678 atau 84918765432");
    public static string invalidEmail => pick(
        "Email không hợp lệ. Xin nhập theo mẫu ten@mail.example hoặc ten@post.example",
        "Email is invalid. Please enter like these following form: ten@mail.example or ten@post.example",
        "Email tidak valid. Contoh: ten@mail.example atau ten@post.example");
    /// <summary>
    /// The \n breaks split the caption into three lines in each language, which keeps it narrow.
    /// Whatever draws it has to honour line breaks and leave height for three lines.
    /// </summary>
    public static string registerNewAccount => pick("Đăng ký\ntài khoản\nmới", "Register\nnew\naccount", "Daftar\nakun\nbaru");
    public static string selectServerCommand => pick("Chọn\nmáy chủ", "Select\nserver", "Pilih\nserver");
    public static string forgotPassword => pick("Quên M.khẩu", "Forget pwd", "Lupa pass\n");
    public static string password => pick("Mật khẩu", "Password", "Password");
    /// <summary>
    /// Returns one sentence cut into two display lines, so the entries have to be shown together
    /// and in order: entry 0, then entry 1.
    /// </summary>
    public static string[] noAccountHint => pick(noAccountHintByLanguage);
    /// <summary>
    /// Rows run Vietnamese, English, Indonesian, like the arguments of the plain texts, and each
    /// holds exactly two entries. A translation that needs a third line would also affect code that
    /// reads just entries 0 and 1.
    /// </summary>
    private static readonly string[][] noAccountHintByLanguage =
    [
        ["Chưa có tài khoản xin", "chọn menu đăng ký."],
        ["Didn't have account? Please", "choose register menu."],
        ["Belum punya akun? Silakan", "pilih menu daftar."],
    ];
    /// <summary>
    /// Asks whether to cancel the protection, so agreeing removes it and declining keeps it.
    /// Buttons labelled with the word for cancel would be ambiguous next to this question.
    /// </summary>
    public static string cancelProtectionQuestion => pick(
        "Bạn có muốn huỷ chức năng bảo vệ tài khoản không ?",
        "Do you want to cancel account protection function ?",
        "Apakah kamu ingin membatalkan fungsi perlindungan account");
    /// <summary>
    /// Ends with \n in all three languages, so text appended after it, such as the details to be
    /// checked, starts on a new line.
    /// </summary>
    public static string checkRecoveryInfo => pick(
        "Kiểm tra chính xác để lấy lại được tài khoản nếu sau này quên mật khẩu\n",
        "Please check your account information carefully to recover account, in case forgot password\n",
        "Periksa data akunmu dengan teliti agar akun bisa dipulihkan jika kamu lupa password\n");
    public static string phoneNumber => pick("Số di động", "Phone number", "Nomor HP");
    public static string email => pick("Địa chỉ mail", "Email", "Email");
    public static string accountShort => pick("TK", "Acc", "Acc");
    public static string passwordShort => pick("MK", "Pwd", "Pwd");
    /// <summary>
    /// Joins supportSite to the end of each version, so the address is kept in one place and the
    /// sentences must keep their trailing space. The arguments are evaluated before pick runs, so
    /// all three strings are complete whichever one is returned.
    /// </summary>
    public static string recoverPasswordHint => pick(
        "Để lấy lại mật khẩu, xin vui lòng vào website " + supportSite,
        "To recover password, please visit website " + supportSite,
        "Untuk memulihkan password, kunjungi situs web " + supportSite);
    public static string login => pick("Đăng nhập", "Log in", "Masuk");
    /// <summary>
    /// Only the Vietnamese version is shorter than login; the English and Indonesian texts are
    /// identical in both. A layout tested in those two languages will not show whether the right
    /// one of the pair was used.
    /// </summary>
    public static string loginShort => pick("Đ.Nhập", "Log in", "Masuk");
    public static string register => pick("Đăng ký", "Register", "Daftar");
    public static string websiteForum => pick("Website\ndiễn đàn", "Website\nforum", "Situs web\nforum");
    /// <summary>
    /// Returns the whole list of tips for one language, leaving the choice of a tip to the caller.
    /// Take the index range from the Length of the returned array, since the lists are not equally
    /// long.
    /// </summary>
    public static string[] loginTips => pick(loginTipsByLanguage);
    /// <summary>
    /// The rows hold 13 Vietnamese, 13 English and 17 Indonesian entries. Index 16 thus exists only
    /// in the last row, and an index kept from one language may be out of range, or mean another
    /// tip, after a switch. The readonly modifier protects the array reference, not the strings
    /// stored in it.
    /// </summary>
    private static readonly string[][] loginTipsByLanguage =
    [
        [
            "Đậu thần dùng để tăng KI và HP ngay lập tức",
            "Bạn chỉ mang theo người được 10 hạt đậu. Nếu muốn mang nhiều hơn, hãy xin từ bạn bè trong Bang",
            "Tất cả các sách kỹ năng đều có thể học miễn phí tại thầy cô của bạn, khi bạn có đủ điểm tiềm năng",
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
        ],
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
        ],
        [
            "Minta dari teman clanmu",
            "Semua skill bisa dipelajari dengan gratis di gurumu",
            "Jika kamu mempunya potential points yang cukup",
            "Kamu tidak bisa terbang atau menggunakan skill jika KI habis",
            "Serang monster dengan teman clan akan mendapatkan potential points lebih daripada latihan sendiri",
            "Berlatih bersama teman di zona yang tepat akan memberi potential points lebih daripada menyerang monster",
            "Saat diupgrade",
            "Vitae bean akan mengisi lebih banyak HP dan KI",
            "Log in setiap hari untuk mendapatkan Gem gratis",
            "Paha ayam akan mengisi HP dan KI sebanyak 100%. Tomat mengisi 100% KI. Wortel mengisi 100% HP.",
            "Pohon Vitae Bean akan berbuah secara berkala",
            "meskipun kamu offline",
            "Jika kamu tidak log in dalam 3 hari",
            "powermu akan menurun karena kemalasanmu",
            "Kekuatanmu akan berkurang saat menyerang monster",
            "tapi akan bertambah jika kamu berhenti",
            "Kehabisan Gem? Cari NPC Penjual kacang",
        ],
    ];
    /// <summary>
    /// Serial number and card code are two separate inputs, each with its own label and its own
    /// prompt (enterCardSerial, enterCardCode). Keep the pairs together, because mixing them would
    /// ask for the wrong number.
    /// </summary>
    public static string cardSerial => pick("Số seri", "Serial number", "Nomor seri");
    public static string cardCode => pick("Mã thẻ", "Card's code", "Kode kartu");
    public static string cardPayTitle => pick("Nạp thẻ điện thoại, thẻ game", "Pay by phone or game card", "Bayar dengan kartu telepon atau kartu game");
    public static string payCard => pick("Nạp thẻ", "Pay card", "Kartu bayar");
    public static string enterCardSerial => pick("Vui lòng nhập số serial", "Please enter serial number", "Harap masukkan nomor seri");
    public static string enterCardCode => pick("Vui lòng nhập mã code", "Please enter card's code", "Harap masukkan kode kartu");
    public static string remember => pick("Nhớ", "Remember", "Ingat");
    /// <summary>
    /// Warns that switching accounts loses the current one for good and asks for consent, so it has
    /// to be shown before the switch happens and needs a way to decline.
    /// </summary>
    public static string loseAccountWarning => pick(
        "Bạn sẽ mất tài khoản đang chơi và không thể khôi phục được nếu đổi tài khoản khác, bạn có đồng ý không ?",
        "You will lost your account forever if you change to another account,do you agree ?",
        "Kamu akan kehilangan account kamu selamanya jika kamu berganti ke account yang lain. Apakah kamu setuju?");
    /// <summary>
    /// Describes the order of entry: phone number or email first, then the password. If the form's
    /// fields are rearranged, this text has to change with them.
    /// </summary>
    public static string registerPrompt => pick(
        "Vui lòng nhập số điện thoại hoặc địa chỉ email,sau đó nhập mật khẩu để tạo tài khoản mới",
        "Please enter your number phone or email ,then enter your password to create new account",
        "Isi nomor HP atau email, lalu password, untuk membuat akun baru");
    /// <summary>
    /// A general message for incomplete forms. noEmailOrPhone and noPassword name the missing field
    /// and are more helpful when it is known.
    /// </summary>
    public static string fillAllFields => pick("Vui lòng nhập đủ thông tin", "Please enter complete information", "Masukkan informasi lengkap");
    public static string receiveGems => pick("Nhận ngọc", "Receive gem", "Terima gem");
}
