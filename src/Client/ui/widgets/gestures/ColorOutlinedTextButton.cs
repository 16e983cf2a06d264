using static Orvane.StaticValue.UIStaticValues;

namespace Orvane.UI;

/// <summary>A button whose word loses the colour of its edge while it is disabled.</summary>
public sealed class ColorOutlinedTextButton : Button
{
    protected override void OnInteractableChanged()
    {
        base.OnInteractableChanged();
        var text = Node.Find("Text");
        if (text == null || !text.Has<Label>(out var label))
            return;
        outlineColor ??= label.EdgeColour;
        label.EdgeColour = Interactable ? outlineColor.Value : DARK_COLOR;
    }

    private Colour? outlineColor;
}
