using Orvane.Core;
using Orvane.VO;

namespace Scenes.Shared.UnitList;

/// <summary>A party on the screen where parties are put together: the main one, or one of the two behind it.</summary>
public sealed class PartyEditItem : PartyRow
{
    public override PartyEditScreen.FILTER_TYPE FilterType => PartyEditScreen.currentFilterType;

    /// <summary>The copies that take part in a special score attack.</summary>
    public List<SpScoreAttackUnitVO> spScoreAttackUnitVOList =>
        Placed(static place => App.core.spScoreAttackUnitVOs?.Find(unit => unit.unit_code == place.unitCode));

    public int unitSumCost =>
        unitList.Sum(static place => place.unitCost)
        + supportUnitList.Sum(static place => place.unitCost * App.core.gameInfoVO.support_unit_cost_ratio / 1000);

    /// <param name="setUnitToInfoCallback">Puts a fighter onto a place by the screen's own rules.</param>
    public void SetData(
        PartyVO partyVO,
        QuestMasterVO? quest,
        Action<int> onClickUnit,
        Action<int, int, int, int> swapCallback,
        Func<int, int, int> checkState,
        int partyIndex,
        bool isSpecial,
        Action<UnitVO?, PartyEditUnitInfo, bool, bool>? setUnitToInfoCallback,
        bool isSpScoreAttack
    )
    {
        CreatePlaces();
        GetPartyIndex = partyIndex;
        isPvp = partyVO.isPvp;
        if (isPvp)
            RemoveLeader();
        for (int index = 0; index < unitList.Count; index++)
        {
            int chosen = index;
            var place = unitList[index];
            place.SetMetaData(() => onClickUnit(chosen), swapCallback, checkState, partyIndex, index, isSpecial);
            if (index < supportUnitList.Count)
                supportUnitList[index].SetMetaData(() => onClickUnit(chosen), swapCallback, checkState, partyIndex, index, isSpecial);
            var slot = partyVO.party_units.Find(slot => slot.unit_index == chosen);
            var unit = isSpScoreAttack ? slot?.GetSpScoreAttackUnitVO() : slot?.unitVO;
            // Whoever stands here would leave if he were put here again.
            place.SetData(quest);
            if (setUnitToInfoCallback is not null)
                setUnitToInfoCallback(unit, place, false, false);
            else
                place.SetData(unit, quest, false, false, false);
        }
        ShowLeader(isPvp ? -1 : partyVO.leader_index);
    }

    /// <summary>Parties in the arena have no leader.</summary>
    public override void SetLeaderAbility(int index)
    {
        if (!isPvp)
            base.SetLeaderAbility(index);
    }

    public int unitSumPower(bool isBeginnerBuff) => unitList.Sum(place => isBeginnerBuff ? place.beginnerBuffUnitPower : place.unitPower);

    /// <summary>The battle takes fewer parties.</summary>
    public void SetInActive()
    {
        _unitsParent.Active = false;
        _unitPowParent.Show(false);
    }

    /// <summary>The lesson has opened it.</summary>
    public void SetActive()
    {
        _unitsParent.Active = true;
        _unitPowParent.Show(true);
    }

    /// <summary>The places of those who fight are to be seen, not those of their supporters. Nothing calls it.</summary>
    public void EditBattleUnits()
    {
        _partyBattleUnits.Show(true);
        _partySupportUnits.Show(false);
    }

    public override void AllClear()
    {
        supportUnitList.ForEach(static place => place.SetData(null));
        base.AllClear();
    }

    public override void ChangeFilter()
    {
        base.ChangeFilter();
        supportUnitList.ForEach(static place => place.ChangeFilter());
    }

    protected override string NoLeaderText => isPvp ? "闘技場ではリーダースキルが発動しません" : base.NoLeaderText;

    [Bound]
    private Node _unitsParent = null!;

    [Bound(Optional = true)]
    private Node? _unitPowParent,
        _partyBattleUnits,
        _partySupportUnits;

    private bool isPvp;
}
