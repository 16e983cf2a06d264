namespace Orvane.SceneController;

/// <summary>
/// Something that comes onto a story's stage and leaves it again. It leaves with the state that its animation machine's name and
/// <see cref="StoryPlayer.ANIMATION_OUT_STATE"/> form, and is empty and hidden after that.
/// </summary>
public abstract class StoryElement : Component
{
    public Animator animator => _animator;

    public bool isShown => Node.Active;

    /// <summary>Whoever follows waits for it.</summary>
    public bool IsAnimating => Node.ActiveInTree && _animator.NormalizedTime < 1;

    public bool isLeaving { get; private set; }

    /// <summary>Comes on, or begins anew.</summary>
    public void Come()
    {
        isLeaving = false;
        Node.Active = true;
        _animator.Restart();
    }

    public void Leave()
    {
        if (!isShown || isLeaving)
            return;
        _animator.Play(OutState);
        isLeaving = true;
    }

    /// <summary>Empty and hidden at once.</summary>
    public virtual void Reset()
    {
        isLeaving = false;
        Node.Active = false;
    }

    protected virtual string OutState => _animator.Machine.ToLowerInvariant() + StoryPlayer.ANIMATION_OUT_STATE;

    protected override void OnUpdate()
    {
        if (isLeaving && !IsAnimating)
            Reset();
    }

    [Bound]
    private Animator _animator = null!;
}
