/*
 * Starts the title scene and checks the way from the opening to the login, with the dialogs, pages
 * and music around it. The constructor brings the title up to its opening; tests that change the
 * season, the time or the player's ID beforehand begin the scene a second time. Whether a login
 * has started is read from httpConnectionModalIsActive. Where a server process takes part, the
 * test waits in real time, because it runs beside the frames. Static settings such as the package
 * folder, the browser's opener and the server are put back by the tests that change them.
 */
using Client.Tests.net;
using Engine;
using LocalServer.Tests;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.TapStart;
using Orvane.Tools;
using Orvane.VO;

namespace Client.Tests.title;

public class TapStartTests : GameTest
{
    public TapStartTests()
    {
        SceneLoader.Instance.Begin("TapStart");
        // The opening begins to load after the first picture.
        Play(0.05);
        PictureTaker.AwaitAssets(Stage);
    }

    [Fact]
    public void The_first_tap_anywhere_ends_the_opening_and_the_next_begins_the_game()
    {
        Play(0.3);
        // The tap that ends the opening must not reach the game as well, hence no connection yet.
        Tap(new System.Numerics.Vector2(-400, 100));
        Assert.False(SceneLoader.Instance.httpConnectionModalIsActive);
        Assert.Equal(1f, Find("MainUI").Opacity);

        // A player with an ID goes straight to the login; one without is shown the terms first.
        LoginID.Instance.uuid = "known";
        Pause();
        Tap(new System.Numerics.Vector2(-400, 100));
        Assert.True(SceneLoader.Instance.httpConnectionModalIsActive);
    }

    [Theory]
    [InlineData("catalog_100.json")]
    [InlineData("catalog_101.json")]
    public void What_an_early_version_has_left_in_the_cache_goes_before_the_login(string old)
    {
        ContentFolders.Packages = Directory.CreateTempSubdirectory("packages").FullName;
        File.WriteAllText(Path.Combine(ContentFolders.Packages, old), "{}");
        LoginID.Instance.uuid = "known";
        Play(0.3);
        Tap(new System.Numerics.Vector2(-400, 100));
        Pause();
        // The second tap would begin the login, but the question about the cache has to come
        // instead.
        Tap(new System.Numerics.Vector2(-400, 100));
        Play(0.5);
        Assert.StartsWith("古いキャッシュデータを削除する必要があります。", Find("MainText").Get<Label>()!.Text);
        Tap("YesButton");
        PlayUntil(() => IsShown("ConfirmDialog(Clone)"), "the word that it is gone");
        // Even when the cache is gone, the login waits until the player has confirmed the message
        // and tapped again.
        Assert.False(SceneLoader.Instance.httpConnectionModalIsActive);
        Play(0.5);
        Tap("ConfirmButton");
        PlayUntil(() => !DialogManager.isOpenAnyDialog, "the title");

        Tap(new System.Numerics.Vector2(-400, 100));
        Assert.True(SceneLoader.Instance.httpConnectionModalIsActive);
        ContentFolders.Packages = null;
    }

    /// <summary>Today's packages lie beside them.</summary>
    [Fact]
    public void Packages_of_old_events_go_once()
    {
        string cache = ContentFolders.Packages = Directory.CreateTempSubdirectory("packages").FullName;
        string[] folders = [.. new[] { "shared/event", "shared/voice", "texture2d/event" }.Select(name => Path.Combine(cache, name))];
        // The first start removes shared/event and leaves the other two. Then the folder is made
        // again, and the second start must leave it, so the expected values go from false, true,
        // true to true, true, true.
        foreach (bool isFirst in new[] { true, false })
        {
            foreach (string folder in folders)
                Directory.CreateDirectory(folder);
            SceneLoader.Instance.Begin("TapStart");
            Play(0.05);
            PictureTaker.AwaitAssets(Stage);
            PlayUntil(() => IsShown("MainUI"), "the title");
            Assert.Equal([!isFirst, true, true], folders.Select(Directory.Exists));
        }
        ContentFolders.Packages = null;
        Directory.Delete(cache, recursive: true);
    }

    [Fact]
    public void A_tap_beside_the_menu_closes_it_and_tells()
    {
        // Counts the calls, since closing the menu by a tap beside it has to tell its owner
        // exactly once.
        int told = 0;
        var menu = Dialogs.New<TitleMenuDialog>();
        menu.Initialize(() => told++);
        DialogManager.Open(menu);
        Play(0.5);
        DialogManager.TapBeside();
        Play(0.5);
        Assert.Equal((1, false), (told, DialogManager.isOpenAnyDialog));
    }

    [Fact]
    public void The_seasons_place_stands_there_from_the_first_picture_on()
    {
        TitleBackGround.Instance.Store(new() { ["season"] = new TitleBackGroundMasterVO { bg_name = "title_bg_harbour" } });
        SceneLoader.Instance.Begin("TapStart");
        // A single frame with no waiting for assets, so the season's picture has to be there at
        // once and can't replace another later.
        Frame();
        Assert.Same(Stage.Assets.Picture("title/first-harbour"), Find("First").Get<Image>()!.Picture);

        // The opening is loaded while frames run. The limit of 1000 frames keeps the test from
        // hanging if it never comes.
        for (int i = 0; i < 1000 && Stage.Root.GetBelow<TitleOpening>() == null; i++)
        {
            PictureTaker.AwaitAssets(Stage);
            Frame();
        }
        var place = Stage.Root.GetBelow<TitleOpening>()!.Node.GetBelow<Scenery>()!;
        // A second scenery is given the harbour as a reference. Both must hold the very same
        // picture of the town, which proves that the opening shows this place.
        var harbour = new Node("Harbour", Stage.Root).Add<Scenery>();
        harbour.Place = Stage.Assets.Scenery("places/title-harbour");
        Assert.Same(TownOf(harbour), TownOf(place));
        Assert.DoesNotContain(place.Node.Children.ToArray(), static layer => !layer.Active);

        static Picture? TownOf(Scenery place) => place.Node.Find("town")!.GetBelow<Image>(hiddenToo: true)!.Picture;
    }

    [Theory]
    [InlineData("2019/04/01 23:59:00", "bgm_ev_fes01", "SpecialPlayerInfo", false)]
    [InlineData("2019/04/02 00:00:00", "bgm_title", "PlayerInfo", true)]
    public void On_one_day_the_title_has_other_music_and_labels_and_nobody_walks_there(string now, string music, string labels, bool walk)
    {
        // The time is set before the scene begins. The two cases lie one minute apart on either
        // side of midnight, so they check the end of the special day.
        ServerConfig.Instance.SetServerTime(now);
        SceneLoader.Instance.Begin("TapStart");
        Play(0.05);
        PictureTaker.AwaitAssets(Stage);
        Play(2);
        PlayUntil(() => SoundManager.Instance.bgmPlayer.IsPlaying(music), "the music");
        Assert.Equal(labels, Stage.Root.GetBelow<TitlePlayerInfo>()!.Node.Name);
        Assert.StartsWith("ver ", Find(labels).Find("ClientVersion")!.Get<Label>()!.Text);
        // The ink blot is there on both days, so missing walkers don't merely mean that the whole
        // scenery is absent.
        Assert.Equal((walk, true), (IsShown("Walkers"), IsShown("InkBlot")));
    }

    [Fact]
    public void Who_comes_for_the_first_time_agrees_to_the_terms_first()
    {
        Play(2);
        // No ID has been set here, so the button has to lead to the terms; the connection begins
        // only when they are agreed to.
        Tap("StartButton");
        Play(0.5);
        Assert.False(SceneLoader.Instance.httpConnectionModalIsActive);
        Tap("AgreeButton");
        Assert.True(SceneLoader.Instance.httpConnectionModalIsActive);
    }

    [Fact]
    public void A_deleted_account_leaves_the_title_as_for_a_new_player()
    {
        (LoginID.Instance.uuid, LoginID.Instance.display_id) = ("old", "284913077");
        // Begun again, so that the title is built with the ID set above.
        SceneLoader.Instance.Begin("TapStart");
        Play(2);
        Assert.Equal("ID: 284913077", Find("DisplayId").Get<Label>()!.Text);
        Tap("MenuButton");
        Play(0.5);
        Tap("DeleteAccount");
        Play(0.5);
        Tap("YesButton");
        Play(0.5);
        Assert.Equal(("", "ID: ---------"), (LoginID.Instance.uuid, Find("DisplayId").Get<Label>()!.Text));
    }

    [Fact]
    public void Where_no_browser_opens_the_player_is_told_so()
    {
        PublisherPages.ContactForm = "https://example.com/contact";
        var opener = Browser.Opener;
        // Throws what starting a process throws when the program isn't found, with the address in
        // its message.
        Browser.Opener = address => throw new System.ComponentModel.Win32Exception(2, $"'{address}' can't be started.");
        Play(2);
        Tap("MenuButton");
        Play(0.5);
        Tap("Contact");
        Browser.Opener = opener;
        Play(0.5);
        Assert.StartsWith("ブラウザーを開けませんでした。", Find("ConfirmDialog(Clone)").Find("MainText")!.Get<Label>()!.Text);
        // One entry is logged, and the query of the address must be cut from it; a question mark
        // would show that it was kept.
        Assert.DoesNotContain("?", Assert.Single(Logged));
        Logged.Clear();
    }

    [Fact]
    public void A_server_that_could_not_start_is_started_again_and_the_title_sounds_as_before()
    {
        // The program written below is a shell script, which Windows can't run as it is.
        Assert.SkipWhen(OperatingSystem.IsWindows(), "The server is a script for a shell.");
        // The file is empty and not executable, so the first start has to fail.
        string program = Path.GetTempFileName();
        using var server = ServerProcess.Current = ServerProcess.Start(program);
        try
        {
            LoginID.Instance.uuid = "known";
            Play(2);
            PlayUntil(IsMusicOn, "its music");
            Tap("StartButton");
            PlayUntil(() => IsShown("ConfirmDialog(Clone)"), "a message");
            Play(2);
            // The music has to be off while the message stands there and come back when it is
            // confirmed.
            Assert.False(IsMusicOn());

            Tap("ConfirmButton");
            PlayUntil(IsMusicOn, "it again");
            // He sees to it only after that.
            Assert.True(SpinWait.SpinUntil(() => server.Failure is not null, TestServer.LongestWait));
            // Now the same path holds a program that works: it prints the line with its address
            // and then stays alive in cat until its input is closed.
            File.WriteAllText(program, "#!/bin/sh\necho ready http://127.0.0.1:4711\ncat > /dev/null\n");
            if (!OperatingSystem.IsWindows())
                File.SetUnixFileMode(program, UnixFileMode.UserRead | UnixFileMode.UserExecute);
            Tap("StartButton");
            // An address can only come from a new start, as the first one failed before it could
            // give any.
            Assert.True(SpinWait.SpinUntil(() => server.Address is not null, TestServer.LongestWait));
        }
        finally
        {
            ServerProcess.Current = null;
            File.Delete(program);
        }
        Expect("The game server can't be started");

        static bool IsMusicOn() => SoundManager.Instance.bgmPlayer.IsPlayingNotFadeOut("bgm_title");
    }

    [Fact]
    public void A_second_tap_while_the_games_own_server_gets_up_asks_it_nothing_more()
    {
        // Answers with an error and a message, so each request ends in a dialog that can be waited
        // for.
        using var another = new ScriptedServer { Reply = """{"status":501,"message":"おやすみ中です。"}""" };
        string gate = Path.GetTempFileName();
        // The script loops as long as the gate file exists and only then says that it is ready, so
        // the test decides how long the server takes.
        using var server = new ServerScript($"while [ -e {gate} ]; do sleep 0.02; done\necho ready {another.Address}");
        LoginID.Instance.uuid = "known";
        Play(2);
        Tap("StartButton");
        Assert.True(SceneLoader.Instance.httpConnectionModalIsActive);
        Play(1);
        // The second tap comes while the first still waits for the server; it must not be kept and
        // sent later.
        Tap("StartButton");
        File.Delete(gate);
        PlayInRealTimeUntil(() => IsShown("ConfirmDialog(Clone)"));
        Play(1);
        Assert.Single(another.AllAsked);

        // When the message is closed, a tap counts again and brings the number of requests to two.
        // So the lock lasts no longer than the wait.
        Tap("ConfirmButton");
        Play(1);
        Tap("StartButton");
        PlayInRealTimeUntil(() => IsShown("ConfirmDialog(Clone)"));
        Assert.Equal(2, another.AllAsked.Count);
    }

    [Theory]
    [InlineData("NoticesButton", "GET /informations?os_type=android")]
    [InlineData("Obj32bitInfo", "GET /informations/454")]
    [InlineData("StartButton TermsButton", "GET /terms")]
    [InlineData("MenuButton Contact", "/contact?title_code=")]
    public void Pages_wait_for_the_games_own_server(string taps, string expected)
    {
        using var another = new ScriptedServer();
        string gate = Path.GetTempFileName();
        using var server = new ServerScript($"while [ -e {gate} ]; do sleep 0.02; done\necho ready {another.Address}");
        string? opened = null;
        var opener = Browser.Opener;
        Browser.Opener = address => opened = address;
        // With no address for the form, the contact page is expected at the game's own server.
        PublisherPages.ContactForm = null!;
        LoginID.Instance.hasLeft = true;
        Play(2);
        // As on a device that is not 64-bit.
        Stage.Root.Find("Obj32bitInfo")!.Active = true;
        // The names are tapped in turn, with a second after each for what it opens: "StartButton
        // TermsButton" opens the terms and then their page.
        foreach (string button in taps.Split(' '))
        {
            Tap(button);
            Play(1);
        }
        // The gate still stands, so no address is known and no page may have been opened.
        Assert.Null(opened);
        File.Delete(gate);
        PlayInRealTimeUntil(() => opened is not null || another.Asked is not null);
        Browser.Opener = opener;
        // A page either goes to the browser or is asked of the server by the game. The browser's
        // address is compared with the server's in front, a request by method and path alone.
        Assert.Contains(opened is null ? expected : another.Address + expected, opened ?? another.Asked);
    }

    /// <summary>Both the button and the film's own end would lead on.</summary>
    [Fact]
    public void The_film_leads_on_once()
    {
        int ends = 0;
        var film = Dialogs.New<OpeningMovieScreen>();
        film.Initialize(null, () => ends++, onSkipButton: false, onEndButton: true, isTargetTitle: false);
        ScreenManager.Open(film, behindHeader: false, backModal: true);
        PictureTaker.AwaitAssets(Stage);
        Play(1);
        // The film must really be running, or the two ways to its end would not be tested.
        Assert.True(film.Node.GetBelow<MoviePlayer>()!.Frame > 0);
        // The button and the close call follow each other with no time between, before the screen
        // can be gone.
        Tap("EndSkipButton");
        film.OnClickClose();
        Play(1);
        Assert.Equal(1, ends);
    }

    [Fact]
    public void Left_alone_it_wakes_up_within_two_seconds_and_its_buttons_answer_then()
    {
        // This tap comes during the opening. Two seconds later the title must be fully visible,
        // with nothing dark left over it.
        Tap("MenuButton");
        Play(2);
        Assert.Equal((1f, 0f), (Find("MainUI").Opacity, Find("Dusk").Opacity));
        Assert.Equal("ID: ---------", Find("DisplayId").Get<Label>()!.Text);
        LoginID.Instance.uuid = "known";
        Tap("StartButton");
        Assert.True(SceneLoader.Instance.httpConnectionModalIsActive);
    }
}
