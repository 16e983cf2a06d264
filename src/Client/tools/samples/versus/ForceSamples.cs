/*
 * Lays out the alliance dial by writing texts and pictures straight into named nodes, first the
 * four corners and then the decision, which Enter writes into the page kept by Open.
 */
namespace Orvane.Tools;

/// <summary>The quill before it turns, and what it has decided.</summary>
public sealed class InfluenceSelectedNeedleSpinSample : LayoutSample
{
    public override IReadOnlyList<string> States => ["decided"];

    protected override void Open(Stage stage)
    {
        page = OpenScreen(stage, "versus/InfluenceSelectedNeedleSpin");
        // Names and values are paired by their place between the bars, so the four corners can
        // share one list of names as long as their values keep this order.
        const string columns = "Portrait | NameText | SerifText";
        page.Find("UpperLeft")!.SetAll(columns, "face 3414 story_02 | 青龍同盟 | 地図は読まない。風が読む。");
        page.Find("UpperRight")!.SetAll(columns, "face 3311 story_02 | 白虎同盟 | 話はあと。ほうきは、こっち。");
        page.Find("BottomRight")!.SetAll(columns, "face 3242 story_01 | 朱雀同盟 | いそがなくていい。灯りは、つけておくから。");
        page.Find("BottomLeft")!.SetAll(columns, "face 3332 story_01 | 玄武同盟 | 参加届は二枚。一枚は、なくす分だ。");
    }

    public override void Enter(Stage stage, string state)
    {
        page.Find("TextObject")!.Set("-");
        // The last value is a verbatim string, so its \n arrives as a backslash and an n, not as a
        // line break.
        page.SetAll(
            "InfluenceView | Chosen | ChosenName | Text",
            @"+ | face 3311 story_02 | 白虎同盟 | あなたの勢力は「白虎同盟」に決まりました。\n同士と共に高みを目指し、励みましょう。"
        );
    }

    private Node page = null!;
}
