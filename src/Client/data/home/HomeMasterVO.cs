using Orvane.Core.AssetBundle;

namespace Orvane.VO;

public class HomeMasterVO : TerminableVO
{
    public string code;
    public string bg_name;
    public string sub_npc_code;

    /// <summary>The home of now: one with dates before one without.</summary>
    public static HomeMasterVO? Current =>
        MasterVO.Instance.home_masters.Find(home => home.IsAvailable(datenull: true))
        ?? MasterVO.Instance.home_masters.Find(home => home.IsAvailable(datenull: false));

    public string bgPath => AssetBundlePaths.home_bg + bg_name;

    /// <summary>The portrait beside the home character; none without a known NPC.</summary>
    public string? subNpcFaceScenePath => MasterVO.Instance.NpcMasterDic.Find(sub_npc_code)?.FaceScenePath(-1);
}
