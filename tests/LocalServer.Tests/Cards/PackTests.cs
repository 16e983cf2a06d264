/*
 * Covers memory cards from the opening of packs to the album. Cards and pack items are handed out
 * inside the server through Act, while packs are opened by requests as a client sends them. The
 * tests then compare inventory, answers and the state after login. The last one needs no server
 * and reads only the master data.
 */
using LocalServer.Items;
using LocalServer.Rewards;
using Newtonsoft.Json.Linq;

namespace LocalServer.Tests.Cards;

public class PackTests
{
    private const string Special = "code_item_1142_0001";
    private const string InSpecial = "code_gacha_pack_0003";
    private const string Card = "code_item_1140_0002";
    private const string Coin = "code_item_0010_0001";

    [Fact]
    public async Task Packs_that_are_opened_twice_by_the_same_request_give_the_same_cards_once()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await test.Act(client, call => Rewarding.Give(call, Special, 3));
        // Counted after the gift, so it does not matter whether the player had some before.
        var before = await test.Act(client, call => Inventory.Count(call, Special));
        var body = new { gacha_code = InSpecial, count = 2 };

        var first = (await client.Ask("gachas/open_pack", body, request: "the same")).Expect();
        // The restart between the two requests shows that the first answer is remembered beyond
        // the running server's memory.
        await test.Restart();
        var again = (await client.Ask("gachas/open_pack", body, request: "the same")).Expect();

        Assert.Equal(first.ToString(), again.ToString());
        Assert.Equal([3, 3], new[] { "0", "1" }.Select(pack => first["each_result"]![pack]!.Count()));
        // Two packs cost two items. Had the repeated request been carried out anew, four would be
        // asked for.
        Assert.Equal(before - 2, await test.Act(client, call => Inventory.Count(call, Special)));
        await client.LogIn("device");
        // Each child of each_result is a property whose First is its list of item codes. Those are
        // turned into card codes through kind_code and counted, so a card drawn twice is expected
        // in the album with a count of 2.
        var drawn = first["each_result"]!
            .SelectMany(pack => pack.First!)
            .CountBy(code => Samples.Masters.Get("item_masters", (string)code!).Text("kind_code"))
            .ToDictionary();
        Assert.Equal(
            drawn,
            client.State["memorial_cards"]!.ToDictionary(card => (string)card["memorial_card_code"]!, card => (int)card["count"]!)
        );
        // Login tells the cards in two places, which must agree. The comparer looks at content, as
        // two separate JSON trees are not the same object.
        Assert.Equal(client.State["memorial_cards"], client.Player["memorial_cards"], JToken.EqualityComparer);
    }

    [Fact]
    public async Task A_card_has_five_copies_and_the_others_become_coins()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var coins = await test.Act(client, call => Inventory.Count(call, Coin));
        // As it was before there was an album.
        await test.Act(client, call => Inventory.Put(call.Records, call.Player.Id, Card, 2, call.Now));
        // Put only fills the inventory; after this login the two copies must show up as a card in
        // the album.
        await client.LogIn("device");
        Assert.Equal(2, (int)Assert.Single(client.State["memorial_cards"]!)["count"]!);
        await test.Act(client, call => Rewarding.Give(call, Card, 5));

        var card = Assert.Single(await client.List("memorial_cards"));
        Assert.Equal((5, "SR"), ((int)card["count"]!, (string?)card["rarity"]));
        Assert.NotNull((string?)card["created_at"]);
        // Two copies and five more make seven. Five are kept, and the two left over bring three
        // coins each, so six coins are added.
        Assert.Equal(coins + 2 * 3, await test.Act(client, call => Inventory.Count(call, Coin)));
        await client.Post("memorial_cards/favorite", new { code = card["memorial_card_code"], favorite = true });
        Assert.True((bool)(await client.List("memorial_cards"))[0]["favorited"]!);
    }

    /// <summary>
    /// The cases are one pack too many, none at all, and a valid count of something that is no
    /// pack.
    /// </summary>
    [Theory]
    [InlineData(InSpecial, 11)]
    [InlineData(InSpecial, 0)]
    [InlineData("code_gacha_0010_0001", 1)]
    public async Task Nobody_opens_more_than_ten_or_what_is_no_pack(string code, int count)
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // Twenty are enough even for eleven packs, so the refusal can not come from a lack of
        // items.
        await test.Act(client, call => Rewarding.Give(call, Special, 20));

        await client.Refused("gachas/open_pack", new { gacha_code = code, count });
    }

    /// <summary>
    /// Adds up what the grades of units give of each memory and keeps those that no gacha row
    /// holds. For these the sum must reach CardCopies, since there is no draw to bring the rest.
    /// </summary>
    [Fact]
    public void A_fighter_who_is_well_known_brings_all_copies_of_a_memory_that_no_pack_has()
    {
        var drawn = Samples.Masters.All("gacha_item_masters").Select(row => row.Text("item_code")).ToHashSet();
        var brought = Samples
            .Masters.All("unit_grade_attribute_masters")
            .SelectMany(row => row.Parts("reward_item_masters"))
            .Where(reward => Samples.Masters.Get("item_masters", reward.Text("item_code")).Number("kind") == Memory)
            .GroupBy(reward => reward.Text("item_code"), reward => reward.Number("amount"))
            .Where(copies => !drawn.Contains(copies.Key))
            .ToList();

        // Assert.All passes on an empty list, so this makes sure that there is something to check.
        Assert.NotEmpty(brought);
        Assert.All(brought, copies => Assert.True(copies.Sum() >= GameLimits.CardCopies, copies.Key));
    }

    private const int Memory = 140;
}
