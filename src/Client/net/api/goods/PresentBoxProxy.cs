using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.VO;
using Rules.Protocol;

namespace Orvane.Proxy;

/// <summary>The presents that wait for the player.</summary>
public sealed class PresentBoxProxy : BaseProxy
{
    /// <param name="callback">Gets how many pages there are.</param>
    public void UpdatePresentBox(Action<int> callback, int page = 1) =>
        loader.GetJson<PresentResultVO>("/api/present_boxes.json", new Param { ["page"] = page }, box =>
        {
            TakeOver(box!);
            callback(box!.max_page);
        });

    public void ReceivePresent(PresentVO vo, Action callback) =>
        loader.PostJSON($"/api/present_boxes/{vo.id}/receive.json", callback: reply =>
        {
            UpdatePresentVOsBy(vo);
            Decode<RewardItemVO>(reply).AddToPlayer();
            App.proxy.achievementProxy.UpdateAchievement(reply);
            callback();
        });

    /// <param name="callback">Gets how many were received, how many pages are left, and everything else.</param>
    /// <param name="isWithoutAp">Stamina stays where it is until it is needed.</param>
    public void ReceiveAllPresent(Action<int, int, PresentResultVO> callback, int page, bool isWithoutAp = false) =>
        loader.PostForm(
            "/api/present_boxes/receive_all.json",
            new Param { ["page"] = page, ["kind"] = (int)(isWithoutAp ? PresentChoice.WithoutAp : PresentChoice.All) },
            reply =>
            {
                var box = Decode<PresentResultVO>(reply);
                TakeOver(box);
                box.AddToPlayer();
                App.proxy.achievementProxy.UpdateAchievement(reply);
                callback(box.reward_items?.Count ?? 0, box.max_page, box);
            }
        );

    /// <summary>Moves a present to those that were received.</summary>
    public void UpdatePresentVOsBy(PresentVO presentVO)
    {
        presentVO.Receive();
        var received = App.core.receivedPresentVOs;
        received.Insert(0, presentVO);
        if (received.Count > mostReceived)
            received.RemoveRange(mostReceived, received.Count - mostReceived);
        App.core.presentVOs.Remove(presentVO);
    }

    private const int mostReceived = GameLimits.TakenPresents;

    private static void TakeOver(PresentResultVO box)
    {
        App.core.presentVOs = box.receivable_present_boxes;
        App.core.receivedPresentVOs = box.received_present_boxes;
    }
}
