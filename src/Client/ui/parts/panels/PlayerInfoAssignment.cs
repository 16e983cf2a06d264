/*
 * Copies a player's portrait, name, rank, ID and alliance into whichever of its optional widgets
 * the layout has bound.
 */
using Orvane.VO;

namespace Scenes.Shared;

/// <summary>Who a player is: portrait, name, rank and alliance.</summary>
public sealed class PlayerInfoAssignment : Component
{
    /// <summary>
    /// Takes the base type, so different kinds of player record can be shown. The showRank flag
    /// goes to the portrait alone; the separate rank label is written whatever it says.
    /// </summary>
    public void SetData(PlayerVOBase playerVO, bool showRank = false)
    {
        if (_profileFaceIcon != null)
            _profileFaceIcon.Initialize(playerVO, showRank);
        _playerNameText.Write(playerVO.name);
        _rankText.Write($"RANK：{playerVO.rank}");
        _displayIdText.Write($"ID：{playerVO.display_id}");
        _guildNameText.Write($"同盟：{playerVO.guild_name}");
    }

    [Bound(Optional = true)]
    private ProfileFaceIcon? _profileFaceIcon;

    [Bound(Optional = true)]
    private Label? _rankText;

    /// <summary>Plain: players write their names themselves.</summary>
    [Bound(Optional = true)]
    private Label? _playerNameText;

    [Bound(Optional = true)]
    private Label? _displayIdText;

    [Bound(Optional = true)]
    private Label? _guildNameText;
}
