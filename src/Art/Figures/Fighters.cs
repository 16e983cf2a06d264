/*
 * Holds the table of playable fighters and joins each one to its data row and its drawn look.
 * Building a Fighter looks up the row in "unit_masters" by its code and stores it inside the look,
 * so whoever receives the look also has the numbers of the row. Fighters creates the whole table
 * when its static field is initialised, which means the master rows must be readable before the
 * class is first used. Callers take a fighter from the array or by name, then ask it for its look,
 * its image name, its burst count or its changed look. The changed look is derived on demand from
 * the stored one, so it keeps the same row.
 */
namespace Art;

/// <summary>A fighter of the game: the code of its row and its look.</summary>
internal sealed record Fighter(string Code, string Latin, Look Look)
{
    /// <summary>
    /// This replaces the property the record would make by itself: on the right, Look and Code are
    /// the constructor's parameters, and the property receives a copy with Row filled in. For
    /// "code_unit_3312_01" that is the first row whose "code" text is exactly the same. If no row
    /// matches, First throws and the fighter cannot be built. The initialiser runs only in the
    /// constructor, so a copy made using "with" and another Code would still carry the old row.
    /// </summary>
    public Look Look { get; } = Look with { Row = MasterRows.All("unit_masters").First(row => row.Text("code") == Code) };

    /// <summary>Who changes in a battle does so with wings. The hat tells what has woken up.</summary>
    private static readonly Dictionary<string, (string Hat, string Cloth, string Cape)> Changes = new()
    {
        ["Hatoba"] = ("dove", "#3C6F78", "pinions"),
        ["Morga"] = ("paper", "#2E2340", "wings"),
    };

    /// <summary>The look after the change; null for those who never change.</summary>
    public Look? Transformed =>
        Changes.TryGetValue(Latin, out var change) ? Look with { Hat = change.Hat, Cloth = change.Cloth, Cape = change.Cape } : null;

    /// <summary>What package paths call it: "3101_01".</summary>
    public string Image => Code.Replace("code_unit_", "");

    /// <summary>How many burst breaks the fighter has: each needs a picture with one more torn seam.</summary>
    public int Bursts => Look.Row.Number("burst_break_count");
}

/// <summary>The fighters, one line each: the same line makes the small figure, the portrait, the cards and the cut-in.</summary>
internal static class Fighters
{
    /// <summary>
    /// Arguments left out of an entry take the defaults of Look; Oriel, for instance, names no
    /// Build, Cape or Age. The words are compared as plain strings by the drawing code: "armor"
    /// gives steel sleeves, "bow" and "shortbow" get a drawn string, and an outfit without a case
    /// of its own is cut like "tunic". A misspelt word can therefore change a picture without an
    /// error. Latin must equal a key of Changes for the fighter to have a second look. One code
    /// without a row makes the initialisation of the whole table fail, not just that entry.
    /// </summary>
    public static readonly Fighter[] All =
    [
        new(
            "code_unit_3101_01",
            "Oriel",
            new(
                HairFront: "part",
                HairBack: "short",
                HairColour: "#C9602F",
                Skin: "#F8D3B0",
                EyeColour: "#2F8F7A",
                Eyes: "round",
                Mouth: "smile",
                Outfit: "robe",
                Cloth: "#1F5F66",
                Hat: "witch",
                Weapon: "lantern",
                Manner: "guiding",
                Extra: "braid"
            )
        ),
        new(
            "code_unit_3232_01",
            "Nagi",
            new(
                HairFront: "fringe",
                HairBack: "bob",
                HairColour: "#8FC3D6",
                Skin: "#FBE0C8",
                EyeColour: "#2E6FA8",
                Eyes: "sleepy",
                Mouth: "flat",
                Outfit: "coat",
                Cloth: "#2B6C8C",
                Hat: "beret",
                Weapon: "umbrella",
                Manner: "dreamy",
                Sex: "man",
                Age: "young"
            )
        ),
        new(
            "code_unit_3312_01",
            "Dorgan",
            new(
                HairFront: "curl",
                HairBack: "short",
                HairColour: "#8C5A36",
                Skin: "#E8B48A",
                EyeColour: "#7A4A22",
                Eyes: "round",
                Mouth: "smile",
                Outfit: "armor",
                Cloth: "#8B5128",
                Hat: "helm",
                Weapon: "hammer",
                Manner: "tender",
                Build: "broad",
                Extra: "beard",
                Sex: "man"
            )
        ),
        new(
            "code_unit_3311_01",
            "Becca",
            new(
                HairFront: "spike",
                HairBack: "short",
                HairColour: "#E0633A",
                Skin: "#B97B52",
                EyeColour: "#F2A33A",
                Eyes: "sharp",
                Mouth: "grin",
                Outfit: "apron",
                Cloth: "#A14A2E",
                Hat: "goggles",
                Weapon: "pan",
                Manner: "bold"
            )
        ),
        new(
            "code_unit_3242_01",
            "Haruma",
            new(
                HairFront: "part",
                HairBack: "bob",
                HairColour: "#D9D3CB",
                Skin: "#E8B48A",
                EyeColour: "#6B5A9A",
                Eyes: "sleepy",
                Mouth: "smile",
                Outfit: "robe",
                Cloth: "#3C4A74",
                Hat: "hood",
                Weapon: "lantern",
                Manner: "dreamy",
                Build: "small",
                Extra: "book",
                Age: "old"
            )
        ),
        new(
            "code_unit_3231_01",
            "Finn",
            new(
                HairFront: "sweep",
                HairBack: "tail",
                HairColour: "#D9B46A",
                Skin: "#F8D3B0",
                EyeColour: "#2F8A5A",
                Eyes: "merry",
                Mouth: "grin",
                Outfit: "tunic",
                Cloth: "#3F6B4E",
                Hat: "feather",
                Weapon: "bow",
                Manner: "merry",
                Cape: "feather",
                Sex: "man"
            )
        ),
        new(
            "code_unit_3332_01",
            "Ceres",
            new(
                HairFront: "sweep",
                HairBack: "twin",
                HairColour: "#F0CF7C",
                Skin: "#F8D3B0",
                EyeColour: "#3F7FB0",
                Eyes: "round",
                Mouth: "smile",
                Outfit: "armor",
                Cloth: "#A8343C",
                Hat: "crown",
                Weapon: "sword",
                Manner: "proud",
                Cape: "plain"
            )
        ),
        new(
            "code_unit_3302_01",
            "Morga",
            new(
                HairFront: "fringe",
                HairBack: "long",
                HairColour: "#4A3350",
                Skin: "#FBE0C8",
                EyeColour: "#C8407A",
                Eyes: "sleepy",
                Mouth: "smile",
                Outfit: "robe",
                Cloth: "#59355C",
                Hat: "top",
                Weapon: "scissors",
                Manner: "sly"
            )
        ),
        new(
            "code_unit_3313_01",
            "Weiss",
            new(
                HairFront: "slick",
                HairBack: "tail",
                HairColour: "#C9CBD6",
                Skin: "#B97B52",
                EyeColour: "#7A5AB8",
                Eyes: "sharp",
                Mouth: "flat",
                Outfit: "coat",
                Cloth: "#4A3F6E",
                Hat: "none",
                Weapon: "quill",
                Manner: "strict",
                Build: "tall",
                Cape: "plain",
                Sex: "man"
            )
        ),
        new(
            "code_unit_3103_01",
            "Gaspar",
            new(
                HairFront: "curl",
                HairBack: "short",
                HairColour: "#E6E0D2",
                Skin: "#8A5638",
                EyeColour: "#D08A3A",
                Eyes: "round",
                Mouth: "grin",
                Outfit: "coat",
                Cloth: "#8A3E34",
                Hat: "royal",
                Weapon: "scepter",
                Manner: "proud",
                Build: "broad",
                Cape: "plain",
                Extra: "beard",
                Sex: "man",
                Age: "old"
            )
        ),
        new(
            "code_unit_3402_01",
            "Oren",
            new(
                HairFront: "part",
                HairBack: "short",
                HairColour: "#C9602F",
                Skin: "#F8D3B0",
                EyeColour: "#2F8F7A",
                Eyes: "sharp",
                Mouth: "flat",
                Outfit: "coat",
                Cloth: "#1F5F66",
                Hat: "stovepipe",
                Weapon: "duster",
                Manner: "strict",
                Build: "tall",
                Sex: "man"
            )
        ),
        new(
            "code_unit_3403_01",
            "Yuzuri",
            new(
                HairFront: "fringe",
                HairBack: "twin",
                HairColour: "#E0A0A8",
                Skin: "#FBE0C8",
                EyeColour: "#2E6FA8",
                Eyes: "merry",
                Mouth: "smile",
                Outfit: "apron",
                Cloth: "#2B6C8C",
                Hat: "kerchief",
                Weapon: "parasol",
                Manner: "shy",
                Build: "small",
                Age: "young"
            )
        ),
        new(
            "code_unit_3404_01",
            "Tomari",
            new(
                HairFront: "slick",
                HairBack: "bob",
                HairColour: "#4A3350",
                Skin: "#B97B52",
                EyeColour: "#D08A3A",
                Eyes: "round",
                Mouth: "smile",
                Outfit: "coat",
                Cloth: "#24506A",
                Hat: "ox",
                Weapon: "lighthouse",
                Manner: "bold",
                Build: "broad",
                Cape: "plain"
            )
        ),
        new(
            "code_unit_3405_01",
            "Isana",
            new(
                HairFront: "sweep",
                HairBack: "long",
                HairColour: "#5C8FB5",
                Skin: "#F8D3B0",
                EyeColour: "#2E6FA8",
                Eyes: "round",
                Mouth: "flat",
                Outfit: "robe",
                Cloth: "#2B5C8C",
                Hat: "cone",
                Weapon: "plume",
                Manner: "shy",
                Build: "small",
                Age: "young"
            )
        ),
        new(
            "code_unit_3406_01",
            "Klaas",
            new(
                HairFront: "part",
                HairBack: "bob",
                HairColour: "#DAD6CE",
                Skin: "#E8B48A",
                EyeColour: "#7A4A22",
                Eyes: "merry",
                Mouth: "smile",
                Outfit: "apron",
                Cloth: "#8B5128",
                Hat: "beret",
                Weapon: "mallet",
                Manner: "guiding",
                Build: "small",
                Glasses: true,
                Extra: "beard",
                Sex: "man",
                Age: "old"
            )
        ),
        new(
            "code_unit_3407_01",
            "Koppe",
            new(
                HairFront: "curl",
                HairBack: "short",
                HairColour: "#D9B46A",
                Skin: "#F8D3B0",
                EyeColour: "#7A4A22",
                Eyes: "round",
                Mouth: "grin",
                Outfit: "apron",
                Cloth: "#A14A2E",
                Hat: "puff",
                Weapon: "tray",
                Manner: "merry",
                Build: "broad",
                Sex: "man",
                Age: "young"
            )
        ),
        new(
            "code_unit_3408_01",
            "Totte",
            new(
                HairFront: "sweep",
                HairBack: "tail",
                HairColour: "#6F8F5A",
                Skin: "#E8B48A",
                EyeColour: "#7A4A22",
                Eyes: "round",
                Mouth: "flat",
                Outfit: "tunic",
                Cloth: "#8B5128",
                Hat: "leather",
                Weapon: "polehammer",
                Manner: "shy",
                Build: "tall"
            )
        ),
        new(
            "code_unit_3409_01",
            "Zenma",
            new(
                HairFront: "part",
                HairBack: "bob",
                HairColour: "#E6E0D2",
                Skin: "#F8D3B0",
                EyeColour: "#7A4A22",
                Eyes: "sharp",
                Mouth: "flat",
                Outfit: "robe",
                Cloth: "#6A4A2E",
                Hat: "none",
                Weapon: "clockhands",
                Manner: "strict",
                Build: "small",
                Age: "old"
            )
        ),
        new(
            "code_unit_3410_01",
            "Tsugumi",
            new(
                HairFront: "spike",
                HairBack: "high",
                HairColour: "#C9602F",
                Skin: "#B97B52",
                EyeColour: "#F2A33A",
                Eyes: "round",
                Mouth: "grin",
                Outfit: "coat",
                Cloth: "#59355C",
                Hat: "cocked",
                Weapon: "plume",
                Manner: "hushing",
                Cape: "feather",
                Age: "young"
            )
        ),
        new(
            "code_unit_3411_01",
            "Kakesu",
            new(
                HairFront: "slick",
                HairBack: "short",
                HairColour: "#4A3350",
                Skin: "#E8B48A",
                EyeColour: "#7A5AB8",
                Eyes: "sleepy",
                Mouth: "smile",
                Outfit: "coat",
                Cloth: "#3B3550",
                Hat: "dented",
                Weapon: "shaded-lamp",
                Manner: "sly",
                Build: "tall",
                Sex: "man"
            )
        ),
        new(
            "code_unit_3412_01",
            "Hiyori",
            new(
                HairFront: "fringe",
                HairBack: "bob",
                HairColour: "#F0CF7C",
                Skin: "#F8D3B0",
                EyeColour: "#2E6FA8",
                Eyes: "merry",
                Mouth: "grin",
                Outfit: "robe",
                Cloth: "#6B5A9A",
                Hat: "pointed-hood",
                Weapon: "shortbow",
                Manner: "guiding",
                Build: "small",
                Age: "young"
            )
        ),
        new(
            "code_unit_3413_01",
            "Hatoba",
            new(
                HairFront: "curl",
                HairBack: "short",
                HairColour: "#565064",
                Skin: "#B97B52",
                EyeColour: "#7A4A22",
                Eyes: "sleepy",
                Mouth: "flat",
                Outfit: "armor",
                Cloth: "#59355C",
                Hat: "plumed",
                Weapon: "opener",
                Manner: "hushing",
                Build: "broad",
                Cape: "feather",
                Extra: "beard",
                Sex: "man"
            )
        ),
        new(
            "code_unit_3414_01",
            "Shiori",
            new(
                HairFront: "part",
                HairBack: "long",
                HairColour: "#8FB07A",
                Skin: "#F8D3B0",
                EyeColour: "#2F8A5A",
                Eyes: "round",
                Mouth: "smile",
                Outfit: "tunic",
                Cloth: "#3F6B4E",
                Hat: "beret",
                Weapon: "bookmark",
                Manner: "dreamy",
                Extra: "book"
            )
        ),
        new(
            "code_unit_3415_01",
            "Azuku",
            new(
                HairFront: "sweep",
                HairBack: "short",
                HairColour: "#8C5A36",
                Skin: "#FBE0C8",
                EyeColour: "#7A4A22",
                Eyes: "round",
                Mouth: "flat",
                Outfit: "coat",
                Cloth: "#A8343C",
                Hat: "ram",
                Weapon: "lost-umbrella",
                Manner: "strict",
                Sex: "man"
            )
        ),
        new(
            "code_unit_3416_01",
            "Shijima",
            new(
                HairFront: "slick",
                HairBack: "long",
                HairColour: "#C9CBD6",
                Skin: "#B97B52",
                EyeColour: "#C8407A",
                Eyes: "sharp",
                Mouth: "grin",
                Outfit: "robe",
                Cloth: "#A8343C",
                Hat: "top",
                Weapon: "gavel",
                Manner: "hushing",
                Build: "tall",
                Cape: "plain"
            )
        ),
        new(
            "code_unit_3417_01",
            "Koyomi",
            new(
                HairFront: "fringe",
                HairBack: "twin",
                HairColour: "#4A3350",
                Skin: "#FBE0C8",
                EyeColour: "#C8407A",
                Eyes: "sleepy",
                Mouth: "flat",
                Outfit: "coat",
                Cloth: "#7C2B2A",
                Hat: "none",
                Weapon: "date-lamp",
                Manner: "strict",
                Build: "small",
                Age: "young"
            )
        ),
        new(
            "code_unit_3418_01",
            "Reigi",
            new(
                HairFront: "part",
                HairBack: "short",
                HairColour: "#C9CBD6",
                Skin: "#E8B48A",
                EyeColour: "#7A4A22",
                Eyes: "merry",
                Mouth: "flat",
                Outfit: "armor",
                Cloth: "#6E2F38",
                Hat: "stag",
                Weapon: "greatsword",
                Manner: "tender",
                Build: "broad",
                Cape: "plain",
                Sex: "man"
            )
        ),
        new(
            "code_unit_3419_01",
            "Utata",
            new(
                HairFront: "curl",
                HairBack: "curls",
                HairColour: "#E0A0A8",
                Skin: "#F8D3B0",
                EyeColour: "#7A5AB8",
                Eyes: "sleepy",
                Mouth: "smile",
                Outfit: "robe",
                Cloth: "#4A3F6E",
                Hat: "nightcap",
                Weapon: "waking-lamp",
                Manner: "drowsy"
            )
        ),
    ];

    /// <summary>
    /// Searches from the top by the exact Latin name, upper and lower case included, and not by the
    /// unit code. "Nagi" finds the second entry, while "nagi" finds none and makes First throw.
    /// Were two entries to share a name, the earlier one would be returned, so a new fighter needs
    /// a name of its own.
    /// </summary>
    public static Fighter Named(string latin) => All.First(fighter => fighter.Latin == latin);
}
