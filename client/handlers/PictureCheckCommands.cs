/*
 * Runs the picture check on GameScreen: step 0 decodes the picture and sets up input, keys and
 * mob, step 1 raises the alert, and step 2 marks the check as solved.
 */
namespace Vorlan;

/// <summary>The check that a person is playing: what stands in a picture has to be typed.</summary>
public partial class Controller
{
    private void handlePictureCheck(Message msg)
    {
        switch (msg.reader.readByte())
        {
            case 0: startPictureCheck(msg.reader); break;
            case 1: MobCaptchaPanel.alert = true; break;
            case 2: endPictureCheck(); break;
        }
    }

    private static void startPictureCheck(DataReader reader)
    {
        sbyte[] picture = readBytes(reader, reader.readUnsignedShort());
        string keys = reader.readUTF();

        var screen = GameScreen.getInstance();
        GameScreen.captchaImage = Image.decode(picture);
        screen.captchaInput = "-----";
        screen.captchaKeys = keys;
        screen.captchaKeyState = new int[keys.Length];
        screen.captchaMob = new Mob();
        // The right command is taken away for the length of the check; endPictureCheck puts
        // focusCommand back in its place.
        screen.right = null;
    }

    private static void endPictureCheck()
    {
        var screen = GameScreen.getInstance();
        MobCaptchaPanel.solved = true;
        screen.right = screen.focusCommand;
    }
}
