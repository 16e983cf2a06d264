/*
 * Plays the shop's tutorial from start to end for a player who has been made to forget it. The
 * navigator's first message gives way to a pointing hand, tapping there opens the help, and a
 * second message has to be dismissed before the tutorial counts as had.
 */
using Client.Tests.ways;
using Engine;
using LocalServer;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Scenes.Shop;

namespace Client.Tests.shops;

public class ShopLessonTests() : WayTest(ReadyPlayer.Advanced)
{
    /// <summary>Whoever is here for the first time is shown where everything is earned, and begins at the first counter wherever he wanted to go.</summary>
    [Fact]
    public void The_navigator_leads_to_what_tells_where_money_comes_from()
    {
        LogInAndWait();
        // Without this removal the shop could count as already explained, and no navigator would
        // come.
        App.core.playerVO.unlocked_tutorials.Remove((int)TutorialDatas.KIND.SHOP);
        ShopSceneController.Load(null, "code_shop_0002");
        PlayUntil(() => IsFree && IsShown("NavigationMessageDialog(Clone)"), "the navigator");
        Play(1);
        // The load above asked for code_shop_0002, but the title is that of the first counter.
        Assert.Equal("夜なべ雑貨店", Find("TitleText").Get<Label>()!.Text);
        Assert.Same(App.tutorialAssets.shopTexture, Find("NavigationImage").Get<Image>()!.Picture);
        Stage.Root.GetBelow<NavigationMessageDialog>()!.onClickModal();
        PlayUntil(() => PointedAt is not null, "the hand");
        Tap(PointedAt!.Value);
        PlayUntil(() => Stage.Root.GetBelow<ShopHelpDialog>() != null && IsShown("NavigationMessageDialog(Clone)"), "the help");
        Play(2);
        // Opening the help isn't enough: the tutorial is only marked when the navigator's second
        // message is clicked away.
        Assert.False(Knows);
        Stage.Root.GetBelow<NavigationMessageDialog>()!.onClickModal();
        PlayUntil(() => Knows && IsFree && !IsShown("NavigationMessageDialog(Clone)"), "the end");
        Play(0.5);
        Tap("CloseButton");
        Play(0.5);
        Assert.False(DialogManager.isOpenAnyDialog);
    }

    private static bool Knows => TutorialDatas.HasHad(TutorialDatas.KIND.SHOP);
}
