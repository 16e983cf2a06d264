/*
 * Puts a clip on its node and passes playback on to it. Initialize chooses a world clip or an
 * interface clip by what stands above the node, and playback calls pass over a missing clip, as
 * before Initialize or after Dispose. Label, turning and walking direction are read from the clip
 * and not kept here.
 */
using Newtonsoft.Json;
using Orvane.Battle;
using Orvane.Core;
using Scenes.Shared;

namespace Orvane.SwfMovieClip;

/// <summary>Somebody who is shown by a clip: with a direction to walk in, and able to turn to stone.</summary>
public class UnitMovieClip : Component
{
    public enum WalkDirection
    {
        None = 0,
        FrontLeft = 1,
        FrontRight = 2,
        BackLeft = 3,
        BackRight = 4,
    }

    public Material? material { get; protected set; }

    public string currentLabel => swfMovieClip == null ? "" : swfMovieClip.currentLabel;

    public bool reverse
    {
        get => swfMovieClip != null && swfMovieClip.reverse;
        set
        {
            if (swfMovieClip != null)
                swfMovieClip.reverse = value;
        }
    }

    /// <summary>Setting it changes a walk that is under way; whoever does not walk does not turn.</summary>
    public WalkDirection walkDirection
    {
        // Derived from the label and reverse: walk_f is FrontLeft, or FrontRight when reversed. A
        // walking label without _f counts as back.
        get =>
            !IsWalking ? WalkDirection.None
            : currentLabel.Contains("_f") ? (reverse ? WalkDirection.FrontRight : WalkDirection.FrontLeft)
            : reverse ? WalkDirection.BackRight
            : WalkDirection.BackLeft;
        set
        {
            if (!IsWalking || value == walkDirection)
                return;
            string label = value switch
            {
                WalkDirection.None => "walk",
                WalkDirection.FrontLeft or WalkDirection.FrontRight => "walk_f",
                _ => "walk_b",
            };
            // Left and right share a motion and differ only in reverse, so going from FrontLeft to
            // FrontRight still starts walk_f anew at frame 0. Loop, speed and callback are carried
            // over from the walk before.
            swfMovieClip!.GotoAndPlay(label, swfMovieClip.loop, swfMovieClip.speed, swfMovieClip.onFinish);
            if (value != WalkDirection.None)
                reverse = value is WalkDirection.FrontRight or WalkDirection.BackRight;
        }
    }

    public void Initialize(MovieClipAsset asset) => Initialize(asset.texture, asset.Read());

    /// <param name="textAsset">A motion file.</param>
    public void Initialize(Picture texture2D, string textAsset) =>
        Initialize(texture2D, JsonConvert.DeserializeObject<SwfMovieClipBase.MotionData>(textAsset)!);

    public void Initialize(Picture texture2D, SwfMovieClipBase.MotionData motionData)
    {
        // A camera above the node means that it stands in the world; otherwise it is drawn as part
        // of the interface.
        bool isInWorld = Node.GetAbove<Camera>() != null || Node.GetAbove<CameraController>() != null;
        swfMovieClip = isInWorld ? Node.GetOrAdd<WorldSwfMovieClip>() : Node.GetOrAdd<CanvasSwfMovieClip>();
        swfMovieClip.Initialize(texture2D, motionData);
        material = swfMovieClip.material;
        _isReady = true;
    }

    public bool IsReadyCheck() => _isReady;

    public virtual void GotoAndPlay(string label, bool loop, float speed, Action? callback)
    {
        // Both are asked, as Dispose drops the clip but leaves _isReady set.
        if (swfMovieClip != null && _isReady)
            swfMovieClip.GotoAndPlay(label, loop, speed, callback);
    }

    public void Play()
    {
        if (swfMovieClip != null)
            swfMovieClip.Play();
    }

    public virtual void Stop()
    {
        if (swfMovieClip != null)
            swfMovieClip.Stop();
    }

    public virtual void Clear()
    {
        if (swfMovieClip != null)
            swfMovieClip.Clear();
    }

    public void SetSortingOrder(int order)
    {
        if (World != null)
            World.SetSortingOrder(order);
    }

    public virtual void SetDefaultMaterial() => Show(App.materials.spliteDefault);

    public virtual void SetStoneMaterial() => Show(App.materials.grayScele);

    public void Dispose()
    {
        // Clear reaches the clip through swfMovieClip, so it must come before that is dropped.
        Clear();
        material = null;
        swfMovieClip = null;
    }

    protected override void OnDestroyed() => Dispose();

    protected bool _isReady;

    protected WorldSwfMovieClip? World => swfMovieClip as WorldSwfMovieClip;

    private SwfMovieClipBase? swfMovieClip;

    private void Show(Material drawnWith)
    {
        // Only a world clip takes the material; in the interface, turning to stone changes
        // nothing.
        if (World != null)
            World.SetRenderMaterial(drawnWith);
    }

    /// <summary>
    /// Without a clip the label is empty and this is false, which is why the walkDirection setter
    /// can use swfMovieClip without asking again.
    /// </summary>
    private bool IsWalking => currentLabel.Contains("walk");
}
