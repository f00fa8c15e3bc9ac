namespace Vorlan;

/// <summary>The resource files that a player loads before the server list opens.</summary>
public partial class Controller
{
    private const string versionRecord = "ResVersion";

    /// <summary>Between the start of a download and its end; what comes outside belongs to a cancelled one.</summary>
    private ref bool downloadRunning => ref LinkState.now.downloadRunning;

    private ref int filesReceived => ref LinkState.now.filesReceived;

    private void handleResourceDownload(Message msg)
    {
        if (ServerSelectScreen.downloadCancelled)
        {
            downloadRunning = false;
            return;
        }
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
        bool isCurrent = int.TryParse(LocalStore.loadString(versionRecord), out int stored) && stored != -1 && stored == version;
        ServerSelectScreen.dataReady = isCurrent;
        if (!isCurrent)
        {
            GameView.serverSelectScreen.showDownloadPrompt();
            return;
        }
        SmallImageCache.loadBigSheets();
        LogoScreen.splashImage = null;
        showServerList();
    }

    private void startResourceDownload(DataReader reader)
    {
        ServerSelectScreen.downloadTotal = reader.readShort();
        ServerSelectScreen.downloadCount = filesReceived = 0;
        downloadRunning = true;
        requests.requestResource(2);
    }

    private void storeResourceFile(DataReader reader)
    {
        if (isDownloadStale()) return;
        isDownloading = true;
        try
        {
            string path = reader.readUTF();
            sbyte[] file = readBlock(reader);
            GameView.endDialog();
            LocalStore.saveRecord("x" + Graphics.zoom + path[(path.LastIndexOf('/') + 1)..], file);
        }
        catch (Exception)
        {
            failDownload();
            throw;
        }
        filesReceived++;
        ServerSelectScreen.downloadCount = filesReceived;
        ServerSelectScreen.downloadPercent = filesReceived * 100 / Math.Max(1, ServerSelectScreen.downloadTotal);
    }

    private void finishResourceDownload(DataReader reader)
    {
        int version = reader.readInt();
        if (isDownloadStale()) return;
        downloadRunning = false;
        isDownloading = false;
        if (filesReceived < ServerSelectScreen.downloadTotal)
        {
            failDownload();
            return;
        }
        LocalStore.saveString(versionRecord, version.ToString());
        requests.requestResource(3);
        GameView.endDialog();
        LogoScreen.splashImage = null;
        SmallImageCache.loadBigSheets();
        SystemUtils.freeMemory();
        ServerSelectScreen.downloadFinished = true;
        ServerSelectScreen.dataReady = true;
        GameScreen.prepareHud();
        showServerList();
    }

    /// <summary>A new download has started the count again while files of the former one were still on their way.</summary>
    private bool isDownloadStale()
    {
        if (ServerSelectScreen.downloadCount != filesReceived) downloadRunning = false;
        return !downloadRunning;
    }

    private void failDownload()
    {
        downloadRunning = false;
        GameView.startOkDialogWithAction(TextTable.errorRestart, CanvasAction.exit);
    }

    private static void showServerList()
    {
        if (GameView.currentScreen is not LoginScreen) GameView.serverSelectScreen.switchToMe();
    }
}
