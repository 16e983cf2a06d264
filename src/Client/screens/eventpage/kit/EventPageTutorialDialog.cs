using Orvane.VO;

namespace Orvane.SceneController;

/// <summary>Explains an event in pictures.</summary>
public sealed class EventPageTutorialDialog : TutorialDialog
{
    public override Action onClickModal => CloseIfSeen;

    /// <param name="onBeforeClose">Runs when the player has read it.</param>
    /// <param name="isVote">Explains the event's vote.</param>
    public void Initialize(EventMasterVO vo, Action? onBeforeClose, bool isVote)
    {
        this.onBeforeClose = onBeforeClose;
        int count = isVote ? vo.voteTutorialPageCount : vo.tutorialPageCount;
        Func<int, string> picture = isVote ? vo.GetVoteEventTutorialImagePath : vo.GetEventTutorialImagePath;
        Initialize(vo.name, [.. Enumerable.Range(1, count).Select(picture)], isFullPath: true);
    }

    public override void Open()
    {
        base.Open();
        seenFrom = Stage.Pointer.SeenFrom;
    }

    private double seenFrom;

    /// <summary>It may come by itself: whoever clicks on from the story before hasn't seen it yet.</summary>
    private void CloseIfSeen()
    {
        if (Stage.Clock.Real >= seenFrom)
            ClickModalClose();
    }
}
