namespace Scenes.Book;

/// <summary>Takes all rewards that wait in one part of the book. The seal on its tab calls for it.</summary>
public sealed class BookRewardBox : Component
{
    public void Show(int count)
    {
        Node.Active = _badge.Active = count > 0;
        _rewardNumText.Text = $"×{count}";
        _badgeText.Text = $"{count}";
    }

    [Bound]
    private Label _rewardNumText = null!;

    [Bound]
    private Node _badge = null!;

    [Bound]
    private Label _badgeText = null!;
}
