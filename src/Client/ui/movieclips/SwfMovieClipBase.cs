/*
 * Keeps a running frame count for one motion and has the subclass draw the picture that belongs to
 * it. Initialize supplies the sheet and its motions, GotoAndPlay picks one and resets the count,
 * and OnUpdate then draws, calls events, advances and handles the motion's end.
 */
using Scenes.Shared;

namespace Orvane.SwfMovieClip;

/// <summary>Plays the motions of a sheet, picture by picture.</summary>
public abstract partial class SwfMovieClipBase : Component
{
    /// <summary>Pictures a second.</summary>
    [Bound]
    public float fps = 30;

    /// <summary>Drawn the other way round.</summary>
    [Bound]
    public bool reverse;

    public string currentLabel { get; private set; } = "";

    public Action? onFinish { get; private set; }

    public bool loop { get; private set; } = true;

    public float speed { get; private set; } = 1;

    public float currentFrameCount { get; private set; }

    /// <summary>How its pictures are drawn beyond their own colours.</summary>
    public Material? material { get; set; }

    /// <summary>
    /// A motion chosen earlier is kept, so GotoAndPlay has to follow when other data comes without
    /// a Clear between.
    /// </summary>
    public virtual void Initialize(Picture texture2D, MotionData motionData)
    {
        _texture2D = texture2D;
        _motionData = motionData;
    }

    public void GotoAndPlay(string label, bool loop, float speed, Action? callback) => GotoAndPlay(label, loop, 0, speed, callback);

    /// <param name="callback">Runs at each end of the motion: a looping one has many.</param>
    public virtual void GotoAndPlay(string label, bool loop, int frameOffset, float speed, Action? callback)
    {
        // An unknown label gives null, and the next OnUpdate falls back to the first motion,
        // though currentLabel keeps the label asked for until that motion loops.
        currentMotion = Array.Find(_motionData?.motions ?? [], motion => motion.name == label);
        (this.loop, this.speed, currentFrameCount, currentLabel, onFinish) = (loop, speed, frameOffset, label, callback);
        stop = isCalledEvent = false;
    }

    public void Play() => stop = false;

    /// <summary>The picture stays.</summary>
    public void Stop() => stop = true;

    /// <summary>Runs when a frame with an event is reached, once in each pass.</summary>
    public void SetEvent(Action? callback) => onEvent = callback;

    public virtual void Clear()
    {
        _texture2D = null;
        _motionData = null;
        currentMotion = null;
        onEvent = onFinish = null;
    }

    protected MotionData? _motionData { get; private set; }

    protected Picture? _texture2D { get; private set; }

    protected abstract void Draw(Pattern? pattern, Frame frame);

    /// <summary>The part of the sheet that a picture shows, as shares of it; turned round when the clip is.</summary>
    protected Area PlaceOf(Pattern pattern)
    {
        float width = _motionData!.header.textureWidth;
        float height = _motionData.header.textureHeight;
        // The sheet counts from the top, the area from the bottom: on a height of 256, ty 64 and
        // height 64 give 0.5. Reversed, the area begins at the picture's right edge and has a
        // negative width.
        float bottom = (height - pattern.ty - pattern.height) / height;
        return reverse
            ? new((pattern.tx + pattern.width) / width, bottom, -pattern.width / width, pattern.height / height)
            : new(pattern.tx / width, bottom, pattern.width / width, pattern.height / height);
    }

    protected override void OnUpdate()
    {
        if (_motionData is not { motions.Length: > 0 })
            return;
        currentMotion ??= _motionData.motions[0];
        var motion = currentMotion;
        Draw(motion);
        if (stop)
            return;
        CallEvents(motion);
        // At 30 fps and speed 1, a step of 1/60 second adds half a frame.
        currentFrameCount += fps * Stage.Clock.Step * speed;
        if (currentFrameCount < motion.totalFrames)
            return;
        var finish = onFinish;
        isCalledEvent = false;
        // Whole frames past the end carry over: a count of 23.7 out of 20 begins again at 3.
        if (loop)
            GotoAndPlay(motion.name, true, (int)(currentFrameCount - motion.totalFrames), speed, finish);
        else
            (stop, currentFrameCount) = (true, motion.totalFrames);
        // Runs last, so that a motion started by the callback is not overwritten here.
        finish?.Invoke();
    }

    private Motion? currentMotion;
    private Action? onEvent;
    private bool stop;
    private bool isCalledEvent;

    private void Draw(Motion motion)
    {
        Frame? shown = null;
        // The last match wins, so frames must be listed in rising order: with starts at 0, 5 and
        // 9, a count of 6.5 shows the one from 5.
        foreach (var frame in motion.frames)
            if (frame.frame <= currentFrameCount)
                shown = frame;
        if (shown is not null)
            Draw(shown.pattern < 0 ? null : _motionData!.patterns[shown.pattern], shown);
    }

    private void CallEvents(Motion motion)
    {
        if (onEvent is null || isCalledEvent || motion.events is null)
            return;
        int now = (int)currentFrameCount;
        foreach (var call in motion.events)
        {
            if (call.frame != now)
                continue;
            // The count can stay on one whole frame for several updates; the flag keeps the event
            // from being called again in this pass. Events that share the frame are still called
            // together.
            isCalledEvent = true;
            onEvent?.Invoke();
        }
    }
}
