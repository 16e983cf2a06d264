namespace Orvane.VO;

public class GachaResultVO
{
    public List<GachaResultRewardVO> items;
    public List<GachaResultRewardVO> stopper_items;
    public List<GachaResultRewardVO> stamp_card_items;
    public GachaStampCardVO gacha_stamp_card;
}
