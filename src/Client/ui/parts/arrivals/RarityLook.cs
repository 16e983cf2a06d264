using Orvane.Core;

namespace Scenes.GachaResult;

/// <summary>How a book looks out of which something comes. There are four kinds: the two rarest share theirs, so that the last surprise is kept.</summary>
internal sealed record RarityLook(Picture Book, Picture Tear, Picture Seal, Picture Sky, Picture Cover)
{
    /// <summary>An unknown rarity looks common.</summary>
    public static RarityLook Of(int rarity)
    {
        var assets = App.uiAssets;
        return rarity switch
        {
            2 => new(
                assets.gachaResult_BgFrameBottom_R,
                assets.gachaResult_BgFrameUp_R,
                assets.gachaResult_Icons_R,
                assets.gachaResult_Bg_R,
                assets.gachaResult_RarityIcon_R
            ),
            3 => new(
                assets.gachaResult_BgFrameBottom_SR,
                assets.gachaResult_BgFrameUp_SR,
                assets.gachaResult_Icons_SR,
                assets.gachaResult_Bg_SR,
                assets.gachaResult_RarityIcon_SR
            ),
            4 or 5 => new(
                assets.gachaResult_BgFrameBottom_SSR,
                assets.gachaResult_BgFrameUp_SSR,
                assets.gachaResult_Icons_SSR,
                assets.gachaResult_Bg_SSR,
                assets.gachaResult_RarityIcon_SSR
            ),
            _ => new(
                assets.gachaResult_BgFrameBottom_N,
                assets.gachaResult_BgFrameUp_N,
                assets.gachaResult_Icons_N,
                assets.gachaResult_Bg_N,
                assets.gachaResult_RarityIcon_N
            ),
        };
    }
}
