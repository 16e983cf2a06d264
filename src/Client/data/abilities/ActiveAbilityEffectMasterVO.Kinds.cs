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
        Attack = 1,
        Heal = 3,
        Drain = 4,
        Regene = 7,
        Resurrection = 11,
        Detox = 13,
        Cure = 49,
        CriticalAttack = 51,
    }

    public enum AttackKinds
    {
        Attack = 1,
        Drain = 4,
        CriticalAttack = 51,
    }

    /// <summary>Damage that no attribute changes.</summary>
    public enum NoneAttrKinds
    {
        PercentDamageToRemainHp = 106,
        PercentDamageToMaxHp = 107,
    }

    public enum TargetKinds
    {
        Invalid = 0,
        AllyOne = 1,
        AllyParty = 2,
        AllyAll = 3,
        AllySelf = 4,
        AllyDead = 6,
        AllyPartyDead = 7,
        AllyAllDead = 8,
        EnemyOne = 11,
        EnemyParty = 12,
        EnemyAll = 13,
        EnemyRandom = 19,
    }

    public enum CmdType
    {
        none = 0,
        Invincible = 1,
        UnitDeath = 2,
        Recast = 3,
    }

    /// <summary>The kinds of the buffs that units carry in battle.</summary>
    public enum BuffKinds
    {
        Resist = 2,
        TargetRatio = 6,
        Regen = 7,
        Speed = 8,
        Counter = 9,
        Offense = 10,
        Poison = 12,
        Stun = 14,
        Stink = 15,
        Fog = 16,
        Berserker = 17,
        Silence = 18,
        Skin = 20,
        Revive = 21,
        Refresh = 22,
        Bind = 23,
        AntiRegene = 24,
        PhysicDrain = 25,
        Protect = 26,
        Weaken = 27,
        CriticalUp = 28,
        MaxHp = 29,
        Fortitude = 30,
        Cover = 31,
        Engage = 33,
        Invisible = 36,
        Parry = 37,
        Maximize = 38,
        FastRecast = 39,
        EchoCast = 40,
        Mine = 41,
        HealAll = 42,
        Mind = 43,
        FastSpecial = 47,
        Double = 50,
        AttackAll = 52,
        AntiStatusDecline = 60,
        DelayDamage = 62,
        AttackDamageBuff = 101,
        DefenseDamageBuff = 102,
        ParryExceptCritical = 112,
        ParryExceptOverCritical = 113,
        Bleeding = 114,
        StackBuff = 1000,
        SwitchAbilityMode = 2005,
        MindCrush = 2011,
        ReflectionUp = 2013,
    }
}
