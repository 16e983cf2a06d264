/*
 * Turns each action on a chat group into one request to the server and hands the caller the list
 * that comes back. The calls fall into two families: those about groups go through Groups, which
 * also replaces App.core.currentGroupChatVOs, and those about members go through MembersOf, which
 * keeps nothing. Change is the common path for whatever alters the members of one group. Create
 * and Invite don't read the reply, so the list in App.core stays as it was after them.
 */
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>
/// Chat groups with an owner, his deputies, members and those who would like to be. Nothing opens it; players see the chat of their alliance.
/// </summary>
public sealed class GroupChatProxy : BaseProxy
{
    public void Create(string group_chat_name, Action callback) =>
        loader.PostJSON("/api/group_chats.json", new JObject { ["name"] = group_chat_name }, _ => callback());

    /// <summary>The groups to which the player can invite.</summary>
    public void LoadOwnerOrSubLeaderGroupChat(Action<List<GroupChatVO>> callback) =>
        loader.GetJSON("/api/group_chats/owner_or_sub_leader_group_chats.json", callback: reply => callback(BuildGroupChatVOs(reply)));

    /// <summary>
    /// Unlike LoadOwnerOrSubLeaderGroupChat, which only passes its list on, this one replaces
    /// App.core.currentGroupChatVOs.
    /// </summary>
    public void Load(Action<List<GroupChatVO>> callback) => loader.GetJSON("/api/group_chats.json", callback: Groups(callback));

    public void Invite(int group_chat_id, int player_id, Action callback) =>
        loader.PostJSON("/api/group_chats/invite.json", Named(group_chat_id, player_id), _ => callback());

    public void Join(int group_chat_id, Action<List<GroupChatVO>> callback, AppLoader.ErrorCallback? error_callback = null) =>
        loader.PostJSON("/api/group_chats/join.json", Named(group_chat_id), Groups(callback), error_callback);

    /// <summary>
    /// Names no player and gets groups back, whereas RemoveApplication names one and gets the
    /// group's members.
    /// </summary>
    public void RejectApplication(int group_chat_id, Action<List<GroupChatVO>> callback, AppLoader.ErrorCallback? error_callback = null) =>
        loader.PostJSON("/api/group_chats/reject_application.json", Named(group_chat_id), Groups(callback), error_callback);

    public void Leave(int group_chat_id, Action<List<GroupChatVO>> callback) =>
        loader.PostJSON("/api/group_chats/leave.json", Named(group_chat_id), Groups(callback));

    public void RemoveChat(int group_chat_id, Action<List<GroupChatVO>> callback) =>
        loader.PostJSON("/api/group_chats/remove_chat.json", Named(group_chat_id), Groups(callback));

    public void Members(int group_chat_id, Action<List<GroupChatMemberVO>> callback) =>
        loader.GetJSON("/api/group_chats/members.json", new Param { ["group_chat_id"] = group_chat_id }, MembersOf(callback));

    public void RemoveMember(int group_chat_id, int player_id, Action<List<GroupChatMemberVO>> callback) =>
        Change("remove_member", Named(group_chat_id, player_id), callback);

    public void AssignSubLeader(int group_chat_id, int player_id, Action<List<GroupChatMemberVO>> callback) =>
        Change("assign_sub_leader", Named(group_chat_id, player_id), callback);

    /// <summary>
    /// Sends the group alone, so unlike AssignSubLeader it can't point at another player.
    /// </summary>
    public void ResingSubLeader(int group_chat_id, Action<List<GroupChatMemberVO>> callback) =>
        Change("resign_sub_leader", Named(group_chat_id), callback);

    /// <summary>Makes another member the owner.</summary>
    public void DevolutionAuth(int group_chat_id, int player_id, Action<List<GroupChatMemberVO>> callback) =>
        Change("devolution_group_chat_auth", Named(group_chat_id, player_id), callback);

    public void RemoveApplication(int group_chat_id, int player_id, Action<List<GroupChatMemberVO>> callback) =>
        Change("remove_application", Named(group_chat_id, player_id), callback);

    public List<GroupChatVO> BuildGroupChatVOs(JToken json) => BuildVOs<GroupChatVO>(json);

    public List<GroupChatMemberVO> BuildGroupChatMemberVOs(JToken json) =>
        [
            .. json.Select(element =>
            {
                // The nested player_info is built by the player proxy and attached by hand;
                // without it the member is still returned, with playerVO as BuildVO left it.
                var member = BuildVO<GroupChatMemberVO>(element);
                if (Given(element["player_info"]))
                    member.playerVO = App.proxy.playerProxy.BuildPlayerVO(element["player_info"]!);
                return member;
            }),
        ];

    /// <summary>
    /// The action becomes part of the path, so it must match the server's spelling: "remove_member"
    /// posts to /api/group_chats/remove_member.json. The reply has to be the list of members, since
    /// MembersOf reads it as such.
    /// </summary>
    private void Change(string what, JObject who, Action<List<GroupChatMemberVO>> callback) =>
        loader.PostJSON($"/api/group_chats/{what}.json", who, MembersOf(callback));

    /// <summary>
    /// The list is stored before the callback runs, and the callback gets that same list, not a
    /// copy: what it changes there changes App.core.currentGroupChatVOs too.
    /// </summary>
    private AppLoader.Callback Groups(Action<List<GroupChatVO>> callback) =>
        reply => callback(App.core.currentGroupChatVOs = BuildGroupChatVOs(reply));

    private AppLoader.Callback MembersOf(Action<List<GroupChatMemberVO>> callback) => reply => callback(BuildGroupChatMemberVOs(reply));

    private static JObject Named(int group_chat_id) => new() { ["group_chat_id"] = group_chat_id };

    private static JObject Named(int group_chat_id, int player_id) =>
        new() { ["group_chat_id"] = group_chat_id, ["player_id"] = player_id };
}
