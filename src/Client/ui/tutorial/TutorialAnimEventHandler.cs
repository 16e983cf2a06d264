namespace Orvane.Core.Tutorial;

/// <summary>On a lesson's picture: lets its clips tell that one of them is over. None does yet.</summary>
public sealed class TutorialAnimEventHandler : Component
{
    /// <param name="callbackFinish">Gets the clip's name, and what has happened to it.</param>
    public void Initialize(Action<string, string> callbackFinish) => this.callbackFinish = callbackFinish;

    /// <summary>Called by a clip.</summary>
    public void OnFinshEvent(string animName) => callbackFinish?.Invoke(animName, "finish");

    private Action<string, string>? callbackFinish;
}
