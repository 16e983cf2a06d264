using Orvane.VO;

namespace Orvane.Core;

/// <summary>What the title shows before any login: the backgrounds of the last master data, and where their pictures lie.</summary>
public partial class TitleBackGround : SavableSingleton<TitleBackGround>
{
    public const string UsualPicture = "title/first";

    public Dictionary<string, TitleBackGroundMasterVO> titleBGs = [];
    public string assetBundleHost = "";

    /// <summary>Of those that are valid now, the one that ends last.</summary>
    public TitleBackGroundMasterVO? CurrentTitleBackGround => titleBGs.Values.Where(row => row.IsAvailable()).MaxBy(row => row.endAt);

    /// <summary>What stands there until the title is loaded: its place in one picture.</summary>
    public string FirstPicture =>
        CurrentTitleBackGround is { } season ? $"{UsualPicture}-{season.bg_name[(season.bg_name.LastIndexOf('_') + 1)..]}" : UsualPicture;

    public void Store(Dictionary<string, TitleBackGroundMasterVO> rows)
    {
        titleBGs = rows;
        Save();
    }

    public void SaveHost(string host)
    {
        assetBundleHost = host;
        Save();
    }

    public void ClearCache()
    {
        titleBGs = [];
        assetBundleHost = "";
        Save();
    }
}
