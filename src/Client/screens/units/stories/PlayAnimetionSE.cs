using Orvane.Sound;

namespace Scenes.Unit.Memory;

/// <summary>The effects of a memory, which its clips call by their places.</summary>
public sealed class PlayAnimetionSE : PoemSound
{
    public void PlaySE(int index) => PlaySe(index);
}
