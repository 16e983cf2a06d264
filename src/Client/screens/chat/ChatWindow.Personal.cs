using Orvane.Core;
using Orvane.VO;
using static Orvane.VO.MessageVO;

namespace Orvane.SceneController;

// Talks between two: a tab for each partner, his profile, and the balloon.
public sealed partial class ChatWindow
{
    /// <summary>Keeps the balloon away while the player looks at the scene alone.</summary>
    public override void SetSuppressChatBaloon(bool isSuppressed)
    {
        if (isSuppressed)
            _chatBaloon.HideWords();
        // The mark of a letter is there again afterwards.
        _chatBaloon.Node.Active = !isSuppressed;
        _suppressChatBalloon = isSuppressed;
    }

    private const int maxPersonalTabCount = 20;

    [Bound]
    private Node _tabContainer = null!;

    [Bound]
    private ToggleGroup _tabGroup = null!;

    [Bound]
    private ChatBalloon _chatBaloon = null!;

    private readonly List<PersonalTab> _personalTabs = [];
    private PlayerVOBase? _lastPersonalPlayerVO;
    private bool _suppressChatBalloon;

    /// <summary>The newest conversations first.</summary>
    private void CreatePersonalTabs(List<ConversationVO> conversations)
    {
        if (!_opened)
            return;
        foreach (var talk in conversations.OrderBy(talk => talk.time is null).ThenByDescending(talk => talk.parsed_time))
        {
            if (_personalTabs.Count >= maxPersonalTabCount)
                break;
            CreatePersonalTab(talk.playerVOBase, talk.last_message);
        }
    }

    private PersonalTab CreatePersonalTab(PlayerVOBase player, string? message)
    {
        var tab = GetPersonalTabFor(player);
        if (tab == null)
        {
            tab = Dialogs.New<PersonalTab>(_tabContainer);
            _personalTabs.Add(tab);
        }
        tab.Initialize(player, message, _tabGroup, () => OnClickPersonalButton(player));
        return tab;
    }

    private void DestroyPersonalTabs()
    {
        foreach (var tab in _personalTabs)
            if (tab != null)
                tab.Node.DestroyNow();
        _personalTabs.Clear();
    }

    /// <summary>Shows the letters that he and that player have written to each other.</summary>
    public override void OpenForPersonalChat(PlayerVOBase player)
    {
        if (_opened)
        {
            SelectPersonalTabFor(player);
            return;
        }
        // It opens where it was closed.
        (_kind, _lastPersonalPlayerVO) = (Kinds.Personal, player);
        Open(fromRaid: false);
    }

    public override void Forget()
    {
        (_kind, _lastPersonalPlayerVO) = (Kinds.Default, null);
        DestroyPersonalTabs();
        _chatBaloon.Close();
        _input.Text = "";
    }

    private PersonalTab? GetPersonalTabFor(PlayerVOBase player) => _personalTabs.Find(tab => tab.player_id == player.id);

    private void SelectPersonalTabFor(PlayerVOBase player)
    {
        var tab = GetPersonalTabFor(player);
        (tab == null ? CreatePersonalTab(player, null) : tab).Select();
    }

    private void ApplyPersonalTabFor(MessageVO message)
    {
        if (message.message_type != (int)Kinds.Personal)
            return;
        bool isMine = message.playerVOBase.id == Player.id;
        var partner = isMine ? new PlayerVOBase { id = message.receive_player_id } : message.playerVOBase;
        var tab = GetPersonalTabFor(partner);
        (tab == null ? CreatePersonalTab(partner, null) : tab).Apply(message);
    }

    private void OnClickPersonalButton(PlayerVOBase player)
    {
        if (_kind == Kinds.Personal && _lastPersonalPlayerVO?.id == player.id)
            return;
        SoundOfTab();
        _lastPersonalPlayerVO = player;
        _kind = Kinds.Personal;
        _list.ClearList();
        App.proxy.messageProxy.LoadPersonalMessage(player.id, () =>
        {
            if (this != null && _kind == Kinds.Personal && _lastPersonalPlayerVO == player)
                ShowMessages(App.core.personalMessageVOList);
        });
    }

    private bool CheckPersonalMessageToMe(MessageVO message, bool forBadge) =>
        forBadge
        || _lastPersonalPlayerVO is { } partner
            && (message.playerVOBase.id == partner.id || message.playerVOBase.id == Player.id && message.receive_player_id == partner.id);

    private void OnClickFaceIcon(PlayerVOBase player)
    {
        var profile = Dialogs.New<ChatProfileWindow>();
        profile.Initialize(player, () => SelectPersonalTabFor(player), _fromRaid);
        DialogManager.Open(profile, chatRelationDialog: true);
    }

    private void OnReceiveMessageForNotification(MessageVO message)
    {
        if (_opened || !Concerns(message, forBadge: true))
            return;
        if (message.message_type == (int)Kinds.Personal && message.playerVOBase.id != Player.id)
            _chatBaloon.Mark();
        if (Settings.Instance.showChatBalloon && !_suppressChatBalloon)
            _chatBaloon.Notify(message);
    }
}
