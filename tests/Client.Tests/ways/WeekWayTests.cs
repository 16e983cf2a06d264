using System.Numerics;
using Engine;
using LocalServer;
using Orvane.Core;
using Orvane.SceneController;
using Scenes.Home;
using Scenes.Home.Achievement;
using Scenes.Shared.UnitList;
using MENU = Scenes.Home.Achievement.MainAchievementWindow.MENU;

namespace Client.Tests.ways;

/// <summary>Evenings at home, with the mouse: what comes anew each day comes once, and what the player has chosen stays.</summary>
public class WeekWayTests() : WayTest(ReadyPlayer.Advanced)
{
    [Fact]
    public void A_weeks_evenings_bring_their_stamps_presents_and_missions()
    {
        string title = "";
        string fighter = "";
        List<int> stamps = [];
        // The first, the next, and the last one; each costs the test some seconds.
        foreach (int daysAway in new[] { 0, 1, 5 })
        {
            Time.Advance(daysAway * 24 * 3600);
            BeginAtTitle();
            PlayUntil(() => SceneLoader.Instance.currentSceneName == SceneName.LoginBonus && IsFree, "the stamps of the day");
            stamps.Add(App.core.loginBonusVOs!.Find(static bonus => bonus.login_bonus_code == everyDay)!.day);
            AwaitScene(SceneName.Home);
            if (daysAway > 0)
                Assert.Equal((title, fighter), (App.core.playerVO.title_code, App.core.playerVO.home_unit_code));

            FetchPresents();
            Tap("TapAreaFace");
            Play(0.5);
            PlayUntil(() => IsFree && !ServerRequest.IsAnyUnderway, "the server to count it");
            int stamina = Stamina;
            Fetch(MENU.ACHIEVE_DAILY);
            Assert.Equal(stamina + greetingBrings, Stamina);
            if (daysAway == 0)
            {
                // A hundred battles, which he has won before, bring a title.
                Fetch(MENU.ACHIEVE_TOTAL);
                title = WearTitle();
                fighter = LetWait();
            }
            StartAgain();
        }
        // The card waits for him.
        Assert.Equal([stamps[0], stamps[0] + 1, stamps[0] + 2], stamps);
    }

    private const string everyDay = "code_login_bonus_0001";
    private const int greetingBrings = 10;

    /// <summary>As the server has it: news of an earlier minute may come late on a busy machine, and stands on the screen until the next.</summary>
    private int Stamina => OnServer(static records => records.Find<LocalServer.Players.Player>(App.core.playerVO.id)!.Ap);

    private void FetchPresents()
    {
        Tap("PresentBoxButton");
        PlayUntil(() => IsShown("PresentBoxDialog(Clone)") && IsFree, "the presents");
        Play(0.5);
        if (Stage.Root.GetBelow<PresentBoxScrollView>()!.tableData.Exists(static row => row.presentVO.itemMasterVO is { isAP: false }))
        {
            Tap("ReceiveAllButton");
            PlayUntil(() => IsShown("UsualText") && IsFree, "the message");
        }
        Play(0.5);
        Close("PresentBoxDialog(Clone)");
    }

    /// <summary>All that can be fetched of a page of the missions.</summary>
    private void Fetch(MENU page)
    {
        Tap("BountyButton");
        PlayUntil(() => IsShown("MainAchievementWindow(Clone)") && IsFree, "the missions");
        Play(0.5);
        Tap(Stage.Root.GetAllBelow<AchievementCategoryButton>().First(tab => tab.menu == page).Node.Find("Toggle")!.StagePosition);
        Play(0.5);
        Tap("AllReceiveButton");
        PlayUntil(() => IsShown("GetItemDialog(Clone)") && IsFree, "the reward");
        PlayUntil(
            () => !IsShown("GetItemDialog(Clone)"),
            "the page again",
            meanwhile: () =>
            {
                // The first tap hurries a long list.
                Play(0.5);
                Tap(new Vector2(0, -300));
                Play(0.5);
            }
        );
        Assert.False(Find("AllReceiveButton").Get<Button>()!.Interactable);
        Close("MainAchievementWindow(Clone)");
    }

    private void Close(string dialog)
    {
        Tap(Find(dialog).Find("CloseButton")!.StagePosition);
        PlayUntil(static () => !DialogManager.isOpenAnyDialog, "home");
        Play(0.5);
    }

    private string WearTitle()
    {
        OpenProfile("TitleSelectToggle");
        var row = Stage.Root.GetAllBelow<TitleListItem>()[1];
        Tap(row.Node.StagePosition);
        Play(0.2);
        Tap("SubmitButton");
        PlayUntil(() => !IsShown("TitleSelectScreen(Clone)") && IsFree, "the choice");
        Play(0.5);
        Close("ProfileDialog(Clone)");
        Assert.NotEmpty(App.core.playerVO.title_code);
        return App.core.playerVO.title_code;
    }

    /// <summary>Somebody else waits at home from now on.</summary>
    private string LetWait()
    {
        string before = App.core.playerVO.home_unit_code;
        OpenProfile("HomeCharaChangeToggle");
        // Who stands first in the list is up to the weapons that chance has given them.
        var rows = Stage.Root.GetBelow<ProfileUnitTableViewController>()!.tableData;
        Stage.Root.GetAllBelow<IntegrationUnitListItem>().First(item => !rows[item.DataIndex].IsSelected).OnClick();
        PlayUntil(() => App.core.playerVO.home_unit_code != before && IsFree, "him at home");
        Tap("SubmitButton");
        PlayUntil(() => IsShown("IconChangeToggle") && IsFree, "the profile");
        Play(0.5);
        Close("ProfileDialog(Clone)");
        return App.core.playerVO.home_unit_code;
    }

    private void OpenProfile(string list)
    {
        SceneLoader.Instance.globalMenu.OnClickProfileButton();
        Play(0.5);
        Tap(list);
        Play(0.7);
    }
}
