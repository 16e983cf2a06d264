using System.Numerics;
using System.Text.RegularExpressions;
using Engine;
using Orvane.Battle;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.UI;
using Scenes.Raid;
using Scenes.Shared;

namespace Client.Tests.ways.players;

/// <summary>
/// Goes to one place and tries each control there and on the pages behind it, with single, double or triple clicks: <see cref="ClickTrial"/> compares
/// what comes of them.
/// </summary>
/// <param name="clicks">How often he clicks where he means it once.</param>
/// <param name="once">Controls that he clicks once all the same: what a further click does there is known.</param>
/// <param name="tried">How often he has tried each control on former visits.</param>
/// <inheritdoc cref="RoamingPlayer(int, string?)"/>
public sealed partial class DoubleClicker(
    int seed,
    int clicks,
    IReadOnlySet<string> once,
    IReadOnlyDictionary<string, int> tried,
    string? game
) : RoamingPlayer(seed, game)
{
    /// <param name="Control">What he clicked, and where it was.</param>
    /// <param name="Outcome">What he saw and owned afterwards.</param>
    public sealed record Deed(string Control, IReadOnlyList<string> Outcome);

    public IReadOnlyDictionary<string, int> Tried => tries;

    /// <param name="goal">The number of a place among those to which home has a way.</param>
    /// <param name="deeds">How much he does, from the title on.</param>
    public List<Deed> Visit(int goal, int deeds)
    {
        var done = new List<Deed>();
        while (done.Count < deeds)
        {
            // One draw more or less, and somebody says something else for the rest of the visit.
            App.Chance = new Random(seed + done.Count);
            string control = Act(goal);
            AwaitAnswer();
            // Windows have opened, and whoever clicks on is heard again.
            Pass(1.5);
            done.Add(new(control, Look()));
        }
        return done;
    }

    protected override void Frame(double seconds = 1.0 / 60)
    {
        base.Frame(seconds);
        // What the residents do of their own accord they do by his clock, and not when the machine finds the time.
        server!.World.Life.Live().GetAwaiter().GetResult();
    }

    private readonly Dictionary<string, int> tries = new(tried);
    private int timesAtHome;
    private Vector2 lastLight;

    private static bool IsFighting =>
        App.core.currentBattle is { isBattleFinished: false }
        && SceneLoader.Instance.currentSceneName == SceneName.SoloBattle
        && !DialogManager.IsAnyInSight;

    /// <returns>What he has done.</returns>
    private string Act(int goal)
    {
        if (IsAtTitle && PlaceOf("StartButton") is { } start)
            return Click("StartButton", start);
        if (Light is { } light)
            return Follow(light);
        if (TutorialPlayer.instance.playing)
            return Click("(lesson)", Vector2.Zero);
        if (
            StoryManager.Instance.IsStoryPlaying
            && !DialogManager.IsAnyInSight
            && (PlaceOf("YesButton") ?? PlaceOf("SkipButton")) is { } skip
        )
            return Click("(story)", skip);
        // Home has controls of its own.
        if (!IsHome || timesAtHome++ % 2 == 1)
            return TrySomething();
        var goals = Goals;
        Go(goals[goal % goals.Count]);
        return $"→{goals[goal % goals.Count]}";
    }

    /// <summary>Some lessons ask for more than a tap.</summary>
    private string Follow(Vector2 light)
    {
        bool isNew = lastLight != light;
        lastLight = isNew ? light : default;
        if (isNew)
            return Click("(hand)", light);
        Carry(light, PlaceOf("bg") ?? Vector2.Zero);
        return "(carries)";
    }

    /// <summary>What he has tried least. When he knows everything here, he goes back; a battle he watches to its end.</summary>
    private string TrySomething()
    {
        string view = View;
        List<Node> things = [.. Controls, .. stage.Root.GetAllBelow<Draggable>().Select(static figure => figure.Node), .. Furniture];
        var controls = things.ConvertAll(thing => (Name: FullName(view, thing), Place: MiddleOf(thing)));
        controls.Add(($"{view}/(beside)", beside));
        // What comes or goes among them changes nothing for the others.
        var (name, place) = controls.MinBy(control => (TriesOf(control.Name), DiceOf(control.Name)));
        if (TriesOf(name) > 0 && IsFighting)
            return Watch();
        string back = $"{view}/(back)";
        bool goesBack = TriesOf(name) > 0 && TriesOf(back) < TriesOf(name);
        string chosen = goesBack ? back : name;
        tries[chosen] = TriesOf(chosen) + 1;
        if (!goesBack)
            return Click(name, place);
        stage.PressBack();
        return back;
    }

    private string Watch()
    {
        BattleAuto.Instance.is_auto = BattleSpeed.Instance.is_speedx2 = true;
        for (int i = 0; i < 40 && IsFighting && Light is null && !StoryManager.Instance.IsStoryPlaying; i++)
            Pass(5);
        return "(watches)";
    }

    private int TriesOf(string name) => tries.GetValueOrDefault(name);

    private uint DiceOf(string name) => name.Aggregate((uint)seed, static (sum, letter) => 31 * sum + letter) * 2654435761;

    /// <summary>As people do it, with a hand that is never quite still. Single clicks take the same time.</summary>
    private string Click(string control, Vector2 place)
    {
        int times = CountsEach(stage.HitTest(place)) || once.Contains(control) ? 1 : clicks;
        var places = Enumerable.Range(0, 3).Select(i => i == 0 ? place : Near(place)).ToList();
        for (int i = 0; i < places.Count; i++)
        {
            if (i < times)
                stage.Pointer.Down(places[i]);
            Wait(0.06);
            if (i < times)
                stage.Pointer.Up(places[i]);
            Wait(0.05 + 0.13 * chance.NextDouble());
        }
        return control;
    }

    /// <summary>It never leaves the thing at which he aims.</summary>
    private Vector2 Near(Vector2 place)
    {
        var near = place + new Vector2(chance.Next(-3, 4), chance.Next(-3, 4));
        return ReferenceEquals(stage.HitTest(near), stage.HitTest(place)) ? near : place;
    }

    /// <summary>Steppers and arrows do, and so do stories, lessons and battles. Bars go wherever they are pressed.</summary>
    private static bool CountsEach(Node? hit) =>
        StoryManager.Instance.IsStoryPlaying
        || TutorialPlayer.instance.playing
        || IsFighting
        || hit != null && hit.GetAbove<Control>() is Slider or ScrollBar or Button { EachClick: true };

    /// <summary>At full speed: between two quick clicks each frame counts.</summary>
    private void Wait(double seconds)
    {
        for (double played = 0; played < seconds; played += 1.0 / 60)
            Frame();
    }

    private List<string> Look()
    {
        var own = Possessions.Of(server!.World);
        var switches = stage.Root.GetAllBelow<Toggle>().Where(static toggle => toggle.IsOn);
        IEnumerable<string> seen =
        [
            .. switches.Select(static toggle => $"({NameOf(toggle.Node)})"),
            .. Controls.Select(static control => $"[{NameOf(control)}]"),
            .. own is null ? [] : own.Things.Concat(own.Waiting).Select(static thing => $"{thing}"),
            .. TextsOf(stage.Root).Except(PlacesOfOthers.SelectMany(TextsOf)).Select(text => text.Replace(server.Address, "")),
        ];
        return [View, .. seen.Where(static text => !ComesByItself().IsMatch(text)).Distinct().Order(StringComparer.Ordinal)];
    }

    private static string[] TextsOf(Node part) => Sight.Of(part).ToString().Split(" | ");

    private IEnumerable<Node> Controls
    {
        get
        {
            var others = PlacesOfOthers;
            return stage
                .KeyboardFocus.WithinReach()
                .Select(static control => control.Node)
                .Where(control => !others.Exists(place => place.Holds(control)));
        }
    }

    /// <summary>What was said, and the rooms of raids: others come and go there as they like, in real time.</summary>
    private List<Node> PlacesOfOthers =>
        [
            .. stage.Root.GetAllBelow<MessageList>().Select(static place => place.Node),
            .. stage.Root.GetAllBelow<RaidRecruitingGroupManager>().Select(static place => place.Node),
            .. stage.Root.GetAllBelow<RaidLobbyScreen>().Select(static place => place.Node),
        ];

    /// <summary>What stands over every scene is tried once.</summary>
    private static string FullName(string view, Node control) =>
        Regex.Replace(IsOverAll().IsMatch(NameOf(control)) ? NameOf(control) : $"{view}/{NameOf(control)}", @"\d+", "N");

    [GeneratedRegex(@"^(Header|Orbs|Stamina|Tabs|Ribbon)\.")]
    private static partial Regex IsOverAll();

    /// <summary>Clocks, what others say, calls to raids, and where his game lies.</summary>
    [GeneratedRegex(@"\d:\d\d|\d秒|：|roaming|\[Header\.RaidHelp\]")]
    private static partial Regex ComesByItself();
}
