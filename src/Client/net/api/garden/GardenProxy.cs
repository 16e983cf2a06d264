/*
 * Loads, saves and enlarges gardens, collects what they yield, and buys furniture for them.
 * Changes are sent first, and the client's garden, inventory and player follow in the reply
 * handler, so a request that fails leaves them as they were. The static builders turn furniture
 * and inhabitants into JSON and are shared by the requests that send them; both ways of buying
 * settle the price through Pay. For another player's garden, furniture that the master data does
 * not know is dropped before the callback gets it.
 */
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>The player's room: what stands in it and who lives there.</summary>
public sealed class GardenProxy : BaseProxy
{
    /// <param name="callback">Gets the stamina that has gathered there.</param>
    public void Load(Action<int> callback) =>
        loader.GetJson<GardenResultVO>(
            "/api/gardens.json",
            callback: result =>
            {
                // Not every server tells it.
                if (result!.current_area_code > 0)
                    App.core.playerVO.current_area_code = result.current_area_code;
                // Numbers the furniture from 1, starting over in each garden: three pieces get 1,
                // 2 and 3. The numbers follow the order of the list and are set only here, before
                // the callback, so the caller can already use them.
                foreach (var garden in App.core.gardenVOs)
                foreach (var (place, furniture) in garden.objects.Index())
                    furniture.index = place + 1;
                callback(result.ap);
            },
            modal: AppLoader.MODAL_TYPE.TIPS
        );

    /// <summary>Saves the whole room at once: what stands where, and who lives there.</summary>
    public void Save(GardenVO gardenVO, Action? callback = null, AppLoader.MODAL_TYPE modalType = AppLoader.MODAL_TYPE.NORMAL)
    {
        // Built before the request goes out, so it holds the room as it stands at the call;
        // changes made while waiting for the reply are not part of what is saved.
        var body = new JObject
        {
            ["garden_id"] = gardenVO.id,
            ["garden_objects"] = BuildGardenObjectVOsParams(gardenVO),
            ["garden_units"] = BuildGardenUnitVOsParams(gardenVO),
        };
        loader.PostJSON(
            "/api/gardens.json",
            body,
            _ =>
            {
                gardenVO.OnObjectChanged();
                callback?.Invoke();
            },
            modal: modalType
        );
    }

    /// <summary>Takes the stamina that has gathered there.</summary>
    public void ReceiveGardenAp(Action callback) => loader.PostJSON("/api/gardens/receive_garden_ap.json", callback: reply =>
        {
            // The reply holds the player's new total, not the amount received, so it replaces the
            // old value instead of being added to it.
            App.core.playerVO.ap = (int)Required(reply, "ap");
            callback();
        });

    /// <summary>Collects what a piece of furniture has made.</summary>
    public void Produce(GardenVO gardenVO, GardenObjectVO gardenObjectVO, Action<bool, List<RewardItemVO>>? callback = null) =>
        loader.PostJSON(
            "/api/gardens/produce.json",
            new JObject { ["garden_id"] = gardenVO.id, ["object_id"] = gardenObjectVO.id },
            reply => GardenObjectProxy.Collect(gardenVO, gardenObjectVO, reply, callback)
        );

    /// <summary>
    /// Sends the pieces in the order of the list and without their ids, unlike the requests for a
    /// single piece, which name it in their address.
    /// </summary>
    public static JArray BuildGardenObjectVOsParams(GardenVO garden) =>
        [.. garden.objects.Select(GardenObjectProxy.BuildGardenObjectVOParams)];

    public static JArray BuildGardenUnitVOsParams(GardenVO garden) => [.. garden.units.Select(BuildGardenUnitVOParams)];

    public static JObject BuildGardenUnitVOParams(GardenUnitVO unit) => new() { ["unit_id"] = unit.unit_id };

    /// <param name="count">By how much more may stand in it.</param>
    public void ExpandCost(GardenVO gardenVO, int count, Action? callback = null)
    {
        // The item that pays for more room is found by its kind, not by a fixed code. The master
        // data must have one: without it, plate is null and reading its code in the reply handler
        // throws.
        var plate = MasterVO.Instance.item_masters.Find(static item => item.kind == (int)ItemMasterVO.ITEM_KIND.ROOM_STONE_PLATE)!;
        var body = new JObject
        {
            ["garden_id"] = gardenVO.id,
            ["count"] = count,
            ["garden_units"] = BuildGardenUnitVOsParams(gardenVO),
        };
        loader.PostJSON("/api/gardens/expand_cost.json", body, _ =>
        {
            // One plate is used up for each step of cost: a count of 5 takes five plates and
            // raises max_cost by 5. Both use the count that was sent, as nothing is read from the
            // reply.
            App.proxy.inventoryProxy.ReduceItem(plate.code, count);
            gardenVO.max_cost += count;
            callback?.Invoke();
        });
    }

    /// <param name="callback">Gets the furniture, the fighters and whose room it is.</param>
    public void LoadOtherGardenInfo(
        int player_id = -1,
        Action<List<GardenObjectVO>, List<UnitVO>, PlayerVOBase>? callback = null,
        AppLoader.MODAL_TYPE modalType = AppLoader.MODAL_TYPE.CLEAR_IMAGE
    ) =>
        loader.GetJSON(
            "/api/gardens/other_garden_info.json",
            new Param { ["player_id"] = player_id },
            reply =>
                callback?.Invoke(
                    BuildVOs<GardenObjectVO>(Required(reply, "garden_objects"))
                        .FindAll(static placed => MasterVO.Instance.GardenObjectMasterDic.Knows(placed.garden_object_code)),
                    [.. Required(reply, "units").Select(unit => BuildOrUpdateUnitVO(unit))],
                    BuildPlayerVOBase(Required(reply, "player"))
                ),
            modal: modalType
        );

    /// <summary>Buys furniture into the store room.</summary>
    public void Buy(GardenObjectMasterVO gardenObjectMasterVO, int quantity, Action? callback = null) =>
        loader.PostJSON(
            "/api/gardens/buy.json",
            new JObject { ["garden_object_code"] = gardenObjectMasterVO.code, ["quantity"] = quantity },
            reply =>
            {
                // The reply is used only for the goals that the purchase has moved; price and
                // goods are booked from the master data by Pay.
                App.proxy.achievementProxy.UpdateAchievement(reply);
                Pay(gardenObjectMasterVO, quantity);
                callback?.Invoke();
            }
        );

    /// <summary>Buys furniture and puts it up at once.</summary>
    /// <param name="refused">It was neither bought nor put up.</param>
    public void BuyAndPut(GardenVO gardenVO, GardenObjectVO gardenObjectVO, Action? callback = null, Action? refused = null) =>
        loader.PostJSON(
            "/api/gardens/buy_and_put.json",
            new JObject { ["garden_id"] = gardenVO.id, ["garden_object"] = GardenObjectProxy.BuildGardenObjectVOParams(gardenObjectVO) },
            reply =>
            {
                gardenVO.OnObjectChanged();
                App.proxy.achievementProxy.UpdateAchievement(reply);
                // Buying and putting up count as one step, for exactly one piece. The id comes
                // from the server and has to be set before the callback, since later requests to
                // move, remove or harvest the piece need it.
                Pay(gardenObjectVO.masterVO, 1);
                gardenObjectVO.id = (int)Required(reply, "id");
                callback?.Invoke();
            },
            TellAndTakeBack(refused)
        );

    /// <summary>Saves who lives there.</summary>
    public void UpdateGardenUnit(GardenVO gardenVO, Action? callback = null) =>
        loader.PostJSON(
            "/api/garden_units.json",
            new JObject { ["garden_id"] = gardenVO.id, ["unit_ids"] = new JArray(gardenVO.units.Select(static unit => unit.unit_id)) },
            _ =>
            {
                // The list of inhabitants is not touched here: the caller has changed it before
                // the call, and the garden is only told once the server has accepted it.
                gardenVO.OnObjectChanged();
                callback?.Invoke();
            }
        );

    private static void Pay(GardenObjectMasterVO furniture, int quantity)
    {
        // The currency is an item like others, so paying means reducing it: three pieces at a
        // price of 50 take 150 of it and add 3 of the furniture's item. The piece must have an
        // item in the master data, or the second step throws after the first has been booked.
        App.proxy.inventoryProxy.ReduceItem(furniture.currency_item_code, quantity * furniture.price);
        App.proxy.inventoryProxy.AddItemVO(furniture.itemMasterVO!.code, quantity);
    }
}
