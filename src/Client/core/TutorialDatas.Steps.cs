namespace Orvane.Core.Tutorial;

public static partial class TutorialDatas
{
    /// <summary>What is taught in a lesson of the navigator's own, step by step. Screens that teach in two parts name the steps by their places.</summary>
    public static readonly Dictionary<KIND, List<TutorialStep>> kindToStepList = new()
    {
        [KIND.FIRST_BATTLE] =
        [
            new(""),
            new("頭首様。"),
            new("あなたが立派な頭首様となれるよう、私がご指南させていただきます。"),
            new("バトルでは闘士がそれぞれ自動で行動します。"),
            new("まずは闘士達に任せてしまうのがオススメですわ。"),
            new("", send_finished: true),
        ],
        [KIND.SECOND_BATTLE] =
        [
            new(""),
            new("闘士は自分でスキルを選びますが、\n頭首様が選ぶこともできます。"),
            new("行動ゲージが溜まる前に、\n闘士アイコンをタップしてください。"),
            new("持っているスキルが並びます。\n使いたいものをひとつ、どうぞ。"),
            new("最後に、スキルの対象を選びます。\n迷っている間は、闘士も待っています。背中で。"),
            new("", send_finished: true),
        ],
        [KIND.THIRD_BATTLE] =
        [
            new(""),
            new("闘士にも敵にも、属性がございます。"),
            new("火は風に強く、風は水に強く、水は火に強い。\n三人の追いかけっこですわ。"),
            new("光と闇は、互いが弱点です。"),
            new("天と冥も、互いが弱点。\n席を隣にしないよう、気をつけております。"),
            new("弱点を突くと、大きな数字が出ます。\nフライパンは、だいたい火です。"),
            new("敵の属性は、出発前に敵情報で見られます。\n見てから選ぶのが、近道ですわ。"),
            new("", send_finished: true),
        ],
        [KIND.EDIT_PARTY] =
        [
            new("次は編成です。\n誰と出かけるかを、頭首様がお決めください。"),
            new("闘士には、それぞれコストがあります。"),
            new("コストの合計が上限を超えると、出撃できません。\n強い方ほどコストが高く、夜食もよく召しあがります。"),
            new("迷ったら『おすすめ編成』をどうぞ。\n上限に収まるように、選んでもらえます。"),
            new(""),
            new("闘士が立てる位置は、前衛・中衛・後衛で決まっています。"),
            new("前にいるほど、敵に狙われやすくなります。\n丈夫な方を前へ。後ろの方は、応援も上手です。"),
            new("", send_finished: true),
        ],
        [KIND.LIMIT_BREAK] =
        [
            new("闘士の強力なスキル「FC（フレアキャスト）」を使ってみましょう。"),
            new("バトル中にFCゲージが溜まると、FCを使えるようになります。"),
            new("闘士の顔を引いて、灯ったFCの上で離してください。"),
            new("ゲージは味方全員で分けあいます。\n誰が使うかは、頭首様がお決めください。"),
            new("取っておくのも手ですが、\n取っておいて忘れるのが、いちばん多い負け方ですわ。"),
            new("", send_finished: true),
        ],
        [KIND.QUEST_LIST] = [],
        [KIND.SHOP] =
        [
            new(""),
            new("ここは購買部です。店主のクラースが番をしています。\n値切ると、急に耳が遠くなります。"),
            new("", send_finished: true),
        ],
        [KIND.ROOM] =
        [
            new(""),
            new("ここはルームです。\nルームには闘士やルームアイテムを設置できます。"),
            new(
                "親愛度が一定以上の闘士を特定の組み合わせで配備すると、\n特別な会話が発生します。発生条件は図鑑で確認できます。\nさっそくおしゃべりをしている闘士がいるようですね。"
            ),
            new(""),
        ],
        [KIND.RAID] =
        [
            new(""),
            new("レイドは、他のプレイヤーと力を合わせて、大きな敵に挑むクエストです。"),
            new("一人では動かない棚も、三人で押せば動きます。\n相手が棚のときは、向こうも押してきます。"),
            new("募集中の部屋に入るか、ご自分で部屋を開いて仲間を待ちます。"),
            new("編成を決めたら『準備完了』を押してください。\n全員がそろうと、出発です。"),
            new("挨拶はスタンプで。『ねむい』だけでも、\n気持ちは、だいたい伝わります。"),
            new("", send_finished: true),
        ],
        [KIND.RAID4] =
        [
            new(""),
            new("四聖獣は、四つの勢力を見守る大きな獣です。\nレイドで稽古をつけてもらえます。"),
            new("手ごわい相手ですが、あちらは軽い運動のおつもりです。\n仲間を集めて挑みましょう。"),
            new("", send_finished: true),
        ],
        [KIND.WEAPON_POWERUP] =
        [
            new(""),
            new("装備品は、ほかの装備品や素材を使って強化できます。\n苺ジャムも素材です。剣は甘党ですので。"),
            new("", send_finished: true),
        ],
        [KIND.FREE_QUEST] =
        [
            new(""),
            new("フリークエストは、各地のエリアで挑める短いクエストです。"),
            new("闘士を強くするアイテムの多くは、ここで集まります。"),
            new("エリアごとに、見つかるアイテムが違います。\n出かける前に確認しておくと、二度手間になりません。"),
            new("おにぎりの残りとご相談の上、お出かけください。"),
            new("", send_finished: true),
        ],
        [KIND.ACHIEVEMENT] =
        [
            new(""),
            new("ミッションを達成すると、報酬を受け取れます。\n達成しただけでは届きません。報酬は、人見知りなので。"),
            new("", send_finished: true),
        ],
        [KIND.BOOK] =
        [
            new(""),
            new("図鑑には、出会った闘士と敵の頁がふえていきます。\n敵のほうでも、頭首様の頁を作っているそうですわ。"),
            new("", send_finished: true),
        ],
        [KIND.UNIT_SKILL] =
        [
            new(""),
            new("闘士はスキルを最大4つ持っています。"),
            new("スキルにはレベルがあり、上げると威力や効果時間がのびます。\n説明文も、少し自慢げになります。"),
            new("", send_finished: true),
        ],
        [KIND.UNIT_WEAPON] =
        [
            new(""),
            new("闘士には、装備品を付けることができます。"),
            new("付けられる数は、魂ランクが上がると増えていきます。"),
            new("装備品によって、付けられる闘士が違います。\n弓の方にフライパンを渡すと、気をつかって受け取ります。"),
            new("特殊効果の付いた装備品もあります。\n同じ名前でも中身が違うことがあるので、ご確認を。"),
            new("", send_finished: true),
        ],
        [KIND.TUTORIAL_FREE_QUEST_ATTRIBUTE] =
        [
            new(""),
            new("来たな、頭首よ。最初は属性だ。"),
            new("火は風に、風は水に、水は火に強い。\n光と闇、天と冥は、互いが弱点になる。"),
            new("弱点を突けば、与えるダメージが増える。"),
            new("逆に、苦手な相手の一撃は重い。\n……私も食らった。だから、詳しい。"),
            new("敵を見て、闘士を選べ。順番を逆にするな。"),
            new("まあやってみるといい。"),
            new("", send_finished: true),
        ],
    };
}

/// <param name="message">Nothing is said in the pauses before and after a lesson.</param>
/// <param name="send_finished">Who has come this far has had the lesson.</param>
public sealed record TutorialStep(string message, bool send_finished = false);
