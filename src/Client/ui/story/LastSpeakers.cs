using Orvane.VO;

namespace Orvane.SceneController;

/// <summary>Who speaks in a story's scenes: one that names nobody goes on with who spoke last from the same place.</summary>
internal sealed class LastSpeakers
{
    /// <returns>Null when nobody is there.</returns>
    public string? Of(SceneVO scene)
    {
        if (scene.speaker_kind is not null)
            byPosition[scene.position_kind] = scene.speaker_kind;
        string? speaker = byPosition.GetValueOrDefault(scene.position_kind);
        return speaker == SceneVO.SPEAKER_NONE ? null : speaker;
    }

    private readonly Dictionary<int, string> byPosition = [];
}
