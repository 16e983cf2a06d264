namespace Rules.Protocol;

/// <summary>The elements of fighters and skills.</summary>
public static class Elements
{
    /// <summary>As the names of pictures have it; null for blows and what has none.</summary>
    public static string? NameOf(int attribute) =>
        attribute switch
        {
            10 => "fire",
            11 => "water",
            12 => "wind",
            20 => "light",
            21 => "dark",
            30 => "holy",
            31 => "curse",
            _ => null,
        };
}
