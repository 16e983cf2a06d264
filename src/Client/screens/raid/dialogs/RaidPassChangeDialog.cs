using Orvane.Core;
using Orvane.SceneController;

namespace Scenes.Raid;

/// <summary>Changes the pass phrase that closes a host's room to strangers. Without one it is open.</summary>
public sealed class RaidPassChangeDialog : DialogBase
{
    public void Initialize() => _pass.Text = SecretRoomKey.Instance.secretKey ?? "";

    public void OnClickDecide()
    {
        if (mode == Mode.Opened && PassPhrase.Save(_pass.Text))
            Close();
    }

    public void OnClickCancel() => Close();

    [Bound]
    private TextField _pass = null!;
}
