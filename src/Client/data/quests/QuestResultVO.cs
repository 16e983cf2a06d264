namespace Orvane.VO;

public class QuestResultVO
{
    public QuestVO quest;
    public AreaVO area;
    public List<RewardItemVO> rewards;
    public RewardItemVO first_mission_reward;
    public RewardItemVO second_mission_reward;
    public RewardItemVO third_mission_reward;
}
