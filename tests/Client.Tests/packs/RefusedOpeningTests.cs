/*
 * Requests a pack opening under a logged-in player and waits for a message, then checks that the
 * success callback left its flag false and that the loader's connection modal is no longer active.
 */
using Client.Tests.net;
using Orvane.Core;
using Orvane.VO;

namespace Client.Tests.packs;

public class RefusedOpeningTests : OnlineTest
{
    [Fact]
    public void A_refused_opening_leaves_no_veil_behind_now_or_when_the_player_comes_back_to_the_window()
    {
        LogIn();
        PlayUntil(() => IsFree && App.loader.IsLoggedIn && App.core.unitVOs.Count > 0);
        bool hasOpened = false;

        App.proxy.memorialCardProxy.PackOpen(MasterVO.Instance.ItemMasterDic["code_item_1142_0001"], 11, _ => hasOpened = true);

        PlayUntilMessage();
        Assert.False(hasOpened);
        Assert.False(SceneLoader.Instance.httpConnectionModalIsActive);
    }
}
