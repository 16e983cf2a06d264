using System.Numerics;
using Orvane.Core;

namespace Orvane.SceneController;

/// <summary>The backdrop of a dialog: four panels around it and one button that catches every tap beside it.</summary>
public sealed class DialogModal : Component
{
    /// <param name="dialogSize">The size of what the panels leave free.</param>
    /// <param name="childCount">0 for the lowest backdrop, 1 for one that lies over another.</param>
    public static DialogModal Build(
        Vector2 dialogSize,
        Action onClick,
        Action webAction,
        float modalAlpha,
        int childCount,
        bool naviDaialog,
        bool notOnModale
    )
    {
        if (DialogManager.instance.modalParent.ChildCount > 0 && !naviDaialog && !notOnModale)
            SceneLoader.Instance.globalMenu.OpenOnModalDialog();
        var modal = DialogManager.ModalTemplate(childCount).Create<DialogModal>(DialogManager.instance.modalParent);
        modal.Initialize(dialogSize, onClick, webAction, modalAlpha);
        return modal;
    }

    public void Initialize(Vector2 dialogSize, Action onClick, Action webAction, float modalAlpha)
    {
        _button.Click.Add(onClick);
        _button.Click.Add(webAction);
        Node.Opacity = modalAlpha;

        var size = Node.Size;
        float side = Math.Clamp((size.X - (dialogSize.X - margin)) * 0.5f, 0, size.X * 0.5f);
        float band = (size.Y - (dialogSize.Y - margin)) * 0.5f + 75;
        _left.Size = _right.Size = new(side, size.Y);
        _top.Size = _bottom.Size = new(size.X - 2 * side, band);
    }

    private const float margin = 10;

    [Bound]
    private Node _left = null!;

    [Bound]
    private Node _right = null!;

    [Bound]
    private Node _top = null!;

    [Bound]
    private Node _bottom = null!;

    [Bound]
    private Button _button = null!;
}
