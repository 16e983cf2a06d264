/*
 * Lays out the larger panels on a sheet: values, skills, weapons, conditions, people and small
 * binders. Show opens the sheet and keeps it in a field; Enter clears it and calls the method for
 * the state. The panels read the sample player and the master tables directly, and some methods
 * change the player's weapons or units first, so a state can show what an earlier one has set.
 */
using Orvane.Core;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.UnitList;
using Scenes.Unit.WeaponSet;

namespace Orvane.Tools;

/// <summary>Values, skills, weapons and people in panels.</summary>
public sealed class PanelsSample : ISample
{
    public IReadOnlyList<string> States => ["skills", "weapons", "conditions", "binders", "support"];

    public void Show(Stage stage)
    {
        sheet = PartSheet.Open(stage);
        var unit = App.core.unitVOs[0];
        sheet.Add<UnitInfo>().Set(unit);
        sheet.Add<SupportUnitInfo>().Set(unit);
        sheet.NextRow();
        sheet.Add<StatusDisplay>("装備と加護をふくむ").SetData(unit.statusVO, true, true, false);
        sheet.Add<StatusDisplay>("ふくまない").SetData(unit.statusVO, false, false, false);
        var changes = sheet.Add<DiffStatusDisplay>("変化");
        changes.SetData(App.core.unitVOs[1].statusVO, unit.statusVO);
        // SetData fills the differences, so it must come first; then each kind that has one is
        // shown.
        foreach (var kind in changes.statusKindToDiffValue.Keys)
            changes.ShowObject(kind);
        ShowResistances();
        sheet.NextRow();
        sheet.Add<DetailSkillInfo>().Set(Skill, unit: unit);
        sheet.Add<SkillInfo>().Set(Skill);
    }

    /// <summary>
    /// A state without a branch of its own ends at the binders, so a new one needs its branch
    /// before the last else.
    /// </summary>
    public void Enter(Stage stage, string state)
    {
        sheet.Clear();
        if (state == "skills")
            ShowSkills();
        else if (state == "weapons")
            ShowWeapons();
        else if (state == "conditions")
            ShowConditions();
        else if (state == "support")
            ShowSupport();
        else
            ShowBinders();
    }

    private static MasterVO rows => MasterVO.Instance;

    /// <summary>
    /// The first unit must have a skill in its first place, since nothing here provides for an
    /// empty one.
    /// </summary>
    private static ActiveAbilityMasterVO Skill => App.core.unitVOs[0].settedActiveAbilityVOs[0].master!;

    private PartSheet sheet = null!;

    private void ShowResistances()
    {
        sheet.NextRow();
        var own = new StatusVO
        {
            resistance_attr10 = 200,
            resistance_attr11 = 300,
            resistance_attr20 = 50,
            resistance_attr21 = 1500,
        };
        sheet.Add<AttrRegistDisplay>().SetData(own);
        var changes = sheet.Add<DiffAttrRegistDisplay>();
        // Attribute 10 differs by 15, from 200 to 215. The other three are left unset on one side,
        // so they differ by their whole value.
        changes.SetData(new StatusVO { resistance_attr10 = 215 }, own);
        foreach (var kind in changes.GetAttrRegistKindToDiffValue().Keys)
            changes.ShowObject(kind);
    }

    private void ShowSkills()
    {
        var skills = rows.active_ability_masters;
        // The longest description in the table shows how the panel copes with much text.
        sheet.Add<DetailSkillInfo>("長い説明").Set(skills.MaxBy(skill => skill.description.Length)!);
        // The pattern fails on null as well as on an empty list, so only a skill that is tied to
        // certain units is found. The table must hold at least one.
        sheet.Add<DetailSkillInfo>("ひとりだけのもの").Set(skills.Find(skill => skill.equipment_unit_code is { Count: > 0 })!);
        // Built by hand to be free of any unit and to have three attributes at once, one main and
        // two sub.
        var forAll = new ActiveAbilityMasterVO
        {
            name = "だれにでもできること",
            description = "深呼吸をする。",
            icon_name = Skill.icon_name,
            rarity = 1,
            effects =
            [
                new()
                {
                    target_kind = 4,
                    main_bonus_attrs = [10],
                    sub_bonus_attrs = [20, 21],
                },
            ],
        };
        sheet.Add<DetailSkillInfo>("制限なし、属性三つ").Set(forAll);
        sheet.NextRow();
        sheet.Add<SkillInfo>("長い名前").Set(forAll);
        sheet.Add<SkillInfo>("短くした名前").Set(forAll, mintrySkillName: true);
        sheet.Add<SkillInfo>("戦闘中の消費").Set(Skill, mpRatio: 1.25f);
        sheet.NextRow();
        sheet.Add<SkillListItem>().Initialize(Skill);
    }

    private void ShowWeapons()
    {
        var weapons = App.core.playerVO.weapons;
        var growing = weapons[1];
        var gain = new StatusVO { offense = 12, hp = 40 };
        sheet.Add<DetailWeaponInfo>().Set(weapons[0].master!, false, null, weapons[0].level, weapons[0]);
        // Only this panel gets a gain, so it can be compared with the one before it.
        sheet.Add<DetailWeaponInfo>().Set(growing.master!, false, gain, growing.level, growing);
        // Takes the first weapon that serves only for producing, or the player's last one if there
        // is none. It is shown from its master row alone, at level 1.
        var material = weapons.Find(weapon => weapon.master!.isOnlyProduceItem) ?? weapons[^1];
        sheet.Add<DetailWeaponInfo>().Set(material.master!, false, null, 1, null);
        sheet.NextRow();
        sheet.Add<WeaponInfo>().Set(weapons[2].master, weaponVO: weapons[2]);
        sheet.Add<WeaponData>().SetWeaponData(weapons[3]);
        // The three cases of a place: filled, open but empty, and still closed.
        AddPlace("装備", weapons[2], isOpen: true);
        AddPlace("空き", null, isOpen: true);
        AddPlace("魂ランク", null, isOpen: false);
    }

    private void ShowConditions()
    {
        // The weapons with a fixed effect come first and those for learners after them; the first
        // three of this joined row are shown.
        foreach (var weapon in rows.weapon_masters.Where(HasItsEffectAlready).Concat(rows.weapon_masters.FindAll(IsForLearners)).Take(3))
            sheet.Add<DetailWeaponInfo>().Set(weapon, false, null, 1, null);
        sheet.NextRow();
        var lent = App.core.playerVO.weapons[2];
        // This marks the player's own weapon and not a copy. ShowWeapons uses the same one, so the
        // mark is there too if that state comes later.
        lent.IsRetal = true;
        sheet.Add<WeaponInfo>("借りもの").Set(lent.master, weaponVO: lent);
        sheet.Add<WeaponInfo>("外せない").Set(lent.master, weaponVO: lent, isLock: true);

        // The list pattern needs at least one slot and is false on null. If the first slot can
        // give only a single ability, the effect is settled beforehand.
        static bool HasItsEffectAlready(WeaponMasterVO weapon) =>
            weapon.weapon_passive_slot_codes is [var first, ..]
            && rows.weapon_passive_slot_masters.Find(slot => slot.code == first)!.GetPassiveGachaMasterVOs.Count == 1;

        // Takes weapons that are open to all units but ask for at least one skill; null and an
        // empty code both count as no unit.
        static bool IsForLearners(WeaponMasterVO weapon) =>
            weapon is { isOnlyProduceItem: false, required_unit_code: null or "", required_active_ability_codes.Count: > 0 };
    }

    private void AddPlace(string word, WeaponVO? weapon, bool isOpen)
    {
        var place = sheet.Add<SettingWeaponItem>(word);
        const EnhancementGradeMasterVO.SOUL_GRADE_COLOR soul = EnhancementGradeMasterVO.SOUL_GRADE_COLOR.LAPISLAZULI;
        // The place is initialised with one soul colour, given both as the enum and as its number,
        // before Set puts the weapon in or leaves it empty.
        place.Initialize(static _ => { }, soul, (int)soul);
        place.Set(weapon, isOpen, isLock: false, isRentalUnit: false);
    }

    private void ShowSupport()
    {
        var supporter = App.core.unitVOs[1];
        // The supporter gets the last enhancement row before the panel reads it. It is the
        // player's own second unit, which Show also uses for its comparison.
        supporter.enhancement_code = rows.enhancement_masters[^1].code;
        sheet.Add<SupportUnitDetail>().Open(App.core.unitVOs[0], supporter);
    }

    private void ShowBinders()
    {
        // An enemy that resists attribute 10 is preferred, so that the panel has a value to show;
        // without one, the first row serves.
        var enemy = rows.enemy_unit_masters.Find(enemy => enemy.resistance_attr10 > 0) ?? rows.enemy_unit_masters[0];
        sheet.Add<PlayerInfoAssignment>().SetData(App.core.playerVO, showRank: true);
        sheet.Add<ClanInfo>().Set(rows.clan_masters[0].code);
        sheet.Add<ClanInfo>().NoAffiliation();
        sheet.Add<AvatarBonusInfo>().SetData(5);
        sheet.Add<EnemyUnitAssignment>().SetData(enemy);
        sheet.Add<ItemInfo>().Set(rows.item_masters[12].code, 3, 112, true);
        sheet.Add<MissionInfo>().SetData(rows.mission_masters[0], isFinished: false);
        sheet.Add<MissionInfo>().SetData(rows.mission_masters[^1], isFinished: true);
        sheet.Add<RequirePlayerLamps>().InstantiatePlayerLamps(new() { member_count = 5 });
        // The accessory sets its picture on another node, so a lamp is added first and handed
        // over.
        var lantern = sheet.Add("parts/panels/PlayerLamp");
        sheet.Add<Accessory>().SetAccessoryImage(lantern);
        var marks = sheet.Add<SelectIcons>();
        // Icons 0 to 3 must be there before SetSelect can choose among them.
        for (int i = 0; i < 4; i++)
            marks.AddSelectIcon(i);
        marks.SetSelect(2);
    }
}
