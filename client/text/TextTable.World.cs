/*
 * Supplies the wording for moving through the world: quests, zones and maps, actions on other
 * players, death, beans, the disciple's orders and fusion. Besides whole sentences there are
 * openings and endings that need a name or number joined on, and lists whose positions carry the
 * meaning. The position in such a list is the only link between a label and what the caller does
 * with it, so entries must not be reordered in one language alone. Prices in gems are plain words
 * here and charge nothing.
 */
namespace Vorlan;

public static partial class TextTable
{
    public static string floorLevel => pick("tầng", "level", "lantai");
    public static string luckyNumberResults => pick("Con số may mắn", "Results lucky number", "Hasil angka keberuntungan");
    /// <summary>
    /// One of four orders for the disciple, with discipleProtect, discipleFollow and
    /// discipleGoHome. They are separate members, so their order in a menu is settled by the
    /// caller.
    /// </summary>
    public static string discipleAttack => pick("Tấn công", "Attack", "Serang");
    public static string discipleProtect => pick("Bảo vệ", "Protect", "Lindungi");
    public static string discipleFollow => pick("Đi theo", "Follow", "Ikuti");
    /// <summary>
    /// The unbroken form of the label that discipleTabs splits as "Trạng" and "Thái".
    /// </summary>
    public static string status => pick("Trạng thái", "Status", "Status");
    public static string discipleGoHome => pick("Về nhà", "Go home", "Pulang");
    /// <summary>
    /// Ten labels whose index identifies the action, so a new one belongs at the end of all three
    /// rows; inserted earlier, it would shift the later actions. Indexes 4 and 8 are two different
    /// invitations: Vietnamese names two kinds of group, while the English "Invite clan" and
    /// "Invite to clan" look almost alike.
    /// </summary>
    public static string[] playerActions => pick(playerActionsByLanguage);
    private static readonly string[][] playerActionsByLanguage =
    [
        ["Thách đấu", "Luyện tập", "Cừu sát", "Kết bạn", "Mời vào bang", "Phục hồi", "Xem thông tin", "Chat riêng", "Mời vào tộc", "Chặn xin vào tộc"],
        ["Challenge", "Practice", "PK", "Add friend", "Invite clan", "Recover", "Information", "Private chat", "Invite to clan", "Block invite to clan"],
        ["Tantangan", "Praktek", "PK", "Tambah teman", "Undang clan", "Pulihkan", "Informasi", "Chat pribadi", "Undang ke clan", "Blokir undangan clan"],
    ];
    public static string outOfBeans => pick(
        "Đã hết đậu Vitae. Cậu hãy về thu hoạch thêm",
        "Out of Vitae Bean. Come back and harvest more",
        "Vitae Bean habis. Datang kembali untuk mengambil lagi");
    public static string alreadyInZone => pick("Bạn đang ở khu vực này", "You are already in this zone", "Kamu sudah di daerah ini");
    /// <summary>
    /// The first three pieces enclose two values: who to find goes between 0 and 1, the place
    /// between 1 and 2. With "A" and "B" the English reads "Find A at B to receive quest." From
    /// index 3 on comes separate wording, for a player who has completed all quests.
    /// </summary>
    public static string[] questDirections => pick(questDirectionsByLanguage);
    private static readonly string[][] questDirectionsByLanguage =
    [
        ["Hãy đi tìm ", " ở ", " để nhận nhiệm vụ.", "Bạn đã hoàn thành hết nhiệm vụ phiên bản này, vui lòng chờ cho đến khi ra phiên bản tiếp theo."],
        ["Find ", " at ", " to receive quest.", "You now complete all quests of this version, please wait for upcoming version."],
        ["Fenemukan ", " di ", " untuk menerima quest.", "Kamu telah menyelesaikan semua quest di versi ini", "harap menunggu versi yang akan datang."],
    ];
    /// <summary>
    /// Index 0 names the state the player is in, and indexes 1 to 3 are the choices: wait, go home,
    /// revive at once. The line breaks differ between languages, and the price of 1 gem is part of
    /// the last label.
    /// </summary>
    public static string[] deathOptions => pick(deathOptionsByLanguage);
    private static readonly string[][] deathOptionsByLanguage =
    [
        ["Kiệt sức", "Chờ", "Về nhà", "Hồi sinh\nngay\n(1 ngọc)"],
        ["Exhausted", "Wait", "Return\nhome", "Revive\nnow\n(1 gem)"],
        ["Darah habis", "Tunggu", "Kembali ke rumah", "Revive sekarang\n(1 gem)"],
    ];
    public static string joinClassForQuest => pick(
        "Sau khi gia nhập vào lớp học, thì có thể nhận nhiệm vụ từ hiệu trưởng",
        "After join class, you can receive quest from Head Master",
        "Setelah masuk kelas, kamu bisa menerima quest dari Kepala Guru");
    public static string enterPlace => pick("Đi vào", "Enter", "Enter");
    public static string kill => pick("Tiêu diệt", "Kill", "Kalahkan");
    public static string killBoss => pick("Bắt tà thú", "Kill boss", "Kalahkan boss");
    /// <summary>
    /// Ends in a space for the number of points that follows.
    /// </summary>
    public static string pkPointsPrefix => pick("Điểm hiếu chiến của bạn hiện tại là ", "You PK point is ", "PK Point kamu adalah ");
    /// <summary>
    /// Begins with a space because the other player's name goes in front: "X" gives "X attacks
    /// you".
    /// </summary>
    public static string attacksYouSuffix => pick(" bắt đầu cừu sát bạn", " attacks you", " menyerangmu");
    /// <summary>
    /// Has no space at the end, unlike youLearnt, so code that adds an item's name to it must
    /// supply the separator itself.
    /// </summary>
    public static string youReceived => pick("Bạn nhận được", "You have received", "Kamu menerima");
    public static string zone => pick("Khu vực", "Zone", "Zona");
    public static string map => pick("Bản đồ", "Map", "Peta");
    public static string noMapForArea => pick("Chưa có bản đồ cho khu vực này", "Have no map for this area", "Tidak ada peta untuk area ini");
    public static string questFlashingPoint => pick(
        "Hãy đến vị trí chớp nháy trên bản đồ để làm nhiệm vụ",
        "Go to the flashing point on the map for quest",
        "Pergilah ke titik yang berkedip di peta untuk quest");
    public static string beanTreeUpgrading => pick("Đang nâng cấp", "Upgrading", "Sedang mengupgrade");
    public static string talk => pick("Nói chuyện", "Chat", "Chat");
    public static string miss => pick("Hụt", "Miss", "Meleset");
    public static string doubleTap => pick("Nhấn 2 lần", "Double Tap", "Tekan dua kali");
    public static string canHarvest => pick("Có thể thu hoạch", "Can harvest", "Bisa memanen");
    /// <summary>
    /// Leaves a bracket open: the caller has to add the content and the closing bracket, so with 30
    /// the English becomes "Press Y to accept (30)". pressHashToAccept works the same way for the #
    /// key.
    /// </summary>
    public static string pressYToAccept => pick("Nhấn Y để đồng ý (", "Press Y to accept (", "Tekan Y untuk terima (");
    public static string pressHashToAccept => pick("Nhấn # để đồng ý (", "Press # to accept (", "Tekan # untuk terima (");
    public static string randomPlace => pick("Bất kì", "Random", "Acak");
    public static string hello => pick("Xin chào!", "Hello!", "Halo!");
    public static string cannotWhileDying => pick(
        "Không thể thực hiện khi đang kiệt sức",
        "You can not perform this action when dying",
        "Kamu tidak bisa melakukan ini saat sekarat");
    /// <summary>
    /// Fits only when both HP and KI are full; if either is lower, the sentence would be untrue.
    /// </summary>
    public static string hpKiFull => pick(
        "HP và KI đã đầy, không cần dùng đậu Vitae",
        "HP and KI are full, no need to use bean",
        "HP dan KI penuh, tidak perlu memakai kacang");
    public static string questPlace => pick("Địa điểm nhiệm vụ", "Quest place", "Tempat quest");
    public static string noQuest => pick("Không có nhiệm vụ", "You don't have quest", "Kamu tidak punya quest");
    /// <summary>
    /// The reward is appended after the space at the end: "Complete, reward " and 100 give
    /// "Complete, reward 100".
    /// </summary>
    public static string completeReward => pick("Hoàn thành, thưởng ", "Complete, reward ", "Hadiah karena selesai ");
    public static string achievementQuest => pick("Nhiệm vụ thành tích", "Achievement quest", "Quest prestasi");
    public static string equipment => pick("Trang bị", "Equipment", "Perlengkapan");
    public static string actionQuestion => pick("Bạn muốn làm gì", "What do you want to do", "Kamu mau apa?");
    public static string selectDestination => pick("Chọn nơi muốn đến", "Select your destination", "Pilih tujuan");
    public static string beanQuantity => pick("Số lượng", "Quaintly", "Jumlah");
    public static string speedUp => pick("Tăng tốc", "Speed up", "Naikkan kecepatan");
    /// <summary>
    /// The price of 1 gem is fixed in all three texts and has to be changed together with the real
    /// cost.
    /// </summary>
    public static string goToFutureQuestion => pick(
        "Bạn có đến tương lai ngay bây giờ với giá 1 ngọc không ?",
        "Do you want go to future now with 1 gem ?",
        "Apakah kamu ingin ke masa depan dengan 1 gem?");
    public static string fusion => pick("Hợp thể", "Valmeld", "Valmeld");
    /// <summary>
    /// Spells out what can't be undone: the disciple and the equipment it wears are lost, and its
    /// power becomes the player's potential. If the effect of the permanent fusion changes, this
    /// warning must change in all three languages, since the player agrees on the strength of it.
    /// </summary>
    public static string fusionForeverQuestion => pick(
        "Bạn có chắc muốn kết hợp vĩnh viễn với đệ tử của mình không? Bạn sẽ mất đệ tử và toàn bộ trang bị đệ tử đang mặc, toàn bộ sức mạnh của đệ tử sẽ chuyển thành tiềm năng của bạn",
        "Are you sure you fusion forever with your disciple? You will lost your disciple and all disciple's equip, all disciple's power will convert to your potential.",
        "Apakah kamu yakin ingin menyatu selamanya dengan muridmu? Kamu akan kehilangan murid dan semua perlengkapannya, dan semua kekuatan murid akan menjadi potensimu.");
    public static string fusionForever => pick("Hợp thể vĩnh viễn", "Valmeld forever", "Valmeld selamanya");
    public static string luckyNumberWon => pick(
        "Xin chúc mừng, bạn đã giành được giải thưởng Con số may mắn",
        "Congratulations, you have won lucky number",
        "Selamat, nomor keberuntunganmu menang");
}
