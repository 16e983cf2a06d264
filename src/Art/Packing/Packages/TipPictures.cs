/*
 * Lists the pictures of the tips. Two are composed by methods of their own, and the others follow
 * from tables: a saying is written over its scene, and a page of the album sets its scene to the
 * left with the words beside it. Large views of places come from the rows of the master data, one
 * for each unit code. RowPackages.Card wraps them all, and nothing is drawn before its delegate
 * runs.
 */
namespace Art;

/// <summary>What the tips show instead of saying it.</summary>
internal static class TipPictures
{
    /// <summary>
    /// A place named by a row must be among Stage.Views; an unknown one fails when it is drawn.
    /// </summary>
    public static IEnumerable<Package> All() =>
        [
            RowPackages.Card("tips/tips_0001", 480, 200, WeakPoint),
            RowPackages.Card("tips/tips_0025", 480, 200, Wheel),
            .. sayings.Select(static tip => RowPackages.Card("tips/" + tip.Name, 480, 200, () => Saying(tip.Name, tip.Words))),
            .. albumPages.Select(static page => RowPackages.Card("tips/" + page.Name, 480, 200, () => Beside(page.Scene, page.Words))),
            // Behind those who introduce the library during the first download.
            .. MasterRows
                .Read("tips_masters", "unit_code")
                .Select(static row => row.Text("image_name"))
                .Select(static place =>
                    RowPackages.Card("tips/" + place, 1136, 640, () => Stage.Views.First(view => view.Name == place).Whole())
                ),
        ];

    /// <summary>
    /// The name is at once the file and the scene that Saying asks for, so a new line here also
    /// needs a scene of that name.
    /// </summary>
    private static readonly (string Name, string Words)[] sayings =
    [
        ("tips_0003", "おにぎりは、時間がたつと回復"),
        ("tips_0004", "前にいるほど、ねらわれる"),
        ("tips_0007", "沈黙すると、使えないスキルがある"),
        ("tips_0008", "毒には、お早めに毒消しを"),
        ("tips_0011", "寝落ちろうそくは、水に弱い"),
        ("tips_0012", "出撃の前に、敵情報"),
        ("tips_0015", "同じ闘士が来ると、スキルLvが上がる"),
        ("tips_0016", "闘技場では、焼きおにぎり"),
        ("tips_0020", "素材は、フリークエストで集まる"),
        ("tips_0022", "武器種にも、弱点がある"),
        // What helps after a lost battle.
        ("tips_0026", "迷ったら、おすすめ編成"),
        ("tips_0027", "回復のできる闘士を、ひとり"),
        ("tips_0028", "自動でも、FCは頭首様の合図で"),
        ("tips_0029", "ランクが上がると、闘士も伸びる"),
        ("tips_scoreattack_01", "早く、無傷で勝つほど、点が高い"),
        ("tips_scoreattack_02", "期の終わりに線をこえていれば、上の階級へ"),
        ("tips_scoreattack_03", "得点は、期の終わりにコインになる"),
        ("tips_raid_0010", "ひとりで勝てない夜は、みんなで"),
    ];

    /// <summary>The help of the album of memories.</summary>
    private static readonly (string Name, string Scene, string[] Words)[] albumPages =
    [
        ("tips_memorial_01", "memory_0001", ["包みを", "開けると、", "思い出が", "とどく"]),
        ("tips_memorial_02", "memory_0003", ["五枚", "そろうと、", "絵が", "かわる"]),
        ("tips_memorial_03", "memory_0002", ["ないものは、", "右のページで", "探せる"]),
    ];

    /// <summary>
    /// The words come last, so they lie over the scene, centred at 240 near the upper edge.
    /// </summary>
    private static string Saying(string scene, string words) =>
        Scenes.Named(scene).Draw(480, 200) + OutlinedText(240, 30, words, 20, Sunlit, Ink, 7, 900, Serif);

    /// <summary>A card fills its picture up to the hats: what is said stands next to it.</summary>
    private static string Beside(string scene, string[] words) =>
        Rectangle(0, 0, 480, 200, 0, Night)
        + Scenes.Named(scene).Draw(340, 200)
        + string.Concat(
            words.Select((line, i) => OutlinedText(410, 106 + (i - (words.Length - 1) / 2.0) * 32, line, 20, Sunlit, Ink, 7, 900, Serif))
        );

    /// <summary>
    /// The same enemy stands twice on one ground, so that only the blow differs: at rest with a
    /// small number on the left, bent and hurt with a large one on the right.
    /// </summary>
    private static string WeakPoint() =>
        Vignette.View("forest", 480, 200)
        + Group(EnemyBody.Draw(Enemies.All[4]), 150, 176, 1.5)
        + Group(EnemyBody.Draw(Enemies.All[4], new(Shift: 9, Tilt: 15, Height: 0.86, Arm: -24, Jaw: 0.4, Eyes: "hurt")), 350, 176, 1.5)
        + OutlinedText(150, 60, "12", 24, Sunlit, Ink, 7, 900)
        + OutlinedText(350, 62, "2,846", 44, "#FFC062", Ink, 11, 900)
        + OutlinedText(350, 24, "弱点！", 18, "#FF9A86", Ink, 5, 900, Serif);

    /// <summary>Which attribute beats which, one after the other and round again.</summary>
    private static string Wheel()
    {
        // Both arrays go by the same index, and each sign beats the one after it, so their order
        // carries the meaning.
        string[] signs = ["fire", "wind", "water"];
        string[] names = ["火", "風", "水"];
        var drawing = Vignette.View("study", 480, 200) + Rectangle(0, 0, 480, 200, 0, Night, "fill-opacity=\"0.6\"");
        for (int i = 0; i < signs.Length; i++)
        {
            // The signs stand at 90, 210 and 330, with an arrow 60 after each, at 150, 270 and
            // 390.
            double x = 90 + i * 120;
            drawing +=
                Group(Icons.Draw("attribute-" + signs[i]), x, 92, 1.5)
                + OutlinedText(x, 150, names[i], 22, Sunlit, Ink, 6, 900, Serif)
                + Group(Icons.Draw("next"), x + 60, 92, 1.1);
        }
        // The last arrow needs a target: a smaller fire at 450 closes the round, since water beats
        // fire.
        return drawing + Group(Icons.Draw("attribute-fire"), 450, 92, 0.8) + OutlinedText(240, 34, "左が右に強い", 18, Sunlit, Ink, 6, 900);
    }
}
