/*
 * Checks which areas hear the pointer enter, leave and let go, and in what order. Area builds a
 * surface whose Listener writes into the test's own Told list, so one list shows the order across
 * several areas.
 */
using System.Numerics;

namespace Engine.Tests.Input;

public class HoverTests : PointerTest
{
    /// <summary>
    /// Takes presses and drags as well, so that an area can hold the pointer while others are
    /// entered.
    /// </summary>
    private sealed class Listener : Component, IHoverable, IPressable, IDraggable
    {
        public List<string> Told { get; set; } = [];

        public void OnPointerEnter(PointerEvent pointer) => Told.Add(Node.Name + " in");

        public void OnPointerExit(PointerEvent pointer) => Told.Add(Node.Name + " out");

        public void OnPointerDown(PointerEvent pointer) { }

        public void OnPointerUp(PointerEvent pointer) => Told.Add(Node.Name + " up");

        public void OnDragBegin(PointerEvent pointer) { }

        public void OnDrag(PointerEvent pointer) { }

        public void OnDragEnd(PointerEvent pointer) { }
    }

    private Node Area(string name, float x, Node? parent = null)
    {
        var area = Surface(name, new(x, 0), new(80), parent);
        area.Add<Listener>().Told = Told;
        return area;
    }

    [Fact]
    public void An_area_hears_the_pointer_also_while_another_is_dragged()
    {
        Area("a", -100);
        Area("b", 100);
        Move(-100);
        Down(-100);
        Move(0);
        Move(100);
        Assert.Equal(["a in", "a out", "b in"], Told);
        Told.Clear();
        // The release goes to the area that took the press, although the pointer is over b.
        Up(100);
        Assert.Equal(["a up"], Told);
    }

    [Fact]
    public void A_release_comes_before_the_exit_of_the_same_moment_and_a_hidden_area_hears_none()
    {
        var area = Area("a", 0);
        Down(0);
        Told.Clear();
        // Both events are handed in before a single Frame, so they count as the same moment.
        Stage.Pointer.Move(new(200, 0));
        Stage.Pointer.Up(new(200, 0));
        Frame();
        Assert.Equal(["a up", "a out"], Told);

        Move(0);
        Told.Clear();
        area.Active = false;
        Assert.Empty(Told);
        Move(200);
        Assert.Empty(Told);
    }

    [Fact]
    public void What_lies_over_each_other_is_found_from_the_top()
    {
        var lower = Surface("lower", default, new(100));
        Surface("beside", new(200, 0), new(50));
        var upper = Surface("upper", default, new(50));
        // Half widths are 25 and 50: (10, 10) lies in both, (40, 40) only in the lower one.
        Assert.Equal([upper, lower], Stage.ObjectsAt(new Vector2(10, 10)));
        Assert.Equal([lower], Stage.ObjectsAt(new Vector2(40, 40)));
    }
}
