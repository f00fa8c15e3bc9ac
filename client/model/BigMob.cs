namespace Vorlan;

/// <summary>A boss whose moves and attacks are described by the server's frame table.</summary>
public class BigMob : BossMob
{
    // Rows of the frame table. The attacks 1 to 10 follow the move.
    private const int rowStand = 0;
    private const int rowMove = 1;
    private const int rowDying = 13;
    private const int rowHitSteps = 15;
    private const int rowHitAnimations = 16;
    private const int rows = 17;
    private const int attackCount = 10;

    private const int jumpDistance = 100;

    /// <summary>Null until the server has sent it; the boss stands still so long.</summary>
    public int[][]? frameTable;

    public BigMob(int index, int x, int y, int templateId, long hp, long maxHp)
        : base(index, x, y, templateId, hp, maxHp)
    {
        loadData();
    }

    /// <summary>Walks to a point, or jumps there when it is far from where it should be; y -1 keeps the height.</summary>
    public void moveTo(int x, int y)
    {
        if (y == -1)
        {
            destX = x;
            status = STATUS_MOVE;
        }
        else if (Util.distance(this.x, this.y, destX, destY) > jumpDistance)
        {
            this.x = x;
            this.y = y;
            status = STATUS_STAND;
        }
        else
        {
            destX = x;
            destY = y;
            status = STATUS_MOVE;
        }
    }

    public void attackChars(Char[] targets, int[] damages, int kind, int dir)
    {
        startAttack(targets, damages, kind);
        this.dir = dir;
        glide();
    }

    /// <summary>Stops it on its last frame.</summary>
    public void rest() => status = STATUS_REST;

    /// <summary>Freezes it: it is still shown, but nobody can attack it.</summary>
    public void setStand() => status = STATUS_GONE;

    public override void update()
    {
        if (getTemplate() is not { } template) return;
        if (template.data == null) loadData();
        if (frameTable == null && template.data != null) loadFrameTable();
        if (frameTable == null || status == STATUS_GONE) return;
        updateShadow(y);
        switch (status)
        {
            case STATUS_DEAD:
                int[] dying = frameTable[rowDying];
                frameStep = Math.Min(frameStep + 1, dying.Length - 1);
                frame = dying[frameStep];
                glide();
                break;
            case STATUS_STAND:
                stepFrame(frameTable[rowStand]);
                glide();
                break;
            case STATUS_ATTACK:
                updateAttack(frameTable);
                break;
            case STATUS_MOVE:
                stepFrame(frameTable[rowMove]);
                walk(template.speed);
                break;
            case STATUS_DROP_IN:
                updateDropIn();
                break;
        }
    }

    /// <summary>Takes over the server's frame table for this kind, when it is there and complete.</summary>
    public override void loadFrameTable()
    {
        if (getTemplate()?.data is { } data) takeSize(data);
        int[][]? table = Controller.mobFrameTables.get(templateId.ToString());
        if (table is { Length: >= rows } && table[rowStand].Length > 0 && table[rowMove].Length > 0 && table[rowDying].Length > 0)
        {
            frameTable = table;
        }
    }

    private void updateAttack(int[][] table)
    {
        int attack = attackKind - 1;
        int[] sequence = attack is >= 0 and < attackCount ? table[rowMove + attackKind] : [];
        if (sequence.Length == 0 || frameStep + 1 == sequence.Length) status = STATUS_STAND;
        stepFrame(sequence);
        if (sequence.Length > 0 && attack < table[rowHitSteps].Length && frameStep == table[rowHitSteps][attack])
        {
            hitTargets(attack < table[rowHitAnimations].Length ? table[rowHitAnimations][attack] : 0);
        }
    }

    public override void paint(Graphics g)
    {
        if (isRemoved || getTemplate()?.data is not { } data) return;
        if (hasShadow) GroundShadow.paint(g, imgShadowBig, GroundShadow.follow(motion, shadowX, shadowY), shadowY, shadowY - 5, GroundShadow.isCutHere);
        paintBody(g, data);
        paintHpBar(g);
    }
}
