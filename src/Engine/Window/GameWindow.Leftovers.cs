namespace Engine;

// What is gone leaves room behind that nobody returns to the system by himself: an evening would take half as much memory again.
public sealed partial class GameWindow
{
    /// <summary>Drawings: often enough that little comes together, which a frame has time for.</summary>
    private const int betweenPurges = 60;

    /// <summary>Frames without loading after which a new scene has all that it needs, and what was only needed to build it is gone.</summary>
    private const int calm = 150;

    /// <summary>Seconds: lists load something all the time.</summary>
    private const double betweenReturns = 20;

    private int drawn;
    private int calmFrames;
    private double returned;

    /// <summary>The graphics library keeps the textures of images that are gone, for others of the very same size, which hardly ever come.</summary>
    private void ForgetOldTextures()
    {
        if (++drawn % betweenPurges == 0)
            context.PurgeUnlockedResources(scratchResourcesOnly: true);
    }

    /// <summary>The old scene, and all that was read to build the new one: left to itself, the collector would let it lie for minutes.</summary>
    private void GiveBackLeftovers(Stage stage)
    {
        calmFrames = stage.Assets.IsLoading ? 0 : calmFrames + 1;
        if (calmFrames != calm || stage.Clock.Real - returned < betweenReturns)
            return;
        returned = stage.Clock.Real;
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        Task.Run(NativeMemory.GiveBack);
    }
}
