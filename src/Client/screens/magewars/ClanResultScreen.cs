using Orvane.Core.AssetBundle;
using Orvane.VO;

namespace Orvane.SceneController;

/// <summary>How the fights between alliances have ended. Of it there is the music, which home has ready when a result waits for the player.</summary>
public static class ClanResultScreen
{
    public static string BGM_PATH => AssetBundlePaths.bgm_path + BgmMasterVO.PickBgmName("bgm_ev_clan_title", 0, 0, "", "", "");
}
