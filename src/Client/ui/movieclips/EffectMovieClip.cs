/*
 * Plays an effect's single motion and starts and stops its sound along with it, where an empty se
 * means no sound.
 */
using System.Numerics;
using Orvane.Core;

namespace Orvane.SwfMovieClip;

/// <summary>An effect with the sound that belongs to it.</summary>
public sealed class EffectMovieClip : UnitMovieClip
{
    public const string MotionLabel = "default";

    public void Initialize(MovieClipAsset asset, string se)
    {
        Initialize(asset);
        this.se = se;
        if (World != null)
            World.OffSet(0, 0);
        Node.Scale = new Vector2(1.2f);
    }

    public void SetSEName(string seName) => se = seName;

    public override void GotoAndPlay(string label, bool loop, float speed, Action? callback)
    {
        // Checked first, so a wrong label throws before picture or sound begins.
        if (label != MotionLabel)
            throw new ArgumentException("invalid effect label:" + label);
        base.GotoAndPlay(label, loop, speed, callback);
        if (se.Length > 0)
            SoundManager.Instance.LoadAndPlaySE(se);
    }

    public override void Stop()
    {
        base.Stop();
        if (se.Length > 0)
            SoundManager.Instance.StopSE(se);
    }

    public override void Clear()
    {
        base.Clear();
        // Stop finds the sound by this name, so it has to run before Clear if the sound is to end.
        se = "";
    }

    private string se = "";
}
