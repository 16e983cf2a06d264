using Orvane.Core;
using Orvane.VO;
using Scenes.EventPage;

namespace Scenes.EventTower;

/// <summary>The quests of a place, beside an event's towers. Nothing opens it: what is fought there waits on the towers' steps.</summary>
public sealed class EventTowerPageQuest : EventTowerPageBase
{
    /// <param name="banner">The other events' pages show it.</param>
    public void Initialize(EventTowerPageManager manager, Picture? banner) => Initialize(manager);

    /// <param name="shown">Runs at once.</param>
    public void UpdateList(string areaCode, Action? shown)
    {
        areaMaster = MasterVO.Instance.AreaMasterDic.GetValueOrDefault(areaCode);
        CreateList();
        shown?.Invoke();
    }

    public void Show() => Node.Active = true;

    public void Hide() => Node.Active = false;

    [Bound]
    private EventQuestList _list = null!;

    private AreaMasterVO? areaMaster;

    private void CreateList() =>
        _list.Show(
            manager.masterVO,
            areaMaster?.questMasterVOs.Where(static quest => quest.isDispInWorldQuestList && quest.IsAvailable()) ?? [],
            quest =>
            {
                EventTowerPageManager.scrollPos = _list.Scrolled;
                Ways.Open(Place.Quest, quest.code);
            },
            EventTowerPageManager.scrollPos
        );
}
