using System.Numerics;
using Engine;
using Newtonsoft.Json.Linq;
using Orvane.Battle;
using Orvane.Battle.UI;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;

namespace Client.Tests.battle;

/// <summary>A battle on the screen. The engine works on a thread of its own: each frame waits for it, so that a battle goes the same way again.</summary>
public abstract class BattleTest : GameTest
{
    protected static BattleUIManager Hud => App.core.currentBattle!.uiManager!;

    /// <summary>Begins a battle and plays until both sides stand ready, or until a lesson keeps them from it.</summary>
    /// <param name="strength">How much harder than usual the player's parties strike.</param>
    /// <param name="hasQuickGauge">One blow brings the points for three special skills.</param>
    /// <param name="leader">The row of whoever fights in the first place.</param>
    /// <param name="onlyWave">The group of enemies to fight, in place of all waves: one of the battle's or of the rows.</param>
    protected void Begin(
        string battle = "waves",
        string questCode = "",
        bool isAutomatic = false,
        int strength = 1,
        bool hasQuickGauge = false,
        string? onlyWave = null,
        string? leader = null
    )
    {
        App.Chance = new Random(1);
        var snapshot = SampleBattle.ReadSnapshot(battle);
        foreach (var unit in snapshot["player_data"]!["party_units"]!)
        {
            unit["total_offense"] = (int)unit["total_offense"]! * strength;
            if (hasQuickGauge)
                unit["special_point_normal_attack"] = 3000;
        }
        if (onlyWave is not null)
        {
            SampleGame.Begin();
            SampleBattle.MeetOnly(onlyWave, snapshot);
        }
        if (leader is not null)
        {
            SampleGame.Begin();
            Replace(leader, snapshot);
        }
        ScreenBattle.Begin(snapshot, questCode);
        BattleAuto.Instance.is_auto = isAutomatic;
        PlayUntil(static () => App.core.currentBattle is { HasBegun: true } || IsTelling, 30);
    }

    /// <summary>His skills strike like the first one's in the file, but have the costs, needs and forms of their rows.</summary>
    private static void Replace(string unitCode, JObject snapshot)
    {
        var fighter = snapshot["player_data"]!["party_units"]![0]!;
        var like = (JObject)snapshot[(string)fighter["active_ability_codes"]![0]!]!;
        var rows = MasterVO.Instance;
        var skills = rows.UnitMasterDic[unitCode].initial_active_ability_codes;
        // Nobody fights twice.
        foreach (var twin in snapshot["player_data"]!["party_units"]!.Where(unit => (string?)unit["code"] == unitCode))
            twin["code"] = fighter["code"]!.DeepClone();
        fighter["code"] = unitCode;
        fighter["active_ability_codes"] = new JArray(skills);
        var special = (JObject)snapshot[(string)fighter["special_ability_codes"]![0]!]!;
        var specials = rows.UnitMasterDic[unitCode].initial_special_ability_codes;
        fighter["special_ability_codes"] = new JArray(specials);
        var forms = skills
            .Select(code => rows.ActiveAbilityMasterDic[code].special_ability_code)
            .Where(code => !string.IsNullOrEmpty(code));
        foreach (var code in specials.Where(code => snapshot[code] is null))
            snapshot[code] = Special(rows.ActiveAbilityMasterDic[code], special);
        foreach (var code in skills.Concat(forms).Concat(ActiveAbilityMasterVO.collect_next_active_ability_codes(skills)))
        {
            var row = rows.ActiveAbilityMasterDic[code];
            var record = (JObject)like.DeepClone();
            (record["code"], record["name"], record["mp"], record["recast_sec"]) = (code, row.name, row.mp, row.recast_sec);
            record["special_ability_code"] = row.special_ability_code ?? "";
            (record["next_active_ability_code"], record["next_change_count"]) = (row.next_active_ability_code ?? "", 1);
            (record["required_buff_codes"], record["required_buff_amount"]) = (
                new JArray(row.required_buff_codes ?? []),
                row.required_buff_amount
            );
            snapshot[code] = record;
        }
    }

    private static JObject Special(ActiveAbilityMasterVO row, JObject like)
    {
        var record = (JObject)like.DeepClone();
        (record["code"], record["group_code"], record["name"]) = (row.code, row.group_code, row.name);
        record["reduce_special_point"] = row.reduce_special_point;
        record["effects"] = new JArray(
            row.effects.Select(static effect => new JObject
            {
                ["kind"] = effect.kind,
                ["target_kind"] = effect.target_kind,
                ["main_bonus"] = 50,
                ["activation_ratio"] = 1000,
            })
        );
        return record;
    }

    /// <inheritdoc cref="GameTest.PlayUntil"/>
    protected void PlayUntil(Func<bool> holds, double seconds) => base.PlayUntil(holds, seconds: seconds);

    /// <summary>The navigator speaks, and the battle stands still.</summary>
    protected static bool IsTelling => DialogManager.isOpenAnyDialog || TutorialPlayer.instance.playing;

    protected void PlayBattle(double seconds)
    {
        for (double played = 0; played < seconds; played += 1.0 / 60)
            Step();
    }

    /// <summary>One frame, and what the battle's engine makes of it.</summary>
    protected void Step()
    {
        GoOn();
        if (Stage.Root.GetBelow<LocalBattle>() is var host && host != null)
            host.WaitForEngine();
    }

    /// <summary>As the clock shows it.</summary>
    protected static string TimeLeft() =>
        string.Join(":", Hud.Node.GetBelow<CandleClock>(hiddenToo: true)!.Node.GetAllBelow<NumberLabel>().Select(number => number.Text));

    /// <summary>Where somebody's face is, for the finger.</summary>
    protected static Vector2 FaceOf(int place) => Hud.faceManager.faces[place].Node.StagePosition + new Vector2(0, 40);
}
