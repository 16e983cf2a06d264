using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.Util;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>
/// The way of every proxy to the server, and what turns its replies into records.
/// <para>There are two ways to read a record. <see cref="Decode{T}"/> makes a new one with all that it holds. <see cref="BuildVO{T}"/> and
/// <see cref="json2vo"/> take only texts, numbers and flags: lists and records in it stay as they are, for replies that tell no more than what has
/// changed.</para>
/// </summary>
public abstract partial class BaseProxy
{
    protected static AppLoader loader => AppLoader.Instance;

    protected static bool IsEmpty(JToken reply) => reply is EmptyReply or JValue { Value: "" };

    /// <summary>Copies the texts, numbers and flags of a JSON object into the fields of the same names.</summary>
    /// <exception cref="FormatException">A value is of another kind than its field.</exception>
    public static void json2vo(object vo, JToken? json)
    {
        if (json is not JObject values)
        {
            Utils.LogError(json is JArray ? "invalid json type: Array." : "invalid json. null");
            return;
        }
        JsonFields.Fill(vo, values, Refuse);
    }

    /// <summary>A new record with the single values alone. Where it holds lists or other records, <see cref="Decode{T}"/> is the one to take.</summary>
    public static T BuildVO<T>(JToken? json)
        where T : new()
    {
        var vo = new T();
        json2vo(vo, json);
        return vo;
    }

    public List<T> BuildVOs<T>(JToken json)
        where T : new() => [.. json.Select(BuildVO<T>)];

    /// <summary>A new record with all that the JSON holds, lists and records in it too.</summary>
    public static T Decode<T>(JToken json)
        where T : class, new() => RecordBinder.Read<T>(json.ToString(Formatting.None));

    /// <summary>One record for each element that is not null; none when there is no list.</summary>
    public static List<T> DecodeAll<T>(JToken? json)
        where T : class, new() => Given(json) ? [.. json.Where(element => Given(element)).Select(Decode<T>)] : [];

    /// <summary>Brings the session's record of an owned unit up to date, or adds it.</summary>
    public UnitVO UpdateUnitVO(JToken json)
    {
        var units = App.core.unitVOs;
        int id = (int)json["id"]!;
        var unit = units.Find(owned => owned.id == id);
        if (unit is null)
            units.Add(unit = BuildOrUpdateUnitVO(json));
        else
        {
            json2vo(unit, json);
            unit.ResetStatusVO();
        }
        App.core.UpdateSpScoreAttackUnitStatus(unit);
        return unit;
    }

    public void UpdateUnitVOs(JToken json)
    {
        if (json is not JArray units)
        {
            Utils.LogError("[UnitProxy.updateUnitVOs] invalid units, is not array");
            return;
        }
        foreach (var unit in units)
            UpdateUnitVO(unit);
    }

    /// <summary>A new record of the unit. One that is given takes over the single values, but is not the result.</summary>
    public UnitVO BuildOrUpdateUnitVO(JToken json, UnitVO? unitVO = null)
    {
        if (unitVO is not null)
            json2vo(unitVO, json);
        var unit = Decode<UnitVO>(json);
        unit.BuildEffects();
        return unit;
    }

    /// <summary>Reads what the server writes into the header "App-Message".</summary>
    public static string Base64Decode(string text) => AppLoader.Base64Decode(text);

    /// <summary>What the server says to a refusal; the other text when it could not be reached.</summary>
    protected static string ReasonOf(ServerRequest request, string otherwise) =>
        request.Header("App-Message") is null ? otherwise : AppLoader.MessageOf(request);

    /// <summary>What the screen has shown already is taken back once the player has read why.</summary>
    protected static AppLoader.ErrorCallback? TellAndTakeBack(Action? refused) =>
        refused is null
            ? null
            : request =>
            {
                // Of a broken connection he knows already.
                if (AppLoader.MessageOf(request) is { Length: > 0 } message)
                    AppLoader.Print("確認", message);
                refused();
            };

    /// <summary>The unit's special skill has reached that level.</summary>
    protected static void RaiseSpecialSkill(UnitVO unit, SpecialLevelGroupVO level, bool remembersOld)
    {
        unit.SetSpecialLevelGroupVO(level, remembersOld);
        // His copies in battles and contests read it from there.
        var known = App.core.playerVO.special_level_groups;
        known.RemoveAll(group => group.unit_id == unit.id);
        known.Add(level);
    }

    /// <summary>What stands under the key, if anything does. Where a server has nothing to say, its reply may be no object at all.</summary>
    protected static JToken? Find(JToken reply, string key) => (reply as JObject)?[key];

    /// <summary>Neither missing nor null.</summary>
    protected static bool Given([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] JToken? json) => json is { Type: not JTokenType.Null };

    private static void Refuse(string key, object value, JsonFields.Member member)
    {
        if (member.Type == typeof(float))
            Utils.LogError(
                $"[BaseProxy.json2vo] not supported key:{key} {(member.IsProperty ? "propertyType" : "fieldType")}:{member.Type.Name}"
            );
        else if (member.Type == typeof(double))
            Utils.LogError("[BaseProxy.json2vo] parse error key: " + key);
        else
            throw new FormatException($"'{key}' should be of type {member.Type.Name} and is of type {value.GetType().Name}.");
    }
}
