/*
 * Checks the two kinds of card on which today's stamp falls in view: the weekly LoginBonusWindow
 * and the event's LimitedLoginBonusScreen with its pages of seven days. Both take the next day to
 * be fetched, stamp the day before it and then show a LoginBonusResultWindow. That window's
 * arrival is the sign the tests wait for, since closing and turning pages have no effect before
 * it. Stamped, Days and Result read whatever card is on show.
 */
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;

namespace Client.Tests.loginbonus;

/// <summary>Cards on which the stamp of the day falls while the player looks on.</summary>
public class StampCardTests : GameTest
{
    [Theory]
    [InlineData(1, 7)]
    [InlineData(4, 3)]
    public void A_week_closes_after_its_stamp_has_told_what_it_brings(int next, int today)
    {
        SampleGame.LogIn();
        bool isClosed = false;
        var card = Dialogs.New<LoginBonusWindow>();
        card.Initialize(new LoginBonusVO { login_bonus_code = week, day = next }, () => isClosed = true);
        DialogManager.Open(card);
        Play(1);
        // Today's stamp hasn't fallen yet: with next 4, today is 3 and two are stamped; after the
        // result it is three.
        Assert.Equal(today - 1, Stamped);
        // Neither the button nor a tap beside the card may close it before the result is there.
        Tap(card.Node.Find("CloseButton")!.StagePosition);
        Tap(new System.Numerics.Vector2(0, -300));
        Play(0.5);
        Assert.False(isClosed);

        PlayUntil(() => Result != null, "the result");
        Assert.Equal(today, Stamped);
        Assert.Equal(MasterVO.Instance.LoginBonusMasterDic[week].items[today - 1].item_master!.name, Text("NameText"));
        Play(1);
        Tap(Result!.Node.Find("CloseButton")!.StagePosition);
        PlayUntil(() => !DialogManager.isOpenAnyDialog, "the end");
        Assert.True(isClosed);
    }

    /// <summary>
    /// Next 10 means today 9, on page 2 with days 8 and 9 stamped. Next 8 means today 7, still on
    /// page 1 with seven stamps. Next 1 has no day before it: unlike the week, an event's card
    /// doesn't go round.
    /// </summary>
    [Theory]
    [InlineData(10, 14, 2, 2)]
    [InlineData(8, 14, 7, 1)]
    [InlineData(3, 5, 2, 1)]
    [InlineData(1, 14, 0, 1)]
    public void An_events_card_opens_at_the_page_of_today(int next, int days, int stamped, int page)
    {
        Open(next, days);
        // With next at 1 no stamp falls and no result comes, so there is nothing to wait for.
        PlayUntil(() => Result != null || next == 1, "the result");
        Assert.Equal(stamped, Stamped);
        // The first label of a page: page 2 begins with day (2 - 1) * 7 + 1 = 8.
        Assert.Equal($"{(page - 1) * 7 + 1}日目", Text("DayText"));
        Assert.Equal(days > 7, IsShown("PageInfo"));
    }

    [Fact]
    public void Pages_turn_when_the_stamp_has_fallen()
    {
        var screen = Open(next: 10, days: 10);
        Play(0.5);
        // Too early: the stamp is still to fall, so the page must stay where it is.
        screen.OnClickPreButton();
        Assert.Equal("8日目", Text("DayText"));
        PlayUntil(() => Result != null, "the result");

        // Page 2 is the last of ten days, so turning on changes nothing, and it holds days 8 to
        // 10.
        screen.OnClickNextButton();
        Assert.Equal("8日目", Text("DayText"));
        Assert.Equal(3, Days);
        screen.OnClickPreButton();
        Assert.Equal("1日目", Text("DayText"));
        Assert.Equal((7, 7), (Days, Stamped));
        screen.OnClickCloseButton();
        Play(0.5);
        Assert.Null(Stage.Root.GetBelow<LimitedLoginBonusScreen>());
    }

    private const string week = "code_login_bonus_0001";
    private const string ofTheEvent = "card_of_the_event";

    private LoginBonusResultWindow? Result => Stage.Root.GetBelow<LoginBonusResultWindow>();

    private int Days => Stage.Root.GetAllBelow<StampCardDay>().Count;

    /// <summary>
    /// A stamp counts only when it is visible and hangs below its own day; one that is held
    /// elsewhere in the tree is left out.
    /// </summary>
    private int Stamped =>
        Stage.Root.GetAllBelow<StampCardDay>().Count(static day => day.Stamp.ActiveInTree && day.Stamp.Parent == day.Node);

    private static LimitedLoginBonusScreen Open(int next, int days)
    {
        SampleGame.LogIn();
        // The event's row is put in by hand and must be there before Initialize looks up its code.
        // A later Open replaces it, so each test gets its own number of days.
        MasterVO.Instance.LoginBonusMasterDic[ofTheEvent] = new()
        {
            name = "祭り",
            items =
            [
                .. Enumerable
                    .Range(1, days)
                    .Select(static day => new LoginBonusItemMasterVO
                    {
                        day = day,
                        item_code = "code_item_0000_0001",
                        amount = day,
                    }),
            ],
        };
        var screen = Dialogs.New<LimitedLoginBonusScreen>();
        screen.Initialize(new LoginBonusVO { login_bonus_code = ofTheEvent, day = next }, null, null);
        ScreenManager.Open(screen, behindHeader: false);
        return screen;
    }
}
