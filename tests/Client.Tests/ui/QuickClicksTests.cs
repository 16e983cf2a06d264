using System.Numerics;
using Engine;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.Shared;

namespace Client.Tests.ui;

/// <summary>Somebody who clicks five times a second: what counts up or turns pages hears each click, whatever else comes of it.</summary>
public class QuickClicksTests : GameTest
{
    private const double pause = 0.15;

    /// <summary>Steps count each. Pages and what is looked through go on by one for a double click, and quickly for whoever clicks on.</summary>
    [Theory]
    [InlineData("VotePageTopManager", "vote", "PlusButton", 5)]
    [InlineData("GuildHuntScreen", "", "DecreaseButton", 5)]
    [InlineData("TipsList", "", "RightArrow", 3)]
    [InlineData("AchieveBook", "unit", "VoiceNext", 3)]
    [InlineData("AchieveBook", "unit", "RightArrowGO", 3)]
    [InlineData("AssetBundleDownload", "", "RightArrow", 3)]
    public void Steps_and_turned_pages_follow_quick_hands(string name, string state, string button, int ofFive)
    {
        Show(name, state);
        int heard = 0;
        Find(button).Get<Button>()!.Click.Add(() => heard++);

        Click(button, 5);

        Assert.Equal(ofFive, heard);
    }

    /// <summary>Whoever isn't sure that he was heard clicks again: what has opened under his finger takes nothing from him yet.</summary>
    [Theory]
    [InlineData("VotePageTopManager", "", 230, -155, "VoteDialog(Clone)", "VoteButton")]
    [InlineData("Unit", "status", 263, -174, "WeaponMySetDialog(Clone)", "UtilizeButton")]
    public void A_second_click_in_one_place_takes_nothing(string name, string state, float x, float y, string window, string button)
    {
        Show(name, state);
        var place = new Vector2(x, y);
        Tap(place);
        PlayUntil(() => IsShown(window));
        Play(0.5);
        var decides = Find(window).Find(button)!.Get<Button>()!;
        Assert.Same(decides, Stage.HitTest(place)!.GetAbove<Button>());
        int heard = 0;
        decides.Click.Add(() => heard++);

        Tap(place);

        Assert.Equal(0, heard);
    }

    [Fact]
    public void A_price_is_set_as_quickly_as_somebody_clicks()
    {
        SampleGame.LogIn();
        var dialog = Dialogs.New<BazaarSellDialog>();
        string plenty = MasterVO.Instance.item_masters.MaxBy(static item => item.have_num_in_bazaar)!.code;
        dialog.Initialize(plenty, 100, static () => { }, static () => { });
        DialogManager.Open(dialog);
        Play(1);

        Click("UpPriceButton", 3);
        Assert.Equal(300_100, dialog.singlePrice);
        Click("PlusTenButton", 2);
        Assert.Equal(21, dialog.Node.GetBelow<AmountPicker>()!.Amount);
    }

    private void Show(string name, string state)
    {
        var sample = PictureTaker.FindSample(name)!;
        sample.Show(Stage);
        PlayLoading();
        if (state.Length > 0)
            sample.Enter(Stage, state);
        PlayLoading();
    }

    private void PlayLoading()
    {
        for (double played = 0; played < 1.2; played += 1.0 / 60)
            GoOn();
    }

    private void Click(string button, int times)
    {
        for (int i = 0; i < times; i++)
        {
            Tap(button);
            Play(pause);
        }
    }
}
