using LocalServer.Battles;
using LocalServer.Items;
using LocalServer.Rankings;
using LocalServer.Requests;
using LocalServer.Storage;

namespace LocalServer;

/// <summary>
/// One subject of the game, and what it adds to the things that all subjects share. Every class that derives from this one is found by
/// itself: a new subject is a new folder, and no list names it.
/// </summary>
public abstract class Subject
{
    /// <summary>All there are.</summary>
    public static IReadOnlyList<Subject> All { get; } =
    [
        .. typeof(Subject)
            .Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(Subject)) && !type.IsAbstract)
            .OrderBy(type => type.FullName, StringComparer.Ordinal)
            .Select(type => (Subject)Activator.CreateInstance(type)!),
    ];

    /// <summary>Adds the requests that the subject answers.</summary>
    public virtual void Add(Routes routes) { }

    /// <summary>Adds the kinds of things that the subject keeps as records of its own; all others lie in the bag.</summary>
    public virtual void Add(Holdings holdings) { }

    /// <summary>One record with what every subject has to tell.</summary>
    /// <param name="first">What stands in it before.</param>
    public static Fields Gather(object first, Func<Subject, object?> tell) => Json.Join([first, .. All.Select(tell).OfType<object>()]);

    /// <summary>Whether no subject has anything against it that a client listens to the channel.</summary>
    /// <inheritdoc cref="MayListen"/>
    public static bool MayHear(Call call, string channel, IReadOnlySet<string> others) =>
        All.All(subject => subject.MayListen(call, channel, others));

    /// <summary>Tells all subjects whom the player has beaten.</summary>
    /// <inheritdoc cref="AfterVictory"/>
    public static void Beat(Call call, IReadOnlyList<string> enemyGroups, int times = 1)
    {
        foreach (var subject in All)
            subject.AfterVictory(call, enemyGroups, times);
    }

    /// <summary>What can be fought here, if the kind of the parties and the code mean something of this subject.</summary>
    public virtual Encounter? EncounterOf(Call call, PartyKind partyKind, string code) => null;

    /// <summary>A ranking of this subject, if the kind means one.</summary>
    /// <param name="category">Which part of it; empty for all.</param>
    public virtual Ranking? RankingOf(Call call, RankingKind kind, string code, string category) => null;

    /// <summary>Hears of every battle that a player has finished, once he has what it brought, and may add to the reply.</summary>
    public virtual void AfterBattle(Call call, StoredBattle battle, Outcome outcome, Fields reply) { }

    /// <summary>Hears of every enemy that a player has beaten, also in battles that he has read over.</summary>
    /// <param name="enemyGroups">The groups of enemies, as they came.</param>
    /// <param name="times">How often he has beaten all of them.</param>
    public virtual void AfterVictory(Call call, IReadOnlyList<string> enemyGroups, int times) { }

    /// <summary>Gives a player who logs in what became due while he was away, before anything is told of him.</summary>
    public virtual void Arrive(Call call) { }

    /// <summary>What the reply to a login tells of it, beside the player; its fields join those of the others.</summary>
    public virtual object? AtLogin(Call call) => null;

    /// <summary>Fields that the subject adds to the record with which the player himself is described.</summary>
    public virtual object? OfPlayer(Call call) => null;

    /// <summary>Numbers on the red marks of home: how much of the subject waits for the player.</summary>
    public virtual object? Badges(Call call) => null;

    /// <summary>Messages sent at once to a client that begins to listen to the channel.</summary>
    public virtual IEnumerable<object> Greeting(Call call, string channel) => [];

    /// <summary>Small pictures at home that lead to what is offered here for a time.</summary>
    public virtual IEnumerable<object> HomeIcons(Call call) => [];

    /// <summary>Whether a client may listen to a channel whose name can be guessed. One that belongs to no subject is open to all.</summary>
    /// <param name="others">What the client listens to already: whoever knows the secret name of a player's channel is that player.</param>
    public virtual bool MayListen(Call call, string channel, IReadOnlySet<string> others) => true;

    /// <summary>What the residents do about it, once a minute while the server runs. What they did meanwhile follows from the clock.</summary>
    public virtual void Live(Call call) { }
}
