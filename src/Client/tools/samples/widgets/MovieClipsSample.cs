/*
 * Builds one sheet from a template and starts five movie clips on it. Show only creates the
 * template; the sheet component does the rest in OnStarted. There four clips share the one asset
 * found on the sheet, and the boss gets an enemy's graphic instead. Each clip is initialized
 * before it is told to play.
 */
using Orvane.SwfMovieClip;

namespace Orvane.Tools;

/// <summary>Clips of single pictures.</summary>
public sealed class MovieClipsSample : ISample
{
    public void Show(Stage stage) => stage.Assets.Template("templates/samples/widgets/MovieClips").Create();
}

public sealed class MovieClipsSheet : Component
{
    protected override void OnStarted()
    {
        var asset = Get<MovieClipAsset>()!;
        _flying.Initialize(asset, "");
        _flying.GotoAndPlay(EffectMovieClip.MotionLabel, true, 1, null);
        _resting.Initialize(asset);
        _resting.GotoAndPlay("stay_f", true, 1, null);
        _stone.Initialize(asset);
        _stone.GotoAndPlay("default", true, 1, null);
        _stone.SetStoneMaterial();
        _stone.Stop();
        _walker.Initialize(asset);
        _walker.GotoAndPlay("walk_b", true, 0.6f, null);
        _walker.walkDirection = UnitMovieClip.WalkDirection.FrontRight;
        // Takes the last of the sample enemies, so that list must not be empty.
        _boss.Initialize(SampleRows.Enemies[^1].graphic);
    }

    [Bound]
    private EffectMovieClip _flying = null!;

    [Bound]
    private NPCMovieClip _resting = null!;

    [Bound]
    private UnitMovieClip _stone = null!;

    [Bound]
    private UnitMovieClip _walker = null!;

    [Bound]
    private EnemyMovieClip _boss = null!;
}
