using Orvane.Core;
using Orvane.Util;

namespace Scenes.Shared;

/// <summary>What an alliance's row shows of it: a figure, a picture, or an object of its own. It stands on the origin.</summary>
public sealed class ClanImage : Component
{
    /// <param name="path">The name of a package.</param>
    /// <param name="size">How large a picture or an object becomes.</param>
    /// <param name="figureScale">How large a figure becomes.</param>
    public void Show(string path, float size, float figureScale)
    {
        if (shown == path)
            return;
        shown = path;
        Node.ClearChildren();
        this.WhenLoaded<object>(path, asset =>
        {
            switch (asset)
            {
                case FigureSheet sheet:
                    ChipController.Create(sheet, Node, figureScale);
                    break;
                case Picture picture:
                    new Node("Picture", Node) { Size = new(size), Pivot = new(0.5f, 0) }
                        .Add<Image>()
                        .Picture = picture;
                    break;
                case Template template:
                    var whole = template.Create(Node);
                    whole.Scale = new(size / whole.Width);
                    break;
            }
        });
    }

    private string shown = "";
}
