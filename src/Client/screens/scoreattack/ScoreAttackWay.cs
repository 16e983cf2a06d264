using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Home;

namespace Scenes.ScoreAttack;

public sealed class ScoreAttackWay() : Way(Place.ScoreAttack)
{
    public override string? Refusal
    {
        get
        {
            if (!QuestListScreen.isOpenScoreAttack)
                return "スコアアタックは2部5章5節をクリアすると解放されます";
            var contests = MasterVO.Instance.score_attack_masters.OrderBy(static row => row.BeginningAt).ToList();
            var current = contests.Find(static row => row.IsOpen);
            var contest = current ?? contests.Find(static row => row.BeginningAt > App.Now);
            if (contest?.GetTerms.Exists(static term => term.IsOpen) == true)
                return null;
            return (contest?.NextTerm ?? current?.NextTerm) is { } next
                ? $"スコアアタックは開催期間外です。次回開催は{next.BeginningAt:M/d HH:mm}～となります"
                : "スコアアタックは開催期間外です。";
        }
    }

    public override void Enter(string code) => ScoreAttackSceneController.Load(code);
}
