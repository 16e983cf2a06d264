using Orvane.Core;
using Rules.Protocol;
using static BattleServer.ActiveAbilityConst;

namespace Orvane.VO;

public partial class UnitVO
{
    /// <summary>Beyond the places that affection opens: one of the skills that a unit was taught is used there.</summary>
    public const int TaughtPlace = GameLimits.TaughtPlace;

    /// <summary>Special points for one special skill, as clients count them.</summary>
    public const int FullGauge = FC_POINT / 10;

    private List<ActiveAbilityVO>? keptSettedActiveAbilityVOs;
    private List<ActiveAbilityMasterVO>? keptSpecialActiveAbilityMasterVOs;
    private List<ActiveAbilityVO>? keptSpecialAbilitieVOs;
    private SpecialLevelGroupVO? specialLevelGroupVO;

    /// <summary>The learned skills that are set in slots, in the order in which they were learned.</summary>
    public List<ActiveAbilityVO> settedActiveAbilityVOs
    {
        get
        {
            var known =
                keptSettedActiveAbilityVOs is { Count: > 0 }
                && ReferenceEquals(keptSettedActiveAbilityVOs[0], active_abilities?.FirstOrDefault());
            return known
                ? keptSettedActiveAbilityVOs!
                : keptSettedActiveAbilityVOs = active_abilities?.FindAll(skill => skill.position > 0) ?? [];
        }
    }

    /// <summary>The record of the unit's special level; without one it is at level 1.</summary>
    public SpecialLevelGroupVO? SpecialLevelGroupVO =>
        specialLevelGroupVO ??= App.core.playerVO.special_level_groups?.Find(group => group.unit_id == id);

    public List<ActiveAbilityMasterVO> specialActiveAbilityMasterVOs => keptSpecialActiveAbilityMasterVOs ??= FindSpecialMasters();

    public List<ActiveAbilityVO> specialAbilitieVOs =>
        keptSpecialAbilitieVOs ??= specialActiveAbilityMasterVOs.ConvertAll(master => new ActiveAbilityVO
        {
            active_ability_code = master.code,
        });

    public List<int> able_unlock_pos => [];

    /// <summary>The skill slot that can be unlocked next, if one is left.</summary>
    public List<int> next_unlock_pos =>
        [.. Enumerable.Range(1, GameLimits.SkillPlaces).Where(position => !unlocked_active_ability_positions.Contains(position)).Take(1)];

    /// <summary>How many places for skills a battle shows: his own, and one more for whoever was taught something.</summary>
    public int SkillPlaces =>
        Math.Max(unitMaster.max_active_ability_count, settedActiveAbilityVOs.Select(static skill => skill.position).DefaultIfEmpty().Max());

    /// <summary>Affection opens places, and so does a teaching: the skills with which he has come move in.</summary>
    public void OpenSkillPlaces(params IEnumerable<int> more)
    {
        var rules = App.core.gameInfoVO;
        int[] grades = [rules.first_ability_unlocked_grade, rules.second_ability_unlocked_grade, rules.third_ability_unlocked_grade];
        var opened = Enumerable.Range(1, grades.Count(opening => grade >= opening)).Concat(more);
        unlocked_active_ability_positions = [.. unlocked_active_ability_positions.Union(opened)];
        var free = unlocked_active_ability_positions.Except([TaughtPlace, .. active_abilities.Select(static skill => skill.position)]);
        var waiting = active_abilities.Where(IsClosed);
        foreach (var (skill, place) in waiting.Zip(free.Order()).ToList())
            skill.position = place;
        ResetSettedActiveAbilityVOs();
    }

    /// <summary>He has come with it, and it waits for a place.</summary>
    public bool IsClosed(ActiveAbilityVO skill) => skill.position == 0 && !IsTaught(skill);

    /// <summary>He has not come with it, but was taught it.</summary>
    public bool IsTaught(ActiveAbilityVO skill) =>
        !unitMaster.initial_active_ability_codes.Exists(code => GroupOf(code) == GroupOf(skill.active_ability_code));

    /// <summary>Of what he was taught, this is used from now on.</summary>
    public void UseTaught(ActiveAbilityVO skill)
    {
        foreach (var earlier in active_abilities.Where(static skill => skill.position == TaughtPlace))
            earlier.position = 0;
        skill.position = TaughtPlace;
        ResetSettedActiveAbilityVOs();
    }

    public void ResetSettedActiveAbilityVOs() => keptSettedActiveAbilityVOs = null;

    /// <summary>The skill with the code, or the one that takes this form while there is a full gauge.</summary>
    public ActiveAbilityVO? GetSettedActiveAbilityVO(string a_code) =>
        settedActiveAbilityVOs.Find(skill => skill.active_ability_code == a_code)
        ?? settedActiveAbilityVOs.Find(skill => !string.IsNullOrEmpty(a_code) && skill.master?.special_ability_code == a_code);

    /// <summary>A skill of the unit is another one for as long as there is a full gauge.</summary>
    public bool HasOtherForms =>
        in_first_order_party && settedActiveAbilityVOs.Exists(static skill => skill.master is { special_ability_code.Length: > 0 });

    /// <summary>The player has points for a special skill, or the unit a full gauge of its own.</summary>
    public bool HasFullGauge => player_special_point >= FullGauge || unit_special_point >= FullGauge;

    /// <summary>Only skills of its own attribute wear a barrier down.</summary>
    public bool GetsAtBarrier(int attribute) =>
        settedActiveAbilityVOs
            .Select(MasterOf)
            .Concat(specialActiveAbilityMasterVOs)
            .Any(skill =>
                skill.effects.Exists(effect =>
                    Enum.IsDefined((ActiveAbilityEffectMasterVO.AttackKinds)effect.kind)
                    && (effect.main_bonus_attrs.Contains(attribute) || effect.sub_bonus_attrs.Contains(attribute))
                )
            );

    public ActiveAbilityVO? GetActiveAbilityVO(string a_groupCode) =>
        active_abilities.Find(skill => MasterOf(skill).group_code == a_groupCode);

    public ActiveAbilityVO? GetSpecialAbilityVO(string a_code) => specialAbilitieVOs.Find(skill => skill.active_ability_code == a_code);

    /// <summary>Of somebody else's unit only his record tells which special skills it has reached.</summary>
    public void TakeSpecialSkills(IEnumerable<string> codes)
    {
        var masters = MasterVO.Instance.ActiveAbilityMasterDic;
        keptSpecialActiveAbilityMasterVOs = [.. codes.Where(masters.ContainsKey).Select(code => masters[code])];
        keptSpecialAbilitieVOs = null;
    }

    /// <param name="upBeforeLevel">Whether to remember the level that the unit had before.</param>
    public void SetSpecialLevelGroupVO(SpecialLevelGroupVO specialLevelGroupVO, bool upBeforeLevel)
    {
        if (upBeforeLevel)
            _beforeSpecialLevel = SpecialLevelGroupVO?.level ?? 1;
        this.specialLevelGroupVO = specialLevelGroupVO;
        keptSpecialActiveAbilityMasterVOs = null;
        keptSpecialAbilitieVOs = null;
    }

    private static string? GroupOf(string code) => MasterVO.Instance.ActiveAbilityMasterDic.GetValueOrDefault(code)?.group_code;

    private static ActiveAbilityMasterVO MasterOf(ActiveAbilityVO skill) =>
        MasterVO.Instance.ActiveAbilityMasterDic[skill.active_ability_code];

    private List<ActiveAbilityMasterVO> FindSpecialMasters()
    {
        if (SpecialLevelGroupVO is { } reached)
            return reached.specialAbilityMasterVOs;
        var masters = MasterVO.Instance.ActiveAbilityMasterDic;
        return isTutorial
            ? [.. special_abilities.Where(skill => skill.position > 0).Select(skill => masters[skill.special_ability_code])]
            : [.. unitMaster.initial_special_ability_codes.Where(masters.ContainsKey).Select(code => masters[code])];
    }
}
