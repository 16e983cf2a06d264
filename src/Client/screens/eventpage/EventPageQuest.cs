/*
 * Shows the quests of one area of an event, with its name, its reward and the group beside the
 * list. Initialize has to run first, since the list and the taps use the manager; UpdateList then
 * picks the area and fills the page. The scroll position is shared through
 * EventPageManager.scrollPos, so the list reopens where it was left until the first view resets it
 * to 0.
 */
using Orvane.VO;
using Scenes.World;

namespace Scenes.EventPage;

/// <summary>The quests of one part of the event.</summary>
public sealed class EventPageQuest : Component
{
    /// <param name="banner">The event's picture for it, if there is one.</param>
    public void Initialize(EventPageManager manager, Picture? banner)
    {
        this.manager = manager;
        _leftGroup.Initialize(manager.masterVO, banner);
        // The page may be gone by the time the answer arrives, hence the check before the reward
        // is drawn again.
        _areaReward.Initialize(() => AreaReward.Fetch(areaMaster!.code, () =>
            {
                if (this != null)
                    ShowReward();
            }));
    }

    /// <summary>
    /// An unknown area code leaves areaMaster null: name and list come out empty, the reward is
    /// hidden, and the callback still runs.
    /// </summary>
    public void UpdateList(string areaCode, Action? shown)
    {
        areaMaster = MasterVO.Instance.AreaMasterDic.GetValueOrDefault(areaCode);
        UpdateItemPoint();
        ShowReward();
        CreateList();
        shown?.Invoke();
    }

    public void CreateList()
    {
        _areaNameText.Text = areaMaster?.name ?? "";
        var quests = areaMaster?.questMasterVOs.Where(static quest =>
            quest is { isDispInWorldQuestList: true, ableToEnterWeekly: true } && quest.IsAvailable()
        );
        _list.Show(manager.masterVO, quests ?? [], OnTap, EventPageManager.scrollPos);
    }

    public void OpenQuestInfo(string questCode)
    {
        // Saved before the state changes, as CreateList reads it when the list is built again.
        EventPageManager.scrollPos = _list.Scrolled;
        manager.ChangeQuestInfoState(questCode);
    }

    public void UpdateItemPoint() => _leftGroup.UpdateItemPoint();

    public void Show() => Node.Active = true;

    public void Hide() => Node.Active = false;

    [Bound]
    private EventPageQuestLeftGroup _leftGroup = null!;

    [Bound]
    private EventQuestList _list = null!;

    [Bound]
    private Label _areaNameText = null!;

    [Bound]
    private Node _reward = null!;

    [Bound]
    private AreaReward _areaReward = null!;

    private EventPageManager manager = null!;
    private AreaMasterVO? areaMaster;

    /// <summary>Small places pay nothing.</summary>
    private void ShowReward()
    {
        _reward.Active = areaMaster is { reward_code.Length: > 0 };
        if (_reward.Active)
            _areaReward.SetData(areaMaster!);
    }

    /// <summary>Of a story that has just been told the row shows so.</summary>
    private void OnTap(QuestMasterVO quest)
    {
        if (!quest.isStoryOnly)
        {
            OpenQuestInfo(quest.code);
            return;
        }
        // CreateList scrolls to the saved position, so without this line the rebuilt list would
        // jump to an older one.
        EventPageManager.scrollPos = _list.Scrolled;
        CreateList();
    }
}
