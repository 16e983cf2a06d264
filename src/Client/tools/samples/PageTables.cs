/*
 * Fills the ranking page from text tables when the page is created. Each Fill call makes one part
 * per line under the named list, and SampleTable pairs the cells with the columns by position. The
 * purses are written by the base class in OnStarted.
 */
namespace Orvane.Tools;

public sealed class RankingPage : SamplePage
{
    protected override void OnCreated()
    {
        // Parts are made in the order of the lines; the highest value stands second here.
        Fill("Names", "Winner", "NameText | ValueText", "ものさし先生 | 86,410", "なべのふた | 91,205", "たぶん起きてる | 84,970");
        // Shared by "Rows" and "Own", so a change of columns must be made in both tables. A blank
        // cell, as in ChangeText of place 7, still counts and keeps the later cells in their
        // columns.
        const string columns = "Mine | PlaceText | Change | ChangeText | Who | Face | Cloth | Sign | NameText | ValueText";
        Fill(
            "Rows",
            "RankRow",
            columns,
            $"- | 4 | {up} | 2 | 4 | {face}3332_01 | {crest}1 | icons/candle | 朝に弱いセツ | 79,330",
            $"- | 5 | {down} | 1 | 3 | {face}3404_01 | {crest}1 | icons/candle | 港のミナト | 78,120",
            $"- | 6 | {down} | 1 | 4 | {face}3409_01 | {crest}3 | icons/key | はさみ日和 | 77,600",
            $"- | 7 | {none} |  | 3 | {face}3414_01 | {crest}4 | icons/cup | 栞はさみっぱなし | 71,045",
            $"- | 8 | {up} | 14 | 4 | {face}3416_01 | {crest}2 | icons/weapon-hammer | お静かに | 70,980",
            $"- | 9 | {up} | 3 | 3 | {face}3417_01 | {crest}1 | icons/candle | 三日坊主の四日め | 68,400",
            $"- | 10 | {down} | 5 | 5 | {face}3103_01 | {crest}3 | icons/crown | 王さま（休業中） | 66,215"
        );
        Fill("Own", "RankRow", columns, $"+ | 128 | {up} | 9 | 5 | {face}3101_01 | {crest}1 | icons/candle | 夜ふかし館長 | 12,400");
        // Lines with "-" for Second stop one cell short: pairing ends with the shorter side, so
        // Second/Icon is left alone.
        Fill(
            "Steps",
            "RewardBand",
            "Mine | BandText | NoteText | First | Icon | Amount | Second | Second/Icon",
            $"- | 1位 | ひとり | 5 | icons/orb | ×300 | 5 | {item}1040_0002",
            "- | 2〜10位 | 九人 | 5 | icons/orb | ×200 | -",
            "- | 11〜100位 | 次の段 | 4 | icons/orb | ×100 | -",
            "+ | 101〜1000位 | 今ここ | 3 | icons/coin | 10,000 | -"
        );
    }

    private const string up = "controls/change-up";
    private const string down = "controls/change-down";
    private const string none = "controls/change-none";
    private const string crest = "controls/crest-";
}
