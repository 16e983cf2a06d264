namespace Art;

/// <summary>
/// How a body is proportioned: shares of the plain one. The joints stay the same, so that every clip, weapon and hat fits.
/// Shoulders and Neck belong to the large portrait: its breadth, and how far the body lies below the head.
/// Breath = ms from one breath to the next.
/// </summary>
internal sealed record Build(
    double Legs = 1,
    double Trunk = 1,
    double Breadth = 1,
    double Limbs = 1,
    double Head = 1,
    double Shoulders = 1,
    double Neck = 0,
    int Breath = 2200
)
{
    private const double Sole = 6; // below the ankle, whatever the legs measure

    private static readonly Dictionary<string, Build> Known = new()
    {
        ["plain"] = new(),
        ["small"] = new(Legs: 0.68, Trunk: 0.84, Breadth: 1.1, Limbs: 1.02, Head: 0.98, Shoulders: 0.92, Neck: -12, Breath: 1900),
        ["tall"] = new(Legs: 1.36, Trunk: 1.16, Breadth: 0.88, Limbs: 0.9, Head: 0.92, Shoulders: 0.93, Neck: 12, Breath: 2400),
        ["broad"] = new(Legs: 0.98, Trunk: 1.1, Breadth: 1.34, Limbs: 1.26, Head: 1, Shoulders: 1.17, Breath: 2700),
    };

    public static Build Named(string name) => Known[name];

    public double HipHeight => 22 * Legs + Sole;

    /// <summary>To the top of the head.</summary>
    public double Height => HipHeight + 29 * Trunk + 41 * Head;

    /// <summary>A lying or rolling body rests on its head and back, not on its legs: how far it has to be lifted.</summary>
    public double Lift(double turn)
    {
        var (sine, cosine) = Math.SinCos(turn * Math.PI / 180);
        return (1 - cosine) / 2 * (Height - 98 * Legs) + Math.Abs(sine) * 19 * (Head - Legs);
    }
}
