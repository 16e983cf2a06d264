using Newtonsoft.Json.Linq;

namespace Orvane.Core;

/// <summary>The server has answered without a word. Most read it as a reply that names nothing.</summary>
public sealed class EmptyReply : JObject;
