/*
 * Shows the alliance ranking scene with the player's points, the dates of the war and the next
 * point reward. Load is the way in: it checks that a war is on, fetches the ranking, loads the
 * scene and hands the results to Initialize. The drawing waits for onBeforeEnter, because SetUIs
 * and ShowRanking read the fields that Initialize fills. After that the toggle switches between
 * the two rankings, and claiming a reward redraws the reward part from the shared playerVO.
 */
using Orvane.Core;
using Orvane.VO;
using Scenes.Clan;
using Scenes.Shared;
using Scenes.Shared.Icon;

namespace Orvane.SceneController;

/// <summary>How the war of the alliances stands, what the player has done for his, and what he gets for it.</summary>
public sealed class ClanSceneController : SceneControllerBase
{
    /// <param name="showClanRank">Begin with the alliances; otherwise with the players of his own.</param>
    public static void Load(bool showClanRank)
    {
        // The pattern fails for a missing war as well as for one with an empty code, so past this
        // point code is never empty.
        if (ClanBattleMasterVO.GetShowClanMaster is not { code: { Length: > 0 } code })
        {
            DialogManager.Open(ConfirmDialog.Build("確認", "同盟ランキングは現在開催されていません", null, "決定"));
            return;
        }
        // The ranking is fetched before the scene is loaded, so Initialize gets finished data and
        // the page has no waiting state of its own.
        App.proxy.clanProxy.GetRanking(
            (personalRank, rankings) =>
            {
                SceneLoader.Instance.LoadSceneAsync(SceneName.Clan, null, controller =>
                    ((ClanSceneController)controller).Initialize(code, showClanRank, personalRank, rankings)
                );
            },
            AppLoader.MODAL_TYPE.TIPS
        );
    }

    public void Initialize(string clanBattleCode, bool showClanRank, int personalRank, List<ClanRankingVO> clanRankingVOs)
    {
        this.clanBattleCode = clanBattleCode;
        this.personalRank = personalRank;
        // A sorted copy, best place first. The sort is stable, so alliances of equal ranking keep
        // the order in which they came.
        clanRankingList = [.. clanRankingVOs.OrderBy(static clan => clan.ranking)];
        this.showClanRank = showClanRank;
        _personalRankToggle.IsOn = !showClanRank;
        // Now, and not before: what the page begins with makes no sound.
        _clanRankToggle.Change.Add(OnClanToggleValueChanged);
        // A rank below 1 counts as none: 0 gives "--", while 12 gives "#12" with a smaller sign.
        _personalRankText.Text = personalRank < 1 ? "--" : $"<size=22>#</size>{personalRank}";
    }

    public override Action returnThisScene => returnHere;

    public override bool ableToReturnButton => true;

    public override string sceneName => SceneName.Clan;

    public override string headerTitle => "同盟ランキング";

    public override string headerSubTitle => "Alliance Ranking";

    protected override void OnCreated()
    {
        base.OnCreated();
        onBeforeEnter += () =>
        {
            SetUIs();
            ShowRanking(showClanRank);
        };
    }

    /// <summary>
    /// The listener sits on the alliance toggle alone, so isOn being false means the player ranking
    /// was chosen.
    /// </summary>
    private void OnClanToggleValueChanged(bool isOn)
    {
        SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.SELECT);
        ShowRanking(isOn);
    }

    private void OnClickPtRewardButton() => ClanPtRewardDialog.Create(clanBattleCode);

    /// <summary>
    /// Passes 0 as the alliance's place when the player's own is not in the fetched list.
    /// </summary>
    private void OnClickPersonalRankingDialog() =>
        ClanRankingRewardDialog.Create(
            ClanBattleMasterVO.GetShowClanMaster,
            personalRank,
            clanRankingList.Find(static clan => clan.code == App.core.playerVO.clan_code)?.ranking ?? 0
        );

    private void OnClickPtRewardTreasure()
    {
        // Next is worked out at the moment of the tap; when no reward is left, nothing is sent.
        if (Next is { } reward)
            App.proxy.clanProxy.ReceiveReward(reward.code, rewards =>
            {
                // The scene may have been left before the answer comes. Then the redraw is
                // skipped, but the player is still shown what he got.
                if (this != null)
                    SetNextPtRewardInfo();
                // Entries that give no item are dropped here, and a null units list counts as
                // empty. A reward of units alone thus yields an empty item list.
                var items = rewards.Select(static given => given.GetItemVO(0)).OfType<ItemVO>().ToList();
                var units = rewards.SelectMany(static given => given.units ?? []).ToList();
                DialogManager.Open(
                    GetItemDialog.Build(items, "個人報酬として以下のアイテムを入手しました", unitVOs: units.Count > 0 ? units : null)
                );
            });
    }

    /// <summary>
    /// Draws the figures again from playerVO, but leaves the ranking as it is.
    /// </summary>
    protected override void OnUncovered() => SetUIs();

    /// <summary>
    /// Goes through Load again, so the ranking is fetched anew, the check for a running war is
    /// repeated, and the page begins with the alliances whichever ranking was open.
    /// </summary>
    private static readonly Action returnHere = static () => Load(true);

    [Bound]
    private PlayerInfoAssignment _playerInfo = null!;

    [Bound]
    private ClanInfo _clanInfo = null!;

    [Bound]
    private ClanRankingTowerGroup _clanRankingTowerGroup = null!;

    [Bound]
    private Toggle _clanRankToggle = null!,
        _personalRankToggle = null!;

    [Bound]
    private Label _myClanPt = null!,
        _clanPt = null!,
        _termText = null!,
        _personalRankText = null!,
        _nextPt = null!;

    [Bound]
    private ItemIconBase _myClanPtIcon = null!,
        _clanPtIcon = null!;

    [Bound]
    private ItemIcon _nextRewardIcon = null!;

    [Bound]
    private Image _nextGauge = null!;

    [Bound]
    private Node _updateTimingTextGO = null!;

    [Bound]
    private Button _ptTreasureButton = null!,
        _ptRewardButton = null!;

    private string clanBattleCode = "";
    private int personalRank;
    private List<ClanRankingVO> clanRankingList = [];
    /// <summary>
    /// How the page begins; a later change of the toggle is not written back here.
    /// </summary>
    private bool showClanRank;

    /// <summary>
    /// Looked up on each read from the last received point, so it moves on by itself once playerVO
    /// holds a higher one.
    /// </summary>
    private EventSectionRewardMasterVO? Next =>
        EventSectionRewardMasterVO.GetNextClanRewardMaster(clanBattleCode, App.core.playerVO.clan_last_received_point);

    private void ShowRanking(bool ofClans)
    {
        if (ofClans)
            _clanRankingTowerGroup.ShowClanRanking(clanRankingList);
        else
            _clanRankingTowerGroup.ShowPersonalRanking();
    }

    private void SetUIs()
    {
        var player = App.core.playerVO;
        _playerInfo.SetData(player);
        _myClanPtIcon.SetItemIcon(PointItem(ItemMasterVO.ITEM_KIND.CLAN_REWARD_POINT));
        _clanPtIcon.SetItemIcon(PointItem(ItemMasterVO.ITEM_KIND.CLAN_POINT));
        _myClanPt.Text = $"{player.clan_point:#,0}";
        _clanPt.Text = $"{player.clan_contribution_point:#,0}";
        if (player.belongToClan)
            _clanInfo.Set(player.clan_code);
        else
            _clanInfo.NoAffiliation();
        // The war's code is also its event's code. The event must exist, since its dates are read
        // at once.
        var war = MasterVO.Instance.EventMasterDic.Find(clanBattleCode)!;
        var (from, to) = (war.beginningAt, war.endAt);
        _termText.Text = $"{from.Month}月{from.Day}日〜{to.Month}月{to.Day}日 {to:HH:mm}まで";
        // Compares days, not hours: for a war that ends on June 3 at 21:00 the note shows on June
        // 2 and is hidden for the whole of June 3.
        _updateTimingTextGO.Active = App.Now.Date != to.Date;
        SetNextPtRewardInfo();
    }

    private static ItemMasterVO PointItem(ItemMasterVO.ITEM_KIND kind) =>
        MasterVO.Instance.item_masters.Find(item => item.kind == (int)kind)!;

    private void SetNextPtRewardInfo()
    {
        var player = App.core.playerVO;
        var reward = Next;
        int last = player.clan_last_received_point;
        // Without a further reward the target is 0, the label reads "Next: 0Pt" and the gauge
        // stays empty.
        int target = reward?.TargetAfter(last) ?? 0;
        bool isReached = reward is not null && player.clan_point >= target;
        _nextPt.Text = $" Next: {target:#,0}Pt";
        // Measures the way from the last received reward to the next, not from zero: with last
        // 1000, target 1500 and 1200 points it is 200 / 500 = 0.4. The cast keeps this from being
        // a whole-number division, and the clamp holds the gauge at full once the target is
        // passed.
        _nextGauge.Fill = reward is null ? 0 : Math.Clamp((float)(player.clan_point - last) / (target - last), 0, 1);
        _ptTreasureButton.Node.Active = isReached;
        // While a reward waits it is fetched first.
        _ptRewardButton.Interactable = !isReached;
        // The icon gives way to the treasure button once the target is reached. A reward of
        // several items is pictured by its first.
        bool showsReward = reward is { items.Count: > 0 } && !isReached;
        _nextRewardIcon.Node.Active = showsReward;
        if (showsReward)
            _nextRewardIcon.Initialize(reward!.items[0].item_code, 60.9f, reward.items[0].amount);
    }
}
