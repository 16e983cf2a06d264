using Orvane.VO;

namespace Orvane.SceneController;

/// <summary>Explains an event in pictures.</summary>
public sealed class EventPageTutorialDialog : TutorialDialog
{
    /// <param name="onBeforeClose">Runs when the player has read it.</param>
    /// <param name="isVote">Explains the event's vote.</param>
    public void Initialize(EventMasterVO vo, Action? onBeforeClose, bool isVote)
    {
        this.onBeforeClose = onBeforeClose;
        int count = isVote ? vo.voteTutorialPageCount : vo.tutorialPageCount;
        Func<int, string> picture = isVote ? vo.GetVoteEventTutorialImagePath : vo.GetEventTutorialImagePath;
        Initialize(vo.name, [.. Enumerable.Range(1, count).Select(picture)], isFullPath: true);
    }
}
