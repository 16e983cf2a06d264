namespace Rules.Protocol;

/// <summary>The elements of fighters and skills.</summary>
public enum Element
{
    Fire = 10,
    Water = 11,
    Wind = 12,
    Light = 20,
    Dark = 21,
    Holy = 30,
    Curse = 31,
}

public static class Elements
{
    /// <summary>As the names of pictures have it; null for blows and what has none.</summary>
    public static string? NameOf(int attribute) =>
        (Element)attribute switch
        {
            Element.Fire => "fire",
            Element.Water => "water",
            Element.Wind => "wind",
            Element.Light => "light",
            Element.Dark => "dark",
            Element.Holy => "holy",
            Element.Curse => "curse",
            _ => null,
        };
}
