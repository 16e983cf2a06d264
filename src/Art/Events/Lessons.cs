namespace Art;

/// The help of events and reading diaries, page by page: FILE: SCENE: WORDS.
static class Lessons
{
    const string Lines = """
        event/code_event_0001/tutorial/event_tutorial_01: event_0001: 逃げた絵本を追って、しおりを集める
        event/code_event_0001/tutorial/event_tutorial_02: Klaas: しおりは、引換所か福引へ
        event/code_event_0001/tutorial/event_tutorial_03: tips_0003: 列は長い。おにぎりを持って並ぶこと
        event/code_event_0001/tutorial/event_tutorial_04: code_tower_0002: 返しに来た書架は、脚で歩く
        event/code_event_0001/tutorial/vote_tutorial_01: btn_vote: おすすめの一冊に、一票
        event/code_event_0001/tutorial/vote_tutorial_02: Yuzuri: 入れた票の数だけ、お礼が届く
        event/code_event_0002/tutorial/event_tutorial_01: event_0002: 払ったほこりが、同盟の点になる
        event/code_event_0002/tutorial/event_tutorial_02: home_banner_raid: 点がたまると、全員にほうびが出る
        event/code_event_0002/tutorial/event_tutorial_03: tips_0016: 闘技場でも、ほうきの腕くらべ
        event/code_event_0003/tutorial/event_tutorial_01: event_0003: しずかか、にぎやかか。組を選ぶ
        event/code_event_0003/tutorial/event_tutorial_02: Shijima: 勝つたびに、組へ点が入る
        event/code_event_0003/tutorial/event_tutorial_03: btn_team_right: 点の多い組が、館内放送を選ぶ
        event/code_event_0004/tutorial/event_tutorial_01: event_0004: 全員が、同じ高さの踏み台に立つ
        event/code_event_0004/tutorial/event_tutorial_02: Weiss: 短いことばで勝つほど、点が高い
        event/code_event_0004/tutorial/event_tutorial_03: Azuku: 貸し出しの武器は、返してから帰る
        event/code_event_0005/tutorial/event_tutorial_01: event_0005: 塔は、上から下へのぼる
        event/code_event_0005/tutorial/event_tutorial_02: Utata: 倒れた闘士は、次の層まで寝かせておく
        battle_pass/tutorial/battle_pass_tutorial_01: Oriel: 任務をこなすと、日誌のページが進む
        battle_pass/tutorial/battle_pass_tutorial_02: Haruma: 進んだページに、贈りものがはさんである
        battle_pass/tutorial/battle_pass_tutorial_03: memory_0006: 金の表紙に替えると、もう一列ふえる
        battle_pass/tutorial/battle_pass_limited_tutorial_01: home_banner_feast: 祭りのあいだだけ開く手帳
        battle_pass/tutorial/battle_pass_limited_tutorial_02: Koyomi: 祭りが終わると、ページも閉じる
        """;

    public static IEnumerable<Package> All() =>
        Lines
            .Split('\n')
            .Select(line => line.Split(": "))
            .Select(page => RowPackages.Card(page[0], 540, 240, () => EventPictures.Lesson(Scenes.All[page[1]], page[2])));
}
