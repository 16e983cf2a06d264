using System.Runtime.InteropServices;
using static BattleServer.ActiveAbilityConst;
using static BattleServer.PassiveAbilityConst;

namespace BattleServer;

public abstract partial class Unit
{
    /// <summary>
    /// The one way in which HP change: negative values are hits, positive ones heal. Gives the change it worked out, before HP were held
    /// within their range.
    /// </summary>
    public virtual int hp_modify(int[] values, Unit? from_unit, ActiveAbilityEffect? ability_effect = null, bool poison = false)
    {
        var changes = skin_modify(values);
        if (player_unit_flg && rebirth_flg)
            changes = rebirth_modify(changes);
        var sum = Mathf.Sum(changes);

        var from_mine = ability_effect?.kind == ABILITY_KIND.mine;
        var held = (from_mine || _isDamageRankingEnemy) && alive && Mathf.Add(real_hp, sum) < 1;
        if (held)
            sum = 1 - real_hp;
        if (sum > 0 && (int)(passive_bonus(EFFECT_KINDS.heal_ratio) * sum) is var bonus and not 0)
        {
            sum = Mathf.Add(sum, bonus);
            changes = [.. changes[..^1], Mathf.Add(changes[^1], bonus)];
        }

        var before = real_hp;
        real_hp = Math.Clamp(Mathf.Add(real_hp, sum), 0, max_hp);
        // What a held enemy could not lose counts all the same: races are decided by it.
        var difference = held ? Mathf.Sum(changes) : real_hp - before;
        if (!from_mine)
            hp_value = changes;

        var given = Mathf.Sum(values);
        update_battle_report(given, from_unit, difference);
        if (!poison)
            battle.special_ability_manager.handle_damage(this, from_unit, given);
        if (dead)
        {
            clear_all_timers();
            reset_command();
            if (revive_timer != null)
                revive_action();
        }
        if (difference < 0)
            total_be_damage -= difference;
        return sum;
    }

    /// <summary>Changes the MP by so much, or to so much.</summary>
    public void mp_modify(int value, bool absolute = false)
    {
        if (absolute)
            value -= real_mp;
        real_mp = Math.Clamp(Mathf.Add(real_mp, value), 0, max_mp);
        mp_value = [value];
    }

    /// <summary>One tick of regeneration.</summary>
    public void hot_proc(int heal, Unit? from_unit)
    {
        if (dead)
            return;
        if (anti_hot_flag)
            heal = Mathf.RoundToInt(heal - heal / 100f * anti_hot_reduce_ratio);
        battle.instance.publish_info(Action.generate_hot(this, hp_modify([heal], from_unit)));
    }

    void mp_hot_proc(int value)
    {
        if (dead)
            return;
        mp_modify(value);
        battle.instance.publish_info(Action.generate_mp_hot(this, value));
    }

    /// <summary>One tick of poison, which never kills.</summary>
    public void dot_proc(int damage, Unit? caster)
    {
        if (dead)
            return;
        var loss = Math.Min(damage, real_hp - 1);
        var change = hp_modify([-loss], caster, poison: true);
        battle.instance.publish_info(Action.generate_dot(this, change));
    }

    /// <summary>Pays an ability's HP.</summary>
    public void reduce_hp(ActiveAbility ability)
    {
        var cost = ability.restricted_reduce_hp_ratio;
        if (cost > 0)
            hp_modify([(int)(-(long)max_hp * cost / 100)], null);
    }

    /// <summary>The skin takes what it can of a list of hits.</summary>
    int[] skin_modify(int[] values)
    {
        if (skin_hp < 1 || Mathf.Sum(values) > 0)
            return values;
        var rest = new int[values.Length];
        for (var i = 0; i < values.Length; i++)
        {
            var left = skin_hp + values[i];
            rest[i] = skin_hp > 0 ? Math.Min(left, 0) : values[i];
            skin_hp = skin_hp > 0 ? Math.Max(left, 0) : 0;
        }
        if (skin_hp < 1)
            publish_buff(BUFF_KINDS.skin, start: false, buff: true);
        return rest;
    }

    void update_battle_report(int sum, Unit? from_unit, int difference)
    {
        if (from_unit == null)
            return;
        switch (this is PlayerUnit, from_unit is PlayerUnit)
        {
            case (true, true) when sum >= 0:
                add_to_report(from_unit.heal_key ??= new($"{from_unit.id}/heal"), difference);
                break;
            case (false, true):
                add_to_report(from_unit.take_key ??= new($"{from_unit.id}/take"), sum);
                break;
            case (true, false):
                add_to_report(give_key ??= new($"{id}/give"), sum);
                break;
        }
    }

    void add_to_report(ReportKey key, int value)
    {
        ref var sum = ref CollectionsMarshal.GetValueRefOrAddDefault(battle.battle_report, key.sum, out _);
        sum = Mathf.Add(sum, value);
        CollectionsMarshal.GetValueRefOrAddDefault(battle.battle_report, key.count, out _)++;
    }

    /// <summary>Where the result report adds up something that a unit does or suffers, and how often.</summary>
    sealed class ReportKey(string sum)
    {
        public readonly string sum = sum;
        public readonly string count = sum + "-count";
    }

    ReportKey? heal_key;
    ReportKey? take_key;
    ReportKey? give_key;
}
