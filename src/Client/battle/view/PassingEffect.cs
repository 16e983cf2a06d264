namespace Orvane.Battle.UI;

/// <summary>An effect that plays once and hides itself, ready to be used again.</summary>
public sealed class PassingEffect : Component
{
    /// <param name="sheet">The effect's drawings.</param>
    /// <param name="at">Its middle, as seen from the parent's pivot.</param>
    /// <param name="size">1 for small, 1.4 for medium, 2.2 for large targets.</param>
    /// <param name="clip">Missiles have one of their own, in the figure of who sends them.</param>
    public void Play(FigureSheet sheet, System.Numerics.Vector2 at, float size, string clip = "anime_1")
    {
        Node.Position = at;
        Node.Scale = new(size);
        _drawing.Sheet = sheet;
        _drawing.Play(clip, ended: hide ??= Hide);
    }

    [Bound(Below = true)]
    private Figure _drawing = null!;

    private Action? hide;

    private void Hide() => Node.Active = false;
}
