using Engine;
using LocalServer.Tests;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;

namespace Client.Tests.scene;

/// <summary>A player who taps everywhere at once, turns to other scenes meanwhile and presses the back key.</summary>
public class RandomTapsTests : SceneTest
{
    [Theory]
    [MemberData(nameof(Seeds))]
    public void Whatever_is_tapped_some_control_answers_in_the_end(int seed)
    {
        // A player of its own, whoever played before.
        SampleGame.LogIn();
        // No page may open in a browser.
        PublisherPages.ContactForm = PublisherPages.OfficialSite = "";
        var chance = new Random(seed);
        Loader.globalMenu.Initialize(App.core.playerVO);
        for (int frame = 0; frame < 3000; frame++)
        {
            Act(chance);
            Frame();
        }
        Assert.True(TestScene.Story.Count > 1, "The taps led nowhere.");
        Stage.Pointer.Up(Stage.Pointer.Position);
        Arrive();
        Arrive();
        Play(1);
        CloseWhatIsTold();

        Assert.Equal(
            "switching False, veil False, dialogs ",
            $"switching {Loader.IsSwitching}, veil {Loader.httpConnectionModalIsActive}, dialogs {string.Join(' ', DialogManager.dialogBaseCollection)}"
        );
        // Requests without a server may have led to the title, which forgets the player and has no header.
        if (Loader.currentSceneName != SceneName.TapStart)
        {
            SampleGame.LogIn();
            Tap("Btn_menu");
            Play(0.5);
            Assert.IsType<ShortcutDialog>(Assert.Single(DialogManager.dialogBaseCollection));
        }
        // What may be told on the way is no fault: a dialog that is closed too early, a piece of music that is overtaken.
        Logged.RemoveAll(static line => !line.Contains("Exception"));
    }

    /// <summary>Requests that find no server fail in real time, under the veil, each failure is told, and some lead to the title.</summary>
    private void CloseWhatIsTold()
    {
        int quietFrames = 0;
        for (int i = 0; i < 600 && quietFrames < 30; i++)
        {
            SpinWait.SpinUntil(static () => !ServerRequest.IsAnyUnderway, TestServer.LongestWait);
            Frame(0.05);
            PictureTaker.AwaitAssets(Stage);
            bool isWaiting = DialogManager.isOpenAnyDialog || Loader.IsSwitching || Loader.httpConnectionModalIsActive;
            quietFrames = isWaiting ? 0 : quietFrames + 1;
            if (DialogManager.isOpenAnyDialog && i % 12 == 0)
                Stage.PressBack();
        }
    }

    public static TheoryData<int> Seeds => [.. Enumerable.Range(1, 10)];

    private void Act(Random chance)
    {
        var size = Stage.DesignSize;
        switch (chance.Next(400))
        {
            case < 60:
                Stage.Pointer.Down(new(chance.Next((int)size.X) - size.X / 2, chance.Next((int)size.Y) - size.Y / 2));
                break;
            case < 200:
                Stage.Pointer.Up(Stage.Pointer.Position);
                break;
            case < 204:
                Loader.LoadSceneAsync(chance.GetItems(scenes, 1)[0]);
                break;
            case < 212:
                Stage.PressBack();
                break;
            case 212:
                DialogManager.Open(YesNoDialog.Build("", "", () => Loader.LoadSceneAsync("Second"), null, "はい", "いいえ"));
                break;
            case 213:
                var node = new Node("File");
                _ = new Node("Window", node);
                ScreenManager.Open(node.Add<ScreenBase>(), backModal: true);
                break;
        }
    }

    private static readonly string[] scenes = ["First", "Second", "Third", "World", "Nowhere"];
}
