using Orvane.Core;
using Orvane.SceneController;
using Orvane.Util;

namespace Scenes.BrimwellConnect;

/// <summary>Asks once for the level of the sanction that returned purchases have brought, and shows it. Nothing opens it.</summary>
public sealed class VoidedCountDisplay : Component
{
    public void ShowDialog(int level)
    {
        var dialog = _voidedCountDialogPrefab!.Create<VoidedCountDialog>();
        dialog.DisplayVoidedCount(level);
        DialogManager.Open(dialog);
    }

    protected override void OnStarted()
    {
        if (_voidedCountDialogPrefab is null)
            Utils.LogError("制裁レベルのダイアログが設定されていません");
        else
            App.proxy.brimwellConnectProxy.VoidedPurchaseCheck(ShowDialog);
    }

    [Bound(Optional = true)]
    private Template? _voidedCountDialogPrefab;
}

public sealed class VoidedCountDialog : DialogBase
{
    public void DisplayVoidedCount(int voidedCount) => _voidedCounText.Text = $"{voidedCount}";

    [Bound]
    private Label _voidedCounText = null!;
}
