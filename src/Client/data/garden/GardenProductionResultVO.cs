namespace Orvane.VO;

public class GardenProductionResultVO
{
    public int kind;
    public int num;
    public ItemVO itemVO;
}
