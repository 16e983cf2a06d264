/*
 * Shows short ways to other places, with the home menu embedded in its footer when the player is
 * not at home. Initialize must run before the dialog opens, since it sets the layout and hooks the
 * lesson's pointer to the moment after opening. Most ways pass MakeRoom as their leave action,
 * while tips and settings close this menu and open a dialog in its place.
 */
using Orvane.Core;
using Scenes.Shared;

namespace Orvane.SceneController;

/// <summary>The menu of short ways, behind the keys in the header. It closes before it leads anywhere.</summary>
public sealed partial class ShortcutDialog : DialogBase
{
    public override bool IsHeadersMenu => true;

    public void Initialize()
    {
        App.core.playerVO.badge.UpdateAll();
        bool isOpen = Ways.IsOpen(Place.Weapons);
        // The weapon button is only tinted and given a lock, not disabled: a tap still goes to
        // Ways.Open.
        _wepon.Find("ButtonImage")!.Get<Image>()!.Colour = isOpen ? Colour.White : locked;
        _lockIcon.Active = !isOpen;
        bool isHome = SceneLoader.Instance.GetCurrentController() is HomeSceneController;
        _homeButton.Active = _footer.Active = !isHome;
        if (isHome)
        {
            // The height is reduced relative to its present value, so a second Initialize at home
            // would take off another 40.
            _window.Height -= heightOfHomeButton;
            return;
        }
        // Close becomes the embedded menu's onClick, so a button there that opens its way also
        // closes this dialog.
        Dialogs.New<MainMenu>(_footer).Initialize(Close);
        // PointAtLesson looks for some of its buttons inside the footer, so the embedded menu has
        // to exist by then.
        _opendAfterAction += PointAtLesson;
    }

    /// <summary>To the weapon workshop.</summary>
    public void OnClickWepon() => Ways.Open(Place.Weapons, leave: MakeRoom);

    public void OnClickItem() => Ways.Open(Place.Inventory, leave: MakeRoom);

    public void OnClickGuild() => Ways.Open(Place.Guild, leave: MakeRoom);

    /// <summary>To the encyclopaedia.</summary>
    public void OnClickDirectory() => Ways.Open(Place.Book, leave: MakeRoom);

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

    public void OnClickSocialLinkButton() => Ways.Open(Place.AccountLink, leave: MakeRoom);

    /// <summary>Accounts are linked in a dialog of their own.</summary>
    public void OnClickTwitterLogin() { }

    public void OnClickGoHomeButton()
    {
        // If the story may not be left, the menu stays open and no scene is loaded.
        if (!GlobalMenu.MayLeaveStory())
            return;
        Close();
        App.LoadDefaultScene(false, false);
    }

    private void MakeRoom()
    {
        Close();
        GlobalMenu.CloseQuestList();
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
