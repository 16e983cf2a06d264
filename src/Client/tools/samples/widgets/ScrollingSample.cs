/*
 * Shows a carousel with dots, a message, a dropdown and frames filled with copies. The sheet
 * completes itself in OnCreated: it ties the dots to the carousel and the next line to the
 * message, then multiplies nodes of the template. Enter afterwards works one control for each
 * state.
 */
using Orvane.UI;
using Scenes.Shared;

namespace Orvane.Tools;

/// <summary>What moves inside a frame, and a message that is typed.</summary>
public sealed class ScrollingSample : ISample
{
    public IReadOnlyList<string> States => ["second page", "enlarged", "choice"];

    public void Show(Stage stage) => stage.Assets.Template("templates/samples/widgets/Scrolling").Create();

    public void Enter(Stage stage, string state)
    {
        if (state == "enlarged")
        {
            // The pointer goes over the node first, so that the wheel turns there.
            stage.Pointer.Move(stage.Root.Find("Zoom")!.StagePosition);
            stage.Pointer.Wheel(8);
        }
        else if (state == "choice")
        {
            var choice = stage.Root.GetBelow<Dropdown>()!;
            choice.value = 4;
            choice.Toggle();
        }
        else
        {
            // Every state but "enlarged" and "choice" ends here, which leaves "second page".
            stage.Root.GetBelow<CarouselScrollView>()!.TweenOutScrollContent(tweenToRight: false);
        }
    }
}

public sealed class ScrollingSheet : Component
{
    protected override void OnCreated()
    {
        _pages.Initialize(ShowDot);
        _message.Initialize(Speak);
        Speak();
        // The template's own node counts too: eleven copies make twelve things, and six make seven
        // shelves.
        for (int i = 1; i <= 11; i++)
            _thing.Copy(_thing.Parent);
        for (int i = 1; i <= 6; i++)
            _shelf.Copy(_shelf.Parent);
        for (int i = 1; i <= 7; i++)
        {
            var cell = new Node("Cell", _corner);
            cell.Add<Image>().Picture = Stage.Assets.Picture("interface/cell-2");
            var number = new Node("Number", cell).Add<Label>();
            number.Text = i.ToString();
        }
    }

    [Bound]
    private CarouselScrollView _pages = null!;

    [Bound]
    private Toggle[] _dots = null!;

    [Bound]
    private Messager _message = null!;

    [Bound]
    private Node _shelf = null!;

    [Bound]
    private Node _thing = null!;

    [Bound]
    private Node _corner = null!;

    private int said;

    private void ShowDot(int page)
    {
        // Pages count from 1 and dots from 0, so page 2 lights only _dots[1].
        for (int i = 0; i < _dots.Length; i++)
            _dots[i].IsOn = i == page - 1;
    }

    /// <summary>
    /// The remainder starts the lines over: with two of them the calls take 0, 1, 0 and so on.
    /// OnCreated uses up the first.
    /// </summary>
    private void Speak() => _message.Tell(lines[said++ % lines.Length]);

    private static readonly string[] lines =
    [
        "夜の図書館へようこそ。<color=#B83A2E>灯り</color>を消さないように、足もとに気をつけて歩いてください。",
        "返却期限は、三百年前に過ぎています。",
    ];
}
