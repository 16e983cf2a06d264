namespace Orvane.Tools;

public sealed class AlliancePage : SamplePage
{
    protected override void OnCreated()
    {
        Fill(
            "Members",
            "MemberRow",
            "Mine | Who | Face | NameText | RankText | Office | OfficeText | IdText | Powers",
            $"- | 4 | {face}3332_01 | 朝に弱いセツ | RANK 61 | + | 盟主 | ID：1A0-007 | -",
            $"+ | 5 | {face}3101_01 | 夜ふかし館長 | RANK 47 | + | 幹部 | ID：8F1-462 | -",
            $"- | 3 | {face}3404_01 | 港のミナト | RANK 52 | - |  | ID：3K9-120 | +",
            $"- | 4 | {face}3312_01 | なべのふた | RANK 38 | - |  | ID：6P2-355 | +",
            $"- | 3 | {face}3417_01 | 三日坊主の四日め | RANK 29 | - |  | ID：4D4-444 | +",
            $"- | 1 | {face}3407_01 | たぶん起きてる | RANK 12 | - |  | ID：2Z7-018 | +"
        );
        SetFill(Node.Find("Jar")!, 0.64f);
    }
}

public sealed class HuntPage : SamplePage
{
    protected override void OnCreated()
    {
        Fill(
            "Signs",
            "SignCell",
            "Sign | Word",
            "icons/attribute-fire | −20",
            "icons/attribute-water | +50",
            "icons/attribute-wind | −35",
            "icons/attribute-holy | 0",
            "icons/attribute-dark | +10",
            "icons/attribute-curse | 0"
        );
        Fill(
            "Lines",
            "NewsLine",
            "Said",
            "夜ふかし館長が\n128,400ダメージを与えました(12秒前)",
            "港のミナトが\n86,200ダメージを与えました(4分前)",
            "三日坊主の四日めが\n途中で眠りました(31分前)",
            "没食子クジラが港に来ました(1時間前)",
            "蜂蜜が百びんそろいました(1時間前)"
        );
        Fill(
            "Drops",
            "ItemCell",
            ". | Icon | Amount",
            $"5 | icons/orb | ×100",
            $"4 | {item}1999_0024 | ×3",
            $"3 | {item}0010_0004 | ×40",
            $"2 | icons/coin | 8,000"
        );
    }
}

public sealed class RankingPage : SamplePage
{
    protected override void OnCreated()
    {
        Fill("Names", "Winner", "NameText | ValueText", "ものさし先生 | 86,410", "なべのふた | 91,205", "たぶん起きてる | 84,970");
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
