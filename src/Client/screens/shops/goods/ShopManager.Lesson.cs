using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using KIND = Orvane.Core.Tutorial.TutorialDatas.KIND;

namespace Scenes.Shop;

// On the first visit the navigator tells what is paid with what, and where one learns how to come by it.
public sealed partial class ShopManager
{
    /// <returns>Whether the lesson has begun.</returns>
    public bool CheckTutorial()
    {
        if (TutorialDatas.HasHad(KIND.SHOP))
            return false;
        Say(0, App.tutorialAssets.shopTexture, PointAtHelp);
        return true;
    }

    /// <summary>What is said once the player has found the help.</summary>
    public void StartShopTutorial() => Say(1, null, static () => App.proxy.tutorialProxy.Show((int)KIND.SHOP));

    private static TutorialModalManager Focus => TutorialPlayer.instance.modal;

    private void PointAtHelp()
    {
        if (this == null)
            return;
        var help = _shopEntrance.Find(TutorialDatas.targetName[KIND.SHOP][0])!.Get<Button>()!;
        Focus.PointAt(help, StartShopTutorial);
    }

    private void Say(int line, Picture? picture, Action said)
    {
        Focus.TouchInvalid(true);
        Stage.Timers.NextFrame(() =>
        {
            Focus.TouchInvalid(false);
            var dialog = Dialogs.New<NavigationMessageDialog>();
            dialog.Initialize(TutorialDatas.naviTextList[KIND.SHOP][line], said, picture);
            DialogManager.Open(dialog);
        });
    }
}
