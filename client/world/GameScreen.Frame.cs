namespace Vorlan;

/// <summary>Life of the screen, look-ups on the map, and the set-up of camera and view.</summary>
public partial class GameScreen
{
    private const int shortScreenHeight = 208;
    private const int wideTouchWidth = 449;

    public static int hudBarHeight = 39;
    public static int viewTileCols;
    public static int viewTileRows;

    // A box that other screens lay over the map.

    public static int popupX;
    public static int popupY;
    public static int popupWidth = 140;
    public static int popupHeight = 160;

    public static GameScreen getInstance() => instance ??= new GameScreen();

    public GameScreen()
    {
        menuCommand.image = menuButtonImage;
        menuCommand.width = Graphics.getImageWidth(menuButtonImage) + 20;
        menuCommand.x = 0;
        if (GameView.isTouch)
        {
            menuCommand.y = 50;
            showSkillBar = true;
        }
        else
        {
            menuCommand.y = viewHeight - 30;
            focusCommand = new Command("", ScreenAction.nextFocus, viewWidth - 32, viewHeight - 32) { image = imgFocusButton };
        }
        right = focusCommand;
        tutorialHudState = 1;
    }

    public override void switchToMe()
    {
        clearNotices();
        ServerSelectScreen.reconnectPending = false;
        if (WeatherEffects.hasRain()) SoundManager.getInstance().playGameMusic();
        Char.isLoadingMap = false;
        if (!hudHidden) RequestService.getInstance().sendScreenShown();
        if (MapTiles.isMapGroup39() && CreateCharacterScreen.isCreating)
        {
            CreateCharacterScreen.isCreating = false;
            right = null;
        }
        mainTicker.isEnabled = true;
        secondTicker.isEnabled = true;
        resetActionState();
        dataLoaded = true;
        hudHidden = false;
        base.switchToMe();
    }

    /// <summary>Closes what the player was about to do, and shows the controls of a living or a dead character.</summary>
    public void resetActionState()
    {
        GameView.menu.shown = false;
        var chatBox = ChatInputBox.getInstance();
        chatBox.close();
        chatBox.center = null;
        var me = Char.myChar();
        bool isDead = me.hp <= 0 || me.isDead();
        if (isDead && me.reviveOffered)
        {
            center = new Command(TextTable.deathOptions[0], ScreenAction.deathMenu);
        }
        showSkillBar = !isDead;
    }

    public static Char? findCharById(int charId)
    {
        foreach (Char other in chars.items)
        {
            if (other.charId == charId) return other;
        }
        return null;
    }

    public static Mob? findMobById(int mobId)
    {
        foreach (Mob mob in mobs.items)
        {
            if (mob.mobId == mobId) return mob;
        }
        return null;
    }

    public static Mob? getMobAt(int index) => mobs.elementAt(index);

    public static Npc? findNpcByTemplate(int templateId)
    {
        foreach (Npc npc in npcs.items)
        {
            if (npc.template != null && npc.template.id == templateId) return npc;
        }
        return null;
    }

    /// <summary>Template id of the NPC that the current quest step asks for, -1 without a quest.</summary>
    public static int getQuestTargetNpc()
    {
        QuestTask? task = Char.myChar().currentTask;
        if (task == null) return -1;
        return (uint)task.stepIndex < (uint)questTargetNpcs.Length ? (sbyte)questTargetNpcs[task.stepIndex] : 0;
    }

    /// <summary>Map that the current quest step leads to, -1 for none.</summary>
    public static int getQuestTargetMap()
    {
        QuestTask? task = Char.myChar().currentTask;
        return task != null && (uint)task.stepIndex < (uint)questTargetMaps.Length ? questTargetMaps[task.stepIndex] : -1;
    }

    public static Npc? findQuestTargetNpc() => findNpcByTemplate(getQuestTargetNpc());

    public static bool isBagFull()
    {
        Item?[] bag = Char.myChar().bagItems;
        for (int slot = bag.Length - 1; slot >= 0; slot--)
        {
            if (bag[slot] == null) return false;
        }
        return true;
    }

    public bool isMapIdAbove62() => MapTiles.mapId > 62;

    public bool isMapId53To62() => MapTiles.mapId is >= 53 and <= 62;

    /// <summary>Gives a character the picture of its flag, or asks the server for a picture that isn't known yet.</summary>
    public void applyCharFlag(int charId, sbyte flag)
    {
        if (flagColors.size() == 0)
        {
            RequestService.getInstance().sendFlagAction(2, flag);
            return;
        }
        var me = Char.myChar();
        Char? target = charId == me.charId ? me : findCharById(charId);
        if (target == null) return;
        foreach (FlagImage entry in flagColors.items)
        {
            if (entry.flag == flag) target.flagImageId = entry.imageId;
        }
        if (!target.isFlagKnown(flag)) RequestService.getInstance().sendFlagAction(2, flag);
    }

    public void startSpecialMode(bool withEffect)
    {
        summonActive = true;
        specialMode = true;
        flashPending = true;
        if (withEffect)
        {
            var me = Char.myChar();
            EffectRegistry.addEffect(new Effect(20, me.cx, me.cy - 77, layer: 2, loops: 8, pause: 1));
        }
    }

    public void endSpecialMode()
    {
        summonActive = false;
        specialMode = false;
        flashPending = true;
    }

    public static void layoutPopupBox(int width, int height)
    {
        if (GameView.width == 128 || GameView.height <= shortScreenHeight)
        {
            width = 126;
            height = 160;
        }
        popupWidth = width;
        popupHeight = height;
        popupX = halfViewWidth - width / 2;
        popupY = halfViewHeight - height / 2;
        if (GameView.isTouch)
        {
            if (GameView.height <= 240) popupY -= 10;
            if (!GameView.isNarrow && GameView.currentScreen is GameScreen)
            {
                popupWidth = 310;
                popupX = viewWidth / 2 - 155;
            }
        }
        popupY = Math.Max(popupY, -10);
        if (GameView.height > shortScreenHeight) popupY = Math.Max(popupY, 0);
        else if (GameView.height == shortScreenHeight && popupY <= 9) popupY = 10;
    }

    /// <summary>
    /// Fits the view to the canvas and the current map, and puts the camera on a point,
    /// or on the own character when x and y are both -1.
    /// </summary>
    public static void setupCamera(int x = -1, int y = -1)
    {
        sizeView();
        placeCamera(x, y);
        updateTileRectangle();
        placeChatBox();
        if (GameView.isTouch) placeTouchButtons();
        layoutSkillButtons();
    }

    private static void sizeView()
    {
        viewWidth = GameView.width;
        viewHeight = GameView.height;
        hudBarHeight = 39;
        halfViewWidth = viewWidth / 2;
        halfViewHeight = viewHeight / 2;
        viewHeightTwoThirds = 2 * viewHeight / 3;
        viewHeightLess120 = viewHeight - 120;
        viewWidthSixth = viewWidth / 6;
        viewTileCols = viewWidth / MapTiles.tileSize + 2;
        if (viewWidth % MapTiles.tileSize != 0) viewTileCols++;
        viewTileRows = viewHeight / MapTiles.tileSize + 2;
        cameraMaxX = (MapTiles.mapWidth - 1) * MapTiles.tileSize - viewWidth;
        cameraMaxY = (MapTiles.mapHeight - 1) * MapTiles.tileSize - viewHeight;
    }

    private static void placeCamera(int x, int y)
    {
        var me = Char.myChar();
        if (x == -1 && y == -1)
        {
            cameraX = me.cx - halfViewWidth + me.dir * viewWidthSixth;
            y = me.cy;
        }
        else
        {
            cameraX = x - viewHeightLess120 + me.dir * viewWidthSixth;
        }
        cameraY = y - viewHeightTwoThirds;
        clampCamera();
        cameraTargetX = cameraX;
        cameraTargetY = cameraY;
        cameraFractionX = 0;
        cameraFractionY = 0;
    }

    /// <summary>Keeps the camera on the map; a map narrower than the view ends at its right edge. Over the top of the map it follows who flies there, to show the whole figure.</summary>
    private static void clampCamera()
    {
        const int headroom = 60;
        int top = Math.Min(Math.Max(Char.myChar().cy, 0) - headroom, 0);
        cameraX = Math.Min(Math.Max(cameraX, MapTiles.tileSize), cameraMaxX);
        cameraY = Math.Min(Math.Max(cameraY, top), cameraMaxY);
    }

    private static void updateTileRectangle()
    {
        firstTileX = Math.Max(cameraX / MapTiles.tileSize - 1, 0);
        endTileX = firstTileX + viewTileCols;
        int topRow = cameraY / MapTiles.tileSize;
        firstTileY = Math.Max(topRow, 0);
        endTileY = Math.Min(topRow + viewTileRows, MapTiles.mapHeight - 1);
    }

    private static void placeChatBox()
    {
        var chatBox = ChatInputBox.getInstance();
        chatBox.listener = instance;
        chatBox.place();
    }

    private static void placeTouchButtons()
    {
        bool isSmall = GameView.width <= 240;
        touchButtonBaseY = GameView.height - 88;
        chatButtonX = GameView.width - (isSmall ? 35 : 40);
        chatButtonY = isSmall ? 5 : 2;
        fireButtonX = GameView.width - 55;
        fireButtonY = touchButtonBaseY + 35;
        focusButtonX = GameView.width - 37;
        focusButtonY = touchButtonBaseY - 1;
        if (GameView.width > wideTouchWidth)
        {
            focusButtonX -= 10;
            focusButtonY -= 12;
            beanButtonY -= 7;
            fireButtonX -= 10;
            fireButtonY -= 5;
        }
    }
}
