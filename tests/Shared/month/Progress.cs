namespace LocalServer.Tests.Month;

/// <summary>How far a player is, with the four fighters whom he raises.</summary>
public sealed record Progress(double Rank, double SoulRank, double Affection, double Skills)
{
    /// <summary>
    /// What the rows of quests, shops, draws and growth promise together to somebody who plays half an hour every evening and pays nothing.
    /// </summary>
    private static readonly (int Evening, Progress Progress)[] Promises =
    [
        (1, new(10, 3, 3, 2)),
        (3, new(14, 4, 8, 3)),
        (7, new(19, 5, 12, 3)),
        (14, new(30, 6, 13, 4)),
        (30, new(45, 7, 15, 5)),
        (60, new(63, 11, 20, 5)),
        (120, new(95, 15, 30, 5)),
    ];

    /// <summary>What is promised for an evening.</summary>
    public static Progress PromisedFor(int evening)
    {
        var next = Array.FindIndex(Promises, promise => promise.Evening >= evening);
        if (next < 0)
            return Promises[^1].Progress;
        var (end, there) = Promises[next];
        if (end == evening)
            return there;
        var (begin, here) = Promises[next - 1];
        var way = (double)(evening - begin) / (end - begin);
        return new(
            double.Lerp(here.Rank, there.Rank, way),
            double.Lerp(here.SoulRank, there.SoulRank, way),
            double.Lerp(here.Affection, there.Affection, way),
            double.Lerp(here.Skills, there.Skills, way)
        );
    }
}
