/*
 * Logs in from the title against a real server, first undisturbed and then with one link of the
 * chain spoiled: the access points, the master data, the login or the live connection. A fault is
 * planned on the server before LogIn is called; the frames that follow carry the requests, so
 * progress comes only through Play and PlayUntil. The tests share isIn, which the login's callback
 * sets, to tell a login that came through from one that ended in a message. After most failures
 * the same client has to get in at the second try.
 */
using LocalServer.Requests;
using Orvane.Core;
using Orvane.VO;

namespace Client.Tests.net;

public class LoginChainTests : OnlineTest
{
    /// <summary>
    /// Starts as false in each case, since xUnit makes a new instance of the class for each of
    /// them.
    /// </summary>
    private bool isIn;

    public LoginChainTests()
    {
        SceneLoader.Instance.Begin(SceneName.TapStart);
        Play(1);
    }

    [Fact]
    public void A_tap_brings_the_master_data_the_player_and_the_live_connection()
    {
        LogIn(() => isIn = true);
        PlayUntil(() => isIn);

        Assert.True(App.core.playerVO.IsPersisted);
        Assert.NotEmpty(MasterVO.Instance.QuestMasterDic);
        Assert.NotEmpty(LoginID.Instance.uuid);
        PlayUntil(() => IsFree);
    }

    [Theory]
    [InlineData("access_points", Fault.Refuse, "満員です")]
    [InlineData("access_points", Fault.HttpError, "通信エラーが発生しました。")]
    [InlineData("access_points", Fault.Rubbish, "通信エラーが発生しました。")]
    [InlineData("games/masters", Fault.Refuse, "満員です")]
    [InlineData("games/masters", Fault.HalfBody, "通信エラーが発生しました。")]
    [InlineData("games/masters", Fault.WrongLength, "通信エラーが発生しました。")]
    [InlineData("games/masters", Fault.Rubbish, "通信エラーが発生しました。")]
    [InlineData("users/login", Fault.Refuse, "ログインできませんでした。")]
    [InlineData("users/login", Fault.NoStatus, "不明なステータスを受け取りました。")]
    [InlineData("users/login", Fault.Rubbish, "通信エラーが発生しました。")]
    [InlineData("users/login", Fault.DieBefore, "ネットワークが切断したため、")]
    [InlineData("users/login", Fault.DieAfter, "ネットワークが切断したため、")]
    public void Whatever_fails_is_told_and_the_next_tap_works(string step, Fault fault, string message)
    {
        // The planned text 満員です reaches the player when the access points or the masters are
        // refused; a refused login shows the client's own sentence instead. The number is 500 for
        // HttpError and 1 for the other faults.
        Server.Faults.Plan(new PlannedFault(step, fault, fault == Fault.HttpError ? 500 : 1, "満員です"));
        LogIn(() => isIn = true);
        PlayUntilMessage();

        Assert.StartsWith(message, Message);
        Tap("ConfirmButton");
        // IsFree does not look at dialogs, so the closing of the message is awaited separately.
        PlayUntil(() => IsFree && !Orvane.SceneController.DialogManager.isOpenAnyDialog);
        Assert.False(isIn);

        // The first login has used up the planned fault, so the same step now answers properly.
        LogIn(() => isIn = true);
        PlayUntil(() => isIn);
        Logged.Clear();
    }

    [Theory]
    [InlineData("access_points", "[]")]
    [InlineData("games/masters", "[]")]
    [InlineData("games/masters", "{}")]
    [InlineData("users/login", "null")]
    [InlineData("users/login", "{}")]
    public void An_answer_of_another_shape_ends_at_the_title(string step, string answer)
    {
        // Here the planned message is the body itself: valid JSON, but a list, an empty object or
        // null where the client wants a filled record.
        Server.Faults.Plan(new PlannedFault(step, Fault.Rubbish, Message: answer));
        LogIn(() => isIn = true);
        PlayUntilMessage();
        Tap("ConfirmButton");
        PlayUntil(() => IsFree && !Orvane.SceneController.DialogManager.isOpenAnyDialog);
        Assert.False(isIn);

        LogIn(() => isIn = true);
        PlayUntil(() => isIn);
        Logged.Clear();
    }

    [Theory]
    [InlineData("NoButton", false)]
    [InlineData("YesButton", true)]
    public void A_server_that_says_nothing_is_asked_again_or_given_up(string answer, bool comesIn)
    {
        Server.Faults.Plan(new PlannedFault("users/login", Fault.Stall));
        LogIn(() => isIn = true);
        // Once the masters are there, only the login is left to hang, so the time played next
        // counts against that request.
        PlayUntil(() => MasterAsset.Instance.masterVO is not null);
        Play(61);
        Assert.StartsWith("サーバーからの応答がありません", Message);

        Tap(answer);
        // With NoButton isIn already equals comesIn, so only IsFree is awaited; with YesButton the
        // repeated login has to come through.
        PlayUntil(() => isIn == comesIn && IsFree);
        Logged.Clear();
    }

    [Fact]
    public void A_live_connection_that_never_comes_ends_at_the_title()
    {
        LogIn(() => isIn = true);
        PlayUntil(() => isIn && IsFree);
        // Reset, so that a call of the callback given to RestartFaye would show.
        isIn = false;
        // Nobody ever listens there.
        App.Instance!.RestartFaye("", "ws://127.0.0.1:1/faye", () => isIn = true, null);
        PlayUntilMessage();

        Assert.StartsWith("ネットワークが切断したため、", Message);
        Tap("ConfirmButton");
        PlayUntil(() => SceneLoader.Instance.currentSceneName == SceneName.TapStart && IsFree);
        Assert.False(isIn);
        Expect("WebSocket Closed", "The live connection has not been confirmed");

        // He has not seen today's stamps yet, and the server tells of them once.
        LogIn(App.Instance!.OnInitializeComplete);
        // The game's own OnInitializeComplete takes the place of the flag, so the scene changes as
        // it does for a player.
        PlayUntil(() => SceneLoader.Instance.currentSceneName == SceneName.LoginBonus && IsFree, "the stamps of the day");
    }
}
