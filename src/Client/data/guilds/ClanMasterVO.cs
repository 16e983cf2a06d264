using Orvane.Core.AssetBundle;

namespace Orvane.VO;

/// <summary>An alliance that players join for an event.</summary>
public class ClanMasterVO
{
    public string code;
    public string event_code;
    public string name;
    public string icon_name;
    public string ranking_tower_asset_path;
    public string select_asset_path;

    /// <summary>What the alliance says to those who consider it.</summary>
    public string serif;

    public string icon_path => AssetBundlePaths.clan_icon_path + icon_name;
}
