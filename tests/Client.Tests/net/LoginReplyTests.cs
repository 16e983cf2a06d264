using Engine;
using LocalServer;
using Orvane.VO;

namespace Client.Tests.net;

/// <summary>What the server writes is what the client's records read.</summary>
public class LoginReplyTests
{
    [Fact]
    public async Task The_login_fits_the_clients_records()
    {
        var folder = Directory.CreateTempSubdirectory("library").FullName;
        await using (
            var server = await GameServer.Start(
                new ServerSettings
                {
                    DataFolder = folder,
                    Player = ReadyPlayer.Advanced,
                    Time = new ManualTime(),
                }
            )
        )
        {
            using var http = new HttpClient(new SocketsHttpHandler { UseProxy = false });
            var form = new FormUrlEncodedContent([new("uuid", "device"), new("register", "True")]);
            var reply = await http.PostAsync(server.Address + "/api/users/login", form);
            var problems = new List<string>();
            var login = RecordBinder.Read<LoginResultVO>(await reply.Content.ReadAsByteArrayAsync(), problems);
            Assert.Empty(problems);
            Assert.Equal(24, login.units.Count);
            Assert.Equal(4, Assert.Single(login.player.all_parties).party_units.Count);
            Assert.Equal(3, login.units[0].active_abilities.Count);
            Assert.NotEmpty(login.player.player_ch);
        }
        Directory.Delete(folder, recursive: true);
    }
}
