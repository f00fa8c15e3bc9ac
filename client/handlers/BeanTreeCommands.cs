/*
 * Handles the three bean tree messages: the tree's state, its menu and the start of a harvest. A
 * leading byte picks the reader, and any other value is ignored. State and harvest messages are
 * read through before GameScreen.beanTree is checked, so without a tree they change nothing. Both
 * end in startBeanCountdown, which restarts the tree's clock.
 */
namespace Vorlan;

/// <summary>The bean tree of a map: how it stands, its menu and its harvest.</summary>
public partial class Controller
{
    private void handleMagicTree(Message msg)
    {
        switch (msg.reader.readByte())
        {
            case 0: readBeanTree(msg.reader); break;
            case 1: openBeanTreeMenu(msg.reader); break;
            case 2: startBeanHarvest(msg.reader); break;
        }
    }

    private static void readBeanTree(DataReader reader)
    {
        short imageId = reader.readShort();
        string name = Util.filterText(reader.readUTF());
        readShorts(reader, 2);
        reader.readByte();
        short beans = reader.readShort();
        short maxBeans = reader.readShort();
        reader.readUTF();
        int seconds = reader.readInt();
        // Two is the number of bytes one slot takes, an x and a y byte, so 5 slots need 10 bytes.
        int slots = reader.checkedCount(reader.readByte(), 2);
        int[] slotX = new int[slots];
        int[] slotY = new int[slots];
        for (int i = 0; i < slots; i++)
        {
            slotX[i] = reader.readByte();
            slotY[i] = reader.readByte();
        }
        bool isGrowing = reader.readBoolean();

        BeanTree? tree = GameScreen.beanTree;
        if (tree == null) return;
        // What is first asked for by the paint is missing in that picture: the beans would hang in the air.
        SmallImageCache.isReady(imageId);
        tree.imageId = imageId;
        tree.name = name;
        tree.beanCount = beans;
        tree.maxBeans = maxBeans;
        tree.beanSlotX = slotX;
        tree.beanSlotY = slotY;
        tree.growing = isGrowing;
        startBeanCountdown(tree, seconds);
    }

    private static void startBeanCountdown(BeanTree tree, int seconds)
    {
        // The seconds count from the moment the message is handled, so both values have to be set
        // together.
        tree.secondsLeft = seconds;
        tree.lastSecondTime = SystemUtils.currentTimeMillis();
        tree.refreshLabel = true;
    }

    private static void openBeanTreeMenu(DataReader reader)
    {
        var menu = new ObjectList<Command>();
        while (reader.available() > 0)
        {
            menu.addElement(new Command(reader.readUTF(), GameView.instance, CanvasAction.beanTreeMenuRow, null));
        }
        // The rows are read first in either case; when take returns true the menu is not opened.
        if (!AnsweredMenus.take(BeanTree.npcTemplateId)) GameView.menu.startAt(menu);
    }

    private static void startBeanHarvest(DataReader reader)
    {
        short beansLeft = reader.readShort();
        int seconds = reader.readInt();
        BeanTree? tree = GameScreen.beanTree;
        if (tree == null) return;
        // Only the target is stored here; beanCount keeps its old value.
        tree.harvestTarget = beansLeft;
        tree.harvesting = true;
        startBeanCountdown(tree, seconds);
    }
}
