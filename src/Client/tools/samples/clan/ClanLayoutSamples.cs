/*
 * Fills two clan screens with fixed text. SetAll matches slots and values by their position
 * between the bars, so both lists need the same length and order. The selection screen keeps its
 * node in a field, because Enter changes what Open has built.
 */
namespace Orvane.Tools;

/// <summary>Two of the forces that may be chosen, and the cards that decide for those who come late.</summary>
public sealed class ClanSelectScreenSample : LayoutSample
{
    public override IReadOnlyList<string> States => ["second", "cards"];

    public override void Enter(Stage stage, string state)
    {
        if (state == "second")
            Fill("talvor", "face 3312 story_01 | 白虎同盟 | タルヴォルの四聖獣・白虎 | 話はあと。ほうきは、こっち。 | 2/4");
        else
            screen.SetAll("RandomSelectPlayer | OptionallySelectPlayer", "+ | -");
    }

    protected override void Open(Stage stage)
    {
        screen = OpenScreen(stage, "clan/ClanSelectScreen");
        Fill("mireth", "face 3232 story_02 | 朱雀同盟 | ミレスの四聖獣・朱雀 | いそがなくていい。灯りは、つけておくから。 | 1/4");
        // The bar at the end of the first string parts the two values. In these verbatim strings
        // \n stays a backslash and an n.
        screen.SetAll(
            "OptionallySelectPlayer/OwnerSerifText | RandomSelectPlayer/OwnerSerifText",
            @"同盟戦開始から一定期間を過ぎると、ご自分で同盟を選ぶことができず、\nランダムで決定されますのでご注意下さい。 | "
                + @"主様、今回も同盟戦が始まります。\n主様の同盟を選択しますので、お好きなカードを選んでください。"
        );
        screen.FillRows("CardListParent", ".", "+", "+", "+", "+");
    }

    private Node screen = null!;

    /// <summary>
    /// The force picks the background and the icon, which goes into two slots; line holds the other
    /// five values in the order of the slots.
    /// </summary>
    private void Fill(string force, string line)
    {
        string icon = "texture2d/clan_icon/clan_icon_" + force;
        screen.SetAll("Force | Emblem | ClanInfo/Image", $"texture2d/unit_bg/unit_bg_{force} | {icon} | {icon}");
        screen.SetAll("ClanImageFaceScene | NameText | ForceText | ClanSerifText | ClanNumText", line);
    }
}

/// <summary>
/// The first three ranks have items of their own with the same four slots; the fourth is a row that
/// carries its number as text.
/// </summary>
public sealed class ClanResultScreenSample : LayoutSample
{
    protected override void Open(Stage stage)
    {
        var screen = OpenScreen(stage, "clan/ClanResultScreen");
        const string plate = "ObjectParent | ClanIcon | ClanNameText | ClanPointText";
        screen.Find("FirstListItem")!.SetAll(plate, $"chip 3232 dance_1 | {icon}mireth | 朱雀同盟 | 1,284,300");
        screen.Find("SecondListItem")!.SetAll(plate, $"chip 3231 wait | {icon}corvin | 青龍同盟 | 1,197,650");
        screen.Find("ThirdListItem")!.SetAll(plate, $"chip 3332 wait | {icon}quillon | 玄武同盟 | 982,400");
        screen.FillRows("Others", "RankNumText | UnitIcon | ClanNameText | ClanPointText", "4 | 3312 | 白虎同盟 | 871,020");
        screen.Find("OwnerSerifText")!.Set("3位おめでとうございます！中々接戦でしたね。次回同盟戦も頑張りましょう");
    }

    private const string icon = "texture2d/clan_icon/clan_icon_";
}
