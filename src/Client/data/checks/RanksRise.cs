namespace Orvane.VO.Checks;

/// <summary>The rank that experience reaches is looked for in the order of the rows, and a new player must find one.</summary>
public sealed class RanksRise : IMasterCheck
{
    public IEnumerable<MasterProblem> Run(MasterContent content)
    {
        var ranks = content.Store.player_rank_masters;
        for (var index = 0; index < ranks.Count; index++)
        {
            var row = ranks[index];
            if (index == 0 && row.total_required_exp != 0)
                yield return new MasterProblem("player_rank_masters", 1, "the first rank must need no experience");
            if (index > 0 && (row.rank != ranks[index - 1].rank + 1 || row.total_required_exp <= ranks[index - 1].total_required_exp))
                yield return new MasterProblem(
                    "player_rank_masters",
                    index + 1,
                    "must follow the rank before it, and need more experience"
                );
        }
    }
}
