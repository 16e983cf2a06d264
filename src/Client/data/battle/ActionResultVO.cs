using Orvane.Battle.BattleInfo;

namespace Orvane.VO;

/// <summary>What one effect of an action did to one target, as the screen shows it.</summary>
public class ActionResultVO
{
    public int unit_type;
    public int battle_index;
    public int party_index;

    /// <summary>One entry for each hit.</summary>
    public List<int> hp_value = [];

    public List<int> mp_value = [];

    /// <summary>One entry for each hit on the barrier, also for what has gone on through it and is in <see cref="hp_value"/> again.</summary>
    public List<int> barrier_hp_value = [];

    /// <summary>The barrier has let nothing through, and stands as before: another element is needed.</summary>
    public bool isBlocked;
    public string? effectName;

    /// <summary>One of the types of <see cref="BattleVO"/>: none, plus or minus.</summary>
    public int hp_type;

    public int mp_type;
    public string ability_code;
    public bool miss;
    public bool critical;
    public bool over_critical;
    public bool double_flag;
    public bool triple_flag;
    public bool counter_flag;
    public bool cover_flg;
    public List<int>? ability_attributes;
    public int resist_attributes = -1;
    public Unit? actor;
    public bool isEcho;
    public float special_attack_raito;
    public float weapon_weaknes_raito;
    public int weapon_attr;
    public float attr_raito;
    public float over_critical_ratio;
    public List<Effect.MineEffect> mine_effects;

    public ActionResultVO(Unit target, Effect effect, string code, bool isShowEffect, Unit? actor, bool isEcho)
    {
        (unit_type, battle_index, party_index) = (target.unit_type, target.battle_index, target.party_index);
        (ability_code, this.actor, this.isEcho) = (code, actor, isEcho);
        hp_value.AddRange(effect.hp_value);
        mp_value.AddRange(effect.mp_value);
        barrier_hp_value.AddRange(effect.barrier_hp_value);
        isBlocked =
            target.real_barrier_hp > 0 && !effect.miss && barrier_hp_value.Count == 0 && hp_value.TrueForAll(static value => value == 0);
        (hp_type, mp_type) = (effect.hp_type, effect.mp_type);
        (miss, critical, over_critical) = (effect.miss, effect.critical, effect.over_critical);
        (double_flag, triple_flag) = (effect.double_flg, effect.triple_flg);
        (counter_flag, cover_flg) = (effect.counter_flg, effect.cover_flg);
        special_attack_raito = effect.special_attack_raito;
        weapon_weaknes_raito = effect.weapon_weaknes_raito;
        weapon_attr = effect.weapon_attr;
        attr_raito = effect.attr_raito;
        over_critical_ratio = (float)effect.over_critical_ratio;
        mine_effects = effect.mine_effects;
        if (MasterVO.Instance.ActiveAbilityMasterDic.TryGetValue(code, out var ability))
            ability_attributes = ability.effects.Count > 0 ? ability.effects[0].main_bonus_attrs : [];
        if (isShowEffect)
            effectName = effect.effect_name;
    }

    /// <summary>What each hit took off the barrier, until it broke.</summary>
    public IEnumerable<int> TakenOffBarrier()
    {
        int left = Math.Abs(barrier_hp_value.Sum()) - Math.Abs(hp_value.Sum());
        foreach (int hit in barrier_hp_value)
        {
            int taken = Math.Min(Math.Abs(hit), left);
            if (taken <= 0)
                yield break;
            left -= taken;
            yield return taken;
        }
    }

    /// <summary>
    /// One result for each effect of the target. An echo repeats what an action did before: only what comes up more often than half of the
    /// effects are many is shown as its repetition.
    /// </summary>
    public static List<ActionResultVO> BuildFor(Unit? target, string code, bool isShowEffect, Unit? actor, bool isEcho)
    {
        var results = new List<ActionResultVO>();
        if (target?.effect_infos is not { } effects)
            return results;
        for (int i = 0; i < effects.Count; i++)
        {
            var name = effects[i].effect_name;
            bool repeats = isEcho && effects.Take(i + 1).Count(effect => effect.effect_name == name) > effects.Count / 2;
            results.Add(new(target, effects[i], code, isShowEffect, actor, repeats));
        }
        return results;
    }
}
