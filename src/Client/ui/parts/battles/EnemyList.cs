using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Shared;

/// <summary>Who waits in a battle, and how many of each. A tap tells more about all of them.</summary>
public sealed class EnemyList : Component
{
    /// <param name="countOf">Gets an enemy's code.</param>
    public void Show(List<EnemyUnitMasterVO> enemies, Func<string, int> countOf)
    {
        this.enemies = enemies;
        counts = enemies.ConvertAll(enemy => countOf(enemy.code));
        _view.Content.ClearChildren();
        foreach (var (enemy, count) in enemies.Zip(counts))
        {
            var icon = Dialogs.New<EnemyIcon>(_view.Content);
            icon.Set(enemy, count);
            icon.ListenToTaps(() => OpenInfo());
        }
    }

    /// <summary>The first of them; null when nobody waits.</summary>
    public Node? First => _view.Content.ChildCount == 0 ? null : _view.Content[0];

    public EnemyInfoDialog OpenInfo()
    {
        var dialog = Dialogs.New<EnemyInfoDialog>();
        dialog.Initialize(enemies, counts);
        DialogManager.Open(dialog);
        return dialog;
    }

    [Bound]
    private ScrollView _view = null!;

    private List<EnemyUnitMasterVO> enemies = [];
    private List<int> counts = [];
}
