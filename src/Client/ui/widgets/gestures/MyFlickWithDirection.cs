namespace Orvane.UI;

/// <summary>Tells true for a stroke to the left.</summary>
public sealed class MyFlickWithDirection : MyFlick
{
    [Bound]
    public UiEvent<bool> _onFlick { get; } = new();

    protected override void OnCreated() => SetMagnitude(magnitude);

    protected override void OnUpdate()
    {
        if (CheckFlick())
            _onFlick.Invoke(IsFlickToRight);
    }

    private const float magnitude = 2.5f;
}
