/*
 * Opens what the player can look up about the chosen gacha. The handlers read currentGachaMaster,
 * so a tab must have been selected before they are called.
 */
using Scenes.Gacha;
using Scenes.Gacha.Probability;

namespace Orvane.SceneController;

// What there is to be known of a gacha: its odds, its last draw, its stamps, and whoever it features.
public sealed partial class GachaSceneController
{
    public void OnClickDetailButton()
    {
        // The unit introduction being active decides whose item is meant; if that one shows none,
        // nothing opens.
        var item = _unitIntroduction.Node.Active ? _unitIntroduction.Shown : _itemIntroduction.Shown;
        if (item is not null)
            GachaDetails.Open(item);
    }

    public void OnClickProbabilityButton() => ProbabilityDialog.Show(currentGachaMaster!);

    public void OnClickHistoryButton()
    {
        // Kept in a local, so the dialog gets the gacha that was asked about even if another tab
        // is chosen before the history arrives.
        var gacha = currentGachaMaster!;
        Core.App.proxy.gachaProxy.GetGachaHistory(gacha.code, history =>
        {
            var dialog = Dialogs.New<GachaHistoryDialog>();
            dialog.Initialize(gacha, history);
            DialogManager.Open(dialog);
        });
    }

    public void OnClickGachaStampCardButton()
    {
        var gacha = currentGachaMaster!;
        var dialog = Dialogs.New<GachaStampCardDialog>();
        dialog.Initialize(gacha, gachaStampCardVOList.Find(card => card.gacha_stamp_card_code == gacha.gacha_stamp_card_code));
        DialogManager.Open(dialog);
    }
}
