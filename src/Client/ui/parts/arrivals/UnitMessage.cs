using Orvane.Core;
using Orvane.Sound;
using Orvane.Util;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.GachaResult;

/// <summary>One fighter speaks: his portrait, his voice, and what he says, typed out. A tap behind its last word goes on.</summary>
public sealed partial class UnitMessage : Component
{
    /// <summary>The player has read it, or there was nothing to read.</summary>
    public bool toNext { get; private set; }

    /// <summary>Called once, when the screen that it belongs to is set up.</summary>
    public void Initialize() => _messager.Initialize(() => toNext = toNext || waitTellSub is null);

    /// <param name="unitMaster">Who speaks.</param>
    /// <param name="isGacha">He has just come: he stands in his book, before the place where he lives, and says what he has to say about it.</param>
    /// <param name="model">His drawings; without any those are shown that the scene has loaded.</param>
    /// <param name="onEndAnimation">With drawings of the caller's own, runs when the panel has closed itself.</param>
    /// <param name="previousModel">He transforms: so he looked before.</param>
    /// <param name="voice">What he says outside a draw.</param>
    /// <param name="breakNum">Which of his transformations it is, from 1.</param>
    public void Show(
        UnitMasterVO unitMaster,
        bool isGacha,
        FigureSheet? model = null,
        Action? onEndAnimation = null,
        FigureSheet? previousModel = null,
        VoiceMasterVO? voice = null,
        int breakNum = 0
    )
    {
        TakeTaps(false);
        HideBreakEffects();
        Node.Active = true;
        toNext = false;
        CancelTelling();
        if (model is null)
        {
            _faceScene.WhenLoaded<FigureSheet>(unitMaster.face_scene_image_path_none_torn, sheet => ShowFace(sheet, unitMaster));
        }
        else
        {
            ShowFace(previousModel ?? model, unitMaster);
            _messager.Initialize(() => Hide(onEndAnimation, isGacha));
        }
        bool transforms = previousModel is not null;
        voice =
            isGacha ? VoiceManager.PickVoice((int)VoiceMasterVO.KIND_ENUM.GACHA_MESSAGE, unitMaster.code)
            : transforms ? VoiceManager.PickVoice(VoiceMasterVO.BREAK_KINDS[breakNum - 1], unitMaster.code)
            : voice;
        if (isGacha || !transforms)
            Speak(voice);
        _bookStage.Open(unitMaster.rarity, isOpen: true);
        _bookStage.ShowBook(isGacha);
        _bookStage.ShowPlace(isGacha ? unitMaster.NormalBgPath : "");
        _unitName.Text = unitMaster.name;
        _messager.ClearMessage();
        Tell(voice?.message ?? "");
        if (transforms && model is not null)
            StartRoutine(Transform(unitMaster, model, voice, isGacha, breakNum - 1));
        else
            TakeTaps(true);
    }

    /// <summary>While his words are still to come the panel stays.</summary>
    public void Hide(Action? onEndAnimation = null, bool isGacha = true)
    {
        // What follows may want the screen to itself.
        if (!isGacha)
            SceneLoader.Instance.globalMenu.OpenHeader();
        if (waitTellSub is null)
        {
            Node.Active = false;
            _faceScene.ExpectNothing();
            _faceScene.Dispose();
            onEndAnimation?.Invoke();
            toNext = true;
        }
    }

    public void IsSkip() => toNext = true;

    protected override void OnDestroyed() => CancelTelling();

    private const float secondsUntilWords = 1;

    [Bound]
    private FaceSceneController _faceScene = null!;

    [Bound]
    private Label _unitName = null!;

    [Bound]
    private Messager _messager = null!;

    [Bound(Optional = true)]
    private Node? _messageCanvas,
        _tapObject;

    [Bound]
    private BookStage _bookStage = null!;

    /// <summary>The wait until the fighter's words appear.</summary>
    private IDisposable? waitTellSub;

    /// <summary>What he says lies over the whole screen, also while none of it is seen.</summary>
    private void TakeTaps(bool value)
    {
        _tapObject.Show(value);
        _messager.Node.Interactive = value;
    }

    private void CancelTelling()
    {
        waitTellSub?.Dispose();
        waitTellSub = null;
    }

    private void ShowFace(FigureSheet sheet, UnitMasterVO unitMaster)
    {
        _faceScene.CreateFaceScene(sheet, unitMaster);
        _faceScene.Animator!.ActionAnimation(FaceSceneAnimator.cACTION_WAIT);
    }

    private static void Speak(VoiceMasterVO? voice)
    {
        if (!string.IsNullOrEmpty(voice?.number))
            SoundManager.Instance.PlayVoice(voice.voice_path);
    }

    private void Tell(string words)
    {
        // Hidden first, so that it opens anew for each who speaks.
        _messageCanvas.Show(false);
        _messageCanvas.Show(words.Length > 0);
        if (words.Length == 0)
        {
            toNext = true;
            return;
        }
        words = words.Replace(GameInfoVO.PLAYER_NAME_REPLACEMENT, App.core.playerVO.NameInTexts);
        waitTellSub = Stage.Timers.Delay(secondsUntilWords, () =>
        {
            waitTellSub = null;
            _messager.Tell(words);
        });
    }
}
