/*
 * Checks how the enemies of a world boss keep their hit points and which of them is fought now.
 * Live rows set on Core are matched to the master rows by code. After that, UpdateHp on a master
 * enemy and TakeOver on a live row both change what currentHp gives, and the time of the strike
 * decides whether late news still counts.
 */
using Orvane.VO;

namespace Client.Tests.data.contests;

public class WorldBossTests
{
    /// <summary>
    /// The enemies are listed out of level order, so a lookup that took the first row would return
    /// e3. The second boss has no enemies at all.
    /// </summary>
    private const string Masters = """
        {
          "world_boss_masters": [{ "code": "b" }, { "code": "nobody" }],
          "world_boss_enemy_masters": [
            { "code": "e3", "world_boss_code": "b", "level": 3, "enemy_group_code": "g" },
            { "code": "e1", "world_boss_code": "b", "level": 1, "enemy_group_code": "g" },
            { "code": "e2", "world_boss_code": "b", "level": 2, "enemy_group_code": "g" }
          ],
          "enemy_group_masters": [{ "code": "g", "enemy_unit_codes": ["dragon", "snail"] }],
          "enemy_unit_masters": [{ "code": "dragon", "max_hp": 9000 }, { "code": "snail", "max_hp": 10 }]
        }
        """;

    /// <summary>
    /// The lowest level with hit points left is chosen: with e1 at 0 the choice passes to e2. In
    /// the last row e3 is told 0 too, but as the strongest it is still the one to fight.
    /// </summary>
    [Theory]
    [InlineData(100, 500, 9000, "e1")]
    [InlineData(0, 500, 9000, "e2")]
    [InlineData(0, 0, 0, "e3")]
    public void The_weakest_enemy_that_stands_is_fought(int first, int second, int third, string current)
    {
        using var world = new TestWorld(masters: Masters);
        world.Core.worldBossEnemyVOs = [Live("e1", first), Live("e2", second), Live("e3", third)];

        Assert.Equal(current, world.Masters.world_boss_masters[0].GetCurrentBossEnemyMaster?.code);
        Assert.Null(world.Masters.world_boss_masters[1].GetCurrentBossEnemyMaster);
    }

    [Theory]
    [InlineData("e1", 0, 0)]
    [InlineData("e3", 0, 9000)]
    [InlineData("e3", -5, 9000)]
    [InlineData("e3", 1, 1)]
    public void Only_the_strongest_stands_up_again(string code, int told, int hp)
    {
        using var world = new TestWorld(masters: Masters);
        var enemy = world.Masters.WorldBossEnemyMasterDic[code];
        enemy.UpdateHp(told);
        // No live row is set yet, so there is nothing to update and currentHp stays 0 even when 1
        // was told.
        Assert.Equal(0, enemy.currentHp);

        var live = Live(code, told);
        world.Core.worldBossEnemyVOs = [live];
        // At 0 or below, e3 goes back to 9000, the max_hp of the dragon alone and not the group's
        // sum of 9010. e1 stays at 0. The live row must show the same number as the master.
        Assert.Equal((hp, hp), (enemy.currentHp, live.hp));

        enemy.UpdateHp(500);
        enemy.UpdateHp(told);
        Assert.Equal((hp, hp), (enemy.currentHp, live.hp));
    }

    [Fact]
    public void An_answer_that_was_long_on_its_way_undoes_no_later_news()
    {
        using var world = new TestWorld(masters: Masters);
        world.Core.worldBossEnemyVOs = [Live("e1", 900)];
        var enemy = world.Masters.WorldBossEnemyMasterDic["e1"];
        enemy.UpdateHp(400, struckAt: 20);
        var late = Live("e1", 600);
        late.struck_at = 10;
        late.TakeOver();
        // The late row was struck at 10, before the 20 already known, so 400 stands. Struck at 30
        // it wins, although 600 is higher: time decides, not the lower number.
        Assert.Equal(400, enemy.currentHp);

        late.struck_at = 30;
        late.TakeOver();
        Assert.Equal(600, enemy.currentHp);
    }

    private static WorldBossEnemyVO Live(string code, int hp) => new() { world_boss_enemy_code = code, hp = hp };
}
