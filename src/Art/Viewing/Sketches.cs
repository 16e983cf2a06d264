namespace Art;

/// People straight from their rules, without packing: for trying out shapes and poses within seconds.
static class Sketches
{
    const int Frames = 12;

    public static void Write(string name, string file)
    {
        var (width, height, drawing) = name.Split(':') switch
        {
            ["fighters"] => Standing(),
            ["portraits", var first] => Portraits([.. Fighters.All.Skip(int.Parse(first)).Take(10)]),
            ["clips", var who, var clips] => Moving([.. clips.Split(',').Select(clip => (who, clip))]),
            ["clip", var clip, var people] => Moving([.. people.Split(',').Select(who => (who, clip))]),
            ["bands"] => Bands(),
            ["cards", var people] => Cards(people.Split(',')),
            _ => throw new ArgumentException(
                "Sketches: fighters, portraits:FIRST, clips:WHO:CLIP,CLIP, clip:CLIP:WHO,WHO, bands, cards:WHO,WHO; WHO* has transformed."
            ),
        };
        using var bitmap = Painter.Picture(Document(width, height, Rectangle(0, 0, width, height, 0, "#2A5A58") + drawing), 1);
        File.WriteAllBytes(file, Encoder.Png(bitmap));
    }

    static (int Width, int Height, string Drawing) Standing() =>
        Grid(Fighters.All, 7, 250, 290, (fighter, i) => Group(Figure.Draw(fighter.Look, Poses.Stand, i % 2 == 1), 125, 272, 2));

    static (int Width, int Height, string Drawing) Portraits(Fighter[] fighters) =>
        Grid(fighters, 5, 350, 560, (fighter, _) =>
            Clip("M0,0 H350 V560 H0Z", Group(Portrait.Draw(fighter.Look, PortraitFace.Calm), 175, 240, 0.72))
        );

    static (int Width, int Height, string Drawing) Moving((string Who, string Clip)[] rows) =>
        Grid([.. rows.SelectMany(row => Enumerable.Repeat(row, Frames))], Frames, 160, 230, (row, i) =>
        {
            var clip = Clips.Named(row.Clip);
            double time = (double)clip.Duration * (i % Frames) / (clip.Loop ? Frames : Frames - 1);
            return Group(Figure.Draw(Look(row.Who), clip.At(time)), 70, 205, 1.4);
        });

    static (int Width, int Height, string Drawing) Bands() =>
        Grid([.. CutInColours.Attributes], 2, CutIn.Width, CutIn.BandHeight + CutIn.Edge * 2, (attribute, _) =>
            Clip($"M0,0 H{CutIn.Width} V500 H0Z", CutIn.Band(attribute) + Group(CutIn.SpeedLines(attribute), 0, CutIn.Edge))
        );

    /// Every burst of each.
    static (int Width, int Height, string Drawing) Cards(string[] people) =>
        Grid([.. people.SelectMany(who => Enumerable.Repeat(who, 5))], 5, CutIn.CardWidth, CutIn.CardHeight, (who, i) =>
            CutIn.Card(Look(who), i % 5)
        );

    static (int Width, int Height, string Drawing) Grid<T>(T[] cells, int columns, int width, int height, Func<T, int, string> draw) =>
        (
            columns * width,
            (cells.Length + columns - 1) / columns * height,
            string.Concat(cells.Select((cell, i) => Group(draw(cell, i), i % columns * width, i / columns * height)))
        );

    static Look Look(string who) =>
        who.EndsWith('*')
            ? Fighters.Named(who[..^1]).Transformed ?? throw new ArgumentException($"{who} never transforms.")
            : Fighters.Named(who).Look;
}
