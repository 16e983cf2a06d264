using System.Globalization;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Sound;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Unit.Enhancement;

namespace Scenes.Unit;

/// <summary>A fighter's values, his cost and his soul rank. After he has grown it plays in what has changed, one thing after another.</summary>
public sealed class StatusGroup : Component
{
    /// <summary>What it shows, though he may have grown since.</summary>
    public StatusVO Values { get; private set; } = new();

    /// <summary>All that has changed stands there, and has been seen: a tap goes on.</summary>
    public bool IsRead => showDiffStatusOp is null && Stage.Clock.Real - roseAt >= Pointer.TimeToSee;

    public void SetData(UnitVO unit)
    {
        EndDifferences();
        UpdateData(unit);
        _attrRegistDisplay.SetData(unit.statusVO);
        ShowCost(unit.cost);
        _soulRank.SetData(unit.enhancement_code, blinkNextLevel: false);
    }

    /// <summary>As he was before he grew by the difference between these values. That is one of all that he has, with weapons and bonuses.</summary>
    public void SetDataBefore(UnitVO unit, StatusVO before, StatusVO after, string oldEnhancementCode, int oldCost)
    {
        SetData(unit);
        _statusDisplay.SetData(unit.statusVO, isWeapon: true, isMemorialBonus: true, isBeginnerBonus: false);
        _statusDisplay.changeWeaponsVisible(false);
        _diffStatusDisplay.SetData(before, after);
        foreach (var (kind, amount) in _diffStatusDisplay.statusKindToDiffValue)
            _statusDisplay.AddStatus(kind, -amount);
        ShowCost(oldCost);
        _soulRank.SetData(oldEnhancementCode, blinkNextLevel: false);
    }

    /// <summary>The values alone.</summary>
    public void UpdateData(UnitVO unit)
    {
        Values = unit.statusVO;
        _statusDisplay.SetData(Values, isWeapon: false, isMemorialBonus: false, isBeginnerBonus: false);
    }

    /// <summary>Shows or hides what weapons and bonuses add.</summary>
    public void ChangeWeaponsVisible(bool visible) => _statusDisplay.changeWeaponsVisible(visible);

    /// <summary>Plays what has changed. The first tap shows all of it at once, the next one ends it; the caller takes the tap guard away then.</summary>
    /// <param name="newEnhancementCode">The soul rank of now.</param>
    /// <param name="stories">Those that he has opened by this.</param>
    public void ShowDiff(
        StatusVO before,
        StatusVO after,
        Action onEnd,
        string newEnhancementCode,
        int newCost,
        bool hasNewVoice,
        IReadOnlyList<PlayStoryMasterVO> stories,
        IReadOnlyList<UnitGradeRewardItemMasterVO> rewards
    )
    {
        EndDifferences();
        _diffStatusDisplay.SetData(before, after);
        _diffAttrRegistDisplay.SetData(before, after);
        _diffStatusDisplay.InactiveAllDiffText();
        _diffAttrRegistDisplay.InactiveAllDiffText();
        _diffStatusDisplay.Node.Active = _diffAttrRegistDisplay.Node.Active = true;
        // What changes stands in their place.
        _attrRegistDisplay.Node.Active = _diffAttrRegistDisplay.GetAttrRegistKindToDiffValue().Count == 0;
        showDiffStatusOp = StartRoutine(PlayDifferences(newEnhancementCode, newCost));
        StartRoutine(Announce(NewsOf(hasNewVoice, stories, rewards)));
        CanvasModal.Instance.Show(this, () =>
        {
            if (showDiffStatusOp is not null)
            {
                SkipShowDiff(newEnhancementCode, newCost);
                return;
            }
            if (IsRead)
            {
                EndDifferences();
                onEnd();
            }
        });
    }

    /// <summary>Shows at once all that was still to come.</summary>
    public void SkipShowDiff(string newEnhancementCode, int newCost)
    {
        showDiffStatusOp?.Stop();
        EndRising();
        foreach (var (kind, amount) in stillToCome)
            _statusDisplay.AddStatus(kind, amount);
        stillToCome.Clear();
        foreach (var kind in _diffStatusDisplay.statusKindToDiffValue.Keys)
            _diffStatusDisplay.ShowObject(kind);
        foreach (var kind in _diffAttrRegistDisplay.GetAttrRegistKindToDiffValue().Keys)
            _diffAttrRegistDisplay.ShowObject(kind);
        _soulRank.SetData(newEnhancementCode, blinkNextLevel: false);
        ShowNewCost(newCost);
    }

    private const float beforeFirst = 0.2f;
    private const float betweenTwo = 0.1f;

    private static readonly SEData statusUpSE = new();

    [Bound]
    private StatusDisplay _statusDisplay = null!;

    [Bound]
    private DiffStatusDisplay _diffStatusDisplay = null!;

    [Bound]
    private AttrRegistDisplay _attrRegistDisplay = null!;

    [Bound]
    private DiffAttrRegistDisplay _diffAttrRegistDisplay = null!;

    [Bound]
    private SoulRank _soulRank = null!;

    [Bound]
    private Label _costNum = null!;

    /// <summary>By how much he has become cheaper; its badge is the object above it.</summary>
    [Bound]
    private Label _diffCostText = null!;

    /// <summary>Runs while differences are played in.</summary>
    private Routine? showDiffStatusOp;

    /// <summary>When the last of them stood there, in real time.</summary>
    private double roseAt;

    private readonly Queue<(StatusVO.KIND Kind, int Amount)> stillToCome = [];
    private int cost;

    private IEnumerator<Wait> PlayDifferences(string newEnhancementCode, int newCost)
    {
        foreach (var (kind, amount) in _diffStatusDisplay.statusKindToDiffValue)
            stillToCome.Enqueue((kind, amount));
        yield return Wait.Seconds(beforeFirst);
        while (stillToCome.TryDequeue(out var next))
        {
            SoundManager.Instance.PlaySE(statusUpSE);
            _diffStatusDisplay.ShowObject(next.Kind);
            _statusDisplay.AddStatus(next.Kind, next.Amount);
            yield return Wait.Seconds(betweenTwo);
        }
        foreach (var kind in _diffAttrRegistDisplay.GetAttrRegistKindToDiffValue().Keys)
        {
            SoundManager.Instance.PlaySE(statusUpSE);
            _diffAttrRegistDisplay.ShowObject(kind);
            yield return Wait.Seconds(betweenTwo);
        }
        yield return StartRoutine(_soulRank.ShowEnhanceLevelUpOp(newEnhancementCode));
        if (cost != newCost)
            SoundManager.Instance.PlaySE(statusUpSE);
        ShowNewCost(newCost);
        EndRising();
    }

    private void EndRising()
    {
        showDiffStatusOp = null;
        roseAt = Stage.Clock.Real;
    }

    private void ShowNewCost(int newCost)
    {
        if (cost == newCost)
            return;
        _diffCostText.Text = (cost - newCost).ToString(CultureInfo.InvariantCulture);
        _diffCostText.Node.Parent!.Active = true;
        ShowCost(newCost);
    }

    private void ShowCost(int newCost)
    {
        cost = newCost;
        _costNum.Text = newCost.ToString(CultureInfo.InvariantCulture);
    }

    private void EndDifferences()
    {
        showDiffStatusOp?.Stop();
        showDiffStatusOp = null;
        stillToCome.Clear();
        _diffStatusDisplay.Node.Active = _diffAttrRegistDisplay.Node.Active = false;
        _attrRegistDisplay.Node.Active = true;
        _diffCostText.Node.Parent!.Active = false;
    }

    private static IEnumerable<string> NewsOf(
        bool hasNewVoice,
        IReadOnlyList<PlayStoryMasterVO> stories,
        IReadOnlyList<UnitGradeRewardItemMasterVO> rewards
    )
    {
        if (hasNewVoice)
            yield return "ホームでの闘士の反応に新たなボイスが追加されました";
        foreach (var story in stories)
            yield return $"シナリオ「{story.title}」の解放条件を達成しました";
        foreach (var reward in rewards)
            if (!reward.isMemoryIllustration)
                yield return $"{reward.GetItemMaster.name}を{reward.amount}個入手しました。";
    }

    /// <summary>There is one place for messages: each waits until the one before has gone.</summary>
    private static IEnumerator<Wait> Announce(IEnumerable<string> news)
    {
        foreach (string message in news)
        {
            ShortMessage.Show(message);
            yield return Wait.Seconds(ShortMessage.animSec);
        }
    }
}
