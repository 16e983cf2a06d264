/*
 * Draws help pages of 540 by 240 from a text table, one row to a page. All cuts the table into
 * rows and columns, lets Scenes.Read make the picture from the second column, and passes it to
 * EventPictures.Lesson with the heading and the text. What comes out is a sequence of packages,
 * each under the path in its first column. The drawing is handed to RowPackages.View as a
 * function, so going through the rows does not itself call Lesson. No state is kept: going through
 * the sequence again cuts the table again.
 */
namespace Art;

/// <summary>
/// The help of events and reading diaries, page by page: FILE | SCENE | HEADING | LINES, parted by "/".
/// A scene is the name of one, or a place, an hour and who is there.
/// </summary>
internal static class Lessons
{
    /// <summary>
    /// A row needs all four columns, with a space on both sides of each bar. A blank row would
    /// become a page too, so none may stand between the others. The slash parts lines only in the
    /// last column, where it can therefore not be part of the text; in the first it belongs to the
    /// path. Lesson sets the type to 500 divided by the length of the longest line, but at most 15:
    /// the page with eight speakers has a line of 38 characters, which gives about 13.2, and its
    /// dark band begins at about 77 of 240.
    /// </summary>
    private const string Lines = """
        event/code_event_0001/tutorial/event_tutorial_01 | event_0001 | 本を追う | クエストで『しおり』を集めると、祭の報酬がもらえます。/絵本は、転ばせないでください。
        event/code_event_0001/tutorial/event_tutorial_02 | street dusk: flags 0 160, post -150 10, Becca call happy free -90, dog happy 30 -14, crab 90 0 0.9, snail 150 -4 0.9 | 日ごとに増える | 前の節に勝っていれば、四日めに返却口、八日めに広場が開きます。/広場には、棚ごと来ます。
        event/code_event_0001/tutorial/event_tutorial_03 | event_0001 | 列に並ぶ | あとのクエストほど、しおりがたくさん落ちます。/ベッカがいると、もうひとつ。
        event/code_event_0001/tutorial/event_tutorial_04 | street dusk: flags 0 160, golem 70 0 0.8, Dorgan cower free -60 | 最後の棚 | 引換所は、祭のあとも一週間開いています。/しおりは、その夜まで使えます。
        event/code_event_0002/tutorial/event_tutorial_01 | event_0002 | 四つの同盟 | 支度のあいだに選ぶ回と、羽根ペンが決める回があります。/手ぶくろは、どの同盟でも左手用が余ります。
        event/code_event_0002/tutorial/event_tutorial_02 | stacks day: dust -140 60, dust 120 20, Dorgan strike -70, dust -10 -12, Oren swing 110 | ほこりは平等に | 報酬は、ご自分の働きで開きます。/同盟の順位は、全員の働きで決まります。
        event/code_event_0002/tutorial/event_tutorial_03 | stacks day: Reigi bend free -80, Becca strike 80, dust 0 -10 | あいた床 | 四日めから、あいた床をめぐる対戦が始まります。/勝つほど、床が広くなります。
        event/code_event_0002/tutorial/event_tutorial_04 | cellar vault: golem 60 0 0.8, Oren strike -60, dust -130 10 | もっと奥 | 七日めに、棚の奥が開きます。/去年のほうきは、まだそこにいます。
        event/code_event_0003/tutorial/event_tutorial_01 | event_0003 | 組は、館が決めます | はじめて来た夜に、館が組を決めます。/席は、もう温めてあります。
        event/code_event_0003/tutorial/event_tutorial_02 | library lamp: Hatoba hush free -90, Tomari call happy 90, notes 50 120, owl sleepy 0 -4 0.8 | 得点を集める | どちらの間で戦っても、得点は自分の組に入ります。/となりの間も、楽しいです。
        event/code_event_0003/tutorial/event_tutorial_03 | canteen lamp: table 0 0, plate 0 44, rice 0 48, Shijima offer free -80, Tomari offer free 80 | ひと声勝負 | 三日めから、対戦でも得点が入ります。/勝っても負けても、です。
        event/code_event_0004/tutorial/event_tutorial_01 | gallery dusk: ladder 0 0 0.8, Hatoba hush free -100, Weiss stand 100 | 踏み台、あります | 育ちかけの闘士は、決まった強さまで上がって挑みます。/もう高い闘士は、そのままで。
        event/code_event_0004/tutorial/event_tutorial_02 | event_0004 | 軽いほど高い | 編成のコストを下げるほど、点が高くなります。/ひとりで勝つと、いちばん。
        event/code_event_0004/tutorial/event_tutorial_03 | gallery dusk: flags 0 180, pedestal 0 0, scroll 0 60, Hatoba happy hush free -90, Tomari call free 90 | 全員の合計 | 参加者全員の点が段に届き、ご自分の点が線に届くと、報酬が開きます。
        event/code_event_0005/tutorial/event_tutorial_01 | event_0005 | 下りると上る | 階をひとつ終えるたび、床が近づきます。/天井のほうです。
        event/code_event_0005/tutorial/event_tutorial_02 | turret storm: golem hurt 60 0 0.84, Totte cower free -60, marks 0 150 | かくれている階 | 各塔のいちばん先に、看板のない階があります。/どなたかは、着いてからのお楽しみに。
        event/code_event_0006/tutorial/event_tutorial_01 | event_0006 | 暦にない一日 | 廊下で、だれのものでもない一日が見つかりました。/『半券』を集めて、持ち主をさがします。
        event/code_event_0006/tutorial/event_tutorial_02 | office dawn: desk 10 -8, Koyomi offer ticket free -40, snail 90 0 0.9 | 半券のつかい道 | 集めた数で、報酬が開きます。/もう半分は、四年後に届きます。
        event/code_event_0006/tutorial/event_tutorial_03 | clockroom dusk: clock 70 0 0.9, Koyomi strike handstamp -66 | 裏口 | 五日めに、暦の裏口が開きます。/入る前に、今日の日付を書いておいてください。
        event/code_event_2000_0110_item/tutorial/event_tutorial_01 | event_0110 | 札をさがす | 燃える文庫、大閂の関、延滞の海のクエストに、札が落ちています。/読めなくても、お持ちください。
        event/code_event_2000_0110_item/tutorial/event_tutorial_02 | lost lamp: umbrellas 90 0 1.1, gift 30 0 0.9, Azuku bend free -50 | 窓口へどうぞ | 集めた数で、報酬が開きます。/窓口は、ひと月あまりで、はじめの一枚に戻ります。
        event/code_event_0006/tutorial/vote_tutorial_01 | lost day: table 0 0, gift 0 46, Yuzuri offer free -80, Gaspar offer free 90 | だれの休みの日に？ | 見つかった一日は、票のいちばん多い人の休みの日になります。/言い分は、となりの頁に。
        event/code_event_0006/tutorial/vote_tutorial_02 | lost day: Koyomi stand free -203 92 0.58, Haruma stand free -145 92 0.58, Becca stand free -87 92 0.58, Shijima stand free -29 92 0.58, Gaspar stand free 29 92 0.58, Zenma stand free 87 92 0.58, Yuzuri stand free 145 92 0.58, Reigi stand free 203 92 0.58 | 八人の言い分 | コヨミ『持ち主のいない日は、私の落ち度です。一日かけて、行き先を書きます。』/ハルマ『急ぎません。最後の頁の前に、もう一日あると、うれしいわ。』/ベッカ『朝めしを、座って食う。それだけ。』/シジマ『海へ行きます！！ 普通の声で『おはよう』と言いに！！』/ガスパル『国の休日にする。国民は、わしと、この丸椅子だ。』/ゼンマ『五分前に来なくてよい日を、一度だけ。』/ユズリ『どうぞ、ほかの方に。……と言う日を、休みたいです。』/レイギ『一日、頭を上げて歩いてみたく存じます。空を、見ておりませんので。』
        battle_pass/tutorial/battle_pass_tutorial_01 | Oriel | 日誌がすすむ | ミッションをこなすと、日誌のページがすすみます。
        battle_pass/tutorial/battle_pass_tutorial_02 | Haruma | はさんである贈りもの | すすんだページに、贈りものがはさんであります。
        battle_pass/tutorial/battle_pass_tutorial_03 | memory_0006 | プレミアム | プレミアムに替えると、表紙が金になり、もう一列ふえます。
        battle_pass/tutorial/battle_pass_limited_tutorial_01 | home_banner_feast | 祭りの手帳 | 祭りのあいだだけ開く手帳です。
        battle_pass/tutorial/battle_pass_limited_tutorial_02 | Koyomi | 閉じる日 | 祭りが終わると、手帳も閉じます。/受け取りは、お早めに。
        """;

    /// <summary>
    /// The path is read while the sequence runs, the other columns only inside the function, so a
    /// row that is too short fails when its page is drawn and not before. Split returns at least
    /// one line even for an empty column, so a page from here has its dark band. With two short
    /// lines the type is 15, the band begins at 240 - 2 * 15 * 1.42 - 14 = 183.4, and the scene is
    /// placed 40 lower, at 223.4.
    /// </summary>
    public static IEnumerable<Package> All() =>
        Lines
            .Split('\n')
            .Select(line => line.Split(" | "))
            .Select(page =>
                RowPackages.View(page[0], 540, 240, () => EventPictures.Lesson(Scenes.Read(page[1]), page[2], page[3].Split('/')))
            );
}
