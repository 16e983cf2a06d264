/*
 * Puts up, moves, removes and harvests single pieces of furniture, and brings the client's copy in
 * line once the server has answered. Create, Move and Remove send the place of the piece as
 * PlaceIn builds it, and tell the garden of the change before they call back. A refusal of these
 * three goes to TellAndTakeBack with the caller's own handler. Collect takes in a harvest, and
 * GardenProxy uses it as well.
 */
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.Extensions;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>The furniture, piece by piece.</summary>
public sealed class GardenObjectProxy : BaseProxy
{
    /// <summary>Puts up something from the store room.</summary>
    /// <param name="refused">It can't stand there after all.</param>
    public void Create(GardenVO gardenVO, GardenObjectVO gardenObjectVO, Action callback, Action? refused = null) =>
        loader.PostJSON(
            "/api/garden_objects.json",
            PlaceIn(gardenVO, gardenObjectVO),
            reply =>
            {
                gardenVO.OnObjectChanged();
                // The server hands out the id. Move, Remove and Produce put it in their address,
                // so they can be called only after this has been set.
                gardenObjectVO.id = (int)Required(reply, "id");
                callback();
            },
            TellAndTakeBack(refused)
        );

    public void Move(GardenVO gardenVO, GardenObjectVO gardenObjectVO, Action callback, Action? refused = null) =>
        Change("move", gardenVO, gardenObjectVO, callback, refused);

    public void Remove(GardenVO gardenVO, GardenObjectVO gardenObjectVO, Action callback, Action? refused = null) =>
        Change("remove", gardenVO, gardenObjectVO, callback, refused);

    /// <summary>Collects what it has made.</summary>
    /// <param name="callback">Gets whether it has broken, and what it has made.</param>
    public void Produce(GardenVO gardenVO, GardenObjectVO gardenObjectVO, Action<bool, List<RewardItemVO>>? callback = null) =>
        loader.PostJSON($"/api/garden_objects/{gardenObjectVO.id}/produce.json", new JObject { ["garden_id"] = gardenVO.id }, reply =>
            Collect(gardenVO, gardenObjectVO, reply, callback)
        );

    /// <summary>
    /// Works on the reply alone, so two different requests can share it. The products are already
    /// with the player when the callback gets them, and adding them again there would count them
    /// twice.
    /// </summary>
    internal static void Collect(GardenVO garden, GardenObjectVO furniture, JToken reply, Action<bool, List<RewardItemVO>>? callback)
    {
        garden.OnObjectChanged();
        var products = DecodeAll<RewardItemVO>(reply["items"]);
        products.ForEach(static reward => reward.AddToPlayer());
        bool isLost = (bool)Required(reply, "lost");
        // A broken piece costs one of its item in the inventory and keeps its old production time;
        // one that holds gets the new time from the reply. Taking it out of the garden's list is
        // left to others.
        if (isLost)
            App.proxy.inventoryProxy.ReduceItem(furniture.item_code, 1);
        else
            furniture.lastProducedAt = ((string?)Required(reply, "last_produced_at") ?? "").ToDateTime(DateTime.MinValue);
        callback?.Invoke(isLost, products);
    }

    /// <summary>
    /// Leaves out the id and the garden, because the callers differ in where they put these:
    /// PlaceIn adds the garden beside the fields, while GardenProxy nests the whole object.
    /// </summary>
    public static JObject BuildGardenObjectVOParams(GardenObjectVO furniture) =>
        new()
        {
            ["garden_object_code"] = furniture.garden_object_code,
            ["inversed"] = furniture.inversed,
            ["position_x"] = furniture.position_x,
            ["position_y"] = furniture.position_y,
            ["position_z"] = furniture.position_z,
        };

    private void Change(string what, GardenVO garden, GardenObjectVO furniture, Action callback, Action? refused) =>
        loader.PostJSON(
            $"/api/garden_objects/{furniture.id}/{what}.json",
            PlaceIn(garden, furniture),
            _ =>
            {
                garden.OnObjectChanged();
                callback();
            },
            TellAndTakeBack(refused)
        );

    private static JObject PlaceIn(GardenVO garden, GardenObjectVO furniture)
    {
        var place = BuildGardenObjectVOParams(furniture);
        place["garden_id"] = garden.id;
        return place;
    }
}
