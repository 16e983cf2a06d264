using Orvane.Core;
using Orvane.SceneController;
using Orvane.UI;
using Orvane.VO;

namespace Scenes.Home;

// The packs that are offered for some days after a new rank: told once, and then a button with the time that is left.
public sealed partial class HomeManager
{
    /// <summary>Counts down to the offer that ends first, and then to the next; without any the button goes.</summary>
    public void SetRankUpBtn()
    {
        // The home that counted may be left by now.
        if (this == null)
            return;
        App.core.badgeVO?.Update(BadgeVO.Kinds.RankUpPack);
        var groups = App.core.playerVO.AvailableRankUpGroups;
        if (groups.Count > 0)
        {
            _rankUpPackTimer.Run(CalcEarliestDeadline(groups), Countdown.Clock, SetRankUpBtn);
            return;
        }
        _rankUpPackTimer.Stop();
        _rankUpPackBtn.Active = false;
    }

    /// <summary>The next end among them; the earliest time when all have ended.</summary>
    public static DateTime CalcEarliestDeadline(List<RankUpGroupVO> rankUpGroups)
    {
        var now = App.Now;
        return rankUpGroups.Select(static group => group.endAt).Where(end => end > now).DefaultIfEmpty(DateTime.MinValue).Min();
    }

    public void OnClickRankUpPackButton() => Ways.Open(Place.RankUpPacks);

    private const double betweenOffers = 0.01;

    [Bound]
    private Node _rankUpPackBtn = null!;

    [Bound]
    private Countdown _rankUpPackTimer = null!;

    /// <summary>Tells once of the offers of each new rank, until the player has put them away.</summary>
    private IEnumerator<Wait> CheckAndShowRankUp()
    {
        var news = App.core.playerVO.AvailableRankUpGroups.FindAll(static group =>
            EventStatus.Instance.GetEventState(group.savingCode).dialog_view_flg_num == 0
        );
        if (news.Count == 0)
            yield break;
        news.ForEach(static group => EventStatus.Instance.GetEventState(group.savingCode).dialog_view_flg_num = shown);
        EventStatus.Instance.Save();
        foreach (var group in news)
        {
            yield return Wait.Seconds(betweenOffers);
            RankUpPackDialog.Announce(group);
        }
        yield return Wait.Until(static () => !DialogManager.isOpenAnyDialog);
    }
}
