using Orvane.Core;
using Orvane.UI;
using Orvane.VO;

namespace Orvane.SceneController;

/// <summary>What has been sent to the player waits here, a page at a time, until he takes it. What he took last can be looked up.</summary>
public sealed partial class PresentBoxDialog : DialogBase
{
    /// <summary>Fetches the first page and shows it, over whatever is open then.</summary>
    public static void Show() =>
        App.proxy.presentBoxProxy.UpdatePresentBox(static pages =>
        {
            var dialog = Dialogs.New<PresentBoxDialog>();
            dialog.Initialize(pages);
            DialogManager.Open(dialog, createFirstModal: true);
        });

    /// <param name="pages">How many there are; the first one has been fetched.</param>
    public void Initialize(int pages)
    {
        _withoutApCheckboxGO.IsOn = true;
        UpdatePageGroup(1, pages);
        UpdateData();
    }

    /// <summary>Once everything fits on one page there is nothing to turn any more.</summary>
    public void UpdatePageGroup(int page, int pages)
    {
        nowPageNum = page;
        maxPageNum = pages;
        _pageText.Text = $"{page}/{pages}";
        if (pages <= 1)
            _pageBottunGroup.Active = false;
    }

    /// <summary>Shows the list that the session holds now.</summary>
    public void UpdateData()
    {
        _scrollView.Initialize(presentVOs.ConvertAll(present => new PresentItemData(present, OnReceivePresent)), fixedPosition: true);
        UpdateItemsState();
    }

    public void UpdateItemsState()
    {
        bool isEmpty = presentVOs.Count == 0;
        _noPresentsGO.Active = isEmpty;
        _receiveAllButtonGO.Active = _withoutApCheckboxGO.Node.Active = !isEmpty;
    }

    public void OnClickHistoryButton() => SwitchTo(history: true);

    public void OnClickBackButton() => SwitchTo(history: false);

    public void OnClickFrontPageButton()
    {
        if (nowPageNum > 1)
            UpdatePresentBox(nowPageNum - 1);
    }

    public void OnClickNextPageButton()
    {
        if (nowPageNum < maxPageNum)
            UpdatePresentBox(nowPageNum + 1);
    }

    public void UpdatePresentBox(int page) =>
        App.proxy.presentBoxProxy.UpdatePresentBox(
            pages =>
            {
                if (this == null)
                    return;
                // Presents run out, and a page with them: the server answers with the last one.
                UpdatePageGroup(Math.Min(page, pages), pages);
                UpdateData();
            },
            page
        );

    [Bound]
    private PresentBoxScrollView _scrollView = null!;

    [Bound]
    private Node _noPresentsGO = null!;

    /// <summary>Leaves stamina in the box when everything is taken.</summary>
    [Bound]
    private Toggle _withoutApCheckboxGO = null!;

    [Bound]
    private Node _receiveAllButtonGO = null!;

    [Bound]
    private Node _receiveContainer = null!;

    [Bound]
    private Node _historyContiner = null!;

    [Bound]
    private Node _pageBottunGroup = null!;

    [Bound]
    private Label _pageText = null!;

    private int nowPageNum;
    private int maxPageNum;
    private bool historyMode;

    private List<PresentVO> presentVOs => historyMode ? App.core.receivedPresentVOs : App.core.presentVOs;

    private void SwitchTo(bool history)
    {
        historyMode = history;
        _receiveContainer.Active = !history;
        _historyContiner.Active = history;
        UpdateData();
    }
}
