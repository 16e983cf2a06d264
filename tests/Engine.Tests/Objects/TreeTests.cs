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

        Assert.Equal(new Vector2(x, y), child.StagePosition);
    }

    [Fact]
    public void An_object_cannot_move_below_itself()
    {
        var parent = new Node("parent");
        var child = new Node("child", parent);
        Assert.Throws<InvalidOperationException>(() => parent.MoveTo(child));
    }
}
