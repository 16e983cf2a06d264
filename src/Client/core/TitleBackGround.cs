using Orvane.VO;

namespace Orvane.Core;

/// <summary>The title's backgrounds of the last master data, for the time before the next login.</summary>
public partial class TitleBackGround
{
    public static TitleBackGround Instance { get; set; } = new();

    public Dictionary<string, TitleBackGroundMasterVO> titleBGs = [];

    public void Store(Dictionary<string, TitleBackGroundMasterVO> rows) => titleBGs = rows;
}
