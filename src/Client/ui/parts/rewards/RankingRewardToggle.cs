using Orvane.Util;

namespace Scenes.Common;

/// <summary>Dresses a tab for its place in the row. No tab wears it: today's look alike wherever they stand.</summary>
public sealed class RankingRewardToggle : Component
{
    public void SetImageToLeftToggle() => Dress(_leftBaseImage, _leftSelectImage);

    /// <summary>For a tab between two others.</summary>
    public void SetImageToSenterToggle() => Dress(_senterBaseImage, _senterSelectImage);

    /// <summary>For a tab that stands alone.</summary>
    public void SetImageToNormalToggle() => Dress(_normalBaseImage, _normalSelectImage);

    /// <summary>Tells what the layout has forgotten.</summary>
    protected override void OnStarted()
    {
        Check(_leftBaseImage is not null, "左端画像");
        Check(_senterBaseImage is not null, "中間画像");
        Check(_leftSelectImage is not null, "左端選択中画像");
        Check(_senterSelectImage is not null, "中間選択中画像");
        Check(_toggleBG != null, "画像変更を行う土台画像");
        Check(_toggleSelectBG != null, "画像変更を行う選択中画像");
    }

    [Bound(Optional = true)]
    private Picture? _leftBaseImage,
        _senterBaseImage,
        _normalBaseImage,
        _leftSelectImage,
        _senterSelectImage,
        _normalSelectImage;

    /// <summary>The tab, and what lies over it while it is chosen.</summary>
    [Bound(Optional = true)]
    private Image? _toggleBG,
        _toggleSelectBG;

    private void Dress(Picture? tab, Picture? chosen)
    {
        if (_toggleBG != null && tab is not null)
            _toggleBG.Picture = tab;
        if (_toggleSelectBG != null && chosen is not null)
            _toggleSelectBG.Picture = chosen;
    }

    private static void Check(bool isThere, string what)
    {
        if (!isThere)
            Utils.LogError(what + "がアタッチされていません");
    }
}
