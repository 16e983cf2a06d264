using Orvane.Battle.UI;
using Orvane.Battle.Unit;
using Orvane.VO;
using static BattleServer.PassiveAbilityConst;

namespace Orvane.SceneController;

/// <summary>Beside a fighter that is held: its skills, and how long each still recovers.</summary>
public sealed class SDSkillInfoWindow : Component
{
    public void Initialize(PlayerBattleUnit unit)
    {
        this.unit = unit;
        foreach (var skill in unit.unitVO.specialActiveAbilityMasterVOs)
            Dialogs.New<SDFlarecastInfo>(_specials).Initialize(skill);
        SetAbilityIcon();
        InitRecastFromAbilityAndWeapon();
    }

    /// <summary>Draws the skills as they are now.</summary>
    public void SetAbilityIcon()
    {
        if (unit == null)
            throw new InvalidOperationException("SetAbilityIcon called before Initialize");
        var skills = unit.unitVO.settedActiveAbilityVOs;
        for (int i = 0; i < _coins.Length; i++)
        {
            _coins[i].Node.Active = i < skills.Count;
            if (i < skills.Count)
                _coins[i].Icon = Stage.Assets.Picture(skills[i].icon_image_path);
        }
    }

    /// <summary>
    /// How much shorter the leader and weapons make the recast of each skill, per mille. Nothing shows it: the recast that the engine tells is
    /// shorter already.
    /// </summary>
    public IReadOnlyList<int> RecastRatio => recastRatio;

    public void InitRecastFromAbilityAndWeapon()
    {
        Array.Clear(recastRatio);
        SetPassiveEffect();
        SetWeaponEffect();
    }

    public void SetPassiveEffect()
    {
        if (unit!.info.LeaderPassive is { } leader && leader.IsPassiveTarget(unit.unitVO))
            UpdateRecastRatio(leader.effects);
    }

    public void SetWeaponEffect()
    {
        foreach (var weapon in unit!.unitVO.weaponVOs)
        foreach (var slot in weapon.weapon_passive_abilities)
            if (slot.currentPassiveAbilityMasterVO is { } passive)
                UpdateRecastRatio(passive.effects);
    }

    /// <summary>Counts those that hold from the battle's start. One that names no skill is for all.</summary>
    public void UpdateRecastRatio(List<PassiveAbilityEffectMasterVO> effects)
    {
        foreach (var effect in effects)
        {
            if (effect is not { kind: (int)EFFECT_KINDS.recast, condition_kind: (int)CONDITION_KIND.battle_start })
                continue;
            for (int i = 0; i < recastRatio.Length; i++)
                if (effect.target_actions is not { Count: > 0 } skills || skills.Contains(firstSkill + i))
                    recastRatio[i] += effect.ratio;
        }
    }

    protected override void OnUpdate()
    {
        if (unit == null)
            return;
        var skills = unit!.unitVO.settedActiveAbilityVOs;
        for (int i = 0; i < Math.Min(skills.Count, _coins.Length); i++)
            _coins[i].Recover(skills[i].left_msec / 1000f, skills[i].CurrentMaxRecast);
    }

    [Bound]
    private SkillCoin[] _coins = null!;

    [Bound]
    private Node _specials = null!;

    /// <summary>Rows number the skills from here on.</summary>
    private const int firstSkill = 11;

    private readonly int[] recastRatio = new int[4];
    private PlayerBattleUnit? unit;
}
