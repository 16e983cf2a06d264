/*
 * Saves two parties, then only the first with a fighter taken from the second, and reads both back
 * from the records. It shows that a save of the first party alone keeps the second, apart from the
 * fighter who moved.
 */
using LocalServer.Parties;

namespace LocalServer.Tests.Parties;

public class LayoutTests
{
    [Fact]
    public async Task Whoever_goes_with_the_first_party_leaves_those_behind_it()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var ids = client.State["units"]!.Select(static unit => (int)unit["id"]!).Take(7).ToArray();
        // Seven units and a 0 for the empty seat fill two parties of four.
        await Save([.. ids[..4], .. ids[4..], 0]);

        // The fifth unit takes the first one's seat. Nobody may stand in two parties, so the
        // second becomes 0, ids[5], ids[6], 0, and ids[0] is in neither.
        await Save([ids[4], .. ids[1..4]]);

        var parties = await test.Act(client, static call =>
            call.Records.Of<StoredParty>(call.Player.Id)
                .Where(static party => party.Kind == PartyKind.Main && party.Index < 2)
                .OrderBy(static party => party.Index)
                .Select(static party => party.UnitIds)
                .ToList()
        );
        Assert.Equal(
            [
                [ids[4], .. ids[1..4]],
                [0, ids[5], ids[6], 0],
            ],
            parties
        );

        // Sends one leader entry for each party: eight places make two, four make one.
        Task Save(int[] places) =>
            client.Post(
                "parties/set_parties",
                new
                {
                    kind = (int)PartyKind.Main,
                    groups = places,
                    leaders = Enumerable.Repeat(
                        new { leader_index = 0, selected_passive_ability_code = "" },
                        places.Length / Layout.Places
                    ),
                }
            );
    }
}
