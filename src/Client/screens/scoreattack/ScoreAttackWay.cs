/*
 * Decides whether the score attack can be entered: WhyLocked asks for a won quest, WhyClosed for
 * an open term, and Enter loads the scene anew.
 */
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.ScoreAttack;

public sealed class ScoreAttackWay() : Way(Place.ScoreAttack)
{
    public override string? WhyLocked(string code) =>
        UntilWon(TutorialDatas.SCORE_ATTACK_OPEN_QUEST_CODE, "スコアアタックは『{0}』をクリアすると解放されます");

    public override string? WhyClosed(string code)
    {
        // Ordered by start, so the first contest found after now is the nearest one.
        var contests = MasterVO.Instance.score_attack_masters.OrderBy(static row => row.BeginningAt).ToList();
        var current = contests.Find(static row => row.IsOpen);
        var contest = current ?? contests.Find(static row => row.BeginningAt > App.Now);
        if (contest?.GetTerms.Exists(static term => term.IsOpen) == true)
            return null;
        // An open contest may be between two terms. Without a next term the message names no date.
        return (contest?.NextTerm ?? current?.NextTerm) is { } next
            ? $"スコアアタックは開催期間外です。次回開催は{next.BeginningAt:M/d HH:mm}～となります"
            : "スコアアタックは開催期間外です。";
    }

    /// <summary>Another term may have begun since the player came.</summary>
    public override void Enter(string code) =>
        DummySceneController.OpenAnew(SceneName.ScoreAttack, () => ScoreAttackSceneController.Load(code));
}
