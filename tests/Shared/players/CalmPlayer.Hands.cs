using System.Numerics;
using Engine;
using Orvane.Battle;
using Orvane.Battle.UI;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.UI;
using Scenes.Garden;
using Scenes.Raid;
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

    private void Act()
    {
        done++;
        // Whoever leaves a raid like this comes back to it.
        if (stage.IsLeaving || App.core.currentRaidBattle is not null && chance.Next(5) == 0)
            CloseGame();
        else if (chance.Next(100) == 0)
            LookElsewhere();
        else if (IsAtTitle && PlaceOf("StartButton") is { } start)
            Tap(start);
        else if (Light is { } light)
            Follow(light);
        else if (TutorialPlayer.instance.playing)
            Tap(Vector2.Zero);
        else if (StoryManager.Instance.IsStoryPlaying && WayPastStory is { } skip)
            Tap(skip);
        else if (!WatchesBattle() && !AwaitsRoom())
            TapSomething();
        Rest();
    }

    /// <summary>He puts the game's window away, whatever goes on in it, and comes back to it after some minutes.</summary>
    private void LookElsewhere()
    {
        Note("(away)");
        stage.WindowChanged(WindowChange.Minimised);
        Frame(frame);
        time.Advance(chance.Next(600));
        Frame(frame);
        stage.WindowChanged(WindowChange.Restored);
    }

    /// <summary>Null while something lies over the story: that is read first.</summary>
    private Vector2? WayPastStory => DialogManager.IsAnyInSight ? null : PlaceOf("YesButton") ?? PlaceOf("SkipButton");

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
        AwaitAnswer();
        Pass(0.3 + chance.NextDouble());
        Check();
    }

    private void Tap(Vector2 place)
    {
        AwaitPictures();
        books.LookBefore(stage);
        stage.Pointer.Down(place);
        Frame(frame);
        stage.Pointer.Up(place);
        Frame(frame);
    }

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

    protected override void Carry(Vector2 from, Vector2 to)
    {
        books.LookBefore(stage);
        base.Carry(from, to);
    }

    /// <summary>Of whoever's face he holds.</summary>
    private Vector2? SpecialSkill =>
        stage
            .Root.GetAllBelow<SpecialSkillIcon>()
            .Where(static skill => skill.ableToUse)
            .Select(static skill => (Vector2?)skill.Node.StagePosition)
            .FirstOrDefault();

    /// <summary>He looks on as long as a battle goes on by itself; now and then he does something in it all the same.</summary>
    private bool WatchesBattle()
    {
        bool hasSeen = false;
        while (
            App.core.currentBattle is { isBattleFinished: false }
            && SceneLoader.Instance.currentSceneName == SceneName.SoloBattle
            && !DialogManager.IsAnyInSight
            && !StoryManager.Instance.IsStoryPlaying
            && Light is null
        )
        {
            if (chance.Next(25) == 0)
                return false;
            BattleAuto.Instance.is_auto = BattleSpeed.Instance.is_speedx2 = true;
            Pass(5);
            hasSeen = true;
        }
        return hasSeen;
    }

    /// <summary>A raid's room is looked for while he sits still.</summary>
    private bool AwaitsRoom()
    {
        if (stage.Root.GetBelow<RaidSearchDialog>() == null || chance.Next(10) == 0)
            return false;
        Pass(3);
        return true;
    }

    /// <summary>On this way from home.</summary>
    private readonly HashSet<Node> tapped = [];

    private void TapSomething()
    {
        var controls = stage.KeyboardFocus.WithinReach().ConvertAll(static control => control.Node);
        var furniture = Furniture;
        controls.AddRange(furniture);
        List<Node> loose = [.. stage.Root.GetAllBelow<Draggable>().Select(static thing => thing.Node), .. furniture];
        if (loose.Count > 0 && (controls.Count == 0 || chance.Next(15) == 0))
        {
            var thing = loose[chance.Next(loose.Count)];
            Note($"(carries {thing.Name})");
            // Into a frame that waits for it, or in the place of another.
            Carry(
                MiddleOf(thing),
                chance.Next(2) == 0 && PlaceOf("Place") is { } frame ? frame : MiddleOf(loose[chance.Next(loose.Count)])
            );
            return;
        }
        string view = View;
        // Of a long list's rows he tries one after the other, and not each before he looks at the button beside it.
        var alike = controls.ToLookup(control => $"{view}/{NameOf(control)}");
        // Some things only want to be seen: the less there is to do, the sooner he taps beside them.
        if (chance.Next(Math.Min(10, 1 + alike.Count)) == 0)
        {
            Note("(beside)");
            Tap(beside);
            return;
        }
        string name = habits.Choose([.. alike.Select(static group => group.Key)]);
        Note(name);
        List<Node> rows = [.. alike[name].Except(tapped)];
        if (rows.Count == 0)
            rows.AddRange(alike[name]);
        var control = rows[chance.Next(rows.Count)];
        tapped.Add(control);
        if (control.Get<HoldButton>() != null)
            Hold(MiddleOf(control));
        else
            Tap(MiddleOf(control));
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
        books.LookBefore(stage);
        stage.Pointer.Up(place);
        Frame(frame);
    }

    /// <summary>His birthday, a name, or how many of something.</summary>
    private string TextFor(string field) =>
        field.Contains("Year", StringComparison.Ordinal) ? "1990"
        : field.Contains("Month", StringComparison.Ordinal) ? "5"
        : chance.Next(2) == 0 ? "灯火"
        : $"{chance.Next(1, 12)}";
}
