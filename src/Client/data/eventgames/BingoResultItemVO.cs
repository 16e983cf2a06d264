namespace Orvane.VO;

/// <summary>A reward that a completed line or card has just given.</summary>
public class BingoResultItemVO
{
    public string item_code;
    public int amount;
    public bool all_completed_reward;

    public ItemMasterVO itemMaster => MasterVO.Instance.ItemMasterDic[item_code];
}
