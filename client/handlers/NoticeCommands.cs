/*
 * Turns server messages about notices, NPCs, event progress, forms and skill slots into changes of
 * the game screen, the NPCs and the own character. Each handler is static and keeps no state; what
 * it reads goes to the screen, to an NPC found by template id or to the own character. Handlers
 * with lists read them completely before they touch what is shown, so a read that throws leaves
 * the display as it was.
 */
namespace Vorlan;

public static partial class Controller2
{
    private static void handleServerNotice(Message msg)
        => GameScreen.getInstance().addServerNotice(Util.filterText(msg.reader.readUTF()));

    private static void handleDigitRoll(Message msg)
    {
        DataReader reader = msg.reader;
        // Form 0 only sets a text. Form 1 has a byte that is skipped, then the digits and a second
        // text, in that order.
        switch (reader.readByte())
        {
            case 0:
                GameScreen.getInstance().setNoticeText(reader.readUTF());
                break;
            case 1:
                reader.readByte();
                string digits = reader.readUTF();
                GameScreen.getInstance().startDigitRoll(digits, reader.readUTF());
                break;
        }
    }

    private static void handleNpcSpeech(Message msg)
    {
        int templateId = msg.reader.readShort();
        string text = msg.reader.readUTF();
        // The wait dialog ends even if the NPC is not on this map, since the answer has arrived
        // either way.
        GameView.endWaitDialog();
        GameScreen.findNpcByTemplate(templateId)?.addChatText(text);
    }

    /// <summary>Pictures of an NPC that ripens, and the stage it has reached.</summary>
    private static void handleNpcState(Message msg)
    {
        DataReader reader = msg.reader;
        int templateId = reader.readShort();
        // The 2 is the size in bytes of one picture id, which is read as a short below.
        int[] images = new int[reader.checkedCount(reader.readByte(), 2)];
        for (int i = 0; i < images.Length; i++) images[i] = reader.readShort();
        sbyte stage = reader.readByte();
        int seconds = reader.readInt();

        Npc? npc = GameScreen.findNpcByTemplate(templateId);
        // Pictures, stage and seconds have been read by now, so an NPC that is absent costs
        // nothing but the update.
        if (npc == null) return;
        npc.stateImages = images;
        npc.setTimedStatus(stage, seconds);
    }

    private static void handleOwnProgressBar(Message msg)
    {
        string label = msg.reader.readUTF();
        short value = msg.reader.readShort();
        short maximum = msg.reader.readShort();
        short seconds = msg.reader.readShort();
        Char.myChar().setProgressBar(label, value, maximum, seconds);
    }

    private static void handleEventProgress(Message msg)
    {
        const int done = 100;
        const int collapse = 101;
        sbyte progress = msg.reader.readByte();
        var screen = GameScreen.getInstance();
        // Each message starts the progress animation from its first frame, even if the value is
        // unchanged.
        screen.progressFrame = 0;
        screen.eventProgress = progress;
        // Values up to 99 only move the progress; 100 also sets off the blast and 101 the
        // collapse. Both flags are only switched on here, so a lower value later does not take
        // them back.
        if (progress == done) screen.eventBlast = true;
        if (progress == collapse) Npc.collapseActive = true;
    }

    private static void handleAutoFightAllowed(Message msg) => GameScreen.autoFightEnabled = msg.reader.readByte() == 1;

    private static void handleInputForm(Message msg)
    {
        DataReader reader = msg.reader;
        string title = reader.readUTF();
        int count = reader.checkedCount(reader.readByte(), 3);
        string[] hints = new string[count];
        sbyte[] modes = new sbyte[count];
        // Hints and modes are kept aside until the last row is read; only then is the dialog
        // closed and the form opened.
        for (int i = 0; i < count; i++)
        {
            hints[i] = reader.readUTF();
            modes[i] = reader.readByte();
        }

        GameView.endWaitDialog();
        ChatInputBox.getInstance().shown = false;
        var form = InputFormScreen.getInstance();
        // The form has to be told the number of fields before they are reached by index in the
        // loop below.
        form.showForm(count, title);
        for (int i = 0; i < count; i++)
        {
            TextField field = form.fields[i];
            field.hint = hints[i];
            // A mode other than these three leaves the input type that the field has after
            // showForm.
            switch (modes[i])
            {
                case 0: field.setInputType(TextField.NUMERIC); break;
                case 1: field.setInputType(TextField.ANY); break;
                case 2: field.setInputType(TextField.PASSWORD); break;
            }
        }
    }

    private static void handleSkillSlots(Message msg)
    {
        const int slots = 10;
        // The same ten ids feed key slots, on-screen slots and the current skill, whereas
        // readStoredSlots loads one of these at a time.
        sbyte[] templateIds = Controller.readBytes(msg.reader, slots);
        var screen = GameScreen.getInstance();
        screen.loadKeySkills(templateIds);
        screen.loadOnScreenSkills(templateIds);
        screen.loadCurrentSkill(templateIds);
    }
}
