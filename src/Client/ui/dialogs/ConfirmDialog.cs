using Orvane.Core;

namespace Orvane.SceneController;

/// <summary>A message that the player has to confirm. The button, a tap beside the dialog and the back key all do it.</summary>
public sealed class ConfirmDialog : DialogBase
{
    /// <summary>Makes the dialog; the caller shows it with <see cref="DialogManager.Open"/>.</summary>
    /// <param name="bestfit">Shrinks a long text until it fits.</param>
    public static ConfirmDialog Build(
        string titleStr,
        string mainStr,
        Action? onConfirmClick,
        string confirmButtonLabel,
        bool bestfit = false
    )
    {
        var dialog = Dialogs.New<ConfirmDialog>();
        dialog.Initialize(titleStr, mainStr, confirmButtonLabel, onConfirmClick, bestfit);
        return dialog;
    }

    public void Initialize(string titleStr, string mainStr, string confirmButtonLabel, Action? onConfirmClick, bool bestfit)
    {
        _confirmButton.Click.Add(Confirm);
        _titleText.Text = titleStr;
        _mainText.Text = mainStr;
        MakeRoom(_window, _mainText);
        _mainText.SmallestSize = bestfit ? smallestSize : 0;
        _confirmButtonLabel.Text = confirmButtonLabel;
        this.onConfirmClick = onConfirmClick;
    }

    public override Action onClickModal => Confirm;

    /// <summary>What the shop's counter has waited for has been read.</summary>
    public static void CloseChargeShopDialogTapGuard() => SceneLoader.Instance.globalMenu.chargeShopDialog?.ChangeGuardStatus(false);

    /// <summary>Only while it is seen: one that waits for another dialog to close would keep the back key from that one.</summary>
    protected override void OnEnabled()
    {
        App.SetAndroidBackAction(Confirm);
        Stage.KeyPressed += ConfirmByEnter;
    }

    protected override void OnDisabled()
    {
        App.DropAndroidBackAction(Confirm);
        Stage.KeyPressed -= ConfirmByEnter;
    }

    private const float smallestSize = 12;

    [Bound]
    private Node _window = null!;

    [Bound]
    private Label _titleText = null!;

    [Bound]
    private Label _mainText = null!;

    [Bound]
    private Button _confirmButton = null!;

    [Bound]
    private Label _confirmButtonLabel = null!;

    private Action? onConfirmClick;

    /// <summary>There is one answer, and nobody has to choose it first. What is chosen presses itself.</summary>
    private void ConfirmByEnter(char key)
    {
        // The key is a tap as well, which must not reach what opens next.
        if (key == '\r' && Stage.KeyboardFocus.Chosen == null && Stage.KeyboardFocus.Reaches(_confirmButton))
            Stage.Timers.NextFrame(Confirm);
    }

    private void Confirm() =>
        Answer(() =>
        {
            Stage.CallEach(onConfirmClick);
            CloseChargeShopDialogTapGuard();
        });
}
