using Orvane.Lib;
using Orvane.VO;

namespace Scenes.EventPage;

/// <summary>The first view of an event: its name, and everything that its rows offer.</summary>
public sealed class EventPageTop : Component
{
    public void Initialize(EventPageManager manager)
    {
        this.manager = manager;
        var vo = manager.masterVO;
        // Of an event that is over its last part tells so.
        _logoImageGO.Initialize(
            vo,
            manager.sectionMasterVO ?? vo.section_masters.MaxBy(static row => row.section_number),
            endSection: false
        );
        buttonObjects.ForEach(static button => button.Node.Remove());
        buttonObjects.Clear();
        SectionLayout.Groups(vo, group => GetObjectGroups(group.object_group), CreateButtonObject);
        foreach (var section in vo.section_masters)
        {
            foreach (var row in section.layout_without_button_masters)
                SectionLayout.Place(CreateButtonObject(row), row, GetObjectGroups(row.object_group));
            // They stand in the event's place: without it there are none.
            foreach (var row in manager.questButtonParent == null ? [] : section.quest_button_masters)
                SectionLayout.Place(CreateButtonObject(row), row, manager.questButtonParent!);
        }
    }

    /// <summary>Shows the page; its buttons come in one after the other.</summary>
    public void Show()
    {
        if (this == null)
            return;
        Node.Active = true;
        buttonCoroutine?.Stop();
        buttonCoroutine = StartRoutine(InAnimation());
    }

    public void Refresh() => buttonObjects.ForEach(static button => button.Refresh());

    public void Hide()
    {
        foreach (var button in QuestButtons)
            button.HideUnitParent();
        Node.Active = false;
    }

    public void ShowQuestButtons()
    {
        foreach (var button in QuestButtons)
            button.ShowUnitParent();
    }

    public void LockQuestButtons()
    {
        foreach (var button in QuestButtons)
            button.LockButton();
    }

    /// <summary>The teams have moved on.</summary>
    public void UpdateTeamBattleInfo()
    {
        foreach (var button in buttonObjects.OfType<EventPageTopTeamBattleResultButton>())
            button.UpdateTeam();
    }

    public Node GetObjectGroups(int group) => _objectGroups[group];

    [Bound]
    private EventPageLogoImage _logoImageGO = null!;

    /// <summary>What stands still while the buttons come in.</summary>
    [Bound]
    private Node _nonAnimationParent = null!;

    /// <summary>Rows name their parent by its place here.</summary>
    [Bound]
    private Node[] _objectGroups = null!;

    /// <summary>Holds one button of each kind, of which the rows' buttons are copies.</summary>
    [Bound]
    private Node _buttonKinds = null!;

    private readonly List<EventPageTopButtonBase> buttonObjects = [];
    private List<EventPageTopButtonBase>? kinds;
    private EventPageManager manager = null!;
    private Routine? buttonCoroutine;

    private Animator animator => Get<Animator>()!;

    private IEnumerable<EventPageTopQuestButton> QuestButtons => buttonObjects.OfType<EventPageTopQuestButton>();

    /// <summary>The entry animation shows it.</summary>
    private Node? CreateButtonObject(EventSectionButtonMasterVO row)
    {
        kinds ??= _buttonKinds.GetAllBelow<EventPageTopButtonBase>(hiddenToo: true);
        var template = kinds.Find(kind => kind.kind == row.kind);
        if (template == null)
        {
            Log.Error($"EventSectionButtonMaster Kind is not Exist!!   kind = {row.kind}");
            return null;
        }
        var button = template.Node.Copy(Node).Get<EventPageTopButtonBase>()!;
        button.Node.Active = false;
        button.Initialize(manager, manager.masterVO, row);
        buttonObjects.Add(button);
        return button.Node;
    }

    private IEnumerator<Wait> InAnimation()
    {
        _logoImageGO.Show();
        _nonAnimationParent.Active = true;
        foreach (var button in buttonObjects)
        {
            button.Refresh();
            if (button is EventPageTopQuestButton quest)
            {
                quest.ShowUnitParent();
                quest.UnlockButton();
            }
            button.SetButtonActive();
        }
        animator.Play("button_in");
        yield return Wait.Frame;
        yield return WaitForAnimation.Of(animator);
        animator.Play("button_loop");
        // Whatever lies over the page would hide it; the page comes anew after that.
        if (manager.CurrentState == EventPageManager.State.Top)
            foreach (var button in buttonObjects)
                button.ShowOpenAnimation();
    }
}
