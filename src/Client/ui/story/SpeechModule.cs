using Orvane.VO;
using Scenes.Shared.Icon;

namespace Orvane.SceneController;

/// <summary>One of the places from which somebody speaks: he, his name and his line.</summary>
public sealed class SpeechModule : StoryElement
{
    public Label nameText => _nameText;

    public Label serifText => _serifText;

    /// <summary>The line is complete and waits for the reader.</summary>
    public Node arrow => _arrow;

    /// <summary>Who stood here last; null after a reset.</summary>
    public string? prevSpeakerKind { get; set; }

    /// <summary>Whether the speaker is on the stage, and not sent away.</summary>
    public bool isOpen { get; set; } = true;

    public SpeechCharacterModule IsSpeechCharacterModule => _speechCharacterModule;

    public bool IsModelFace => _speechCharacterModule.isModelFace;

    /// <summary>What points from the line to its speaker.</summary>
    public Node? IsTextBalloon => Node.FindPath("Balloon");

    /// <summary>Shows the speaker's name with the crest of his force. Whoever goes by another name does not show his colours.</summary>
    public void SetName(string name, string? speaker)
    {
        _nameText.Text = name;
        bool isHimself = MasterVO.Instance.UnitMasterDic.TryGetValue(speaker ?? "", out var unit) && unit.charaMaster.name == name;
        _crest.Set(isHimself ? unit!.forceGroup : 0);
    }

    /// <summary>Begins anew when somebody else comes, or he was away.</summary>
    public void Welcome(string speaker)
    {
        if (speaker != prevSpeakerKind || !isOpen || !isShown || isLeaving)
            Come();
        isOpen = true;
        prevSpeakerKind = speaker;
    }

    /// <summary>Shows that the line on the page is the speaker's. Without a name nothing points to him.</summary>
    public void Speak(bool withName)
    {
        _page.Active = true;
        animator.Play(_inState);
        IsTextBalloon!.Active = withName;
        _speechCharacterModule.IsListening = false;
    }

    /// <summary>Somebody else speaks.</summary>
    public void Listen()
    {
        _page.Active = false;
        IsTextBalloon!.Active = false;
        _speechCharacterModule.IsListening = true;
    }

    /// <summary>Sends him away.</summary>
    public void Dismiss()
    {
        Leave();
        isOpen = false;
    }

    /// <summary>Whether the tail points to the speaker, or down to whoever reads. Nothing opens it.</summary>
    public void SetBalloon(bool flg) => _tail.Picture = flg ? _balloonSprite : _otherBalloonSprite;

    /// <summary>Whether the line has a page behind it. Nothing takes it away.</summary>
    public void SetViewFrame(bool flg) => _page.Get<Image>()!.Enabled = flg;

    /// <summary>Nothing opens it; players see a name wherever the story has one.</summary>
    public void setActiveName(bool flg) => _nameText.Node.Active = flg;

    public override void Reset()
    {
        base.Reset();
        _nameText.Text = "";
        _serifText.Text = "";
        _arrow.Active = false;
        _page.Active = false;
        IsTextBalloon!.Active = false;
        isOpen = true;
        _speechCharacterModule.Reset();
        prevSpeakerKind = null;
    }

    protected override string OutState => _outState;

    [Bound]
    private Label _nameText = null!;

    [Bound]
    private UnitGroupIcon _crest = null!;

    [Bound]
    private Label _serifText = null!;

    [Bound]
    private Node _arrow = null!;

    [Bound]
    private Node _page = null!;

    [Bound]
    private Image _tail = null!;

    [Bound]
    private Picture _balloonSprite = null!,
        _otherBalloonSprite = null!;

    [Bound]
    private SpeechCharacterModule _speechCharacterModule = null!;

    /// <summary>What he does as he begins to speak.</summary>
    [Bound]
    private string _inState = "player_in";

    /// <summary>Each place is left on its own way.</summary>
    [Bound]
    private string _outState = "speech_boss_out";
}
