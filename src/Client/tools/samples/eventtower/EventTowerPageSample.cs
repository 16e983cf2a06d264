/*
 * Shows the page of an event's towers and plays through the stages of a run without fighting any
 * battle. Show loads the page with the guide marked as seen; Enter then finds its manager and
 * opens a dialog, a list of quests, a finished tower or the steps. For the steps it makes up a run
 * from two numbers: where the player stands and which step he has just won. A second sample puts a
 * single shop button on the stage, using another event's pictures.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.EventPage;
using Scenes.EventTower;

namespace Orvane.Tools;

/// <summary>A way from the page of an event's towers to its shop, as other events have it.</summary>
public sealed class EventTowerPageTopButtonSample : ISample
{
    public void Show(Stage stage)
    {
        SampleGame.OpenHeader();
        var vo = MasterVO.Instance.EventMasterDic.Find("code_event_0001")!;
        // The first shop button among all sections of the event; First throws if it has none.
        var shop = vo.section_masters.SelectMany(static section => section.button_masters).First(static button => button.isShopButton);
        var button = stage.Assets.Template("templates/eventtower/EventTowerPageTopButton").Create<EventTowerPageTopButtonBase>(stage.Root);
        EventPageAssets.Instance.Load(vo);
        // The pictures load in the background, so filling the button is left to a routine that
        // waits for them.
        button.StartRoutine(Fill());

        IEnumerator<Wait> Fill()
        {
            yield return Wait.Until(static () => EventPageAssets.Instance.isLoadFinish);
            button.Initialize(new EventTowerPageManager(), vo, shop);
        }
    }
}

/// <summary>The page of an event's towers, and a run up one of them with all that can come of a battle.</summary>
public sealed class EventTowerPageSample : ISample
{
    public IReadOnlyList<string> States =>
        ["over", "steps", "upper steps", "boss", "hidden step", "won", "floor", "hidden boss", "top", "other floor", "rewards", "quests"];

    public void Show(Stage stage)
    {
        SampleGame.OpenHeader();
        EventStatus.Instance.GetEventState(towers).tutorial_view_flg_num = (int)EventStatus.eViewFlgNum.END_VIEW;
        var vo = MasterVO.Instance.EventMasterDic.Find(towers)!;
        // The manager exists only once the scene is there, so it is initialized in the callback.
        SceneLoader.Instance.LoadSceneAsync(SceneName.EventTowerPage, scene =>
            scene.Node.GetBelow<EventTowerPageManager>()!.Initialize(vo, EVENT_ENTER_STATE.Top, areRunsKnown: true)
        );
    }

    public void Enter(Stage stage, string state)
    {
        var manager = stage.Root.GetBelow<EventTowerPageManager>()!;
        if (state == "rewards")
        {
            EventTowerRewardDialog.Create(manager);
            return;
        }
        if (state == "quests")
        {
            var quests = Dialogs.New<EventTowerPageQuest>(stage.Root);
            quests.Initialize(manager, banner: null);
            // Uses the first area with more than three quests, and shows the list only when
            // UpdateList calls back.
            quests.UpdateList(MasterVO.Instance.area_masters.First(static area => area.questMasterVOs.Count > 3).code, quests.Show);
            return;
        }
        if (state == "over")
        {
            ShowClimbed(stage);
            return;
        }
        // The first number is the step the player stands on, the second the step just won, with 0
        // for no battle. "won" gives (7, 6): step 6 is beaten and 7 is next. "floor" gives (11,
        // 10), and "top" falls to the last line, where both are 21.
        var (position, won) = state switch
        {
            "steps" => (6, 0),
            "upper steps" or "other floor" => (16, 0),
            "boss" => (20, 0),
            "hidden step" => (21, 0),
            "won" => (7, 6),
            "floor" => (11, 10),
            "hidden boss" => (21, 20),
            _ => (21, 21),
        };
        ShowSteps(manager, position, won, isCompleted: state == "top");
        // Starts from the same run as "upper steps", at step 16, and then picks the step group
        // with index 0. The step screen must be open for this, so it follows ShowSteps.
        if (state == "other floor")
            stage.Root.GetBelow<EventTowerStepScreen>()!.OnSelectedStepGroupToggle(0);
    }

    private const string towers = "code_event_0005";
    private const string tower = "code_tower_0002";

    private static void ShowSteps(EventTowerPageManager manager, int position, int won, bool isCompleted)
    {
        // Set before the view changes, so that the manager finds the step of the battle just won.
        // A won of 0 may match no step and then leaves null, while position has to match one.
        App.core.selectedStepCode = StepAt(won)?.code;
        manager.ChangeQuestState(
            new TowerVO
            {
                tower_code = tower,
                current_step_code = StepAt(position)!.code,
                last_step_completed_at = isCompleted ? "2026/01/10 12:00:00" : "",
                units = [],
            },
            isBackbyBattle: won > 0
        );
    }

    /// <summary>As the page shows it once the event has ended.</summary>
    private static void ShowClimbed(Stage stage)
    {
        // The run ends on step 20 and was completed sixteen hours before the event's end, which is
        // set below.
        var run = new TowerVO
        {
            tower_code = tower,
            current_step_code = StepAt(20)!.code,
            last_step_completed_at = "2026/01/10 12:00:00",
            units = [],
        };
        var ended = new EventSectionButtonMasterVO { end_at = "2026/01/11 04:00:00" };
        var toggle = stage.Root.GetBelow<EventTowerToggle>()!;
        // The toggle gets its tower, run and end date first; only then is it marked as cleared.
        toggle.Initialize(MasterVO.Instance.TowerMasterDic[tower], run, ended);
        toggle.SetCleard();
    }

    /// <summary>
    /// Positions are sought through all floors of the tower, not within one floor. A position
    /// without a step gives null.
    /// </summary>
    private static TowerStepMasterVO? StepAt(int position) =>
        MasterVO
            .Instance.TowerMasterDic[tower]
            .floors.SelectMany(static floor => floor.steps)
            .FirstOrDefault(step => step.position == position);
}
