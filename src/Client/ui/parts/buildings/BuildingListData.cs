using Orvane.VO;

namespace Scenes.Shared.BuildingList;

/// <summary>A row of a list of furniture: one piece, or a theme that opens to show its pieces.</summary>
public class BuildingListData
{
    public int itemId;

    /// <summary>Empty for a theme.</summary>
    public string itemCode = "";

    /// <summary>Empty for a piece.</summary>
    public string themeCode = "";

    public Action<string>? onClickWhenTheme;

    public ItemMasterVO itemMaster => field ??= MasterVO.Instance.ItemMasterDic[itemCode];
}
