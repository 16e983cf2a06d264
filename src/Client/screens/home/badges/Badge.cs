/*
 * Binds a button's mark to one reactive value in the session's BadgeVO. Subscribe picks the count
 * or flag for the kind, and SetIcon passes each value on to BadgeIcon. OnUpdate compares the
 * session's object with the remembered one and subscribes again when it has been replaced.
 * Subscriptions are gathered in one list, which is disposed before subscribing anew and on
 * destruction.
 */
using Orvane.Core;
using Orvane.VO;
using R3;

namespace Scenes.Home;

/// <summary>Lets the mark on a button follow one of the session's badge values. Without a kind it shows what its template says.</summary>
public class Badge : Component
{
    /// <summary>Shows the value now and whenever it changes.</summary>
    public void SubscribeFor<T>(BadgeVO.Kinds kind, ReactiveProperty<T> property) =>
        subscriptions.Add(property.Subscribe(value => SetIcon(kind, value)));

    /// <summary>
    /// A default value (0, false or null) hides the mark. Only ints and strings hand over text: 3
    /// gives "3", while true gives null and just switches the mark on.
    /// </summary>
    public void SetIcon<T>(BadgeVO.Kinds kind, T value) =>
        _icon.Set(!EqualityComparer<T?>.Default.Equals(value, default), kind, value is int or string ? value.ToString() : null);

    /// <summary>Follows the session's badges as they are now.</summary>
    public void Subscribe()
    {
        // With no session badges this returns before Unsubscribe, so earlier subscriptions stay
        // until a new object arrives.
        if (App.core.badgeVO is not { } badge)
            return;
        // Unsubscribe also clears badgeVO, so the new object must be stored after it. Storing it
        // before the Follows check keeps OnUpdate from calling Subscribe every frame for a kind
        // that is not followed.
        Unsubscribe();
        badgeVO = badge;
        if (!Follows(_kind))
            return;
        // A kind found in neither table gets no subscription, and the mark stays as it is.
        if (CountOf(badge, _kind) is { } count)
            SubscribeFor(_kind, count);
        else if (FlagOf(badge, _kind) is { } flag)
            SubscribeFor(_kind, flag);
    }

    /// <summary>A mark of another kind stays as its template has it.</summary>
    protected virtual bool Follows(BadgeVO.Kinds kind) => true;

    protected override void OnStarted() => Subscribe();

    /// <summary>A new login brings new badges.</summary>
    protected override void OnUpdate()
    {
        // Compares by reference, so changed values inside the same object do not cause a new
        // subscription; the properties report those themselves.
        if (!ReferenceEquals(App.core.badgeVO, badgeVO))
            Subscribe();
    }

    protected override void OnDestroyed() => Unsubscribe();

    [Bound]
    private BadgeIcon _icon = null!;

    [Bound(Optional = true)]
    private BadgeVO.Kinds _kind;

    private readonly List<IDisposable> subscriptions = [];
    private BadgeVO? badgeVO;

    /// <summary>
    /// These kinds are the same ones that BadgeIcon draws as numbers. A count added here but not
    /// there would show the plain "new" mark instead of its number.
    /// </summary>
    private static ReactiveProperty<int>? CountOf(BadgeVO badge, BadgeVO.Kinds kind) =>
        kind switch
        {
            BadgeVO.Kinds.Bounty => badge.bounty,
            BadgeVO.Kinds.Achievement => badge.achievement,
            BadgeVO.Kinds.Present => badge.presentProperty,
            BadgeVO.Kinds.Tower => badge.tower,
            BadgeVO.Kinds.Achievement_And_Bounty => badge.achievementAndBounty,
            BadgeVO.Kinds.Book_Achievement => badge.achievementInBook,
            BadgeVO.Kinds.MemorialAchivement => badge.memorialAchivement,
            BadgeVO.Kinds.HaveMemorialPack => badge.haveMemorialPack,
            BadgeVO.Kinds.RankUpPack => badge.rankUpPack,
            _ => null,
        };

    /// <summary>
    /// Flags carry no number, so their kinds fall to the "new" mark in BadgeIcon.
    /// </summary>
    private static ReactiveProperty<bool>? FlagOf(BadgeVO badge, BadgeVO.Kinds kind) =>
        kind switch
        {
            BadgeVO.Kinds.Unit => badge.unit,
            BadgeVO.Kinds.Gacha => badge.gacha,
            BadgeVO.Kinds.Information => badge.information,
            BadgeVO.Kinds.MainQuest => badge.mainQuest,
            BadgeVO.Kinds.World => badge.world,
            BadgeVO.Kinds.Garden => badge.garden,
            BadgeVO.Kinds.MageWar => badge.mageWar,
            BadgeVO.Kinds.Shop => badge.shop,
            BadgeVO.Kinds.ClanPT => badge.clanPt,
            BadgeVO.Kinds.Box => badge.box,
            BadgeVO.Kinds.Kizuna => badge.kizuna,
            BadgeVO.Kinds.Event => badge.events,
            BadgeVO.Kinds.Slope => badge.slope,
            BadgeVO.Kinds.Free => badge.free,
            BadgeVO.Kinds.QuestList => badge.questList,
            BadgeVO.Kinds.ScoreAttack => badge.scoreAttack,
            BadgeVO.Kinds.UnitTrade => badge.unitTrade,
            _ => null,
        };

    private void Unsubscribe()
    {
        subscriptions.ForEach(static subscription => subscription.Dispose());
        subscriptions.Clear();
        badgeVO = null;
    }
}
