namespace Vorlan;

public partial class Controller
{
    public void readGameData(DataReader reader, bool store) => throw new NotImplementedException();
    public void readMapTemplates(DataReader reader) => throw new NotImplementedException();
    public void readSkillData(DataReader reader) => throw new NotImplementedException();
    public void readItemData(DataReader reader, bool store) => throw new NotImplementedException();
    public void readItemUpdate(DataReader reader) => throw new NotImplementedException();
    public int[][] readAnimatedParts(DataReader reader) => throw new NotImplementedException();
}
