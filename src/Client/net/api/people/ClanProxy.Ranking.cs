using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Orvane.Proxy;

public sealed partial class ClanProxy
{
    /// <summary>How the alliances stand, after the place of the player among all players.</summary>
    public void GetRanking(
        Action<int, List<ClanRankingVO>>? callback = null,
        AppLoader.MODAL_TYPE modal = AppLoader.MODAL_TYPE.TIPS,
        Action? errorCallback = null
    ) =>
        loader.GetJSON(
            "/api/clans.json",
            null,
            reply =>
            {
                var player = App.core.playerVO;
                player.clan_buff_ratio = (int?)reply["clan_buff_ratio"] ?? player.clan_buff_ratio;
                player.personalRanking.Value = (int?)reply["all_player_rank"] ?? 0;
                callback?.Invoke(player.personalRanking.Value, DecodeAll<ClanRankingVO>(reply["rankings"]));
            },
            errorCallback is null ? null : Told(errorCallback),
            modal: modal
        );

    /// <summary>The server keeps no ranking within an alliance: nothing is asked, and nobody called back.</summary>
    public void GetPersonalRanking(string kindCode, Action<ClanRankingResultVO> callback) { }

    private static AppLoader.ErrorCallback Told(Action goOn) =>
        request =>
        {
            ShortMessage.Show(ReasonOf(request, otherwise: "ランキングの取得に失敗しました"));
            goOn();
        };
}
