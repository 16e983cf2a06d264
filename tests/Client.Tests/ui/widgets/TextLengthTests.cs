using Engine;
using LocalServer.Chat;
using LocalServer.Guilds;
using LocalServer.Parties;
using LocalServer.Players;

namespace Client.Tests.ui.widgets;

/// <summary>Nobody writes more than the server takes, or less.</summary>
public class TextLengthTests : GameTest
{
    [Theory]
    [InlineData("dialogs/NameChangeDialog", "InputField", PlayerRoutes.LongestName)]
    [InlineData("chat/ChatWindow", "Input", ChatRoutes.LongestMessage)]
    [InlineData("guild/CreateGuildScreen", "InputField", GuildRoutes.LongestName)]
    [InlineData("guild/GuildScreen", "MessageInput", GuildRoutes.LongestMessage)]
    [InlineData("party/dialogs/PresetNameChangeDialog", "Name", PresetRoutes.LongestName)]
    public void A_field_takes_as_much_as_the_server(string template, string field, int longest)
    {
        var written = Stage.Assets.Template("templates/" + template).Create().Find(field, hiddenToo: true)!;
        Assert.Equal(longest, written.Get<TextField>()!.Limit);
    }
}
