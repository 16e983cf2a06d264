using System.Numerics;
using Orvane.SceneController;

namespace Orvane.Tools;

/// <summary>A desk on which samples lay out parts in rows, each with its name below.</summary>
public sealed class PartSheet : Component
{
    public static PartSheet Open(Stage stage)
    {
        SampleGame.LogIn();
        return stage.Assets.Template("templates/samples/parts/PartSheet").Create<PartSheet>();
    }

    /// <summary>A part from the template of its class.</summary>
    public T Add<T>(string word = "", float scale = 1)
        where T : Component
    {
        var part = Dialogs.New<T>(_page);
        Place(part.Node, word, scale);
        return part;
    }

    /// <summary>A part from a template that serves several classes.</summary>
    public Node Add(string template, string word = "", float scale = 1)
    {
        var part = Stage.Assets.Template("templates/" + template).Create(_page);
        Place(part, word, scale);
        return part;
    }

    /// <summary>The next part stands at the beginning of a new row.</summary>
    public void NextRow()
    {
        corner = new(margin, corner.Y + rowHeight + gap);
        rowHeight = 0;
    }

    public void Clear()
    {
        _page.ClearChildren();
        corner = new(margin, margin);
        rowHeight = 0;
    }

    private const float margin = 20;
    private const float gap = 16;
    private const float wordHeight = 26;

    [Bound(Below = true)]
    private Node _page = null!;

    [Bound(Below = true)]
    private Node _partWord = null!;

    /// <summary>The upper left corner of the next part.</summary>
    private Vector2 corner = new(margin, margin);

    private float rowHeight;

    private void Place(Node part, string word, float scale)
    {
        var size = part.Size * scale;
        if (corner.X + size.X > _page.Width - margin && corner.X > margin)
            NextRow();
        PutAt(part, size, corner.Y);
        part.Scale = new(scale);
        if (word.Length > 0)
        {
            var label = _partWord.Copy(_page);
            label.Active = true;
            label.Get<Label>()!.Text = word;
            PutAt(label, new(size.X, 14), corner.Y + size.Y + 10);
        }
        corner.X += size.X + gap;
        rowHeight = Math.Max(rowHeight, size.Y + (word.Length > 0 ? wordHeight : 0));
    }

    private void PutAt(Node node, Vector2 size, float top)
    {
        node.Pivot = new(0.5f);
        node.Anchors = (new(0, 1), new(0, 1));
        node.Position = new(corner.X + size.X / 2, -top - size.Y / 2);
    }
}
