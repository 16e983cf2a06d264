/*
 * Polls the list of open rooms after a press of the join button and asks the server for a place in
 * a free one. OnClickJoinButton sets the deadline and starts the timer, each tick runs
 * LookForRoom, and OnUpdate gives up once the deadline has passed. Both sides rest on the search
 * field: while it is null, OnUpdate does nothing.
 */
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;
using R3;
using Scenes.Shared.UnitList;

namespace Scenes.Raid;

// Looks for a room with a free place, and goes into it at once.
public sealed partial class RaidQuestInfoScreen
{
    public void OnClickJoinButton()
    {
        if (!TutorialDatas.HasHad(TutorialDatas.KIND.RAID))
        {
            ShortMessage.Show(TutorialDatas.TUTORIAL_SHORTMESSAGE_RAID);
            return;
        }
        if (!joinButtonFlg)
            FilterStatus.Instance.raid_group = 0;
        searchEnds = App.Now.AddSeconds(SEARCHTIME);
        _searching.Active = true;
        // Without this, a second press would leave the first timer ticking beside the new one.
        search?.Dispose();
        search = Observable.Interval(TimeSpan.FromSeconds(App.core.gameInfoVO.matching_poll_interval)).Subscribe(_ => LookForRoom());
    }

    public void OnClickCanselMatchingButton() => StopSearch();

    protected override void OnUpdate()
    {
        // The time limit waits for a request under way, so the message cannot appear while an
        // answer is still due.
        if (search is null || IsJoining || App.Now < searchEnds)
            return;
        StopSearch();
        DialogManager.Open(ConfirmDialog.Build("レイド検索結果", "対象レイドが見つかりません。", null, "決定"));
    }

    protected override void OnDestroyed() => StopSearch();

    private const int SEARCHTIME = 30;

    private IDisposable? search;
    private DateTime searchEnds;

    /// <summary>The server is being asked.</summary>
    private static bool IsJoining => SceneLoader.Instance.httpConnectionModalIsActive;

    private void StopSearch()
    {
        search?.Dispose();
        search = null;
        if (_searching != null)
            _searching.Active = false;
    }

    private void LookForRoom()
    {
        var rooms = App.core.currentMatchingList.Where(IsFree).ToList();
        if (IsJoining || rooms.Count == 0)
            return;
        var party = new RaidOccasion(_questMasterVO.code, PartyEditScreen.PARTY_KIND_FOR_RAID).PartyFor(0);
        App.proxy.matchingProxy.QuickJoin(
            rooms[App.Chance.Next(rooms.Count)].id,
            party.unitIdsFillZero,
            party.supporterIdsFillZero,
            _ =>
            {
                if (this == null)
                    return;
                onReturnClick();
                // Those that have led to the file are in sight again, and would lie over the room.
                DialogManager.CloseAll();
                RaidLobbyScreen.Show(_questMasterVO.code);
            },
            // Somebody else was faster; the next room may do.
            static _ => { }
        );
    }

    /// <summary>
    /// The seconds left count from the moment the room was received: one that came at 12:00:00 with
    /// 60 seconds qualifies until 12:00:59, so that no request goes to a room about to end.
    /// </summary>
    private bool IsFree(MatchingVO room) =>
        _questMasterVO.target_codes.Contains(room.raid_code)
        && room.member_count < MatchingVO.MAX_MEMBER_NUM
        && (room.receiveDate.AddSeconds(room.left_sec) - App.Now).TotalSeconds >= 1;
}
