using System.Numerics;
using Orvane.Battle.Unit;

namespace Orvane.Battle.UI;

/// <summary>The bars of all units on the field. What is asked for a unit without one does nothing.</summary>
public sealed class UpperUnitInfoManager : Component
{
    public void CreateUppderUnitInfos(
        IEnumerable<PlayerBattleUnit> players,
        IEnumerable<EnemyBattleUnit> enemies,
        IEnumerable<PvPEnemyBattleUnit> rivals
    )
    {
        // The first unit's bar comes last, so that it lies over the others.
        foreach (var view in players.Reverse())
            Add(_upperPlayerUnitInfoPrefab.Create<UpperPlayerUnitInfo>(Node), view).Init(view.info);
        foreach (var view in rivals)
            Add(_upperPlayerUnitInfoPrefab.Create<UpperPlayerUnitInfo>(Node), view).Init(view.info);
        foreach (var view in enemies)
        {
            var template =
                !view.enemyUnitVO.IsLarge ? _upperEnemyUnitInfoPrefab
                : view.IsOneOfTwoBosses ? _bossOfTwoPrefab
                : _upperBossUnitInfoPrefab;
            Add(template.Create<UpperEnemyUnitInfo>(Node), view).Init(view);
        }
    }

    /// <summary>Null for a unit that came later than the bars.</summary>
    public UpperUnitInfo? GetUpperUnitInfo(BattleUnitBase view) => infos.GetValueOrDefault(view);

    public void SyncUnitInfoPosAndScale(BattleUnitBase view)
    {
        if (infos.TryGetValue(view, out var info))
            info.Follow();
    }

    public void Show(BattleUnitBase view) => SetShown(view, true);

    public void Hide(BattleUnitBase view) => SetShown(view, false);

    /// <param name="attributes">None for a stance.</param>
    public void ShowSkillWord(string name, IReadOnlyList<int>? attributes, bool isStance, bool isEcho, BattleUnitBase view)
    {
        if (!infos.TryGetValue(view, out var info))
            return;
        info.SkillWord.Show(name, attributes, isStance, isEcho);
        named.Remove(info.SkillWord.Node);
        named.Add(info.SkillWord.Node);
    }

    public void HideSkillWord(BattleUnitBase view)
    {
        if (infos.TryGetValue(view, out var info))
            info.SkillWord.Hide();
    }

    /// <summary>What it takes to break an enemy's stance has no gauge: the enemy itself glows until then.</summary>
    public void ShowChargeBreakGauge(BattleUnitBase view) { }

    /// <inheritdoc cref="ShowChargeBreakGauge"/>
    public void HideChargeBreakGauge(BattleUnitBase view, bool isBroken) { }

    /// <summary>The stance is over; whatever the unit does next may be named already.</summary>
    public void HideStance(BattleUnitBase view)
    {
        if (infos.TryGetValue(view, out var info) && info.SkillWord.IsStance)
            info.SkillWord.Hide();
    }

    /// <summary>The unit has done what the name tells.</summary>
    public void FadeSkillWord(BattleUnitBase view)
    {
        if (infos.TryGetValue(view, out var info))
            info.SkillWord.Fade();
    }

    /// <summary>The name of a skill that stands in an area of the stage; null when there is none.</summary>
    public Area? NameIn(Area area)
    {
        foreach (var name in named)
        {
            var size = name.Size * name.StageScale;
            var corner = name.StagePosition - size / 2;
            var covered = new Area(corner.X, corner.Y, size.X, size.Y);
            if (name.ActiveInTree && covered.Overlaps(area))
                return covered;
        }
        return null;
    }

    /// <summary>Blows are on their way to the unit, or have all landed.</summary>
    public void StopUpdate(BattleUnitBase view, bool stopped)
    {
        if (infos.TryGetValue(view, out var info))
            info.SetIgnoreFlag(stopped);
    }

    public void SyncDelayDamageTime(BattleUnitBase view, int msec)
    {
        if (GetUpperUnitInfo(view) is UpperBossUnitInfo boss)
            boss.SyncDelayDamageTime(msec);
    }

    public void PlayerUnitUpperDataView(IEnumerable<PlayerBattleUnit> views, bool show)
    {
        foreach (var view in views)
            PlayerUnitUpperDataView(view, show);
    }

    public void PlayerUnitUpperDataView(PlayerBattleUnit view, bool show)
    {
        if (GetUpperUnitInfo(view) is not UpperPlayerUnitInfo info)
            return;
        if (show)
            info.ShowNotShowInFirstPartyGO();
        else
            info.HideNotShowInFirstPartyGO();
    }

    /// <summary>Keeps a part of a bar at its place on the screen while the bar follows its unit. Nothing calls it.</summary>
    /// <param name="barStart">Where the bar was.</param>
    /// <param name="place">Where the part was in it.</param>
    /// <param name="isFinal">From now on the part stays.</param>
    public void SetInfoNeutralPos(BattleUnitBase view, string childName, Vector2 barStart, Vector2 place, bool isFinal)
    {
        if (childName.Length == 0 || !infos.TryGetValue(view, out var info) || info.isMoved)
            return;
        info.isMoved = isFinal;
        if (info.Node.Find(childName) is var child && child != null)
            child.Position = place - (info.Node.Position - barStart);
    }

    public void Dispose()
    {
        foreach (var info in infos.Values)
            info.Dispose();
        infos.Clear();
        named.Clear();
        Node.ClearChildren();
    }

    /// <summary>Of two who act side by side, the one who began later has his name above the other's.</summary>
    protected override void OnLateUpdate()
    {
        // Where they are now: names of people who run would be compared where they were.
        foreach (var info in infos.Values)
            info.Follow();
        named.RemoveAll(static name => !name.ActiveInTree);
        for (int i = 0; i < named.Count; i++)
        {
            named[i].Shift = default;
            for (int other = 0; other < i; other++)
                if (StandsOver(named[i], named[other]))
                    // Higher up it may meet another one.
                    other = -1;
        }
    }

    [Bound]
    private Template _upperPlayerUnitInfoPrefab = null!;

    [Bound]
    private Template _upperEnemyUnitInfoPrefab = null!;

    [Bound]
    private Template _upperBossUnitInfoPrefab = null!;

    [Bound]
    private Template _bossOfTwoPrefab = null!;

    private readonly Dictionary<BattleUnitBase, UpperUnitInfo> infos = new(ReferenceEqualityComparer.Instance);

    /// <summary>The names of skills that are shown, in the order in which they came.</summary>
    private readonly List<Node> named = [];

    private const float air = 1;

    /// <summary>The tail of the upper one points into the gap.</summary>
    private const float tail = 12;

    /// <summary>Signs of an element stand out at the side.</summary>
    private const float sign = 8;

    /// <returns>Whether the name had to make room.</returns>
    private static bool StandsOver(Node name, Node other)
    {
        var scale = Vector2.Max(name.StageScale, other.StageScale);
        var room = (name.Size * name.StageScale + other.Size * other.StageScale) / 2 + new Vector2(sign, tail) * scale;
        var apart = name.StagePosition - other.StagePosition;
        bool covers = Math.Abs(apart.X) < room.X && Math.Abs(apart.Y) < room.Y;
        if (covers)
        {
            var way = new Vector2(0, room.Y - apart.Y + air);
            if (name.StagePosition.Y + way.Y + name.Height * name.StageScale.Y / 2 > BattleHeader.LowerEdge)
                // Always to the same side, or two others would send it to and fro.
                way = name.Parent!.StagePosition.X > 0 ? new(-room.X - apart.X - air, 0) : new(room.X - apart.X + air, 0);
            // The name itself grows as it opens; what moves it counts in its parent's units.
            name.Shift += way / name.Parent!.StageScale;
        }
        return covers;
    }

    private T Add<T>(T info, BattleUnitBase view)
        where T : UpperUnitInfo
    {
        info.View = view;
        infos.Add(view, info);
        return info;
    }

    private void SetShown(BattleUnitBase view, bool shown)
    {
        if (infos.TryGetValue(view, out var info))
            info.Node.Active = shown;
    }
}
