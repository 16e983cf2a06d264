namespace Orvane.VO;

public class BingoVO
{
    public string bingo_code;
    public List<BingoCellVO> cells;
    public bool notifyNextBadge;
}
