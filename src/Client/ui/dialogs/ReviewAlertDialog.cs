using Orvane.Core;
using Scenes.Shared;

namespace Orvane.SceneController;

/// <summary>What follows the answers of a player who is not to be asked again.</summary>
/// <param name="Positive">He wants to say what he thinks.</param>
/// <param name="Negative">He never will.</param>
/// <param name="Neutral">He would rather write to the publisher.</param>
public sealed record ReviewAlert(Action? Positive, Action? Negative = null, Action? Neutral = null);

/// <summary>Asks what the player thinks of the game: now, later, or never again.</summary>
public sealed class ReviewAlertDialog : DialogBase
{
    /// <summary>Only an answer closes it.</summary>
    public override Action onClickModal => static () => { };

    /// <param name="action">Runs when the player wants to be asked later.</param>
    public void SetOnDismiss(Action action) => onDismiss = action;

    public void Show(ReviewAlert alert)
    {
        this.alert = alert;
        DialogManager.Open(this, cannotCloseByModal: true);
    }

    /// <summary>Not now: he will be asked again.</summary>
    public void Dismiss()
    {
        RateBoxManager.Instance.Postpone();
        Close();
        onDismiss?.Invoke();
    }

    /// <summary>Nothing that happens meanwhile changes the question.</summary>
    public void HandleEvent(string name, string value) { }

    public void OnClickReview() => Settle(alert?.Positive);

    public void OnClickLater() => Dismiss();

    public void OnClickNever() => Settle(alert?.Negative);

    public void OnClickContact()
    {
        Settle(alert?.Neutral);
        PublisherPages.OpenContactForm(PublisherPages.ContactFrom.Review);
    }

    private Action? onDismiss;
    private ReviewAlert? alert;

    private void Settle(Action? answer)
    {
        RateData.Instance.viewRateWindow = false;
        RateData.Instance.Save();
        answer?.Invoke();
        Close();
    }
}
