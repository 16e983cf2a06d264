/*
 * Checks which effect, sound and transformation assets a fighter needs loaded for its skills.
 * BuildEffects starts from the fighter's skills, follows next_active_ability_code to later ones,
 * and fills the path lists and flags that the tests read afterwards. Names that occur twice are
 * listed once. Units and enemies start from different sets of skills but share the table below.
 */
using Orvane.VO;

namespace Client.Tests.data.units;

public class UnitEffectsTests
{
    private const string Masters = """
        {
          "unit_masters": [{ "code": "u", "initial_special_ability_codes": ["special"] }],
          "enemy_unit_masters": [{ "code": "e", "active_ability_codes": ["plain", "silent"], "first_action_ability_code": "flips" }],
          "active_ability_masters": [
            { "code": "plain", "effect": "cut", "se": "swish", "next_active_ability_code": "after" },
            { "code": "after", "effect": "cut", "se": "clang", "another_effect": "glow", "another_effect_flip": true },
            { "code": "flips", "effect": "burn", "effect_flip": true, "se": "swish" },
            { "code": "silent", "transform_bgm": "hymn", "is_transform_live2d": true },
            { "code": "special", "effect": "dawn", "se": "bell", "transform_bgm": "march", "transform_se": "roar", "is_transform_sd": true }
          ]
        }
        """;

    [Fact]
    public void A_unit_needs_the_effects_of_its_set_and_special_skills()
    {
        using var world = new TestWorld(masters: Masters);
        world.LogIn();
        // Only plain has a position and is therefore set; flips is owned but not set, so no burn
        // effect appears below. The special skill comes from the unit master.
        var unit = world.Own(
            """{ "id": 7, "unit_code": "u", "active_abilities": [{ "active_ability_code": "flips" }, { "active_ability_code": "plain", "position": 1 }] }"""
        );

        unit.BuildEffects();

        // Other effects follow the main ones, so glow comes after dawn. Its flip flag adds the
        // mirrored path and keeps the plain one. The cut of the follow-up skill is already listed.
        Assert.Equal(
            [
                "gameobject/ec/cut/cut_control",
                "gameobject/ec/dawn/dawn_control",
                "gameobject/ec/glow/glow_control",
                "gameobject/ec/glow_r/glow_control_r",
            ],
            unit.effect_paths
        );
        // The other effect has no sound of its own in the table; its path is made from its name,
        // as se_glow.
        Assert.Equal(["gameobject/se/swish", "gameobject/se/bell", "gameobject/se/clang", "gameobject/se/se_glow"], unit.effect_se_paths);
        Assert.Equal(["gameobject/se/roar"], unit._metamorphosisSePaths);
        Assert.Equal(["march"], unit._metamorphosisBgmNames);
        Assert.Empty(unit._metamorphosisBgPaths);
        Assert.True(unit._hasMetamorphosisSD);
        Assert.False(unit._hasMetamorphosisLive2D);
    }

    [Fact]
    public void An_enemy_needs_those_of_its_first_action_too()
    {
        using var world = new TestWorld(masters: Masters);
        var enemy = new EnemyUnitVO { code = "e" };

        enemy.BuildEffects();

        // Index 0 is the cut of plain and index 1 the unmirrored burn of the first action. silent
        // adds no path, having no effect.
        Assert.Equal("gameobject/ec/burn_r/burn_control_r", enemy.effect_paths[2]);
        Assert.Equal(["gameobject/se/swish", "gameobject/se/clang", "gameobject/se/se_glow"], enemy.effect_se_paths);
        // silent does carry is_transform_live2d, but for an enemy the flag stays false.
        Assert.False(enemy._hasMetamorphosisLive2D);
    }
}
