using Orvane.VO;

namespace Scenes.Shared;

/// <summary>The open file of a battle: where it is, what is written about it, and who waits there.</summary>
public sealed class BattleFile : Component
{
    public string Title => _titleText.Text;

    /// <param name="placeName">Its picture; null when it has none of its own.</param>
    /// <param name="countOf">Gets an enemy's code.</param>
    public void Show(string title, string description, string? placeName, List<EnemyUnitMasterVO> enemies, Func<string, int> countOf)
    {
        _titleText.Text = title;
        _descriptionText.Text = description;
        _picture.Show(placeName, enemies);
        _enemies.Show(enemies, countOf);
    }

    [Bound]
    private Label _titleText = null!,
        _descriptionText = null!;

    [Bound]
    private BattleFilePicture _picture = null!;

    [Bound]
    private EnemyList _enemies = null!;
}
