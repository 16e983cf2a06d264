namespace Art;

/// <summary>A fighter of the game: the code of its row, its rarity and its look.</summary>
internal sealed record Fighter(string Code, string Latin, int Rarity, Look Look)
{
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
    public int Bursts => Math.Max(1, Rarity - 1);
}

/// <summary>The fighters, one line each: the same line makes the small figure, the portrait, the cards and the cut-in.</summary>
internal static class Fighters
{
    public static readonly Fighter[] All =
    [
        new(
            "code_unit_3101_01",
            "Oriel",
            5,
            new(
                Name: "オリエル",
                Force: "Mireth",
                Attribute: "light",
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
            4,
            new(
                Name: "ナギ",
                Force: "Mireth",
                Attribute: "water",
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
            4,
            new(
                Name: "ドルガン",
                Force: "Talvor",
                Attribute: "holy",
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
            5,
            new(
                Name: "ベッカ",
                Force: "Talvor",
                Attribute: "fire",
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
            5,
            new(
                Name: "ハルマ",
                Force: "Mireth",
                Attribute: "dark",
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
            4,
            new(
                Name: "フィン",
                Force: "Corvin",
                Attribute: "wind",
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
            5,
            new(
                Name: "セレス",
                Force: "Quillon",
                Attribute: "light",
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
            5,
            new(
                Name: "モルガ",
                Force: "Corvin",
                Attribute: "curse",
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
            5,
            new(
                Name: "ヴァイス",
                Force: "Quillon",
                Attribute: "dark",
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
            5,
            new(
                Name: "ガスパル",
                Force: "Talvor",
                Attribute: "wind",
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
            4,
            new(
                Name: "オーレン",
                Force: "Mireth",
                Attribute: "wind",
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
            2,
            new(
                Name: "ユズリ",
                Force: "Mireth",
                Attribute: "water",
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
            3,
            new(
                Name: "トマリ",
                Force: "Mireth",
                Attribute: "fire",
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
            4,
            new(
                Name: "イサナ",
                Force: "Mireth",
                Attribute: "water",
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
            3,
            new(
                Name: "クラース",
                Force: "Talvor",
                Attribute: "holy",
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
            1,
            new(
                Name: "コッペ",
                Force: "Talvor",
                Attribute: "light",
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
            3,
            new(
                Name: "トッテ",
                Force: "Talvor",
                Attribute: "dark",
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
            4,
            new(
                Name: "ゼンマ",
                Force: "Talvor",
                Attribute: "curse",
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
            3,
            new(
                Name: "ツグミ",
                Force: "Corvin",
                Attribute: "fire",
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
            3,
            new(
                Name: "カケス",
                Force: "Corvin",
                Attribute: "dark",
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
            3,
            new(
                Name: "ヒヨリ",
                Force: "Corvin",
                Attribute: "holy",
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
            4,
            new(
                Name: "ハトバ",
                Force: "Corvin",
                Attribute: "wind",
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
            4,
            new(
                Name: "シオリ",
                Force: "Corvin",
                Attribute: "light",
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
            2,
            new(
                Name: "アズク",
                Force: "Quillon",
                Attribute: "water",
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
            4,
            new(
                Name: "シジマ",
                Force: "Quillon",
                Attribute: "fire",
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
            3,
            new(
                Name: "コヨミ",
                Force: "Quillon",
                Attribute: "holy",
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
            3,
            new(
                Name: "レイギ",
                Force: "Quillon",
                Attribute: "curse",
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
            3,
            new(
                Name: "ウタタ",
                Force: "Quillon",
                Attribute: "dark",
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

    public static Fighter Named(string latin) => All.First(fighter => fighter.Latin == latin);
}
