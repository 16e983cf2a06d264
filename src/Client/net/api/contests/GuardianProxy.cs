using System.Reflection;
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>Which of the player's own fighters stand as guardians.</summary>
public sealed class GuardianProxy : BaseProxy
{
    public void SetUnits(GuardianBaseVO guardianBaseVO, Action? callback) =>
        loader.PostJSON("/api/guardians/set_units.json", Places(guardianBaseVO), _ =>
        {
            App.core.playerVO.guardian_base = guardianBaseVO;
            callback?.Invoke();
        });

    /// <summary>The record's own fields; the rest of it is worked out from them.</summary>
    private static JObject Places(GuardianBaseVO guardians) =>
        new(typeof(GuardianBaseVO).GetFields(BindingFlags.Instance | BindingFlags.Public).Select(Place(guardians)));

    private static Func<FieldInfo, JProperty> Place(GuardianBaseVO guardians) =>
        field => new(field.Name, JToken.FromObject(field.GetValue(guardians)!));

    /// <summary>Lets the server choose.</summary>
    public void SetRecommendedUnits(Action<GuardianBaseVO>? callback) =>
        loader.PostJson<GuardianBaseVO>("/api/guardians/set_recommended_units.json", null, chosen =>
        {
            App.core.playerVO.guardian_base = chosen!;
            callback?.Invoke(chosen!);
        });
}
