using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Home;

// The packs that are offered for some days after a new rank: told once, and then a button with the time that is left.
public sealed partial class HomeManager
{
    /// <summary>Counts down to the offer that ends first; without any the button goes.</summary>
    public void SetRankUpBtn()
    {
        var groups = App.core.playerVO.AvailableRankUpGroups;
        _currentCoroutine?.Stop();
        _currentCoroutine = null;
        if (groups.Count == 0)
            _rankUpPackBtn.Active = false;
        else
            _currentCoroutine = StartRoutine(CountdownTimer(groups));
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
    private Label _rankUpPackTimer = null!;

    private Routine? _currentCoroutine;

    private IEnumerator<Wait> CountdownTimer(List<RankUpGroupVO> rankUpGroups)
    {
        while (NextDeadline() is var deadline && deadline != DateTime.MinValue)
            for (var left = deadline - App.Now; left >= TimeSpan.Zero; left = deadline - App.Now)
            {
                _rankUpPackTimer.Text = $"{(int)left.TotalHours:00}:{left.Minutes:00}:{left.Seconds:00}";
                yield return Wait.Seconds(1);
            }
        _rankUpPackTimer.Text = "00:00:00";
        _rankUpPackBtn.Active = false;

        DateTime NextDeadline()
        {
            App.core.badgeVO?.Update(BadgeVO.Kinds.RankUpPack);
            return CalcEarliestDeadline(rankUpGroups);
        }
    }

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
