using Newtonsoft.Json.Linq;

namespace BattleServer;

public sealed partial class Instance
{
    void handle_message(JObject command) => throw new NotImplementedException();
}
