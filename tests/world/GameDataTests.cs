/*
 * Feeds handmade byte records to the loaders of the game screen and checks the tables they fill.
 * The helper store writes a record into LocalStore, a load method reads it into a static table of
 * GameScreen, and the test compares the entries. A record begins with its count in two bytes, high
 * byte first.
 */
namespace Vorlan.Tests.World;

/// <summary>The stored records that fill the tables of looks and skills.</summary>
public class GameDataTests
{
    private static readonly byte[] noFrames = [0, 0];

    [Fact]
    public void Skill_animations_lie_at_their_id_and_the_one_without_id_last()
    {
        using var world = new TestWorld();
        store("VL_skill", [0, 3, .. skill(0, hitEffect: 0), .. skill(1111, hitEffect: 7), .. skill(5, hitEffect: 1)]);
        world.screen.loadSkillData();
        Assert.Equal(80, GameScreen.skillHitTable[0]!.hitEffectId);
        Assert.Null(GameScreen.skillHitTable[1]);
        // Id 1111 is no place in the table: its entry goes to count - 1, here 3 - 1 = 2. The hit
        // effect 0 of the first entry was read as 80.
        Assert.Equal(7, GameScreen.skillHitTable[2]!.hitEffectId);
        Assert.Equal(1, GameScreen.skillHitTable[5]!.hitEffectId);
    }

    [Fact]
    public void Parts_have_the_pictures_of_their_type()
    {
        using var world = new TestWorld();
        // No number of pictures is stored; type 2 implies 14 and type 3 implies 2.
        store("VL_part", [0, 2, 2, .. pictures(14), 3, .. pictures(2)]);
        world.screen.loadPartData();
        Assert.Equal([14, 2], GameScreen.partTable.Select(part => part!.images!.Length));
        PartImage last = GameScreen.partTable[1]!.images![1]!;
        Assert.Equal((1, 2, -3), (last.imageId, last.dx, last.dy));
    }

    [Fact]
    public void A_dart_keeps_its_lists_in_order()
    {
        using var world = new TestWorld();
        // Lists follow their length, and the head lists also a number of lists. The pair 0, 29
        // becomes a speed of 29 * 256 = 7424.
        store("VL_dart", [0, 1, 0, 9, 0, 2, 0, 29, 0, 50, 0, 1, 0, 1, 0, 1, 0, 2, 0, 1, 0, 3, 0, 1, 0, 4, 0, 1, 0, 1, 0, 5, 0, 1, 0, 2, 0, 6, 0, 7]);
        world.screen.loadDartData();
        DartTemplate dart = GameScreen.dartTable[0]!;
        Assert.Equal((9, 2, 7424, 50), (dart.id, dart.stepsPerTick, dart.speed, dart.sparkPercent));
        Assert.Equal([1, 2, 3, 4, 5, 6, 7],
            [.. dart.tailImages, .. dart.tailGlowImages, .. dart.sparkImagesEven, .. dart.sparkImagesOdd, .. dart.headFrames[0], .. dart.headGlowFrames[0]]);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Missing_or_damaged_data_are_asked_for_again(bool isStored)
    {
        using var world = new TestWorld();
        GameScreen.dataVersion = 3;
        // The second part breaks off after two bytes; the first, read whole, is kept.
        if (isStored) store("VL_part", [0, 2, 3, .. pictures(2), 0, 1]);
        world.screen.loadPartData();
        Assert.Equal(-1, GameScreen.dataVersion);
        if (isStored) Assert.Equal([true, false], GameScreen.partTable.Select(part => part != null));
    }

    private static byte[] skill(int id, int hitEffect) => [(byte)(id >> 8), (byte)id, 0, (byte)hitEffect, 0, .. noFrames];

    /// <summary>
    /// One picture takes four bytes; 0xFD is read as signed, -3.
    /// </summary>
    private static byte[] pictures(int count) => [.. Enumerable.Repeat(new byte[] { 0, 1, 2, 0xFD }, count).SelectMany(bytes => bytes)];

    private static void store(string record, byte[] bytes) =>
        LocalStore.saveRecord(record, [.. bytes.Select(value => (sbyte)value)]);
}
