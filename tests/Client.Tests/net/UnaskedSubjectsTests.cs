using LocalServer;
using Orvane.Core;

namespace Client.Tests.net;

/// <summary>What no screen asks for yet is answered in the form that the client reads.</summary>
public class UnaskedSubjectsTests : OnlineTest
{
    [Fact]
    public void Nobody_has_a_bingo_card_or_a_costume()
    {
        bool isIn = false;
        LogIn(() => isIn = true);
        PlayUntil(() => isIn && IsFree);
        int? cards = null;
        App.proxy.bingoProxy.LoadBingos((all, gifts, isAnnounced) => cards = isAnnounced ? -1 : all.Count + gifts.Count);
        PlayUntil(() => cards is not null);
        Assert.Equal(0, cards);

        var unit = App.core.unitVOs[0];
        string before = Known();
        bool isBare = false;
        App.proxy.avatarProxy.ResetAvatar(unit.id, () => isBare = true);
        PlayUntil(() => isBare);
        Assert.Equal(before, Known());

        bool isRefused = false;
        App.proxy.avatarProxy.SetAvatar(unit.id, 1, () => Assert.Fail("He has put on what he does not have."), _ => isRefused = true);
        PlayUntil(() => isRefused);
        Assert.Equal(before, Known());
    }
}
