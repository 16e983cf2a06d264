/*
 * Puts the arena's event page and the defence history dialog on the stage with fixed sample data.
 * In both samples Show draws the first view and Enter then takes it to one of the names in States.
 * The event sample keeps the page's node in a field, so the states that press a button need a page
 * opened before them. SampleArena makes up the opponents for both samples, and seasons come from
 * the master data.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.PvP;

namespace Orvane.Tools;

/// <summary>The house's own season, with three rivals at the gate; that of an event, and that of the alliances' war.</summary>
public sealed class PvPEventManagerSample : ISample
{
    public string Scene => "PvPEvent";

    public IReadOnlyList<string> States => ["event", "rival", "rewards", "war"];

    public void Show(Stage stage)
    {
        var menu = SampleGame.OpenHeader();
        menu.SetTitleText("闘技場", "PvP");
        menu.ShowReturnButton(static () => { });
        Open(SampleArena.Season);
    }

    /// <summary>
    /// "event" and "war" build the page anew with another season, while "rival" and "rewards" press
    /// a button on the page that is already open.
    /// </summary>
    public void Enter(Stage stage, string state)
    {
        if (state == "event")
            Open(MasterVO.Instance.PvpMasterDic.Find("code_event_0003")!);
        else if (state == "war")
            Open(MasterVO.Instance.PvpMasterDic.Find(SampleWar.Join())!);
        else
            page.Find(state == "rival" ? "FaceButton" : "RewardListButton", hiddenToo: false)!.Get<Button>()!.Press();
    }

    private Node page = null!;

    private void Open(PvpMasterVO season)
    {
        // The old page is cleared away first, or a second season would be laid over the one
        // before.
        var parent = SceneLoader.Instance.mainContentGO;
        parent.ClearChildren();
        // Set ahead of manager.Show, so the season already has its 240 points when the page is
        // filled.
        PvPDisplayPointManager.DetailOf(season).point = 240;
        var manager = Stage.Current.Assets.Template("templates/versus/PvPEventManager").Create<PvPEventManager>(parent);
        manager.Show(season);
        // The rivals are no argument of the Show below, so they have to be in the proxy before it
        // is called.
        App.proxy.pvpProxy.pvpRivalList = SampleArena.Rivals();
        (page = manager.Node).GetBelow<PvPEventOpponentManager>()!.Show(season, winCount: 5, rate: 1480);
    }
}

public sealed class DefenseHistoryBaseSample : ISample
{
    public IReadOnlyList<string> States => ["nobody"];

    public void Show(Stage stage) => Open(stage, SampleArena.Attacks());

    public void Enter(Stage stage, string state)
    {
        // The filled history has to go first, or it would stay open beneath the empty one. Open
        // lays a new room under the dialog only while no dialog is open.
        DialogManager.CloseAll();
        Open(stage, []);
    }

    private static void Open(Stage stage, List<PvPOpponentInfo> attacks)
    {
        SampleGame.LogIn();
        if (!DialogManager.isOpenAnyDialog)
            stage.Assets.Template("templates/samples/Room").Create(SceneLoader.Instance.mainContentGO);
        var dialog = Dialogs.New<DefenseHistoryBase>();
        DialogManager.Open(dialog);
        dialog.Node.GetBelow<PvPCreateDefenseHistoryItem>()!.CreateHistoryItem(attacks);
    }
}

/// <summary>People who fight duels.</summary>
public static class SampleArena
{
    public static PvpMasterVO Season => MasterVO.Instance.PvpMasterDic.Find("code_pvp_0001")!;

    public static List<PvPRivalListVO> Rivals() =>
        [
            Rival(1, "なべのふた", 64, 21_870, "3311", "3407", "3403", "3404"),
            Rival(2, "kasa8", 41, 19_640, "3232", "3403", "3404", "3101"),
            Rival(3, "左ききの右手", 38, 17_205, "3409", "3302", "3418", "3419"),
        ];

    /// <summary>
    /// Listed from the oldest to the newest, with one attack whose isWon is false.
    /// </summary>
    public static List<PvPOpponentInfo> Attacks() =>
        [
            Attack("mado_2F", 56, 20_480, true, 1700, "3411", "3302", "3416", "3417"),
            Attack("zzz", 53, 20_015, true, 1440, "3419", "3242", "3103", "3413"),
            Attack("ふくらし粉", 23, 9_470, true, 600, "3407", "3311", "3417", "3408"),
            Attack("あと一回だけ", 101, 34_120, false, 90, "3302", "3332", "3242", "3103"),
            Attack("声が小さい", 43, 18_930, true, 12, "3416", "3410", "3404", "3413"),
        ];

    /// <summary>
    /// The first number of the party is also the face: rival 1 gets code_unit_3311_01 as favourite
    /// and four units with the places 0 to 3. An empty party would fail at party[0].
    /// </summary>
    private static PvPRivalListVO Rival(int id, string name, int rank, int power, params string[] party)
    {
        var rival = new PvPRivalListVO
        {
            id = id,
            display_id = $"{id}",
            name = name,
            favorite_unit_code = Unit(party[0]),
            rank = rank,
            rival_rate = 1400,
            power = power,
            unit = [.. party.Select(static (unit, place) => new AllParties { unit_code = Unit(unit), unit_index = place })],
        };
        // Called last, since it takes no arguments and the units must be in the object by then.
        rival.SettingParty();
        return rival;
    }

    /// <summary>
    /// The time is counted back from App.Now, so an attack keeps its age on whatever day the sample
    /// runs: 1700 minutes is 1 day, 4 hours and 20 minutes ago.
    /// </summary>
    private static PvPOpponentInfo Attack(string name, int rank, int power, bool isWon, int minutesAgo, params string[] party) =>
        new()
        {
            name = name,
            favorite_unit_code = Unit(party[0]),
            rank = rank,
            power = power,
            isWon = isWon,
            created_at = App.Now.AddMinutes(-minutesAgo),
            mainUnitCodeList = [.. party.Select(Unit)],
        };

    /// <summary>
    /// "3311" becomes "code_unit_3311_01".
    /// </summary>
    private static string Unit(string number) => $"code_unit_{number}_01";
}
