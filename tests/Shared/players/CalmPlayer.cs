using System.Collections.Concurrent;
using System.Numerics;
using System.Text.RegularExpressions;
using Engine;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Unit.UnitList;

namespace Client.Tests.ways.players;

/// <summary>
/// Plays honestly: taps what is within reach, waits for the answer, fights his battles to their end, and comes back on another day. Meanwhile he
/// looks whether all is as it should be.
/// </summary>
public sealed partial class CalmPlayer : RoamingPlayer
{
    /// <param name="tell">Hears of each kind of breach once.</param>
    /// <inheritdoc cref="RoamingPlayer(int, string?)"/>
    public CalmPlayer(int seed, Action<Breach> tell, string? game = null)
        : base(seed, game)
    {
        this.tell = tell;
        habits = new(chance);
        books = new(Write);
        Log.Output = Hear;
        ListenToServer();
    }

    /// <summary>What he has asked of the server, in its order.</summary>
    public IReadOnlyList<string> Requests => requests;

    /// <summary>All that can be asked.</summary>
    public IEnumerable<string> Routes => server!.Routes.Names;

    /// <param name="deeds">How much he does: about five a second.</param>
    public void Play(int deeds)
    {
        if (FindHome() && Company.Find(server!.World, App.core.playerVO.id, seed))
            // He hears of it when he logs in.
            CloseGame();
        while (true)
        {
            if (!FindHome())
            {
                Write("He finds no way home", Situation);
                return;
            }
            LookAround();
            if (done >= deeds)
                return;
            PassTime();
            pressed.Clear();
            tapped.Clear();
            habits.Errand = chance.Next(2) == 0 ? FindErrand() : null;
            if (habits.Errand is { } errand)
                RunErrand(errand);
            else
                LookAbout();
            habits.Errand = null;
            if (chance.Next(12) == 0)
                CloseGame();
        }
    }

    /// <summary>Deeds after which he must have come home, battles and lessons included.</summary>
    private const int longestWayHome = 600;

    /// <summary>Deeds after which he gives it up for now.</summary>
    private const int longestErrand = 60;

    private readonly Habits habits;
    private readonly Books books;
    private readonly Action<Breach> tell;
    private readonly HashSet<string> breaches = [];
    private readonly List<string> requests = [];
    private readonly List<Errand> tried = [];

    /// <summary>What the server has written into its log, on threads of its own.</summary>
    private readonly ConcurrentQueue<(string Line, Possessions? Own)> lines = [];
    private int done;

    protected override void Pass(double seconds)
    {
        base.Pass(seconds);
        books.Look(stage);
    }

    /// <summary>Back, step by step, until he stands at home and nothing more comes.</summary>
    private bool FindHome()
    {
        for (int i = 0; i < longestWayHome; i++)
        {
            if (IsHome && !SceneLoader.Instance.IsSwitching)
            {
                Pass(3);
                if (IsHome)
                    return true;
            }
            if (IsLed || chance.Next(3) == 0)
                Act();
            else
                GoBack();
        }
        return false;
    }

    /// <summary>One that he has not done today, and can do now. What he has come for in vain waits until he has tried the others.</summary>
    private Errand? FindErrand()
    {
        var errand = Errands
            .All.Where(errand => !requests.Contains(errand.Request) && errand.IsPossible)
            .OrderBy(_ => chance.Next())
            .MinBy(errand => tried.Count(errand.Equals));
        if (errand is not null)
            tried.Add(errand);
        return errand;
    }

    private void RunErrand(Errand errand)
    {
        Note($"({errand.Request})");
        for (int visit = longestErrand; visit > 0 && !requests.Contains(errand.Request); visit--)
        {
            // A new day or a step too far back leads home in the middle of it.
            if (IsHome && errand.IsPossible)
            {
                Go((errand.Place, errand.Code));
                Rest();
                // He looks along the shelf for whom he has come.
                if (errand.Fighter is { } fighter && stage.Root.GetBelow<MainUnitListWindow>() is var shelf && shelf != null)
                {
                    shelf.OnClickUnitListItem(fighter);
                    // The pictures of what he needs for it are still on their way.
                    Rest();
                }
            }
            Act();
        }
    }

    private void LookAbout()
    {
        string goal = GoSomewhere();
        int known = requests.Distinct().Count();
        for (int visit = chance.Next(8, 60); visit > 0; visit--)
            Act();
        habits.Learn(goal, 1 + requests.Distinct().Count() - known);
    }

    /// <summary>Where he may go, and mostly where he has seldom been or has found much to do.</summary>
    private string GoSomewhere()
    {
        List<(Place Place, string Code)> goals =
        [
            .. Goals,
            (Place.Guild, "hunt"),
            .. growth.Select(static lesson => (Place.Units, $"{lesson}")),
            .. MasterVO
                .Instance.quest_masters.Where(static quest => quest.ableToEnter && !IsContest(quest))
                .OrderBy(_ => chance.Next())
                .Select(static quest => (Place.Quest, quest.code)),
        ];
        goals.RemoveAll(static goal => !Ways.IsOpen(goal.Place, goal.Code));
        // One quest is much like another.
        var alike = goals.ToLookup(static goal => goal.Place == Place.Quest ? "(a quest)" : $"{goal}");
        string name = habits.Choose([.. alike.Select(static group => group.Key)]);
        Go(alike[name].First());
        Rest();
        return name;
    }

    /// <summary>Nothing leads to them but their own pages.</summary>
    private static bool IsContest(QuestMasterVO quest) =>
        quest.kind is (int)QuestMasterVO.KIND.DAMAGERACE or (int)QuestMasterVO.KIND.SCORE_ATTACK;

    private static readonly TutorialDatas.KIND[] growth =
    [
        TutorialDatas.KIND.UNIT_POWER_UP,
        TutorialDatas.KIND.UNIT_ENHANCEMENT,
        TutorialDatas.KIND.UNIT_GIFT,
    ];

    /// <summary>Now and then he comes back later: before the day ends, on the next one, after a week, or when an event is just over.</summary>
    private void PassTime()
    {
        var now = time.GetLocalNow().DateTime;
        var (name, until) = chance.Next(20) switch
        {
            0 => ("03:59", now.AddHours(-4).Date.AddDays(1).AddHours(4).AddMinutes(-1)),
            1 => ("tomorrow", now.AddDays(1)),
            2 => ("next week", now.AddDays(7)),
            3 when NextEnd is { } end => ("an event's end", end.AddMinutes(1)),
            _ => ("", now),
        };
        if (name.Length == 0)
            return;
        Note($"({name})");
        time.Advance((until - now).TotalSeconds);
        Pass(1);
    }

    private static DateTime? NextEnd =>
        MasterVO
            .Instance.event_masters.Where(static row => row.isOpen && row.endAt < DateTime.MaxValue)
            .Select(static row => (DateTime?)row.endAt)
            .Min();

    /// <summary>In the middle of whatever he does, and comes back. The server goes and comes with the game.</summary>
    private void CloseGame()
    {
        Note("(closed)");
        books.Forget();
        stage.Quit();
        server!.DisposeAsync().AsTask().Wait();
        server = StartServer();
        ListenToServer();
        stage = StartGame();
    }

    private void ListenToServer()
    {
        var world = server!.World;
        world.Log.Written += line => lines.Enqueue((line, Answered().IsMatch(line) ? Possessions.Of(world) : null));
    }
}
