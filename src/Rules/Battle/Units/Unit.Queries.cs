using static BattleServer.ActiveAbilityConst;

namespace BattleServer;

public abstract partial class Unit
{
    public bool alive => real_hp > 0;

    public bool dead => real_hp < 1;

    public bool inop => dead || waiting || stunned;

    /// <summary>Not in the battle, since its player waits outside.</summary>
    public virtual bool waiting => false;

    /// <summary>At most so many percent of the HP are left.</summary>
    public bool less_hp(int ratio) => max_hp * (float)ratio / 100 >= real_hp;

    public bool less_mp(int ratio) => max_mp * (float)ratio / 100 >= real_mp;

    public bool damaged_than(int damage) => max_hp - damage >= real_hp;

    /// <summary>The active abilities that deal damage.</summary>
    public IEnumerable<ActiveAbility> attack_active_abilities =>
        active_abilities.Where(ability => ability.effects.Any(effect => is_damage_kind(effect.kind)));
}
