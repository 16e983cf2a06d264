namespace Orvane.VO.Checks;

/// <summary>A missing or repeated key in a list with a look-up would make the whole load fail.</summary>
public sealed class KeysStandOnce : IMasterCheck
{
    public IEnumerable<MasterProblem> Run(MasterContent content) =>
        content.BadKeys.Select(static bad => new MasterProblem(bad.List, bad.Row + 1, bad.Message));
}
