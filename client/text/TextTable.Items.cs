/*
 * Collects the texts for items, the chest, trading between players, the shop and consignment
 * sales, passed to pick in the order Vietnamese, English, Indonesian. Trade messages come in two
 * kinds: complete sentences, and suffixes that begin with a space and follow a player's name.
 * Captions with \n are laid out for narrow buttons, and their number of lines can differ by
 * language. The strings only report or ask; checking amounts, locks and ownership is left to the
 * code that shows them.
 */
namespace Vorlan;

public static partial class TextTable
{
    /// <summary>
    /// Warns that the sale pays out in Ruby, not Gem, and asks whether to go on. It has to come
    /// before the item is consigned, since the player decides on the strength of it.
    /// </summary>
    public static string consignRubyNotice => pick(
        "Khi bán thành công sẽ nhận lại Hồng Ngọc không phải Ngọc, bạn có muốn tiếp tục kí gửi?",
        "When selling successfully, you will receive Ruby non Gem. Do you want to continue consign?",
        "Jika terjual, kamu akan menerima Ruby, bukan Gem. Lanjutkan menitipkan?");
    /// <summary>
    /// In Vietnamese this reads the same as use, but English says "Equip" here and "Use" there, so
    /// the two entries are not interchangeable.
    /// </summary>
    public static string collectionEquip => pick("Sử dụng", "Equip", "Mengalati");
    public static string collectionUnlock => pick("Mở khóa", "Unlock", "Membuka kunci");
    /// <summary>
    /// Combining has three spoken lines: the spell, then either combineFailed or combineSucceeded.
    /// The result texts address the player as a child or "my dear", so they suit a speaking
    /// character better than a system message.
    /// </summary>
    public static string combineSpell => pick("Úm ba la xì bùa...", "Abracadabra...", "Abrakadabra...");
    public static string combineFailed => pick("Chúc con may mắn lần sau", "Better luck next time my dear", "Semoga lain kali lebih beruntung, Nak");
    public static string combineSucceeded => pick("Chúc mừng con nhé", "Congratulations my dear", "Selamat, Nak");
    public static string locked => pick("Đã khóa", "Locked", "Terkunci");
    public static string noLock => pick("Không khóa", "No lock", "Tidak terkunci");
    public static string chest => pick("Rương đồ", "Chest", "Peti");
    public static string receiveItem => pick("Item nhận", "Receive item", "Terima item");
    public static string item => pick("Item", "Item", "Item");
    public static string give => pick("Cho", "Give", "Beri");
    public static string receive => pick("Nhận", "Receive", "Terima");
    public static string receiveAll => pick("Nhận tất", "Receive All", "Terima semua");
    /// <summary>
    /// The three restriction texts end in \n, so the next line of an item description can be
    /// appended directly. A caller that adds its own break gets an empty line.
    /// </summary>
    public static string forEarthOnly => pick("Dành cho Trái Đất\n", "For Earth only\n", "Hanya untuk Bumi\n");
    public static string forVerdanOnly => pick("Dành cho Verdan\n", "For Verdanian Only\n", "Hanya untuk Verdan\n");
    public static string forKorvathOnly => pick("Dành cho Korvath\n", "For Korvath Only\n", "Hanya untuk Korvath\n");
    public static string expire => pick("Hạn dùng", "Expire", "Kedaluwarsa");
    /// <summary>
    /// Pairs with yourPower to set the requirement beside the player's own value. Neither has a
    /// colon or space at the end, so the caller adds the separator and the number.
    /// </summary>
    public static string powerRequired => pick("Sức mạnh yêu cầu", "Power required", "Power dibutuhkan");
    public static string yourPower => pick("Sức mạnh của bạn", "Your power", "Kekuatanmu");
    public static string used => pick("Đã dùng", "Used", "Terpakai");
    public static string slotWord => pick("ô", "place", "tempat");
    /// <summary>
    /// Breaks into two lines in Vietnamese only; the other languages match moveToChestOneLine.
    /// Where just one line fits, use that entry, and check the choice in Vietnamese, where the
    /// difference shows.
    /// </summary>
    public static string moveToChest => pick("Cất vào\nrương", "Move to chest", "Pindah ke peti");
    public static string moveToChestOneLine => pick("Cất vào rương", "Move to chest", "Pindah ke peti");
    public static string trade => pick("Giao dịch", "Trade", "Bertukar");
    /// <summary>
    /// Follows a player's name directly, the leading space being the separator: name + " didn't
    /// lock transaction". tradeNotLocked is the form without a name.
    /// </summary>
    public static string didNotLockSuffix => pick(" chưa khóa giao dịch", " didn't lock transaction", " Tidak mengunci transaksi");
    public static string tradeNotLocked => pick("Chưa khóa giao dịch", "Transaction is not locked", "Transaksi belum terkunci");
    /// <summary>
    /// Counterpart of didNotLockSuffix once that player has locked; tradeLocked says the same
    /// without naming anyone.
    /// </summary>
    public static string lockedSuffix => pick(" đã khóa giao dịch", " locked transaction", " Transaksi terkunci");
    public static string tradeLocked => pick("Đã khóa giao dịch", "Transaction is locked", "Transaksi sudah terkunci");
    public static string lockTrade => pick("Khóa giao dịch", "Lock transaction", "Kunci transaksi");
    public static string waitOpponentLock => pick("Chờ đối thủ khóa", "Wait opponent to lock transaction", "Tunggu lawan mengunci transaksi");
    /// <summary>
    /// Quotes the caption of done in each language: 'Xong', 'Done', 'Selesai'. If that caption is
    /// reworded, this text has to follow, or it will name a button that is not on screen.
    /// </summary>
    public static string pressDone => pick("Nhất nút 'Xong'", "Press 'Done'", "Tekan 'Selesai'");
    public static string throwAway => pick("Bỏ ra đất", "Throw", "Buang");
    public static string split => pick("Tách", "Split", "Pisahkan");
    public static string done => pick("Xong", "Done", "Selesai");
    public static string opponent => pick("Đối phương", "Opponent", "Lawan");
    public static string you => pick("Bạn", "You", "Kamu");
    public static string lockWord => pick("Khóa", "Lock", "Kunci");
    public static string tradeAmount => pick("Số tiền giao dịch", "Transaction amount", "Jumlah transaksi");
    public static string takeOut => pick("Lấy ra", "Get out", "Ambil");
    public static string moveOut => pick("Bỏ ra", "Move out", "Keluarkan");
    /// <summary>
    /// Three lines in all three languages, so the button needs that height whichever language is
    /// active.
    /// </summary>
    public static string useForDisciple => pick("Sử dụng\ncho\nđệ tử", "User for\ndisciple", "Pakai\nuntuk\nmurid");
    /// <summary>
    /// In Vietnamese, the withdraw, deposit and transfer captions call the money "xu", while
    /// goldWord says "vàng". A search for one word will not find the other.
    /// </summary>
    public static string withdrawGold => pick("Rút xu", "Withdrawn gold", "Tarik gold");
    public static string depositGold => pick("Cất xu", "Deposit gold", "Simpan gold");
    public static string transferGold => pick("Chuyển xu", "Transfer gold", "Kirim gold");
    public static string deposit => pick("Cất vào", "Deposit", "Simpan");
    public static string sell => pick("Bán", "Sale", "Jual");
    /// <summary>
    /// The break is in the Indonesian text only, so a caption that fits on one line in Vietnamese
    /// and English takes two there.
    /// </summary>
    public static string sellMany => pick("Bán nhiều", "Sale many", "Jual\nbanyak");
    public static string sellAll => pick("Bán hết", "Sell all", "Jual semua");
    public static string buy => pick("Mua", "Buy", "Beli");
    public static string buyMany => pick("Mua nhiều", "Buy many", "Borong");
    /// <summary>
    /// Asks for money within a trade; enterMoney is the same request without mentioning one.
    /// enterTradeQuantity and enterQuantity form the same pair for item counts.
    /// </summary>
    public static string enterTradeMoney => pick("Nhập số tiền muốn giao dịch", "Enter money to trade", "Masukkan uang untuk ditukar");
    public static string enterMoney => pick("Nhập số tiền", "Enter money", "Masukkan uang");
    /// <summary>
    /// Means that the entry itself is wrong. A valid amount the player cannot pay belongs to
    /// notEnoughMoney, so the entry has to be checked before it is compared with the balance.
    /// </summary>
    public static string wrongAmount => pick("Nhập sai số tiền, vui lòng nhập lại", "Enter wrong amount, please try again", "Jumlah salah, silakan coba lagi");
    public static string notEnoughMoney => pick("Bạn không đủ tiền, vui lòng nhập lại", "Not enough money, please try again", "Uang tidak cukup, silakan coba lagi");
    public static string enterTradeQuantity => pick("Nhập số lượng muốn giao dịch", "Enter quantity you want to trade", "Masukkan jumlah yang ingin ditukar");
    public static string enterQuantity => pick("Nhập số lượng", "Enter quantity", "Masukkan jumlah");
    public static string wrongQuantity => pick("Nhập sai số lượng, vui lòng nhập lại", "Enter wrong quantity, please try again", "Jumlah salah, silakan coba lagi");
    public static string alreadyHaveItem => pick("Đã có vật phẩm này", "You already have this item", "Kamu sudah punya item ini");
    /// <summary>
    /// Tells the player to unlock the item first. This is the lock on an item, not the trade lock
    /// of lockTrade, which both sides set to confirm their offer.
    /// </summary>
    public static string unlockBeforeTrade => pick(
        "Vui lòng mở khóa trước khi sử dụng vật phẩm để giao dịch",
        "Please unlock before trade this item",
        "Buka kunci item ini sebelum menukarnya");
    public static string selectItem => pick("Chọn vật phẩm", "Select item", "Pilih item");
    public static string whatToBuy => pick("Cậu muốn mua gì?", "What do you want to buy?", "Kamu mau beli apa?");
    /// <summary>
    /// Refers to "those items", so it makes sense only while the offered items are visible above
    /// the question.
    /// </summary>
    public static string confirmTrade => pick(
        "Bạn có chắc muốn giao dịch với những vật phẩm trên không ?",
        "Are you sure you want to trade with those items?",
        "Kamu yakin ingin menukar item-item itu?");
    public static string learnWith => pick("Học với", "Learn with", "Belajar dengan");
    public static string buyWith => pick("Mua bằng", "Buy with", "Bayar");
    /// <summary>
    /// Three lines in Vietnamese and English but one in Indonesian, as with useForTrade, so width
    /// and height both have to be allowed for.
    /// </summary>
    public static string useForCombine => pick("Sử dụng\nđể\nkết hợp", "Use\nfor\ncombine", "Gunakan untuk kombinasi");
    public static string useForTrade => pick("Sử dụng\nđể\ngiao dịch", "Use\nfor\ntrade", "Gunakan untuk bertukar");
    /// <summary>
    /// Needs the requesting player's name in front; it supplies the space and the closing question,
    /// which calls for an accept or decline answer.
    /// </summary>
    public static string tradeRequestSuffix => pick(
        " muốn giao dịch với bạn, bạn có đồng ý không ?",
        " want to trade with you, do you accept?",
        " ingin bertukar dengan kamu, terima?");
    public static string consign => pick("Kí gửi", "Consign", "Titip jual");
    /// <summary>
    /// The TwoLines entries are meant for narrow buttons, while consignByGold and consignByGem hold
    /// the Vietnamese and English wording without the break.
    /// </summary>
    public static string consignByGoldTwoLines => pick("Bán bằng\nvàng", "Consign by\ngold", "Titip dengan\ngold");
    public static string consignByGemTwoLines => pick("Bán bằng\nngọc", "Consign by\ngem", "Beri dengan gem");
    public static string consignByGold => pick("Bán bằng vàng", "Consign by gold", "Titip dengan gold");
    public static string consignByGem => pick("Bán bằng ngọc", "Consign by gem", "Serahkan dengan\ngem");
    public static string cancelConsign => pick("Hủy\nkí gửi", "Cancel\nconsign", "Batal\ntitip");
    /// <summary>
    /// One line in Vietnamese, two in English and Indonesian, so the line count cannot be taken
    /// from one language.
    /// </summary>
    public static string collectMoney => pick("Nhận tiền", "Get\nmoney", "Ambil\nuang");
    public static string selling => pick("Đang bán", "Selling", "Dijual");
    public static string sold => pick("Đã bán", "Sold", "Terjual");
    public static string upTop => pick("Up Top", "Up top", "Ke atas");
    /// <summary>
    /// Names the gesture for loading more entries at one end of a list; pullUpForMore serves the
    /// opposite direction. Swapping them would tell the player to drag the wrong way.
    /// </summary>
    public static string pullDownForMore => pick("Kéo xuống để cập nhật thêm", "Hold down to get more", "Tarik ke bawah untuk lebih banyak");
    public static string pullUpForMore => pick("Kéo lên để cập nhật thêm", "Hold up to get more", "Tarik ke atas untuk lebih banyak");
    public static string noItemsForSale => pick("Chưa có vật phẩm rao bán", "No items to buy", "Tidak ada item yang dijual");
    public static string confirmPickUp => pick(
        "Bạn có chắc muốn nhặt vật phẩm này không ?",
        "Are you sure you want to pick this item ?",
        "Yakin ingin memilih barang ini ?");
}
