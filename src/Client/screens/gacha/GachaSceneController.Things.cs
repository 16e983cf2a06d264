using Orvane.Core;
using Orvane.VO;
using Scenes.Gacha;
using Scenes.Shared;

namespace Orvane.SceneController;

// Things are drawn in the scene: they lie in a window, and ten of them bring a stamp.
public sealed partial class GachaSceneController
{
    [Bound]
    private StampCardManager _gachaStampCardOnStampObj = null!;

    private GetItemGachaDialog? currentDialog;
    private GachaResultVO? lastResultVO;

    private void WaitAction()
    {
        if (currentGachaMaster is not { } gacha)
            return;
        var dialog = currentDialog = Dialogs.New<GetItemGachaDialog>();
        dialog.Initalize();
        _gachaButton.Lock(true);
        _tenGachaButton.Lock(true);
        _tenTimeGachaButton.Lock(true);
        DialogManager.Open(dialog, cannotCloseByModal: true, createFirstModal: true);
        CanvasModal._backKeyGard = true;
        CanvasModal.Instance.ShowHeaderGuard();
        App.proxy.gachaProxy.GachaChooseShot(
            gacha.code,
            shotNum,
            result =>
            {
                lastResultVO = result;
                if (dialog == null)
                    return;
                dialog.SetUpDialog(result, ResetStampCard);
                dialog.OpenItem();
            },
            nowGachaType == ItemGachaType.TEN_TIMES ? tenTimes : 1
        );
    }

    /// <summary>The player has seen what came.</summary>
    private void ResetStampCard()
    {
        if (currentGachaMaster!.existStampCard && nowGachaType is ItemGachaType.TEN_SHOT or ItemGachaType.TEN_TIMES)
        {
            ChangeState(State.OPEN_STAMPCARD);
            return;
        }
        LetGo();
        ChangeState(State.SELECT);
        // The last of ten single draws has filled a stamp.
        if (lastResultVO!.stamp_card_items is { Count: > 0 } rewards)
            StampRewards.Show(rewards);
    }

    /// <summary>The stamping takes the guards away itself when it ends.</summary>
    private void OpenStampCardAction()
    {
        _gachaStampCardOnStampObj.Node.Active = true;
        _gachaStampCardOnStampObj.Initialize(currentGachaMaster!, lastResultVO!);
        ChangeState(State.SELECT);
        nowGachaType = ItemGachaType.NONE;
    }
}
