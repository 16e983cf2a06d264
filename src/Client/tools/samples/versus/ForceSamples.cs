namespace Orvane.Tools;

/// <summary>The quill before it turns, and what it has decided.</summary>
public sealed class InfluenceSelectedNeedleSpinSample : LayoutSample
{
    public override IReadOnlyList<string> States => ["decided"];

    protected override void Open(Stage stage)
    {
        page = OpenScreen(stage, "versus/InfluenceSelectedNeedleSpin");
        const string columns = "Portrait | NameText | SerifText";
        page.Find("UpperLeft")!.SetAll(columns, "face 3414 story_02 | 青龍同盟 | 地図は読まない。風が読む。");
        page.Find("UpperRight")!.SetAll(columns, "face 3311 story_02 | 白虎同盟 | 話はあと。ほうきは、こっち。");
        page.Find("BottomRight")!.SetAll(columns, "face 3242 story_01 | 朱雀同盟 | いそがなくていい。灯りは、つけておくから。");
        page.Find("BottomLeft")!.SetAll(columns, "face 3332 story_01 | 玄武同盟 | 参加届は二枚。一枚は、なくす分だ。");
    }

    public override void Enter(Stage stage, string state)
    {
        page.Find("TextObject")!.Set("-");
        page.SetAll(
            "InfluenceView | Chosen | ChosenName | Text",
            @"+ | face 3311 story_02 | 白虎同盟 | あなたの勢力は「白虎同盟」に決まりました。\n同士と共に高みを目指し、励みましょう。"
        );
    }

    private Node page = null!;
}

/// <summary>Four cards, face down, and turned.</summary>
public sealed class MageWarsForceSelectScreenSample : LayoutSample
{
    public override IReadOnlyList<string> States => ["turned"];

    protected override void Open(Stage stage)
    {
        page = OpenScreen(stage, "versus/MageWarsForceSelectScreen");
        page.SetAll(
            "Guide | OwnerSerifText",
            @"face 3101 story_02 | では、さっそく…勢力を決めます。\nこの4枚のカードから1枚カードを選んでください。"
        );
    }

    public override void Enter(Stage stage, string state)
    {
        foreach (var card in page.Find("Cards")!.Children)
            card.SetAll("Face | SelectedCardRawImage", "+ | texture2d/clan_icon/clan_icon_mireth");
        page.SetAll("OwnerSerifText | FrontModal", "主様は朱雀勢力のようですね。 | +");
    }

    private Node page = null!;
}
