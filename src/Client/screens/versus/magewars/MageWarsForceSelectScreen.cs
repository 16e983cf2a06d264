/*
 * Plays the scene in which the player receives his force. Initialize runs the guide's introduction
 * as a chain of animations and spoken lines, with a front layer up that collects the taps. When
 * the chain ends the layer goes and a card can be chosen; OnClickCard asks the server, turns the
 * cards and plays the closing chain, after which the callback from Initialize runs. The chains are
 * lists of iterators that Play runs one after another.
 */
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.Sound;
using Orvane.VO;

namespace Scenes.MageWars;

/// <summary>
/// The guide lays out four cards, and the player turns one: so he gets the force for which he fights. The server has decided already, whichever
/// he turns.
/// </summary>
public sealed class MageWarsForceSelectScreen : ScreenBase
{
    /// <summary>
    /// The keys are the values of the player's group. TurnCards picks its pictures by the same
    /// numbers, so both must change together.
    /// </summary>
    public static readonly IReadOnlyDictionary<int, string> unitGroupDic = new Dictionary<int, string>
    {
        [1] = "青龍",
        [2] = "白虎",
        [3] = "朱雀",
        [4] = "玄武",
    };

    /// <summary>Nobody leaves without a force.</summary>
    public override Action onReturnClick => static () => { };

    /// <param name="onClose">Runs when the guide has said all.</param>
    public void Initialize(Action onClose)
    {
        closeCallback = onClose;
        _guide.WhenLoaded<FigureSheet>(MasterVO.Instance.UnitMasterDic[guideCode].face_scene_image_path_none_torn, sheet =>
        {
            _guide.Sheet = sheet;
            _guide.Play(guideMotion, loop: true);
        });
        _frontModal.Active = true;
        // Building the list plays nothing: an iterator's body starts only when Play first moves
        // it. So the list can still be replaced below for a player who has not had this lesson.
        List<IEnumerator<Wait>> introduction =
        [
            PlayAnimation(animIn),
            PlayOwnerSerif(firstSerif, waitAtEnd: true),
            PlayAnimation(animDefault),
        ];
        const TutorialDatas.KIND lesson = TutorialDatas.KIND.MAGE_WARS_ENTRANCE;
        if (!TutorialDatas.HasHad(lesson))
        {
            App.proxy.tutorialProxy.Show((int)lesson);
            introduction =
            [
                PlayAnimation(animFastIn),
                PlayOwnerSerif(firstTutorialSerif, waitAtEnd: true),
                PlayAnimation(megamiIn),
                PlayOwnerSerif(secondTutorialSerif, waitAtEnd: true),
                PlayAnimation(animFastCardIn),
                PlayOwnerSerif(thirdTutorialSerif, waitAtEnd: true),
                PlayAnimation(animDefault),
            ];
        }
        // The front layer stays up until the last step is done, so that taps move the guide's
        // lines on before a card can be chosen.
        StartRoutine(Play(introduction, () => _frontModal.Active = false));
    }

    /// <param name="index">From the left; the server does not ask which.</param>
    public void OnClickCard(int index) =>
        App.proxy.playerProxy.SetGroup(() =>
        {
            // The screen may be gone by the time the server answers.
            if (this == null)
                return;
            // Only now: after a refusal the cards can still be turned.
            _frontModal.Active = true;
            SoundManager.Instance.PlaySE(decideMageSE);
            _ownerSerifText.Text = "";
            // Has to wait for the answer, because the picture is taken from the player's group.
            TurnCards();
            // The index only picks the animation: 2 plays "MageWars_Card2". The force does not
            // depend on it.
            StartRoutine(
                Play([PlayAnimation($"{animCard}{index}"), PlayOwnerSerif(afterSelectSerif, waitAtEnd: true), PlayAnimation(animOut)], () =>
                    closeCallback?.Invoke()
                )
            );
            // Runs as soon as the closing chain has been started, not after it, so the menu is
            // refreshed while the guide still speaks.
            SceneLoader.Instance.globalMenu.Initialize(App.core.playerVO);
        });

    public void OnClickFrontModal() => tapModal = true;

    /// <summary>The guide need not come any more.</summary>
    public void DisposeFaceSceneLoadCallBack() => _guide.ExpectNothing();

    private const string animIn = "MageWars_Entrance_in";
    private const string animFastIn = "MageWars_fast_in";
    private const string megamiIn = "MageWars_Megami_in";
    private const string animFastCardIn = "MageWars_fast_card_in";
    private const string animDefault = "MageWars_Entrance_Default";
    private const string animCard = "MageWars_Card";
    private const string animOut = "MageWars_Entrance_out";

    private const string guideCode = "code_unit_3101_01";
    private const string guideMotion = "story_02";

    private static readonly SEData decideMageSE = new();

    private static readonly string[] firstSerif =
    [
        "お疲れ様です。主様、今回も魔道戦が開催されます。\nでは、さっそく…勢力を決めますので、\nこの4枚のカードから1枚カードを選んでください",
    ];

    private static readonly string[] firstTutorialSerif =
    [
        "お疲れ様です。主様、戦いには慣れてきましたか？\nそれではこれから、主様の「勢力」を決めたいと思います。",
    ];

    private static readonly string[] secondTutorialSerif =
    [
        "勢力とはかの天界大戦争時、魔導師と堕天使たちを率いていた、\n4人の女神がそれぞれ率いる勢力のことを指します。",
        "こちらの勢力は、魔導戦などで使用されます。\n主様は戦線に復帰されたばかりなので、\nもっと戦い方になれてきたら、魔導戦に挑戦しましょう。",
        "勢力は、一定の期間ごとに変わります。\n魔導戦に加わるときは、このオリエルがお知らせしますね。",
    ];

    private static readonly string[] thirdTutorialSerif =
    [
        "では、さっそく…勢力を決めます。\nこの4枚のカードから1枚カードを選んでください。",
    ];

    /// <summary>
    /// "(force)" is filled in by ReplaceSerif when the line appears, by which time the server has
    /// answered.
    /// </summary>
    private static readonly string[] afterSelectSerif =
    [
        "主様は(force)勢力のようですね。",
        "それでは勢力決めはこちらで終了です。\n何かわからなくなりましたらヘルプをご参照ください。",
    ];

    [Bound]
    private Animator _baseAnimator = null!;

    [Bound]
    private Figure _guide = null!;

    [Bound]
    private List<ForceCard> _cards = [];

    [Bound]
    private Label _ownerSerifText = null!;

    [Bound]
    private Node _frontModal = null!;

    [Bound]
    private Picture _corvinTexture = null!,
        _talvorTexture = null!,
        _mirethTexture = null!,
        _quillonTexture = null!;

    /// <summary>The front layer was tapped since the line appeared.</summary>
    private bool tapModal;

    private Action? closeCallback;

    /// <summary>
    /// With group 2, "(force)勢力" becomes "白虎勢力"; a group that is not in the table leaves the name
    /// empty.
    /// </summary>
    private static string ReplaceSerif(string line) =>
        line.Replace(GameInfoVO.PLAYER_NAME_REPLACEMENT, App.core.playerVO.NameInTexts, StringComparison.Ordinal)
            .Replace("(force)", unitGroupDic.GetValueOrDefault(App.core.playerVO.group, ""), StringComparison.Ordinal);

    /// <summary>
    /// All cards get the same picture, so whichever the player chose shows his force. A group
    /// outside 1 to 4 turns them without a picture.
    /// </summary>
    private void TurnCards()
    {
        var force = App.core.playerVO.group switch
        {
            1 => _corvinTexture,
            2 => _talvorTexture,
            3 => _mirethTexture,
            4 => _quillonTexture,
            _ => null,
        };
        _cards.ForEach(card => card.Turn(force));
    }

    private IEnumerator<Wait> PlayAnimation(string state)
    {
        _baseAnimator.Play(state);
        // Gives the animator a frame to enter the new state before it is asked whether it has
        // finished.
        yield return Wait.Frame;
        yield return Wait.Until(() => _baseAnimator.IsFinished);
    }

    /// <summary>
    /// Shows the lines one by one and waits for a tap after each. With waitAtEnd false, the last
    /// line would stay on display while the chain goes on.
    /// </summary>
    private IEnumerator<Wait> PlayOwnerSerif(IReadOnlyList<string> lines, bool waitAtEnd)
    {
        foreach (var (place, line) in lines.Index())
        {
            // Cleared before each line, or a tap made during the animation before it would skip
            // the line at once.
            tapModal = false;
            _ownerSerifText.Text = ReplaceSerif(line);
            if (waitAtEnd || place < lines.Count - 1)
                yield return Wait.Until(() => tapModal);
        }
    }

    /// <summary>
    /// Passes on the waits of each step in turn, so a step starts only when the one before has
    /// ended. An empty chain would go straight to the final action.
    /// </summary>
    private static IEnumerator<Wait> Play(IEnumerable<IEnumerator<Wait>> steps, Action then)
    {
        foreach (var step in steps)
            while (step.MoveNext())
                yield return step.Current;
        then();
    }
}
