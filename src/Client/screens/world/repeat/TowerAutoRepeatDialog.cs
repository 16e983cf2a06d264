using Orvane.SceneController;

namespace Scenes.World;

/// <summary>Climbs a tower by itself, up to the top, and may close the game then.</summary>
public sealed class TowerAutoRepeatDialog : DialogBase
{
    /// <param name="onDecide">Gets whether the game closes at the end. The dialog stays: the battle's scene takes its place.</param>
    public void Initialize(Action<bool> onDecide)
    {
        Node.Active = true;
        _quitCheckMark.Active = false;
        this.onDecide = onDecide;
    }

    public void OnClickCheckButton() => _quitCheckMark.Active = !_quitCheckMark.Active;

    public void OnClickDecideButton()
    {
        if (mode == Mode.Opened)
            onDecide(_quitCheckMark.Active);
    }

    public void OnClickCancelButton() => Close();

    [Bound]
    private Node _quitCheckMark = null!;

    private Action<bool> onDecide = null!;
}
