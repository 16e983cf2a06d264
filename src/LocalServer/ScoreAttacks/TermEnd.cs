using LocalServer.Masters;
using LocalServer.Presents;
using LocalServer.Requests;
using LocalServer.Rewards;

namespace LocalServer.ScoreAttacks;

/// <summary>What a term brings when it is over: another class perhaps, its rewards, and coins for the score. The next login tells it once.</summary>
public static class TermEnd
{
    /// <summary>Pays for the terms that have ended since the player was last told.</summary>
    public static void Settle(Call call)
    {
        var members = call.Records.Of<ScoreMember>(call.Player.Id);
        var first = members.Where(static member => member.ToldAt is not null).MinBy(static member => member.ToldAt);
        if (first is { HighestGrade: 1 })
            SendForgotten(call, first);
        foreach (var member in members)
            if (member.ToldAt is null && IsOver(call, member) && HasTakenPart(member))
            {
                // Logins of terms before his first fight have enrolled him already, but nobody has paid for the lowest class.
                if (first is null && member.HighestGrade == 1)
                    member.HighestGrade = 0;
                first ??= member;
                Pay(call, member);
            }
    }

    /// <summary>What a login has to tell: nothing when no term has ended for the player.</summary>
    public static object? Tell(Call call) =>
        call.Records.Of<ScoreMember>(call.Player.Id).FindLast(member => member.ToldAt == call.Now) is { } member
            ? new
            {
                BeforeMaxGrade = member.HighestGrade,
                From = member.Grade,
                ScoreTerm.Of(call, member).Judge(member).To,
                CoinNum = Coins(ScoreTerm.Of(call, member), member),
            }
            : null;

    /// <summary>Who has never won a point has no class that could be lost.</summary>
    private static bool HasTakenPart(ScoreMember member) => member.Score > 0 || member.Grade > 1;

    /// <summary>Terms follow upon each other: one is over as soon as it is not the running one.</summary>
    private static bool IsOver(Call call, ScoreMember member) => ScoreTerm.Open(call)?.Name != member.Term;

    /// <summary>Older games did not pay for the lowest class when it had come with a login.</summary>
    private static void SendForgotten(Call call, ScoreMember first)
    {
        first.HighestGrade = 0;
        foreach (var reward in RewardsOf(ScoreTerm.Of(call, first).Classes[0], ScoreReward.FirstTime))
            PresentBox.PutForgotten(call, "ことば比べ", reward.Text("item_code"), reward.Number("item_num"));
    }

    private static IEnumerable<Row> RewardsOf(Row grade, ScoreReward occasion) =>
        grade.Parts("rewards").Where(reward => (ScoreReward)reward.Number("reward_type") == occasion);

    private static void Pay(Call call, ScoreMember member)
    {
        var term = ScoreTerm.Of(call, member);
        var reached = term.Judge(member).To;
        member.ToldAt = call.Now;
        foreach (var row in term.Classes)
        {
            var grade = row.Number("grade");
            if (grade > member.HighestGrade && grade <= reached)
                Give(row, ScoreReward.FirstTime);
            if (grade != reached)
                continue;
            Give(row, ScoreReward.Class);
            Give(row, ScoreReward.Login);
        }
        if (Coins(term, member) is > 0 and var coins)
            Rewarding.Give(call, term.Row.Text("coin_item_code"), coins);

        void Give(Row row, ScoreReward occasion)
        {
            foreach (var reward in RewardsOf(row, occasion))
                Rewarding.Give(call, reward.Text("item_code"), reward.Number("item_num"));
        }
    }

    private static int Coins(ScoreTerm term, ScoreMember member) =>
        term.Row.Number("coin_rate") is > 0 and var rate ? member.Score / rate : 0;
}
