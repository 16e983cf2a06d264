using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;
using R3;

namespace Scenes.Raid;

// How long the room is still open, when it may be announced again, and the sign of life.
public sealed partial class RaidLobbyScreen
{
    /// <summary>Announces the room again to all who look for one.</summary>
    public void OnClickRecruitmentAgainButton() =>
        App.proxy.matchingProxy.RecruitmentAgain(() =>
        {
            if (this == null)
                return;
            mayRecruitAt = App.Now.AddSeconds(RECRUITMENT_AGAIN_SEC);
            ShowRecruitment();
        });

    public void OnClickDisableRecruitmentAgainButton()
    {
        if (room.member_count < MatchingVO.MAX_MEMBER_NUM)
            ShortMessage.Show("既に募集中です");
    }

    protected override void OnUpdate()
    {
        if (hasLeft || isSettingOut)
            return;
        if (IsLesson)
        {
            Show(ref shownSeconds, -1, static _ => "--:--", _remainingTimeText);
            return;
        }
        int left = Math.Max(0, (int)(closesAt - App.Now).TotalSeconds);
        Show(ref shownSeconds, left, static seconds => $"{seconds / 60:D2}:{seconds % 60:D2}", _remainingTimeText);
        if (App.Now >= closesAt)
        {
            QuitLobby(_isOwner ? "時間切れのため、パーティを解散しました。" : "時間切れのため、パーティが解散されました", kicked: false);
            return;
        }
        if (!_isOwner)
            return;
        ShowRecruitment();
        bool areBack = room.reactiveRaidPlayerVOs.All(static member => member.playerVO.inspected || IsMe(member));
        if (_startButton.Interactable == areBack)
            return;
        _startButton.Interactable = areBack;
        _startText.Text = areBack ? "共闘開始" : "待機中";
    }

    private const int RECRUITMENT_AGAIN_SEC = 60;

    [Bound]
    private Label _remainingTimeText = null!,
        _recruitmentWaitText = null!;

    /// <summary>Lies in the first free seat.</summary>
    [Bound]
    private Node _recruitment = null!;

    [Bound]
    private Button _recruitmentAgainButton = null!;

    private DateTime closesAt;
    private DateTime mayRecruitAt;
    private int shownSeconds = -2;
    private int shownWait = -2;
    private bool wasFull;

    private bool IsLesson => TutorialPlayer.instance.playingKind == TutorialDatas.KIND.RAID;

    /// <summary>Who knows the phrase finds the room without being called.</summary>
    private bool CanRecruit => _isOwner && string.IsNullOrEmpty(room.secret_key) && !IsLesson;

    private void BeginTimes()
    {
        closesAt = room.receiveDate.AddSeconds(room.left_sec);
        mayRecruitAt = App.Now.AddSeconds(RECRUITMENT_AGAIN_SEC);
        subscriptions.Add(Observable.Interval(TimeSpan.FromSeconds(App.core.gameInfoVO.matching_poll_interval)).Subscribe(_ => Poll()));
    }

    /// <summary>Whoever the server no longer knows in the room has lost his line for too long.</summary>
    private void Poll()
    {
        if (!hasLeft && !isSettingOut)
            App.proxy.matchingProxy.Poll(null, answer =>
            {
                if (!AppLoader.HasRefused(answer) || this == null || hasLeft)
                    return;
                Forget();
                QuitLobby("レイドが解散されました。", kicked: true);
            });
    }

    private void PlaceRecruitment(int seat)
    {
        bool isFull = seat >= _raidLobbyItemList.Length;
        // Whoever has just lost a member may look for another one at once.
        if (wasFull && !isFull)
            mayRecruitAt = App.Now;
        wasFull = isFull;
        _recruitment.Active = CanRecruit && !isFull;
        if (!isFull)
            _recruitment.StagePosition = _raidLobbyItemList[seat].Node.StagePosition;
        shownWait = -2;
    }

    private void ShowRecruitment()
    {
        if (!_recruitment.Active)
            return;
        int wait = Math.Max(0, (int)(mayRecruitAt - App.Now).TotalSeconds);
        _recruitmentAgainButton.Interactable = App.Now >= mayRecruitAt;
        Show(ref shownWait, wait, static seconds => seconds > 0 ? $"あと{seconds:D2}秒" : "", _recruitmentWaitText);
    }

    /// <summary>A text for each second, not for each frame.</summary>
    private static void Show(ref int shown, int seconds, Func<int, string> text, Label label)
    {
        if (shown == seconds)
            return;
        shown = seconds;
        label.Text = text(seconds);
    }
}
