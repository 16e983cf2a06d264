using Orvane.Core;
using Scenes.Shared;

namespace Orvane.SceneController;

/// <summary>Asks what the player thinks of the game: now, later, or never again.</summary>
public sealed class ReviewAlertDialog : DialogBase
{
    /// <summary>Only an answer closes it.</summary>
    public override Action onClickModal => static () => { };

    private void OnClickReview()
    {
        Settle();
        Browser.Open(RateBoxManager.Instance.rateUrl);
    }

    private void OnClickLater()
    {
        RateBoxManager.Instance.Postpone();
        Close();
    }

    private void OnClickNever() => Settle();

    private void OnClickContact()
    {
        Settle();
        Browser.Open(PublisherPages.ContactAddress(PublisherPages.ContactFrom.Review));
    }

    private void Settle()
    {
        RateData.Instance.viewRateWindow = false;
        RateData.Instance.Save();
        Close();
    }
}
