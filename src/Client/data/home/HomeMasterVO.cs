using Orvane.Core.AssetBundle;

namespace Orvane.VO;

public class HomeMasterVO : TerminableVO
{
    public string code;
    public string bg_name;
    public string sub_npc_code;

    public string bgPath => AssetBundlePaths.home_bg + bg_name;

    /// <summary>The portrait beside the home character; none without a known NPC.</summary>
    public string? subNpcFaceScenePath => MasterVO.Instance.NpcMasterDic.GetValueOrDefault(sub_npc_code ?? "")?.FaceScenePath(-1);
}
