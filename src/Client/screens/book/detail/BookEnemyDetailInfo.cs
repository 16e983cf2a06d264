using Orvane.Core;
using Orvane.Util;
using Orvane.VO;

namespace Scenes.Book;

/// <summary>All about a kind of enemy, with its figure where it lives.</summary>
public sealed class BookEnemyDetailInfo : Component
{
    /// <param name="onClickCursor">Shows the next one, or the one before.</param>
    public void SetEvent(Action<int> onClickCursor) => this.onClickCursor = onClickCursor;

    public void SetData(string enemyCode)
    {
        isLoadEnd = false;
        Node.Active = true;
        _enemyChipParent.ClearChildren();
        var enemy = EnemyUnitMasterVO.WhereDisplayableData(App.core.enemyUnitMasterDic[enemyCode])!;
        _enemyNameText.Text = enemy.name;
        _enemyFlavorText.Text = enemy.description;
        this.WhenLoaded<FigureSheet>(enemy.chip_path, ShowFigure);
        if (enemy.enemy_unit_detail_bg_path.Length > 0)
            _enemyDetailBg.DrawWhenLoaded(enemy.enemy_unit_detail_bg_path);
        SceneLoader.Instance.globalMenu.CloseHeader();
        App.SetAndroidBackAction(OnClickCloseButton);
    }

    /// <summary>Waits until the figure is there.</summary>
    public void OnClickArrowButton(int step)
    {
        if (isLoadEnd)
            onClickCursor(step);
    }

    public void OnClickCloseButton()
    {
        DisposeLoadCallBack();
        _enemyChipParent.ClearChildren();
        Node.Active = false;
        App.DropAndroidBackAction(OnClickCloseButton);
        SceneLoader.Instance.globalMenu.OpenHeader();
    }

    /// <summary>A figure that has not come yet stays away.</summary>
    public void DisposeLoadCallBack() => this.ExpectNothing();

    [Bound]
    private Label _enemyNameText = null!,
        _enemyFlavorText = null!;

    [Bound]
    private Node _enemyChipParent = null!;

    [Bound]
    private Image _enemyDetailBg = null!;

    /// <summary>Whoever is taller would lose his head at the picture's edge.</summary>
    private const float tallest = 76;

    private bool isLoadEnd;
    private Action<int> onClickCursor = null!;

    private void ShowFigure(FigureSheet sheet)
    {
        ChipController.Create(sheet, _enemyChipParent, Math.Min(1, tallest / sheet.Height), direction: ChipController.Direction.LEFT);
        isLoadEnd = true;
    }
}
