using System.Text.Json.Nodes;
using LocalServer.Requests;

namespace LocalServer.Stories;

/// <summary>The stories, each a file that clients play as it is.</summary>
public static class Library
{
    public static JsonObject Read(Call call, string code)
    {
        // A code is a name among these files and never a way to others.
        var file = Path.Combine(call.World.Settings.ContentFolder, "stories", code + ".json");
        if (!code.All(letter => char.IsAsciiLetterOrDigit(letter) || letter == '_') || !File.Exists(file))
            throw new Refusal("この物語は、まだ書かれていません。");
        return JsonNode.Parse(File.ReadAllBytes(file))!.AsObject();
    }
}
