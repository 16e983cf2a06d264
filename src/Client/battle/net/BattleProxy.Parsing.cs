using Newtonsoft.Json.Linq;
using Orvane.Battle;
using Orvane.Core;
using Orvane.VO;
using Rules.Lessons;

namespace Orvane.Proxy;

// From the server's start data to the battle of the session: its enemies, the other players' parties, and the player's own.
public sealed partial class BattleProxy
{
    /// <summary>The highest place of a unit that goes into a raid.</summary>
    public const int RAID_BATTLE_UNIT_LIMIT = 3;

    /// <summary>Makes the battle of the session. The members of a room get the same data as its owner, by the live connection.</summary>
    public void ParseBattleStart(JToken json, Action? callback, bool isRaid, bool isSpScoreAttack)
    {
        if (!Given(json["battle"]))
        {
            callback?.Invoke();
            return;
        }
        SoundManager.Instance.bgmPlayer.FadeOutAll(1);
        var battle = BuildVO<BattleVO>(json["battle"]);
        battle.partyKind = App.core.selectedPartyKind;
        battle.enemy_unitVOs = [];
        battle.iEnemyGroupCodes.Clear();
        if (!battle.IsDuel)
            AddEnemies(battle, json["battle"]!["enemy_group_codes"]);
        bool isDevelopers = App.IsDevelopmentBuild && Given(json["debug_parties"]);
        if (isDevelopers)
            AddDebugParties(battle, json["debug_parties"]!);
        SetBattleStart(battle, json, () =>
        {
            if (!isDevelopers)
                AddSelfBattlePartiesTo(battle, isRaid, isSpScoreAttack);
            callback?.Invoke();
        });
        GatherVoices(battle);
    }

    /// <summary>What the fighters may say in the battle that was begun last, by package name.</summary>
    public List<string> voicePaths { get; } = [];

    private void GatherVoices(BattleVO battle)
    {
        bool isFirst = battle.quest_code == LessonBattle.First;
        var fighters = battle.battle_partyVOs.SelectMany(static party => party.unitVOs).Select(static unit => unit.unit_code).ToHashSet();
        voicePaths.Clear();
        voicePaths.AddRange(
            App.core.voiceMasters.Where(line =>
                    !string.IsNullOrEmpty(line.number)
                    && fighters.Contains(line.unit_code)
                    && (isFirst ? line.IsNotIgnoreInTutorial : line.IsBattleKind)
                )
                .Select(static line => line.voice_path)
                .Distinct()
        );
    }

    public void SetBattleStart(BattleVO vo, JToken json, Action? callback)
    {
        AddOtherBattleParties(vo, Required(json, "other_parties"));
        vo.UpdateBattleUnits();
        // A battle inside the client says so itself when its scene begins.
        vo.battleType = BattleVO.BattleType.RAID;
        // A series goes on, and a second try begins, before he has been told.
        vo.battleResultVO.clanAchievements = App.core.currentBattleVO?.battleResultVO?.clanAchievements ?? [];
        App.core.currentBattleVO = vo;
        if (App.core.currentRaidBattle is null && (bool)Required(json, "raid_flag"))
        {
            App.core.currentRaidBattle = new RaidBattle { record = vo };
            if (Given(json["raid_difficulty"]))
                App.core.currentRaidBattle.SetRaidDifficulty((int)json["raid_difficulty"]!);
        }
        if (App.core.currentRaidBattle is { } raid)
            raid.record = vo;
        if (App.core.currentMatchingVO is null && Given(json["matching"]))
            App.core.currentMatchingVO = Decode<MatchingVO>(json["matching"]!);
        callback?.Invoke();
    }

    /// <summary>One group a wave. The engine counts them 1, 2, 3 ..., then 11, 12 ..., then 21 ...</summary>
    private static void AddEnemies(BattleVO battle, JToken? groupCodes)
    {
        int wave = 0;
        foreach (string code in (groupCodes ?? new JArray()).Select(group => (string)group!))
        {
            battle.enemy_unitVOs.AddRange(BuildEnemyUnitVOsForBattle(code, wave++));
            battle.iEnemyGroupCodes.Add(code);
        }
    }

    private static IEnumerable<EnemyUnitVO> BuildEnemyUnitVOsForBattle(string groupCode, int wave)
    {
        int place = wave * 10;
        foreach (string enemyCode in App.core.enemyGroupMasterVOs[groupCode].enemy_unit_codes)
        {
            var enemy = App.core.enemyUnitMasterDic[enemyCode].BuildEnemyUnitVO(groupCode);
            enemy.battle_index = ++place;
            yield return enemy;
        }
    }

    /// <summary>Enemies as a server describes them. Nothing calls it; those of our battles are made from their rows.</summary>
    public static List<EnemyUnitVO?> BuildEnemyUnitVOs(JToken json) => [.. Required(json, "enemy_units").Select(BuildEnemyUnitVO)];

    public static EnemyUnitVO? BuildEnemyUnitVO(JToken? json)
    {
        if (!Given(json))
            return null;
        var enemy = new EnemyUnitVO();
        json2vo(enemy, json);
        enemy.BuildEffects();
        return enemy;
    }

    private void AddOtherBattleParties(BattleVO battle, JToken parties)
    {
        foreach (var json in parties)
        {
            int playerId = (int)Required(json, "player_id");
            if (battle.GetBattlePartyVO(playerId) is not null)
                continue;
            var party = new BattlePartyVO
            {
                player_id = playerId,
                leader_index = (int)Required(json, "leader_index"),
                selected_passive_ability_code = (string?)Required(json, "passive_ability_code") ?? "",
            };
            json2vo(party, json);
            party.unitVOs.AddRange(Required(json, "units").Select(unit => BuildOrUpdateUnitVO(unit)));
            battle.battle_partyVOs.Add(party);
        }
    }

    private static void AddSelfBattlePartiesTo(BattleVO battle, bool isRaid, bool isSpScoreAttack)
    {
        var player = App.core.playerVO;
        int index = 0;
        foreach (var chosen in App.core.selectedPartyVOs)
        {
            index++;
            if (chosen.unitIds.Count == 0 || (isRaid && battle.GetBattlePartyVO(player.id)?.player_name == player.name))
                continue;
            var party = new BattlePartyVO
            {
                player_id = player.id,
                player_name = player.name,
                player_rank = player.rank,
                party_index = index,
                leader_index = chosen.leader_index,
                selected_passive_ability_code = chosen.selected_passive_ability_code,
                changeParty = BattlePartyVO.CHANGE_PARTY_IN,
            };
            party.unitVOs.AddRange(isSpScoreAttack ? chosen.GetSpScoreAttackUnitVOs().OfType<UnitVO>() : OwnFor(chosen, isRaid));
            party.unitVOs.ForEach(MakeReady);
            party.SortPartyUnitIndexAscending();
            battle.battle_partyVOs.Add(party);
        }
    }

    private static IEnumerable<UnitVO> OwnFor(PartyVO party, bool isRaid) =>
        party
            .unitVOs.OfType<UnitVO>()
            .Where(unit => !isRaid || (unit.battle_index != 0 && unit.party_unit_index <= RAID_BATTLE_UNIT_LIMIT));

    private static void MakeReady(UnitVO unit)
    {
        unit.action_inquiry = false;
        unit.settedActiveAbilityVOs.ForEach(static skill => skill.left_msec = 0);
        // He has no number of his own: the server counts him by his place.
        if (unit is SpScoreAttackUnitVO { IsRental: true })
            unit.battle_index = unit.party_unit_index - PartyVO.MAX_PARTY_UNIT_NUM * App.core.playerVO.id;
    }
}
