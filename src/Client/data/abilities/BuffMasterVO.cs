/*
 * Describes a buff for display, with its icon's path and whether it stacks.
 */
using Orvane.Core.AssetBundle;

public class BuffMasterVO
{
    public string code;
    public string name;
    public int kind;
    public bool buff;
    public string description;
    public string image_name;
    public int stack_limit;

    /// <summary>
    /// Limits of 0 and 1 both mean no stacking; 2 is the first that stacks.
    /// </summary>
    public bool IsStack => stack_limit > 1;

    public string icon_image_path => AssetBundlePaths.buff_icon_path + image_name;
}
