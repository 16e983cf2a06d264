namespace Orvane.VO;

/// <summary>What a grade of affection gives a unit.</summary>
public class UnitGradeAttributeMasterVO : StatusVO
{
    public string group_code;
    public int level;
    public int power;
    public int discounted_cost;
    public string passive_ability_code;
    public List<UnitGradeRewardItemMasterVO> reward_item_masters;

    /// <summary>The grades at which burst breaks happen: entry 1 is the first break.</summary>
    public static readonly int[] BREAK_LEVELS = [0, 5, 10, 25, 30];

    /// <summary>The names of the first to the fourth break.</summary>
    public static readonly string[] BREAK_TEXTS = ["バーストブレイク", "ダブルブレイク", "トリプルブレイク", "クアッドブレイク"];

    /// <summary>This grade brings another passive than the one before.</summary>
    public bool isPassiveLvUp =>
        MasterVO.Instance.UnitGradeAttributeMasterDic[group_code].TryGetValue(level - 1, out var previous)
        && (previous.passive_ability_code ?? "") != (passive_ability_code ?? "");

    public bool isRewardItem => reward_item_masters is { Count: > 0 };

    public bool haveMemoryIllustration => isRewardItem && reward_item_masters.Exists(reward => reward.isMemoryIllustration);

    /// <summary>The illustration is that of a burst break.</summary>
    public bool isBBMemoryIllustration => isRewardItem && reward_item_masters.Exists(reward => reward.isBBMemoryIllustration);

    public MemoryMasterVO? GetMemoryMaster =>
        isRewardItem ? reward_item_masters.Find(reward => reward.isMemoryIllustration)?.GetMemoryMaster : null;

    public bool isSelectGrade(string code, int grade) => group_code == code && level == grade;
}
