/*
 * Opens the portrait view over a small hand-made scene and checks the copy it shows, its quarter
 * turn and its closing. Open creates the view below the stage's root, Show hands it the scene, and
 * the buttons' handlers are called directly. A turn is over within 0.4 s, so playing 0.1 s catches
 * it midway. The view is used again after closing, so its turn, the buttons and the pointer area
 * must then be back where they started.
 */
using System.Numerics;
using Engine;
using Orvane.SceneController;
using Scenes.Unit;

namespace Client.Tests.units;

public class FaceSceneViewTests : GameTest
{
    [Fact]
    public void It_shows_a_copy_of_the_portrait_that_was_seen()
    {
        var scene = new Node("Scene", Stage.Root) { Scale = new(2) };
        // Its figure is disabled and so not seen: only the other one may be copied.
        new Node("Old", scene).Add<Figure>().Enabled = false;
        new Node("New", scene).Add<Figure>();
        var view = Open();
        view.Show(scene);
        Assert.Equal("New", view.GetClonedFaceSceneGO!.Name);
        Assert.Equal(new Vector2(512), view.GetClonedFaceSceneGO.Parent!.Size);
        Assert.Null(view.Node.Find("Old"));
        // The scene keeps both nodes, so the portrait was copied and not moved.
        Assert.Equal(2, scene.ChildCount);
    }

    [Fact]
    public void Closed_on_its_side_it_opens_upright()
    {
        var scene = new Node("Scene", Stage.Root);
        new Node("Portrait", scene).Add<Figure>();
        int closed = 0;
        var view = Open(() => closed++);
        view.Show(scene);
        var buttons = view.Node.Find("ViewButtonGroup")!;
        // Taken before the first turn, as the measure for every return to upright.
        var (place, area) = (buttons.Position, view.Node.Find("PointerEvent")!);
        view.OnClickRotateButton();
        Play(0.1);
        // Turned back while it still turns, and once more.
        view.OnClickRotateButton();
        Play(0.4);
        Assert.Equal((0, place, 0f), (view.Node.Turn, buttons.Position, area.Position.Y));
        // Upright again after two presses, the view lies on its side after the third.
        view.OnClickRotateButton();
        Play(0.4);
        Assert.Equal(90, view.Node.Turn);

        view.OnClickCloseButton();
        // No time passes between closing and this check: the reset must be immediate and not a
        // turn back.
        Assert.Equal((0, place, 0f, 1), (view.Node.Turn, buttons.Position, area.Position.Y, closed));
        // Closing hid the view. Shown a second time, it must replace the old copy, leaving one
        // child and not two.
        view.Node.Active = true;
        view.Show(scene);
        Play(0.4);
        Assert.Equal(1, view.Node.Find("FaceSceneParent")!.ChildCount);
    }

    [Fact]
    public void Closed_on_its_way_back_it_opens_upright()
    {
        var scene = new Node("Scene", Stage.Root);
        new Node("Portrait", scene).Add<Figure>();
        var view = Open();
        view.Show(scene);
        var (buttons, area) = (view.Node.Find("ViewButtonGroup")!, view.Node.Find("PointerEvent")!);
        var place = buttons.Position;
        view.OnClickRotateButton();
        Play(0.4);
        view.OnClickRotateButton();
        // Midway between 90 and 0, so closing has to break off a turn that is still running.
        Play(0.1);
        view.OnClickCloseButton();
        Assert.Equal((0, place, 0f), (view.Node.Turn, buttons.Position, area.Position.Y));
    }

    [Fact]
    public void Turned_as_it_opens_the_portrait_still_comes_to_the_middle()
    {
        // Off the middle, so that the copy has a way to go; the turn starts after 0.1 s of it and
        // must not stop it short.
        var scene = new Node("Scene", Stage.Root) { Position = new(200, 90) };
        new Node("Portrait", scene).Add<Figure>();
        var view = Open();
        view.Show(scene);
        Play(0.1);
        view.OnClickRotateButton();
        Play(0.4);
        Assert.Equal(Vector2.Zero, view.GetClonedFaceSceneGO!.Parent!.Position);
    }

    /// <summary>
    /// Without a callback an empty one is passed on, for tests that don't count the closing.
    /// </summary>
    private FaceSceneView Open(Action? closed = null)
    {
        var view = Dialogs.New<FaceSceneView>(Stage.Root);
        view.Initialize(closed ?? (static () => { }));
        return view;
    }
}
