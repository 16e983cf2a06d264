using Orvane.VO;

namespace Orvane.SceneController;

/// <summary>The rules of a term of the contest of few words.</summary>
public sealed class SpScoreAttackHelpDialog : DialogBase
{
    /// <param name="spScoreAttackCode">The term.</param>
    public void Initialize(string? spScoreAttackCode)
    {
        _infoText.Text = MasterVO.Instance.score_attack_term_masters.Find(row => row.code == spScoreAttackCode)?.description ?? "";
        _infoTextScroll.Vertical = _infoText.Node.Height > _infoTextScroll.Node.Height;
        _infoTextScroll.NormalizedPosition = new(0, 1);
    }

    [Bound]
    private Label _infoText = null!;

    [Bound]
    private ScrollView _infoTextScroll = null!;
}
