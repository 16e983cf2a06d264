using System.Diagnostics;
using Newtonsoft.Json.Linq;
using Orvane.Core;

namespace Orvane.Tools;

/// <summary>
/// Two players without windows spend an evening on one server: they talk, see each other's rooms, and fight, one in the engine inside his game
/// and the other on the server. What happens is printed.
/// </summary>
public static class Evening
{
    private const string host = "ナギサ";
    private const string guest = "トオル";

    private const string quest = "code_quest_main_0101_40";
    private const string raidQuest = "code_quest_raid_0001";
    private const string raid = "20002";

    /// <summary>Starts the server, plays the one, and starts the other as a program of his own.</summary>
    public static void Play()
    {
        using var folder = PlayerFolder.Passing();
        ServerProcess.StartBeside(folder, "advanced");
        while (ServerProcess.Current!.Address is null)
            Thread.Sleep(10);
        string address = ServerProcess.Current.Address;

        using var visitor = new Visitor(host, address);
        visitor.LogIn();
        using var other = Process.Start(Environment.ProcessPath!, ["--evening", address]);
        visitor.AwaitWordOf(guest);
        visitor.Say("こんばんは。部屋を開けておきます。");
        OpenRoom(visitor, "お茶が冷める前に");
        visitor.AwaitRoomOf(guest);
        visitor.Ask("matchings/quit", []);
        visitor.FightQuest(quest);
        other.WaitForExit();
    }

    public static void PlayGuest(string address)
    {
        using var visitor = new Visitor(guest, address);
        visitor.LogIn();
        visitor.Say("こんばんは。だれかいますか。");
        visitor.AwaitWordOf(host);
        visitor.AwaitRoomOf(host);
        int room = OpenRoom(visitor, "大口に、本を返してもらいます");
        visitor.Ask($"matchings/{room}/ghost_join", new JObject { ["matching_id"] = room });
        visitor.FightRaid(raid, raidQuest);
    }

    private static int OpenRoom(Visitor visitor, string comment)
    {
        var order = new JObject
        {
            ["code"] = raidQuest,
            ["unit_ids"] = new JArray(visitor.Party),
            ["comment"] = comment,
        };
        int room = (int)visitor.Ask("matchings", order)["id"]!;
        visitor.Tell($"部屋を開きました：「{comment}」");
        return room;
    }
}
