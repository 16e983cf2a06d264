namespace Orvane.VO;

/// <summary>What a weapon gives its unit at one level.</summary>
public class WeaponAttributeMasterVO : StatusVO
{
    public string code;
    public string group_code;
    public int level;
    public List<string> required_active_ability_codes;
    public float special_point_bonus_ratio;
    public float mp_bonus_ratio;
    public float recast_bonus_ratio;
    public string drop_bonus_code;

    private DropBonusMasterVO? x_dropBonusMaster;

    /// <summary>The drop campaign that the weapon takes part in, while it runs.</summary>
    public DropBonusMasterVO? dropBonusMaster
    {
        get
        {
            if (string.IsNullOrEmpty(drop_bonus_code))
                return null;
            x_dropBonusMaster ??= MasterVO.Instance.DropBonusMasterDic.Find(drop_bonus_code);
            return x_dropBonusMaster?.IsAvailable() == true ? x_dropBonusMaster : null;
        }
    }

    public bool isHaveDropBonus => dropBonusMaster is not null;

    /// <summary>A row without any numbers where the master data has none.</summary>
    internal static WeaponAttributeMasterVO At(string? group, int level) =>
        MasterVO.Instance.WeaponAttributeMasterDic.TryGetValue(group ?? "", out var levels) && levels.TryGetValue(level, out var row)
            ? row
            : RecordBinder.Empty<WeaponAttributeMasterVO>();
}
