using System.Numerics;

namespace Orvane.UI;

/// <summary>One cell of a list. It shows other records as the list scrolls.</summary>
public abstract class TableViewCell<T> : ViewController
{
    /// <summary>Which record the cell shows.</summary>
    public int DataIndex { get; set; }

    /// <summary>Fills the cell from its record.</summary>
    public virtual void UpdateContent(T itemData) { }

    public virtual void Dispose() { }

    public float Height
    {
        get => Node.Height;
        set => Node.Height = value;
    }

    public float Width
    {
        get => Node.Width;
        set => Node.Width = value;
    }

    // An edge inside the content. Setting it moves the cell, whose other coordinate becomes that of the pivot.

    public Vector2 Top
    {
        get => Node.Position + new Vector2(0, Node.Rect.Top);
        set => Node.Position = value - new Vector2(0, Node.Rect.Top);
    }

    public Vector2 Bottom
    {
        get => Node.Position + new Vector2(0, Node.Rect.Bottom);
        set => Node.Position = value - new Vector2(0, Node.Rect.Bottom);
    }

    public Vector2 Left
    {
        get => Node.Position + new Vector2(Node.Rect.Left, 0);
        set => Node.Position = value - new Vector2(Node.Rect.Left, 0);
    }

    public Vector2 Right
    {
        get => Node.Position + new Vector2(Node.Rect.Right, 0);
        set => Node.Position = value - new Vector2(Node.Rect.Right, 0);
    }

    // The same on the stage.

    public Vector2 WorldTop => Node.ToStage(new(0, Node.Rect.Top));

    public Vector2 WorldBottom => Node.ToStage(new(0, Node.Rect.Bottom));

    public Vector2 WorldLeft => Node.ToStage(new(Node.Rect.Left, 0));

    public Vector2 WorldRight => Node.ToStage(new(Node.Rect.Right, 0));

    public Vector2 WorldCenter => Node.ToStage(Node.Rect.Centre);
}
