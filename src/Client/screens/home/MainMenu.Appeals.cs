using Orvane.Core;
using Orvane.VO;

namespace Scenes.Shared;

// Two small plates that call the player: to the next part of the story, and to the score attack. When both have something to say, they take turns.
public sealed partial class MainMenu
{
    private const double shownSeconds = 2;

    /// <summary>So much faster than it comes an appeal goes.</summary>
    private const float hurry = 0.5f;

    [Bound(Optional = true)]
    private float fadeInTime = 2;

    [Bound]
    private Node _mainAppeal = null!;

    [Bound]
    private Node _plasentAppeal = null!;

    private void ShowAppeals()
    {
        var player = App.core.playerVO;
        bool hasNewQuest = App.core.badgeVO is { HasNewMainQuest: true };
        _plasentAppeal.Active =
            player.score_attack_member is { skipable: true }
            && MasterVO.Instance.score_attack_masters.Exists(static row =>
                row is { kind: (int)ScoreAttackMasterVO.KINDS.normal, IsOpen: true } && row.GetTerms.Exists(static term => term.IsOpen)
            );
        _mainAppeal.Active = hasNewQuest && player.rank < PlayerRankMasterVO.MaximumRank;
        // A story may have hidden home while one of them was fading.
        _plasentAppeal.Opacity = _mainAppeal.Opacity = 1;
        if (_plasentAppeal.Active && hasNewQuest)
            StartRoutine(TakeTurns());
    }

    private IEnumerator<Wait> TakeTurns()
    {
        _plasentAppeal.Opacity = _mainAppeal.Opacity = 0;
        while (true)
        {
            yield return StartRoutine(Appear(_plasentAppeal));
            yield return StartRoutine(Appear(_mainAppeal));
        }
    }

    private IEnumerator<Wait> Appear(Node appeal)
    {
        while (appeal.Opacity < 1)
        {
            appeal.Opacity = Math.Min(1, appeal.Opacity + Stage.Clock.Step / fadeInTime);
            yield return Wait.Frame;
        }
        yield return Wait.Seconds(shownSeconds);
        while (appeal.Opacity > 0)
        {
            appeal.Opacity = Math.Max(0, appeal.Opacity - Stage.Clock.Step / (fadeInTime - hurry));
            yield return Wait.Frame;
        }
    }
}
