/*
 * Shows small dialogs that need little preparation: account links, a new record, the coming end of
 * the program, guidance, item information and personal information. Each is created or built,
 * filled and then handed to the DialogManager. The states either refill or click the open dialog,
 * or close it and open another. Those that read the player or his weapons log in first.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shop;
using Shared;

namespace Orvane.Tools;

/// <summary>The links to outside accounts: none, then all.</summary>
public sealed class SNSLinkSample : ISample
{
    public IReadOnlyList<string> States => ["linked"];

    public void Show(Stage stage)
    {
        dialog = Dialogs.New<SNSLinkDialog>();
        dialog.Initialize();
        DialogManager.Open(dialog);
    }

    public void Enter(Stage stage, string state)
    {
        var login = LoginID.Instance;
        // All three tokens get the same text on the shared LoginID. Initialize then runs again on
        // the dialog that is already open, so that it takes up the new links.
        login.twitterToken = login.facebookToken = login.portalToken = "sample";
        dialog.Initialize();
    }

    private SNSLinkDialog dialog = null!;
}

public sealed class UpdateRecordSample : ISample
{
    public void Show(Stage stage)
    {
        var dialog = Dialogs.New<UpdateRecordWindow>();
        // Two times are given as finished text; the callback is left out.
        dialog.Initialize("01:12.480", "01:31.020", null);
        DialogManager.Open(dialog);
    }
}

/// <summary>The program is about to end by itself.</summary>
public sealed class ApplicationQuitDialogSample : ISample
{
    public void Show(Stage stage) => DialogManager.Open(ApplicationQuitDialog.Build("自動周回が完了しました", 60, static () => { }));
}

public sealed class NavigationMessageDialogSample : ISample
{
    public IReadOnlyList<string> States => ["picture", "teacher"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        var dialog = Dialogs.New<NavigationMessageDialog>();
        // Each entry is one page, with the text as key and the picture as value. The first has no
        // picture; the second takes that of the first tip which has one, or none if no tip does.
        dialog.Initialize(
            new Dictionary<string, Picture?>
            {
                ["ようこそ。ここは、夜だけひらく図書館です。\n足もとの本に、お気をつけください。"] = null,
                ["弱点を突くと、大きな数字が出ます。"] = MasterVO.Instance.tips_masters.Find(static tip => tip.HasImage) is { } tip
                    ? stage.Assets.Picture(tip.image_path)
                    : null,
            },
            null,
            isFreeQuestTutorial: false
        );
        DialogManager.Open(dialog);
    }

    public void Enter(Stage stage, string state)
    {
        if (state == "picture")
        {
            // A click on the modal turns from the first page to the one with the picture.
            stage.Root.GetBelow<NavigationMessageDialog>()!.onClickModal();
            return;
        }
        DialogManager.CloseWithoutAnimation();
        var dialog = Dialogs.New<NavigationMessageDialog>();
        // This overload takes a single text in place of the pages.
        dialog.Initialize("属性には、強い相手と弱い相手があります。\nまずは、見比べるところから。", null, isFreeQuestTutorial: true);
        DialogManager.Open(dialog);
    }
}

/// <summary>What is behind an item's code.</summary>
public sealed class ItemInfoDialogSample : ISample
{
    public IReadOnlyList<string> States => ["money", "weapon"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        Open(MasterVO.Instance.item_masters[12].code);
    }

    public void Enter(Stage stage, string state)
    {
        DialogManager.CloseWithoutAnimation();
        // "money" uses the second of the codes the dialog lists as exclusions; "weapon" goes from
        // the player's first weapon through its master to the item's code.
        Open(state == "money" ? ItemInfoDialog.EXCLUSION_ITEM_CODES[1] : App.core.playerVO.weapons[0].master!.itemMaster!.code);
    }

    private static void Open(string itemCode)
    {
        var dialog = Dialogs.New<ItemInfoDialog>();
        dialog.Initialize(itemCode);
        DialogManager.Open(dialog);
    }
}

public sealed class PasonalInfoWindowSample : ISample
{
    public void Show(Stage stage) => DialogManager.Open(Dialogs.New<PasonalInfoWindow>());
}
