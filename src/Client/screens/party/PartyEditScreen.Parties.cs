/*
 * Turns the rows on the screen into party records and records back into rows. UpdatePartyVOs
 * writes one record per row into App.core.partyVOs, replacing the earlier ones of the same kind.
 * ReBuildPartyUnits goes the other way: it clears the rows, fills them from the given parties,
 * then stores the result through UpdatePartyVOs and redraws. A party that breaks the special score
 * attack's cost limit is turned away before anything changes.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;

namespace Scenes.Shared.UnitList;

// The rows on the screen as the player's records, and records as rows.
public partial class PartyEditScreen
{
    /// <summary>Brings the player's parties of this kind up to date.</summary>
    public List<PartyVO> UpdatePartyVOs()
    {
        int kind = partyKind;
        // ToList builds the records once, before the store is touched; a lazy query would build
        // them anew for AddRange and again for the caller.
        var parties = Rows.Select(row => RecordOf(row, kind)).ToList();
        var stored = App.core.partyVOs;
        // Other kinds stay, and so do rows that are not open: with OpenRows at 2, indexes 0 and 1
        // are replaced and index 2 is kept.
        stored.RemoveAll(party => party.kind == kind && party.index < OpenRows);
        stored.AddRange(parties);
        KeepOnce(kind, Rows, firstOther: OpenRows);
        if (IsSpecialScoreAttack)
            _specialScoreAttackOptionWindow.Options.ChangeUnit(parties[0]);
        return parties;
    }

    /// <summary>Shows these parties in place of those on the screen.</summary>
    public void ReBuildPartyUnits(List<PartyVO> parties)
    {
        if (IsSpecialScoreAttack && CheckUnitCost(parties, SpecialScoreAttackStatus.Instance.limit_cost))
            return;
        // All at first: who comes later may still stand elsewhere.
        foreach (var row in Rows)
            row.AllClear();
        // Parties beyond the open rows are ignored, and rows without a party stay empty.
        for (int index = 0; index < OpenRows && index < parties.Count; index++)
            Rebuild(_editPartyList[index], parties[index]);
        UpdatePartyVOs();
        UpdateHeader();
        UpdateList();
        SetUnitStates(isHpRefresh: false, isLeaderUpdate: false);
    }

    /// <summary>Tells the player when somebody costs more than the limit.</summary>
    public static bool CheckUnitCost(List<PartyVO> parties, int limitCost)
    {
        // Looks at each fighter alone, not at the sum: with a limit of 20 a cost of 20 passes and
        // 21 does not. A code without a master gives null, which never compares as greater, so it
        // passes.
        bool isOver = parties
            .SelectMany(static party => party.party_units)
            .Any(slot => MasterVO.Instance.UnitMasterDic.Find(slot.unit_code)?.cost > limitCost);
        if (isOver)
            ShortMessage.Show("制限コストを超えている闘士が存在するため適用できません");
        return isOver;
    }

    private PartyVO RecordOf(PartyEditItem row, int kind)
    {
        var party = new PartyVO { kind = kind, index = row.GetPartyIndex };
        foreach (var place in row.unitList)
        {
            // Ordinary parties leave out places without a known unit, so a record can be shorter
            // than its row; unit_index still tells where each one stands. The special score attack
            // keeps empty places, with the code "0".
            if (!IsSpecialScoreAttack && UnitVO.FindBy(place.unitId) is null)
                continue;
            var slot = new PartyUnitVO
            {
                unit_id = place.unitId,
                unit_code = place.isNull ? "0" : place.unitCode,
                unit_index = place.unitIndex,
            };
            party.party_units.Add(slot);
            Utils.Log(
                IsSpecialScoreAttack
                    ? $"ADDED TO PARTY LIST (SP SCORE ATTACK) / {slot.unit_code} / {currentPartyIndex}"
                    : $"ADDED TO PARTY LIST / {place.unitMaster!.name}"
            );
        }
        // Leader and passive ability are not written for PvP parties.
        if (!party.isPvp)
        {
            party.leader_index = row.GetLeaderUnitIndex;
            party.selected_passive_ability_code = row.GetPassiveCode;
        }
        return party;
    }

    private void Rebuild(PartyEditItem row, PartyVO party)
    {
        var ids = party.unitIdsFillZero;
        var codes = party.UnitCodesFillEmpty();
        for (int place = 0; place < row.unitList.Count; place++)
        {
            // The special score attack finds its fighters by code in a list of its own, other
            // battles by the id of the player's unit.
            var unit = IsSpecialScoreAttack
                ? App.core.spScoreAttackUnitVOs?.Find(entry => entry.unit_code == codes[place])
                : UnitVO.FindBy(ids[place]);
            // A unit that is missing or not allowed here becomes null, which empties the place.
            SetUnitToInfo(unit is not null && IsAbleClick(unit.id) ? unit : null, row.unitList[place], isSwap: false, isSupport: false);
        }
        // Comes after the places are filled; a negative index means that no leader is set.
        if (party.leader_index >= 0)
            row.SetLeaderAbility(party.leader_index);
    }
}
