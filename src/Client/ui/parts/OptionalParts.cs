using System.Globalization;

namespace Scenes.Shared;

/// <summary>Shared parts serve many screens, and not every template has all their objects: what is missing is passed over.</summary>
internal static class OptionalParts
{
    public static void Write(this Label? label, string text)
    {
        if (label != null)
            label.Text = text;
    }

    public static void Write(this Label? label, long number) => label.Write(number.ToString(CultureInfo.InvariantCulture));

    public static void Draw(this Image? image, Picture picture)
    {
        if (image != null)
            image.Picture = picture;
    }

    public static void Tint(this Graphic? graphic, Colour colour)
    {
        if (graphic != null)
            graphic.Colour = colour;
    }

    /// <summary>Fills a gauge, from 0 to 1.</summary>
    public static void FillTo(this Node? gauge, float share)
    {
        if (gauge != null)
            gauge.Find("Fill")!.Get<Image>()!.Fill = Math.Clamp(share, 0, 1);
    }

    public static void Show(this Node? node, bool shown)
    {
        if (node != null)
            node.Active = shown;
    }

    public static void Show(this Component? component, bool shown)
    {
        if (component != null)
            component.Node.Active = shown;
    }
}
