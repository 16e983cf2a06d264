using System.Numerics;
using Orvane.Util;
using Orvane.VO;

namespace Orvane.SceneController;

/// <summary>
/// A page with its speaker's name that grows by itself, line by line. Nothing opens it; players see <see cref="SpeechModule"/>.
/// </summary>
public sealed class Speaker : Component
{
    public enum Mode
    {
        None = 0,
        FadeInStart = 1,
        FadingIn = 2,
        FadeInFinish = 3,
        NewLineMoveStart = 4,
        NewLineMove = 5,
        NewLineMoveFinish = 6,
    }

    public const float FADE_DURATION = 0.2f;
    public const float NEW_LINE_DURATION = 0.5f;
    public const float NEW_LINE_HIGH_SPEED_DURATION = 0.1f;

    public Mode mode
    {
        get;
        set
        {
            if (field == value)
                return;
            Utils.Log($"{field} -> {value}");
            field = value;
        }
    }

    /// <summary>Counts the movements of the page as it grows.</summary>
    public int newLineCount { get; set; }

    /// <param name="speakerName">Null for nobody.</param>
    /// <param name="position_type">To the left, in the middle or to the right: one of the kinds of <see cref="SceneVO"/>.</param>
    public void Initialize(string? speakerName, int position_type)
    {
        Node.Opacity = 1;
        string? place = position_type switch
        {
            SceneVO.POSITION_KIND_L => "Left",
            SceneVO.POSITION_KIND_C => "Center",
            SceneVO.POSITION_KIND_R => "Right",
            _ => null,
        };
        _speakerPanelGO.Active = speakerName is not null;
        _speakerNameText.Text = speakerName ?? "";
        if (place is null)
            return;
        _speakerPanelGO.MoveTo(Node.Find(place));
        _serifPanelGO.MoveTo(Node.Find("SerifPanel" + place));
        _serifPanelGO.Active = true;
    }

    public Label getSerifText() => _serifText;

    public void FadeIn() => Play(() => fadeInTween);

    /// <summary>Makes room for one more line.</summary>
    public void NewLineTween() => Play(() => CreateNewLineTween(isHighSpeed: false));

    public void NewLineHighSpeedTween() => Play(() => CreateNewLineTween(isHighSpeed: true));

    public void FinishCurrentAnimation()
    {
        if (currentTween is null)
            return;
        Utils.Log("FinishCurrentAnimation");
        currentTween.Finish();
        currentTween = null;
    }

    /// <summary>Nothing moves the page any more, and it is as small again as it was at first.</summary>
    public void Dispose()
    {
        currentTween?.Stop();
        currentTween = null;
        (Node.Scale, _serifPanelGO.Size, _serifPanelGO.LocalPosition) = atFirst;
    }

    public Tween CreateSerifPanelFadeInTween()
    {
        var full = Node.Scale;
        return Tween
            .Number(0, 1, FADE_DURATION, share =>
            {
                Node.Scale = Vector2.Lerp(new(firstScale), full, share);
                mode = Mode.FadingIn;
            })
            .First(() => mode = Mode.FadeInStart)
            .Then(() => mode = Mode.FadeInFinish);
    }

    public Tween CreateNewLineTween(bool isHighSpeed)
    {
        var (size, place) = (_serifPanelGO.Size, _serifPanelGO.LocalPosition);
        return Tween
            .Number(0, 1, isHighSpeed ? NEW_LINE_HIGH_SPEED_DURATION : NEW_LINE_DURATION, share =>
            {
                _serifPanelGO.Size = size + new Vector2(0, lineHeight * share);
                _serifPanelGO.LocalPosition = place - new Vector2(0, lineHeight / 2 * share);
                newLineCount++;
                mode = Mode.NewLineMove;
            })
            .Ease(Easing.CubicOut)
            .First(() => mode = Mode.NewLineMoveStart)
            .Then(() => mode = Mode.NewLineMoveFinish);
    }

    protected override void OnCreated()
    {
        fadeInTween = CreateSerifPanelFadeInTween();
        atFirst = (Node.Scale, _serifPanelGO.Size, _serifPanelGO.LocalPosition);
    }

    private const float firstScale = 0.4f;
    private const float lineHeight = 30;

    [Bound]
    private Node _serifPanelGO = null!,
        _speakerPanelGO = null!;

    [Bound]
    private Label _serifText = null!,
        _speakerNameText = null!;

    private Tween fadeInTween = null!;
    private (Vector2 Scale, Vector2 PageSize, Vector2 PagePlace) atFirst;
    private Tween? currentTween;

    /// <param name="create">Runs once the page stands where the movement before has led it.</param>
    private void Play(Func<Tween> create)
    {
        FinishCurrentAnimation();
        currentTween = create().Start();
    }
}
