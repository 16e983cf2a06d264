using Orvane.Core;
using Orvane.UI;

namespace Orvane.SceneController;

/// <summary>The backdrop of a dialog or screen: night over everything else, and one button that catches every tap beside it.</summary>
public sealed class DialogModal : Component
{
    /// <param name="childCount">0 for the lowest backdrop, 1 for one that lies over another.</param>
    /// <param name="notOnModale">Leave what is open where it is.</param>
    public static DialogModal Build(
        Action onClick,
        Action webAction,
        float modalAlpha,
        int childCount = 0,
        bool naviDaialog = false,
        bool notOnModale = false
    )
    {
        var modal = DialogManager.ModalTemplate(childCount).Create<DialogModal>(DialogManager.instance.modalParent);
        modal.Initialize(onClick, webAction, modalAlpha);
        // Beside the navigator a tap leads on.
        modal._button.Backdrop = !naviDaialog;
        modal.coversOthers = !naviDaialog && !notOnModale;
        modal.Cover();
        var stage = modal.Stage;
        // Whoever taps his way through several is not held up for long.
        modal.opening = stage.Pointer.PressedAt == DialogManager.instance.PassedOnAt ? new(stage, Pointer.DoubleTouch) : new(stage);
        return modal;
    }

    public void Initialize(Action onClick, Action webAction, float modalAlpha)
    {
        TapBeside = onClick + webAction;
        _button.Click.Add(OnClick);
        SetAlpha(modalAlpha);
    }

    /// <summary>What a tap beside the dialog or screen does.</summary>
    public Action TapBeside { get; private set; } = null!;

    public void SetAlpha(float alpha) => Node.Opacity = alpha;

    /// <summary>Night falls while the dialog or screen opens, from the frame after its first: each has enough to do.</summary>
    internal void FadeIn()
    {
        _look.Opacity = 0;
        fade = Tween.Opacity(_look, 1, fadeSeconds).After(firstFrame).InRealTime().Start();
    }

    /// <summary>Removes the backdrop and lets the night lift while the dialog closes.</summary>
    /// <param name="above">Lies over all that was covered. What fades there catches no taps.</param>
    /// <param name="dialog">The one that closes.</param>
    internal void FadeAway(Node above, Node dialog)
    {
        if (Node.ActiveInTree)
        {
            fade?.Stop();
            var look = _look;
            look.Opacity *= Node.Opacity;
            look.MoveTo(above);
            Tween.Opacity(look, 0, fadeSeconds).InRealTime().Then(look.Destroy).Start();
        }
        Remove();
        // Dialogs lie over what fades, also the one that comes to light now.
        var uncovered = Array.FindLast(DialogManager.instance.Node.Children.ToArray(), open => open.Active && open != dialog);
        CatchSecondTouch(uncovered != null ? uncovered : above);
    }

    /// <summary>Removes the backdrop; what it covered comes back. What opens in the same frame does not count it any more.</summary>
    public void Remove()
    {
        Uncover();
        Node.Active = false;
        Node.Destroy();
    }

    // A dialog that is held back hides its backdrop too, and with it the reason to cover anything.
    protected override void OnEnabled() => Cover();

    protected override void OnDisabled() => Uncover();

    [Bound]
    private Button _button = null!;

    [Bound]
    private Node _look = null!;

    private const float fadeSeconds = 0.16f;
    private const float firstFrame = 0.03f;

    private Tween? fade;
    private bool coversOthers;
    private Covered.Cover? cover;
    private OpeningTouch opening = null!;

    private void OnClick()
    {
        if (opening.GoesOn)
            return;
        DialogManager.instance.PassedOnAt = Stage.Pointer.PressedAt;
        TapBeside();
    }

    /// <summary>
    /// Whoever touches a dialog twice means the dialog, not what comes to light there when the first touch has closed it. What opens next lies over this.
    /// </summary>
    private static void CatchSecondTouch(Node above)
    {
        var (pointer, clock) = (above.Stage.Pointer, above.Stage.Clock);
        double left = pointer.PressedAt + Pointer.DoubleTouch - clock.Real;
        if (left <= 0)
            return;
        float side = 2 * pointer.DragThreshold;
        var place = new Node("SecondTouch", above)
        {
            IgnoresLayout = true,
            Position = above.FromStage(pointer.Position),
            Width = side,
            Height = side,
        };
        place.Add<TapArea>();
        above.Stage.Timers.Delay(left, place.Destroy, realTime: true);
    }

    private void Cover()
    {
        if (!coversOthers || cover is not null)
            return;
        var menu = SceneLoader.Instance.globalMenu;
        GlobalMenu.CloseShortcut();
        cover = menu.Covered.Take(isClaimed: true);
        menu.PlaceHeader();
    }

    private void Uncover()
    {
        if (cover is null)
            return;
        var menu = SceneLoader.Instance.globalMenu;
        menu.Covered.Return(cover);
        cover = null;
        menu.PlaceHeader();
    }
}
