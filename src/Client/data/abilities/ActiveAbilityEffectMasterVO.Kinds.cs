/*
 * Names the numbers in an effect's raw int fields, so the other half of the class and the screens
 * can compare them without bare figures. Most members are cast from the battle engine's constants
 * and follow them when those change; members with a literal number do not. The other half casts
 * its ints to these enums: kind to Kinds and AttackKinds for spreading heals and attacks, and a
 * buff's number to BuffKinds for carrying several at once. A number that no member has is still a
 * legal enum value and simply matches nothing.
 */
using static BattleServer.ActiveAbilityConst;
using static BattleServer.target_const;

namespace Orvane.VO;

public partial class ActiveAbilityEffectMasterVO
{
    /// <summary>How skill details name the range of a target kind.</summary>
    public static readonly Dictionary<int, string> TargetKindNames = new()
    {
        [(int)TargetKinds.Invalid] = "なし",
        [(int)TargetKinds.AllyOne] = "味方単体",
        [(int)TargetKinds.AllyParty] = "自パーティ",
        [(int)TargetKinds.AllyAll] = "味方全体",
        [(int)TargetKinds.AllySelf] = "自分",
        [(int)TargetKinds.AllyDead] = "味方単体",
        [(int)TargetKinds.AllyPartyDead] = "自パーティ",
        [(int)TargetKinds.AllyAllDead] = "味方全体",
        [(int)TargetKinds.EnemyOne] = "敵単体",
        [(int)TargetKinds.EnemyAll] = "敵全体",
        [(int)TargetKinds.EnemyParty] = "敵パーティ",
        [(int)TargetKinds.EnemyRandom] = "敵ランダム",
    };

    /// <summary>What an effect does, as far as screens tell it apart.</summary>
    public enum Kinds
    {
        Attack = (int)ABILITY_KIND.attack,
        Heal = (int)ABILITY_KIND.heal,
        /// <summary>
        /// Counts as an attack through AttackKinds, not as a heal: isHealAllBuffTarget leaves it
        /// out.
        /// </summary>
        Drain = (int)ABILITY_KIND.drain,
        Regene = (int)ABILITY_KIND.regene,
        Resurrection = (int)ABILITY_KIND.resurrection,
        Detox = (int)ABILITY_KIND.detoxify,
        Cure = (int)ABILITY_KIND.dispel,
        CriticalAttack = (int)ABILITY_KIND.critical_attack,
    }

    /// <summary>
    /// Membership is the rule here: isAttackAllBuffTarget asks Enum.IsDefined, so a member added to
    /// this enum lets single-enemy effects of that kind reach all enemies.
    /// </summary>
    public enum AttackKinds
    {
        Attack = (int)ABILITY_KIND.attack,
        Drain = (int)ABILITY_KIND.drain,
        CriticalAttack = (int)ABILITY_KIND.critical_attack,
    }

    /// <summary>Damage that no attribute changes.</summary>
    public enum NoneAttrKinds
    {
        PercentDamageToRemainHp = 106,
        PercentDamageToMaxHp = 107,
    }

    /// <summary>
    /// The order of the values matters. ActiveAbilityMasterVO.isForFriends takes whatever lies
    /// strictly between Invalid and EnemyOne as the user's own side, so each ally value must stay
    /// above 0 and below EnemyOne.
    /// </summary>
    public enum TargetKinds
    {
        Invalid = 0,
        AllyOne = (int)TARGET_TYPE.ally_one,
        AllyParty = (int)TARGET_TYPE.ally_party,
        AllyAll = (int)TARGET_TYPE.ally_all,
        AllySelf = (int)TARGET_TYPE.ally_self,
        /// <summary>
        /// The three kinds for the dead share their labels in TargetKindNames with those for the
        /// living, so a label cannot be turned back into one kind. An effect on a dead ally is not
        /// widened by isHealAllBuffTarget, which accepts AllyOne alone.
        /// </summary>
        AllyDead = (int)TARGET_TYPE.ally_dead,
        AllyPartyDead = (int)TARGET_TYPE.ally_party_dead,
        AllyAllDead = (int)TARGET_TYPE.ally_all_dead,
        /// <summary>
        /// The only target that isAttackAllBuffTarget widens.
        /// </summary>
        EnemyOne = (int)TARGET_TYPE.enemy_one,
        EnemyParty = (int)TARGET_TYPE.enemy_party,
        EnemyAll = (int)TARGET_TYPE.enemy_all,
        EnemyRandom = (int)TARGET_TYPE.enemy_random,
    }

    public enum CmdType
    {
        none = 0,
        Invincible = 1,
        UnitDeath = 2,
        Recast = 3,
    }

    /// <summary>The kinds of the buffs that units carry in battle. Those with a bare number our engine doesn't have.</summary>
    public enum BuffKinds
    {
        Resist = (int)BUFF_KINDS.resist,
        TargetRatio = 6,
        Regen = (int)BUFF_KINDS.regene,
        Speed = (int)BUFF_KINDS.speed,
        Counter = (int)BUFF_KINDS.counter,
        Offense = (int)BUFF_KINDS.offense,
        Poison = (int)BUFF_KINDS.poison,
        Stun = (int)BUFF_KINDS.stun,
        Stink = 15,
        Fog = (int)BUFF_KINDS.fog,
        Berserker = (int)BUFF_KINDS.berserker,
        Silence = (int)BUFF_KINDS.silence,
        Skin = (int)BUFF_KINDS.skin,
        Revive = (int)BUFF_KINDS.revive,
        Refresh = (int)BUFF_KINDS.refresh,
        Bind = 23,
        AntiRegene = (int)BUFF_KINDS.anti_regene,
        PhysicDrain = (int)BUFF_KINDS.physic_drain,
        Protect = (int)BUFF_KINDS.protect,
        Weaken = 27,
        CriticalUp = (int)BUFF_KINDS.critical,
        MaxHp = (int)BUFF_KINDS.hp_burst,
        /// <summary>
        /// Comes from the engine's rebirth; Revive is a different buff with a number of its own.
        /// </summary>
        Fortitude = (int)BUFF_KINDS.rebirth,
        Cover = (int)BUFF_KINDS.cover,
        Engage = (int)BUFF_KINDS.engage,
        Invisible = (int)BUFF_KINDS.invisible,
        Parry = (int)BUFF_KINDS.parry,
        Maximize = (int)BUFF_KINDS.maximize,
        FastRecast = (int)BUFF_KINDS.fast_recast,
        EchoCast = (int)BUFF_KINDS.echo_cast,
        Mine = (int)BUFF_KINDS.mine,
        HealAll = (int)BUFF_KINDS.heal_all,
        Mind = (int)BUFF_KINDS.mind,
        FastSpecial = (int)BUFF_KINDS.fast_special,
        /// <summary>
        /// The engine's name has an underscore because double is a C# keyword.
        /// </summary>
        Double = (int)BUFF_KINDS._double,
        AttackAll = (int)BUFF_KINDS.attack_all,
        AntiStatusDecline = (int)BUFF_KINDS.anti_status_decline,
        DelayDamage = 62,
        AttackDamageBuff = (int)BUFF_KINDS.attack_damage,
        DefenseDamageBuff = (int)BUFF_KINDS.defence_damage,
        ParryExceptCritical = 112,
        ParryExceptOverCritical = 113,
        Bleeding = 114,
        /// <summary>
        /// Despite its name it is not among the kinds of isMultipleBuffKind, which lists each
        /// accepted kind one by one.
        /// </summary>
        StackBuff = (int)BUFF_KINDS.stack_buff,
        SwitchAbilityMode = (int)BUFF_KINDS.switch_ability_mode,
        MindCrush = 2011,
        ReflectionUp = (int)BUFF_KINDS.reflection_up,
    }
}
