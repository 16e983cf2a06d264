using Orvane.Core;
using Orvane.SceneController;

namespace Orvane.Tools;

/// <summary>
/// A screen whose class is still to come: the template in its final place, filled with the game's own people and things. Its objects have the
/// names of the fields that the class will bind; with the class, the sample opens the real one.
/// </summary>
public abstract class LayoutSample : ISample
{
    public virtual IReadOnlyList<string> States => [];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        Open(stage);
    }

    public virtual void Enter(Stage stage, string state) { }

    protected abstract void Open(Stage stage);

    /// <summary>A scene's own page, below the header.</summary>
    protected static Node OpenPage(Stage stage, string template, string title, string note)
    {
        var page = stage.Assets.Template("templates/" + template).Create(SceneLoader.Instance.mainContentGO);
        var menu = SampleGame.OpenHeader();
        menu.SetTitleText(title, note);
        menu.ShowReturnButton(static () => { });
        return page;
    }

    /// <summary>A screen that covers the header too.</summary>
    protected static Node OpenScreen(Stage stage, string template)
    {
        var screen = stage.Assets.Template("templates/" + template).Create();
        ScreenManager.Open(screen.Add<LayoutScreen>(), behindHeader: false);
        return screen;
    }

    /// <summary>A dialog over a place.</summary>
    protected static Node OpenDialog(Stage stage, string template, string place = "places/library-hall")
    {
        if (!DialogManager.isOpenAnyDialog)
            stage.Assets.Template("templates/samples/Room").Create(SceneLoader.Instance.mainContentGO).Get<Scenery>()!.Place =
                stage.Assets.Scenery(place);
        var dialog = stage.Assets.Template("templates/" + template).Create();
        DialogManager.Open(dialog.Add<LayoutDialog>());
        return dialog;
    }
}

public sealed class LayoutScreen : ScreenBase;

public sealed class LayoutDialog : DialogBase;
