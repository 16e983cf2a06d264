/*
 * Checks what a unit's master row tells about it: which skills it learns, which campaigns favour
 * it, how it sorts, and where its pictures and portraits are found. Many answers join other tables
 * by the unit's code, and some also depend on the owned unit or on the world's clock. Tests
 * therefore set up the world, and an owned unit where one matters, before they read the property.
 * Missing rows lead to fallbacks, which the tests cover beside the normal cases.
 */
using System.Numerics;
using Orvane.VO;
using static Orvane.VO.UnitMasterVO;

namespace Client.Tests.data.units;

public class UnitMasterTests
{
    /// <summary>
    /// In these rows each list that is not empty is held against the kind "01". A skill for "ann"
    /// or for "u" is refused, although the unit has that name group and that code, while "01" in
    /// the unit list lets it learn.
    /// </summary>
    [Theory]
    [InlineData("", "", "", true)]
    [InlineData("01", "", "", true)]
    [InlineData("02", "ann", "u", false)]
    [InlineData("", "ann", "01", false)]
    [InlineData("", "", "u", false)]
    [InlineData("", "", "01", true)]
    public void Learns_skills_made_for_its_kind(string kind, string character, string unit, bool able)
    {
        // Empty text becomes an empty list, which sets no limit, instead of a list holding one
        // empty code.
        static List<string> Only(string code) => code == "" ? [] : [code];
        var skill = new ActiveAbilityMasterVO
        {
            equipment_type = Only(kind),
            equipment_name_group = Only(character),
            equipment_unit_code = Only(unit),
        };

        Assert.Equal(
            able,
            new UnitMasterVO
            {
                code = "u",
                name_group = "ann",
                kind = "01",
            }.AbleToLearnSkill(skill)
        );
    }

    /// <summary>
    /// The two campaigns treat their limits differently. A drop bonus still counts at the exact
    /// second of its end. A special attack counts only strictly between its times, so it is off at
    /// both noons and on one second after the first. The row for v runs throughout and must not
    /// count for u.
    /// </summary>
    [Theory]
    [InlineData("2026/04/01 11:59:59", true, false)]
    [InlineData("2026/04/01 12:00:00", true, false)]
    [InlineData("2026/04/01 12:00:01", true, true)]
    [InlineData("2026/04/02 12:00:00", true, false)]
    [InlineData("2026/04/02 12:00:01", false, false)]
    public void Campaigns_run_between_their_times(string now, bool drops, bool attacks)
    {
        using var world = new TestWorld(
            now,
            """
            {
              "unit_masters": [{ "code": "u", "drop_bonus_code": "more" }],
              "drop_bonus_masters": [{ "code": "more", "beginning_at": "2026/04/01", "end_at": "2026/04/02 12:00" }],
              "sp_attack_masters": [
                { "sp_attack_from": "u", "beginning_at": "2026/04/01 12:00", "end_at": "2026/04/02 12:00" },
                { "sp_attack_from": "v", "beginning_at": "2026/01/01", "end_at": "2027/01/01" }
              ]
            }
            """
        );
        var unit = world.Masters.UnitMasterDic["u"];

        Assert.Equal(drops, unit.dropBonusMaster is not null);
        Assert.Equal(attacks, unit.isCurrentSpecialBonus);
    }

    [Fact]
    public void A_campaign_favours_a_unit_where_its_enemy_or_its_item_is()
    {
        using var world = new TestWorld(
            masters: """
            {
              "unit_masters": [{ "code": "for item" }, { "code": "for enemy" }, { "code": "for group" }, { "code": "for others" }],
              "sp_attack_masters": [
                { "sp_attack_from": "for item", "sp_attack_item": "jam", "beginning_at": "2026/04/01", "end_at": "2026/04/02" },
                { "sp_attack_from": "for enemy", "sp_attack_enemy": "moth", "beginning_at": "2026/04/01", "end_at": "2026/04/02" },
                { "sp_attack_from": "for group", "sp_attack_enemy": "moths", "beginning_at": "2026/04/01", "end_at": "2026/04/02" },
                { "sp_attack_from": "for others", "sp_attack_item": "jam", "beginning_at": "2026/04/02", "end_at": "2026/04/03" }
              ],
              "enemy_unit_masters": [{ "code": "moth" }],
              "enemy_group_masters": [{ "code": "moths", "enemy_unit_codes": ["moth"] }],
              "quest_masters": [{ "code": "q", "kind": 2, "target_codes": ["moths"], "drop_item_masters": [{ "item_code": "jam" }] }],
              "tower_masters": [
                { "code": "t", "drop_items": [{ "item_code": "jam" }], "floors": [{ "code": "f", "steps": [{ "code": "s", "kind": 1, "kind_codes": ["moths"] }] }] }
              ]
            }
            """
        );
        // The two kinds of place name their enemies differently. A quest's group is opened into
        // its units, so moth matches and moths does not. A tower step's codes are compared as they
        // stand, so only moths matches. The item jam counts in both, and the last campaign has not
        // begun yet.
        var quest = world.Masters.QuestMasterDic["q"];
        var tower = new TowerVO { tower_code = "t", current_step_code = "s" };

        Assert.Equal(["for item", "for enemy"], Favoured(unit => unit.isHaveSpecialBonus(quest)));
        Assert.Equal(["for item", "for group"], Favoured(unit => unit.isHaveSpecialBonus(tower)));
        // The cast picks the overload for events, since a bare null would not say which one is
        // meant. Without an event no unit is favoured.
        Assert.Empty(Favoured(unit => unit.isHaveSpecialBonus((EventMasterVO?)null)));

        IEnumerable<string> Favoured(Predicate<UnitMasterVO> test) => world.Masters.unit_masters.FindAll(test).Select(unit => unit.code);
    }

    [Fact]
    public void The_last_grade_row_is_the_top_grade()
    {
        using var world = new TestWorld(
            masters: """
            {
              "unit_masters": [{ "code": "u", "unit_grade_attribute_group_code": "g" }],
              "unit_grade_attribute_masters": [
                { "group_code": "g", "level": 1 }, { "group_code": "g", "level": 5 }, { "group_code": "h", "level": 9 }, { "group_code": "g", "level": 4 }
              ]
            }
            """
        );

        // The last row of the group in table order counts, not the highest level: 4 follows 5
        // here. The 9 belongs to another group.
        Assert.Equal(4, world.Masters.UnitMasterDic["u"].limitGrade);
    }

    /// <summary>
    /// Rarities 3 and 4 change places in the sort order, and 6, beyond the known ones, sorts as 0.
    /// Only 1 and 2 cannot be set as supporters.
    /// </summary>
    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(1, 1, false)]
    [InlineData(2, 2, false)]
    [InlineData(3, 4, true)]
    [InlineData(4, 3, true)]
    [InlineData(5, 5, true)]
    [InlineData(6, 0, true)]
    public void Rarities_sort_in_their_own_order(int rarity, int place, bool supports)
    {
        var unit = new UnitMasterVO { rarity = rarity };

        Assert.Equal((place, supports), (unit.rarityForSort, unit.AbleToSetSupport));
    }

    /// <summary>
    /// Breaks show only from grade 5 on: grade 4 with two breaks keeps _00. The suffix does not
    /// equal the count, as two breaks give _03 and four give _07. Grade 0 stands for a unit that is
    /// not owned.
    /// </summary>
    [Theory]
    [InlineData(0, 0, "_00", "_00")]
    [InlineData(4, 2, "_00", "_00")]
    [InlineData(5, 0, "_00", "_00")]
    [InlineData(5, 2, "_03", "_03")]
    [InlineData(30, 4, "_07", "_07")]
    public void Pictures_follow_the_owned_units_burst_breaks(int grade, int breaks, string portrait, string cutIn)
    {
        using var world = new TestWorld(masters: """{ "unit_masters": [{ "code": "code_unit_0123" }] }""");
        if (grade > 0)
            world.Own($$"""{ "unit_code": "code_unit_0123", "grade": {{grade}}, "break_num": {{breaks}} }""");
        var unit = world.Masters.UnitMasterDic["code_unit_0123"];

        Assert.Equal($"gameobject/face_scene/unit_pic_0123{portrait}/unit_pic_0123{portrait}", unit.face_scene_image_path);
        Assert.Equal("texture2d/xb_cutin_chara/unit_CB_0123" + cutIn, unit.xb_cutin_card_path);
        // This path leaves the breaks aside and ends in _00 for each row above.
        Assert.Equal("gameobject/face_scene/unit_pic_0123_00/unit_pic_0123_00", unit.face_scene_image_path_none_torn);
        // The picture named here is shown whatever the owned unit has reached, even when it is not
        // owned. The 9999 name with option 1 leads back to the path of the current breaks.
        Assert.Equal("gameobject/face_scene/unit_pic_0123_07/unit_pic_0123_07", unit.SpecificFaceSceneImagePath("unit_pic_0123_07", 0));
        Assert.Equal(unit.face_scene_image_path, unit.SpecificFaceSceneImagePath("unit_pic_9999_00", 1));
        Assert.EndsWith("0123_07", unit.SpecificCutInCardPath("unit_pic_0123_07", 0));
        Assert.Equal(unit.xb_cutin_card_path, unit.SpecificCutInCardPath("unit_pic_9999_00", 1));
        Assert.Equal("gameobject/char_chip/unit_SD_0123_01/unit_SD_0123_01_Control", unit.GetMetamorphosisChipPath);
        Assert.Equal("gameobject/battle_scene/unit_BT_0123_00/unit_BT_0123_00_Control", unit.battle_face_path);
        Assert.Equal("texture2d/face_icon/unit_face_0123", unit.face_icon_path);
    }

    /// <summary>
    /// The other list goes before the usual one when it has names. The number of breaks picks the
    /// name, counted from 0, but a single name serves for three breaks too. A unit that is not
    /// owned, marked by -1, still gets the first.
    /// </summary>
    [Theory]
    [InlineData("", "", -1, "")]
    [InlineData("day", "", -1, "day")]
    [InlineData("day", "", 3, "day")]
    [InlineData("day, dusk, night", "", 0, "day")]
    [InlineData("day, dusk, night", "", 2, "night")]
    [InlineData("day, dusk", "rain, snow", 0, "rain")]
    [InlineData("day, dusk", "rain, snow", 1, "snow")]
    public void Home_backgrounds_follow_them_too(string usual, string other, int breaks, string shown)
    {
        using var world = new TestWorld();
        if (breaks >= 0)
            world.Own($$"""{ "unit_code": "u", "break_num": {{breaks}} }""");
        // Without RemoveEmptyEntries, empty text would give one empty name instead of an empty
        // list.
        static List<string> Names(string names) => [.. names.Split(", ", StringSplitOptions.RemoveEmptyEntries)];
        var unit = new UnitMasterVO
        {
            code = "u",
            unit_bgs = Names(usual),
            unit_another_home_bgs = Names(other),
        };

        // With no name the path is empty, not the bare folder.
        Assert.Equal(shown == "" ? "" : "gameobject/home_bg/" + shown, unit.GetHomeBGPath);
    }

    /// <summary>
    /// STORY falls back to the STATUS row. GACHA_EFFECT uses kind 4 without an option and kind 5
    /// with one, where an unknown option takes the first row of that kind. Torn portraits read only
    /// the rows of unit_kind 2, which here has no row for GACHA or for STATUS, so the offset is 0.
    /// </summary>
    [Theory]
    [InlineData(offseKind.BATTLE, false, 0, 1)]
    [InlineData(offseKind.STATUS, false, 0, 2)]
    [InlineData(offseKind.STORY, false, 0, 2)] // No row of its own.
    [InlineData(offseKind.GACHA_EFFECT, false, 0, 4)]
    [InlineData(offseKind.GACHA_EFFECT, false, 8, 58)]
    [InlineData(offseKind.GACHA_EFFECT, false, 9, 57)] // No such variant.
    [InlineData(offseKind.BATTLE, true, 0, 11)]
    [InlineData(offseKind.GACHA, true, 0, 0)]
    public void Portraits_stand_where_their_screen_wants_them(offseKind kind, bool torn, int option, int x)
    {
        using var world = new TestWorld(
            masters: """
            {
              "unit_masters": [{ "code": "u" }],
              "unit_offset_masters": [
                { "code": "1", "unit_code": "v", "unit_kind": 1, "kind": 1, "offset_x": 99 },
                { "code": "2", "unit_code": "u", "unit_kind": 1, "kind": 1, "offset_x": 1, "scale_x": 0.5, "face_offset_x": 3, "body_scale_x": 4 },
                { "code": "3", "unit_code": "u", "unit_kind": 1, "kind": 2, "offset_x": 2 },
                { "code": "4", "unit_code": "u", "unit_kind": 1, "kind": 4, "offset_x": 4 },
                { "code": "5", "unit_code": "u", "unit_kind": 1, "kind": 5, "kind_option": 7, "offset_x": 57 },
                { "code": "6", "unit_code": "u", "unit_kind": 1, "kind": 5, "kind_option": 8, "offset_x": 58 },
                { "code": "7", "unit_code": "u", "unit_kind": 2, "kind": 1, "offset_x": 11 }
              ]
            }
            """
        );
        world.Own("""{ "unit_code": "u", "grade": 5 }""");
        var unit = world.Masters.UnitMasterDic["u"];

        Assert.Equal(x, unit.GetPosOffset(kind, torn, option).X);
        // These three checks read the untorn battle row whatever the theory row says. Numbers
        // missing from the row become 0, except the depth of a tap area's scale, which is 1.
        Assert.Equal(new Vector3(0.5f, 0, 0), unit.GetScaleOffset(offseKind.BATTLE, false, 0));
        Assert.Equal(new Vector3(3, 0, 0), unit.GetPosTapAreaOffset("face", offseKind.BATTLE, false, 0));
        Assert.Equal(new Vector3(4, 0, 1), unit.GetScaleTapAreaOffset("body", offseKind.BATTLE, false, 0));
    }

    [Fact]
    public void A_portrait_without_a_place_stays_where_it_is()
    {
        using var world = new TestWorld();
        var lines = new List<string>();
        // The trace must be listening before the two calls, as each of them reports its missing
        // row once.
        using var trace = new Trace(lines);
        var unit = new UnitMasterVO { code = "u" };
        Assert.Equal(Vector3.Zero, unit.GetPosOffset(offseKind.STORY, false, 0));
        // A missing scale gives one and not zero, since zero would shrink the tap area to nothing.
        Assert.Equal(Vector3.One, unit.GetScaleTapAreaOffset("face", offseKind.STORY, false, 0));
        Assert.Equal(["!!! offset がありません !!!u", "!!! TapArea offset がありません !!!u"], lines);
    }
}
