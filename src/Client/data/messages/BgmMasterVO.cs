using Orvane.Core;
using Orvane.Core.AssetBundle;
using Orvane.Extensions;

namespace Orvane.VO;

/// <summary>A rule that chooses the music of a place.</summary>
public partial class BgmMasterVO
{
    private const string defaultStoryMusic = "bgm_story_0002";

    public string code;
    public int bgm_location;
    public int kind;
    public string kind_option_1;
    public string kind_option_2;
    public string kind_option_3;
    public string bgm_filename;
    public string beginning_at;
    public string end_at;

    public enum BGM_LOCATION_ENUM
    {
        NONE = 0,
        TITLE = 100,
        LOGIN = 200,
        FIRST_DOWNLOAD = 201,
        HOME = 300,
        ROOM = 400,
        UNIT_LIST = 500,
        SHOP = 600,
        GACHA = 700,
        GACHA_RESULT = 701,
        STORY = 800,
        STORY_KIZUNA = 801,
        STORY_FREE = 802,
        BATTLE_RESULT_WIN = 900,
        BATTLE_RESULT_LOSE = 901,
        BATTLE_RETIRE = 902,
        EVENT = 1000,
        EVENT_MOVIE = 1100,
    }

    public enum BGM_KIND_ENUM
    {
        NONE = 0,
        LOGIN_BONUS_MASTERS = 1,
        EVENT_MASTER = 2,
    }

    public string bgm_path => AssetBundlePaths.bgm_path + bgm_filename;

    /// <summary>Whether the rule applies now. One without a start never does.</summary>
    public bool isPlay
    {
        get
        {
            var now = App.Now;
            return beginning_at.ToDateTimeOr(DateTime.MaxValue, unreadable: DateTime.MaxValue) <= now
                && now <= end_at.ToDateTimeOr(DateTime.MaxValue, unreadable: DateTime.MinValue);
        }
    }

    public bool isNonTerm => string.IsNullOrEmpty(beginning_at) || string.IsNullOrEmpty(end_at);

    /// <summary>The first rule for the place whose time is now, else the first one without a time of its own.</summary>
    public static BgmMasterVO? PickBgm(int location, int kind, string param1, string param2, string param3)
    {
        var rules = MasterVO.Instance.bgm_masters.FindAll(rule =>
            rule.bgm_location == location
            && rule.kind == kind
            && Allows(rule.kind_option_1, param1)
            && Allows(rule.kind_option_2, param2)
            && Allows(rule.kind_option_3, param3)
        );
        return rules.Find(rule => rule.isPlay) ?? rules.Find(rule => rule.isNonTerm);
    }

    public static string PickBgmName(string default_name, int location, int kind, string param1, string param2, string param3) =>
        PickBgm(location, kind, param1, param2, param3)?.bgm_filename ?? default_name;

    /// <summary>The last rule for the place and the option, whatever its time.</summary>
    public static string PickKindOptionBgmName(int location, string kindOption) =>
        MasterVO.Instance.bgm_masters.FindLast(rule => rule.bgm_location == location && rule.kind_option_1 == kindOption)?.bgm_filename
        ?? defaultStoryMusic;

    // One option may name several values in one text.
    private static bool Allows(string? option, string? value) => string.IsNullOrEmpty(option) || option.Contains(value ?? "");
}
