namespace Orvane.Util;

/// <summary>Hands the calls of a clip on its object to whoever listens: <c>call OnMotionFinish(attack_f) @0.4</c>.</summary>
public sealed class EventRegister : Component
{
    public Action<string>? callback;

    public void OnMotionFinish(string label) => callback?.Invoke(label);
}
