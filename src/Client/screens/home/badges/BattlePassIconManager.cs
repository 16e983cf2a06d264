using Orvane.VO;

namespace Scenes.Home;

/// <summary>A pass's button with the number of rewards that wait on its track.</summary>
public sealed class BattlePassIconManager : Component
{
    /// <param name="pass">None when no season runs.</param>
    public void UpdateBadge(BattlePassVO? pass)
    {
        int waiting = pass?.unrecivedRewardsNum ?? 0;
        _balloon.Active = waiting != 0;
        _numText.Text = waiting >= mostShown ? "99+" : waiting.ToString();
    }

    private const int mostShown = 100;

    [Bound]
    private Node _balloon = null!;

    [Bound]
    private Label _numText = null!;
}
