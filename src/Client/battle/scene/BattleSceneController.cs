using Orvane.Core;

namespace Orvane.SceneController;

/// <summary>A scene in which a battle is fought: the game's header has no place there, and it brings music of its own.</summary>
public abstract class BattleSceneController : SceneControllerBase
{
    public override DisplayType displayType => DisplayType.Battle;

    public override string bgmName => bgmNone;

    /// <summary>What follows the battle, hidden at first. It is made as late as that: so much sooner the battle begins.</summary>
    public Node Results => results == null ? results = MakeResults() : results;

    /// <summary>Reads its pictures beside the battle and makes it ready.</summary>
    protected void PrepareResults() => Stage.Assets.PrepareTemplate(resultsTemplate, _ =>
        {
            if (this != null && results == null)
                results = MakeResults();
        });

    protected override void OnEnabled() => SceneLoader.Instance.globalMenu.OriginalNotActive();

    /// <summary>Not before: whoever shows the scene once more while it leaves would hide the header again.</summary>
    protected override void OnDestroyed()
    {
        var menu = SceneLoader.Instance.globalMenu;
        // At the end of the game the header may have gone first.
        if (menu != null)
            menu.rootGO.Active = true;
    }

    private const string resultsTemplate = "templates/battle/scene/Results";

    private Node? results;

    private Node MakeResults()
    {
        var made = Stage.Assets.Template(resultsTemplate).Create(Node);
        made.Name = "Results";
        return made;
    }
}
