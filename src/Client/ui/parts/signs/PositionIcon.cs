/*
 * Shows a party position as a picture and a Japanese label, skipping the work when the position
 * has not changed. The lookup behind it is shared with the icon that shows a fighter's foremost
 * place.
 */
using Orvane.Core;
using Orvane.VO;

namespace Scenes.Shared.Icon;

/// <summary>A place in the party: front, middle, rear or any.</summary>
public sealed class PositionIcon : Component
{
    public void SetIcon(int position)
    {
        // The field starts at 0, so a first call with 0 changes nothing.
        if (position == this.position)
            return;
        this.position = position;
        // The pattern fails on null, so an unknown position keeps the previous picture and label.
        if (Find(position) is not var (picture, label))
            return;
        _image.Picture = picture;
        _labelText.Write(label);
    }

    [Bound]
    private Image _image = null!;

    [Bound(Optional = true)]
    private Label? _labelText;

    private int position;

    internal static (Picture Picture, string Label)? Find(int position)
    {
        var assets = App.uiAssets;
        return (UnitMasterVO.POSITION_TYPE)position switch
        {
            UnitMasterVO.POSITION_TYPE.FRONT => (assets.frontIcon, "前衛"),
            UnitMasterVO.POSITION_TYPE.MIDDLE => (assets.middleIcon, "中衛"),
            UnitMasterVO.POSITION_TYPE.REAR => (assets.rearIcon, "後衛"),
            UnitMasterVO.POSITION_TYPE.MIX => (assets.mixPossIcon, "フリー"),
            _ => null,
        };
    }
}
