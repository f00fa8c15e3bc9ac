using System.Text;

namespace Vorlan;

/// <summary>A card of the collection book: a monster or a person, what was collected of it, and what it gives.</summary>
public class CollectionCard
{
    /// <summary>Of one pose; each tick takes two, one for each picture on the screen.</summary>
    private const int previewSteps = 5;
    private const int previewFrames = 2;
    private const long mobRequestPause = 1500;
    private const int mostSparkles = 4;
    private const int sparkleFrames = 4;

    /// <summary>The server's updates name the card by it.</summary>
    public int id;

    public int iconId;
    public sbyte rarity;

    /// <summary>Collected pieces, and those that complete the card.</summary>
    public sbyte amount;
    public sbyte maxAmount = 1;

    /// <summary>0 shows a monster.</summary>
    public sbyte isCharacter;
    public Char? character;
    public Mob? mob;
    public string name = "";
    public string info = "";

    /// <summary>0 until the player owns the card.</summary>
    public sbyte level;

    /// <summary>1 while the card is in use.</summary>
    public sbyte used;
    public ItemOption[]? options;

    /// <summary>Level and name, and the number, as the book shows them.</summary>
    public string title = "";
    public string numberText = "";

    private SpeechBubble? bubble;
    private int previewStep;
    private long nextMobRequest;
    private readonly Sparkle[] sparkles = new Sparkle[mostSparkles];

    private struct Sparkle
    {
        public int x;
        public int y;

        /// <summary>Ticks until it shows.</summary>
        public int delay;
        public bool isAlive;
    }

    public void set(int id, int number, int iconId, sbyte rarity, sbyte isCharacter, int mobTemplateId, string name, string info, Char? character, ItemOption[]? options)
    {
        this.id = id;
        this.iconId = iconId;
        this.rarity = rarity;
        this.isCharacter = isCharacter;
        this.name = name;
        this.info = info;
        this.character = character;
        this.options = options;
        mob = mobTemplateId == -1 ? null : new Mob { templateId = mobTemplateId };
        numberText = "no." + number;
        writeTexts();
    }

    public void setLevel(sbyte level)
    {
        this.level = level;
        writeTexts();
    }

    public void setUsed(sbyte used)
    {
        this.used = used;
        writeTexts();
    }

    public void setAmount(sbyte amount, sbyte maxAmount)
    {
        this.amount = amount;
        this.maxAmount = Math.Max(maxAmount, (sbyte)1);
    }

    private void writeTexts()
    {
        title = (level >= 1 ? "Lv." + level + " " : " ") + name;
        bubble = null;
    }

    /// <summary>The first card with this id, or null.</summary>
    public static CollectionCard? findById(ObjectList<CollectionCard>? cards, int id)
    {
        for (int i = 0; i < cards?.size(); i++)
        {
            if (cards.items[i].id == id) return cards.items[i];
        }
        return null;
    }

    public static Char makeCharacter(int head, int body, int leg, int bag) => new() { head = head, body = body, leg = leg, bag = bag };

    /// <summary>The description with the options below it. A large collection comes at once, so each card is laid out when it is first seen.</summary>
    public SpeechBubble infoBubble => bubble ??= layoutInfo(buildInfoText());

    /// <summary>Lists the options level by level, up to the first level that has none.</summary>
    public string buildInfoText()
    {
        var text = new StringBuilder("\n|6|").Append(info).Append("\n--");
        int requiredLevel = 0;
        while (appendOptions(text, requiredLevel)) requiredLevel++;
        return text.ToString();
    }

    private bool appendOptions(StringBuilder text, int requiredLevel)
    {
        bool isFirst = true;
        foreach (ItemOption option in options ?? [])
        {
            if (option.requiredLevel != requiredLevel || option.getOptionText() is not { Length: > 0 } optionText) continue;
            if (isFirst)
            {
                text.Append("\n|6|2|--");
                if (requiredLevel == 0) text.Append(TextTable.collectionUnlock);
                else text.Append(TextTable.collectionEquip).Append(" Lv.").Append(requiredLevel);
                text.Append("--");
                isFirst = false;
            }
            text.Append(isActive(option) ? "\n|1|1|" : "\n|2|1|").Append(optionText);
        }
        return !isFirst;
    }

    /// <summary>Owning the card is enough for the options of level 0; the others also want it in use.</summary>
    private bool isActive(ItemOption option) =>
        level != 0 && (option.requiredLevel == 0 || used == 1 && level >= option.requiredLevel);

    private static SpeechBubble layoutInfo(string text)
    {
        const int lineHeight = 12;
        string[] lines = MarkupLine.wrap(text, RadarScreen.INFO_WIDTH - 8);
        return new SpeechBubble
        {
            wrapWidth = RadarScreen.INFO_WIDTH,
            x = RadarScreen.infoX,
            y = RadarScreen.infoY,
            lines = lines,
            textShift = 10,
            duration = 10_000_000,
            maxScroll = Math.Max(0, lines.Length * lineHeight - RadarScreen.INFO_HEIGHT),
        };
    }

    /// <summary>The monster or person of the card, moving, with its feet at a point.</summary>
    public void paintPreview(Graphics g, int x, int y)
    {
        int frame = previewStep / previewSteps;
        if (isCharacter != 0) character?.paintCharBody(g, x, y, 1, frame, true);
        else if (mob?.getTemplate() is { } template) paintMob(g, template.data, frame, x, y);
    }

    private void paintMob(Graphics g, EffectData? data, int frame, int x, int y)
    {
        if (data != null)
        {
            data.paint(g, frame, x, y, 0, 0);
            return;
        }
        long now = SystemUtils.currentTimeMillis();
        if (now < nextMobRequest) return;
        nextMobRequest = now + mobRequestPause;
        mob!.loadData();
    }

    /// <summary>A complete card glitters: a few sparkles at a time, new ones when all have gone.</summary>
    public void update()
    {
        previewStep = (previewStep + 2) % (previewFrames * previewSteps);
        bool isAnyAlive = false;
        for (int i = 0; i < sparkles.Length; i++)
        {
            if (sparkles[i].delay > 0) sparkles[i].delay--;
            else if (sparkleFrame == sparkleFrames) sparkles[i].isAlive = false;
            isAnyAlive |= sparkles[i].isAlive;
        }
        if (!isAnyAlive && amount == maxAmount) lightSparkles();
    }

    /// <summary>All sparkles glitter in step, and go after the last picture.</summary>
    private static int sparkleFrame => GameView.gameTick / 3 % (sparkleFrames + 1);

    public void paintSparkles(Graphics g, FrameImage frames, int x, int y)
    {
        foreach (Sparkle sparkle in sparkles)
        {
            if (!sparkle.isAlive || sparkle.delay > 0 || sparkleFrame == sparkleFrames) continue;
            frames.drawFrame(sparkleFrame, x + sparkle.x, y + sparkle.y, Graphics.TRANSFORM_NONE, StaticTables.CENTER, g);
        }
    }

    private void lightSparkles()
    {
        int count = Util.randomRange(1, mostSparkles + 1);
        for (int i = 0; i < count; i++)
        {
            sparkles[i] = new Sparkle
            {
                x = Util.randomRange(5, 25),
                y = Util.randomRange(5, 25),
                delay = i * Util.randomRange(0, 8),
                isAlive = true,
            };
        }
    }
}
