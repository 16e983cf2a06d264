using Orvane.SceneController;
using R3;

namespace Orvane.Battle.UI;

/// <summary>All that a boss has taken so far, counting up.</summary>
public sealed class UpperBossTotalDamage : Component
{
    public void Watch(Observable<long> damage)
    {
        watched?.Dispose();
        watched = damage.Subscribe(total => _number.Value = total);
    }

    protected override void OnDestroyed() => watched?.Dispose();

    [Bound]
    private CountingNumber _number = null!;

    private IDisposable? watched;
}
