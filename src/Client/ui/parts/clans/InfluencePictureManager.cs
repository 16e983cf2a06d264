using Orvane.Core;
using Orvane.Extensions;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.InfluenceBattle;

/// <summary>The alliances of a war side by side, each on what it has carried away.</summary>
public sealed class InfluencePictureManager : Component
{
    /// <param name="rankings">In the order in which they are shown.</param>
    public void Initialize(List<ClanRankingVO> rankings)
    {
        var points = rankings.Select(static clan => clan.point).DefaultIfEmpty().ToList();
        for (int i = _rankingBaseList.Count; i < rankings.Count; i++)
            _rankingBaseList.Add(_rankingBaseList[0].Node.Copy(Node).Get<PlaceBase>()!);
        for (int i = 0; i < _rankingBaseList.Count; i++)
        {
            _rankingBaseList[i].Node.Active = i < rankings.Count;
            if (i < rankings.Count)
                _rankingBaseList[i].Show(rankings[i], (float)(rankings[i].point - points.Min()) / Math.Max(1, points.Max() - points.Min()));
        }
    }

    [Bound]
    private List<PlaceBase> _rankingBaseList = [];
}

/// <summary>How one of them stands: the more it has done, the higher the pile.</summary>
public sealed class PlaceBase : Component
{
    /// <param name="lead">How far it is between the last and the first, from 0 to 1.</param>
    public void Show(ClanRankingVO clan, float lead)
    {
        SetClanPoint(clan.point);
        SetRank(clan.ranking);
        SetClanImage(clan.code);
        _belongsLabel.Active = clan.code == App.core.playerVO.clan_code;
        _pile.Height = (fewestBooks + MathF.Round((mostBooks - fewestBooks) * lead)) * book;
        _top.Shift = new(0, _pile.Height);
    }

    public void SetClanPoint(int point)
    {
        _pointDisplay.Text = point.NumberWithDelimiter();
        _itemIcon.ShowWhenLoaded(ClanMasterVO.PointItem.asset_bundle_icon_path);
    }

    public void SetRank(int rank)
    {
        // The medals of the first three bear their number.
        _displayRank.Text = rank > 3 ? $"{rank}" : "";
        _medal.Picture = RecordPictures.PlaceSign(rank);
        _clanImage.Node.Scale = new(rank > 3 ? behind : 1);
        _belongsLabelHolder.Shift = new(0, rank > 3 ? (behind - 1) * championHeight : 0);
    }

    /// <summary>Nothing changes for a code that is no alliance's.</summary>
    public void SetClanImage(string code)
    {
        if (MasterVO.Instance.ClanMasterDic.Find(code) is not { } clan)
            return;
        _influenceName.Text = clan.name;
        _clanIcon.ShowWhenLoaded(clan.icon_path);
        _clanImage.Show(clan.ranking_tower_asset_path, 150, 1.42f);
    }

    private const int fewestBooks = 2;
    private const int mostBooks = 7;
    private const float book = 26;

    /// <summary>The champions of the first three are larger than those of the others.</summary>
    private const float behind = 0.7f;

    /// <summary>With his banner.</summary>
    private const float championHeight = 300;

    [Bound]
    private Label _pointDisplay = null!,
        _displayRank = null!,
        _influenceName = null!;

    [Bound]
    private Image _medal = null!,
        _clanIcon = null!,
        _itemIcon = null!;

    [Bound]
    private ClanImage _clanImage = null!;

    [Bound]
    private Node _pile = null!,
        _top = null!,
        _belongsLabelHolder = null!,
        _belongsLabel = null!;
}
