using Orvane.Core;

namespace Orvane.UI;

/// <summary>A button that shows its state by its pictures: grey while it is off, bright while it is held. It bounces when it is pressed and let go.</summary>
public class ShadingButton : Button
{
    public Action? onPressed;
    public Action? onReleased;

    /// <summary>The bounce after the release has come to its end.</summary>
    public Action? endReleased;

    protected override void OnCreated()
    {
        base.OnCreated();
        var word = Node.Find("Text");
        if (word != null && word.Has(out text))
            outlineColor = text.EdgeColour;
        var image = Node.Find("Image");
        scaleRT = image == null ? Node : image;
        if (image == null)
        {
            buttonImages = [.. Node.Components.OfType<Image>()];
            return;
        }
        buttonImages = image.GetAllBelow<Image>(hiddenToo: true);
        // The button's own area takes the taps.
        foreach (var part in buttonImages)
            part.Tappable = false;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        Shade();
        ColourEdge();
        bool isPressed = IsHeld && Interactable;
        if (isPressed == wasPressed)
            return;
        wasPressed = isPressed;
        (isPressed ? onPressed : onReleased)?.Invoke();
        if (isPressed)
            Bounce(null, (0.85f, 0.1f), (0.95f, 0.1f));
        else
            Bounce(() => endReleased?.Invoke(), (1.15f, 0.1f), (0.95f, 0.1f), (1, 0.05f));
    }

    private List<Image> buttonImages = [];
    private Node scaleRT = null!;
    private Tween? currentChain;
    private bool wasPressed;
    private Label? text;
    private Colour outlineColor;
    private bool wasInteractable = true;

    private void Shade()
    {
        var material =
            !Interactable ? App.materials.grayScele
            : IsHeld ? App.materials.bright
            : App.materials.spliteDefault;
        foreach (var image in buttonImages)
            image.Look = material.Look;
    }

    /// <summary>Whoever has taken the button's power may have changed its word's edge too: with the power that comes back.</summary>
    private void ColourEdge()
    {
        if (wasInteractable == Interactable)
            return;
        wasInteractable = Interactable;
        if (wasInteractable && text != null && outlineColor != default)
            text.EdgeColour = outlineColor;
    }

    private void Bounce(Action? ended, params (float Size, float Seconds)[] steps)
    {
        currentChain?.Stop();
        currentChain = Tween
            .Chain([.. steps.Select(step => Tween.Scale(scaleRT, step.Size, step.Seconds))])
            .InRealTime()
            .Then(() => ended?.Invoke())
            .Start();
    }
}
