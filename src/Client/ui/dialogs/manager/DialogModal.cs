using Orvane.Core;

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
        return modal;
    }

    public void Initialize(Action onClick, Action webAction, float modalAlpha)
    {
        TapBeside = onClick + webAction;
        _button.Click.Add(TapBeside);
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
    internal void FadeAway(Node above)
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
