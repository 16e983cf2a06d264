using Orvane.SceneController;
using Orvane.UI;
using Orvane.VO;

namespace Scenes.Home;

/// <summary>The packs that one new rank has brought, and how long they can be had.</summary>
public sealed class RankUpPackListItem : Component
{
    /// <summary>The pack's place among the pages, from 0.</summary>
    public int pageNum { get; private set; }

    public void Initialize(int page, RankUpGroupVO group, bool isActiveButton)
    {
        pageNum = page;
        foreach (var payment in group.payments)
            Dialogs.New<RankUpPaymentData>(_layout).Initialize(payment, isActiveButton);
        _timerText.Run(group.endAt, static left => left > TimeSpan.Zero ? Countdown.Clock(left) : "期限切れ");
    }

    /// <summary>Says something else in place of the time that is left.</summary>
    public void SetDeadlineText(string text)
    {
        _timerText.Stop();
        _timerText.Get<Label>()!.Text = text;
    }

    [Bound]
    private Node _layout = null!;

    [Bound]
    private Countdown _timerText = null!;
}
