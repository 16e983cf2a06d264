using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.WorldBoss;

/// <summary>Who has dealt most against a boss, all in all or in one battle: those around the player, or the first.</summary>
public sealed class WorldBossRankingDialog : DialogBase
{
    /// <summary>Fetches both rankings.</summary>
    /// <param name="isTotal">Which of them shows first.</param>
    public static void Create(WorldBossMasterVO boss, bool isTotal)
    {
        Load(RankingVO.KIND.WORLD_BOSS_TOTAL, total => Load(RankingVO.KIND.WORLD_BOSS_HIGHEST, highest =>
            {
                var dialog = Dialogs.New<WorldBossRankingDialog>();
                dialog.Initialize(total, highest);
                DialogManager.Open(dialog);
                if (!isTotal)
                    dialog._maxRankingToggle.IsOn = true;
            }));

        void Load(RankingVO.KIND kind, Action<RankingResultVO> then) =>
            App.proxy.rankingProxy.LoadEventRankingResult((int)kind, boss.code, "-1", results => then(results[0]));
    }

    public void Initialize(RankingResultVO totalRanking, RankingResultVO maxRanking)
    {
        (this.totalRanking, this.maxRanking, shown) = (totalRanking, maxRanking, totalRanking);
        // Around somebody who has not fought yet there is nobody.
        isSelfRank = totalRanking.self_ranking is not null;
        Show();
    }

    /// <summary>Between those around the player and the first hundred.</summary>
    public void OnClickDispChangeButton()
    {
        isSelfRank = !isSelfRank;
        Show();
    }

    public void UpdateScrollView(RankingResultVO result)
    {
        shown = result;
        var places = isSelfRank ? result.self_rankings : result.rankings;
        _scrollView.Fill(
            places.Select(place => new WorldBossRankingListItemData(place, result.self_ranking?.ranker_id == place.ranker_id))
        );
        if (isSelfRank)
            _scrollView.ShowOwn();
    }

    private void OnChangeTotalRankingToggle(bool on)
    {
        if (on)
            UpdateScrollView(totalRanking);
    }

    private void OnChangeMaxRankingToggle(bool on)
    {
        if (on)
            UpdateScrollView(maxRanking);
    }

    [Bound]
    private WorldBossRankingScrollView _scrollView = null!;

    /// <summary>The button's label, which names the view that a tap leads to.</summary>
    [Bound]
    private Label _dispChangeButtonLabelText = null!;

    [Bound]
    private Toggle _maxRankingToggle = null!;

    private RankingResultVO totalRanking = null!;
    private RankingResultVO maxRanking = null!;
    private RankingResultVO shown = null!;
    private bool isSelfRank = true;

    private void Show()
    {
        _dispChangeButtonLabelText.Text = isSelfRank ? "TOP100を見る" : "自分周辺の順位を見る";
        UpdateScrollView(shown);
    }
}

public sealed class WorldBossRankingListItemData(RankingVO place, bool isOwn) : RankingPlaceData(place)
{
    public override bool IsOwn => isOwn;

    public override string Value => base.Value + "Pt";
}

public sealed class WorldBossRankingListItem : RankingPlaceItem<WorldBossRankingListItemData>;

public sealed class WorldBossRankingScrollView : RankingPlaceScrollView<WorldBossRankingListItemData>;
