using LocalServer.Items;
using LocalServer.Masters;
using LocalServer.Players;
using LocalServer.Presents;
using LocalServer.Requests;
using LocalServer.Residents;

namespace LocalServer.Guilds;

/// <summary>
/// The hunt of one alliance: its members supply it and strike at the beast, whoever is up at the time. Whatever somebody adds is taken from what
/// is missing when it arrives, so that several can do so at once.
/// </summary>
public sealed class Hunting
{
    /// <summary>How long the usual alliance takes for each half when no player helps.</summary>
    private const double DaysOfSupply = 1.1;
    private const double DaysOfHunting = 1.7;

    /// <summary>Fewer residents each do as much as if they were so many: their alliance takes longer.</summary>
    private const int FewestHands = 3;

    /// <summary>In place of a player's number, for what happens by itself.</summary>
    private const int Nobody = 0;

    /// <summary>How much a resident brings at least, and with how many blows they would fell the beast.</summary>
    private const int FewestThings = 3;
    private const int Blows = 50;

    private static readonly TimeSpan Rest = TimeSpan.FromDays(1);
    private static readonly TimeSpan Step = TimeSpan.FromHours(1);

    private readonly Call call;
    private readonly int guildId;

    /// <summary>The others hear of it at once; off while somebody reads all of it anyway.</summary>
    private readonly bool isTold;

    private Hunting(Call call, int guildId, bool isTold)
    {
        (this.call, this.guildId, this.isTold) = (call, guildId, isTold);
        Hunt = call.Records.Find<Hunt>(Hunt.KeyOf(guildId)) ?? Begin([]);
        CatchUp();
    }

    public Hunt Hunt { get; private set; }

    public Row Row => call.Masters.Get("hunting_masters", Hunt.Code);

    /// <summary>When the next one begins; null while one runs.</summary>
    public DateTime? NextAt => Hunt.Status == HuntStatus.Hunted ? Hunt.Since + Rest : null;

    public Row Boss => BossOf(call.Masters, Row);

    /// <summary>Who has fought since this morning.</summary>
    public IEnumerable<HuntFighter> Resting => Hunt.Fighters.Where(IsResting);

    private int Required => Row.Number("required_item_num");

    private string ItemName => Inventory.Row(call.Masters, Row.Text("required_item_code")).Text("name");

    /// <summary>The hunt of the player's alliance as it stands now.</summary>
    public static Hunting Of(Call call, bool isTold = true) =>
        GuildBook.Of(call.Records, call.Player.Id) is { } place
            ? new Hunting(call, place.GuildId, isTold)
            : throw new Refusal("同盟に所属していません。");

    /// <summary>What the residents do while somebody looks on.</summary>
    public static void Follow(Call call, int guildId) => _ = new Hunting(call, guildId, isTold: true);

    public static Row BossOf(MasterRows masters, Row row) =>
        masters.Get(
            "enemy_unit_masters",
            masters.Get("enemy_group_masters", row.Text("enemy_group_code")).Texts("enemy_unit_codes").First()
        );

    /// <summary>The row whose beast is about at the time.</summary>
    public static Row RowAt(MasterRows masters, DateTime now) =>
        masters.All("hunting_masters").FirstOrDefault(row => row.IsOpen(now)) ?? masters.All("hunting_masters")[0];

    /// <summary>The alliance is no more. What has called no beast yet goes back to those who brought it.</summary>
    public static void End(Call call, Hunt hunt)
    {
        if (hunt.Status == HuntStatus.Supplying)
            foreach (var (giver, amount) in hunt.Brought)
            {
                var item = call.Masters.Get("hunting_masters", hunt.Code).Text("required_item_code");
                PresentBox.Put(call.Records, giver, "解散した同盟の討伐", item, amount, call.Now);
                PresentBox.TellCount(call, call.Records.Find<Player>(giver)!);
            }
        call.Records.Remove(hunt);
    }

    /// <summary>The player of the call gives what he has collected: no more than is missing.</summary>
    /// <returns>How much was taken.</returns>
    public int Supply(int amount)
    {
        if (Hunt.Status != HuntStatus.Supplying)
            throw new Refusal("必要な数は、もうそろいました。");
        amount = Math.Min(amount, Required - Hunt.Supplied);
        Inventory.Take(call, Row.Text("required_item_code"), amount);
        Hunt.Brought[call.Player.Id] = Hunt.Brought.GetValueOrDefault(call.Player.Id) + amount;
        Add(call.Player, amount, call.Now);
        return amount;
    }

    /// <summary>The player's fighters have their turn, also when he breaks the battle off, and rest until the next morning.</summary>
    public void SendOut(IEnumerable<int> unitIds)
    {
        Hunt.Fighters.RemoveAll(fighter => !IsResting(fighter));
        Hunt.Fighters.AddRange(unitIds.Select(id => new HuntFighter(id, call.Player.Id, call.Now)));
    }

    /// <summary>A battle of the player's is over.</summary>
    /// <param name="huntId">The hunt that he set out for: the next one is none of his business.</param>
    public void Strike(int huntId, int damage, int barrierDamage)
    {
        if (Hunt.Id == huntId && Hunt.Status == HuntStatus.Hunting)
            Wound(call.Player, Math.Max(0, damage), Math.Max(0, barrierDamage), call.Now);
    }

    private bool IsResting(HuntFighter fighter) => fighter.FoughtAt >= call.Masters.LastReset(call.Now);

    private Hunt Begin(List<HuntMessage> messages)
    {
        var row = RowAt(call.Masters, call.Now);
        var boss = BossOf(call.Masters, row);
        return call.Records.Add(
            new Hunt
            {
                GuildId = guildId,
                Code = row.Text("code"),
                BegunAt = call.Now,
                Since = call.Now,
                CountedUntil = call.Now,
                Hp = boss.Number("max_hp"),
                BarrierHp = boss.Number("attribute_barrier_hp"),
                Messages = messages,
            }
        );
    }

    /// <summary>Hour by hour, since each phase begins when the one before has ended.</summary>
    private void CatchUp()
    {
        if (Hunt.Status != HuntStatus.Hunted)
        {
            var residents = GuildBook
                .MembersOf(call.Records, guildId)
                .Where(member => Neighbourhood.RowOf(call.Records, call.Masters, member.PlayerId) is not null)
                .ToList();
            while (residents.Count > 0 && Hunt.CountedUntil < call.Now && Hunt.Status != HuntStatus.Hunted)
            {
                var until = Hunt.CountedUntil + Step < call.Now ? Hunt.CountedUntil + Step : call.Now;
                Hunt.CountedUntil = until;
                foreach (var resident in residents)
                    Help(resident, residents.Count, until);
            }
            Hunt.CountedUntil = call.Now;
        }
        if (NextAt is not { } next || next > call.Now)
            return;
        call.Records.Remove(Hunt);
        Hunt = Begin(Hunt.Messages);
        TellStatus(Nobody);
    }

    /// <summary>What a resident has done by then, beyond what is counted.</summary>
    private void Help(Membership member, int residents, DateTime until)
    {
        if (Hunt.Status == HuntStatus.Hunted)
            return;
        var hands = Math.Max(FewestHands, residents);
        var isSupply = Hunt.Status == HuntStatus.Supplying;
        var perDay = isSupply ? Required / (DaysOfSupply * hands) : Strength / (DaysOfHunting * hands);
        var residentId = member.PlayerId;
        // What was done before he joined was done without him.
        var from = member.JoinedAt > Hunt.Since ? member.JoinedAt : Hunt.Since;
        var done = Pastime.Done(residentId, Neighbourhood.RowOf(call.Records, call.Masters, residentId)!, from, until, perDay);
        // He adds whole portions only: so many things, or one blow.
        done -= done % (isSupply ? FewestThings : Strength / Blows);
        var more = done - Hunt.Counted.GetValueOrDefault(residentId);
        if (more <= 0)
            return;
        Hunt.Counted[residentId] = done;
        var resident = call.Records.Find<Player>(residentId)!;
        if (isSupply)
            Add(resident, Math.Min(more, Required - Hunt.Supplied), until);
        else
            Wound(resident, more - Math.Min(more, Hunt.BarrierHp), Math.Min(more, Hunt.BarrierHp), until);
    }

    private int Strength => Boss.Number("max_hp") + Boss.Number("attribute_barrier_hp");

    private void Add(Player giver, int amount, DateTime at)
    {
        Hunt.Helpers.Add(giver.Id);
        Hunt.Supplied += amount;
        Note($"{giver.Name}が\n{ItemName}を{amount}枚入れました", at);
        Tell(
            new
            {
                CommandType = "update_hunging_item",
                OperatorId = giver.Id,
                ItemNum = Hunt.Supplied,
            }
        );
        if (Hunt.Supplied < Required)
            return;
        Note($"{ItemName}が\n{Required}枚そろいました", at);
        Note($"{Boss.Text("name")}が現れました", at);
        Turn(HuntStatus.Hunting, giver, at);
    }

    private void Wound(Player striker, int damage, int barrierDamage, DateTime at)
    {
        if (damage + barrierDamage > 0)
            Hunt.Helpers.Add(striker.Id);
        Hunt.Hp = Math.Max(0, Hunt.Hp - damage);
        Hunt.BarrierHp = Math.Max(0, Hunt.BarrierHp - barrierDamage);
        Note(
            damage + barrierDamage > 0
                ? $"{striker.Name}が\n{damage + barrierDamage:#,0}ダメージを与えました"
                : $"{striker.Name}は\n途中で眠りました",
            at
        );
        Tell(
            new
            {
                CommandType = "update_hunting_enemy",
                OperatorId = striker.Id,
                EnemyHp = Hunt.Hp,
                EnemyBarrierHp = Hunt.BarrierHp,
            }
        );
        if (Hunt.Hp > 0)
            return;
        Note($"{Boss.Text("name")}を討伐しました", at);
        Turn(HuntStatus.Hunted, striker, at);
        Share(at);
    }

    private void Turn(HuntStatus status, Player by, DateTime at)
    {
        (Hunt.Status, Hunt.Since) = (status, at);
        Hunt.Counted.Clear();
        TellStatus(by.Id);
    }

    /// <summary>Each member who has had a part in it gets all of it. The residents have no use for it.</summary>
    private void Share(DateTime fell)
    {
        foreach (var member in GuildBook.MembersOf(call.Records, guildId).Where(member => HasPart(member, fell)))
        {
            var player = call.Records.Find<Player>(member.PlayerId)!;
            player.SharedHuntAt = fell;
            PresentBox.Put(call.Records, player.Id, $"同盟の討伐「{Boss.Text("name")}」", Row.Parts("reward_item_masters"), call.Now);
            PresentBox.TellCount(call, player);
        }
    }

    /// <summary>
    /// Whoever joins in the middle has to help, and nobody hunts with two alliances at a time: he could go from one to the next, wherever the beast
    /// is about to fall. Nor does a new alliance spare him the day of rest.
    /// </summary>
    private bool HasPart(Membership member, DateTime fell) =>
        (member.JoinedAt <= Hunt.BegunAt || Hunt.Helpers.Contains(member.PlayerId))
        && Neighbourhood.RowOf(call.Records, call.Masters, member.PlayerId) is null
        && !(call.Records.Find<Player>(member.PlayerId)!.SharedHuntAt is { } last && (last > Hunt.BegunAt || last + Rest > fell));

    private void Note(string content, DateTime at)
    {
        Hunt.Note(content, at);
        Tell(
            new
            {
                CommandType = "new_hunting_message",
                Content = content,
                PublishedAt = at,
            }
        );
    }

    private void TellStatus(int operatorId) => Tell(new { CommandType = "update_hunging_status", OperatorId = operatorId });

    private void Tell(object news)
    {
        if (isTold)
            call.Tell(GuildBook.Channel(guildId), news);
    }
}
