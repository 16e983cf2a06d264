namespace Orvane.VO;

public class BingoCellVO
{
    public string bingo_cell_code;
    public int row;
    public int column;
    public DateTime completed_at;
    public DateTime seen_at;
    public int count;
}
