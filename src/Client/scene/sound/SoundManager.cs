namespace Orvane.Core;

/// <summary>The way to all sounds. There are none yet: what is asked for stays silent.</summary>
public partial class SoundManager
{
    public static void PlaySharedSE(SharedSEContainer.KIND kind) { }
}
