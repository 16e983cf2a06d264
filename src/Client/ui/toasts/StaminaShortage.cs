using Orvane.Core;
using Orvane.VO;

namespace Orvane.SceneController;

/// <summary>Tells that the player lacks rice balls, and where some wait for him: in the present box, or for missions that he has done.</summary>
public static class StaminaShortage
{
    public const string Text = "おにぎりが足りません";

    public static void Tell()
    {
        int earned = BadgeVO
            .MissionsToReceive.SelectMany(static mission => mission.reward_item_masters)
            .Where(static reward => reward.GetItemMaster() is { isAP: true })
            .Sum(static reward => reward.amount);
        Show(0, earned);
        if (App.core.badgeVO is { present: > 0 })
            App.proxy.presentBoxProxy.UpdatePresentBox(_ =>
            {
                int sent = App
                    .core.presentVOs.Where(static present => present.itemMasterVO is { isAP: true })
                    .Sum(static present => present.attach_num);
                if (sent > 0)
                    Show(sent, earned);
            });
    }

    private static void Show(int sent, int earned) =>
        ShortMessage.Show(
            (sent, earned) switch
            {
                (0, 0) => Text,
                (_, 0) => $"{Text}\nプレゼントに{sent}個、届いています",
                (0, _) => $"{Text}\nミッションの報酬に{earned}個、あります",
                _ => $"{Text}\nプレゼントに{sent}個、ミッションに{earned}個あります",
            }
        );
}
