/*
 * Sends costume changes and their skill choices to the server and updates the fighter's record
 * when it agrees. Putting on and taking off share Change, which passes the reply to UpdateUnitVO
 * before the caller's callback runs. Choosing skills ignores the reply and resets the fighter's
 * set skills instead.
 */
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>Costumes, which lend fighters other skills. Nothing opens it.</summary>
public sealed class AvatarProxy : BaseProxy
{
    public void SetAbilities(int unit_id, List<int> active_ability_codes, Action callback, AppLoader.ErrorCallback? errorCallback = null) =>
        loader.PostJSON(
            "/api/avatars/active_abilities.json",
            new JObject { ["unit_id"] = unit_id, ["active_ability_codes"] = new JArray(active_ability_codes) },
            _ =>
            {
                // A fighter who isn't found is skipped, and the callback still runs.
                UnitVO.FindBy(unit_id)?.ResetSettedActiveAbilityVOs();
                callback();
            },
            errorCallback
        );

    public void SetAvatar(int unit_id, int avatar_id, Action callback, AppLoader.ErrorCallback? errorCallback = null) =>
        Change($"/api/avatars/{avatar_id}/equip", unit_id, _ => callback(), errorCallback);

    public void ResetAvatar(int unit_id, Action callback, AppLoader.ErrorCallback? errorCallback = null) =>
        Change(
            "/api/avatars/unequip",
            unit_id,
            unit =>
            {
                // Set after Change has taken over the reply, so 0, meaning no costume, is what the
                // record ends with.
                unit.avatar_id = 0;
                callback();
            },
            errorCallback
        );

    private void Change(string url, int unitId, Action<UnitVO> changed, AppLoader.ErrorCallback? refused) =>
        loader.PostJSON(url, new JObject { ["unit_id"] = unitId }, reply => changed(UpdateUnitVO(reply)), refused);
}
