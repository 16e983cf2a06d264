namespace Orvane.VO.Checks;

/// <summary>One rule that the master data must keep. Every class of this kind runs by itself.</summary>
public interface IMasterCheck
{
    IEnumerable<MasterProblem> Run(MasterContent content);
}

/// <param name="List">The list, and so the file in <c>content/master</c>; empty when it is about no row.</param>
/// <param name="Row">Counted from 1, as one counts in the file; 0 where a row is missing.</param>
public readonly record struct MasterProblem(string List, int Row, string Text)
{
    public override string ToString() =>
        List.Length == 0 ? Text
        : Row > 0 ? $"{List}.json, row {Row}: {Text}"
        : $"{List}.json: {Text}";
}
