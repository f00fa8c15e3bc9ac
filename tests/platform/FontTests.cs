namespace Vorlan.Tests.Platform;

public class FontTests
{
    [Fact]
    public void Look()
    {
        foreach (int zoom in new[] { 2, 3, 4 })
        {
            using var host = new TestHost(zoom, zoom switch { 2 => 1024, 3 => 1280, _ => 1920 }, zoom switch { 2 => 600, 3 => 720, _ => 1080 });
            host.paint(g =>
            {
                g.setColor(0x987B55);
                g.fillRect(0, 0, 512, 300);
                int y = 5;
                foreach (var (name, font) in typeof(GameFont).GetFields().Where(f => f.FieldType == typeof(GameFont)).Select(f => (f.Name, (GameFont?)f.GetValue(null))))
                {
                    font!.drawString(g, name + " Việt Nam: Đồ Yêu Tre Thuyền trưởng 0123", 5 + (y / 240) * 200, 5 + y % 240, 0);
                    y += 12;
                }
                g.setColor(0xCE5E0C);
                g.fillRect(400, 5, 76, 24);
                g.setColor(0);
                g.fillRect(400 + 38, 5, 1, 24);
                GameFont.tahoma7bWhite.drawString(g, "Đăng nhập", 438, 11, GameFont.CENTER);
                GameFont.outlineYellow.drawScreenText(g, "-1234", 438, 40, GameFont.CENTER, GameFont.outlineBlack);
                GameFont.outlineRed.drawScreenText(g, "-1234", 438, 60, GameFont.CENTER, null);
                GameFont.tahoma7bWhite.drawStringBorder(g, "1.234.567", 438, 80, GameFont.RIGHT, GameFont.tahoma7Grey);
                GameFont.tahoma7bWhite.drawStringFit(g, "Thuyền trưởng Nút và bạn bè", 400, 95, GameFont.LEFT, 76);
                g.setColor(0x303030);
                g.fillRoundedRect(400, 120, 40, 20, 8);
                g.fillRoundedRectRadii(450, 120, 40, 20, 0, 8, 0, 20, 3);
                g.drawLine(400, 150, 440, 170);
                g.drawRect(450, 150, 30, 20);
            });
            host.save("fonts" + zoom);
        }
    }
}
