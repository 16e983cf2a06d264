using Orvane.Core;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.World;

// The marks round an area: who is sought there, whose story leads there, what is new in its tower, how long its event lasts.
public partial class WorldAreaSymbol
{
    public void UpdateDispIcon()
    {
        var enemies = questMasterVOs
            .Where(static quest => quest.ableToEnter)
            .SelectMany(static quest => quest.enemyUnitMasters ?? [])
            .Distinct()
            .ToList();
        _normalBountyIcon.Active = enemies.Exists(static enemy => IsSought(enemy, BountyMasterVO.CATEGORY.ENEMY));
        _raidBountyIcon.Active = enemies.Exists(static enemy => IsSought(enemy, BountyMasterVO.CATEGORY.RAID));
        _towerMention.Active = areaMasterVO.kind == (int)AreaMasterVO.Kinds.Tower && HasTowerNews;
        ShowSubStories();
        ShowEvent();
    }

    public void SettingeventOpeningpPeriod()
    {
        if (eventMasterVO is not { } shown)
            return;
        var left = shown.endAt - App.Now;
        _openingpPeriodText.Text =
            shown.isClose ? "開催終了"
            : left.Days >= 2 ? $"残り:{left.Days}日"
            : $"残り:{(int)left.TotalHours:D2}:{left.Minutes:D2}";
    }

    /// <summary>What the pointer at the edge of the view shows while the area lies outside it. An event comes before all else.</summary>
    public List<Node> GetMentionIconGOList() =>
        _eventIcon.Active ? [_eventIcon] : [.. new[] { _normalBountyIcon, _raidBountyIcon }.Where(static mark => mark.Active)];

    /// <summary>Whether there is anything to point to.</summary>
    public bool HasMarks => _eventIcon.Active || _normalBountyIcon.Active || _raidBountyIcon.Active;

    /// <summary>Nothing counts while it is hidden, and it is made hidden while the map changes.</summary>
    protected override void OnEnabled() => CountDown();

    private const double secondsBetweenLooks = 60;

    [Bound]
    private Node _eventIcon = null!;

    [Bound]
    private Node _eventFlag = null!;

    [Bound]
    private Label _openingpPeriodText = null!;

    [Bound]
    private Node _normalBountyIcon = null!;

    [Bound]
    private Node _raidBountyIcon = null!;

    [Bound]
    private SimpleUnitIcon _subStory1 = null!;

    [Bound]
    private SimpleUnitIcon _subStory2 = null!;

    [Bound]
    private Node _towerMention = null!;

    private Routine? period;

    private static bool IsSought(EnemyUnitMasterVO enemy, BountyMasterVO.CATEGORY category) =>
        App.core.playerVO.IsBountyTargetEnemy(enemy, (int)category);

    /// <summary>A chest can be opened, or towers stand there and the player has entered none of them: one may cost more than he has.</summary>
    private bool HasTowerNews
    {
        get
        {
            var player = App.core.playerVO;
            if (player.towers.Exists(static tower => tower.chests?.Exists(static chest => chest.CanReceive) ?? false))
                return true;
            var open = areaMasterVO.towerMasterVOs.FindAll(static tower => tower.IsAvailable());
            return open.Count > 0
                && player.rank >= App.core.gameInfoVO.tower_useable_rank
                && !open.Exists(tower => player.towers.Exists(run => run.tower_code == tower.code));
        }
    }

    private void ShowSubStories()
    {
        var units = areaMasterVO
            .questMasterVOs.Where(static quest => quest is { kind: (int)QuestMasterVO.KIND.SUB, ableToEnter: true })
            .Select(static quest => quest.unit_code)
            .Distinct()
            .ToList();
        Show(_subStory1, 0);
        Show(_subStory2, 1);

        void Show(SimpleUnitIcon place, int index)
        {
            place.Node.Active = index < units.Count;
            if (index < units.Count)
                place.Set(units[index]);
        }
    }

    private void ShowEvent()
    {
        bool isEvent = areaMasterVO.kind is (int)AreaMasterVO.Kinds.Event or (int)AreaMasterVO.Kinds.PvpEvent;
        _eventIcon.Active = _eventFlag.Active = isEvent;
        CountDown();
    }

    private void CountDown()
    {
        period?.Stop();
        if (_eventFlag.ActiveInTree)
            period = StartRoutine(KeepPeriod());
    }

    private IEnumerator<Wait> KeepPeriod()
    {
        while (true)
        {
            SettingeventOpeningpPeriod();
            yield return Wait.Seconds(secondsBetweenLooks);
        }
    }
}
