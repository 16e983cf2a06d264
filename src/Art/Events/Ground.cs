namespace Art;

/// <summary>
/// Where an event takes place: one of the places in another light, with a few things of its own.
/// Things are written as in small scenes, but x and up count from the middle of the screen, as the offsets of the event's buttons do.
/// </summary>
internal sealed record Ground(string Where, string Hour, string Things)
{
    /// <summary>One line each. Names are those that the events' backgrounds have.</summary>
    private const string Lines = """
        event_map_0001: town dusk: flags -288 246 1.2, flags 288 246 1.2, lamps -40 196 0.8, heap 184 -14 0.8, post -250 -30 1.1, Koppe carry book -56 -50 0.62, Koyomi stand -106 -46 0.62, Hatoba carry book -154 -50 0.62, Gaspar stand -206 -46 0.62, dog happy -256 -60 0.8
        event_map_0002: vault day: washing -20 232 1.1, ladder -232 -14 1.1, ladder 190 -10 1.1, bucket -300 -40 1.2, dust -330 -60 1.2, Yuzuri strike -140 -24 0.9, dust -80 -16 1.1, dust 60 10 0.9, broom 146 -10 1.4, bucket 100 10 0.8, dust 210 -70 1.4, steam 110 26 0.4
        event_map_0003: library-hall lamp: lamps -330 250 0.7, lamps 330 250 0.7, muted -236 -28 0.8, owl sleepy -146 -92 0.66, Shijima hush free -204 -92 0.62, pigeon 190 -92 1.1, Becca call free 136 -92 0.66, notes 184 -22 0.6
        event_map_0004: study storm: news -60 170 1.6
        event_map_0005: snow blue: books -330 330 -1, books -60 352 -1.1, books 250 322 -1, tumble -200 130 1.2, tumble 130 190 1.1, ladder -190 150 0.9, marks 0 150 0.9, umbrellas -430 -70 1.2, lantern 60 190 0.9
        event_map_0006: library-hall dusk: dates -60 150 1.5, dates 130 150 1.5, lamps -330 250 0.7, lamps 330 250 0.7, marks 0 210 0.9, umbrellas 176 -20 1, gift -236 -14 1.1, Azuku bend free -170 -24 0.8, snail 60 -40 0.9
        tower_map_0005: library-hall blue: books -400 330 -1.3, books -120 350 -1.5, books 190 340 -1.4, books 460 330 -1.2, tumble -280 60 1.3, tumble 40 110 1.2, tumble 330 70 1.3, ladder -250 -20 1.7, ladder 320 10 1.5, lantern 30 90
        event_map_0110: library-hall day: lamps -330 250 0.7, lamps 330 250 0.7, umbrellas 196 -20 1.2, gift -236 -14 1.1, counter -60 -30 1, Azuku stand free -100 -40 0.8, Yuzuri offer free 60 -60 0.8
        vote_map_0006: study day: flags -288 256 1.2, flags 288 256 1.2
        """;

    public static readonly Dictionary<string, Ground> All = Lines
        .Split('\n')
        .Select(line => line.Split(": "))
        .ToDictionary(line => line[0], line => new Ground(line[1].Split(' ')[0], line[1].Split(' ')[1], line[2]));

    public string Draw()
    {
        var light = Light.Named(Hour);
        return Group(Scene.Drawn(Things, light, new Depth(light.Air, 0.08, 1.9)), Stage.Width / 2, Stage.Height / 2);
    }

    /// <summary>The light of an hour, laid over a whole place.</summary>
    public static string Air(string hour, double width = Stage.Width)
    {
        var light = Light.Named(hour);
        string id = NextId();
        return $"<defs>{LinearGradient(id, (0, light.Top, 0.66), (0.36, light.Air, 0.42), (0.5, light.Low, 0.34), (0.72, light.Air, 0.2), (1, light.Top, 0.5))}</defs>"
            + Rectangle(0, 0, width, Stage.Height, 0, $"url(#{id})");
    }

    /// <summary>As the player sees it.</summary>
    public string Whole() => Stage.All.First(stage => stage.Name == Where).Whole() + Air(Hour) + Draw();
}
