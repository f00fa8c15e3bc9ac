namespace Vorlan.Practice;

/// <summary>What a client draws with: checks, templates and pictures.</summary>
public sealed partial class World
{
    private const int BasketOnBack = 1;
    private const int BasketIcon = 1514;
    private const int OrbOnBack = 2, OrbIcon = 2322;
    /// <summary>
    /// Ids above this one are emblems, counted from 1: 101 is the first.
    /// </summary>
    private const int EmblemOnBack = 100;

    /// <summary>This client brings its pictures along: a few small files only show how a download looks.</summary>
    private const int ResourceFiles = 4, ResourcePause = 150;

    private void Resources(Player player, Request r)
    {
        switch (r.Byte(1, 3))
        {
            case DownloadStep.START:
                player.Send(new Packet(RESOURCE_DOWNLOAD).Byte(1).Short(ResourceFiles));
                break;
            case DownloadStep.SEND_FILES:
                // The files are spread over time: with a pause of 150 they go out at 150, 300, 450
                // and 600, and the closing packet with the version follows at 750. It must come
                // last, as it ends the download.
                for (int file = 1; file <= ResourceFiles; file++)
                {
                    // Made inside the loop, so that each delayed action keeps its own packet.
                    var packet = new Packet(RESOURCE_DOWNLOAD).Byte(2).Text($"practice/greeting{file}").Block("Hello!"u8);
                    Later(ResourcePause * file, () => player.Send(packet));
                }
                Later(ResourcePause * (ResourceFiles + 1), () => player.Send(new Packet(RESOURCE_DOWNLOAD).Byte(3).Int(ResourceVersion)));
                break;
        }
    }

    /// <summary>The lengths of all pictures, by which a client knows which of its copies are current.</summary>
    private void SendPictureChecks(Player player)
    {
        // The number of entries goes ahead of the raw block, so both must come from the same
        // store.
        player.Send(new Packet(SMALL_IMAGE_CHECKS).Short(PictureStore.IconCount).Raw(pictures.IconChecks(player.Zoom)));
        player.Send(new Packet(BACKGROUND_IMAGE_CHECKS).Short(PictureStore.BackgroundCount).Raw(pictures.BackgroundChecks(player.Zoom)));
    }

    private void SendTileTypes(Player player)
    {
        var packet = new Packet(TILE_TYPES).Byte(TileTable.SetCount);
        // Sets are numbered from 1, so the last one is SetCount itself.
        for (int set = 1; set <= TileTable.SetCount; set++)
        {
            packet.List(data.Tiles.Types(set), (p, type) => p.Int(type.Flag).List(type.Tiles, (tiles, tile) => tiles.Byte(tile)));
        }
        player.Send(packet);
    }

    private void SendDecorations(Player player)
    {
        const int neverDrawn = 96;
        // Templates are sent without their numbers, so the position in the packet is the number
        // and gaps must be filled. With templates 0, 1 and 3 the count is 4, and number 2 gets
        // image 96, layer 1 and no offset.
        int count = data.Decorations.Max(d => d.Template) + 1;
        var packet = new Packet(BACKGROUND_TEMPLATES).Short(count);
        for (int template = 0; template < count; template++)
        {
            var decoration = data.Decorations.Find(d => d.Template == template);
            packet.Short(decoration?.Image ?? neverDrawn).Byte(decoration?.Layer ?? 1)
                .Short(decoration?.OffsetX ?? 0).Short(decoration?.OffsetY ?? 0).Byte(0);
        }
        player.Send(packet);
    }

    private void MapTiles(Player player, Request r)
    {
        // After the own map come the fixed maps and then the places now open; a number found
        // nowhere ends in an exception.
        int id = r.UnsignedByte();
        // The own map may be a changed copy under another number, and on a slow line the player may have left it since.
        var map = player.Place?.Map is { } own && own.ShownId == id ? own
            : data.Maps.GetValueOrDefault(id) ?? places.Values.FirstOrDefault(place => place.Map.ShownId == id)?.Map ?? throw new UnfitRequestException($"there is no map {id}");
        player.Send(new Packet(NOT_MAP_COMMAND).Byte(NotMapCommand.MAP_GRID).Byte(map.Width).Byte(map.Height).Raw(map.Tiles));
    }

    private void SmallImage(Player player, Request r)
    {
        // The range keeps the id inside the store. For the orb only the picture is exchanged; the
        // reply still carries the asked id, by which the client files it.
        int id = r.Int(0, PictureStore.IconCount - 1);
        // On the back the orb has a number of its own, by which clients know it.
        player.Send(new Packet(SMALL_IMAGE).Int(id).Block(pictures.Icon(id == OrbIcon ? data.Items[Orb].Icon : id, player.Zoom)));
    }

    private void NamedImage(Player player, Request r)
    {
        string name = r.Text(100);
        player.Send(new Packet(NAMED_IMAGE).Text(name).Byte(pictures.NamedFrames(name)).Block(pictures.Named(name, player.Zoom)));
    }

    private void DecorationImage(Player player, Request r)
    {
        int image = r.Short(0, PictureStore.BackgroundCount - 1);
        player.Send(new Packet(BACKGROUND_IMAGE).Short(image).Block(pictures.Background(image, player.Zoom)));
    }

    private void MonsterPictures(Player player, Request r)
    {
        int template = r.Byte(0, WorldData.MonsterCount - 1);
        const int stoveToad = 5, withMoves = 2;
        // The big toad has no pictures of its own: it uses those of the stove toad and adds moves.
        // The byte withMoves announces them, so it and WriteMoves must go together.
        bool isBig = template == BigToad;
        var (frames, png) = pictures.Monster(isBig ? stoveToad : template, player.Zoom);
        var packet = new Packet(MOB_TEMPLATE).Byte(template).Byte(0).Block(frames).Block(png).Byte(isBig ? withMoves : 0);
        if (isBig) WriteMoves(packet);
        player.Send(packet);
    }

    private void EffectPictures(Player player, Request r)
    {
        const int effectWithParts = 78;
        int effect = r.Short(0, 1000);
        var (frames, png) = pictures.Effect(effect, player.Zoom);
        var packet = new Packet(EFFECT_TEMPLATE).Short(effect).Block(frames).Byte(0).Block(png);
        // Only this effect has one more byte at its end.
        player.Send(effect == effectWithParts ? packet.Byte(0) : packet);
    }

    private void BackPictures(Player player, Request r)
    {
        int id = r.UnsignedByte();
        // An emblem is found by its distance from EmblemOnBack: 101 gives emblems[0]. The guard
        // keeps the index inside the array, and an id that fits no case gets the clear image.
        int icon = id switch
        {
            BasketOnBack => BasketIcon,
            OrbOnBack => OrbIcon,
            > EmblemOnBack when id <= EmblemOnBack + emblems.Length => emblems[id - EmblemOnBack - 1].Image,
            _ => WorldData.ClearImage,
        };
        player.Send(new Packet(BAG_FRAMES).Short(id).Byte(1).Short(icon));
    }

    private static void StoredRecord(Player player, Request r)
    {
        // The order of the tests is the order of reading: another step has no number after it, and
        // -1 has no bytes after it.
        if (r.Byte() != RecordStep.SEND || r.Int() == -1) return;
        // The record is thrown away, but its bytes must be read, or the check for the end of the
        // request would find them.
        for (int n = r.Short(0, short.MaxValue); n > 0; n--) r.Byte();
    }
}
