using Engine;
using LocalServer;
using LocalServer.Tests;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Scenes.Shared;

namespace Client.Tests.net;

/// <summary>The game with a real server of its own in an empty folder. Both go by the test's clock.</summary>
public abstract class OnlineTest : GameTest
{
    protected OnlineTest(ReadyPlayer player = ReadyPlayer.Advanced, bool battlesOnServer = false)
    {
        settings = new ServerSettings
        {
            DataFolder = folder,
            Port = port.Number,
            Player = player,
            BattlesOnServer = battlesOnServer,
            Time = Time,
            Seed = 1,
            MostRequests = int.MaxValue,
        };
        Server = GameServer.Start(settings).GetAwaiter().GetResult();
        ServerConfig.ACCESS_POINT_URL = Server.Address;
    }

    protected GameServer Server { get; private set; }

    /// <summary>The message that the player sees.</summary>
    protected string Message => Find("MainText").Get<Label>()!.Text;

    /// <summary>Nothing keeps the player from pressing buttons.</summary>
    protected bool IsFree =>
        !CanvasModal.Instance.IsTapGuard()
        && !SceneLoader.Instance.httpConnectionModalIsActive
        && !SceneLoader.Instance.isLoading
        // The next scene may still wait in the dark for its pictures. Between some a story is told.
        && (!SceneLoader.Instance.IsSwitching || StoryManager.Instance.IsStoryPlaying);

    /// <summary>
    /// The game's time stands still until everything is answered that the server does not hold back on purpose: what follows a request has
    /// happened in the same frame on every machine, and none is so busy that the game gives up an answer that is on its way.
    /// </summary>
    protected override void AwaitServer()
    {
        // The first frame comes before the server.
        if (Server is not null)
            SpinWait.SpinUntil(() => ServerRequest.Underway == Server.Faults.Held && !App.proxy.fayeProxy.IsAnswerDue, patience);
    }

    /// <summary>Looks at what the server keeps, or changes it behind the player's back.</summary>
    protected T OnServer<T>(Func<LocalServer.Storage.Records, T> work) => Server.World.Database.Run(work).GetAwaiter().GetResult();

    /// <inheritdoc cref="OnServer{T}"/>
    protected void OnServer(Action<LocalServer.Storage.Records> work) => Server.World.Database.Run(work).GetAwaiter().GetResult();

    /// <summary>Until the server has done it. The game stands still meanwhile.</summary>
    protected static void Await(Task work) => work.GetAwaiter().GetResult();

    protected void PlayUntilMessage()
    {
        PlayUntil(() => DialogManager.isOpenAnyDialog);
        // The veil stays a little longer than the request.
        Play(1);
    }

    /// <summary>Asks for the servers and logs in, as a tap on the title does.</summary>
    protected void LogIn(Action? finished = null) =>
        App.serverConfig.GetAccessPoint("1.0.0", "1", _ => App.Instance!.UuidLoginStart(finished ?? (() => { })));

    protected void LogInAndWait()
    {
        bool isIn = false;
        LogIn(() => isIn = true);
        PlayUntil(() => isIn && IsFree);
    }

    /// <summary>
    /// Lets the player in and puts him where the test begins: neither the title nor the stamps of the day nor what is new at home come before
    /// it. Tests of the way itself begin at the title, and tests of another day with <see cref="WaitFor"/>.
    /// </summary>
    /// <param name="code">What there is meant, as <see cref="Ways"/> has it.</param>
    protected void Enter(Place place, string code = "")
    {
        LogInAndWait();
        SampleGame.KeepHomeQuiet(App.core.playerVO);
        Assert.True(Ways.Open(place, code), $"{place} is closed to him.");
        PlayUntil(() => IsFree, place.ToString());
        // Until it answers taps.
        Play(1);
    }

    /// <summary>Lets the game's time pass until then.</summary>
    protected void WaitFor(DateTime moment) => Time.Advance((moment - Server.World.Now).TotalSeconds);

    /// <summary>All that the player has, as the client counts it.</summary>
    protected static string Known()
    {
        var player = App.core.playerVO;
        var items = App
            .core.items.Where(item => item.num > 0)
            .OrderBy(item => item.item_code)
            .Select(item => $"{item.item_code}×{item.num}");
        var units = App
            .core.unitVOs.OrderBy(unit => unit.id)
            .Select(unit =>
                $"{unit.unit_code} {unit.job_level} {unit.exp} {unit.grade} {unit.enhancement_code} {unit.max_weapon_count} {unit.present_count} {unit.favorited} {string.Join("", unit.unlocked_active_ability_positions.Order())} "
                + string.Join(',', unit.active_abilities.Select(skill => $"{skill.active_ability_code}@{skill.position}"))
            );
        var weapons = player
            .weapons.OrderBy(weapon => weapon.id)
            .Select(weapon =>
                $"{weapon.weapon_code} {weapon.level} {weapon.unit_id}/{weapon.position} {weapon.favorited} {weapon.is_set_presets}"
            );
        var specialLevels = player
            .special_level_groups.OrderBy(group => group.unit_id)
            .Select(group => $"{group.unit_id} {group.level} {string.Join(',', group.active_ability_group_codes)}");
        return string.Join(
            '\n',
            [
                $"{player.money} {player.power} {player.ap} {player.rank_exp} {player.max_weapon_count}",
                .. items,
                .. units,
                .. weapons,
                .. specialLevels,
            ]
        );
    }

    protected void Kill() => Server.DisposeAsync().AsTask().Wait();

    /// <summary>As the game does when its server has died.</summary>
    protected void Revive() => Server = GameServer.Start(settings).GetAwaiter().GetResult();

    protected override void Leave()
    {
        App.proxy.fayeProxy.Dispose();
        Kill();
        port.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    private readonly string folder = Directory.CreateTempSubdirectory("library").FullName;
    private readonly HeldPort port = new();
    private readonly ServerSettings settings;
}
