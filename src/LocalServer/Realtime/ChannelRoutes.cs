using LocalServer.Players;
using LocalServer.Requests;

namespace LocalServer.Realtime;

/// <summary>The live connections that a player can choose from. Here they all lead to the same place: nobody is ever far from anybody.</summary>
public sealed class ChannelRoutes : Subject
{
    private static readonly string[] Names = ["第一閲覧室", "第二閲覧室", "第三閲覧室"];

    public override void Add(Routes routes)
    {
        routes.Read("battles/faye_channels", List);
        routes.Post("battles/change_faye_channel", Change);
    }

    public static string Url(World world) => world.Address + "/faye";

    /// <summary>Where the player is; whoever has none yet counts as in the first.</summary>
    public static string NameFor(Player? player) => Names[player?.FayeChannel ?? 0];

    private static object Change(Call call)
    {
        int channel = call.Values.Number("faye_channel_id") - 1;
        if (channel < 0 || channel >= Names.Length)
            throw new Refusal("このチャンネルは、ありません。");
        call.Player.FayeChannel = channel;
        return new
        {
            Id = channel + 1,
            Status = ChannelChange.Success,
            FayeChannels = List(call),
        };
    }

    private static IEnumerable<object> List(Call call) =>
        Names.Select(
            (name, channel) =>
                new
                {
                    Id = channel + 1,
                    Name = name,
                    Active = true,
                    Host = call.World.Address,
                    FayeUrl = Url(call.World),
                    Status = ChannelStatus.Comfortable,
                }
        );
}
