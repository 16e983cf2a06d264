using Orvane.Core;
using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;
using Scenes.Common;
using Scenes.Home.Achievement;
using Scenes.Raid;
using Scenes.Ranking;

namespace Scenes.InfluenceBattle;

/// <summary>How the alliances stand, what the player has done for his, and the ways to do more.</summary>
public sealed class InfluenceSceneManager : Component
{
    public void Initialize()
    {
        ShowOwn();
        App.proxy.clanProxy.GetRanking(
            (rank, clans) =>
            {
                if (this != null)
                    Show(rank, clans);
            },
            AppLoader.MODAL_TYPE.TIPS
        );
    }

    /// <summary>What is known before the server has told how the others stand.</summary>
    public void ShowOwn()
    {
        _influenceInfo.ShowAlliance();
        _playerInfo.Show(InfluenceEvent.Shown);
        _date.Show(InfluenceEvent.Shown);
        _pvpEventSceneButton.Show(InfluenceEvent.Shown);
    }

    /// <summary>Missions and boxes bring points as well.</summary>
    public void ShowPoints()
    {
        _influenceInfo.Initialize(App.core.playerVO.clan_contribution_point, App.core.playerVO.personalRanking.Value);
        _playerInfo.Show(InfluenceEvent.Shown);
    }

    /// <param name="rank">The player's place among all; below 1 for none.</param>
    public void Show(int rank, List<ClanRankingVO> clans)
    {
        _influencePicture.Initialize([.. clans.OrderBy(static clan => clan.ranking)]);
        _influenceInfo.Initialize(App.core.playerVO.clan_contribution_point, rank);
        int owns = clans.Count(static clan => clan.code == App.core.playerVO.clan_code);
        if (owns != 1 && App.core.playerVO.belongToClan)
            Utils.LogError($"複数個同じclan_codeが設定されています Count : {owns}");
        var own = clans.Find(static clan => clan.code == App.core.playerVO.clan_code);
        _outcome.Active = own is not null && InfluenceEvent.Open is null;
        _ownRanking.Text = $"{own?.ranking}位";
    }

    public void OnClickBountyButton() => MainAchievementWindow.LoadAndOpen(MainAchievementWindow.MENU.ACHIEVE_BEGINNER);

    public void OnClickOpenRaidMatchingListScreen()
    {
        if (Ways.WhyNot(Place.RaidRooms) is { } refusal)
            ShortMessage.Show(refusal);
        else
            RaidMatchingListScreen.instace.Initialize("", makeRaid: false, setFirstPositionAtQuestCode: false, isShowBestTime: false);
    }

    public void OnClickRankingButton()
    {
        if (InfluenceEvent.Shown is { } war)
            CommonRankingDialog.Create(war, RankingVO.KIND.ALL_PLAYERS);
    }

    public void OnClickRewardButton()
    {
        if (InfluenceEvent.Shown is { } war)
            CommonRewardDialog.CreateForClan(war, RankingVO.KIND.CLAN);
    }

    /// <summary>What his points have brought is fetched where his alliance stands.</summary>
    public void OnClickNextReward() => Ways.Open(Place.Clan);

    [Bound]
    private InfluencePictureManager _influencePicture = null!;

    [Bound]
    private influenceInfo _influenceInfo = null!;

    [Bound]
    private InfluencePlayerInfo _playerInfo = null!;

    [Bound]
    private InfluenceBattleDate _date = null!;

    [Bound]
    private PvPEventSceneButton _pvpEventSceneButton = null!;

    /// <summary>In place of the next reward, once it is over.</summary>
    [Bound]
    private Node _outcome = null!;

    [Bound]
    private Label _ownRanking = null!;
}
