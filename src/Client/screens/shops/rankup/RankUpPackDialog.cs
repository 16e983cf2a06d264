using Orvane.Core;
using Orvane.VO;
using Scenes.Home;

namespace Orvane.SceneController;

/// <summary>The packs that come with new ranks, one page for each rank, with the time that is left for them.</summary>
public sealed class RankUpPackDialog : DialogBase
{
    /// <summary>All that can be bought now.</summary>
    public static void ShowAll() => Show("ランクアップパック販売中！", App.core.playerVO.AvailableRankUpGroups, isActiveButton: true);

    /// <summary>Tells of what a rank that was just reached has brought.</summary>
    public static void Announce(RankUpGroupVO group) =>
        Show($"Rank{group.achieved_rank} 到達記念パック開催", [group], isActiveButton: false);

    /// <param name="isActiveButton">The packs lead to the counter.</param>
    public void Initialize(string title, List<RankUpGroupVO> groups, bool isActiveButton)
    {
        _titleText.Text = title;
        _whereToBuy.Active = !isActiveButton;
        if (groups.Count == 0)
            return;
        FitWidth(groups.Max(static group => group.payments.Count));
        foreach (var (number, group) in groups.Index())
        {
            var page = Dialogs.New<RankUpPackListItem>(_content);
            page.Node.Width = _view.Width;
            page.Initialize(number, group, isActiveButton);
            datas.Add(page);
        }
        _content.Width = datas[0].Node.Width * groups.Count;
        _rankUpPackScrollRect.cellWidth = datas[0].Node.Width;
        _rankUpPackScrollRect.Initialize(datas, isActiveButton);
    }

    public override float modalAlpha => 0;

    [Bound]
    private RankUpPackScrollRect _rankUpPackScrollRect = null!;

    [Bound]
    private Node _content = null!;

    /// <summary>Where one page shows.</summary>
    [Bound]
    private Node _view = null!;

    [Bound]
    private Node _window = null!;

    [Bound]
    private Label _titleText = null!;

    /// <summary>A pack that is only announced leads nowhere itself.</summary>
    [Bound]
    private Node _whereToBuy = null!;

    private readonly List<RankUpPackListItem> datas = [];

    /// <summary>The window is as wide as the packs need, and its title.</summary>
    private void FitWidth(int packs)
    {
        float spare = _view.Width - Math.Max(leastWidth, packs * packWidth);
        if (spare <= 0)
            return;
        _view.Width -= spare;
        _window.Width -= spare;
    }

    private const float packWidth = 186;
    private const float leastWidth = 340;

    private static void Show(string title, List<RankUpGroupVO> groups, bool isActiveButton)
    {
        var dialog = Dialogs.New<RankUpPackDialog>();
        dialog.Initialize(title, groups, isActiveButton);
        DialogManager.Open(dialog);
    }
}
