/*
 * Checks how nodes are found by name, path or tag, and how moving them changes their place, turn
 * and scale. The trees are built by passing the parent to the constructor, and nodes without one
 * lie directly on the stage. Most tests compare the values on the stage with those relative to the
 * parent, as a move may keep only one of the two.
 */
using System.Numerics;

namespace Engine.Tests.Objects;

public class TreeTests : StageTest
{
    [Fact]
    public void Finding_by_name_goes_depth_first_parents_before_children()
    {
        var root = new Node("root");
        var first = new Node("first", root);
        var deep = new Node("x", new Node("middle", first));
        var later = new Node("x", root);
        // The node below "middle" wins although the other "x" lies nearer to the root, because the
        // whole branch of "first" is searched before its sibling.
        Assert.True(root.Find("x") == deep);

        first.Active = false;
        Assert.True(root.Find("x", hiddenToo: false) == later);
        Assert.True(root.Find("nobody") == null);
    }

    [Theory]
    [InlineData(true, 110, 20)]
    [InlineData(false, -10, 0)]
    public void Moving_to_another_parent_keeps_the_place_that_was_asked_for(bool keepPlace, float x, float y)
    {
        var old = new Node("old") { Position = new(100, 0) };
        var next = new Node("next") { Position = new(-20, 0) };
        var child = new Node("child", old) { Position = keepPlace ? new(10, 20) : new(10, 0) };

        child.MoveTo(next, keepPlace);

        // With the place kept, the child stays at 100 + 10 = 110. Without it, its own 10 is kept
        // and now counts from the new parent: -20 + 10 = -10.
        Assert.Equal(new Vector2(x, y), child.StagePosition);
    }

    [Fact]
    public void Moving_with_the_place_keeps_turn_and_size_on_the_stage()
    {
        var next = new Node("next") { Turn = 30, Scale = new(2) };
        var child = new Node("child", new Node("old") { Turn = -10, Scale = new(0.5f) }) { Turn = 50, Scale = new(3, 1) };
        child.MoveTo(next, keepPlace: true);
        Assert.Equal((40f, new Vector2(1.5f, 0.5f)), (child.StageTurn, child.StageScale));
        // On the stage the turn is -10 + 50 = 40 and the scale 0.5 times (3, 1). Below the new
        // parent that leaves 40 - 30 = 10 and half the scale.
        Assert.Equal((10f, new Vector2(0.75f, 0.25f)), (child.Turn, child.Scale));
    }

    [Fact]
    public void A_place_that_is_set_is_read_back_and_kept_also_after_a_clip_moved_the_object()
    {
        var child = new Node("child", new Node("old")) { Shift = new(40, 0) };
        child.StagePosition = new(10, 0);
        // Setting and reading must treat Shift alike. If only one of them counted it in, the place
        // would come back 40 off.
        Assert.Equal(new Vector2(10, 0), child.StagePosition);
        child.MoveTo(new Node("next") { Position = new(-20, 5) }, keepPlace: true);
        Assert.Equal(new Vector2(10, 0), child.StagePosition);
    }

    [Fact]
    public void A_path_leads_along_direct_children_only()
    {
        var root = new Node("root");
        var title = new Node("Title", new Node("Panel", root));
        Assert.True(root.FindPath("Panel/Title") == title);
        Assert.True(root.FindPath("Title") == null);
        Assert.True(root.FindPath("Panel/Title/More") == null);
    }

    [Fact]
    public void An_object_is_found_by_its_mark()
    {
        var marked = new Node("a", new Node("hidden") { Active = false }) { Tag = "Tutorial" };
        // The search by tag also looks below hidden nodes, as the parent here is not active.
        Assert.True(Stage.Root.FindTagged("Tutorial") == marked);
        Assert.True(Stage.Root.FindTagged("Other") == null);
    }

    [Fact]
    public void Who_walks_through_children_may_move_them_away()
    {
        var root = new Node("root");
        var other = new Node("other");
        for (int i = 0; i < 4; i++)
            new Node(i.ToString(), root);
        // Each move takes a child out of the collection being walked. A walk by live index would
        // skip the one that slides into the gap.
        foreach (var child in root.Children)
            child.MoveTo(other);
        Assert.Equal((0, 4), (root.ChildCount, other.ChildCount));
    }

    [Fact]
    public void An_object_cannot_move_below_itself()
    {
        var parent = new Node("parent");
        var child = new Node("child", parent);
        Assert.Throws<InvalidOperationException>(() => parent.MoveTo(child));
    }
}
