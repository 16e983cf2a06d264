using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Shared;

/// <summary>A player's portrait: the face of the favourite fighter in the frame of the chosen title, with rank and experience.</summary>
public sealed class ProfileFaceIcon : LoadingIcon
{
    /// <summary>Follows the rank of the player who is logged in.</summary>
    public void Initialize(PlayerVOBase playerVOBase, bool showRank)
    {
        Show(playerVOBase.title_code, playerVOBase.favorite_icon_path);
        if (playerVOBase is PlayerVO player)
            SubscribeRankFor(player, showRank);
        else
            UpdateRank(showRank ? playerVOBase.rank : hidden, hidden);
    }

    public void Initialize(RankingVO rankingVO, bool showRank)
    {
        Show(rankingVO.ranker_title_code, rankingVO.ranker_icon_path);
        UpdateRank(showRank ? rankingVO.ranker_rank : hidden, showRank ? 0 : hidden);
    }

    public void LoadAndSetFaceIcon(string iconPath) => _unitIcon.SetByPath(iconPath);

    /// <summary>An empty path leaves the plain frame.</summary>
    public void LoadAndSetFrame(string framePath)
    {
        CancelLoading();
        _emptyFrame.Show(true);
        _frameImage.Enabled = false;
        if (framePath.Length > 0)
            Load(_frameImage, framePath, () => _emptyFrame.Show(false));
    }

    /// <param name="rank">-1 hides it.</param>
    /// <param name="exp">Gathered since the rank began; -1 hides the gauge.</param>
    public void UpdateRank(int rank, int exp)
    {
        bool hasRank = rank != hidden;
        if (_playerRank != null)
        {
            if (hasRank)
                _playerRank.CreateNum(rank, ImageNum.ALIGNMENT.CENTER);
            _playerRank.Node.Parent!.Active = hasRank;
        }
        if (_rankExpImage == null)
            return;
        if (hasRank && exp != hidden)
            _rankExpImage.Fill = PlayerRankMasterVO.NextRankExp(rank) is > 0 and var next ? (float)exp / next : 0;
        else
            _rankExpImage.Node.Parent!.Active = false;
    }

    public void SubscribeRankFor(PlayerVO playerVO, bool showRank)
    {
        UnsubscribeRank();
        if (!showRank)
        {
            UpdateRank(hidden, hidden);
            return;
        }
        watched = playerVO;
        Follow(playerVO);
    }

    public void CancelLoading() => Cancel(_frameImage);

    public void UnsubscribeRank() => watched = null;

    protected override void OnUpdate()
    {
        if (watched is { } player && player.rank_exp != shownExp)
            Follow(player);
    }

    private const int hidden = -1;

    [Bound]
    private SimpleUnitIcon _unitIcon = null!;

    [Bound(Optional = true)]
    private Node? _emptyFrame;

    [Bound]
    private Image _frameImage = null!;

    /// <summary>The player's rank; its parent is the badge.</summary>
    [Bound(Optional = true)]
    private ImageNum? _playerRank;

    /// <summary>How far the player has come to the next rank; its parent is the gauge.</summary>
    [Bound(Optional = true)]
    private Image? _rankExpImage;

    private PlayerVO? watched;
    private int shownExp;

    private void Show(string? title, string face)
    {
        UnsubscribeRank();
        LoadAndSetFaceIcon(face);
        LoadAndSetFrame(MasterVO.Instance.TitleMasterDic.Find(title)?.imagePath ?? "");
    }

    private void Follow(PlayerVO player)
    {
        shownExp = player.rank_exp;
        UpdateRank(player.rank, player.current_rank_exp);
    }
}
