using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.EventPage;

/// <summary>
/// What the pages of all kinds of events have in common: the event, the place behind the page, the cover while something changes, and what opens over the
/// page, which comes back when that closes. A page derives its states from it and names the ones in which a screen or a dialog lies over it.
/// </summary>
public abstract partial class EventPageBase : Component
{
    public EventMasterVO masterVO { get; private set; } = null!;

    /// <summary>The newest part of the event; none when all of them have ended.</summary>
    public EventSectionMasterVO? sectionMasterVO { get; private set; }

    /// <summary>What the player has seen of it.</summary>
    public EventStatus.EventStatusData eventStatusData => EventStatus.Instance.GetEventState(masterVO.code);

    /// <summary>Shows the page's first view, from wherever the player is in it.</summary>
    public abstract void ChangeTopState();

    public void ShowBlackScreen() => blackScreen.Active = true;

    public void HideBlackScreen() => blackScreen.Active = false;

    /// <summary>Puts the event's place behind the page.</summary>
    protected EventGround Ground { get; private set; } = null!;

    [Bound]
    protected Node _bgParent = null!;

    /// <summary>Covers the page.</summary>
    [Bound]
    protected Node blackScreen = null!;

    /// <summary>The player has come: the event is no news any more, and his points are counted from now on.</summary>
    protected void Begin(EventMasterVO vo)
    {
        (masterVO, sectionMasterVO) = (vo, vo.currentSectionMasterVO);
        Ground = new(this);
        App.core.currentEventCode = vo.code;
        eventStatusData.top_new_flg = false;
        EventStatus.Instance.Save();
        App.core.CreateEventItemIfNeeded(vo);
        ShowBlackScreen();
        SceneLoader.Instance.SetOnClickReturnButtonAction(null);
    }
}
