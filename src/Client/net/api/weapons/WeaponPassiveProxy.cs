using System.Globalization;
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>The special effects in the places of a weapon.</summary>
public sealed class WeaponPassiveProxy : BaseProxy
{
    /// <summary>Draws another effect, at the price of a seal.</summary>
    public void PassiveGacha(int weaponId, int position, string itemCode, Action<WeaponPassiveAbilityVO> callBack)
    {
        var body = Place(weaponId, position);
        body["item_code"] = itemCode;
        loader.PostJSON("/api/passive_weapons/pick.json", body, reply =>
        {
            App.proxy.inventoryProxy.ReduceItem(itemCode, 1);
            callBack(BuildVO<WeaponPassiveAbilityVO>(Required(reply, "weapon_passive_ability")));
        });
    }

    /// <summary>Takes exactly this effect, at the price of something rare.</summary>
    /// <param name="callBack">Gets the effect's id.</param>
    public void PassiveSelectByPremium(int weaponId, int position, string selectPassiveCode, string itemCode, Action<int> callBack)
    {
        var body = Place(weaponId, position);
        body["passive_ability_code"] = selectPassiveCode;
        body["item_code"] = itemCode;
        loader.PostJSON("/api/passive_weapons/select_update.json", body, reply =>
        {
            App.proxy.inventoryProxy.ReduceItem(itemCode, 1);
            callBack(int.Parse(Required(reply, "id").ToString(), CultureInfo.InvariantCulture));
        });
    }

    /// <summary>Keeps the old effect or takes the one that was drawn.</summary>
    public void PassiveSelect(int weaponId, int position, string selectPassiveCode, Action callBack) =>
        loader.PostJson<Nothing>(
            "/api/passive_weapons.json",
            new Param
            {
                ["weapon_id"] = weaponId,
                ["position"] = position,
                ["ability_code"] = selectPassiveCode,
            },
            _ => callBack()
        );

    public void PassiveLock(int weaponPassiveId, Action callBack) =>
        loader.PostJson<Nothing>("/api/passive_weapons/change_lock.json", new Param { ["weapon_passive_id"] = weaponPassiveId }, _ =>
            callBack()
        );

    private static JObject Place(int weaponId, int position) => new() { ["weapon_id"] = weaponId, ["position"] = position };
}
