using System.Numerics;
using Engine;
using Orvane.Battle;
using Orvane.Battle.UI;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.UI;
using Scenes.Shared;

namespace Client.Tests.ways.players;

// What he does.
public sealed partial class CalmPlayer
{
    /// <summary>There is one way on: somebody shows him what to do, or tells him something.</summary>
    private bool IsLed =>
        IsAtTitle
        || Light is not null
        || TutorialPlayer.instance.playing
        || StoryManager.Instance.IsStoryPlaying
        || SceneLoader.Instance.currentSceneName == SceneName.SoloBattle;

    private static bool IsAtTitle => SceneLoader.Instance.currentSceneName == SceneName.TapStart && !DialogManager.isOpenAnyDialog;

    private void Act()
    {
        done++;
        if (stage.IsLeaving)
            CloseGame();
        else if (IsAtTitle && PlaceOf("StartButton") is { } start)
            Tap(start);
        else if (Light is { } light)
            Follow(light);
        else if (TutorialPlayer.instance.playing)
            Tap(Vector2.Zero);
        else if (StoryManager.Instance.IsStoryPlaying && (PlaceOf("YesButton") ?? PlaceOf("SkipButton")) is { } skip)
            Tap(skip);
        else if (SeesErrand || !IsFighting() || chance.Next(50) == 0)
            TapSomething();
        Rest();
    }

    private void GoBack()
    {
        done++;
        Note("(back)");
        stage.PressBack();
        Rest();
    }

    /// <summary>Until what he has done is answered, and a moment longer.</summary>
    private void Rest()
    {
        Pass(0.2);
        for (int i = 0; i < 30 / frame && !IsFree; i++)
            Frame(frame);
        Pass(0.3 + chance.NextDouble());
        Check();
    }

    private void Tap(Vector2 place)
    {
        stage.Pointer.Down(place);
        Frame(frame);
        stage.Pointer.Up(place);
        Frame(frame);
    }

    /// <summary>Null when it isn't shown.</summary>
    private Vector2? PlaceOf(string name) =>
        stage.Root.Find(name, hiddenToo: false) is var found && found != null ? found.StagePosition : null;

    private Vector2 lastLight;

    /// <summary>Some lessons ask for more than a tap: to hold something, or to carry it somewhere.</summary>
    private void Follow(Vector2 light)
    {
        Note("(hand)");
        bool isNew = lastLight != light;
        lastLight = isNew ? light : default;
        if (isNew)
        {
            Tap(light);
            return;
        }
        Carry(light, SpecialSkill ?? PlaceOf("bg") ?? Vector2.Zero);
    }

    private void Carry(Vector2 from, Vector2 to)
    {
        stage.Pointer.Down(from);
        Pass(1);
        stage.Pointer.Move((from + to) / 2);
        Frame(frame);
        stage.Pointer.Move(to);
        Frame(frame);
        stage.Pointer.Up(to);
        Frame(frame);
    }

    /// <summary>Of whoever's face he holds.</summary>
    private Vector2? SpecialSkill =>
        stage
            .Root.GetAllBelow<SpecialSkillIcon>()
            .Where(static skill => skill.ableToUse)
            .Select(static skill => (Vector2?)skill.Node.StagePosition)
            .FirstOrDefault();

    /// <summary>What he has come for is before him, also in the middle of a battle.</summary>
    private bool SeesErrand =>
        habits.Errand is { } errand
        && View is var view
        && stage.KeyboardFocus.WithinReach().Exists(control => errand.IsAbout($"{view}/{NameOf(control.Node)}"));

    private long fought;

    /// <summary>A battle that goes on is left to itself.</summary>
    private bool IsFighting()
    {
        if (
            App.core.currentBattleVO is not { } battle
            || SceneLoader.Instance.currentSceneName != SceneName.SoloBattle
            || DialogManager.IsAnyInSight
        )
            return false;
        BattleAuto.Instance.is_auto = BattleSpeed.Instance.is_speedx2 = true;
        Pass(5);
        bool goesOn = battle.transitTime != fought;
        fought = battle.transitTime;
        return goesOn;
    }

    private void TapSomething()
    {
        var controls = stage.KeyboardFocus.WithinReach();
        if (chance.Next(15) == 0 && stage.Root.GetAllBelow<Draggable>() is { Count: > 0 } loose)
        {
            var thing = loose[chance.Next(loose.Count)].Node;
            Note($"(carries {thing.Name})");
            Carry(thing.StagePosition, loose[chance.Next(loose.Count)].Node.StagePosition);
            return;
        }
        // Some things only want to be seen.
        if (controls.Count == 0 || chance.Next(10) == 0)
        {
            Note("(beside)");
            Tap(beside);
            return;
        }
        string view = View;
        // Of a long list's rows he tries one, and not each before he looks at the button beside it.
        var alike = controls.ToLookup(control => $"{view}/{NameOf(control.Node)}", static control => control.Node);
        string name = habits.Choose([.. alike.Select(static group => group.Key)]);
        Note(name);
        var control = alike[name].ElementAt(chance.Next(alike[name].Count()));
        if (control.Get<HoldButton>() != null)
            Hold(control.ToStage(control.Rect.Centre));
        else
            Tap(control.ToStage(control.Rect.Centre));
        if (stage.Keyboard.Field != null)
            stage.Keyboard.Type(TextFor(name));
        Rest();
        habits.Learn(
            name,
            hasChanged ? 6
                : View == view ? 0.5
                : 1
        );
    }

    /// <summary>Until something has grown by some steps.</summary>
    private void Hold(Vector2 place)
    {
        stage.Pointer.Down(place);
        Pass(0.3 + 2 * chance.NextDouble());
        stage.Pointer.Up(place);
        Frame(frame);
    }

    /// <summary>His birthday, a name, or how many of something.</summary>
    private string TextFor(string field) =>
        field.Contains("Year", StringComparison.Ordinal) ? "1990"
        : field.Contains("Month", StringComparison.Ordinal) ? "5"
        : chance.Next(2) == 0 ? "灯火"
        : $"{chance.Next(1, 12)}";

    private static readonly Vector2 beside = new(-500, 200);

    private static string View =>
        SceneLoader.Instance.currentSceneName
        + (
            DialogManager.IsAnyInSight ? $"/{DialogManager.instance.GetTopDialog()!.Name}"
            : ScreenManager.isOpenAnyScreen ? $"/{ScreenManager.GetPreScreen(0)!.Node.Name}"
            : ""
        ).Replace("(Clone)", "");

    private static string NameOf(Node node) => node.Parent is var parent && parent != null ? $"{parent.Name}.{node.Name}" : node.Name;
}
