using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.VO;
using Scenes.Gacha;
using Scenes.Shared;

namespace Orvane.SceneController;

/// <summary>
/// Where fighters, weapons and books are drawn: a list of gachas, what the chosen one features, and the buttons that draw. Things come without
/// leaving the scene, everybody else in <see cref="GachaResultSceneController"/>.
/// </summary>
public sealed partial class GachaSceneController : SceneControllerBase
{
    public enum State
    {
        NONE = 0,
        SELECT = 1,

        /// <summary>Things are being drawn.</summary>
        WAIT = 2,
        RESULT_GACHA = 3,
        OPEN_STAMPCARD = 4,
    }

    /// <summary>The first gacha, whichever it is.</summary>
    public const string ANY = "-1";

    /// <param name="gachaCode">The gacha that is shown first; the first one when it is not open.</param>
    public static void Load(string gachaCode) =>
        App.proxy.gachaProxy.UpdateGachaInfos(() =>
            SceneLoader.Instance.LoadSceneAsync(SceneName.Gacha, controller => ((GachaSceneController)controller).Initialize(gachaCode))
        );

    public override Action returnThisScene => static () => Load(ANY);

    public override bool ableToReturnButton => true;

    public override string sceneName => SceneName.Gacha;

    public override string bgmName => BgmMasterVO.PickBgmName("bgm_summon", (int)BgmMasterVO.BGM_LOCATION_ENUM.GACHA, 0, "", "", "");

    public override string headerTitle => "ガチャ";

    public override string headerSubTitle => "Gacha";

    /// <summary>The veil goes when all banners are there.</summary>
    public override bool isHideWhenSceneLoaded => false;

    public void Initialize(string gachaCode)
    {
        firstSelectedCode = gachaCode;
        ChangeState(State.SELECT);
    }

    public bool isWaitState => gachaState == State.WAIT;

    /// <summary>A draw was refused, or its answer is lost: what the player has is as it was, and so is the scene.</summary>
    public override void GoOnAfterFailure()
    {
        TutorialPlayer.instance.playingTutorialGacha = awaitsCards = false;
        if (isWaitState)
        {
            if (currentDialog != null)
                currentDialog.Close();
            LetGo();
            ChangeState(State.SELECT);
        }
        // A scene that is still coming teaches when it is there.
        if (currentGachaMaster is not null)
            TeachFirstDraw();
    }

    public override void Dispose()
    {
        _unitIntroduction.Dispose();
        _itemIntroduction.Dispose();
        base.Dispose();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        onBeforeEnter += CreateGachaTabs;
    }

    /// <summary>Whoever leaves in the middle of a draw is guarded no more.</summary>
    protected override void OnDestroyed() => CanvasModal._backKeyGard = false;

    /// <summary>Whoever is drawing sees first what comes.</summary>
    protected override void OnUncovered()
    {
        if (isWaitState)
            return;
        AddTabs();
        if (_nothingOpen.Active && toggles.Count > 0)
            ShowFirst();
        else if (currentGachaMaster is { } gacha)
        {
            RefleshPossessCost();
            ActiveGachaButton(gacha);
        }
    }

    /// <summary>Prices follow whatever the player gains or spends.</summary>
    protected override void OnUpdate()
    {
        base.OnUpdate();
        int power = App.core.playerVO.power;
        if (power == knownPower || isWaitState)
            return;
        knownPower = power;
        RefleshGachaButton();
    }

    [Bound]
    private UnitIntroduction _unitIntroduction = null!;

    [Bound]
    private ItemIntroduction _itemIntroduction = null!;

    /// <summary>Null until the player or the scene has chosen one.</summary>
    private GachaMasterVO? currentGachaMaster;

    private int knownPower;
    private string firstSelectedCode = ANY;
    private State gachaState;
    private State previousState;

    private void ChangeState(State state)
    {
        (previousState, gachaState) = (gachaState, state);
        switch (state)
        {
            case State.SELECT when previousState != State.NONE:
                RefleshScene();
                break;
            case State.WAIT:
                WaitAction();
                break;
            case State.OPEN_STAMPCARD:
                OpenStampCardAction();
                break;
        }
    }

    private void RefleshScene()
    {
        RefleshPossessCost();
        RefleshGachaButton();
        StartRoutine(LoadGachaStampCards());
    }

    private static void LetGo()
    {
        CanvasModal.Instance.HideHeaderGuard();
        CanvasModal._backKeyGard = false;
    }
}
