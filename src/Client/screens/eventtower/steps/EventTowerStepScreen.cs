using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.World;

namespace Scenes.EventTower;

/// <summary>
/// The steps of one tower, floor by floor, and beside them what waits on one of them. Whoever comes back from a battle is told first what has come of it:
/// that stands in <c>.Outcome</c>.
/// </summary>
public sealed partial class EventTowerStepScreen : Component
{
    /// <summary>What the screen is telling.</summary>
    public enum StepScreenState
    {
        NONE = 0,

        /// <summary>The fighter goes on to the next step.</summary>
        RISE_ANIM = 1,

        /// <summary>The master of a floor is struck down once more.</summary>
        BATTLE_ANIM = 2,

        /// <summary>A step appears that nobody knew of.</summary>
        EX_DISP_ANIM = 3,

        CLEARD_ANIM = 4,
        NEXT_TOWER_ANIM = 5,

        /// <summary>Nothing: the player chooses.</summary>
        SELECTING = 6,
    }

    public StepScreenState _stepScreenState { get; private set; }

    /// <param name="isBackbyBattle">He has just fought there.</param>
    public void Initialize(EventTowerPageManager manager, TowerVO run, bool isBackbyBattle)
    {
        // What it has been telling until now is told no more.
        StopRoutines();
        _tapGuard.Active = false;
        (this.manager, this.run) = (manager, run);
        firstTransitionInfo = Find(run.current_step_code) ?? new(0, 0, run.currentTowerStepMasterVO);
        lastPlayInfo = isBackbyBattle ? Find(App.core.selectedStepCode) : null;
        _stepScreenState = GetScreenState();
        bool showsWonFloor = _stepScreenState is StepScreenState.CLEARD_ANIM or StepScreenState.BATTLE_ANIM;
        selectedFloorIndex = showsWonFloor ? lastPlayInfo!.FloorIndex : firstTransitionInfo.FloorIndex;
        Show();
        _eventTowerStepGroupToggleManager.CreateStepGroupToggle(run, OnSelectedStepGroupToggle);
        CreateStepButtonList();
        OpenQuestInfoScreen(firstTransitionInfo.towerStepMasterVO);
        ResetMapArea(showsWonFloor ? int.MaxValue : firstTransitionInfo.StepIndex);
        StartRoutine(TellOutcome());
    }

    public void Show() => Node.Active = true;

    public void Hide()
    {
        StopRoutines();
        _tapGuard.Active = false;
        _sdAnimationControler.Clear();
        ResetStepButtonObjects();
        _eventTowerStepGroupToggleManager.DeleteToggles();
        if (questInfoScreen != null)
            questInfoScreen.Close();
        questInfoScreen = null;
        Node.Active = false;
    }

    /// <summary>Tells of another step.</summary>
    public void ChangeQuestInfoScreen(TowerStepMasterVO step)
    {
        if (questInfoScreen != null && step != shownStep)
            OpenQuestInfoScreen(step);
    }

    /// <summary>Goes to another floor, once everybody has come who stands on this one.</summary>
    public void OnSelectedStepGroupToggle(int floorIndex)
    {
        if (floorIndex == selectedFloorIndex || floorIndex >= Tower.floors.Count || !IsStepButtonLoadEnd())
            return;
        selectedFloorIndex = floorIndex;
        CreateStepButtonList();
        int told = floorIndex == firstTransitionInfo.FloorIndex ? firstTransitionInfo.StepIndex : 0;
        ChangeQuestInfoScreen(Floor.steps[told]);
        ResetMapArea(told);
    }

    /// <summary>Back to where the player stands.</summary>
    public void OnClickFoundCurrentButton()
    {
        OnSelectedStepGroupToggle(firstTransitionInfo.FloorIndex);
        ResetMapArea(firstTransitionInfo.StepIndex);
    }

    public void SetStepScreenState(StepScreenState state) => _stepScreenState = state;

    /// <summary>Everybody who stands on the floor has come.</summary>
    public bool IsStepButtonLoadEnd() => buttonObjects.TrueForAll(static button => button.IsLoadEnd);

    /// <summary>Shows or hides all who stand there.</summary>
    public void ActiveSymbols(bool active) => buttonObjects.ForEach(button => button.ActiveSymbol(active));

    /// <summary>Only the player's fighter.</summary>
    public void ActiveSDPlayer(bool active) => buttonObjects.ForEach(button => button.ActiveSDPlayer(active));

    protected override void OnUpdate()
    {
        manager.ResetReturnAction();
        // Whoever pulls the map down past its top wants to go back.
        if (_map.Content.Position.Y >= pulledDown)
            return;
        // It slips from his hand: otherwise it would jump to and fro.
        _map.Enabled = false;
        _map.Enabled = true;
        OnClickFoundCurrentButton();
    }

    private const float pulledDown = -400;

    /// <summary>Where a step stands in its tower.</summary>
    private sealed record PositionInfo(int FloorIndex, int StepIndex, TowerStepMasterVO towerStepMasterVO);

    /// <summary>In the order of the way up. The last one is for the step that no sign shows.</summary>
    [Bound]
    private EventTowerStepButton[] _stepButtons = null!;

    [Bound]
    private EventTowerStepPath _path = null!;

    [Bound]
    private Node _rightRoot = null!;

    [Bound]
    private ScrollView _map = null!;

    [Bound]
    private EventTowerStepAnimation _sdAnimationControler = null!;

    [Bound]
    private EventTowerStepGroupToggleManager _eventTowerStepGroupToggleManager = null!;

    private readonly List<EventTowerStepButton> buttonObjects = [];
    private EventTowerPageManager manager = null!;

    /// <summary>The player's run.</summary>
    private TowerVO run = null!;

    private EventTowerQuestInfoScreen? questInfoScreen;
    private TowerStepMasterVO? shownStep;
    private int selectedFloorIndex;

    /// <summary>The step that was fought for last; none when the player does not come from there.</summary>
    private PositionInfo? lastPlayInfo;

    /// <summary>Where the player stands.</summary>
    private PositionInfo firstTransitionInfo = null!;

    private TowerMasterVO Tower => run.masterVO!;

    private TowerFloorMasterVO Floor => Tower.floors[selectedFloorIndex];

    /// <summary>How many steps of a floor have a place on the map.</summary>
    private int OrdinaryPlaces => _stepButtons.Length - 1;

    private bool isCompleted => !string.IsNullOrEmpty(run.last_step_completed_at);

    private PositionInfo? Find(string? stepCode)
    {
        foreach (var (floor, row) in Tower.floors.Index())
            if (row.steps.FindIndex(step => step.code == stepCode) is >= 0 and var step)
                return new(floor, step, row.steps[step]);
        return null;
    }

    private void ResetStepButtonObjects()
    {
        foreach (var button in _stepButtons)
            button.Clear();
        buttonObjects.Clear();
    }

    private void CreateStepButtonList()
    {
        ResetStepButtonObjects();
        int extras = 0;
        foreach (var (i, step) in Floor.steps.Index())
        {
            if (step.extra_flg)
                extras++;
            if (i < OrdinaryPlaces)
                Add(_stepButtons[i], step, extras: 0);
            else if (step.extra_flg && step.code == run.current_step_code)
                // Nobody sees it before he stands there.
                Add(_stepButtons[^1], step, extras);
        }
        MarkTold();
        _path.Show(buttonObjects.ConvertAll(static button => button.Node.Position));
        _eventTowerStepGroupToggleManager.SelectedToggle(selectedFloorIndex);
    }

    private void Add(EventTowerStepButton button, TowerStepMasterVO step, int extras)
    {
        button.Initialize(Tower, step, GetStepKind(step), manager.ChangeQuestInfoScreen);
        button.CreateStepSymbol(button.facesLeft);
        if (extras > 0)
            button.SetStepText($"EXステージ{extras}");
        buttonObjects.Add(button);
    }

    private EventTowerStepButton.STEP_KIND GetStepKind(TowerStepMasterVO step)
    {
        int current = run.currentTowerStepMasterVO.position;
        return step.position > current ? EventTowerStepButton.STEP_KIND.NOT_CLEAR
            : step.position == current && !isCompleted ? EventTowerStepButton.STEP_KIND.CURRENT
            : _stepScreenState == StepScreenState.RISE_ANIM && step == lastPlayInfo?.towerStepMasterVO
                ? EventTowerStepButton.STEP_KIND.LAST_CLEARED
            : EventTowerStepButton.STEP_KIND.CLEARED;
    }

    private void OpenQuestInfoScreen(TowerStepMasterVO step)
    {
        if (questInfoScreen != null)
            questInfoScreen.Close();
        shownStep = step;
        MarkTold();
        questInfoScreen = Dialogs.New<EventTowerQuestInfoScreen>(_rightRoot);
        questInfoScreen.InitializeEventTower(run, step);
        questInfoScreen.Open();
        if (EventTowerPageAssets.Instance.Find<Picture>(EventTowerPageAssets.WindowOf(Tower)) is { } title)
            questInfoScreen.SetTitleImage(title);
    }

    private void MarkTold() => buttonObjects.ForEach(button => button.Mark(shownStep));

    /// <summary>Brings the part of the floor into view in which that step lies.</summary>
    private void ResetMapArea(int stepIndex)
    {
        _map.Stop();
        float place = stepIndex switch
        {
            >= 10 => -355,
            >= 8 => -200,
            >= 5 => 0,
            _ => 350,
        };
        _map.Content.Position = _map.Content.Position with { Y = place };
    }
}
