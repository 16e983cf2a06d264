/*
 * Plays the gacha scene against a local server, from login to what the player sees and owns
 * afterwards. Enter logs in, loads the scene and waits until it is at rest; the tests then tap
 * nodes by name and wait for the next node to show. What is owned is read from the client's master
 * tables, so a change to those rows or to the player must come after the login and before the
 * scene that shall show it. Server-side trouble is brought about by changing the server's records
 * or by planning a fault.
 */
using Client.Tests.net;
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Gacha;

namespace Client.Tests.gacha;

public class GachaSceneTests : OnlineTest
{
    /// <summary>
    /// Its row gives three buttons, for one, ten and ten times ten, at 5, 50 and 500.
    /// </summary>
    private const string Things = "code_gacha_0040_0002";

    [Fact]
    public void Ten_things_come_in_the_scene_and_bring_a_stamp()
    {
        Enter(Things);
        int owned = Owned("code_item_0010_0001");

        Tap("10Gacha_Button");
        Confirm();
        PlayUntil(() => IsShown("ItemIconParent"));
        Assert.Equal(10, Find("ItemIconParent").ChildCount);
        // The condition itself taps: each time the screen asks for a tap it gets one, until the
        // stamp card shows, so the test needs no count of the taps.
        PlayUntil(() =>
        {
            if (IsShown("TapScreenObj"))
                Tap("TapScreenObj");
            return IsShown("GachaStampCardOnStampObj");
        });
        // The two sounds are awaited in the order in which they are played; the card's button is
        // tapped only after both, and after the connection window has gone.
        PlayUntil(static () => SoundManager.Instance.sePlayer.IsPlaying("open"), "the stamp on its way");
        PlayUntil(static () => SoundManager.Instance.sePlayer.IsPlaying("stamp"), "the stamp");
        PlayUntil(() => !SceneLoader.Instance.httpConnectionModalIsActive);
        Play(2);
        Tap("StampCardNextButton");
        PlayUntil(() => IsShown("GetItemDialog(Clone)") && !IsShown("GachaStampCardOnStampObj"));

        Assert.True(IsFree);
        // Ten at 5 each make 50.
        Assert.Equal(owned - 50, Owned("code_item_0010_0001"));
        // What the client knows after the draw must equal what a new login brings, so its own
        // bookkeeping is held against the server's.
        string known = Known();
        LogInAndWait();
        Assert.Equal(Known(), known);
    }

    [Fact]
    public void Ten_times_ten_are_asked_about_also_where_ten_are_not()
    {
        Enter(Things);
        // With the row's question switched off, ten are drawn at once, while ten times ten still
        // open the dialog.
        MasterVO.Instance.GachaMasterDic[Things].confirm = false;
        int owned = Owned("code_item_0010_0001");

        Tap("TenTimeGachaButton");
        Play(0.5);
        Assert.True(IsShown("GachaConfirmDialog(Clone)"));
        // The question alone costs nothing.
        Assert.Equal(owned, Owned("code_item_0010_0001"));

        Tap("CancelButton");
        PlayUntil(() => !DialogManager.isOpenAnyDialog && IsFree);
        Tap("10Gacha_Button");
        PlayUntil(() => IsShown("ItemIconParent"));
        Assert.False(IsShown("GachaConfirmDialog(Clone)"));
    }

    [Fact]
    public void As_many_things_as_he_can_pay_for_are_asked_about_also_where_ten_are_not()
    {
        LogInAndWait();
        var gacha = MasterVO.Instance.GachaMasterDic[Things];
        (gacha.variable_option, gacha.confirm) = (1, false);
        // Takes all but seven prices: of 100 owned at a price of 5, 65 go and 35 stay. Enter then
        // gets isIn, so that no second login follows these changes.
        App.core.TakeItem(gacha.currency_item_code, Owned(gacha.currency_item_code) - 7 * gacha.price);
        Enter(Things, isIn: true);
        Tap("ChooseGachaButton");
        Play(0.5);
        Assert.True(IsShown("GachaConfirmDialog(Clone)"));
        Assert.Equal(7 * gacha.price, Owned(gacha.currency_item_code));
    }

    /// <summary>The room forgets all ways back, but for its own.</summary>
    [Fact]
    public void Whoever_has_been_in_his_room_finds_home_from_here()
    {
        Enter(Things);
        Ways.Open(Place.Garden);
        PlayUntil(() => SceneLoader.Instance.currentSceneName == "Garden" && IsFree);
        Play(1);
        SceneLoader.Instance.InvokeOnClickReturnButton();
        PlayUntil(() => SceneLoader.Instance.currentSceneName == "Gacha" && IsFree);
        Play(1);
        // The way back from the garden has led here; a further one must still be open, and it ends
        // at Home.
        Assert.True(SceneLoader.CanClickReturn());
        SceneLoader.Instance.InvokeOnClickReturnButton();
        PlayUntil(static () => SceneLoader.Instance.currentSceneName == "Home");
    }

    [Fact]
    public void A_refused_draw_leaves_the_scene_as_it_was()
    {
        Enter(Things);
        // Only the server's records are emptied. The client still believes it can pay, so it goes
        // through the confirmation and the refusal comes as an answer to the draw.
        OnServer(records => records.All<LocalServer.Items.Item>().ForEach(item => item.Num = 0));
        Tap("10Gacha_Button");
        Confirm();
        PlayUntil(() => IsShown("ConfirmDialog(Clone)"));
        Assert.Equal("親愛の欠片が足りません。", Message);
        Play(1);
        Tap("ConfirmButton");
        PlayUntil(() => !DialogManager.isOpenAnyDialog && IsFree);
        // The history opens only if the scene still takes taps after the refusal.
        Tap("HistoryButtonObj");
        PlayUntil(() => IsShown("GachaHistoryDialog(Clone)"));
    }

    [Theory]
    [InlineData("code_gacha_0010_0001", "1回ガチャ 50, 10回ガチャ 500")]
    [InlineData("code_gacha_0002_0001", "5回ガチャ 250")]
    [InlineData("code_gacha_0011_0001", "10回ガチャ 450")]
    [InlineData("code_gacha_0012_0001", "1回ガチャ 1")]
    [InlineData("code_gacha_0014_0001", "10回ガチャ 100")]
    [InlineData(Things, "10回ガチャ ×10倍 500, 1回ガチャ 5, 10回ガチャ 50")]
    public void Each_gacha_has_the_buttons_and_prices_of_its_row(string code, string buttons)
    {
        Enter(code);
        Assert.Equal(buttons, Buttons());
    }

    /// <summary>
    /// 180 pay for three at 50, with 30 left over, so the second button offers 150. The power is
    /// set after the login and before the scene draws its buttons.
    /// </summary>
    [Fact]
    public void Who_can_not_pay_for_ten_is_offered_as_many_as_he_can()
    {
        LogInAndWait();
        App.core.playerVO.free_power = 180;
        Enter("code_gacha_0010_0001", isIn: true);
        Assert.Equal("1回ガチャ 50, 回ガチャ 150", Buttons());
        // The number itself is a picture.
        Assert.Same(App.uiAssets.gachaNumSprites[2], Find("ChooseTextImage").Get<Image>()!.Picture);
        Assert.False(IsShown("BalloonObject"));
    }

    [Fact]
    public void The_odds_on_the_page_are_those_of_the_tables()
    {
        Enter("code_gacha_0011_0001");
        Tap("ProbabilityButtonObj");
        PlayUntil(() => IsShown("ProbabilityDialog(Clone)"));
        Play(0.5);
        // The five shares add up to 100.
        Assert.Equal("R：10.0%　SR：40.0%　SSR：35.0%　UR：12.0%　LR：3.0%　", Text("UnitTotalProbabilityText"));
        Play(0.5);
        Tap("TenthUnitToggle");
        // The tenth place has no R and no SR. The other three, 35, 12 and 3, make 50 together, so
        // each is doubled to fill 100.
        Assert.Equal("SSR：70.0%　UR：24.0%　LR：6.0%　", Text("UnitTotalProbabilityText"));
        Tap("RightStepButtonGO");
        Pause();
        Tap("RightStepButtonGO");
        Tap("TenthUnitToggle");
        Assert.Equal("LR：100.0%　", Text("UnitTotalProbabilityText"));
    }

    [Fact]
    public void The_scene_comes_without_its_stamp_cards_when_they_are_refused()
    {
        LogInAndWait();
        // Planned after the login and before the load, so that the refusal meets the scene while
        // it is being set up. Once the message is confirmed, the buttons must be the same as
        // without it.
        Server.Faults.Plan(new("gachas/show_stamp_cards", LocalServer.Requests.Fault.Refuse, Message: "満員です"));
        GachaSceneController.Load(Things);
        PlayUntil(() => IsShown("ConfirmDialog(Clone)"));
        Play(1);
        Tap("ConfirmButton");
        PlayUntil(() => IsFree && Buttons() == "10回ガチャ ×10倍 500, 1回ガチャ 5, 10回ガチャ 50");
    }

    /// <summary>
    /// Pass isIn when the test has logged in already and changed something since. The wait covers
    /// the scene's name, its being free and its pictures; the last 0.6 seconds go by before a test
    /// taps.
    /// </summary>
    private void Enter(string code, bool isIn = false)
    {
        if (!isIn)
            LogInAndWait();
        GachaSceneController.Load(code);
        PlayUntil(() => SceneLoader.Instance.currentSceneName == SceneName.Gacha && IsFree && !Stage.Assets.IsLoading);
        Play(0.6);
    }

    private void Confirm()
    {
        PlayUntil(() => IsShown("GachaConfirmDialog(Clone)"));
        Play(0.4);
        Tap("DecideButton");
    }

    /// <summary>
    /// Word and price of each button found, in the order of the tree, such as "1回ガチャ 50, 10回ガチャ
    /// 500".
    /// </summary>
    private string Buttons() =>
        string.Join(
            ", ",
            Stage.Root.GetAllBelow<GachaButton>().Select(button => $"{Text("Word", button.Node)} {Text("ItemNum", button.Node)}")
        );

    /// <summary>
    /// Looks among shown nodes only, so a hidden label fails the test instead of giving its old
    /// text.
    /// </summary>
    private static string Text(string name, Node below) => below.Find(name, hiddenToo: false)!.Get<Label>()!.Text;

    private static int Owned(string code) => MasterVO.Instance.ItemMasterDic[code].have_num;
}
