using LocalServer.Masters;
using LocalServer.Players;
using LocalServer.Rankings;
using LocalServer.Requests;
using LocalServer.Storage;

namespace LocalServer.Clans;

/// <param name="Ranking">Its place, from 1.</param>
public sealed record ClanPlace(string Code, int Point, int Ranking);

/// <summary>
/// The war of the alliances that an event offers: who stands with whom, and who has done how much. Whatever needs to know a player's alliance asks
/// here.
/// </summary>
public sealed class War
{
    /// <summary>Whoever lies behind is helped by so many percent for each place.</summary>
    private const int HelpPerPlace = 10;

    /// <summary>In percent, too: contributions count what they are.</summary>
    public const int Unhelped = 100;

    private readonly Call call;
    private readonly Row row;

    /// <param name="round">When it began; the running one unless it is given.</param>
    private War(Call call, Row row, DateTime? round = null)
    {
        (this.call, this.row) = (call, row);
        Round = round ?? RoundOf(row);
        Armies = new Armies(call, [.. call.Masters.All("clan_masters").Where(clan => clan.Text("event_code") == Code)]);
    }

    /// <summary>The war that is fought, or whose result still shows; none between two wars.</summary>
    public static War? Current(Call call) =>
        call
            .Masters.All("clan_battle_masters")
            .Where(row => row.Time("beginning_at") <= call.Now && call.Now <= row.Time("close_at"))
            .Select(row => new War(call, row))
            .FirstOrDefault();

    /// <summary>The one of that event, whenever it is held.</summary>
    public static War? Find(Call call, string code) =>
        call.Masters.Find("clan_battle_masters", code) is { } row ? new War(call, row) : null;

    /// <summary>The one in which somebody has done that, however long ago it was.</summary>
    public static War? Of(Call call, Enlistment own) =>
        call.Masters.Find("clan_battle_masters", own.Code) is { } row ? new War(call, row, own.Round) : null;

    /// <summary>The war has the code of its event.</summary>
    public string Code => row.Text("code");

    public Row Row => row;

    public bool IsOpen => call.IsOpen(row);

    /// <summary>Only its result shows any more.</summary>
    public bool IsOver => End < call.Now;

    /// <summary>Whoever has come in time may take his time: clients offer the choice by his login as well.</summary>
    public bool CanBeChosen =>
        row.Time("select_beginning_at") is { } begin
        && row.Time("select_end_at") is { } end
        && begin <= call.Player.LastLoginAt
        && call.Player.LastLoginAt <= end;

    public IEnumerable<string> Clans => Armies.Clans;

    /// <summary>What the player has done in it.</summary>
    public Enlistment Own => RoundRecord.Of<Enlistment>(call, row);

    /// <summary>The alliance of a player or a resident; empty without one.</summary>
    public string ClanOf(Player player) =>
        Armies.ClanOf(player.Id, Round)
        ?? (call.Records.Find<Enlistment>(player.Id, Code) is { } member && member.Round == Round ? member.ClanCode : "");

    /// <summary>For which alliance somebody has done something in the round that began then; empty for none.</summary>
    internal string ClanOf(Player player, DateTime round) =>
        Armies.ClanOf(player.Id, round)
        ?? Clans.FirstOrDefault(clan => Standing.Find(call, player, RoundRanking.Board(round, Board(Code, clan))) is not null)
        ?? "";

    /// <summary>All alliances, the first ahead.</summary>
    public List<ClanPlace> Ranking() =>
        [
            .. Clans
                .Select(code => (Code: code, Points: PointsOf(code)))
                .OrderByDescending(clan => clan.Points)
                .Select((clan, index) => new ClanPlace(clan.Code, clan.Points, index + 1)),
        ];

    /// <summary>What every contribution counts for whoever fights with that alliance, in percent.</summary>
    public int HelpFor(string clanCode) => Unhelped + HelpPerPlace * ((Ranking().Find(clan => clan.Code == clanCode)?.Ranking ?? 1) - 1);

    public void Join(string clanCode)
    {
        var own = Own;
        if (!IsOpen)
            throw new Refusal("同盟戦は、今は開かれていません。");
        if (own.ClanCode.Length > 0)
            throw new Refusal("所属する同盟は、もう決まっています。");
        own.ClanCode = clanCode;
        Count(own.Contribution);
    }

    /// <summary>What he does for himself.</summary>
    public int Earn(int points)
    {
        Own.Points += points;
        return points;
    }

    /// <summary>What the player does for his alliance: those who lie behind are helped.</summary>
    /// <returns>What it has counted.</returns>
    public int Contribute(int points)
    {
        var own = Own;
        points = points * (own.ClanCode.Length > 0 ? HelpFor(own.ClanCode) : Unhelped) / Unhelped;
        own.Contribution += points;
        if (own.ClanCode.Length > 0)
            Count(points);
        return points;
    }

    /// <summary>Who has done most, in one alliance or in all.</summary>
    /// <param name="clanCode">Empty for all.</param>
    public RoundRanking RankingOf(string clanCode = "") => new WarRanking(call, this, clanCode);

    internal Armies Armies { get; }

    /// <summary>Where the players of one alliance or of all are ranked.</summary>
    internal static string Board(string warCode, string clanCode) => $"war {warCode} {clanCode}";

    /// <summary>When it began.</summary>
    private DateTime Round { get; }

    private DateTime End => row.Time("end_at")!.Value - (RoundOf(row) - Round);

    /// <summary>Nobody does anything once it is over.</summary>
    private DateTime Until => IsOver ? End : call.Now;

    private static DateTime RoundOf(Row row) => row.Time("beginning_at")!.Value;

    private void Count(int points)
    {
        var clan = Own.ClanCode;
        var effort = call.Records.Find<ClanEffort>(ClanEffort.KeyOf(clan, Round))
            ?? call.Records.Add(new ClanEffort { ClanCode = clan, Round = Round });
        effort.Points += points;
        foreach (var board in (string[])["", clan])
            Standing.Add(call, RoundRanking.Board(row, Board(Code, board)), points);
    }

    private int PointsOf(string clanCode) =>
        Armies.PointsOf(clanCode, Round, Until) + (call.Records.Find<ClanEffort>(ClanEffort.KeyOf(clanCode, Round))?.Points ?? 0);
}
