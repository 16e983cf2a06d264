/*
 * Sends the player's tower actions to the server and brings the session into line once a reply
 * succeeds. Replies that carry a tower pass through UpdateTowerVO, which puts the new record in
 * App.core.playerVO.towers before the caller's callback runs. Costs and revivals are worked out
 * here instead, from master data and from the records the caller passes in. Refusals that go to
 * errorCallBack end in a dialog that leads home.
 */
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>Climbs the towers. Whatever the server tells of one replaces the session's record of it.</summary>
public sealed class TowerProxy : BaseProxy
{
    /// <param name="notFound">Runs instead when the answer tells of no run. Without it such an answer can't be read.</param>
    public void EnterTower(string code, int useItemCount, Action<TowerVO> callback, Action? notFound = null) =>
        loader.GetJSON(
            $"/api/towers/{code}.json",
            new Param { ["use_count"] = useItemCount },
            reply =>
            {
                // With notFound given, an array or an object without a usable tower_code ends
                // here: nothing is stored and no entry is paid.
                if (notFound is not null && !(reply is JObject run && Given(run["tower_code"])))
                {
                    notFound();
                    return;
                }
                // Checked before decoding, because UpdateTowerVO matches records by this code.
                Required(reply, "tower_code");
                var tower = Decode<TowerVO>(reply);
                App.proxy.achievementProxy.UpdateAchievement(reply);
                UpdateTowerVO(tower);
                callback(tower);
                // The entry item is deducted after the callback has run, whereas Retry deducts it
                // first. A callback that shows the item's count depends on this order.
                PayEntry(tower);
            },
            errorCallBack
        );

    /// <summary>
    /// The reply is the tower as it stands after the attack. It is stored first, so the callback
    /// finds the same record in the player's list.
    /// </summary>
    public void AttackWall(string step_code, List<int> ids, Action<TowerVO> callback) =>
        loader.PostJson<TowerVO>("/api/towers/attack_wall.json", new Param { ["step_code"] = step_code, ["unit_ids"] = ids }, tower =>
        {
            UpdateTowerVO(tower!);
            callback(tower!);
        });

    /// <summary>Lets all fighters of an event tower rest. The caller heals his own records.</summary>
    public void ReviveUnitsBySpiral(string tower_code, Action callback, Action? errorcallback = null) =>
        loader.PostJson<TowerVO>(
            "/api/towers/revive_units_by_spiral.json",
            new Param { ["code"] = tower_code },
            _ =>
            {
                // The reply is ignored, so the price comes from the tower's master record and is
                // deducted here.
                var tower = MasterVO.Instance.TowerMasterDic[tower_code];
                App.core.TakeItem(tower.heal_required_item_code, tower.heal_required_item_num);
                callback();
            },
            errorcallback is null ? null : _ => errorcallback()
        );

    /// <summary>
    /// Towers missing from the reply keep the record they had, since UpdateTowerVO touches one code
    /// at a time.
    /// </summary>
    public void GetOpenSpiralTowers(Action<List<TowerVO>> callback) =>
        loader.GetJSON(
            "/api/towers/spiral_towers.json",
            callback: reply =>
            {
                if (reply is not JArray)
                    Log.Error("towerVOs are not Exist!");
                var towers = DecodeAll<TowerVO>(reply);
                towers.ForEach(UpdateTowerVO);
                callback(towers);
            },
            errorCallback: errorCallBack
        );

    /// <param name="callback">Gets what was in it.</param>
    public void OpenChest(int tower_chest_id, Action<List<RewardItemVO>> callback) =>
        loader.PostJSON("/api/towers/open_chest.json", new JObject { ["tower_chest_id"] = tower_chest_id }, reply =>
        {
            var rewards = DecodeAll<RewardItemVO>(reply);
            // The rewards are already with the player when the callback gets them; adding them
            // there again would count them twice.
            rewards.ForEach(static reward => reward.AddToPlayer());
            App.proxy.achievementProxy.UpdateByList(reply);
            callback(rewards);
        });

    /// <summary>
    /// One request carries the ids of all the units. The reply brings no new state, so the time of
    /// revival and the units themselves are changed here, on the very objects passed in.
    /// </summary>
    public void ReviveUnit(TowerVO towerVO, List<TowerUnitVO> towerUnitVOs, Action? callback) =>
        loader.PostJson<Nothing>(
            "/api/towers/revive_unit.json",
            new Param { ["tower_unit_id"] = towerUnitVOs.ConvertAll(static unit => unit.id) },
            _ =>
            {
                towerVO.lastRevivedAt = App.Now;
                towerUnitVOs.ForEach(static unit => unit.Revive());
                callback?.Invoke();
            }
        );

    /// <summary>Enters once more from below.</summary>
    public void Retry(string code, int useItemCount, Action<TowerVO> callback) =>
        loader.PostJson<TowerVO>("/api/towers/re_entry.json", new Param { ["code"] = code, ["use_count"] = useItemCount }, tower =>
        {
            PayEntry(tower!);
            UpdateTowerVO(tower!);
            callback(tower!);
        });

    /// <summary>
    /// Stores the tower that the server returns after the reset. A refusal goes to errorCallBack,
    /// and onComplete does not run.
    /// </summary>
    public void Reset(string tower_code, Action? onComplete) =>
        loader.PostJson<TowerVO>(
            "/api/towers/progress_reset.json",
            new Param { ["code"] = tower_code },
            tower =>
            {
                UpdateTowerVO(tower!);
                onComplete?.Invoke();
            },
            errorCallBack
        );

    /// <summary>
    /// Refreshes the record without entering: the address is that of EnterTower, but no use_count
    /// is sent and PayEntry is not called.
    /// </summary>
    public void UpdateTowerVO(string code) =>
        loader.GetJson<TowerVO>($"/api/towers/{code}.json", null, tower => UpdateTowerVO(tower!), errorCallBack);

    /// <summary>Takes the place of what was known of the tower. Whoever has fallen back in it is taught something.</summary>
    public void UpdateTowerVO(TowerVO towerVO)
    {
        var player = App.core.playerVO;
        if (player.towers.Find(known => known.tower_code == towerVO.tower_code) is { } old)
        {
            // Needs both records, so it comes before the removal. A tower met for the first time
            // has no old record and unlocks nothing here.
            if (old.IsLatestThan(towerVO))
                player.UnlockTutorial(PlayerVO.TUTORIAL_TOWER_SIXTH);
            // Without the removal, Find would go on returning the old record. The new one is a
            // different object at the end of the list, so a reference kept from before does not
            // follow the change.
            player.towers.Remove(old);
        }
        player.towers.Add(towerVO);
    }

    /// <summary>The server tells why nobody gets in, and the way leads home. Whatever else went wrong has been told already, and led to the title.</summary>
    public void errorCallBack(ServerRequest request)
    {
        if (!AppLoader.HasRefused(request))
            return;
        // A missing or empty message falls back to the fixed sentence, so the dialog has words to
        // show.
        string words = AppLoader.MessageOf(request) is { Length: > 0 } told ? told : "イベント期間が終了しました";
        DialogManager.Open(ConfirmDialog.Build("確認", words, static () => Ways.Open(Place.Home), "決定"));
    }

    /// <summary>
    /// Takes the entry item when the tower's record says one is used and its master names one. A
    /// missing master or an empty item code costs nothing.
    /// </summary>
    private static void PayEntry(TowerVO tower)
    {
        if (tower.use_required_item && tower.masterVO is { required_item_code: { Length: > 0 } item } master)
            App.proxy.inventoryProxy.ReduceItem(item, master.required_item_num);
    }
}
