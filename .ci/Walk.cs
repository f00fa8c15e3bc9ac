using SDL;
using Vorlan;
using Vorlan.Practice;
using static SDL.SDL3;
using Char = Vorlan.Char;

// Starts the client as somebody who plays for the first time, and leads it by the pointer and the keys of its window, until
// the new character has walked home from the first map. Any fault on the way ends it at once.

string goal = "its first picture";
bool hasArrived = false;
var log = DebugLog.output;
DebugLog.output = (level, text) =>
{
    log(level, text);
    // A message that fails is a warning, as the server may be to blame. This one isn't.
    if (level == LogLevel.Error || text.StartsWith("Controller = ", StringComparison.Ordinal)) fail("logged this");
};
using var deadline = new Timer(_ => fail("took too long"), null, TimeSpan.FromMinutes(1), Timeout.InfiniteTimeSpan);
using var server = new PracticeServer(new PracticeOptions());
Vorlan.Program.started = () => new Thread(play) { IsBackground = true }.Start();
int code = Vorlan.Program.Main(["--data", args[0], "--servers", server.ServerList(Language.English)]);
if (!hasArrived || code != 0) fail($"ended with {code}");
Console.WriteLine("The client ran, and its player walked home.");

void play()
{
    reach("the offer of the download", () => ServerSelectScreen.downloadButton != null);
    tap(ServerSelectScreen.downloadButton!);
    reach("the menu", () => ServerSelectScreen.dataReady && GameView.currentDialog == null);
    press(SDL_Keycode.SDLK_RETURN);
    reach("the field for a name", () => GameView.currentScreen is CreateCharacterScreen && TextField.activeField != null);
    typeName();
    reach("the name", () => CreateCharacterScreen.nameField.text != "");
    press(SDL_Keycode.SDLK_RETURN);
    reach("the first map", isOnMap);
    int firstMap = MapTiles.mapId;
    reach("home", () => MapTiles.mapId != firstMap && isOnMap(), walk);
    int door = Char.myChar().cx;
    reach("a step at home", () => Char.myChar().cx != door, walk);
    hasArrived = true;
    send(new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_QUIT });
}

void reach(string what, Func<bool> isThere, Action? go = null)
{
    goal = what;
    for (; !isThere(); Thread.Sleep(100)) go?.Invoke();
}

void fail(string why)
{
    Console.Error.WriteLine($"The client {why} on the way to {goal}.");
    Environment.Exit(1);
}

static bool isOnMap() => GameView.currentScreen is GameScreen && !Char.isLoadingMap;

// Keys are let go when somebody speaks and when the map changes, so they are pressed again and again.
static void walk()
{
    if (SpeechBubble.pagedBubble != null) press(SDL_Keycode.SDLK_RETURN);
    send(key(SDL_Keycode.SDLK_RIGHT, isDown: true));
}

static void tap(Command button)
{
    foreach (bool isDown in new[] { true, false })
    {
        send(new SDL_Event
        {
            button = new()
            {
                type = isDown ? SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN : SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP,
                button = 1,
                down = isDown,
                x = (button.x + button.width / 2) * Graphics.zoom,
                y = (button.y + button.height / 2) * Graphics.zoom,
            },
        });
    }
}

static void press(SDL_Keycode code)
{
    send(key(code, isDown: true));
    send(key(code, isDown: false));
}

static SDL_Event key(SDL_Keycode code, bool isDown) => new()
{
    key = new() { type = isDown ? SDL_EventType.SDL_EVENT_KEY_DOWN : SDL_EventType.SDL_EVENT_KEY_UP, key = code, down = isDown },
};

static unsafe void typeName()
{
    // A literal lies in the program itself, so it is still there when the event is read.
    fixed (byte* name = "Tester\0"u8) send(new SDL_Event { text = new() { type = SDL_EventType.SDL_EVENT_TEXT_INPUT, text = name } });
}

static unsafe void send(SDL_Event e) => SDL_PushEvent(&e);
