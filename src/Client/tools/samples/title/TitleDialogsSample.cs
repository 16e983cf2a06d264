/*
 * Opens the dialogs of the title, one at a time: the terms first, then the menu, the menu without
 * accounts, or the notice of clearing.
 */
using Orvane.SceneController;
using Orvane.TapStart;

namespace Orvane.Tools;

/// <summary>What the title asks and offers.</summary>
public sealed class TitleDialogsSample : ISample
{
    public IReadOnlyList<string> States => ["menu", "menu of the store", "clearing"];

    public void Show(Stage stage) => DialogManager.Open(TermsDialog.Build(static () => { }));

    public void Enter(Stage stage, string state)
    {
        // Takes the dialog before away, so that they do not pile up.
        DialogManager.DestroyChildObjects();
        DialogManager.Open(state == "clearing" ? Dialogs.New<NowCacheClearingDialog>() : Menu(ofStore: state != "menu"));
    }

    private static TitleMenuDialog Menu(bool ofStore)
    {
        var menu = Dialogs.New<TitleMenuDialog>();
        // Accounts are left out before the caller opens the menu, so they are not seen to vanish.
        if (ofStore)
            menu.LeaveOutAccounts();
        return menu;
    }
}
