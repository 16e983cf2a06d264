using Orvane.Core;
using Orvane.VO;

namespace Scenes.Unit.Memory;

/// <summary>One memory: a picture, and what is said over it.</summary>
public sealed class MemoryStoryMessage : Component
{
    /// <param name="isBurstBreak">The second picture.</param>
    /// <param name="onEnd">It is over.</param>
    public void Initialize(MemoryMasterVO? memory, bool isBurstBreak, Action? onEnd)
    {
        SceneLoader.Instance.HideHTTPConnectionModal(false);
        NotYet.Tell("闘士の思い出");
        Node.Destroy();
        onEnd?.Invoke();
    }
}
