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

    public string currentLabel => _swfMovieClip == null ? "" : _swfMovieClip.currentLabel;

    public bool reverse
    {
        get => _swfMovieClip != null && _swfMovieClip.reverse;
        set
        {
            if (_swfMovieClip != null)
                _swfMovieClip.reverse = value;
        }
    }

    /// <summary>Setting it changes a walk that is under way; whoever does not walk does not turn.</summary>
    public WalkDirection walkDirection
    {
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
            _swfMovieClip!.GotoAndPlay(label, _swfMovieClip.loop, _swfMovieClip.speed, _swfMovieClip.onFinish);
            if (value != WalkDirection.None)
                reverse = value is WalkDirection.FrontRight or WalkDirection.BackRight;
        }
    }

    public void Initialize(MovieClipAsset asset) => Initialize(asset.texture, asset.Read());

    public void Initialize(Picture texture2D, SwfMovieClipBase.MotionData motionData)
    {
        bool isInWorld = Node.GetAbove<Camera>() != null || Node.GetAbove<CameraController>() != null;
        _swfMovieClip = isInWorld ? Node.GetOrAdd<WorldSwfMovieClip>() : Node.GetOrAdd<CanvasSwfMovieClip>();
        _swfMovieClip.Initialize(texture2D, motionData);
        material = _swfMovieClip.material;
        _isReady = true;
    }

    public bool IsReadyCheck() => _isReady;

    public virtual void GotoAndPlay(string label, bool loop, float speed, Action? callback)
    {
        if (_swfMovieClip != null && _isReady)
            _swfMovieClip.GotoAndPlay(label, loop, speed, callback);
    }

    public void Play()
    {
        if (_swfMovieClip != null)
            _swfMovieClip.Play();
    }

    public virtual void Stop()
    {
        if (_swfMovieClip != null)
            _swfMovieClip.Stop();
    }

    public virtual void Clear()
    {
        if (_swfMovieClip != null)
            _swfMovieClip.Clear();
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
        Clear();
        material = null;
        _swfMovieClip = null;
    }

    protected override void OnDestroyed() => Dispose();

    protected bool _isReady;

    protected WorldSwfMovieClip? World => _swfMovieClip as WorldSwfMovieClip;

    private SwfMovieClipBase? _swfMovieClip;

    private void Show(Material drawnWith)
    {
        if (World != null)
            World.SetRenderMaterial(drawnWith);
    }

    private bool IsWalking => currentLabel.Contains("walk");
}
