namespace Orvane.Battle.UI;

/// <summary>An effect that plays once and hides itself, ready to be used again.</summary>
public sealed class PassingEffect : Component
{
    /// <summary>Keeps it from now on where it is to somebody who may walk away.</summary>
    public void GoAlong(Node bearer)
    {
        this.bearer = bearer;
        offset = Node.Position - Node.Parent!.FromStage(bearer.StagePosition);
    }

    /// <param name="sheet">The effect's drawings.</param>
    /// <param name="at">Its middle, as seen from the parent's pivot.</param>
    /// <param name="size">1 for small, 1.4 for medium, 2.2 for large targets.</param>
    /// <param name="clip">Missiles have one of their own, in the figure of who sends them.</param>
    public void Play(FigureSheet sheet, System.Numerics.Vector2 at, float size, string clip = "anime_1")
    {
        bearer = null;
        Node.Position = at;
        Node.Scale = new(size);
        _drawing.Sheet = sheet;
        _drawing.Play(clip, ended: hide ??= Hide);
    }

    protected override void OnLateUpdate()
    {
        if (bearer != null)
            Node.Position = Node.Parent!.FromStage(bearer.StagePosition) + offset;
    }

    [Bound]
    private Figure _drawing = null!;

    private Action? hide;
    private Node? bearer;
    private System.Numerics.Vector2 offset;

    private void Hide() => Node.Active = false;
}
