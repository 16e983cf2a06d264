using System.Numerics;
using Orvane.Core;
using Orvane.UI;

namespace Scenes.Shop;

/// <summary>One of a few tabs. The chosen one bears its mark and comes forward, as far as its template lets it.</summary>
public sealed class ShopTabButton : MyButton
{
    public bool isOn => Check.Active;

    public void SetIsOn(bool isOn)
    {
        SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.SELECT);
        Check.Active = isOn;
        slide?.Finish();
        slide = Tween.Place(Bg, isOn ? _slide * Node.Scale.X * Node.Scale.X : Vector2.Zero, slideSeconds).Start();
    }

    /// <param name="isBuy">On the selling side it looks otherwise.</param>
    public void Iniailize(bool isBuy)
    {
        if (isBuy)
            return;
        Paint(Bg, _sellPicture);
        Paint(Check, _sellCheckPicture);
    }

    private const float slideSeconds = 0.1f;

    [Bound]
    private Vector2 _slide = new(25, 0);

    [Bound(Optional = true)]
    private Picture? _sellPicture,
        _sellCheckPicture;

    [Bound]
    private Colour _sellColor = Colour.White;

    private Tween? slide;

    private Node Bg => Node.Find("Bg")!;

    private Node Check => Node.Find("check")!;

    private void Paint(Node part, Picture? picture)
    {
        var image = part.Get<Image>();
        if (image == null)
            return;
        if (picture is not null)
            image.Picture = picture;
        image.Colour = _sellColor;
    }
}
