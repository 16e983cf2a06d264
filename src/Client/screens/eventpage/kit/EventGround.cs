using Orvane.Lib;
using Orvane.VO;

namespace Scenes.EventPage;

/// <summary>
/// The place behind an event's page. It looks a little different with every part of the event that the player has opened, and it is there that a new
/// part breaks its lock.
/// </summary>
/// <param name="page">Runs its animations.</param>
public sealed class EventGround(Component page)
{
    public Node? bgObject { get; private set; }

    /// <summary>Where the buttons of the event's quests stand.</summary>
    public Node? questButtonParent { get; private set; }

    public void Create(Template place, Node parent)
    {
        parent.ClearChildren();
        bgObject = place.Create(parent);
        questButtonParent = bgObject.Find("QuestButtonGroup");
        animator = bgObject.Get<Animator>();
    }

    /// <summary>Shows the place as it is for what the player has opened.</summary>
    /// <param name="shown">Runs with the next frame.</param>
    public void StartBGAnimation(EventMasterVO vo, Action? shown = null)
    {
        SetActive(ground: true, quests: true);
        // Under a full screen the page is hidden, and begins when it is seen again.
        if (page.Node.ActiveInTree)
            Run(ShowParts(vo, shown));
    }

    public void StopBGAnimation()
    {
        animation?.Stop();
        SetActive(ground: false, quests: true);
    }

    public void SetActive(bool ground, bool quests)
    {
        // The quests stand in the place: without it they are not seen either.
        if (questButtonParent != null)
            questButtonParent.Active = quests;
        if (bgObject != null)
            bgObject.Active = ground;
    }

    /// <param name="part">The number of the part that opens, from 1.</param>
    public void LockBreak(int part, Action opened) => Run(LockBreakAnimation(part, opened));

    private Animator? animator;
    private Routine? animation;

    private void Run(IEnumerator<Wait> steps)
    {
        animation?.Stop();
        animation = page.StartRoutine(steps);
    }

    private IEnumerator<Wait> ShowParts(EventMasterVO vo, Action? shown)
    {
        var opened = vo.isClose
            ? null
            : vo.available_quest_buttons.TakeWhile(static button => button.GetReleaseConditionFlg()).LastOrDefault();
        // Before anything has opened the place stays as it was drawn.
        string state = opened is null ? "" : $"Loop_0{opened.kind_section_number}";
        if (animator != null)
        {
            Log.Trace("Event BGAnimation: " + state);
            animator.Play(state);
        }
        yield return Wait.Frame;
        shown?.Invoke();
    }

    private IEnumerator<Wait> LockBreakAnimation(int part, Action opened)
    {
        if (animator != null)
        {
            Log.Trace($"Event Lock Break Animation: {part - 1}~{part}");
            animator.Play($"{part - 1}~{part}");
            yield return Wait.Frame;
            yield return WaitForAnimation.Of(animator);
            animator.Play($"Loop_0{part}");
        }
        yield return Wait.Frame;
        opened();
    }
}
