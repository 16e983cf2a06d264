namespace Orvane.VO;

/// <summary>What a draw gave.</summary>
public class GachaResultVO
{
    public List<GachaResultRewardVO> items = [];
    public List<GachaResultRewardVO> stopper_items;
    public List<GachaResultRewardVO> stamp_card_items;
    public GachaStampCardVO gacha_stamp_card;

    /// <summary>A guaranteed reward came with the draw.</summary>
    public bool haveStopperItem => stopper_items is { Count: > 0 };
}
