using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.GachaResult;

namespace Scenes.Shared;

/// <summary>Introduces fighters who have just come, one after the other. A new one has something to say.</summary>
public sealed class UnitGetScreen : ScreenBase
{
    /// <summary>How many of each fighter have come.</summary>
    public int addUnitNum { get; set; } = 1;

    /// <summary>
    /// Those whom the player knew already have taught their other selves something, as after a draw. Otherwise they have brought their souls.
    /// </summary>
    public bool raisesSkills { get; set; }

    /// <summary>The families of the skills that stood at their top before a trade, and have not risen.</summary>
    public List<string> finishedSkills { get; set; } = [];

    /// <summary>Introduces those who have joined with rewards, which the player has already.</summary>
    /// <param name="closed">Runs afterwards, or at once when nobody has come.</param>
    public static void Introduce(IEnumerable<RewardItemVO> rewards, Action? closed = null)
    {
        var units = rewards.SelectMany(static reward => reward.units ?? []).ToList();
        if (units.Count == 0)
        {
            closed?.Invoke();
            return;
        }
        var screen = Dialogs.New<UnitGetScreen>();
        screen.Initialize(units, closed, keptUnits: [.. App.core.unitVOs.Except(units)]);
        ScreenManager.Open(screen);
    }

    /// <param name="units">Who has come.</param>
    /// <param name="closed">Runs once, after the screen has gone.</param>
    /// <param name="isFromBattleResult">The screen lies over the result of a battle.</param>
    /// <param name="keptUnits">Whom the player had before; without them the first skill's level tells who is new.</param>
    /// <param name="isFromTrade">The screen stays until all have been introduced.</param>
    public void Initialize(
        List<UnitVO> units,
        Action? closed,
        bool isFromBattleResult = false,
        List<UnitVO>? keptUnits = null,
        bool isFromTrade = false
    )
    {
        App.SetPossibleAndroidBackAction(false);
        endCall = closed;
        _backdrop.Active = !isFromBattleResult;
        _nextObject.Active = false;
        _endObject.Active = false;
        isTradePlaying = isFromTrade;
        _unitMessage.Initialize();
        presentation = Introduce(units, keptUnits);
    }

    public void SetUnitNum(int count) => addUnitNum = count;

    public void OnClickNext() => isWait = true;

    /// <summary>Beside the buttons: it does what the one that is shown would do.</summary>
    public void OnClickAnywhere()
    {
        if (_nextObject.Active)
            OnClickNext();
        else if (_endObject.Active)
            OnClickClose();
    }

    public void OnClickClose()
    {
        if (!isTradePlaying)
            End();
    }

    /// <summary>However the player leaves, whoever opened the screen hears of it.</summary>
    public override Action onReturnClick => OnClickClose;

    public override bool LiesOnMainCanvas => true;

    /// <summary>The header would lead away from those who are still to come.</summary>
    public override void Open()
    {
        base.Open();
        SceneLoader.Instance.globalMenu.CloseHeader();
    }

    public void End()
    {
        App.SetPossibleAndroidBackAction(true);
        ScreenManager.Return();
        endCall?.Invoke();
        endCall = null;
    }

    protected override void OnStarted()
    {
        if (presentation is not null)
            StartRoutine(presentation);
    }

    /// <summary>Whoever lies below may still ask the server: the veil over that gives the back key back when it goes.</summary>
    protected override void OnEnabled() => App.SetAndroidBackAction(StayOpen);

    protected override void OnDisabled() => App.DropAndroidBackAction(StayOpen);

    /// <summary>However the screen goes, the back key works again.</summary>
    protected override void OnDestroyed() => App.SetPossibleAndroidBackAction(true);

    private const float untilNext = 0.5f;
    private const float untilEnd = 1.5f;

    [Bound]
    private GachaResultUnitInfo _gachaResultUnitInfo = null!;

    [Bound]
    private UnitMessage _unitMessage = null!;

    [Bound]
    private Node _nextObject = null!,
        _endObject = null!,
        _backdrop = null!;

    private IEnumerator<Wait>? presentation;
    private Action? endCall;
    private bool isWait;
    private bool isTradePlaying;

    private IEnumerator<Wait> Introduce(List<UnitVO> units, List<UnitVO>? keptUnits)
    {
        foreach (var unit in units)
        {
            bool isNew = IsNew(unit, keptUnits);
            _unitMessage.Hide();
            if (isNew)
                _gachaResultUnitInfo.SetAsNewUnit(unit, lookBackOrSkip: false, raisesSkills ? addUnitNum : 1);
            else
                _gachaResultUnitInfo.SetAsSoul(unit, lookBackOrSkip: false, addUnitNum, isTradePlaying, !raisesSkills, finishedSkills);
            yield return Wait.Seconds(untilNext);
            isWait = false;
            _nextObject.Active = true;
            yield return Wait.Until(() => isWait);
            _nextObject.Active = false;
            if (!isNew)
                continue;
            _unitMessage.Show(unit.unitMaster, isGacha: true);
            yield return Wait.Until(() => _unitMessage.toNext);
            _unitMessage.Hide();
        }
        _endObject.Active = true;
        yield return Wait.Seconds(untilEnd);
        isTradePlaying = false;
    }

    private void StayOpen() { }

    private static bool IsNew(UnitVO unit, List<UnitVO>? keptUnits) =>
        keptUnits is null ? unit.active_abilities is not [{ level: > 1 }, ..] : !keptUnits.Exists(kept => kept.unit_code == unit.unit_code);
}
