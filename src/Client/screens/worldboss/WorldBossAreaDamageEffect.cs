namespace Scenes.WorldBoss;

/// <summary>A blow that somebody has struck: it flies up from the beast and is gone.</summary>
public sealed class WorldBossAreaDamageEffect : Component
{
    public bool IsPlaying { get; private set; }

    public void Play(int damage)
    {
        Node.Active = IsPlaying = true;
        _damageNum.Text = $"{damage:#,0}";
        _animator.Restart();
    }

    public void Refresh()
    {
        Node.Active = false;
        _damageNum.Text = "";
        Dispose();
    }

    /// <summary>The next blow may have its place.</summary>
    public void Dispose() => IsPlaying = false;

    protected override void OnUpdate()
    {
        if (IsPlaying && _animator.IsFinished)
            Refresh();
    }

    [Bound]
    private Animator _animator = null!;

    [Bound]
    private Label _damageNum = null!;
}
