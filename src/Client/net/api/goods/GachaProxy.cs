/*
 * Runs draws from request to payment and receipt. Real draws go through Draw, which updates the
 * goals and builds the result; the handler then counts the draw, takes the price, gives the player
 * the things and calls back last. A draw that may be repeated stays out of this path:
 * PostRedoingRollAGacha only shows rewards, and PostRedoingGachaResult later settles them. The
 * counts live in the player's list of gachas, which UpdateGachaInfos replaces with the server's.
 */
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.Util;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>Draws, and what there is to be drawn.</summary>
public sealed partial class GachaProxy : BaseProxy
{
    /// <param name="callback">Gets what each step offers, by its number.</param>
    public void LoadGachaStepMasters(string gachaCode, Action<Dictionary<int, GachaStepMasterVO>>? callback) =>
        loader.GetJSON($"/api/gachas/{gachaCode}.json", callback: reply => callback?.Invoke(BuildSteps(reply)));

    public void LoadGachaStampCards(Action<List<GachaStampCardVO>> callback) =>
        loader.GetJSON("/api/gachas/show_stamp_cards.json", callback: reply => callback(BuildVOs<GachaStampCardVO>(reply)));

    /// <summary>How often the player has drawn from each.</summary>
    public void UpdateGachaInfos(Action callback) => loader.GetJSON("/api/gachas/update_gacha_infos.json", callback: reply =>
        {
            // The whole list is replaced, so counts added locally by CountDraw give way to those
            // of the server.
            App.core.playerVO.gachas = [.. reply.Select(BuildGachaVO)];
            Utils.Log($"gachas: {App.core.playerVO.gachas.Count}");
            callback();
        });

    /// <param name="timeRatio">How many times ten at once.</param>
    public void GachaChooseShot(string gachaCode, int count, Action<GachaResultVO>? callback, int timeRatio = 1) =>
        Draw(
            "pick",
            new JObject
            {
                ["gacha_code"] = gachaCode,
                ["count"] = count,
                ["ten_times_shot_ratio"] = timeRatio,
            },
            result =>
            {
                // The ratio is not part of the count here; it only enters the request and the
                // price.
                CountDraw(gachaCode, count);
                ReduceItem(gachaCode, count, timeRatio);
                AddGachaResult(result.items);
                // Has to follow the drawn things. If a card holds a fighter who was also drawn,
                // the level remembered for him in the first pass is kept and not overwritten by
                // the already raised one.
                AddStampCards(result);
                callback?.Invoke(result);
            }
        );

    /// <summary>The player chooses what he gets.</summary>
    public void GachaSelect(string gachaCode, List<string> itemCodes, Action<GachaResultVO>? callback) =>
        Draw("pick_select", new JObject { ["gacha_code"] = gachaCode, ["item_codes"] = new JArray(itemCodes) }, result =>
        {
            // Each chosen thing counts as drawn, but the price is asked for a count of one: four
            // codes add 4 to the count and are paid as a single draw.
            CountDraw(gachaCode, itemCodes.Count);
            ReduceItem(gachaCode, 1);
            AddGachaResult(result.items);
            callback?.Invoke(result);
        });

    /// <summary>A draw that the player may repeat until he likes it. Nothing is his yet.</summary>
    public void PostRedoingRollAGacha(string gachaCode, bool isRepick, Action<GachaResultVO> callback) =>
        loader.PostJSON("/api/gachas/pick_tutorial.json", new JObject { ["gacha_code"] = gachaCode, ["is_repick"] = isRepick }, reply =>
        {
            // Does not go through Draw, since these rewards have another shape and nothing may be
            // counted, paid or added yet.
            var rewards = Required(reply, "temporary_items").Select(BuildTentative).ToList();
            DisposeNotInitDataVO(rewards);
            // An empty list in place of null, so that whoever shows the result can go through the
            // cards without a check.
            callback(new GachaResultVO { items = rewards, stamp_card_items = [] });
        });

    /// <summary>Keeps the result of a draw that can be repeated: the player is content with it.</summary>
    /// <param name="count">How many things it was.</param>
    public void PostRedoingGachaResult(string gachaCode, int count, Action<GachaResultVO>? callback) =>
        Draw("apply_temporary_items", new JObject { ["gacha_code"] = gachaCode }, result =>
        {
            // The settling of the repeated draw: however often it was rolled, it is counted and
            // paid once, here.
            CountDraw(gachaCode, count);
            ReduceItem(gachaCode, count);
            AddGachaResult(result.items);
            callback?.Invoke(result);
        });

    public void GetGachaHistory(string gachaCode, Action<GachaHistoryVO> callback) =>
        loader.GetJson<GachaHistoryVO>("/api/gachas/show_gacha_history.json", new Param { ["gacha_code"] = gachaCode }, history =>
            callback(history!)
        );

    /// <summary>Pays for a draw.</summary>
    public void ReduceItem(string gachaCode, int count, int timeRatio = 1)
    {
        // The code must have a master row, which names both the currency and the price. The
        // player's record is not looked at here.
        var gacha = MasterVO.Instance.GachaMasterDic[gachaCode];
        App.proxy.inventoryProxy.ReduceItem(gacha.currency_item_code, gacha.PriceOf(count, timeRatio));
    }

    /// <summary>
    /// The action is the last part of the address. The handler runs only after the goals are
    /// updated and the result is built, so it gets rewards already rid of unknown things.
    /// </summary>
    private void Draw(string action, JObject body, Action<GachaResultVO> drawn) =>
        loader.PostJSON($"/api/gachas/{action}.json", body, reply =>
        {
            App.proxy.achievementProxy.UpdateAchievement(reply);
            drawn(BuildResult(reply));
        });

    private static void CountDraw(string gachaCode, int things)
    {
        var gachas = App.core.playerVO.gachas;
        // The first draw from a gacha finds no record, so one is added that starts at step 1. It
        // then goes through the same counting as a known one.
        if (gachas.Find(known => known.gacha_code == gachaCode) is not { } drawn)
            gachas.Add(drawn = new GachaVO { gacha_code = gachaCode, step_count = 1 });
        drawn.CountDraw(things);
    }
}
