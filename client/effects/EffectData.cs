namespace Vorlan;

public class EffectData
{
    public int id;
    public int kind;
    public int width;
    public int height;
    public Image? image;
    public ImageRegion[]? pieces;
    public FramePieces[]? frames;
    public short[]? sequence;
    public short[]?[] subSequences = new short[16][];
    public void readData(DataReader reader) => throw new NotImplementedException();
    public void readDataWithKind(DataReader reader, int kind) => throw new NotImplementedException();
    public void loadFromResource(string path) => throw new NotImplementedException();
    public void loadFromBytes(sbyte[] bytes) => throw new NotImplementedException();
    public void loadFromBytes(sbyte[] bytes, int kind) => throw new NotImplementedException();
    public ImageRegion? findPiece(int id) => throw new NotImplementedException();
    public short[] getSubSequence(int index) => throw new NotImplementedException();
    public void paint(Graphics g, int frame, int x, int y, int dir, int layer) => throw new NotImplementedException();
}
