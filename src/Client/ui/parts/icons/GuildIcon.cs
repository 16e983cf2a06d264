/*
 * Shows a chosen emblem, or a sign in its place when there is no key ring or its path is empty.
 * Both cases end in ShowNone, which undoes what SetGuildIcon shows.
 */
using Orvane.VO;

namespace Scenes.Shared;

/// <summary>The emblem of an alliance of players, or the sign that none is chosen.</summary>
public sealed class GuildIcon : Icon.LoadingIcon
{
    public void Initialize(KeyRingMasterVO? keyRingMasterVO)
    {
        if (keyRingMasterVO is not null)
            SetGuildIcon(keyRingMasterVO.asset_bundle_keyring_icon_path);
        else
            ShowNone();
    }

    public void SetGuildIcon(string path)
    {
        if (path.Length == 0)
        {
            ShowNone();
            return;
        }
        Load(_iconImage, path);
        _nonSelectedGO.Show(false);
    }

    [Bound(Optional = true)]
    private Image? _iconImage;

    [Bound(Optional = true)]
    private Node? _nonSelectedGO;

    private void ShowNone()
    {
        // Comes first, so that an emblem still loading doesn't appear after the place was declared
        // empty.
        DisposeLoadSubscription();
        if (_iconImage != null)
            _iconImage.Enabled = false;
        _nonSelectedGO.Show(true);
    }
}
