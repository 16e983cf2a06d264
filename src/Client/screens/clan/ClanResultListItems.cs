using Orvane.Core;
using Orvane.Extensions;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.Icon;

namespace Scenes.Clan;

/// <summary>One of the first three, on what his alliance has piled up.</summary>
public sealed class ClanResultTopListItem : Component
{
    /// <param name="row">None hides it.</param>
    public void SetData(ClanRankingVO? row)
    {
        Node.Active = row is not null;
        if (row is null)
            return;
        var clan = MasterVO.Instance.ClanMasterDic[row.code];
        _clanNameText.Text = clan.name;
        _clanPointText.Text = row.point.NumberWithDelimiter();
        _clanIcon.ShowWhenLoaded(clan.icon_path);
        // A fourth that has come as far as the third wears his medal too.
        _rankFrameImage.Picture = new RankingVO { rank = Math.Min(row.ranking, 3) }.GetRankingBaseIcon();
        _objectParent.Show(clan.ranking_tower_asset_path, 134, 1.4f);
    }

    [Bound]
    private Label _clanNameText = null!,
        _clanPointText = null!;

    [Bound]
    private Image _clanIcon = null!,
        _rankFrameImage = null!;

    [Bound]
    private ClanImage _objectParent = null!;
}

/// <summary>One of those behind them.</summary>
public sealed class ClanResultBottomListItem : Component
{
    public void SetData(ClanRankingVO? row)
    {
        Node.Active = row is not null;
        if (row is null)
            return;
        var clan = MasterVO.Instance.ClanMasterDic[row.code];
        _unitIcon.SetByPath(UnitMasterVO.FaceIconImagePath(clan.unit_code));
        _clanNameText.Text = clan.name;
        _clanPointText.Text = row.point.NumberWithDelimiter();
        _rankNumText.Text = $"{row.ranking}";
    }

    [Bound]
    private SimpleUnitIcon _unitIcon = null!;

    [Bound]
    private Label _clanNameText = null!,
        _clanPointText = null!,
        _rankNumText = null!;
}
