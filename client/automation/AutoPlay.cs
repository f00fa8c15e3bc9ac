/*
 * Looks for an item that is near, free and wanted, goes to it and asks the server for it until the
 * focus is gone or patience runs out. On an update chooseItem puts a candidate into the
 * character's itemFocus, then pickStep works on whatever is in focus, even an item that was put
 * there elsewhere. Progress is kept partly here, in lastPickTime and asked, and partly on the
 * item, in triedUntil and leftUntil, which AutoMapTravel shares through isLeft and givesUp. The
 * menu and the chat prompts set the fields that these steps read.
 */
namespace Vorlan;

/// <summary>Picks up items near the own character.</summary>
public class AutoPlay : ActionListener, ChatInputListener, AddOnPart
{
    /// <summary>
    /// Has to stay below the gap in givesUp: pickStep does nothing during this pause, so a longer
    /// one could skip the span in which an item is given up, and its try would start anew.
    /// </summary>
    private const int pauseMs = 550;
    private const int askMs = 2500;
    private const int walkMs = 2000;
    private const int msPerPixel = 10;
    private const int reachX = 40;
    private const int reachY = 39;
    private const int leaveMs = 30_000;
    private const int nobody = -1;
    private const int ownItems = 0;
    private const int listedItems = 1;

    public static readonly AutoPlay instance = new();

    public readonly string[] rangePrompt = ["Nhập khoảng cách nhặt", "khoảng cách (>50)"];
    public readonly string[] idPrompt = ["Nhập ID của item", "ID"];

    public bool pickUpOn;
    /// <summary>0 takes items of the player and of nobody, 1 only those on the list.</summary>
    public int pickMode;
    /// <summary>Takes every item, whoever owns it.</summary>
    public bool pickAll;
    public bool teleportToItem;
    /// <summary>
    /// Limit for each axis on its own, bounds included, so 50 accepts an item 50 across and 50
    /// down. It counts when an item is chosen, not for one already in focus.
    /// </summary>
    public int pickRange = 50;
    /// <summary>Item templates for the list mode.</summary>
    public readonly ObjectList<int> pickList = new();
    public long lastPickTime;
    /// <summary>The item that was asked for last.</summary>
    private ItemMap? asked;

    private readonly AddOnOptions options = new();

    public AutoPlay()
    {
        // The delegates return references, so a toggle changes the field itself.
        options.add(PickUpAction.all, "Nhặt Tất Cả", () => ref pickAll);
        options.add(PickUpAction.teleport, "Dịch Đến Item", () => ref teleportToItem);
    }

    public void show()
    {
        var menu = new AddOnMenu(this);
        menu.addSwitch("Auto Nhặt", pickUpOn && pickMode == ownItems, PickUpAction.own);
        options.addRow(menu, PickUpAction.all);
        menu.addSwitch("Nhặt Theo Danh Sách", pickUpOn && pickMode == listedItems, PickUpAction.listed);
        options.addRow(menu, PickUpAction.teleport);
        menu.add("Khoảng Cách Nhặt\n[" + pickRange + "]", PickUpAction.askRange);
        menu.add("Xem Danh Sách Nhặt", PickUpAction.tellList);
        menu.add("Clear Danh Sách Nhặt", PickUpAction.clearList);
        menu.add("Xem danh sách ItemID", PickUpAction.showTemplates);
        menu.add("Thêm ItemID", PickUpAction.askId);
        if (Char.myChar().itemFocus?.template is { } template) menu.add($"Thêm: {template.name} [{template.id}] ", PickUpAction.addFocus);
        menu.open();
    }

    public void perform(int action, object? param)
    {
        // The rows for all items and for teleporting end here, which is why the switch has no case
        // for them.
        if (options.toggle(action)) return;
        switch (action)
        {
            case PickUpAction.own:
                togglePickUp(ownItems, "Auto Nhặt");
                break;
            case PickUpAction.listed:
                togglePickUp(listedItems, "Nhặt Theo Danh Sách");
                break;
            case PickUpAction.askRange:
                AddOn.ask(this, rangePrompt, TextField.NUMERIC);
                break;
            case PickUpAction.tellList:
                AddOn.tell(pickList.size() == 0 ? "Danh Sách Trống!" : string.Join(' ', pickList.items) + " ");
                break;
            case PickUpAction.clearList:
                pickList.removeAllElements();
                AddOn.tell("Đã Clear Danh Sách Nhặt!");
                break;
            case PickUpAction.askId:
                AddOn.ask(this, idPrompt, TextField.NUMERIC);
                break;
            // The focus is looked up again because it may have changed or gone since the menu was
            // built; without one nothing is added.
            case PickUpAction.addFocus when Char.myChar().itemFocus?.template is { } template:
                pickList.addElement(template.id);
                AddOn.tell($"Đã thêm {template.name} [{template.id}]");
                break;
            case PickUpAction.showTemplates:
                showItemTemplateList();
                break;
        }
    }

    private void togglePickUp(int mode, string title)
    {
        pickMode = mode;
        pickUpOn = !pickUpOn;
        AddOn.tellSwitch(title, pickUpOn);
    }

    public void onChatFromMe(string text, string to)
    {
        // The prompt last shown tells what the number means, as both questions are answered
        // through this method.
        bool isRange = AddOn.isAsked(rangePrompt);
        if (!AddOn.isAnswer(text) || (!isRange && !AddOn.isAsked(idPrompt))) return;
        if (!int.TryParse(text, out int number))
        {
            AddOn.tell("Số Không Hợp Lệ, Vui Lòng Nhập Lại!");
        }
        else if (isRange)
        {
            pickRange = number;
            AddOn.tell("Khoảng Cách Nhặt: " + number);
        }
        else
        {
            pickList.addElement(number);
            AddOn.tell("Đã Thêm Item " + number);
        }
        AutoPlayPanel.instance.closeAddOnInput();
    }

    public void onCancelChat()
    {
    }

    public void update()
    {
        if (!pickUpOn || AutoTrainPanel.instance.isAtWork || Char.myChar().isDead()) return;
        chooseItem();
        if (Char.myChar().itemFocus != null) pickStep();
    }

    /// <summary>Takes the first wanted item in range into focus, unless there is one already.</summary>
    public void chooseItem()
    {
        var me = Char.myChar();
        if (me.itemFocus != null) return;
        // A bag array without slots isn't taken for a full bag.
        bool isFull = me.bagItems.Length > 0 && GameScreen.isBagFull();
        foreach (ItemMap item in GameScreen.mapItems.items)
        {
            bool isInRange = Math.Abs(me.cx - item.x) <= pickRange && Math.Abs(me.cy - item.y) <= pickRange;
            bool isTakeable = !isLeft(item) && !item.isTaken && (!isFull || needsNoSlot(item));
            // Items marked isAskedFirst are passed over here; only a focus set elsewhere brings
            // one to pickStep.
            if (isInRange && isTakeable && isWanted(item) && !item.isAskedFirst)
            {
                me.itemFocus = item;
                return;
            }
        }
    }

    /// <summary>Money goes into the purse, and some things lie on others of their kind.</summary>
    private static bool needsNoSlot(ItemMap item)
    {
        if (item.template is not { } template) return false;
        // An empty slot yields null, which equals no id, so it never counts as a stack.
        return template.type is 9 or 10 or 34 || (template.isStackable && Array.Exists(Char.myChar().bagItems, other => other?.template.id == template.id));
    }

    public bool isWanted(ItemMap item)
    {
        // Comes before the mode and owner checks, so the list is ignored as well. Otherwise a
        // listed item that belongs to another player is still refused.
        if (pickAll) return true;
        bool isListed = pickMode == ownItems || (item.template != null && pickList.contains(item.template.id));
        return isListed && (item.ownerId == Char.myChar().charId || item.ownerId == nobody);
    }

    /// <summary>Goes to the item in focus and picks it up there.</summary>
    public void pickStep()
    {
        var me = Char.myChar();
        long now = SystemUtils.currentTimeMillis();
        // The pause holds back walking too, not just the next request.
        if (me.itemFocus is not { } item || now - lastPickTime < pauseMs) return;
        // While the map is changing the item is approached on foot, even with teleporting switched
        // on.
        bool isJump = teleportToItem && !Char.isChangingMap;
        if (!isJump)
        {
            int distanceX = Math.Abs(me.cx - item.x);
            me.dir = me.cx < item.x ? 1 : -1;
            if (distanceX > reachX || Math.Abs(me.cy - item.y) > reachY)
            {
                // Patience grows with the way: 300 pixels across allow 2000 + 300 * 10 = 5000 ms.
                // The value from the first call of a try holds; later calls don't extend it.
                if (givesUp(item, walkMs + distanceX * msPerPixel)) return;
                me.moveTarget = new MovePoint(item.x, item.y);
                // An attack on arrival would ask for the item, too.
                me.taskCommand = null;
                forgetKeys();
                return;
            }
        }
        // A newly reached item gets the full asking time, whatever the walk has used up. Requests
        // at 0, 550, 1100, 1650 and 2200 ms fit into 2500; the step at about 2750 gives up.
        // Clearing asked then lets a later try start with fresh time.
        if (asked != item) item.triedUntil = now + askMs;
        asked = givesUp(item) ? null : item;
        if (asked == null) return;
        forgetKeys();
        if (isJump) teleportTo(item.x, item.y);
        // Nothing was sent, so lastPickTime stays as it is.
        if (item.isAskedFirst) return;
        lastPickTime = now;
        RequestService.getInstance().pickItemOnMap(item.id);
    }

    /// <summary>No key leads the character elsewhere. Taps still count, and so do the keys of the chat line.</summary>
    private static void forgetKeys()
    {
        // With the chat line open the keys belong to the text being typed.
        if (!ChatInputBox.getInstance().shown) GameScreen.forgetKeys();
    }

    internal static bool isLeft(ItemMap item) => SystemUtils.currentTimeMillis() < item.leftUntil;

    /// <summary>What can't be had in time, for whatever reason, is left alone for a while.</summary>
    internal static bool givesUp(ItemMap item, int patienceMs = askMs)
    {
        // Tells a running try from an old one. A try begun at 0 with 2500 ms ends in a call
        // between 2500 and 3500; a first call after that starts a new try instead. Callers
        // therefore have to come back within this gap.
        const int gapMs = 1000;
        long now = SystemUtils.currentTimeMillis();
        // The last try is long over.
        if (now > item.triedUntil + gapMs) item.triedUntil = now + patienceMs;
        if (now < item.triedUntil) return false;
        item.leftUntil = now + leaveMs;
        // Another item in focus is left alone; clearing this one lets chooseItem pick the next.
        if (Char.myChar().itemFocus == item) Char.myChar().itemFocus = null;
        return true;
    }

    /// <summary>Sets the own character down at a point. The small step in between makes the server take note of it.</summary>
    public void teleportTo(int x, int y)
    {
        AutoPlayPanel.instance.teleportTo(x, y);
        AutoPlayPanel.instance.teleportTo(x, y + 1);
        AutoPlayPanel.instance.teleportTo(x, y);
    }

    /// <summary>Shows the numbers and names of all items.</summary>
    public void showItemTemplateList()
    {
        const int bubbleTime = 100000;
        const int closeBubble = 1001;

        var lines = new List<string>();
        for (int id = 0; id < ItemTemplates.size(); id++)
        {
            // Ids without a template are skipped, and the others keep their own id as the number,
            // which is what the id prompt expects.
            if (ItemTemplates.get(id) is { } template) lines.Add(id + ". " + template.name);
        }
        if (lines.Count == 0) return;
        SpeechBubble.startScrollBubble(string.Join('\n', lines), bubbleTime, new Npc(-1, 0, 0, 0, 0, 0));
        // Can only be read after startScrollBubble, which provides the bubble that gets the close
        // button.
        SpeechBubble bubble = SpeechBubble.scrollBubble!;
        bubble.leftCommand = new Command(TextTable.close, bubble, closeBubble, null, GameView.width / 2 - 35, GameView.height - 35);
    }

    private static class PickUpAction
    {
        public const int own = 1;
        public const int all = 2;
        public const int listed = 3;
        public const int teleport = 4;
        public const int askRange = 5;
        public const int tellList = 6;
        public const int clearList = 7;
        public const int askId = 8;
        public const int addFocus = 9;
        public const int showTemplates = 10;
    }
}
