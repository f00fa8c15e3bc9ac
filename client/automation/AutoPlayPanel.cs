/*
 * Builds the menus of the automation hub, carries out what is chosen in them, and owns the one
 * input box that questions go through. show() opens the main menu, and a choice comes back to
 * perform() as an action number with an optional parameter; from there a plain switch flips, a
 * submenu or another panel opens, or a question is asked. A question passes through
 * openAddOnInput(), and its answer returns to onChatFromMe() of the listener given with it.
 * Nothing but the title in the box says which question is open, so it has to be set before the
 * answer comes. State such as nameMode sits in fields, and menus read it when they are built, so a
 * caption shows the value of that moment.
 */
using System.Globalization;

namespace Vorlan;

/// <summary>
/// The hub of the automation add-on: its menus, options and keys, and the input box that all its parts share.
/// Titles and hints are its own and exist in one language.
/// </summary>
public partial class AutoPlayPanel : ActionListener, ChatInputListener
{
    private const int firstBallMap = 85;
    private const int lastBallMap = 91;

    public static readonly AutoPlayPanel instance = new();

    public readonly ChatInputBox inputBox;
    /// <summary>
    /// The order is bound to openPart(): show() sends the index of a caption as the parameter, so
    /// "Auto Nhặt" at index 2 opens case 2. Moving or inserting a caption needs the same change in
    /// the cases there.
    /// </summary>
    public readonly string[] menuCaptions =
        ["Auto Skill", "Auto Đậu", "Auto Nhặt", "Auto Luyện Tập", "Auto Chat", "Auto Cộng Điểm", "Khác"];

    // Title and hint of the questions; the title also tells which question was answered.

    public readonly string[] speedPrompt = ["Nhập tốc độ Game", "tốc độ (1 - 3)"];
    public readonly string[] starPrompt = ["Nhập số sao tối đa", "số sao"];
    public readonly string[] lockPrompt = ["Nhập charID lock", "charID"];

    public bool showCrystalStars = true;
    public bool showBackground = true;
    public bool showBadge = true;
    /// <summary>Names over characters: 0 by the game's rules, 1 always, 2 never.</summary>
    public int nameMode = 1;

    private readonly AddOnOptions options = new();

    public AutoPlayPanel()
    {
        // The lambdas return references to the fields, so a toggle through the options changes the
        // very field that other code reads. The action given here is also the key by which
        // addRow() and toggle() find the option.
        options.add(AddOnAction.crystalStars, "Hiện\nSao Pha Lê", () => ref showCrystalStars, notice: "Hiện Sao Pha Lê");
        options.add(AddOnAction.playerList, "Danh Sách\nNhân vật", () => ref showPlayerList, notice: "");
        options.add(AddOnAction.background, "Tắt Background", () => ref showBackground, notice: "");
        options.add(AddOnAction.badge, "Huy Hiệu", () => ref showBadge, notice: "");
        options.add(AddOnAction.bossNotices, "Hiển Thị", () => ref showBossNotices, notice: "");
        options.add(AddOnAction.autoRevive, "Auto Hồi Sinh", () => ref autoRevive, isCostly: true);

        inputBox = new ChatInputBox();
    }

    public void show()
    {
        var menu = new AddOnMenu(this);
        // All entries share one action and differ by their index, which perform() hands on to
        // openPart().
        for (int part = 0; part < menuCaptions.Length; part++) menu.add(menuCaptions[part], AddOnAction.openPart, part);
        menu.open();
    }

    public void showOtherMenu()
    {
        var menu = new AddOnMenu(this);
        // The invariant culture writes a speed such as 1.5 with a point, the same form in which
        // onChatFromMe() reads it.
        menu.add("Tốc Độ\nGame\n[" + Program.timeScale.ToString(CultureInfo.InvariantCulture) + "]", AddOnAction.askSpeed);
        menu.add("Hiện Thị", AddOnAction.displayMenu);
        // Takes the present value alone, not a reference as the options do, so perform() needs its
        // own case for this switch.
        menu.addSwitch("Auto Login", autoLogin, AddOnAction.autoLogin);
        options.addRow(menu, AddOnAction.autoRevive);
        menu.add("Auto Map", AddOnAction.travelMenu);
        menu.add("Auto\nVật Phẩm", AddOnAction.itemsMenu);
        menu.open();
    }

    public void showDisplayMenu()
    {
        var menu = new AddOnMenu(this);
        options.addRow(menu, AddOnAction.crystalStars);
        options.addRow(menu, AddOnAction.playerList);
        menu.add("Tên\nNhân vật", AddOnAction.nameMenu);
        menu.add("Thông Báo\nBOSS", AddOnAction.bossMenu);
        options.addRow(menu, AddOnAction.background);
        menu.open();
    }

    public void showNameMenu()
    {
        var menu = new AddOnMenu(this);
        menu.add("Tự động\n" + markOf(0), AddOnAction.namesAutomatic);
        menu.add("Bật\n" + markOf(1), AddOnAction.namesOn);
        menu.add("Tắt\n" + markOf(2), AddOnAction.namesOff);
        options.addRow(menu, AddOnAction.badge);
        menu.open();
    }

    public void showBossNoticeMenu()
    {
        var menu = new AddOnMenu(this);
        options.addRow(menu, AddOnAction.bossNotices);
        menu.add("Lịch Sử", AddOnAction.bossHistory);
        menu.open();
    }

    /// <summary>
    /// With nameMode 1, markOf(1) gives "[!]" and the other two give an empty text, so one of the
    /// three entries is marked.
    /// </summary>
    private string markOf(int mode) => nameMode == mode ? "[!]" : "";

    /// <summary>Asks for a text or a number; the answer goes to the listener.</summary>
    public void openAddOnInput(ChatInputListener listener, string title, string hint, int inputMode)
    {
        // There is one box for all questions, so a new question overwrites the title, and with it
        // the identity, of one still open.
        inputBox.place();
        inputBox.title = title;
        inputBox.textField.hint = hint;
        inputBox.textField.setInputType(inputMode);
        inputBox.left.caption = TextTable.ok;
        inputBox.right.caption = TextTable.close;
        // Comes last, when the title and captions already belong to this question.
        inputBox.startChat(listener, "");
    }

    /// <summary>
    /// Hides the box but leaves its title and text as they are.
    /// </summary>
    public void closeAddOnInput() => inputBox.shown = false;

    public void perform(int action, object? param)
    {
        // Switches registered in the constructor are dealt with here and have no case below. The
        // player list is the one among them whose new value is also stored.
        if (options.toggle(action))
        {
            if (action == AddOnAction.playerList) LocalStore.saveSwitch("showchar", showPlayerList);
            return;
        }
        switch (action)
        {
            // The type pattern is a guard: with a parameter of another type no case matches and
            // nothing happens. The cases for stars and abilities work the same way.
            case AddOnAction.openPart when param is int part:
                openPart(part);
                break;
            case AddOnAction.askSpeed:
                openAddOnInput(this, speedPrompt[0], speedPrompt[1], TextField.ANY);
                break;
            case AddOnAction.pickUp:
                AutoPlay.instance.show();
                break;
            case AddOnAction.bossMenu:
                showBossNoticeMenu();
                break;
            case AddOnAction.bossHistory:
                GameView.panel.openBossNames();
                GameView.panel.show();
                break;
            case AddOnAction.autoLogin:
                toggleAutoLogin();
                break;
            case AddOnAction.raiseStars when param is Item item:
                // Stops a running job before its item is replaced. It stays off if the player
                // cancels, until an answer starts it again.
                autoStar = false;
                openAddOnInput(this, starPrompt[0], starPrompt[1], TextField.ANY);
                // The answer will bring just a number, so the item has to be remembered here, by
                // its slot and by its template.
                starItemIndex = item.slotIndex;
                starItemTemplate = item.template.id;
                break;
            case AddOnAction.rollAbility when param is string ability:
                rollFor(ability);
                break;
            case AddOnAction.displayMenu:
                showDisplayMenu();
                break;
            case AddOnAction.nameMenu:
                showNameMenu();
                break;
            case AddOnAction.namesAutomatic or AddOnAction.namesOn or AddOnAction.namesOff:
                // The three actions follow one another in the order of the modes: namesOff is 18,
                // and 18 - 16 gives mode 2.
                nameMode = action - AddOnAction.namesAutomatic;
                break;
            case AddOnAction.travelMenu:
                AutoMapTravel.instance.show();
                break;
            case AddOnAction.itemsMenu:
                AutoTradePanel.instance.show();
                break;
        }
    }

    private void openPart(int part)
    {
        switch (part)
        {
            case 0:
                AutoSkillPanel.instance.show();
                break;
            case 1:
                AutoBeanPanel.instance.show();
                break;
            case 2:
                AutoPlay.instance.show();
                break;
            case 3:
                AutoTrainPanel.instance.show();
                break;
            case 4:
                AutoChat.instance.show();
                break;
            case 5:
                AutoStatPanel.instance.show();
                break;
            case 6:
                showOtherMenu();
                break;
        }
    }

    /// <summary>Takes the answer to one of the hub's own questions.</summary>
    public void onChatFromMe(string text, string to)
    {
        string answer = inputBox.textField.text;
        // An empty answer counts as giving up: the box closes without a message.
        if (answer.Length == 0 || text.Length == 0)
        {
            closeAddOnInput();
            return;
        }
        // Titles are compared by their text, so the questions must keep different titles.
        if (inputBox.title == speedPrompt[0])
        {
            // Parsing doesn't depend on the language of the system: "1.5" is taken, while "1,5"
            // reads the comma as a group separator, becomes 15 and is refused by the range.
            if (double.TryParse(answer, CultureInfo.InvariantCulture, out double speed) && speed is >= 1 and <= 3)
            {
                Program.timeScale = speed;
            }
            else
            {
                AddOn.tell("Tốc độ game Không Hợp Lệ, Vui Lòng Nhập Lại");
            }
        }
        else if (inputBox.title == starPrompt[0])
        {
            if (int.TryParse(answer, out int limit)) startAutoStar(limit);
            else AddOn.tell("Số sao Không Hợp Lệ, Vui Lòng Nhập Lại");
        }
        else if (inputBox.title == lockPrompt[0])
        {
            // The id is taken as typed, without looking for such a character on the map.
            if (int.TryParse(answer, out int charId))
            {
                lockedCharId = charId;
                targetLock = true;
                AddOn.tell("Đã Thêm: " + charId);
            }
            else
            {
                AddOn.tell("CharID Không Hợp Lệ, Vui Lòng Nhập Lại");
            }
        }
        else
        {
            // The title belongs to none of the hub's questions, so the box is left open.
            return;
        }
        // Reached after a refused answer too, so the player has to open the question again.
        closeAddOnInput();
    }

    public void onCancelChat()
    {
    }

    public void changeCharacter()
    {
        options.changeCharacter();
        // These two jobs aren't registered as options, so they have to be stopped separately.
        autoStar = autoAbility = false;
    }

    internal static class AddOnAction
    {
        public const int openPart = 1;
        public const int askSpeed = 2;
        public const int crystalStars = 3;
        public const int pickUp = 4;
        public const int bossMenu = 5;
        public const int bossNotices = 6;
        public const int bossHistory = 7;
        public const int autoLogin = 8;
        public const int background = 9;
        public const int raiseStars = 10;
        public const int rollAbility = 11;
        public const int playerList = 12;
        public const int autoRevive = 13;
        public const int displayMenu = 14;
        public const int nameMenu = 15;
        /// <summary>
        /// This and the next two must stay consecutive and in the order of nameMode, because
        /// perform() subtracts the first from the action.
        /// </summary>
        public const int namesAutomatic = 16;
        public const int namesOn = 17;
        public const int namesOff = 18;
        public const int badge = 19;
        public const int travelMenu = 20;
        public const int itemsMenu = 21;
    }
}
