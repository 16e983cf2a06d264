namespace Engine;

/// <summary>
/// Plays a film over its own object. Whoever plays one waits for <see cref="Ended"/> or <see cref="Failed"/>: one of them comes, unless the film
/// is stopped before.
/// </summary>
public sealed class MoviePlayer : Component
{
    public const int FrameRate = 30;

    /// <summary>The film's template. A film's ending (".mp4") may stand behind its name.</summary>
    [Bound(Optional = true)]
    public string Url { get; set; } = "";

    [Bound]
    public UiEvent Prepared { get; } = new();

    [Bound]
    public UiEvent Began { get; } = new();

    [Bound]
    public UiEvent Ended { get; } = new();

    /// <summary>There is no such film, or it can't be read.</summary>
    [Bound]
    public UiEvent Failed { get; } = new();

    public bool IsPrepared => film != null;

    public bool IsPlaying { get; private set; }

    public long Frame => animator == null ? 0 : (long)(Math.Min(1, animator.NormalizedTime) * animator.Length * FrameRate);

    public float Volume
    {
        get;
        set
        {
            field = value;
            SetVolume();
        }
    } = 1;

    public bool IsMuted
    {
        get;
        set
        {
            field = value;
            SetVolume();
        }
    }

    /// <summary>Loads the film beside the main thread and shows nothing of it yet.</summary>
    public void Prepare() => Prepare(andPlay: false);

    /// <summary>Prepares the film first, if that was not done.</summary>
    public void Play()
    {
        if (IsPrepared)
            Begin();
        else if (isLoading)
            plays = true;
        else
            Prepare(andPlay: true);
    }

    /// <summary>Takes the film away. Nothing is told.</summary>
    public void Stop()
    {
        loading?.Dispose();
        loading = null;
        isLoading = plays = IsPlaying = false;
        if (music is not null)
            Stage.Sound.Mixer.Remove(music);
        music = null;
        if (film != null)
            film.Node.Destroy();
        film = null;
        animator = null;
    }

    protected internal override void OnUpdate()
    {
        if (!IsPlaying || !animator!.IsFinished)
            return;
        // Its last picture stays until whoever played it takes it away.
        IsPlaying = false;
        Ended.Invoke();
    }

    protected internal override void OnDestroyed() => Stop();

    private IDisposable? loading;
    private bool isLoading;
    private bool plays;
    private Film? film;
    private Animator? animator;
    private AudioSource? music;

    private void Prepare(bool andPlay)
    {
        Stop();
        plays = andPlay;
        string template = Path.ChangeExtension(Url, null);
        if (!Stage.Assets.Has(template))
        {
            Fail($"There is no film '{Url}'.");
            return;
        }
        isLoading = true;
        loading = Stage.Assets.LoadTemplate(template, Build);
    }

    private void Build(Template template)
    {
        loading = null;
        isLoading = false;
        try
        {
            film = template.Create<Film>(Node);
        }
        catch (ContentException failure)
        {
            Fail(failure.Message);
            return;
        }
        animator = film.Get<Animator>();
        if (animator == null || !animator.Has(Film.Clip))
        {
            Stop();
            Fail($"The film '{Url}' has no clip '{Film.Clip}'.");
            return;
        }
        animator.Play(Film.Clip);
        animator.Speed = 0;
        film.Node.Active = false;
        Prepared.Invoke();
        if (plays)
            Begin();
    }

    private void Begin()
    {
        if (IsPlaying)
            return;
        IsPlaying = true;
        film!.Node.Active = true;
        animator!.Speed = 1;
        animator.Play(Film.Clip);
        if (film.Music.Length > 0)
            Stage.Assets.Load(film.Music, PlayMusic);
        Began.Invoke();
    }

    private void PlayMusic(object? sound)
    {
        if (!IsPlaying || sound is not SoundClip clip)
            return;
        music ??= Stage.Sound.Mixer.CreateSource();
        music.Clip = clip;
        music.IsMusic = true;
        SetVolume();
        music.Play();
    }

    private void SetVolume()
    {
        if (music is not null)
            music.Volume = IsMuted ? 0 : Volume;
    }

    private void Fail(string reason)
    {
        Log.Error(reason);
        Failed.Invoke();
    }
}
