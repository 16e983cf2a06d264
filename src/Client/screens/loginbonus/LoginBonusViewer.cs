using System.Numerics;
using Orvane.Core;
using Orvane.Sound;
using Orvane.VO;

namespace Scenels.LoginBonus;

/// <summary>The days of a card, in rows; today's gets its stamp while the player looks on.</summary>
public sealed class LoginBonusViewer : Component
{
    /// <summary>A card with more days shows them small.</summary>
    public const int DEFAULT_ICON_DAYS = 10;

    /// <summary>What today brings.</summary>
    public ItemVO GetItemVO { get; private set; } = null!;

    public bool isPlayingToAnimation => _inAnim.NormalizedTime < 1;

    /// <param name="onEndAnim">Runs when the stamp has fallen, and when it is hurried.</param>
    public void CreateLoginBonusView(LoginBonusVO loginBonusVO, Action onEndAnim)
    {
        this.onEndAnim = onEndAnim;
        var master = loginBonusVO.master!;
        bonusDays = loginBonusVO.day == 1 ? master.day_count : loginBonusVO.day - 1;
        var today = master.items[bonusDays - 1];
        GetItemVO = new ItemVO(today.item_code, today.amount);
        CreateDays(master);
        ShowPeriod(loginBonusVO, master);
        StartRoutine(StampToday());
    }

    /// <summary>The player does not want to wait.</summary>
    public void EndCurrentPlayingAnimation()
    {
        _inAnim.Play(_inAnim.State, normalizedTime: 1);
        ShowStamp();
        onEndAnim();
    }

    private const int mostInRow = 5;
    private const float betweenRows = 16;
    private const float betweenSmallRows = 8;

    /// <summary>Cards with fewer days have one row.</summary>
    private const int fewestForRows = 5;

    /// <summary>With more days in its last row a card has no room for the hand stamp.</summary>
    private const int mostBesideStamp = 3;

    private const double beforeSound = 0.1;
    private const double fallOfStamp = 0.5;

    private static readonly SEData inSE = new("page", null);
    private static readonly SEData stampSE = new("stamp", null);

    /// <summary>One day: as its first child it has the large form, as its second the small one.</summary>
    [Bound]
    private Node _itemIconPrefab = null!;

    [Bound]
    private Node _iconHolderPrefab = null!;

    [Bound]
    private DisplayDataTime _displayDataTime = null!;

    /// <summary>Lies on the card where the days leave room for it.</summary>
    [Bound]
    private Node _handStamp = null!;

    [Bound]
    private Node _holder = null!;

    [Bound]
    private Animator _inAnim = null!;

    private readonly List<LoginBonusItemListItem> loginBonusItemList = [];
    private Action onEndAnim = null!;
    private int bonusDays;

    private void CreateDays(LoginBonusMasterVO master)
    {
        _holder.ClearChildren();
        loginBonusItemList.Clear();
        int count = master.day_count;
        bool isLongTerm = count > DEFAULT_ICON_DAYS;
        int inRow = Math.Min((count + 1) / 2, mostInRow);
        _holder.Get<Column>()!.Spacing = isLongTerm ? betweenSmallRows : betweenRows;
        var row = Copy(_iconHolderPrefab, _holder);
        for (int day = 1; day <= count; day++)
        {
            var cell = Copy(_itemIconPrefab, row)[isLongTerm ? 1 : 0];
            cell.Active = true;
            cell.Parent!.Extent = cell.Extent;
            var item = cell.Get<LoginBonusItemListItem>()!;
            item.Set(master.items[day - 1], receied: day < bonusDays, isGetEffect: day == bonusDays, day, isLongTerm);
            loginBonusItemList.Add(item);
            if (count >= fewestForRows && day % inRow == 0)
                row = Copy(_iconHolderPrefab, _holder);
        }
        _handStamp.Active = (count < fewestForRows ? count : count - inRow) <= mostBesideStamp;
        // Whatever the number of days, they fill the card and no more.
        var room = _holder.Parent!.Size;
        _holder.Scale = new Vector2(Math.Min(1, Math.Min(room.X / _holder.Width, room.Y / _holder.Height)));
        foreach (var item in loginBonusItemList)
            item.KeepReadable(_holder.Scale.X);
    }

    private static Node Copy(Node template, Node parent)
    {
        var copy = template.Copy(parent);
        copy.Active = true;
        return copy;
    }

    /// <summary>An event's card tells the event's days, one that each player has for himself his own. The card for every day has no end.</summary>
    private void ShowPeriod(LoginBonusVO bonus, LoginBonusMasterVO master)
    {
        bool isOwn = string.IsNullOrEmpty(master.beginning_at) || string.IsNullOrEmpty(master.end_at);
        _displayDataTime.Node.Active = master.IsAvailable() && !(isOwn && string.IsNullOrEmpty(bonus.expired_at));
        if (!_displayDataTime.Node.Active)
            return;
        var start = isOwn ? bonus.StartedAt : master.beginningAt;
        var end = isOwn ? bonus.ExpiredAt.Date.AddHours(endOfNight) : master.endAt;
        _displayDataTime.DataTimeText.Text =
            $"{start.Year}年{start.Month}月{start.Day}日〜{end.Year}年{end.Month}月{end.Day}日 {end.Hour:00}:{end.Minute:00}まで";
    }

    private const int endOfNight = 4;

    private IEnumerator<Wait> StampToday()
    {
        yield return Wait.Seconds(beforeSound);
        SoundManager.Instance.PlaySE(inSE);
        yield return Wait.Seconds(_inAnim.Length - beforeSound);
        ShowStamp();
        yield return Wait.Seconds(fallOfStamp);
        SoundManager.Instance.PlaySE(stampSE);
        onEndAnim();
    }

    private void ShowStamp() => loginBonusItemList[bonusDays - 1].ShowClearEffect();
}
