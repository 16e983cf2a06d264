/*
 * Gives the player the item of a festival title on the server, dated now or one round of days ago,
 * and checks whether the title screen offers it.
 */
using Client.Tests.net;
using LocalServer.Items;
using Orvane.Core;
using Orvane.SceneController;
using Rules.Formulas;
using Scenes.Home;
using Scenes.Shared;

namespace Client.Tests.profile;

public class TitleListTests : OnlineTest
{
    /// <summary>It is taken back when the festival is over, and the next one does not bring it again.</summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(RelativeTime.RoundDays, false)]
    public void The_festivals_title_is_offered_as_long_as_it_is_his(int daysAgo, bool isOffered)
    {
        LogInAndWait();
        int player = App.core.playerVO.id;
        OnServer(records => Inventory.Put(records, player, "code_item_1100_0004", 1, Server.World.Now.AddDays(-daysAgo)));
        // The record was changed behind the client's back, so a second login fetches what he has
        // now.
        LogInAndWait();
        var screen = Dialogs.New<TitleSelectScreen>();
        screen.Initialize(static () => { }, static _ => { }, static () => { });
        Assert.Equal(
            isOffered,
            screen.Node.GetBelow<TitleListScrollView>()!.tableData.Exists(static row => row.titleMasterVO?.code == "code_title_0004")
        );
    }
}
