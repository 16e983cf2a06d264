/*
 * Checks how screens lie over a scene and over each other: where the return button leads, who owns
 * the way back once the last screen has closed, and where screen and header hang while a question
 * covers them. The Open helpers build a bare node, put a screen on it and hand it to
 * ScreenManager.Open. A test then presses the loader's return button, calls ScreenManager.Return
 * or taps, and reads the outcome from parents' names, flags or a list of the actions that ran.
 * Manager, dialogs and loader are reached through static members, so the order of calls within a
 * test is part of what it checks.
 */
using Client.Tests.scene;
using Engine;
using Orvane.Core;
using Orvane.SceneController;

namespace Client.Tests.ui;

public class ScreenManagerTests : SceneTest
{
    /// <summary>
    /// Walks the whole way down: Detail gives way to File, File to the scene, and the third press
    /// leads from the scene Second to First.
    /// </summary>
    [Fact]
    public void The_return_button_leads_from_screen_to_screen_and_back_to_the_scene()
    {
        Go("Second");
        var file = Open("File");
        var detail = Open("Detail");
        // Opening a screen switches off the node of the one below; it is kept, not removed, since
        // the return must bring it back.
        Assert.Equal((false, true), (file.Node.Active, detail.Node.Active));

        Loader.InvokeOnClickReturnButton();
        Frame();
        // The variable still holds the object that was used above, so this is true only because
        // comparing a removed component with null yields true. The frame before it gives the
        // removal time to happen.
        Assert.True(file.Node.Active && detail == null);
        Loader.InvokeOnClickReturnButton();
        Assert.False(ScreenManager.isOpenAnyScreen);
        // Now it belongs to the scene again.
        Loader.InvokeOnClickReturnButton();
        Arrive();
        Assert.Equal("First", Loader.currentSceneName);
    }

    /// <summary>Whoever leaves a screen at once finds what lies below with all that it was to show.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_lies_below_a_screen_gets_what_it_waits_for_though_the_screen_is_left_before_it_has_come(bool byButton)
    {
        // This node hangs outside the screen. Its picture is asked for while File is open, yet it
        // must arrive, unlike the callback below that is registered in the same span.
        var place = new Node("Place").Add<Image>();
        List<string> come = [];
        Loader.LoadAssetBundleAsync<Picture>("texture2d/tips/tips_0001", _ => come.Add("before"));
        Open("File");
        place.DrawWhenLoaded("texture2d/tips/tips_0003");
        // Asked for while the screen is open, so leaving the screen drops this callback. The one
        // registered before the screen opened still runs.
        Loader.LoadAssetBundleAsync<Picture>("texture2d/tips/tips_0004", _ => come.Add("from the screen"));
        if (byButton)
            Loader.InvokeOnClickReturnButton();
        else
            ScreenManager.Return();
        // Waits until nothing is loading any more; otherwise the missing "from the screen" could
        // just mean that it had not come yet.
        PlayUntil(() => !Loader.IsNowAssetsLoading, "all that is loaded", seconds: 5);
        Assert.NotNull(place.Picture);
        Assert.Equal(["before"], come);
    }

    /// <summary>The scene has a page open, from which the button leads to its first one.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_scene_has_its_own_way_back_again_when_the_last_screen_has_closed(bool closesAll)
    {
        // Both cases must end with one press for the scene. Closed one by one, the first two
        // presses take Detail and File and the third reaches the scene; after CloseAllScreen the
        // first press does.
        int presses = 0;
        Loader.SetOnClickReturnButtonAction(() => presses++);
        Open("File");
        Open("Detail");

        if (closesAll)
            ScreenManager.CloseAllScreen();
        for (int press = 0; press < (closesAll ? 1 : 3); press++)
            Loader.InvokeOnClickReturnButton();

        Assert.Equal((1, false), (presses, ScreenManager.isOpenAnyScreen));
    }

    /// <summary>The list of quests stays open beside the map.</summary>
    [Fact]
    public void The_way_back_comes_back_once_and_then_that_of_the_open_list()
    {
        // The first round closes File and the button runs the page's action, which is then used
        // up. In the second round the button falls to the list's action, which stays as long as
        // the list is open.
        var led = new List<string>();
        Open("File");
        ScreenManager.SetQuestList(() => led.Add("list"));
        ScreenManager.instance.SetCallBackReturnAction(() => led.Add("page"), forceChange: true);
        for (int i = 0; i < 2; i++)
        {
            ScreenManager.Return();
            Loader.InvokeOnClickReturnButton();
        }
        Assert.Equal(["page", "list"], led);
    }

    /// <summary>Pages name it while they open what belongs to them.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_way_back_that_was_named_before_the_first_screen_holds_once(bool closesAll)
    {
        var led = new List<string>();
        Loader.SetOnClickReturnButtonAction(() => led.Add("scene"));
        // Named while no screen is open, it waits for the first screen to close. The second call,
        // without forceChange, does not replace it, so "other" is missing from the result.
        ScreenManager.instance.SetCallBackReturnAction(() => led.Add("page"));
        ScreenManager.instance.SetCallBackReturnAction(() => led.Add("other"));
        for (int i = 0; i < 2; i++)
        {
            Open("File");
            if (closesAll)
                ScreenManager.CloseAllScreen();
            else
                ScreenManager.Return();
            Loader.InvokeOnClickReturnButton();
            // Gives the scene its own action again after each round. The second round then shows
            // that the page's action is gone: it yields "scene", not "page" once more.
            Loader.SetOnClickReturnButtonAction(() => led.Add("scene"));
        }
        Assert.Equal(["page", "scene"], led);
    }

    /// <summary>
    /// Screen and header move together to FrontScreenParent while the question is open, and each
    /// goes back to its own parent after the answer.
    /// </summary>
    [Fact]
    public void A_question_covers_screen_and_header_until_it_is_answered()
    {
        var screen = Open("File");
        Assert.Equal(["BehindHeaderParent", "GlobalMenu"], ParentsOf(screen));

        DialogManager.Open(Question());
        // The dialog needs this time to open; a tap that comes too early is not counted.
        Play(0.3);
        Assert.Equal(["FrontScreenParent", "FrontScreenParent"], ParentsOf(screen));
        Tap("YesButton");
        Play(0.3);
        Assert.Equal(["BehindHeaderParent", "GlobalMenu"], ParentsOf(screen));
    }

    [Fact]
    public void A_screen_that_hid_the_header_hides_it_under_a_question_too()
    {
        var screen = Open("File", behindHeader: false);
        DialogManager.Open(Question());
        Play(0.3);
        Assert.Equal(["FrontScreenParent", "FrontScreenParent"], ParentsOf(screen));
        // Both hang under the same parent here, so their indexes can be compared: the screen must
        // come after the header to go on hiding it.
        Assert.True(screen.Node.Index > Loader.globalMenu.headerGO.Index);
    }

    [Fact]
    public void What_two_questions_cover_comes_back_with_the_last_whichever_goes_first()
    {
        var screen = Open("File");
        var first = Question();
        DialogManager.Open(first);
        Play(0.3);
        var second = Question();
        DialogManager.Open(second);
        Play(0.3);
        // Closes the lower question first. The screen has to stay in front until the second is
        // closed too, so putting it back cannot depend on the one that first moved it.
        first.Close();
        Play(0.3);
        Assert.Equal("FrontScreenParent", screen.Node.Parent!.Name);
        second.Close();
        Play(0.3);
        Assert.Equal("BehindHeaderParent", screen.Node.Parent!.Name);
    }

    [Fact]
    public void One_that_stands_alone_closes_all_others_and_tells_when_it_is_left()
    {
        bool wasTold = false;
        Open("File");
        Open<Alone>("Hall");
        // File has left the stack altogether, instead of waiting below Hall.
        Assert.Null(ScreenManager.GetPreScreen(1));
        // Set after the screen has opened; it belongs to the screen that is open now and runs when
        // that one is left.
        ScreenManager.instance.SetCloseScreenAction(() => wasTold = true);
        ScreenManager.Return();
        Assert.True(wasTold && !ScreenManager.isOpenAnyScreen);
    }

    [Fact]
    public void A_screen_that_is_opened_again_takes_its_old_place()
    {
        // Both calls build a new node. The name is what makes them the same screen: File and
        // Detail, which differ in nothing else, lie one above the other in other tests.
        Open("File", backModal: true);
        Open("File", backModal: true);
        Assert.Null(ScreenManager.GetPreScreen(1));

        // Nothing of the first stays behind to catch the taps.
        ScreenManager.Return();
        Frame();
        // Counts the backdrops that are left. Both that were made must be gone, the one of the
        // replaced screen too.
        Assert.Equal(0, DialogManager.instance.modalParent.ChildCount);
    }

    [Fact]
    public void A_screen_that_comes_back_lies_over_its_own_backdrop()
    {
        var file = Open("File", backModal: true);
        Open<OnMainCanvas>("Parties", backModal: true);
        Frame();
        // Tickets: the parties go, and in the same moment the next one comes.
        ScreenManager.Return();
        // No frame passes between Return and this call, so whatever the closing leaves for a later
        // frame is still undone when the next screen comes.
        Open<OnMainCanvas>("Tickets", backModal: true);
        Play(0.3);
        ScreenManager.Return();
        var result = Question();
        DialogManager.Open(result);
        Play(0.3);
        result.Close();
        Play(0.3);
        // The question moved the screen to the front and back again; after all these changes it
        // must still find its usual parent.
        Assert.Equal("BehindHeaderParent", file.Node.Parent!.Name);
    }

    [Fact]
    public void What_lies_on_the_main_canvas_is_not_covered_when_it_comes_back()
    {
        Open<OnMainCanvas>("Parties", backModal: true);
        Open("File", backModal: true);
        Play(0.3);
        ScreenManager.Return();
        Play(0.3);
        // The same point closes File in A_tap_beside_a_screen_with_a_backdrop_closes_it. Here
        // Parties has come back on the main canvas, and the tap must leave it open.
        Tap(new System.Numerics.Vector2(-500, 0));
        Frame();
        Assert.True(ScreenManager.isOpenAnyScreen);
    }

    [Fact]
    public void A_tap_beside_a_screen_with_a_backdrop_closes_it()
    {
        Open("File", backModal: true);
        Tap(new System.Numerics.Vector2(-500, 0));
        Frame();
        Assert.False(ScreenManager.isOpenAnyScreen);
        Assert.Equal(0, DialogManager.instance.modalParent.ChildCount);
    }

    private sealed class Alone : ScreenBase
    {
        public override bool StandsAlone => true;
    }

    private sealed class OnMainCanvas : ScreenBase
    {
        public override bool LiesOnMainCanvas => true;
    }

    private static ScreenBase Open(string name, bool backModal = false, bool behindHeader = true) =>
        Open<ScreenBase>(name, backModal, behindHeader);

    /// <summary>
    /// Returns the screen after it has been opened, so that a test can follow its node through
    /// later changes. Screens of one type differ only by the name given here.
    /// </summary>
    private static T Open<T>(string name, bool backModal = false, bool behindHeader = true)
        where T : ScreenBase, new()
    {
        var node = new Node(name);
        _ = new Node("Window", node);
        var screen = node.Add<T>();
        ScreenManager.Open(screen, behindHeader, backModal: backModal);
        return screen;
    }

    private static YesNoDialog Question() => YesNoDialog.Build("", "", null, null, "はい", "いいえ");

    /// <summary>
    /// The screen's parent comes first, the header's second. Both must hang somewhere, as a node
    /// without a parent fails here.
    /// </summary>
    private static string[] ParentsOf(ScreenBase screen) => [screen.Node.Parent!.Name, Loader.globalMenu.headerGO.Parent!.Name];
}
