namespace Art;

/// Where an event takes place: one of the places in another light, with a few things of its own.
/// Things are written as in small scenes, but x and up count from the middle of the screen, as the offsets of the event's buttons do.
sealed record Ground(string Where, string Hour, string Things)
{
    /// One line each. Names are those that the events' backgrounds have.
    const string Lines = """
        event_map_0001: town dusk: flags -288 246 1.2, flags 288 246 1.2, lamps -40 196 0.8, heap 184 -14 0.8, post -250 -30 1.1, Finn carry book -56 -50 0.62, Koyomi stand -106 -46 0.62, Hatoba carry book -154 -50 0.62, Gaspar stand -206 -46 0.62, dog happy -256 -60 0.8
        event_map_0002: vault day: washing -20 232 1.1, ladder -490 -30 1.4, ladder 292 -10 1.1, bucket -344 -30 1.3, bucket 170 10 0.9, Oren strike -170 -24 0.9, dust -110 -16 1.1, dust -490 -96 1.4, dust 120 16 0.9, dust 360 -66 1.5, broom 310 -20 1.6, steam 190 26 0.5
        event_map_0003: library-hall lamp: banner-quiet -410 226 1.2, banner-lively 410 226 1.2, lamps -330 250 0.7, lamps 330 250 0.7, Shijima hush free -470 -40 0.9, owl sleepy -390 -76 1, muted -420 60 1.1, Becca call free 470 -40 0.9, pigeon 390 -76 1.3, notes 380 60 1.1
        event_map_0004: study storm: news -60 170 1.6, pedestal -330 -180 1.8, scroll -330 -70 1.7, weapon-quill -330 -40 1.8, bookpile 330 -190 1.8
        event_map_0005: snow blue: books -330 330 -1, books -60 352 -1.1, books 250 322 -1, tumble -200 130 1.2, tumble 130 190 1.1, ladder -190 150 0.9, marks 0 150 0.9, umbrellas -430 -70 1.2, lantern 60 190 0.9
        tower_map_0005: library-hall blue: books -400 330 -1.3, books -120 350 -1.5, books 190 340 -1.4, books 460 330 -1.2, tumble -280 60 1.3, tumble 40 110 1.2, tumble 330 70 1.3, ladder -250 -20 1.7, ladder 320 10 1.5, lantern 30 90
        vote_map_0001: study day: flags -288 256 1.2, flags 288 256 1.2, pedestal -420 -190 1.7, bookpile -420 -96 1.3, heart -420 20 2.4, pedestal 420 -190 1.7, bookpile 420 -96 1.3, heart 420 20 2.4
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

    /// The light of an hour, laid over a whole place.
    public static string Air(string hour, double width = Stage.Width)
    {
        var light = Light.Named(hour);
        string id = NextId();
        return $"<defs>{LinearGradient(id, (0, light.Top, 0.66), (0.36, light.Air, 0.42), (0.5, light.Low, 0.34), (0.72, light.Air, 0.2), (1, light.Top, 0.5))}</defs>"
            + Rectangle(0, 0, width, Stage.Height, 0, $"url(#{id})");
    }

    /// As the player sees it.
    public string Whole() => Stage.All.First(stage => stage.Name == Where).Whole() + Air(Hour) + Draw();
}
