using Orvane.Core;
using Orvane.Lib;
using Orvane.SceneController;
using Orvane.Sound;
using Orvane.VO;

namespace Scenes.World;

/// <summary>
/// The steps of a tower's floor, and the fighter who climbs them. After a battle it shows first what was, and then what has become of it: a walk
/// to the next step, a chest, the top.
/// </summary>
public sealed partial class TowerManager : Component
{
    public void Initialize(TowerMasterVO towerMasterVO, bool returningFromBattle, bool returningFromAutoRepeat, bool isWin)
    {
        (this.returningFromBattle, this.returningFromAutoRepeat) = (returningFromBattle, returningFromAutoRepeat);
        // Its buttons are about a run of which nothing is known yet.
        Node.Interactive = false;
        // Entering would begin a new run, and take what that costs from somebody who only comes back from his battle.
        if (returningFromBattle && IsOver(towerMasterVO))
            WhenShown(TellTimeIsUp);
        else
            App.proxy.towerProxy.EnterTower(towerMasterVO.code, towerMasterVO.required_item_num, tower =>
                WhenShown(() => ReloadBy(tower, forcePlayAnimation: false, reOpen: false, AreaCleared: false, isWin))
            );
    }

    /// <summary>Builds everything anew for what the server has told.</summary>
    /// <param name="forcePlayAnimation">The fighter walks on, whatever was before.</param>
    /// <param name="reOpen">A window opens over it at once: nothing sparkles below.</param>
    /// <param name="AreaCleared">The floor was cleared already: no chest is told.</param>
    public void ReloadBy(TowerVO towerVO, bool forcePlayAnimation, bool reOpen, bool AreaCleared, bool isWin)
    {
        var before = App.core.shownTower is { } shown && shown.tower_code == towerVO.tower_code ? shown : null;
        bool needMovingAnimation =
            returningFromBattle
            && before is not null
            && before.current_step_code != towerVO.current_step_code
            && (!returningFromAutoRepeat || towerVO.currentTowerStepMasterVO.position != towerVO.masterVO!.GetLastStepPosition());
        bool needGetTreasureDialog = !AreaCleared && before is not null && towerVO.chests.Count > before.chests.Count;
        bool isFinished = isWin && !string.IsNullOrEmpty(towerVO.last_step_completed_at);
        this.towerVO = App.core.shownTower = towerVO;
        Node.Interactive = true;
        _towerFloorMap.Initialize(this.towerVO);
        SetRemainTime();
        CreateTowerChests(needGetTreasureDialog);
        ChipSet(needMovingAnimation, isFinished, needGetTreasureDialog, forcePlayAnimation, reOpen);
    }

    /// <summary>Shows the floor as soon as its fighter and its pictures are there.</summary>
    public void ChipSet(
        bool needMovingAnimation,
        bool needPlayAreaCleared,
        bool needGetTreasureDialog,
        bool forcePlayAnimation,
        bool reOpen
    ) => _unitChip.Initialize(App.core.playerVO.favoriteUnitChipPath, () => LoadImage(() =>
            {
                Greet(isEntry: !(returningFromBattle || forcePlayAnimation || reOpen), needPlayAreaCleared, needGetTreasureDialog);
                _container.Active = true;
                CreateTowerSteps();
                foreach (var step in towerSteps)
                {
                    step.SetActiveParticles(!reOpen);
                    if (needPlayAreaCleared)
                        step.SetClear();
                }
                _unitChip.MoveOn(towerSteps, forcePlayAnimation || needMovingAnimation);
            }));

    /// <summary>All of an ordinary tower stays as it is until its week ends; one with an entry item begins anew.</summary>
    public void TowerReset(TowerMasterVO master) => App.proxy.towerProxy.Reset(master.code, () =>
        {
            App.core.shownTower = null;
            if (EventToReturnTo is { } eventCode)
                EventPageSceneController.Load(eventCode, EVENT_ENTER_STATE.Top, OpenEntrance);
            else
                HomeSceneController.LoadFor(OpenEntrance);

            void OpenEntrance() => Stage.Current.Timers.NextFrame(() => YomotuInfoScreen.Open(master, null));
        });

    protected override void OnUpdate()
    {
        bool isChatOpen = SceneLoader.Instance.globalMenu.IsChatOpen;
        if (isChatOpen != wasChatOpen)
            SetActiveParticles(!isChatOpen);
        wasChatOpen = isChatOpen;
        if (towerVO is not null)
            SetReviveGauge();
    }

    protected override void OnEnabled() => Stage.Timers.NextFrame(ShowRun);

    protected override void OnDestroyed() => CancelLoadingImage();

    [Bound]
    private Node _container = null!;

    [Bound]
    private Animator _opening = null!,
        _areaCleared = null!;

    [Bound]
    private Image _backgroundImage = null!,
        _openingImage = null!;

    [Bound]
    private Label _openingName = null!;

    [Bound]
    private TowerUnitChip _unitChip = null!;

    [Bound]
    private TowerFloorMap _towerFloorMap = null!;

    [Bound]
    private Button _resetButton = null!;

    private static readonly SEData areaCrearSE = new();

    private TowerVO? towerVO;
    private Action? onShown;
    private bool returningFromBattle;
    private bool returningFromAutoRepeat;
    private bool wasChatOpen;
    private readonly List<IDisposable> loadingSubscriptions = [];

    private TowerMasterVO Tower => towerVO!.masterVO!;

    /// <summary>The chosen event, or else the first that is open. One that only asks the player to join would lose his way to the tower.</summary>
    private static string? EventToReturnTo =>
        App.core.currentEventCode is { Length: > 0 } chosen
            ? chosen
            : MasterVO.Instance.event_masters.Find(static row => row.isOpen && !EventPageSceneController.MustJoin(row))?.code;

    private static bool IsOver(TowerMasterVO tower) =>
        tower.reset_flg && App.core.playerVO.towers.Find(run => run.tower_code == tower.code)?.nextResetAt <= App.Now;

    /// <summary>The server may be quicker than the scene, and nothing moves behind the curtain.</summary>
    private void WhenShown(Action show)
    {
        if (this == null)
            return;
        onShown = show;
        if (Node.ActiveInTree)
            ShowRun();
    }

    private void ShowRun()
    {
        var show = onShown;
        onShown = null;
        if (this != null)
            show?.Invoke();
    }

    /// <param name="isEntry">Otherwise the opening would hide the wall that falls.</param>
    private void Greet(bool isEntry, bool needPlayAreaCleared, bool needGetTreasureDialog)
    {
        // Only the way through a tower that costs something begins anew.
        _resetButton.Node.Active = Tower.IsYomotu;
        if (isEntry)
        {
            _opening.Node.Active = true;
            StartRoutine(WaitAnimation());
        }
        else if (needGetTreasureDialog)
        {
            var dialog = Dialogs.New<GetTreasureDialog>();
            if (needPlayAreaCleared)
                dialog.onBeforeClose += PlayCleared;
            DialogManager.Open(dialog);
        }
        else if (needPlayAreaCleared)
        {
            PlayCleared();
        }
    }

    private void PlayCleared()
    {
        if (this != null)
            StartRoutine(PlayAreaClearAnimation());
    }

    private IEnumerator<Wait> WaitAnimation()
    {
        _resetButton.Interactable = false;
        yield return WaitForAnimation.Of(_opening);
        _opening.Node.Active = false;
        _resetButton.Interactable = true;
        if (!string.IsNullOrEmpty(towerVO!.last_step_completed_at))
            PlayCleared();
    }

    private IEnumerator<Wait> PlayAreaClearAnimation()
    {
        SoundManager.Instance.PlaySE(areaCrearSE);
        _areaCleared.Node.Active = true;
        _areaCleared.Play("clear");
        yield return WaitForAnimation.Of(_areaCleared);
        yield return Wait.Seconds(0.5);
        _areaCleared.Node.Active = false;
        if (Tower.IsYomotu)
            TowerReset(Tower);
    }

    /// <summary>The floor's own pictures: the place itself, and the nearer look that greets whoever comes.</summary>
    private void LoadImage(Action callback)
    {
        CancelLoadingImage();
        var floor = towerVO!.currentTowerFloorMasterVO;
        _openingName.Text = floor.name;
        var loader = SceneLoader.Instance;
        var loadings = loader.LoadAssetBundlesAsync([floor.imagePath, floor.openingImagePath], _ =>
        {
            _backgroundImage.Picture = loader.FindAsset<Picture>(floor.imagePath)!;
            _openingImage.Picture = loader.FindAsset<Picture>(floor.openingImagePath)!;
            callback();
        });
        loadingSubscriptions.AddRange(loadings.OfType<IDisposable>());
    }

    private void CancelLoadingImage()
    {
        loadingSubscriptions.ForEach(static loading => loading.Dispose());
        loadingSubscriptions.Clear();
    }
}
