namespace Vorlan;

/// <summary>What all bosses share: the server moves them and says whom they hit; they only play it.</summary>
public abstract class BossMob : Mob
{
    private const int dartType = 24;
    private const int dartGap = 45;

    private static Image? bigShadowImage;

    /// <summary>The point that it is heading for.</summary>
    public int destX;

    public int destY;

    /// <summary>The server has taken it off the map; it isn't painted until it comes back.</summary>
    public bool isRemoved;

    /// <summary>Which of its attacks it plays, whom it hits and how hard.</summary>
    public sbyte attackKind;

    public Char[] attackTargets = [];
    public long[] attackDamages = [];

    protected BossMob(int index, int x, int y, int templateId, long hp, long maxHp)
    {
        mobId = index;
        this.templateId = templateId;
        this.x = spawnX = destX = x + 20;
        this.y = spawnY = destY = y;
        this.hp = hp;
        this.maxHp = maxHp;
        updateHpPercent();
        status = STATUS_STAND;
    }

    public static Image? imgShadowBig => bigShadowImage ??= GameView.loadImage("/mainImage/shadowBig.png");

    public override void stopMoving()
    {
        if (status != STATUS_MOVE) return;
        status = STATUS_STAND;
        counterA = counterB = counterC = 0;
    }

    /// <summary>Hits don't interrupt it: the server says what it does.</summary>
    public override void setInjure()
    {
    }

    /// <summary>Takes it out of the visible map.</summary>
    public void hide()
    {
        x = y = spawnX = spawnY = destX = destY = -1000;
        GameScreen.letGoOf(this);
    }

    /// <summary>Shows the next frame; unlike ordinary monsters it moves on before it shows.</summary>
    protected void stepFrame(int[] seq)
    {
        if (seq.Length == 0) return;
        frameStep++;
        if (frameStep >= seq.Length) frameStep = 0;
        frame = seq[frameStep];
    }

    /// <summary>Moves a quarter of the way to where it is heading.</summary>
    protected void glide() => glideTo(destX, destY);

    protected void glideTo(int toX, int toY)
    {
        x += (toX - x) / 4;
        y += (toY - y) / 4;
    }

    /// <summary>Walks towards its destination; there it stands.</summary>
    protected void walk(int speed)
    {
        injureTicks = 0;
        int distance = destX - x;
        if (distance != 0) dir = Math.Sign(distance);
        x += Math.Sign(distance) * Math.Min(Math.Abs(distance), speed);
        y = destY;
        if (Math.Abs(x - destX) > 1) return;
        x = destX;
        status = STATUS_STAND;
    }

    protected void startAttack(Char[] targets, int[] damages, int kind)
    {
        attackTargets = targets;
        attackDamages = Array.ConvertAll(damages, static damage => (long)damage);
        attackKind = (sbyte)kind;
        frameStep = 0;
        status = STATUS_ATTACK;
    }

    protected void faceFirstTarget()
    {
        if (attackTargets.Length > 0) dir = x < attackTargets[0].cx ? 1 : -1;
    }

    /// <summary>Lands the attack on all its targets and shows an animation on each.</summary>
    protected void hitTargets(int animation)
    {
        for (int i = 0; i < attackTargets.Length; i++)
        {
            Char target = attackTargets[i];
            target.doInjure(attackDamages[i], 0, false, false);
            EffectAnimation.createAtTransformed(animation, target.cx, target.cy, 1, Graphics.TRANSFORM_NONE);
        }
    }

    /// <summary>Sends each target a dart that brings the damage.</summary>
    protected void throwAtTargets(int height)
    {
        for (int i = 0; i < attackTargets.Length; i++)
        {
            FollowerEffect.create(x + dir * dartGap, y - height, attackDamages[i], 0, attackTargets[i], dartType);
        }
    }

    /// <summary>Loads pictures that come with the client; without them the server is asked for those of its template.</summary>
    protected EffectData loadBossData(int dataId)
    {
        var data = new EffectData();
        if (!data.loadPackagedEffect(dataId)) RequestService.getInstance().requestMobTemplate(templateId);
        takeSize(data);
        return data;
    }

    /// <summary>Draws it from such pictures, with its shadow on the ground where it belongs.</summary>
    protected void paintWith(EffectData? data, Graphics g)
    {
        if (isRemoved || data == null) return;
        if (hasShadow && status != STATUS_GONE) g.drawImage(imgShadowBig, shadowX + motion.shiftX, spawnY, StaticTables.CENTER);
        paintBody(g, data);
        paintHpBar(g);
    }

    /// <summary>Draws the wide bar over its head, from two images side by side.</summary>
    protected virtual void paintHpBar(Graphics g)
    {
        int half = Graphics.getImageWidth(hpBarImage);
        int height = Graphics.getImageHeight(hpBarImage);
        int barY = y - h - 5;
        g.drawImage(GameScreen.imgHpBarBg, x - half, barY, StaticTables.TOP_LEFT);
        g.drawImage(GameScreen.imgHpBarBg, x, barY, StaticTables.TOP_LEFT);
        int fill = half * hpPercent / 50;
        paintBarPart(g, x - half, barY, Math.Min(fill, half), height);
        paintBarPart(g, x, barY, fill - half, height);
    }

    private void paintBarPart(Graphics g, int partX, int barY, int width, int height)
    {
        if (width > 0) g.drawRegion(hpBarImage, 0, 0, width, height, Graphics.TRANSFORM_NONE, partX, barY, StaticTables.TOP_LEFT);
    }
}
