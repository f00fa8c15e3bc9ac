/*
 * Builds the menus for training and for going back to a remembered place, and carries out what is
 * chosen in them. The two show methods fill a menu with action codes, and the chosen code comes
 * back to perform, which changes the state. Training rests on trainList, the training flag and
 * GameScreen.autoFight: the list must be filled before startTraining, which refuses an empty one.
 * Going back rests on the goback fields, which rememberPlace sets together and endGoback switches
 * off. The MP limit takes a second path: perform asks for it, and the typed answer arrives in
 * onChatFromMe.
 */
namespace Vorlan;

/// <summary>The menus and questions of the training and of going back.</summary>
public partial class AutoTrainPanel : ActionListener, ChatInputListener, AddOnPart
{
    public static readonly AutoTrainPanel instance = new();

    /// <summary>
    /// Passed to both AddOn.ask and AddOn.isAsked, so that onChatFromMe can tell an answer to this
    /// question from other text.
    /// </summary>
    public readonly string[] mpPrompt = ["Nhập %MP", "%MP"];

    /// <summary>The character trains without the help of the server's own automatic fight.</summary>
    public bool training;
    /// <summary>Ids of the monsters to train on: their places in the map's list.</summary>
    public readonly ObjectList<int> trainList = new();
    /// <summary>
    /// The menu and the messages show the opposite, "Né" (avoid): the switch reads on while this is
    /// false.
    /// </summary>
    public bool attackSuperMobs;

    public void show()
    {
        var menu = new AddOnMenu(this);
        if (training && !GameScreen.autoFightEnabled) menu.add("Tắt Auto Train", TrainAction.stop);
        // Gives each kind one entry: three monsters with template 5 add it once, with the HP of
        // the first in the list.
        var offered = new HashSet<int>();
        foreach (Mob mob in GameScreen.mobs.items)
        {
            if (!mob.isTemporary && offered.Add(mob.templateId))
            {
                string hp = TextUtils.formatNumberGrouped(mob.maxHp);
                menu.add("Tàn Sát\n" + mob.getTemplate()?.name + "\n[" + hp + "HP]", TrainAction.trainOnKind, mob.templateId);
            }
        }
        menu.add("Tàn Sát Tất Cả", TrainAction.trainOnAll);
        menu.add("Tàn Sát Theo Vị Trí", TrainAction.trainOnList);
        menu.addSwitch("Né Siêu Quái", !attackSuperMobs, TrainAction.superMobs);
        menu.add("Goback", TrainAction.gobackMenu);
        menu.add("Clear Danh Sách Train", TrainAction.clearList);
        if (Char.myChar().mobFocus is { } focus)
        {
            menu.add("Thêm\n[" + focus.getTemplate()?.name + "]\n[" + focus.mobId + "]", TrainAction.addFocus);
        }
        menu.open();
    }

    public void showGobackMenu()
    {
        var menu = new AddOnMenu(this);
        menu.add("Goback\n" + (gobackOn ? gobackPlace() : "[OFF]"), TrainAction.goback);
        // Needs both flags, because gobackToPoint keeps its last value after endGoback.
        menu.add("Goback Tọa Độ\n" + (gobackOn && gobackToPoint ? gobackPoint() : "[OFF]"), TrainAction.gobackToPoint);
        menu.add("Về Nhà Khi MP Dưới\n[" + homeMpPercent + "%]", TrainAction.askMp);
        menu.open();
    }

    private string gobackPlace() => "[" + MapTiles.nameOf(gobackMap) + "]\n[" + gobackZone + "]";

    private string gobackPoint() => "[" + gobackX + "-" + gobackY + "]";

    public void perform(int action, object? param)
    {
        switch (action)
        {
            // The kind travels as the menu entry's parameter; without an int there, no case
            // matches and nothing happens.
            case TrainAction.trainOnKind when param is int templateId:
                listMobs(templateId);
                startTraining();
                break;
            case TrainAction.trainOnAll:
                listMobs(null);
                startTraining();
                break;
            // Keeps the list as it stands, so monsters added one by one through addFocus are the
            // ones trained on.
            case TrainAction.trainOnList:
                startTraining();
                break;
            case TrainAction.superMobs:
                attackSuperMobs = !attackSuperMobs;
                AddOn.tellSwitch("Né Siêu Quái", !attackSuperMobs);
                break;
            case TrainAction.gobackMenu:
                showGobackMenu();
                break;
            case TrainAction.clearList:
                trainList.removeAllElements();
                stopTraining();
                AddOn.tell("Đã Clear Danh Sách Train!");
                break;
            // The focus is read again here, since it can change between opening the menu and
            // choosing; when it is gone, the next case answers.
            case TrainAction.addFocus when Char.myChar().mobFocus is { } focus:
                trainList.addElement(focus.mobId);
                AddOn.tell("Đã Thêm Quái: " + focus.mobId);
                break;
            case TrainAction.addFocus:
                AddOn.tell("Vui Lòng Chọn Quái!");
                break;
            case TrainAction.stop:
                stopTraining();
                AddOn.tell("Đã Tắt Auto Train!");
                break;
            // The guard covers both actions and must stand before their own cases. While going
            // back is on, either entry only turns it off, so changing from map to point takes two
            // choices.
            case TrainAction.goback or TrainAction.gobackToPoint when gobackOn:
                endGoback();
                AddOn.tellSwitch("Goback", false);
                break;
            case TrainAction.goback:
                rememberPlace(withPoint: false);
                AddOn.tell("Goback\n" + gobackPlace());
                break;
            case TrainAction.gobackToPoint:
                rememberPlace(withPoint: true);
                AddOn.tell("Goback Tọa Độ\n" + gobackPoint());
                break;
            case TrainAction.askMp:
                AddOn.ask(this, mpPrompt, TextField.NUMERIC);
                break;
        }
    }

    /// <summary>Lists the map's monsters of one kind, or all.</summary>
    private void listMobs(int? templateId)
    {
        trainList.removeAllElements();
        foreach (Mob mob in GameScreen.mobs.items)
        {
            // A null templateId lets every monster through that isn't temporary, the same
            // exclusion as in the menu.
            if (!mob.isTemporary && (templateId == null || mob.templateId == templateId)) trainList.addElement(mob.mobId);
        }
    }

    public void startTraining()
    {
        if (trainList.size() == 0)
        {
            AddOn.tell("Danh Sách Tàn Sát Trống!");
            training = false;
            return;
        }
        // With autoFightEnabled set, training stays false and only autoFight is turned on.
        training = !GameScreen.autoFightEnabled;
        GameScreen.autoFight = true;
    }

    /// <summary>The character stands still at once.</summary>
    private void stopTraining()
    {
        var me = Char.myChar();
        training = GameScreen.autoFight = false;
        // Clearing the flags alone would leave the present target, movement and task in place.
        me.mobFocus = null;
        me.moveTarget = null;
        me.taskCommand = null;
    }

    /// <summary>The way home or back ends with it.</summary>
    private void endGoback()
    {
        gobackOn = false;
        AutoMapTravel travel = AutoMapTravel.instance;
        // Stops a journey only if it leads to the remembered map or home. With gobackMap 7 and
        // home 21, a journey to 30 goes on, and one that wasn't running stays off.
        travel.isTravelling &= travel.targetMap != gobackMap && travel.targetMap != homeOf(Char.myChar());
    }

    private void rememberPlace(bool withPoint)
    {
        gobackOn = true;
        gobackToPoint = withPoint;
        gobackMap = MapTiles.mapId;
        gobackZone = MapTiles.zone;
        // Without a point the old coordinates remain, but gobackToPoint is false and the menu
        // doesn't show them.
        if (withPoint)
        {
            gobackX = Char.myChar().cx;
            gobackY = Char.myChar().cy;
        }
    }

    public void onChatFromMe(string text, string to)
    {
        if (!AddOn.isAnswer(text) || !AddOn.isAsked(mpPrompt)) return;
        // Text that isn't a whole number, such as "abc", leaves homeMpPercent as it was; the input
        // closes after either outcome.
        if (int.TryParse(text, out int percent))
        {
            homeMpPercent = percent;
            AddOn.tell("Về Nhà Khi MP Dưới\n[" + percent + "%]");
        }
        else
        {
            AddOn.tell("%MP Không Hợp Lệ, Vui Lòng Nhập Lại");
        }
        AutoPlayPanel.instance.closeAddOnInput();
    }

    /// <summary>
    /// Nothing to undo: homeMpPercent changes only once an answer has been parsed.
    /// </summary>
    public void onCancelChat()
    {
    }

    /// <summary>
    /// Codes that tie a menu entry to its case in perform; they must differ from each other.
    /// </summary>
    private static class TrainAction
    {
        public const int trainOnKind = 1;
        public const int trainOnAll = 2;
        public const int trainOnList = 3;
        public const int superMobs = 4;
        public const int gobackMenu = 5;
        public const int clearList = 6;
        public const int addFocus = 7;
        public const int stop = 8;
        public const int goback = 9;
        public const int gobackToPoint = 10;
        public const int askMp = 11;
    }
}
