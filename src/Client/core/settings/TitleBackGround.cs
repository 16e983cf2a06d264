using Orvane.VO;

namespace Orvane.Core;

/// <summary>What the title shows before any login: the backgrounds of the last master data, and where their pictures lie.</summary>
public partial class TitleBackGround : SavableSingleton<TitleBackGround>
{
    public Dictionary<string, TitleBackGroundMasterVO> titleBGs = [];
    public string assetBundleHost = "";

    /// <summary>Of those that are valid now, the one that ends last.</summary>
    public TitleBackGroundMasterVO? CurrentTitleBackGround => titleBGs.Values.Where(row => row.IsAvailable()).MaxBy(row => row.endAt);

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
