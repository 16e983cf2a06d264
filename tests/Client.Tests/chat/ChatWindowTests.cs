/*
 * Tests the chat with two players on one server: the game under test, and a second client that
 * speaks to the server directly. Say and SendLetter speak as the other player, Write as the one in
 * the game. Shows and IsMarked read what the screen tells, while Public and Letters ask the server
 * what it has stored. The constructor makes sure that the game is listening before the other
 * player says anything. Messages and answers arrive in their own time, so most checks wait with
 * PlayUntil.
 */
using Client.Tests.net;
using Engine;
using LocalServer.Chat;
using LocalServer.Requests;
using LocalServer.Residents;
using LocalServer.Tests;
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Rules.Protocol;

namespace Client.Tests.chat;

/// <summary>Two players on one server: one in the game, the other far away.</summary>
public class ChatWindowTests : OnlineTest
{
    /// <summary>
    /// Has no screen of its own. Its requests are waited for on the spot, without playing the
    /// stage.
    /// </summary>
    private readonly TestClient other;

    public ChatWindowTests()
    {
        LogInAndWait();
        // Something said before the game listens on the channel would not be pushed to it, so the
        // tests must not begin earlier.
        PlayUntil(() => Server.Channels.HasListeners("/chat/world"));
        other = new TestClient(Server.Address);
        other.LogIn("other").Wait();
        other.Post("players/update_name", new { name = "ベッカ" }).Wait();
    }

    protected override void Leave()
    {
        // The second client belongs to this class, so it is closed here, before the base class
        // takes leave.
        other.Dispose();
        base.Leave();
    }

    [Fact]
    public void Two_players_talk()
    {
        Say("だれかいますか");
        OpenChat();
        PlayUntil(() => Shows("だれかいますか"));
        Write("ここにいます");
        // It is heard before or after the answer to the request that said it.
        PlayUntil(() => Shows("ここにいます") && Input.Text == "");
        // Asks the server through the other player, so it shows that the words arrived there and
        // not only on the screen that sent them.
        Assert.Equal("ここにいます", (string?)Public().Last!["content"]);

        Say("では出発");
        PlayUntil(() => Shows("では出発"));
        PlayUntil(() => IsFree);
        Tap("Beginner");
        Play(0.1);
        // World messages do not stand under the beginners' tab, though the same message was
        // visible a moment ago.
        Assert.False(Shows("では出発"));
    }

    [Fact]
    public void What_was_said_before_the_chat_was_opened_stands_under_its_tab()
    {
        MessageVO.Kinds[] open =
        [
            MessageVO.Kinds.World,
            MessageVO.Kinds.Beginner,
            MessageVO.Kinds.Raid,
            MessageVO.Kinds.DisasterRaid,
            MessageVO.Kinds.Free,
            MessageVO.Kinds.Event,
            MessageVO.Kinds.Favorite,
        ];
        foreach (var kind in open)
            Say($"{kind}で", kind);
        OpenChat();
        foreach (var kind in open)
        {
            Find($"{kind}").Get<Toggle>()!.IsOn = true;
            PlayUntil(() => Shows($"{kind}で"));
        }
    }

    /// <summary>Nobody is to take him for somebody who sits before another machine.</summary>
    [Fact]
    public void The_profile_of_a_resident_says_that_he_is_one()
    {
        Await(Call.Act(Server.World, static call =>
            {
                // Residents are players kept by the server itself, so one can be made to speak by
                // a call in its world, without a client.
                var resident = call.Records.All<Resident>()[0];
                Chatting.Say(call, call.Records.Find<LocalServer.Players.Player>(resident.PlayerId)!, ChatChannel.World, "こんばんは");
            }));
        OpenChat();
        PlayUntil(() => IsShown("OtherMessage(Clone)"));
        Tap(Find("OtherMessage(Clone)").Find("Face")!.StagePosition);
        PlayUntil(() => IsShown("GuildText"));
        Assert.Contains("（図書館の住人・玄関、傘立てのとなり）", Find("GuildText").Get<Label>()!.Text);
    }

    [Fact]
    public void Nothing_is_said_without_words()
    {
        OpenChat();
        // One wide and one ordinary space. The input is emptied as if the message had been sent,
        // but the server has stored nothing.
        Write("　 ");
        PlayUntil(() => Input.Text.Length == 0);
        Assert.Empty(Public());
    }

    /// <summary>Nobody can speak there, and what comes from there concerns nobody.</summary>
    [Fact]
    public void A_kind_that_the_chat_does_not_know_is_neither_sent_nor_shown()
    {
        OpenChat();
        var chat = Stage.Root.GetBelow<ChatWindow>()!;
        chat.OnReceiveMessage(new() { message_type = 15, content = "どこから" });
        chat.OnReceiveMessage(new() { message_type = (int)MessageVO.Kinds.System, content = "お知らせです" });
        Frame();
        // The system message is the counterpart: it came the same way and is shown, so the other
        // one is missing because of its kind.
        Assert.Equal((false, true), (Shows("どこから"), Shows("お知らせです")));

        chat.SetMode(MessageVO.Kinds.System);
        Write("聞こえますか");
        Play(0.5);
        // Unlike a message of blanks, this text stays in the input. The half second before gives a
        // request, had there been one, time to reach the server.
        Assert.Equal(("聞こえますか", 0), (Input.Text, Public().Count()));
    }

    [Fact]
    public void A_face_leads_to_a_letter_that_only_two_can_read()
    {
        Say("手紙をください");
        OpenChat();
        PlayUntil(() => IsShown("OtherMessage(Clone)"));
        var face = Find("OtherMessage(Clone)").Find("Face")!;
        // Under the portrait nobody would see it.
        Assert.Equal("Crown", face.Children[^1].Name);
        face.Get<Button>()!.Press();
        Play(0.5);
        Tap("MessageButton");
        PlayUntil(() => IsShown("PersonalTab(Clone)") && IsFree);
        Play(0.5);
        Write("こんばんは");
        PlayUntil(() => Shows("こんばんは"));
        // The letter must be in the exchange between the two and, by the next line, not among the
        // public messages.
        Assert.Equal("こんばんは", (string?)Letters().Single()["content"]);
        Assert.DoesNotContain(Public(), message => (string?)message["content"] == "こんばんは");
    }

    [Fact]
    public void While_it_is_closed_a_balloon_tells_and_the_back_key_closes_it()
    {
        // The balloon depends on this setting, so the test sets it and does not rely on its value.
        Settings.Instance.showChatBalloon = true;
        Say("号外です");
        PlayUntil(() => IsShown("Container"));
        Assert.Equal("ベッカ：号外です", Find("TextField").Get<Label>()!.Text);
        OpenChat();
        Assert.False(IsShown("Container"));
        Play(0.3);
        // What lies over it closes first.
        Tap("StampButton");
        PlayUntil(() => IsShown("StampIcon(Clone)") && IsFree);
        Play(0.5);
        App.Instance!.ClickAndroidEscapeButton();
        Play(0.5);
        // The first press closes only the stamp palette and leaves the chat open; the second
        // closes the chat.
        Assert.Equal((false, true), (IsShown("Palette"), IsShown("MessageList")));
        App.Instance!.ClickAndroidEscapeButton();
        Play(0.5);
        Assert.False(IsShown("MessageList"));
    }

    /// <summary>In a battle nobody hears the chat.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_letter_leaves_its_mark_until_the_chat_is_opened(bool isInBattle)
    {
        Settings.Instance.showChatBalloon = true;
        if (isInBattle)
        {
            App.proxy.fayeProxy.OpenBattleCh(new BattleVO());
            // Nobody fights.
            App.proxy.realtimeBattleProxy.DestroyLocalBattle();
            // The server drops a listener in its own time, not in that of the stage, so this waits
            // by the real clock. Only then is the letter sure to be missed.
            PlayInRealTimeUntil(() => !Server.Channels.HasListeners("/chat/world"));
        }
        SendLetter("手紙です");
        Play(0.5);
        // Asserted for the battle alone. Outside it the letter may or may not have arrived yet, so
        // nothing is claimed here.
        Assert.True(!isInBattle || !IsMarked());
        if (isInBattle)
            App.proxy.fayeProxy.CloseBattleCh();
        // The engine has missed its battle.
        Logged.Clear();
        // Covers both cases: outside a battle the letter comes by the channel, and after one the
        // mark appears once the battle channel is closed.
        PlayInRealTimeUntil(IsMarked);

        HomeSceneController.Load(login: false);
        PlayUntil(() => SceneLoader.Instance.currentSceneName == "Home" && !SceneLoader.Instance.IsSwitching && IsFree);
        // A new home scene must not lose the mark; only opening the chat takes it away.
        Assert.True(IsMarked());
        OpenChat();
        Assert.False(IsMarked());
    }

    [Fact]
    public void Whoever_wants_no_balloon_or_looks_at_his_room_alone_sees_no_mark_either()
    {
        Settings.Instance.showChatBalloon = false;
        SendLetter("一通目");
        Play(0.5);
        Assert.False(IsMarked());

        Settings.Instance.showChatBalloon = true;
        SendLetter("二通目");
        // With the setting on the same kind of letter does leave a mark, which is then there for
        // the suppression to hide.
        PlayInRealTimeUntil(IsMarked);
        var chat = Stage.Root.GetBelow<ChatWindow>()!;
        chat.SetSuppressChatBaloon(true);
        Assert.False(IsMarked() || IsShown("Container"));
        SendLetter("三通目");
        Play(0.5);
        // Lifting the suppression brings nothing back, neither the mark of the second letter nor
        // one for the third, which came meanwhile.
        chat.SetSuppressChatBaloon(false);
        Assert.False(IsMarked());
    }

    [Fact]
    public void Enter_sends_what_was_written_and_the_player_goes_on_writing()
    {
        OpenChat();
        // Enter reaches the input only while it is open for writing. That it is still open at the
        // end is what lets the player go on.
        Input.Open();
        Input.Text = "一通目";
        Stage.Keyboard.Press(EditKey.Enter);
        PlayUntil(() => Input.Text.Length == 0);
        Assert.Equal("一通目", (string?)Public().Single()["content"]);
        Assert.True(Input.IsOpen);
    }

    [Fact]
    public void A_picked_stamp_waits_and_goes_with_the_next_letter()
    {
        OpenChat();
        PickStamp(1);
        Tap("SendButton");
        PlayUntil(() => IsShown("MyStamp(Clone)"));
        Play(0.5);
        // Places count from 0, so place 1 holds stamp_0002. The message goes out with empty text,
        // which a stamp makes allowable.
        Assert.Equal(("stamp_0002", ""), ((string?)Public().Single()["stamp_name"], (string?)Public().Single()["content"]));
        Assert.False(IsShown("StampField"));
    }

    [Fact]
    public void A_picked_stamp_does_not_follow_the_player_to_another_tab()
    {
        OpenChat();
        PickStamp(1);
        Assert.True(IsShown("StampField"));
        var window = Stage.Root.GetBelow<ChatWindow>()!;
        // The picked stamp was still waiting to be sent, and changing the tab discards it.
        window.OnClickGroupTab(true);
        Assert.False(IsShown("StampField"));
    }

    /// <param name="taps">Places as p1 to p40, offered stamps as s1 and so on.</param>
    /// <param name="first">What the first places hold then; 0 is none.</param>
    [Theory]
    [InlineData("p1 p3", new[] { 3, 2, 1 })]
    [InlineData("p1 p1", new[] { 1, 2, 3 })]
    [InlineData("p1 s3", new[] { 3, 2, 1 })]
    [InlineData("s1 s3 p2", new[] { 1, 3, 2 })]
    [InlineData("s1 s1 p2 p3", new[] { 1, 3, 2 })]
    [InlineData("p1 p40", new[] { 0, 2, 3 })]
    public void Two_taps_arrange_the_stamps_at_hand(string taps, int[] first)
    {
        OpenChat();
        Tap("StampButton");
        PlayUntil(() => IsFree && IsShown("StampIcon(Clone)"));
        Play(0.5);
        Tap("EditButton");
        Play(0.5);
        // The letter chooses the list and the number, less one, the place in it. From 1, 2, 3 the
        // taps "p1 s3" put stamp 3 first, and stamp 1 moves to where 3 was. A second tap on the
        // same thing gives up the choice: in "s1 s1 p2 p3" only the last two count and change
        // places. "p1 p40" exchanges with an empty place and leaves the first one empty.
        foreach (string tap in taps.Split(' '))
            Find(tap[0] == 'p' ? "Places" : "AllStamps")[int.Parse(tap[1..]) - 1].Get<Button>()!.Press();
        Tap("OkButton");
        PlayUntil(() => IsFree && !DialogManager.isOpenAnyDialog);
        // The client's own list is thrown away, so that what is compared below has been fetched
        // again after saving.
        App.core.editStampVOList = null;
        bool isThere = false;
        App.proxy.stampEditProxy.GetEditStampList(() => isThere = true);
        PlayUntil(() => isThere);
        // 0 becomes "stamp_non", the sign of an empty place, and 3 becomes "stamp_0003".
        Assert.Equal(
            first.Select(id => id == 0 ? "stamp_non" : $"stamp_{id:0000}"),
            new[] { 0, 1, 2 }.Select(place => App.core.editStampVOList![place])
        );
    }

    [Fact]
    public void The_player_moves_to_another_channel_and_talks_on()
    {
        OpenChat();
        PlayUntil(() => IsShown("ChannelButton") && IsFree);
        Tap("ChannelButton");
        Play(0.5);
        // Entry 1 is the second channel, counted from 0.
        Find("ChangeChannelDialog(Clone)").Find("Content")![1].Get<Toggle>()!.IsOn = true;
        Tap("ChangeButton");
        PlayUntil(() => IsShown("ConfirmDialog(Clone)") && IsFree);
        Assert.Equal("<color=#C73C37>第二閲覧室</color> に変更しました。", Message);
        Play(0.5);
        Tap("ConfirmButton");
        PlayUntil(() => IsShown("ChannelButton") && Find("ChannelButtonText").Get<Label>()!.Text == "第二閲覧室");
        // The new name on the button does not yet mean that the server has the listener. Words
        // said before that would not be heard.
        PlayUntil(() => Server.Channels.HasListeners("/chat/world"));
        Say("ここでも聞こえますか");
        PlayUntil(() => Shows("ここでも聞こえますか"));
    }

    [Fact]
    public void Whoever_is_refused_reads_why_and_can_try_again()
    {
        // Refuses a request for the messages, with this text. The same request succeeds at the end
        // of the test, so the fault is used up by one refusal.
        Server.Faults.Plan(new PlannedFault("messages", Fault.Refuse, Message: "手紙を整理しています"));
        // OpenChat would wait for a message list that does not come, so the button is pressed here
        // without it.
        SceneLoader.Instance.globalMenu.OnClickChatButton();
        PlayUntilMessage();
        Assert.Equal("手紙を整理しています", Message);
        Play(0.5);
        Tap("ConfirmButton");
        PlayUntil(() => IsFree && !DialogManager.isOpenAnyDialog);
        OpenChat();
    }

    [Fact]
    public void It_stays_behind_when_the_scene_changes_while_it_loads()
    {
        // No frame lies between this and the change of scene, so the chat is still loading when
        // its scene goes. It must not appear in the new one, yet must open when asked again.
        SceneLoader.Instance.globalMenu.OnClickChatButton();
        HomeSceneController.Load(login: false);
        PlayUntil(() => SceneLoader.Instance.currentSceneName == "Home" && !SceneLoader.Instance.IsSwitching && IsFree);
        Assert.False(IsShown("MessageList"));
        OpenChat();
    }

    /// <summary>
    /// The badge is hidden while there is no mark, so hidden nodes are searched. ActiveInTree also
    /// counts hidden parents, so a badge in a suppressed balloon is no mark.
    /// </summary>
    private bool IsMarked() => Stage.Root.GetBelow<ChatBalloon>()!.Node.Find("Badge", hiddenToo: true)!.ActiveInTree;

    /// <summary>The other player sends a letter.</summary>
    private void SendLetter(string letter) =>
        other
            .Post(
                "messages",
                new
                {
                    message = new
                    {
                        content = letter,
                        kind = (int)MessageVO.Kinds.Personal,
                        receiver_id = App.core.playerVO.id,
                    },
                }
            )
            .Wait();

    private JToken Public() => other.Get("messages").Result["world"]!;

    /// <summary>
    /// The server gives the exchange of the asking player with the one named, so this is read from
    /// the receiver's side.
    /// </summary>
    private JToken Letters() =>
        other.Post("messages/personal_messages", new { other_player_id = App.core.playerVO.id }).Result["personal"]!;

    private TextField Input => Find("Input").Get<TextField>()!;

    private void OpenChat()
    {
        SceneLoader.Instance.globalMenu.OnClickChatButton();
        // The list must be shown and nothing still loading; the half second after it lets the
        // window come to rest before it is tapped.
        PlayUntil(() => IsShown("MessageList") && IsFree);
        Play(0.5);
    }

    /// <summary>
    /// Leaves the stamp waiting in the input row without sending it. The place counts from 0, and
    /// the chat must be open.
    /// </summary>
    private void PickStamp(int place)
    {
        Tap("StampButton");
        PlayUntil(() => IsFree && IsShown("StampIcon(Clone)"));
        Play(0.5);
        Find("Stamps")[place].Get<Button>()!.Press();
        Play(0.5);
    }

    /// <summary>
    /// Returns once the server has answered, so the message is stored by then, though the game may
    /// not have heard it yet.
    /// </summary>
    private void Say(string text, MessageVO.Kinds kind = MessageVO.Kinds.World) =>
        other.Post("messages", new { message = new { content = text, kind = (int)kind } }).Wait();

    private void Write(string text)
    {
        // Sets the text directly, without opening the input or using the keyboard, and returns
        // before the server has answered.
        Input.Text = text;
        Tap("SendButton");
    }

    /// <summary>
    /// The whole label must match, and only visible ones count, so a message under another tab is
    /// not found.
    /// </summary>
    private bool Shows(string text) => Find("MessageList").GetAllBelow<Label>(hiddenToo: false).Any(label => label.Text == text);
}
