/*
 * Keeps the zones of the map in parallel arrays, where one index means the same zone in each, and
 * shows them in the panel. openZoneList closes the info dialog, has readZones refill the arrays
 * from the message and then opens the panel, even when the read has failed.
 */
namespace Vorlan;

/// <summary>The zones of the map, one entry each.</summary>
public partial class GameScreen
{
    public int[] zoneIds = [];
    public int[] zoneStates = [];
    public int[] zonePlayers = [];
    public int[] zoneMaxPlayers = [];
    public string?[] zoneTopNames1 = [];
    public int[] zoneTopRanks1 = [];
    public string?[] zoneTopNames2 = [];
    public int[] zoneTopRanks2 = [];

    /// <summary>Reads the zones of the map and opens the panel on them.</summary>
    public void openZoneList(Message message)
    {
        InfoDialog.hide();
        try
        {
            readZones(message.reader);
        }
        catch (Exception failure)
        {
            DebugLog.failure("The list of zones is not complete: ", failure);
        }
        GameView.panel.openZoneList();
        GameView.panel.show();
    }

    private void readZones(DataReader reader)
    {
        // The byte is signed, so a count above 127 arrives negative and is taken as 0, an empty
        // list.
        int count = Math.Max(reader.readByte(), (sbyte)0);
        // All arrays get their full length before the loop, so zones that a broken message doesn't
        // reach stay 0 and null.
        zoneIds = new int[count];
        zoneStates = new int[count];
        zonePlayers = new int[count];
        zoneMaxPlayers = new int[count];
        zoneTopNames1 = new string?[count];
        zoneTopRanks1 = new int[count];
        zoneTopNames2 = new string?[count];
        zoneTopRanks2 = new int[count];
        for (int i = 0; i < count; i++)
        {
            zoneIds[i] = reader.readByte();
            zoneStates[i] = reader.readByte();
            zonePlayers[i] = reader.readByte();
            zoneMaxPlayers[i] = reader.readByte();
            // Names and ranks follow only after a 1; otherwise the names stay null.
            if (reader.readByte() == 1)
            {
                zoneTopNames1[i] = reader.readUTF();
                zoneTopRanks1[i] = reader.readInt();
                zoneTopNames2[i] = reader.readUTF();
                zoneTopRanks2[i] = reader.readInt();
            }
        }
    }
}
