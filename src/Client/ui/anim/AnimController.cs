using System.Numerics;

namespace Orvane.Util;

/// <summary>
/// Plays the clips of a figure by name and tells when they end, and when they come to their marks. Each call is made once: those that a clip
/// did not reach come at its end, and so they do for a clip that the figure lacks. Battles wait for them.
/// </summary>
public class AnimController : Component
{
    /// <summary>Runs once, when the single clip that plays now has ended.</summary>
    public Action? PlayEndCallback { get; private set; }

    /// <summary>The figure on this object or below it; null while there is none.</summary>
    public Figure? ScriptRoot
    {
        get
        {
            if (figure == null)
                figure = Node.GetBelow<Figure>(hiddenToo: true);
            return figure;
        }
    }

    public bool IsReady => ScriptRoot != null && ScriptRoot.Sheet is not null;

    /// <summary>Whether the figure's object is mirrored, so that it looks the other way.</summary>
    public virtual bool reverse => Node.Scale.X < 0;

    /// <summary>What is added to the figure's own colours; the opacity is the figure's.</summary>
    public virtual Colour color
    {
        get => tint;
        set => SetColor(value.R, value.G, value.B, value.A);
    }

    public bool IsPlaying() => _currentAnim.Length > 0;

    public bool IsPlaying(string name) => _currentAnim == name;

    public bool ExistAnimName(string animName) => IsReady && ScriptRoot!.Has(animName);

    public bool CheckSameAnime(string name) => ExistAnimName(name);

    /// <summary>A looping clip that plays already is left alone.</summary>
    /// <param name="inverse">Backwards.</param>
    public virtual void Play(string name, bool loop = false, Action? playEndCallback = null, bool inverse = false, float timeScale = 1)
    {
        bool isRepeat = loop && name == _currentAnim;
        if (isRepeat || (loop && !ExistAnimName(name)))
            return;
        PlayEndCallback = playEndCallback;
        if (!ExistAnimName(name))
        {
            Utils.NextFrameCall(FunctionPlayEnd);
            return;
        }
        _currentAnim = name;
        _loop = loop;
        ScriptRoot!.Speed = inverse ? -timeScale : timeScale;
        ScriptRoot.Paused = false;
        ScriptRoot.Play(name, loop, loop ? null : FunctionPlayEnd);
        Listen();
    }

    /// <summary>Plays a clip unless it plays already.</summary>
    public void CheckAndPlay(string name, bool loop = false, Action? playEndCallback = null)
    {
        if (name != _currentAnim)
            Play(name, loop, playEndCallback);
    }

    public void Stop() => Pause(true);

    public virtual void Pause(bool flag)
    {
        if (IsReady)
            ScriptRoot!.Paused = flag;
    }

    public void StopAnimation(bool isStop) => Pause(isStop);

    /// <summary>Calls back at the clip's next mark of that text.</summary>
    public void AddUserDataCallback(string userData, Action callback)
    {
        userDataCallbacks[userData] = callback;
        // A clip that goes round has passed its mark before, perhaps.
        if (IsReady)
            Listen();
    }

    public bool HasUserDataCallback(string userData) => userDataCallbacks.ContainsKey(userData);

    public void CallUserDataCallback(string userData)
    {
        if (userDataCallbacks.Remove(userData, out var callback))
            Stage.CallEach(callback);
    }

    /// <summary>Adds a colour to the figure's own, and sets its opacity.</summary>
    public virtual void SetColor(float r, float g, float b, float a)
    {
        tint = new(r, g, b, a);
        if (!IsReady)
            return;
        ScriptRoot!.Light = tint.WithOpacity(1);
        ScriptRoot.Colour = ScriptRoot.Colour.WithOpacity(Math.Clamp(a, 0, 1));
    }

    /// <summary>Multiplies the figure's own colours.</summary>
    public void SetMulColor(float r, float g, float b, float a)
    {
        if (IsReady)
            ScriptRoot!.Colour = new(Math.Clamp(r, 0, 1), Math.Clamp(g, 0, 1), Math.Clamp(b, 0, 1), Math.Clamp(a, 0, 1));
    }

    /// <summary>Puts the figure as a whole into a layer.</summary>
    public void SetSortingGroup(string layerName, int orderInLayer)
    {
        Node.SortsAsOne = true;
        Node.Layer = layerName;
        Node.Order = orderInLayer;
    }

    public void SetScale(float scale) => Node.Scale = new(scale);

    /// <summary>Where a part is, as seen from the figure.</summary>
    public Vector2 GetPosition(string parts_name)
    {
        var part = GetTransform(parts_name);
        return part == null ? Vector2.Zero : part.LocalPosition;
    }

    public Node? GetTransform(string parts_name) => IsReady ? ScriptRoot!.Part(parts_name) : null;

    public virtual void Dispose() { }

    protected string _currentAnim = "";
    protected bool _loop;

    protected virtual void FunctionPlayEnd()
    {
        // All is taken out first: these calls usually start the next clip, with calls of its own.
        var marks = userDataCallbacks.Values.ToArray();
        var ended = PlayEndCallback;
        userDataCallbacks.Clear();
        PlayEndCallback = null;
        _currentAnim = "";
        foreach (var mark in marks)
            Stage.CallEach(mark);
        Stage.CallEach(ended);
    }

    private readonly Dictionary<string, Action> userDataCallbacks = [];
    private Colour tint = Colour.Black;
    private Figure? figure;
    private bool isListening;

    private void Listen()
    {
        if (!isListening)
            ScriptRoot!.OnEffect(ReachMark);
        isListening = true;
    }

    /// <summary>The moment in which a blow or a spell lands is the one in which it is heard.</summary>
    private void ReachMark()
    {
        isListening = false;
        CallUserDataCallback(ChipController.USER_DATA_ATTACK_SE);
        CallUserDataCallback(ChipController.USER_DATA_MAGIC_SE);
        CallUserDataCallback(ChipController.USER_DATA_EFFECT);
    }
}
