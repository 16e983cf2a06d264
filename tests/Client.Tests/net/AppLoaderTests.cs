/*
 * Sends requests through App.loader to a local server and checks what the player meets when the
 * answer is refused, late, missing or unreadable. A test plans its fault before it sends, since
 * the fault waits for a matching request, and then plays frames until a flag, a message or a log
 * line tells that the answer was dealt with. Much turns on the veil that SceneLoader lays over the
 * screen: requests, scene changes and callers share it, so none may lift it while another still
 * needs it. Logged gathers errors, and tests that provoke some clear it.
 */
using Engine;
using LocalServer.Requests;
using Orvane.Core;
using Orvane.SceneController;

namespace Client.Tests.net;

public class AppLoaderTests : OnlineTest
{
    /// <summary>
    /// The requests below need a logged-in player, so each case starts with one.
    /// </summary>
    public AppLoaderTests()
    {
        LogInAndWait();
    }

    /// <summary>
    /// The server sends a backslash, r, backslash, n as plain characters. Only status 102 turns
    /// them into a real line break; 1, 101 and 103 show them as they came. Status 4 and the HTTP
    /// errors replace the server's text with the game's own words. The last value tells whether
    /// confirming leads to the title or leaves the player where he was.
    /// </summary>
    [Theory]
    [InlineData(Fault.Refuse, 1, "そこまで\\r\\nです", false)]
    [InlineData(Fault.Refuse, 101, "そこまで\\r\\nです", true)]
    [InlineData(Fault.Refuse, 102, "そこまで\nです", true)]
    [InlineData(Fault.Refuse, 103, "そこまで\\r\\nです", true)]
    [InlineData(Fault.Refuse, 4, "不明なステータスを受け取りました。", false)]
    [InlineData(Fault.HttpError, 401, "ログインが必要です。\nタイトル画面に戻ります", true)]
    [InlineData(Fault.HttpError, 409, "通信エラーが発生しました。\n通信状況の良い所でお試し下さい。", true)]
    public void Each_refusal_has_its_words_and_its_way_on(Fault fault, int status, string message, bool endsAtTheTitle)
    {
        Server.Faults.Plan(new PlannedFault("users/resume", fault, status, @"そこまで\r\nです"));
        App.loader.GetJSON("/api/users/resume", callback: _ => Assert.Fail("It was refused."));
        PlayUntilMessage();

        Assert.Equal(message, Message);
        Tap("ConfirmButton");
        // Closing the dialog may start a scene change, so both must be over before the scene's
        // name is compared.
        PlayUntil(() => !DialogManager.isOpenAnyDialog && !SceneLoader.Instance.isLoading);
        Assert.Equal(endsAtTheTitle ? "TapStart" : "Dummy", SceneLoader.Instance.currentSceneName);
        Logged.Clear();
    }

    [Fact]
    public void A_caller_who_takes_refusals_himself_gets_them_without_a_message()
    {
        Server.Faults.Plan(new PlannedFault("users/resume", Fault.Refuse, 2, "いません"));
        string? told = null;
        // Giving an errorCallback takes the place of the usual dialog. MessageOf gets the server's
        // text out of the failed request.
        App.loader.GetJSON("/api/users/resume", errorCallback: request => told = AppLoader.MessageOf(request));
        PlayUntil(() => told is not null);

        Assert.Equal("いません", told);
        Assert.False(DialogManager.isOpenAnyDialog);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_packed_format_is_refused_when_the_answer_comes(bool isPosted)
    {
        if (isPosted)
            App.loader.PostMsgPack<Orvane.VO.PlayerVO>("/api/users/get_display_id", callback: _ => Assert.Fail("Nobody can read it."));
        else
            App.loader.GetMsgPack<Orvane.VO.PlayerVO>("/api/users/resume", callback: _ => Assert.Fail("Nobody can read it."));
        // The failure reaches no callback of the caller, so the log is the only place to see it.
        PlayUntil(() => Logged.Exists(static line => line.Contains("Please implement MessagePack deserializer!")));
        Logged.Clear();
    }

    [Fact]
    public void Nobody_stays_under_a_veil_that_its_caller_has_failed_to_lift()
    {
        // With nonModalHide the caller is to lift the veil himself, but this callback throws
        // before it could. The loader has to do it then, or the game would stay blocked.
        App.loader.GetJSON("/api/users/resume", callback: static _ => throw new InvalidOperationException("broken"), nonModalHide: true);
        PlayUntil(() => Logged.Exists(static line => line.Contains("broken")));
        Play(1);
        Assert.False(SceneLoader.Instance.httpConnectionModalIsActive);
        Logged.Clear();
    }

    [Fact]
    public void An_answer_that_comes_while_the_next_scene_loads_leaves_it_its_veil()
    {
        // The answer is delayed so that it falls into the scene change. Its end must not take away
        // the veil, which by then belongs to the loading scene.
        Server.Faults.Plan(new PlannedFault("users/resume", Fault.Late, 600));
        bool isAnswered = false;
        App.loader.GetJSON("/api/users/resume", callback: _ => isAnswered = true);
        var loader = SceneLoader.Instance;
        loader.LoadSceneAsync(SceneName.Unit);
        PlayUntil(() => isAnswered);
        // Checked at every step of the change, since a veil gone for a moment would already let
        // taps through. Afterwards it has to go by itself.
        while (loader.IsSwitching)
        {
            Assert.True(loader.httpConnectionModalIsActive);
            Frame(0.3);
        }
        PlayUntil(() => !loader.httpConnectionModalIsActive);
    }

    [Fact]
    public void Whoever_taps_on_while_a_scene_comes_presses_nothing_that_he_has_not_seen()
    {
        bool heard = false;
        var loader = SceneLoader.Instance;
        loader.LoadSceneAsync(SceneName.Unit);
        PlayUntil(() => !loader.IsSwitching);
        // Scenes ask the server on their first frames.
        loader.ShowHTTPConnectionModal(AppLoader.MODAL_TYPE.NORMAL);
        DialogManager.Open(YesNoDialog.Build("確認", "灯りを、もうひとつ置きますか？", () => heard = true, null, "はい", "いいえ"));
        Play(1);
        // With wait the veil is not lifted at once. The dialog under it has been open for a
        // second, yet a tap 0.3 seconds later must still be swallowed; the same tap counts once
        // the veil is gone.
        loader.HideHTTPConnectionModal(wait: true);
        Play(0.3);
        Tap("YesButton");
        Assert.False(heard);
        PlayUntil(() => !loader.httpConnectionModalIsActive);
        Pause();
        Tap("YesButton");
        Play(0.5);
        Assert.True(heard);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_comes_back_to_the_window_finds_the_veil_as_he_left_it(bool isVeiled)
    {
        if (isVeiled)
            SceneLoader.Instance.ShowHTTPConnectionModal(AppLoader.MODAL_TYPE.NORMAL);
        bool isAnswered = false;
        App.proxy.userProxy.Resume(() => isAnswered = true);
        // The condition is asked again while the game plays, so the assertion inside it watches
        // the whole wait and not just its end. Resume works beside the veil: it neither lays one
        // nor lifts one that is there.
        PlayUntil(() =>
        {
            Assert.Equal(isVeiled, SceneLoader.Instance.httpConnectionModalIsActive);
            return isAnswered;
        });
        Play(1);
        Assert.Equal(isVeiled, SceneLoader.Instance.httpConnectionModalIsActive);
    }

    [Theory]
    [InlineData(AppLoader.MODAL_TYPE.NORMAL)]
    [InlineData(AppLoader.MODAL_TYPE.NONE)]
    public void An_answer_lifts_no_veil_under_which_another_is_awaited(AppLoader.MODAL_TYPE quickOnes)
    {
        // The first request is held back, so the answer that makes the count 1 is the quick one.
        // Neither its end, with or without a veil of its own, nor a stranger's call to hide may
        // uncover the screen before the second answer.
        Server.Faults.Plan(new PlannedFault("achievements", Fault.Late, 1500));
        int answers = 0;
        App.loader.GetJSON("/api/achievements.json", callback: _ => answers++);
        App.loader.GetJSON("/api/users/resume", callback: _ => answers++, modal: quickOnes);
        PlayUntil(() => answers == 1);
        // Somebody else has waited for a picture.
        SceneLoader.Instance.HideHTTPConnectionModal();
        PlayUntil(() =>
        {
            Assert.True(SceneLoader.Instance.httpConnectionModalIsActive || answers == 2);
            return answers == 2;
        });
        PlayUntil(static () => !SceneLoader.Instance.httpConnectionModalIsActive);
    }

    [Fact]
    public void What_was_sent_beside_the_veil_is_sent_again_beside_it()
    {
        Server.Faults.Plan(new PlannedFault("users/resume", Fault.Stall));
        bool isAnswered = false;
        App.proxy.userProxy.Resume(() => isAnswered = true);
        PlayUntilMessage();
        // Yes sends the request again. It must keep its first manner, so no veil may appear on the
        // second try either.
        Tap("YesButton");
        PlayUntil(() =>
        {
            Assert.False(SceneLoader.Instance.httpConnectionModalIsActive);
            return isAnswered;
        });
    }

    [Fact]
    public void Whoever_waits_for_a_silent_server_is_asked_also_while_the_games_time_stands_still()
    {
        Server.Faults.Plan(new PlannedFault("achievements", Fault.Stall));
        // With the clock's scale at 0 game time stops, so the wait for the server has to be
        // measured in another time, or the question would never come.
        Stage.Clock.Scale = 0;
        bool isAnswered = false;
        App.loader.GetJSON("/api/achievements.json", callback: _ => isAnswered = true);
        PlayUntilMessage();
        Assert.StartsWith("サーバーからの応答がありません", Message);
        // The veil has to give way to the question, otherwise nobody could answer it. The planned
        // stall is used up by the first request, so the repeated one is answered.
        Assert.False(SceneLoader.Instance.httpConnectionModalIsActive);
        Tap("YesButton");
        PlayUntil(() => isAnswered);
    }

    [Fact]
    public void What_is_first_asked_on_a_new_day_leads_to_the_title_instead()
    {
        // A whole day is passed, so the date has changed wherever the test began. Neither request
        // may go out; their callbacks fail the test if one does.
        Time.Advance(24 * 60 * 60);
        App.loader.GetJSON("/api/users/resume", callback: _ => Assert.Fail("It was sent."));
        App.loader.PostJSON("/api/players/home_tap.json", callback: _ => Assert.Fail("The same tap has asked for it."));
        PlayUntilMessage();
        Assert.StartsWith("ログインボーナスが更新されました。", Message);

        // A scene change must not be a way around the message: it has to be there again in the new
        // scene.
        SceneLoader.Instance.LoadSceneAsync(SceneName.Unit);
        PlayUntil(static () => !SceneLoader.Instance.IsSwitching);
        PlayUntilMessage();
        Assert.StartsWith("ログインボーナスが更新されました。", Message);

        var late = ConfirmDialog.Build("確認", "あとから来ました。", null, "決定");
        DialogManager.Open(late);
        // A dialog opened later would cover the message, so the message has to come to the top
        // again. The wait ends when the top dialog is neither missing nor the late one.
        PlayUntil(() => DialogManager.instance.GetTopDialog() is var top && top != null && top != late.Node);
        Assert.StartsWith(
            "ログインボーナスが更新されました。",
            DialogManager.instance.GetTopDialog()!.Find("MainText")!.Get<Label>()!.Text
        );

        // Home does so for a story that it then asks for.
        SceneLoader.Instance.ShowHTTPConnectionModal(AppLoader.MODAL_TYPE.NORMAL);
        // Nobody here lifts the veil just laid, so the loader must, or the button could not be
        // tapped.
        PlayUntil(static () => !SceneLoader.Instance.httpConnectionModalIsActive);
        Tap("ConfirmButton");
        PlayUntil(static () => SceneLoader.Instance.currentSceneName == SceneName.TapStart && !SceneLoader.Instance.IsSwitching);
        Assert.False(DialogManager.isOpenAnyDialog);
    }
}
