using Orvane.Core;
using Scenes.Home;
using Scenes.Shared;

namespace Orvane.SceneController;

/// <summary>The menu of short ways, behind the keys in the header. It closes before it leads anywhere.</summary>
public sealed partial class ShortcutDialog : DialogBase
{
    public void Initialize()
    {
        App.core.playerVO.badge.UpdateAll();
        bool isOpen = Ways.IsOpen(Place.Weapons);
        _wepon.Find("ButtonImage")!.Get<Image>()!.Colour = isOpen ? Colour.White : locked;
        _lockIcon.Active = !isOpen;
        bool isHome = SceneLoader.Instance.GetCurrentController() is HomeSceneController;
        _homeButton.Active = _footer.Active = !isHome;
        if (isHome)
        {
            _window.Height -= heightOfHomeButton;
            return;
        }
        Dialogs.New<MainMenu>(_footer).Initialize(Close);
        _opendAfterAction += PointAtLesson;
    }

    /// <summary>To the weapon workshop.</summary>
    public void OnClickWepon()
    {
        if (Ways.Open(Place.Weapons))
            Close();
    }

    public void OnClickItem()
    {
        Close();
        var dialog = Dialogs.New<InventoryDialog>();
        dialog.Initialize();
        DialogManager.Open(dialog, createFirstModal: true);
    }

    public void OnClickGuild()
    {
        Close();
        Ways.Open(Place.Guild);
    }

    /// <summary>To the encyclopaedia.</summary>
    public void OnClickDirectory()
    {
        _openPictureBookScreen = true;
        Close();
        Ways.Open(Place.Book);
    }

    public void OnClickTipsButton()
    {
        Close();
        var dialog = Dialogs.New<TipsListDialog>();
        dialog.Initialize();
        DialogManager.Open(dialog, createFirstModal: true);
    }

    public void OnClickSettingButton()
    {
        Close();
        var dialog = Dialogs.New<SettingDialog>();
        dialog.Initialize();
        DialogManager.Open(dialog, createFirstModal: true);
    }

    /// <summary>Whoever has come from another device learns of his links first.</summary>
    public void OnClickSocialLinkButton()
    {
        if (LoginID.Instance.isReCooperation)
            App.proxy.userProxy.SetCurrentCooperations(OpenSocialLinkDialog);
        else
            OpenSocialLinkDialog();
    }

    public void OpenSocialLinkDialog()
    {
        Close();
        var dialog = Dialogs.New<AccountRecoverDialog>();
        dialog.Initialize(SelectRecoverToken, isTitle: false, null);
        DialogManager.Open(dialog, createFirstModal: true);
    }

    /// <summary>All services but the publisher's share one dialog.</summary>
    public void SelectRecoverToken(string name) => DialogManager.Open(SNSLinkDialog.Build());

    public void OnClickGoHomeButton()
    {
        if (!App.core.playerVO.clearTutorialStory)
        {
            ShortMessage.Show("今は先を急ぎましょう！");
            return;
        }
        Close();
        App.LoadDefaultScene(false, false);
    }

    private static readonly Colour locked = new(0.5f, 0.5f, 0.5f);

    private const float heightOfHomeButton = 40;

    [Bound]
    private Node _window = null!;

    [Bound]
    private Node _wepon = null!;

    [Bound]
    private Node _lockIcon = null!;

    [Bound]
    private Node _homeButton = null!;

    [Bound]
    private Node _footer = null!;
}
