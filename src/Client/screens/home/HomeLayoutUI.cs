/*
 * Places one decoration by its master row: name, offset and scale are set at once, while the size
 * is the picture's own and so waits until that has loaded. Only then is the image's node switched
 * on.
 */
using Orvane.Core;
using Orvane.VO;

namespace Scenes.Home;

/// <summary>One of the things that the season hangs up at home.</summary>
public sealed class HomeLayoutUI : Component
{
    public void Initialize(HomeLayoutGraphicMasterVO graphicMasterVO)
    {
        Node.Name = graphicMasterVO.code;
        Node.Position = new(graphicMasterVO.offset_x, graphicMasterVO.offset_y);
        Node.Scale = new(graphicMasterVO.scale_x, graphicMasterVO.scale_y);
        _layoutImage.WhenLoaded<Picture>(graphicMasterVO.LayoutGraphicPath, Show);
    }

    [Bound]
    private Image _layoutImage = null!;

    private void Show(Picture picture)
    {
        Node.Size = picture.Size;
        _layoutImage.Picture = picture;
        _layoutImage.Node.Active = true;
    }
}
