using System.Numerics;
using Engine;
using LocalServer;
using LocalServer.Tests;
using Orvane.Battle;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Garden;
using Scenes.Raid;
using Scenes.Shared;

namespace Client.Tests.ways.players;

/// <summary>
/// Somebody who plays the whole game on a real server, without a window. From home he goes to any place, on any day of the calendar. Chance decides on
/// all that he does, and the same seed plays the same game again.
/// </summary>
public abstract class RoamingPlayer : IDisposable
{
    /// <param name="seed">Decides on the day, too. With every fifth he is new and in the middle of his first lessons.</param>
    /// <param name="game">A folder with a game that he goes on with, as <c>./play --data</c> takes it; he has been away for some time.</param>
    protected RoamingPlayer(int seed, string? game = null)
    {
        if (game is not null)
            Copy(game, folder);
        chance = new Random(seed);
        this.seed = seed;
        App.Chance = new Random(seed);
        isNew = seed % 5 == 0;
        time = new ManualTime(firstDay.AddDays(chance.Next(calendar) + (game is null ? 0 : absence)).AddHours(chance.Next(24)));
        settings = new ServerSettings
        {
            DataFolder = Path.Combine(folder, "server"),
            Port = port.Number,
            Player = isNew ? ReadyPlayer.Fresh : ReadyPlayer.Advanced,
            Time = time,
            Seed = seed,
            MostRequests = int.MaxValue,
        };
        GameStart.BeginAnew(settings: game is null ? null : Path.Combine(folder, "settings"));
        server = StartServer();
        ServerConfig.ACCESS_POINT_URL = server.Address;
        // No page may open in a browser.
        PublisherPages.ContactForm = PublisherPages.OfficialSite = "";
        stage = StartGame();
    }

    /// <summary>Where he has been, in the order of his visits.</summary>
    public List<string> Visited { get; } = [];

    public virtual void Dispose()
    {
        App.proxy.fayeProxy.Dispose();
        stage.Quit();
        server?.DisposeAsync().AsTask().Wait();
        port.Dispose();
        Directory.Delete(folder, recursive: true);
        GC.SuppressFinalize(this);
    }

    protected readonly Random chance;
    protected readonly int seed;
    protected readonly bool isNew;
    protected readonly ManualTime time;

    /// <summary>What he has done last.</summary>
    protected readonly List<string> pressed = [];

    protected Stage stage;

    /// <summary>Null while it is away.</summary>
    protected GameServer? server;

    protected virtual string Situation =>
        $"scene {SceneLoader.Instance.currentSceneName}, switching {SceneLoader.Instance.IsSwitching}, loading {SceneLoader.Instance.isLoading}, veil {SceneLoader.Instance.httpConnectionModalIsActive}, "
        + $"guard {CanvasModal.Instance.IsTapGuard()}, dialogs [{string.Join(' ', DialogManager.dialogBaseCollection)}], "
        + $"controls [{string.Join(' ', stage.KeyboardFocus.WithinReach().Select(static control => control.Node.Name))}], "
        + $"in the middle {stage.HitTest(Vector2.Zero)}, story {StoryManager.Instance.IsStoryPlaying}, lesson {TutorialPlayer.instance.isLeading}, "
        + $"visited {string.Join(' ', Visited)}, pressed {string.Join(" ", pressed.TakeLast(30))}; {TakePicture()} shows it";

    protected GameServer StartServer() => GameServer.Start(settings).GetAwaiter().GetResult();

    /// <summary>Begins at the title, with what the game has stored.</summary>
    protected Stage StartGame()
    {
        AppLoader.Dispose();
        MasterAsset.Instance = new MasterAsset();
        var begun = GameStart.CreateStage(time);
        begun.Assets.ReadsAtOnce = true;
        GameStart.Begin(begun, "TapStart");
        return begun;
    }

    /// <param name="seconds">How much of the game's time passes.</param>
    protected virtual void Frame(double seconds = 1.0 / 60)
    {
        time.Advance(seconds);
        AwaitServer();
        stage.Frame();
        // The engine has what this frame has handed it.
        if (stage.Root.GetBelow<LocalBattle>() is var battle && battle != null)
            battle.WaitForEngine();
        string scene = SceneLoader.Instance.currentSceneName;
        if (Visited.Count == 0 || Visited[^1] != scene)
            Visited.Add(scene);
    }

    /// <summary>Where a lesson lets a tap through the night.</summary>
    protected Vector2? Light => stage.Root.Find("Spot", hiddenToo: false) is var spot && spot != null ? spot.StagePosition : null;

    protected void Note(string deed)
    {
        // What lies over everything swallows all that comes after.
        if (pressed.Count == 0 || pressed[^1] != deed)
            pressed.Add(deed);
    }

    /// <summary>Home has a way to every place; he would find most of them too rarely.</summary>
    protected static List<(Place Place, string Code)> Goals =>
        [
            .. Enum.GetValues<Place>().Except(notFromHome).Select(static place => (place, "")),
            (Place.Map, "2"),
            (Place.Map, "3"),
            (Place.RaidRooms, RaidRoomsWay.host),
            .. MasterVO.Instance.event_masters.Where(static row => row.isOpen).Select(static row => (Place.Event, row.code)),
        ];

    protected void Go((Place Place, string Code) goal)
    {
        Note($"→{goal.Place}{goal.Code}");
        Ways.Open(goal.Place, goal.Code);
    }

    /// <summary>He stands there, and nothing is open.</summary>
    protected static bool IsHome =>
        SceneLoader.Instance.currentSceneName == SceneName.Home
        && !SceneLoader.Instance.isLoading
        && !SceneLoader.Instance.httpConnectionModalIsActive
        && !CanvasModal.Instance.IsTapGuard()
        && !StoryManager.Instance.IsStoryPlaying
        && !TutorialPlayer.instance.isLeading
        && !DialogManager.isOpenAnyDialog
        && !ScreenManager.isOpenAnyScreen
        // Packs are torn open over it, in a screen that nothing is laid upon.
        && ScreenManager.instance.infrontHeaderParent.GetBelow<ScreenBase>() == null;

    /// <summary>Of a slow machine: whoever plays on it gets further in the same time.</summary>
    protected const double frame = 1.0 / 15;

    protected static bool IsAtTitle => SceneLoader.Instance.currentSceneName == SceneName.TapStart && !DialogManager.isOpenAnyDialog;

    protected static bool IsFree =>
        !CanvasModal.Instance.IsTapGuard()
        && !SceneLoader.Instance.httpConnectionModalIsActive
        && !SceneLoader.Instance.isLoading
        && (!SceneLoader.Instance.IsSwitching || StoryManager.Instance.IsStoryPlaying);

    protected static string View =>
        SceneLoader.Instance.currentSceneName
        + (
            DialogManager.IsAnyInSight ? $"/{DialogManager.instance.GetTopDialog()!.Name}"
            : ScreenManager.isOpenAnyScreen ? $"/{ScreenManager.GetPreScreen(0)!.Node.Name}"
            : ""
        ).Replace("(Clone)", "");

    protected static string NameOf(Node node) => node.Parent is var parent && parent != null ? $"{parent.Name}.{node.Name}" : node.Name;

    protected static Vector2 MiddleOf(Node thing) => thing.ToStage(thing.Rect.Centre);

    /// <summary>What stands in a room, or has been made there, answers to a tap though it is no control, as long as nothing lies over it.</summary>
    protected List<Node> Furniture =>
        [
            .. stage
                .Root.GetAllBelow<GardenBuilding2d>()
                .Select(static piece => piece.HasStock ? piece.Node.Find("TreasureGO") : piece.Drawing)
                .OfType<Node>()
                .Where(drawing => stage.HitTest(MiddleOf(drawing)) is var hit && hit != null && hit.GetAbove<GardenScrollRect>() != null),
        ];

    /// <summary>Null when it isn't shown.</summary>
    protected Vector2? PlaceOf(string name) =>
        stage.Root.Find(name, hiddenToo: false) is var found && found != null ? found.StagePosition : null;

    /// <summary>Where nothing lies beside a window.</summary>
    protected static readonly Vector2 beside = new(-550, 200);

    protected virtual void Pass(double seconds)
    {
        for (double played = 0; played < seconds; played += frame)
            Frame(frame);
    }

    protected void AwaitAnswer()
    {
        Pass(0.2);
        for (int i = 0; i < 30 / frame && !IsFree; i++)
            Frame(frame);
        AwaitPictures();
    }

    /// <summary>They are read in real time, in which his own hardly moves: he decides by nothing that he doesn't see yet.</summary>
    protected void AwaitPictures()
    {
        for (int i = 0; i < 2000 && stage.Assets.IsLoading; i++)
        {
            Thread.Sleep(1);
            Frame(0);
        }
    }

    protected virtual void Carry(Vector2 from, Vector2 to)
    {
        stage.Pointer.Down(from);
        Pass(1);
        stage.Pointer.Move((from + to) / 2);
        Frame(frame);
        stage.Pointer.Move(to);
        Frame(frame);
        stage.Pointer.Up(to);
        Frame(frame);
    }

    /// <summary>Nothing at home leads there: they come after a login, a battle or a seat in a raid's room.</summary>
    private static readonly Place[] notFromHome =
    [
        Place.Title,
        Place.FirstDownload,
        Place.PlayerName,
        Place.Home,
        Place.SecondTry,
        Place.RaidRoom,
    ];

    /// <summary>For an answer that was lost with its line.</summary>
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(30);

    /// <summary>Milliseconds: the others in a raid fight on by the clock on the wall.</summary>
    private const int raidFrame = 5;

    /// <summary>Days after which all events have come round.</summary>
    private const int calendar = 38;

    /// <summary>Longer than anybody has played before.</summary>
    private const int absence = 2 * calendar;

    private static readonly DateTimeOffset firstDay = new(2026, 4, 1, 0, 0, 0, TimeSpan.Zero);

    private readonly HeldPort port = new();
    private readonly ServerSettings settings;
    private readonly string folder = Directory.CreateTempSubdirectory("roaming").FullName;

    /// <summary>
    /// The server works in real time. The game's time stands still until it has answered whatever it does not hold back on purpose: a busy machine
    /// changes nothing, and the same seed plays the same game. Only what the residents do of their own accord, above all in raids, comes when it likes.
    /// </summary>
    private void AwaitServer()
    {
        SpinWait.SpinUntil(() => ServerRequest.Underway == (server?.Faults.Held ?? 0) && !App.proxy.fayeProxy.IsAnswerDue, patience);
        if (App.core.currentRaidBattle is not null)
            Thread.Sleep(raidFrame);
    }

    private static void Copy(string from, string to)
    {
        foreach (string file in Directory.EnumerateFiles(from, "*", SearchOption.AllDirectories))
        {
            string copy = Path.Combine(to, Path.GetRelativePath(from, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
    }

    private string TakePicture()
    {
        string file = Path.Combine(Path.GetTempPath(), $"stuck.{Environment.ProcessId}.{stage.Clock.FrameCount}.png");
        using var display = new PictureDisplay();
        display.Show(stage);
        display.Save(file);
        return file;
    }
}
