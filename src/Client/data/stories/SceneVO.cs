/*
 * Holds the raw fields of one scene and derives from them the asset bundle paths of its picture,
 * poem, sound and voice. ReplacePlayerName, ExtractCommand and ConvertBGNameToPoem rewrite the
 * fields in place before playing. The path properties keep nothing and are worked out at each
 * read, so they follow whatever the fields hold then. A poem's picture therefore has a poem path
 * only after ConvertBGNameToPoem has run. A path is empty when there is nothing to load.
 */
using System.Globalization;
using Orvane.Core.AssetBundle;
using Orvane.Util;

namespace Orvane.VO;

/// <summary>One line of a story: something said, or a change of picture, sound or music. Prepared for playing in <c>.Preparation</c>.</summary>
public partial class SceneVO
{
    public const string COMMAND_EFFECT = "effect";
    public const string COMMAND_SLEEP = "sleep";
    public const string COMMAND_CLEAR = "clear";
    public const string SPEAKER_NONE = "0";
    public const string SPEAKER_CLOSE = "close";
    public const int POSITION_KIND_N = 0;
    public const int POSITION_KIND_L = 1;
    public const int POSITION_KIND_C = 2;
    public const int POSITION_KIND_R = 3;
    public const int POSITION_KIND_B = 4;
    public const int POSITION_KIND_TO = 5;
    public const int POSITION_KIND_DESC_S = 6;
    public const int POSITION_KIND_DESC_C = 7;
    public const int POSITION_KIND_POEM = 8;
    public const int POSITION_KIND_CENTER = 9;
    public const int INVERSE_KIND_NONE = 0;
    public const int INVERSE_KIND_ON = 1;
    public const int INVERSE_KIND_OFF = 2;

    /// <summary>
    /// Sounds and voices share se_name, and this prefix, matched with case, decides which of the
    /// two paths is filled.
    /// </summary>
    private const string voicePrefix = "cv_";
    /// <summary>
    /// Tested before the name is parsed as a number, so "1" gives an empty path and not a numbered
    /// background.
    /// </summary>
    private const string noBackground = "1";

    public int id;
    public string story_code;
    public int scene_type;

    /// <summary>The code of a fighter or an NPC, or one of the <c>SPEAKER_</c> values.</summary>
    public string speaker_kind;
    public int position_kind;
    public int emotion_kind;
    public int inverse_kind;
    public string bgm_name;
    public string background_name;
    public string name;
    public string se_name;
    public int effect_type;
    public int effect_time;
    public string poem_name;
    public string command;
    /// <summary>
    /// Starts empty, so effect_name can look for a first option even when no command was extracted.
    /// </summary>
    public List<string> command_option = [];
    public int anim_id;
    public string message;
    public string face_scene_asset_bundle_path;
    public string face_scene_2d_asset_bundle_path;
    public string story_face_asset_bundle_path;

    public enum eSceneType
    {
        TEXT = 0,
        SELECT = 1,
        TITLE = 2,
        CHARA = 3,
        BACKGROUND = 4,
        EFFECT = 5,
        BGM = 6,
        START = 7,
    }

    /// <summary>Backgrounds go by name or by number.</summary>
    public string bg_asset_bundle_path =>
        background_name is null or "" or noBackground ? ""
        : int.TryParse(background_name, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number)
            ? AssetBundlePaths.story_bg_path + Utils.ZeroPadding(number, 5)
        : AssetBundlePaths.story_bg_path + background_name;

    public string poem_asset_bundle_path => string.IsNullOrEmpty(poem_name) ? "" : AssetBundlePaths.poem_path + poem_name;

    public string se_asset_bundle_path => string.IsNullOrEmpty(se_name) || IsVoice ? "" : AssetBundlePaths.se_path + se_name;

    public string voice_asset_bundle_path => IsVoice ? AssetBundlePaths.voice_path + se_name : "";

    /// <summary>
    /// After "/effect shake 2" this is "shake"; it is null for another command or when no option
    /// follows.
    /// </summary>
    public string? effect_name => command == COMMAND_EFFECT ? command_option.FirstOrDefault() : null;

    private bool IsVoice => se_name?.StartsWith(voicePrefix, StringComparison.Ordinal) ?? false;
}
