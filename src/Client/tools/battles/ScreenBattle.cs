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
        SampleGame.LogIn();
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
        core.currentBattleVO = battle;
        core.currentRaidBattle = null;
        LocalBattleDataStore.set(snapshot);
        App.proxy.realtimeBattleProxy.OpenBattleCh(battle);
        var solo = core.currentSoloBattle = new SoloBattle("", isTutorial: false);
        solo.enemy_group_codes = battle.iEnemyGroupCodes;
        solo.LoadScene(static scene => scene.Initialize());
        return solo;
    }

    private static void TakeParties(AppCore core, BattleVO battle, JObject snapshot)
    {
        core.selectedPartyKind = (int)PartyVO.KINDS.MAIN;
        core.selectedPartyVOs = [];
        foreach (var members in snapshot["player_data"]!["party_units"]!.GroupBy(static unit => (int)unit["party_index"]!))
        {
            var party = new PartyVO { index = members.Key, leader_index = 0 };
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

    private static UnitVO Unit(AppCore core, JToken member)
    {
        var code = (string)member["code"]!;
        var unit = core.unitVOs.Find(owned => owned.unit_code == code)!;
        unit.id = (int)member["id"]!;
        unit.partyIndex = (int)member["party_index"]!;
        return unit;
    }

    private static void TakeEnemies(BattleVO battle, JObject snapshot)
    {
        for (int wave = 0; wave < battle.iEnemyGroupCodes.Count; wave++)
        {
            string group = battle.iEnemyGroupCodes[wave];
            int place = 1;
            foreach (var enemy in snapshot[group]!["enemy_units"]!)
            {
                var view = MasterVO.Instance.EnemyUnitMasterDic[(string)enemy["code"]!].BuildEnemyUnitVO(group);
                view.battle_index = place++ + 10 * wave;
                battle.enemy_unitVOs.Add(view);
            }
        }
    }
}
