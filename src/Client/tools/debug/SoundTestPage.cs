using Orvane.SceneController;
using Orvane.Sound;
using Orvane.UI;

namespace Orvane.LocalDebug;

/// <summary>All names of one kind of sound, and beside them what is playing.</summary>
public sealed class SoundTestPage : Component
{
    public SoundTestSceneController Test { get; private set; } = null!;

    /// <param name="load">Tells when the sound of that name can be played.</param>
    public void Initialize(SoundTestSceneController test, SoundPlayer player, IEnumerable<string> names, Action<string, Action> load)
    {
        (Test, this.player, this.load) = (test, player, load);
        _names.Initialize([.. names.Select(name => new SoundName(name, this))], fixedPosition: true);
    }

    public void Load(SoundName sound) => load(sound.Text, () => sound.IsLoaded = true);

    /// <summary>A piece of music that plays already begins anew, in its own row; effects play beside each other.</summary>
    public void Play(SoundName name)
    {
        var sound = Test.FadeInDuration is { } seconds ? player.FadeIn(name.Text, seconds) : player.Play(name.Text);
        foreach (var row in _playing.GetAllBelow<TestPlayingSoundListItem>(hiddenToo: true).Where(row => row.sound == sound))
            row.Node.Destroy();
        _row.Create<TestPlayingSoundListItem>(_playing).Initialize(sound, Test);
    }

    [Bound]
    private SoundNameScrollView _names = null!;

    /// <summary>The column of those that play.</summary>
    [Bound]
    private Node _playing = null!;

    [Bound]
    private Template _row = null!;

    private SoundPlayer player = null!;
    private Action<string, Action> load = null!;
}

/// <summary>A name in the list; it can be played once it is loaded.</summary>
public sealed class SoundName(string text, SoundTestPage page)
{
    public string Text => text;

    public SoundTestPage Page => page;

    public bool IsLoaded { get; set; }
}

public sealed class SoundNameScrollView : TableViewController<SoundName>;

public sealed class SoundListItem : TableViewCell<SoundName>
{
    public override void UpdateContent(SoundName itemData)
    {
        sound = itemData;
        _nameText.Text = itemData.Text;
    }

    public void OnClickLoad() => sound.Page.Load(sound);

    public void OnClickPlay() => sound.Page.Play(sound);

    protected override void OnUpdate()
    {
        _playButton.Interactable = sound.IsLoaded;
        _loadButton.Interactable = !sound.IsLoaded;
    }

    [Bound]
    private Label _nameText = null!;

    [Bound]
    private Button _loadButton = null!,
        _playButton = null!;

    private SoundName sound = null!;
}
