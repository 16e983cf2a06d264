using LocalServer.Battles;
using LocalServer.Items;
using LocalServer.Masters;
using LocalServer.Rankings;
using LocalServer.Requests;
using LocalServer.Units;
using Newtonsoft.Json.Linq;
using Rules.Formulas;

namespace LocalServer.Towers;

/// <summary>The rules of climbing a tower.</summary>
public sealed class Climb
{
    private const int WeekBegins = 1;

    private readonly Call call;
    private Equipment? equipment;

    public Climb(Call call, string towerCode)
        : this(call, towerCode, isLeaving: false) { }

    /// <param name="isLeaving">A battle that began in time counts, whatever has closed or begun anew since.</param>
    private Climb(Call call, string towerCode, bool isLeaving)
    {
        this.call = call;
        Tower = call.Masters.Find("tower_masters", towerCode) ?? throw Refusal.Unreadable("code");
        if (isLeaving && call.Records.Find<TowerRun>(call.Player.Id, towerCode) is { } left)
        {
            Run = left;
            return;
        }
        if (!Tower.IsOpen(call.Now))
            throw Refusal.EventIsOver();
        // An event's towers are for everybody who may come to the event, and whatever takes something at its door for whoever has it.
        if (
            !IsOfEvent
            && Tower.Text("required_item_code").Length == 0
            && call.Player.Rank < call.Masters.Settings.Number("tower_useable_rank")
        )
            throw new Refusal("この塔には、まだ入れません。");
        Run = call.Records.Find<TowerRun>(call.Player.Id, towerCode)
            ?? call.Records.Add(new TowerRun { PlayerId = call.Player.Id, TowerCode = towerCode });
        // An event's tower comes round again, and with it what its steps give.
        if (Run.BeganAt < Tower.Time("beginning_at"))
            Run.RewardedTo = 0;
        if (Run.CurrentStepCode.Length == 0 || Run.NextResetAt <= call.Now || Run.BeganAt < Tower.Time("beginning_at"))
            Reset();
        else if (IsOfEvent)
            RestWithTheDay();
        foreach (var entry in Run.Units)
            if (call.Records.Find<Unit>(entry.UnitId) is { } unit)
                Follow(entry, unit);
    }

    public Row Tower { get; }

    public TowerRun Run { get; }

    /// <summary>Whether this very request took what the entry costs: then the client takes it as well.</summary>
    public bool HasPaid { get; private set; }

    /// <summary>Whether the tower belongs to an event: it is climbed on the event's page, where nobody opens chests.</summary>
    public bool IsOfEvent => IsEvents(Tower);

    public Row Step => Steps.First(step => step.Text("code") == Run.CurrentStepCode);

    private List<Row> Steps => [.. Tower.Parts("floors").SelectMany(floor => floor.Parts("steps"))];

    public static bool IsEvents(Row tower) => (TowerKind)tower.Number("kind") == TowerKind.Event;

    /// <summary>The tower to which a step belongs.</summary>
    /// <param name="isLeaving">Its battle has ended.</param>
    public static Climb At(Call call, string stepCode, bool isLeaving = false)
    {
        var tower = call
            .Masters.All("tower_masters")
            .FirstOrDefault(tower =>
                tower.Parts("floors").SelectMany(floor => floor.Parts("steps")).Any(step => step.Text("code") == stepCode)
            );
        var climb = new Climb(call, tower?.Text("code") ?? throw Refusal.Unreadable("code"), isLeaving);
        if (climb.Run.CurrentStepCode != stepCode || climb.Run.LastStepCompletedAt is not null)
            throw new Refusal("この段には、今は挑めません。");
        return climb;
    }

    /// <summary>The run as it stands; one in an event's tower can be looked at until the next round is told. None of a tower that is closed.</summary>
    public static Climb? Last(Call call, TowerRun run) =>
        call.Masters.Find("tower_masters", run.TowerCode) is not { } tower ? null
        : tower.IsOpen(call.Now) ? new Climb(call, run.TowerCode)
        : IsEvents(tower) && run.BeganAt >= tower.Time("beginning_at") ? new Climb(call, run.TowerCode, isLeaving: true)
        : null;

    /// <summary>Pays the entry, unless the run is already under way.</summary>
    public void Enter()
    {
        if (Run.Initialized)
            return;
        if (Tower.Text("required_item_code") is { Length: > 0 } item)
        {
            Inventory.Take(call, item, Tower.Number("required_item_num"));
            HasPaid = true;
        }
        Run.Initialized = true;
    }

    /// <summary>Back to the foot of the tower, with rested fighters. Chests stay.</summary>
    public void Reset()
    {
        Run.BeganAt = call.Now;
        Run.Initialized = false;
        Run.Units = [];
        Run.LastRevivedAt = Run.LastStepCompletedAt = null;
        // Clients note it as well when they see the tower so.
        if (string.CompareOrdinal(Run.CurrentStepCode, Steps[0].Text("code")) > 0)
            call.Player.UnlockedTutorials.Add((int)LessonKind.TowerSixth);
        Run.NextResetAt = Tower.Flag("reset_flg") ? GameDay.NextWeeklyReset(call.Now, (DayOfWeek)WeekBegins, call.Masters.ResetTime) : null;
        StandBefore(Steps[0]);
    }

    /// <summary>What the chest of an event's step holds, for whoever wins there for the first time.</summary>
    public IEnumerable<Row> TakeReward()
    {
        var step = Step;
        if (step.Number("position") <= Run.RewardedTo)
            return [];
        Run.RewardedTo = step.Number("position");
        return step.Parts("chests").Take(1).SelectMany(static chest => chest.Parts("items"));
    }

    /// <summary>On to the next step; the last one ends the climb.</summary>
    /// <param name="begunAt">When the player set out for it, if that was earlier: his height counts in that week.</param>
    public void Advance(DateTime? begunAt = null)
    {
        var steps = Steps;
        TowerRanking.Note(call, Tower.Text("code"), Step.Number("position"), begunAt);
        var next = steps.FindIndex(step => step.Text("code") == Run.CurrentStepCode) + 1;
        if (next < steps.Count)
            StandBefore(steps[next]);
        else
            Run.LastStepCompletedAt = call.Now;
    }

    /// <summary>What the fighter has left; all that he has when he has not fought here yet.</summary>
    public TowerUnit Of(Unit unit)
    {
        if (Run.Units.Find(entry => entry.UnitId == unit.Id) is { } known)
            return known;
        // Whoever is to rest is named by this alone: the same fighter may be tired in several towers.
        int last = call.Records.Of<TowerRun>(call.Player.Id).SelectMany(run => run.Units).Select(known => known.Id).DefaultIfEmpty().Max();
        var entry = new TowerUnit { Id = last + 1, UnitId = unit.Id };
        Rest(entry, unit);
        Run.Units.Add(entry);
        return entry;
    }

    public void Rest(TowerUnit entry, Unit unit)
    {
        var full = StatusOf(unit);
        Note(entry, full, full["hp"], full["mp"]);
    }

    /// <summary>Into the battle goes the share of his strength that he has left, whatever his party adds to the whole.</summary>
    /// <param name="fighter">He as the battle has him.</param>
    public void SendOut(Unit unit, JToken fighter)
    {
        var (left, full) = (Of(unit), StatusOf(unit));
        fighter["real_hp"] = Share(left.RealHp, full["hp"], (int)fighter["max_hp"]!);
        // For the battle 0 means that he has all.
        fighter["real_mp"] = Math.Max(1, Share(left.RealMp, full["mp"], (int)fighter["max_mp"]!));
    }

    /// <summary>Notes what share of his HP and MP a battle has left a fighter.</summary>
    /// <param name="fighter">The fighter's record in the battle's snapshot.</param>
    public void TakeBack(Unit unit, JToken fighter, FighterLeft left)
    {
        var full = StatusOf(unit);
        Tire(unit, Share(left.Hp, (int)fighter["max_hp"]!, full["hp"]), Share(left.Mp, (int)fighter["max_mp"]!, full["mp"]));
    }

    /// <summary>Notes what is left of him: the same share of what he has with and without his weapons.</summary>
    public void Tire(Unit unit, int hp, int mp) => Note(Of(unit), StatusOf(unit), hp, mp);

    public FighterStatus StatusOf(Unit unit) => new(call.Masters, (equipment ??= Equipment.Of(call, call.Player.Id)).ForBattle(unit), []);

    /// <summary>None when all may climb.</summary>
    public List<int> ForcesOfToday
    {
        get
        {
            var groups = Tower.Parts("groups").ToList();
            var day = TowerRotation.DayOf(call.Now, call.Masters.Settings.Time("tower_group_rotation_beginning_at")!.Value, groups.Count);
            return groups.Find(group => group.Number("day") == day)?.Numbers("groups").ToList() ?? [];
        }
    }

    public bool HasFallen(Unit unit) => Run.Units.Exists(entry => entry.UnitId == unit.Id && entry.RealHp < 1);

    /// <summary>Only some forces climb on each day, and only those who still stand.</summary>
    public void Admit(IEnumerable<Unit> units)
    {
        var today = ForcesOfToday;
        foreach (var unit in units)
        {
            if (today.Count > 0 && !today.Contains(Fighters.Force(unit, call.Masters)))
                throw new Refusal("今日はこの塔に入れない闘士がいます。");
            if (HasFallen(unit))
                throw new Refusal("倒れている闘士がいます。");
        }
    }

    /// <summary>Whoever has fought in an event's tower is well again with the next day.</summary>
    private void RestWithTheDay()
    {
        var day = GameDay.LastReset(call.Now, call.Masters.ResetTime);
        if (Run.RestedAt >= day)
            return;
        Run.Units = [];
        Run.RestedAt = day;
    }

    /// <summary>Whoever has grown or carries something else since has the same share of his strength left.</summary>
    private void Follow(TowerUnit entry, Unit unit)
    {
        var full = StatusOf(unit);
        if ((entry.FullHp, entry.FullMp) == (full["hp"], full["mp"]))
            return;
        // Older games did not keep what it was measured against.
        if (entry.FullHp == 0)
            (entry.FullHp, entry.FullMp) = (full["hp"], full["mp"]);
        else
            Note(entry, full, Share(entry.RealHp, entry.FullHp, full["hp"]), Share(entry.RealMp, entry.FullMp, full["mp"]));
    }

    private static void Note(TowerUnit entry, FighterStatus full, int hp, int mp)
    {
        (entry.RealHp, entry.RealMp, entry.FullHp, entry.FullMp) = (hp, mp, full["hp"], full["mp"]);
        entry.Hp = Share(hp, full["hp"], full.WithoutWeapons("hp"));
        entry.Mp = Share(mp, full["mp"], full.WithoutWeapons("mp"));
    }

    private static int Share(int left, int of, int whole) =>
        left == 0 ? 0 : (int)Math.Clamp(((long)left * whole + of / 2) / Math.Max(1, of), 1, Math.Max(1, whole));

    private void StandBefore(Row step)
    {
        Run.CurrentStepCode = step.Text("code");
        Run.CurrentWallHp = (TowerStep)step.Number("kind") == TowerStep.Wall ? step.Part("wall_master")!.Number("hp") : 0;
        var group = step.Text("tower_rule_choice_group_code");
        Run.RuleChoiceCode = call.Masters.All("tower_rule_choice_masters")
            .FirstOrDefault(choice => choice.Text("group_code") == group)
            ?.Text("code")
            ?? "";
    }
}
