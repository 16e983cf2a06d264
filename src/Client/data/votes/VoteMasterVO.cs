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

    public string VoteIconPath => AssetBundlePaths.vote_icon_path + image_name;
}
