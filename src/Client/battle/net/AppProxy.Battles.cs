using Orvane.Proxy;

namespace Orvane.Core;

public sealed partial class AppProxy
{
    public readonly BattleProxy battleProxy = new();

    /// <summary>Sends the commands of every battle.</summary>
    public RealtimeBattleProxy realtimeBattleProxy => _realtimeBattleProxy ??= fayeProxy.CreateRealtimeBattleProxy();

    private RealtimeBattleProxy? _realtimeBattleProxy;
}
