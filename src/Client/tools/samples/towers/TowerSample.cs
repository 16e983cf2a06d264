/*
 * Shows the moments of a tower run, from a single step to the top, with runs made by hand. Show
 * loads the tower's scene at position 3 and keeps its TowerManager. The states that move give that
 * manager a run at another position through ReloadBy and have the way there animated; the rest
 * open a screen or dialog of their own. Run makes its data from a position, Chest from a number of
 * minutes. The manager is set only when the scene has loaded, so the moving states must wait for
 * that.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.UnitList;
using Scenes.World;
using Scenes.Yomotu;

namespace Orvane.Tools;

/// <summary>The towers: what stands before them, a run, its walls, and those who rest. Each moment has a state of its own.</summary>
public sealed class TowerSample : ISample
{
    public IReadOnlyList<string> States =>
        [
            "walk",
            "chest",
            "wall ahead",
            "floor",
            "repeat lost",
            "top",
            "top chest",
            "wall",
            "wall chosen",
            "wall struck",
            "revive",
            "filtering",
            "entrance",
            "schedule",
            "slope",
            "again",
        ];

    public void Show(Stage stage)
    {
        SampleGame.OpenHeader();
        // The start for the states that move: walk goes on to 4, wall ahead to 5, floor to 6.
        RunUp(position: 3);
    }

    public void Enter(Stage stage, string state)
    {
        switch (state)
        {
            case "walk":
                manager.ReloadBy(Run(position: 4), forcePlayAnimation: true, reOpen: false, AreaCleared: false, isWin: true);
                break;
            case "chest":
                var found = Run(position: 4);
                // Found brings chests with the ids 0 and 20, which the run in Show had already, so
                // the one with id 30 is the new one.
                found.chests.AddRange([.. Found, Chest(sealedMinutes: 30)]);
                manager.ReloadBy(found, forcePlayAnimation: true, reOpen: false, AreaCleared: false, isWin: true);
                break;
            case "wall ahead":
                // Position 5 is also the one with which the wall's own screen is opened below.
                manager.ReloadBy(Run(position: 5), forcePlayAnimation: true, reOpen: false, AreaCleared: false, isWin: true);
                break;
            case "floor":
                // The wall of the first floor has fallen.
                manager.ReloadBy(Run(position: 6), forcePlayAnimation: true, reOpen: false, AreaCleared: false, isWin: true);
                break;
            // The same run as for the wall ahead; isWin alone makes the difference.
            case "repeat lost":
                // Two steps were won, the third was not.
                manager.ReloadBy(Run(position: 5), forcePlayAnimation: true, reOpen: false, AreaCleared: false, isWin: false);
                break;
            case "top" or "top chest":
                var top = Run(position: 16);
                // The position stays at 16. The time of completion is what tells this run from one
                // that still has its last step before it.
                top.last_step_completed_at = "2026/01/10 12:00:00";
                if (state == "top chest")
                    top.chests.AddRange([.. Found, Chest(sealedMinutes: 90)]);
                // The way is animated only when there are chests to be found; the plain top is
                // drawn at once.
                manager.ReloadBy(top, forcePlayAnimation: state == "top chest", reOpen: false, AreaCleared: false, isWin: true);
                break;
            case "wall" or "wall chosen" or "wall struck":
                var wall = Dialogs.New<WallScreen>();
                wall.Initialize(Run(position: 5), null, null);
                Open(wall);
                // The two further states need units chosen; the plain wall is left without.
                if (state != "wall")
                    Choose(stage, 3);
                // Choose clicks after 0.3 seconds and the blow comes at 0.6, so the three are
                // chosen by then. The effector is sought among hidden nodes too, as it is not on
                // show before the blow. The player must own at least one unit.
                if (state == "wall struck")
                    stage.Timers.Delay(0.6, () =>
                        wall.Node.GetBelow<WallAttackEffector>(hiddenToo: true)!.Initialize(App.core.unitVOs[0], static () => { })
                    );
                break;
            case "revive" or "filtering":
                var tired = Run(position: 5);
                // The run gets tower units made from all the player's units, since Run itself
                // leaves the list empty.
                tired.units = App.core.unitVOs.ConvertAll(static unit => TowerUnitVO.ConvertFromUnitVO(unit));
                // A unit with 900 points is left with 300, so the screen has somebody to revive.
                tired.units.ForEach(static unit => unit.hp /= 3);
                var rest = Dialogs.New<ReviveScreen>();
                rest.Initialize(tired, null);
                Open(rest);
                Choose(stage, 2);
                // The balloon opens at 0.4 seconds, after the two rows were clicked at 0.3.
                if (state == "filtering")
                    stage.Timers.Delay(0.4, () => stage.Root.GetBelow<UnitFilterBalloon>()!.Show());
                break;
            case "entrance":
                TowerInfoScreen.Open(Tower(isYomotu: false), null);
                break;
            case "schedule":
                var days = Dialogs.New<TowerScheduleDialog>();
                days.Initialize(Tower(isYomotu: false));
                DialogManager.Open(days);
                break;
            case "slope":
                YomotuInfoScreen.Open(Tower(isYomotu: true), null);
                break;
            case "again":
                var again = Dialogs.New<YomotuResetDialog>();
                // The price of beginning again, an item and its number, is read from the tower's
                // own row.
                var tower = Tower(isYomotu: true);
                again.Initialize(tower.required_item_code, tower.required_item_num, static () => { });
                DialogManager.Open(again);
                break;
        }
    }

    /// <summary>
    /// Set in the callback of RunUp. The states that open a screen or dialog of their own do not
    /// use it.
    /// </summary>
    private TowerManager manager = null!;

    private void RunUp(int position)
    {
        // The manager lives in the loaded scene, so it is fetched and given its first run inside
        // the callback. That run is drawn without animation, as nothing has moved yet.
        SceneLoader.Instance.LoadSceneAsync(SceneName.Tower, scene =>
        {
            manager = scene.Node.GetBelow<TowerManager>()!;
            var run = Run(position);
            run.chests.AddRange(Found);
            manager.ReloadBy(run, forcePlayAnimation: false, reOpen: false, AreaCleared: false, isWin: false);
        });
    }

    /// <summary>
    /// Takes the first tower of the wanted sort that does not belong to an event; one of each sort
    /// must exist.
    /// </summary>
    private static TowerMasterVO Tower(bool isYomotu) =>
        MasterVO.Instance.tower_masters.Find(tower => tower.IsYomotu == isYomotu && !tower.IsEventTower)!;

    /// <summary>
    /// The position is sought over the steps of all floors together, not within one floor, and
    /// First throws if no step has it. A wall starts with its full points, and a step without a
    /// wall gets 0. Lists start empty and not null, so callers can add to them.
    /// </summary>
    private static TowerVO Run(int position)
    {
        var tower = Tower(isYomotu: false);
        var step = tower.floors.SelectMany(static floor => floor.steps).First(step => step.position == position);
        return new()
        {
            tower_code = tower.code,
            current_step_code = step.code,
            current_wall_hp = step.wall_master?.hp ?? 0,
            next_reset_at = App.Now.AddDays(3).ToString("yyyy/MM/dd HH:mm:ss"),
            last_revived_at = App.Now.AddHours(-1).ToString("yyyy/MM/dd HH:mm:ss"),
            units = [],
            chests = [],
        };
    }

    /// <summary>
    /// Made anew at each read, so runs do not share chests and dropped_at is the moment of reading.
    /// </summary>
    private static TowerChestVO[] Found => [Chest(sealedMinutes: 0), Chest(sealedMinutes: 20)];

    /// <summary>
    /// The minutes serve as the id, so two chests of one run need different times; 0, 20, 30 and 90
    /// are used here. They are kept as seconds: 30 minutes become 1,800.
    /// </summary>
    private static TowerChestVO Chest(int sealedMinutes) =>
        new()
        {
            id = sealedMinutes,
            dropped_at = App.Now.ToString("yyyy/MM/dd HH:mm:ss"),
            sealed_seconds = sealedMinutes * 60,
        };

    private static void Open(ScreenBase screen) => ScreenManager.Open(screen, backModal: true);

    /// <summary>
    /// Waits 0.3 seconds so that the rows of the screen just opened are there, then clicks the
    /// first of them. Code that needs the choice made must wait longer than that.
    /// </summary>
    private static void Choose(Stage stage, int count) => stage.Timers.Delay(0.3, () =>
        {
            // ToList fixes the rows before the first click, so a click that changes the list
            // cannot disturb the loop. With fewer rows than count, those there are get clicked.
            foreach (var row in stage.Root.GetAllBelow<IntegrationUnitListItem>().Take(count).ToList())
                row.OnClick();
        });
}
