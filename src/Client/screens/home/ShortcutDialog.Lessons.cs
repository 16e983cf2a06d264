using Orvane.Core.Tutorial;
using static Orvane.Core.Tutorial.TutorialDatas;

namespace Orvane.SceneController;

// A lesson may lead away from here: then the hand points at the way that it takes.
public sealed partial class ShortcutDialog
{
    private Node? WayOfLesson =>
        TutorialPlayer.instance.playingKind switch
        {
            KIND.UNIT => _footer.Find("UnitButton"),
            KIND.RAID4 or KIND.FREE_QUEST or KIND.SUB_STORY or KIND.PVP => _footer.Find("QuestListButton"),
            KIND.WEAPON_POWERUP => _wepon,
            _ => null,
        };

    /// <summary>The button itself is pressed once the light has gone.</summary>
    private void PointAtLesson()
    {
        var way = WayOfLesson;
        if (way == null)
            return;
        var focus = TutorialPlayer.instance.dialogmodal;
        focus.Set(way, Take);

        void Take()
        {
            focus.TouchInvalid(true);
            Stage.Timers.NextFrame(() =>
            {
                focus.TouchInvalid(false);
                if (way != null)
                    way.Get<Button>()!.Press();
            });
        }
    }
}
