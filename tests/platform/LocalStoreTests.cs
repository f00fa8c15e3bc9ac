/*
 * Checks LocalStore, which keeps each record as a file, together with the encryption of password
 * records, the clearing of pictures after a zoom change and the choice of zoom from the window.
 * Each test begins with a TestHost, because LocalStore, Graphics and Main keep their state in
 * statics. Results are read back through the store, from the raw files in host.recordFolder or
 * from host.log. The test's own thread plays the main thread: what another thread asks of the
 * store is done when update runs here.
 */
namespace Vorlan.Tests.Platform;

public class LocalStoreTests
{
    /// <summary>
    /// Runs work on a second thread while the caller plays the tick: Join(1) waits a millisecond,
    /// and between waits update serves the thread's requests. With isServed false nobody answers,
    /// so the thread has to give up by itself. On return the thread has ended, and what work
    /// assigned can be read.
    /// </summary>
    private static void onOtherThread(Action work, bool isServed = true)
    {
        var thread = new Thread(() => work()) { Name = "other" };
        thread.Start();
        while (!thread.Join(1))
        {
            if (isServed) LocalStore.update();
        }
    }

    [Fact]
    public void Records_come_back_and_missing_ones_are_told()
    {
        using var host = new TestHost();
        LocalStore.saveString("acc", "Bé Tre");
        LocalStore.saveString("empty", "");
        // One byte is kept and read back signed: 300 - 256 = 44 and 200 - 256 = -56.
        LocalStore.saveByteRecord("small", 300);
        LocalStore.saveByteRecord("large", 200);
        Assert.Equal(("Bé Tre", "", null), (LocalStore.loadString("acc"), LocalStore.loadString("empty"), LocalStore.loadString("missing")));
        Assert.Equal((44, -56, -1), (LocalStore.loadByteRecord("small"), LocalStore.loadByteRecord("large"), LocalStore.loadByteRecord("missing")));
        // An empty string still takes two bytes, its length, and so differs from a missing record,
        // which loads as null.
        Assert.Equal(2, new FileInfo(Path.Combine(host.recordFolder, "empty")).Length);
        Assert.Null(LocalStore.loadRecord("missing"));
        LocalStore.deleteRecord("acc");
        Assert.Null(LocalStore.loadString("acc"));
    }

    /// <summary>Names hold parts that come from the server.</summary>
    [Theory]
    [InlineData("../escaped")]
    [InlineData("/tmp/escaped")]
    [InlineData("2ImgByName_..\\..\\escaped")]
    [InlineData("a b%2F:*?~")]
    [InlineData("tên")]
    public void No_name_leaves_the_folder(string name)
    {
        using var host = new TestHost();
        LocalStore.saveRecord(name, [1, 2]);
        Assert.Equal([1, 2], LocalStore.loadRecord(name)!);
        Assert.Single(Directory.GetFiles(host.recordFolder));
        Assert.Equal([host.recordFolder], Directory.GetFileSystemEntries(Path.GetDirectoryName(host.recordFolder)!));
    }

    /// <summary>
    /// A root has no parent and its path ends in a separator, yet a missing record there must read
    /// as null without a log line.
    /// </summary>
    [Fact]
    public void The_folder_may_be_a_whole_drive()
    {
        using var host = new TestHost();
        LocalStore.folder = Path.GetPathRoot(host.recordFolder)!;
        Assert.Null(LocalStore.loadRecord("missing"));
        Assert.Empty(host.log);
    }

    [Fact]
    public void Clearing_leaves_the_files_of_a_chosen_folder_alone()
    {
        using var host = new TestHost();
        string chosen = Directory.CreateDirectory(Path.Combine(host.recordFolder, "stick")).FullName;
        File.WriteAllText(Path.Combine(chosen, "letter.txt"), "mine");
        LocalStore.keepBelow(chosen);
        LocalStore.saveRecord("acc", [1]);
        LocalStore.clearAll();
        Assert.Null(LocalStore.loadRecord("acc"));
        Assert.True(File.Exists(Path.Combine(chosen, "letter.txt")));
    }

    [Theory]
    [InlineData("..")]
    [InlineData(".")]
    [InlineData("")]
    public void Names_that_are_no_file_are_refused(string name)
    {
        using var host = new TestHost();
        // saveRecord throws, so its callers must expect that, while loadRecord answers null and
        // saveString and deleteRecord return normally.
        Assert.Throws<ArgumentException>(() => LocalStore.saveRecord(name, [1]));
        Assert.Null(LocalStore.loadRecord(name));
        LocalStore.saveString(name, "text");
        LocalStore.deleteRecord(name);
        Assert.NotEmpty(host.log);
    }

    [Fact]
    public void A_failed_save_keeps_the_old_record_and_is_logged()
    {
        using var host = new TestHost();
        LocalStore.saveString("link", "old");
        // A folder stands where the new record would be written.
        Directory.CreateDirectory(Path.Combine(host.recordFolder, "link~" + Environment.ProcessId));
        // The new bytes go to a file of their own, the name with ~ and the process number, before
        // they replace the record. A failure there leaves the old record whole, and saveString
        // logs it instead of throwing.
        LocalStore.saveString("link", "new");
        Assert.Equal("old", LocalStore.loadString("link"));
        Assert.Contains(host.log, line => line.Contains("Record link was not saved"));
    }

    [Fact]
    public void Passwords_are_stored_encrypted_and_old_clear_ones_still_read()
    {
        using var host = new TestHost();
        LocalStore.saveString("pass", "mật khẩu");
        LocalStore.saveString("passAo1", "mật khẩu");
        Assert.Equal(("mật khẩu", "mật khẩu"), (LocalStore.loadString("pass"), LocalStore.loadString("passAo1")));
        byte[] stored = File.ReadAllBytes(Path.Combine(host.recordFolder, "pass"));
        Assert.Equal(-1, stored.AsSpan().IndexOf("khẩu"u8));
        if (!OperatingSystem.IsWindows())
        {
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(PasswordVault.keyFile));
        }

        // Neither a record moved to another name nor a changed one gives a password.
        File.Copy(Path.Combine(host.recordFolder, "pass"), Path.Combine(host.recordFolder, "passAo1"), overwrite: true);
        // The copied bytes are intact, so the record's name must take part in the check: what was
        // encrypted for pass doesn't open as passAo1.
        Assert.Null(LocalStore.loadString("passAo1"));
        stored[^1] ^= 1;
        File.WriteAllBytes(Path.Combine(host.recordFolder, "pass"), stored);
        Assert.Null(LocalStore.loadString("pass"));

        // A clear string is its length in two bytes, here 0 and 3, followed by the text. Such a
        // record must stay readable beside encrypted ones.
        LocalStore.saveRecord("pass", [0, 3, (sbyte)'o', (sbyte)'l', (sbyte)'d']);
        Assert.Equal("old", LocalStore.loadString("pass"));
    }

    /// <summary>
    /// Its load blocks until the test sets unlocked, and then reports no key with null.
    /// </summary>
    private sealed class LockedStore : KeyStore
    {
        public readonly ManualResetEventSlim unlocked = new();

        public byte[]? load()
        {
            unlocked.Wait();
            return null;
        }

        public bool save(byte[] key) => true;
    }

    [Fact]
    public void Nobody_waits_for_a_locked_key_store()
    {
        using var host = new TestHost();
        var store = new LockedStore();
        PasswordVault.useStore(store);
        // This line would hang if it waited for load, since unlocked is set at the end. The key
        // must come from elsewhere meanwhile, and the key file shows where it is kept.
        LocalStore.saveString("pass", "secret");
        Assert.Equal("secret", LocalStore.loadString("pass"));
        Assert.True(File.Exists(PasswordVault.keyFile));
        store.unlocked.Set();
    }

    [Fact]
    public void What_a_record_holds_already_is_not_written_again()
    {
        using var host = new TestHost();
        DateTime before = DateTime.UtcNow.AddDays(-1);
        foreach (string name in new[] { "acc", "pass" })
        {
            LocalStore.saveString(name, "old");
            string file = Path.Combine(LocalStore.folder, name);
            // A write time one day back makes a write visible: the same text must leave it alone
            // and another text must move it. The encrypted pass has to obey this as well.
            File.SetLastWriteTimeUtc(file, before);
            LocalStore.saveString(name, "old");
            Assert.Equal(before, File.GetLastWriteTimeUtc(file));
            LocalStore.saveString(name, "new");
            Assert.NotEqual(before, File.GetLastWriteTimeUtc(file));
        }
    }

    [Fact]
    public void Half_written_records_go_at_the_start()
    {
        using var host = new TestHost();
        LocalStore.saveRecord("acc", [1]);
        // The form is record name, ~ and process number. acc~17 is an hour old and goes; notes~ is
        // as old but lacks the number, so it counts as a record; pass~18 is new and may still be
        // in the writing.
        string[] names = ["acc~17", "notes~", "pass~18"];
        foreach (string name in names) File.WriteAllBytes(Path.Combine(host.recordFolder, name), [1]);
        foreach (string name in names[..2]) File.SetLastWriteTimeUtc(Path.Combine(host.recordFolder, name), DateTime.UtcNow.AddHours(-1));
        LocalStore.clearUnfinished();
        Assert.Equal(["acc", "notes~", "pass~18"], Directory.GetFiles(host.recordFolder).Select(Path.GetFileName).Order());
    }

    [Fact]
    public void Other_threads_are_served_by_the_tick()
    {
        using var host = new TestHost();
        sbyte[]? loaded = null;
        onOtherThread(() =>
        {
            LocalStore.saveRecord("record", [5]);
            loaded = LocalStore.loadRecord("record");
        });
        Assert.Equal([5], loaded!);

        LocalStore.pendingName = "first";
        LocalStore.status = 1;
        onOtherThread(() =>
        {
            LocalStore.saveRecord("second", [6]);
            loaded = LocalStore.loadRecord("second");
        });
        // The first part left [5] in loaded, so null proves that the refused load returned and was
        // assigned.
        Assert.Null(loaded);
        Assert.Equal(["Error: Cannot save RMS second because current is saving first", "Error: Cannot load RMS second because current is loading first"], host.log);
    }

    [Fact]
    public void A_thread_that_no_tick_serves_gives_up()
    {
        using var host = new TestHost();
        LocalStore.saveRecord("record", [5]);
        sbyte[]? loaded = [];
        onOtherThread(() => loaded = LocalStore.loadRecord("record"), isServed: false);
        Assert.Null(loaded);
        Assert.Equal(["Error: TOO LONG TO LOAD RMS record"], host.log);
    }

    [Fact]
    public void A_new_zoom_drops_only_the_pictures_of_the_old()
    {
        using var host = new TestHost();
        string[] pictures = ["x2b03", "x3blend120layer1", "2Small7", "3bgItem12", "2ImgByName_eff", "ResVersion"];
        // Near misses that must survive: xacc has no digit after the x, 12 has nothing after its
        // digits, and 2other goes on with a word that marks no picture.
        string[] others = ["acc", "xacc", "12", "VLitem0", "2other", "userAo1"];
        foreach (string? name in pictures.Concat(others)) LocalStore.saveRecord(name, [1]);

        // No zoom is stored yet, so this call notes the present one, 2, and drops nothing. The
        // second call finds 2 stored while Graphics.zoom is 3, and that difference clears the
        // pictures.
        Main.doClearRMS();
        Assert.Equal(2, LocalStore.loadByteRecord("lastZoomlevel"));
        Assert.All(pictures, name => Assert.NotNull(LocalStore.loadRecord(name)));

        Graphics.zoom = 3;
        Main.doClearRMS();
        Assert.Equal(3, LocalStore.loadByteRecord("lastZoomlevel"));
        Assert.All(pictures, name => Assert.Null(LocalStore.loadRecord(name)));
        Assert.All(others, name => Assert.NotNull(LocalStore.loadRecord(name)));

        LocalStore.clearAllButGuests();
        Assert.Equal(["userAo1"], others.Where(name => LocalStore.loadRecord(name) != null));
        LocalStore.clearAll();
        Assert.Empty(Directory.GetFiles(host.recordFolder));
        LocalStore.saveRecord("acc", [1]);
        Assert.NotNull(LocalStore.loadRecord("acc"));
    }

    /// <summary>The zoom follows the window's area, and the player may have it one step smaller.</summary>
    [Theory]
    [InlineData(1024, 600, 2, 512, 300, 2)]
    [InlineData(959, 720, 2, 480, 360, 2)]
    [InlineData(960, 720, 3, 320, 240, 2)]
    [InlineData(1280, 720, 3, 428, 240, 2)]
    [InlineData(1920, 1080, 4, 480, 270, 3)]
    [InlineData(2340, 1080, 4, 585, 270, 3)]
    public void The_zoom_follows_the_window(int width, int height, int zoom, int logicalWidth, int logicalHeight, int smallScreenZoom)
    {
        using var host = new TestHost();
        (ScreenScale.screenWidth, ScreenScale.screenHeight) = (width, height);
        // The constructor sets Graphics.zoom from the screen size, which must therefore be set
        // before. 959 x 720 = 690,480 pixels still give zoom 2, while 960 x 720 = 691,200 give 3.
        var profile = new DisplayProfile();
        // The expected logical size is the quotient plus the remainder: 1280 at zoom 3 gives 426 +
        // 2 = 428, and 959 at zoom 2 gives 479 + 1 = 480.
        Assert.Equal((zoom, logicalWidth, logicalHeight), (Graphics.zoom, profile.getLogicalWidth(), profile.getLogicalHeight()));
        // A new profile reads this choice from the store: 4 becomes 3 and 3 becomes 2, but 2
        // stays.
        LocalStore.saveByteRecord("levelScreenKN", 1);
        _ = new DisplayProfile();
        Assert.Equal(smallScreenZoom, Graphics.zoom);
    }
}
