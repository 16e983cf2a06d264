/*
 * Checks what an item row derives from its kind: how many the player holds, how many can go to the
 * bazaar, where its icon lies, whether it still shows, and the text saying who may carry a key
 * ring. Counts come from the player and item list placed in the world's Core, and some kinds also
 * look up kind_code in the master rows. Those tests therefore fill the world before reading the
 * property.
 */
using Orvane.VO;

namespace Client.Tests.data;

public class ItemTests
{
    /// <summary>
    /// Avatars 1 and 2 share an appearance and 3 has its own. The garden objects cover each branch
    /// of the icon path.
    /// </summary>
    private const string Masters = """
        {
          "avatar_masters": [
            { "code": 1, "appearance_code": 7 }, { "code": 2, "appearance_code": 7 }, { "code": 3, "appearance_code": 8 }
          ],
          "garden_object_masters": [
            { "code": "fireplace", "kind": 1 }, { "code": "tree", "kind": 99, "category": 4 }, { "code": "floor", "category": 4 }, { "code": "wall", "category": 5 }
          ]
        }
        """;

    /// <summary>
    /// Kind 3 adds free and paid power, 100 + 50, while kind 10 counts the paid 50 alone. For kind
    /// 303 the kind_code is read as an avatar number; an avatar not owned, an unknown one and text
    /// that is no number all give 0. Kinds 1 and 2 fall to the item list, hence 15.
    /// </summary>
    [Theory]
    [InlineData(3, "", 150)]
    [InlineData(4, "", 11)]
    [InlineData(6, "", 12)]
    [InlineData(10, "", 50)]
    [InlineData(60, "", 13)]
    [InlineData(61, "", 14)]
    [InlineData(303, "1", 1)]
    [InlineData(303, "3", 0)]
    [InlineData(303, "9", 0)]
    [InlineData(303, "x", 0)]
    [InlineData(2, "", 15)]
    [InlineData(1, "sword", 15)]
    public void Every_kind_is_counted_where_it_is_kept(int kind, string kindCode, int count)
    {
        using var world = new TestWorld(masters: Masters);
        world.Core.items = [new ItemVO("it", 15)];
        // Each amount is different, so a count taken from the wrong field cannot pass by chance.
        world.Core.playerVO = RecordBinder.Read<PlayerVO>(
            """
            {
              "free_power": 100, "paid_power": 50, "ap": 11, "money": 12, "clan_point": 13, "clan_contribution_point": 14,
              "avatars": [{ "avatar_code": 2 }, { "avatar_code": 1 }]
            }
            """
        );

        var item = new ItemMasterVO
        {
            code = "it",
            kind = kind,
            kind_code = kindCode,
        };
        Assert.Equal(count, item.have_num);
    }

    /// <summary>
    /// Of five weapons two qualify: the others are a sword at level 2, a sword held by unit 3, and
    /// a bow.
    /// </summary>
    [Fact]
    public void Only_new_weapons_that_nobody_carries_can_be_sold()
    {
        using var world = new TestWorld();
        world.Core.playerVO = RecordBinder.Read<PlayerVO>(
            """
            {
              "weapons": [
                { "weapon_code": "sword", "level": 1 }, { "weapon_code": "sword", "level": 1 }, { "weapon_code": "sword", "level": 2 },
                { "weapon_code": "sword", "level": 1, "unit_id": 3 }, { "weapon_code": "bow", "level": 1 }
              ]
            }
            """
        );
        Assert.Equal(2, new ItemMasterVO { kind = 1, kind_code = "sword" }.have_num_in_bazaar);
    }

    /// <summary>
    /// The kind chooses the folder before kind_code matters: kind 4 ignores "fireplace". Within
    /// kind 7, the tree's own kind 99 outranks its category 4, which then becomes the suffix _004.
    /// Categories 4 and 5 otherwise lead to thumbnails, and a code without a row gets the plain
    /// object path.
    /// </summary>
    [Theory]
    [InlineData(1, "", "texture2d/weapon_icon/x")]
    [InlineData(7, "fireplace", "gameobject/garden_object/x")]
    [InlineData(7, "tree", "gameobject/garden_object/x_004")]
    [InlineData(7, "floor", "texture2d/garden_thumbnail/th_x")]
    [InlineData(7, "wall", "texture2d/garden_thumbnail/th_x")]
    [InlineData(7, "unknown", "gameobject/garden_object/x")]
    [InlineData(4, "fireplace", "texture2d/item_icon/x")]
    public void Icons_lie_where_their_kind_keeps_them(int kind, string kindCode, string path)
    {
        using var world = new TestWorld(masters: Masters);
        var item = new ItemMasterVO
        {
            kind = kind,
            kind_code = kindCode,
            image_name = "x",
        };
        Assert.Equal(path, item.asset_bundle_icon_path);
    }

    /// <summary>
    /// The end is inclusive, and an empty one never hides the item.
    /// </summary>
    [Theory]
    [InlineData("", true)]
    [InlineData("2026/04/01 12:00:00", true)]
    [InlineData("2026/04/01 11:59:59", false)]
    public void An_item_shows_to_its_last_moment(string expires, bool shows)
    {
        using var world = new TestWorld("2026/04/01 12:00");
        Assert.Equal(shows, new ItemMasterVO { expired_at = expires }.isView);
    }

    /// <summary>
    /// Requirements are tried in order: required_zirozeviv_code, then tribe, then attribute. With
    /// code 5 the tribe is not mentioned. An explicit tribe of 0 differs from a missing one, which
    /// reads "なし" when nothing else is required.
    /// </summary>
    [Theory]
    [InlineData("""{ "required_tribe_kind": 1, "required_attribute_kind": 20 }""", "刀系のみ")]
    [InlineData("""{ "required_attribute_kind": 20 }""", "光属性のみ")]
    [InlineData("""{ "required_tribe_kind": 0 }""", "無属性のみ")]
    [InlineData("""{ "required_zirozeviv_code": 5, "required_tribe_kind": 1 }""", "")]
    [InlineData("""{ "required_zirozeviv_code": 999 }""", "装備不可")]
    [InlineData("""{ "required_tribe_kind": 7 }""", "ERROR")]
    [InlineData("{}", "なし")]
    public void A_key_ring_tells_who_may_carry_it(string row, string text) =>
        Assert.Equal(text, RecordBinder.Read<KeyRingMasterVO>(row).equipmentRequired);
}
