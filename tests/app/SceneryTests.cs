/*
 * Paints map backgrounds from simple stored pictures and reads single pixels back. The usual path
 * is store, which writes a picture as a record, then GameView.loadBackground, which takes up the
 * layers of a type, and then client.host.paint with one of GameView's paint methods. Camera,
 * loaded type and tick counter are static, so the constructor or the test sets them before
 * painting. Record names consist of "b", the type and the layer, so "b140" is layer 0 of type 14.
 */
namespace Vorlan.Tests.App;

public class SceneryTests : IDisposable
{
    private readonly GameClient client = GameClient.onServerList();

    /// <summary>Without the shipped pictures, which would take the place of the stored ones.</summary>
    private readonly TestResources resources = new();

    public SceneryTests()
    {
        // These static values would otherwise carry over from the test before; -1 matches none of
        // the types loaded here.
        MapTiles.loadedBgId = -1;
        GameScreen.cameraX = GameScreen.cameraY = 0;
    }

    public void Dispose()
    {
        resources.Dispose();
        client.Dispose();
    }

    /// <summary>A layer of one colour with a black first column, so that its shift can be seen.</summary>
    private static void store(string name, uint color, int width = 100, int height = 80)
    {
        var picture = TestHost.makeImage(width, height, color);
        for (int y = 0; y < picture.height; y++) picture.texture.pixels[y * picture.width] = 0xFF000000;
        LocalStore.saveRecord("x2" + name, ArrayConvert.toSigned(picture.texture.encode()));
    }

    [Theory]
    [InlineData(0), InlineData(1), InlineData(2), InlineData(3), InlineData(4), InlineData(5), InlineData(6), InlineData(7), InlineData(8)]
    [InlineData(9), InlineData(10), InlineData(11), InlineData(12), InlineData(13), InlineData(14), InlineData(15), InlineData(16), InlineData(200)]
    public void Every_type_fills_the_screen(int type)
    {
        for (int layer = 0; layer < 5; layer++) store("b" + type + layer, 0xFF00FF00);
        GameView.loadBackground(type);
        Assert.True(GameView.bgReady);
        for (int i = 0; i < 3; i++)
        {
            // The three passes stand at 0, 0, then 333, 200 and 666, 400, so the layers are seen
            // at different shifts.
            GameScreen.cameraX = i * 333;
            GameScreen.cameraY = i * 200;
            client.host.paint(GameView.paintBackground);
            for (int y = 0; y < 300; y += 7)
            {
                // The black column is one pixel wide and reads as 0. It can cover x 5 or x 7 but
                // not both, so two zeros mean a gap.
                Assert.True(client.host.pixelAt(5, 2 * y) != 0 || client.host.pixelAt(7, 2 * y) != 0, $"type {type}, y {y}");
            }
        }
        // A failure while painting may end up in the log instead of reaching the test, so the log
        // is searched too.
        Assert.DoesNotContain(client.host.log, line => line.Contains("Exception"));
    }

    [Fact]
    public void Near_layers_move_faster_than_far_ones()
    {
        for (int layer = 0; layer < 4; layer++) store("b14" + layer, 0xFF00FF00);
        GameView.loadBackground(14);
        GameScreen.cameraX = 64;
        client.host.paint(g => GameView.paintBgLayer(g, 1, 0, -1, -1));
        // The last green of one copy and the black first column of the next meet here. That edge
        // would be at 100 without a shift; at 68 the layer has moved by 32 for a camera at 64. The
        // layer below has its edge at 92 and so has moved by 8, a quarter of that.
        Assert.Equal([0x00FF00, 0], new[] { 67, 68 }.Select(x => client.host.pixel(x, GameView.bgLayerY[0] + 10)));
        client.host.paint(g => GameView.paintBgLayer(g, 2, 0, -1, -1));
        Assert.Equal([0x00FF00, 0], new[] { 91, 92 }.Select(x => client.host.pixel(x, GameView.bgLayerY[1] + 10)));
    }

    [Fact]
    public void The_day_comes_back_after_a_night_map()
    {
        store("b140", 0xFF00FF00);
        store("b140-1", 0xFF0000FF);
        MapTiles.bgVariant = 1;
        GameView.loadBackground(14);
        // Leaving the game has to reset the variant and the loaded picture. The same type is
        // loaded again, so whatever is left of the night would show as blue 0000FF.
        GameView.dropGame();
        GameView.loadBackground(14);
        Assert.Equal(0x00FF00, GameView.bgTopColor[0] & 0xFFFFFF);
    }

    [Theory]
    [InlineData(3), InlineData(10)]
    public void Hills_stand_on_their_ground_while_the_sky_is_dark(int type)
    {
        for (int layer = 0; layer < 5; layer++) store("b" + type + layer, 0xFF00FF00);
        GameView.loadBackground(type);
        GameScreen.getInstance().startFade();
        GameScreen.getInstance().fadeColour = 0;
        client.host.paint(GameView.paintBackground);
        Assert.Equal(0, client.host.pixel(5, 0));
        // With the camera lower, the bottom row has to show the green of the layers although the
        // sky above was painted black.
        GameScreen.cameraY = 300;
        client.host.paint(GameView.paintBackground);
        Assert.Equal(0x00FF00, client.host.pixel(5, 299));
    }

    [Fact]
    public void Picture_that_cannot_be_decoded_does_not_hang_the_paint()
    {
        LocalStore.saveRecord("x2b140", [1, 2, 3, 4]);
        GameView.loadBackground(14);
        // There is nothing to assert: the test passes when this call returns.
        client.host.paint(GameView.paintBackground);
    }

    [Fact]
    public void Lightning_flashes_once_and_fades()
    {
        GameView.loadBackground(14);
        GameView.lightningOn = true;
        var light = new List<int>();
        // The loop counts in GameView's own tick counter, from which the flash takes its age; that
        // gives six paints.
        for (GameView.gameTick = 200; GameView.gameTick <= 205; GameView.gameTick++)
        {
            client.host.paint(GameView.paintSun);
            light.Add(client.host.pixel(300, 200) & 0xFF);
        }
        Assert.Equal((0xFF, 0), (light[0], light[^1]));
        // Sorting and removing duplicates changes nothing only if each value is smaller than the
        // one before, so the light may neither stay level nor rise.
        Assert.Equal(light.OrderDescending().Distinct(), light);
    }
}
