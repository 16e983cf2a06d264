using System.Globalization;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Sound;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Unit.Grade;

/// <summary>
/// Raises a fighter's affection. He is carried to what he is given, for one step or several at once; when enough of his soul has been
/// gathered, a touch is all that he asks for.
/// </summary>
public sealed class GradeGroup : Component
{
    /// <param name="gradeUPSDSet">He has been set down: he takes the present.</param>
    /// <param name="onGradePointUp">Gets the presents and whether the player has changed his mind. It ends in <see cref="OnClickMaxPointEffect"/>.</param>
    /// <param name="onGradeLevelUp">Gets the values before and after, the fighter, and nothing to say.</param>
    /// <param name="onBattleSkip">Presents were had without a battle.</param>
    public void Initialize(
        Action gradeUPSDSet,
        Action<List<string>, bool> onGradePointUp,
        Action<StatusVO, StatusVO, UnitVO, VoiceMasterVO?> onGradeLevelUp,
        Action onBattleSkip
    )
    {
        this.gradeUPSDSet = gradeUPSDSet;
        this.onGradePointUp = onGradePointUp;
        this.onGradeLevelUp = onGradeLevelUp;
        this.onBattleSkip = onBattleSkip;
        _unitChip.Initialize(OnTakeTreasure);
        foreach (var present in _presentItems)
            present.Initialize(OnClickPresent);
    }

    public void SetData(UnitVO unit)
    {
        bool isSoulFull = unit is { isLimitGrade: false, max_grade_exp: true };
        if (unit.id != unitVO?.id || upGradeLv <= unit.grade || isSoulFull)
            upGradeLv = unit.grade + 1;
        unitVO = unit;
        needs = Needs.OfGrades(unitVO!, upGradeLv);
        bool takesPresents = !unit.isLimitGrade && !isSoulFull;
        ShowSteps(takesPresents);
        ShowPresents();
        bool canGive = takesPresents && PresentsLeft > 0 && RowAt(upGradeLv) is not null && needs.HasMaterials;
        _giftUI.Active = takesPresents;
        _descriptionText.Node.Parent!.Active = !_giftUI.Active;
        _descriptionText.Text = unit.isLimitGrade ? "親愛Lvが最大になりました" : "親愛ポイントが貯まりました\nキャラをタッチしてください";
        _maxPointEffectGO.Active = isSoulFull;
        _lovePointUpGO.Active = false;
        _arrowGO.Active = canGive;
        _treasureImage.UpdateStatus(canGive ? TreasureImage.STATE_NORMAL : TreasureImage.STATE_DISABLE);
        _treasureImage.ReturnToDefaultPos(isAnimated: false);
        _unitChip.isGradeUp = _unitChip.ableToDrag = canGive;
        ShowNextLevel();
    }

    public void OnClickUpArrow() => Choose(upGradeLv + 1);

    public void OnClickDownArrow() => Choose(upGradeLv - 1);

    /// <summary>Tells why several steps end here: what happens at such a grade should not be passed by.</summary>
    public void OnClickWhenInactiveUpArrow()
    {
        if (upGradeLv == unitVO!.GetFirstMemorialGrade)
            ShortMessage.Show($"親愛度{upGradeLv}でメモリアルシーンがあるため、ここまでしか一括強化できません。");
        int burstBreak = GradeBonus.BreakAt(upGradeLv, unitVO.unitMaster.burst_break_count);
        if (burstBreak > 0)
            ShortMessage.Show(
                $"親愛度{upGradeLv}で{UnitGradeAttributeMasterVO.BREAK_TEXTS[burstBreak - 1]}があるため、ここまでしか一括強化できません。"
            );
    }

    /// <summary>As far as the presents will go.</summary>
    public void OnClickMaxUpButton()
    {
        int grade = unitVO!.grade;
        int highest = grade;
        while (highest < Cap && RowAt(highest + 1) is not null && Needs.OfGrades(unitVO!, highest + 1).HasMaterials)
            highest++;
        if (highest == grade)
        {
            Choose(grade + 1);
            ShortMessage.Show("強化に必要なアイテムが足りません");
            return;
        }
        bool isChosen = highest == upGradeLv;
        Choose(highest);
        if (highest == Cap)
            OnClickWhenInactiveUpArrow();
        else if (isChosen)
            ShortMessage.Show("アイテムが足りないため、ここまでしか一括強化できません。");
    }

    /// <summary>The fighter has been set down beside his present.</summary>
    public void OnTakeTreasure()
    {
        gradeUPSDSet?.Invoke();
        if (upGradeLv == unitVO!.grade + 1)
        {
            Give(isCancelled: false);
            return;
        }
        var dialog = Dialogs.New<BulkEvolveDialog>();
        dialog.Initialize(needs.Items, Give);
        DialogManager.Open(dialog);
    }

    /// <summary>Asks the server for the steps. They are paid for with his soul where enough of it is there, else with presents.</summary>
    public void OnClickMaxPointEffect()
    {
        var unit = unitVO!;
        var steps = MasterVO.Instance.UnitGradeAttributeMasterDic[unit.unitMaster.unit_grade_attribute_group_code];
        var (before, after) = (steps[unit.grade], steps[upGradeLv]);
        int soul = unit.max_grade_exp ? unit.unitGradeMaster!.required_exp : 0;
        App.proxy.evolveProxy.Evolve(unit, soul, upGradeLv - unit.grade, grown =>
        {
            CanvasModal.Instance.Show(this);
            onGradeLevelUp?.Invoke(before, after, grown, null);
        });
    }

    /// <summary>Where he is touched when his soul alone raises his affection; null when he has to be given something.</summary>
    public Button? TouchPlace => _maxPointEffectGO.Active ? _maxPointEffectGO.Get<Button>() : null;

    /// <summary>The present is in his hands.</summary>
    public void LoveLevelPointUp()
    {
        _lovePointUpGO.Active = true;
        SoundManager.Instance.PlaySE(takePresentSE);
    }

    protected override void OnDisabled()
    {
        _maxPointEffectGO.Active = false;
        _unitChip.ableToDrag = false;
    }

    private static readonly SEData takePresentSE = new();

    [Bound]
    private List<PresentItem> _presentItems = [];

    [Bound]
    private Node _giftUI = null!,
        _arrowGO = null!,
        _limitNumTextGO = null!,
        _steps = null!,
        _lastStepGO = null!,
        _nextLevelInfoGO = null!;

    /// <summary>Over the fighter, who waits to be touched.</summary>
    [Bound(Optional = true)]
    private Node _maxPointEffectGO = null!;

    /// <summary>Hearts round him.</summary>
    [Bound(Optional = true)]
    private Node _lovePointUpGO = null!;

    [Bound(Optional = true)]
    private UnitSceneChipParent _unitChip = null!;

    [Bound]
    private TreasureImage _treasureImage = null!;

    [Bound]
    private Label _descriptionText = null!,
        _nextLevelInfoText = null!,
        _currentImageNum = null!,
        _selectLevelImageNum = null!,
        _placeWord = null!,
        _remainingText = null!;

    [Bound]
    private Button _downButton = null!,
        _upButton = null!;

    private UnitVO? unitVO;

    /// <summary>The grade that is to be reached.</summary>
    private int upGradeLv;

    private Needs needs = new();
    private Action? gradeUPSDSet;
    private Action<List<string>, bool>? onGradePointUp;
    private Action<StatusVO, StatusVO, UnitVO, VoiceMasterVO?>? onGradeLevelUp;
    private Action? onBattleSkip;

    private int PresentsLeft => App.core.gameInfoVO.max_present_count_to_unit - unitVO!.present_count;

    /// <summary>Several steps at once end where something happens that should be seen.</summary>
    private int Cap
    {
        get
        {
            var unit = unitVO!;
            int cap = MasterVO
                .Instance.unit_grade_present_masters.Where(row => row.unit_code == unit.unit_code)
                .Max(static row => (int?)row.level)
                ?? unit.grade;
            int nextBreak = UnitGradeAttributeMasterVO
                .BREAK_LEVELS.Take(unit.unitMaster.burst_break_count + 1)
                .FirstOrDefault(level => level > unit.grade);
            int memorial = unit.GetFirstMemorialGrade;
            if (nextBreak > 0)
                cap = Math.Min(cap, nextBreak);
            return memorial > unit.grade ? Math.Min(cap, memorial) : cap;
        }
    }

    private UnitGradePresentMasterVO? RowAt(int grade) =>
        MasterVO.Instance.unit_grade_present_masters.Find(row => row.unit_code == unitVO!.unit_code && row.level == grade);

    private void Choose(int grade)
    {
        upGradeLv = grade;
        SetData(unitVO!);
    }

    /// <param name="canChoose">Presents bring him nearer, one step or several.</param>
    private void ShowSteps(bool canChoose)
    {
        var unit = unitVO!;
        _currentImageNum.Text = unit.grade.ToString(CultureInfo.InvariantCulture);
        _selectLevelImageNum.Text = Math.Min(upGradeLv, unit.limitGrade).ToString(CultureInfo.InvariantCulture);
        _steps.Active = _downButton.Node.Active = _upButton.Node.Active = canChoose;
        _downButton.Interactable = upGradeLv > unit.grade + 1;
        _upButton.Interactable = upGradeLv < Cap;
    }

    private void ShowPresents()
    {
        var presents = needs.ToShow(_presentItems.Count);
        foreach (var (place, slot) in _presentItems.Index())
        {
            var (present, needed) = presents.ElementAtOrDefault(place);
            slot.SetData(present, needed);
        }
        _limitNumTextGO.Active = PresentsLeft <= 0;
        _treasureImage.Node.Active = PresentsLeft > 0;
        _placeWord.Node.Active = _remainingText.Node.Active = PresentsLeft > 0;
        _placeWord.Text = needs.HasMaterials ? "闘士を、ここまで\n運んでください" : "贈り物が、まだ\n足りません";
        _remainingText.Text = $"今日はあと{PresentsLeft}回";
    }

    private void ShowNextLevel()
    {
        var unit = unitVO!;
        var steps = MasterVO.Instance.UnitGradeAttributeMasterDic[unit.unitMaster.unit_grade_attribute_group_code];
        _nextLevelInfoGO.Active = steps.TryGetValue(unit.grade + 1, out var next);
        _lastStepGO.Active = next is null;
        if (next is null)
            return;
        string text = GradeBonus.TextOf(
            next,
            next.discounted_cost - steps[unit.grade].discounted_cost,
            GradeBonus.HasHomeVoice(unit.unit_code, next.level),
            unit.unitMaster.burst_break_count
        );
        if (GradeBonus.StoryOf(unit.unit_code, next.level) is { } story)
            text += story.is_asmr ? "\nASMRシナリオ解放" : "\n特別シナリオ解放";
        _nextLevelInfoText.Text = text;
    }

    private void Give(bool isCancelled)
    {
        SceneLoader.Instance.ShowHTTPConnectionModal(AppLoader.MODAL_TYPE.CLEAR_IMAGE);
        onGradePointUp?.Invoke(
            [.. _presentItems.Where(static present => present.itemCode.Length > 0).Select(static present => present.itemCode)],
            isCancelled
        );
    }

    private void OnClickPresent(ItemMasterVO item, int needed) =>
        MaterialSearch.Open(item, needed, unitVO!, UnitSceneController.POWER_UP_MEMU.LOVE, () =>
        {
            SetData(unitVO!);
            onBattleSkip?.Invoke();
        });
}
