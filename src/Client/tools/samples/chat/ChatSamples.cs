/*
 * Shows the chat window, on a server by posting one message to the world and opening the chat from
 * its callback, and otherwise with a made-up talk. Show builds that talk from Speaker and Say,
 * puts it into App.core and only then opens the window and its channels. Enter brings the window
 * to a named state by pressing its buttons or by handing it new messages. The ids of the messages
 * run on from Show to Enter, which keeps their times in order.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using static Orvane.VO.FayeChannelVO;
using static Orvane.VO.MessageVO;

namespace Orvane.Tools;

/// <summary>An evening's talk; on a server the one that is held there.</summary>
public sealed class ChatWindowSample : ISample
{
    public IReadOnlyList<string> States => ["stamps", "picked", "arranging", "channels", "profile", "letter", "balloon"];

    public void Show(Stage stage)
    {
        var player = SampleGame.LogIn();
        var menu = SceneLoader.Instance.globalMenu;
        if (App.loader.IsLoggedIn)
        {
            // At the beginning of a server's first evening nobody has spoken yet.
            App.proxy.messageProxy.Create("こんばんは。灯りが見えたので、来てみました。", Kinds.World, callback: menu.OnClickChatButton);
            // Going on would put the made-up talk over the server's own.
            return;
        }
        player.group = 2;
        App.loader.faye_name = "第三閲覧室";
        PlayerVOBase becca = Speaker(2, "ベッカ", "code_unit_3311_01"),
            dorgan = Speaker(3, "ドルガン", "code_unit_3312_01");
        // First throws on an empty collection, so the stamp masters must be loaded by now.
        var stamp = App.core.stampMasters.Values.First().name;
        // A stamp is a message with empty content and the stamp's name. The list is set before the
        // window is shown below.
        App.core.messageVOList =
        [
            Say(1, null, "フィンさんが入館しました"),
            Say(2, becca, "今夜の討伐、鍋ぶた持参で集合ね！"),
            Say(3, dorgan, "", stamp),
            Say(4, player, "ふたは一枚で足りますか？"),
            Say(5, becca, "足りない。相手は大口の本。ひと口で三冊ぶん読まれてしまったこともあるから、できれば予備も。"),
            Say(6, player, "", stamp),
        ];
        App.core.editStampVOList = [];
        var chat = (ChatWindow)menu._chatWindow;
        chat.Show();
        // The third channel bears the name given to faye_name above. The last one is inactive and
        // leaves its status at the default.
        chat.ShowChannels([
            new()
            {
                id = 1,
                name = "第一閲覧室",
                active = true,
                status = (int)ChannelStatus.Comfortable,
            },
            new()
            {
                id = 2,
                name = "第二閲覧室",
                active = true,
                status = (int)ChannelStatus.Full,
            },
            new()
            {
                id = 3,
                name = "第三閲覧室",
                active = true,
                status = (int)ChannelStatus.Busy,
            },
            new()
            {
                id = 4,
                name = "屋根裏の閲覧室",
                active = false,
            },
        ]);
    }

    public void Enter(Stage stage, string state)
    {
        switch (state)
        {
            case "stamps":
                OpenStamps();
                break;
            case "picked":
                OpenStamps();
                // The delay gives the drawer time to open before something in it is pressed; index
                // 2 is the third child.
                stage.Timers.Delay(0.4, () => stage.Root.Find("Stamps")![2].Get<Button>()!.Press());
                break;
            case "arranging":
                OpenStamps();
                stage.Timers.Delay(0.4, () => Press("EditButton"));
                // Half a second after the edit button, so that the places are ready for the press.
                stage.Timers.Delay(0.9, () => stage.Root.Find("Places")![1].Get<Button>()!.Press());
                break;
            case "channels":
                Press("ChannelButton");
                break;
            case "profile":
                // Needs a message from someone else in the window, such as those of the two
                // speakers in Show's talk.
                stage.Root.Find("OtherMessage(Clone)")!.Find("Face")!.Get<Button>()!.Press();
                break;
            case "balloon":
                ShowBalloon();
                break;
            case "letter":
                var chat = (ChatWindow)SceneLoader.Instance.globalMenu._chatWindow;
                var becca = Speaker(2, "ベッカ", "code_unit_3311_01");
                chat.OnReceiveMessage(Say(7, becca, "こっそり教えるね。", kind: Kinds.Personal));
                chat.OnReceiveMessage(Say(8, Speaker(3, "ドルガン", "code_unit_3312_01"), "縫い目は見なくていい", kind: Kinds.Personal));
                break;
        }

        void ShowBalloon()
        {
            var chat = (ChatWindow)SceneLoader.Instance.globalMenu._chatWindow;
            // The window is closed and the setting turned on before the message arrives, so that
            // it comes as a balloon and not in the open window.
            chat.Close();
            Settings.Instance.showChatBalloon = true;
            var becca = Speaker(2, "ベッカ", "code_unit_3311_01");
            becca.score_attack_crown_kind = 1;
            chat.OnReceiveMessage(Say(9, becca, "こっそり教えるね。縫い目は、見なくていいんだよ。", kind: Kinds.Personal));
        }

        void OpenStamps()
        {
            // An earlier state may have left the drawer open.
            if (!stage.Root.Find("Palette")!.Active)
                Press("StampButton");
        }

        void Press(string button) => stage.Root.Find(button)!.Get<Button>()!.Press();
    }

    /// <summary>
    /// Each call makes a new object, so the same speaker is known again only by id and name. The
    /// rank follows from the id: 2 gives 32.
    /// </summary>
    private static PlayerVOBase Speaker(int id, string name, string unit) =>
        new()
        {
            id = id,
            name = name,
            rank = 30 + id,
            guild_name = "焼きおにぎり部（図書館の住人・シジマさんの真上の部屋）",
            favorite_unit_code = unit,
        };

    /// <summary>
    /// Without a speaker it is a system message, whatever kind is passed. The id is also the
    /// minute: 7 gives 21:07, but 10 would give 21:010, so ids have to stay at one digit.
    /// </summary>
    private static MessageVO Say(int id, PlayerVOBase? speaker, string content, string stamp = "", Kinds kind = Kinds.World) =>
        new()
        {
            id = id,
            message_type = (int)(speaker is null ? Kinds.System : kind),
            playerVOBase = speaker!,
            content = content,
            stamp_name = stamp,
            time = $"2026/12/23 21:0{id}",
        };
}
