/*
 * Fills an alliance's page from a GuildVO and decides which controls work for the viewer.
 * Initialize stores the alliance in guildVO and then runs the update methods, which read that
 * property and take no argument. Setting guildVO redraws nothing by itself, so whoever changes it
 * must run the matching update method afterwards. InitFunctions tells leaders, plain members and
 * outsiders apart, and for outsiders FindObstacle supplies both the state of the join button and
 * the text beside it.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Guild;

/// <summary>An alliance with its emblem, its board and its members. What the viewer can do follows from his place in it.</summary>
public sealed partial class GuildScreen : ScreenBase
{
    /// <summary>The alliance shown.</summary>
    public GuildVO guildVO { get; set; } = null!;

    /// <summary>May come again on an open screen.</summary>
    public void Initialize(GuildVO guild)
    {
        // Screens are told apart by their names: one's own is not replaced by another.
        Node.Name = guild.is_my_guild ? "MyGuildScreen" : "OtherGuildScreen";
        // Must come before the update calls below: on a first opening guildVO is still null and
        // they would fail on it.
        guildVO = guild;
        _guildNameHeaderText.Text = guild.name;
        _guildIcon.SetGuildIcon(guild.icon_name);
        _cloth.Show(guild.icon_name);
        _displayIdText.Text = guild.display_id;
        UpdatePolicyToggle();
        UpdateMessage();
        // Cleared before adding, or a second Initialize would leave two handlers and run each edit
        // twice.
        _messageInput.Change.Clear();
        _messageInput.Change.Add(_ => DeleteSurrogateText());
        _messageInput.Ended.Clear();
        _messageInput.Ended.Add(_ => OnEndEditMessage());
        InitFunctions();
        _scrollView.InitActions(OnClickGuildMemberListItem, OnClickAuthorizeButton, OnClickKickButton);
        UpdateMemberScroll();
        // Outsiders get no tab. The null stands for the button of this very page, which leads
        // nowhere.
        _guildTab.Node.Active = guild.is_my_guild;
        _guildTab.Initialize(isGuildScreen: true, null, GuildHome.OpenHunt);
    }

    /// <summary>Only the current choice can be pressed.</summary>
    public void UpdatePolicyToggle()
    {
        _privateButton.Node.Active = guildVO.is_private;
        _publicButton.Node.Active = guildVO.is_public;
    }

    public void UpdateMessage()
    {
        _messageInput.Text = guildVO.message;
        var at = guildVO.message_updated_at;
        // DateTime.MinValue counts as never written and gives dashes. 7 March gives 3月7日, without
        // padding.
        _messageUpdataAtText.Text = at == DateTime.MinValue ? "--月--日" : $"{at.Month}月{at.Day}日";
    }

    /// <summary>What the viewer's place in the alliance allows.</summary>
    public void InitFunctions()
    {
        // A leader sees the button to dissolve but not the one to quit; a plain member sees the
        // reverse.
        var (isMember, isAdmin) = (guildVO.is_my_guild, guildVO.am_i_admin);
        _quitButtonGO.Active = isMember && !isAdmin;
        _deactivateButtonGO.Active = _searchPlayerButtonGO.Active = _startInputButtonGO.Active = isAdmin;
        _guildIconButton.Interactable = isAdmin;
        foreach (var policy in (Button[])[_privateButton, _publicButton])
        {
            policy.Interactable = isAdmin;
            // Both buttons need a child named ToggleImage; without it this throws. The hidden
            // button is set as well, since UpdatePolicyToggle may show it later.
            policy.Node.Find("ToggleImage")!.Active = isAdmin;
        }
        _joinButton.Node.Active = _cannnotJoinText.Node.Active = !isMember;
        // Members skip the check. Their join button then counts as pressable, but the line above
        // has hidden it.
        string? obstacle = isMember ? null : FindObstacle();
        _joinButton.Interactable = obstacle is null;
        _cannnotJoinText.Text = obstacle ?? "";
    }

    public void UpdateMemberScroll()
    {
        _memberCountText.Text = $"メンバー数：{guildVO.member_count}／{guildVO.max_member_count}";
        _scrollView.UpdateScroll(guildVO.guild_member_vos);
    }

    [Bound]
    private TextField _messageInput = null!;

    [Bound]
    private Node _startInputButtonGO = null!;

    [Bound]
    private Label _guildNameHeaderText = null!;

    [Bound]
    private GuildIcon _guildIcon = null!;

    [Bound]
    private Button _guildIconButton = null!;

    [Bound]
    private GuildCloth _cloth = null!;

    [Bound]
    private Label _displayIdText = null!;

    [Bound]
    private Button _privateButton = null!,
        _publicButton = null!;

    [Bound]
    private Label _messageUpdataAtText = null!;

    [Bound]
    private Label _memberCountText = null!;

    [Bound]
    private GuildMemberScrollView _scrollView = null!;

    [Bound]
    private Button _joinButton = null!;

    [Bound]
    private Label _cannnotJoinText = null!;

    [Bound]
    private Node _quitButtonGO = null!,
        _deactivateButtonGO = null!,
        _searchPlayerButtonGO = null!;

    [Bound]
    private GuildTab _guildTab = null!;

    /// <summary>Why he can't join; null when he can.</summary>
    private string? FindObstacle()
    {
        // The first reason found wins: a full private alliance that has not invited the player is
        // reported as private, not as full. An invitation lifts just the first hurdle; a guild_id
        // other than 0 or a full alliance still stops him.
        var player = App.core.playerVO;
        if (guildVO.is_private && !guildVO.guild_invitation_vos.Exists(invitation => invitation.recipient_id == player.id))
            return "※非公開設定がされています";
        if (player.guild_id != 0)
            return "※すでに他の同盟に所属しています";
        return guildVO.member_count == guildVO.max_member_count ? "※同盟の最大人数に達しています" : null;
    }
}
