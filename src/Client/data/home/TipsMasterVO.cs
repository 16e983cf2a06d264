/*
 * Holds a tip with its text, weight and optional image. It tells the tip's kind from a number, and
 * from the dates of TerminableVO whether it can be shown now.
 */
using Orvane.Core.AssetBundle;

namespace Orvane.VO;

public class TipsMasterVO : TerminableVO
{
    public string code;
    public int kind;
    public string event_code;
    public string title;
    public string content;
    public string unit_code;
    public string image_name;
    public int weight;

    public enum KIND
    {
        Default = 10,
        Defeated = 11,
        Event = 20,
        FirstDownload = 30,
        Vote = 40,
        BattlePass = 50,
    }

    public bool isDefault => kind == (int)KIND.Default;

    public bool isDefeated => kind == (int)KIND.Defeated;

    /// <summary>
    /// Vote tips count as event tips too: 20 and 40 give true, 50 gives false.
    /// </summary>
    public bool isEvent => (KIND)kind is KIND.Event or KIND.Vote;

    public bool isFirstDownload => kind == (int)KIND.FirstDownload;

    public bool IsView => IsAvailable();

    public bool HasImage => !string.IsNullOrEmpty(image_name);

    /// <summary>
    /// Empty without an image name, so that nobody gets the bare folder as a path.
    /// </summary>
    public string image_path => HasImage ? AssetBundlePaths.tips_path + image_name : "";
}
