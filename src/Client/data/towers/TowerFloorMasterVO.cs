/*
 * One floor of a tower with its steps; both picture paths grow from image_name, the opening one by
 * a suffix.
 */
using Orvane.Core.AssetBundle;

namespace Orvane.VO;

public class TowerFloorMasterVO
{
    public string code;
    public string tower_code;
    public string name;
    public string image_name;
    public List<TowerStepMasterVO> steps;

    public string imagePath => AssetBundlePaths.tower_image_path + image_name;

    public string openingImagePath => imagePath + "_op";
}
