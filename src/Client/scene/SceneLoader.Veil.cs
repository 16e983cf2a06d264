namespace Orvane.Core;

// The veil over everything while something is on its way.
public sealed partial class SceneLoader
{
    public bool httpConnectionModalIsActive => httpConnectionModal.Node.Active;

    /// <summary>Whether the veil lies over the way to the next scene. It goes when that scene enters, and no answer lifts it before.</summary>
    internal bool IsVeiledOnTheWay
    {
        get => field && IsSwitching;
        private set;
    }

    /// <summary>Covers the screen. The back key does nothing until the veil is taken away, whatever its kind.</summary>
    public void ShowHTTPConnectionModal(AppLoader.MODAL_TYPE modalType)
    {
        App.SetPossibleAndroidBackAction(false);
        switch (modalType)
        {
            case AppLoader.MODAL_TYPE.NORMAL:
                httpConnectionModal.Show(null, showLoadingIcon: true);
                break;
            case AppLoader.MODAL_TYPE.TIPS:
                httpConnectionModal.Show(App.core.tips.currentTips, showLoadingIcon: true);
                break;
            case AppLoader.MODAL_TYPE.CLEAR_IMAGE:
                httpConnectionModal.Show(null, showLoadingIcon: false);
                break;
            case AppLoader.MODAL_TYPE.NORMAL_BLACK:
                httpConnectionModal.Show(null, showLoadingIcon: true, isDark: true);
                break;
            case AppLoader.MODAL_TYPE.EVENT_TIPS:
                httpConnectionModal.Show(App.core.tips.currentEventTips, showLoadingIcon: true);
                break;
        }
    }

    /// <summary>Covers the screen until the answer has come, whoever else is done before: a second tap would pay again.</summary>
    internal void VeilUntilAnswered(AppLoader.MODAL_TYPE modalType)
    {
        awaitedAnswers++;
        ShowHTTPConnectionModal(modalType);
    }

    /// <summary>Whoever has asked may take the veil away now, unless others still wait.</summary>
    internal void HasAnswered() => awaitedAnswers--;

    /// <summary>What is still on its way comes to nothing.</summary>
    internal void ForgetAnswers() => awaitedAnswers = 0;

    /// <summary>While a request waits under the veil, it stays and goes with the last of them.</summary>
    /// <param name="wait">Stay a moment longer: another request may follow at once.</param>
    public void HideHTTPConnectionModal(bool wait = false)
    {
        IsVeiledOnTheWay = false;
        if (awaitedAnswers > 0)
            return;
        App.SetPossibleAndroidBackAction(true);
        httpConnectionModal.Hide(wait);
    }

    /// <summary>The next raid's room is open, or there will be none: the scene is the player's.</summary>
    public void EndReMatching()
    {
        _reMatching = false;
        HideHTTPConnectionModal();
    }

    private int awaitedAnswers;
}
