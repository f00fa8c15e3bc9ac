namespace Vorlan;

public partial class GamePanel
{
    public const sbyte MOVE_BOX_TO_BAG = 0;
    public const sbyte MOVE_BAG_TO_BOX = 1;
    public const sbyte MOVE_UNUSED = 2;
    public const sbyte MOVE_BODY_TO_BOX = 3;
    public const sbyte MOVE_BAG_TO_BODY = 4;
    public const sbyte MOVE_BODY_TO_BAG = 5;
    public const sbyte MOVE_BAG_TO_PET = 6;
    public const sbyte MOVE_PET_TO_BAG = 7;
    public void perform(int action, object? param) => throw new NotImplementedException();
    public void askItemAction(int kind, string text, int where, int index) => throw new NotImplementedException();
}
