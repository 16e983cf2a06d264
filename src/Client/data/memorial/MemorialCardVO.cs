namespace Orvane.VO;

public class MemorialCardVO
{
    public int id;
    public string memorial_card_code;
    public bool favorited;
    public int count;
    public string rarity;
}
