/*
 * Builds the packets that carry the world to a client, one set for each language, and computes a
 * version for each of the four kinds from its bytes. ForAllLanguages makes the objects one after
 * another, and the constructor does all the work: it writes a kind with version 0, hashes the
 * result, then writes it again with the version found. Several tables are read by position, so an
 * id that the world lacks still gets a filler entry; leaving it out would shift all entries after
 * it.
 */
namespace Vorlan.Practice;

/// <summary>
/// The world as the client stores it: looks, maps, skills and items in four kinds, each with a version.
/// The version comes from the contents, so that a changed file of the world reaches every client. No two languages share
/// one where there are texts: a client that goes from one to the other loads the right ones.
/// </summary>
public sealed class GameData
{
    private const int EffectCount = 180;
    private const int BeanTreeImage = 1450;

    private readonly WorldData world;
    private readonly PictureStore pictures;
    private readonly Language language;

    public int LooksVersion { get; }
    public int MapsVersion { get; }
    public int SkillsVersion { get; }
    public int ItemsVersion { get; }
    public Packet Looks { get; }
    public Packet Maps { get; }
    public Packet Skills { get; }
    /// <summary>Options, templates in two parts, animated heads. The second part of the templates ends the data.</summary>
    public Packet[] Items { get; }

    /// <summary>
    /// The fields are set first because the writers read them. The looks hold no texts and come out
    /// the same for each language, so their version has no others to avoid.
    /// </summary>
    private GameData(WorldData world, PictureStore pictures, Language language, List<GameData> others)
    {
        (this.world, this.pictures, this.language) = (world, pictures, language);
        (LooksVersion, Looks) = WithVersion(WriteLooks, []);
        (MapsVersion, Maps) = WithVersion(WriteMaps, others.Select(other => other.MapsVersion));
        (SkillsVersion, Skills) = WithVersion(WriteSkills, others.Select(other => other.SkillsVersion));
        // The four item packets share one version, so the hash runs over their payloads joined
        // together.
        ItemsVersion = VersionOf(WriteItems(0).SelectMany(packet => packet.Payload.ToArray()).ToArray(), others.Select(other => other.ItemsVersion));
        Items = WriteItems(ItemsVersion);
    }

    /// <summary>The data for each language, by its number.</summary>
    public static List<GameData> ForAllLanguages(WorldData world, PictureStore pictures)
    {
        var all = new List<GameData>();
        // The list is both the result and the record of versions in use: the first language keeps
        // what its contents give, a later one moves on when its version is taken.
        foreach (var language in Enum.GetValues<Language>()) all.Add(new GameData(world, pictures, language, all));
        return all;
    }

    private static (int, Packet) WithVersion(Func<int, Packet> write, IEnumerable<int> taken)
    {
        // The hash is taken while the version byte is 0, so that it depends on the contents alone.
        int version = VersionOf(write(0).Payload, taken);
        return (version, write(version));
    }

    /// <summary>1 to 127; 0 would count as current on a client without data.</summary>
    private static int VersionOf(ReadOnlySpan<byte> content, IEnumerable<int> taken)
    {
        const int last = 127;
        uint hash = 17;
        // Relies on uint arithmetic wrapping around; the order of the bytes counts too.
        foreach (byte b in content) hash = hash * 31 + b;
        // The remainder is 0 to 126, so the version is 1 to 127: a single byte 5 gives 17 * 31 + 5
        // = 532, remainder 24, version 25. While the version is taken it goes up by one, and from
        // 127 back to 1; the search ends as long as one number is free.
        int version = 1 + (int)(hash % last);
        while (taken.Contains(version)) version = version % last + 1;
        return version;
    }

    /// <summary>
    /// The order of the six blocks is part of the format; the second is an empty list, just a count
    /// of 0.
    /// </summary>
    private Packet WriteLooks(int version) => new Packet(GAME_DATA).Byte(version)
        .Block(Darts().Payload).Block(new Packet().Short(0).Payload).Block(Animations().Payload)
        .Block(SheetCells().Payload).Block(Parts().Payload).Block(SkillPoses().Payload);

    private Packet Darts()
    {
        // Counts up to the highest id, not the number of darts. An id in a gap borrows dart 0,
        // which must then exist.
        int count = world.Darts.Keys.Max() + 1;
        var block = new Packet().Short(count);
        for (int id = 0; id < count; id++)
        {
            var dart = world.Darts.GetValueOrDefault(id) ?? world.Darts[0];
            // Repeats the last image of the trail three times, so a dart needs at least one trail
            // image.
            int[] sparkle = [dart.Trail[^1], dart.Trail[^1], dart.Trail[^1]];
            block.Short(id).Short(2).Short(8).Short(30);
            foreach (int[] list in new[] { dart.Trail, dart.Trail, sparkle, sparkle }) Images(block, list);
            Images(block.Short(1), dart.Directions);
            Images(block.Short(1), dart.Directions);
        }
        return block;
    }

    private static void Images(Packet packet, int[] images) => packet.Short(images.Length).Each(images, (p, image) => p.Short(image));

    private Packet Animations()
    {
        var nothing = new Animation([WorldData.ClearImage], 0, 0);
        var block = new Packet().Short(EffectCount);
        // Effects count from 1, so the last id equals the count. An id without an animation gets
        // one clear image.
        for (int id = 1; id <= EffectCount; id++)
        {
            var animation = world.Animations.GetValueOrDefault(id) ?? nothing;
            block.Short(id).List(animation.Images, (p, image) => p.Short(image).Byte(animation.OffsetX).Byte(animation.OffsetY));
        }
        return block;
    }

    /// <summary>Only the bean tree stands on a sheet; values above 255 keep all others single pictures.</summary>
    private Packet SheetCells()
    {
        // The position is the image number, so the table must run from 0 up to the tree: 1451
        // entries, the last with the tree's real size.
        var block = new Packet().Short(BeanTreeImage + 1);
        for (int image = 0; image < BeanTreeImage; image++) block.Byte(0).Short(256).Short(0).Short(0).Short(0);
        var (width, height) = world.IconSizes[BeanTreeImage];
        return block.Byte(0).Short(0).Short(0).Short(width).Short(height);
    }

    private Packet Parts()
    {
        int count = world.Looks.Keys.Max() + 1;
        // Neither an id nor a picture count is put ahead of the pictures below, so the filler has
        // exactly the two that Look.PictureCount gives for Other.
        var nothing = new Look(0, Look.Other, [WorldData.ClearImage, WorldData.ClearImage], 0, 0, false);
        var block = new Packet().Short(count);
        for (int id = 0; id < count; id++)
        {
            var look = world.Looks.GetValueOrDefault(id) ?? nothing;
            block.Byte(look.Kind).Each(look.Pictures, (p, image) =>
            {
                var (x, y) = pictures.PieceOffset(image);
                p.Short(image).Byte(x).Byte(y);
            });
        }
        return block;
    }

    private Packet SkillPoses()
    {
        var block = new Packet().Short(world.Poses.Count);
        foreach (var (id, poses) in world.Poses)
        {
            // Poses are keyed by the id of a skill level, so the hit effect comes from the level
            // with that id; 80 is used when no skill or no level has it.
            int hit = world.SkillOf(id)?.Levels.Find(level => level.Id == id)?.HitEffect ?? 80;
            block.Short(id).Short(hit).Byte(0).List(poses.OnGround, WritePose).List(poses.InAir, WritePose);
        }
        return block;
    }

    /// <summary>
    /// Writes the body frame and four groups of three numbers, the last for the missile. Pose(20,
    /// 0) gives 20, nine zeros, then 100, 24, -16; Pose(13, -1) gives 13 and twelve zeros.
    /// </summary>
    private static void WritePose(Packet packet, Pose pose)
    {
        packet.Byte(pose.BodyFrame);
        for (int layer = 0; layer < 3; layer++) packet.Short(0).Short(0).Short(0);
        // A missile leaves from the hands, 14 ahead of the feet (the client takes 10 off) and 16 above them.
        if (pose.Dart < 0) packet.Short(0).Short(0).Short(0);
        else packet.Short(100 + pose.Dart).Short(24).Short(-16);
    }

    private Packet WriteMaps(int version)
    {
        // LastMapName is itself a valid id, hence the + 1 here and the <= in the loop.
        var packet = new Packet(NOT_MAP_COMMAND).Byte(NotMapCommand.MAPS).Byte(version).Byte(WorldData.LastMapName + 1);
        for (int id = 0; id <= WorldData.LastMapName; id++) packet.Text(world.MapName(id).In(language));
        packet.Byte(WorldData.PersonCount);
        for (int id = 0; id < WorldData.PersonCount; id++)
        {
            // No id is written, so a missing person becomes an empty name with zeros to hold the
            // place.
            var person = world.People.GetValueOrDefault(id);
            packet.Text(person?.Name.In(language) ?? "").Short(person?.Head ?? 0).Short(person?.Body ?? 0).Short(person?.Leg ?? 0).Byte(0);
        }
        packet.Byte(WorldData.MonsterCount);
        for (int id = 0; id < WorldData.MonsterCount; id++)
        {
            // A missing monster holds its place too, with 1 for its hp and speed where the other
            // numbers are 0.
            var monster = world.Monsters.GetValueOrDefault(id);
            packet.Byte(monster?.Type ?? 0).Text(monster?.Name.In(language) ?? "").Long(monster?.Hp ?? 1)
                .Byte(monster?.Range ?? 0).Byte(monster?.Speed ?? 1).Byte(monster?.Dart ?? 0);
        }
        return packet;
    }

    private Packet WriteSkills(int version)
    {
        var packet = new Packet(NOT_MAP_COMMAND).Byte(NotMapCommand.SKILLS).Byte(version).Byte(0).Byte(world.Classes.Count);
        for (int race = 0; race < world.Classes.Count; race++)
        {
            // The index in Classes is the race number. A skill of several classes is written in
            // full under each of them.
            packet.Text(world.Classes[race].In(language)).List(world.Skills.FindAll(skill => skill.Classes.Contains(race)), WriteSkill);
        }
        return packet;
    }

    private void WriteSkill(Packet packet, SkillTemplate skill) => packet
        .Byte(skill.Id).Text(skill.Name.In(language)).Byte(skill.MaxLevel).Flag(skill.KiIsPercent).Byte(skill.Type).Short(skill.Icon)
        .Text(skill.DamageText.In(language)).Text(skill.Description.In(language))
        .List(skill.Levels, (p, level) => p.Short(level.Id).Byte(level.Level).Long(level.Potential).Short(level.Ki).Int(level.CoolDown)
            .Short(level.RangeX).Short(level.RangeY).Byte(1).Short(level.Damage).Short(0).Text(world.Line("teacher").In(language)));

    private Packet[] WriteItems(int version)
    {
        // Templates 0 to 199 go into the first part, 200 to ItemCount - 1 into the second, whose
        // header carries both limits, the upper one exclusive. With an ItemCount below 200, Range
        // would throw.
        const int firstPart = 200;
        var options = Header(0).Byte(WorldData.OptionCount);
        for (int id = 0; id < WorldData.OptionCount; id++)
        {
            options.Text(world.Options.GetValueOrDefault(id, Text.Empty).In(language)).Byte(0);
        }
        return
        [
            options,
            Header(1).Short(firstPart).Each(Enumerable.Range(0, firstPart), WriteItem),
            Header(100).Short(0),
            Header(2).Short(firstPart).Short(WorldData.ItemCount).Each(Enumerable.Range(firstPart, WorldData.ItemCount - firstPart), WriteItem),
        ];

        Packet Header(int kind) => new Packet(NOT_MAP_COMMAND).Byte(NotMapCommand.ITEMS).Byte(version).Byte(kind);
    }

    private void WriteItem(Packet packet, int id)
    {
        // The id is given by position. A missing item becomes type 27 with no name, a clear icon,
        // part -1 and race 3, which ItemTemplate.Fits accepts for every race.
        var item = world.Items.GetValueOrDefault(id);
        packet.Byte(item?.Type ?? 27).Byte(item?.Race ?? 3).Text(item?.Name.In(language) ?? "").Text(item?.Description.In(language) ?? "")
            .Byte(item?.Level ?? 0).Int(item?.Power ?? 0).Short(item?.Icon ?? WorldData.ClearImage).Short(item?.Part ?? -1).Flag(item?.Stacks ?? false);
    }
}
