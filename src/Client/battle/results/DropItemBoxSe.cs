using Orvane.Core;
using Orvane.Sound;

namespace Orvane.Battle;

/// <summary>How a chest sounds. Its clips call.</summary>
public sealed class DropItemBoxSe : Component
{
    public void SE_Drop() => SoundManager.Instance.PlaySE(seDrop);

    public void SE_Open() => SoundManager.Instance.PlaySE(seOpen);

    private static readonly SEData seDrop = new(),
        seOpen = new();
}
