/*
 * Presents the outcome of a finished camp: its name and scenery, a success effect with a delayed
 * sound, and the findings, which play the rest. Initialize fills everything in and Show starts it,
 * in that order. When the findings are done they call Return, which hands control back to whoever
 * opened the result.
 */
using Orvane.Core;
using Orvane.Sound;
using Orvane.VO;

namespace Scenes.Garden.TrainingCamp;

/// <summary>Shows who has come back from a training camp, and with what. The player has all of it already.</summary>
public sealed class TrainingCampResult : Component
{
    /// <param name="returnMapCallBack">Runs once, at the end.</param>
    public void Initialize(
        TrainingCampPartyVO trainingCampPartyVO,
        List<ItemVO> rewardItemVOs,
        bool isGreatSuccess,
        Action? returnMapCallBack
    )
    {
        // The back key does the same as a tap; OnDestroyed takes this handler away again.
        App.SetAndroidBackAction(OnClick);
        (this.returnMapCallBack, this.isGreatSuccess) = (returnMapCallBack, isGreatSuccess);
        _trainingCampName.Text = trainingCampPartyVO.TargetMaster!.name;
        _place.Place = Stage.Assets.Scenery("places/" + trainingCampPartyVO.TargetMaster!.scenery);
        // Both effects start hidden; ShowSuccessEffect turns on the one that fits.
        _successEffect.Active = _greatSuccessEffect.Active = false;
        _findings.Initialize(TrainingCampRunningDialog.UnitsOf(trainingCampPartyVO), rewardItemVOs, isGreatSuccess, Return);
    }

    public void Show(bool autoClose)
    {
        Node.Active = true;
        ShowSuccessEffect();
        _findings.autoClose = autoClose;
        _findings.Begin();
        isShown = true;
    }

    /// <summary>A tap or the back key: hurries what is shown, and leads on when it has been seen.</summary>
    public void OnClick()
    {
        // The back key is already bound in Initialize, so a press may come before Show has begun
        // the findings.
        if (!isShown)
            return;
        // Once the player taps, the findings no longer close by themselves.
        _findings.autoClose = false;
        _findings.Tap();
    }

    protected override void OnDestroyed() => App.DropAndroidBackAction(OnClick);

    private const float secondsBeforeSE = 0.71f;

    private static readonly SEData successSEData = new();
    private static readonly SEData greatSuccessSEData = new();

    [Bound]
    private Label _trainingCampName = null!;

    [Bound]
    private Scenery _place = null!;

    [Bound]
    private Node _successEffect = null!,
        _greatSuccessEffect = null!;

    [Bound]
    private TrainingCampFindings _findings = null!;

    private Action? returnMapCallBack;
    private bool isGreatSuccess;
    private bool isShown;

    private void ShowSuccessEffect()
    {
        (isGreatSuccess ? _greatSuccessEffect : _successEffect).Active = true;
        StartRoutine(PlaySECoroutine());
    }

    private IEnumerator<Wait> PlaySECoroutine()
    {
        yield return Wait.Seconds(secondsBeforeSE);
        SoundManager.Instance.PlaySE(isGreatSuccess ? greatSuccessSEData : successSEData);
    }

    private void Return()
    {
        // The callback is cleared before it is called, so a second Return, even from within it,
        // does nothing.
        var leave = returnMapCallBack;
        returnMapCallBack = null;
        leave?.Invoke();
    }
}
