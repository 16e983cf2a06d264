/*
 * Builds SVG strings for the draws, in fixed coordinates. Tab takes its colour and its figures
 * from the people, or, if there are none, from the name and the items, which Thing turns into
 * icons. Pieces later in a string cover earlier ones, and names shrink to fit their plates.
 */
namespace Art;

/// <summary>The draws: each has a tab and a title by its name and by what it recommends.</summary>
internal static class GachaPictures
{
    private static readonly string[] Grounds = ["Mireth", "Talvor", "Corvin", "Quillon"];

    /// <summary>Who is recommended looks over the name; without people it is their weapons and books.</summary>
    public static string Tab(string name, Fighter[] people, string[] items)
    {
        string plate = PlatePath(3, 3, 210, 80, 8);
        // The sum of the letter codes picks the ground, so a name without people keeps its colour:
        // a sum of 10 gives 10 % 4 = 2, Corvin. The 4 is the length of Grounds and must change
        // with it.
        string colour = people.Length > 0 ? ForceColours[people[0].Look.Force] : ForceColours[Grounds[name.Sum(letter => letter) % 4]];
        // url(#...) finds the gradient by its id, so tabs shown on one page must not share one.
        string veil = NextId();
        string shown =
            people.Length > 0
                ? Heads(people)
                : string.Concat(items.Take(2).Select((item, i) => Group(Thing(item), 168 - i * 52, 44, 1.55, i * -10 + 6)));
        return Fill(plate, Night, "fill-opacity=\"0.5\" transform=\"translate(0,3)\"")
            + Clip(
                plate,
                Rectangle(0, 0, 216, 88, 0, Mix(colour, Night, 0.25))
                    + Rays(150, 60, 190, 11, Mix(colour, Glow, 0.25), 0.45)
                    + shown
                    + $"<defs>{LinearGradient(veil, (0.5, Night, 0), (1, Night, 0.8))}</defs>"
                    + Rectangle(0, 0, 216, 88, 0, $"url(#{veil})")
            )
            + Fill(plate, "none", Outline(2.6))
            + Fill(PlatePath(7, 7, 202, 72, 7), "none", Outline(1.2, BrightBrass))
            + OutlinedText(16, 73, name, Math.Min(19, 182.0 / name.Length), Sunlit, Ink, 6, 900, Serif, "start");
    }

    /// <summary>At home: whoever waits.</summary>
    public static string Reminder(Fighter who) => ShopPictures.Reminder(Group(Portrait.Draw(who.Look, PortraitFace.Calm), 26, 29, 0.13));

    /// <summary>
    /// Reversing draws the first of two people last, hence in front. The index counts after that:
    /// the second person has i = 0 and x = 108, the first i = 1 and x = 160, where a single person
    /// stands too.
    /// </summary>
    private static string Heads(Fighter[] people) =>
        string.Concat(
            people
                .Take(2)
                .Reverse()
                .Select((who, i) => Group(Portrait.Draw(who.Look, PortraitFace.Calm), 160 - (people.Length > 1 ? 52 - i * 52 : 0), 36, 0.2))
        );

    private static string Thing(string item)
    {
        // A fighter whose image ends the item's name wins; then a name known to ItemPictures, with
        // "code_" taken out; whatever is left becomes a book.
        var weapon = Fighters.All.FirstOrDefault(fighter => item.EndsWith("_0001_" + fighter.Image));
        return weapon != null ? Icons.WholeWeapon(weapon.Look.Weapon, weapon.Look.Attribute)
            : ItemPictures.Names.Contains(item.Replace("code_", "")) ? ItemPictures.Draw(item.Replace("code_", ""))
            : Icons.Draw("book");
    }

    /// <summary>Hangs over the draw: its name on a ribbon, and what it costs or gives.</summary>
    public static string Title(string name, string note)
    {
        // Ten letters keep the full 29, twelve get 300 / 12 = 25.
        double size = Math.Min(29, 300.0 / name.Length);
        string plate = PlatePath(34, 4, 352, 50, 7);
        return Fill("M6,18 H60 V62 H6 L18,40 Z M414,18 H360 V62 H414 L402,40 Z", Mix(Wax, Ink, 0.35), Outline(2.2))
            + Fill(plate, WaxFill, Outline(2.6))
            + Fill(PlatePath(39, 9, 342, 40, 6), "none", Outline(1.2, BrightBrass))
            + Text(210, 29 + size * 0.36, name, size, Sunlit, 700, Serif, "middle")
            + (note == "" ? "" : OutlinedText(210, 78, note, Math.Min(15, 300.0 / note.Length), Sunlit, Ink, 5, 800));
    }

    /// <summary>
    /// The + 2 counts the two letters added to the name.
    /// </summary>
    public static string StampCard(string name) =>
        Fill(PlatePath(3, 4, 234, 42, 7), WaxFill, Outline(2.2))
        + Fill(PlatePath(7, 8, 226, 34, 6), "none", Outline(1.2, BrightBrass))
        + Group(Icons.Draw("handstamp"), 28, 25, 0.8)
        + Text(132, 32, name + "の判", Math.Min(19, 180.0 / (name.Length + 2)), Sunlit, 700, Serif, "middle");

    public static string Lottery() =>
        Circle(200, 170, 170, LampGlow) + Group(Things.Draw("lottery", new Depth(Ink, 0, 1.9), Light.Named("dusk"), 1), 200, 316, 2.3);
}
