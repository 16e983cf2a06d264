/*
 * Works out cost, power, group effects and leader abilities from the fighters in the rows, and
 * decides which buttons answer. SetUnitStates redraws the places and then what depends on them.
 * SetCostInfo fetches the limit and ends in UpdateHeader, which sums the cost and compares the
 * two. Two pieces of state govern the buttons: loadingChipNum locks them while figures load, and
 * leaderSelectMode turns them off while leaders are chosen.
 */
using Orvane.Core;
using Orvane.Extensions;
using Orvane.SceneController;

namespace Scenes.Shared.UnitList;

// Numbers that follow from who stands where, leaders, and the buttons that wait for figures.
public partial class PartyEditScreen
{
    /// <param name="isHpRefresh">Everybody has rested: only the gauges change.</param>
    public void SetUnitStates(bool isHpRefresh, bool isLeaderUpdate)
    {
        foreach (var place in Rows.SelectMany(static row => row.unitList))
            if (isHpRefresh)
                place.RefleshHp();
            else
                place.SetState(isEditBattleParty: true);
        // Power and group effects are worked out again on both paths, after a rest too; the leader
        // part below is left to callers that ask for it.
        SetPowerPointImageNum();
        UpdateGroupBuffInfo();
        if (!isLeaderUpdate)
            return;
        UpdateLeader();
        DrawPassiveStageEffect();
    }

    /// <summary>
    /// Sums the cost of Rows and measures it against limitCostPointNum as SetCostInfo last stored
    /// it. A changed limit therefore has to go through SetCostInfo, not through here.
    /// </summary>
    public void UpdateHeader()
    {
        currentCostPointNum = Rows.Sum(static row => row.unitSumCost);
        _currentCostPointImageNum.Write(currentCostPointNum);
        // Reaching the limit exactly is still within it: 100 of 100 keeps the number's own colour,
        // 101 turns it red.
        _currentCostPointImageNum.Tint(IsOverCost ? overCost : withinCost);
        // The cast keeps the fraction, so 30 of 120 gives 0.25 and not 0. Max guards against
        // dividing by a limit of zero. Over the limit the value passes 1: 150 of 120 gives 1.25.
        _costGauge.FillTo((float)currentCostPointNum / Math.Max(1, limitCostPointNum));
    }

    public void SetCostInfo()
    {
        var player = App.core.playerVO;
        // Hidden in one case alone: the cost is not expanded now and the first expansion has been
        // used.
        _costExpandTimeGO.Active = player.isExpandedCost || !player.isUsedFirstExpand;
        (_freeExpansion.Active, _expansion.Active) = (!player.isExpandedCost, player.isExpandedCost);
        _costExpandButton.Interactable = !player.isExpandedCost;
        // The limit has to be stored before UpdateHeader runs at the end, because colour and gauge
        // are measured against it.
        limitCostPointNum = occasion.CostLimit;
        _limitCostPointImageNum.Write($"/{limitCostPointNum}");
        _stamina.Text = GlobalMenu.StaminaText(player);
        _coins.Text = player.money.NumberWithDelimiter();
        _orbs.Text = player.power.NumberWithDelimiter();
        UpdateHeader();
    }

    /// <summary>
    /// Goes through _editPartyList by index, unlike the cost, which is summed over Rows. The
    /// beginner's bonus is passed into each party's sum, so the total already contains it.
    /// </summary>
    public void SetPowerPointImageNum()
    {
        bool isBeginner = beginnerKind != BEGINNERBONUS_KIND.NON_BUFF;
        int total = 0;
        for (int i = 0; i < _editPartyList.Length; i++)
        {
            int power = _editPartyList[i].unitSumPower(isBeginner);
            _partyPowers[i].Write(power);
            total += power;
        }
        _totalPowerPointImageNum.Write(total);
    }

    /// <summary>
    /// Left alone during the lessons that hold the player here, EDIT_PARTY and PVP. Otherwise
    /// effect i shows what AllSameGroup returns for party i.
    /// </summary>
    public void UpdateGroupBuffInfo()
    {
        if (!IsBoundToGo)
            for (int i = 0; i < _groupBuffEffects.Length; i++)
                _groupBuffEffects[i].UpdateDisplay(_editPartyList[i].AllSameGroup());
    }

    public void UpdateLeader()
    {
        foreach (var row in Rows)
            row.UpdateLeaderAbility();
    }

    /// <summary>
    /// Hands the current leaderSelectMode to the rows, so it has to be called again whenever that
    /// mode flips.
    /// </summary>
    public void DrawPassiveStageEffect()
    {
        foreach (var row in Rows)
            row.DrawPassiveStageEffect(leaderSelectMode);
    }

    /// <summary>While leaders are chosen, a tap on a fighter makes him one.</summary>
    public void OnCulickLeaderButton()
    {
        // Flipped first, since everything below reads the new value.
        leaderSelectMode = !leaderSelectMode;
        ChangeButtonCollar();
        _selectLeaderBgObject.Active = _leaderHint.Active = leaderSelectMode;
        _raidComment.ShowBalloon(!leaderSelectMode);
        // Choosing leaders borrows the next label. On leaving, startLabel brings back the one that
        // ShowButtonsOfKind picked, except in defence, which keeps the next label throughout.
        ShowStartLabel(leaderSelectMode || occasion.IsDefence ? _nextButtonImage : startLabel);
        DrawPassiveStageEffect();
        UseRoom();
    }

    /// <summary>A figure is on its way, or has arrived.</summary>
    public void ChangeButtonWhenChipLoad(bool isLoadEnd)
    {
        // A count and not a flag, because figures load side by side: with two under way the first
        // arrival leaves 1 and the buttons stay locked, the second leaves 0 and frees them. Each
        // start needs its matching end, or the buttons stay locked and IsBusy stays true.
        loadingChipNum += isLoadEnd ? -1 : 1;
        // Locked as they look: for this moment they would only blink.
        bool areThere = loadingChipNum < 1;
        foreach (var control in FooterControls)
            control.Node.Interactive = areThere;
        _leaderButtonBG.Node.Interactive = areThere;
        SetAllFooterInteractable(!leaderSelectMode, skipLeader: leaderSelectMode);
    }

    /// <summary>
    /// The start button is set after the loop so that its own rule has the last word.
    /// awaitsDeployment outweighs both other conditions: in the lesson on parties it stays off
    /// until a party stands.
    /// </summary>
    public void SetAllFooterInteractable(bool interactable, bool skipLeader)
    {
        foreach (var control in FooterControls)
            control.Interactable = interactable;
        // While leaders are chosen it ends the choice.
        _startButton.Interactable = (interactable || leaderSelectMode) && !awaitsDeployment;
        if (!skipLeader)
            _leaderButtonBG.Interactable = interactable && occasion.HasLeaders;
    }

    /// <summary>
    /// Skips the leader button, which keeps its state so that the mode can be left the way it was
    /// entered.
    /// </summary>
    public void ChangeButtonCollar() => SetAllFooterInteractable(!leaderSelectMode, skipLeader: true);

    private static readonly Colour overCost = new(1, 0.19f, 0.19f);

    /// <summary>The number's own colour.</summary>
    private Colour withinCost;

    [Bound]
    private Label _totalPowerPointImageNum = null!,
        _currentCostPointImageNum = null!,
        _limitCostPointImageNum = null!;

    /// <summary>
    /// Label i belongs to _editPartyList[i], so there must be at least as many labels as parties.
    /// </summary>
    [Bound]
    private Label[] _partyPowers = null!;

    [Bound]
    private Purse _stamina = null!,
        _coins = null!,
        _orbs = null!;

    [Bound]
    private Button _costExpandButton = null!,
        _startButton = null!;

    [Bound]
    private Node _costGauge = null!,
        _costExpandTimeGO = null!,
        _freeExpansion = null!,
        _expansion = null!,
        _selectLeaderBgObject = null!,
        _leaderHint = null!;

    /// <summary>
    /// Indexed together with _editPartyList, which must be at least as long.
    /// </summary>
    [Bound]
    private PartyGroupBuffEffectManager[] _groupBuffEffects = null!;

    /// <summary>All that must wait while a figure arrives.</summary>
    [Bound]
    private Button[] _buttons = null!;

    private int currentCostPointNum;
    private int limitCostPointNum;
    /// <summary>
    /// Figures still on their way. Above zero the screen also counts as busy.
    /// </summary>
    private int loadingChipNum;
    private bool leaderSelectMode;

    /// <summary>Another cost limit has another party: it waits as the buttons do.</summary>
    private IEnumerable<Control> FooterControls =>
        IsSpecialScoreAttack ? _buttons.Concat<Control>(_specialScoreAttackOptionWindow.CostLimits) : _buttons;

    /// <summary>
    /// Compares the last stored numbers, so it is as fresh as the latest UpdateHeader or
    /// SetCostInfo. The skip button relies on it too.
    /// </summary>
    private bool IsOverCost => currentCostPointNum > limitCostPointNum;
}
