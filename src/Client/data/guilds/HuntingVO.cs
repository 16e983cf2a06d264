using Rules.Protocol;

namespace Orvane.VO;

/// <summary>How far the guild's hunt has come.</summary>
public class HuntingVO
{
    public string hunting_code;
    public int status;

    /// <summary>The supplies brought so far.</summary>
    public int item_num;

    /// <summary>How much of what the player has just offered was needed.</summary>
    public int taken_num;
    public int enemy_hp;
    public int enemy_barrier_hp;
    public List<HuntingMessageVO> messages = [];

    /// <summary>The units that have fought today and rest.</summary>
    public List<HuntingUnitVO> units = [];

    /// <summary>When the guild may hunt again; the earliest time when it may now. The proxy reads it from beside the hunt.</summary>
    public DateTime next_huntable_at = DateTime.MinValue;

    public HuntingMasterVO masterVO => MasterVO.Instance.HuntingMasterDic[hunting_code];

    public bool inCoolTime => next_huntable_at != DateTime.MinValue;

    public bool isIncludeUsedUnit(List<int> unitIds) => units.Exists(used => unitIds.Contains(used.unit_id));

    public bool isUsedUnit(int unitId) => units.Exists(used => used.unit_id == unitId);

    /// <summary>The hunt as it stands when a phase is over.</summary>
    /// <param name="status">The phase that has ended.</param>
    public static HuntingVO CreateFinishedHuntingVO(string huntingCode, int status, List<HuntingMessageVO> messages)
    {
        var hunting = new HuntingVO
        {
            hunting_code = huntingCode,
            status = status,
            messages = [.. messages],
        };
        if (status is (int)STATUS.SUPPLYING or (int)STATUS.HUNTING)
            hunting.item_num = hunting.masterVO.required_item_num;
        if (status == (int)STATUS.SUPPLYING)
        {
            var enemy = hunting.masterVO.enemy_unit_master;
            hunting.enemy_hp = enemy.max_hp;
            hunting.enemy_barrier_hp = enemy.attribute_barrier_hp;
        }
        return hunting;
    }

    public enum STATUS
    {
        SUPPLYING = (int)HuntStatus.Supplying,
        HUNTING = (int)HuntStatus.Hunting,
        HUNTED = (int)HuntStatus.Hunted,
    }
}
