/*
 * Lists an alliance's members and offers the viewer what his rank permits. InitActions stores the
 * three callbacks, UpdateScroll copies them into a row for each member together with the result of
 * the rank comparison, and each cell draws its row and passes clicks on with that member's player.
 */
using Orvane.Core;
using Orvane.UI;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Guild;

/// <summary>A member as the viewer sees him.</summary>
public sealed class GuildMemberListItemData
{
    public required GuildMemberVO guildMemberVO;

    /// <summary>The viewer is of higher rank.</summary>
    public bool amIAdmin;

    public Action<PlayerVOBase>? onClickListItem;
    public Action<PlayerVOBase>? onClickAuthorize;
    public Action<PlayerVOBase>? onClickKick;
}

public sealed class GuildMemberScrollView : TableViewController<GuildMemberListItemData>
{
    /// <summary>
    /// Must run before UpdateScroll: rows take the callbacks as they are at that moment, and clicks
    /// on rows made earlier do nothing.
    /// </summary>
    public void InitActions(
        Action<PlayerVOBase> onClickListItem,
        Action<PlayerVOBase> onClickAuthorize,
        Action<PlayerVOBase> onClickKick
    ) => (this.onClickListItem, this.onClickAuthorize, this.onClickKick) = (onClickListItem, onClickAuthorize, onClickKick);

    public void UpdateScroll(List<GuildMemberVO> members)
    {
        // A viewer who is not in the list gets null here, and so no rights over anyone. A smaller
        // role number is the higher rank: a viewer with role 1 stands above a member with role 2,
        // but not above another with role 1.
        var me = members.Find(static member => member.player_vo.id == App.core.playerVO.id);
        Initialize(
            members.ConvertAll(member => new GuildMemberListItemData
            {
                guildMemberVO = member,
                amIAdmin = me is not null && me.role < member.role,
                onClickListItem = onClickListItem,
                onClickAuthorize = onClickAuthorize,
                onClickKick = onClickKick,
            }),
            fixedPosition: true
        );
    }

    public override float CellHeightAtIndex(int index) => 72;

    private Action<PlayerVOBase>? onClickListItem,
        onClickAuthorize,
        onClickKick;
}

public sealed class GuildMemberListItem : TableViewCell<GuildMemberListItemData>
{
    public override void UpdateContent(GuildMemberListItemData itemData)
    {
        // The click handlers read this row, so it has to change whenever the cell is given another
        // member.
        data = itemData;
        var member = itemData.guildMemberVO;
        _playerInfo.SetData(member.player_vo);
        bool isMe = member.player_vo.id == App.core.playerVO.id;
        _myBGGO.Active = isMe;
        // The viewer's own row has another background and can't be tapped.
        _otherBGGO.Active = _listItemButton.Interactable = !isMe;
        _ownerGO.Active = member.role == GuildMemberVO.OWNER;
        _adminGO.Active = member.role == GuildMemberVO.ADMIN;
        // Dismissing and appointing appear together, only on rows of others whom the viewer
        // outranks, and not on an owner's row whatever the comparison says.
        _kickButtonGO.Active = _authorizeButtonGO.Active = !isMe && itemData.amIAdmin && member.role != GuildMemberVO.OWNER;
    }

    public void OnClickListItem() => data.onClickListItem?.Invoke(data.guildMemberVO.player_vo);

    public void OnClickAuthorizeButton() => data.onClickAuthorize?.Invoke(data.guildMemberVO.player_vo);

    public void OnClickKickButton() => data.onClickKick?.Invoke(data.guildMemberVO.player_vo);

    [Bound]
    private PlayerInfoAssignment _playerInfo = null!;

    [Bound]
    private Node _myBGGO = null!,
        _otherBGGO = null!;

    [Bound]
    private Node _kickButtonGO = null!,
        _authorizeButtonGO = null!;

    [Bound]
    private Node _ownerGO = null!,
        _adminGO = null!;

    [Bound]
    private Button _listItemButton = null!;

    private GuildMemberListItemData data = null!;
}
