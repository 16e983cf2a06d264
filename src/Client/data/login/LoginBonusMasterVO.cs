using Orvane.Core.AssetBundle;

namespace Orvane.VO;

public class LoginBonusMasterVO : TerminableVO
{
    public string code;
    public string name;
    public string image_name;
    public List<LoginBonusItemMasterVO> items;
    public int kind;

    /// <summary>A bonus for coming back after so many days.</summary>
    public int not_login_days;

    public string effect_resource;
    public string voice_resource;
    public bool repeat;
    public int day_count;
    public string guide_name;
    public string guide_message;

    public DateTime border_time;

    public string effect_resource_path => AssetBundlePaths.login_bonus_path + effect_resource;

    /// <summary>The daily bonus, which has no picture of its own.</summary>
    public bool isCommon => string.IsNullOrEmpty(image_name);
}
