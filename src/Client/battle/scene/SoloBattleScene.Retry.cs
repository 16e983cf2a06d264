/*
 * Starts the battle again with the selected parties: it notes battle, fighters and party kind
 * first, then goes through the dummy scene, whose callback loads the new attempt.
 */
using Orvane.Core;
using Orvane.VO;

namespace Orvane.SceneController;

// A second try after a defeat.
public sealed partial class SoloBattleScene
{
    /// <summary>The same parties try again.</summary>
    public void OnClickReBattle()
    {
        var core = App.core;
        var battle = core.currentBattleVO!;
        // One flat list, party after party.
        List<int> unitIds = [.. core.selectedPartyVOs.SelectMany(static party => party.unitIdsFillZero)];
        int kind = core.selectedPartyKind;
        KeepAssets();
        DummySceneController.Load(() =>
        {
            // A tower is re-entered at its current step, without supporters; other battles go by
            // quest code.
            if (kind == (int)PartyVO.KINDS.TOWER)
                LoadAsTower(battle.towerVO.currentTowerStepMasterVO.code, kind, unitIds, 0, 0, false, battle.towerVO);
            else
                Load(battle.quest_code, kind, unitIds, core.selectedSupporterIds, eventCode);
        });
    }
}
