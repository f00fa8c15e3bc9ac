namespace Vorlan;

/// <summary>An entry of the panel's list of notifications.</summary>
public class NotificationRecord
{
    public string title = "";
    public string text = "";
    public short id;
    public bool isRead;
}
