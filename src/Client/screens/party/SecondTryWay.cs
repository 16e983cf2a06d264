/*
 * Lets the player pick parties again for the battle just fought and starts that battle anew. The
 * current battle decides the route: one that has a quest goes through TryQuestAgain, any other is
 * taken as a tower step. Both only prepare the party screen and hand it callbacks; the fight
 * begins when the screen calls one of them with the chosen fighters, and each callback starts it
 * through SoloBattleScene.Again.
 */
using Orvane.Core;
using Orvane.VO;
using Scenes.Shared.UnitList;

namespace Orvane.SceneController;

/// <summary>A second try after a defeat, with other parties if the player likes.</summary>
public sealed class SecondTryWay() : Way(Place.SecondTry)
{
    public override void Enter(string code)
    {
        var battle = App.core.currentBattleVO!;
        var parties = Dialogs.New<PartyEditScreen>();
        if (battle.GetQuestMasterVO is { } quest)
            TryQuestAgain(parties, quest, battle.partyKind);
        else
            TryTowerAgain(parties, battle.TowerNow!, battle.IsEventTower);
        // Must come after the Initialize calls above: once started, the screen fills its rows from
        // the occasion and party count that they store.
        parties.Present();
    }

    private static void TryTowerAgain(PartyEditScreen parties, TowerVO tower, bool isOfEvent)
    {
        // Only the ordinary tower passes a callback for repeating; the event tower gets null
        // there. Supporters are dropped in both cases, as PlaySpiralTower is given fighters alone.
        if (isOfEvent)
            parties.InitializeAsEventTower(tower, (unitIds, _) => Climb(unitIds), null, null);
        else
            parties.InitializeAsTower(
                tower,
                (unitIds, _) => Climb(unitIds),
                (count, isQuit, unitIds, _) => Climb(unitIds, count, isQuit),
                null
            );

        // A plain start leaves the defaults, so it passes 0 times and no quitting; a repeat of 5
        // passes 5 and the player's choice about leaving.
        void Climb(List<int> unitIds, int times = 0, bool isQuit = false) =>
            SoloBattleScene.Again(() => QuestPlayer.Instance.PlaySpiralTower(unitIds, tower, isRetry: true, times, isQuit));
    }

    private static void TryQuestAgain(PartyEditScreen parties, QuestMasterVO quest, int kind)
    {
        var rows = MasterVO.Instance;
        var fight = rows.score_attack_battle_masters.Find(row => row.quest_code == quest.code);
        // Without a fight the term code is null, so no contest is expected and isSpecial stays
        // false; the pattern below accepts a null contest.
        var contest = rows.score_attack_term_masters.Find(row => row.code == fight?.score_attack_term_code)?.GetScoreAttackMaster;
        bool isSpecial = contest is { IsSpecialScoreAttack: true };
        parties.Initialize(
            quest.code,
            kind,
            quest.party_count_limit,
            (unitIds, supporterIds) =>
                SoloBattleScene.Again(() =>
                {
                    // He may have chosen another limit over his parties.
                    int chosenKind = App.core.selectedPartyKind;
                    // Both tests are needed: a quest of another kind may still have a score attack
                    // row, and the other branch reads fight.code, which needs a row.
                    if (fight is null || quest.kind != (int)QuestMasterVO.KIND.SCORE_ATTACK)
                        QuestPlayer.Instance.PlayQuest(
                            quest,
                            unitIds,
                            supporterIds,
                            null,
                            isRetry: true,
                            SoloBattleScene.eventCode,
                            chosenKind
                        );
                    else
                        SoloBattleScene.LoadAsScoreAttack(
                            fight.code,
                            quest.code,
                            chosenKind,
                            unitIds,
                            supporterIds,
                            static () => ShortMessage.Show("戦闘開始に失敗しました"),
                            isSpecial ? App.core.playerVO.currentSpScoreAttackMember?.option_codes : null,
                            rows.event_masters.Find(row => row.score_attack_code == contest?.code)?.code ?? "",
                            isSpecial
                        );
                }),
            score_attack_term_code: fight?.score_attack_term_code,
            isSpecialScoreAttack: isSpecial
        );
    }
}
