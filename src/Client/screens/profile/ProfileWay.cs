using Orvane.Core;
using Orvane.SceneController;

namespace Scenes.Home;

public sealed class ProfileWay() : Way(Place.Profile)
{
    /// <summary>Goes home first: what is changed there shows on its fighter.</summary>
    public const string atHome = "home";

    public override void Enter(string code)
    {
        if (code == atHome && SceneLoader.Instance.currentSceneName != SceneName.Home)
            HomeSceneController.LoadFor(Show);
        else
            Show();
    }

    private static void Show()
    {
        // What he changes there shows in the header.
        Action changed = SceneLoader.Instance.globalMenu.ShowProfile;
        var dialog = Dialogs.New<ProfileDialog>();
        dialog.Initialize(changed, changed, changed);
        DialogManager.Open(dialog, createFirstModal: true);
    }
}
