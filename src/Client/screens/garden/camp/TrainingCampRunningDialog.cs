/*
 * Shows a party at its camp, with the sparring chips, the clock and the buttons that fit its
 * state. Initialize fills in the texts and starts loading the chips behind a blocking layer; when
 * the last load has ended, in success or failure, Arrive lifts the layer and starts the clock.
 * When the clock runs out, its callback swaps the buttons and ends the sparring.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;
using Scenes.Shared.RewardItemList;

namespace Scenes.Garden.TrainingCamp;

/// <summary>A party at its camp: how long still, and what can be done about it. When its time is up, it waits to be fetched.</summary>
public sealed partial class TrainingCampRunningDialog : DialogBase
{
    /// <param name="onCallBack">Runs when the dialog closes.</param>
    public void Initialize(
        TrainingCampPartyVO trainingCampPartyVO,
        Action? updateBadgeCallback,
        Action? onCallBack,
        Action<bool>? changeColliderCallback
    )
    {
        // Keeps taps off until Arrive turns it off.
        _invisibleGraphic.Active = true;
        (this.trainingCampPartyVO, trainingCampMasterVO) = (trainingCampPartyVO, trainingCampPartyVO.TargetMaster!);
        (this.updateBadgeCallback, this.changeColliderCallback) = (updateBadgeCallback, changeColliderCallback);
        onBeforeClose += onCallBack;
        _headerText.Text = "合宿中";
        _trainingCampNameText.Text = trainingCampMasterVO.name;
        _bgImage.Place = Stage.Assets.Scenery("places/" + trainingCampMasterVO.scenery);
        _successRatioText.Text = App.core.GetRateLabel(trainingCampPartyVO.success_ratio);
        Dialogs.New<RewardItemGroup>().Initialize(trainingCampMasterVO.reward_item_masters, _rewardItemGroupParent, itemIconSize);
        // The buttons begin as for a running camp even if the time is already up; only the clock's
        // callback switches them.
        ConfigureButtonDisplay(isRunning: true);
        SetUnitAndEnemyData();
    }

    public override float modalAlpha => 0;

    /// <summary>
    /// Completing is the opposite of quitting and shortening: either the one can be pressed or the
    /// other two.
    /// </summary>
    public void ConfigureButtonDisplay(bool isRunning)
    {
        _completeButton.Interactable = !isRunning;
        _quitButton.Interactable = _shortenedButton.Interactable = isRunning;
        _countWord.Active = isRunning;
    }

    /// <summary>The time is up: nobody is left to spar with.</summary>
    public void ChangeChipAnim()
    {
        DisposeEnemyChip();
        _enemyChipParent.ClearChildren();
        // There is no chip if the unit's sheet could not be loaded.
        if (unitChip != null)
            unitChip.Play(ChipController.AnimWin, loop: false);
    }

    public void DisposeUnitChip() => loadUnitChip?.Dispose();

    public void DisposeEnemyChip() => loadEnemyChip?.Dispose();

    public void OnClickUnitListButton()
    {
        var dialog = Dialogs.New<TrainingCampUnitListDialog>();
        dialog.Initialize(UnitsOf(trainingCampPartyVO));
        DialogManager.Open(dialog);
    }

    /// <summary>Those of a party whom the player has, in their order.</summary>
    internal static List<UnitVO> UnitsOf(TrainingCampPartyVO party) => [.. party.unit_ids.Select(UnitVO.FindBy).OfType<UnitVO>()];

    /// <summary>
    /// The loads' callbacks build chips under this dialog's nodes, so both handles are given up
    /// along with it.
    /// </summary>
    protected override void OnDestroyed()
    {
        DisposeUnitChip();
        DisposeEnemyChip();
        base.OnDestroyed();
    }

    private const float itemIconSize = 56;
    private const float sdScale = 0.9f;

    /// <summary>Whoever is taller would stand behind the clock.</summary>
    private const float tallest = 96;

    [Bound]
    private Label _headerText = null!,
        _trainingCampNameText = null!,
        _successRatioText = null!;

    [Bound]
    private Scenery _bgImage = null!;

    [Bound]
    private TrainingCampCountdownTimer _countdownTimer = null!;

    [Bound]
    private Node _unitChipParent = null!,
        _enemyChipParent = null!,
        _rewardItemGroupParent = null!,
        _invisibleGraphic = null!,
        _countWord = null!;

    [Bound]
    private Button _completeButton = null!,
        _quitButton = null!,
        _shortenedButton = null!;

    private TrainingCampPartyVO trainingCampPartyVO = null!;
    private TrainingCampMasterVO trainingCampMasterVO = null!;
    private Action? updateBadgeCallback;
    private Action<bool>? changeColliderCallback;
    private IDisposable? loadUnitChip;
    private IDisposable? loadEnemyChip;
    private ChipController? unitChip;

    /// <summary>
    /// Small sheets get 0.9, tall ones are shrunk to 96: a height of 100 gives 0.9, a height of 120
    /// gives 0.8.
    /// </summary>
    private static float ScaleOf(FigureSheet sheet) => Math.Min(sdScale, tallest / sheet.Height);

    /// <summary>
    /// The first unit that the player still has, which need not be the first id of the party; null
    /// if none is found.
    /// </summary>
    private UnitVO? Leader => UnitsOf(trainingCampPartyVO).FirstOrDefault();

    /// <summary>Nothing can be tapped until they are there. Whoever can't be drawn is not waited for.</summary>
    private void SetUnitAndEnemyData()
    {
        // Decided once, on opening: it sets the pose, the direction and whether an enemy is loaded
        // at all.
        bool isComplete = trainingCampPartyVO.EndAt <= App.Now;
        // Set before the first load starts, so that a load which ends at once is counted
        // correctly.
        int awaited = isComplete ? 1 : 2;
        loadUnitChip = SceneLoader.Instance.LoadAssetBundleAsync<FigureSheet>(
            Leader?.chip_path ?? "",
            sheet =>
            {
                unitChip = ChipController.Create(
                    sheet,
                    _unitChipParent,
                    ScaleOf(sheet),
                    defaultAnimName: isComplete ? ChipController.AnimWin : ChipController.AnimAttack,
                    direction: isComplete ? ChipController.Direction.LEFT : ChipController.Direction.RIGHT,
                    loop: !isComplete
                );
                Arrive();
            },
            Arrive
        );
        if (!isComplete)
            loadEnemyChip = SceneLoader.Instance.LoadAssetBundleAsync<FigureSheet>(
                trainingCampMasterVO.enemyUnitMaster?.enemyImagePath ?? "",
                sheet =>
                {
                    ChipController.Create(sheet, _enemyChipParent, ScaleOf(sheet), direction: ChipController.Direction.LEFT);
                    Arrive();
                },
                Arrive
            );

        // Counts down the loads still out. With two, the first arrival leaves 1 and returns, the
        // second leaves 0 and opens the dialog. The clock starts only here because its callback
        // plays the unit's chip and clears the enemy's, which should both have been settled by
        // then.
        void Arrive()
        {
            if (--awaited > 0)
                return;
            _invisibleGraphic.Active = false;
            CountDown();
        }
    }

    /// <summary>
    /// Also called after a shortening, to read the new EndAt and set the clock again.
    /// </summary>
    private void CountDown() => _countdownTimer.Initialize(trainingCampPartyVO.EndAt, () =>
        {
            ConfigureButtonDisplay(isRunning: false);
            ChangeChipAnim();
        });
}
