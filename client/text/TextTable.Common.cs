/*
 * Holds the short words used across the client: button captions, currency names, time units and
 * number suffixes, each passed to pick as Vietnamese, English, Indonesian. Many are fragments that
 * callers join with numbers or names, so the spaces at their edges, or the lack of them, are part
 * of the contract. Some entries share a text in one language but differ in another, so equal
 * wording is no reason to merge them.
 */
namespace Vorlan;

public static partial class TextTable
{
    public static string notEnough => pick("Bạn không đủ", "Not enough", "Tidak cukup");
    public static string functionInMaintenance => pick("Chức năng tạm dừng để bảo trì", "Function in maintenance.", "Fitur ini sedang diperbaiki.");
    public static string wait => pick("Chờ", "Wait", "Tunggu");
    public static string pleaseWait => pick("Xin chờ", "Please wait", "Harap tunggu");
    /// <summary>
    /// Stands for 10^9. The Indonesian "M" is short for miliar, so it means billion and must not be
    /// read as million; 2 billion is "2 M" there and "2 bil" in English.
    /// </summary>
    public static string billionSuffix => pick("Tỉ", "bil", "M");
    /// <summary>
    /// Stands for 10^6: "Tr" for triệu, "mil", and "jt" for juta.
    /// </summary>
    public static string millionSuffix => pick("Tr", "mil", "jt");
    public static string menu => pick("Menu", "Menu", "Menu");
    public static string close => pick("Đóng", "Close", "Tutup");
    public static string on => pick("Bật", "On", "Nyala");
    public static string off => pick("Tắt", "Off", "Mati");
    public static string enable => pick("Kích hoạt", "Enable", "Aktifkan");
    public static string clear => pick("Xóa", "Clear", "Hapus");
    public static string view => pick("Xem", "View", "Lihat");
    /// <summary>
    /// Shares its English and Indonesian texts with continuePlaying, but the Vietnamese differs:
    /// this one says continue, the other continue playing.
    /// </summary>
    public static string continueReading => pick("Tiếp tục", "Continue", "Lanjut");
    public static string next => pick("Tiếp theo", "Next", "Berikutnya");
    public static string use => pick("Sử dụng", "Use", "Pakai");
    public static string sort => pick("Sắp xếp", "Sort", "Urutkan");
    public static string yes => pick("Có", "Yes", "Ya");
    public static string no => pick("Không", "No", "Tidak");
    public static string exitCommand => pick("Thoát", "Exit", "Keluar");
    public static string ok => pick("OK", "OK", "OK");
    public static string retry => pick("Thử lại", "Retry", "Coba lagi");
    public static string uncheck => pick("Bỏ", "Uncheck", "Batalkan");
    public static string accept => pick("Đồng ý", "Accept", "Terima");
    public static string cancel => pick("Hủy", "Cancel", "Batal");
    public static string select => pick("Chọn", "Select", "Pilih");
    public static string openLink => pick("Mở link", "Open link", "Buka tautan");
    public static string quitQuestion => pick("Bạn có muốn thoát game không?", "Do you want to quit?", "Kamu ingin keluar?");
    /// <summary>
    /// The Vietnamese text is the same as that of close, while English and Indonesian distinguish
    /// the two. Using one for the other looks right in Vietnamese only.
    /// </summary>
    public static string back => pick("Đóng", "Back", "Kembali");
    public static string goldWord => pick("vàng", "gold", "gold");
    public static string gemWord => pick("ngọc", "gem", "gem");
    public static string rubyWord => pick("hồng ngọc", "ruby", "ruby");
    /// <summary>
    /// The time units carry no spaces and have a single form for all numbers. A caller supplies the
    /// separators, as in 5 + " " + minute + " " + ago, which gives "5 phút trước" in Vietnamese.
    /// </summary>
    public static string month => pick("tháng", "month", "bulan");
    public static string week => pick("tuần", "week", "minggu");
    public static string day => pick("ngày", "day", "hari");
    public static string hour => pick("giờ", "hour", "jam");
    public static string second => pick("giây", "second", "detik");
    public static string minute => pick("phút", "minute", "menit");
    /// <summary>Stands right behind the number.</summary>
    public static string minuteShort => pick("ph", "m", "m");
    public static string forever => pick("vĩnh viễn", "forever", "selamanya");
    /// <summary>
    /// Begins with a space, unlike the unit words above, so it is appended directly to the number:
    /// 3 followed by this gives "3 lần". Adding another space would double the gap.
    /// </summary>
    public static string timesSuffix => pick(" lần", " time", " kali");
    public static string levelLabel => pick("Cấp", "Level", "Level");
    public static string ago => pick("trước", "ago", "yang lalu");
    public static string free => pick("Miễn phí", "Free", "Gratis");
    /// <summary>
    /// First line of a two-line label. Vietnamese needs both lines for its two words, "Miễn" and
    /// "phí"; the English and Indonesian words are already complete here.
    /// </summary>
    public static string freeLine1 => pick("Miễn", "Free", "Gratis");
    public static string freeLine2 => pick("phí", "", "");
    public static string page => pick("Trang", "Page", "Halaman");
    public static string remain => pick("Còn lại", "Remain", "Sisa");
}
