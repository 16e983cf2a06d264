/*
 * Lists the rooms in App.core.currentMatchingList that pass the chosen toggle, each row with an
 * action that opens the party screen through RaidRecruitingManager. Initialized fills the list,
 * follows RoomNews and wires the toggles; later news, toggles and the clear button come in through
 * Refresh. The chosen toggle is static, so it is shared by all instances until the player changes.
 * OnDestroyed ends the following.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Raid;

/// <summary>The page with the rooms that look for people.</summary>
public sealed class RaidRecruitingGroupManager : Component
{
    public enum RaidRecuritingToggleKind
    {
        All = 0,
        Event = 1,
        Normal = 2,
    }

    public void Initialized()
    {
        Fill(toTop: true);
        RoomNews.Follow(Refresh);
        for (int place = 0; place < _toggles.Length; place++)
        {
            var kind = (RaidRecuritingToggleKind)place;
            // Old listeners go first, since Initialized runs again whenever the page is shown and
            // they would pile up. The new one is added after IsOn is set, so setting it up neither
            // refills the list nor plays the sound.
            _toggles[place].Change.Clear();
            _toggles[place].IsOn = kind == currentToggleKind;
            _toggles[place].Change.Add(isOn => OnValueChangeAction(isOn, kind));
        }
    }

    public List<RaidMatchingListItemData> CreateListItem =>
        [
            .. App
                .core.currentMatchingList.Where(IsTargetRaid)
                .Select(static room => new RaidMatchingListItemData(room, () => RaidRecruitingManager.OpenPartyEditScreen(room))),
        ];

    /// <summary>
    /// The second line reads as (kind is NORMAL) == (toggle is Normal). With the toggle on Event, a
    /// room of any other kind gives false == false and is shown, while a NORMAL room gives true ==
    /// false and is left out.
    /// </summary>
    public static bool IsTargetRaid(MatchingVO room) =>
        currentToggleKind == RaidRecuritingToggleKind.All
        || room.raidMasterVO.kind == (int)RaidMasterVO.KIND.NORMAL == (currentToggleKind == RaidRecuritingToggleKind.Normal);

    public void OnValueChangeAction(bool isOn, RaidRecuritingToggleKind kind)
    {
        // The toggle that goes off reports here as well; only the one that comes on may change the
        // choice.
        if (!isOn)
            return;
        currentToggleKind = kind;
        Refresh();
        SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.SLIDE);
    }

    /// <summary>The list begins anew: whoever looks for people from now on comes into it.</summary>
    public void OnClickClearButton()
    {
        App.core.currentMatchingList.Clear();
        App.core.UpdateExistenceMatchingList();
        Refresh();
        ShortMessage.Show("参加要請のリストをリセットしました");
    }

    protected override void OnDestroyed() => RoomNews.Leave(Refresh);

    /// <summary>
    /// Subscribes once for the whole run, not per instance; default is All.
    /// </summary>
    static RaidRecruitingGroupManager() => SettingsStore.PlayerChanged += static () => currentToggleKind = default;

    /// <summary>The player's choice outlives the window.</summary>
    private static RaidRecuritingToggleKind currentToggleKind;

    [Bound]
    private RaidRecruitingQuestListScrollView _scrollView = null!;

    [Bound]
    private Node _noRecruitingText = null!;

    /// <summary>In the order of their kinds.</summary>
    [Bound]
    private Toggle[] _toggles = null!;

    private void Refresh() => Fill(toTop: false);

    private void Fill(bool toTop)
    {
        // CreateListItem builds a new list at each reading, so it is read once and used for both
        // the rows and the empty text.
        var rows = CreateListItem;
        _scrollView.Initialize(rows, fixedPosition: toTop);
        _noRecruitingText.Active = rows.Count == 0;
    }
}
