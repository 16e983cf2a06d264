using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using R3;
using Scenes.Shared.UnitList;

namespace Scenes.Raid;

/// <summary>
/// Looks for a room with a free place, and goes into it at once. It lies over all: a room must not open over something that the player has begun
/// meanwhile.
/// </summary>
public sealed class RaidSearchDialog : DialogBase
{
    /// <param name="onFound">The player is in a room of that raid.</param>
    public void Initialize(QuestMasterVO quest, Action onFound)
    {
        (this.quest, this.onFound) = (quest, onFound);
        ends = App.Now.AddSeconds(searchTime);
        search = Observable.Interval(TimeSpan.FromSeconds(App.core.gameInfoVO.matching_poll_interval)).Subscribe(_ => LookForRoom());
        onBeforeClose += search.Dispose;
    }

    public void OnClickCanselMatchingButton() => Close();

    protected override void OnUpdate()
    {
        if (mode != Mode.Opened || IsInterrupted || App.Now < ends)
            return;
        Close();
        DialogManager.Open(ConfirmDialog.Build("レイド検索結果", "対象レイドが見つかりません。", null, "決定"));
    }

    protected override void OnDestroyed()
    {
        search.Dispose();
        base.OnDestroyed();
    }

    private const int searchTime = 30;

    private QuestMasterVO quest = null!;
    private Action onFound = null!;
    private IDisposable search = null!;
    private DateTime ends;

    /// <summary>The server is being asked, or has not answered and the player is.</summary>
    private bool IsInterrupted => SceneLoader.Instance.httpConnectionModalIsActive || DialogManager.instance.GetTopDialog() != Node;

    private void LookForRoom()
    {
        var rooms = App.core.currentMatchingList.Where(IsFree).ToList();
        if (IsInterrupted || rooms.Count == 0)
            return;
        var room = rooms[App.Chance.Next(rooms.Count)];
        var party = new RaidOccasion(quest.code, PartyEditScreen.PARTY_KIND_FOR_RAID).PartyFor(0);
        App.proxy.matchingProxy.QuickJoin(room.id, party.unitIdsFillZero, party.supporterIdsFillZero, _ => onFound());
    }

    private bool IsFree(MatchingVO room) =>
        quest.target_codes.Contains(room.raid_code)
        && room.member_count < MatchingVO.MAX_MEMBER_NUM
        && (room.receiveDate.AddSeconds(room.left_sec) - App.Now).TotalSeconds >= 1;
}
