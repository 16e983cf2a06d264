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
                "オリエル",
                "Mireth",
                "light",
                "part",
                "short",
                "#C9602F",
                "#F8D3B0",
                "#2F8F7A",
                "round",
                "smile",
                "robe",
                "#1F5F66",
                "witch",
                "lantern",
                "guiding",
                Extra: "braid"
            )
        ),
        new(
            "code_unit_3232_01",
            "Nagi",
            4,
            new(
                "ナギ",
                "Mireth",
                "water",
                "fringe",
                "bob",
                "#8FC3D6",
                "#FBE0C8",
                "#2E6FA8",
                "sleepy",
                "flat",
                "coat",
                "#2B6C8C",
                "beret",
                "umbrella",
                "dreamy",
                Sex: "man",
                Age: "young"
            )
        ),
        new(
            "code_unit_3312_01",
            "Dorgan",
            4,
            new(
                "ドルガン",
                "Talvor",
                "holy",
                "curl",
                "short",
                "#8C5A36",
                "#E8B48A",
                "#7A4A22",
                "round",
                "smile",
                "armor",
                "#8B5128",
                "helm",
                "hammer",
                "tender",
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
                "ベッカ",
                "Talvor",
                "fire",
                "spike",
                "short",
                "#E0633A",
                "#B97B52",
                "#F2A33A",
                "sharp",
                "grin",
                "apron",
                "#A14A2E",
                "goggles",
                "pan",
                "bold"
            )
        ),
        new(
            "code_unit_3242_01",
            "Haruma",
            5,
            new(
                "ハルマ",
                "Mireth",
                "dark",
                "part",
                "bob",
                "#D9D3CB",
                "#E8B48A",
                "#6B5A9A",
                "sleepy",
                "smile",
                "robe",
                "#3C4A74",
                "hood",
                "lantern",
                "dreamy",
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
                "フィン",
                "Corvin",
                "wind",
                "sweep",
                "tail",
                "#D9B46A",
                "#F8D3B0",
                "#2F8A5A",
                "merry",
                "grin",
                "tunic",
                "#3F6B4E",
                "feather",
                "bow",
                "merry",
                Cape: "feather",
                Sex: "man"
            )
        ),
        new(
            "code_unit_3332_01",
            "Ceres",
            5,
            new(
                "セレス",
                "Quillon",
                "light",
                "sweep",
                "twin",
                "#F0CF7C",
                "#F8D3B0",
                "#3F7FB0",
                "round",
                "smile",
                "armor",
                "#A8343C",
                "crown",
                "sword",
                "proud",
                Cape: "plain"
            )
        ),
        new(
            "code_unit_3302_01",
            "Morga",
            5,
            new(
                "モルガ",
                "Corvin",
                "curse",
                "fringe",
                "long",
                "#4A3350",
                "#FBE0C8",
                "#C8407A",
                "sleepy",
                "smile",
                "robe",
                "#59355C",
                "top",
                "scissors",
                "sly"
            )
        ),
        new(
            "code_unit_3313_01",
            "Weiss",
            5,
            new(
                "ヴァイス",
                "Quillon",
                "dark",
                "slick",
                "tail",
                "#C9CBD6",
                "#B97B52",
                "#7A5AB8",
                "sharp",
                "flat",
                "coat",
                "#4A3F6E",
                "none",
                "quill",
                "strict",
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
                "ガスパル",
                "Talvor",
                "wind",
                "curl",
                "short",
                "#E6E0D2",
                "#8A5638",
                "#D08A3A",
                "round",
                "grin",
                "coat",
                "#8A3E34",
                "royal",
                "scepter",
                "proud",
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
                "オーレン",
                "Mireth",
                "wind",
                "part",
                "short",
                "#C9602F",
                "#F8D3B0",
                "#2F8F7A",
                "sharp",
                "flat",
                "coat",
                "#1F5F66",
                "stovepipe",
                "duster",
                "strict",
                Build: "tall",
                Sex: "man"
            )
        ),
        new(
            "code_unit_3403_01",
            "Yuzuri",
            2,
            new(
                "ユズリ",
                "Mireth",
                "water",
                "fringe",
                "twin",
                "#E0A0A8",
                "#FBE0C8",
                "#2E6FA8",
                "merry",
                "smile",
                "apron",
                "#2B6C8C",
                "kerchief",
                "parasol",
                "shy",
                Build: "small",
                Age: "young"
            )
        ),
        new(
            "code_unit_3404_01",
            "Tomari",
            3,
            new(
                "トマリ",
                "Mireth",
                "fire",
                "slick",
                "bob",
                "#4A3350",
                "#B97B52",
                "#D08A3A",
                "round",
                "smile",
                "coat",
                "#24506A",
                "ox",
                "lighthouse",
                "bold",
                Build: "broad",
                Cape: "plain"
            )
        ),
        new(
            "code_unit_3405_01",
            "Isana",
            4,
            new(
                "イサナ",
                "Mireth",
                "water",
                "sweep",
                "long",
                "#5C8FB5",
                "#F8D3B0",
                "#2E6FA8",
                "round",
                "flat",
                "robe",
                "#2B5C8C",
                "cone",
                "plume",
                "shy",
                Build: "small",
                Age: "young"
            )
        ),
        new(
            "code_unit_3406_01",
            "Klaas",
            3,
            new(
                "クラース",
                "Talvor",
                "holy",
                "part",
                "bob",
                "#DAD6CE",
                "#E8B48A",
                "#7A4A22",
                "merry",
                "smile",
                "apron",
                "#8B5128",
                "beret",
                "mallet",
                "guiding",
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
                "コッペ",
                "Talvor",
                "light",
                "curl",
                "short",
                "#D9B46A",
                "#F8D3B0",
                "#7A4A22",
                "round",
                "grin",
                "apron",
                "#A14A2E",
                "puff",
                "tray",
                "merry",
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
                "トッテ",
                "Talvor",
                "dark",
                "sweep",
                "tail",
                "#6F8F5A",
                "#E8B48A",
                "#7A4A22",
                "round",
                "flat",
                "tunic",
                "#8B5128",
                "leather",
                "polehammer",
                "shy",
                Build: "tall"
            )
        ),
        new(
            "code_unit_3409_01",
            "Zenma",
            4,
            new(
                "ゼンマ",
                "Talvor",
                "curse",
                "part",
                "bob",
                "#E6E0D2",
                "#F8D3B0",
                "#7A4A22",
                "sharp",
                "flat",
                "robe",
                "#6A4A2E",
                "none",
                "clockhands",
                "strict",
                Build: "small",
                Age: "old"
            )
        ),
        new(
            "code_unit_3410_01",
            "Tsugumi",
            3,
            new(
                "ツグミ",
                "Corvin",
                "fire",
                "spike",
                "high",
                "#C9602F",
                "#B97B52",
                "#F2A33A",
                "round",
                "grin",
                "coat",
                "#59355C",
                "cocked",
                "plume",
                "hushing",
                Cape: "feather",
                Age: "young"
            )
        ),
        new(
            "code_unit_3411_01",
            "Kakesu",
            3,
            new(
                "カケス",
                "Corvin",
                "dark",
                "slick",
                "short",
                "#4A3350",
                "#E8B48A",
                "#7A5AB8",
                "sleepy",
                "smile",
                "coat",
                "#3B3550",
                "dented",
                "shaded-lamp",
                "sly",
                Build: "tall",
                Sex: "man"
            )
        ),
        new(
            "code_unit_3412_01",
            "Hiyori",
            3,
            new(
                "ヒヨリ",
                "Corvin",
                "holy",
                "fringe",
                "bob",
                "#F0CF7C",
                "#F8D3B0",
                "#2E6FA8",
                "merry",
                "grin",
                "robe",
                "#6B5A9A",
                "pointed-hood",
                "shortbow",
                "guiding",
                Build: "small",
                Age: "young"
            )
        ),
        new(
            "code_unit_3413_01",
            "Hatoba",
            4,
            new(
                "ハトバ",
                "Corvin",
                "wind",
                "curl",
                "short",
                "#565064",
                "#B97B52",
                "#7A4A22",
                "sleepy",
                "flat",
                "armor",
                "#59355C",
                "plumed",
                "opener",
                "hushing",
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
                "シオリ",
                "Corvin",
                "light",
                "part",
                "long",
                "#8FB07A",
                "#F8D3B0",
                "#2F8A5A",
                "round",
                "smile",
                "tunic",
                "#3F6B4E",
                "beret",
                "bookmark",
                "dreamy",
                Extra: "book"
            )
        ),
        new(
            "code_unit_3415_01",
            "Azuku",
            2,
            new(
                "アズク",
                "Quillon",
                "water",
                "sweep",
                "short",
                "#8C5A36",
                "#FBE0C8",
                "#7A4A22",
                "round",
                "flat",
                "coat",
                "#A8343C",
                "ram",
                "lost-umbrella",
                "strict",
                Sex: "man"
            )
        ),
        new(
            "code_unit_3416_01",
            "Shijima",
            4,
            new(
                "シジマ",
                "Quillon",
                "fire",
                "slick",
                "long",
                "#C9CBD6",
                "#B97B52",
                "#C8407A",
                "sharp",
                "grin",
                "robe",
                "#A8343C",
                "top",
                "gavel",
                "hushing",
                Build: "tall",
                Cape: "plain"
            )
        ),
        new(
            "code_unit_3417_01",
            "Koyomi",
            3,
            new(
                "コヨミ",
                "Quillon",
                "holy",
                "fringe",
                "twin",
                "#4A3350",
                "#FBE0C8",
                "#C8407A",
                "sleepy",
                "flat",
                "coat",
                "#7C2B2A",
                "none",
                "date-lamp",
                "strict",
                Build: "small",
                Age: "young"
            )
        ),
        new(
            "code_unit_3418_01",
            "Reigi",
            3,
            new(
                "レイギ",
                "Quillon",
                "curse",
                "part",
                "short",
                "#C9CBD6",
                "#E8B48A",
                "#7A4A22",
                "merry",
                "flat",
                "armor",
                "#6E2F38",
                "stag",
                "greatsword",
                "tender",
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
                "ウタタ",
                "Quillon",
                "dark",
                "curl",
                "curls",
                "#E0A0A8",
                "#F8D3B0",
                "#7A5AB8",
                "sleepy",
                "smile",
                "robe",
                "#4A3F6E",
                "nightcap",
                "waking-lamp",
                "drowsy"
            )
        ),
    ];

    public static Fighter Named(string latin) => All.First(fighter => fighter.Latin == latin);
}
