using System.Net;
using System.Security.Cryptography;
using System.Text;
using LocalServer.Tests;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Client.Tests.net;

/// <summary>Answers everything with what the test has prepared, and notes how it was asked: for requests that the local server does not know yet.</summary>
internal sealed class ScriptedServer : IDisposable
{
    public ScriptedServer()
    {
        Address = $"http://localhost:{port.Number}";
        listener.Prefixes.Add(Address + "/");
        listener.Start();
        _ = Serve();
    }

    public string Address { get; }

    public string Reply { get; set; } = "{}";

    /// <summary>Replies are encrypted for clients with this version of the assets.</summary>
    public string? AssetsVersion { get; set; }

    /// <summary>So many of the next requests are refused.</summary>
    public int Refusals { get; set; }

    public List<string> AllAsked { get; } = [];

    /// <summary>"POST /api/titles/set_title.json {"title_code":"a"}", without what every request carries.</summary>
    public string? Asked { get; private set; }

    public void Dispose()
    {
        listener.Close();
        port.Dispose();
    }

    private static readonly string[] common = ["client_id", "authenticity_token"];

    private readonly HeldPort port = new();
    private readonly HttpListener listener = new();

    private async Task Serve()
    {
        while (listener.IsListening)
        {
            HttpListenerContext context;
            try
            {
                context = await listener.GetContextAsync();
            }
            catch (Exception ended) when (ended is HttpListenerException or ObjectDisposedException)
            {
                return;
            }
            using var body = new StreamReader(context.Request.InputStream);
            string text = Plain(await body.ReadToEndAsync());
            Asked = $"{context.Request.HttpMethod} {Uri.UnescapeDataString(context.Request.RawUrl!)} {text}".TrimEnd();
            lock (AllAsked)
                AllAsked.Add(Asked);
            context.Response.Headers["App-Status"] = Refusals-- > 0 ? "1" : "0";
            byte[] reply = Encoding.UTF8.GetBytes(Reply);
            if (AssetsVersion is not null)
            {
                context.Response.Headers["App-CDATA-Length"] = $"{reply.Length}";
                reply = Encrypt(reply, AssetsVersion);
            }
            context.Response.Close(reply, willBlock: false);
        }
    }

    /// <summary>Key and vector are sixteen digits each of the version's hash, from places that only client and server know.</summary>
    private static byte[] Encrypt(byte[] text, string version)
    {
        string digest = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(version)));
        using var aes = Aes.Create();
        aes.Key = Encoding.ASCII.GetBytes(digest[7..23]);
        return aes.EncryptCbc(text, Encoding.ASCII.GetBytes(digest[38..54]));
    }

    private static string Plain(string body)
    {
        if (!body.StartsWith('{'))
            return string.Join('&', body.Split('&').Where(field => !common.Contains(field.Split('=')[0])));
        var json = JObject.Parse(body);
        foreach (string key in common)
            json.Remove(key);
        return json.ToString(Formatting.None);
    }
}
