using System.Globalization;
using Orvane.Core;
using Orvane.VO;
using Scenes.Shared.Icon;
using static Orvane.VO.MessageVO;

namespace Orvane.SceneController;

// The channels, each behind its tab, and the one list that shows what was said there.
public sealed partial class ChatWindow
{
    /// <summary>Something has just been said, here or by somebody else.</summary>
    public void OnReceiveMessage(MessageVO messageVO)
    {
        OnReceiveMessageForNotification(messageVO);
        ApplyPersonalTabFor(messageVO);
        if (!opened || TabOf(messageVO) != kind || !Concerns(messageVO, forBadge: false))
            return;
        // The server's own words come without a sound.
        if ((Kinds)messageVO.message_type == kind)
            SoundManager.Instance.PlaySharedSE(messageVO.IsStamp ? SharedSEContainer.KIND.STAMP : SharedSEContainer.KIND.PAGE);
        CreateMessageListItem(messageVO);
    }

    /// <summary>Chooses where the player speaks, and leaves the list as it is.</summary>
    public void SetMode(Kinds kind) => this.kind = kind;

    public void OnClickWorldTab(bool active) => OnClickTab(Kinds.World, active);

    public void OnClickBeginnerTab(bool active) => OnClickTab(Kinds.Beginner, active);

    public void OnClickGuildTab(bool active) => OnClickTab(Kinds.Guild, active);

    public void OnClickGroupTab(bool active) => OnClickTab(Kinds.Group, active);

    public void OnClickRaidTab(bool active) => OnClickTab(Kinds.Raid, active);

    public void OnClickDisasterRaidTab(bool active) => OnClickTab(Kinds.DisasterRaid, active);

    public void OnClickFreeTab(bool active) => OnClickTab(Kinds.Free, active);

    public void OnClickEventTab(bool active) => OnClickTab(Kinds.Event, active);

    public void OnClickFavoriteTab(bool active) => OnClickTab(Kinds.Favorite, active);

    public void OnClickTeamTab(bool active) => OnClickTab(Kinds.Team, active);

    public void PalySelectSE() => SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.SELECT);

    /// <summary>The tabs in their order.</summary>
    private static readonly Kinds[] tabKinds =
    [
        Kinds.World,
        Kinds.Beginner,
        Kinds.Guild,
        Kinds.Group,
        Kinds.Raid,
        Kinds.DisasterRaid,
        Kinds.Free,
        Kinds.Event,
        Kinds.Favorite,
        Kinds.Team,
    ];

    [Bound]
    private Toggle[] _tabs = null!;

    [Bound]
    private Label _teamChatText = null!;

    [Bound]
    private ForceIcon _forceIcon = null!;

    [Bound]
    private MessageList _list = null!;

    private Kinds kind;

    private static PlayerVO Player => App.core.playerVO;

    /// <summary>Only the channels that the player belongs to.</summary>
    private void ShowTabs()
    {
        for (int i = 0; i < _tabs.Length; i++)
            _tabs[i].Node.Active = IsOpenToPlayer(tabKinds[i]);
        _forceIcon.SetIcon(Player.group);
        _teamChatText.Text = MasterVO.Instance.TeamMasterDic.Find(Player.team_code)?.name ?? "チーム";
    }

    private static bool IsOpenToPlayer(Kinds kind) =>
        kind switch
        {
            Kinds.Guild => Player.guild_id != 0,
            Kinds.Group => Player.group != 0,
            Kinds.Team => !string.IsNullOrEmpty(Player.team_code),
            _ => true,
        };

    /// <summary>The window opens where it was closed.</summary>
    private void SelectLastTab()
    {
        var last = kind;
        kind = Kinds.Default;
        if (last == Kinds.Personal && lastPersonalPlayerVO is { } partner)
        {
            SelectPersonalTabFor(partner);
            return;
        }
        int place = Math.Max(0, Array.IndexOf(tabKinds, last));
        if (!_tabs[place].Node.Active)
            place = 0;
        if (_tabs[place].IsOn)
            OnClickTab(tabKinds[place], true);
        else
            _tabs[place].IsOn = true;
    }

    private void OnClickTab(Kinds kind, bool active)
    {
        if (!active || this.kind == kind)
            return;
        LeaveTab();
        this.kind = kind;
        lastPersonalPlayerVO = null;
        CreateMessageListItems(App.core.messageVOList);
    }

    /// <summary>The tab with which the window opens is chosen by nobody. A stamp that waits was meant for whoever reads the last one.</summary>
    private void LeaveTab()
    {
        if (kind != Kinds.Default)
            PalySelectSE();
        if (_stampModule.isOpenStampField)
            _stampModule.CloseStampInputField();
    }

    private void CreateMessageListItems(IEnumerable<MessageVO> messages) =>
        _list.Show(
            messages.Where(message => TabOf(message) == kind && Concerns(message, forBadge: false)).OrderBy(message => message.id),
            OnClickFaceIcon
        );

    private void CreateMessageListItem(MessageVO messageVO) => _list.Add(messageVO, OnClickFaceIcon);

    /// <summary>What belongs nowhere is shown to all.</summary>
    private static Kinds TabOf(MessageVO message) =>
        (Kinds)message.message_type is var kind && (kind == Kinds.Personal || tabKinds.Contains(kind)) ? kind : Kinds.World;

    /// <param name="forBadge">A letter concerns him whomever he talks to now.</param>
    private bool Concerns(MessageVO message, bool forBadge) =>
        (Kinds)message.message_type switch
        {
            Kinds.Default or Kinds.Private => false,
            Kinds.Guild => message.guild_id == Player.guild_id,
            Kinds.Group => message.group == Player.group.ToString(CultureInfo.InvariantCulture),
            Kinds.Team => message.group == Player.team_code,
            Kinds.Personal => CheckPersonalMessageToMe(message, forBadge),
            // Of a kind that this version does not know.
            var kind => Enum.IsDefined(kind),
        };
}
