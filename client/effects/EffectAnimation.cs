namespace Vorlan;

/// <summary>A short animation of small images on the map: on a character, on a monster or at a point.</summary>
public class EffectAnimation : MapEffectBase
{
    // At the lowest zoom a phone draws only so many of them in a frame.
    private const int maxPaintedAtZoom1 = 7;
    private const int ownerCheckTicks = 11;

    // Auras start one after the other all the time: those that have ended are used again.
    private static readonly Stack<EffectAnimation> spare = new();

    private EffectFrames animTemplate;

    public int frame;
    public int x;
    public int y;

    /// <summary>The character or monster that it follows, or null.</summary>
    public Char? character;

    public Mob? mob;

    /// <summary>Passes still to play; 0 and less play one.</summary>
    public short loops;

    public int transform;

    protected EffectAnimation(EffectFrames animTemplate, int loops)
    {
        this.animTemplate = animTemplate;
        this.loops = (short)loops;
    }

    public static void createOnChar(int id, Char character, int loops)
    {
        if (findFrames(id) is { } frames) create(frames, loops).character = character;
    }

    public static void createOnMob(int id, Mob mob, int loops)
    {
        if (findFrames(id) is { } frames) create(frames, loops).mob = mob;
    }

    public static void createAt(int id, int x, int y, int loops) => createAtTransformed(id, x, y, loops, Graphics.TRANSFORM_NONE);

    public static void createAtTransformed(int id, int x, int y, int loops, int transform)
    {
        if (findFrames(id) is not { } frames) return;
        EffectAnimation animation = create(frames, loops);
        animation.x = x;
        animation.y = y;
        animation.transform = transform;
    }

    private static EffectAnimation create(EffectFrames frames, int loops)
    {
        if (spare.TryPop(out EffectAnimation? animation))
        {
            animation.animTemplate = frames;
            animation.loops = (short)loops;
            animation.frame = animation.transform = 0;
        }
        else
        {
            animation = new EffectAnimation(frames, loops);
        }
        mapEffects.addElement(animation);
        return animation;
    }

    /// <summary>The frames of an animation, or null when there is nothing to show. Ids count from 1.</summary>
    protected static EffectFrames? findFrames(int id)
    {
        EffectFrames?[] table = GameScreen.effectFrameTable;
        EffectFrames? frames = id >= 1 && id <= table.Length ? table[id - 1] : null;
        return frames is { pieces.Length: > 0 } ? frames : null;
    }

    public override void update()
    {
        frame++;
        if (frame >= animTemplate.pieces.Length)
        {
            frame = 0;
            loops--;
            if (loops <= 0)
            {
                leave();
                return;
            }
        }
        if (GameView.gameTick % ownerCheckTicks == 0 && hasLostCharacter()) leave();
    }

    protected virtual void leave()
    {
        mapEffects.removeElement(this);
        character = null;
        mob = null;
        spare.Push(this);
    }

    private bool hasLostCharacter() =>
        character != null && character != Char.myCharInstance && !GameScreen.chars.contains(character);

    public override void paint(Graphics g)
    {
        if (Graphics.zoom == 1 && ++GameScreen.effectPaintCount > maxPaintedAtZoom1) return;
        if (character != null)
        {
            x = character.cx;
            y = character.cy + GameView.groundOffset;
        }
        if (mob != null)
        {
            x = mob.x;
            y = mob.y + GameView.groundOffset;
        }
        EffectPiece piece = animTemplate.pieces[frame];
        int pieceX = x + piece.dx;
        int pieceY = y + piece.dy;
        if (isShownAt(pieceX, pieceY)) SmallImageCache.drawSmallImage(g, piece.imageId, pieceX, pieceY, transform, StaticTables.CENTER);
    }

    protected virtual bool isShownAt(int x, int y) => GameView.isInGameCamera(x, y);
}

/// <summary>The same animation on the game panel.</summary>
public class EffectAnimationLayer0 : EffectAnimation
{
    private EffectAnimationLayer0(EffectFrames animTemplate, int loops) : base(animTemplate, loops)
    {
    }

    public static void createOnPanel(int id, int x, int y, int loops)
    {
        if (findFrames(id) is { } frames) panelEffects.addElement(new EffectAnimationLayer0(frames, loops) { x = x, y = y });
    }

    protected override void leave() => panelEffects.removeElement(this);

    protected override bool isShownAt(int x, int y) => true;
}
