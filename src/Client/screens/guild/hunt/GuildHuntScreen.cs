using System.Numerics;
using Orvane.Core;
using Orvane.Proxy.Faye;
using Orvane.SceneController;
using Orvane.VO;
using Rules.Protocol;
using Scenes.Shared;

namespace Scenes.Guild;

/// <summary>
/// What the alliance hunts: first all collect what the beast comes for, then all fight it. What others do shows at once, as long as the screen is
/// there.
/// </summary>
public sealed class GuildHuntScreen : ScreenBase, IHuntScreen
{
    public const int MAX_MESSAGE_NUM = GameLimits.HuntMessages;

    public GuildHuntSupplyModule guildHuntSupplyModule => _supplyModule;

    public GuildHuntEnemyModule guildHuntEnemyModule => _enemyModule;

    /// <summary>Where the beast is found.</summary>
    public static string PlaceOf(HuntingVO hunt) => "places/" + hunt.masterVO.enemy_group_master.bg_image_name;

    /// <param name="nextStatus">A change that the player has not seen yet: he sees how it came to it. 0 for none.</param>
    public void Initialize(HuntingVO hunt, int nextStatus)
    {
        var ended = HuntingVO.CreateFinishedHuntingVO(hunt.hunting_code, nextStatus - 1, hunt.messages);
        switch ((HuntingVO.STATUS)nextStatus)
        {
            case HuntingVO.STATUS.HUNTED:
                ChangeModules(ended);
                StartStampAnimation(hunt);
                break;
            case HuntingVO.STATUS.HUNTING:
                ChangeModules(ended);
                _appearAnimation.StartEffect(() => ChangeModules(hunt));
                break;
            default:
                ChangeModules(hunt);
                break;
        }
        SetMessageWindow(hunt);
        _guildTab.Initialize(isGuildScreen: false, OpenGuildScreen, null);
    }

    /// <summary>Shows the panel of the hunt's phase.</summary>
    public void ChangeModules(HuntingVO hunt)
    {
        App.core.huntingStatus = hunt.inCoolTime ? 0 : hunt.status;
        bool isOut = (HuntingVO.STATUS)hunt.status is HuntingVO.STATUS.HUNTING or HuntingVO.STATUS.HUNTED;
        _supplyModule.Node.Active = !isOut;
        _enemyModule.Node.Active = isOut;
        // It lies on the fallen beast, not on the next jar.
        _stampGO.Active &= isOut;
        _modalImage.Place = isOut ? Stage.Assets.Scenery(PlaceOf(hunt)) : _supplyPhaseSprite;
        if (isOut)
            _enemyModule.InitializeEnemyModule(hunt);
        else
            _supplyModule.InitializeSupplyModule(hunt, StateChange);
    }

    /// <summary>The player has handed something in.</summary>
    public void StateChange(HuntingVO hunt, int before)
    {
        var (now, then) = ((HuntingVO.STATUS)hunt.status, (HuntingVO.STATUS)before);
        if (then == HuntingVO.STATUS.SUPPLYING)
            _supplyModule.UpdateSupplyData(hunt, isFirstTime: false);
        switch (then, now)
        {
            case (HuntingVO.STATUS.HUNTING, HuntingVO.STATUS.SUPPLYING or HuntingVO.STATUS.HUNTED):
            case (HuntingVO.STATUS.SUPPLYING, HuntingVO.STATUS.HUNTED):
                StartStampAnimation(hunt);
                break;
            case (HuntingVO.STATUS.SUPPLYING, HuntingVO.STATUS.HUNTING):
                _appearAnimation.StartEffect(() => ChangeModules(hunt));
                break;
        }
    }

    public void StartStampAnimation(HuntingVO hunt)
    {
        const float fall = 1.5f;
        CanvasModal.Instance.Show(this);
        var ink = _stampGO.Get<Image>()!;
        ink.Colour = Colour.White with { A = 0 };
        _stampGO.Scale = new(3);
        _stampGO.Active = true;
        Tween
            .Chain(
                Tween
                    .Together(Tween.Scale(_stampGO, 1, fall).Ease(Easing.QuintIn), Tween.Colour(ink, Colour.White, fall))
                    .Then(static () => SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.STAMP)),
                Tween.Shake(_stampGO, new Vector2(5), 0.25f),
                Tween.Number(0, 1, 1, static _ => { })
            )
            .Then(() =>
            {
                CanvasModal.Instance.Hide();
                OpenConfirmRewardWindow(hunt);
            })
            .Start();
    }

    public void OpenConfirmRewardWindow(HuntingVO hunt) =>
        DialogManager.Open(
            ConfirmDialog.Build(
                "討伐完了",
                "強敵を討伐しました\n(※討伐報酬はプレゼントに送付済みです)",
                () =>
                {
                    if (this == null)
                        return;
                    ChangeModules(hunt);
                    // The fallen beast stays in sight until the server has told what comes after it, and when.
                    if ((HuntingVO.STATUS)hunt.status == HuntingVO.STATUS.HUNTED)
                        RefreshScreen();
                },
                "決定"
            )
        );

    public void SetMessageWindow(HuntingVO hunt)
    {
        ClearListItems();
        hunt.messages.ForEach(AddMessage);
    }

    public void ClearListItems()
    {
        foreach (var item in messageListItemList)
            item.Node.Destroy();
        messageListItemList.Clear();
        _noNews.Active = true;
    }

    /// <summary>The newest lies on top; the oldest goes.</summary>
    public void AddMessage(HuntingMessageVO message)
    {
        var item = Dialogs.New<HuntingMessageListItem>(_messageListGO);
        item.Initialize(message);
        item.Node.Index = 0;
        if (messageListItemList.Count >= MAX_MESSAGE_NUM)
        {
            messageListItemList[0].Node.Destroy();
            messageListItemList.RemoveAt(0);
        }
        messageListItemList.Add(item);
        _noNews.Active = false;
    }

    public void OpenGuildScreen() => GuildHome.OpenGuild();

    public void UpdateSupplyNum(int count) => _supplyModule.UpdateSupplyNum(count);

    public void UpdateCurrentEnemyStatus(int hp, int barrierHp) => _enemyModule.UpdateCurrentEnemyStatus(hp, barrierHp);

    /// <summary>Asks the server how the hunt stands.</summary>
    public void RefreshScreen() =>
        App.proxy.huntingProxy.Load(
            (hunt, next) =>
            {
                if (this != null)
                    Initialize(hunt, next);
            }
        );

    public void SetScreenAvailable()
    {
        App.proxy.fayeProxy.OpenGuildCh(App.core.playerVO.guild_id);
        App.core.currentGuildHuntScreen = this;
    }

    /// <summary>However the screen is left: the channel belongs to the one that is there now.</summary>
    public void UnSetScreenAvailable()
    {
        if (!ReferenceEquals(App.core.currentGuildHuntScreen, this))
            return;
        App.proxy.fayeProxy.CloseGuildCh();
        App.core.currentGuildHuntScreen = null;
    }

    protected override void OnCreated()
    {
        SetScreenAvailable();
        onBeforeReturn = UnSetScreenAvailable;
    }

    protected override void OnDestroyed() => UnSetScreenAvailable();

    /// <summary>The room in which supplies are collected. The beast comes to its own place.</summary>
    [Bound]
    private SceneryPlan _supplyPhaseSprite = null!;

    [Bound]
    private Scenery _modalImage = null!;

    [Bound]
    private GuildHuntSupplyModule _supplyModule = null!;

    [Bound]
    private GuildHuntEnemyModule _enemyModule = null!;

    [Bound]
    private Node _messageListGO = null!;

    [Bound]
    private Node _noNews = null!;

    [Bound]
    private GuildTab _guildTab = null!;

    [Bound]
    private GuildBossAppearanceAnimation _appearAnimation = null!;

    [Bound]
    private Node _stampGO = null!;

    /// <summary>The oldest first.</summary>
    private readonly List<HuntingMessageListItem> messageListItemList = [];
}
