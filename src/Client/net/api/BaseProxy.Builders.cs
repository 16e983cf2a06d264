/*
 * Turns pieces of the server's replies into records. Most methods let BuildVO copy the single
 * values and then fill by hand what it leaves alone, such as lists of codes or a story's scenes.
 * Optional keys are tested with Given or get a fallback, while a missing key that goes through
 * Required ends the build with a FormatException.
 */
using Newtonsoft.Json.Linq;
using Orvane.Extensions;
using Orvane.Util;
using Orvane.VO;

namespace Orvane.Proxy;

// The records that several proxies build.
public abstract partial class BaseProxy
{
    public ItemVO BuildItemVO(JToken json) => BuildVO<ItemVO>(json);

    public List<ItemVO> BuildItemVOs(JToken json)
    {
        var items = new List<ItemVO>();
        foreach (var item in json)
        {
            Utils.Log(item);
            items.Add(BuildItemVO(item));
        }
        return items;
    }

    public PlayerVOBase BuildPlayerVOBase(JToken json) => BuildVO<PlayerVOBase>(json);

    public GachaVO BuildGachaVO(JToken json) => BuildVO<GachaVO>(json);

    public MarketItemVO BuildMarketItemVO(JToken json)
    {
        var item = BuildVO<MarketItemVO>(json);
        // When the date is missing or null, display_at stays as BuildVO left it.
        if (Given(json["display_at"]))
            item.display_at = ((string?)json["display_at"]).ToDateTime(default);
        return item;
    }

    public static KeyRingVO BuildKeyRingVO(JToken json)
    {
        var keyRing = BuildVO<KeyRingVO>(json);
        keyRing.passiveAbilityCodes = [.. Required(json, "passive_ability_codes").Select(code => (int)code)];
        return keyRing;
    }

    public SpeedRunMissionMasterVO BuildSpeedRunMissionMasterVO(JToken json)
    {
        var mission = BuildVO<SpeedRunMissionMasterVO>(json);
        // Here the key may be missing: the new JArray then gives an empty list, and so does a JSON
        // null, which has no elements.
        mission.excluded_attributes = [.. (json["excluded_attributes"] ?? new JArray()).Select(attribute => (int)attribute)];
        return mission;
    }

    /// <summary>A story with its lines ready to be played; null when there is none.</summary>
    public StoryVO? BuildStoryVO(JToken? json)
    {
        if (!Given(json))
            return null;
        var story = BuildVO<StoryVO>(json);
        if (Given(json["scenes"]))
            foreach (var line in json["scenes"]!)
            {
                var scene = BuildVO<SceneVO>(line);
                // BuildVO does not touch lists, so a new story must come with its own sceneVOs.
                // Lines keep the reply's order.
                story.sceneVOs.Add(scene);
                scene.ReplacePlayerName();
                scene.ExtractCommand();
            }
        return story;
    }

    /// <summary>Who stands where in a party.</summary>
    public List<Dictionary<string, int>>? buildParyUnitsVOs(JToken? json) => Given(json) ? [.. json.Select(BuildPartyUnit)] : null;

    /// <exception cref="FormatException">The reply lacks the key.</exception>
    internal static JToken Required(JToken json, string key) =>
        Find(json, key) ?? throw new FormatException($"The server's reply has no '{key}'.");

    private static Dictionary<string, int> BuildPartyUnit(JToken unit)
    {
        var place = new Dictionary<string, int>();
        // Without a unit the key is left out: {"unit_index": 2} gives a single entry, so readers
        // must test for unit_id.
        if (Given(unit["unit_id"]))
            place["unit_id"] = (int)unit["unit_id"]!;
        place["unit_index"] = (int)Required(unit, "unit_index");
        return place;
    }
}
