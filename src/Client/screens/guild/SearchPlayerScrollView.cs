/*
 * Lists found players and lets the viewer invite them to his alliance. Show builds the rows from
 * two fields, guildVO and playerVOs, so a change to either needs a new Show. A press travels from
 * SearchPlayerListItem through the callback in its data to OnClickInviteButton, which asks, sends
 * the invitation and takes over the alliance that the server returns. That new alliance is what
 * turns the row's button to its invited state.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.UI;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Guild;

/// <param name="guildInvitationVOs">All whom the alliance has invited: its own list.</param>
/// <param name="isMember">He belongs to it already.</param>
public sealed record SearchPlayerData(
    PlayerVOBase playerVO,
    List<GuildInitationVO> guildInvitationVOs,
    bool isMember,
    Action<PlayerVOBase>? onClickInviteCallback
);

public sealed class SearchPlayerScrollView : TableViewController<SearchPlayerData>
{
    public void Init(GuildVO guild, List<PlayerVOBase> players)
    {
        // Stored before the players, because drawing them reads the alliance's members and
        // invitations.
        guildVO = guild;
        UpdatePlayerVOs(players);
    }

    public void UpdatePlayerVOs(List<PlayerVOBase> players)
    {
        playerVOs = players;
        UpdateScrollView();
    }

    public void UpdateScrollView() => Show(fromStart: true);

    /// <summary>Somebody was invited: the screen below is told as well.</summary>
    public void UpdataGuildVO(GuildVO guild)
    {
        // Replaced before Show, or the rows would be built from the old invitations and the player
        // could be invited again.
        guildVO = guild;
        // Whoever invites several goes on where he is.
        Show(fromStart: false);
        // GuildScreen gets the new data but is not redrawn here. Any other screen in that place is
        // left alone.
        if (ScreenManager.GetPreScreen(1) is GuildScreen screen)
            screen.guildVO = guild;
    }

    public void OnClickInviteButton(PlayerVOBase player) =>
        GuildDialogs.Ask(player.name + "をメンバーに招待しますか？", () =>
            App.proxy.guildProxy.InvitePlayer(guildVO, player.id, guild => GuildDialogs.Tell(player.name + "をメンバーに招待しました", () =>
                {
                    // The list may be gone by the time the message has been answered.
                    if (this != null)
                        UpdataGuildVO(guild);
                }))
        );

    private GuildVO guildVO = null!;
    private List<PlayerVOBase> playerVOs = [];

    private void Show(bool fromStart) =>
        Initialize(
            playerVOs.ConvertAll(player => new SearchPlayerData(
                player,
                guildVO.guild_invitation_vos,
                guildVO.guild_member_vos.Exists(member => member.player_vo.id == player.id),
                OnClickInviteButton
            )),
            fixedPosition: fromStart
        );
}

public sealed class SearchPlayerListItem : TableViewCell<SearchPlayerData>
{
    public override void UpdateContent(SearchPlayerData itemData)
    {
        data = itemData;
        _playerInfo.SetData(itemData.playerVO);
        SetInviteButtonEnable();
    }

    public void SetInviteButtonEnable()
    {
        bool isInvited = IsAlreadyInvited();
        _inviteButton.Interactable = !isInvited && !data.isMember;
        // Membership goes before invitation: a member whose invitation is still listed reads 仲間,
        // not 招待済み. Either one locks the button.
        _inviteButtonText.Text =
            data.isMember ? "仲間"
            : isInvited ? "招待済み"
            : "招待";
    }

    /// <summary>
    /// Compares ids, as the found player and the invitation are separate objects.
    /// </summary>
    public bool IsAlreadyInvited() => data.guildInvitationVOs.Exists(invitation => invitation.recipient_id == data.playerVO.id);

    public void OnClickInviteButton() => data.onClickInviteCallback?.Invoke(data.playerVO);

    [Bound]
    private PlayerInfoAssignment _playerInfo = null!;

    [Bound]
    private Button _inviteButton = null!;

    [Bound]
    private Label _inviteButtonText = null!;

    private SearchPlayerData data = null!;
}
