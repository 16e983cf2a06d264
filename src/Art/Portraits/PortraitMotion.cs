namespace Art;

/// <summary>
/// How a living portrait differs from its still drawing. Breath 0 to 1; Rise lifts the head; Nod and Sway are degrees:
/// the head's own and those of what hangs from it. Eyes and Mouth replace those of the expression.
/// </summary>
internal sealed record PortraitMotion(
    double Breath = 0,
    double Rise = 0,
    double Nod = 0,
    double Sway = 0,
    string? Eyes = null,
    string? Mouth = null
)
{
    public static readonly PortraitMotion Still = new();
}
