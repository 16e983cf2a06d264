/*
 * Describes one bounty, its reward and its targets, and gathers the three numbered code and count
 * pairs into one list. BountyVO looks it up by code and keeps its progress counts in the same
 * order.
 */
using Rules.Protocol;

namespace Orvane.VO;

/// <summary>A request with up to three targets.</summary>
public class BountyMasterVO
{
    public const int REFLESH_HOUR = 4;
    public const DayOfWeek REFLESH_WEEK = DayOfWeek.Sunday;

    public string code;
    public int category;
    public string reward_item_code;
    public int reward_item_count;
    public int first_rank;
    public int last_rank;
    /// <summary>
    /// The list is built from these six fields once and kept, so set them before bountyKindDatas is
    /// first read.
    /// </summary>
    public string first_kind_code;
    public string second_kind_code;
    public string third_kind_code;
    public int first_kind_count;
    public int second_kind_count;
    public int third_kind_count;

    public enum CATEGORY
    {
        ENEMY = (int)BountyCategory.Enemies,
        RAID = (int)BountyCategory.RaidEnemies,
        SHOW_SKILL = (int)BountyCategory.Skills,
    }

    /// <summary>Always three, also where a code is empty.</summary>
    public List<BountyKindData> bountyKindDatas =>
        field ??= [
            new BountyKindData(first_kind_code, first_kind_count),
            new BountyKindData(second_kind_code, second_kind_count),
            new BountyKindData(third_kind_code, third_kind_count),
        ];
}
