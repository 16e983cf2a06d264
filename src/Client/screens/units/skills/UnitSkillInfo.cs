/*
 * Shows one skill with its level, experience and the buttons that fit the situation. There are
 * three ways in: a skill he knows, one that a book would teach, and a preview of a known one after
 * a number of books. Each stores what the buttons need, draws the skill, sets the differences and
 * then picks the buttons. Taps go to the owner's callbacks, through a question first where books
 * are spent.
 */
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Unit.List;

/// <summary>The page on one skill: what it does, how far it has come, and what the picked books would make of it.</summary>
public sealed class UnitSkillInfo : Component
{
    /// <param name="onClickUseButton">Of what he was taught, the player chooses this.</param>
    public void Initialize(
        Action onClickLearnButton,
        Action<ActiveAbilityVO> onClickToProduceButton,
        Action onClickProduceButton,
        Action<ActiveAbilityVO> onClickUseButton
    ) =>
        (this.onClickLearnButton, this.onClickToProduceButton, this.onClickProduceButton, this.onClickUseButton) = (
            onClickLearnButton,
            onClickToProduceButton,
            onClickProduceButton,
            onClickUseButton
        );

    /// <summary>One that he knows.</summary>
    /// <param name="canBeUsed">He was taught it, and uses another one.</param>
    public void SetLearnedAbilityVO(ActiveAbilityVO abilityVO, bool canBeUsed)
    {
        this.abilityVO = abilityVO;
        Show(abilityVO.master!);
        // With nothing added, the second value is the experience gathered within the present
        // level.
        UpdateAbilityUI(abilityVO.level, abilityVO.GetLevelAndFractionExpHash(0)[1], addedLevel: false, addedExp: false);
        UpdateDiffUI(0, 0, 0);
        ShowButton(_toProoduceButton);
        // This has to follow ShowButton, which switches the use button off.
        _useButton.Node.Active = canBeUsed;
    }

    /// <summary>One that a book would teach him.</summary>
    public void SetSkillBookAbilityMasterVO(ActiveAbilityMasterVO abilityMaster, UnitVO unitVO)
    {
        (abilityVO, this.unitVO) = (null, unitVO);
        Show(abilityMaster);
        // A skill not yet learnt has no level or experience to show; UpdateAbilityUI brings this
        // part back for a known one.
        _activeAbilityInfoGO.Active = false;
        UpdateDiffUI(0, 0, 0);
        ShowButton(_learnButton);
        // Both must hold: the fighter is able to learn it, and he has no skill of that group yet.
        _learnButton.Interactable =
            unitVO.unitMaster.AbleToLearnSkill(abilityMaster) && unitVO.GetActiveAbilityVO(abilityMaster.group_code) is null;
    }

    /// <summary>What one that he knows becomes with so many books.</summary>
    public void SetAfterProduceAbilityVO(ActiveAbilityVO abilityVO, int addExp)
    {
        this.abilityVO = abilityVO;
        var before = abilityVO.master!;
        // The first value is the level reached, the second the experience left over within it. If
        // level 3 with these books gives 5 and 1, the row for level 5 is shown with 1 point and
        // the level is marked as new. Without a row for that level the present one stays.
        var reached = abilityVO.GetLevelAndFractionExpHash(addExp);
        var after = MasterVO.Instance.active_ability_masters.Find(row => row.group_code == before.group_code && row.level == reached[0])
            ?? before;
        Show(after);
        UpdateAbilityUI(after.level, reached[1], addedLevel: after.level > before.level, addedExp: addExp > 0);
        // Each is the new value less the old, so a cost that falls from 12 to 10 gives -2.
        UpdateDiffUI(after.mp - before.mp, after.special_point - before.special_point, after.recast_sec - before.recast_sec);
        ShowButton(_produceButton);
        _produceButton.Interactable = addExp > 0;
    }

    /// <summary>Shows the skill again, with its picture or without.</summary>
    public void UpdateAbilityMasterUI(bool ignoreUpdateSkillIcon) => _skillInfo.Set(showAbilityMasterVO, ignoreIcon: ignoreUpdateSkillIcon);

    public void ShowPowerUpEffect()
    {
        // Switching it off first makes the effect start again if it is still active from the last
        // time.
        _produceEffectGO.Active = false;
        _produceEffectGO.Active = true;
    }

    public void OnClickLearnButton() =>
        Ask("スキル習得", "スキルの書を消費して、スキルを習得します。\nよろしいですか？", onClickLearnButton);

    /// <summary>
    /// The ability is null while a book's skill is shown, but this button is hidden then; the same
    /// goes for the one that leads to the strengthening books.
    /// </summary>
    public void OnClickUseButton() => onClickUseButton(abilityVO!);

    public void OnClickToProduceButton() => onClickToProduceButton(abilityVO!);

    public void OnClickProduceButton() =>
        Ask("スキル強化", "スキルを強化してよろしいですか？\n※素材にしたアイテムは無くなります。", onClickProduceButton);

    /// <summary>
    /// Tells which of the learn button's two conditions failed: if he is able to learn it, he must
    /// know it already. The fighter is set by SetSkillBookAbilityMasterVO alone, so that has to
    /// come first.
    /// </summary>
    public void OnClickDisableLearnButton() =>
        ShortMessage.Show(
            unitVO.unitMaster.AbleToLearnSkill(showAbilityMasterVO)
                ? "すでに習得しています"
                : $"{unitVO.unitMaster.name}は{showAbilityMasterVO.name}を習得することができません"
        );

    public void OnClickDisableProdceButton() => ShortMessage.Show("強化素材を選択してください");

    [Bound]
    private DetailSkillInfo _skillInfo = null!;

    /// <summary>Level and experience.</summary>
    [Bound]
    private Node _activeAbilityInfoGO = null!;

    [Bound]
    private Label _levelText = null!,
        _expText = null!;

    [Bound]
    private Node _expGauge = null!;

    // What changes; the parent of each goes when nothing does.
    [Bound]
    private Label _mpDiff = null!,
        _tpDiff = null!,
        _ctDiff = null!;

    [Bound]
    private Button _learnButton = null!,
        _toProoduceButton = null!,
        _produceButton = null!,
        _useButton = null!;

    [Bound]
    private Node _produceEffectGO = null!;

    private Action onClickLearnButton = null!;
    private Action<ActiveAbilityVO> onClickToProduceButton = null!;
    private Action onClickProduceButton = null!;
    private Action<ActiveAbilityVO> onClickUseButton = null!;
    private UnitVO unitVO = null!;
    private ActiveAbilityVO? abilityVO;
    /// <summary>
    /// What is on display; in the preview it is the row of the level reached, not the present one.
    /// </summary>
    private ActiveAbilityMasterVO showAbilityMasterVO = null!;

    private static void Ask(string title, string question, Action yes) =>
        DialogManager.Open(YesNoDialog.Build(title, question, yes, null, "決定", "戻る"), createFirstModal: true);

    private void Show(ActiveAbilityMasterVO skill)
    {
        showAbilityMasterVO = skill;
        UpdateAbilityMasterUI(ignoreUpdateSkillIcon: false);
    }

    private void ShowButton(Button button)
    {
        // One button stays and the other three go, so a second one has to be switched on
        // afterwards.
        foreach (var other in (Button[])[_learnButton, _toProoduceButton, _produceButton, _useButton])
            other.Node.Active = other == button;
    }

    public void UpdateAbilityUI(int level, int fractionExp, bool addedLevel, bool addedExp)
    {
        var levels = MasterVO.Instance.ActiveAbilityLevelMasterDic;
        _activeAbilityInfoGO.Active = true;
        // The last row supplies the top level, so the level table must be in rising order.
        _levelText.Text = $"Lv.{Marked(level, addedLevel)}/{MasterVO.Instance.active_ability_level_masters[^1].level}";
        // No row for the next level means the top: the gauge is full and no division is made.
        // Otherwise 2 points of 4 fill half the gauge and read "Exp.2/4". The present level needs
        // its own row even at the top, as its requirement is read in either case.
        bool isTop = !levels.ContainsKey(level + 1);
        int next = levels[level].required_exp;
        _expGauge.FillTo(isTop ? 1 : (float)fractionExp / next);
        _expText.Text = isTop ? Marked("Max!", addedExp) : $"Exp.{Marked(fractionExp, addedExp)}/{next}";
    }

    /// <summary>Wax red, since the page is bright.</summary>
    private static string Marked(object value, bool isNew) => isNew ? $"<color=#96291F>{value}</color>" : $"{value}";

    public void UpdateDiffUI(int mp, int tp, int ct)
    {
        Write(_mpDiff, mp);
        Write(_tpDiff, tp);
        Write(_ctDiff, ct);

        static void Write(Label text, int difference)
        {
            // A difference of 0 hides the parent, so its text is not seen. Others carry their
            // sign: 3 reads "+3" and -2 reads "-2".
            text.Node.Parent!.Active = difference != 0;
            text.Text = $"{difference:+0;-0}";
        }
    }
}
