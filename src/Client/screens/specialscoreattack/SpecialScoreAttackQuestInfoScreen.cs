/*
 * Adapts the shared quest page to the special score attack. Prepare sets up the party editor for
 * the current cost limit and hands it Go as the callback for the chosen units. Go adds the party
 * kind, the options and the event code and passes all of it to the inherited Go.
 */
using Orvane.Core;
using Orvane.VO;
using Scenes.Shared.UnitList;

namespace Scenes.ScoreAttack;

/// <summary>The file of a quest of the contest of few words.</summary>
public sealed class SpecialScoreAttackQuestInfoScreen : ScoreQuestPage
{
    protected override bool TellsHowMany => true;

    protected override void ChangePage() => SpecialScoreAttackSceneManager._changePageAction?.Invoke();

    protected override void Prepare(PartyEditScreen parties) =>
        parties.Initialize(
            _questMasterVO.code,
            PartyVO.SP_SCORE_BASE_KIND + SpecialScoreAttackStatus.Instance.limit_cost,
            _questMasterVO.party_count_limit,
            Go,
            score_attack_term_code: _scoreAttackBattleMasterVO.score_attack_term_code,
            isSpecialScoreAttack: true
        );

    /// <summary>The player may have chosen another limit over his parties.</summary>
    private void Go(List<int> unitIds, List<int> supportUnitIds)
    {
        // The term leads to its contest, and the contest to the event; an empty code is passed
        // when no event is found.
        string? contest = _scoreAttackBattleMasterVO.GetScoreAttackTermMaster?.score_attack_code;
        Go(
            unitIds,
            supportUnitIds,
            App.core.selectedPartyKind,
            App.core.playerVO.currentSpScoreAttackMember?.option_codes,
            MasterVO.Instance.event_masters.Find(row => row.score_attack_code == contest)?.code ?? "",
            isSpecial: true
        );
    }
}
