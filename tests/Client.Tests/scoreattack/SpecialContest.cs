/*
 * Starts a special score attack with a single fighter. The party is put into the shared core first
 * and the battle scene is loaded after it.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Rules.Protocol;

namespace Client.Tests.scoreattack;

internal static class SpecialContest
{
    /// <summary>Sends one fighter into its first battle, under that limit of the cost.</summary>
    public static void Fight(UnitVO alone, int limit)
    {
        var core = App.core;
        // The limit is part of the party's kind, so the same sum must stand in the core, in the
        // party and in the call below.
        core.selectedPartyKind = (int)PartyKind.SpecialScoreAttack + limit;
        core.selectedPartyVOs = [new() { kind = core.selectedPartyKind }];
        core.selectedPartyVOs[0].party_units.Add(new() { unit_id = alone.id, unit_code = alone.unit_code });
        SoloBattleScene.LoadAsScoreAttack(
            "code_score_attack_battle_0002_01_01",
            "code_quest_score_attack_0004",
            core.selectedPartyKind,
            [alone.id, 0, 0, 0],
            [0, 0, 0, 0],
            null,
            ["code_score_option_0002_01"],
            "",
            isSpScoreAttack: true
        );
    }
}
