/*
 * Holds the text fields of the templates against the limits that the server's routes and the
 * game's rules declare, so that a changed constant fails here until the template follows. One test
 * creates each template and reads the field's limit; the other searches the template's file for
 * the number shown to the player.
 */
using Engine;
using LocalServer.Chat;
using LocalServer.Guilds;
using LocalServer.Parties;
using LocalServer.Players;
using Orvane.Core;
using Rules.Protocol;

namespace Client.Tests.ui.widgets;

/// <summary>Nobody writes more than the server takes, or less.</summary>
public class TextLengthTests : GameTest
{
    /// <summary>
    /// Each row names a template below templates/, the node of its field and the server's constant.
    /// </summary>
    [Theory]
    [InlineData("dialogs/NameChangeDialog", "InputField", PlayerRoutes.LongestName)]
    [InlineData("chat/ChatWindow", "Input", ChatRoutes.LongestMessage)]
    [InlineData("guild/CreateGuildScreen", "InputField", GuildRoutes.LongestName)]
    [InlineData("guild/GuildScreen", "MessageInput", GuildRoutes.LongestMessage)]
    [InlineData("party/dialogs/PresetNameChangeDialog", "Name", PresetRoutes.LongestName)]
    public void A_field_takes_as_much_as_the_server(string template, string field, int longest)
    {
        // Hidden nodes are searched as well, since a field may lie in a part that is not open at
        // first.
        var written = Stage.Assets.Template("templates/" + template).Create().Find(field, hiddenToo: true)!;
        Assert.Equal(longest, written.Get<TextField>()!.Limit);
    }

    /// <summary>
    /// These are compared as plain text: a limit of 10 needs "10文字" written in the file.
    /// </summary>
    [Theory]
    [InlineData("dialogs/NameChangeDialog", PlayerRoutes.LongestName)]
    [InlineData("guild/CreateGuildScreen", GuildRoutes.LongestName)]
    [InlineData("party/dialogs/PresetNameChangeDialog", PresetRoutes.LongestName)]
    [InlineData("raid/InputCommentDialog", GameLimits.RaidComment)]
    [InlineData("raid/RaidPassChangeDialog", GameLimits.LongestRaidPhrase)]
    [InlineData("raid/RaidTicketDialog", GameLimits.LongestRaidPhrase)]
    public void The_words_beside_a_field_tell_it(string template, int longest) =>
        Assert.Contains($"{longest}文字", File.ReadAllText(Path.Combine(ContentFolders.Content, "templates", template + ".txt")));
}
