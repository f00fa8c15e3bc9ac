/*
 * Lays out and runs a form whose subclasses supply the title, the commands and the handling of the
 * input. A subclass calls layOutTitle first, which fixes width, x and height, then sets y, and
 * then calls layOutFields, which places everything from those values. The game screen is updated
 * and painted underneath, so the game goes on while the form is open.
 */
namespace Vorlan;

/// <summary>A form over the running game: a few lines that say what it is for, and text fields below each other.</summary>
public abstract class FormScreen : Screen
{
    private const int fieldStep = 35;
    private const int titleLineHeight = 20;
    private const int widest = 320;

    public TextField[] fields = [];
    public string[] titleLines = [];
    public int x;
    public int y;
    public int width;
    public int height;

    protected int titleHeight => titleLines.Length * titleLineHeight;

    protected void layOutTitle(string title, GameFont font, int fieldCount)
    {
        // The slots stay null until layOutFields fills them, and update, keyPress and paint expect
        // them filled.
        fields = new TextField[fieldCount];
        // Leaves 10 pixels on each side of a narrow screen: 240 gives 220, while 400 is held at
        // 320.
        width = Math.Min(GameView.width - 20, widest);
        x = (GameView.width - width) / 2;
        titleLines = font.splitToLines(title, width - 20);
        // Needs the wrapped title. One title line and two fields give 70 + 20 + 20 = 110.
        height = fieldCount * fieldStep + titleHeight + 20;
    }

    /// <summary>Makes the fields and places the two commands below them. With a keyboard the player can type at once.</summary>
    protected void layOutFields(Command close, Command send)
    {
        for (int i = 0; i < fields.Length; i++)
        {
            fields[i] = new TextField
            {
                x = x + 10,
                y = y + titleHeight + 15 + i * fieldStep,
                width = width - 20,
                height = lineHeight + 2,
            };
        }
        left = close;
        center = send;
        right = null;
        // Only touch screens need positions for the commands, below the frame and on either side
        // of the middle.
        if (GameView.isTouch)
        {
            left.x = GameView.width / 2 - 85;
            center.x = GameView.width / 2 + 18;
            left.y = center.y = y + height + 5;
        }
        if (fields.Length == 0) return;
        fields[0].isFocus = !GameView.isTouch || Main.isPC;
        // Without touch the right soft key gets the first field's clear command.
        if (!GameView.isTouch) right = fields[0].clearCommand;
    }

    public override void update()
    {
        GameScreen.getInstance().update();
        foreach (TextField field in fields) field.update();
    }

    public override void keyPress(int key)
    {
        // The focused field gets the key first, then the screen handles it too; without a focused
        // field only the screen does.
        Array.Find(fields, static field => field.isFocus)?.keyPressed(key);
        base.keyPress(key);
    }

    public override void paint(Graphics g)
    {
        GameScreen.getInstance().paint(g);
        GameView.resetTrans(g);
        PopUp.paintPopupFrame(g, x, y, width, height, -1, true);
        for (int i = 0; i < titleLines.Length; i++)
        {
            GameFont.tahoma7bGreen2.drawString(g, titleLines[i], GameView.width / 2, y + 15 + i * titleLineHeight, GameFont.CENTER);
        }
        foreach (TextField field in fields) field.paint(g);
        base.paint(g);
    }
}
