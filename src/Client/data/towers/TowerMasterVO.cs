using Orvane.Core;
using Orvane.Core.AssetBundle;
using Orvane.Extensions;
using Rules.Formulas;
using Rules.Protocol;

namespace Orvane.VO;

/// <summary>A tower: floors of steps, climbed one after another.</summary>
public class TowerMasterVO : TerminableVO
{
    public int kind;
    public string code;
    public string area_code;
    public string npc_code;
    public string name;
    public string message;
    public List<TowerFloorMasterVO> floors;
    public List<TowerGroupMasterVO> groups;
    public List<DropItem> drop_items;

    /// <summary>The player starts from the bottom again each week.</summary>
    public bool reset_flg;
    public string required_item_code;
    public int required_item_num;
    public string heal_required_item_code;
    public int heal_required_item_num;

    public enum KINDS
    {
        YOMOTU = (int)TowerKind.Yomotu,
        TOWER = (int)TowerKind.Event,
    }

    public NpcMasterVO? npcMasterVO => MasterVO.Instance.NpcMasterDic.Find(npc_code);

    public List<DropItem> currentDropItemMasters =>
        drop_items.FindAll(drop => drop.drop_type is not ((int)DropItem.DropType.UNIT_SPECIAL or (int)DropItem.DropType.WEAPON_SPECIAL));

    /// <summary>The tower asks for an entry item, whatever its kind.</summary>
    public bool IsYomotu => !string.IsNullOrEmpty(required_item_code);

    public bool IsEventTower => kind == (int)KINDS.TOWER;

    /// <summary>The latest time for a tower that is never reset.</summary>
    public DateTime nextResetAt
    {
        get
        {
            if (!reset_flg)
                return DateTime.MaxValue;
            var now = App.Now;
            if (field == DateTime.MaxValue || field <= now)
                field = GameDay.NextWeeklyReset(
                    now,
                    (DayOfWeek)GameInfoVO.TOWER_RESET,
                    App.core.gameInfoVO.date_time_string_to_reset_day.ToDateTime(default)
                );
            return field;
        }
    } = DateTime.MaxValue;

    /// <summary>Who may climb today; none when no group has its day.</summary>
    public TowerGroupMasterVO? currentTowerGroupMaster =>
        TowerRotation.DayOf(App.Now, App.core.gameInfoVO.tower_group_rotation_beginning_at_as_date_time, groups.Count) is { } today
            ? groups.Find(group => group.day == today)
            : null;

    public string bannerPath => $"{AssetBundlePaths.tower_list_path}list_{code}";

    public TowerStepMasterVO GetLastStep() => GetLastFloorStep(floors.Count - 1);

    public int GetLastStepPosition() => GetLastStep().position;

    /// <summary>0 when the last floor has extra steps alone.</summary>
    public int GetLastStepPositionExceptEx() => floors[^1].steps.FindLast(step => !step.extra_flg)?.position ?? 0;

    /// <param name="index">The floor, from 0.</param>
    public TowerStepMasterVO GetLastFloorStep(int index) => floors[index].steps[^1];
}
