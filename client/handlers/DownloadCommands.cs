namespace Vorlan;

/// <summary>The resource files that a player loads before the server list opens.</summary>
public partial class Controller
{
    private const string versionRecord = "ResVersion";

    /// <summary>Between the server's start of a download and its end; what comes outside belongs to a cancelled one.</summary>
    private ref bool downloadRunning => ref LinkState.now.downloadRunning;

    private void handleResourceDownload(Message msg)
    {
        // What still comes for a download that was given up is dropped.
        msg.mayHaveRest = true;
        DataReader reader = msg.reader;
        switch (reader.readByte())
        {
            case 0: checkResourceVersion(reader); break;
            case 1: startResourceDownload(reader); break;
            case 2: storeResourceFile(reader); break;
            case 3: finishResourceDownload(reader); break;
        }
    }

    private void checkResourceVersion(DataReader reader)
    {
        int version = reader.readInt();
        // Whoever pressed "Download" before the connect has what this would offer.
        if (ServerSelectScreen.isDownloading) return;
        bool isCurrent = int.TryParse(LocalStore.loadString(versionRecord), out int stored) && stored != -1 && stored == version;
        bool wasReady = ServerSelectScreen.dataReady;
        if (!isCurrent)
        {
            GameView.serverSelectScreen.showDownloadPrompt();
            return;
        }
        ServerSelectScreen.resources = ResourceState.Ready;
        SmallImageCache.loadBigSheets();
        LogoScreen.splashImage = null;
        // The answer to a later connect changes nothing for whoever is logging in or choosing a server.
        if (!wasReady || GameView.currentScreen is LogoScreen) showServerList();
    }

    private void startResourceDownload(DataReader reader)
    {
        if (ServerSelectScreen.resources != ResourceState.Loading) return;
        ServerSelectScreen.downloadTotal = reader.readShort();
        ServerSelectScreen.downloadCount = 0;
        downloadRunning = true;
        requests.requestResource(DownloadStep.SEND_FILES);
    }

    private void storeResourceFile(DataReader reader)
    {
        if (!downloadRunning) return;
        try
        {
            string path = GameView.fixImagePath(reader.readUTF());
            sbyte[] file = readBlock(reader);
            GameView.endWaitDialog();
            LocalStore.saveRecord("x" + Graphics.zoom + path[(path.LastIndexOf('/') + 1)..], file);
        }
        catch (Exception)
        {
            failDownload();
            throw;
        }
        ServerSelectScreen.downloadCount++;
        ServerSelectScreen.downloadPercent = ServerSelectScreen.downloadCount * 100 / Math.Max(1, ServerSelectScreen.downloadTotal);
    }

    private void finishResourceDownload(DataReader reader)
    {
        int version = reader.readInt();
        if (!downloadRunning) return;
        if (ServerSelectScreen.downloadCount < ServerSelectScreen.downloadTotal)
        {
            failDownload();
            return;
        }
        downloadRunning = false;
        requests.requestResource(DownloadStep.DONE);
        // A sheet that turns out broken takes the version back.
        LocalStore.saveString(versionRecord, version.ToString());
        GameView.useServerFiles();
        showServerList();
    }

    private void failDownload()
    {
        downloadRunning = false;
        GameView.breakDownload();
    }

    private static void showServerList()
    {
        if (GameView.currentScreen is not LoginScreen) GameView.serverSelectScreen.switchToMe();
    }
}
