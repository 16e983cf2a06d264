/*
 * Sets or clears a weapon's favorite mark: both public methods use Mark with another action in the
 * URL, and the local flag changes only after the reply, just before the callback.
 */
using Orvane.VO;

namespace Orvane.Proxy;

public sealed partial class WeaponProxy
{
    public void Favorite(WeaponVO weaponVO, Action callback) => Mark(weaponVO, "favorite", isFavorite: true, callback);

    public void UnFavorite(WeaponVO weaponVO, Action callback) => Mark(weaponVO, "unfavorite", isFavorite: false, callback);

    private static void Mark(WeaponVO weapon, string action, bool isFavorite, Action callback) =>
        loader.PostJSON($"/api/weapons/{weapon.id}/{action}.json", null, _ =>
        {
            weapon.favorited = isFavorite;
            callback();
        });
}
