/*
 * Keeps two lists of picture sources: serverList, which save writes to a local record, and
 * storedList, which load fills from that record. What one run saves is therefore what a later load
 * finds as stored. The record is a short count followed by a name and a version byte for each
 * source, so both methods must keep the same order and types.
 */
namespace Vorlan;

/// <summary>The named sources of pictures that the server announced, each with its version.</summary>
public class ImageSourceList(string name, sbyte version)
{
    private const string record = "ImageSource";

    public static ObjectList<ImageSourceList> serverList = new();
    public static ObjectList<ImageSourceList> storedList = new();
    public sbyte version = version;
    public string name = name;

    /// <summary>Reads the stored list and answers the server, which expects an empty one.</summary>
    public static void load()
    {
        if (LocalStore.loadRecord(record) is { } stored)
        {
            storedList = new ObjectList<ImageSourceList>();
            try
            {
                var reader = new ResourceReader(stored);
                for (int left = reader.readShort(); left > 0; left--)
                {
                    // Entries are added as they are read: if the record breaks off at the third of
                    // five, the first two stay in the list and the answer below is still sent.
                    storedList.addElement(new ImageSourceList(reader.readUTF(), reader.readByte()));
                }
            }
            catch (Exception failure)
            {
                DebugLog.failure("The stored list of picture sources can't be read: ", failure);
            }
        }
        RequestService.getInstance().sendImageSourceList(new ObjectList<ImageSourceList>());
    }

    public static void save()
    {
        try
        {
            var writer = new ByteWriter();
            writer.writeShort((short)serverList.size());
            foreach (var source in serverList.items)
            {
                writer.writeUTF(source.name);
                writer.writeByte(source.version);
            }
            LocalStore.saveRecord(record, writer.toByteArray());
        }
        catch (Exception failure)
        {
            DebugLog.warning($"Record {record} was not saved: {failure.Message}");
        }
    }
}
