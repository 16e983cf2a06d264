namespace Orvane.VO;

/// <summary>What a battle or a story changed in its quest.</summary>
public class QuestResultVO
{
    public QuestVO quest;
    public AreaVO area;
    public List<RewardItemVO> rewards;
    public RewardItemVO first_mission_reward;
    public RewardItemVO second_mission_reward;
    public RewardItemVO third_mission_reward;

    public QuestMasterVO questMaster => field ??= MasterVO.Instance.QuestMasterDic[quest.quest_code];
}
