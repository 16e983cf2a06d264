/*
 * Starts, completes, cancels and shortens training camps on the server and keeps the player's
 * progress_training_camp_parties in step. Each request changes local state only in its reply
 * handler and runs the caller's callback after that, so the callback sees the updated list and
 * items. Starting adds a party, completing and cancelling remove it by id, and shortening changes
 * its end time in place.
 */
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>Sends fighters to a camp, from which they bring things.</summary>
public sealed class TrainingCampProxy : BaseProxy
{
    /// <param name="callback">Gets the party on its way.</param>
    /// <param name="badgeCallback">Runs after it.</param>
    public void StartTrainingCamp(
        string code,
        List<int> unitIds,
        int timeSavingItemNum,
        string? timeSavingItemCode = null,
        Action<TrainingCampPartyVO>? callback = null,
        Action? badgeCallback = null
    )
    {
        var body = new JObject { ["code"] = code, ["unit_ids"] = new JArray(unitIds) };
        // The number is sent only when items are really used, while the code below is set in every
        // case, even when null.
        if (timeSavingItemNum > 0)
            body["time_saving_item_num"] = timeSavingItemNum;
        body["time_saving_item_code"] = timeSavingItemCode;
        loader.PostJSON("/api/training_camps/start.json", body, reply =>
        {
            var party = Decode<TrainingCampPartyVO>(reply);
            Parties.Add(party);
            // A caller that passes a number above zero must pass the item's code too; the
            // exclamation mark only quiets the compiler and checks nothing at run time.
            if (timeSavingItemNum > 0)
                App.proxy.inventoryProxy.ReduceItem(timeSavingItemCode!, timeSavingItemNum);
            callback?.Invoke(party);
            badgeCallback?.Invoke();
        });
    }

    /// <param name="callback">Gets what they have brought, and whether they did especially well.</param>
    /// <param name="errorCallback">Gets the reason, which it tells the player.</param>
    public void CompleteTrainingCamp(int id, Action<List<ItemVO>, bool>? callback = null, Action<string>? errorCallback = null) =>
        loader.PostJSON(
            "/api/training_camps/complete.json",
            new JObject { ["id"] = id },
            reply =>
            {
                bool isGreatSuccess = (bool)Required(reply, "is_great_success");
                var rewards = DecodeAll<RewardItemVO>(Required(reply, "reward_items"));
                // If no party with this id is in the list, nothing is removed and the rewards are
                // still handed out.
                Parties.RemoveAll(party => party.id == id);
                var found = GetItemScreenPop(rewards);
                callback?.Invoke(found, isGreatSuccess);
            },
            errorCallback is null ? null : request => errorCallback(ReasonOf(request, otherwise: "合宿の結果を受け取れませんでした"))
        );

    /// <summary>Gives the player what they have brought.</summary>
    /// <returns>What of it can be shown among things.</returns>
    public List<ItemVO> GetItemScreenPop(List<RewardItemVO> rewards)
    {
        // Changes the player's belongings, so calling this twice with the same rewards adds them
        // twice.
        rewards.ForEach(static reward => reward.AddToPlayer());
        // Rewards whose GetItemVO gives null are dropped here, so the list can be shorter than
        // rewards although all of them were added above.
        return [.. rewards.Select(static reward => reward.GetItemVO(0)).OfType<ItemVO>()];
    }

    public void CancelTrainingCamp(int id, Action? callback) =>
        loader.PostJSON("/api/training_camps/cancel.json", new JObject { ["id"] = id }, _ =>
        {
            Parties.RemoveAll(party => party.id == id);
            callback?.Invoke();
        });

    public void ShortenedTrainingCamp(int id, string itemCode, int itemNum, Action? callback) =>
        loader.PostJSON(
            "/api/training_camps/use_time_saving_item.json",
            new JObject
            {
                ["id"] = id,
                ["item_code"] = itemCode,
                ["item_num"] = itemNum,
            },
            reply =>
            {
                // Copies only end_at onto the party already in the list, so whoever holds that
                // object sees the new time. The items are deducted below even when no such party
                // is found.
                if (Parties.Find(party => party.id == id) is { } running)
                    running.end_at = Decode<TrainingCampPartyVO>(reply).end_at;
                App.proxy.inventoryProxy.ReduceItem(itemCode, itemNum);
                callback?.Invoke();
            }
        );

    /// <summary>
    /// Looked up anew on each use and not copied, so Add and RemoveAll work directly on the
    /// player's own list.
    /// </summary>
    private static List<TrainingCampPartyVO> Parties => App.core.playerVO.progress_training_camp_parties;
}
