/*
 * Checks the veil that covers the game during a connection: which tip is drawn, whether it shows a
 * picture or words, how it fades, and whether taps get through meanwhile. SetTips replaces the
 * master data and Drawn replaces chance, so each draw is known beforehand. The other tests drive
 * the veil through the SceneLoader and read its nodes, its opacity and its active flag.
 */
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Rules.Protocol;

namespace Client.Tests.ui;

/// <summary>The connection veil, and what there is to read on it.</summary>
public class VeilTests : GameTest
{
    [Theory]
    [InlineData(0, "first")]
    [InlineData(2, "first")]
    [InlineData(3, "second")]
    public void The_next_tip_is_drawn_by_weight(int drawn, string expected)
    {
        // Outside of events only "first" and "second" take part, with weights of 3 and 1. Of the
        // numbers 0 to 3, the first three fall to "first" and the last to "second"; the heavy tips
        // of other kinds must not shift that.
        SetTips(Tip("lost", 11, 50), Tip("first", 10, 3), Tip("feast", 20, 50, "event"), Tip("second", 10, 1));
        App.Chance = new Drawn(drawn);
        var tips = new Tips();
        Assert.EndsWith(expected, tips.NextDownloadImagePath(isEvent: false));
        Assert.Equal(expected, tips.currentTips.image_name);

        // Without an event code no event tip fits, and the path stays empty. Once the code is set,
        // "feast" is the one that matches.
        tips.NextDownloadImagePath(isEvent: true);
        Assert.Equal("", tips.downloadEventImagePath);
        tips.CurrentEventCode = "event";
        Assert.EndsWith("feast", tips.NextDownloadImagePath(isEvent: true));
    }

    [Fact]
    public void A_picture_that_is_not_there_yet_gives_way_to_words()
    {
        const string picture = "tips_0001";
        var tip = Tip(picture, 10, 1);
        SetTips(tip);
        Veil.Show(tip, showLoadingIcon: true);
        // The picture is not loaded and no tip has words, so neither is shown, nor the dark
        // ground.
        Assert.Equal((false, false, false), Seen);

        SetTips(
            tip,
            new()
            {
                kind = 10,
                weight = 1,
                content = "読むもの",
            }
        );
        // The same tip is asked for, but its picture is still missing, so the words of the other
        // record step in.
        Veil.Show(tip, showLoadingIcon: true);
        Assert.Equal((true, false, true), Seen);
        Assert.Equal("読むもの", Find("TextTipsText").Get<Label>()!.Text);

        bool isThere = false;
        SceneLoader.Instance.LoadAssetBundleAsync<Picture>(tip.image_path, _ => isThere = true);
        // The veil does not wait for a picture itself; it shows one only if it is loaded by the
        // time of the call.
        PlayUntil(() => isThere, "the picture");
        Veil.Show(tip, showLoadingIcon: true);
        Assert.Equal((false, true, true), Seen);
    }

    [Fact]
    public void Two_waits_in_a_row_show_one_veil()
    {
        var loader = SceneLoader.Instance;
        loader.ShowHTTPConnectionModal(AppLoader.MODAL_TYPE.NORMAL);
        Play(0.3);
        // Also while a battle stands still.
        Stage.Clock.Scale = 0;
        loader.HideHTTPConnectionModal(wait: true);
        Play(0.3);
        // Comes 0.3 seconds after the hiding was asked for, while that still waits. It must call
        // the hiding off, or the veil would be gone after the second played next.
        loader.ShowHTTPConnectionModal(AppLoader.MODAL_TYPE.CLEAR_IMAGE);
        Play(1);
        Assert.Equal((true, 1f), (loader.httpConnectionModalIsActive, Veil.Node.Opacity));
        loader.HideHTTPConnectionModal(wait: true);
        // Hiding with wait first leaves the veil as it is: full after 0.3 seconds, gone after 0.7.
        Play(0.3);
        Assert.Equal(1, Veil.Node.Opacity);
        Play(0.4);
        Assert.Equal((false, 0f), (loader.httpConnectionModalIsActive, Veil.Node.Opacity));
    }

    /// <summary>A scene that is still dark hears nobody.</summary>
    [Theory]
    [InlineData(AppLoader.MODAL_TYPE.NORMAL, 0.3, true)]
    [InlineData(AppLoader.MODAL_TYPE.NORMAL, 1, false)]
    [InlineData(AppLoader.MODAL_TYPE.NORMAL_BLACK, 0.3, false)]
    public void Whoever_taps_while_the_veil_fades_is_heard_if_he_sees_what_he_taps(
        AppLoader.MODAL_TYPE kind,
        double answersAfter,
        bool isHeard
    )
    {
        bool heard = false;
        DialogManager.Open(YesNoDialog.Build("確認", "灯りを、もうひとつ置きますか？", () => heard = true, null, "はい", "いいえ"));
        // Lets the dialog finish opening, so that only the veil can swallow the tap.
        Play(1);
        SceneLoader.Instance.ShowHTTPConnectionModal(kind);
        Play(answersAfter);
        SceneLoader.Instance.HideHTTPConnectionModal();
        // Far shorter than the fading, so the tap falls into it. A plain veil that stood for 0.3
        // seconds lets it through; one that stood for a second, or a black one, does not.
        Play(0.05);
        Tap("YesButton");
        Play(0.5);
        Assert.Equal(isHeard, heard);
    }

    private static HTTPConnectionModal Veil => SceneLoader.Instance.httpConnectionModal;

    private (bool Text, bool Picture, bool IsDark) Seen => (IsShown("TextTips"), IsShown("ImageTips"), IsShown("BackgroundImage"));

    private static TipsMasterVO Tip(string picture, int kind, int weight, string eventCode = "") =>
        new()
        {
            image_name = picture,
            kind = kind,
            weight = weight,
            event_code = eventCode,
        };

    /// <summary>
    /// Puts a set of master data in place that holds nothing but these tips, so other tables are
    /// empty for the rest of the test.
    /// </summary>
    private static void SetTips(params TipsMasterVO[] tips)
    {
        var rows = RecordBinder.Empty<MasterVO>();
        rows.tips_masters = [.. tips];
        MasterAsset.Instance = new MasterAsset { masterVO = rows };
    }

    /// <summary>
    /// Gives the same number at each draw, cut to the highest allowed: 3 with a limit of 4 stays 3,
    /// with a limit of 2 it becomes 1. Only Next with a single limit is replaced.
    /// </summary>
    private sealed class Drawn(int number) : Random
    {
        public override int Next(int maxValue) => Math.Min(number, maxValue - 1);
    }
}
