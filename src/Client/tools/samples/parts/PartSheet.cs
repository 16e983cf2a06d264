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
        Add(part.Node, word, scale);
        return part;
    }

    /// <summary>A part from a template that serves several classes.</summary>
    public Node Add(string template, string word = "", float scale = 1)
    {
        var part = Stage.Assets.Template("templates/" + template).Create(_page);
        Add(part, word, scale);
        return part;
    }

    /// <summary>The next part stands at the beginning of a new row.</summary>
    public void NextRow() => rows.Add([]);

    public void Clear()
    {
        _page.ClearChildren();
        rows.Clear();
        NextRow();
    }

    /// <summary>Only now the parts are filled and have their size.</summary>
    protected override void OnLateUpdate()
    {
        if (isArranged)
            return;
        isArranged = true;
        var corner = new Vector2(margin, margin);
        foreach (var row in rows)
        {
            float height = 0;
            foreach (var part in row)
            {
                var size = part.Node.Size * part.Node.Scale;
                if (corner.X + size.X > _page.Width - margin && corner.X > margin)
                {
                    corner = new(margin, corner.Y + height + gap);
                    height = 0;
                }
                Place(part, size, corner);
                corner.X += size.X + gap;
                height = Math.Max(height, size.Y + (part.Word.Length > 0 ? wordHeight : 0));
            }
            corner = new(margin, corner.Y + height + gap);
        }
    }

    private const float margin = 20;
    private const float gap = 16;
    private const float wordHeight = 22;

    [Bound]
    private Node _page = null!;

    [Bound]
    private Node _partWord = null!;

    private readonly List<List<Part>> rows =
    [
        [],
    ];
    private bool isArranged;

    private void Add(Node part, string word, float scale)
    {
        part.Scale = new(scale);
        rows[^1].Add(new(part, word));
        isArranged = false;
    }

    private void Place(Part part, Vector2 size, Vector2 corner)
    {
        PutAt(part.Node, corner + size / 2);
        if (part.Word.Length == 0)
            return;
        var label = _partWord.Copy(_page);
        label.Active = true;
        label.Get<Label>()!.Text = part.Word;
        label.Width = size.X + gap - 2;
        PutAt(label, new(corner.X + size.X / 2, corner.Y + size.Y + wordHeight - 7));
    }

    /// <param name="middle">Down and to the right from the page's upper left corner.</param>
    private static void PutAt(Node node, Vector2 middle)
    {
        node.Pivot = new(0.5f);
        node.Anchors = (new(0, 1), new(0, 1));
        node.Position = middle with { Y = -middle.Y };
    }

    private sealed record Part(Node Node, string Word);
}
