/*
 * Decides who may take a place and supplies the base screen with this screen's rows, list and
 * reactions to changes. SetUnitToInfo is the gate for a place: it refuses doubles, empties the
 * place for fighters who are barred, and gives tower climbers their own data. After a change
 * OnChanged redraws the figures and stores the parties. Decorate applies the same IsAbleClick test
 * to the entries of the list, so list and places agree on it.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using eSITUATION = Scenes.Shared.UnitList.IntegrationUnitListItemData.eSITUATION;

namespace Scenes.Shared.UnitList;

// Who may stand where, by the rules of this battle.
public partial class PartyEditScreen
{
    /// <summary>
    /// Ends in one of four ways: the place is emptied, left untouched, given the unit, or given the
    /// unit's tower record.
    /// </summary>
    public override void SetUnitToInfo(UnitVO? unit, PartyEditUnitInfo place, bool isSwap, bool isSupport)
    {
        // Set before any of the returns, so that an empty place knows its screen as well.
        place._screenBase = this;
        if (unit is null)
        {
            place.SetData(questMaster);
            return;
        }
        // A fighter who already stands somewhere leaves this place as it was, not emptied. A swap
        // skips the test, since its fighters are already standing.
        if (!isSwap && GetUnitIndex(unit.id, isBattler: true, out _, out _))
            return;
        // Null or empty Groups means that every group may fight; otherwise the unit's group must
        // be among them.
        if (!IsAbleClick(unit.id) || (occasion.Groups is { Count: > 0 } forces && !forces.Contains(unit.unitMaster.group)))
            place.SetData(questMaster);
        else if ((occasion as TowerOccasion)?.ClimberOf(unit.id) is not { } climber)
            place.SetData(unit, questMaster, false, isSupport, IsSpecialScoreAttack);
        else
            place.SetData(climber, questMaster, isSupport);
    }

    /// <summary>Shows what the fighters have left in an event's tower, or how far they have come; the button stands nowhere else.</summary>
    public void OnClickFilterButton()
    {
        // Any filter other than HP leads to HP, and HP leads to EXP. The value is static, so it
        // does not belong to one opening of the screen.
        currentFilterType = currentFilterType == FILTER_TYPE.HP ? FILTER_TYPE.EXP : FILTER_TYPE.HP;
        foreach (var row in Rows)
            row.ChangeFilter();
        UpdateList();
    }

    public static FILTER_TYPE FilterType() => currentFilterType;

    /// <summary>The list has closed: the buttons come back.</summary>
    public void OnCloseEditUnitListWindow()
    {
        ReleaseSupporters();
        // Has to be active before ShowStates, whose UseRoom makes room only while the footer is
        // visible.
        _footerGO.Active = true;
        ShowStates();
        UpdateHeader();
    }

    protected override IReadOnlyList<PartyRow> AllRows => _editPartyList;

    protected override IEnumerable<PartyRow> GoingRows => Rows;

    /// <summary>
    /// Follows the count kept by ChangeButtonWhenChipLoad, so it holds until the last figure has
    /// arrived.
    /// </summary>
    protected override bool IsBusy => loadingChipNum > 0;

    protected override bool IsSpecialScoreAttack => occasion is SpecialScoreOccasion;

    protected override void InitializeList() =>
        _partyEditUnitListWindow.Initialize(
            App.core.unitVOs,
            occasion.Groups,
            questMaster,
            pvp_code,
            occasion.Tower,
            isSelect: false,
            IsSpecialScoreAttack
        );

    protected override void ShowStates()
    {
        UseRoom();
        SetUnitStates(isHpRefresh: false, isLeaderUpdate: false);
    }

    /// <summary>
    /// Leaders are updated here, unlike in ShowStates, because a change of fighters can change
    /// whose ability counts. The records are written last, from the finished rows.
    /// </summary>
    protected override void OnChanged()
    {
        SetUnitStates(isHpRefresh: false, isLeaderUpdate: true);
        UpdateHeader();
        UpdatePartyVOs();
    }

    protected override void Reset()
    {
        base.Reset();
        // An empty party takes the place of the one that the options still hold.
        if (IsSpecialScoreAttack)
            _specialScoreAttackOptionWindow.Options.ChangeUnit(new PartyVO());
        UpdateHeader();
        SetUnitStates(isHpRefresh: false, isLeaderUpdate: true);
    }

    protected override void Decorate(IntegrationUnitListItemData row)
    {
        // Runs first, so that the values set below win.
        base.Decorate(row);
        int id = row.unitVO.id;
        row.situation = occasion is TowerOccasion ? eSITUATION.Tower : eSITUATION.PartyEdit;
        row.enabled = IsAbleClick(id);
        // A function and not a value: it asks for the filter each time, so entries already made
        // follow a later switch.
        row.showsStrength = static () => FilterType() == FILTER_TYPE.HP;
        row.isSpecial = IsSpecialQuest;
        row.isBeginnerBonus = beginnerKind != BEGINNERBONUS_KIND.NON_BUFF;
        // In a tower the fighter's HP and MP come from the climb, not from the unit itself.
        if (occasion is TowerOccasion tower)
            (row.hp, row.mp) = tower.StrengthOf(row.unitVO);
    }

    /// <summary>Whoever fights himself stands by nobody. Nothing opens it: no party has places for supporters.</summary>
    private void ReleaseSupporters()
    {
        var fighting = Rows.SelectMany(static row => row.unitList)
            .Where(static place => !place.isNull)
            .Select(static place => place.unitId);
        // IntersectBy gathers the ids of the fighters first, then yields the supporters whose
        // unitId is among them.
        foreach (var supporter in Rows.SelectMany(static row => row.supportUnitList).IntersectBy(fighting, static place => place.unitId))
        {
            supporter.SetData(questMaster);
            ShortMessage.Show("支援闘士が解除されました");
        }
    }
}
