namespace LocalServer.Masters;

/// <summary>Rows of which one comes by chance: each as often as its share of their weights.</summary>
public sealed class Lots(IReadOnlyList<Row> rows)
{
    private readonly int[] weights = [.. rows.Select(row => row.Number("weight"))];

    public Row Draw(Random chance)
    {
        var draw = chance.Next(weights.Sum());
        var place = 0;
        while ((draw -= weights[place]) >= 0)
            place++;
        return rows[place];
    }
}
