using Orvane.Core;
using Orvane.Sound;
using Orvane.VO;
using R3;
using Scenes.Shared;

namespace Scenes.GachaResult;

/// <summary>One skill of a fighter who has come: its level, and how it grows.</summary>
public sealed class GachaUnitSkillListItem : Component
{
    /// <summary>Whether the skill belongs to a fighter whom the player has already.</summary>
    public bool overlap { get; private set; }

    /// <summary>How full the gauge is; it follows.</summary>
    public ReactiveProperty<float> ExpFillAmount { get; } = new(0);

    /// <param name="changeLevel">The level of somebody new; below 1 that of the skill.</param>
    /// <param name="risen">By how much the skill has risen already: it begins so much lower here, and is seen to rise.</param>
    public void Set(ActiveAbilityVO? skill, bool isKnown, int changeLevel, int risen = 0)
    {
        growth?.Stop();
        activeAbilityVO = skill;
        (overlap, levelUpflg) = (isKnown, false);
        if (skill is null)
        {
            SetEmpty();
            return;
        }
        _skillDetailParent.Active = true;
        _emptySkillIcon.Show(false);
        _enhanceGO.Active = _levelUpGO.Active = false;
        _skillInfo.Set(skill.master!);
        ShowLevel(changeLevel < 1 || isKnown ? Math.Max(1, skill.level - risen) : changeLevel);
        ExpFillAmount.Value = FilledBy(skill);
    }

    /// <summary>Nothing has been learnt here.</summary>
    public void SetEmpty()
    {
        _skillDetailParent.Active = false;
        _emptySkillIcon.Show(true);
    }

    /// <summary>Fills the gauge, and shows the level that the skill has reached meanwhile.</summary>
    /// <returns>The seconds that the gauge takes; 0 when there is nothing to be shown.</returns>
    public float PlayAddExp(bool isFromTrade)
    {
        if (activeAbilityVO is not { } skill || !overlap || levelUpflg || (skill.level == shownLevel && !isFromTrade))
            return 0;
        levelUpflg = true;
        _enhanceGO.Active = true;
        growth = Tween
            .Number(ExpFillAmount.Value, 1, secondsToFill, share => ExpFillAmount.Value = share)
            .Then(() => ShowLevelUp(skill))
            .Start();
        return secondsToFill;
    }

    protected override void OnCreated() => ExpFillAmount.Subscribe(share => _expGauge.Fill = share).AddTo(this);

    private const float secondsToFill = 0.25f;
    private const string levelUp = "gacha_result_lvup";

    private static readonly SEData levelUpSE = new();

    [Bound]
    private DetailSkillInfo _skillInfo = null!;

    [Bound]
    private Label _levelValue = null!;

    [Bound]
    private Image _expGauge = null!;

    [Bound]
    private Node _levelUpGO = null!,
        _enhanceGO = null!,
        _skillDetailParent = null!;

    [Bound]
    private Animator _levelUpAnim = null!;

    [Bound(Optional = true)]
    private Node? _emptySkillIcon;

    private ActiveAbilityVO? activeAbilityVO;
    private bool levelUpflg;
    private int shownLevel;
    private Tween? growth;

    private void ShowLevel(int level) => _levelValue.Write(shownLevel = level);

    private void ShowLevelUp(ActiveAbilityVO skill)
    {
        _levelUpGO.Active = true;
        _levelUpAnim.Play(levelUp);
        Own(Stage.Timers.Delay(_levelUpAnim.Length, () => _levelUpGO.Active = false));
        ShowLevel(skill.level);
        _skillInfo.Set(skill.master!);
        SoundManager.Instance.PlaySE(levelUpSE);
        ExpFillAmount.Value = FilledBy(skill);
    }

    private static float FilledBy(ActiveAbilityVO skill) =>
        skill.GetIsMaxLevel
            ? 1
            : (float)skill.GetLevelAndFractionExpHash(0)[1] / MasterVO.Instance.ActiveAbilityLevelMasterDic[skill.level].required_exp;
}
