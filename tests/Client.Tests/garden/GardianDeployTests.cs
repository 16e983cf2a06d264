/*
 * Names a guardian's fighters through the deployment screen and checks the player's own data
 * against the record the local server keeps. The constructor logs in, sets a known sort order and
 * opens the screen, so a test starts on it. Taps go through TapWhenReady, which waits out loading
 * and requests, and Kept reads the server's side afresh. The last two tests need no screen and
 * check the figures and the rules for roles directly.
 */
using Client.Tests.net;
using Engine;
using LocalServer.Guardians;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.Garden.GardianDeploy;
using Scenes.Garden.GardianDeploy.UnitList;
using Scenes.Shared;

namespace Client.Tests.garden;

/// <summary>The player's guardian, on a server that keeps it.</summary>
public class GardianDeployTests : OnlineTest
{
    public GardianDeployTests()
    {
        LogInAndWait();
        (SortStatus.Instance.unit_sort_type, SortStatus.Instance.unit_sort_is_ascending) = (ownOrder, true);
        new GardianDeployControlSample().Show(Stage);
        Play(0.5);
    }

    [Fact]
    public void Whoever_is_named_stands_there_on_the_server_too()
    {
        TapWhenReady("Main1");
        PlayUntil(() => IsShown("GuardianUnitWindow") && IsFree);
        Play(0.5);
        // The first row is expected to be the strongest in offense, as the list opened for this
        // role is sorted so, whatever order the player had.
        var best = Stage.Root.GetBelow<GuardianUnitScrollView>()!.tableData[0].unitVO;
        Assert.Equal(App.core.unitVOs.Max(static unit => unit.statusVO.offense), best.statusVO.offense);
        TapWhenReady("IntegrationUnitListItem(Clone)");
        TapWhenReady("DeployButton");
        Assert.Equal(best.statusVO.offense + "", Find("Main1").Find("TotalStatus")!.Get<Label>()!.Text);

        TapWhenReady("CompleteButton");
        // Other roles are free.
        TapWhenReady("YesButton");
        PlayUntil(() => !IsShown("GardianDeployControl(Clone)") && IsFree);

        Assert.Equal(best.id, App.core.playerVO.guardian_base.offense_unit_id);
        Assert.Equal(best.id, Kept.OffenseUnitId);
    }

    [Fact]
    public void The_recommended_guardian_counts_at_once_and_what_is_changed_after_it_only_when_it_is_confirmed()
    {
        TapWhenReady("AutoButton");
        TapWhenReady("YesButton");
        // 0 means that nobody has the role, so a positive id shows that the recommendation has
        // arrived.
        PlayUntil(() => App.core.playerVO.guardian_base.offense_unit_id > 0 && IsFree && !DialogManager.isOpenAnyDialog);
        int recommended = Kept.OffenseUnitId;
        Assert.Equal(recommended, App.core.playerVO.guardian_base.offense_unit_id);

        TapWhenReady("Main1");
        Play(0.5);
        TapWhenReady("DetachButton");
        // This accepts the empty role on the screen alone. CompleteButton isn't tapped, so leaving
        // has to ask and then drop the change.
        TapWhenReady("DeployButton");
        SceneLoader.Instance.globalMenu.InvokeOnClickReturnButton();
        PlayUntil(() => DialogManager.isOpenAnyDialog);
        Assert.Contains("変更を適用せずに", Message);
        TapWhenReady("YesButton");
        PlayUntil(() => !IsShown("GardianDeployControl(Clone)"));

        Assert.Equal(recommended, App.core.playerVO.guardian_base.offense_unit_id);
        Assert.Equal(recommended, Kept.OffenseUnitId);
    }

    [Fact]
    public void The_players_own_order_stays_when_he_leaves_with_the_list_open()
    {
        TapWhenReady("Main1");
        PlayUntil(() => IsShown("GuardianUnitWindow") && IsFree);
        // The open list must really have changed the shared order, or the last check would prove
        // nothing.
        Assert.NotEqual(ownOrder, SortStatus.Instance.unit_sort_type);

        Find("GardianDeployControl(Clone)").Destroy();
        Play(0.1);

        Assert.Equal((ownOrder, true), (SortStatus.Instance.unit_sort_type, SortStatus.Instance.unit_sort_is_ascending));
    }

    [Fact]
    public void The_back_key_folds_up_what_the_guardian_comes_to_before_it_leaves()
    {
        // The screen from the constructor goes first, so the one seen later is opened from the
        // garden itself.
        Find("GardianDeployControl(Clone)").Destroy();
        Enter(Place.Garden);
        TapWhenReady("GuardianButton");
        TapWhenReady("SwitchButton");
        Play(0.5);

        // The first press closes what SwitchButton opened, the second one leaves.
        Stage.PressBack();
        Play(1);
        Assert.True(IsShown("GardianDeployControl(Clone)"));
        Stage.PressBack();
        Play(1);
        Assert.False(IsShown("GardianDeployControl(Clone)"));
    }

    [Theory]
    [InlineData(0, "(ルーム補正+0%)", "(ルーム補正+0.0%)")]
    [InlineData(2.5f, "(ルーム補正+2.5%)", "(ルーム補正+2.5%)")]
    public void What_a_room_adds_is_a_plain_number_while_nobody_has_the_role(float room, string alone, string withSomebody)
    {
        var figures = new GuardianFigures(0, room, IsPercent: true);
        Assert.Equal((alone, withSomebody), (figures.RoomAlone, figures.Room));
    }

    [Fact]
    public void A_fighter_who_gets_a_role_gives_up_his_old_one()
    {
        var guardian = new GuardianBaseVO { offense_unit_id = 1, hp_unit_ids = [2] };

        // Slot 3 of a list of one pads it with zeros: [2] becomes [2, 0, 0, 1] and the offense
        // falls to 0. The next call takes 2 out of slot 0 and leaves [0, 0, 0, 1]; the list isn't
        // shortened, so the other slots keep their places.
        guardian.PostForHp(3, 1);
        guardian.Post(StatusVO.ATTR_REGIST_KIND.DARK, 2);

        Assert.Equal((0, 2), (guardian.offense_unit_id, guardian.attr21_resistance_unit_id));
        Assert.Equal([0, 0, 0, 1], guardian.hp_unit_ids);
    }

    private const int ownOrder = (int)UnitSortBalloon.TYPE.RARITY;

    /// <summary>
    /// Asks the server anew at each access. Single also fails the test if there isn't exactly one
    /// guardian record.
    /// </summary>
    private Guardian Kept => OnServer(static records => records.All<Guardian>().Single());

    private void TapWhenReady(string name)
    {
        PlayUntil(() => IsShown(name) && IsFree && Find(name).GetBelow<Button>()!.Answers);
        Tap(name);
    }
}
