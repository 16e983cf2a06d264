namespace Scenes.WorldBoss;

/// <summary>A blow that somebody has struck: it flies up from the beast and is gone.</summary>
public sealed class WorldBossAreaDamageEffect : Component
{
    public bool IsPlaying => Node.Active;

    public void Play(int damage)
    {
        Node.Active = true;
        _damageNum.Text = $"{damage:#,0}";
        _animator.Restart();
    }

    public void Refresh() => Node.Active = false;

    protected override void OnUpdate()
    {
        if (_animator.IsFinished)
            Refresh();
    }

    [Bound]
    private Animator _animator = null!;

    [Bound]
    private Label _damageNum = null!;
}
