using Orvane.Core.Tutorial;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Raid;

/// <summary>The page on which a host chooses where his raid is to be: one button for each group that is open.</summary>
public sealed class RaidSelectQuestGroupManager : Component
{
    /// <param name="selectAction">Gets the group's code.</param>
    public void Initialized(Action<string> selectAction)
    {
        this.selectAction = selectAction;
        var open = MasterVO.Instance.raid_group_masters.FindAll(static group => group.IsOpen);
        var events = open.Find(static group => group.IsEventGroup);
        _eventRaidButtonObje.Node.Active = events is not null;
        _eventRaidCloseButtonObje.Active = events is null;
        if (events is not null)
            SetUp(_eventRaidButtonObje, events);
        foreach (var button in buttons)
            button.Node.Destroy();
        buttons.Clear();
        foreach (var group in open.Where(static group => !group.IsEventGroup).OrderBy(static group => group.sort_order))
        {
            var button = _raidButtonObje.Node.Copy(_raidButtonObje.Node.Parent!).Get<Button>()!;
            SetUp(button, group);
            button.Node.Active = true;
            buttons.Add(button);
        }
    }

    public void ButtonAction(RaidGroupMasterVO group) => selectAction!(group.code);

    /// <summary>Before his first raid the player hears how raids go, and is shown his group.</summary>
    public void CheckTutorial()
    {
        var lesson = TutorialPlayer.instance;
        if (Orvane.Core.App.core.playerVO.hasFoughtFirstRaid)
            return;
        lesson.Play(
            TutorialDatas.KIND.RAID,
            firstTrigger: true,
            onStart: static () => CanvasModal.Instance.Hide(),
            onEnd: () =>
            {
                lesson.playingKind = TutorialDatas.KIND.RAID;
                if (this != null && buttons.Count > 0)
                    lesson.modal.PointAt(buttons[0]);
            },
            kindUpdate: false
        );
    }

    [Bound]
    private Button _eventRaidButtonObje = null!;

    /// <summary>Stands there while no event is on.</summary>
    [Bound]
    private Node _eventRaidCloseButtonObje = null!;

    /// <summary>Copied for each of the others.</summary>
    [Bound]
    private Button _raidButtonObje = null!;

    private readonly List<Button> buttons = [];
    private Action<string>? selectAction;

    private void SetUp(Button button, RaidGroupMasterVO group)
    {
        group.GetButtonTexture(picture =>
        {
            if (button != null)
                button.Node.Find("Picture")!.Get<Image>()!.Picture = picture;
        });
        button.Click.Clear();
        button.Click.Add(() => ButtonAction(group));
    }
}
