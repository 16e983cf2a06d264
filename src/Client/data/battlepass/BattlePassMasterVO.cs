using Orvane.Core.AssetBundle;
using Rules.Protocol;

namespace Orvane.VO;

/// <summary>A season's pass: levels with rewards, on a free track and on one that is sold.</summary>
public class BattlePassMasterVO : TerminableVO
{
    public static readonly int NormalTutorialPage = 3;
    public static readonly int LimitedTutorialPage = 2;

    public string code;
    public int kind;

    /// <summary>What must be bought for the second track.</summary>
    public string payment_shop_code;
    public string exchange_code;

    /// <summary>For each level.</summary>
    public int required_exp;
    public string exp_item_code;
    public string name;

    /// <summary>The name of the track that is sold.</summary>
    public string premium_name;

    public enum Kinds
    {
        Normal = (int)BattlePassKind.Normal,
        Limited = (int)BattlePassKind.Limited,
    }

    /// <summary>Empty between two seasons.</summary>
    public static string CurrentBattlePassCode => CurrentBattlePassMaster((int)Kinds.Normal)?.code ?? "";

    public static string CurrentLimitedBattlePassCode => CurrentBattlePassMaster((int)Kinds.Limited)?.code ?? "";

    public static List<string> GetNormalTutorialImagePaths =>
        [.. Enumerable.Range(1, NormalTutorialPage).Select(GetNormalTutorialImagePath)];

    public static List<string> GetLimitedTutorialImagePaths =>
        [.. Enumerable.Range(1, LimitedTutorialPage).Select(GetLimitedTutorialImagePath)];

    public ItemMasterVO ExpItemMaster => MasterVO.Instance.ItemMasterDic[exp_item_code];

    public string normalBannerPath => $"{AssetBundlePaths.battle_pass_path}{code}_normal";

    public string premiumBannerPath => $"{AssetBundlePaths.battle_pass_path}{code}_payment";

    public int MaxLv => MasterVO.Instance.battle_pass_reward_masters.Where(row => row.battle_pass_code == code).Max(row => row.level);

    public static BattlePassMasterVO? CurrentBattlePassMaster(int kind) =>
        MasterVO.Instance.battle_pass_masters.Find(row => row.kind == kind && row.IsAvailable());

    /// <param name="page">From 1.</param>
    public static string GetNormalTutorialImagePath(int page) => $"{AssetBundlePaths.BattlePassNormalTutorialPath}{page:d2}";

    /// <param name="page">From 1.</param>
    public static string GetLimitedTutorialImagePath(int page) => $"{AssetBundlePaths.BattlePassLimitedTutorialPath}{page:d2}";
}
