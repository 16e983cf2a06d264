using Orvane.Core;
using Rules.Protocol;

namespace Orvane.VO;

/// <summary>Up to four units that go into a battle together.</summary>
public class PartyVO : IRecordHooks
{
    public const int MAX_PARTY_UNIT_NUM = GameLimits.PartyPlaces;
    public const int MAX_PARTY_NUM = GameLimits.PartiesInBattle;
    public const int SAVABLE_PARTY_NUM = GameLimits.KeptParties;
    public const int SP_SCORE_BASE_KIND = (int)PartyKind.SpecialScoreAttack;

    /// <summary>What the party fights: one of <see cref="KINDS"/>, or from 1000 on a special score attack.</summary>
    public int kind;

    /// <summary>0 is the main party of its kind.</summary>
    public int index;

    /// <summary>In no particular order; each knows its place.</summary>
    public List<PartyUnitVO> party_units = [];

    /// <summary>The leader's place; −1 when none is chosen.</summary>
    public int leader_index = -1;

    public string selected_passive_ability_code;

    public static readonly List<int> pvp_kinds =
    [
        (int)KINDS.PVP,
        (int)KINDS.PVP_DEFENSE,
        (int)KINDS.PVP_EVENT,
        (int)KINDS.PVP_EVENT_DEFENSE,
    ];

    public enum KINDS
    {
        MAIN = (int)PartyKind.Main,
        TOWER = (int)PartyKind.Tower,
        SPEED_RUN = (int)PartyKind.SpeedRun,
        HUNTING = (int)PartyKind.Hunt,
        MAGE_WARS = (int)PartyKind.Guardian,
        PVP = (int)PartyKind.Duel,
        PVP_DEFENSE = (int)PartyKind.DuelDefence,
        WORLD_BOSS = (int)PartyKind.WorldBoss,
        PVP_EVENT = (int)PartyKind.EventDuel,
        PVP_EVENT_DEFENSE = (int)PartyKind.EventDuelDefence,
        SCORE_ATTACK = (int)PartyKind.ScoreAttack,
        TOTAL_DAMAGE_RANKING = (int)PartyKind.DamageRace,
    }

    /// <summary>Such parties fight against another player's.</summary>
    public static bool IsOfDuel(int kind) => (KINDS)kind is KINDS.PVP or KINDS.PVP_EVENT;

    public string id => $"{kind}-{index}";

    public bool isPvp => pvp_kinds.Contains(kind);

    /// <summary>Null stands for a unit that the player no longer has.</summary>
    public List<UnitVO?> unitVOs =>
        App.core.IsSelectedPartySpScoreAttack
            ? [.. GetSpScoreAttackUnitVOs().Where(unit => unit is not null)]
            : party_units.ConvertAll(slot => slot.unitVO);

    public List<SpScoreAttackUnitVO?> GetSpScoreAttackUnitVOs() => party_units.ConvertAll(slot => slot.GetSpScoreAttackUnitVO());

    public List<int> unitIds => party_units.ConvertAll(slot => slot.unit_id);

    public List<string> GetUnitCodes() => party_units.ConvertAll(slot => slot.unit_code);

    public List<int> unitIdsFillZero => ByPlace(slot => slot?.unit_id ?? 0);

    public List<string> UnitCodesFillEmpty() => ByPlace(slot => slot?.unit_code is null or "0" ? "" : slot.unit_code);

    /// <summary>No place carries a supporter of its own yet.</summary>
    public List<int> supporterIdsFillZero => ByPlace(_ => 0);

    /// <summary>The lowest free place; 0 in a full party.</summary>
    public int emptyUnitIndex => IsFull ? 0 : Places.First(IsFree);

    public static bool IsSpecialAttackPvPParty(int kind) => (KINDS)kind is KINDS.PVP_EVENT or KINDS.PVP_EVENT_DEFENSE;

    /// <summary>The party with the unit, among those chosen for the next battle.</summary>
    public static PartyVO? GetPartyVOFor(UnitVO unit) =>
        App.core.selectedPartyVOs.Find(party => party.party_units.Exists(slot => slot.unit_id == unit.id));

    /// <summary>−1 for a unit that takes no part in the next battle.</summary>
    public static int GetPartyIndexFor(UnitVO unit) => unit.isDebug ? unit.debugPartyIndex : GetPartyVOFor(unit)?.index ?? -1;

    public static int GetPartyUnitIndexFor(UnitVO unit) =>
        unit.isDebug ? unit.debugIndex : GetPartyVOFor(unit)?.party_units.Find(slot => slot.unit_id == unit.id)?.unit_index ?? -1;

    /// <summary>A copy of the places alone: without leader, passive ability, supporters and guests.</summary>
    public PartyVO Clone() =>
        new()
        {
            kind = kind,
            index = index,
            party_units = party_units.ConvertAll(slot => new PartyUnitVO { unit_id = slot.unit_id, unit_index = slot.unit_index }),
        };

    /// <summary>Puts the unit into the lowest free place; without a unit the place is taken by nobody.</summary>
    public void AddUnitVO(UnitVO? unit)
    {
        if (unit is null || party_units.Find(slot => slot.unit_id == unit.id) is not { } present)
            party_units.Add(new PartyUnitVO { unit_id = unit?.id ?? 0, unit_index = emptyUnitIndex });
        else if (!IsFull)
            present.unit_index = emptyUnitIndex;
    }

    /// <summary>The units behind it move up.</summary>
    public void RemoveUnitVO(UnitVO unit)
    {
        if (party_units.Find(slot => slot.unit_id == unit.id) is not { } left)
            return;
        party_units.Remove(left);
        foreach (var slot in party_units.Where(slot => slot.unit_index > left.unit_index))
            slot.unit_index--;
    }

    /// <summary>Takes these places. The given list stays the caller's, who may pass the party's own.</summary>
    public void UpdatePartyUnitVOs(List<PartyUnitVO> slots) => party_units = [.. slots];

    public void RemoveEmptyPartyUnitVOs() => party_units.RemoveAll(slot => string.IsNullOrEmpty(slot.unit_code));

    public void OnBeforeSerialize() { }

    public void OnAfterDeserialize() => RemoveEmptyPartyUnitVOs();

    private static IEnumerable<int> Places => Enumerable.Range(0, MAX_PARTY_UNIT_NUM);

    private bool IsFull => !Places.Any(IsFree);

    private bool IsFree(int place) => !party_units.Exists(slot => slot.unit_index == place);

    private List<T> ByPlace<T>(Func<PartyUnitVO?, T> value) =>
        [.. Places.Select(place => value(party_units.Find(slot => slot.unit_index == place)))];
}
