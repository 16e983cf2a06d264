namespace Orvane.VO;

/// <summary>One task on the player's card. Its proxy reads the times; the zero time means: not yet.</summary>
public class BingoCellVO
{
    public string bingo_cell_code;
    public int row;
    public int column;
    public DateTime completed_at;
    public DateTime seen_at;
    public int count;

    public BingoCellMasterVO? master =>
        field ??= MasterVO
            .Instance.BingoMasterDic.Values.SelectMany(card => card.cells)
            .FirstOrDefault(cell => cell.code == bingo_cell_code);

    public bool IsCompleted() => completed_at != default;

    public bool IsSeen() => seen_at != default;
}
