/*
 * Shows the player's alliance with his points and place. ShowAlliance comes first and ends in
 * Initialize with rank 0, so the place reads "未参加" until the scene manager calls Initialize again
 * with the real one.
 */
using Orvane.Core;
using Orvane.Extensions;
using Orvane.Util;
using Orvane.VO;

namespace Scenes.InfluenceBattle;

/// <summary>The player's alliance, and what he is to it.</summary>
public sealed class influenceInfo : Component
{
    public void ShowAlliance()
    {
        var clan = ClanMasterVO.Own;
        // Whoever only looks on has none.
        if (clan is null)
            Utils.LogWarning("存在しないclan_codeが指定されています : " + App.core.playerVO.clan_code);
        // Without an alliance the icon is hidden, the name reads "未所属", the motto is empty and the
        // points are 0.
        _clanIcon.Node.Active = clan is not null;
        if (clan is not null)
            _clanIcon.ShowWhenLoaded(clan.icon_path);
        _ownName.Text = clan?.name ?? "未所属";
        _serifText.Text = clan?.serif ?? "";
        Initialize(clan is null ? 0 : App.core.playerVO.clan_contribution_point, 0);
    }

    /// <param name="rank">The player's place; below 1 for none.</param>
    public void Initialize(int points, int rank)
    {
        _displayPoint.Text = points.NumberWithDelimiter();
        _displayRank.Text = rank < 1 ? "未参加" : $"{rank}";
        // Only logged; the numbers above are shown all the same.
        if (InfluenceEvent.Shown is null)
            Utils.Log("開催、または掲載期間の同盟戦が取得できませんでした");
    }

    [Bound]
    private Image _clanIcon = null!;

    [Bound]
    private Label _ownName = null!,
        _serifText = null!,
        _displayPoint = null!,
        _displayRank = null!;
}
