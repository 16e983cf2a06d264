using Newtonsoft.Json.Linq;

namespace Orvane.Proxy;

/// <summary>Players whom the player does not want to hear. Nothing opens it.</summary>
public sealed class BlockProxy : BaseProxy
{
    public void Block(int playerID, int reason, Action callback) =>
        loader.PostJSON("/api/blocks.json", new JObject { ["id"] = playerID, ["reason"] = reason }, _ => callback());
}
