using Orvane.Core;

namespace Orvane.SceneController;

/// <summary>A scene in which a battle is fought: the game's header has no place there, and it brings music of its own.</summary>
public abstract class BattleSceneController : SceneControllerBase
{
    public override DisplayType displayType => DisplayType.Battle;

    public override string bgmName => bgmNone;

    protected override void OnEnabled() => SceneLoader.Instance.globalMenu.OriginalNotActive();

    /// <summary>Not before: whoever shows the scene once more while it leaves would hide the header again.</summary>
    protected override void OnDestroyed()
    {
        var menu = SceneLoader.Instance.globalMenu;
        // At the end of the game the header may have gone first.
        if (menu != null)
            menu.rootGO.Active = true;
    }
}
