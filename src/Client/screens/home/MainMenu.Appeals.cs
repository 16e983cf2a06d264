using Orvane.Core;
using Orvane.VO;

namespace Scenes.Shared;

// Two small plates that call the player: to the next part of the story, and to the score attack. When both have something to say, they take turns.
public sealed partial class MainMenu
{
    /// <summary>A score attack runs, and the player has come so far in it that he may skip its battles.</summary>
    public static bool CanSkipScoreAttack =>
        App.core.playerVO.score_attack_member is { skipable: true }
        && MasterVO.Instance.score_attack_masters.Exists(static row =>
            row is { kind: (int)ScoreAttackMasterVO.KINDS.normal, IsOpen: true } && row.GetTerms.Exists(static term => term.IsOpen)
        );

    /// <summary>The story goes on, and brings the player experience that he can use.</summary>
    public static bool CallsToStory =>
        App.core.badgeVO is { HasNewMainQuest: true } && App.core.playerVO.rank < PlayerRankMasterVO.MaximumRank;

    private const double shownSeconds = 2;

    /// <summary>How many seconds faster an appeal goes than it comes.</summary>
    private const float hurry = 0.5f;

    [Bound(Optional = true)]
    private float _fadeInTime = 2;

    [Bound]
    private Node _mainAppeal = null!;

    [Bound]
    private Node _plasentAppeal = null!;

    private void ShowAppeals()
    {
        _plasentAppeal.Active = CanSkipScoreAttack;
        _mainAppeal.Active = CallsToStory;
        // A story may have hidden home while one of them was fading.
        _plasentAppeal.Opacity = _mainAppeal.Opacity = 1;
        if (_plasentAppeal.Active && App.core.badgeVO is { HasNewMainQuest: true })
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
            appeal.Opacity = Math.Min(1, appeal.Opacity + Stage.Clock.Step / _fadeInTime);
            yield return Wait.Frame;
        }
        yield return Wait.Seconds(shownSeconds);
        while (appeal.Opacity > 0)
        {
            appeal.Opacity = Math.Max(0, appeal.Opacity - Stage.Clock.Step / (_fadeInTime - hurry));
            yield return Wait.Frame;
        }
    }
}
