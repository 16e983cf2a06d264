/*
 * Checks guild roles, the guardians that defend a guild, news and hunts, and the times of
 * guardians and alliances. Several results depend on the logged-in player: the role is found by
 * the player's id, the slots for hit points by rank, and the choice of an alliance by the last
 * login. So these tests log in before they read anything. Guardians supplies a full set of units,
 * to which each test adds the slots for hit points that it needs. The last test holds the alliance
 * missions of the samples to their periods and raids.
 */
using Orvane.Core;
using Orvane.VO;

namespace Client.Tests.data;

public class GuildTests
{
    [Theory]
    [InlineData(1, true, true, true)]
    [InlineData(2, false, true, true)]
    [InlineData(3, false, false, true)]
    [InlineData(0, false, false, false)]
    public void The_owner_is_an_admin_too(int role, bool owner, bool admin, bool member)
    {
        using var world = new TestWorld();
        world.LogIn();
        var guild = new GuildVO();
        // Role 0 stands for a player who is not in the guild: no member row is added at all.
        if (role != 0)
            guild.guild_member_vos.Add(
                new GuildMemberVO
                {
                    player_vo = new PlayerVOBase { id = TestPlayer.Id },
                    role = role,
                }
            );

        Assert.Equal((owner, admin, member), (guild.am_i_owner, guild.am_i_admin, guild.is_my_guild));
    }

    /// <summary>
    /// The steps lie at the ranks themselves: 9 still has 2 slots and 10 has 3, 39 has 5 and 40 has
    /// 6. Beyond that the number stays at 6, even at rank 120.
    /// </summary>
    [Theory]
    [InlineData(9, 2)]
    [InlineData(10, 3)]
    [InlineData(39, 5)]
    [InlineData(40, 6)]
    [InlineData(120, 6)]
    public void Slots_for_hit_points_open_with_the_rank(int rank, int slots)
    {
        using var world = new TestWorld();
        world.LogIn(rank);

        Assert.Equal(slots, GuardianBaseVO.EnableHpUnitsNum);
    }

    /// <summary>
    /// At rank 25 a zero in the third place counts as empty, but one in the fifth does not, as that
    /// slot is not open yet. A list that is merely shorter than the open slots has no empty unit: a
    /// zero is needed.
    /// </summary>
    [Theory]
    [InlineData(true, 5, 7, 0, 9)]
    [InlineData(false, 5, 7, 8, 9, 0)]
    [InlineData(false, 5, 7)]
    public void Only_slots_that_the_player_could_fill_count_as_empty(bool empty, params int[] hitPoints)
    {
        using var world = new TestWorld();
        world.LogIn(rank: 25);
        var guardians = Guardians(hitPoints);

        Assert.Equal(empty, guardians.HaveEmptyUnit);

        // A zero in a slot other than those for hit points counts whatever the rank.
        guardians.attr21_resistance_unit_id = 0;
        Assert.True(guardians.HaveEmptyUnit);
    }

    [Fact]
    public void Four_guardians_walk_in_the_garden_in_their_order()
    {
        using var world = new TestWorld();
        world.LogIn();
        // Ids 1 to 12 must be owned, since the guardians hold ids and the garden needs the units
        // behind them.
        for (var id = 1; id <= 12; id++)
            world.Own($$"""{ "id": {{id}} }""");
        // A fixed seed makes the choice of four among the twelve units repeatable.
        App.Chance = new Random(1);

        var few = new GuardianBaseVO { hp_unit_ids = [3, 0, 1, 2] };
        var many = Guardians(11, 12);

        // The zero is skipped and the rest keep their order in the list.
        Assert.Equal([3, 1, 2], few.gardenUnitVOs.Select(unit => unit.id));
        var walking = many.gardenUnitVOs.Select(unit => unit.id).ToList();
        Assert.Equal(4, walking.Count);
        // Units for hit points, 11 and 12, share the key 0 and must come first; the others follow
        // by id, which is the order of their slots. The sort is stable, so the order between 11
        // and 12 is not tested.
        Assert.Equal(walking.OrderBy(id => id > 10 ? 0 : id), walking);
        // The choice is made once and kept. A new draw at each read would let the walking units
        // change between two reads.
        Assert.Same(many.gardenUnitVOs, many.gardenUnitVOs);
    }

    [Fact]
    public void A_copy_of_the_guardians_has_slots_of_its_own()
    {
        var guardians = Guardians(11);

        guardians.Clone().hp_unit_ids.Add(12);

        Assert.Equal([11], guardians.hp_unit_ids);
    }

    /// <summary>
    /// Ages are cut, not rounded: 29 hours are one day, and 3:59 is 3 hours. A message from the
    /// future, 30 seconds ahead, shows 0 seconds instead of a negative age.
    /// </summary>
    [Theory]
    [InlineData("1.05:00:00", "1日前")]
    [InlineData("03:59:00", "3時間前")]
    [InlineData("00:59:59", "59分前")]
    [InlineData("00:00:59", "59秒前")]
    [InlineData("00:00:00.5", "0秒前")]
    [InlineData("-00:00:30", "0秒前")]
    public void News_tells_its_age_in_the_largest_unit(string age, string text)
    {
        var now = new DateTime(2026, 4, 1);

        Assert.Equal(text, new HuntingMessageVO { published_at = now - TimeSpan.Parse(age) }.GetWhenPublished(now));
    }

    /// <summary>
    /// Status 1 shows the required supplies beside the enemy's full hit points and barrier, status
    /// 2 the supplies alone, and status 3 zeros. The enemy is found from the hunt through its group
    /// to the first unit there.
    /// </summary>
    [Theory]
    [InlineData(1, 100, 9000, 50)]
    [InlineData(2, 100, 0, 0)]
    [InlineData(3, 0, 0, 0)]
    public void A_finished_phase_shows_full_numbers(int status, int supplies, int hp, int barrier)
    {
        using var world = new TestWorld(
            masters: """
            {
              "hunting_masters": [{ "code": "h", "enemy_group_code": "g", "required_item_num": 100 }],
              "enemy_group_masters": [{ "code": "g", "enemy_unit_codes": ["whale"] }],
              "enemy_unit_masters": [{ "code": "whale", "max_hp": 9000, "attribute_barrier_hp": 50 }]
            }
            """
        );

        var hunting = HuntingVO.CreateFinishedHuntingVO("h", status, [new HuntingMessageVO { content = "x" }]);

        Assert.Equal((supplies, hp, barrier, 1), (hunting.item_num, hunting.enemy_hp, hunting.enemy_barrier_hp, hunting.messages.Count));
    }

    /// <summary>
    /// Empty or unreadable text gives DateTime.MinValue, which lies before any present time, so
    /// such an attack counts as expired.
    /// </summary>
    [Theory]
    [InlineData("2026/04/02 12:00", "2026/04/02 12:00")]
    [InlineData("", "0001/01/01")]
    [InlineData("soon", "0001/01/01")]
    public void An_attack_without_a_readable_end_is_over(string text, string end) =>
        Assert.Equal(DateTime.Parse(end), new GuardianVO { expired_at = text }.expired_at_as_date_time);

    [Theory]
    [InlineData("2026/04/01 04:00", "2026/04/03 04:00", "2026/04/03 04:00", true)]
    [InlineData("2026/04/01 04:00", "2026/04/03 04:00", "2026/04/03 04:00:01", false)]
    [InlineData("?", "2026/04/03 04:00", "2020/01/01", true)]
    [InlineData("", "", "2026/04/02", false)]
    public void Alliances_are_chosen_by_the_time_of_the_last_login(string from, string to, string login, bool able)
    {
        // The clock stands years after the windows, so a result of true can come only from the
        // last login. The end is inclusive, and an unreadable beginning leaves the start open, but
        // two empty times allow no choice.
        using var world = new TestWorld("2030/01/01");
        world.LogIn().last_login_at = login;

        Assert.Equal(able, new ClanBattleMasterVO { select_beginning_at = from, select_end_at = to }.isAbleSelect);
    }

    /// <summary>
    /// Fills the ten other slots with ids 1 to 10, so that an empty slot can come only from the
    /// list passed in or from a later change.
    /// </summary>
    private static GuardianBaseVO Guardians(params int[] hitPoints) =>
        new()
        {
            offense_unit_id = 1,
            defense_unit_id = 2,
            magic_offense_unit_id = 3,
            magic_defense_unit_id = 4,
            attr1_resistance_unit_id = 5,
            attr10_resistance_unit_id = 6,
            attr11_resistance_unit_id = 7,
            attr12_resistance_unit_id = 8,
            attr20_resistance_unit_id = 9,
            attr21_resistance_unit_id = 10,
            hp_unit_ids = [.. hitPoints],
        };

    /// <summary>A mission belongs to the period that it begins and ends with, and leads to the raid of the creature that it names.</summary>
    [Fact]
    public void The_samples_give_each_period_of_the_alliances_a_tab_and_lead_to_their_raid()
    {
        using var world = TestWorld.WithSamples();
        var masters = world.Masters;
        Assert.Distinct(masters.clan_period_masters.Select(period => period.tab_group_code));

        var missions = masters.achievement_masters.FindAll(row => row.category == (int)AchievementMasterVO.CATEGORY.CLAN);
        // Several missions share a period, hence Distinct on their side. The periods are not
        // reduced, so two with the same times would fail, as would a period without missions or a
        // mission that fits none. Tuples sort by beginning, then end.
        Assert.Equal(
            masters.clan_period_masters.Select(period => (period.beginningAt, period.endAt)).Order(),
            missions.Select(mission => (mission.beginningAt, mission.endAt)).Distinct().Order()
        );
        // For missions about raid enemies, kind_code names a group of creatures, and some raid
        // must have an enemy of that group, or the mission would lead nowhere.
        foreach (
            var mission in missions.Where(row =>
                row.kind is AchievementMasterVO.KIND_CLAN_RAID_ENEMY or AchievementMasterVO.KIND_CLAN_RAID_ENEMY_COUNT
            )
        )
            Assert.Contains(masters.raid_masters, raid => raid.enemyUnitMaster.name_group == mission.kind_code);
    }
}
