using Newtonsoft.Json.Linq;
using static BattleServer.ActiveAbilityConst;

namespace BattleServer.Tests;

/// <summary>One unit that casts upon itself, so that a test can look at what an ability leaves, and at what clients hear of it.</summary>
sealed class StatusStage
{
    readonly Instance instance;

    /// <summary>Abilities are given as one effect each, under a name and aimed at the caster unless they say otherwise.</summary>
    public StatusStage(object? unit, params (string code, object effect)[] abilities)
    {
        var builder = new SnapshotBuilder();
        foreach (var (code, effect) in abilities)
        {
            var record = JObject.FromObject(new { target_kind = 4 });
            record.Merge(JObject.FromObject(effect));
            builder.Ability(code, new { duration_sec = record["duration_sec"] ?? 30 }, record);
        }
        var fields = JObject.FromObject(unit ?? new { });
        fields["active_ability_codes"] = new JArray(abilities.Select(ability => ability.code));
        instance = builder.Unit(fields).Start(new FixedRandom(0));
    }

    public Battle battle => instance.battle;

    public PlayerUnit unit => battle.player_units[0];

    public EnemyUnit enemy => (EnemyUnit)battle.enemy_units[0];

    public void Cast(params string[] codes)
    {
        foreach (var code in codes)
            unit.cast_ability(unit.active_abilities.Single(ability => ability.code == code));
    }

    public void Pass(float seconds)
    {
        for (var left = (int)(seconds * 1000); left > 0; left -= 500)
            battle.timer.update(500);
    }

    /// <summary>What clients have heard of statuses since the last time.</summary>
    public List<Notice> Notices() =>
        [
            .. instance
                .listen([], SnapshotBuilder.NOW)
                .Select(message => message["data"].Object)
                .Where(data => data["info_type"].Text == "buff_notify")
                .Select(data => data["info"].Object)
                .Select(info => new Notice(
                    (BUFF_KINDS)info["kind"].Int,
                    info["start"].Truth,
                    info["buff"].Truth,
                    info["value"].Int,
                    info["attr"].Int,
                    info["ability_code"].Text!
                )),
        ];
}

sealed record Notice(BUFF_KINDS kind, bool start, bool buff, int value = 0, int attr = 1, string code = "");
