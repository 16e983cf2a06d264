using Client.Tests.ways;
using Engine;
using LocalServer;
using Orvane.Core;
using Orvane.SceneController;
using Scenes.Home.Achievement;
using MENU = Scenes.Home.Achievement.MainAchievementWindow.MENU;

namespace Client.Tests.missions;

/// <summary>With the mouse, against a real server that counts and pays.</summary>
public class MissionsOnlineTests() : WayTest(ReadyPlayer.Advanced)
{
    private const string greeting = "夜ふかしの挨拶";

    [Fact]
    public void What_was_done_at_home_is_rewarded_once_and_the_badge_goes_out()
    {
        BeginAtTitle();
        AwaitScene("Home");
        Tap("TapAreaFace");
        Play(0.5);
        Await("the server to count it", () => IsFree && !ServerRequest.IsAnyUnderway);
        Open();
        Tap(Tab(MENU.ACHIEVE_DAILY).Node.Find("Toggle")!.StagePosition);
        Play(0.5);
        int waiting = App.core.badgeVO!.achievementAndBounty.Value;
        int ap = App.core.playerVO.ap;
        Assert.StartsWith(greeting, Names[0]);

        Tap("ReceiveButton");
        Await("the reward", () => IsShown("GetItemDialog(Clone)"));
        Play(1);

        Assert.Equal(ap + 10, App.core.playerVO.ap);
        Assert.Equal(waiting - 1, App.core.badgeVO!.achievementAndBounty.Value);
        Assert.DoesNotContain(Names, static name => name.StartsWith(greeting));
        Assert.False(Tab(MENU.ACHIEVE_DAILY).Node.Find("BadgeObject")!.Active);
        Assert.False(Find("AllReceiveButton").Get<Button>()!.Interactable);
    }

    [Fact]
    public void All_of_a_page_is_fetched_at_once()
    {
        BeginAtTitle();
        AwaitScene("Home");
        Open();
        Tap(Tab(MENU.ACHIEVE_TOTAL).Node.Find("Toggle")!.StagePosition);
        Play(0.5);
        int power = App.core.playerVO.power;

        Tap("AllReceiveButton");
        Await("the reward", () => IsShown("GetItemDialog(Clone)"));
        Play(1);

        Assert.True(App.core.playerVO.power > power);
        Assert.False(Tab(MENU.ACHIEVE_TOTAL).Node.Find("BadgeObject")!.Active);
    }

    [Fact]
    public void Who_is_wanted_can_be_looked_for_and_the_missions_are_there_again_afterwards()
    {
        BeginAtTitle();
        AwaitScene("Home");
        Open();
        Await("the lock to break", () => IsFree);
        Tap(Tab(MENU.BOUNTY_SOLO).Node.Find("Toggle")!.StagePosition);
        Play(0.5);
        Tap(Stage.Root.GetBelow<BountyListItem>()!.Node.StagePosition);
        Await("who is wanted", () => IsShown("BountyInfoDialog(Clone)"));
        Play(0.5);
        var quest = Stage.Root.GetAllBelow<BountyQuestListItem>().First(static row => !row.Node.Find("DiableGO")!.Active);
        Tap(quest.Node.StagePosition);
        Await("the quest", () => IsShown("BattleButton"));
        Play(1);
        Assert.False(IsShown("BountyInfoDialog(Clone)"));

        Tap("Btn_Back");
        Play(1);

        Assert.True(IsShown("BountyInfoDialog(Clone)"));
        Assert.False(IsShown("BattleButton"));
        Tap(Find("BountyInfoDialog(Clone)").Find("CloseButton")!.StagePosition);
        Play(0.5);
        Tap(Find("MainAchievementWindow(Clone)").Find("CloseButton")!.StagePosition);
        Play(0.5);
        Assert.False(DialogManager.isOpenAnyDialog);
    }

    private List<string> Names =>
        [.. Stage.Root.GetAllBelow<MainAchievementItem>().Select(static row => row.Node.Find("MainText")!.Get<Label>()!.Text)];

    private void Open()
    {
        Tap("BountyButton");
        Await("the missions", () => IsShown("MainAchievementWindow(Clone)") && IsFree);
        Play(0.5);
    }

    private AchievementCategoryButton Tab(MENU menu) =>
        Stage.Root.GetAllBelow<AchievementCategoryButton>(hiddenToo: true).First(tab => tab.menu == menu);
}
