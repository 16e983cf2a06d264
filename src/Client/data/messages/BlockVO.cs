namespace Orvane.VO;

/// <summary>One player who does not want to hear from another.</summary>
public class BlockVO
{
    public int sender_id;
    public int recipient_id;
}
