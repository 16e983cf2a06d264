/*
 * Handles letters between two players inside the chat window. Each partner has one tab, found by
 * his id and made when first needed. The fields kind and lastPersonalPlayerVO say whose letters
 * are shown, and the filters for the list read both, so they are set before the list is filled.
 * Incoming messages update the partner's tab, and may raise the balloon while the window is
 * closed.
 */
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
            _chatBaloon.Close();
        suppressChatBalloon = isSuppressed;
    }

    private const int maxPersonalTabCount = 20;

    [Bound]
    private Node _tabContainer = null!;

    [Bound]
    private ToggleGroup _tabGroup = null!;

    [Bound]
    private ChatBalloon _chatBaloon = null!;

    private readonly List<PersonalTab> personalTabs = [];
    private PlayerVOBase? lastPersonalPlayerVO;
    private bool suppressChatBalloon;

    /// <summary>The newest conversations first.</summary>
    private void CreatePersonalTabs(List<ConversationVO> conversations)
    {
        if (!opened)
            return;
        // False sorts before true, so conversations without a time come last and are the first to
        // fall to the limit.
        foreach (var talk in conversations.OrderBy(talk => talk.time is null).ThenByDescending(talk => talk.parsed_time))
        {
            // The limit holds only here; a letter or a chosen player still gets a tab beyond it.
            if (personalTabs.Count >= maxPersonalTabCount)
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
            personalTabs.Add(tab);
        }
        tab.Initialize(player, message, _tabGroup, () => OnClickPersonalButton(player));
        return tab;
    }

    private void DestroyPersonalTabs()
    {
        foreach (var tab in personalTabs)
            if (tab != null)
                tab.Node.DestroyNow();
        // Without this GetPersonalTabFor would go on finding destroyed tabs.
        personalTabs.Clear();
    }

    /// <summary>Shows the letters that he and that player have written to each other.</summary>
    public override void OpenForPersonalChat(PlayerVOBase player)
    {
        if (opened)
        {
            SelectPersonalTabFor(player);
            return;
        }
        // It opens where it was closed.
        (kind, lastPersonalPlayerVO) = (Kinds.Personal, player);
        // SelectLastTab reads the two fields just set and picks this player's tab.
        Open(fromRaid: false);
    }

    public override void Forget()
    {
        (kind, lastPersonalPlayerVO) = (Kinds.Default, null);
        DestroyPersonalTabs();
        _chatBaloon.Close();
        ClearInputField();
    }

    private PersonalTab? GetPersonalTabFor(PlayerVOBase player) => personalTabs.Find(tab => tab.player_id == player.id);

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
        // The tab belongs to the other side. If player 7 writes to 9, the letter names 7 as
        // sender, so the partner is 9, of whom only the id is known here.
        var partner = isMine ? new PlayerVOBase { id = message.receive_player_id } : message.playerVOBase;
        var tab = GetPersonalTabFor(partner);
        (tab == null ? CreatePersonalTab(partner, null) : tab).Apply(message);
    }

    private void OnClickPersonalButton(PlayerVOBase player)
    {
        if (kind == Kinds.Personal && lastPersonalPlayerVO?.id == player.id)
            return;
        // Must precede the change of kind, which LeaveTab reads to decide on the sound.
        LeaveTab();
        lastPersonalPlayerVO = player;
        kind = Kinds.Personal;
        _list.ClearList();
        App.proxy.messageProxy.LoadPersonalMessage(player.id, () =>
        {
            // The player may have gone to another tab before the answer came; the late letters are
            // then not shown.
            if (this != null && kind == Kinds.Personal && lastPersonalPlayerVO == player)
                CreateMessageListItems(App.core.personalMessageVOList);
        });
    }

    /// <summary>
    /// With partner 9 and player 7, letters sent by 9 and those from 7 to 9 pass, but one from 7 to
    /// 8 does not. For the badge the partner does not matter.
    /// </summary>
    private bool CheckPersonalMessageToMe(MessageVO message, bool forBadge) =>
        forBadge
        || lastPersonalPlayerVO is { } partner
            && (message.playerVOBase.id == partner.id || message.playerVOBase.id == Player.id && message.receive_player_id == partner.id);

    private void OnClickFaceIcon(PlayerVOBase player)
    {
        var profile = Dialogs.New<ChatProfileWindow>();
        profile.Initialize(player, () => SelectPersonalTabFor(player), fromRaid);
        DialogManager.Open(profile, chatRelationDialog: true);
    }

    private void OnReceiveMessageForNotification(MessageVO message)
    {
        // Asks as for the badge, so a letter counts even when no partner is chosen.
        if (Settings.Instance.showChatBalloon && !opened && Concerns(message, forBadge: true) && !suppressChatBalloon)
            _chatBaloon.Notify(message);
    }
}
