/*
 * Fills both sides of the opening shown before a duel: PvPInReSort gathers names, ranks and
 * strengths, and PvPWaveSet draws the fighter for each side.
 */
using Orvane.Core;

namespace Orvane.Battle.Unit;

// Before a duel both parties present themselves.
public sealed partial class BattleUnitManager
{
    /// <summary>Each side with its strength and one of its fighters, drawn by chance.</summary>
    public void PvPInReSort()
    {
        var battle = record;
        var own = battle.battle_partyVOs[0];
        var rival = battle.pvpRivalVO.enemy_player;
        // The rival's strength is looked up by id in the sorted list of rivals; one who is not
        // listed there counts as 0.
        int rivalPower = App.proxy.pvpProxy.sortPvpRivalList().Find(known => known.id == rival.id)?.power ?? 0;
        var opening = uiManager.waveFade._pvpAnimParent;
        uiManager.ShowWaveFade();
        PvPWaveSet(opening.OwnSide, ownBattleUnitList, own.player_name, own.player_rank, own.unitVOs.Sum(static unit => unit.power));
        PvPWaveSet(opening.RivalSide, pvpEnemyBattleUnitList, rival.name, rival.rank, rivalPower);
        opening.Face();
    }

    private static void PvPWaveSet(UI.VersusSide side, IReadOnlyList<PartyBattleUnit> fighters, string name, int rank, int power)
    {
        // At least one fighter must have party_index 0, since the draw indexes this list.
        var first = fighters.Where(static view => view.party_index == 0).ToList();
        side.Show(name, rank, power, first[App.Chance.Next(first.Count)].unitVO, first.ConvertAll(static view => view.Chip.Sheet));
    }
}
