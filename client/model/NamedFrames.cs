namespace Vorlan;

/// <summary>
/// Frames that the server delivers by a name made of an id, such as the hat that a character wears.
/// Name and frames are kept until the id changes, so that painting them makes no garbage.
/// </summary>
internal sealed class NamedFrames(string prefix, string suffix)
{
    private int id = -1;
    private string name = "";
    private FrameImage? frames;

    /// <summary>The frames of this id, or none: they are shown from the paint after their arrival on.</summary>
    public FrameImage? find(int wantedId)
    {
        if (wantedId != id)
        {
            id = wantedId;
            name = prefix + id + suffix;
            frames = null;
        }
        if (frames != null) return frames;
        frames = SystemUtils.loadFrameImage(name);
        return null;
    }
}
