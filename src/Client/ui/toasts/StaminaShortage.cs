using Orvane.Core;

namespace Orvane.SceneController;

/// <summary>Tells that the player lacks rice balls, and that some wait for him in the present box, where he may have left them.</summary>
public static class StaminaShortage
{
    public const string Text = "おにぎりが足りません";

    public static void Tell()
    {
        ShortMessage.Show(Text);
        if (App.core.badgeVO is { present: > 0 })
            App.proxy.presentBoxProxy.UpdatePresentBox(static _ =>
            {
                int waiting = App
                    .core.presentVOs.Where(static present => present.itemMasterVO is { isAP: true })
                    .Sum(static present => present.attach_num);
                if (waiting > 0)
                    ShortMessage.Show($"{Text}\nプレゼントに{waiting}個、届いています");
            });
    }
}
