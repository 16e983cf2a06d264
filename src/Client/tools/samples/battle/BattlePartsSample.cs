/*
 * Lays single battle widgets out on a PartSheet and feeds them hand-made data, so that no battle
 * has to run. The first row shows status entries built by Status; the later rows hold a cut-in,
 * the automatic switch and a raid report. That report borrows up to four of the player's units.
 */
using Orvane.Battle;
using Orvane.Battle.BattleInfo;
using Orvane.Battle.UI;
using Orvane.Core;
using Orvane.VO;
using static Orvane.VO.ActiveAbilityEffectMasterVO;

namespace Orvane.Tools;

/// <summary>Parts of battles and their reports that nothing opens yet.</summary>
public sealed class BattlePartsSample : ISample
{
    public void Show(Stage stage)
    {
        var sheet = PartSheet.Open(stage);
        var resistance = sheet.Add<BuffEffectItem>("状態");
        resistance.Initialize(Status(BuffKinds.Resist, isGood: true, attribute: 11));
        resistance.AddDescription(Status(BuffKinds.Resist, isGood: true, attribute: 10));
        sheet.Add<BuffEffectItem>().Initialize(Status(BuffKinds.Offense, isGood: false, attribute: 1));
        sheet.Add<BuffEffectItem>().Initialize(Status(BuffKinds.Offense, isGood: true, attribute: 21));
        sheet.Add<BuffEffectItem>().Initialize(Status(BuffKinds.Poison, isGood: false, attribute: 0));
        sheet.NextRow();
        var fighters = App.core.unitVOs.Take(4).ToList();
        // Places count from 1 because the report below divides by them, and they are its
        // dictionary keys, so they must be set before it is built. The second fighter takes 12480
        // / 2 = 6240 and gives 310 * 2 = 620.
        foreach (var (place, fighter) in fighters.Index())
            fighter.battle_index = place + 1;
        var party = new BattlePartyVO { player_name = "夜ふかし", player_rank = 42 };
        party.unitVOs.AddRange(fighters);
        var report = new BattleReportVO
        {
            takeDamages = fighters.ToDictionary(static fighter => fighter.battle_index, static fighter => 12480 / fighter.battle_index),
            giveDamages = fighters.ToDictionary(static fighter => fighter.battle_index, static fighter => 310 * fighter.battle_index),
        };
        sheet.Add<ChainCutin>("小さなカットイン").Play();
        sheet.Add<SetAI>("自動");
        sheet.NextRow();
        sheet.Add<ReportPartyListItem>("レイドの報告").Initialize(party, report, isRaid: true);
    }

    private static Buff Status(BuffKinds kind, bool isGood, int attribute) =>
        new()
        {
            kind = (int)kind,
            buff = isGood,
            attr = attribute,
        };
}
