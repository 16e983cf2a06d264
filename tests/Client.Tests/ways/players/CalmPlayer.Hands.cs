using System.Numerics;
using Engine;
using Orvane.Battle;
using Orvane.Battle.UI;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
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
        else if (!IsFighting() || chance.Next(50) == 0)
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
        Play(0.2);
        for (int i = 0; i < 30 / frame && !IsFree; i++)
            Frame(frame);
        Play(0.3 + chance.NextDouble());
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
        stage.Pointer.Down(light);
        Play(1);
        var goal = SpecialSkill ?? PlaceOf("bg") ?? Vector2.Zero;
        stage.Pointer.Move(goal);
        Frame(frame);
        stage.Pointer.Up(goal);
        Frame(frame);
    }

    /// <summary>Of whoever's face he holds.</summary>
    private Vector2? SpecialSkill =>
        stage
            .Root.GetAllBelow<SpecialSkillIcon>()
            .Where(static skill => skill.ableToUse)
            .Select(static skill => (Vector2?)skill.Node.StagePosition)
            .FirstOrDefault();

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
        Play(5);
        bool goesOn = battle.transitTime != fought;
        fought = battle.transitTime;
        return goesOn;
    }

    private void TapSomething()
    {
        var controls = stage.KeyboardFocus.WithinReach();
        if (controls.Count == 0)
        {
            Tap(Vector2.Zero);
            return;
        }
        string place = Place;
        var names = controls.ConvertAll(control => $"{place}/{NameOf(control.Node)}");
        int chosen = habits.Choose(names);
        Note(names[chosen]);
        Tap(controls[chosen].Node.ToStage(controls[chosen].Node.Rect.Centre));
        if (stage.Keyboard.Field != null)
            stage.Keyboard.Type(chance.Next(2) == 0 ? "灯火" : $"{chance.Next(1, 12)}");
        Rest();
        habits.Learn(
            names[chosen],
            hasChanged ? 6
                : Place == place ? 0.5
                : 1
        );
    }

    private static string Place =>
        SceneLoader.Instance.currentSceneName
        + (
            DialogManager.IsAnyInSight ? $"/{DialogManager.instance.GetTopDialog()!.Name}"
            : ScreenManager.isOpenAnyScreen ? $"/{ScreenManager.GetPreScreen(0)!.Node.Name}"
            : ""
        ).Replace("(Clone)", "");

    private static string NameOf(Node node) => node.Parent is var parent && parent != null ? $"{parent.Name}.{node.Name}" : node.Name;
}
