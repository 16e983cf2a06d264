using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.EventPage;

/// <summary>
/// What the pages of all kinds of events have in common: the event, the place behind the page, the cover while something changes, and what opens over the
/// page, which comes back when that closes. A page names its states in <see cref="EventPageBase{TState}"/>.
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

    /// <summary>What the page has asked for will not come: it shows what it has.</summary>
    public virtual void GoOnAfterFailure() { }

    public void ShowBlackScreen() => blackScreen.Active = true;

    public void HideBlackScreen() => blackScreen.Active = false;

    public virtual void Dispose()
    {
        Ground?.StopBGAnimation();
        Assets.Dispose();
    }

    /// <summary>Everything that the page shows.</summary>
    protected abstract PageAssets Assets { get; }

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
        EventStatus.Instance.Visit(vo.code);
        App.core.CreateEventItemIfNeeded(vo);
        ShowBlackScreen();
        SceneLoader.Instance.SetOnClickReturnButtonAction(null);
    }

    /// <param name="build">Makes the page of what has been loaded.</param>
    /// <param name="isBuilt">Everybody who belongs on it has come.</param>
    /// <param name="showFirstView">Comes once nothing else wants the player's attention.</param>
    protected IEnumerator<Wait> Load(Action build, Func<bool> isBuilt, Action showFirstView)
    {
        Assets.Load(masterVO);
        while (!Assets.isLoadFinish)
            yield return Wait.Frame;
        build();
        // Nothing is told or explained behind the curtain.
        while (!isBuilt() || SceneLoader.Instance.IsSwitching)
            yield return Wait.Frame;
        HideBlackScreen();
        // What a battle has brought is told first.
        while (DialogManager.isOpenAnyDialog)
            yield return Wait.Frame;
        showFirstView();
    }

    /// <summary>Leaves for where the button leads. The place may be closed, or the connection broken: then the page is all that there is.</summary>
    protected void Jump(EventSectionButtonMasterVO button)
    {
        ShowBlackScreen();
        Ground.StopBGAnimation();
        // Where it is dark already, the page is gone as soon as the next scene is asked for.
        StartRoutine(ReturnIfNothingOpens());
        EventJumps.Go(button);
    }

    /// <summary>A part of the event opens before the player's eyes, once.</summary>
    /// <param name="part">Its number, from 1.</param>
    protected void LockBreak(int part) => Ground.LockBreak(part, () =>
        {
            eventStatusData.quest_new_lock_open_anim_num = part;
            EventStatus.Instance.Save();
            ChangeTopState();
        });

    protected void CreateGround(string path)
    {
        if (Assets.Find<Template>(path) is { } place)
            Ground.Create(place, _bgParent);
    }

    private IEnumerator<Wait> ReturnIfNothingOpens()
    {
        var loader = SceneLoader.Instance;
        do yield return Wait.Frame;
        while (loader.IsSwitching || loader.httpConnectionModalIsActive);
        HideBlackScreen();
        ChangeTopState();
    }
}

/// <typeparam name="TState">What the page can show, one thing at a time.</typeparam>
public abstract class EventPageBase<TState> : EventPageBase
    where TState : struct, Enum
{
    public TState CurrentState => states.Current;

    /// <summary>Leads from a quest's file back to where it was opened.</summary>
    /// <param name="area">The list of its quests begins anew.</param>
    public void CloseQuestInfo(AreaMasterVO? area)
    {
        if (this == null)
            return;
        if (area is not null)
            area.scrollPos = 0;
        if (EqualityComparer<TState>.Default.Equals(states.Before, default))
            ChangeTopState();
        else
            ChangeState(states.Before);
    }

    protected readonly PageStates<TState> states = new();

    public void ChangeState(TState state)
    {
        if (this == null)
            return;
        states.Change(state);
        Node.Name = $"EventPageManager({CurrentState})";
    }
}
