namespace Orvane.VO;

/// <summary>A unit as the other members of a room see it.</summary>
public class RaidUnitVO : UnitVO
{
    public List<WeaponVO> weapons_info = [];
    public List<SupportUnitVO> supporters = [];
    public SpecialLevelGroupVO special_level_group = new();

    /// <summary>What it carries into the raid, whoever owns it.</summary>
    public override List<WeaponVO> weaponsInfo => weapons_info;

    /// <summary>The same fighter, with the same weapons and supporters: a room would show nothing new of him.</summary>
    public bool LooksLike(RaidUnitVO other) =>
        (player_id, id, power, cost) == (other.player_id, other.id, other.power, other.cost)
        && weapons_info.Select(Worn).SequenceEqual(other.weapons_info.Select(Worn))
        && supporters.Select(Standing).SequenceEqual(other.supporters.Select(Standing));

    public int raidPower => power + supporters.Sum(static supporter => supporter.supporter_power);

    public int raidCost => cost + supporters.Sum(static supporter => supporter.supporter_cost);

    private static (string, int, int) Worn(WeaponVO weapon) => (weapon.weapon_code, weapon.level, weapon.position);

    private static (int, string, int, int) Standing(SupportUnitVO supporter) =>
        (supporter.supporter_id, supporter.unit_code, supporter.supporter_power, supporter.supporter_cost);
}
