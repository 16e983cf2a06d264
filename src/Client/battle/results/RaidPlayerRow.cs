using Orvane.VO;
using Scenes.Shared;

namespace Orvane.Battle;

/// <summary>One of the players of a raid, with the damage that his party dealt.</summary>
public sealed class RaidPlayerRow : Component
{
    /// <param name="rank">From 1, by the damage.</param>
    public void Show(PlayerVOBase? player, int damage, int rank)
    {
        _medal.Picture = Stage.Assets.Picture("controls/medal-" + rank);
        _crown.Active = _firstEff.Active = rank == 1;
        _damageNum.Value = damage;
        _userName.Text = player?.name ?? "";
        _crownIcon.ShowCrown(player);
        if (player is not null)
            _profileFaceIcon.Initialize(player, showRank: true);
    }

    [Bound]
    private Image _medal = null!;

    /// <summary>Only for whoever dealt the most.</summary>
    [Bound]
    private Node _crown = null!,
        _firstEff = null!;

    [Bound]
    private NumberLabel _damageNum = null!;

    [Bound]
    private Label _userName = null!;

    [Bound]
    private Image _crownIcon = null!;

    [Bound]
    private ProfileFaceIcon _profileFaceIcon = null!;
}
