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
        _guildVO = guild;
        UpdatePlayerVOs(players);
    }

    public void UpdatePlayerVOs(List<PlayerVOBase> players)
    {
        _playerVOs = players;
        UpdateScrollView();
    }

    public void UpdateScrollView() => Show(fromStart: true);

    /// <summary>Somebody was invited: the screen below is told as well.</summary>
    public void UpdataGuildVO(GuildVO guild)
    {
        _guildVO = guild;
        // Whoever invites several goes on where he is.
        Show(fromStart: false);
        if (ScreenManager.GetPreScreen(1) is GuildScreen screen)
            screen.guildVO = guild;
    }

    public void OnClickInviteButton(PlayerVOBase player) =>
        GuildDialogs.Ask(player.name + "をメンバーに招待しますか？", () =>
            App.proxy.guildProxy.InvitePlayer(_guildVO, player.id, guild =>
                GuildDialogs.Tell(player.name + "をメンバーに招待しました", () =>
                {
                    if (this != null)
                        UpdataGuildVO(guild);
                })
            )
        );

    private GuildVO _guildVO = null!;
    private List<PlayerVOBase> _playerVOs = [];

    private void Show(bool fromStart) =>
        Initialize(
            _playerVOs.ConvertAll(player => new SearchPlayerData(
                player,
                _guildVO.guild_invitation_vos,
                _guildVO.guild_member_vos.Exists(member => member.player_vo.id == player.id),
                OnClickInviteButton
            )),
            fixedPosition: fromStart
        );
}

public sealed class SearchPlayerListItem : TableViewCell<SearchPlayerData>
{
    public override void UpdateContent(SearchPlayerData itemData)
    {
        _data = itemData;
        _playerInfo.SetData(itemData.playerVO);
        SetInviteButtonEnable();
    }

    public void SetInviteButtonEnable()
    {
        bool isInvited = IsAlreadyInvited();
        _inviteButton.Interactable = !isInvited && !_data.isMember;
        _inviteButtonText.Text =
            _data.isMember ? "仲間"
            : isInvited ? "招待済み"
            : "招待";
    }

    public bool IsAlreadyInvited() => _data.guildInvitationVOs.Exists(invitation => invitation.recipient_id == _data.playerVO.id);

    public void OnClickInviteButton() => _data.onClickInviteCallback?.Invoke(_data.playerVO);

    [Bound]
    private PlayerInfoAssignment _playerInfo = null!;

    [Bound]
    private Button _inviteButton = null!;

    [Bound]
    private Label _inviteButtonText = null!;

    private SearchPlayerData _data = null!;
}
