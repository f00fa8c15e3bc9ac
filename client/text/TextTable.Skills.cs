/*
 * Supplies the wording for learning and upgrading skills, assigning them to keys and spending
 * potential points on attributes. Many entries are fragments, not sentences: a space at the start
 * or end marks where a name or number is to be joined on, so trimming a text would run words
 * together. Each fragment is picked separately on reading, so a sentence should be put together in
 * one go, or a change of language in between would mix two languages.
 */
namespace Vorlan;

public static partial class TextTable
{
    /// <summary>
    /// Index i stands for key i + 1, except that the last one, index 9, stands for key 0, as on a
    /// keyboard's number row. Index 0 gives "Add\nkey 1" and index 9 "Add\nkey 0".
    /// </summary>
    public static string[] skillKeyLabels => pick(skillKeyLabelsByLanguage);
    private static readonly string[][] skillKeyLabelsByLanguage =
    [
        ["Vào\nphím 1", "Vào\nphím 2", "Vào\nphím 3", "Vào\nphím 4", "Vào\nphím 5", "Vào\nphím 6", "Vào\nphím 7", "Vào\nphím 8", "Vào\nphím 9", "Vào\nphím 0"],
        ["Add\nkey 1", "Add\nkey 2", "Add\nkey 3", "Add\nkey 4", "Add\nkey 5", "Add\nkey 6", "Add\nkey 7", "Add\nkey 8", "Add\nkey 9", "Add\nkey 0"],
        ["Tambah\n1", "Tambah\n2", "Tambah\n3", "Tambah\n4", "Tambah\n5", "Tambah\n6", "Tambah\n7", "Tambah\n8", "Tambah\n9", "Tambah\n0"],
    ];
    /// <summary>
    /// Only indexes 0 to 4 carry a label, for keys 7 to 11, so the key is the index plus 7. The
    /// empty strings fill the row up to ten, the length of skillKeyLabels, so an index valid there
    /// is valid here too and yields an empty label.
    /// </summary>
    public static string[] skillKeyLabelsShort => pick(skillKeyLabelsShortByLanguage);
    private static readonly string[][] skillKeyLabelsShortByLanguage =
    [
        ["Vào\nphím 7", "Vào\nphím 8", "Vào\nphím 9", "Vào\nphím 10", "Vào\nphím 11", "", "", "", "", ""],
        ["Add\nkey 7", "Add\nkey 8", "Add\nkey 9", "Add\nkey 10", "Add\nkey 11", "", "", "", "", ""],
        ["Tambah\n7", "Tambah\n8", "Tambah\n9", "Tambah\n10", "Tambah\n11", "", "", "", "", ""],
    ];
    public static string attackSkillNoPoints => pick(
        "Chiêu đánh hiện tại của bạn chưa nâng cấp độ",
        "Your current attack skill didn't add points",
        "Teknik seranganmu tidak menambah point");
    public static string notEnoughKi => pick("Không đủ KI để sử dụng", "Not enough KI to use", "Tidak cukup KI");
    /// <summary>
    /// Ends in a space so that the name of what was learnt can follow directly.
    /// </summary>
    public static string youLearnt => pick("Bạn học được ", "You have learnt ", "Kamu telah mempelajari ");
    public static string rank => pick("Hạng", "Rank", "Peringkat");
    public static string activePointsLabel => pick("Năng động", "Active point", " Active point ");
    public static string notUpgraded => pick("Chưa nâng cấp", "Not upgraded", "Belum di-upgrade");
    public static string cannotUpgrade => pick("Không thể nâng cấp", "Can't upgrade", "Tidak bisa di-upgrade");
    public static string upgrade => pick("Nâng cấp", "Upgrade", "Upgrade");
    public static string addShortcut => pick("Gán ô\nphím tắt", "Add\nShort cut", "Tambah\npintasan");
    /// <summary>
    /// The line break falls inside the phrase and the space at the end leaves room for the slot:
    /// with 3 the English reads "Into", then "place 3" on the second line.
    /// </summary>
    public static string intoSlot => pick("Vào ô\nthứ ", "Into\nplace ", "di\ntempat ");
    public static string powerLabel => pick("Sức mạnh", "Power", "Kekuatan");
    public static string baseWord => pick("gốc", "Base", "dasar");
    /// <summary>
    /// Differs from need only in its small first letter, for use in the middle of a sentence;
    /// increaseLower and increase form the same kind of pair.
    /// </summary>
    public static string needLower => pick("cần", "need", "butuh");
    public static string need => pick("Cần", "Need", "Butuh");
    public static string whatToLearn => pick("Con muốn học gì?", "What do you want to learn?", "Kamu mau belajar apa?");
    /// <summary>
    /// Opens a sentence that upgradedTo continues: youUpgraded, a name, upgradedTo and a level give
    /// "You have just upgrade X to 3".
    /// </summary>
    public static string youUpgraded => pick("Bạn vừa nâng cấp ", "You have just upgrade ", "Kamu baru saja mengupgrade ");
    public static string upgradedTo => pick(" sang cấp ", " to ", " ke ");
    public static string potentialPtsShort => pick("tiềm năng để học", "potential pts", "poin potensi");
    public static string potentialPoints => pick("Điểm tiềm năng", "Potential points", "Poin potensi");
    public static string achievementPoints => pick("Điểm thành tích", "Achievement point", " Achievement point ");
    public static string increaseLower => pick("tăng", "increase", "tambah");
    public static string increase => pick("Tăng", "Increase", "Tambah");
    /// <summary>
    /// Goes before practiceMoreSuffix with the points at hand between them: with 50, the English
    /// starts "You only have 50 potential pts."
    /// </summary>
    public static string youOnlyHave => pick("Bạn chỉ có ", "You only have ", "Kamu hanya memiliki ");
    public static string practiceMoreSuffix => pick(
        " điểm tiềm năng. Hãy luyện tập thêm để có đủ ",
        " potential pts. Let's practice more to earn ",
        " potential points. Mari latihan lagi untuk mendapatkannya. ");
    /// <summary>
    /// Opens a question built from several parts: useQuestion, a cost, potentialToAdd, an amount
    /// and one of the five endings from forHpQuestion to forCriticalQuestion. With 1000 and 20 the
    /// English reads "Do you want to use 1000 potential pts to add 20 for HP?"
    /// </summary>
    public static string useQuestion => pick("Bạn có muốn dùng ", "Do you want to use ", "Apakah kamu ingin menggunakan ");
    public static string potentialToAdd => pick(" tiềm năng để tăng vào ", " potential pts to add ", " potential pts untuk ditambahkan ");
    public static string forHpQuestion => pick(" HP không?", " for HP?", " untuk HP?");
    public static string forKiQuestion => pick(" KI không?", " for KI?", " untuk KI?");
    public static string forAttackQuestion => pick(" sức đánh không?", " for attack?", " untuk serangan?");
    public static string forArmorQuestion => pick(" giáp không?", " for armor?", " untuk armor?");
    public static string forCriticalQuestion => pick(" chí mạng không?", " for critical?", " untuk critical?");
    /// <summary>
    /// Pairs with freeUpgradeSuffix around a number of points: with 500, "When you have 500
    /// potential points, you can upgrade for free ", after which a name can follow.
    /// </summary>
    public static string whenYouHave => pick("Khi có ", "When you have ", "Saat kamu punya ");
    public static string freeUpgradeSuffix => pick(
        " tiềm năng, bạn sẽ được nâng cấp miễn phí ",
        " potential points, you can upgrade for free ",
        " potential points, kamu bisa meng-upgrade dengan gratis ");
    /// <summary>
    /// Starts with the full stop that closes the sentence before it, so it can only be appended to
    /// a text that has no end mark yet.
    /// </summary>
    public static string buyRecipesHint => pick(
        ". Ngoài ra bạn có thể mua Bí Kíp từ thầy cô của bạn để học nhanh",
        ". Beside that, you can buy recipes at your teacher to learn quickly",
        ". Selain itu, kamu bisa membeli resep dari gurumu agar cepat belajar");
    public static string hpLabel => pick("HP", "HP", "HP");
    public static string kiLabel => pick("KI", "KI", "KI");
    public static string attackLabel => pick("Sức đánh", "Attack", "Serangan");
    public static string armorLabel => pick("Giáp", "Armor", "Armor");
    public static string vitalityLabel => pick("Thể lực", "Vitality", "Stamina");
    public static string criticalLabel => pick("Chí mạng", "Critical", "Critical");
    public static string skillLevel => pick("Cấp độ", "Level", "Level");
    /// <summary>
    /// Brings its own colon and space, whereas speedLabel is the bare word; code that treats both
    /// alike would double or lose the separator.
    /// </summary>
    public static string kiConsume => pick("KI tiêu hao: ", "KI consume: ", "Pemakaian KI: ");
    public static string speedLabel => pick("Tốc độ", "Speed", "Kecepatan");
    public static string millisecond => pick("miligiây", "millisecond", "milidetik");
    public static string maxLevelReached => pick("Đã đạt cấp tối đa", "Maximum level reached", "Level maksimum tercapai");
    public static string nextLevelRequired => pick("Cấp kế cần ", "Next level required ", "Level berikut dibutuhkan ");
    public static string potentialLabel => pick("tiềm năng", "potential", "potensi");
    public static string notLearnt => pick("Chưa học", "Not learnt", "Belum dipelajari");
    public static string require => pick("Để học cần ", "Require ", "Butuh ");
    public static string learn => pick("Học", "Learn", "Pelajari");
    /// <summary>
    /// The gain of 20 is part of the text, not a parameter. It has to agree with the amount really
    /// granted, and a change must be made in all three languages, as in gainMp and gainPower.
    /// </summary>
    public static string gainHp => pick("để tăng 20 HP gốc", "to gain 20 HP", "untuk menambah 20 HP");
    public static string gainMp => pick("để tăng 20 MP gốc", "to gain 20 MP", "untuk menambah 20 KI");
    public static string gainPower => pick("để tăng 1 sức mạnh gốc", "to gain 1 power point", "untuk menambah 1 poin kekuatan");
}
