using static BattleServer.ActiveAbilityConst;

namespace BattleServer;

public abstract partial class Unit
{
    readonly List<Effect> effect_infos = [];

    /// <summary>The changes of the effect that is under way; the next effect record takes them along.</summary>
    public int[] hp_value = [];
    public int[] mp_value = [];
    public int[] barrier_hp_value = [];

    /// <summary>Forgets the noted changes, so that the next effect record carries its own alone.</summary>
    public void clear_hp_mp_value()
    {
        hp_value = [];
        mp_value = [];
        barrier_hp_value = [];
    }

    /// <summary>Notes an effect on this unit for the next message, with the changes noted so far.</summary>
    public void set_effect_info(Effect effect)
    {
        effect.hp_value = hp_value;
        effect.mp_value = mp_value;
        effect.barrier_hp_value = barrier_hp_value;
        effect_infos.Add(effect);
        clear_hp_mp_value();
    }

    /// <summary>Notes an effect that an ability has on this unit, under the ability's names.</summary>
    void set_effect_info_by(ActiveAbility ability, Effect? effect = null)
    {
        effect ??= new Effect();
        effect.name = ability.name;
        effect.effect_name = ability.effect;
        set_effect_info(effect);
    }

    void set_effect_info_by(ActiveAbilityEffect ability_effect, Effect? effect = null) =>
        set_effect_info_by(ability_effect.active_ability, effect);

    /// <summary>Takes the noted effects out, in order.</summary>
    public DocumentList pop_effect_infos()
    {
        var infos = new DocumentList(effect_infos.Count);
        foreach (var effect in effect_infos)
            infos.Add(effect);
        clear_effect_infos();
        return infos;
    }

    public void clear_effect_infos() => effect_infos.Clear();

    /// <summary>Tells the clients that a timed status of this unit starts or ends.</summary>
    public void publish_buff(BUFF_KINDS kind, bool start, bool buff, int attr = 1, int value = 0, string ability_code = "") =>
        battle.instance.publish_info(Action.generate_buff(this, kind, !start, !buff, attr, value, ability_code));
}
