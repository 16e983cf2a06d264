using Orvane.Core;
using Orvane.SceneController;

namespace Scenes.Home;

public sealed class ProfileWay() : Way(Place.Profile)
{
    public override void Enter(string code)
    {
        // What he changes there shows in the header.
        Action changed = SceneLoader.Instance.globalMenu.ShowProfile;
        var dialog = Dialogs.New<ProfileDialog>();
        dialog.Initialize(changed, changed, changed);
        DialogManager.Open(dialog, createFirstModal: true);
    }
}
