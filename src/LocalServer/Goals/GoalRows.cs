using LocalServer.Masters;

namespace LocalServer.Goals;

/// <summary>The rows of goals by what they count: a battle's end asks for a dozen of the hundreds of enemies and skills in the book.</summary>
internal sealed class GoalRows(MasterRows masters)
{
    private readonly ILookup<(GoalKind, string), Row> rows = masters
        .All("achievement_masters")
        .ToLookup(static row => ((GoalKind)row.Number("kind"), row.Text("kind_code")));

    /// <param name="code">What it must be done with; empty for goals that take anything.</param>
    public IEnumerable<Row> For(GoalKind kind, string code = "") => rows[(kind, code)];
}
