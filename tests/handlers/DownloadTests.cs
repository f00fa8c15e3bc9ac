/*
 * Plays the server's side of the resource download and of the small pictures, then looks at what
 * ended up in LocalStore. A download runs through subcommands 0 to 3 of RESOURCE_DOWNLOAD: the
 * offered version, the number of files, the files one by one, and the closing version. The tests
 * spoil one step at a time to show that ResVersion is stored only after a complete and usable
 * download. Progress, buttons and dialog are static, so each test opens its client before it uses
 * them.
 */
namespace Vorlan.Tests;

public class DownloadTests
{
    /// <summary>
    /// Offers version 5. The closing message repeats the number, and it is stored as the string
    /// "5".
    /// </summary>
    private static readonly Payload versionCheck = new Payload().b(0).i(5);

    /// <summary>
    /// The order matters: the button is pressed after the version message was handled, and the
    /// number of files is announced after the press. The files themselves are left to the test,
    /// which may send fewer than announced.
    /// </summary>
    private static void startDownload(GameClient client, int files)
    {
        client.receive(ServerCommand.RESOURCE_DOWNLOAD, versionCheck);
        ServerSelectScreen.downloadButton!.performAction();
        client.receive(ServerCommand.RESOURCE_DOWNLOAD, new Payload().b(1).s(files));
    }

    /// <summary>
    /// The content is the same three bytes for any path, and they are no picture.
    /// </summary>
    private static Payload file(string path) => new Payload().b(2).t(path).block(1, 2, 3);

    private static readonly Payload done = new Payload().b(3).i(5);

    [Fact]
    public void Files_are_stored_and_then_the_version()
    {
        using var client = new GameClient();
        startDownload(client, 2);
        client.receive(ServerCommand.RESOURCE_DOWNLOAD, file("img/b1.png"));
        // One of two announced files makes 50 percent.
        Assert.Equal((1, 50), (ServerSelectScreen.downloadCount, ServerSelectScreen.downloadPercent));
        // A question that has nothing to do with the download is open while the next file arrives,
        // and it must stay open.
        GameView.startYesNoDialog("Clear all data?", null, null);
        client.receive(ServerCommand.RESOURCE_DOWNLOAD, file("../../b2.png"));
        Assert.NotNull(GameView.currentDialog);
        client.receive(ServerCommand.RESOURCE_DOWNLOAD, done);

        Assert.Equal("5", LocalStore.loadString("ResVersion"));
        // The key for ../../b2.png is x2b2: neither the folders nor the ending are part of it.
        Assert.Equal(3, LocalStore.loadRecord("x2b2")!.Length);
        Assert.True(ServerSelectScreen.dataReady);
        Assert.Equal(["-74 01", "-74 02", "-74 03"], client.sent());
    }

    [Fact]
    public void A_sheet_of_pictures_that_came_broken_is_downloaded_anew()
    {
        using var client = new GameClient();
        startDownload(client, 1);
        // The same three bytes pass under the plain names above, but as img/Big0.png they keep the
        // version from being stored, even though the announced number of files has come.
        client.receive(ServerCommand.RESOURCE_DOWNLOAD, file("img/Big0.png"));
        client.receive(ServerCommand.RESOURCE_DOWNLOAD, done);
        Assert.Null(LocalStore.loadString("ResVersion"));
    }

    [Fact]
    public void Incomplete_download_is_never_taken_for_complete()
    {
        using var client = new GameClient();
        startDownload(client, 2);
        client.receive(ServerCommand.RESOURCE_DOWNLOAD, file("a.png"));
        // The block announces 1000 bytes and brings one.
        client.receiveBroken(ServerCommand.RESOURCE_DOWNLOAD, new Payload().b(2).t("b.png").i(1000).b(1));
        // Complete in itself, but it comes when one of two files is in, so it must not store the
        // version.
        client.receiveBroken(ServerCommand.RESOURCE_DOWNLOAD, done);
        Assert.Null(LocalStore.loadString("ResVersion"));
        Assert.Null(LocalStore.loadRecord("x2b.png"));
        Assert.NotNull(GameView.currentDialog);
    }

    [Fact]
    public void Rest_of_a_cancelled_download_does_not_count_for_the_next()
    {
        using var client = new GameClient();
        startDownload(client, 2);
        client.receive(ServerCommand.RESOURCE_DOWNLOAD, file("a.png"));
        // A second press of the same button cancels. The server may already have sent more, so
        // b.png and the closing message still come in and must have no effect.
        ServerSelectScreen.downloadButton!.performAction();
        client.receive(ServerCommand.RESOURCE_DOWNLOAD, file("b.png"));

        client.receive(ServerCommand.RESOURCE_DOWNLOAD, done);
        Assert.Null(LocalStore.loadString("ResVersion"));
        // With 0 files announced the closing message alone completes the download, provided
        // nothing of the cancelled one is still counted.
        startDownload(client, 0);
        client.receive(ServerCommand.RESOURCE_DOWNLOAD, done);
        Assert.Equal("5", LocalStore.loadString("ResVersion"));
    }

    [Fact]
    public void Cleared_during_a_download_the_data_are_not_taken_for_complete()
    {
        using var client = new GameClient();
        startDownload(client, 2);
        client.receive(ServerCommand.RESOURCE_DOWNLOAD, file("a.png"));
        ServerSelectScreen.clearDataButton!.performAction();
        // The button only opens a question; its left answer does the clearing.
        GameView.currentDialog!.left!.performAction();
        client.receive(ServerCommand.RESOURCE_DOWNLOAD, file("b.png"));
        client.receive(ServerCommand.RESOURCE_DOWNLOAD, done);
        Assert.Null(LocalStore.loadString("ResVersion"));
        Assert.Equal(TextTable.restartToUpdateData, client.notice);
    }

    /// <summary>Cancelled and begun anew before any file came: the files of the first download still arrive before the second begins.</summary>
    [Fact]
    public void Download_begun_anew_counts_from_zero()
    {
        using var client = new GameClient();
        startDownload(client, 2);
        ServerSelectScreen.downloadButton!.performAction();
        ServerSelectScreen.downloadButton.performAction();
        client.receive(ServerCommand.RESOURCE_DOWNLOAD, file("a.png"));
        client.receive(ServerCommand.RESOURCE_DOWNLOAD, new Payload().b(1).s(1));
        client.receive(ServerCommand.RESOURCE_DOWNLOAD, file("a.png"));
        // One of one gives 100 percent. Had the late file been counted as well, the count would be
        // 2.
        Assert.Equal((1, 100), (ServerSelectScreen.downloadCount, ServerSelectScreen.downloadPercent));
    }

    [Fact]
    public void Pictures_are_kept_for_the_next_start_unless_they_are_none()
    {
        using var client = new GameClient();
        // Announces three pictures, numbered 0 to 2.
        client.receive(ServerCommand.SMALL_IMAGE_CHECKS, new Payload().s(3).b(0, 0, 0));
        byte[] png = TestHost.makeImage(8, 8).texture.encode();
        client.receive(ServerCommand.SMALL_IMAGE, new Payload().i(1).block(png));
        client.receive(ServerCommand.SMALL_IMAGE, new Payload().i(2).block(1, 2, 3));
        // A good picture, but its number lies past the three announced ones, so it is not stored.
        client.receive(ServerCommand.SMALL_IMAGE, new Payload().i(3).block(png));
        client.tick(20);

        Assert.Equal(8, SmallImageCache.entries[1]!.image!.getWidth());
        Assert.Equal(png.Length, LocalStore.loadRecord("2Small1")!.Length);
        // The broken picture leaves an entry in the cache but no record in the store.
        Assert.NotNull(SmallImageCache.entries[2]);
        Assert.Null(LocalStore.loadRecord("2Small2"));
        Assert.Null(LocalStore.loadRecord("2Small3"));
    }
}
