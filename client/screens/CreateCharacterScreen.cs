namespace Vorlan;

public class CreateCharacterScreen : Screen, ActionListener
{
    public static CreateCharacterScreen? instance;
    public static bool isCreating;
    public static TextField nameField = null!;
    public static int race;
    public static int look;
    public static int focus;
    public static readonly int[][] headIds = [];
    public static readonly int[] legIds = [];
    public static readonly int[] bodyIds = [];
    public int[] sceneTypes = [0, 4, 8];
    public int previewX = 168;
    public int previewY = 350;
    public int previewDy = 45;
    public int nameFieldY;
    public int rowY;
    public int rowGap;
    public int tick;
    public int frame;
    public CreateCharacterScreen() => throw new NotImplementedException();
    public static CreateCharacterScreen getInstance() => throw new NotImplementedException();
    public void setupScene() => throw new NotImplementedException();
    public void loadSceneMaps(sbyte[] mapIds) => throw new NotImplementedException();
    public void loadSceneItems(sbyte[] mapIds) => throw new NotImplementedException();
    public override void switchToMe() => throw new NotImplementedException();
    public override void keyPress(int key) => throw new NotImplementedException();
    public override void update() => throw new NotImplementedException();
    public override void updateKey() => throw new NotImplementedException();
    public override void paint(Graphics g) => throw new NotImplementedException();
    public void perform(int action, object? param) => throw new NotImplementedException();
}
