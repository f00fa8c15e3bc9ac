/*
 * Covers the texts shown while choosing a server, connecting, logging in and downloading game
 * data, including the failures of those steps. As elsewhere in TextTable, a property passes its
 * Vietnamese, English and Indonesian versions to pick on each read. Several strings are openings
 * or endings of longer sentences, and their outer spaces separate them from the text a caller
 * inserts. The failure messages name different causes, so the choice between them tells the player
 * what to try next.
 */
namespace Vorlan;

public static partial class TextTable
{
    public static string continuePlaying => pick("Chơi tiếp", "Continue", "Lanjut");
    /// <summary>
    /// The Vietnamese version gives possible causes, a server that is off or a lost signal, while
    /// the others just ask to try again. noAnswer is the narrower case of a server that does not
    /// reply.
    /// </summary>
    public static string connectFailed => pick("Máy chủ tắt hoặc mất sóng", "Connect fail, please try again", "Koneksi gagal, harap coba kembali");
    public static string noAnswer => pick("Máy chủ không trả lời", "The server doesn't answer", "Server tidak menjawab");
    /// <summary>
    /// Suggests a full disk as a question, since a failed write can have other causes too.
    /// </summary>
    public static string cannotStore => pick(
        "Không thể lưu dữ liệu game. Có phải ổ đĩa đã đầy?",
        "The game can't store its data. Is the disk full?",
        "Data game tidak bisa disimpan. Apakah disk penuh?");
    public static string lowGraphics => pick("Cấu hình thấp", "Low graphics", "Grafis kurang");
    public static string highGraphics => pick("Cấu hình cao", "High graphics", "Grafik tinggi");
    /// <summary>
    /// Opening of a question that playedBeforeSuffix closes, with the server's name between them:
    /// "... account at server " + name + " before ?". The trailing space here and the leading space
    /// there are the only separators.
    /// </summary>
    public static string playedBeforeQuestion => pick(
        "Bạn đã từng chơi và có tài khoản Vorlan Online ở máy chủ ",
        "Did you already play and own a Vorlan Online's account at server ",
        "Apakah kamu telah bermain dan memiliki account pada server Vorlan Online sebelumnya? ");
    public static string playedBeforeSuffix => pick(" từ trước ?", " before ?", " sebelumnya?");
    public static string selectServer => pick("Chọn máy chủ", "Select server", "Pilih server");
    public static string connecting => pick("Đang kết nối", "Connecting", "Menyambung");
    public static string loggingIn => pick("Đang đăng nhập", "Logging", "Sedang masuk");
    /// <summary>
    /// Ends in a space in Vietnamese and English, so a progress value can follow directly.
    /// </summary>
    public static string loading => pick("Đang tải... ", "Loading... ", "Loading...");
    public static string downloading => pick("Đang tải ", "Downloading ", "Downloading ");
    /// <summary>
    /// Shorter than selectServer in Vietnamese only; the other two languages use the same text in
    /// both.
    /// </summary>
    public static string selectServerShort => pick("Chọn", "Select server", "Pilih server");
    public static string errorRestart => pick("Có lỗi xảy ra, xin vui lòng khởi động lại game.", "Error! please restart game.", "Error! Harap ulang kembali game.");
    public static string lostConnection => pick("Mất kết nối với máy chủ ", "Lost connection ", "Koneksi terputus ");
    /// <summary>
    /// Points the player to their own network connection, whereas connectFailed also allows for the
    /// server being down.
    /// </summary>
    public static string cannotConnect => pick(
        "Không thể kết nối, xin kiểm tra lại GPRS/3G/Wifi.",
        "Can not connect, please check your GPRS/3G/Wifi connection.",
        "Tidak bisa terhubung. Periksa koneksi GPRS/3G/Wifi kamu.");
    public static string updateCommand => pick("Cập nhật", "Update", "Perbarui");
    public static string server => pick("Máy chủ", "Server", "Server");
    public static string restartToUpdateData => pick("Xin khởi động lại game để cập nhật dữ liệu", "Please restart game to update data", "Harap ulangi game");
    public static string playGame => pick("Chơi game", "Play game", "Main game");
    public static string noAccount => pick("Chưa có tài khoản", "Not have account", "Belum punya akun");
    public static string downloadDataPrompt => pick("Vui lòng tải dữ liệu để chơi", "Please download data to play", "Harap download data untuk main");
    /// <summary>
    /// Has the same three texts as cancel but is a separate entry, so rewording one leaves the
    /// other unchanged.
    /// </summary>
    public static string cancelDownload => pick("Hủy", "Cancel", "Batal");
    public static string download => pick("Tải dữ liệu", "Download", "Download");
    public static string clearData => pick("Xóa dữ liệu", "Clear data", "Hapus data");
    /// <summary>
    /// Explains the cost before data is cleared: everything has to be downloaded again before play
    /// is possible. Show it ahead of the clearing, as a help for broken downloads rather than
    /// routine upkeep.
    /// </summary>
    public static string clearDataExplanation => pick(
        "Bạn cần xóa trong trường hợp có lỗi tải dữ liệu. Khi xóa xong, bạn phải tải lại toàn bộ để có thể chơi.",
        "When game have data errors, you should delete data. After delete data, you have to download data to play game.",
        "Kamu harus manghapus data ketika data game error. Setelah selesai manghapus, kamu harus download data lagi untuk bermain.");
    public static string newGame => pick("Chơi mới", "New game", "Game baru");
    public static string playAccount => pick("Chơi TK", "Play acc", "Account bermain");
}
