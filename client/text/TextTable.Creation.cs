/*
 * Provides the texts of character creation: name errors, field labels, and the names of races and
 * hairstyles. Race and hairstyle names are chosen in two steps: SystemUtils.buildVariant selects
 * the normal or the dragon table, then pick selects the language row. Both tables of a pair have
 * the same shape, so code that indexes the result works in either variant, and a new race or style
 * has to be added to both in every language.
 */
namespace Vorlan;

public static partial class TextTable
{
    public static string gameTitle => pick("Vorlan", "Vorlan", "Vorlan");
    public static string character => pick("Nhân vật", "Character", "Karakter");
    public static string accountServer => pick("Tài khoản máy chủ", "Account server", "Akun server");
    public static string charNameMissing => pick("Bạn chưa nhập tên nhân vật", "You didn't enter character name", "Nama karakter tidak dimasukkan");
    public static string charNameTooShort => pick("Tên nhân vật quá ngắn", "Character name can not too short", "Nama karakter terlalu pendek");
    /// <summary>
    /// The limit is inclusive: 15 characters are accepted and 16 are too many. The number is part
    /// of each string, so it has to be changed along with the length check.
    /// </summary>
    public static string charNameTooLong => pick(
        "Tên nhân vật không được quá 15 kí tự",
        "Character name can not longer than 15 characters",
        "Nama karakter tidak bisa lebih dari 15 huruf");
    public static string charNameMustChange => pick("Nhân vật cần đổi tên", "Character need to change name", "Karakter harus berganti nama");
    public static string charNameLabel => pick("Tên nhân vật", "Character name", "Nama karakter");
    public static string planet => pick("Hành tinh", "Planet", "Planet");
    /// <summary>
    /// Labels addressed by position: entry 1 introduces the people or planet, entry 2 the hair.
    /// They bring their own colon, so callers add none.
    /// </summary>
    public static string[] charPartLabels => pick(charPartLabelsByLanguage);
    private static readonly string[][] charPartLabelsByLanguage = [["", "Dân tộc: ", "Tóc: "], ["", "People: ", "Hair: "], ["", "Planit:", "Rambut:"]];
    /// <summary>
    /// The variant is compared on each read, before the language is applied. In English, entry 1 is
    /// "Verdanian" normally and "Green dragon" when buildVariant equals dragonVariant.
    /// </summary>
    public static string[] raceNames => pick(SystemUtils.buildVariant == dragonVariant ? dragonRaceNamesByLanguage : raceNamesByLanguage);
    private static readonly string[][] raceNamesByLanguage = [["Trái đất", "Verdan", "Korvath"], ["Earth", "Verdanian", "Korvath"], ["Earth", "Verdanian", "Korvath"]];
    /// <summary>
    /// The Indonesian row equals the one in raceNamesByLanguage, so the variant makes no visible
    /// difference in that language.
    /// </summary>
    private static readonly string[][] dragonRaceNamesByLanguage =
    [
        ["Rồng đất", "Rồng xanh", "Rồng đỏ"],
        ["Earth dragon", "Green dragon", "Red dragon"],
        ["Earth", "Verdanian", "Korvath"],
    ];
    public static string newCharacter => pick("Tạo mới", "New character", "Karakter baru");
    /// <summary>
    /// Removes the language level and returns [group][style]. In English, [2][0] is "Swept" from
    /// the normal table and "Swept up" from the dragon table.
    /// </summary>
    public static string[][] hairStyleNames => pick(SystemUtils.buildVariant == dragonVariant ? dragonHairStyleNamesByLanguage : hairStyleNamesByLanguage);
    /// <summary>
    /// Indexed as [language][group][style], with three entries at each level. The position
    /// identifies a style, so reordering names within a group would attach them to different
    /// hairstyles.
    /// </summary>
    private static readonly string[][][] hairStyleNamesByLanguage =
    [
        [["Búi nơ", "Hai bím", "Buộc băng"], ["Hoa nở", "Nụ khép", "Lá rủ"], ["Hất sau", "Sống cao", "Xếp chồng"]],
        [["Bun", "Braids", "Band"], ["Bloom", "Bud", "Leaves"], ["Swept", "Ridge", "Stacked"]],
        [["Cepol", "Kepang", "Bando"], ["Mekar", "Kuncup", "Daun"], ["Sisir", "Jambul", "Susun"]],
    ];
    /// <summary>
    /// Keeps the 3 by 3 by 3 shape of hairStyleNamesByLanguage, so the same indices are valid in
    /// both. The Indonesian names are the same in the two tables.
    /// </summary>
    private static readonly string[][][] dragonHairStyleNamesByLanguage =
    [
        [["Búi nơ to", "Bím dài", "Băng đỏ"], ["Hoa to", "Nụ dài", "Lá đỏ"], ["Hất cao", "Sống nhọn", "Chồng đôi"]],
        [["Big bun", "Long braids", "Red band"], ["Big bloom", "Long bud", "Red leaves"], ["Swept up", "High ridge", "Twin stack"]],
        [["Cepol", "Kepang", "Bando"], ["Mekar", "Kuncup", "Daun"], ["Sisir", "Jambul", "Susun"]],
    ];
    public static string notRegistered => pick("Chưa đăng ký", "Not register yet", "Belum terdaftar");
}
