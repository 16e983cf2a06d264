namespace Orvane.SceneController;

/// <summary>Fades a scene in when it enters and out when it quits. In real time, since a battle may have ended with the game's time stopped.</summary>
public sealed class SceneTransition(SceneControllerBase controller)
{
    public const float DURATION = 0.2f;

    public void Enter(bool blackin)
    {
        controller.CallOnBeforeEnter(blackin);
        controller.Node.Opacity = 0;
        Fade(1, controller.CallOnEnterComplete);
    }

    public void Quit()
    {
        controller.CallOnBeforeQuit();
        Fade(0, controller.CallOnQuitComplete);
    }

    /// <summary>What the end of the fade that runs now leads to.</summary>
    public void SetOnCompleteHandler(Action handler) => onComplete = handler;

    /// <summary>The fade goes on, and nothing follows it.</summary>
    public void DisposeOnCompleteHandler() => onComplete = static () => { };

    public void OnComplete() => onComplete();

    public void Dispose() => fade?.Stop();

    private Action onComplete = static () => { };
    private Tween? fade;

    private void Fade(float opacity, Action ended)
    {
        fade?.Stop();
        SetOnCompleteHandler(ended);
        fade = Tween.Opacity(controller.Node, opacity, DURATION).InRealTime().Then(OnComplete).Start();
    }
}
