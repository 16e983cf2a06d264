using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Home;

/// <summary>The packs that one new rank has brought, and how long they can be had.</summary>
public sealed class RankUpPackListItem : Component
{
    /// <summary>Its place among the pages, from 0.</summary>
    public int pageNum { get; private set; }

    public void Initialize(int page, RankUpGroupVO group, bool isActiveButton)
    {
        pageNum = page;
        foreach (var payment in group.payments)
            Dialogs.New<RankUpPaymentData>(_layout).Initialize(payment, isActiveButton);
    }

    public void SetDeadlineText(string text) => _timerText.Text = text;

    [Bound(Below = true)]
    private Node _layout = null!;

    [Bound(Below = true)]
    private Label _timerText = null!;
}
