/*
 * Shows the mage wars page and the screen where a force is chosen, filled with invented players.
 * Show in the first sample resets the player through Prepare, creates the page and lists four
 * targets; Enter resets the player again, hides the targets and opens one other view on the same
 * page. The page is kept in a field, so Show must run before Enter. The private helpers below turn
 * short rows of values into the records that the views take. Player data and isMonthly are shared
 * with the rest of the program, which is why they are set anew each time.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.MageWars;

namespace Orvane.Tools;

/// <summary>Four players whose crystals can be attacked, one who is being attacked, earlier attacks, and the best of a force.</summary>
public sealed class MageWarsManagerSample : ISample
{
    public string Scene => "MageWars";

    public IReadOnlyList<string> States => ["attacking", "log", "ranking", "party"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        // The player's standing has to be in place before the page is created and UpdateInfo is
        // called without arguments.
        Prepare();
        page = stage.Assets.Template("templates/versus/MageWarsManager").Create<MageWarsManager>(SceneLoader.Instance.mainContentGO);
        page.UpdateInfo();
        // The search takes in hidden nodes, so the list is found even while it is inactive; the
        // line after it makes it visible.
        var targets = page.Node.GetBelow<MageWarsRandomList>(hiddenToo: true)!;
        targets.Node.Active = true;
        // The targets carry rank 0, as they stand in no ranking here. The page's own method goes
        // along as the callback, so the list itself needs no knowledge of the party screen.
        targets.Initialize(
            [
                Place(0, "犬です", "3410", 34, 1, 1_920, (8, 15), (3, 7)),
                Place(0, "ふくらし粉", "3407", 23, 2, 860, (2, 6), (4, 5)),
                Place(0, "返したはず", "3313", 32, 4, 2_210, (11, 14), (6, 8)),
                Place(0, "たぶん猫", "3302", 72, 1, 5_640, (19, 22), (9, 9)),
            ],
            page.OpenPartyEditScreen
        );
        var menu = SampleGame.OpenHeader();
        menu.SetTitleText("魔導戦", "Mage Wars");
        menu.ShowReturnButton(static () => { });
    }

    public void Enter(Stage stage, string state)
    {
        // Puts an empty guardian back, so that the attack set by "attacking" or "party" does not
        // carry over into the next state.
        Prepare();
        page.Node.GetBelow<MageWarsRandomList>(hiddenToo: true)!.Node.Active = false;
        switch (state)
        {
            case "attacking":
                // The attack is set before UpdateInfo, which would otherwise still find the empty
                // guardian from Prepare. The tab is switched on after that.
                App.core.playerVO.battling_guardian = Attack();
                page.UpdateInfo();
                page.Node.Find("UnderAttackTab")!.Get<Toggle>()!.IsOn = true;
                break;
            case "log":
                var log = page.Node.GetBelow<MageWarsLogListScrollView>(hiddenToo: true)!;
                log.Show(true);
                // The fifth value is the points won and also settles the outcome: the two battles
                // with 0 are the lost ones.
                log.Init(
                    [
                        Battle("tabun", "3412", 38, 1, 180, "2026/12/23 22:41:00"),
                        Battle("なべのふた", "3311", 64, 2, 0, "2026/12/23 20:15:00"),
                        Battle("ENTAI", "3417", 47, 4, 210, "2026/12/22 23:08:00"),
                        Battle("犬です", "3410", 34, 1, 160, "2026/12/21 19:52:00"),
                        Battle("ruzの門番", "3332", 73, 4, 0, "2026/12/20 21:30:00"),
                    ],
                    keepPosition: false
                );
                break;
            case "ranking":
                var list = page.Node.GetBelow<MageWarsRankingListScrollView>(hiddenToo: true)!;
                list.Show(true);
                // The rows are written in falling order of points and with their ranks by hand, as
                // Place does no sorting. The force given below is the same 1 that stands in each
                // row.
                list.Init(
                    "青龍",
                    page.CreateRankingListItemData(
                        [
                            Place(1, "鳩が九羽", "3413", 142, 1, 12_480, (38, 40), (21, 22)),
                            Place(2, "あと一回だけ", "3302", 101, 1, 11_930, (36, 41), (18, 20)),
                            Place(3, "KAERU", "3231", 83, 1, 10_260, (30, 36), (17, 21)),
                            Place(4, "たぶん猫", "3302", 72, 1, 5_640, (19, 22), (9, 9)),
                            Place(5, "栞の森のリス", "3414", 61, 1, 5_120, (18, 25), (8, 12)),
                            Place(6, "mado_2F", "3411", 56, 1, 4_870, (16, 24), (7, 11)),
                        ],
                        force: 1
                    ),
                    keepPosition: false
                );
                break;
            case "party":
                // The guardian's owner has the same name as the one handed to the party screen, so
                // the two agree.
                App.core.playerVO.battling_guardian = Attack();
                page.OpenBattleingPartyEditScreen("000123456", "返したはず");
                break;
        }
    }

    private MageWarsManager page = null!;

    /// <summary>
    /// Leaves the player in force 3, with standings for the week and the month, nobody under
    /// attack, and a possible battle time that lies before the December dates used elsewhere here.
    /// </summary>
    private static void Prepare()
    {
        MageWarsManager.isMonthly = true;
        var player = App.core.playerVO;
        player.group = 3;
        player.mage_ranking = new() { weekly = Standing("2026/12/21 04:00:00", 4), monthly = Standing("2026/12/01 04:00:00", 1) };
        player.battling_guardian = new();
        player.guardian_battle_possible_at = "2026/01/01 00:00:00";
    }

    /// <summary>
    /// An attack under way, with 46 of 100 left and 1 hour 42 minutes to go from App.Now. The first
    /// four units of the player count as having fought, so the player must own at least four, or
    /// the range fails.
    /// </summary>
    private static GuardianVO Attack() =>
        new()
        {
            owner_info = Somebody("返したはず", "3313", 32, 4),
            max_hp = 100,
            real_hp = 46,
            expired_at = App.Now.AddMinutes(102).ToString("yyyy/MM/dd HH:mm:ss", null),
            battled_unit_ids = App.core.unitVOs.ConvertAll(static unit => unit.id)[..4],
        };

    /// <summary>
    /// One set of totals serves both periods, divided by share: 1 gives the month in full, 4 gives
    /// the week a quarter. The division is between whole numbers and drops the rest, so 121,950 / 4
    /// becomes 30,487. A share of 0 would fail. The won and total battles are not divided.
    /// </summary>
    private static MageBattleRankingResultVO Standing(string beginning, int share) =>
        new()
        {
            corvin = 128_400 / share,
            mireth = 121_950 / share,
            talvor = 98_200 / share,
            quillon = 87_330 / share,
            beginning_at = beginning,
            self_ranking = Place(128, "", "3101", 1, 3, 2_480 / share, (12, 20), (5, 9)),
        };

    /// <summary>
    /// Both pairs are read as won and total, so (8, 15) means 8 won out of 15. The name serves as
    /// the display id too, and the points become plain text, 1_920 giving "1920".
    /// </summary>
    private static RankingVO Place(
        int rank,
        string name,
        string unit,
        int playerRank,
        int force,
        int points,
        (int, int) attacks,
        (int, int) defences
    ) =>
        new()
        {
            rank = rank,
            ranker_name = name,
            ranker_display_id = name,
            ranker_appearance_code = $"code_unit_{unit}_01",
            ranker_rank = playerRank,
            ranker_group = force,
            value = $"{points}",
            ranker_battle_result = new()
            {
                offense = new() { won = attacks.Item1, total = attacks.Item2 },
                defense = new() { won = defences.Item1, total = defences.Item2 },
            },
        };

    private static PlayerVO Somebody(string name, string unit, int rank, int force) =>
        new()
        {
            name = name,
            display_id = name,
            favorite_unit_code = $"code_unit_{unit}_01",
            rank = rank,
            group = force,
        };

    /// <summary>
    /// The player is always the attacker and the named one the defender. The winner follows from
    /// the points: 180 gives 1, the attacker, and 0 gives 2.
    /// </summary>
    private static GuardianBattleLogVO Battle(string name, string unit, int rank, int force, int points, string at) =>
        new()
        {
            offense = App.core.playerVO,
            offense_point = points,
            defense = Somebody(name, unit, rank, force),
            winner = points > 0 ? 1 : 2,
            created_at = at,
        };
}

/// <summary>Four cards, face down, and turned.</summary>
public sealed class MageWarsForceSelectScreenSample : ISample
{
    public IReadOnlyList<string> States => ["cards"];

    /// <summary>
    /// The screen is kept for Enter, which calls its click handler directly to turn the cards.
    /// Return is handed over as the callback, so the screen can close without knowing who opened
    /// it.
    /// </summary>
    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        screen = Dialogs.New<MageWarsForceSelectScreen>();
        ScreenManager.Open(screen, behindHeader: false);
        screen.Initialize(ScreenManager.Return);
    }

    public void Enter(Stage stage, string state) => screen.OnClickFrontModal();

    private MageWarsForceSelectScreen screen = null!;
}
