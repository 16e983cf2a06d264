namespace Orvane.SceneController;

public sealed partial class SoloBattleScene
{
    public void OpenSuspendMenu() { }

    public void OpenStopRepeatMenu() { }

    public void OpenRetireMenu() { }
}
