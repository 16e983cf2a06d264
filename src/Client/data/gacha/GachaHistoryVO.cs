namespace Orvane.VO;

public class GachaHistoryVO
{
    public string picked_at;
    public List<GachaHistoryItemVO> items;
}
