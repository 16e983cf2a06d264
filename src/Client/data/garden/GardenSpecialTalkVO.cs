namespace Orvane.VO;

/// <summary>A special talk that the player has heard. Its proxy reads the time.</summary>
public class GardenSpecialTalkVO
{
    public string garden_special_talk_code;
    public string garden_special_talk_reward_code;
    public DateTime play_at;
    public string garden_special_talk_title;

    public GardenSpecialTalkMasterVO master => field ??= MasterVO.Instance.GardenSpecialTalkMasterDic[garden_special_talk_code];
}
