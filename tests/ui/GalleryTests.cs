/*
 * Walks through the gallery page by page at a given zoom and language and saves a picture of each.
 * The pictures are not compared with anything; the test fails if a page throws or if the first
 * button of the bar doesn't lead to the next page in order.
 */
using Vorlan.Play;

namespace Vorlan.Tests.Ui;

public class GalleryTests
{
    [Theory]
    [InlineData(2, TextTable.languageVietnamese)]
    [InlineData(3, TextTable.languageEnglish)]
    [InlineData(2, TextTable.languageIndonesian)]
    public void Every_part_of_the_kit_shows_in_each_language(int zoom, int language)
    {
        using KitHost kit = new(zoom, language);
        GalleryScreen gallery = new();
        gallery.open(0);
        for (int i = 0; i < GalleryPage.all.Length; i++)
        {
            Assert.Equal(GalleryPage.all[i], gallery.current);
            // Lets movements on the page run on for 45 ticks before the picture is taken.
            kit.tick(45);
            kit.paint();
            kit.host.save($"gallery-{zoom}-{language}-{i + 1:00}");
            kit.tap(gallery.bar[0]);
        }
    }
}
