/*
 * Places one picture of a home layout by layer, offset and scale, and builds its asset path from
 * image_name; layout_code names the layout.
 */
using Orvane.Core.AssetBundle;

namespace Orvane.VO;

public class HomeLayoutGraphicMasterVO : TerminableVO
{
    public string layout_code;
    public string code;
    public int layer;
    public string image_name;
    public float offset_x;
    public float offset_y;
    public float scale_x;
    public float scale_y;

    public string LayoutGraphicPath => AssetBundlePaths.layout_graphic_path + image_name;
}
