using Microsoft.AspNetCore.Http;

namespace LocalServer.Requests;

/// <summary>
/// Any page in a browser on this machine can call the server's port. A browser names where the page came from, and a page that was lured
/// here by a name of its own names that as the host: both are refused. The server's own pages may.
/// </summary>
public static class Guard
{
    public static bool Admits(HttpRequest request) =>
        request.Host.Host is "127.0.0.1" or "localhost"
        && (request.Headers.Origin.Count == 0 || request.Headers.Origin == "http://" + request.Host.Value);
}
