using System.Numerics;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;
using R3;
using Scenes.Ranking;
using Scenes.Shared.Icon;
using Scenes.Shared.UnitList;

namespace Scenes.PvP;

/// <summary>The arena in one of its seasons: rivals at the gate, what the player has reached, and who guards his house.</summary>
public sealed partial class PvPEventManager : Component
{
    public void Initialize(PvpMasterVO season)
    {
        Show(season);
        if (influenceEventVo is { } its)
            _eventInformationGroup.LoadPlace(its);
        if (influenceEventVo is { isIncludeClanEvent: true })
            App.proxy.clanProxy.GetRanking();
        _opponents.Initialize(season, TutorialChekcAndPlay);
        App.proxy.pvpProxy.checkDefenceReward(season.code, season.code, CheckDefenceRewardCallback);
    }

    /// <summary>What is known before the server has told who stands at the gate.</summary>
    public void Show(PvpMasterVO season)
    {
        pvpMasterVO = season;
        influenceEventVo = season.event_master;
        bool isOfEvent = influenceEventVo is not null;
        if (Stage.Assets.Scenery("places/" + season.image_name) is { } place)
            _room.Place = place;
        ArrangeFor(isOfEvent);
        _rankingLabelText.Text = influenceEventVo is { isIncludeClanEvent: true } ? "勢力戦ランキング" : "闘技場ランキング";
        ShowPlayer();
        RefreshPurse();
        ShowGuard();
        _setDefensePartyButton.Initialize(OnPartyClosed);
        _pvpDefenseHistoryButton.Initialize(season.code);
    }

    /// <summary>What the player has won may have come from elsewhere. The rivals stay.</summary>
    public void RefreshPurse()
    {
        ShowPoints();
        UpdateCoin();
    }

    /// <summary>To where the coin of this arena is spent.</summary>
    public void OnClickGoShop() =>
        Ways.Open(Place.Shop, influenceEventVo?.currentShopCode is { Length: > 0 } shop ? shop : "code_shop_0003_00_0000");

    public void OnClickListUpddateButton() => _opponents.OnClickListUpddateButton();

    public void OnClickRanking()
    {
        if (influenceEventVo is { isIncludeClanEvent: true } war)
            CommonRankingDialog.Create(war, RankingVO.KIND.ALL_PLAYERS);
        else
            CommonRankingDialog.CreateForSeason(pvpMasterVO);
    }

    public void UpdateEventBPCount() => _eventApCount.Text = $"×{App.core.playerVO.ebpr.Value}";

    /// <summary>The player goes for one of the rivals.</summary>
    /// <param name="index">The rival's place among them.</param>
    public static void ViewPvPBattleConfirmation(int index) => App.proxy.pvpProxy.selectRivalDataNum = index;

    /// <summary>An event's banner stands above the player's card.</summary>
    private const float bannerHeight = 96;

    [Bound]
    private Scenery _room = null!;

    [Bound]
    private Node _card = null!,
        _words = null!,
        _bp = null!,
        _eventBp = null!;

    [Bound]
    private EventBannerScrollrect _banners = null!;

    [Bound]
    private PvPOpponentGroup _pvpOpponentGroup = null!;

    [Bound]
    private PvPEventInformationGroup _eventInformationGroup = null!;

    [Bound]
    private PvPEventOpponentManager _opponents = null!;

    [Bound]
    private SimpleUnitIcon _profileFaceIcon = null!;

    [Bound]
    private Figure _guardFigure = null!;

    [Bound]
    private Label _playerNameText = null!,
        _rankingLabelText = null!,
        _coinText = null!,
        _dateText = null!,
        _eventApCount = null!;

    [Bound]
    private Image _coinIcon = null!;

    [Bound]
    private PvPDefenseButton _setDefensePartyButton = null!;

    [Bound]
    private PvPDefenseHistoryButton _pvpDefenseHistoryButton = null!;

    [Bound]
    private RewardListButton _rewardListButton = null!;

    private PvpMasterVO pvpMasterVO = null!;

    /// <summary>That of the season, where it belongs to one.</summary>
    private EventMasterVO? influenceEventVo;

    private void ArrangeFor(bool isOfEvent)
    {
        _banners.Node.Active = _eventBp.Active = isOfEvent;
        _words.Active = _bp.Active = !isOfEvent;
        if (!isOfEvent)
        {
            // The points begin again at 0 with the next season.
            _dateText.Text = EventBannerScrollrect.EndOf(pvpMasterVO);
            return;
        }
        _banners.Initialize(
            MasterVO.Instance.pvp_masters.FindAll(row => row.code == pvpMasterVO.code || row is { isOpen: true, event_master: not null }),
            pvpMasterVO
        );
        _card.SetEdges(top: bannerHeight);
        _guardFigure.Node.Scale = Vector2.One;
    }

    private void ShowPlayer()
    {
        var player = App.core.playerVO;
        _profileFaceIcon.Set(player.favorite_unit_code);
        _playerNameText.Text = player.name;
        // More may be bought or received while the scene is open.
        player.ebpr.Subscribe(_ => UpdateEventBPCount()).AddTo(this);
    }

    private void ShowPoints()
    {
        _rewardListButton.Initialize(pvpMasterVO, PvPDisplayPointManager.DetailOf(pvpMasterVO));
        if (influenceEventVo is null)
            _pvpOpponentGroup.Initialize(pvpMasterVO);
        else
            _eventInformationGroup.Initialize(pvpMasterVO);
    }

    /// <summary>The event's own coin, where it has one.</summary>
    private void UpdateCoin()
    {
        var rows = MasterVO.Instance;
        var coin = influenceEventVo is { } its ? rows.item_masters.Find(row => row.isEventCoint && row.kind_code == its.code) : null;
        coin ??= rows.ItemMasterDic[ItemMasterVO.PVP_COIN];
        _coinIcon.ShowWhenLoaded(coin.asset_bundle_icon_path);
        _coinText.Text = $"{coin.have_num:N0}";
    }

    /// <summary>The first of those who guard the house; nobody while no party has been laid out.</summary>
    private void ShowGuard()
    {
        var guards = App.core.partyVOs.Find(PvPDefenseButton.IsOnGuard) ?? App.core.partyVOs.FirstOrDefault();
        if (guards?.party_units.Find(static place => place.unitVO is not null)?.unitVO is { } guard)
            _guardFigure.WhenLoaded<FigureSheet>(guard.chip_path, sheet =>
            {
                _guardFigure.Sheet = sheet;
                _guardFigure.Play(ChipController.AnimWait + ChipController.Direction_R, loop: true);
            });
    }

    private void OnPartyClosed()
    {
        ShowGuard();
        EndLesson();
    }

    /// <summary>What the guards have earned, and then what the points among it have brought.</summary>
    private void CheckDefenceRewardCallback(List<RewardItemVO> defence, List<RewardItemVO> total)
    {
        if (defence.Count == 0)
            return;
        PvPDisplayPointManager.AddEventRewardPoint(pvpMasterVO, PvPDisplayPointManager.PointsIn(pvpMasterVO, defence));
        Take(defence, "防衛報酬を獲得しました", () =>
        {
            if (total.Count > 0)
                Take(total, "累積報酬を獲得しました", null);
        });
    }

    private void Take(List<RewardItemVO> rewards, string label, Action? then)
    {
        rewards.ForEach(static reward => reward.AddToPlayer());
        if (this != null)
            RefreshPurse();
        DialogManager.Open(GetItemDialog.Build([.. rewards.Select(static reward => reward.GetItemVO(0)).OfType<ItemVO>()], label, then));
    }
}
