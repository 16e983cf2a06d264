/*
 * Plain record that ties a player's count to a gacha and its stamp card by their codes.
 */
namespace Orvane.VO;

public class GachaStampCardVO
{
    public int player_id;
    public string gacha_stamp_card_code;
    public string gacha_code;
    public int gacha_count;
}
