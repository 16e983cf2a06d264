/*
 * Checks the "new" mark on a gacha's tab: each call of IsNew builds a fresh tab for the row, and
 * showing it once is enough to take the mark from the next.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.Gacha;

namespace Client.Tests.gacha;

public class GachaToggleTests : GameTest
{
    [Fact]
    public void What_comes_round_again_is_new_again()
    {
        SampleGame.LogIn();
        SampleGame.ForgetRows();
        var festival = MasterVO.Instance.GachaMasterDic["code_gacha_0011_0001"];
        Assert.True(IsNew(festival));
        Assert.False(IsNew(festival));

        // Same code, other beginning: what was seen before must not count for the new run.
        festival.beginning_at = "2031/01/01 04:00:00";

        Assert.True(IsNew(festival));
    }

    private bool IsNew(GachaMasterVO gacha)
    {
        var tab = Dialogs.New<GachaToggle>(Stage.Root);
        tab.Set(gacha);
        return tab.Node.Find("NewGO", hiddenToo: true)!.Active;
    }
}
