using SkiaSharp;

namespace Engine;

// What is gone leaves room behind that nobody returns to the system by himself: an evening would take half as much memory again.
public sealed partial class GameWindow
{
    /// <summary>Drawings: often enough that little comes together, which a frame has time for.</summary>
    private const int betweenPurges = 60;

    /// <summary>
    /// Frames without loading and without taps after which a scene has all that it needs, what was only needed to build it is gone, and nobody waits for
    /// an answer: returning memory holds up one or two frames.
    /// </summary>
    private const int calm = 150;

    /// <summary>Milliseconds for which a texture was on no picture that left.</summary>
    private const int unusedFor = 2000;

    /// <summary>Seconds: lists load something all the time.</summary>
    private const double betweenReturns = 20;

    /// <summary>Bytes.</summary>
    private const long worthStopping = 12 << 20;

    private int drawn;
    private int calmFrames;
    private bool hasLeftovers;
    private bool hasCollected;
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
        hasLeftovers |= stage.Assets.IsLoading;
        if (stage.Assets.IsLoading || stage.Pointer.IsDown)
            calmFrames = 0;
        if (++calmFrames < calm)
            return;
        if (hasCollected)
        {
            hasCollected = false;
            context.PurgeUnusedResources(unusedFor);
            // The smaller sizes of pictures that went to the graphics card stay here for a second time.
            SKGraphics.PurgeResourceCache();
            Task.Run(NativeMemory.GiveBack);
        }
        else if (hasLeftovers && stage.Clock.Real - returned >= betweenReturns)
        {
            // What pictures held is free only when the collector has found them, and their textures a little later.
            (returned, hasLeftovers, hasCollected, calmFrames) = (stage.Clock.Real, false, true, 0);
            stage.Assets.ForgetPastScenes();
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        }
    }

    /// <summary>Only while it stops everything does the collector return what it holds free, and that takes as long as three frames.</summary>
    private static void CollectBetweenScenes(Stage stage)
    {
        if (!stage.IsBetweenScenes)
            return;
        stage.IsBetweenScenes = false;
        stage.Assets.BeginScene();
        if (GC.GetGCMemoryInfo().TotalCommittedBytes - GC.GetTotalMemory(forceFullCollection: false) > worthStopping)
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        // A player who keeps tapping may leave no calm moment in the next scene.
        Task.Run(static () =>
        {
            // The pictures of the old scene are let go by then.
            GC.WaitForPendingFinalizers();
            NativeMemory.GiveBack();
        });
    }
}
