using Orvane.SceneController;

namespace Shared;

/// <summary>
/// What is kept about the player, and why. All that it says stands in its template. Nothing opens it; players see the site's pages.
/// </summary>
public sealed class PasonalInfoWindow : DialogBase
{
    public void OnClickCloseButton() => Close();
}
