using System.Globalization;
using LocalServer.Masters;
using LocalServer.Parties;
using LocalServer.Players;
using LocalServer.Requests;
using Rules.Formulas;

namespace LocalServer.ScoreAttacks;

/// <summary>One term of the contest, with its classes. It comes round again under the same code; what tells it apart is its first day.</summary>
public sealed class ScoreTerm
{
    private readonly Call call;

    private ScoreTerm(Call call, Row row, DateTime beginning) => (this.call, Row, Beginning) = (call, row, beginning);

    public Row Row { get; }

    public DateTime Beginning { get; }

    public DateTime End => Beginning + (Row.Time("end_at")!.Value - Row.Time("beginning_at")!.Value);

    public string Name => $"{Row.Text("code")} {Beginning.ToString(RelativeTime.Format, CultureInfo.InvariantCulture)}";

    /// <summary>The rows of its classes, the lowest first.</summary>
    public List<Row> Classes =>
        [
            .. call
                .Masters.All("score_attack_grade_masters")
                .Where(row => row.Text("score_attack_code") == Row.Text("score_attack_code"))
                .OrderBy(row => row.Number("grade")),
        ];

    public IReadOnlyList<Row> Battles => BattlesOf(call, Row);

    /// <summary>Each term has a rule of its own about who may come.</summary>
    public Row? Rule =>
        call
            .Masters.All("tower_rule_choice_masters")
            .FirstOrDefault(row => row.Text("group_code") == Row.Text("tower_rule_choice_group_code"));

    public PartyRules Rules => new(call, Rule?.Text("code") ?? "");

    /// <summary>The term that runs now; none between two terms.</summary>
    public static ScoreTerm? Open(Call call) =>
        call
            .Masters.All("score_attack_term_masters")
            .FirstOrDefault(row => KindOf(call, row) == ScoreAttackKind.Normal && row.IsOpen(call.Now))
            is { } open
            ? new ScoreTerm(call, open, open.Time("beginning_at")!.Value)
            : null;

    /// <summary>The term in which somebody has taken part, however long ago.</summary>
    public static ScoreTerm Of(Call call, ScoreMember member)
    {
        var (code, beginning) = member.Term.Split(' ', 2) is [var first, var rest] ? (first, rest) : throw new FormatException(member.Term);
        return new ScoreTerm(
            call,
            call.Masters.Get("score_attack_term_masters", code),
            DateTime.ParseExact(beginning, RelativeTime.Format, CultureInfo.InvariantCulture)
        );
    }

    public static ScoreAttackKind KindOf(Call call, Row term) =>
        (ScoreAttackKind)call.Masters.Get("score_attack_masters", term.Text("score_attack_code")).Number("kind");

    /// <summary>What can be fought in a term, the easiest first.</summary>
    public static IReadOnlyList<Row> BattlesOf(Call call, Row term) =>
        [
            .. call
                .Masters.All("score_attack_battle_masters")
                .Where(row => row.Text("score_attack_term_code") == term.Text("code"))
                .OrderBy(row => row.Number("difficulty")),
        ];

    /// <summary>The player in this term. He begins in the class to which the last one has brought him.</summary>
    public ScoreMember Member()
    {
        var member = call.Records.Find<ScoreMember>(call.Player.Id, Name) ?? Enrol();
        call.Player.ScoreAttackCrownKind = member.CrownKind;
        return member;
    }

    public ScoreRanking Ranking(int grade) => new(call, this, grade);

    /// <summary>
    /// The scores that lead two classes up, one up, and keep the player where he is; -1 where there is no such way. They stand from the first
    /// day on: they are what the residents of the class will have reached when the term ends.
    /// </summary>
    public Borders BordersOf(int grade)
    {
        var classes = Classes;
        var row = classes.Find(row => row.Number("grade") == grade);
        var field = Ranking(grade).FinalScores();
        return new Borders(At("highest_border_rate", grade + 2), At("higher_border_rate", grade + 1), At("keep_border_rate", grade - 1));

        int At(string rate, int neighbour)
        {
            var share = row?.Number(rate) ?? 0;
            return share == 0 || field.Count == 0 || !classes.Exists(other => other.Number("grade") == neighbour)
                ? -1
                : field[Math.Clamp((field.Count * share + 999) / 1000, 1, field.Count) - 1];
        }
    }

    /// <summary>What the term has made of somebody who took part.</summary>
    public Verdict Judge(ScoreMember member)
    {
        var borders = BordersOf(member.Grade);
        var step =
            Reaches(borders.HighestBorder) ? 2
            : Reaches(borders.HigherBorder) ? 1
            : member.Score < borders.KeepBorder ? -1
            : 0;
        var place = member.Score == 0 ? 0 : Ranking(member.Grade).Of(1, call.Records.Find<Player>(member.PlayerId)!)?.Rank ?? 0;
        var isTop = Classes[^1].Number("grade") == member.Grade;
        return new Verdict(
            member.Grade,
            member.Grade + step,
            place is 1 && isTop ? 4
                : place is >= 1 and <= 3 ? 4 - place
                : 0
        );

        bool Reaches(int border) => border >= 0 && member.Score >= border;
    }

    private ScoreMember Enrol()
    {
        var fresh = new ScoreMember { PlayerId = call.Player.Id, Term = Name };
        if (call.Records.Of<ScoreMember>(call.Player.Id).LastOrDefault() is { } last)
        {
            var verdict = Of(call, last).Judge(last);
            (fresh.Grade, fresh.CrownKind) = (verdict.To, verdict.CrownKind);
            fresh.HighestGrade = Math.Max(last.HighestGrade, verdict.To);
        }
        return call.Records.Add(fresh);
    }
}

public sealed record Borders(int HighestBorder, int HigherBorder, int KeepBorder);

/// <param name="CrownKind">From 1 for bronze to 4 for the best of all; 0 for none.</param>
public sealed record Verdict(int From, int To, int CrownKind);
