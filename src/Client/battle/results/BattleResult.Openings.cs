/*
 * Prepares the window after a won battle: one opening for ordinary quests and raids, one for a
 * race for damage, one for score attacks. Each runs Open first, which takes in the battle, empties
 * the list of found items and writes the sums below the pages, and then hands its data to the body
 * that fits. Nothing moves yet: Show starts Pages, which begins whatever stands in body after the
 * missions. So an opening has to run before Show.
 */
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.Util;
using Orvane.VO;

namespace Orvane.Battle;

// One opening for each kind of quest.
public sealed partial class BattleResult
{
    /// <summary>The end of a chapter that leaves players glad.</summary>
    private const string reviewQuest = "code_quest_main_0305_50";

    /// <param name="winUnitCode">The fighter who struck the last blow; may be empty.</param>
    public void Initialize(BattleVO battleVO, List<BattlePartyVO> partyVOs, bool raid, Action<bool> returnMapCallBack, string winUnitCode)
    {
        Open(battleVO, returnMapCallBack, _dropItemAndExpResult);
        isRaid = raid;
        var reward = result.reward;
        // Entries without an item fall out here; their reward_item is read further down, where the
        // new fighters are gathered.
        var drops = reward.battleRewardItemVOs.Select(static entry => entry.item).OfType<ItemVO>().ToList();
        // Filled before the money joins the drops, so the entry made for money does not get into
        // this list.
        dropItemListCode.AddRange(drops.Select(static item => item.item_code));
        // Money is put in front of the other drops as an item of its own; a sum of 0 adds none.
        if (reward.money > 0)
            drops.Insert(0, new ItemVO(ItemMasterVO.MONEY_ITEM_CODE, reward.money));
        // A missing quest result or reward list gives an empty list, and that in turn means no
        // first victory.
        var firsts = result.questResultVO?.rewards?.OfType<RewardItemVO>().ToList() ?? [];
        // The nested lists become a single one. It serves three ends: fighters among the new ones,
        // one page group in Events, and no request for a review unless it is empty.
        var events = reward.eventrewardItemVOs?.SelectMany(static list => list).ToList() ?? [];
        // In a raid just the player's own parties are passed on, otherwise all of them. The note
        // for no loot is chosen in order: a hunt wins over crystals, and crystals count from 1
        // point on. The report goes along if it has at least two players, while the report button
        // that Open sets needs no more than a report.
        _dropItemAndExpResult.Initialize(
            new ResultRewards
            {
                Title = MasterVO.Instance.QuestMasterDic.GetValueOrDefault(battleVO.quest_code ?? "")?.name ?? "戦果",
                NoteOnNothing =
                    battleVO.hunting_vo is not null ? "強敵を討伐しました。"
                    : result.mage_point > 0 ? $"結晶が砕けました。\n{result.mage_point}魔導Ptを獲得しました。"
                    : "戦利品はありません。",
                Parties = partyVOs
                    .Where(party => !raid || party.player_id == App.core.playerVO.id)
                    .Select(static party => party.unitVOs)
                    .ToList(),
                Exp = reward.exp,
                Drops = drops,
                Firsts = firsts.Select(static first => first.GetItemVO(0)).OfType<ItemVO>().ToList(),
                // Fighters who were found join together with those whom the first victory brings.
                NewUnits = firsts
                    .Concat(reward.battleRewardItemVOs.Select(static entry => entry.reward_item).OfType<RewardItemVO>())
                    .Concat(events)
                    .Select(static given => given.units?.FirstOrDefault())
                    .OfType<UnitVO>()
                    .ToList(),
                IsFirstVictory = firsts.Count > 0,
                Events = [events],
                IsBossStep = battleVO.towerVO?.currentTowerStepMasterVO?.step_rank == true,
                WinUnitCode = winUnitCode,
                TeachesEquipment = battleVO.quest_code == TutorialDatas.TUTORIAL_RAID_CODE,
                IsRankedIn = result.time_attack_ranking_in,
                Report = result.battleReportVO is { players.Count: > 1 } report ? report : null,
                AsksForReview = battleVO.quest_code == reviewQuest && events.Count == 0 && !PlayerVO.IsSBPSUser,
                Completed = LentUnits.Return,
            }
        );
        App.core.badgeVO?.UpdateAchievement();
    }

    /// <param name="unitVO">Who dealt the most damage.</param>
    public void DamageRankingInitialize(BattleVO battleVO, Action<bool> returnMapCallBack, UnitVO? unitVO, long totalDamage)
    {
        Open(battleVO, returnMapCallBack, _damageRankingResult);
        var rewards = result.total_damage_rewards?.SelectMany(static list => list).ToList() ?? [];
        // Takes the first enemy as the one who was struck, so the battle needs at least one. The
        // battle's own totalDamage is passed as the best so far, beside the damage of this fight.
        _damageRankingResult.Initialize(unitVO, battleVO.enemy_unitVOs[0].master, totalDamage, battleVO.totalDamage, rewards);
        // It is always the same.
        _timeText.Node.Active = false;
    }

    public void ScoreAttackInitialize(BattleVO battleVO, UnitVO unitVO, Action<bool> returnMapCallBack)
    {
        // Opens with the ordinary body; whether the special one is needed is known after the term
        // has been looked up.
        Open(battleVO, returnMapCallBack, _scoreAttackBattleResult);
        var rows = MasterVO.Instance;
        // First throws when no row fits, so the quest needs its row here and that row a term
        // below.
        var fight = rows.score_attack_battle_masters.First(row => row.quest_code == battleVO.quest_code);
        var term = rows.score_attack_term_masters.First(row => row.code == fight.score_attack_term_code);
        // A term without a master fails this pattern too and goes the special way.
        if (term.GetScoreAttackMaster is { IsSpecialScoreAttack: false })
        {
            _scoreAttackBattleResult.Initialize(unitVO, result.scoreAttackResultVO);
            NoteDifficulty(fight);
        }
        else
        {
            // Pages reads body when the missions are done, so changing it here is enough for the
            // special page to be the one that begins.
            body = _spScoreAttackBattleResult;
            _spScoreAttackBattleResult.Initialize(unitVO, result);
        }
        ReplaceQuests(result.scoreAttackResultVO.completed_quests);
    }

    /// <summary>
    /// The common start of all openings. Begin comes before the other lines because they read
    /// result.
    /// </summary>
    private void Open(BattleVO battleVO, Action<bool> returnMapCallBack, ResultBody body)
    {
        Begin(battleVO, returnMapCallBack, body);
        dropItemListCode.Clear();
        _timeText.Text = Utils.ConvertMiliSecToTimeStringWithFewSec(result.total_time);
        // Without a reward money and experience show as 0, so races and score attacks can do
        // without one.
        _gainMoneyText.Text = $"{result.reward?.money ?? 0:#,0}";
        _gainExpText.Text = $"{result.reward?.exp ?? 0:#,0}";
        _reportButtonGO.Active = result.battleReportVO is not null;
    }

    /// <summary>
    /// Keeps the player's standing up to date on this side after an ordinary score attack; special
    /// ones leave it alone.
    /// </summary>
    private static void NoteDifficulty(ScoreAttackBattleMasterVO fight)
    {
        var standing = App.core.playerVO.score_attack_member;
        // Reaching the highest difficulty again counts like passing it. With a highest of 3, a win
        // at 4 makes it 4 and a win at 3 leaves it at 3, both clearing skipable; a win at 2
        // changes neither.
        if (fight.difficulty >= standing.max_difficulty)
            (standing.max_difficulty, standing.skipable) = (fight.difficulty, false);
        // Set after easier fights as well, so it can fall; the quest must be in QuestMasterDic.
        standing.currentClearQuestLv = MasterVO.Instance.QuestMasterDic[fight.quest_code].recommended_rank;
    }

    /// <summary>
    /// Puts completed quests in place of the known ones with the same code. Removing comes first,
    /// or the new entries would be taken out again. They end up at the end of the list, and a quest
    /// not known before is simply added.
    /// </summary>
    private static void ReplaceQuests(List<QuestVO> completed)
    {
        var quests = App.core.playerVO.quests;
        quests.RemoveAll(known => completed.Exists(quest => quest.quest_code == known.quest_code));
        quests.AddRange(completed);
    }
}
