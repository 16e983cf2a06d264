/*
 * Starts and scores the battles of the special score attack, in which each limit of fighter cost
 * has a board of its own. Begin takes the limit from the party kind, holds fighters and options to
 * it, spends the entry item and builds the battle from raised copies. Count later ranks the run
 * under the same limit, then renews the total and the shared contribution.
 */
using LocalServer.Battles;
using LocalServer.Masters;
using LocalServer.Parties;
using LocalServer.Quests;
using LocalServer.Rankings;
using LocalServer.Requests;
using LocalServer.Storage;
using LocalServer.Units;

namespace LocalServer.ScoreAttacks;

/// <summary>A battle of the contest of few words: with raised copies, none of whom costs more than the limit.</summary>
public sealed class SpecialEncounter : BattleForPoints
{
    public override StartedBattle Begin(Call call, Order order, StoredBattle battle)
    {
        var (row, _) = Rows(call, order.Code);
        var term = SpecialTerm.Open(call);
        if (row.Text("score_attack_term_code") != term.Row.Text("code"))
            throw Refusal.EventIsOver();
        var quest = call.Masters.Get("quest_masters", row.Text("quest_code"));
        new Journey(call).Admit(quest);
        var limit = SpecialScoreAttack.LimitOf(order.PartyKind);
        var raised = new RaisedFighters(call, term.Row);
        var units = raised.Choose(order.UnitCodes);
        // Empty places are null in units; the checks use only the filled ones, while ForBattle
        // gets the full list with its places.
        var present = units.OfType<Unit>().ToList();
        if (present.Count == 0)
            throw new Refusal("パーティが編成されていません。パーティ編成をしてください");
        if (present.Exists(unit => call.Masters.Get("unit_masters", unit.UnitCode).Number("cost") > limit))
            throw new Refusal("制限コストを超えている闘士が存在するため適用できません");
        var options = new ScoreOptions(call, term.Row, order.OptionCodes);
        // The limit is stated twice, by party kind and by options, and both must agree: a kind 20
        // above the base needs options whose limit is 20.
        if (options.CostLimit != limit)
            throw Refusal.Unreadable("option_codes");
        options.Check([present]);
        Spend(call, battle, quest.Text("required_item_code"), quest.Number("required_item_num"));

        var stored = StoredOf(call, order.PartyKind);
        var party = raised.ForBattle(units, stored?.LeaderIndex ?? 0, stored?.SelectedPassiveAbilityCode ?? "");
        var started = new BattleStart(call.Masters).OfQuest(quest.Text("code"), Expedition.Of(call.Player, [party]), battle.Id, call.Now);
        options.Strengthen(started);
        return started;
    }

    protected override object Count(Call call, StoredBattle battle, Row row, Run run, Fields reply)
    {
        // Shown outlasts the term until its event closes, so a late finish still counts; a battle
        // begun before this round scores nothing.
        if (SpecialTerm.Shown(call) is not { } term || battle.StartedAt < term.Beginning)
            return new { TotalScore = 0, UpdatedPoint = false };
        var raised = new RaisedFighters(call, term.Row);
        var party = RankedParty.AsFought(call, battle, fighter => raised.All.Find(unit => unit.UnitCode == (string?)fighter["code"]));
        Rank(call, term.Board(SpecialScoreAttack.LimitOf(battle.PartyKind)), run, party);
        // Rank comes first because this sums the best of each limit, and Earn then reads the
        // raised total.
        var total = term.Limits.Sum(option => term.BestUnder(option.Number("kind_num")));
        Standing.Raise(call, term.Board(SpecialTerm.Total), total);
        term.Contribute(run.Score);
        reply["sp_score_attack_rewards"] = term.Earn(ownOnly: true);
        // Every victory counts for what all reach together, as its page says.
        return new { TotalScore = total, UpdatedPoint = true };
    }

    private static StoredParty? StoredOf(Call call, PartyKind partyKind) =>
        call.Records.Of<StoredParty>(call.Player.Id).Find(party => party.Kind == partyKind);
}
