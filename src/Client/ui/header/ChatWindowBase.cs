using Orvane.VO;

namespace Orvane.SceneController;

/// <summary>What the header opens with its chat button, over any scene.</summary>
public abstract class ChatWindowBase : Component
{
    public abstract bool IsOpened { get; }

    /// <param name="fromRaid">One can't leave for somebody's room now.</param>
    public abstract void Open(bool fromRaid);

    /// <param name="onFinishClose">Runs when it is gone; not at all when it was closed already.</param>
    public abstract void Close(Action? onFinishClose = null);

    /// <summary>Opens at the letters to that player.</summary>
    public abstract void OpenForPersonalChat(PlayerVOBase player);

    /// <summary>Whoever logs in next finds nothing of this player's talks.</summary>
    public abstract void Forget();

    /// <summary>While the player looks at the scene alone, no balloon shows what is said.</summary>
    public abstract void SetSuppressChatBaloon(bool isSuppressed);
}
