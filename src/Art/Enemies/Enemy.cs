namespace Art;

/// <summary>One enemy = one line. Size: small, medium, large, boss. Any body takes any eyes, mouth, top and weapon.</summary>
internal sealed record Enemy(
    string Code,
    string Size,
    string Attribute,
    string Body,
    string Main = "",
    string Second = "",
    string Eyes = "slit",
    string Mouth = "fangs",
    string Top = "",
    string Hold = ""
)
{
    public bool Heavy => Size is "large" or "boss";

    /// <summary>Units from the ground to the top.</summary>
    public double Height =>
        Size switch
        {
            "boss" => 300,
            "large" => 160,
            "medium" => 95,
            _ => 60,
        };

    /// <summary>How much larger than others of its kind it is.</summary>
    public double Growth => Body == "turtle" && Heavy ? 1.6 : 1;

    public double Contour =>
        Size switch
        {
            "boss" => 3.4,
            "large" => 3,
            _ => 2.5,
        };

    public double ShadowWidth =>
        Size switch
        {
            "boss" => Body == "moth" ? 70 : 95,
            "large" => 74,
            "medium" => 40,
            _ => 34,
        };

    /// <summary>Some bosses do not stand above their middle.</summary>
    public double ShadowShift =>
        Body switch
        {
            "whale" => 40,
            "dragon" => 10,
            _ => 0,
        };
}
