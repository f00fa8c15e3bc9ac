/*
 * Supplies the wording for messages, friends and enemies, clans, bean requests and the world
 * channel. Several notions exist twice, as a whole label for running text and as a ...Tab list
 * that breaks the same words into pieces for a narrow tab, so a renamed term has to be changed in
 * both. Nothing here looks at clan rank, gems or typed input: the caller decides which text
 * applies, and pick only settles the language. The lists are shared table rows, so callers should
 * treat them as read-only.
 */
namespace Vorlan;

public static partial class TextTable
{
    public static string message => pick("Tin nhắn", "Message", "Pesan");
    /// <summary>
    /// The same label as message, cut into pieces: "Tin nhắn" becomes "Tin" and "nhắn", while
    /// "Message" stays whole and is followed by an empty piece.
    /// </summary>
    public static string[] messageTab => pick(messageTabByLanguage);
    private static readonly string[][] messageTabByLanguage = [["Tin", "nhắn"], ["Message", ""], ["Pesan", ""]];
    public static string noMessage => pick("Không có tin nhắn", "No message", "Tidak ada pesan");
    public static string chat => pick("Chat", "Chat", "Chat");
    public static string revenge => pick("Trả thù", "Revenge", "Balas dendam");
    public static string friend => pick("Bạn bè", "Friend", "Teman");
    public static string enemy => pick("Kẻ thù", "Enemy", "Musuh");
    public static string noFriend => pick("Không có bạn bè", "No friend", "Tidak ada teman");
    public static string donate => pick("Cho", "Donate", "Beri");
    public static string receiveDonation => pick("Nhận", "Receive", "Terima");
    /// <summary>
    /// Vietnamese uses a phrase meaning that the player is online at the moment; the other two
    /// languages use the bare word, so the width of the label varies with the language.
    /// </summary>
    public static string online => pick("Đang online", "Online", "Online");
    public static string offline => pick("Đang offline", "Offline", "Offline");
    public static string makeFriend => pick("Kết bạn", "Make friend", "Berteman");
    public static string chatPlayer => pick("Chat player", "Chat player", "Chat dengan pemain");
    public static string chatWith => pick("Chat với", "Chat with", "Chat dengan");
    /// <summary>
    /// Names capsules given to the clan, as against personalCapsule for a player's own and
    /// clanCapsule for the clan's.
    /// </summary>
    public static string capsuleDonate => pick("Capsule cho bang", "Capsule Donate", "Kapsul untuk clan");
    public static string personalCapsule => pick("Capsule cá nhân", "Personal Capsule", "Kapsul pribadi");
    public static string clanCapsule => pick("Capsule bang", "Clan's Capsule", "Kapsul clan");
    public static string giveBean => pick("Cho đậu", "Give bean", "Beri kacang");
    public static string receiveBean => pick("Nhận đậu", "Receive bean", "Terima kacang");
    public static string requestBean => pick("Xin đậu", "Request bean", "Minta kacang");
    /// <summary>
    /// States that something has already been received, whereas receiveDonation and receiveBean
    /// name the action that is still to be done.
    /// </summary>
    public static string received => pick("Đã nhận", "Received", "Diterima");
    public static string joinDate => pick("Ngày gia nhập", "Join date", "Tanggal bergabung");
    public static string clanLeader => pick("Bang chủ", "Clan Leader", "Ketua clan");
    public static string clanCoLeader => pick("Phó bang", "Clan coleader", "Wakil ketua");
    public static string powerPointsLabel => pick("Điểm sức mạnh", "Power points", "Poin kekuatan");
    public static string member => pick("Thành viên", "Member", "Anggota");
    public static string[] memberTab => pick(memberTabByLanguage);
    private static readonly string[][] memberTabByLanguage = [["Thành", "viên"], ["Member", ""], ["Anggota", ""]];
    public static string[] clanChatTab => pick(clanChatTabByLanguage);
    private static readonly string[][] clanChatTabByLanguage = [["Chat", "bang"], ["Chat", "clan"], ["Chat", "clan"]];
    public static string[] leaveClanTab => pick(leaveClanTabByLanguage);
    /// <summary>
    /// Indonesian splits a single word with a hyphen, "Menin-" and "ggalkan", so joining the pieces
    /// with a space doesn't give back a proper word; leave has the unbroken term.
    /// </summary>
    private static readonly string[][] leaveClanTabByLanguage = [["Rời", "bang"], ["Leave", "clan"], ["Menin-", "ggalkan"]];
    public static string[] createClanTab => pick(createClanTabByLanguage);
    private static readonly string[][] createClanTabByLanguage = [["Lập", "bang"], ["Create", "clan"], ["Buat", "clan"]];
    public static string[] findClanTab => pick(findClanTabByLanguage);
    private static readonly string[][] findClanTabByLanguage = [["Tìm", "bang"], ["Find", "clan"], ["Cari", "clan"]];
    public static string[] sloganTab => pick(sloganTabByLanguage);
    /// <summary>
    /// The length of the row depends on the language: Vietnamese has two pieces, English and
    /// Indonesian have one and no empty second piece. Code that draws it has to go by Length, since
    /// index 1 exists only in Vietnamese. iconTabByLanguage is built the same way.
    /// </summary>
    private static readonly string[][] sloganTabByLanguage = [["Khẩu", "hiệu"], ["Slogan"], ["Slogan"]];
    public static string[] iconTab => pick(iconTabByLanguage);
    private static readonly string[][] iconTabByLanguage = [["Biểu", "tượng"], ["Icon"], ["Ikon"]];
    public static string[] requestBeanTab => pick(requestBeanTabByLanguage);
    private static readonly string[][] requestBeanTabByLanguage = [["Xin", "đậu"], ["Request", "bean"], ["Minta", "kacang"]];
    public static string clanFounded => pick("Ngày thành lập: ", "Clan birthday", "Ulang tahun clan");
    public static string clanList => pick("Danh sách bang", "Clan list", "Daftar clan");
    /// <summary>
    /// The short verbs create, find and leave match the first piece of createClanTab, findClanTab
    /// and leaveClanTab in Vietnamese and English.
    /// </summary>
    public static string create => pick("Lập", "Create", "Buat");
    public static string find => pick("Tìm", "Find", "Cari");
    public static string leave => pick("Rời", "Leave", "Keluar");
    public static string notInClan => pick("Chưa vào bang", "Not joint clan", "Belum punya clan");
    /// <summary>
    /// One message in five pieces. Each piece after the first begins with a space, so they can be
    /// drawn as five lines or joined without a separator: "You are the only one" and " member of
    /// this clan." give one sentence.
    /// </summary>
    public static string[] aloneInClan => pick(aloneInClanByLanguage);
    private static readonly string[][] aloneInClanByLanguage =
    [
        ["Hiện tại bang chỉ có", " 1 thành viên là bạn.", " Xin chờ có người xin vào.", " Bạn có thể chọn vào nhân vật", " khác để mời họ vào bang"],
        ["You are the only one", " member of this clan.", " Someone may request to join.", " You can select other players", " to invite them join clan"],
        ["Kamu satu-satunya", " anggota clan ini.", " Mungkin ada yang minta bergabung.", " Kamu bisa memilih pemain lain", " untuk diajak bergabung"],
    ];
    public static string enterClanName => pick("Nhập tên bang", "Enter clan's name", "Masukkan nama clan");
    public static string clanName => pick("Tên bang", "Clan's name", "Nama clan");
    public static string clanChat => pick("Chat bang", "Clan chat", "Chat clan");
    /// <summary>
    /// Asks for the name of a clan about to be created, while enterClanName asks for a clan's name
    /// in general.
    /// </summary>
    public static string enterNewClanName => pick("Nhập tên bang cần tạo", "Enter clan's name you want to create", "Buat clan baru");
    public static string enterClanSlogan => pick("Nhập khẩu hiệu bang", "Enter clan's slogan", "Masukkan slogan clan");
    /// <summary>
    /// Ends in a space so that the clan's name can be appended directly: with "X" the English reads
    /// "Do you want to join clan X".
    /// </summary>
    public static string joinClanQuestion => pick("Bạn có muốn xin vào bang ", "Do you want to join clan ", "Apakah kamu ingin bergabung dengan clan? ");
    public static string selectClanIcon => pick("Chọn biểu tượng bang", "Select clan's icon", "Pilih icon clan");
    public static string requestJoin => pick("Xin vào", "Request join", "Minta gabung");
    /// <summary>
    /// Vietnamese and English are broken over two lines, Indonesian is one line, so the height of
    /// the button text can't be taken as fixed. makeCoLeader and makeLeader have the break in all
    /// three languages.
    /// </summary>
    public static string viewClanMembers => pick("Xem thành\nviên", "View clan's\nmember", "Lihat anggota clan");
    public static string makeCoLeader => pick("Phong\nphó bang", "Order\ncoleader", "Angkat\nwakil");
    public static string makeLeader => pick("Phong\nchủ bang", "Order\nleader", "Angkat\nketua");
    public static string dismiss => pick("Cắt chức", "Dismiss", "Copot");
    public static string kickMember => pick("Loại thành viên", "Kick member", "Keluarkan anggota");
    /// <summary>
    /// Reminds the player that the name is still empty; the check itself is up to the caller.
    /// pleaseEnterClanSlogan does the same for the slogan.
    /// </summary>
    public static string pleaseEnterClanName => pick("Bạn hãy nhập tên bang", "Please enter clan's name", "Nama clan belum diisi");
    public static string pleaseEnterClanSlogan => pick("Bạn hãy nhập khẩu hiệu bang", "Please enter clan's slogan", "Slogan clan belum diisi");
    public static string clanNotFound => pick("Không tìm thấy bang", "Can not find clan", "Clan tidak ditemukan");
    /// <summary>
    /// Describes a search still in progress, whereas clanNotFound reports its outcome, so the one
    /// should give way to the other.
    /// </summary>
    public static string findingClan => pick("Đang tìm bang", "Finding clan", "Mencari clan");
    public static string worldChatNoGems => pick(
        "Bạn không đủ ngọc để chat kênh thế giới",
        "You don't have enough gem to chat on world channel",
        "Gem kamu tidak cukup untuk chat dunia");
    /// <summary>
    /// The price of 5 gems is written into each of the three texts, so it doesn't follow a price
    /// that is changed elsewhere. worldChatNoGems names no amount and stays valid.
    /// </summary>
    public static string worldChatCost => pick("Chat kênh thế giới (5 ngọc)", "Chat on world channel (5 gems)", "Chat di saluran dunia (5 gem)");
    /// <summary>
    /// Has the same words as selectToShow in every language; whether selecting hides or shows the
    /// world channel is told only by hideWorldChatHint and showWorldChatHint.
    /// </summary>
    public static string selectToHide => pick("Chọn", "Select", "Pilih");
    public static string selectToShow => pick("Chọn", "Select", "Pilih");
    public static string hideWorldChatHint => pick("Chọn để ẩn chat thế giới", "Select to disable world channel", "Pilih untuk mematikan saluran dunia");
    public static string showWorldChatHint => pick("Chọn để hiện chat thế giới", "Select to enable world channel", "Pilih untuk menyalakan saluran dunia");
    public static string noEnemy => pick("Không có kẻ thù", "No enemy", "Tidak ada musuh");
    /// <summary>
    /// Only the Vietnamese text contains a line break, with a space left before it; the others are
    /// a single line.
    /// </summary>
    public static string goTo => pick("Dịch \nchuyển tới", "Go to", "Pergi ke");
}
