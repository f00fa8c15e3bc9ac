/*
 * Asks for one line of text in a box near the bottom of the screen. The constructor places the
 * field once from the size of the view; show with a prompt then refills the same field and makes
 * the dialog current. update, keyPress and paint serve the field first and then the base dialog
 * with its commands.
 */
namespace Vorlan;

/// <summary>A question with one line to type.</summary>
public class InputDialog : DialogBase
{
    private const int boxHeight = 69;

    public string[] lines = [];
    public TextField textField;
    public int margin;

    public InputDialog()
    {
        // A view 176 wide gets margin 10, so the box is 156 wide and the field 136.
        margin = GameView.width < 177 ? 10 : 40;
        textField = new TextField
        {
            x = margin + 10,
            y = GameView.height - Screen.lineHeight - 43,
            width = GameView.width - 2 * margin - 20,
            height = Screen.lineHeight + 2,
            isFocus = true,
        };
        right = textField.clearCommand;
    }

    public void show(string prompt, Command okCommand, int inputType)
    {
        // The field is reused, so the last answer must go first.
        textField.setText("");
        textField.setInputType(inputType);
        lines = GameFont.tahoma8b.splitToLines(prompt, GameView.width - 2 * margin);
        left = new Command(TextTable.close, GameView.instance, CanvasAction.closeDialog, null);
        center = okCommand;
        textField.clearCommand.caption = TextTable.clear;
        show();
    }

    public override void show() => GameView.currentDialog = this;

    public override void update()
    {
        textField.update();
        // A tap beside the only field must not leave the player typing into nothing.
        textField.isFocus = true;
        base.update();
    }

    public override void keyPress(int key)
    {
        textField.keyPressed(key);
        base.keyPress(key);
    }

    public override void paint(Graphics g)
    {
        GameView.uiPainter.paintTextBox(g, margin, GameView.height - Screen.softKeyHeight - 77, GameView.width - 2 * margin, boxHeight, lines);
        textField.paint(g);
        base.paint(g);
    }
}
