/*
 * Builds a background's path, in which bg_name is both folder and file: "a" ends in "a/a".
 */
using Orvane.Core.AssetBundle;

namespace Orvane.VO;

public class TitleBackGroundMasterVO : TerminableVO
{
    public string code;
    public string bg_name;

    public string bgPath => $"{AssetBundlePaths.title_bg}{bg_name}/{bg_name}";
}
