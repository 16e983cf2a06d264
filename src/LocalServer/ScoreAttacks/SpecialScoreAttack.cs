using LocalServer.Battles;
using LocalServer.Masters;
using LocalServer.Parties;
using LocalServer.Requests;
using LocalServer.Units;
using Newtonsoft.Json.Linq;

namespace LocalServer.ScoreAttacks;

/// <summary>
/// The score attack in which everybody stands on the same steps and some fighters are lent. What its limit holds to is each fighter's cost,
/// and for each limit the player keeps a party and the options that he has taken with it.
/// </summary>
public sealed class SpecialScoreAttack : Subject
{
    /// <summary>With the limit it makes the kind of the party.</summary>
    private const int FirstPartyKind = 1000;
    private const int Special = 2;
    private const int MostCost = 101;

    public override void Add(Routes routes) => routes.Post("parties/set_sp_score_attack_party", SetParty);

    public override object OfPlayer(Call call) =>
        new { ScoreAttackMember = (object?)ScoreEncounter.Current(call) ?? new { }, CurrentSpScoreAttackMembers = Members(call) };

    public override Encounter? EncounterOf(Call call, int partyKind, string code) =>
        partyKind is 10 or (>= 1000 and < 1100) ? new ScoreEncounter() : null;

    /// <summary>The player under each limit for which he has a party.</summary>
    public static IEnumerable<object> Members(Call call) =>
        Term(call) is not { } term
            ? []
            : call
                .Records.Of<StoredParty>(call.Player.Id)
                .Where(party => party.UnitCodes.Count > 0)
                .Select(party => new
                {
                    PlayerId = call.Player.Id,
                    Cost = party.Kind - FirstPartyKind,
                    party.OptionCodes,
                    ScoreAttackCode = term.Text("score_attack_code"),
                });

    /// <summary>Those whom the limit lets take part.</summary>
    /// <param name="optionCode">The option that sets the limit.</param>
    public static List<Unit> Allowed(Call call, string optionCode)
    {
        var limit = Limits(call).FirstOrDefault(option => option.Text("code") == optionCode) ?? throw Refusal.Unreadable("option_code");
        return Everybody(call).FindAll(unit => Cost(call, unit) <= limit.Number("kind_num"));
    }

    /// <summary>The fighters whose codes came with the request, by their places; none in an empty one.</summary>
    public static List<Unit?> Chosen(Call call)
    {
        var codes = call.Values.Texts("unit_codes");
        var everybody = Everybody(call);
        var units = codes.ConvertAll(code =>
            code.Length == 0
                ? null
                : everybody.Find(unit => unit.UnitCode == code) ?? throw new Refusal("このパーティには、いない闘士がいます。")
        );
        var present = units.OfType<Unit>().ToList();
        if (units.Count > Layout.Places || present.Distinct().Count() != present.Count)
            throw Refusal.Unreadable("unit_codes");
        return units;
    }

    private static object? SetParty(Call call)
    {
        var kind = call.Values.Number("kind");
        if (!Limits(call).Any(option => option.Number("kind_num") == kind - FirstPartyKind))
            throw Refusal.Unreadable("kind");
        var units = Chosen(call);
        if (units.OfType<Unit>().Any(unit => Cost(call, unit) > kind - FirstPartyKind))
            throw new Refusal("制限コストを超えている闘士が存在するため適用できません");
        var options = call.Values.Texts("option_codes");
        _ = new ScoreOptions(call, Open(call), options);

        var leading = new Parameters(call.Values.Object("leader_info") ?? throw Refusal.Unreadable("leader_info"));
        var leader = leading.Number("leader_index");
        var passive = leading.OptionalText("selected_passive_ability_code") ?? "";
        if (leader < -1 || leader >= units.Count)
            throw Refusal.Unreadable("leader_index");
        if (
            passive.Length > 0
            && !(leader >= 0 && units[leader] is { } head && Fighters.LeaderPassives(head, call.Masters).Contains(passive))
        )
            throw new Refusal("リーダーの力が合いません。");

        var party = Layout.Save(call.Records, call.Player.Id, kind, 0, [], leader, passive);
        party.UnitCodes = units.ConvertAll(unit => unit?.UnitCode ?? "");
        party.OptionCodes = options;
        return null;
    }

    /// <summary>The player's own fighters and those whom he can borrow, raised to the level of all. The borrowed have numbers below 0.</summary>
    private static List<Unit> Everybody(Call call)
    {
        var floor = call.Masters.Get("raising_status_masters", Open(call).Text("raising_status_code"));
        var own = call.Records.Of<Unit>(call.Player.Id).ToDictionary(unit => unit.UnitCode);
        var lent = call.Masters.All("unit_masters").Where(row => row.Flag("is_rental")).Select(row => row.Text("code")).Except(own.Keys);
        return [.. own.Values.Select(unit => Raise(unit.UnitCode, unit.Id, unit)), .. lent.Select((code, i) => Raise(code, -1 - i, null))];

        Unit Raise(string code, int id, Unit? unit)
        {
            var raised = Fighters.New(
                call.Masters,
                code,
                call.Now,
                call.Player.Id,
                Math.Max(unit?.JobLevel ?? 0, floor.Number("level")),
                Math.Max(unit?.Grade ?? 0, floor.Number("grade")),
                Math.Max(unit is null ? 0 : Growth.SoulRank(unit, call.Masters), floor.Number("enhancement_level"))
            );
            raised.Id = id;
            return raised;
        }
    }

    private static int Cost(Call call, Unit unit) => call.Masters.Get("unit_masters", unit.UnitCode).Number("cost");

    private static IEnumerable<JObject> Limits(Call call)
    {
        var group = Open(call).Text("option_group_code");
        return call
            .Masters.All("score_option_masters")
            .Where(option => option.Number("kind") == MostCost && option.Text("option_group_code") == group);
    }

    private static JObject Open(Call call) => Term(call) ?? throw new Refusal("イベント期間が終了しました");

    private static JObject? Term(Call call) =>
        call
            .Masters.All("score_attack_term_masters")
            .FirstOrDefault(term =>
                term.IsOpen(call.Now) && call.Masters.Get("score_attack_masters", term.Text("score_attack_code")).Number("kind") == Special
            );
}
