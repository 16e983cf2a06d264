/*
 * Fills one row per player of a raid from the battle report, then uncovers the rows one by one.
 * The rewards must carry a report.
 */
using Orvane.Core;

namespace Orvane.Battle;

/// <summary>After a battle with others: the own party, then everybody else by the damage that they dealt.</summary>
public sealed class RaidMatchingExpResult : UnitExpResult
{
    public override IEnumerator<Wait> ShowOperation()
    {
        Node.Active = true;
        var report = rewards.Report!;
        int self = App.core.playerVO.id;
        int next = 1;
        int rank = 0;
        foreach (var (player, damage) in report.damagePlayers)
        {
            rank++;
            // The own player takes row 0 without using up a number: if player 7 is oneself, the
            // order 4, 7, 9 fills rows 1, 0, 2 with ranks 1, 2, 3.
            int group = player == self ? 0 : next++;
            if (group < partyGroupGOs.Length)
                partyGroupGOs[group].Get<RaidPlayerRow>()!.Show(report.players.Find(other => other.id == player), damage, rank);
        }
        // Players beyond the bound rows are left out.
        for (int i = 0; i < Math.Min(partyGroupGOs.Length, report.players.Count); i++)
        {
            partyGroupGOs[i].Active = true;
            if (i > 0)
                partyGroupGOs[i].Get<Animator>()!.Play("result_party_raid");
            yield return Wait.Seconds(apart);
        }
    }

    private const double apart = 0.2;
}
