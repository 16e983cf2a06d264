/*
 * Plays the game as a client without a window, driven by method calls that block until their goal
 * is reached. The constructor builds a stage on a hand-driven clock, and LogIn must follow before
 * anything that needs the player's data. Requests, chat and battles answer through callbacks or
 * shared game state, and Await runs the stage's frames until the awaited change is seen. Nothing
 * moves between calls, since only Await advances the clock.
 */
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Orvane.Tools;

/// <summary>A player without a window, who tells in words what he does and sees.</summary>
internal sealed class Visitor : IDisposable
{
    /// <param name="server">Where the game is played: "http://127.0.0.1:PORT".</param>
    public Visitor(string name, string server)
    {
        this.name = name;
        GameStart.BeginAnew(settings: null);
        ServerConfig.ACCESS_POINT_URL = server;
        stage = GameStart.CreateStage(time);
        GameStart.Begin(stage, "Dummy");
    }

    public void Tell(string text) => Console.WriteLine($"{name}　{text}");

    public void LogIn()
    {
        bool isIn = false;
        App.serverConfig.GetAccessPoint("1.0.0", "1", _ => App.Instance!.UuidLoginStart(() => isIn = true));
        // The callback only sets a flag; the frames that run in here carry the login forward.
        Await("the login", () => isIn);
        // Other visitors look for this name in chat messages and as the owner of a room, so it has
        // to be on the server before they wait for it.
        Ask("players/update_name", new JObject { ["name"] = name });
        App.core.selectedPartyVOs = [App.core.partyVOs.First(party => party.kind == (int)PartyVO.KINDS.MAIN)];
        Tell($"入館しました（ランク{App.core.playerVO.rank}、闘士{App.core.unitVOs.Count}人）");
        // Words are gathered from here on, so AwaitWordOf can succeed only after LogIn.
        App.proxy.fayeProxy.onReceiveChatMessage = Hear;
    }

    public void Say(string text) =>
        Ask(
            "messages",
            new JObject
            {
                ["message"] = new JObject { ["content"] = text, ["kind"] = (int)MessageVO.Kinds.World },
            }
        );

    /// <summary>
    /// Any word since the login counts, so this returns at once if the other has already spoken.
    /// </summary>
    public void AwaitWordOf(string other) => Await("a word of " + other, () => heard.Contains(other));

    public void AwaitRoomOf(string other)
    {
        Await("the room of " + other, () => App.core.currentMatchingList.Any(room => room.owner_name == other));
        Tell($"部屋が見えます：{other}の「{App.core.currentMatchingList.First(room => room.owner_name == other).comment}」");
    }

    /// <summary>Asks the server, and waits for what it answers.</summary>
    public JToken Ask(string path, JObject values)
    {
        JToken? answer = null;
        App.loader.PostJSON($"/api/{path}.json", values, reply => answer = reply);
        // Each request has its own answer variable, and the caller goes on only when the reply has
        // filled it. Without a reply, Await ends in a TimeoutException.
        Await(path, () => answer is not null);
        return answer!;
    }

    /// <summary>A battle whose engine runs here; it takes no longer than the engine thinks.</summary>
    public void FightQuest(string code)
    {
        Tell($"「{MasterVO.Instance.QuestMasterDic.Find(code)!.name}」へ、自分の機械で戦いに行きます");
        SoloBattleScene.Load(code, (int)PartyVO.KINDS.MAIN, Party, []);
        AwaitResult(hurries: true);
    }

    /// <summary>A battle that the server runs, for all who are in the room.</summary>
    public void FightRaid(string code, string quest)
    {
        Tell("サーバーで、みんなの戦いを始めます");
        App.core.selectedPartyVOs = [Usual];
        SoloBattleScene.LoadAsRaid(code, Party, [], null, () => Tell("始められませんでした"), quest);
        AwaitResult(hurries: false);
    }

    /// <summary>Who goes on quests.</summary>
    public List<int> Party => Usual.unitIdsFillZero;

    /// <summary>
    /// Looked up anew at each use, so it follows changes to the player's parties; it throws if
    /// there is no main party.
    /// </summary>
    private static PartyVO Usual => App.core.partyVOs.First(static party => party.kind == (int)PartyVO.KINDS.MAIN);

    /// <summary>
    /// The condition is tested before each frame, so one that already holds costs no frame at all.
    /// </summary>
    private void Await(string what, Func<bool> isSo, bool hurries = false)
    {
        // The limit is counted in real time, even while the game's clock hurries.
        var end = DateTime.UtcNow + patience;
        for (var last = DateTime.UtcNow; !isSo(); )
        {
            if (DateTime.UtcNow > end)
                throw new TimeoutException($"{name} has waited in vain for {what}.");
            PictureTaker.AwaitAssets(stage);
            // Whoever waits for the server waits as long as it takes.
            bool hurriesNow = hurries && !SceneLoader.Instance.httpConnectionModalIsActive && !SceneLoader.Instance.isLoading;
            if (!hurriesNow)
                Thread.Sleep(10);
            var now = DateTime.UtcNow;
            // In a hurry each frame is worth 1/60 second without any sleep, so 600 frames make ten
            // seconds of game however fast they are computed. Otherwise the game's clock moves by
            // the real time since the last frame.
            time.Advance(hurriesNow ? 1.0 / 60 : (now - last).TotalSeconds);
            // Kept up in hurried frames too; otherwise the first unhurried frame would add all the
            // real time they took.
            last = now;
            stage.Frame();
        }
    }

    public void Dispose() => App.proxy.fayeProxy.Dispose();

    private static readonly TimeSpan patience = TimeSpan.FromMinutes(2);

    private readonly string name;
    private readonly ManualTime time = new(DateTimeOffset.UtcNow);
    private readonly Stage stage;
    /// <summary>
    /// Holds the names of those who have spoken, not their words.
    /// </summary>
    private readonly HashSet<string> heard = [];

    private void Hear(MessageVO message)
    {
        // The visitor's own messages are passed over, so he neither reports nor counts himself.
        if (message.playerVOBase.name == name)
            return;
        heard.Add(message.playerVOBase.name);
        Tell($"聞こえました：{message.playerVOBase.name}「{message.content}」");
    }

    private void AwaitResult(bool hurries)
    {
        BattleAuto.Instance.is_auto = true;
        // While there is no battle or no result, the comparison with null is false, so the wait
        // goes on until a time above zero is there.
        Await("the battle's end", () => App.core.currentBattleVO?.battleResultVO?.total_time > 0, hurries);
        var result = App.core.currentBattleVO!.battleResultVO;
        Tell($"{(result.won ? "勝ちました" : "負けました")}（{result.total_time / 1000}秒）");
    }
}
