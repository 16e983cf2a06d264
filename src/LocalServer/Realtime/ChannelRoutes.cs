using LocalServer.Requests;

namespace LocalServer.Realtime;

/// <summary>The live connections that a player can choose from: there is one, for the one program that plays here.</summary>
public static class ChannelRoutes
{
    public const string Name = "本館";

    private const int Only = 1;

    public static void Add(Routes routes)
    {
        routes.Read("battles/faye_channels", List);
        routes.Post("battles/change_faye_channel", Change);
    }

    private static object Change(Call call)
    {
        if (call.Values.Number("faye_channel_id") != Only)
            throw new Refusal("このチャンネルは、ありません。");
        return new
        {
            Id = Only,
            Status = 0,
            FayeChannels = List(call),
        };
    }

    private static object[] List(Call call) =>
        [
            new
            {
                Id = Only,
                Name,
                Active = true,
                Host = call.World.Address,
                FayeUrl = call.World.Address + "/faye",
                Status = 0,
            },
        ];
}
