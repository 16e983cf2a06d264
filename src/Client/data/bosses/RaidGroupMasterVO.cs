using Orvane.Core;
using Orvane.Core.AssetBundle;
using Orvane.Extensions;

namespace Orvane.VO;

/// <summary>Raids behind one button of the raid selection.</summary>
public class RaidGroupMasterVO
{
    private const int eventGroup = -1;
    private const int tutorialGroup = 0;

    public string code;

    /// <summary>The place among the buttons; -1 and 0 mark the event's group and the tutorial's.</summary>
    public int sort_order;
    public string image_name;
    public string name;
    public string beginning_at;
    public string end_at;

    public DateTime BeginningAt => beginning_at.ToDateTimeOr(DateTime.MinValue, unreadable: DateTime.MaxValue);

    public DateTime EndAt => end_at.ToDateTimeOr(DateTime.MaxValue, unreadable: DateTime.MinValue);

    public string AssetBundleTexturePath => AssetBundlePaths.RaidGroupButton + image_name;

    public bool IsEventGroup => sort_order == eventGroup;

    public bool IsTutorialGroup => sort_order == tutorialGroup;

    /// <summary>The tutorial's group shows until the player has fought his first raid, whatever the time.</summary>
    public bool IsOpen => IsTutorialGroup ? !App.core.playerVO.hasFoughtFirstRaid : BeginningAt <= App.Now && App.Now <= EndAt;
}
