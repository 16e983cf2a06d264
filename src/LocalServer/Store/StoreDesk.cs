using System.Text.Json;
using System.Text.Json.Nodes;
using LocalServer.Accounts;
using LocalServer.Requests;

namespace LocalServer.Store;

/// <summary>
/// The PC store, as far as the game needs it. Its launcher, <c>./play --edition store</c>, leaves a note in the server's folder of whom it has
/// started, with the token that it gave him, and the next one is given here.
/// </summary>
public static class StoreDesk
{
    /// <summary>The launcher's note.</summary>
    public const string Note = "store-launch.json";

    /// <summary>One that has ended can't be renewed, and the game asks for the next only when something is bought: it outlives a long session.</summary>
    private static readonly TimeSpan TokenLife = TimeSpan.FromDays(7);

    /// <summary>Finds out whether the store knows who asks.</summary>
    public static StoreViewer Admit(Call call)
    {
        var name = call.Values.Text("viewer_id");
        var hash = Secrets.Hash(call.Values.Text("onetime_token"));
        TakeNote(call);
        return call.Records.Find<StoreViewer>(name) is { } viewer && viewer.TokenHash == hash && viewer.TokenEndsAt > call.Now
            ? viewer
            : throw new Refusal("お店の入館証が古くなりました。ゲームを起動しなおしてください。", AnswerStatus.NoUser);
    }

    public static string Renew(Call call, StoreViewer viewer)
    {
        var token = Secrets.New();
        Give(viewer, token, call.Now);
        return token;
    }

    private static void Give(StoreViewer viewer, string token, DateTime now)
    {
        viewer.TokenHash = Secrets.Hash(token);
        viewer.TokenEndsAt = now + TokenLife;
    }

    /// <summary>Reads the note once.</summary>
    private static void TakeNote(Call call)
    {
        var file = Path.Combine(call.World.Settings.DataFolder, Note);
        if (!File.Exists(file))
            return;
        try
        {
            var note = JsonNode.Parse(File.ReadAllBytes(file))!;
            var name = (string?)note["viewer_id"] ?? "";
            var viewer = call.Records.Find<StoreViewer>(name) ?? call.Records.Add(new StoreViewer { ViewerId = name });
            Give(viewer, (string?)note["onetime_token"] ?? "", call.Now);
        }
        catch (Exception problem) when (problem is JsonException or InvalidOperationException)
        {
            // The launcher was cut off while it wrote: without a token the player is asked to start the game again.
        }
        call.Afterwards(_ =>
        {
            File.Delete(file);
            return Task.CompletedTask;
        });
    }
}
