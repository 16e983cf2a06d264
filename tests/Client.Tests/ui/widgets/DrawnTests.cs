/*
 * Covers three components that alter what is drawn: a line between two points, a gradient of
 * colours and a mask that switches off list rows out of sight. The tests build bare nodes in code,
 * let frames pass where the component needs them, and then read positions, colours or active
 * flags.
 */
using System.Numerics;
using Engine;
using Orvane.UI;

namespace Client.Tests.ui.widgets;

public class DrawnTests : GameTest
{
    [Fact]
    public void A_connection_makes_the_parts_that_it_lacks_and_follows_its_targets()
    {
        var connection = new Node("Connection").Add<ConnectLine>();
        var target = new Node("Target") { Position = new(30, 40) };
        // A target outranks the starting point set by hand: the line begins at (30, 40) and not at
        // (-500, 0).
        connection._targets = [target];
        connection.SetStartingPointWorldPosition(new(-500, 0));
        connection.SetEndPointWorldPosition(new(30, 0));
        Frame();
        Assert.Equal((new Vector2(30, 40), new Vector2(30, 0)), (connection.line.startingPoint, connection.line.endPoint));
        // The node was created empty, so these three children were made by the component.
        Assert.Equal(3, connection.Node.ChildCount);
        target.Position = new(0, 3);
        Frame();
        Assert.Equal(new Vector2(0, 3), connection.line.startingPoint);
    }

    [Theory]
    [InlineData(UIGradientColor.DIRECTION.Vertical, true, false)]
    [InlineData(UIGradientColor.DIRECTION.Horizontal, false, true)]
    [InlineData(UIGradientColor.DIRECTION.Both, true, true)]
    public void Colours_run_in_the_direction_asked_for(UIGradientColor.DIRECTION direction, bool isVertical, bool isHorizontal)
    {
        var colours = new Node("Word").Add<UIGradientColor>();
        colours.direction = direction;
        colours.Refresh();
        var gradient = colours.Get<Gradient>()!;
        // A black lower edge stands for the vertical run and a blue right edge for the horizontal
        // one. Comparing both flags also shows that the direction not asked for is left alone.
        Assert.Equal((isVertical, isHorizontal), (gradient.Bottom == Colour.Black, gradient.Right == new Colour(0, 0, 1)));
        colours.Enabled = false;
        Assert.False(gradient.Enabled);
    }

    /// <summary>
    /// The view is 100 high and the row 20, both placed by their upper edges, and sight reaches 10
    /// beyond either end. At 30 the row's lower edge is 10 above the view and hidden, at 29.9 it
    /// counts as seen; at -110 its upper edge is 10 below the view and hidden.
    /// </summary>
    [Theory]
    [InlineData(30, false)]
    [InlineData(29.9f, true)]
    [InlineData(-109.9f, true)]
    [InlineData(-110, false)]
    public void A_row_out_of_sight_shows_nothing(float place, bool isShown)
    {
        var view = new Node("View") { Extent = new(100), Pivot = new(0.5f, 1) };
        var content = new Node("Content", view) { Anchors = (new(0.5f, 1), new(0.5f, 1)), Pivot = new(0.5f, 1) };
        var row = new Node("Row", content)
        {
            Extent = new(100, 20),
            Anchors = (new(0.5f, 1), new(0.5f, 1)),
            Pivot = new(0.5f, 1),
            Position = new(0, place),
        };
        var word = new Node("Word", row);
        row.Add<ListItemBase>();
        view.Add<CullingMask>();
        Play(0.05);
        // The mask switches the row's child, so the word is asked and not the row.
        Assert.Equal(isShown, word.Active);
        // Places the row's upper edge at -20 whatever the starting place was (place - 20 - place),
        // well inside the view.
        content.Position = new(0, -20 - place);
        Play(0.05);
        Assert.True(word.Active);
    }
}
