using Orvane.Core;
using Orvane.Sound;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Orvane.Battle;

/// <summary>A fighter after the battle: the gauge of experience fills, level by level.</summary>
public sealed class UnitExpResultListItem : Component
{
    /// <param name="gainExp">Null where nobody gains any.</param>
    public void Initialize(UnitVO unit, int? gainExp)
    {
        (unitId, level, exp) = (unit.id, unit.job_level, unit.exp);
        _unitIcon.Set(unit.unit_code);
        if (_nameText != null)
            _nameText.Text = unit.unitMaster.name;
        _levelText.Node.Active = _hp.Active = _mp.Active = gainExp is not null;
        // A duel teaches nothing.
        _gainWord.Active = _gainExpText.Node.Active = _exp.Active = gainExp > 0;
        _strength.Shift = new(0, gainExp > 0 ? 0 : -_lowered);
        _levelUpGO.Active = _risen.Active = false;
        if (_limit != null)
            _limit.Active = false;
        if (gainExp is not { } gain)
            return;
        _gainExpText.Text = $"+{gain:#,0}";
        // By what he had in the battle: leaders and beginners' raids lend some.
        FillOf(_hp).Fill = (float)unit.real_hp / unit.max_hp;
        FillOf(_mp).Fill = (float)unit.real_mp / unit.max_mp;
        PlanGrowth(gain, unit.max_level);
        Show(level, ShareOf(level, exp));
    }

    public void InitializeForTrainingCamp(UnitVO unit) => Initialize(unit, null);

    /// <summary>How long the gauge runs, in seconds.</summary>
    public float PlayExpTween()
    {
        float seconds = steps.Count * stepSeconds;
        if (seconds > 0)
            running = Tween.Number(0, steps.Count, seconds, ShowStep).Start();
        return seconds;
    }

    public void FinishExp() => running?.Finish();

    public void UpdateGrobalUnitLevelAndExp()
    {
        if (steps.Count == 0 || UnitVO.FindBy(unitId) is not { } owned)
            return;
        (owned.job_level, owned.exp) = (finalLevel, finalExp);
        owned.ResetStatusVO();
        App.core.UpdateSpScoreAttackUnitStatus(owned);
    }

    /// <summary>Part of the way: the gauge of one level, from one share to another.</summary>
    private readonly record struct Step(int Level, float From, float To);

    [Bound]
    private SimpleUnitIcon _unitIcon = null!;

    /// <summary>Where there is room for it.</summary>
    [Bound(Optional = true)]
    private Label? _nameText;

    /// <summary>Why somebody learns nothing more for now, where there is room for it.</summary>
    [Bound(Optional = true)]
    private Node? _limit;

    [Bound]
    private Label _gainExpText = null!;

    [Bound]
    private Node _gainWord = null!;

    [Bound]
    private Label _levelText = null!;

    /// <summary>A sign that pops up at each new level, and a frame that stays.</summary>
    [Bound]
    private Node _levelUpGO = null!;

    [Bound]
    private Node _risen = null!;

    /// <summary>Who it is and what is left of him. It stands in the middle where nothing is learned.</summary>
    [Bound]
    private Node _strength = null!;

    /// <summary>How far it moves there.</summary>
    [Bound]
    private float _lowered;

    [Bound]
    private Node _hp = null!;

    [Bound]
    private Node _mp = null!;

    [Bound]
    private Node _exp = null!;

    private const float stepSeconds = 0.5f;

    private static readonly SEData levelUpSE = new();

    private readonly List<Step> steps = [];
    private int unitId;
    private int level;
    private int exp;
    private int finalLevel;
    private int finalExp;
    private int shownLevel;
    private Tween? running;

    private static Image FillOf(Node gauge) => gauge.Find("Fill")!.Get<Image>()!;

    private static int RequiredExp(int level) => MasterVO.Instance.UnitLevelMasterDic[level].required_exp;

    private static float ShareOf(int level, int exp) => (float)exp / RequiredExp(level);

    private void PlanGrowth(int gain, int highest)
    {
        steps.Clear();
        (finalLevel, finalExp) = UnitVO.Learn(level, exp, gain, highest, (level, from, to) =>
            steps.Add(new(level, ShareOf(level, from), ShareOf(level, to)))
        );
    }

    private void ShowStep(float at)
    {
        if (at >= steps.Count)
        {
            Show(finalLevel, ShareOf(finalLevel, finalExp));
            // A gauge that stays full leaves a player wondering.
            if (_limit != null)
                _limit.Active = finalExp == RequiredExp(finalLevel);
            return;
        }
        var step = steps[(int)at];
        Show(step.Level, step.From + (step.To - step.From) * (at - (int)at));
    }

    private void Show(int level, float share)
    {
        FillOf(_exp).Fill = share;
        if (shownLevel == level)
            return;
        bool hasRisen = shownLevel > 0 && running is not null;
        shownLevel = level;
        _levelText.Text = "Lv" + level;
        if (!hasRisen)
            return;
        // Hidden first, so that it pops up again.
        _levelUpGO.Active = false;
        _levelUpGO.Active = _risen.Active = true;
        SoundManager.Instance.PlaySE(levelUpSE);
    }
}
