/*
 * Fits the shared quest page to the all-year contest: it adds the player's score, turns pages
 * through the scene manager's static action, and prepares the party screen with the contest's own
 * party kind.
 */
using Orvane.Core;
using Orvane.VO;
using Scenes.Shared.UnitList;

namespace Scenes.ScoreAttack;

/// <summary>The file of a quest of the contest that runs all year.</summary>
public sealed class ScoreAttackQuestInfoScreen : ScoreQuestPage
{
    public override void Initialize(ScoreAttackBattleMasterVO scoreAttackBattleMasterVO)
    {
        base.Initialize(scoreAttackBattleMasterVO);
        // This is the player's score in the contest, not one kept for each quest, so it reads the
        // same whichever quest is open.
        int best = App.core.playerVO.score_attack_member.score;
        _myRecordScoreText.Text = best < 1 ? "------" : $"{best:#,0}";
    }

    protected override void ChangePage() => ScoreAttackSceneManager._changePageAction?.Invoke();

    /// <summary>
    /// The same partyKind goes to the party screen and to Go, so the party that is edited is of the
    /// kind that is sent to fight.
    /// </summary>
    protected override void Prepare(PartyEditScreen parties) =>
        parties.Initialize(
            _questMasterVO.code,
            partyKind,
            _questMasterVO.party_count_limit,
            (units, supporters) => Go(units, supporters, partyKind, [], "", isSpecial: false),
            score_attack_term_code: _scoreAttackBattleMasterVO.score_attack_term_code
        );

    private const int partyKind = (int)PartyVO.KINDS.SCORE_ATTACK;

    [Bound]
    private Label _myRecordScoreText = null!;
}
