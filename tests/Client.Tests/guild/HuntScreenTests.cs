/*
 * Checks the screen of the alliance's hunt by itself, with a sample in place of the server. The
 * constructor shows the sample before each test. A test then changes what the screen knows in one
 * of three ways: Tell hands it an event as if another member had acted, Screen.Initialize gives it
 * a new hunt, and Time.Advance moves the clock. After that it reads the texts and buttons, often
 * after a frame or a short play in which the screen catches up.
 */
using Engine;
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.Extensions;
using Orvane.Proxy.Faye;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Rules.Formulas;
using Scenes.Guild;

namespace Client.Tests.guild;

public class HuntScreenTests : GameTest
{
    private readonly GuildHuntScreenSample sample = new();

    public HuntScreenTests()
    {
        sample.Show(Stage);
        Play(0.2);
    }

    private GuildHuntScreen Screen => Stage.Root.GetBelow<GuildHuntScreen>()!;

    [Fact]
    public void It_follows_the_others_and_tells_everybodys_news()
    {
        int required = MasterVO.Instance.hunting_masters[0].required_item_num;
        // The number is what has been given in all, not what was added. With two fewer than
        // required, two are left, and the player's own choice is cut down to those two.
        Tell($$"""{ "command_type": "update_hunging_item", "operator_id": 2, "item_num": {{required - 2}} }""");
        Assert.Equal(($"残り2枚 / 必要数{required}枚", "2枚"), (Text("RequiredItemAmountText"), Text("SelectedAmountText")));
        // More than is needed asks for nothing back.
        Tell($$"""{ "command_type": "update_hunging_item", "operator_id": 2, "item_num": {{required + 30}} }""");
        Assert.Equal(($"残り0枚 / 必要数{required}枚", "0枚"), (Text("RequiredItemAmountText"), Text("SelectedAmountText")));

        sample.Enter(Stage, "hunting");
        Play(0.2);
        // The event with operator_id 1 leaves the number as it was, while the one with 2 is
        // followed. A barrier of null reads as 0.
        Tell("""{ "command_type": "update_hunting_enemy", "operator_id": 1, "enemy_hp": 5 }""");
        Assert.NotEqual("残りHP / 5", Text("RemainHPText"));
        Tell("""{ "command_type": "update_hunting_enemy", "operator_id": 2, "enemy_hp": 70, "enemy_barrier_hp": null }""");
        Assert.Equal(("残りHP / 70", "残り障壁 / 0"), (Text("RemainHPText"), Text("RemainBarrierText")));
        // Messages are shown even with operator_id 1. Of the 31, numbered 0 to 30, the screen
        // keeps 30 with the newest on top, so "0" has dropped out and "30" comes first.
        for (int i = 0; i < 31; i++)
            Tell($$"""{ "command_type": "new_hunting_message", "operator_id": 1, "content": "{{i}}" }""");
        Frame();
        var news = Stage.Root.GetAllBelow<HuntingMessageListItem>();
        Assert.Equal((30, "30"), (news.Count, news[0].Node.Find("MessageText")!.Get<Label>()!.Text.Split('(')[0]));
    }

    [Fact]
    public void The_amount_goes_down_to_nothing_and_up_to_what_he_has()
    {
        // The last character is the counter 枚 and is cut off. The amount begins at its highest, so
        // the button for more is off until one is taken away.
        int all = int.Parse(Text("SelectedAmountText")[..^1]);
        Assert.False(Find("IncreaseButton").Get<Button>()!.Interactable);
        Tap("DecreaseButton");
        Assert.Equal($"{all - 1}枚", Text("SelectedAmountText"));
        Tap("IncreaseButton");
        Assert.Equal($"{all}枚", Text("SelectedAmountText"));
        // Runs one time more than the amount, so the last call finds 0 and must leave it there.
        for (int i = 0; i <= all; i++)
            Screen.guildHuntSupplyModule.OnClickDecrease();
        Assert.Equal("0枚", Text("SelectedAmountText"));
        Assert.False(Find("SupplyButton").Get<Button>()!.Interactable);

        // More has come in a window over the screen: what he has chosen stays.
        int held = int.Parse(Text("PossessionText"));
        App.proxy.inventoryProxy.AddItemVO(MasterVO.Instance.hunting_masters[0].required_item_code, 1);
        Frame();
        Assert.Equal(("0枚", $"{held + 1}"), (Text("SelectedAmountText"), Text("PossessionText")));
    }

    /// <summary>
    /// From an hour up, the seconds are dropped: 3930 is 1 hour, 5 minutes and 30 seconds. Below
    /// that they are shown: 3547 is 59 times 60 plus 7. Hours don't turn into days, so 90,000 gives
    /// 25.
    /// </summary>
    [Theory]
    [InlineData(3930, "1時間05分")]
    [InlineData(3547, "59分07秒")]
    [InlineData(90_000, "25時間00分")]
    public void Rest_counts_down_and_ends_by_itself(int seconds, string text)
    {
        var hunt = HuntingVO.CreateFinishedHuntingVO(MasterVO.Instance.hunting_masters[0].code, 0, []);
        hunt.next_huntable_at = App.Now.AddSeconds(seconds);
        Screen.Initialize(hunt, 0);
        Assert.Equal((text, 0), (Text("CoolTimeText"), App.core.huntingStatus));
        // One second past the end of the rest. Nothing is initialized again, so the screen has to
        // change over by itself.
        Time.Advance(seconds + 1);
        Frame();
        Assert.False(IsShown("CoolTimeInfoGO"));
        Assert.True(IsShown("SupplyInfoGO"));
    }

    [Fact]
    public void A_beast_that_has_come_meanwhile_comes_again_before_the_players_eyes()
    {
        // The second round uses the same screen, so whatever the first show left behind must not
        // keep it from running again.
        for (int round = 0; round < 2; round++)
        {
            var hunt = HuntingVO.CreateFinishedHuntingVO(MasterVO.Instance.hunting_masters[0].code, 1, []);
            hunt.status = (int)HuntingVO.STATUS.HUNTING;
            // The status is passed as the second argument too, and the show runs. The tests that
            // pass 0 find the button for the battle at once.
            Screen.Initialize(hunt, (int)HuntingVO.STATUS.HUNTING);
            // The show has an order: after 4 seconds the supplies are still there, by 4.5 the
            // button for the battle has come, and by 5 the black has gone.
            Play(4);
            Assert.True(IsShown("SupplyInfoGO"));
            Play(0.5);
            Assert.True(IsShown("BattleStartButton"));
            Play(0.5);
            Assert.False(IsShown("BlackOut"));
        }
    }

    [Fact]
    public void Whoever_leaves_during_the_stamp_is_free_and_hears_no_more()
    {
        sample.Enter(Stage, "hunted");
        Play(0.5);
        // The stamp holds the guard against taps. Closing the screens in the middle must release
        // it, or the player could press nothing afterwards, and must also clear the current hunt
        // screen.
        Assert.True(Scenes.Shared.CanvasModal.Instance.IsTapGuard());
        ScreenManager.CloseAllScreen();
        Frame();
        Assert.False(Scenes.Shared.CanvasModal.Instance.IsTapGuard());
        Assert.Null(App.core.currentGuildHuntScreen);
    }

    [Fact]
    public void Nobody_sets_out_while_all_rest()
    {
        var hunt = HuntingVO.CreateFinishedHuntingVO(MasterVO.Instance.hunting_masters[0].code, 1, []);
        hunt.status = (int)HuntingVO.STATUS.HUNTING;
        // Puts all of the player's fighters among those who have fought, so nobody is left to send
        // and the text speaks of tomorrow morning. Taking out one frees a fighter, and the button
        // comes back with another text.
        hunt.units = App.core.unitVOs.ConvertAll(HuntingUnitVO.ConvertFromUnitVO);
        Screen.Initialize(hunt, 0);
        Play(0.2);
        Assert.False(Find("BattleStartButton").Get<Button>()!.Interactable);
        Tap("BattleStartButton");
        Assert.Contains("明日の朝", Text("UsualText"));
        hunt.units.RemoveAt(0);
        Screen.Initialize(hunt, 0);
        Assert.True(Find("BattleStartButton").Get<Button>()!.Interactable);
        Pause();
        Tap("BattleStartButton");
        Assert.StartsWith("もう戦った闘士は", Text("UsualText"));
    }

    [Fact]
    public void Whoever_waits_for_the_morning_can_set_out_then()
    {
        var hunt = HuntingVO.CreateFinishedHuntingVO(MasterVO.Instance.hunting_masters[0].code, 1, []);
        hunt.status = (int)HuntingVO.STATUS.HUNTING;
        hunt.units = App.core.unitVOs.ConvertAll(HuntingUnitVO.ConvertFromUnitVO);
        Screen.Initialize(hunt, 0);
        var reset = App.core.gameInfoVO.date_time_string_to_reset_day.ToDateTime(default);
        // Stops one second before the day's reset, where the button is still off. The next second
        // reaches the reset exactly, and the button must come on without a new Initialize.
        Time.Advance((GameDay.NextReset(App.Now, reset) - App.Now).TotalSeconds - 1);
        Frame();
        Assert.False(Find("BattleStartButton").Get<Button>()!.Interactable);
        Time.Advance(1);
        Frame();
        Assert.True(Find("BattleStartButton").Get<Button>()!.Interactable);
    }

    /// <summary>
    /// The handler does its work in its constructor, so the object itself is dropped. The event
    /// goes under "data", the shape the handler is given, without any connection.
    /// </summary>
    private static void Tell(string data) => _ = new GuildEventHandler(new JObject { ["data"] = JObject.Parse(data) });
}
