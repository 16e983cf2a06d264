using Orvane.VO;

namespace Orvane.Core;

public partial class AppCore
{
    private readonly List<WeaponVO> rentalWeapons = [];
    private string termOfSpUnits = "";

    /// <summary>The weapons that the open special score attack lends. Made once in a run, at their highest level.</summary>
    public List<WeaponVO> RentalWepons
    {
        get
        {
            if (rentalWeapons.Count == 0 && ScoreAttackTermMasterVO.OpenSpecialTerm is { } term)
                rentalWeapons.AddRange(term.rental_weapon_codes.Select(Lend));
            return rentalWeapons;
        }
    }

    /// <summary>
    /// The fighters with whom the player can take part in a special score attack: copies of his own and some that are lent, raised to the term's floor.
    /// They are made once for a term; what the player's own have learned since is taken over whenever he comes.
    /// </summary>
    public void PrepareSpScoreAttackUnits(ScoreAttackTermMasterVO term)
    {
        if (spScoreAttackUnitVOs is not null && termOfSpUnits == term.code)
        {
            foreach (var unit in unitVOs)
                UpdateSpScoreAttackUnitStatus(unit);
            return;
        }
        termOfSpUnits = term.code;
        var floor = MasterVO.Instance.raising_status_masters.Find(row => row.code == term.raising_status_code);
        // The lent ones are numbered on from those who are there already.
        var units = spScoreAttackUnitVOs = [];
        units.AddRange(unitVOs.Select(unit => new SpScoreAttackUnitVO(floor, unit, unitMaster: null, isUpdate: false)));
        foreach (var lent in MasterVO.Instance.unit_masters.Where(static row => row.is_rental))
            if (!units.Exists(unit => unit.unit_code == lent.code))
                units.Add(new SpScoreAttackUnitVO(floor, unit: null, lent, isUpdate: false));
    }

    /// <summary>Something that counts for a unit's values has changed, his weapons among it.</summary>
    public void RefreshStatus(UnitVO unit)
    {
        unit.ResetStatusVO();
        // What is put on a copy for the special score attack, he himself wears as well.
        if (unit is SpScoreAttackUnitVO)
            UnitVO.FindBy(unit.id)?.ResetStatusVO();
        UpdateSpScoreAttackUnitStatus(unit);
    }

    /// <summary>Makes the special score attack's copy of a unit anew after the unit has changed.</summary>
    public void UpdateSpScoreAttackUnitStatus(UnitVO unit, SpecialLevelGroupVO? specialLevel = null)
    {
        if (spScoreAttackUnitVOs is null || ScoreAttackTermMasterVO.OpenSpecialTerm is not { } term)
            return;
        // A party may show the copy that goes: it has the same weapons as the new one.
        foreach (var shown in spScoreAttackUnitVOs.Where(copy => copy.unit_code == unit.unit_code))
            shown.ResetStatusVO();
        spScoreAttackUnitVOs.RemoveAll(copy => copy.unit_code == unit.unit_code);
        var floor = MasterVO.Instance.raising_status_masters.Find(row => row.code == term.raising_status_code);
        var renewed = new SpScoreAttackUnitVO(floor, unit, unitMaster: null, isUpdate: true);
        if (specialLevel is not null)
            renewed.SetSpecialLevelGroupVO(specialLevel, upBeforeLevel: true);
        spScoreAttackUnitVOs.Add(renewed);
    }

    private static WeaponVO Lend(string code)
    {
        var rarity = MasterVO.Instance.WeaponMasterDic[code].rarity;
        var levels = MasterVO.Instance.weapon_level_masters.FindAll(row => row.rarity == rarity);
        return new WeaponVO
        {
            id = -1,
            weapon_code = code,
            IsRetal = true,
            level = levels.Select(row => row.level).DefaultIfEmpty().Max(),
            exp = levels.Sum(row => row.required_quantity),
        };
    }
}
