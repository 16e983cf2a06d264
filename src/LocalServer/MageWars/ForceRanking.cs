using System.Globalization;
using LocalServer.Players;
using LocalServer.Rankings;
using LocalServer.Requests;
using LocalServer.Residents;
using LocalServer.Storage;
using Rules.Formulas;

namespace LocalServer.MageWars;

/// <summary>Who has done most for one of the four forces, week by week and month by month.</summary>
public sealed class ForceRanking(Call call, WarTerm term, int force) : Ranking(call)
{
    /// <summary>Of which kind the rows are that name these rankings and what their places bring.</summary>
    public static readonly IReadOnlyDictionary<WarTerm, RankingKind> RowKinds = new Dictionary<WarTerm, RankingKind>
    {
        [WarTerm.Week] = RankingKind.GuardiansOfWeek,
        [WarTerm.Month] = RankingKind.GuardiansOfMonth,
    };

    /// <summary>How many of those who have done most for a force are looked through for its members.</summary>
    private const int MostMembers = 100;

    private readonly Call call = call;
    private readonly DateTime first = BeginningOf(call, term, Opening(call));

    public override int Latest => TermOf(BeginningOf(call, term, call.Now));

    public override DateTime BeginningOf(int count) => term == WarTerm.Week ? first.AddDays(7 * (count - 1)) : first.AddMonths(count - 1);

    /// <summary>What all who fight for it have done in the running term.</summary>
    public long Sum() => Residents(Latest).Sum(place => place.Value) + (call.Records.Find<ForceEffort>(BoardOf(Latest))?.Points ?? 0);

    /// <summary>The residents who fight for it, and the players who have done something for it in the running term.</summary>
    public IEnumerable<Player> Members() =>
        call
            .Records.First<Standing>(BoardOf(Latest), MostMembers)
            .Select(standing => call.Records.Find<Player>(standing.PlayerId)!)
            .Where(player => player.Group == force)
            .Concat(OwnResidents().Select(resident => call.Records.Find<Player>(resident.PlayerId)!));

    /// <summary>Where somebody stands, a resident too; whoever has done nothing has no place.</summary>
    public Place PlaceOf(Player player) =>
        Of(Latest, player)
        ?? (
            Neighbourhood.RowOf(call.Records, call.Masters, player.Id) is null
                ? null
                : Top(Latest, int.MaxValue).Find(place => place.Player == player)
        )
        ?? new Place(0, player, 0, call.Now, Strength.Of(call, player));

    public override object Details(Place place) => new { RankerBattleResult = DeedsOf(place.Player).View() };

    /// <summary>What residents do follows from the clock; what players have done at their guardians is noted.</summary>
    private Deeds DeedsOf(Player player) =>
        call.Records.All<Resident>().Find(resident => resident.PlayerId == player.Id) is { } resident
            ? DeedsOf(resident, Latest)
            : Noted(player.Id, Latest);

    private Deeds DeedsOf(Resident resident, int count)
    {
        var until = EndOf(count) < call.Now ? EndOf(count) : call.Now;
        return Deeds.OfResident(call, resident, BeginningOf(count), until).With(Noted(resident.PlayerId, count));
    }

    private Deeds Noted(int playerId, int count) => call.Records.Find<Deeds>(playerId, BoardOf(count)) ?? new Deeds();

    /// <summary>Books what an attack has brought the player of the call, for the week and the month of that moment.</summary>
    public static void Book(Call call, bool isOffense, bool hasWon, int points, DateTime at)
    {
        foreach (var term in Enum.GetValues<WarTerm>())
        {
            var board = Board(term, call.Player.Group, BeginningOf(call, term, at));
            Noted(call, call.Player, board).Count(isOffense, hasWon);
            Standing.Add(call, board, points);
            var effort = call.Records.Find<ForceEffort>(board) ?? call.Records.Add(new ForceEffort { Board = board });
            effort.Points += points;
        }
    }

    /// <summary>A player has attacked a resident's guardian.</summary>
    public static void NoteDefence(Call call, Player resident, bool hasWon, DateTime at)
    {
        var boards = Enum.GetValues<WarTerm>().Select(term => Board(term, resident.Group, BeginningOf(call, term, at))).ToList();
        // What residents did in earlier terms is shown nowhere, and the few points of it cost nobody his place.
        call.Records.Of<Deeds>(resident.Id).FindAll(old => !boards.Contains(old.Board)).ForEach(call.Records.Remove);
        boards.ForEach(board => Noted(call, resident, board).Count(isOffense: false, hasWon));
    }

    private static Deeds Noted(Call call, Player player, string board) =>
        call.Records.Find<Deeds>(player.Id, board) ?? call.Records.Add(new Deeds { PlayerId = player.Id, Board = board });

    /// <summary>Sends the player of the call what his places have brought in the terms that are over, and forgets his deeds in them.</summary>
    public static void SendPrizes(Call call)
    {
        foreach (var deeds in call.Records.Of<Deeds>(call.Player.Id))
        {
            var (term, force, beginning) = Read(deeds.Board);
            var ranking = new ForceRanking(call, term, force);
            var count = ranking.TermOf(beginning);
            if (count >= ranking.Latest)
                continue;
            call.Records.Remove(deeds);
            if (ranking.Of(count, call.Player) is not { Rank: var rank })
                continue;
            var row = call.Masters.All("ranking_masters").First(row => (RankingKind)row.Number("kind") == RowKinds[term]);
            Prizes.Send(call, row.Text("code"), rank, $"{row.Text("name")}「{rank}位」");
        }
    }

    protected override string BoardOf(int count) => Board(term, force, BeginningOf(count));

    protected override IEnumerable<Place> Residents(int count) =>
        OwnResidents()
            .Select(resident => PlaceOf(resident, DeedsOf(resident, count).UsualWorth, BeginningOf(count)))
            .Where(place => place.Value > 0);

    private IEnumerable<Resident> OwnResidents() =>
        call.Records.All<Resident>().Where(resident => call.Records.Find<Player>(resident.PlayerId)!.Group == force);

    private int TermOf(DateTime beginning) =>
        1
        + (
            term == WarTerm.Week
                ? (beginning.Date - first.Date).Days / 7
                : (beginning.Year - first.Year) * 12 + beginning.Month - first.Month
        );

    private static string Board(WarTerm term, int force, DateTime beginning) => $"force {force} {term} {beginning:yyyyMMdd}";

    private static (WarTerm Term, int Force, DateTime Beginning) Read(string board) =>
        board.Split(' ') is [_, var force, var term, var beginning]
            ? (
                Enum.Parse<WarTerm>(term),
                int.Parse(force, CultureInfo.InvariantCulture),
                DateTime.ParseExact(beginning, "yyyyMMdd", CultureInfo.InvariantCulture)
            )
            : throw new FormatException($"No board of a force: {board}");

    /// <summary>When the term began that runs at a time.</summary>
    public static DateTime BeginningOf(Call call, WarTerm term, DateTime now)
    {
        var reset = call.Masters.ResetTime;
        return term == WarTerm.Week ? GameDay.LastWeeklyReset(now, DayOfWeek.Monday, reset) : GameDay.LastMonthlyReset(now, reset);
    }
}

/// <summary>What the players of a force have done in a term, all together.</summary>
public sealed class ForceEffort : Record
{
    public required string Board { get; init; }

    public long Points { get; set; }

    public override string Key() => Board;
}
