/*
 * Runs the form for a new character: three rows for name, race and hair, painted over a map scene
 * that changes with the race. The constructor builds the scene tables and the name field;
 * switchToMe then picks a random race and look and calls setupScene, which puts the scene onto the
 * shared map. Keys and taps change the static focus, race and look, and paint reads these afresh,
 * so a choice shows at once. perform answers the soft keys and the leave dialog: createCharacter
 * checks the name and sends the request, while leave closes the session and returns to the server
 * list.
 */
namespace Vorlan;

/// <summary>A player without a character makes one here: a name, one of three races and a hair style, shown in the home scene of the race.</summary>
public class CreateCharacterScreen : Screen, ActionListener
{
    private const int actionCreate = 8000;
    private const int actionBack = 8001;
    private const int actionLeaveYes = 10019;
    private const int actionLeaveNo = 10020;

    private const int nameRow = 0;
    private const int raceRow = 1;
    private const int hairRow = 2;
    private const int rowCount = 3;

    /// <summary>
    /// Both limits are allowed lengths: names of 5 and of 15 characters pass in createCharacter.
    /// </summary>
    private const int shortestName = 5;
    private const int longestName = 15;
    private const int buttonSpacing = 78;
    private const int rowWidth = 3 * buttonSpacing;
    private const int smallScreenWidth = 200;
    private const int smallestScreenWidth = 128;
    /// <summary>
    /// The tick counter runs from 0 to 30 and then starts again.
    /// </summary>
    private const int lastTick = 30;

    /// <summary>Lives until a character enters a map: a name that was typed before a link was lost is still there after the next login.</summary>
    public static CreateCharacterScreen? instance;

    /// <summary>The player came here from a login; the map entry that follows needs no second load of the game data.</summary>
    public static ref bool isCreating => ref LoginState.now.isCreatingCharacter;

    /// <summary>
    /// Null until a constructor has run. Each new screen replaces it, so get the screen through
    /// getInstance: a second one made directly would take over the field while instance still holds
    /// the first.
    /// </summary>
    public static TextField nameField = null!;
    public static int race = 1;
    /// <summary>
    /// Column in headIds and in the hair style names of the race, so it has to stay within 0 to 2.
    /// </summary>
    public static int look;

    /// <summary>Row that the arrow keys change: 0 name, 1 race, 2 hair.</summary>
    public static int focus;

    /// <summary>Parts of the figure by race; the heads also by hair style.</summary>
    public static readonly int[][] headIds = [[64, 30, 31], [9, 29, 32], [6, 27, 28]];
    /// <summary>
    /// Legs and bodies depend on the race alone; a change of hair style swaps only the head.
    /// </summary>
    public static readonly int[] legIds = [2, 13, 8];
    public static readonly int[] bodyIds = [1, 12, 7];

    /// <summary>Scenery behind each race's home; its tile set has the next number.</summary>
    private static readonly int[] sceneTypes = [0, 4, 8];

    // Where the figure stands, whatever the scene.

    private const int previewX = 168;
    /// <summary>
    /// The camera aims at previewY, and the feet stand previewDy below it. The constructor shifts
    /// both by 15 in opposite directions on narrow screens, so the feet stay at 350 + 45 = 365 + 30
    /// = 395 on the map and only the view moves.
    /// </summary>
    private readonly int previewY = 350;
    private readonly int previewDy = 45;
    private readonly int nameFieldY;
    private int tick;
    private int frame;
    private string serverCaption = "";

    public static CreateCharacterScreen getInstance() => instance ??= new CreateCharacterScreen();

    public CreateCharacterScreen()
    {
        // A failure while the scenes are built is only logged, so the form still opens; setupScene
        // copes with scene entries that are null.
        try
        {
            if (!GameView.lowGraphic) buildScenes();
        }
        catch (Exception failure)
        {
            DebugLog.failure("Tao char loi ", failure);
        }

        // The popup box has to be laid out before makeNameField, which places the field inside it
        // on small screens.
        if (GameView.width <= smallScreenWidth)
        {
            GameScreen.layoutPopupBox(128, 100);
            GameScreen.popupX = (GameView.width - 128) / 2;
            GameScreen.popupY = 10;
            previewY += 15;
            previewDy -= 15;
        }
        nameField = makeNameField();
        nameFieldY = nameField.y;
        center = new Command(TextTable.newCharacter, this, actionCreate, null);
        left = new Command(TextTable.back, this, actionBack, null);
        updateDeleteKey();
    }

    private static bool isSmallScreen => GameView.width < smallScreenWidth;

    private static TextField makeNameField()
    {
        // The login screen may not exist yet; then the field is 160 wide and no name is suggested.
        var login = GameView.loginScreen;
        int width = isSmallScreen ? 60 : login?.fieldWidth ?? 160;
        var field = new TextField
        {
            width = width,
            height = lineHeight + 2,
            x = isSmallScreen ? GameScreen.popupX + 45 : GameView.width / 2 - width / 2,
            y = isSmallScreen ? GameScreen.popupY + 12 : 35,
            hint = TextTable.charNameLabel,
            label = TextTable.charNameLabel,
            isFocus = !GameView.isTouch,
            isOnlyField = true,
        };
        field.setInputType(TextField.ANY);
        string account = login?.userField.text ?? "";
        // Suggests the part of the account before the @ as a name: "hero@mail" gives "hero". An
        // account without @ leaves the field empty. The length is not checked here but in
        // createCharacter.
        int at = account.IndexOf('@');
        if (at >= 0) field.setText(account[..at]);
        return field;
    }

    private static void buildScenes()
    {
        for (int i = 0; i < FrameTables.tiles.Length; i++) FrameTables.tiles[i] = FrameTables.parse(FrameTables.SCENE_TILES[i]);
        // Items have their own catch, so tiles that are already parsed stay in use when an item
        // list fails. A failure in the tiles leaves the method and ends in the constructor's
        // catch.
        try
        {
            for (int i = 0; i < FrameTables.items.Length; i++) FrameTables.items[i] = makeSceneItems(FrameTables.parse(FrameTables.SCENE_ITEMS[i]));
        }
        catch (Exception failure)
        {
            DebugLog.failure("LOI TAI loadMapTableFromResource", failure);
        }
    }

    private static ObjectList<BackgroundItem> makeSceneItems(int[] places)
    {
        var items = new ObjectList<BackgroundItem>();
        // Three numbers make one item, so the length of the list has to be a multiple of three; a
        // remainder would read past the end and throw. Places for which no item can be made are
        // left out.
        for (int i = 0; i < places.Length; i += 3)
        {
            if (BackgroundItem.make(places[i], places[i + 1], places[i + 2]) is { } item) items.addElement(item);
        }
        return items;
    }

    /// <summary>Puts the home of the chosen race onto the map and turns the camera to the figure.</summary>
    public void setupScene()
    {
        try
        {
            // The camera needs the size also where low graphics draw no tiles.
            MapTiles.mapWidth = FrameTables.width;
            MapTiles.mapHeight = FrameTables.height;
            MapTiles.pixelWidth = FrameTables.width * MapTiles.tileSize;
            MapTiles.pixelHeight = FrameTables.height * MapTiles.tileSize;
            if (FrameTables.tiles[race] is { } tiles)
            {
                // The map gets a copy, so changes to the live tiles don't reach the table, which
                // is used again when the player returns to this race. The tile set number must be
                // set before the load: race 1 gives 4 + 1 = 5.
                MapTiles.tileIds = (int[])tiles.Clone();
                MapTiles.tileTypes = new int[tiles.Length];
                MapTiles.tileSet = sceneTypes[race] + 1;
                MapTiles.loadTileSetIfChanged();
            }
            // Cleared even when the new race has no items, or those of the previous home would
            // stay on the map.
            MapTiles.backgroundItems.removeAllElements();
            foreach (var item in FrameTables.items[race]?.items ?? [])
            {
                item.loadImage();
                MapTiles.backgroundItems.addElement(item);
            }
            GameView.loadBackground(sceneTypes[race]);
            GameScreen.setupCamera(previewX, previewY);
        }
        catch (Exception failure)
        {
            DebugLog.failure("", failure);
        }
    }

    public override void switchToMe()
    {
        GameView.menu.shown = false;
        GameView.endDialog();
        base.switchToMe();
        // Race and look index tables of three entries, so both must come out as 0, 1 or 2. They
        // are drawn before setupScene, which reads race.
        race = Util.randomRange(0, 3);
        look = Util.randomRange(0, 3);
        // The screen object is kept between visits, so its texts are read again from TextTable at
        // each opening.
        center!.caption = TextTable.newCharacter;
        left!.caption = TextTable.back;
        nameField.hint = nameField.label = TextTable.charNameLabel;
        serverCaption = TextTable.server + " " + ServerSelectScreen.selectedName;
        setupScene();
        // paint draws nothing while this flag is set, so it is cleared only after the scene is in
        // place.
        Char.isLoadingMap = false;
        nameField.setFocus(true);
    }

    public override void keyPress(int key) => nameField.keyPressed(key);

    public override void update()
    {
        tick = tick == lastTick ? 0 : tick + 1;
        // Of every 15 ticks the figure holds pose 0 for the first five and pose 1 for the other
        // ten. Tick 30 adds one more tick of pose 0 before the count restarts.
        frame = tick % 15 > 4 ? 1 : 0;
        nameField.update();
        // The row decides about the field's focus; a value set elsewhere lasts only until the next
        // update.
        nameField.isFocus = focus == nameRow;
    }

    public override void updateKey()
    {
        // Up wins over down, and left over right, when both are pressed.
        if (GameView.keyPressed[GameKey.up]) focus = turn(focus, -1, rowCount);
        else if (GameView.keyPressed[GameKey.down]) focus = turn(focus, 1, rowCount);

        int step = GameView.keyPressed[GameKey.left] ? -1 : GameView.keyPressed[GameKey.right] ? 1 : 0;
        if (focus == nameRow) nameField.update();
        else if (focus == raceRow && step != 0) chooseRace(turn(race, step, headIds.Length));
        else if (focus == hairRow && step != 0) look = turn(look, step, TextTable.hairStyleNames[0].Length);
        // Comes after the row change, so the right soft key fits the row that now has the focus.
        updateDeleteKey();
        if (GameView.isPointerJustRelease) handleTap();
        base.updateKey();
        GameView.clearKeys();
    }

    /// <summary>
    /// Steps around the ends. Count is added because % keeps a negative sign in C#: from row 0 one
    /// step up gives (0 - 1 + 3) % 3 = 2.
    /// </summary>
    private static int turn(int index, int step, int count) => (index + step + count) % count;

    private void chooseRace(int newRace)
    {
        // Choosing the same race again would reload the whole scene for nothing.
        if (newRace == race) return;
        race = newRace;
        setupScene();
    }

    /// <summary>Without a touch screen the name is corrected with the right soft key.</summary>
    private void updateDeleteKey() => right = focus == nameRow && !GameView.isTouch ? nameField.clearCommand : null;

    private void handleTap()
    {
        int x = GameView.width / 2 - rowWidth / 2;
        // Column under the finger. On a screen 320 wide the row starts at 160 - 117 = 43, so a tap
        // at 130 gives 87 / 78 = 1, the middle button. The clamp is needed because the tap may lie
        // outside the row, which is tested only below.
        int chosen = Math.Clamp((GameView.pointerX - x) / buttonSpacing, 0, 2);
        if (GameView.isPointerHoldIn(x, 15, rowWidth, 80))
        {
            focus = nameRow;
            nameField.isFocus = true;
        }
        // The areas follow the button heights in paintForm and have to move with them. This one
        // overlaps the name area, from 70 or 80 down to 95; both tests run there, and the race row
        // keeps the focus because it comes later.
        if (isFlat ? GameView.isPointerHoldIn(x, 70, rowWidth, 45) : GameView.isPointerHoldIn(x, 80, rowWidth, 65))
        {
            focus = raceRow;
            chooseRace(chosen);
        }
        if (GameView.isPointerHoldIn(x, isFlat ? 115 : 145, rowWidth, 65))
        {
            focus = hairRow;
            look = chosen;
        }
    }

    private static bool isFlat => GameView.height < GameView.width;

    public void perform(int action, object? param)
    {
        switch (action)
        {
            case actionCreate:
                createCharacter(nameField.text);
                break;
            // A guest is asked before leaving. Without a login screen the pattern fails, and the
            // plain case below leaves at once.
            case actionBack when GameView.loginScreen is { quickAccount: true }:
                GameView.startYesNoDialog(
                    TextTable.loseAccountWarning,
                    new Command(TextTable.yes, this, actionLeaveYes, null),
                    new Command(TextTable.no, this, actionLeaveNo, null));
                break;
            case actionBack:
                leave();
                break;
            case actionLeaveYes:
                GameView.endDialog();
                leave();
                break;
            case actionLeaveNo:
                GameView.endDialog();
                break;
        }
    }

    private static void createCharacter(string name)
    {
        // The first fault found is shown and nothing is sent. The empty name is tested first, or
        // it would be reported as too short.
        string? fault =
            name == "" ? TextTable.charNameMissing :
            name.Length < shortestName ? TextTable.charNameTooShort :
            name.Length > longestName ? TextTable.charNameTooLong : null;
        if (fault != null)
        {
            GameView.startOkDialog(fault);
            return;
        }
        InfoDialog.showWait();
        // The hair style travels as a head id: race 1 with look 2 sends 32.
        RequestService.getInstance().createCharacter(name, race, headIds[race][look]);
    }

    private static void leave()
    {
        GameSession.getInstance().close();
        GameView.serverSelectScreen.switchToMe();
    }

    public override void paint(Graphics g)
    {
        if (Char.isLoadingMap) return;
        GameView.paintBackground(g);
        // From here on the drawing uses map coordinates. The order gives the depth: items behind,
        // tiles, shadow, figure, items in front. The translation is taken back before the form,
        // which uses screen coordinates.
        g.translate(-GameScreen.cameraX, -GameScreen.cameraY);
        if (!GameView.lowGraphic)
        {
            paintItems(g, BackgroundItem.LAYER_BEHIND_TILES);
            MapTiles.paintTiles(g);
        }
        g.drawImage(MapTiles.shadowImage, previewX, previewY + previewDy, Graphics.HCENTER | Graphics.VCENTER);
        paintFigure(g, previewX, previewY + previewDy, frame);
        if (!GameView.lowGraphic) paintItems(g, BackgroundItem.LAYER_BEFORE_CHARACTERS);
        g.translate(-g.getTranslateX(), -g.getTranslateY());

        if (isSmallScreen) paintSmallForm(g);
        else paintForm(g);
        nameField.paint(g);
        // Opens the clip to the whole screen, so that no narrower one left by earlier painting
        // cuts the caption.
        g.setClip(0, 0, GameView.width, GameView.height);
        GameFont.tahoma7bWhite.drawStringBorder(g, serverCaption, 5, 5, GameFont.LEFT, GameFont.tahoma7bBrown);
        base.paint(g);
    }

    private static void paintItems(Graphics g, int layer)
    {
        for (int i = 0; i < MapTiles.backgroundItems.size(); i++)
        {
            if (MapTiles.backgroundItems.elementAt(i) is { } item && item.layer == layer && item.imageId != -1) item.paint(g);
        }
    }

    private static void paintFigure(Graphics g, int x, int y, int pose)
    {
        Figure figure = makeFigure(race, look, pose);
        // A figure that isn't ready is left out of this picture; it is made anew at each paint, so
        // it appears as soon as its parts are there.
        if (figure.isReady()) figure.paint(g, x, y, 1);
    }

    private static Figure makeFigure(int race, int look, int pose) =>
        new(PartTemplate.find(headIds[race][look]), PartTemplate.find(legIds[race]), PartTemplate.find(bodyIds[race]), pose);

    private void paintForm(Graphics g)
    {
        nameField.y = nameFieldY;
        // Centre heights of the two button rows; a wide, low screen packs them closer.
        int raceY = isFlat ? 100 : 110;
        int hairY = raceY + (isFlat ? 45 : 60);
        paintChoices(g, TextTable.raceNames, race, raceY, focus == raceRow);
        paintChoices(g, TextTable.hairStyleNames[race], look, hairY, focus == hairRow);
    }

    private static void paintChoices(Graphics g, string[] names, int chosen, int y, bool hasFocus)
    {
        const int centred = Graphics.HCENTER | Graphics.VCENTER;
        for (int i = 0; i < names.Length; i++)
        {
            // The second name stands in the middle, so the row is centred only with three names:
            // on a width of 320 they lie at 82, 160 and 238.
            int x = GameView.width / 2 + (i - 1) * buttonSpacing;
            g.drawImage(i == chosen ? GameScreen.imgButtonFocus : GameScreen.imgButton, x, y, centred);
            GameFont.tahoma7bBrown.drawString(g, names[i], x, y - 5, GameFont.CENTER);
            if (i == chosen && hasFocus)
            {
                g.drawRegion(GameScreen.questArrowImage, 0, 0, 13, 16, Graphics.TRANSFORM_MIRROR_ROT270, x, y + bounce - 20, centred);
            }
        }
    }

    /// <summary>Arrows hop by a pixel.</summary>
    private static int bounce => GameView.gameTick % 7 > 3 ? 1 : 0;

    /// <summary>On a very small screen everything stands in one box, with the figure in it.</summary>
    private void paintSmallForm(Graphics g)
    {
        const int centred = Graphics.HCENTER | Graphics.VCENTER;
        var font = GameFont.tahoma7bBrown;
        int boxX = GameScreen.popupX;
        int boxY = GameScreen.popupY;
        // The narrowest screen gets rows 20 pixels apart in place of 30, and the figure moves up
        // by 30 to match.
        int squeeze = GameView.width == smallestScreenWidth ? 10 : 0;
        GameView.uiPainter.paintRoundBox(boxX, boxY, GameScreen.popupWidth, GameScreen.popupHeight, g);
        paintFigure(g, GameView.width / 2, boxY + previewDy + (squeeze > 0 ? 90 : 120), 0);
        for (int i = 0; i < rowCount; i++)
        {
            int y = boxY + 35 + i * (30 - squeeze);
            font.drawString(g, TextTable.charPartLabels[i], boxX + 20, y - 5, GameFont.LEFT);
            if (i != focus) continue;
            // The two arrows add and subtract the same bounce, so they move towards each other.
            g.drawRegion(GameScreen.questArrowImage, 0, 0, 13, 16, Graphics.TRANSFORM_MIRROR, boxX + 10 + bounce, y, centred);
            g.drawRegion(GameScreen.questArrowImage, 0, 0, 13, 16, Graphics.TRANSFORM_NONE, boxX + GameScreen.popupWidth - 10 - bounce, y, centred);
        }
        // The chosen values must line up with the labels of the loop, which stand at y - 5. Race
        // is row 1: 35 + 30 - 5 = 60, or 35 + 20 - 5 = 50 squeezed. Hair is row 2: 90, or 70
        // squeezed.
        font.drawString(g, TextTable.raceNames[race], boxX + 70, boxY + 60 - squeeze, GameFont.LEFT);
        font.drawString(g, TextTable.hairStyleNames[race][look], boxX + 55, boxY + 90 - 2 * squeeze, GameFont.LEFT);
    }
}
