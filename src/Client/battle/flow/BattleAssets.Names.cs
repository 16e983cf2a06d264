/*
 * Works out the package names that LoadAssetBundle fetches before a battle begins. GatherNames
 * walks the battle's record and passes what it finds to a Names collector, which drops empty names
 * and repeats, so the steps may overlap freely. The player's side goes through AddFighter with
 * full unit data. A duel's rival goes through AddRival, which starts from ids and codes and looks
 * the rest up in the master tables. For special skills, both sides also take in the skills that
 * can follow them.
 */
using Orvane.Core.AssetBundle;
using Orvane.StaticValue;
using Orvane.VO;

namespace Orvane.Battle;

// What a battle needs, worked out from its record: who fights, with which skills, and where.
public sealed partial class BattleAssets
{
    /// <summary>
    /// Added to the list whoever fights and wherever.
    /// </summary>
    private static readonly string[] always =
    [
        AssetBundlePaths.effect_chip_path + "battle_effect_0000_11_0/battle_effect_0000_11_0_Control",
        AssetBundlePaths.effect_chip_path + "battle_effect_0000_06_0/battle_effect_0000_06_0_Control",
        AssetBundlePaths.effect_delay_damage_path,
        AssetBundlePaths.se_path + "se_battle_effect_0000_62_0",
        AssetBundlePaths.effect_chip_path + "battle_effect_0000_42_5/battle_effect_0000_42_5_Control",
        AssetBundlePaths.effect_chip_path + "battle_effect_0000_43_5/battle_effect_0000_43_5_Control",
        AssetBundlePaths.effect_instant_death_path,
    ];

    private static List<string> GatherNames(BattleVO battle)
    {
        var names = new Names();
        if (battle.IsDuel)
            battle.pvpRivalVO?.party_units.ForEach(names.AddRival);
        foreach (var enemy in battle.enemy_unitVOs)
            names.Add([enemy.chip_path, .. enemy.effect_paths, .. enemy.effect_se_paths]);
        names.Add(battle.bgPathes);
        foreach (var party in battle.battle_partyVOs)
        foreach (var unit in party.unitVOs)
            names.AddFighter(unit, party, battle);
        names.Add(always);
        // Takes the icon of each buff in the master table that has an image, not just those the
        // fighters' skills could cause.
        names.Add(
            MasterVO
                .Instance.buff_masters.Where(static row => !string.IsNullOrEmpty(row.image_name))
                .Select(static row => row.icon_image_path)
        );
        return names.All;
    }

    /// <summary>Each name once, in the order in which it first comes up.</summary>
    private sealed class Names
    {
        public List<string> All { get; } = [];

        public void Add(IEnumerable<string?> names)
        {
            // HashSet.Add returns false for a name it already holds, so "a", null, "b", "a" leaves
            // "a", "b" in All.
            foreach (string? name in names)
                if (!string.IsNullOrEmpty(name) && known.Add(name))
                    All.Add(name);
        }

        public void AddFighter(UnitVO unit, BattlePartyVO party, BattleVO battle)
        {
            unit.BuildEffects();
            Add([.. unit.effect_paths, .. unit.effect_se_paths, .. unit._metamorphosisSePaths, unit.chip_path]);
            if (unit._hasMetamorphosisSD)
                Add([unit.MetamorphosisChipPath]);
            if (unit.in_first_order_party)
                Add([unit.battle_face_image_path]);
            // A battle without a lesson passes the first test too; only a lesson that rules
            // special skills out fails it. In a raid the units outside the first party get their
            // specials as well, elsewhere only the first party does.
            if (
                battle.Lesson is not { HasSpecialSkills: false }
                && (battle.battleType == BattleVO.BattleType.RAID || unit.in_first_order_party)
            )
                AddSpecials(unit, battle.IsDuel);
            AddPassive(party.selected_passive_ability_code);
        }

        public void AddRival(PvPRivalVO.EnemyUnitVO rival)
        {
            // A rival whose unit id is not in the master table adds nothing at all, not even
            // skills or passive.
            if (!MasterVO.Instance.UnitMasterDic.TryGetValue(rival.unit_id, out var master))
                return;
            Add([master.face_scene_image_path_none_torn, master.GetChipPath, master.battle_face_path]);
            foreach (var skill in Skills(rival.active_ability_codes))
                AddEffects(skill);
            foreach (var skill in Skills(WithNext(rival.special_ability_codes)))
            {
                AddEffects(skill);
                Add([skill.large_effect_path, skill.MetamorphosisEffectPath]);
                AddSkillName(skill);
            }
            AddPassive(rival.passive_ability_code);
        }

        private readonly HashSet<string> known = [];

        /// <summary>What the announcement of a special skill shows; portraits are large, and only a duel begins with them.</summary>
        private void AddSpecials(UnitVO unit, bool isDuel)
        {
            // ToList runs the lookup once, for both the count and the loop. Without specials the
            // metamorphosis backgrounds are left out too.
            var specials = Skills(WithNext(unit.specialActiveAbilityMasterVOs.ConvertAll(static skill => skill.code))).ToList();
            if (specials.Count == 0)
                return;
            Add(unit._metamorphosisBgPaths);
            foreach (var skill in specials)
            {
                // Either condition calls for both cut-in cards, whatever break_num is. Otherwise
                // one is enough: break_num 0 takes the none_torn card, 1 or more the plain path.
                bool showsBoth = unit._hasMetamorphosisLive2D || !string.IsNullOrEmpty(skill.specific_fc_cutin_name);
                if (isDuel)
                    Add([unit.break_num >= 1 ? unit.face_scene_image_path : unit.face_scene_image_path_none_torn]);
                Add(
                    showsBoth ? [unit.xb_cutin_card_image_path_none_torn, unit.xb_cutin_card_image_path_torn]
                    : unit.break_num >= 1 ? [unit.xb_cutin_card_image_path]
                    : [unit.xb_cutin_card_image_path_none_torn]
                );
                if (!string.IsNullOrEmpty(skill.specific_fc_cutin_name))
                    Add([unit.unitMaster.SpecificCutInCardPath(skill.specific_fc_cutin_name, unit.break_num)]);
                AddSkillName(skill);
            }
        }

        private void AddEffects(ActiveAbilityMasterVO skill)
        {
            Add([skill.effect_path, skill.effect_se_path]);
            // The second effect's sound is found by name alone: "x" gives "se_x" under the sound
            // path.
            if (!string.IsNullOrEmpty(skill.another_effect))
                Add([skill.another_effect_path, AssetBundlePaths.se_path + "se_" + skill.another_effect]);
        }

        private void AddSkillName(ActiveAbilityMasterVO skill)
        {
            // Skills without a group code add no name picture. Replace strips the flare-cast part
            // wherever it stands, so codes that differ only in it share one picture.
            if (!string.IsNullOrEmpty(skill.group_code))
                Add([
                    AssetBundlePaths.skill_name
                        + UIStaticValues.SKILL_NAME_TOP
                        + skill.group_code.Replace(UIStaticValues.FLARE_CAST_SKILL_NAME_TOP, ""),
                ]);
        }

        private void AddPassive(string? code)
        {
            if (PassiveAbilityMasterVO.Find(code) is { } passive)
                Add([passive.GetEffectPath, passive.GetSePath]);
        }

        /// <summary>
        /// The given codes come first, then their followers: "a", "b" with followers "b", "c" gives
        /// "a", "b", "c".
        /// </summary>
        private static IEnumerable<string> WithNext(List<string> codes) =>
            codes.Concat(ActiveAbilityMasterVO.collect_next_active_ability_codes(codes)).Distinct();

        /// <summary>
        /// Codes missing from the master table come back as null, and OfType drops them, so callers
        /// need no check.
        /// </summary>
        private static IEnumerable<ActiveAbilityMasterVO> Skills(IEnumerable<string> codes) =>
            codes.Select(static code => MasterVO.Instance.ActiveAbilityMasterDic.GetValueOrDefault(code)).OfType<ActiveAbilityMasterVO>();
    }
}
