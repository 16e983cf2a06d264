/*
 * Fills one list row from its data: a non-empty theme code shows the theme cell, anything else the
 * piece cell, and only the visible cell is written. The row is kept so that a later tap can pass
 * its theme code to the row's own callback.
 */
using Orvane.UI;
using Orvane.VO;

namespace Scenes.Shared.BuildingList;

/// <summary>A piece of furniture with its cost and what it gives, or a theme. A screen derives its own cell.</summary>
public abstract class BuildingListItem<T> : TableViewCell<T>
    where T : BuildingListData
{
    public override void UpdateContent(T itemData)
    {
        _data = itemData;
        bool isTheme = itemData.themeCode.Length > 0;
        _themeCell.Active = isTheme;
        _gardenObjectCell.Active = !isTheme;
        if (isTheme)
            ShowTheme(itemData.themeCode);
        else
            ShowPiece(itemData.itemMaster);
    }

    public void OnClickThemeIcon()
    {
        // Does nothing before the first UpdateContent, while _data is null, or on a piece.
        if (_data is { themeCode.Length: > 0 } theme)
            theme.onClickWhenTheme?.Invoke(theme.themeCode);
    }

    protected T? _data;

    private const int statusLines = 2;

    [Bound]
    private Node _themeCell = null!,
        _gardenObjectCell = null!;

    [Bound]
    private ThemeIcon _themeIcon = null!;

    [Bound]
    private BuildingIcon _buildingIcon = null!;

    [Bound]
    private Label _themeNameText = null!,
        _buildingNameText = null!;

    [Bound]
    private ImageNum _costNum = null!;

    [Bound]
    private StatusListItemCreater _statusList = null!;

    /// <summary>
    /// Both lookups throw for a code missing from GardenThemeMasterDic; BuildingWindow's own rows
    /// hold only codes found there.
    /// </summary>
    private void ShowTheme(string code)
    {
        _themeIcon.Set(code);
        _themeNameText.Text = MasterVO.Instance.GardenThemeMasterDic[code].name;
    }

    private void ShowPiece(ItemMasterVO item)
    {
        // The item needs a garden object master: with null, reading the cost below throws.
        var piece = item.gardenObjectMaster!;
        _buildingNameText.Text = item.name;
        _buildingIcon.SetIcon(item);
        _costNum.CreateNum(piece.cost);
        _statusList.Create(piece.attributeMasterVO, statusLines);
    }
}
