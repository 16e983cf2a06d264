/*
 * Checks how the master store is filled and indexed. MasterVO is read from JSON, and Initialize
 * then builds dictionaries over its lists, fills the separate TitleBackGround singleton and picks
 * the special attacks running at that moment. A double or missing key in a checked list stops the
 * load with a MasterKeyException. Before any load, MasterVO.Instance still answers, with an empty
 * store.
 */
using Orvane.Core;
using Orvane.VO;

namespace Client.Tests.data;

public class MasterStoreTests
{
    [Fact]
    public void Every_lookup_finds_the_rows_of_its_list()
    {
        using var world = new TestWorld(
            masters: """
            {
              "item_masters": [{ "code": "a" }, { "code": "b" }],
              "stamp_masters": [{ "id": 9, "name": "wave" }],
              "weapon_level_masters": [{ "rarity": 2, "level": 1 }, { "rarity": 2, "level": 2, "required_quantity": 30 }],
              "weapon_attribute_masters": [{ "group_code": "g", "level": 1, "hp": 10 }, { "group_code": "g", "level": 1, "hp": 20 }],
              "title_back_ground_masters": [{ "code": "night" }]
            }
            """
        );

        Assert.Equal("b", world.Masters.ItemMasterDic["b"].code);
        // Stamps are looked up by name, not by id.
        Assert.Equal(9, world.Masters.StampMasterDic["wave"].id);
        // Two keys make two levels of dictionary: rarity first, then level.
        Assert.Equal(30, world.Masters.WeaponLevelMasterDic[2][2].required_quantity);
        // Unlike the lists with checked keys, this one accepts a repeated group and level, and the
        // first row wins: 10, not 20.
        Assert.Equal(10, world.Masters.WeaponAttributeMasterDic["g"][1].hp);
        Assert.Equal(["night"], TitleBackGround.Instance.titleBGs.Keys);
        // A list missing from the document gives an empty dictionary, not null.
        Assert.Empty(world.Masters.QuestMasterDic);
    }

    /// <summary>
    /// The index in the message counts from 0, so [1] is the second row. A key made of two fields
    /// is written with both values, as in "2, 1".
    /// </summary>
    [Theory]
    [InlineData("""{ "item_masters": [{ "code": "a" }, { "code": "a" }] }""", "item_masters[1]: the key a stands twice")]
    [InlineData("""{ "item_masters": [{ "name": "a" }] }""", "item_masters[0]: has no key")]
    [InlineData(
        """{ "weapon_level_masters": [{ "rarity": 2, "level": 1 }, { "rarity": 2, "level": 1 }] }""",
        "weapon_level_masters[1]: the key 2, 1 stands twice"
    )]
    public void A_bad_key_stops_the_load_and_names_its_row(string json, string message) =>
        Assert.Equal(message, Assert.Throws<MasterKeyException>(() => RecordBinder.Read<MasterVO>(json).Initialize()).Message);

    /// <summary>
    /// Titles are filled before the messages are indexed, so a failed load is not undone: "snow"
    /// stays in place after the exception. Moving that step behind the messages would break this.
    /// </summary>
    [Fact]
    public void A_bad_key_further_down_leaves_the_title_its_new_place()
    {
        using var world = new TestWorld();
        const string rows = """{ "title_back_ground_masters": [{ "code": "snow" }], "msg_masters": [{ "code": "a" }, { "code": "a" }] }""";
        Assert.Throws<MasterKeyException>(static () => RecordBinder.Read<MasterVO>(rows).Initialize());
        Assert.Equal(["snow"], TitleBackGround.Instance.titleBGs.Keys);
    }

    [Fact]
    public void Before_a_load_each_read_gives_another_empty_store()
    {
        // A fresh asset stands for the state before a load, so no TestWorld is opened here.
        MasterAsset.Instance = new MasterAsset();

        Assert.Empty(MasterVO.Instance.quest_masters);
        Assert.Empty(MasterVO.Instance.QuestMasterDic);
        // Because each read builds a new store, a change made to one is gone at the next read. The
        // asset that hands them out stays the same object.
        Assert.NotSame(MasterVO.Instance, MasterVO.Instance);
        Assert.Same(MasterAsset.Instance, MasterAsset.Instance);
    }

    /// <summary>
    /// Both limits are exclusive, and a missing or unreadable end keeps a row out, so one of five
    /// remains.
    /// </summary>
    [Fact]
    public void Special_attacks_are_those_running_at_the_load_without_their_ends()
    {
        using var world = new TestWorld(
            "2026/04/01 12:00",
            """
            {
              "sp_attack_masters": [
                { "code": "runs", "beginning_at": "2026/04/01 11:59", "end_at": "2026/04/01 12:01" },
                { "code": "begins now", "beginning_at": "2026/04/01 12:00", "end_at": "2026/04/02" },
                { "code": "ends now", "beginning_at": "2026/03/01", "end_at": "2026/04/01 12:00" },
                { "code": "no end", "beginning_at": "2026/03/01" },
                { "code": "unreadable", "beginning_at": "2026/03/01", "end_at": "tomorrow" }
              ]
            }
            """
        );
        Assert.Equal(["runs"], world.Masters.current_sp_attack_masters.Select(row => row.code));

        // One second later the row "begins now" is active by its own isActive, which follows the
        // clock, but the current list was fixed at the load and still holds one row.
        world.Pass(TimeSpan.FromSeconds(1));
        Assert.True(world.Masters.sp_attack_masters[1].isActive);
        Assert.Single(world.Masters.current_sp_attack_masters);
    }
}
