using System.Numerics;
using Orvane.Extensions;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Home.Achievement;

/// <summary>Tells what a new rank brings, value after value. Its owner moves it in and out, and hears at each tap how far it has come. Nothing opens it; players see <see cref="SceneController.PlayerRankUpDialog"/>.</summary>
public sealed class RankUpModule : Component
{
    public enum STATE
    {
        /// <summary>The ribbon and the page come.</summary>
        TANKO = 0,

        /// <summary>The values pop up.</summary>
        POPNUM = 1,

        /// <summary>All is told: a tap may close it.</summary>
        CLOSE = 2,
        NONE = 3,
    }

    public STATE state { get; private set; } = STATE.NONE;

    /// <param name="healedAp">The rice that came with the rank.</param>
    /// <param name="onClick">Gets the state as a number.</param>
    public void Initialize(RankUpVO rankUpVO, int healedAp, Action<int> onClick)
    {
        this.onClick = onClick;
        state = STATE.TANKO;
        Node.Active = true;
        _button.Interactable = true;
        _effect.Active = false;
        foreach (var part in Popping)
            part.Scale = flat;
        _beforeRankNum.CreateNum(rankUpVO.before_rank);
        _afterRankNum.CreateNum(rankUpVO.after_rank);
        _beforeApText.Text = rankUpVO.before_max_ap.NumberWithDelimiter();
        _afterApText.Text = rankUpVO.after_max_ap.NumberWithDelimiter();
        _beforeMaxJobLevelText.Text = rankUpVO.before_max_unit_level.NumberWithDelimiter();
        _afterMaxJobLevelText.Text = rankUpVO.after_max_unit_level.NumberWithDelimiter();
        _apHealedText.Text = $"おにぎりが{healedAp}回復しました";
    }

    public IEnumerator<Wait> ShowInfoAsync()
    {
        state = STATE.POPNUM;
        _effect.Active = true;
        yield return Wait.Seconds(popSeconds);
        foreach (var part in Popping)
        {
            Tween.Scale(part, 1, popSeconds).Start();
            yield return Wait.Seconds(popSeconds);
        }
        state = STATE.CLOSE;
    }

    public Tween ShowRibbon() => Slide(_ribonRt, shown, Easing.ExpoOut);

    public Tween ShowMainContent() => Slide(_mainContentRt, shown, Easing.BackOut);

    public Tween HideRibbon() => Slide(_ribonRt, gone, Easing.ExpoIn);

    public Tween HideMainContent() => Slide(_mainContentRt, gone, Easing.BackIn);

    public void OnClick() => onClick?.Invoke((int)state);

    public void Dispose()
    {
        _button.Interactable = false;
        Node.Active = false;
    }

    private const float popSeconds = 0.2f;
    private const float slideSeconds = 0.5f;
    private const float shown = 0;
    private const float gone = 640;
    private static readonly Vector2 flat = new(2, 0);

    [Bound]
    private Node _ribonRt = null!,
        _mainContentRt = null!,
        _apHealedRt = null!,
        _effect = null!;

    [Bound]
    private ImageNum _beforeRankNum = null!,
        _afterRankNum = null!;

    [Bound]
    private Label _beforeApText = null!,
        _afterApText = null!,
        _beforeMaxJobLevelText = null!,
        _afterMaxJobLevelText = null!,
        _apHealedText = null!;

    [Bound]
    private Button _button = null!;

    private Action<int>? onClick;

    private IEnumerable<Node> Popping =>
        [_beforeApText.Node, _afterApText.Node, _beforeMaxJobLevelText.Node, _afterMaxJobLevelText.Node, _apHealedRt];

    private static Tween Slide(Node part, float height, Easing easing) =>
        Tween.Place(part, part.Position with { Y = height }, slideSeconds).Ease(easing).Start();
}
