/*
 * Tells the player how the war ended. Initialize fills in the alliance's icon and name at once,
 * then asks the server for the ranking, and Show adds both places when the answer comes.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;

namespace Scenes.InfluenceBattle;

/// <summary>The war is over: the place of the player's alliance, and his own.</summary>
public sealed class InfluenceResult : DialogBase
{
    /// <param name="action">Runs when the dialog closes.</param>
    public void Initialize(Action action)
    {
        // Hooked up before the check below, so the action runs on closing even for a player
        // without an alliance.
        onBeforeClose += action;
        if (!App.core.playerVO.belongToClan)
        {
            Utils.Log("クランコードが取得できませんでした。");
            return;
        }
        ShowAlliance();
        App.proxy.clanProxy.GetRanking(
            (rank, clans) =>
            {
                // The answer may come after the dialog is gone.
                if (this != null)
                    Show(rank, clans);
            },
            AppLoader.MODAL_TYPE.TIPS
        );
    }

    /// <param name="rank">The player's place; below 1 for none.</param>
    public void Show(int rank, List<ClanRankingVO> clans)
    {
        // If the list lacks the player's alliance, its label keeps the text it had.
        if (clans.Find(static clan => clan.code == App.core.playerVO.clan_code) is { } own)
        {
            _clanRanking.Text = $"{own.ranking}位";
            Utils.Log($"クランランキング：{own.ranking}");
        }
        Utils.Log($"個人ランキング：{rank}");
        // A rank of 0 gives "圏外", 3 gives "3位".
        _inClanRanking.Text = rank < 1 ? "圏外" : $"{rank}位";
    }

    public void ShowAlliance()
    {
        if (ClanMasterVO.Own is { } clan)
        {
            _clanIcon.ShowWhenLoaded(clan.icon_path);
            _clanName.Text = clan.name;
        }
    }

    [Bound]
    private Image _clanIcon = null!;

    [Bound]
    private Label _clanName = null!,
        _clanRanking = null!,
        _inClanRanking = null!;
}
