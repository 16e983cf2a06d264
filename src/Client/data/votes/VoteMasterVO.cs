using Orvane.Core.AssetBundle;

namespace Orvane.VO;

/// <summary>Somebody whom players vote for in an event.</summary>
public class VoteMasterVO : TerminableVO
{
    public string event_code;
    public string code;
    public string name;
    public int display_order;
    public string image_name;

    /// <summary>Who it is; none when players vote for something else.</summary>
    public UnitMasterVO? fighter => MasterVO.Instance.UnitMasterDic.Find(image_name.Replace("unit_face_", "code_unit_"));

    public string VoteIconPath => AssetBundlePaths.vote_icon_path + image_name;
}
