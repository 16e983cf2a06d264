using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Orvane.Battle;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;

namespace Orvane.Proxy;

// The end of a battle, and what it leaves with the player.
public sealed partial class BattleProxy
{
    /// <summary>Sends the engine's report. The result stands in the battle's record when the call comes.</summary>
    /// <param name="rival_rank">-1 when nobody was challenged.</param>
    public void Finish(string? event_code, Action? callback, int rival_rank)
    {
        App.core.currentMatchingVO = null;
        var message = new JObject
        {
            ["event_code"] = event_code,
            ["from_client"] = LocalBattleDataStore.instance.data,
            ["rival_rank"] = rival_rank,
        };
        LocalBattleDataStore.clear();
        App.proxy.realtimeBattleProxy.DestroyLocalBattle();
        // The server may have judged a battle whose answer could not be read: asked again, it gives the same answer.
        var id = Guid.NewGuid();
        sendReport = () =>
            loader.PostJSON(
                "/api/battles/finish.json",
                message,
                reply =>
                {
                    sendReport = null;
                    var (battle, result) = (App.core.currentBattleVO!, BuildBattleResultVO(reply));
                    result.clanAchievements.InsertRange(0, battle.battleResultVO.clanAchievements);
                    battle.battleResultVO = result;
                    TakeEntryItem(result);
                    callback?.Invoke();
                },
                OnFinishRefused,
                modal: AppLoader.MODAL_TYPE.CLEAR_IMAGE,
                // A server that has died is there again within seconds, and minutes of fighting are worth the wait.
                moreTries: 10,
                id: id
            );
        sendReport();
    }

    /// <summary>Minutes of fighting stand in a report whose answer was lost: the player decides whether to give them up.</summary>
    /// <param name="reason">The server's words, where it has said why it could not take the report.</param>
    public void OfferReportAgain(string reason = "")
    {
        if (sendReport is not null)
            DialogManager.Open(
                YesNoDialog.Build(
                    "確認",
                    reason.Length > 0 ? reason : "戦闘結果を送信できませんでした。\nもう一度送信しますか？",
                    sendReport,
                    App.ReturnToTitle,
                    "リトライ",
                    "諦める"
                ),
                cannotCloseByModal: true
            );
    }

    /// <param name="onComplete">Gets the server's reply.</param>
    public void Surrender(string? event_code, Action<string>? onComplete) =>
        loader.PostJSON(
            "/api/battles/surrender.json",
            new JObject { ["event_code"] = event_code, ["from_client"] = LocalBattleDataStore.instance.data },
            reply => onComplete?.Invoke(reply.ToString(Formatting.None))
        );

    /// <summary>Adds to the player what the battle brought and takes what it cost. Runs once, on the way back to the map.</summary>
    public void UpdateAfterBattleResult(BattleResultVO battleResultVO)
    {
        Utils.Log($"battleResultVO.ap = {battleResultVO.ap}");
        // A duel that was given up has no result. What it cost was told when it began.
        if (App.core.currentBattleVO?.pvpRivalVO is not null && battleResultVO.pvp_master is null)
            return;
        var player = App.core.playerVO;
        player.UpdateNextApRecovery();
        player.current_common_chapter_code = battleResultVO.current_common_chapter_code;
        player.current_quillan_chapter_code = battleResultVO.current_quillan_chapter_code;
        player.current_talvor_chapter_code = battleResultVO.current_talvor_chapter_code;
        player.current_mireth_chapter_code = battleResultVO.current_mireth_chapter_code;
        player.current_corvin_chapter_code = battleResultVO.current_corvin_chapter_code;
        TakeFromStack(battleResultVO.required_item_code, battleResultVO.required_item_num);
        if (battleResultVO.reward is { } reward)
            AddReward(reward);
        foreach (
            var earned in battleResultVO
                .total_damage_rewards.Concat(battleResultVO.sp_score_attack_rewards)
                .SelectMany(static group => group)
        )
            earned.AddWhatFits();
        if (battleResultVO.questResultVO is { } questResult)
            App.proxy.questProxy.UpdateWithQuestResultVO(questResult);
        player.TakeBounties(battleResultVO.displayable_bounties ?? []);
        // The server's totals hold all of it already.
        (player.ap, player.bp, player.ebp) = (battleResultVO.ap, battleResultVO.bp, battleResultVO.ebp);
        (player.bpr.Value, player.ebpr.Value) = (player.bp, player.ebp);
        player.rank_exp = battleResultVO.rank_exp;
        if (battleResultVO.units is { } fighters)
            UpdateUnitVOs(fighters);
    }

    /// <summary>Sends the report of the last battle; nothing once the server has answered it.</summary>
    private Action? sendReport;

    /// <summary>Without a result nothing goes on from here.</summary>
    private void OnFinishRefused(ServerRequest request)
    {
        if (!AppLoader.HasRefused(request))
            return;
        if (AppLoader.HasFailed(request))
        {
            OfferReportAgain(AppLoader.MessageOf(request));
            return;
        }
        sendReport = null;
        DialogManager.Open(ConfirmDialog.Build("確認", AppLoader.MessageOf(request), App.ReturnToTitle, "決定"));
    }

    /// <summary>Stamina is counted by the server; any other item that opens a quest is taken here.</summary>
    private static void TakeEntryItem(BattleResultVO result)
    {
        if (
            result.questResultVO?.quest is not { quest_code: { } code }
            || code.Contains("raid")
            || App.core.currentBattleVO!.questKind == (int)QuestMasterVO.KIND.DAMAGERACE
            || !MasterVO.Instance.QuestMasterDic.TryGetValue(code, out var quest)
            || MasterVO.Instance.ItemMasterDic.GetValueOrDefault(quest.required_item_code ?? "") is { IsStamina: true }
        )
            return;
        TakeFromStack(quest.required_item_code, quest.required_item_num);
    }

    private static void TakeFromStack(string? itemCode, int num)
    {
        if (num > 0 && App.core.items.Find(stack => stack.item_code == itemCode) is { } stack)
            stack.num -= num;
    }

    /// <summary>Call it before the server's totals are taken over.</summary>
    private static void AddReward(BattleRewardVO reward)
    {
        App.core.playerVO.money += reward.money;
        App.core.playerVO.Normalize();
        reward.battleRewardItemVOs.ForEach(static item => item.AddToPlayer());
        foreach (var earned in reward.eventrewardItemVOs.SelectMany(static group => group))
            earned.AddWhatFits();
    }
}
