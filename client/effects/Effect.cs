namespace Vorlan;

/// <summary>
/// Plays an effect template at a point of the map or on a character. All effects of one template share its data.
/// </summary>
public class Effect
{
    /// <summary>Waits in a range of frames until the player comes near, then plays to the end.</summary>
    public const int MODE_TRIGGERED = 0;

    public const int MODE_PLAIN = 1;

    /// <summary>Plays without a break and turns at random.</summary>
    public const int MODE_TURNING = 2;

    /// <summary>Like the plain one, but hidden between two passes.</summary>
    public const int MODE_HIDING = 3;

    public const int MODE_FOLLOWING = 4;

    /// <summary>Follows a character behind its back and plays the frames of what it does.</summary>
    public const int MODE_WORN = 5;

    private const int forever = -1;
    private const int removeAfterPass = -1;

    private const int wornTemplate = 78;
    private const int triggerDistance = 50;

    // Five small effects share one sheet, two frames each.
    private const int firstSharedId = 42;
    private const int lastSharedId = 46;
    private const int sharedFile = 106;
    private const int sharedFrames = 2;
    private const int sharedTicksAFrame = 5;

    private const int firstSoundingId = 62;
    private const int lastSoundingId = 65;
    private const int effectSound = 30;

    private const int maxTemplates = 10;
    private const int templatesDroppedAtOnce = 5;
    private const int mapWithoutLimit = 130;

    /// <summary>The data of all templates in use, oldest first.</summary>
    public static readonly ObjectList<EffectData> templates = new();

    /// <summary>Ids, as text, of the templates that effects at a point have loaded.</summary>
    public static readonly ObjectList<string> createdIds = new();

    /// <summary>Ids, as text, that effects at a point use on this map.</summary>
    public static readonly ObjectList<string> usedIds = new();

    public readonly int id;
    public int mode;
    public int x;
    public int y;

    /// <summary>1 to 4; -n is layer n of the scenery.</summary>
    public int layer;

    /// <summary>As <see cref="EffectData.paint"/> takes it.</summary>
    public int dir;

    /// <summary>Passes still to play, -1 for ever.</summary>
    public int loops;

    /// <summary>Ticks between two passes; -1 removes the effect after the first.</summary>
    public int pause;

    public int pauseCounter;

    /// <summary>Place in the play order, and the frame shown there.</summary>
    public int position;

    public int frame;
    public short[]? activeSequence;

    /// <summary>The waiting range of a triggered effect; the end isn't part of it.</summary>
    public int loopStart = -1;

    public int loopEnd = -1;
    public bool triggered;
    public bool started;
    public bool visible = true;

    /// <summary>False: its character shows it only while it stands.</summary>
    public bool alwaysShown;

    public Char? character;

    private EffectData template;

    /// <summary>An effect on a character, which keeps it in its list.</summary>
    public Effect(int id, Char character, int layer, int loops, int pause, bool alwaysShown)
        : this(id, layer, loops, pause, MODE_FOLLOWING, out _)
    {
        this.character = character;
        this.alwaysShown = alwaysShown;
        x = character.cx;
        y = character.cy;
        dir = -1;
    }

    /// <summary>An effect at a point of the map, for the <see cref="EffectRegistry"/>.</summary>
    public Effect(int id, int x, int y, int layer, int loops, int pause)
        : this(id, layer, loops, pause, MODE_PLAIN, out bool isNewTemplate)
    {
        this.x = x;
        this.y = y;
        string idText = id.ToString();
        if (isNewTemplate) createdIds.addElement(idText);
        if (!usedIds.contains(idText)) usedIds.addElement(idText);
    }

    private Effect(int id, int layer, int loops, int pause, int mode, out bool isNewTemplate)
    {
        this.id = id;
        this.layer = layer;
        this.loops = loops;
        this.pause = pause;
        this.mode = id == wornTemplate ? MODE_WORN : mode;
        EffectData? known = findTemplate(id);
        isNewTemplate = known == null;
        template = known ?? loadTemplate(id);
    }

    private bool isShared => fileIdOf(id) != id;

    /// <summary>The id under which the data of a template are packaged, asked for and answered.</summary>
    public static int fileIdOf(int id) => id is >= firstSharedId and <= lastSharedId ? sharedFile : id;

    public static EffectData? findTemplate(int id)
    {
        for (int i = 0; i < templates.size(); i++)
        {
            EffectData data = templates.elementAt(i)!;
            if (data.id == id) return data;
        }
        return null;
    }

    private EffectData loadTemplate(int id)
    {
        var data = new EffectData { id = id };
        int fileId = fileIdOf(id);
        if (!data.loadPackagedEffect(fileId)) RequestService.getInstance().requestEffectData(fileId);
        addTemplate(data);
        return data;
    }

    /// <summary>Keeps a template; when there are many, the oldest that nobody uses go.</summary>
    public static void addTemplate(EffectData data)
    {
        templates.addElement(data);
        if (MapTiles.mapId == mapWithoutLimit || templates.size() <= maxTemplates) return;
        int dropped = 0;
        for (int i = 0; i < templates.size() - 1 && dropped < templatesDroppedAtOnce;)
        {
            if (isInUse(templates.elementAt(i)!))
            {
                i++;
                continue;
            }
            templates.removeElementAt(i);
            dropped++;
        }
    }

    private static bool isInUse(EffectData data)
    {
        if (isUsedIn(EffectRegistry.effects, data)) return true;
        if (Char.myCharInstance != null && isUsedIn(Char.myCharInstance.effects, data)) return true;
        for (int i = 0; i < GameScreen.chars.size(); i++)
        {
            if (isUsedIn(GameScreen.chars.elementAt(i)!.effects, data)) return true;
        }
        return false;
    }

    private static bool isUsedIn(ObjectList<Effect> effects, EffectData data)
    {
        for (int i = 0; i < effects.size(); i++)
        {
            if (effects.elementAt(i)!.template == data) return true;
        }
        return false;
    }

    public static void removeTemplate(int id)
    {
        if (findTemplate(id) is { } data) templates.removeElement(data);
    }

    /// <summary>Drops the templates whose data never came, so that the next effect asks for them again.</summary>
    public static void dropEmptyTemplates()
    {
        for (int i = templates.size() - 1; i >= 0; i--)
        {
            if (templates.elementAt(i)!.image == null) templates.removeElementAt(i);
        }
    }

    /// <summary>Plays one tick.</summary>
    public void update()
    {
        if (isShared)
        {
            updateShared();
            return;
        }
        if (template.image == null)
        {
            // The data may have been dropped and asked for again by a later effect.
            template = findTemplate(id) ?? template;
            if (template.image == null) return;
        }
        activeSequence = chooseSequence();
        if (activeSequence == null)
        {
            EffectRegistry.removeEffect(this);
            return;
        }
        int length = activeSequence.Length;
        if (!started) start(length);
        advance(length);
        if (id is >= firstSoundingId and <= lastSoundingId && position == length / 2)
        {
            SoundManager.playSoundAt(x, y, effectSound, SoundManager.effectAnimVolume);
        }
        if (position >= 0 && position < length) frame = activeSequence[position];
        if (position < length - 1) visible = true;
        else endPass();
    }

    private void updateShared()
    {
        followCharacter();
        frame = (id - firstSharedId) * sharedFrames + position / sharedTicksAFrame;
        position = (position + 1) % (sharedFrames * sharedTicksAFrame);
    }

    private short[]? chooseSequence()
    {
        if (mode is not (MODE_FOLLOWING or MODE_WORN)) return template.sequence;
        if (character == null) return null;
        return mode == MODE_WORN ? template.getSubSequence(character.actionStatus) : template.sequence;
    }

    /// <summary>Effects begin somewhere in their play order, so that neighbours don't move in step.</summary>
    private void start(int length)
    {
        started = true;
        if (length > 1 && mode != MODE_PLAIN) position = Util.randomRange(0, length - 1);
        if (mode == MODE_TRIGGERED) position = Util.randomRange(loopStart, Math.Max(loopStart, loopEnd));
    }

    private void advance(int length)
    {
        if (mode == MODE_TRIGGERED)
        {
            if (loopStart < position && position < loopEnd && isPlayerNear())
            {
                triggered = true;
                position = loopEnd;
            }
            if (!triggered)
            {
                position++;
                if (position == loopEnd) position = loopStart;
                return;
            }
        }
        if (position < length) position++;
        switch (mode)
        {
            case MODE_TURNING:
                pauseCounter++;
                if (pauseCounter >= pause)
                {
                    pauseCounter = 0;
                    turnAtRandom();
                }
                break;
            case MODE_FOLLOWING:
                followCharacter();
                break;
            case MODE_WORN:
                bool facesRight = character!.dir == 1;
                dir = facesRight ? 0 : 1;
                x = character.cx + (facesRight ? -15 : 15);
                y = character.cy - (character.transformKind != 0 ? 35 : 25);
                break;
        }
    }

    private void followCharacter()
    {
        if (character == null) return;
        x = character.cx;
        y = character.cy;
    }

    private bool isPlayerNear()
    {
        Char? player = Char.myCharInstance;
        return player != null && Math.Abs(player.cx - x) <= triggerDistance && Math.Abs(player.cy - y) <= triggerDistance;
    }

    private void turnAtRandom() => dir = Util.randomRange(0, 2);

    private void endPass()
    {
        if (mode is MODE_TRIGGERED or MODE_HIDING) visible = false;
        if (pause == removeAfterPass) EffectRegistry.removeEffect(this);
        switch (mode)
        {
            case MODE_FOLLOWING or MODE_WORN:
                if (loops == forever) position = 0;
                else if (isPauseOver() && --loops == 0) character!.removeEffect(0, id);
                return;
            case MODE_TURNING:
                position = 0;
                return;
            case MODE_PLAIN when loops == 1:
                visible = false;
                break;
        }
        triggered = false;
        if (!isPauseOver()) return;
        if (loops != forever)
        {
            if (--loops == 0) EffectRegistry.removeEffect(this);
        }
        else if (pause > 1)
        {
            turnAtRandom();
        }
    }

    /// <summary>Counts a tick of the pause; at its end the next pass begins.</summary>
    private bool isPauseOver()
    {
        pauseCounter++;
        if (pauseCounter < pause) return false;
        pauseCounter = 0;
        position = 0;
        return true;
    }

    public void paint(Graphics g) => paintAt(g, character?.motion.shiftX ?? 0, character?.motion.shiftY ?? 0);

    public void paintAt(Graphics g, int dx, int dy)
    {
        if (visible && template.image != null) template.paint(g, frame, x + dx, y + dy, dir, layer);
    }
}
