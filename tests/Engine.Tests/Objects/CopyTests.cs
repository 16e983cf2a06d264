/*
 * Checks what Node.Copy carries over to the new tree and what it leaves with the template. The
 * tests build a template, copy it and compare fields, references and looks, or play a frame to see
 * which listeners, routines and callbacks belong to the copy. Probe supplies both the reference
 * fields and the record of callbacks.
 */
namespace Engine.Tests.Objects;

public class CopyTests : StageTest
{
    [Fact]
    public void A_copy_has_the_templates_current_fields_with_inner_references_turned_to_itself()
    {
        var outside = new Node("outside");
        var template = new Node("Cell") { Active = false };
        var inner = new Node("inner", template);
        var probe = template.Add<Probe>();
        probe.Friend = inner;
        // One friend lies inside the template and one outside: the first must become the copy's
        // own child, the second must stay the same node.
        probe.Friends = [inner, outside];

        var copy = template.Copy();

        Assert.Equal("Cell(Clone)", copy.Name);
        Assert.Equal("inner", copy[0].Name);
        var copied = copy.Get<Probe>()!;
        Assert.True(copied.Friend == copy[0]);
        Assert.True(copied.Friends[0] == copy[0] && copied.Friends[1] == outside);
        // A shared list would let a change to the copy's friends reach the template.
        Assert.NotSame(probe.Friends, copied.Friends);
    }

    [Fact]
    public void A_copy_looks_like_its_template()
    {
        var template = new Node("Cell")
        {
            Scale = new(2, 3),
            Turn = 15,
            Opacity = 0.5f,
            Layer = "Front",
            Order = 4,
            SortsAsOne = true,
            Tag = "marked",
        };
        template.Add<Image>().Enabled = false;
        var copy = template.Copy();
        Assert.Equal((new System.Numerics.Vector2(2, 3), 15f, 0.5f), (copy.Scale, copy.Turn, copy.Opacity));
        Assert.Equal(("Front", 4, true, "marked"), (copy.Layer, copy.Order, copy.SortsAsOne, copy.Tag));
        Assert.False(copy.Get<Image>()!.Enabled);
    }

    [Fact]
    public void Listeners_and_routines_that_code_added_stay_behind()
    {
        var template = new Node("Cell");
        var button = template.Add<Button>();
        int heard = 0;
        button.Click.Add(() => heard++);
        int steps = 0;
        button.StartRoutine(Count());

        var copy = template.Copy();
        copy.Get<Button>()!.Press();
        Frame();

        Assert.Equal(0, heard);
        // Both steps are the template's: one when the routine starts and one in the frame. A
        // routine copied along would raise the same counter further.
        Assert.Equal(2, steps);

        IEnumerator<Wait> Count()
        {
            while (true)
            {
                steps++;
                yield return Wait.Frame;
            }
        }
    }

    [Fact]
    public void A_copy_of_a_hidden_template_stays_hidden_and_passes_its_own_moments_when_shown()
    {
        Probe.Moments.Clear();
        var template = new Node("Cell") { Active = false };
        template.Add<Probe>();
        var copy = template.Copy();
        // Neither the hidden template nor its hidden copy has been created yet, so copying alone
        // calls nothing.
        Assert.Empty(Probe.Moments);

        copy.Active = true;
        Frame();
        Assert.Equal(["Cell(Clone) created", "Cell(Clone) enabled", "Cell(Clone) started", "Cell(Clone) update"], Probe.Moments);
    }
}
