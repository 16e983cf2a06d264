/*
 * Draws the small night view behind a quest's enemy as a piece of markup. Lines is cut once into
 * Known, a table from code to parts; Draw picks the quest's parts, or those of its stage, and
 * hands them to Scene.Drawn, which reads them by the same rules as the parts of a full scene.
 * There is no place or hour in these lines, since Draw sets the light itself and paints no set
 * behind the things. A shadow on the ground goes underneath, and the whole is shrunk to fit Width
 * and Height.
 */
namespace Art;

/// <summary>Where each quest of the main story is fought: a few things on the ground, in front of which its enemy stands.</summary>
internal static class QuestPlaces
{
    /// <summary>
    /// The x of a part counts from the middle of this, at 115, and is shrunk by 0.66: the tree at
    /// 104 in main_0102_50 stands at 115 + 68.64, about 184.
    /// </summary>
    public const int Width = 230;
    /// <summary>
    /// The ground lies 18 above the lower edge, at 142. Shrunk by 0.66, that leaves about 215 units
    /// of "up" over it; the flags at 150 in main_0104_20 come to 142 - 99 = 43.
    /// </summary>
    public const int Height = 160;

    /// <summary>Quest or stage: parts, as Scene explains.</summary>
    private const string Lines = """
        main_0101_10: books -62 0, books 62 0, post 0 4 0.9
        main_0101_20: house -60 0 0.9, house 64 0 0.76, post 8 -4 0.74
        main_0101_30: arch 0 -28 0.86, pillow -96 0 1, post 96 -2 0.7
        main_0101_40: books -40 0 1, heap 52 -4 1.1, ladder -92 0 0.7
        main_0101_50: beacon 0 0 0.94, fir -84 0 0.7, fir 80 -2 0.84
        main_0102_10: books 50 0 1, rose -54 100 0.7, target -66 0 1.7
        main_0102_20: house -70 0 0.76, sign 40 0 1.5
        main_0102_30: tree -70 0 0.78, tree 76 0 0.7, tree 8 2 0.94
        main_0102_40: tome 0 0 1.7, crown 0 136 1.3
        main_0102_50: tree -100 2 0.7, house -48 0 0.84, house 58 2 0.9, tree 104 -4 0.62
        main_0103_10: letters 0 0 1.2, news 0 120 0.6
        main_0103_20: ship 0 0 1.1
        main_0103_30: arch 0 -28 0.86, feather -90 20 1.4, feather 92 24 1.6
        main_0103_40: lighthouse 56 0 1.2, ship -56 -2 0.7
        main_0103_50: lighthouse -80 0 1, ship 34 0 1.16
        main_0104_10: letters -34 0 1, dates 60 60 0.8, news 0 130 0.6
        main_0104_20: ship 0 0 1.1, flags 0 150 0.4
        main_0104_30: house 0 0 1.1, dial 0 74 0.3
        main_0104_40: books -54 0 1, heap 50 -4 1.1, news 0 130 0.6
        main_0104_50: house -66 0 0.8, house 62 0 0.96, news 0 130 0.7
        main_0105_10: hearth 0 0 1.4, bookpile -96 0 0.8
        main_0105_20: books 44 0 1, ladder -50 0 0.8, fire 92 26 1.7
        main_0105_30: books -60 0 1, books 60 0 1, fire 0 40 2.4
        main_0105_40: heap 0 0 1.4, post -90 0 0.9, fire 50 60 1.6
        main_0105_50: books -80 0 0.9, books 82 0 0.9, fire 0 70 4
        main_0201_50: house -60 0 0.9, post 70 0 1, news 20 120 0.6
        main_0202_50: house 0 0 1.1, dial 0 74 0.3, pigeon -90 0 1.2
        main_0203_50: lighthouse 0 0 1.6
        main_0204_50: arch 0 -28 0.86, scroll 40 0 1.5
        main_0205_50: lighthouse 40 0 1.5, ship -60 -2 0.66
        main_0303_50: ship 0 0 1.2
        main_0305_50: bookstand 0 0 1.3, pigeon 96 0 1.2

        library-hall: books -62 0, books 62 0, post 0 4 0.9
        town: house -60 0 0.9, house 64 0 0.76, post 8 -4 0.74
        forest: tree -70 0 0.78, tree 76 0 0.7, tree 8 2 0.94
        vault: arch 0 -28 0.86, post 96 -2 0.7
        harbour: lighthouse 56 0 1.2, ship -56 -2 0.7
        burning: books -60 0 1, books 60 0 1, fire 0 40 2.4
        """;

    /// <summary>
    /// One entry per line, with the empty line before the stages dropped. Each line needs one ": "
    /// between code and parts: without it there is no second piece and the index fails, and after a
    /// second one the rest would be lost. A code written twice makes ToDictionary throw. As this
    /// runs when the class is first set up, one bad line stops every quest from being drawn, not
    /// just its own.
    /// </summary>
    private static readonly Dictionary<string, string> Known = Lines
        .Split('\n', StringSplitOptions.RemoveEmptyEntries)
        .Select(static line => line.Split(": "))
        .ToDictionary(static line => line[0], static line => line[1]);

    /// <param name="quest">Its code.</param>
    /// <param name="stage">Stands in for a quest without a line of its own.</param>
    public static string Draw(string quest, string stage)
    {
        // The same hour for all quests, whatever their stage. It colours the things themselves,
        // and its Air also goes into the Depth below.
        var light = Light.Named("moon");
        // "code_quest_main_0101_10" is looked up as "main_0101_10". "code_quest_main_0201_10" has
        // no line, so with the stage "town" it gets the two houses and the post. The stage is read
        // only when the quest is missing, so a wrong stage name goes unnoticed for quests with
        // their own line and throws KeyNotFoundException for the others.
        string parts = Known.GetValueOrDefault(quest.Replace("code_quest_", "")) ?? Known[stage];
        // The shadow comes first because later markup is painted over earlier. It is centred on
        // 118, 144, a little right of and below the point 115, 142 where the things stand, so its
        // front edge shows. The 0.66 multiplies each part's own size as well: the lighthouse of
        // 1.6 in main_0203_50 ends at about 1.06. Whoever moves the ground must change both Height
        // offsets together.
        return Ellipse(Width / 2.0 + 3, Height - 16, 80, 13, Night, "fill-opacity=\"0.5\"")
            + Group(Scene.Drawn(parts, light, new Depth(light.Air, 0.04, 2)), Width / 2.0, Height - 18, 0.66);
    }
}
