/*
 * Supplies the words for panel tabs, settings, auras, item trading and recharging in Vietnamese,
 * English and Indonesian. Each property is worked out again on every read: it hands its variants
 * to pick, which chooses by textLanguage, so a change made through setLanguage shows at the next
 * read, while a text that a caller has stored stays in the old language. Until setLanguage accepts
 * a language, textLanguage is 0 and the texts are Vietnamese. Single texts use the pick with three
 * arguments; lists lie in static tables that are built once and indexed by language number.
 */
namespace Vorlan;

public static partial class TextTable
{
    public static string deleteAccount => pick("Xóa tài khoản", "Delete account", "Delete account");
    public static string collectionBook => pick("Sổ sưu tầm", "Collection book", "Buku koleksi");
    public static string autoRevive => pick("Tự động hồi sinh", "Auto reborn", "Bangkit otomatis");
    public static string autoFunction => pick("Chức năng auto", "Auto function", "Fungsi otomatis");
    public static string disciple => pick("Đệ tử", "Disciple", "Murid");
    /// <summary>
    /// Vietnamese has the same words for analogOn, analogOff and analog, so there the label alone
    /// doesn't tell which way the switch goes; only English and Indonesian name the action.
    /// </summary>
    public static string analogOn => pick("Bàn phím ảo", "Turn on analog", "Nyalakan analog");
    public static string analogOff => pick("Bàn phím ảo", "Turn off analog", "Matikan analog");
    public static string analog => pick("Bàn phím ảo", "Analog", "Analog");
    /// <summary>
    /// Holds the same three texts as sound but is a member of its own, so a new wording has to be
    /// entered in both to keep them alike.
    /// </summary>
    public static string soundAlt => pick("Âm thanh", "Sound", "Swara");
    public static string sound => pick("Âm thanh", "Sound", "Swara");
    public static string account => pick("Tài khoản", "Account", "Account");
    public static string changeZone => pick("Đổi khu vực", "Change zone", "Ubah zona");
    public static string selectZone => pick("Chọn khu vực", "Select zone", "Pilih zona");
    /// <summary>
    /// Returns the table's own row, not a copy: a caller that writes into it changes the labels for
    /// later readers too.
    /// </summary>
    public static string[] characterTabs => pick(characterTabsByLanguage);
    /// <summary>
    /// Rows follow the language numbers 0, 1, 2, because pick uses textLanguage directly as the
    /// index. Within a row the position identifies the tab, so a tab must stand at the same place
    /// in all three: index 2 is "Tiềm năng", "Potential" and "Potensi".
    /// </summary>
    private static readonly string[][] characterTabsByLanguage =
    [
        ["Hành trang", "Kỹ năng", "Tiềm năng", "Thông tin", "Trang bị"],
        ["Inventory", "Skill", "Potential", "Info", "Equipment"],
        ["Tas", "Skill", "Potensi", "Info", "Perlengkapan"],
    ];
    public static string[][] mainTabs => pick(mainTabsByLanguage);
    /// <summary>
    /// Indexed by language, then tab, then line of the label. Each label has exactly two pieces,
    /// and a word that fits on one line gets an empty second piece, so code may read index 1 in any
    /// language: English tab 1 gives "Inven-" and "tory", Indonesian "Tas" and "".
    /// </summary>
    private static readonly string[][][] mainTabsByLanguage =
    [
        [["Nhiệm", "Vụ"], ["Hành", "Trang"], ["Kỹ", "Năng"], ["Chức", "Năng"]],
        [["Quest", ""], ["Inven-", "tory"], ["Skill", ""], ["Func-", "tion"]],
        [["Quest", ""], ["Tas", ""], ["Skill", ""], ["Fungsi", ""]],
    ];
    public static string[][] mainTabsWithClan => pick(mainTabsWithClanByLanguage);
    /// <summary>
    /// The clan tab is inserted at index 3, which moves the function tab from 3 in mainTabs to 4
    /// here. Code that selects a tab by number has to know which of the two lists is in use.
    /// </summary>
    private static readonly string[][][] mainTabsWithClanByLanguage =
    [
        [["Nhiệm", "Vụ"], ["Hành", "Trang"], ["Kỹ", "Năng"], ["Bang", "Hội"], ["Chức", "Năng"]],
        [["Quest", ""], ["Inven-", "tory"], ["Skill", ""], ["Clan", ""], ["Func-", "tion"]],
        [["Quest", ""], ["Tas", ""], ["Skill", ""], ["Clan", ""], ["Fungsi", ""]],
    ];
    public static string[][] discipleTabsWithInventory => pick(discipleTabsWithInventoryByLanguage);
    /// <summary>
    /// The first two tabs equal those of discipleTabs and the inventory comes last, so indexes 0
    /// and 1 mean the same in both lists.
    /// </summary>
    private static readonly string[][][] discipleTabsWithInventoryByLanguage =
    [
        [["Đệ", "Tử"], ["Trạng", "Thái"], ["Hành", "Trang"]],
        [["Dis-", "ciple"], ["Status", ""], ["Inven-", "tory"]],
        [["Murid", ""], ["Status", ""], ["Tas", ""]],
    ];
    public static string[][] discipleTabs => pick(discipleTabsByLanguage);
    private static readonly string[][][] discipleTabsByLanguage =
    [
        [["Đệ", "Tử"], ["Trạng", "Thái"]],
        [["Dis-", "ciple"], ["Status", ""]],
        [["Murid", ""], ["Status", ""]],
    ];
    /// <summary>
    /// Here the strings of a row are three separate tabs, each a whole label, unlike the two-piece
    /// labels of mainTabs.
    /// </summary>
    public static string[] mapQuestClanTabs => pick(mapQuestClanTabsByLanguage);
    private static readonly string[][] mapQuestClanTabsByLanguage = [["Bản đồ", "Nhiệm vụ", "Gia tộc"], ["Map", "Quest", "Clan"], ["Peta", "Quest", "Clan"]];
    public static string worldChat => pick("Chat thế giới", "World chat", "World chat");
    public static string changeFlag => pick("Đổi cờ", "Change Flag", "Ganti bendera");
    public static string bossNotice => pick("Boss", "Notification", "Pemberitahuan");
    public static string miniGame => pick("Mini game", "Who to Choose", "Siapa yang harus hipilih");
    public static string options => pick("Cấu hình", "Option", "Pilihan");
    public static string qualityHigh => pick("Cao", "High", "Tinggi");
    public static string qualityMedium => pick("Vừa", "Medium", "Sedang");
    public static string qualityLow => pick("Thấp", "Low", "Rendah");
    public static string raiseGraphics => pick("Tăng đồ họa (cho máy mạnh)", "Increase resolution (strong devices)", "Naikkan grafis (perangkat kuat)");
    public static string lowerGraphics => pick("Giảm đồ họa (cho máy yếu)", "Decrease resolution (weak devices)", "Turunkan grafis (perangkat lemah)");
    public static string serverNotice => pick("Thông báo từ máy chủ", "Server notice", "Kabar Server");
    public static string serverNoticeAlt => pick("Thông báo từ máy chủ", "Server notice", "Kabar Server");
    public static string bigScreen => pick("Màn hình lớn", "Big screen", "Layar besar");
    public static string smallScreen => pick("Màn hình nhỏ", "Small screen", "Layar kecil");
    public static string exitToResizeQuestion => pick(
        "Bạn có muốn thoát game để thay đổi cỡ màn hình không ?",
        "Do you want to exit game to change screen size?",
        "Keluar dari game untuk mengubah ukuran layar?");
    public static string specialAura => pick("Hào quang đặc biệt", "Special aura", "Aura khusus");
    public static string specialAuraAlt => pick("Hào quang đặc biệt", "Special aura", "Aura khusus");
    public static string powerAura => pick("Hào quang sức mạnh", "Power aura", "Aura daya");
    public static string powerAuraAlt => pick("Hào quang sức mạnh", "Power aura", "Aura daya");
    public static string hideAccessories => pick("Phụ kiện", "Hide accessories", "Sembunyikan aksesori");
    public static string showAccessories => pick("Hiện phụ kiện", "Show accessories", "Tampilkan aksesori");
    /// <summary>
    /// The two strings are the upper and lower piece of one tab's label, not two tabs. The type is
    /// the same as that of characterTabs, so only the content shows which reading applies.
    /// </summary>
    public static string[] chestTab => pick(chestTabByLanguage);
    private static readonly string[][] chestTabByLanguage = [["Rương", "Đồ"], ["Chest", ""], ["Peti", ""]];
    public static string[] inventoryTab => pick(inventoryTabByLanguage);
    private static readonly string[][] inventoryTabByLanguage = [["Hành", "Trang"], ["Inven-", "tory"], ["Tas", ""]];
    public static string[] combineTab => pick(combineTabByLanguage);
    private static readonly string[][] combineTabByLanguage = [["Kết", "hợp"], ["Combine", ""], ["Kom-", "binasi"]];
    public static string[] giveItemTab => pick(giveItemTabByLanguage);
    private static readonly string[][] giveItemTabByLanguage = [["Item", "cho"], ["Give", "item"], ["Beri", "item"]];
    public static string[] receiveItemTab => pick(receiveItemTabByLanguage);
    private static readonly string[][] receiveItemTabByLanguage = [["Item", "nhận"], ["Receive", "item"], ["Terima", "item"]];
    public static string recharge => pick("Nạp tiền", "Recharge", "Isi ulang");
    /// <summary>
    /// The quest condition is only worded here, not checked; if the required quest changes, all
    /// three texts have to be changed with it.
    /// </summary>
    public static string rechargeNeedsQuest => pick(
        "Bạn phải hoàn thành nhiệm vụ tìm ngọc 6 sao mới có thể nạp tiền",
        "You must finish the mission find 6 star Vorlan to recharge",
        "Kamu harus menyelesaikan misi mencari Vorlan bintang 6 untuk isi ulang");
}
