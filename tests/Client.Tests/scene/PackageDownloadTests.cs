/*
 * Downloads packages from a real server on this machine into a temporary folder and checks what
 * arrives, what is shown and what is reported. The constructor lays out a library with two extra
 * pictures, starts the server over it and points the client's static settings at both. A test then
 * asks the catalogue what is missing and fetches it, either through the download scene or directly
 * with a PackageDownload. The network runs in real time and not by played frames, hence the waits
 * in real time. Dispose undoes the settings and removes the folder.
 */
using Engine;
using LocalServer;
using Orvane.Core;
using Orvane.Core.AssetBundle;
using Orvane.SceneController;
using Orvane.Tools;

namespace Client.Tests.scene;

/// <summary>A server that has two pictures more than this machine.</summary>
public sealed class PackageDownloadTests : GameTest
{
    /// <summary>
    /// The library folder already exists here, since field initialisers run before the
    /// constructor's body. The pictures are written before the server starts, and its address is
    /// known only afterwards, so the host is set last.
    /// </summary>
    public PackageDownloadTests()
    {
        SampleGame.LogIn();
        // A link spares copying the content. The extra files go to the build folder beside it, so
        // the real content is left as it is.
        Directory.CreateSymbolicLink(Path.Combine(library, "content"), ContentFolders.Content);
        foreach (string picture in pictures)
            Write(Path.Combine(library, "build", "pictures", picture), bytes);
        // A constructor can't await, so it blocks until the server has started and has an address.
        server = GameServer
            .Start(
                new ServerSettings
                {
                    DataFolder = Path.Combine(library, "data"),
                    ContentFolder = Path.Combine(library, "content"),
                    Player = ReadyPlayer.Advanced,
                    Time = Time,
                }
            )
            .GetAwaiter()
            .GetResult();
        App.serverConfig.assetBundleHost = server.Address;
        ContentFolders.Packages = Path.Combine(library, "packages");
    }

    [Fact]
    public void The_first_download_asks_fetches_all_that_is_missing_and_goes_on()
    {
        bool isComplete = false;
        List<string> told = [];
        InstallAttribution.Happened += Hear;
        // The second callback must not run here: with two pictures missing, the scene has to ask
        // first.
        AssetBundleDownloadSceneController.Load(() => isComplete = true, () => Assert.Fail("Two pictures are missing."));
        PlayInRealTimeUntil(() => DialogManager.isOpenAnyDialog);
        Play(0.5);
        // Two pictures of 200,000 bytes are 400,000 bytes; divided by 1,048,576 that is 0.381,
        // shown as 0.38.
        Assert.Equal("0.38MBの更新データがあります。\nダウンロードを開始します。", Find("MainText").Get<Label>()!.Text);
        Tap("ConfirmButton");
        PlayInRealTimeUntil(() => isComplete);
        // The event is static and would go on calling this test's handler if it were not taken
        // off.
        InstallAttribution.Happened -= Hear;
        Assert.All(pictures, picture => Assert.Equal(bytes, File.ReadAllBytes(Fetched(picture))));
        Assert.Empty(FindMissing());
        Assert.Equal(["first_dl"], told);

        void Hear(string name, IReadOnlyDictionary<string, string> values) => told.Add(name);
    }

    [Fact]
    public async Task A_new_place_for_the_title_comes_with_its_plan_and_music_has_its_word()
    {
        string[] place = ["places/title-new.json", "places/title-new_0_sky.webp"];
        foreach (string file in place)
            Write(Path.Combine(library, "build", file), bytes);
        // Both files are found under one label though neither is on this machine. Sorting makes
        // the check independent of the order in the list.
        Assert.Equal(place, FindMissing("gameobject title_bg").Select(static file => file.name).Order());

        // Goes straight to the local server, whatever proxy the machine has set.
        using var web = new HttpClient(new SocketsHttpHandler { UseProxy = false });
        string list = await web.GetStringAsync(
            PackageCatalogue.BaseDownloadingURL + "/packages.json",
            TestContext.Current.CancellationToken
        );
        Assert.Contains("\"labels\":[\"gameobject bgm\"]", list);
    }

    [Fact]
    public void Half_a_file_is_completed_and_a_damaged_one_fetched_again()
    {
        // The first part holds the true beginning and can be continued. The second holds zeros,
        // which differ from the picture from its second byte on (0, 2, 4, 7), so merely appending
        // the rest would give a wrong file.
        Write(Fetched(pictures[0]) + ".part", bytes[..1000]);
        Write(Fetched(pictures[1]) + ".part", new byte[1000]);
        Assert.Empty(Download(FindMissing()).Failed);
        Assert.All(pictures, picture => Assert.Equal(bytes, File.ReadAllBytes(Fetched(picture))));
    }

    [Fact]
    public void A_paused_download_goes_on_where_it_was()
    {
        var download = new PackageDownload(FindMissing(), PackageCatalogue.BaseDownloadingURL, ContentFolders.Packages!);
        // A new download does nothing before its first Resume, here as in the helper below.
        download.Resume();
        for (int i = 0; i < 20 && !download.IsDone; i++)
        {
            download.Pause();
            // The download may end between the loop's check and the pause, and then there is
            // nothing left to pause.
            Assert.True(download.IsPaused || download.IsDone);
            download.Resume();
        }
        PlayInRealTimeUntil(() => download.IsDone);
        // However often it was stopped, the progress ends at exactly 1 and no file counts as
        // failed.
        Assert.Equal((1f, 0), (download.Progress, download.Failed.Count));
    }

    [Theory]
    [InlineData("nowhere")]
    [InlineData("http://127.0.0.1:1")]
    public void A_host_that_makes_no_sense_offers_nothing(string host)
    {
        App.serverConfig.assetBundleHost = host;
        bool isTold = false;
        // Null means that the list couldn't be had, while an empty list would mean that nothing is
        // missing. Any list at all leaves the flag false, and the wait below would not end well.
        PackageCatalogue.FindMissing(["texture memorialstory"], found => isTold = found is null);
        PlayInRealTimeUntil(() => isTold);
        Expect("The list of packages can't be had");
    }

    [Fact]
    public void The_list_of_packages_comes_before_anything_is_loaded()
    {
        const string list = AssetBundleManager.AssetBundleManifestName;
        bool isThere = false;
        AssetBundleManager.DownloadManifest().Done(() => isThere = true);
        // The list is tracked under a name of its own, like a package, and changes from
        // downloading to complete.
        Assert.True(AssetBundleManager.IsInDownloading(list));
        PlayInRealTimeUntil(() => isThere);
        Assert.Equal((false, true), (AssetBundleManager.IsInDownloading(list), AssetBundleManager.IsDownloadComplete(list)));
        Assert.Contains(AssetBundleManager.AssetBundleManifest!, file => file.name == pictures[0]);
    }

    [Fact]
    public void A_host_that_falls_silent_leads_to_the_title()
    {
        // Port 0 lets the system choose a free one. The listener takes the connection but never
        // answers, so the client meets silence and not a refusal.
        using var silent = new System.Net.Sockets.TcpListener(System.Net.IPAddress.Loopback, 0);
        silent.Start();
        App.serverConfig.assetBundleHost = $"http://{silent.LocalEndpoint}";
        Exception? failure = null;
        AssetBundleManager.DownloadManifest().Done(null, reason => failure = reason);
        // Blocks until the client has connected, and holds the line open to the end; closing it
        // would be a different failure from a timeout.
        using var line = silent.AcceptTcpClient();
        // Passes 29 seconds in one frame, and the next call 2 more: the time limit has to lie
        // between 29 and 31 seconds.
        Frame(29);
        Assert.Null(failure);
        Frame(2);
        PlayInRealTimeUntil(() => IsShown("ConfirmDialog(Clone)"));
        Play(0.5);
        Assert.IsType<TimeoutException>(failure);
        Assert.Equal("タイムアウトが発生したため、\nダウンロードを中止してタイトル画面に戻ります。", Find("MainText").Get<Label>()!.Text);
        Tap("ConfirmButton");
        PlayInRealTimeUntil(() => SceneLoader.Instance.currentSceneName == SceneName.TapStart);
        Expect("The list of packages can't be had");
    }

    [Fact]
    public void What_can_not_be_had_is_told()
    {
        // The list has to be fetched before the file is deleted, or the server would no longer
        // offer it and nothing could fail.
        var missing = FindMissing();
        File.Delete(Path.Combine(library, "build", "pictures", pictures[0]));
        Assert.Equal(pictures[0], Assert.Single(Download(missing).Failed).name);
    }

    [Fact]
    public void Whoever_goes_on_without_some_lets_the_server_know()
    {
        ServerConfig.ACCESS_POINT_URL = server.Address;
        bool isIn = false;
        // The access point comes first and the login starts in its callback, so the client is
        // known to the server before it reports anything.
        App.serverConfig.GetAccessPoint("1.0.0", "1", _ => App.Instance!.UuidLoginStart(() => isIn = true));
        PlayInRealTimeUntil(() => isIn);
        bool isComplete = false;
        AssetBundleDownloadSceneController.Load(() => isComplete = true, () => Assert.Fail("Two pictures are missing."));
        PlayInRealTimeUntil(() => DialogManager.isOpenAnyDialog);
        Play(0.5);
        // By now the scene has its list and has asked. Deleting one picture before the tap makes
        // just that one fail.
        File.Delete(Path.Combine(library, "build", "pictures", pictures[0]));
        Tap("ConfirmButton");
        PlayInRealTimeUntil(() => IsShown("NoButton"));
        Play(0.5);
        Tap("NoButton");
        Assert.True(isComplete);
        // The report reaches the log some time after the tap, so the file is read again until the
        // line is there.
        PlayInRealTimeUntil(() => ReadLog().Contains($"1 files could not be downloaded: {pictures[0]}"));
    }

    [Theory]
    [InlineData("../outside.png")]
    [InlineData("/etc/outside.png")]
    [InlineData("texture2d/..\\outside.png")]
    [InlineData("texture2d/program.dll")]
    public void A_list_can_not_lead_out_of_the_folder_or_bring_programs(string name) =>
        Assert.False(new PackageFile(name, 1, "", []).IsHarmless);

    public override void Dispose()
    {
        // The server has to stop before its folder goes, since it still writes its log there. The
        // recursive delete removes the content link itself and not what it points at.
        ContentFolders.Packages = null;
        App.proxy.fayeProxy.Dispose();
        server.DisposeAsync().AsTask().Wait();
        Directory.Delete(library, recursive: true);
        base.Dispose();
    }

    private static readonly string[] pictures = ["texture2d/memorialstory/only_there_1.png", "texture2d/memorialstory/only_there_2.png"];
    /// <summary>
    /// The pattern repeats after 768 bytes. A download that wrongly began anew at byte 1000 would
    /// put 0 where 29 belongs, so a bad join shows.
    /// </summary>
    private static readonly byte[] bytes = [.. Enumerable.Range(0, 200_000).Select(static number => (byte)(number * 7 / 3))];

    private readonly string library = Directory.CreateTempSubdirectory("packages").FullName;
    private readonly GameServer server;

    /// <summary>The server is still writing it.</summary>
    private string ReadLog()
    {
        using var log = new StreamReader(
            new FileStream(Path.Combine(library, "data", "server.log"), FileMode.Open, FileAccess.Read, FileShare.ReadWrite)
        );
        return log.ReadToEnd();
    }

    private static void Write(string file, byte[] content)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, content);
    }

    private static string Fetched(string picture) => Path.Combine(ContentFolders.Packages!, picture);

    /// <summary>
    /// Waits until the catalogue has answered. An empty list is an answer too, so null stands for
    /// "not yet".
    /// </summary>
    private List<PackageFile> FindMissing(string label = "texture memorialstory")
    {
        List<PackageFile>? missing = null;
        PackageCatalogue.FindMissing([label], found => missing = found!);
        PlayInRealTimeUntil(() => missing is not null);
        return missing!;
    }

    private PackageDownload Download(List<PackageFile> packages)
    {
        var download = new PackageDownload(packages, PackageCatalogue.BaseDownloadingURL, ContentFolders.Packages!);
        download.Resume();
        PlayInRealTimeUntil(() => download.IsDone);
        return download;
    }
}
