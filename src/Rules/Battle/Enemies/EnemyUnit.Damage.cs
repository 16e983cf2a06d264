/*
 * Applies HP changes to an enemy, where damage is negative. A player unit's hit first goes through
 * the elemental barrier, and only what is left reaches the base method, the hate and the stance;
 * changes from any other source, or from none, bypass the barrier.
 */
namespace BattleServer;

public sealed partial class EnemyUnit
{
    public override int stun_resistance_ratio => _stun_resistance_ratio;

    public override int poison_resistance_ratio => _poison_resistance_ratio;

    public override int silence_resistance_ratio => _silence_resistance_ratio;

    /// <summary>The factor on hits by a weapon of this kind.</summary>
    public float weapon_weakness(int weapon_kind)
    {
        // Kinds and factors are paired by place, the factors in thousandths: 1500 gives 1.5. A
        // kind that is unlisted or has no factor gives 1.
        var place = weakness_weapon_kinds.IndexOf(weapon_kind);
        return place >= 0 && place < weakness_weapon_kinds_resistance.Count ? weakness_weapon_kinds_resistance[place] / 1000f : 1;
    }

    public override int hp_modify(int[] values, Unit? from_unit, ActiveAbilityEffect? ability_effect = null, bool poison = false)
    {
        var damages = from_unit is PlayerUnit ? attribute_barrier_modify(values, ability_effect) : values;
        base.hp_modify(damages, from_unit, ability_effect, poison);
        var sum = Mathf.Sum(damages);
        // The sum is taken behind the barrier, so a fully absorbed hit raises no hate.
        if (sum < 0 && from_unit is PlayerUnit)
            hate_modify(from_unit, -sum);
        if (dead)
            inactive();
        if (sum < 0)
            damage_stance(-sum);
        return sum;
    }

    /// <summary>While the barrier stands only its element wears it down; gives what comes through to the HP.</summary>
    int[] attribute_barrier_modify(int[] damages, ActiveAbilityEffect? ability_effect)
    {
        if (real_barrier_hp <= 0)
            return damages;
        if (ability_effect == null || !ability_effect.bonus_attrs(attribute_barrier_kind))
            return [0];
        barrier_hp_value = damages;
        real_barrier_hp = Mathf.Add(real_barrier_hp, Mathf.Sum(damages));
        // A barrier of 100 hit for -150 falls to -50, which goes on to the HP; hit for -60 it
        // keeps 40 and passes 0.
        return [Math.Min(real_barrier_hp, 0)];
    }
}
