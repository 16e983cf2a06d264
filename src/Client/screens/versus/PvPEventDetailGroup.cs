/*
 * Shows one of three pages at a time; closing hides the whole node but leaves the chosen page
 * active beneath it.
 */
namespace Scenes.PvP;

/// <summary>The arena explained on three pages. Nothing opens it; players see its lesson.</summary>
public sealed class PvPEventDetailGroup : Component
{
    public void OnClickDebugOverviewButton() => Show(_overviewImage);

    public void OnClickDebugHowToPlayButton() => Show(_howToPlayImage);

    public void OnClickMainPrizeButton() => Show(_mainPrizeImage);

    public void OnClickCloseButton() => Node.Active = false;

    [Bound]
    private Node _overviewImage = null!,
        _howToPlayImage = null!,
        _mainPrizeImage = null!;

    private void Show(Node page)
    {
        // One pass turns the chosen page on and the others off, whichever was showing before.
        foreach (var each in new[] { _overviewImage, _howToPlayImage, _mainPrizeImage })
            each.Active = each == page;
    }
}
