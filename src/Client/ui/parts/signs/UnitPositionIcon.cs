/*
 * Shows the first place, counted from front to rear, that a fighter's master record allows: with
 * middle and rear allowed, middle is drawn. If none is, the icon stays as it was.
 */
using Orvane.VO;

namespace Scenes.Shared.Icon;

/// <summary>Where a fighter may stand: the foremost place that is allowed.</summary>
public sealed class UnitPositionIcon : Component
{
    public void Set(UnitMasterVO unitMasterVO)
    {
        var allowed = unitMasterVO.ableToSetPosList;
        for (var position = UnitMasterVO.POSITION_TYPE.FRONT; position <= UnitMasterVO.POSITION_TYPE.REAR; position++)
            if (allowed.Contains(position))
            {
                // Throws if the position icon's table lacks a place within the loop's range.
                var (picture, label) = PositionIcon.Find((int)position)!.Value;
                Set(picture, label);
                return;
            }
    }

    public void Set(Picture iconTexture, string text)
    {
        _image.Draw(iconTexture);
        _text.Write(text);
    }

    [Bound(Optional = true)]
    private Image? _image;

    [Bound(Optional = true)]
    private Label? _text;
}
