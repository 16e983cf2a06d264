using System.Numerics;

namespace Orvane.Tools;

/// <summary>A sheet of samples: code fills copies of the template's hidden cell.</summary>
public abstract class SampleSheet : Component
{
    [Bound]
    private Node _cell = null!;

    /// <summary>A copy of the cell, its middle at that distance from the upper left corner.</summary>
    protected Node AddCell(float left, float top)
    {
        var cell = _cell.Copy(_cell.Parent);
        cell.Anchors = (new(0, 1), new(0, 1));
        cell.Position = new Vector2(left, -top);
        cell.Active = true;
        return cell;
    }

    protected static void Write(Node cell, string label, string text) => cell.Find(label)!.Get<Label>()!.Text = text;

    protected void Draw(Node cell, string image, string picture) => cell.Find(image)!.Get<Image>()!.Picture = Stage.Assets.Picture(picture);

    protected Figure Play(Node cell, string figure, string sheet, string clip)
    {
        var shown = cell.Find(figure)!.Get<Figure>()!;
        shown.Sheet = Stage.Assets.Figure(sheet);
        shown.Play(clip, loop: true);
        return shown;
    }
}
