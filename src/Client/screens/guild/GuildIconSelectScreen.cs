using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Guild;

/// <summary>The drawer of emblems. What is chosen goes to the screen below: the form of a new alliance, or an alliance that changes its own.</summary>
public sealed class GuildIconSelectScreen : ScreenBase
{
    /// <param name="iconPath">The emblem to mark first; empty for none.</param>
    public void Initialize(string iconPath)
    {
        _scrollView.Chosen = Preview;
        _scrollView.Init([.. App.core.keyRingMasterDic.Values], iconPath);
        Preview(_scrollView.selectedKeyRingMaster);
    }

    public void OnClickDecide()
    {
        var choice = _scrollView.selectedKeyRingMaster;
        var below = ScreenManager.GetPreScreen(1);
        if (below is CreateGuildScreen form)
        {
            form.Initialize(choice);
            ScreenManager.Return();
        }
        else if (below is GuildScreen screen && choice is not null)
        {
            App.proxy.guildProxy.UpdateIconImage(App.core.playerVO.guild_id, choice.asset_bundle_keyring_icon_path, () =>
            {
                if (this == null || screen == null)
                    return;
                screen.guildVO.icon_name = choice.asset_bundle_keyring_icon_path;
                screen.Initialize(screen.guildVO);
                ScreenManager.Return();
            });
        }
    }

    [Bound]
    private GuildIconListScrollView _scrollView = null!;

    /// <summary>How it looks on the cloth.</summary>
    [Bound]
    private GuildIcon _guildIcon = null!;

    [Bound]
    private GuildCloth _cloth = null!;

    private void Preview(KeyRingMasterVO? emblem)
    {
        _guildIcon.Initialize(emblem);
        _cloth.Show(emblem?.asset_bundle_keyring_icon_path ?? "");
    }
}
