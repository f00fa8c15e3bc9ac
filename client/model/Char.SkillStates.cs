namespace Vorlan;

public partial class Char
{
    public bool isParalysed;
    public int paralysisSeconds;
    public long paralysisTime;
}
