namespace Orvane.SceneController;

/// <summary>A window that keeps taps away while it waits for something. A message that the player confirms lets them through again.</summary>
public interface IGuardsTaps
{
    void ChangeGuardStatus(bool isGuarding);
}
