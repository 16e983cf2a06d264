using Orvane.Core;
using Orvane.SceneController;

namespace Scenes.Raid;

/// <summary>Changes the pass phrase that closes a host's room to strangers. Without one it is open.</summary>
public sealed class RaidPassChangeDialog : DialogBase
{
    public void Initialize() => _pass.Text = SecretRoomKey.Instance.secretKey ?? "";

    public void OnClickDecide()
    {
        if (mode != Mode.Opened)
            return;
        if (_pass.Text.Length is not (0 or (>= 4 and <= 8)))
        {
            ShortMessage.Show("合言葉は4〜8文字で指定してください");
            return;
        }
        SecretRoomKey.Instance.secretKey = _pass.Text;
        SecretRoomKey.Instance.Save();
        Close();
    }

    public void OnClickCancel() => Close();

    [Bound]
    private TextField _pass = null!;
}
