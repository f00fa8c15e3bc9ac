using System.Globalization;
using static Vorlan.ServerCommand;

namespace Vorlan;

/// <summary>Game data, pictures and other resources that the client lacks.</summary>
public partial class RequestService
{
    public void requestUpdateData() => send(GAME_DATA, to: dataSession());

    public void requestMapUpdate() => send(messageNotMap(NotMapCommand.MAPS), to: dataSession());

    public void requestSkillUpdate() => send(messageNotMap(NotMapCommand.SKILLS), to: dataSession());

    public void requestItemUpdate() => send(messageNotMap(NotMapCommand.ITEMS), to: dataSession());

    /// <summary>Tells that all game data are current and the map is wanted.</summary>
    public void requestMapTemplate() => send(messageNotMap(NotMapCommand.DATA_ARE_CURRENT));

    /// <param name="action">One of <see cref="DownloadStep"/>.</param>
    /// <param name="ids">Only these files are wanted.</param>
    public void requestResource(int action, ObjectList<string>? ids = null) => send(RESOURCE_DOWNLOAD, w =>
    {
        w.writeByteFromInt(action);
        if (action != DownloadStep.SEND_FILES || ids == null) return;
        w.writeShortFromInt(ids.size());
        foreach (string id in ids.items) w.writeShortFromInt(int.Parse(id, CultureInfo.InvariantCulture));
    }, resourceSession());

    public void requestIcon(int iconId)
    {
        // A loss that the canvas has yet to hear of leads back to the server list; a new link would get the old requests.
        bool isJustLost = ((Controller.disconnectPending | Controller.connectFailPending) & Controller.MAIN_SESSION) != 0;
        if (!session.isConnected() && !isJustLost) GameView.connectToServer();
        send(SMALL_IMAGE, w => w.writeInt(iconId), dataSession());
    }

    public void requestImageByName(string name) => send(NAMED_IMAGE, w => w.writeUTF(name));

    public void requestBackgroundItemImage(int imageId) => send(BACKGROUND_IMAGE, w => w.writeShortFromInt(imageId), dataSession());

    public void requestMobTemplate(int templateId) => send(MOB_TEMPLATE, w => w.writeByteFromInt(templateId));

    public void requestEffectData(int effectId) => send(EFFECT_TEMPLATE, w => w.writeShortFromInt(effectId));

    public void requestBagImage(int bagId) => send(BAG_FRAMES, w => w.writeByteFromInt(bagId));

    /// <summary>Asks for the pictures of a clan icon.</summary>
    public void requestPart(int recordId) => send(CLAN_ICON_FRAMES, w => w.writeByteFromInt(recordId));

    public void sendImageSourceList(ObjectList<ImageSourceList> sources) => send(IMAGE_SOURCES, w =>
    {
        w.writeShortFromInt(sources.size());
        foreach (var source in sources.items) w.writeUTF(source.name);
    }, resourceSession());

    /// <summary>Sends a record that the server had stored here; a key of -1 without data when there is none.</summary>
    public void sendServerData(int action, int key, sbyte[]? data) => send(STORED_RECORD, w =>
    {
        w.writeByteFromInt(action);
        if (action != RecordStep.SEND) return;
        // The length field takes no more, so a longer record cannot be one of the server's.
        if (data?.Length > short.MaxValue) (key, data) = (-1, null);
        w.writeInt(key);
        if (data == null) return;
        w.writeShortFromInt(data.Length);
        w.writeRange(data, 0, data.Length);
    });

    /// <summary>Asks for the tile grid of a map that the client has no file of.</summary>
    public void sendCurrentMapId(int mapId) => send(messageNotMap(NotMapCommand.MAP_GRID), w => w.writeByteFromInt(mapId));

    private Session resourceSession()
    {
        var to = dataSession();
        if (to == session) resourceViaMain = true;
        return to;
    }
}
