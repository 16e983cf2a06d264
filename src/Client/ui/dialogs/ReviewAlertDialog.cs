using Orvane.Core;
using Scenes.Shared;

namespace Orvane.SceneController;

/// <summary>Asks what the player thinks of the game: now, later, or never again.</summary>
public sealed class ReviewAlertDialog : DialogBase
{
    /// <summary>Only an answer closes it.</summary>
    public override Action onClickModal => static () => { };

    /// <param name="action">Runs when the player wants to be asked later.</param>
    public void SetOnDismiss(Action action) => onDismiss = action;

    /// <summary>Not now: he will be asked again.</summary>
    public void Dismiss()
    {
        RateBoxManager.Instance.Postpone();
        Close();
        onDismiss?.Invoke();
    }

    /// <summary>Nothing that happens meanwhile changes the question.</summary>
    public void HandleEvent(string name, string value) { }

    private Action? onDismiss;

    private void OnClickReview()
    {
        Settle();
        Browser.Open(RateBoxManager.Instance.rateUrl);
    }

    private void OnClickLater() => Dismiss();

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
