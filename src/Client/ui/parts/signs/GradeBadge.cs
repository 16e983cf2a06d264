namespace Scenes.Shared.Icon;

/// <summary>The ribbon of a class of the score attack.</summary>
public sealed class GradeBadge : Component
{
    /// <param name="grade">Who has none yet wears that of the first.</param>
    public void Show(int grade)
    {
        int shown = Math.Clamp(grade, 1, _ribbons.Count);
        Get<Image>()!.Picture = _ribbons[shown - 1];
        _gradeNumber.Text = $"{shown}";
    }

    [Bound]
    private Label _gradeNumber = null!;

    /// <summary>The lowest first.</summary>
    [Bound]
    private List<Picture> _ribbons = [];
}
