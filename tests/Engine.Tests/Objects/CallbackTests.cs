/*
 * Checks that showing, hiding, clearing and destroying a list reaches its four children even if
 * one of them moves or clears the list from inside its own callback. The constructor gives each
 * child a Doer, whose callbacks pass through Hear into the shared heard list. A test arms one
 * reaction through who, when and what, acts on the list and then looks at what was heard.
 */
namespace Engine.Tests.Objects;

/// <summary>Components that change the tree while it tells them what happens.</summary>
public class CallbackTests : StageTest
{
    private readonly Node list;
    private readonly Node elsewhere;
    private readonly List<string> heard = [];

    public CallbackTests()
    {
        // The list starts hidden, so adding a Doer calls none of its callbacks before Hear is set.
        list = new Node("list") { Active = false };
        elsewhere = new Node("elsewhere");
        foreach (string name in new[] { "a", "b", "c", "d" })
        {
            var doer = new Node(name, list).Add<Doer>();
            doer.Hear = moment =>
            {
                heard.Add($"{name} {moment}");
                // These fields are read when the callback comes, so a test can arm them long after
                // the constructor ran.
                if (moment == when && name == who)
                    what();
            };
        }
    }

    private string who = "";
    private string when = "";
    private Action what = () => { };

    private sealed class Doer : Component
    {
        public Action<string> Hear = _ => { };

        protected override void OnCreated() => Hear("created");

        protected override void OnEnabled() => Hear("on");

        protected override void OnDisabled() => Hear("off");

        protected override void OnDestroyed() => Hear("destroyed");
    }

    [Theory]
    [InlineData("created", "moves to the end")]
    [InlineData("created", "moves away")]
    [InlineData("on", "moves to the end")]
    [InlineData("on", "moves away")]
    public void All_are_shown_though_one_moves_meanwhile(string moment, string move)
    {
        (who, when, what) = ("a", moment, () => Move(move));
        list.Active = true;
        // Sorting leaves the sequence open, but a name that is missing or heard twice still fails.
        Assert.Equal(["a on", "b on", "c on", "d on"], heard.Where(entry => entry.EndsWith("on")).Order());
    }

    [Fact]
    public void All_are_hidden_though_one_moves_meanwhile()
    {
        list.Active = true;
        (who, when, what) = ("a", "off", () => Move("moves away"));
        list.Active = false;
        Assert.Equal(["a off", "b off", "c off", "d off"], heard.Where(entry => entry.EndsWith("off")).Order());
        Assert.True(elsewhere[0].Get<Doer>()!.IsRunning);
    }

    [Fact]
    public void One_that_ends_may_take_the_others_with_it()
    {
        list.Active = true;
        (who, when, what) = ("d", "destroyed", list.ClearChildren);
        list.Destroy();
        Frame();
        Assert.True(list == null);
        Assert.Equal(4, heard.Count(entry => entry.EndsWith("destroyed")));
    }

    [Fact]
    public void What_leaves_a_list_while_it_is_cleared_lives_on()
    {
        list.Active = true;
        (who, when, what) = ("d", "off", () => Move("moves away"));
        list.ClearChildren();
        Frame();
        // Move takes whichever child is first at that moment, so the test counts instead of
        // naming: of four, one lives on and three are destroyed.
        Assert.Equal((0, 1), (list.ChildCount, elsewhere.ChildCount));
        Assert.Equal(3, heard.Count(entry => entry.EndsWith("destroyed")));
    }

    private void Move(string how)
    {
        if (how == "moves away")
            list[0].MoveTo(elsewhere);
        else
            list[0].Index = 3;
    }
}
