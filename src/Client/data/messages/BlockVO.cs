namespace Orvane.VO;

public class BlockVO
{
    public int sender_id;
    public int recipient_id;
}
