using System.Text.Json;

namespace Art;

/// <summary>
/// One line describes a person: the small figure and the large portrait are both made from it.
/// Manner: how the portrait stands at rest. Extra: one oddity. A word that nobody can draw throws.
/// </summary>
internal record Look(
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
    /// <summary>The person's row in the master data.</summary>
    public JsonElement Row { get; init; }

    public string Name => Row.Text("name");
    public string Force => SharedPictures.Forces[Row.Number("group") - 1].Name;
    public string Attribute => Elements.NameOf(Row.Number("attribute_kind"))!;

    public string HairFront { get; init; } = OneOf("sweep part fringe curl spike slick", HairFront);
    public string HairBack { get; init; } = OneOf("short bob long curls braid high tail twin", HairBack);
    public string Eyes { get; init; } = OneOf("round sharp sleepy merry", Eyes);
    public string Mouth { get; init; } = OneOf("smile grin flat", Mouth);
    public string Outfit { get; init; } = OneOf("tunic robe coat apron armor", Outfit);
    public string Cape { get; init; } = OneOf("none plain feather wings pinions", Cape);
    public string Extra { get; init; } = Extra == "" ? "" : OneOf("book braid beard", Extra);
    public string Sex { get; init; } = OneOf("woman man", Sex);
    public string Age { get; init; } = OneOf("young adult old", Age);

    public string Hat { get; init; } =
        OneOf(
            "none witch hood pointed-hood beret crown helm feather top goggles royal stovepipe kerchief ram stag ox cone puff nightcap leather "
                + "plumed dove cocked dented paper",
            Hat
        );

    private static string OneOf(string words, string word) =>
        words.Split(' ').Contains(word) ? word : throw new ArgumentException($"Nobody can draw '{word}'. There are: {words}");

    /// <summary>From 0 to 37: people who stand side by side neither breathe nor blink together.</summary>
    public int Rhythm => Name.Sum(letter => letter) % 38;
}
