namespace Orvane.Core.Tutorial;

public static partial class TutorialDatas
{
    /// <summary>What is taught in a lesson of the navigator's own, step by step. Screens that teach in two parts name the steps by their places.</summary>
    public static readonly Dictionary<KIND, List<TutorialStep>> kindToStepList = new()
    {
        [KIND.FIRST_BATTLE] = Lesson(
            "Tutorial_Battle_First",
            ("_in", ""),
            ("_stay", "頭首様。"),
            ("_1", "あなたが立派な頭首様となれるよう、私がご指南させていただきます。"),
            ("_1", "バトルでは闘士がそれぞれ自動で行動します。"),
            ("_1", "まずは闘士達に任せてしまうのがオススメですわ。"),
            ("_out", "")
        ),
        [KIND.NAME] = Lesson(
            "Tutorial_name",
            ("_in", ""),
            ("", "大丈夫ですか？"),
            ("", "お目ざめになってすぐ、早歩きですもの。\n曲がり角の前に、ひとつだけ。"),
            ("", "寝ぼけてお書きになったお名前が、どうしても読めません。\nもう一度お願いできますか。"),
            ("Tutorial_Name_1", ""),
            ("Tutorial_Name_2", "はい、今度はきちんと読めます。\n……改めて、よろしくお願いいたします。"),
            ("_out", "")
        ),
        [KIND.SECOND_BATTLE] = Lesson(
            "Tutorial_Battle_Second",
            ("_in", ""),
            ("_1", "闘士は自分でスキルを選びますが、\n頭首様が選ぶこともできます。"),
            ("_1", "行動ゲージが溜まる前に、\n闘士アイコンをタップしてください。"),
            ("_2", "持っているスキルが並びます。\n使いたいものをひとつ、どうぞ。"),
            ("_3", "最後に、スキルの対象を選びます。\n迷っている間は、闘士も待っています。背中で。"),
            ("_out", "")
        ),
        [KIND.THIRD_BATTLE] = Lesson(
            "Tutorial_Battle_Third",
            ("_in", ""),
            ("_1", "闘士にも敵にも、属性がございます。"),
            ("_2", "火は風に強く、風は水に強く、水は火に強い。\n三人の追いかけっこですわ。"),
            ("_3", "光と闇は、互いが弱点です。"),
            ("_4", "天と冥には、得意も苦手もありません。\n席は、どこでも結構ですわ。"),
            ("_5", "弱点を突くと、大きな数字が出ます。\nフライパンは、だいたい火です。"),
            ("_6", "敵の属性は、出発前に敵情報で見られます。\n見てから選ぶのが、近道ですわ。"),
            ("_out", "")
        ),
        [KIND.EDIT_PARTY] = Lesson(
            "Tutorial_Party",
            ("_in", "次は編成です。\n誰と出かけるかを、頭首様がお決めください。"),
            ("_Cost", "闘士には、それぞれコストがあります。"),
            ("_Cost", "コストの合計が上限を超えると、出撃できません。\n強い方ほどコストが高く、いびきも立派ですわ。"),
            ("_AutoSelect", "今夜のように火の敵が相手なら、水の闘士が有利です。\n『おすすめ編成』で水を選べば、ひとりは必ず入ります。"),
            ("", ""),
            ("_Position", "闘士が立てる位置は、前衛・中衛・後衛で決まっています。"),
            ("_Position", "前にいるほど、敵に狙われやすくなります。\n丈夫な方を前へ。後ろの方は、応援も上手です。"),
            ("_out_2", "")
        ),
        [KIND.LIMIT_BREAK] = Lesson(
            "Tutorial_Battle_Fifth",
            ("_in", "闘士の強力なスキル「FC（フレアキャスト）」を使ってみましょう。"),
            (
                "_FC_Image_1",
                "右下の『FC』のゲージが溜まると、左の印がひとつ灯ります。\n印ひとつで、FCを一回。ゲージは、また空から溜まります。"
            ),
            ("", "闘士の顔を押さえると、すぐ上にFCが灯ります。\nそこまで引き上げて、離してください。"),
            ("", "ゲージは味方全員で分けあいます。\n誰が使うかは、頭首様がお決めください。"),
            ("", "取っておくのも手ですが、\n取っておいて忘れるのが、いちばん多い負け方ですわ。"),
            ("_out_2", "")
        ),
        [KIND.QUEST_LIST] = [],
        [KIND.SHOP] = Lesson(
            "Tutorial_Shop",
            ("_in", ""),
            ("_1", "ここは購買部です。店主のクラースが番をしています。\n値切ると、急に耳が遠くなります。"),
            ("_out", "")
        ),
        [KIND.ROOM] = Unreported(
            Lesson(
                "Tutorial_Room",
                ("", ""),
                ("", "ここはルームです。\nルームには闘士やルームアイテムを設置できます。"),
                (
                    "_Dearness",
                    "親愛度が一定以上の闘士を特定の組み合わせで配備すると、\n特別な会話が発生します。発生条件は図鑑で確認できます。\nさっそくおしゃべりをしている闘士がいるようですね。"
                ),
                ("_out", "")
            )
        ),
        [KIND.RAID] = Lesson(
            "Tutorial_Raid",
            ("_in", ""),
            ("_1", "レイドは、他のプレイヤーと力を合わせて、大きな敵に挑むクエストです。"),
            ("_1", "一人では動かない棚も、三人で押せば動きます。\n相手が棚のときは、向こうも押してきます。"),
            ("_1_02", "募集中の部屋に入るか、ご自分で部屋を開いて仲間を待ちます。"),
            ("_1_02", "編成を決めたら『準備完了』を押してください。\n全員がそろうと、出発です。"),
            ("_1_02", "挨拶はスタンプで。『あと五分』だけでも、\n気持ちは、だいたい伝わります。"),
            ("_out", "")
        ),
        [KIND.RAID4] = Lesson(
            "Tutorial_Raid4",
            ("_in", ""),
            ("_1", "四聖獣は、四つの勢力を見守る大きな獣です。\nレイドには、四聖獣も手を焼く大物が来ます。"),
            ("_2", "手ごわい相手ですが、あちらは軽い運動のおつもりです。\n仲間を集めて挑みましょう。"),
            ("_out", "")
        ),
        [KIND.WEAPON_POWERUP] = Lesson(
            "Tutorial_WeaponPowerup",
            ("_in", ""),
            ("_1", "装備品は、同じ装備品か『切れない見本』で強化できます。\n苺ジャムは効きません。剣は辛党ですので。"),
            ("_out", "")
        ),
        [KIND.FREE_QUEST] = Lesson(
            "Tutorial_FreeQuest",
            ("_in", ""),
            ("_Image", "フリークエストは、各地のエリアで挑める短いクエストです。"),
            ("", "闘士を強くするアイテムの多くは、ここで集まります。"),
            ("_Image_2", "エリアごとに、見つかるアイテムが違います。\n出かける前に確認しておくと、二度手間になりません。"),
            ("", "おにぎりの残りとご相談の上、お出かけください。"),
            ("_out_2", "")
        ),
        [KIND.ACHIEVEMENT] = Lesson(
            "Tutorial_Achievement",
            ("_in", ""),
            ("_1", "ミッションを達成すると、報酬を受け取れます。\n達成しただけでは届きません。報酬は、人見知りなので。"),
            ("_out", "")
        ),
        [KIND.BOOK] = Lesson(
            "Tutorial_Book",
            ("_in", ""),
            ("_1", "図鑑には、出会った闘士と敵の頁がふえていきます。\n敵のほうでも、頭首様の頁を作っているそうですわ。"),
            ("_out", "")
        ),
        [KIND.UNIT_SKILL] = Lesson(
            "Tutorial_Skill",
            ("_in", ""),
            ("_1", "闘士はスキルを最大4つ持っています。"),
            ("_2", "スキルにはレベルがあり、上げると威力や効果時間がのびます。\n説明文も、少し自慢げになります。"),
            ("_out", "")
        ),
        [KIND.UNIT_WEAPON] = Lesson(
            "Tutorial_Weapon",
            ("_in", ""),
            ("_1", "闘士には、装備品を付けることができます。"),
            ("_1", "付けられる数は、魂ランクが上がると増えていきます。"),
            ("_2", "装備品によって、付けられる闘士が違います。\n弓の方にフライパンを渡すと、気をつかって受け取ります。"),
            ("_3", "特殊効果の付いた装備品もあります。\n同じ名前でも中身が違うことがあるので、ご確認を。"),
            ("_out", "")
        ),
        [KIND.TUTORIAL_FREE_QUEST_ATTRIBUTE] = Lesson(
            "Tutorial_Free_Quest_Attribute",
            ("_in", ""),
            ("_1", "来たな、頭首よ。最初は属性だ。"),
            ("", "火は風に、風は水に、水は火に強い。\n光と闇は、互いが弱点。天と冥には、苦手がない。"),
            ("_2", "弱点を突けば、与えるダメージが増える。"),
            ("", "逆に、苦手な相手の一撃は重い。\n……私も食らった。だから、詳しい。"),
            ("", "敵を見て、闘士を選べ。順番を逆にするな。"),
            ("", "まあやってみるといい。"),
            ("_out", "")
        ),
    };

    /// <summary>The screen tells the server itself.</summary>
    private static List<TutorialStep> Unreported(List<TutorialStep> steps) =>
        steps.ConvertAll(static step => step with { send_finished = false });

    /// <summary>
    /// A picture comes, moves with what is said, and goes. Between its coming and its going a step without words asks for the player's name
    /// if the picture moves, and is a pause if it does not.
    /// </summary>
    /// <param name="steps">The picture's movement, which begins with its name unless it is written out, and the words.</param>
    private static List<TutorialStep> Lesson(string picture, params (string Motion, string Message)[] steps) =>
        [
            .. steps.Select(
                (step, place) =>
                {
                    bool isFirst = place == 0;
                    bool isLast = place == steps.Length - 1;
                    bool isSilent = step.Message.Length == 0 && !isFirst && !isLast;
                    return new TutorialStep(
                        step.Message,
                        picture,
                        step.Motion.StartsWith('_') ? picture + step.Motion : step.Motion,
                        anim_finish_wait: isFirst || isLast,
                        message_wait_anim_finish: isFirst,
                        send_finished: isLast,
                        anim_force_finish_time: isLast || isSilent && step.Motion.Length == 0 ? 0.5f : 0,
                        inputName: isSilent && step.Motion.Length > 0
                    );
                }
            ),
        ];
}

/// <param name="message">Typed into the window; empty in the pauses, which go on by themselves.</param>
/// <param name="picture_name">The picture above it; empty takes it away.</param>
/// <param name="anim_name">What the picture does from here on; empty leaves it as it is.</param>
/// <param name="anim_finish_wait">The step waits until it has done it once.</param>
/// <param name="message_wait_anim_finish">The words come after that.</param>
/// <param name="send_finished">Who has come this far has had the lesson.</param>
/// <param name="anim_force_finish_time">So much of the movement is enough; 0 for all of it.</param>
/// <param name="inputName">The player chooses his name.</param>
public sealed record TutorialStep(
    string message,
    string picture_name,
    string anim_name,
    bool anim_finish_wait = false,
    bool message_wait_anim_finish = false,
    bool send_finished = false,
    float anim_force_finish_time = 0,
    bool inputName = false
);
