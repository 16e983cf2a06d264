namespace Faye;

/// <summary>What this client tells a server of itself.</summary>
public static class Config
{
    public const string BAYEUX_VERSION = "1.0";

    /// <summary>As JSON.</summary>
    public const string MANDATORY_CONNECTION_TYPES = "[\"websocket\"]";
}
