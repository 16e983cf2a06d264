using Engine;

/// <summary>On the string with the photographs: its animation tells here that all of them hang.</summary>
public sealed class CrossBurstStateAinme : Component
{
    /// <summary>What follows then.</summary>
    public Action? PlayCutIn
    {
        set => playCutIn = value;
    }

    private Action? playCutIn;

    private void FC() => playCutIn?.Invoke();
}
