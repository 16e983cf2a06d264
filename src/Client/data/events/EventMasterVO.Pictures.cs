/*
 * Builds the event's picture paths by joining text, without checking that a picture exists.
 * Backgrounds, the movie and the banner on the web go by image_name, the rest by the event's code
 * through Folder. Quest icons of the event's buttons use backGroundImageName as their folder, so a
 * change to that name moves them too.
 */
using Orvane.Core;
using Orvane.Core.AssetBundle;

namespace Orvane.VO;

/// <remarks>Where the event's pictures lie.</remarks>
public partial class EventMasterVO
{
    /// <summary>
    /// Overwritten with a new list at each read of bgPathes, so nothing stored here beforehand
    /// shows up there.
    /// </summary>
    public List<string> _bgPathes;

    public string backGroundImageName => "event_map_" + image_name;

    public string backGroundPath => InOwnFolder(AssetBundlePaths.event_bg_path, backGroundImageName);

    public string voteBackGroundImageName => "vote_map_" + image_name;

    public string voteBackGroundPath => InOwnFolder(AssetBundlePaths.event_bg_path, voteBackGroundImageName);

    public string towerBackGroundImageName => "tower_map_" + image_name;

    public string towerBackGroundPath => InOwnFolder(AssetBundlePaths.tower_bg_path, towerBackGroundImageName);

    public string poemPath => AssetBundlePaths.poem_path + "event_movie_" + image_name;

    public string pvPBannerPath => Folder + "event_clan_banner";

    public string questBannerPath => Folder + "Button/event_quest_banner";

    public string raidBannerPath => Folder + "Button/event_quest_raid_banner";

    public string dialogBgPath => Folder + "Button/event_howto";

    public string dialogButtonPath => Folder + "Button/btn_event_howto";

    public string questListBgPath => Folder + "event_sp_score_attack_quest_list_bg";

    public string eventBannerURL => ServerConfig.Instance.IMAGE_URL + "/event/banner_event_" + image_name + ".png";

    /// <summary>The background of the event's battles.</summary>
    public List<string> bgPathes => _bgPathes = [AssetBundlePaths.bg_path + image_name];

    /// <summary>
    /// Pads to two digits: 3 ends in "event_tutorial_03".
    /// </summary>
    public string GetEventTutorialImagePath(int num) => $"{Folder}Tutorial/event_tutorial_{num:D2}";

    public string GetVoteEventTutorialImagePath(int num) => $"{Folder}Tutorial/vote_tutorial_{num:D2}";

    private string Folder => AssetBundlePaths.event_path + code + "/";

    /// <summary>
    /// The name serves as folder and as file: "event_map_x" ends in "event_map_x/event_map_x". The
    /// parent must bring its own closing slash.
    /// </summary>
    private static string InOwnFolder(string parent, string name) => $"{parent}{name}/{name}";
}
