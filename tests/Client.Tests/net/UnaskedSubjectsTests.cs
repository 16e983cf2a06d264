/*
 * Calls the proxies for bingo and costumes directly, with no screen between, and checks what the
 * local server's answers become in the client. The constructor logs in before each test, and each
 * request is played until its callback has come.
 */
using LocalServer.Items;
using Orvane.Core;

namespace Client.Tests.net;

/// <summary>What no screen asks for yet is answered in the form that the client reads.</summary>
public class UnaskedSubjectsTests : OnlineTest
{
    public UnaskedSubjectsTests()
    {
        LogInAndWait();
    }

    [Fact]
    public void Nobody_has_a_bingo_card()
    {
        // Null means no answer yet and -1 an announced card, so 0 proves at once that the answer
        // came, that it was empty and that nothing was announced.
        int? cards = null;
        App.proxy.bingoProxy.LoadBingos((all, gifts, isAnnounced) => cards = isAnnounced ? -1 : all.Count + gifts.Count);
        PlayUntil(() => cards is not null);
        Assert.Equal(0, cards);
    }

    [Fact]
    public void A_fighter_wears_only_the_costumes_that_his_player_has()
    {
        const int ownCostume = 2;
        var unit = App.core.unitVOs[0];
        // Costume 2 is asked for once this item is there; costume 1 gets none and is refused.
        OnServer(records => Inventory.Put(records, App.core.playerVO.id, "code_item_1303_0002", 1, Server.World.Now));

        // Each wait looks at how the text ends, so the next request starts only after the one
        // before has been answered.
        string story = "";
        App.proxy.avatarProxy.SetAvatar(unit.id, ownCostume, () => story += $"wears {unit.avatar_id}, ");
        PlayUntil(() => story.EndsWith("2, ", StringComparison.Ordinal));
        App.proxy.avatarProxy.SetAvatar(unit.id, 1, () => story += "wears another's, ", _ => story += "is refused, ");
        PlayUntil(() => story.EndsWith("refused, ", StringComparison.Ordinal));
        App.proxy.avatarProxy.ResetAvatar(unit.id, () => story += $"wears {unit.avatar_id}");
        PlayUntil(() => story.EndsWith('0'));

        Assert.Equal("wears 2, is refused, wears 0", story);
    }
}
