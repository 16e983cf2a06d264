/*
 * Changes the player's face and his fighter at home through the profile, and checks what is kept
 * when he submits, returns or closes. The constructor opens the profile before each test. Choose
 * then picks a fighter from the list that a tab has opened, and returns his code for comparison
 * with the player's data.
 */
using Client.Tests.ways;
using Engine;
using LocalServer;
using Orvane.Core;
using Orvane.SceneController;
using Scenes.Home;
using Scenes.Shared.UnitList;

namespace Client.Tests.profile;

/// <summary>What the player changes of himself, from his home.</summary>
public class ProfileTests : WayTest
{
    public ProfileTests()
        : base(ReadyPlayer.Advanced)
    {
        Enter(Place.Home);
        SceneLoader.Instance.globalMenu.OnClickProfileButton();
        Play(0.5);
    }

    [Fact]
    public void Another_face_is_tried_and_kept()
    {
        Tap("IconChangeToggle");
        string chosen = Choose(1);
        Tap("SubmitButton");
        // The screen goes and the server answers in their own time, so both are awaited before the
        // player's data is read.
        PlayUntil(() => !IsShown("ProfileUnitScreen(Clone)") && IsFree, "the choice");
        Assert.Equal(chosen, App.core.playerVO.favorite_unit_code);
        Play(0.5);
        Tap(Find("ProfileDialog(Clone)").Find("CloseButton")!.StagePosition);
        PlayUntil(() => !DialogManager.isOpenAnyDialog, "home");
    }

    [Theory]
    [InlineData("SubmitButton", true)]
    [InlineData("ReturnButton", false)]
    public void Who_is_tried_at_home_stays_only_if_he_is_asked_to(string button, bool stays)
    {
        // Kept from before the trial, because trying a fighter already writes his code into
        // home_unit_code.
        string before = App.core.playerVO.home_unit_code;
        Tap("HomeCharaChangeToggle");
        string tried = Choose(2);
        PlayUntil(() => App.core.playerVO.home_unit_code == tried && IsFree, "him at home");
        Assert.False(IsShown("WorldButton") || IsShown("Currencies"));
        Tap(button);
        // SubmitButton must leave the tried code there, ReturnButton must bring the former one
        // back.
        PlayUntil(() => IsShown("IconChangeToggle") && App.core.playerVO.home_unit_code == (stays ? tried : before), "the profile");
        Assert.True(IsShown("WorldButton") && IsShown("Currencies"));
        PlayUntil(() => IsFree, "an answer");
        Play(0.5);
        Tap("NameButton");
        Play(0.5);
        Assert.True(IsShown("NameChangeDialog(Clone)"));
    }

    [Fact]
    public void A_tap_beside_the_profile_closes_its_list_too()
    {
        Tap("IconChangeToggle");
        Play(0.5);
        DialogManager.Close();
        Play(0.6);
        Assert.False(ScreenManager.isOpenAnyScreen || DialogManager.isOpenAnyDialog);
    }

    private string Choose(int place)
    {
        Play(0.5);
        var cell = Stage.Root.GetAllBelow<IntegrationUnitListItem>()[place];
        // The place counts cells on the stage, the data has its own order; DataIndex leads from
        // the one to the other.
        var row = Stage.Root.GetBelow<ProfileUnitTableViewController>()!.tableData[cell.DataIndex];
        cell.OnClick();
        PlayUntil(() => IsFree, "an answer");
        return row.unitVO.unit_code;
    }
}
