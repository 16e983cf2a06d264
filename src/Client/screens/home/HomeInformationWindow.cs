/*
 * Shows one notice's picture and, on closing, records it as seen if the tick is still set.
 * Initialize has to come first and leaves the node off; Show switches it on, loads the banner and
 * plays the opening animation. The close button or the Android back key plays the closing
 * animation, after which the node is destroyed and the caller's callback runs.
 */
using Orvane.Core;
using Orvane.UI;
using Orvane.VO;

namespace Scenes.Home;

/// <summary>A notice in a picture. Whoever leaves its tick where it is has seen it for good, or for today.</summary>
public sealed class HomeInformationWindow : Component
{
    public void Initialize(HomeInformationVO vo)
    {
        this.vo = vo;
        _checkbox.IsOn = check = true;
        _checkbox.Change.Add(OnClickCheckBox);
        Node.Active = false;
    }

    /// <param name="callback">Runs when the window has closed.</param>
    public void Show(Action callback)
    {
        this.callback = callback;
        Node.Active = true;
        StartRoutine(_wwwTexture.SetTexture(vo.bannerURL));
        _animator.Play("dialog_in");
    }

    /// <param name="isOn">The notice need not come again.</param>
    public void OnClickCheckBox(bool isOn) => check = isOn;

    public void OnClickCloseButton()
    {
        // A second tap or back key during the closing animation would otherwise start another
        // closing and run the callback twice.
        if (isClosing)
            return;
        isClosing = true;
        if (check)
            HomeInformation.Instance.Add(vo.id, vo.is_display_daily);
        StartRoutine(StartAnimation("dialog_out", Close));
    }

    /// <summary>
    /// The back key is taken when the node goes on, so a window still waiting for its turn does not
    /// hold it.
    /// </summary>
    protected override void OnEnabled() => App.SetAndroidBackAction(OnClickCloseButton);

    protected override void OnDisabled() => App.DropAndroidBackAction(OnClickCloseButton);

    [Bound]
    private WWWTexture _wwwTexture = null!;

    [Bound]
    private Toggle _checkbox = null!;

    [Bound]
    private Animator _animator = null!;

    private HomeInformationVO vo = null!;
    private Action? callback;
    private bool check;
    private bool isClosing;

    private IEnumerator<Wait> StartAnimation(string animeStateName, Action callback)
    {
        _animator.Play(animeStateName);
        yield return Wait.Seconds(_animator.Length);
        callback();
    }

    private void Close()
    {
        Node.Destroy();
        callback?.Invoke();
    }
}
