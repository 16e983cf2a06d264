/*
 * Serves the requests by which a player climbs towers: looking, entering, striking walls, healing
 * fighters, opening chests. Most handlers get a Climb, which brings the player's run and the
 * tower's master rows together, change the run through it and answer with View. A wall can be
 * struck only after the entry, since AttackWall refuses a run that is not Initialized. Revive and
 * OpenChest are given no tower code: they search the player's runs for the one that holds the ids
 * they were sent.
 */
using LocalServer.Battles;
using LocalServer.Goals;
using LocalServer.Items;
using LocalServer.Masters;
using LocalServer.Rankings;
using LocalServer.Requests;
using LocalServer.Rewards;
using LocalServer.Storage;
using LocalServer.Units;

namespace LocalServer.Towers;

/// <summary>Entering towers, breaking their walls, resting on the way, opening what was found.</summary>
public sealed class TowerRoutes : Subject
{
    private const int MostAttackers = 6;

    /// <summary>What a wall is measured against, by its kind.</summary>
    private static readonly string[] Strengths = ["", "hp", "offense", "mind"];

    public override void Add(Routes routes)
    {
        routes.Read("towers/spiral_towers", ListEventTowers);
        // Look takes the tower's code from call.Code, while the posted requests carry theirs among
        // the values.
        routes.Get("towers/{}", Look);
        routes.Post("towers/attack_wall", AttackWall);
        routes.Post("towers/re_entry", StartAgain);
        routes.Post("towers/progress_reset", Reset);
        routes.Post("towers/revive_unit", Revive);
        routes.Post("towers/revive_units_by_spiral", ReviveAll);
        routes.Post("towers/open_chest", OpenChest);
    }

    public override object OfPlayer(Call call) => new { Towers = Of(call) };

    /// <summary>
    /// Null for another kind of ranking, and also for a tower code that the masters do not know.
    /// </summary>
    public override Ranking? RankingOf(Call call, RankingKind kind, string code, string category) =>
        kind == RankingKind.Tower && call.Masters.Find("tower_masters", code) is { } tower ? TowerRanking.Of(call, tower) : null;

    public override Encounter? EncounterOf(Call call, PartyKind partyKind, string code) =>
        partyKind == PartyKind.Tower ? new TowerEncounter() : null;

    /// <summary>A run as clients read it.</summary>
    public static Fields View(Climb climb)
    {
        var run = climb.Run;
        // The chests are sent with their master rows, and a time that is not set goes out as empty
        // text instead of null.
        return Json.Join(
            run,
            new
            {
                UseRequiredItem = climb.HasPaid,
                Chests = run.Chests.Select(chest => View(climb.Tower, chest)),
                LastRevivedAt = Text(run.LastRevivedAt),
                NextResetAt = Text(run.NextResetAt),
                LastStepCompletedAt = Text(run.LastStepCompletedAt),
            }
        );
    }

    /// <summary>The towers in which the player has been and that are still open, and those of the last event as he has left them.</summary>
    public static IEnumerable<Fields> Of(Call call) =>
        call.Records.Of<TowerRun>(call.Player.Id).Select(run => Climb.Last(call, run)).OfType<Climb>().Select(View);

    /// <summary>
    /// Returns object because the one field holds either a DateTime or a string.
    /// </summary>
    private static object Text(DateTime? time) => time is { } known ? known : "";

    private static Fields View(Row tower, Chest chest)
    {
        var row = RowOf(tower, chest);
        return Json.Join(row, new { chest.Id, chest.DroppedAt });
    }

    /// <summary>
    /// A run stores only a chest's code, so its contents are searched for through floors and steps.
    /// First throws if the code is gone: rows must stay in the masters as long as some run still
    /// holds such a chest.
    /// </summary>
    private static Row RowOf(Row tower, Chest chest) =>
        tower
            .Parts("floors")
            .SelectMany(floor => floor.Parts("steps"))
            .SelectMany(step => step.Parts("chests"))
            .First(row => row.Text("code") == chest.Code);

    /// <summary>
    /// Goes by the master rows and not by the player's runs, so an open event tower that he has
    /// never entered is listed too.
    /// </summary>
    private static object ListEventTowers(Call call) =>
        call
            .Masters.All("tower_masters")
            .Where(tower => Climb.IsEvents(tower) && tower.IsOpen(call.Now))
            .Select(tower => View(new Climb(call, tower.Text("code"))));

    /// <summary>Without a number of items it is only a look, which is open as long as the run: a battle may last beyond the event.</summary>
    private static object Look(Call call)
    {
        // The presence of use_count decides, not its number: a count of 0 is still an entry.
        var isEntry = call.Values.Has("use_count");
        var known = isEntry ? null : call.Records.Find<TowerRun>(call.Player.Id, call.Code);
        // A look prefers the run as it was left. Without a run, or when Climb.Last gives null, it
        // falls back to the same Climb that an entry uses.
        var climb = known is not null && Climb.Last(call, known) is { } last ? last : new Climb(call, call.Code);
        if (!isEntry)
            return View(climb);
        climb.Enter();
        // The entry may have cost something that goals count.
        return Json.Join(View(climb), Progress.Tell(call));
    }

    private static object AttackWall(Call call)
    {
        var climb = Climb.At(call, call.Values.Text("step_code"));
        var ids = call.Values.Numbers("unit_ids");
        if (!climb.Run.Initialized || climb.Step.Part("wall_master") is not { } wall)
            throw new Refusal("ここに壁はありません。");
        // A repeated id would have its blow summed twice, so the ids must be distinct as well as
        // one to six in number.
        if (ids.Count is 0 or > MostAttackers || ids.Distinct().Count() != ids.Count)
            throw Refusal.Unreadable("unit_ids");
        // ConvertAll runs at once, so one fighter who is not the player's refuses the whole attack
        // before the wall loses anything.
        var units = ids.ConvertAll(id => Own(call, id));
        climb.Admit(units);
        // The sum must be complete before the loop below: Blow may read a fighter's HP, which Tire
        // is about to take. A wall of 500 struck by three blows of 200 ends at -100.
        climb.Run.CurrentWallHp -= units.Sum(unit => Blow(climb, unit, wall));
        // A blow against a wall costs a fighter all his HP.
        foreach (var unit in units)
            climb.Tire(unit, 0, climb.Of(unit).RealMp);
        // Zero counts as broken, and what goes beyond it is no error.
        if (climb.Run.CurrentWallHp <= 0)
            climb.Advance();
        return View(climb);
    }

    private static int Blow(Climb climb, Unit unit, Row wall)
    {
        // The kind is the index: 1 reads hp, 2 offense, 3 mind. A further kind needs its own entry
        // in Strengths, or this throws.
        var strength = Strengths[wall.Number("kind")];
        // HP is what he has left in this run, so a tired fighter strikes more weakly; the other
        // strengths come from his status without weapons.
        var value = strength == "hp" ? climb.Of(unit).Hp : climb.StatusOf(unit).WithoutWeapons(strength);
        // Only what exceeds the required power hurts the wall: 900 against 700 takes 200, while
        // 600 takes 0 and cannot mend it.
        return Math.Max(0, value - wall.Number("required_power"));
    }

    private static object StartAgain(Call call)
    {
        // Unlike Reset, this also enters at once, so the fresh run comes back ready to be climbed.
        var climb = BeginAnew(call);
        climb.Enter();
        return View(climb);
    }

    private static object Reset(Call call) => View(BeginAnew(call));

    private static Climb BeginAnew(Call call)
    {
        var climb = new Climb(call, call.Values.Text("code"));
        // A tower that costs nothing would let everybody rest for nothing: it begins anew with its week.
        if (climb.Tower.Text("required_item_code").Length == 0)
            throw new Refusal("この塔は、週が明けるまでこのままです。");
        climb.Reset();
        return climb;
    }

    private static object? Revive(Call call)
    {
        var settings = call.Masters.Settings;
        var ids = call.Values.Numbers("tower_unit_id");
        if (ids.Count > settings.Number("max_revivable_tower_unit_count"))
            throw new Refusal("これ以上闘士を追加できません");
        // These are ids of TowerUnit entries, not of fighters. One run must hold them all, so
        // fighters of two towers cannot be revived together.
        var run = call.Records.Of<TowerRun>(call.Player.Id).Find(run => ids.TrueForAll(id => run.Units.Exists(unit => unit.Id == id)));
        // TrueForAll is true for an empty list, which would match any run; the count is therefore
        // checked as well.
        if (run is null || ids.Count == 0)
            throw Refusal.Unreadable("tower_unit_id");
        // If nobody was revived yet, the comparison with null is false and the request passes.
        // With 24 hours needed, a revival at 10:00 allows the next from 10:00 on the following
        // day.
        if (run.LastRevivedAt?.AddHours(settings.Number("need_hours_to_revive_tower_unit")) > call.Now)
            throw new Refusal("まだ、起こせません。");
        var climb = new Climb(call, run.TowerCode);
        if (climb.IsOfEvent)
            throw new Refusal("この塔では、闘士をひとりずつ起こすことはできません。");
        foreach (var entry in climb.Run.Units.Where(entry => ids.Contains(entry.Id)))
            climb.Rest(entry, Own(call, entry.UnitId));
        run.LastRevivedAt = call.Now;
        return null;
    }

    /// <summary>In an event's tower all can be healed at once, for a price.</summary>
    private static object ReviveAll(Call call)
    {
        var climb = new Climb(call, call.Values.Text("code"));
        // Checked before the price is taken, so nobody pays for fighters who are already whole. A
        // run without fighters is refused here too.
        if (climb.Run.Units.TrueForAll(entry => IsRested(climb, entry, Own(call, entry.UnitId))))
            throw new Refusal("闘士は全回復しています。");
        Inventory.Take(call, climb.Tower.Text("heal_required_item_code"), climb.Tower.Number("heal_required_item_num"));
        foreach (var entry in climb.Run.Units)
            climb.Rest(entry, Own(call, entry.UnitId));
        return View(climb);
    }

    /// <summary>
    /// The "is var" pattern matches whatever it gets and only names the status. It is worked out
    /// now, so a fighter who has grown since may no longer count as rested.
    /// </summary>
    private static bool IsRested(Climb climb, TowerUnit entry, Unit unit) =>
        climb.StatusOf(unit) is var full && entry.RealHp >= full["hp"] && entry.RealMp >= full["mp"];

    private static object OpenChest(Call call)
    {
        var id = call.Values.Number("tower_chest_id");
        var run = call.Records.Of<TowerRun>(call.Player.Id).Find(run => run.Chests.Exists(chest => chest.Id == id));
        if (run is null)
            throw new Refusal("この宝箱は、ありません。");
        // Cannot be null, because the run was chosen for holding this id.
        var chest = run.Chests.Find(chest => chest.Id == id)!;
        var row = RowOf(call.Masters.Get("tower_masters", run.TowerCode), chest);
        // A chest dropped at 12:00 and sealed for 3600 seconds opens from 13:00 exactly.
        if (chest.DroppedAt.AddSeconds(row.Number("sealed_seconds")) > call.Now)
            throw new Refusal("この宝箱は、まだ開きません。");
        // The chest leaves the run when it is opened; asking for it again ends in the refusal
        // above.
        run.Chests.Remove(chest);
        // The list is filled before TellWith is called, so the gifts are already given when
        // progress is told.
        return Progress.TellWith(
            call,
            [.. row.Parts("items").Select(item => Rewarding.Give(call, item.Text("item_code"), item.Number("num")))]
        );
    }

    /// <summary>
    /// A fighter of another player gets the same refusal as one who does not exist.
    /// </summary>
    private static Unit Own(Call call, int id) =>
        call.Records.Find<Unit>(id) is { } unit && unit.PlayerId == call.Player.Id ? unit : throw new Refusal("この闘士は、いません。");
}
