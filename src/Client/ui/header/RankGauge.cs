using Orvane.VO;

namespace Orvane.SceneController;

/// <summary>The player's rank and how far the next one is.</summary>
public sealed class RankGauge : Component
{
    /// <param name="exp">What was gathered since this rank began; more than the next one takes, until that is celebrated.</param>
    public void Show(int rank, int exp)
    {
        int next = PlayerRankMasterVO.NextRankExp(rank);
        bool canRise = rank < PlayerRankMasterVO.MaximumRank;
        _rankText.Text = $"{rank}";
        _leftLabel.Node.Active = canRise;
        _leftText.Text = canRise ? $"{Math.Max(0, next - exp):#,0}" : "Max";
        _fill.Fill = next == 0 ? 0 : (float)exp / next;
    }

    [Bound]
    private Label _rankText = null!;

    [Bound]
    private Label _leftLabel = null!;

    [Bound]
    private Label _leftText = null!;

    [Bound]
    private Image _fill = null!;
}
