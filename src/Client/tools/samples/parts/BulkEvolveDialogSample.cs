/*
 * Opens the dialog for evolving in bulk with made-up amounts: eight items need from 1 to 40 each,
 * and one more needs 12,500, to try a large number.
 */
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Orvane.Tools;

public sealed class BulkEvolveDialogSample : ISample
{
    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        var items = MasterVO.Instance.item_masters;
        var uses = items.Skip(10).Take(8).ToDictionary(item => item, item => item.sort_order % 40 + 1);
        uses[items.Find(item => item.code == "code_item_0000_0001")!] = 12_500;
        var dialog = Dialogs.New<BulkEvolveDialog>();
        dialog.Initialize(uses, static _ => { });
        DialogManager.Open(dialog);
    }
}
