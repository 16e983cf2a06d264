using Orvane.UI;

namespace Scenes.Shared.Icon;

internal static class TapExtensions
{
    /// <summary>Makes an icon that only showed something answer taps, with the sound of a decision.</summary>
    public static void ListenToTaps(this Component icon, Action tapped)
    {
        icon.Node.GetOrAdd<TapArea>();
        var button = icon.Node.GetOrAdd<MyButton>();
        button.seKind = MyButton.SE_KIND.DECIDE;
        button.Click.Add(tapped);
    }
}
