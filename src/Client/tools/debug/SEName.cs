/// <summary>The names of all effects and voices, for the sound test: each leads to a file by the patterns of <c>content/sound/names.json</c>.</summary>
public static class SEName
{
    /// <summary>In ordinal order, without repeats.</summary>
    public static string[] names => all.Value;

    private static readonly Lazy<string[]> all = new(static () =>
        [
            .. new[] { Attacks(), Chips(), Effects(), Events(), Poems(), Voices() }
                .SelectMany(static group => group)
                .Order(StringComparer.Ordinal),
        ]
    );

    /// <summary>A fighter's number begins with the thousand of his force.</summary>
    private static readonly int[] fighters =
    [
        .. Enumerable.Range(1013, 27),
        .. Enumerable.Range(2001, 19),
        .. Enumerable.Range(3001, 26),
        .. Enumerable.Range(4001, 9),
        .. Enumerable.Range(5001, 4),
    ];

    /// <summary>Those that come in two forms have numbers of their own.</summary>
    private static readonly int[] chips = [.. Enumerable.Range(1001, 4), .. Enumerable.Range(1011, 28)];

    private static readonly int[] doubleChips = [.. Enumerable.Range(1005, 6)];

    private const int chipsWithMagic = 21;

    private const string effects = """
        absorb acid air anchor arrow ash aura axe bark barrage barrier bell bite blade blast blaze blessing blink blizzard bloom
        bolt bomb bone book boost break breath breeze bubble burst candle chain charge chill chime claw cloud comet crack crash
        cross crown crush curse cyclone dagger dark dash dawn drain dream drill drop dust earth echo ember evil fan feather fire
        flame flare flash flood fog frost gale glass glow grandcross gravity guard hail hammer harp haze heal holy horn howl ice
        illusion ink iron jet lance laser leaf light lightning lock magma mark meteor mirror mist moon needle nova page petal
        pierce poison prayer pulse quake quill rain ray roar root rose sand sanctuary scream seal shadow shield shock shot silence
        slash smoke snow song spark
        Icicle arrow_rain regene_hp
        corvin corvinarrow talvor talvorhell mireth mirethstrike quillon quillonblade
        e_blow1 e_blow2 e_bloww e_claw1 e_claw2 e_claww e_confu e_dark1 e_dark2 e_fire1 e_fire2 e_holy1 e_holy2 e_poison1 e_tackle1
        e_thrust1 e_thrust2 e_thrustw e_water1 e_water2 e_wind1 e_wind2
        """;

    private const string events = """
        alarm applause bath bell bird book bridge bubble candle cat cheer clock coin cough creak crowd cup dog door dragon drum
        earthquake fall fire flag footstep gacha gate gift glass gong horse key knock laugh letter magic moth oar page paper pen
        pot quill rain rope ship silence soup steps thunder wave whistle wind
        bell2 bell3 crowd2 cut1 cut2 cut3 door2 door3 footstep2 footstep3 gate2 glass2 horse2 knock2 laugh2 magic2 magic3 paper2 rain2
        ship2 thunder2 thunder3 wind2
        book_light carriage_stone enemy_voice memory_in memory_out
        """;

    private const string poems =
        "clancorps clanstart lampOriel moonOriel breadBecca rainNagi mapFinn coatMorga pencilWeiss bucketOren whaleIsana";

    /// <summary>Who speaks, and how many lines he has for each occasion; some were recorded from the second on.</summary>
    private static readonly string[] speakers =
    [
        "Azuku: battle 6, chara 9, dl 2, home 20, other 4, pv 1, skill 2, summon 2",
        "Becca: home 8, kakeai 30, login 2, rankup 4, raresummon 2, result 2, shop 6, tutorial 8",
        "Ceres: battle 6, chara 9, dl 2, home 20, opeisho 1, other 5, skill 2, summon 1, vs 7",
        "Dorg: battle 6, chara 9, dl 2, home 20, other 4, pv 1, skill 2, summon 2",
        "Finn: battle 6, chara 9, dl 2, home 20, opeisho 1, other 4, pv 1, skill 2, summon 1, vs 7",
        "Gasp: battle 6, chara 9, dl 2, home 20, other 4, pv 1, skill 2, summon 1",
        "Haru: battle 6, chara 9, dl 2, home 21, other 4, pv 1, skill 2, summon 1",
        "Hato: battle 6, chara 9, dl 2, home 20, other 4, pv 1, skill 2, summon 1",
        "Hiyo: battle 6, chara 9, dl 2, home 20, other 4, pv 1, skill 2, summon 1",
        "Isana: battle 6, chara 9, dl 2, home 20, other 2-6, pv 1, skill 2, summon 1",
        "Kake: battle 6, chara 9, dl 2, home 20, other 4, pv 1, skill 2, summon 1",
        "Klaas: battle 6, chara 9, dl 2, home 20, other 2-6, pv 1, skill 2, summon 1",
        "Koppe: battle 6, chara 9, dl 2, home 20, other 2-6, pv 1, skill 2, summon 1",
        "Morga: battle 6, chara 9, dl 2, home 20, opeisho 1, other 5, skill 2, summon 1, vs 7",
        "Nagi: battle 6, chara 9, dl 2, home 20, other 2-6, pv 1, skill 2, summon 1",
        "Oren: battle 6, chara 9, dl 2, home 20, other 2-6, pv 1, skill 2, summon 1",
        "Oriel: bazaar 6, battle 1, chara 1, dl 3, home 20, kakeai 52, other 5, pv 1, skill 1, summon 4",
        "Reigi: battle 6, chara 9, dl 2, home 20, other 4, pv 1, skill 2, summon 2",
        "Toma: battle 6, chara 9, dl 2, home 20, other 4, pv 1, skill 2, summon 1",
        "Totte: battle 6, chara 9, dl 2, home 20, other 2-6, pv 1, skill 2, summon 1",
        "Tsugu: battle 6, chara 9, dl 2, home 20, other 4, pv 1, skill 2, summon 1",
        "Utata: battle 6, chara 9, dl 2, home 20, other 4, pv 1, skill 2, summon 2",
        "Weiss: battle 6, chara 9, dl 2, home 20, opeisho 1, other 5, skill 2, summon 1, vs 7",
        "Yuzu: battle 6, chara 9, dl 2, home 20, other 4, pv 1, skill 2, summon 1",
        "Zenma: battle 6, chara 9, dl 2, home 20, other 2-6, pv 1, skill 2, summon 1",
    ];

    private const int numberedVoices = 81;

    private static IEnumerable<string> Attacks() => fighters.Select(static number => $"se_battleunit_{number}_attack");

    private static IEnumerable<string> Chips() =>
        [
            .. chips.Select(static number => $"se_chip_{number}_attack"),
            .. chips.Take(chipsWithMagic).Select(static number => $"se_chip_{number}_magic"),
            .. doubleChips.SelectMany(static number =>
                new[] { "1_attack", "1_magic", "2_attack", "2_magic" }.Select(form => $"se_chip_{number}_{form}")
            ),
            .. fighters.Take(chipsWithMagic).Select(static number => $"se_chip_9{number}_attack"),
        ];

    // The one name with a space in it stands by itself.
    private static IEnumerable<string> Effects() => Named("se_ef_", effects).Append("se_ef_assasin edge");

    private static IEnumerable<string> Events() => Named("se_ev_", events);

    private static IEnumerable<string> Poems() => Named("se_loginpoem_", poems);

    private static IEnumerable<string> Voices() =>
        [
            .. speakers.SelectMany(LinesOf),
            "vo_Oriel_home_01_a",
            "vo_Oriel_home_02_a",
            "vo_Oriel_kakeai_01_a",
            .. Enumerable.Range(1, numberedVoices).Select(static number => $"vo_op_{number:00}"),
        ];

    private static IEnumerable<string> LinesOf(string speaker)
    {
        var (who, occasions) = speaker.Split(": ") is [var name, var rest] ? (name, rest.Split(", ")) : throw new FormatException(speaker);
        foreach (string occasion in occasions)
        {
            string[] parts = occasion.Split(' ', '-');
            var (first, last) = parts is [_, var from, var to] ? (NumberOf(from), NumberOf(to)) : (1, NumberOf(parts[1]));
            for (int number = first; number <= last; number++)
                yield return $"vo_{who}_{parts[0]}_{number:00}";
        }
    }

    private static int NumberOf(string text) => int.Parse(text, System.Globalization.CultureInfo.InvariantCulture);

    private static IEnumerable<string> Named(string beginning, string words) =>
        words.Split([' ', '\n'], StringSplitOptions.RemoveEmptyEntries).Select(word => beginning + word);
}
