/*
 * Keeps the rules of training camps from departure to return. Start checks the camp and the party,
 * settles the chance of great success and stores a CampParty; Shorten brings its EndAt nearer;
 * Complete or Cancel removes it. The stored parties are the shared state: as long as one exists,
 * its fighters and its camp are taken, even when its time is over. Requests for a party go through
 * Get, which searches only the player's own.
 */
using LocalServer.Gardens;
using LocalServer.Items;
using LocalServer.Masters;
using LocalServer.Requests;
using LocalServer.Rewards;
using LocalServer.Units;
using Rules.Formulas;

namespace LocalServer.TrainingCamps;

/// <summary>Who may go to a training camp, how long he stays, and what he brings along.</summary>
public static class Camps
{
    private const int PerMille = 1000;

    public static List<CampParty> Of(Call call) => call.Records.Of<CampParty>(call.Player.Id);

    /// <param name="savers">How many things the player gives to have them back earlier.</param>
    public static CampParty Start(Call call, string code, IReadOnlyList<int> unitIds, string saverCode, int savers)
    {
        var camp = call.Masters.Find("training_camp_masters", code);
        // The comparison with true also refuses an unknown code, for which camp is null.
        if (camp?.IsOpen(call.Now) != true)
            throw new Refusal("この合宿は、開かれていません。");
        var running = Of(call);
        // Parties that are back but not yet received still count, both toward the limit and for
        // the one party per camp.
        if (
            running.Count >= call.Masters.Settings.Number("training_camp_party_max_count")
            || running.Exists(party => party.TrainingCampCode == code)
        )
            throw new Refusal("これ以上合宿に出撃できません");
        var units = Choose(call, unitIds, running);
        // A camp of 8 hours with two savers of 60 minutes each ends after 6 hours.
        var end = call.Now.AddHours(camp.Number("required_hour")) - Saved(call, saverCode, savers);
        // Savers may cover more than the whole stay; the end is then now, and the party can be
        // received at once.
        if (end < call.Now)
            end = call.Now;
        // A camp without end_at has no such limit, and ending exactly at the closing time is
        // allowed.
        if (camp.Time("end_at") is { } closes && end > closes)
            throw new Refusal("合宿開催終了時刻を過ぎるため、出撃できません");
        return call.Records.Add(
            new CampParty
            {
                PlayerId = call.Player.Id,
                TrainingCampCode = code,
                SuccessRatio = SuccessRatio(call.Masters, camp, units),
                UnitIds = [.. unitIds],
                BeginningAt = call.Now,
                EndAt = end,
            }
        );
    }

    public static CampParty Shorten(Call call, int id, string saverCode, int savers)
    {
        var party = Get(call, id);
        // A party whose time is over is refused before Saved takes anything from the bag.
        if (party.EndAt <= call.Now)
            throw new Refusal("この合宿は完了済みです");
        // EndAt may fall before now here, which does no harm: Complete only asks that it is not
        // later than now.
        party.EndAt -= Saved(call, saverCode, savers);
        return party;
    }

    /// <summary>Ends a camp early, without its results and without giving back what it cost.</summary>
    public static void Cancel(Call call, int id) => call.Records.Remove(Get(call, id));

    /// <summary>Ends a training camp: its fighters come back with what chance has given them.</summary>
    public static (bool IsGreatSuccess, List<Reward> Rewards) Complete(Call call, int id)
    {
        var party = Get(call, id);
        if (party.EndAt > call.Now)
            throw new Refusal("闘士たちは、まだ合宿中です。");
        call.Records.Remove(party);
        // This one draw chooses the columns for all rewards: drop_success_ratio and
        // drop_success_num, or drop_base_ratio and drop_base_num. Each reward then has a draw of
        // its own, so even a great success can bring nothing.
        var isGreat = Draw(call, party.SuccessRatio);
        var kind = isGreat ? "success" : "base";
        var rewards = call
            .Masters.Get("training_camp_masters", party.TrainingCampCode)
            .Parts("reward_item_masters")
            .Where(reward => Draw(call, reward.Number($"drop_{kind}_ratio")))
            .Select(reward => Rewarding.Give(call, reward.Text("item_code"), reward.Number($"drop_{kind}_num")))
            .ToList();
        return (isGreat, rewards);
    }

    private static CampParty Get(Call call, int id) =>
        Of(call).Find(party => party.Id == id) ?? throw new Refusal("この合宿は、終わっています。");

    /// <summary>
    /// With Next giving 0 to 999, a ratio of 250 hits one time in four, 0 never and 1000 every
    /// time.
    /// </summary>
    private static bool Draw(Call call, int ratio) => call.World.Chance.Next(PerMille) < ratio;

    /// <summary>Takes what makes a camp shorter.</summary>
    private static TimeSpan Saved(Call call, string code, int count)
    {
        if (count == 0)
            return TimeSpan.Zero;
        var item = Inventory.Row(call.Masters, code);
        // The kind is checked before Take, so a wrong thing is not used up.
        if ((ItemKind)item.Number("kind") != ItemKind.CampTimeSaver)
            throw Refusal.Unreadable("item_code");
        Inventory.Take(call, code, count);
        // The count becomes a double before it is multiplied, so a large one cannot overflow an
        // int.
        return TimeSpan.FromMinutes((double)count * item.Number("kind_num"));
    }

    /// <summary>A full party of fighters who are free.</summary>
    private static List<Unit> Choose(Call call, IReadOnlyList<int> ids, List<CampParty> running)
    {
        var owned = call.Records.Of<Unit>(call.Player.Id).ToDictionary(static unit => unit.Id);
        // Despite the setting's name, the number must be met exactly: smaller parties are refused
        // too.
        if (ids.Count != call.Masters.Settings.Number("training_camp_unit_max_count") || ids.Distinct().Count() != ids.Count)
            throw new Refusal("パーティの数が合いません。");
        if (ids.Any(id => !owned.ContainsKey(id)))
            throw new Refusal("このパーティには、いない闘士がいます。");
        // Fighters placed in the player's household cannot leave for a camp.
        if (Household.FirstUnitIds(call).Intersect(ids).Any())
            throw new Refusal("ルームに配備中の闘士は出撃できません");
        if (running.SelectMany(static party => party.UnitIds).Intersect(ids).Any())
            throw new Refusal("他の合宿に出撃中の闘士は出撃できません");
        return [.. ids.Select(id => owned[id])];
    }

    private static int SuccessRatio(MasterRows masters, Row camp, List<Unit> units)
    {
        // Every bonus is tested against the whole party, so its members are described only once.
        var party = units.ConvertAll(unit => MemberOf(masters, unit));
        // A base of 300 with met bonuses of 100 and 50 gives 450 per mille. The sum is not capped;
        // from 1000 on, Draw succeeds every time.
        return camp.Number("base_success_ratio")
            + camp.Texts("party_bonus_codes")
                .Select(code => masters.Get("training_camp_party_bonus_masters", code))
                .Where(bonus =>
                    CampBonus.IsMet(
                        bonus.Number("kind"),
                        [.. bonus.Numbers("kind_values")],
                        [.. bonus.Texts("kind_codes")],
                        bonus.Number("target_num"),
                        party
                    )
                )
                .Sum(static bonus => bonus.Number("success_ratio"));
    }

    private static CampMember MemberOf(MasterRows masters, Unit unit)
    {
        var row = masters.Get("unit_masters", unit.UnitCode);
        // The soul rank serves only to find the row of that level, whose grade the bonuses
        // compare. First throws if the masters lack the level.
        var soul = Growth.SoulRank(unit, masters);
        return new(
            unit.UnitCode,
            unit.AttributeKind,
            row.Number("cost"),
            unit.JobLevel,
            unit.Grade,
            masters.All("enhancement_grade_masters").First(grade => grade.Number("level") == soul).Number("grade"),
            [.. row.Numbers("additional_roles")],
            masters.Get("chara_masters", row.Text("chara_code")).Number("group_kind"),
            // Nobody has raised him: clients know no level of his either.
            unit.SpecialLevel == 1
                ? 0
                : unit.SpecialLevel
        );
    }
}
