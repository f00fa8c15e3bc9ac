/*
 * Runs the player's bean tree as a figure on the map with a label above it. Each update counts
 * secondsLeft down, asks the server once the time is up, rewrites the label and, during a harvest,
 * takes one bean off. No bean is added here: growth comes in through the public fields. Whoever
 * changes those has to set refreshLabel too, as the label otherwise goes on showing the old count.
 */
namespace Vorlan;

/// <summary>The player's own tree, on which healing beans grow while nobody looks.</summary>
public class BeanTree : Npc, ActionListener
{
    public const int npcTemplateId = 4;

    private const int askDelayTicks = 20;
    private const int popEffect = 98;
    private const int labelLift = 20;

    public int imageId;
    public int beanCount;
    public int maxBeans;
    /// <summary>Beans that a harvest leaves on the tree.</summary>
    public int harvestTarget;
    /// <summary>Seconds until the next bean or the end of the upgrade.</summary>
    public int secondsLeft;
    public long lastSecondTime;
    /// <summary>The tree is being upgraded.</summary>
    public bool growing;
    public int[] beanSlotX = [];
    public int[] beanSlotY = [];
    public readonly PopUp label = new("", 0, 0);
    public bool refreshLabel;
    public bool harvesting;
    public bool requestPending;
    public int requestTicks;
    public static Image? beanImage;
    public static ref bool labelShown => ref LoginState.now.beanLabelShown;

    private int shownSeconds = -1;
    /// <summary>Height of the picture when the label was placed; the picture may come later than the tree.</summary>
    private int labelledHeight;

    public BeanTree(int index, int status, int x, int y, int templateId, int avatar)
        : base(index, status, x, y, templateId, avatar)
    {
        beanImage ??= GameView.loadImage("/mainImage/myTexture2dhatdau.png");
        label.command = new Command(null, this, 1, null);
        PopUp.add(label);
    }

    public void perform(int action, object? param)
    {
        if (action == 1) RequestService.getInstance().sendBeanTreeAction(BeanTreeStep.OPEN_MENU);
    }

    /// <summary>
    /// A negative secondsLeft means that no countdown runs. A full tree counts only while it is
    /// being upgraded.
    /// </summary>
    private bool isCounting => secondsLeft >= 0 && (beanCount < maxBeans || growing);

    public override void update()
    {
        label.isVisible = labelShown;
        long seconds = SystemUtils.takeSeconds(ref lastSecondTime);
        // Stops at exactly 0, the value that askForBeans looks for, even when more seconds have
        // passed than were left.
        if (secondsLeft > 0) secondsLeft = (int)Math.Max(secondsLeft - seconds, 0);
        askForBeans();
        updateLabel();
        // Comes after the label has been handled, because dropBean hides it again. The refresh
        // that the last bean asks for is done in the next update.
        if (harvesting) dropBean();
        base.update();
    }

    /// <summary>Once the time is over the server tells what has grown.</summary>
    private void askForBeans()
    {
        // growing is cleared at once, so an upgraded tree with 5 of 5 beans asks a single time.
        // With 3 of 5 the condition holds again in the next update, and a request goes out every
        // 20 updates until new values arrive.
        if (secondsLeft == 0 && (growing || beanCount < maxBeans))
        {
            growing = false;
            requestPending = true;
        }
        if (requestPending && ++requestTicks >= askDelayTicks)
        {
            requestPending = false;
            requestTicks = 0;
            RequestService.getInstance().sendBeanTreeHarvest();
        }
    }

    private void updateLabel()
    {
        if (refreshLabel || labelledHeight != imageHeight())
        {
            refreshLabel = false;
            labelledHeight = imageHeight();
            shownSeconds = secondsLeft;
            string count = beanCount + "/" + maxBeans;
            // With 3 of 5 beans the label reads "3/5" above the countdown, and a full idle tree
            // offers the harvest. In the cases that neither branch takes, the label keeps its old
            // lines.
            if (isCounting || harvesting) setLabel(growing ? TextTable.beanTreeUpgrading : count, TextUtils.formatCountdown(secondsLeft));
            else if (beanCount == maxBeans && !growing) setLabel(TextTable.canHarvest, count);
        }
        // Between refreshes only the last line is replaced, which relies on a refresh having put
        // the countdown there. shownSeconds keeps the text from being formatted again while the
        // second is the same.
        if (isCounting && shownSeconds != secondsLeft && label.lines.Length > 0)
        {
            shownSeconds = secondsLeft;
            label.lines[^1] = TextUtils.formatCountdown(secondsLeft);
        }
    }

    private void setLabel(params string[] lines) => label.setLines(lines, cx, cy - imageHeight() - labelLift);

    private void dropBean()
    {
        label.isVisible = false;
        int bean = beanCount - 1;
        // The highest bean goes first: of 3 beans the one in slot 2 pops. A bean without a slot
        // goes without an effect.
        if (bean >= 0 && bean < beanSlotX.Length)
        {
            // Slots are measured from the top left corner of the picture, while cx and cy mark the
            // middle of its bottom edge.
            EffectAnimation.createAt(popEffect, cx + beanSlotX[bean] - imageWidth() / 2, cy + beanSlotY[bean] - imageHeight(), 1);
        }
        beanCount = Math.Max(bean, 0);
        if (GameView.gameTick % 2 == 0) SoundManager.getInstance().playSound20();
        // From 5 beans with a target of 2 this ends after three updates. A negative target counts
        // as 0, or the harvest would never end.
        if (beanCount <= Math.Max(harvestTarget, 0))
        {
            label.isVisible = true;
            refreshLabel = true;
            harvesting = false;
        }
    }

    public override void paint(Graphics g)
    {
        if (imageId == 0) return;
        int left = cx - imageWidth() / 2;
        int top = cy - imageHeight();
        SmallImageCache.drawSmallImage(g, imageId, cx, cy, Graphics.TRANSFORM_NONE, StaticTables.BOTTOM_HCENTER);
        bool isFocused = Char.myChar().npcFocus == this;
        if (isFocused) g.drawRegion(Mob.imgHpSmall, 0, 0, 9, 6, Graphics.TRANSFORM_NONE, cx, top - 1, StaticTables.BOTTOM_HCENTER);
        if (name.Length > 0)
        {
            GameFont.tahoma7Yellow.drawStringBorder(g, name, cx, top - (isFocused ? 20 : 17), GameFont.CENTER, GameFont.tahoma7Grey);
        }
        for (int bean = 0; bean < beanCount && bean < beanSlotX.Length; bean++)
        {
            g.drawImage(beanImage, left + beanSlotX[bean], top + beanSlotY[bean], 0);
        }
        base.paint(g);
    }

    private int imageWidth() => imageSize().width;

    private int imageHeight() => imageSize().height;

    /// <summary>From the table of small pictures, or from the picture itself once it is there.</summary>
    private (int width, int height) imageSize()
    {
        // The cast to uint turns a negative id into a huge number, so one comparison covers both
        // ends of the table.
        if (SmallImageCache.cells is { } cells && (uint)imageId < (uint)cells.Length && cells[imageId][3] > 0)
        {
            return (cells[imageId][3], cells[imageId][4]);
        }
        Image? image = (uint)imageId < (uint)SmallImageCache.entries.Length ? SmallImageCache.entries[imageId]?.image : null;
        return (Graphics.getImageWidth(image), Graphics.getImageHeight(image));
    }
}
