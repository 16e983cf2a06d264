using LocalServer.Requests;
using LocalServer.Storage;

namespace LocalServer.Battles;

/// <summary>A battle that has begun and not ended. A player fights one at most.</summary>
public sealed class StoredBattle : Record
{
    /// <summary>So many battles that others fight on wait for a player at most: then the oldest of his own is given up.</summary>
    private const int MostPutAside = 5;

    /// <summary>What is fought: a quest, a step of a tower, a rival ...</summary>
    public required string Code { get; init; }

    public required PartyKind PartyKind { get; init; }

    /// <summary>The player's fighters who take part.</summary>
    public List<int> UnitIds { get; set; } = [];

    public string EventCode { get; init; } = "";

    public List<string> OptionCodes { get; init; } = [];

    /// <summary>The groups of enemies that come, one after the other; none in a duel.</summary>
    public List<string> EnemyGroups { get; set; } = [];

    public DateTime StartedAt { get; init; }

    /// <summary>The tags that the report must bear, for it to be about this battle.</summary>
    public string UnitTag { get; set; } = "";

    public string EnemyTag { get; set; } = "";

    /// <summary>The groups of the special skills of all who fight: the report can tell of no others. Older games have noted none.</summary>
    public List<string>? SpecialGroups { get; set; }

    /// <summary>The record of the battle in the hall; 0 when the client runs it.</summary>
    public int HallId { get; set; }

    /// <summary>Who began it; others fight along.</summary>
    public int OwnerId { get; set; }

    public int RivalId { get; set; }

    public int RivalRank { get; set; }

    /// <summary>The kind of item that was taken for it; none when it was free.</summary>
    public ItemKind Cost { get; set; }

    /// <summary>What victory takes. Until the battle is lost it lies in the bag and can't be spent.</summary>
    public string StakeCode { get; set; } = "";

    public int StakeNum { get; set; }

    /// <summary>The player has heard that it ended with his game.</summary>
    public bool IsLossTold { get; set; }

    /// <summary>He has begun another one since, and what others win in this one still waits for him.</summary>
    public bool IsPutAside { get; set; }

    public override string Key() => IsPutAside ? $"{KeyOf(PlayerId)} in {HallId}" : KeyOf(PlayerId);

    private static string KeyOf(int playerId) => $"of {playerId}";

    /// <summary>The one that the player fights, or has fallen out of; null when there is none.</summary>
    public static StoredBattle? Of(Records records, int playerId) => records.Find<StoredBattle>(KeyOf(playerId));

    /// <summary>How many of an item the player's battles may still take.</summary>
    public static int Staked(Records records, int playerId, string itemCode) =>
        records
            .Of<StoredBattle>(playerId)
            .Where(battle => battle.StakeCode == itemCode && records.Find<HallBattle>(battle.HallId) is { IsLost: false })
            .Sum(static battle => battle.StakeNum);

    /// <summary>Makes room for the player's next battle, where this one is not lost with that: others fight it on, or have won it.</summary>
    public bool PutAside(Call call)
    {
        var records = call.Records;
        if (records.Find<HallBattle>(HallId) is not { Entry: not null, IsLost: false } hall || !hall.IsAwaitedBy(this))
            return false;
        records.Remove(this);
        IsPutAside = true;
        records.Add(this);
        var (battleId, playerId) = (hall.BattleId, PlayerId);
        call.Afterwards(world => world.Hall.GoOn(battleId, playerId));
        ForgetLost(call, PlayerId);
        foreach (var old in records.Of<StoredBattle>(PlayerId).FindAll(static battle => battle.IsPutAside).SkipLast(MostPutAside))
            old.Forget(call);
        return true;
    }

    /// <summary>What was put aside and is lost has nothing for the player any more.</summary>
    public static void ForgetLost(Call call, int playerId)
    {
        foreach (var battle in call.Records.Of<StoredBattle>(playerId).FindAll(static battle => battle.IsPutAside))
            if (call.Records.Find<HallBattle>(battle.HallId) is not { IsLost: false })
                battle.Forget(call);
    }

    /// <summary>With the last player who awaits its end a battle leaves the hall as well, once nobody reads it any more.</summary>
    public void Forget(Call call)
    {
        call.Records.Remove(this);
        if (call.Records.Find<HallBattle>(HallId) is not { } hall || call.Records.All<StoredBattle>().Exists(hall.IsAwaitedBy))
            return;
        var (battleId, recordId) = (hall.BattleId, hall.Id);
        call.Afterwards(world => world.Hall.Forget(battleId, recordId));
    }

    /// <summary>The player comes back to it.</summary>
    public void TakeUp(Records records)
    {
        records.Remove(this);
        IsPutAside = false;
        records.Add(this);
    }
}
