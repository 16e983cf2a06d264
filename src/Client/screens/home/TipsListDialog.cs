/*
 * Pages through the available tips, showing either a text or a picture panel. Initialize builds
 * the list once and SetTips draws the entry at currentNum; the arrows move that index and draw
 * again.
 */
using Orvane.Core;
using Orvane.VO;

namespace Orvane.SceneController;

/// <summary>All tips of these days, one at a time, those with a picture first.</summary>
public sealed class TipsListDialog : DialogBase
{
    public void Initialize()
    {
        // True sorts before false when descending, so pictures lead and default tips lead within
        // each group. The sort is stable: ties keep their master order.
        tipsList =
        [
            .. MasterVO
                .Instance.tips_masters.Where(static tip => !tip.isFirstDownload && tip.IsAvailable())
                .OrderByDescending(static tip => tip.HasImage)
                .ThenByDescending(static tip => tip.isDefault),
        ];
        SetTips();
    }

    /// <summary>Wired to the arrows, with −1 and 1.</summary>
    public void OnClickArrowButton(int num)
    {
        if (tipsList.Count == 0)
            return;
        // Adding the count keeps the sum from going negative, as % keeps the sign in C#. With 5
        // tips, −1 from index 0 gives 4 % 5 = 4, and 1 from index 4 gives 10 % 5 = 0.
        currentNum = (currentNum + num + tipsList.Count) % tipsList.Count;
        SetTips();
    }

    public void OnClickCloseButton() => Close();

    [Bound]
    private Node _textTipsParentGO = null!;

    [Bound]
    private Label _tipsTitle = null!;

    [Bound]
    private Label _tipsText = null!;

    [Bound]
    private Node _imageTipsParentGO = null!;

    [Bound]
    private Image _tipsRawImage = null!;

    [Bound]
    private Label _tipsNumText = null!;

    private List<TipsMasterVO> tipsList = [];
    private int currentNum;

    public void SetTips()
    {
        if (tipsList.Count == 0)
        {
            ShowText("手引き", "いまお伝えすることは、ひとつもありません。");
            _tipsNumText.Text = "";
            return;
        }
        var tip = tipsList[currentNum];
        _tipsNumText.Text = $"- {currentNum + 1}/{tipsList.Count} -";
        // The text goes in first for picture tips too; the lines below then swap the panels, so
        // this call must stay ahead of them.
        ShowText(tip.title, tip.content);
        if (!tip.HasImage)
            return;
        _textTipsParentGO.Active = false;
        _imageTipsParentGO.Active = true;
        _tipsRawImage.ShowWhenLoaded(tip.image_path);
    }

    private void ShowText(string title, string text)
    {
        _imageTipsParentGO.Active = false;
        _textTipsParentGO.Active = true;
        _tipsTitle.Text = title;
        _tipsText.Text = text;
    }
}
