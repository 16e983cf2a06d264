/*
 * Shows what one day of a card brings: Open builds and fills the dialog before handing it to
 * DialogManager, and closing it runs the caller's callback.
 */
using Orvane.Extensions;
using Orvane.VO;

namespace Orvane.SceneController;

/// <summary>Names what a stamp brings.</summary>
public sealed class LoginBonusResultWindow : DialogBase
{
    /// <summary>Tells what that day of a card brings.</summary>
    public static void Open(LoginBonusMasterVO card, int day, Action? callback)
    {
        var result = Dialogs.New<LoginBonusResultWindow>();
        // Days count from 1 and the list from 0, so day 7 reads items[6]; day 0 would throw.
        result.Initialize(card.name, card.items[day - 1], callback);
        DialogManager.Open(result);
    }

    public void Initialize(string title, LoginBonusItemMasterVO item, Action? callback)
    {
        this.callback = callback;
        _titleNameText.Text = title;
        _nameText.Text = item.item_master?.name ?? "";
        _getNumText.Text = item.amount.NumberWithDelimiter();
    }

    public void OnClickCloseButton()
    {
        // Taps on the button and beside the window both end here, and count only while the mode is
        // Opened.
        if (mode != Mode.Opened)
            return;
        Close();
        callback?.Invoke();
    }

    public override Action onClickModal => OnClickCloseButton;

    [Bound]
    private Label _titleNameText = null!,
        _nameText = null!,
        _getNumText = null!;

    private Action? callback;
}
