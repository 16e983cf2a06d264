namespace Orvane.VO;

/// <summary>What one stamp of a stamp card gives. The rows of a card share its code.</summary>
public class GachaStampCardMasterVO : TerminableVO
{
    public string code;

    /// <summary>A full card is followed by the next; this is its number, from 1.</summary>
    public int stamp_card_count;

    /// <summary>The stamp's place on its card, from 1.</summary>
    public int stamp_count;
    public string item_code;
    public string unit_code;
    public int amount;
}
