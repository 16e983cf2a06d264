namespace Art;

/// <summary>
/// One line describes a person: the small figure and the large portrait are both made from it.
/// Manner: how the portrait stands at rest. Build: plain, small, tall, broad. Sex: woman, man. Age: young, adult, old.
/// Extra: one oddity (book, braid, beard).
/// </summary>
internal record Look(
    string Name,
    string Force,
    string Attribute,
    string HairFront,
    string HairBack,
    string HairColour,
    string Skin,
    string EyeColour,
    string Eyes,
    string Mouth,
    string Outfit,
    string Cloth,
    string Hat,
    string Weapon,
    string Manner,
    string Cape = "none",
    string Extra = "",
    string Build = "plain",
    string Sex = "woman",
    string Age = "adult",
    bool Glasses = false
)
{
    /// <summary>From 0 to 37: people who stand side by side neither breathe nor blink together.</summary>
    public int Rhythm => Name.Sum(letter => letter) % 38;
}
