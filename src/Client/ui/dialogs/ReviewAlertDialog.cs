using Orvane.Core;

namespace Orvane.SceneController;

/// <summary>Asks for a review in the store. Every answer but "later" is the last one.</summary>
public sealed class ReviewAlertDialog : DialogBase
{
    /// <summary>Opens the store's page of the game.</summary>
    public Action? Review { get; set; }

    /// <summary>Runs when the player wants to be asked again.</summary>
    public Action? OnDismiss { get; set; }

    /// <summary>A tap beside the dialog is no answer.</summary>
    public override Action onClickModal => static () => { };

    public void OnClickLater()
    {
        Close();
        OnDismiss?.Invoke();
    }

    public void OnClickReview()
    {
        AskNoMore();
        Review?.Invoke();
    }

    public void OnClickNever() => AskNoMore();

    public void OnClickContact()
    {
        AskNoMore();
        Browser.Open(PublisherPages.ContactAddress(isReview: true));
    }

    private void AskNoMore()
    {
        RateData.Instance.viewRateWindow = false;
        RateData.Instance.Save();
        Close();
    }
}
