/*
 * Holds one enemy group's master row, turns its enemy codes into enemy rows on first use, and
 * finds a group's music by its code.
 */
using Orvane.Core;
using Orvane.Util;

namespace Orvane.VO;

public class EnemyGroupMasterVO
{
    public int id;
    public string code;
    public int level;
    public string bgm_path;
    public string bg_image_name;
    public int base_speed_msec;
    public int base_agility;
    public int diff_agility_msec;
    public int cap_speed_msec;
    public int init_delay_msec;
    public List<string> enemy_unit_codes;

    /// <summary>The group's enemies in order; the first is its boss.</summary>
    public List<EnemyUnitMasterVO> enemyUnitMasterVOs =>
        field ??= [.. enemy_unit_codes.Select(code => MasterVO.Instance.EnemyUnitMasterDic[code])];

    /// <summary>
    /// An unknown code is logged and gives null instead of throwing, so callers must be ready for a
    /// battle without a path.
    /// </summary>
    public static string? FindBgmPath(string enemyGroupCode)
    {
        if (App.core.enemyGroupMasterVOs.TryGetValue(enemyGroupCode, out var group))
            return group.bgm_path;
        Utils.Log("[areaProxy.FindBgmPath] not found EnemyGroupMasterVO, code:" + enemyGroupCode);
        return null;
    }
}
