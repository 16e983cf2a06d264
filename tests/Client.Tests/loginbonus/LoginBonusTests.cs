/*
 * Shows login bonus cards in their own scene and checks which day is marked, in what order the
 * cards speak and when they are left out. Bonus builds what the server would send, and Open puts a
 * list of these into App.core before home is loaded with login set, which leads to the cards.
 * Panel, Message and Rows read the card on show, so they need Open to have finished. One test asks
 * the check itself and another builds the cards from their templates, without the scene.
 */
using System.Numerics;
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenels.LoginBonus;

namespace Client.Tests.loginbonus;

public class LoginBonusTests : GameTest
{
    /// <summary>
    /// A bonus names the next day to be fetched, so today is the one before, round a week of seven:
    /// next 3 means today 2, and next 1 means today 7.
    /// </summary>
    [Theory]
    [InlineData(everyDay, 3, 2, "code_item_1004_0001")]
    [InlineData(everyDay, 1, 7, "code_item_0000_0002")]
    [InlineData(everyDay, 2, 1, "code_item_0000_0001")]
    public void Today_is_the_day_before_the_next_one(string card, int next, int today, string item)
    {
        Open(Bonus(card, next));
        var days = Stage.Root.GetAllBelow<LoginBonusItemListItem>();
        Assert.Equal(7, days.Count);
        Assert.Equal(today - 1, days.FindIndex(day => day.Node.Find("Today", hiddenToo: false) != null));
        // Only the days before today bear a stamp at this moment: for today 7 there are six.
        Assert.Equal(today - 1, days.Count(day => day.Node.Find("Stamp", hiddenToo: false) != null));
        Assert.Equal([4, 3], Rows());
        Assert.Equal(item, Panel.Node.GetBelow<LoginBonusViewer>()!.GetItemVO.item_code);
    }

    [Fact]
    public void An_impatient_player_sees_the_last_card_first_and_takes_each_reward_once()
    {
        Open(Bonus(everyDay, 3), Bonus(ofTheFestival, 2));
        Assert.False(SceneLoader.Instance.globalMenu.headerGO.Active);
        var said = new List<string>();
        // The same dialog is met in several rounds of 0.1 seconds; the set counts it once, so two
        // entries mean two rewards.
        var rewards = new HashSet<GetItemDialog>();
        // A busy machine takes its time to load home.
        for (
            double played = 0;
            SceneLoader.Instance.currentSceneName == SceneName.LoginBonus;
            played += SceneLoader.Instance.isLoading ? 0 : 0.1
        )
        {
            // Time spent loading isn't added to played, so the limit of 30 seconds holds for the
            // cards alone and a slow load can't break it.
            Assert.True(played < 30, "He does not get home.");
            if (IsShown("GuideMessage") && !said.Contains(Message))
                said.Add(Message);
            if (Stage.Root.GetBelow<GetItemDialog>() is var reward && reward != null)
                rewards.Add(reward);
            // Beside the gifts, which answer taps too.
            Tap(new Vector2(0, -300));
            Play(0.1);
        }

        // The festival's card was handed over second and speaks first.
        Assert.Equal(["祭りだろ？ 食ってけ。", "今夜の分の印です。押すのは、私が。"], said);
        Assert.Equal(2, rewards.Count);
        Assert.Equal(SceneName.Home, SceneLoader.Instance.currentSceneName);
        Assert.Empty(App.core.loginBonusVOs!);
        Assert.True(ShownData.Instance.frist_login_bonus);
    }

    [Fact]
    public void A_bonus_whose_time_is_over_is_not_shown()
    {
        SampleGame.LogIn();
        // Sixty days in seconds (60 × 24 × 3600 = 5,184,000), which takes the clock past the end
        // of the festival.
        Time.Advance(60 * 24 * 3600);
        App.core.loginBonusVOs = [Bonus(ofTheFestival, 2)];
        Assert.False(HomeSceneController.CheckAndGoLoginBonus(null));
    }

    [Fact]
    public void Each_card_bears_its_own_name()
    {
        SampleGame.LogIn();
        foreach (var row in MasterVO.Instance.login_bonus_masters)
        {
            // Each card is made straight from the template its row names, and destroyed before the
            // next, so that Find meets no title but its own.
            var card = Stage.Assets.Template(row.effect_resource_path).Create(Stage.Root);
            Assert.Equal(row.name, card.Find("Title")!.Get<Label>()!.Text);
            card.Destroy();
        }
    }

    private const string everyDay = "code_login_bonus_0001";
    private const string ofTheFestival = "code_login_bonus_0002";

    private LoginBonus Panel => Stage.Root.GetBelow<LoginBonus>()!;

    private string Message => Find("GuideMessage").Get<Label>()!.Text;

    private static LoginBonusVO Bonus(string code, int day) =>
        new()
        {
            login_bonus_code = code,
            day = day,
            started_at = "",
            expired_at = "",
        };

    private void Open(params List<LoginBonusVO> bonuses)
    {
        SampleGame.LogIn();
        App.core.loginBonusVOs = bonuses;
        HomeSceneController.Load(login: true);
        PlayUntil(() => SceneLoader.Instance.currentSceneName == SceneName.LoginBonus && !SceneLoader.Instance.isLoading, "the cards");
        PlayUntil(() => IsShown("GuideMessage"), "a card");
    }

    /// <summary>
    /// Counts the days in each row under Holder and leaves out empty rows, so seven days give 4 and
    /// 3.
    /// </summary>
    private int[] Rows() => [.. Find("Holder").Children.ToArray().Select(static row => row.ChildCount).Where(static count => count > 0)];
}
