/*
 * Lays out three guild pages from their templates and fills them with fixed texts, without any
 * player or guild data. Each sample opens its page with OpenPage and then sets values by the names
 * of the nodes. Names and values are lists parted by " | " and are matched by position, so both
 * must have the same order and length.
 */
namespace Orvane.Tools;

public sealed class CreateGuildScreenSample : LayoutSample
{
    protected override void Open(Stage stage)
    {
        var page = OpenPage(stage, "guild/CreateGuildScreen", "同盟", "Guild");
        // Clerk takes the face, ClerkName the name and ClerkText the speech.
        page.SetAll("Clerk | ClerkName | ClerkText", "face 3313 story_01 | ヴァイス | 設立の理由欄は、ない。");
        page.Find("InputField")!.Get<TextField>()!.Text = "消灯後の会";
    }
}

public sealed class GuildIconSelectScreenSample : LayoutSample
{
    /// <summary>
    /// Makes one row for each sign, such as "icons/book | -"; only the candle gets the "+" of the
    /// selected frame.
    /// </summary>
    protected override void Open(Stage stage) =>
        OpenPage(stage, "guild/GuildIconSelectScreen", "同盟", "Guild")
            .FillRows(
                "Content",
                "GuildIcon | SelectedFrameGO",
                [.. signs.Select(static sign => $"icons/{sign} | {(sign == "candle" ? "+" : "-")}")]
            );

    /// <summary>
    /// The space at the end of the first string is needed: without it the last word there and the
    /// first of the next would become one sign.
    /// </summary>
    private static readonly string[] signs = (
        "book candle feather key cup rice stopwatch door spoon stamp crown heart chair weapon-umbrella weapon-pan weapon-lantern weapon-hammer weapon-scissors "
        + "honey jam acorn ink bookmark lens music broom tent wax thread tower"
    ).Split(' ');
}

public sealed class SearchGuildScreenSample : LayoutSample
{
    protected override void Open(Stage stage) =>
        OpenPage(stage, "guild/SearchGuildScreen", "同盟", "Guild")
            .FillRows(
                "Content",
                "Cloth | Sign | GuildNameText | DisplayIdText | PolicyText | MemberText",
                $"{cloth}3 | icons/candle | 二度寝の会 | ID：8K2-301 | 状態：公開 | 人数：18／30",
                $"{cloth}2 | icons/chair | お先にどうぞ会 | ID：4P7-118 | 状態：公開 | 人数：9／30",
                $"{cloth}1 | icons/rice | 焼きおにぎり部 | ID：1R9-552 | 状態：公開 | 人数：24／30",
                $"{cloth}4 | icons/door | しずかな三階 | ID：7Z0-003 | 状態：非公開 | 人数：6／30",
                $"{cloth}2 | icons/stopwatch | 夜明けまで三戦 | ID：3C3-333 | 状態：公開 | 人数：30／30",
                $"{cloth}3 | icons/weapon-umbrella | 傘立て | ID：5A1-640 | 状態：公開 | 人数：12／30"
            );

    /// <summary>
    /// The digit that follows picks the cloth, so "3" gives controls/crest-3.
    /// </summary>
    private const string cloth = "controls/crest-";
}
