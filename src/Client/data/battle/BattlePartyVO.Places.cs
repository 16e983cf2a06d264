using Orvane.Core;
using static Orvane.VO.UnitMasterVO;

namespace Orvane.VO;

// Where the units of a party stand: 0 in front, 1 and 2 in the middle, 3 in the rear.
public partial class BattlePartyVO
{
    private static readonly POSITION_TYPE[] typeOfPlace =
    [
        POSITION_TYPE.FRONT,
        POSITION_TYPE.MIDDLE,
        POSITION_TYPE.MIDDLE,
        POSITION_TYPE.REAR,
    ];

    private Dictionary<int, UnitVO>? unitSelectPosDic;

    /// <summary>The unit's place: as its owner set it, else as the room or its own abilities tell.</summary>
    public int GetIndexFor(UnitVO unit) => player_id == App.core.playerVO.id ? unit.party_unit_index : GetOtherPlayerUnitIndex(unit);

    public int GetOtherPlayerUnitIndex(UnitVO unit)
    {
        int place = App.core.currentMatchingVO?.FindPlayer(unit.player_id)
            ?.partyUnitVOs.FindIndex(member => member?.unit_code == unit.unit_code)
            ?? -1;
        return place >= 0 ? place : AutoSelectPos(unit);
    }

    /// <summary>A place that suits the unit among the others of its party; the first for one that finds none.</summary>
    public int AutoSelectPos(UnitVO unit)
    {
        unitSelectPosDic ??= ChoosePlaces();
        foreach (var (place, chosen) in unitSelectPosDic)
            if (ReferenceEquals(chosen, unit) || chosen.id == unit.id)
                return place;
        return 0;
    }

    /// <summary>The party as it might have been chosen for the battle.</summary>
    public PartyVO ToParty(int kind) =>
        new()
        {
            kind = kind,
            leader_index = leader_index,
            selected_passive_ability_code = selected_passive_ability_code,
            party_units =
            [
                .. unitVOs.Select(unit => new PartyUnitVO
                {
                    unit_id = unit.id,
                    unit_code = unit.unit_code,
                    unit_index = AutoSelectPos(unit),
                }),
            ],
        };

    public void SortPartyUnitIndexAscending()
    {
        List<UnitVO> sorted = [.. unitVOs.OrderBy(GetIndexFor)];
        unitVOs.Clear();
        unitVOs.AddRange(sorted);
    }

    /// <summary>Whoever has the least choice chooses first; a place that only one can take is kept for him.</summary>
    private Dictionary<int, UnitVO> ChoosePlaces()
    {
        var chosen = new Dictionary<int, UnitVO>();
        int front = CountOf(POSITION_TYPE.FRONT);
        int middle = CountOf(POSITION_TYPE.MIDDLE);
        int rear = CountOf(POSITION_TYPE.REAR);
        foreach (var unit in unitVOs.OrderBy(static unit => unit.unitMaster.ableToSetPosList.Count))
        {
            int place =
                front == 1 && Suits(0) ? 0
                : middle == 2 && Suits(1) ? 1
                : middle == 1 && Suits(2) ? 2
                : rear == 1 && Suits(3) ? 3
                : Enumerable.Range(0, typeOfPlace.Length).FirstOrDefault(Suits, -1);
            if (place >= 0)
                chosen[place] = unit;
            front -= May(unit, POSITION_TYPE.FRONT) ? 1 : 0;
            middle -= May(unit, POSITION_TYPE.MIDDLE) ? 1 : 0;
            rear -= May(unit, POSITION_TYPE.REAR) ? 1 : 0;

            bool Suits(int candidate) => !chosen.ContainsKey(candidate) && May(unit, typeOfPlace[candidate]);
        }
        return chosen;
    }

    private int CountOf(POSITION_TYPE type) => unitVOs.Count(unit => May(unit, type));

    private static bool May(UnitVO unit, POSITION_TYPE type) => unit.unitMaster.ableToSetPosList.Contains(type);
}
