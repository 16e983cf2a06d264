using Orvane.Core.AssetBundle;

namespace Orvane.VO;

public class StampMasterVO
{
    public int id;

    /// <summary>Names its picture, and the stamp itself in messages.</summary>
    public string name;

    public int position;
    public string display_name;
    public List<int> categories;

    public string asset_path => AssetBundlePaths.stamp_path + name;
}
