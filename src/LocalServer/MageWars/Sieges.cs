using LocalServer.Battles;
using LocalServer.Guardians;
using LocalServer.Players;
using LocalServer.Requests;
using LocalServer.Residents;

namespace LocalServer.MageWars;

/// <summary>The attacks of the player of a call: one at a time, and a rest after each.</summary>
public sealed class Sieges
{
    /// <summary>Points for a defender whose guardian has withstood an attack.</summary>
    public const int PointsOfDefence = 20;

    private const int LeastPoints = 150;
    private const int MostPoints = 250;

    /// <summary>The <see cref="GuardianStrength.Worth"/> of a guardian that brings the most.</summary>
    private const double GreatestWorth = 12_000;

    private static readonly TimeSpan Length = TimeSpan.FromHours(2);
    private static readonly TimeSpan Rest = TimeSpan.FromMinutes(30);

    /// <summary>A battle that began in time is fought to its end.</summary>
    private static readonly TimeSpan LastBattle = TimeSpan.FromMinutes(15);

    private readonly Call call;

    /// <param name="isEndingBattle">The request ends a battle of the attack, which none of the records tells any more.</param>
    public Sieges(Call call, bool isEndingBattle = false)
    {
        (this.call, Own) = (call, Warrior.Of(call));
        if (Running is { } siege && siege.ExpiresAt < call.Now && !isEndingBattle && !IsFighting(siege))
            End(siege, hasFallen: false, siege.ExpiresAt);
    }

    public Warrior Own { get; }

    public Siege? Running => Own.Siege;

    /// <summary>Goes on with the attack on somebody's guardian, or begins one.</summary>
    public Siege Against(Player owner)
    {
        if (Running is { } running)
            return running.OwnerId != owner.Id ? throw new Refusal("攻撃中のプレイヤーがいます")
                : running.ExpiresAt < call.Now ? throw new Refusal("時間切れです")
                : running;
        if (owner.Id == call.Player.Id)
            throw new Refusal("自分自身には攻撃できません");
        if (call.Player.Group == 0 || owner.Group == 0)
            throw new Refusal("勢力が、まだ決まっていません。");
        if (owner.Group == call.Player.Group)
            throw new Refusal("自分と同じ勢力のプレイヤーには攻撃できません");
        if (Own.NextAttackAt > call.Now)
            throw new Refusal("攻撃可能時間になっていません");
        var strength = GuardianStrength.Of(call, owner);
        return Own.Siege = new Siege
        {
            OwnerId = owner.Id,
            MaxHp = strength.Hp,
            Hp = strength.Hp,
            BeganAt = call.Now,
            ExpiresAt = call.Now + Length,
            Points = LeastPoints + (int)((MostPoints - LeastPoints) * Math.Min(1, strength.Worth / GreatestWorth)),
        };
    }

    /// <summary>A battle of the attack is over.</summary>
    /// <returns>The points that it has brought.</returns>
    public int Strike(StoredBattle battle, Outcome outcome)
    {
        // The player may have given the attack up since this battle began: then it does nothing any more.
        if (Running is not { } siege || siege.OwnerId != battle.RivalId || siege.BeganAt > battle.StartedAt)
            return 0;
        // Whatever the report says is left of it: the fighters have taken no more than they have dealt.
        siege.Hp = outcome.Won ? 0 : Math.Clamp(outcome.EnemyHp, (int)Math.Max(1, siege.Hp - outcome.Damage), siege.Hp);
        if (siege.Hp > 0)
            return 0;
        End(siege, hasFallen: true, call.CountsFor);
        return siege.Points;
    }

    public void Surrender()
    {
        if (Running is { } siege)
            End(siege, hasFallen: false, call.Now);
    }

    public object? View() =>
        Running is { } siege
            ? new
            {
                OwnerInfo = Profile.Public(call.Records.Find<Player>(siege.OwnerId)!),
                siege.MaxHp,
                RealHp = siege.Hp,
                ExpiredAt = siege.ExpiresAt,
                siege.BattledUnitIds,
            }
            : null;

    private bool IsFighting(Siege siege) =>
        call.Now < siege.ExpiresAt + LastBattle && StoredBattle.Of(call.Records, call.Player.Id) is { PartyKind: PartyKind.Guardian };

    private void End(Siege siege, bool hasFallen, DateTime at)
    {
        (Own.Siege, Own.NextAttackAt) = (null, at + Rest);
        var attacker = call.Player;
        Note(call, attacker.Id, siege.OwnerId, hasFallen, siege.Points, at);
        var owner = call.Records.Find<Player>(siege.OwnerId)!;
        // Residents read no list of attacks, and their points follow from what they have done.
        if (Neighbourhood.RowOf(call.Records, call.Masters, owner.Id) is not null)
        {
            ForceRanking.NoteDefence(call, owner, hasWon: !hasFallen, at);
            return;
        }
        call.Become(owner);
        Note(call, attacker.Id, siege.OwnerId, hasFallen, siege.Points, at);
        call.Become(attacker);
    }

    /// <summary>Gives the player of the call, who is one of the two, his part of an attack that is over.</summary>
    internal static void Note(Call call, int offenseId, int defenseId, bool hasFallen, int points, DateTime at)
    {
        var battle = new GuardianBattle
        {
            OffenseId = offenseId,
            DefenseId = defenseId,
            OffenseForce = ForceOf(offenseId),
            DefenseForce = ForceOf(defenseId),
            OffensePoint = hasFallen ? points : 0,
            DefensePoint = hasFallen ? 0 : PointsOfDefence,
            HasFallen = hasFallen,
            At = at,
        };
        GuardianBattle.Note(call, battle);
        var isOffense = battle.IsOffense;
        ForceRanking.Book(call, isOffense, hasFallen == isOffense, isOffense ? battle.OffensePoint : battle.DefensePoint, at);

        int ForceOf(int playerId) => call.Records.Find<Player>(playerId)!.Group;
    }
}
