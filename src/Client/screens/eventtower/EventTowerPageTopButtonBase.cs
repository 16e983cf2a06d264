using Orvane.VO;
using Scenes.EventPage;

namespace Scenes.EventTower;

/// <summary>
/// A button on the page of an event's towers, made from its row as those of other events are. Nothing opens it; players see the page's own
/// buttons.
/// </summary>
public class EventTowerPageTopButtonBase : SectionButton
{
    public void Initialize(EventTowerPageManager manager, EventMasterVO vo, EventSectionButtonMasterVO buttonVO)
    {
        _manager = manager;
        Initialize(vo, buttonVO);
    }

    protected EventTowerPageManager _manager = null!;
}
