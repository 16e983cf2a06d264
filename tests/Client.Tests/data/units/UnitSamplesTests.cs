/*
 * Runs each unit of the sample masters through its whole growth and checks that its numbers stay
 * plausible. A unit is built at level 1 and grade 1, measured, then raised to its last level,
 * grade and soul rank and measured again. The first failing unit ends the loop, which is why the
 * messages carry its name.
 */
using Orvane.VO;

namespace Client.Tests.data.units;

public class UnitSamplesTests
{
    [Fact]
    public void Every_fighter_grows_from_its_first_day_to_its_last()
    {
        using var world = TestWorld.WithSamples();
        world.LogIn(rank: 999);
        foreach (var master in world.Masters.unit_masters)
        {
            var unit = new UnitVO
            {
                id = 1,
                player_id = TestPlayer.Id,
                unit_code = master.code,
                job_level = 1,
                grade = 1,
                active_abilities = master.initial_active_ability_codes.ConvertAll(code => new ActiveAbilityVO
                {
                    active_ability_code = code,
                    position = 1,
                }),
            };
            var newcomer = unit.power;
            unit.BuildEffects();
            Assert.True(newcomer > 0 && unit.effect_paths.Count > 0 && unit.specialAbilitieVOs.Count > 0, master.name);

            unit.job_level = unit.max_level;
            unit.grade = unit.limitGrade;
            unit.enhancement_code = world.Masters.enhancement_masters.Last(row => row.unit_code == master.code).code;
            // The first read of power is kept, so the reset has to follow all three changes;
            // without it the old power would be compared with itself.
            unit.ResetStatusVO();
            Assert.True(unit.power > newcomer * 2, $"{master.name}: {newcomer}, then {unit.power}");
            Assert.InRange(unit.statusVO.agility, 1, 299);
            Assert.Equal(master.burst_break_count, unit.currentMaxBreakLevel);
            Assert.Null(unit.nextEnhancementMaster);
        }
    }
}
