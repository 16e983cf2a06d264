/*
 * Lists the pictures of packs, battle passes and draws, made from rows of the master data and the
 * names in Packs. Each method reads what it needs from its row and leaves the drawing to a
 * delegate, wrapped by RowPackages: Card for pictures under texture2d, Web for those that clients
 * fetch from the server.
 */
using System.Text.Json;

namespace Art;

/// <summary>What shops and draws show before anybody has paid.</summary>
internal static class ShopPackages
{
    /// <summary>
    /// For the reminders it only counts that a row has "at_home", whatever its value.
    /// </summary>
    public static IEnumerable<Package> All() =>
        [
            .. MasterRows
                .All("item_masters")
                .Where(row => (ItemKind)row.Number("kind") is ItemKind.Pack or ItemKind.SpecialPack)
                .Select(CardPack),
            .. Packs.Names.Select(name => RowPackages.Card("pack_icon/" + name, 160, 160, () => Packs.Icon(name))),
            .. MasterRows.All("battle_pass_masters").SelectMany(BattlePass),
            .. MasterRows.All("gacha_masters").SelectMany(Gacha),
            .. MasterRows.All("shop_item_masters", Folders.ServerRows).Where(row => row.TryGetProperty("at_home", out _)).Select(Reminder),
            RowPackages.Card("gacha_bg/gacha_result_bg_base_sr", 640, 360, SummonPictures.GreatNight),
        ];

    /// <summary>At home it leads to what a counter has only for a while.</summary>
    private static Package Reminder(JsonElement row)
    {
        // The shop row knows only the item's code, so the picture's name is fetched from the item
        // with that code. It must exist, or the listing stops.
        string picture = MasterRows.All("item_masters").First(item => item.Text("code") == row.Text("item_code")).Text("image_name");
        return RowPackages.Web($"shop/{row.Text("code")}_icon", 52, 52, () =>
            ShopPictures.Reminder(Group(ItemPictures.Draw(picture), 26, 25, 0.8))
        );
    }

    private static Package CardPack(JsonElement row)
    {
        // The pack's name follows from the item's: item_1 becomes card_pack_1, in the path and for
        // Packs.Cards alike.
        string name = row.Text("image_name").Replace("item", "card_pack");
        return RowPackages.Card("card_pack/" + name, 240, 360, () => Packs.Cards(name));
    }

    private static IEnumerable<Package> BattlePass(JsonElement row)
    {
        string code = row.Text("code");
        // Being limited shapes both diaries, the plain one and the paid one, each with its own
        // name.
        bool limited = (BattlePassKind)row.Number("kind") == BattlePassKind.Limited;
        yield return RowPackages.Card($"battle_pass/{code}_normal", 180, 150, () => Packs.Diary(row.Text("name"), false, limited));
        yield return RowPackages.Card($"battle_pass/{code}_payment", 180, 150, () => Packs.Diary(row.Text("premium_name"), true, limited));
    }

    /// <summary>The tab, the heading of the stamp card, and the title over each fighter who is recommended.</summary>
    private static IEnumerable<Package> Gacha(JsonElement row)
    {
        string code = row.Text("code");
        string name = row.Text("name");
        string[] items = [.. row.Texts("recommended_item_codes")];
        var people = items
            .Select(item => Fighters.All.FirstOrDefault(fighter => item.EndsWith("_0020_" + fighter.Image)))
            .OfType<Fighter>()
            .ToArray();
        // The draw's code stands twice, as folder and as start of the file: code a gives
        // gacha/a/a_banner.
        string Path(string file) => $"gacha/{code}/{code}_{file}";
        // The tab gets all recommended items, but people holds only those whose code ends with
        // _0020_ and a fighter's image, in the order of the row.
        yield return RowPackages.Web(Path("banner"), 216, 88, () => GachaPictures.Tab(name, people, items));
        // The reminder shows the first of the people, so a draw with limited hours needs at least
        // one.
        if (row.Number("limited_available_hours") > 0)
            yield return RowPackages.Web(Path("icon"), 52, 52, () => GachaPictures.Reminder(people[0]));
        if (row.Text("gacha_stamp_card_code") != "")
            yield return RowPackages.Web(Path("stamp_card_logo"), 240, 52, () => GachaPictures.StampCard(name));
        foreach (var who in people)
            yield return RowPackages.Web(Path(who.Code + "_title"), 420, 84, () => GachaPictures.Title(name, ""));
        // Only draws for items go on to a title with the description and a front picture.
        if ((GachaKind)row.Number("kind") != GachaKind.Items)
            yield break;
        yield return RowPackages.Web(Path("title"), 420, 84, () => GachaPictures.Title(name, row.Text("description")));
        yield return RowPackages.Card("gacha/" + row.Text("front_image_name"), 400, 360, GachaPictures.Lottery);
    }
}
