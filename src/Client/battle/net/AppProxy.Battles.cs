using Orvane.Proxy;

namespace Orvane.Core;

public sealed partial class AppProxy
{
    public readonly BattleProxy battleProxy = new();

    /// <summary>Sends the commands of every battle.</summary>
    public RealtimeBattleProxy realtimeBattleProxy => field ??= fayeProxy.CreateRealtimeBattleProxy();
}
