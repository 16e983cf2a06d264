/*
 * Builds a solo battle out of a snapshot and loads its scene. Begin fills one BattleVO with the
 * player's parties, the enemies of each wave and, where the snapshot has one, a rival; then it
 * puts the battle into App.core and the snapshot into LocalBattleDataStore before the scene loads.
 * When the battle asks to be judged, JudgeHere takes the report out of that same store and turns
 * it into the result that is kept on the current battle.
 */
using Newtonsoft.Json.Linq;
using Orvane.Battle;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Tools;

/// <summary>Shows the battle of a snapshot on the screen, as if the server had just begun it. Needs no server.</summary>
public static class ScreenBattle
{
    /// <param name="snapshot">As <see cref="SampleBattle.ReadSnapshot"/> gives it.</param>
    /// <param name="questCode">The quest that the battle stands for; it tells the place and the music.</param>
    public static SoloBattle Begin(JObject snapshot, string questCode = "")
    {
        SampleGame.Begin();
        var core = App.core;
        var battle = new BattleVO
        {
            id = (int)snapshot["battle"]!["id"]!,
            quest_code = questCode,
            limit_time = (int)snapshot["battle"]!["limit_time"]!,
            owner_id = core.playerVO.id,
            battleType = BattleVO.BattleType.SOLO,
            iEnemyGroupCodes = [.. snapshot["battle"]!["enemy_group_codes"]!.Select(static code => (string)code!)],
        };
        TakeParties(core, battle, snapshot);
        TakeEnemies(battle, snapshot);
        // Comes after TakeParties, which sets the party kind to MAIN; a rival must overwrite that
        // with PVP.
        TakeRival(core, battle, snapshot["enemy_data"]);
        core.currentBattleVO = battle;
        core.currentRaidBattle = null;
        LocalBattleDataStore.set(snapshot);
        App.proxy.realtimeBattleProxy.OpenBattleCh(battle);
        var solo = core.currentSoloBattle = new SoloBattle("", isTutorial: false) { record = battle, Judge = JudgeHere };
        solo.LoadScene(static scene => scene.Initialize());
        return solo;
    }

    /// <summary>Does for a sample what the server does with the engine's report.</summary>
    private static void JudgeHere(Action callback)
    {
        // Held here before the store is cleared, because the time and the sums are still read from
        // it below.
        var report = LocalBattleDataStore.instance.data!;
        LocalBattleDataStore.clear();
        App.proxy.realtimeBattleProxy.DestroyLocalBattle();
        // A missing total_time counts as 0, but battle_report must be there. Money and exp are
        // fixed sums, however the battle went.
        App.core.currentBattleVO!.battleResultVO = new BattleResultVO
        {
            ap = App.core.playerVO.ap,
            rank_exp = App.core.playerVO.rank_exp,
            total_time = (int?)report["total_time"] ?? 0,
            reward = new()
            {
                money = 820,
                exp = 640,
                battleRewardItemVOs = [],
                eventrewardItemVOs = [],
            },
            battleReportVO = Report((JObject)report["battle_report"]!),
            displayable_bounties = [],
        };
        callback();
    }

    /// <summary>The engine's sums are named "ID/take", "ID/give" and "ID/heal", with "-count" for how often.</summary>
    private static BattleReportVO Report(JObject sums)
    {
        var report = new BattleReportVO();
        foreach (var (key, value) in sums)
        {
            // Skips whatever is not a whole number under a key of one number, one slash and one
            // word. With "101/give" the unit is 101 and the kind is "give"; "total" or "a/give" is
            // passed over.
            if (key.Split('/') is not [var id, var kind] || !int.TryParse(id, out int unit) || value is not { Type: JTokenType.Integer })
                continue;
            var list = kind switch
            {
                "take" => report.takeDamages,
                "take-count" => report.takeDamagesCount,
                "give" => report.giveDamages,
                "give-count" => report.giveDamagesCount,
                "heal" => report.heal,
                "heal-count" => report.healCount,
                _ => null,
            };
            // Only the size of a sum is kept, so "101/give" with -250 is stored as
            // giveDamages[101] = 250. Unknown kinds have no list and are dropped.
            if (list is not null)
                list[unit] = Math.Abs((int)value);
        }
        return report;
    }

    private static void TakeParties(AppCore core, BattleVO battle, JObject snapshot)
    {
        core.selectedPartyKind = battle.partyKind = (int)PartyVO.KINDS.MAIN;
        core.selectedPartyVOs = [];
        // Every party_index gives one PartyVO for the selection and one BattlePartyVO for the
        // battle, both filled from the same members.
        foreach (var members in snapshot["player_data"]!["party_units"]!.GroupBy(static unit => (int)unit["party_index"]!))
        {
            var party = new PartyVO { index = members.Key, leader_index = 0 };
            // Counts parties from one where PartyVO counts from zero: party_index 0 of the
            // snapshot is 1 here. The passive ability is read from the party's first member alone,
            // and is empty if that has none.
            var entry = new BattlePartyVO
            {
                player_id = core.playerVO.id,
                player_name = core.playerVO.name,
                player_rank = core.playerVO.rank,
                party_index = members.Key + 1,
                leader_index = 0,
                selected_passive_ability_code = (string?)members.First()["passive_ability_code"] ?? "",
                changeParty = BattlePartyVO.CHANGE_PARTY_IN,
            };
            foreach (var member in members)
            {
                var unit = Unit(core, member);
                party.party_units.Add(
                    new()
                    {
                        unit_id = unit.id,
                        unit_code = unit.unit_code,
                        unit_index = (int)member["index"]!,
                    }
                );
                entry.unitVOs.Add(unit);
            }
            core.selectedPartyVOs.Add(party);
            battle.battle_partyVOs.Add(entry);
        }
    }

    /// <summary>
    /// Finds the member among the player's own units by its code and writes the snapshot's id and
    /// party into that very unit. The player must own the code, since a unit that is not found
    /// fails at the first assignment.
    /// </summary>
    private static UnitVO Unit(AppCore core, JToken member)
    {
        var code = (string)member["code"]!;
        var unit = core.unitVOs.Find(owned => owned.unit_code == code)!;
        unit.id = (int)member["id"]!;
        unit.partyIndex = (int)member["party_index"]!;
        return unit;
    }

    private static void TakeRival(AppCore core, BattleVO battle, JToken? rival)
    {
        if (rival is null)
            return;
        core.selectedPartyKind = battle.partyKind = (int)PartyVO.KINDS.PVP;
        // The renaming below would otherwise change the snapshot, which Begin hands to the store
        // afterwards.
        rival = rival.DeepClone();
        // The client names two things otherwise than the engine.
        foreach (var unit in rival["party_units"]!)
        {
            // The code is copied to unit_id, and the plain effect name is wrapped in an object:
            // "x" becomes { "name": "x" }.
            unit["unit_id"] = unit["code"];
            unit["default_battle_effect"] = new JObject { ["name"] = unit["default_battle_effect"] };
        }
        battle.pvpRivalVO = rival.ToObject<PvPRivalVO>()!;
        // The list holds this rival alone, and its power is a fixed number that does not come from
        // the snapshot.
        App.proxy.pvpProxy.pvpRivalList = [new() { id = battle.pvpRivalVO.enemy_player.id, power = 31_460 }];
    }

    private static void TakeEnemies(BattleVO battle, JObject snapshot)
    {
        for (int wave = 0; wave < battle.iEnemyGroupCodes.Count; wave++)
        {
            string group = battle.iEnemyGroupCodes[wave];
            int place = 1;
            // The group's code must be a key of the snapshot, and each enemy's code a key of the
            // enemy rows.
            foreach (var enemy in snapshot[group]!["enemy_units"]!)
            {
                var view = MasterVO.Instance.EnemyUnitMasterDic[(string)enemy["code"]!].BuildEnemyUnitVO(group);
                // Places start at one in each wave and ten is added per wave, so the third enemy
                // of the second wave gets 3 + 10 = 13. An eleventh enemy in the first wave would
                // share 11 with the first enemy of the second.
                view.battle_index = place++ + 10 * wave;
                // All three start from the snapshot's maximum, so the enemy begins with full
                // health.
                view.max_hp = view.real_hp = view.battle_real_hp = (int)enemy["max_hp"]!;
                battle.enemy_unitVOs.Add(view);
            }
        }
    }
}
