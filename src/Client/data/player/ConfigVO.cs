/*
 * Keeps the settings in plain fields and turns them into two separate request bodies, one for
 * sound, battle effects and the garden, one for the chat filters. A setting added as a field is
 * sent only once it also gets a key in the matching method.
 */
using Newtonsoft.Json.Linq;

namespace Orvane.VO;

/// <summary>The player's settings as the server keeps them.</summary>
public class ConfigVO
{
    public int se_volume;
    public int bgm_volume;
    public int main_volume;
    public int battle_effect_type;
    /// <summary>
    /// The garden's two switches start out on, unlike the other switches, which are off until a
    /// value is set.
    /// </summary>
    public bool publish_garden = true;
    public bool garden_training_se = true;
    public bool chat_filter_world;
    public bool chat_filter_field;
    public bool chat_filter_legion;
    public bool chat_filter_recruit;
    public bool chat_filter_group0;
    public bool chat_filter_group1;
    public bool chat_filter_group2;

    /// <summary>
    /// The values sit one level down, under "config", and the volumes go by shorter keys: se_volume
    /// becomes "se".
    /// </summary>
    public JObject ToParams() =>
        new()
        {
            ["config"] = new JObject
            {
                ["se"] = se_volume,
                ["bgm"] = bgm_volume,
                ["main"] = main_volume,
                ["battle_effect_type"] = battle_effect_type,
                ["publish_garden"] = publish_garden,
                ["garden_training_se"] = garden_training_se,
            },
        };

    /// <summary>
    /// Flat, without the "config" level. The group filters also change their names:
    /// chat_filter_group0 is sent as "group_chat0".
    /// </summary>
    public JObject ToParamsForChat() =>
        new()
        {
            ["world"] = chat_filter_world,
            ["field"] = chat_filter_field,
            ["legion"] = chat_filter_legion,
            ["recruit"] = chat_filter_recruit,
            ["group_chat0"] = chat_filter_group0,
            ["group_chat1"] = chat_filter_group1,
            ["group_chat2"] = chat_filter_group2,
        };
}
