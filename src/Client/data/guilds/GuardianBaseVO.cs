using Orvane.Core;
using Rules.Formulas;

namespace Orvane.VO;

/// <summary>The guardians that a player has posted: one for each status and resistance, and some for its hit points.</summary>
public class GuardianBaseVO
{
    public const int LIMIT_HP_UNIT_NUM = 6;

    private const int GardenUnits = 4;

    public int offense_unit_id;
    public int defense_unit_id;
    public int magic_offense_unit_id;
    public int magic_defense_unit_id;
    public int attr1_resistance_unit_id;
    public int attr10_resistance_unit_id;
    public int attr11_resistance_unit_id;
    public int attr12_resistance_unit_id;
    public int attr20_resistance_unit_id;
    public int attr21_resistance_unit_id;

    /// <summary>By slot; 0 or less where nobody stands.</summary>
    public List<int> hp_unit_ids;

    private List<UnitVO>? _gardenUnitVOs;

    /// <summary>How many slots for hit points the player's rank has opened.</summary>
    public static int EnableHpUnitsNum => GuardianRole.HpPlaces(App.core.playerVO.rank);

    /// <summary>Whether a place that the player could fill is empty.</summary>
    public bool HaveEmptyUnit => RoleUnitIds.Exists(id => id <= 0) || hp_unit_ids.Take(EnableHpUnitsNum).Any(id => id <= 0);

    /// <summary>The guardians that walk in the garden: some of them, drawn anew at each read.</summary>
    public List<UnitVO> PickRandomUnitList
    {
        get
        {
            var ids = hp_unit_ids.Concat(RoleUnitIds).Where(id => id > 0).ToList();
            while (ids.Count > GardenUnits)
                ids.RemoveAt(App.Chance.Next(ids.Count));
            return [.. ids.Select(UnitVO.FindBy).OfType<UnitVO>()];
        }
    }

    /// <summary>The same, drawn once.</summary>
    public List<UnitVO> gardenUnitVOs => _gardenUnitVOs ??= PickRandomUnitList;

    public void ResetGardenUnitVOs() => _gardenUnitVOs = null;

    public GuardianBaseVO Clone()
    {
        var copy = (GuardianBaseVO)MemberwiseClone();
        copy.hp_unit_ids = [.. hp_unit_ids];
        copy._gardenUnitVOs = null;
        return copy;
    }

    public UnitVO? GetHpUnitVO(int index) => index < hp_unit_ids.Count ? UnitVO.FindBy(hp_unit_ids[index]) : null;

    /// <param name="kind">A <see cref="StatusVO.KIND"/>.</param>
    public UnitVO? GetStatusUnitVO(int kind) =>
        (StatusVO.KIND)kind switch
        {
            StatusVO.KIND.PHYSICAL_OFFENCE => UnitVO.FindBy(offense_unit_id),
            StatusVO.KIND.MAGICAL_OFFENCE => UnitVO.FindBy(magic_offense_unit_id),
            StatusVO.KIND.PHYSICAL_DEFENCE => UnitVO.FindBy(defense_unit_id),
            StatusVO.KIND.MAGICAL_DEFENCE => UnitVO.FindBy(magic_defense_unit_id),
            _ => null,
        };

    /// <param name="kind">A <see cref="StatusVO.ATTR_REGIST_KIND"/>.</param>
    public UnitVO? GetAttrRegistUnitVO(int kind) =>
        (StatusVO.ATTR_REGIST_KIND)kind switch
        {
            StatusVO.ATTR_REGIST_KIND.PHYSICAL => UnitVO.FindBy(attr1_resistance_unit_id),
            StatusVO.ATTR_REGIST_KIND.DARK => UnitVO.FindBy(attr21_resistance_unit_id),
            StatusVO.ATTR_REGIST_KIND.FIRE => UnitVO.FindBy(attr10_resistance_unit_id),
            StatusVO.ATTR_REGIST_KIND.WIND => UnitVO.FindBy(attr12_resistance_unit_id),
            StatusVO.ATTR_REGIST_KIND.WATER => UnitVO.FindBy(attr11_resistance_unit_id),
            StatusVO.ATTR_REGIST_KIND.LIGHT => UnitVO.FindBy(attr20_resistance_unit_id),
            _ => null,
        };

    private List<int> RoleUnitIds =>
        [
            offense_unit_id,
            defense_unit_id,
            magic_offense_unit_id,
            magic_defense_unit_id,
            attr1_resistance_unit_id,
            attr10_resistance_unit_id,
            attr11_resistance_unit_id,
            attr12_resistance_unit_id,
            attr20_resistance_unit_id,
            attr21_resistance_unit_id,
        ];
}
