/*
 * Plays the battle pass page against a server: levels are bought, rewards taken singly or all
 * together, and the pass is fetched again or exchanged for another. A tap only starts a request,
 * so the tests wait with PlayUntil for the changed pass before they compare power, money or
 * buttons. OpenPass clears away the explanation that covers the page on a first visit, and
 * CloseRewards the dialog that follows taken rewards; the next tap on the page needs both gone.
 */
using System.Numerics;
using Client.Tests.net;
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.BattlePass;
using Scenes.Shared;

namespace Client.Tests.battlepass;

public class BattlePassTests : OnlineTest
{
    /// <summary>
    /// Looked up anew on each use, because a change of scene replaces the page. While none is there
    /// this is null, in spite of the mark that says otherwise.
    /// </summary>
    private BattlePassTopPageManager Page => Stage.Root.GetBelow<BattlePassTopPageManager>()!;

    [Fact]
    public void Levels_are_bought_and_what_they_bring_is_taken_once()
    {
        OpenPass();
        Assert.False(Find("NormalReceiveAllButton").Get<Button>()!.Interactable);

        Tap("LevelHealButton");
        Play(1);
        Stage.Root.GetBelow<AmountPicker>()!.Choose(3);
        Assert.Equal("Lv.3", Find("AfterLvNumText").Get<Label>()!.Text);
        // Read before the purchase is confirmed, to compare with afterwards: reaching level 3
        // costs 60.
        int power = App.core.playerVO.power;
        Tap("DecideButton");
        PlayUntil(() => Page.CurrentBattlePass.level == 3 && IsFree);
        Play(1);
        Assert.Equal(power - 60, App.core.playerVO.power);

        int money = App.core.playerVO.money;
        Tap("NormalRewardReceiveButton");
        PlayUntil(() => Page.CurrentBattlePass.received_rewards.Count == 1);
        Assert.Equal(money + 2000, App.core.playerVO.money);
        CloseRewards();
        Tap("NormalReceiveAllButton");
        // One reward was taken singly, so the button for all brings the other two of the three.
        PlayUntil(() => Page.CurrentBattlePass.received_rewards.Count == 3);
        CloseRewards();
        Assert.False(Find("NormalReceiveAllButton").Get<Button>()!.Interactable);

        string after = Known();
        LogInAndWait();
        // After a new login the client holds what the server sends. If that equals the earlier
        // state, the client had kept its own copy right.
        Assert.Equal(Known(), after);
    }

    [Fact]
    public void Whoever_takes_level_after_level_is_heard_at_once()
    {
        OpenPass();
        Tap("LevelHealButton");
        Play(1);
        Stage.Root.GetBelow<AmountPicker>()!.Choose(4);
        Tap("DecideButton");
        PlayUntil(() => Page.CurrentBattlePass.level == 4 && IsFree);
        Play(1);

        // The place is remembered, since the taps are blind: every 0.4 s one lands there, whatever
        // lies on top at that moment.
        var place = Find("NormalRewardReceiveButton").StagePosition;
        double begun = Stage.Clock.Real;
        // The 20 seconds only keep a failing run from going on for ever; the real limit is the 5
        // seconds asserted below.
        while (Page.CurrentBattlePass.received_rewards.Count < 4 && Stage.Clock.Real - begun < 20)
        {
            Tap(place);
            Play(0.4);
        }
        Assert.InRange(Stage.Clock.Real - begun, 0, 5);
    }

    /// <summary>The second level brings rice balls.</summary>
    [Fact]
    public void While_rice_balls_stay_the_button_for_all_is_lit_only_when_something_else_waits()
    {
        OpenPass();
        Tap("LevelHealButton");
        Play(1);
        Stage.Root.GetBelow<AmountPicker>()!.Choose(3);
        Tap("DecideButton");
        PlayUntil(() => Page.CurrentBattlePass.level == 3 && IsFree);
        Play(1);
        Tap("IsApCheck");
        Assert.True(IsLit());

        // Of three rewards two are taken. The rice balls stay behind, so the button goes dark
        // until the check is tapped again.
        Tap("NormalReceiveAllButton");
        PlayUntil(() => Page.CurrentBattlePass.received_rewards.Count == 2);
        CloseRewards();
        Assert.False(IsLit());

        Tap("IsApCheck");
        Assert.True(IsLit());

        bool IsLit() => Find("NormalReceiveAllButton").Get<Button>()!.Interactable;
    }

    /// <summary>The mark at home counts on without asking the server.</summary>
    [Fact]
    public void What_a_mission_brings_fills_the_pass_that_the_client_knows()
    {
        LogInAndWait();
        App.proxy.inventoryProxy.AddItemVO("code_item_1170_0001", 250);
        // Nothing is played between the gain and this line, so the client must have counted by
        // itself. Without a pass the default (0, 0) fails the comparison.
        Assert.Equal((2, 2), App.core.playerVO.CurrentBattlePass(1) is { } pass ? (pass.level, pass.unrecivedRewardsNum) : default);
    }

    [Fact]
    public void From_one_pass_the_menu_leads_to_the_other()
    {
        const string festival = "code_battle_pass_0002";
        Enter(Place.BattlePass);

        Ways.Open(Place.BattlePass, nameof(BattlePassMasterVO.Kinds.Limited));

        PlayUntil(() => Page != null && Page.CurrentBattlePassMaster?.code == festival && IsFree);
    }

    [Fact]
    public void The_pass_is_fetched_again_after_missions_that_have_filled_it()
    {
        OpenPass();
        var before = Page.CurrentBattlePass;

        var menu = Dialogs.New<MainMenu>(Page.Node);
        menu.Initialize(menu.Node.Destroy);
        menu.OnClickBountyButton();
        PlayUntil(() => IsShown("MainAchievementWindow(Clone)") && IsFree);
        Play(1);
        // The gain comes while the mission window lies over the page, and closing that window is
        // what makes the page fetch its pass.
        App.proxy.inventoryProxy.AddItemVO("code_item_1170_0001", 250);
        DialogManager.Close();

        // Compared by reference, because a fetched pass is a new object even if its contents are
        // the same.
        PlayUntil(() => !ReferenceEquals(Page.CurrentBattlePass, before));
    }

    /// <summary>The first visit explains the pass.</summary>
    private void OpenPass()
    {
        Enter(Place.BattlePass);
        Tap("CloseButton");
        Play(1);
    }

    private void CloseRewards()
    {
        // Being shown is not enough: the dialog must have finished opening before it is tapped.
        PlayUntil(() => IsShown("GetItemDialog(Clone)") && Stage.Root.GetBelow<GetItemDialog>()!.mode == DialogBase.Mode.Opened && IsFree);
        // Its things tell more about themselves when they are tapped.
        Tap(new Vector2(-500, -280));
        PlayUntil(() => !DialogManager.isOpenAnyDialog && IsFree);
    }
}
