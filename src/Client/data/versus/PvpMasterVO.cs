using Orvane.Core.AssetBundle;

namespace Orvane.VO;

/// <summary>The versus battles of an event section. What a battle gives depends on how strong the opponent was.</summary>
public class PvpMasterVO : TerminableVO
{
    public string code;
    public string event_section_code;
    public string image_name;
    public int limit_cost;
    public string hight_win_reward_code;
    public string hight_lose_reward_code;
    public string middle_win_reward_code;
    public string middle_lose_reward_code;
    public string low_win_reward_code;
    public string low_lose_reward_code;
    public string defense_reward_code;
    public List<string> _bgPathes;

    public bool isOpen => IsAvailable();

    /// <summary>The arena's, which belongs to no event.</summary>
    public static PvpMasterVO? OpenSeason =>
        MasterVO.Instance.pvp_masters.Find(static row => row.isOpen && string.IsNullOrEmpty(row.event_section_code));

    /// <summary>The background of the battles.</summary>
    public List<string> bgPathes => _bgPathes = [AssetBundlePaths.bg_path + image_name];

    public EventSectionMasterVO? section_master => MasterVO.Instance.event_section_masters.Find(row => row.code == event_section_code);

    public EventMasterVO? event_master => section_master?.event_master;

    public string event_code => event_master?.code ?? "";

    public List<PvpRewardMasterVO> reward_masters => MasterVO.Instance.pvp_reward_masters.FindAll(row => row.pvp_code == code);

    /// <summary>The rewards of attacks that are set; that of a defence is not among them.</summary>
    public List<string> dropRewardCodes =>
        field ??= [
            .. new[]
            {
                hight_win_reward_code,
                hight_lose_reward_code,
                middle_win_reward_code,
                middle_lose_reward_code,
                low_win_reward_code,
                low_lose_reward_code,
            }.Where(reward => !string.IsNullOrEmpty(reward)),
        ];

    public List<DropItem> dropItems =>
        field ??= [
            .. dropRewardCodes
                .Select(reward => MasterVO.Instance.RewardMasterDic.Find(reward))
                .OfType<RewardMasterVO>()
                .SelectMany(reward => reward.dropItems),
        ];
}
