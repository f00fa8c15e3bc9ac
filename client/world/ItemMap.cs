namespace Vorlan;

/// <summary>An item that lies on the map, pops out of a fallen monster or flies to whoever picks it up.</summary>
public class ItemMap : MapObject
{
    public const int askedItem = 673;
    private const int auraType = 22;
    private const int auraPointCount = 120;
    private const int auraStep = 360 / auraPointCount;
    private const int auraFrames = 40;
    private const int sparkleInterval = 10;
    private const int sparkleEffect = 114;

    private const sbyte lyingStatus = 1;
    private const sbyte flying = 2;
    private const int popUpStep = 4;
    private const int popUpHeight = 12;
    private const int longestStep = 200;
    private const int onFeet = Graphics.HCENTER | Graphics.BOTTOM;

    /// <summary>Glitter behind items, and behind commands and slots that have the focus.</summary>
    public static Image? flareImage;
    private static Image? auraImage1;
    private static Image? auraImage2;
    private static Image? auraImage3;

    public readonly int id;
    public readonly ItemTemplate? template;

    /// <summary>The guide asks whether the player wants it.</summary>
    public bool isAskedFirst => template?.id == askedItem;

    /// <summary>Player who may pick it up; -2 marks an item with an aura.</summary>
    public int ownerId;

    /// <summary>Where the item's foot stands on the map.</summary>
    public int x;
    public int y;
    public int targetX;
    public int targetY;
    public int vx;
    public int vy;

    /// <summary>1 lying or falling, 2 on its way to a player, 0 and below popping up by as many pixels.</summary>
    public sbyte status = lyingStatus;

    private Motion motion;

    public int auraRadius;
    private int[] auraX = [];
    private int[] auraY = [];
    public int auraIndex;
    public int auraFrame;

    /// <summary>An item that lies on the map already.</summary>
    /// <param name="extra">Radius of the aura, for items that have one.</param>
    public ItemMap(int ownerId, int id, int templateId, int x, int y, int extra)
    {
        this.ownerId = ownerId;
        this.id = id;
        template = ItemTemplates.get(templateId);
        this.x = targetX = x;
        this.y = targetY = y;
        if (!hasAura) return;
        auraRadius = extra;
        prepareAura();
    }

    private ItemMap(int id, int templateId)
    {
        this.id = id;
        template = ItemTemplates.get(templateId);
    }

    /// <summary>An item that somebody drops: it pops up at his height and falls onto its place.</summary>
    public static ItemMap dropItem(int id, int templateId, int fromX, int fromY, int toX, int toY) =>
        new(id, templateId) { x = toX, y = fromY, targetX = toX, targetY = toY, vy = 5, status = 0 };

    public static void loadImages()
    {
        flareImage = GameView.loadImage("/mainImage/myTexture2dflare.png");
        auraImage1 = GameView.loadImage("/mainImage/myTexture2ditemaura1.png");
        auraImage2 = GameView.loadImage("/mainImage/myTexture2ditemaura2.png");
        auraImage3 = GameView.loadImage("/mainImage/myTexture2ditemaura3.png");
    }

    /// <summary>Somebody has it already, it is on its way to him.</summary>
    public bool isTaken => status == flying;

    // How long the add-on tries to get it, and then leaves it alone.

    public long triedUntil;
    public long leftUntil;

    private bool hasAura => template?.type == auraType;

    /// <summary>Sends the item to the one who picked it up; there it vanishes.</summary>
    public void flyTo(int toX, int toY)
    {
        targetX = toX;
        targetY = toY;
        status = flying;
        vx = toX - x >> 2;
        vy = toY - y >> 2;
    }

    public void update()
    {
        motion.begin(x, y);
        if (status == flying && x == targetX && y == targetY)
        {
            GameScreen.remove(this);
            return;
        }
        if (status <= 0)
        {
            popUp();
        }
        else
        {
            x = approach(x, targetX, vx);
            y = approach(y, targetY, vy);
        }
        if (hasAura) auraTick();
    }

    private void popUp()
    {
        status -= popUpStep;
        if (status >= -popUpHeight) return;
        status = lyingStatus;
        y -= popUpHeight;
    }

    /// <summary>One step towards the target, not past it. Without a speed it is reached at once.</summary>
    private static int approach(int position, int target, int speed)
    {
        if (speed == 0 || position == target) return target;
        int next = position + speed;
        return speed > 0 ? Math.Min(next, target) : Math.Max(next, target);
    }

    /// <summary>Works out the ring on which the aura's light circles; point 0 is to the right, the next ones go upwards.</summary>
    private void prepareAura()
    {
        if (GameView.lowGraphic) return;
        auraX = new int[auraPointCount];
        auraY = new int[auraPointCount];
        for (int i = 0; i < auraPointCount; i++)
        {
            int angle = i * auraStep;
            auraX[i] = x + auraRadius * Util.cos(angle) / 1024;
            auraY[i] = y - auraRadius * Util.sin(angle) / 1024;
        }
    }

    private void auraTick()
    {
        auraFrame = (auraFrame + 1) % auraFrames;
        auraIndex = (auraIndex + 1) % auraPointCount;
        if (auraIndex % sparkleInterval == 0 && !GameView.lowGraphic) EffectAnimation.createAt(sparkleEffect, x - 5, y - 30, 1);
    }

    public void paint(Graphics g)
    {
        motion.look(x, y, longestStep);
        g.translate(motion.shiftX, motion.shiftY);
        paintItem(g);
        g.translate(-motion.shiftX, -motion.shiftY);
    }

    private void paintItem(Graphics g)
    {
        int popUpShift = status < lyingStatus ? status : 0;
        if (hasAura)
        {
            g.drawImage(MapTiles.shadowImage, x + 3, y, Graphics.HCENTER | Graphics.VCENTER);
            g.drawImage(auraFrame > 9 ? auraImage2 : auraImage1, x, y + 3 + popUpShift, onFeet);
            return;
        }
        if (GameView.gameTick % 4 == 0) g.drawImage(flareImage, x, y + status + 13, onFeet);
        if (template != null) SmallImageCache.drawSmallImage(g, template.iconId, x, y + 3 + popUpShift, 0, onFeet);
        if (Char.myChar().itemFocus == this && status != flying)
        {
            g.drawRegion(Mob.imgHpSmall, 0, 24, 9, 6, 0, x, y - 17, Graphics.HCENTER | Graphics.VCENTER);
        }
    }

    /// <summary>The light that circles an item with an aura; painted under the tiles.</summary>
    public void paintAura(Graphics g)
    {
        if (!hasAura || GameView.lowGraphic || auraX.Length == 0) return;
        int lightX = auraX[auraIndex];
        int lightY = auraY[auraIndex] + 3;
        if (auraFrame < 21) g.drawImage(auraImage3, lightX, lightY, onFeet);
        else SmallImageCache.drawSmallImage(g, template!.iconId, lightX, lightY, 0, onFeet);
    }

    public int getX() => x;

    public int getY() => y;

    public int getWidth() => 20;

    public int getHeight() => 20;

    public void stopMoving()
    {
    }

    public bool isInvisible() => false;
}
