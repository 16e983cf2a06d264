using Orvane.Core;
using Orvane.VO;
using Scenes.World;

namespace Orvane.SceneController;

/// <summary>A run up a tower.</summary>
public sealed class TowerSceneController : SceneControllerBase
{
    /// <summary>Leads there from anywhere, also from another tower.</summary>
    /// <param name="towerMasterVO">None after a battle: then it is the tower that was entered last.</param>
    /// <param name="returningFromAutoRepeat">Several steps were fought in a row.</param>
    /// <param name="callback">Runs when the scene is about to enter.</param>
    public static void Load(TowerMasterVO? towerMasterVO, bool returningFromAutoRepeat, Action? callback, bool isWin)
    {
        if ((towerMasterVO ?? currentTowerMasterVO) is not { } tower)
        {
            // The game has been started anew since: nobody knows any more which tower it was.
            callback?.Invoke();
            HomeSceneController.Load(login: false);
            return;
        }
        if (towerMasterVO is not null)
            ChooseEvent();
        DummySceneController.OpenAnew(SceneName.Tower, () => SceneLoader.Instance.LoadSceneAsync(SceneName.Tower, controller =>
            {
                ((TowerSceneController)controller).Initialize(tower, towerMasterVO is null, returningFromAutoRepeat, isWin);
                callback?.Invoke();
            }));
    }

    public override string sceneName => SceneName.Tower;

    public override string bgmName => BgmMasterVO.PickBgmName("bgm_story_0002", musicPlace, 0, "", "", "");

    public override string headerTitle => towerMasterVO?.name ?? "黄泉比良坂";

    public override bool ableToReturnButton => true;

    public override Action? returnThisScene => static () => HomeSceneController.Load(login: false);

    public void Initialize(TowerMasterVO towerMasterVO, bool returningFromBattle, bool returningFromAutoRepeat, bool isWin)
    {
        currentTowerMasterVO = this.towerMasterVO = towerMasterVO;
        // Whoever comes straight from an event's tower is in another one now.
        App.core._beforeTowerPageKind = EVENT_ENTER_STATE.Top;
        _towerManager.Initialize(towerMasterVO, returningFromBattle, returningFromAutoRepeat, isWin);
    }

    private const int musicPlace = 1000;

    private static TowerMasterVO? currentTowerMasterVO;

    [Bound]
    private TowerManager _towerManager = null!;

    private TowerMasterVO? towerMasterVO;

    /// <summary>A run belongs to the event from whose page it began, otherwise to the one in which things are collected.</summary>
    private static void ChooseEvent()
    {
        if (SceneLoader.Instance.currentSceneName != SceneName.EventPage)
            App.core.currentEventCode = MasterVO
                .Instance.event_masters.Find(static row => row is { isOpen: true, isIncludeItemEvent: true })
                ?.code
                ?? "";
    }
}
