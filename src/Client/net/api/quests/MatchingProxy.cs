using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>The rooms in which up to three players meet for a raid. What changes in a room arrives over its live channel.</summary>
public sealed partial class MatchingProxy : BaseProxy
{
    /// <summary>A phrase that can't be used is refused in words.</summary>
    /// <param name="secretKey">None for a room that is open to everybody.</param>
    public void SecretKeyCheck(string? secretKey, Action? onComplete) =>
        Post("secret_key_check", new JObject { ["secret_key"] = secretKey }, onComplete);

    /// <param name="secretKey">Only who knows it finds the room; empty for everybody.</param>
    /// <param name="clanCode">Only its members may come in.</param>
    /// <param name="leaderIndex">Not sent: the parties tell who leads them.</param>
    public void Create(
        string questCode,
        List<int> unitIds,
        List<int> supportUnitIds,
        string? secretKey,
        string? comment,
        string? clanCode,
        int leaderIndex,
        Action<MatchingVO>? callback
    )
    {
        var form = Parties(unitIds, supportUnitIds);
        form["code"] = questCode;
        form["comment"] = comment;
        form["clan_code"] = clanCode;
        if (!string.IsNullOrEmpty(secretKey))
            form["secret_key"] = secretKey;
        loader.PostJson<MatchingVO>("/api/matchings.json", form, room => Enter(room!, callback));
    }

    /// <summary>Finds a room by its phrase, without entering it.</summary>
    public void SearchSecretRoom(string secretKey, Action<MatchingVO>? callback, AppLoader.ErrorCallback? errorCallBack = null) =>
        loader.GetJson<MatchingVO>(
            "/api/matchings/secret.json",
            new Param { ["secret_key"] = secretKey },
            room => callback?.Invoke(room!),
            errorCallBack
        );

    public void Join(
        int matchingId,
        List<int> unitIds,
        List<int> supportUnitIds,
        Action<MatchingVO>? callback,
        AppLoader.ErrorCallback? errorCallBack = null
    ) =>
        loader.PostJson<MatchingVO>(
            $"/api/matchings/{matchingId}/join.json",
            Parties(unitIds, supportUnitIds),
            room => Enter(room!, callback),
            errorCallBack
        );

    /// <summary>Joins unless the room has filled up meanwhile; then nothing happens.</summary>
    /// <param name="errorCallBack">Hears nothing: whoever is refused is told why.</param>
    public void QuickJoin(
        int matchingId,
        List<int> unitIds,
        List<int> supportUnitIds,
        Action<MatchingVO>? callback,
        AppLoader.ErrorCallback? errorCallBack = null
    ) => loader.PostJson<MatchingVO>($"/api/matchings/{matchingId}/quick_join.json", Parties(unitIds, supportUnitIds), room =>
        {
            if (room is { id: not 0 })
                Enter(room, callback);
        });

    /// <summary>Tells that the player is still there.</summary>
    public void Poll(Action? callback = null, AppLoader.ErrorCallback? error_callback = null)
    {
        if (App.core.currentMatchingVO is { } room)
            Post("poll", new JObject { ["matching_id"] = room.id }, callback, error_callback, AppLoader.MODAL_TYPE.NONE);
    }

    /// <inheritdoc cref="Poll"/>
    public void poll(Action? callback = null, AppLoader.ErrorCallback? error_callback = null) => Poll(callback, error_callback);

    public void SetComment(string comment, Action? callback) => Post("update_comment", new JObject { ["comment"] = comment }, callback);

    public void Stamp(string stampName, Action? callback = null) =>
        Post("stamp", new JObject { ["stamp_name"] = stampName }, callback, modal: AppLoader.MODAL_TYPE.NONE);

    /// <summary>Calls somebody into the room who is not there himself.</summary>
    public void CallGhost(MatchingVO matchingVO, Action? callback, AppLoader.ErrorCallback? errorCallback = null) =>
        Post($"{matchingVO.id}/ghost_join", new JObject { ["matching_id"] = App.core.currentMatchingVO!.id }, callback, errorCallback);

    /// <summary>The player comes with the parties that are selected, or takes it back.</summary>
    /// <param name="matchingVO">Not used: he is in one room only.</param>
    public void SetReady(
        bool ready,
        int partyKind,
        List<int>? supportUnitIds,
        MatchingVO? matchingVO,
        Action? callback,
        AppLoader.ErrorCallback? errorCallback = null
    )
    {
        var parties = App.core.selectedPartyVOs;
        var body = new JObject
        {
            ["ready"] = ready,
            ["party_kind"] = partyKind,
            ["unit_ids"] = new JArray(parties.SelectMany(party => party.unitIdsFillZero)),
        };
        if (supportUnitIds is not null)
            body["support_unit_ids"] = new JArray(supportUnitIds);
        body["leaders"] = new JArray(
            parties.Select(party => new JObject
            {
                ["leader_index"] = party.leader_index,
                ["selected_passive_ability_code"] = party.selected_passive_ability_code,
            })
        );
        Post("set_ready", body, callback, errorCallback);
    }

    /// <summary>Goes on when everybody is ready, or when the host does not want to wait.</summary>
    /// <param name="matchingVO">Not used.</param>
    public void AllReady(MatchingVO? matchingVO, Action? callback) => loader.GetJSON("/api/matchings/all_ready.json", callback: reply =>
        {
            if ((bool)Required(reply, "ready"))
                callback?.Invoke();
            else
                DialogManager.Open(
                    YesNoDialog.Build(
                        "確認",
                        "全員準備完了できていません\nこのままはじめてもよろしいですか？",
                        callback,
                        null,
                        "決定",
                        "戻る"
                    )
                );
        });

    public void RecruitmentAgain(Action? callback) =>
        loader.PostJson<object>(
            "/api/matchings/recruitment_again.json",
            new Param { ["matching_id"] = App.core.currentMatchingVO!.id },
            _ => callback?.Invoke()
        );

    /// <summary>The raids that can be opened for something that the player looks for.</summary>
    public void LoadOpenPossibleEnemyList(Action<List<RaidMasterVO>> callback, AppLoader.ErrorCallback? errorCallback = null) =>
        loader.PostJSON(
            "/api/matchings/open_possible_enemy_list.json",
            new JObject { ["drop_type"] = 0 },
            reply => callback(DecodeAll<RaidMasterVO>(reply)),
            errorCallback
        );

    private static void Post(
        string what,
        JObject body,
        Action? callback,
        AppLoader.ErrorCallback? refused = null,
        AppLoader.MODAL_TYPE modal = AppLoader.MODAL_TYPE.NORMAL
    ) => loader.PostJSON($"/api/matchings/{what}.json", body, _ => callback?.Invoke(), refused, modal: modal);

    private static Param Parties(List<int> unitIds, List<int> supportUnitIds) =>
        new() { ["unit_ids"] = unitIds, ["support_unit_ids"] = supportUnitIds };

    private static void Enter(MatchingVO room, Action<MatchingVO>? callback)
    {
        App.core.currentMatchingVO = room;
        App.proxy.fayeProxy.OpenMatchingCh(room.id);
        callback?.Invoke(room);
    }
}
