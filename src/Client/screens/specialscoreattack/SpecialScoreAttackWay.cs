/*
 * Decides whether the contest can be entered and leads there. The checks and Enter look up the
 * event through Find, which takes an empty code as any visible event that has a score attack code.
 */
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.ScoreAttack;

public sealed class SpecialScoreAttackWay() : Way(Place.SpecialScoreAttack)
{
    /// <summary>Whether the contest runs now.</summary>
    public static bool IsRunning =>
        MasterVO.Instance.event_masters.Exists(static row => row is { isOpen: true, isIncludeSpScoreAttack: true });

    /// <summary>
    /// The doubled braces leave a plain {0} in the text handed to UntilWon.
    /// </summary>
    public override string? WhyLocked(string code) =>
        UntilWon(
            TutorialDatas.SP_SCORE_ATTACK_OPEN_QUEST_CODE,
            $"{Find(code)?.name ?? "スコアアタック"}は『{{0}}』をクリアすると参加できます"
        );

    public override string? WhyClosed(string code) => Find(code) is null ? "現在開催されておりません" : null;

    /// <summary>
    /// Needs an event that Find can see, which is what a null from WhyClosed tells.
    /// </summary>
    public override void Enter(string code) => SpecialScoreAttackSceneController.Load(Find(code)!.code);

    /// <param name="code">The event; the one that can be seen now where there is none.</param>
    private static EventMasterVO? Find(string code) =>
        MasterVO.Instance.event_masters.Find(row =>
            row.isView && (code.Length > 0 ? row.code == code : !string.IsNullOrEmpty(row.score_attack_code))
        );
}
