/*
 * Opens the scene of a room and runs it until the player leaves. The static loaders first see to
 * it that the player's own rooms are known, go through an empty scene if a room is already open,
 * and then load the scene, queue its pictures and call one of the two Initialize methods on its
 * controller. From there GardenManager handles the room itself, while the controller switches the
 * buttons, the guardian's deployment and the way back. Once the scene has entered,
 * CheckAndPlayTutorial frees the taps that LoadMyGarden locked and decides whether the lesson is
 * played.
 */
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.Util;
using Orvane.VO;
using Scenes.Garden;
using Scenes.Garden.GardianDeploy;
using Scenes.Shared;

namespace Orvane.SceneController;

/// <summary>One room: the player's own, which he furnishes and fills with fighters, or somebody else's, at which he only looks.</summary>
public sealed class GardenSceneController : SceneControllerBase
{
    /// <param name="gardenVO">Which of the player's rooms; without it the first.</param>
    /// <param name="items">What he has just got, to be shown there.</param>
    /// <param name="isAfterTutorial">The talk of the room's lesson has been heard.</param>
    public static void LoadMyGarden(GardenVO? gardenVO = null, List<ItemVO>? items = null, bool isAfterTutorial = false)
    {
        // Static, because the controller does not exist yet. Each call overwrites it, so a plain
        // LoadMyGarden() clears what an earlier one has set.
        GardenSceneController.isAfterTutorial = isAfterTutorial;
        KnowOwnRooms(() => Pass(Enter));

        void Enter()
        {
            // Read only in here, after KnowOwnRooms: before that the list may be empty, and the
            // index would throw.
            var room = gardenVO ?? App.core.gardenVOs[0];
            SceneLoader.Instance.LoadSceneAsync(
                SceneName.Garden,
                _ =>
                {
                    // A lesson may begin: until it is known, nothing else is to be touched.
                    TutorialPlayer.instance.tapLock.Active = true;
                    BuildLoadAsseBundleNameList(room);
                },
                controller =>
                {
                    // The action holds on to this very room, so the update concerns the one
                    // entered here and not simply the first of the list.
                    SceneLoader.Instance._exitSceneAction = () => App.proxy.gardenProxy.UpdateGardenUnit(room);
                    ((GardenSceneController)controller).InitializeMyGarden(room);
                    if (items is { Count: > 0 })
                        DialogManager.Open(GetItemDialog.Build(items, "特殊会話報酬として以下のアイテムを受け取りました"));
                }
            );
        }
    }

    /// <param name="player_id">Whose; -1 for somebody whom the server picks.</param>
    public static void LoadOtherGarden(int player_id, AppLoader.MODAL_TYPE modalType) =>
        KnowOwnRooms(() =>
            App.proxy.gardenProxy.LoadOtherGardenInfo(
                player_id,
                (objects, units, player) =>
                    Pass(() =>
                    {
                        // The server has answered by now. Until then the present scene was kept,
                        // so a room is not left before the next one can be built.
                        var room = BuildOtherPlayerGardenVO(objects, units, player);
                        SceneLoader.Instance.LoadSceneAsync(
                            SceneName.Garden,
                            _ => BuildLoadAsseBundleNameList(room),
                            controller => ((GardenSceneController)controller).InitializeOtherGarden(room, player)
                        );
                    }),
                modalType
            )
        );

    /// <summary>
    /// Makes a room of what the server has sent. The records themselves are changed: each gets its
    /// place in the list as index, the third one 2. The id is the player's, and otherPlayerUnits
    /// must be set, since BuildLoadAsseBundleNameList would otherwise look among the player's own
    /// fighters.
    /// </summary>
    public static GardenVO BuildOtherPlayerGardenVO(List<GardenObjectVO> objects, List<UnitVO> units, PlayerVOBase player)
    {
        foreach (var (place, record) in objects.Index())
            record.index = place;
        return new()
        {
            id = player.id,
            objects = objects,
            otherPlayerUnits = units,
            cost = -1,
        };
    }

    public void InitializeMyGarden(GardenVO gardenVO)
    {
        // Lets CheckAndPlayTutorial go on to the lesson. InitializeOtherGarden leaves it false, so
        // no lesson starts in somebody else's room.
        isMyGarden = true;
        InitiazlieUIVisible(true);
        _gardenManager.Initialize(gardenVO, isMyGarden: true);
    }

    public void InitializeOtherGarden(GardenVO gardenVO, PlayerVOBase player)
    {
        InitiazlieUIVisible(false);
        _gardenManager.Initialize(gardenVO, isMyGarden: false);
        _otherPlayerInfo.SetData(player);
        SceneLoader.Instance.SetOnClickReturnButtonAction(static () => HomeSceneController.LoadScene(false, null));
    }

    public void OnClickReturnButton() => HomeSceneController.LoadScene(false, null);

    /// <summary>Nothing opens it; players collect piece by piece.</summary>
    public void OnClickAllReceiveButton() => ShortMessage.Show("取得できるものがありません");

    public void OnClickOtherGardenButton() => LoadOtherGarden(-1, AppLoader.MODAL_TYPE.NORMAL_BLACK);

    public void OnClickReturnMyGardenButton() => LoadMyGarden();

    /// <summary>The player names his guardian's fighters before a picture of the room in which nobody is.</summary>
    public void OnClickShowGuardianDeployControl()
    {
        _gardenManager.SetBuildingSelected(null);
        CanvasModal.Instance.Show(this);
        _gardenManager.SetActiveAllUnit(false);
        ShortMessage.Hide();
        StartRoutine(ShowGuardian());

        IEnumerator<Wait> ShowGuardian()
        {
            // The fighters and the message have just been hidden. The two waits let a frame be
            // drawn without them before the picture is taken.
            yield return Wait.Frame;
            yield return Wait.EndOfFrame;
            var picture = Stage.TakePicture(sharpness: 0.25f, blur: 6);
            CanvasModal.Instance.Hide();
            // Only now may the room disappear, since the picture needed it on the screen.
            _bgGO.Active = _gardenManager.Node.Active = false;
            // Made and initialized once, then kept. The picture and the guardian's current
            // fighters go in through Show, so they are fresh at each opening.
            if (guardian == null)
            {
                guardian = Dialogs.New<GardianDeployControl>(Node);
                guardian.Initialize(App.core.gardenVOs[0], OnHideGuardianDeployControl);
            }
            guardian.Show(picture, App.core.playerVO.guardian_base);
        }
    }

    /// <param name="units">The guardian's fighters have changed: some of them come to live in the room.</param>
    public void OnHideGuardianDeployControl(List<UnitVO>? units)
    {
        // The room is switched on again before anybody is invited into it. Null means that nothing
        // has changed, and nobody is invited.
        _bgGO.Active = _gardenManager.Node.Active = true;
        if (units is not null)
            _gardenManager.InviteUnits(units);
        _gardenManager.OnHideGuardianDeployControl();
    }

    public override bool FoldUp()
    {
        // An open guardian control takes the step back for itself, and true reports it as handled.
        // Otherwise the room's manager decides.
        if (guardian == null || !guardian.Node.Active)
            return _gardenManager.FoldUp();
        guardian.OnClickReturn();
        return true;
    }

    public override void Dispose()
    {
        base.Dispose();
        _gardenManager.OnQuitCompleteLocal();
    }

    /// <summary>
    /// No room is passed on, so coming back leads to the player's first one, also from somebody
    /// else's.
    /// </summary>
    public override Action? returnThisScene => static () => LoadMyGarden();

    public override bool ableToReturnButton => true;

    public override string sceneName => SceneName.Garden;

    public override string bgmName => BgmMasterVO.PickBgmName("bgm_room", roomMusic, 0, "", "", "");

    public override string headerTitle => "ルーム";

    public override string headerSubTitle => "Room";

    protected override void OnCreated()
    {
        base.OnCreated();
        // Waits for the scene to have entered, because the lesson asks the manager about the room
        // that Initialize has given it.
        onEnterComplete += CheckAndPlayTutorial;
        onQuitComplete += _gardenManager.QuitComplete;
    }

    protected override void OnUncovered() => _gardenManager.RefreshWindows();

    private const int roomMusic = 400;
    private const float pause = 0.5f;

    private static bool isAfterTutorial;

    [Bound]
    private Node _bgGO = null!;

    [Bound]
    private GardenManager _gardenManager = null!;

    [Bound]
    private Node _myGardenUIGO = null!;

    [Bound]
    private Node _otherGardenUIGO = null!;

    [Bound]
    private PlayerInfoAssignment _otherPlayerInfo = null!;

    /// <summary>Made when it is first asked for.</summary>
    private GardianDeployControl? guardian;

    private bool isMyGarden;

    /// <summary>The button of the lesson's talk, as soon as it is there.</summary>
    private Button? specialTalk;

    /// <summary>They are asked for when the first room is entered: from each, also from somebody else's, a list leads to all of them.</summary>
    private static void KnowOwnRooms(Action enter)
    {
        // With rooms at hand enter runs at once, otherwise after the answer. The answer itself is
        // ignored: Load has to have filled App.core.gardenVOs, from which LoadMyGarden takes its
        // room.
        if (App.core.gardenVOs.Count > 0)
            enter();
        else
            App.proxy.gardenProxy.Load(_ => enter());
    }

    /// <summary>From one room to the next leads an empty scene.</summary>
    private static void Pass(Action enter)
    {
        // From any other scene enter runs directly. From a room it runs one frame after the empty
        // scene has entered.
        if (SceneLoader.Instance.currentSceneName == SceneName.Garden)
            DummySceneController.Load(onEnterComplete: () => Utils.NextFrameCall(enter));
        else
            enter();
    }

    /// <summary>What is seen at once when the scene enters.</summary>
    private static void BuildLoadAsseBundleNameList(GardenVO room)
    {
        var names = SceneLoader.Instance.loadAssetBundleNameList;
        // Somebody else's room brings its fighters along. For the player's own, those are picked
        // whose id stands in the room's entries.
        var units = room.otherPlayerUnits ?? App.core.unitVOs.FindAll(unit => room.units.Exists(entry => entry.unit_id == unit.id));
        names.AddRange(units.Select(static unit => unit.chip_path));
        names.AddRange(room.objects.Select(static record => PictureOf(record)));
    }

    /// <summary>
    /// Floors and wallpapers have pictures of their own kind, everything else its icon. The ending
    /// "_r" needs both a turned record and a master with graphic_flip: an icon path "chair" becomes
    /// "chair_r", but stays "chair" if either is missing.
    /// </summary>
    private static string PictureOf(GardenObjectVO record) =>
        record.masterVO.kind switch
        {
            (int)GardenObjectMasterVO.KIND.FLOOR => record.itemMaster!.asset_bundle_floor_image_path,
            (int)GardenObjectMasterVO.KIND.WALL_PAPER => record.itemMaster!.asset_bundle_wall_image_path,
            _ => record.itemMaster!.asset_bundle_icon_path + (record is { inversed: true, masterVO.graphic_flip: true } ? "_r" : ""),
        };

    private void InitiazlieUIVisible(bool myGarden) => (_myGardenUIGO.Active, _otherGardenUIGO.Active) = (myGarden, !myGarden);

    private void CheckAndPlayTutorial()
    {
        var lessons = TutorialPlayer.instance;
        // Comes before every return: LoadMyGarden has locked the taps whether or not a lesson
        // follows.
        lessons.tapLock.Active = false;
        if (!isMyGarden || TutorialDatas.HasHad(TutorialDatas.KIND.ROOM))
            return;
        // After the talk TutorialSelect is not even asked. Without the talk, a false from it also
        // ends in putting the lesson away.
        if (isAfterTutorial || !_gardenManager.TutorialSelect)
        {
            _gardenManager.TutorialPutAway();
            return;
        }
        // Touches and scrolling are held during the pause, so that the player cannot move the room
        // before the lesson points at it. onStart gives the touches back.
        lessons.modal.TouchInvalid(true, useText: false);
        _gardenManager.changeEnableScrollRect(false);
        Utils.DelayCall(pause, () =>
        {
            // The scene may be left within the half second, and then no lesson is to start.
            if (this == null)
                return;
            lessons.Play(
                TutorialDatas.KIND.ROOM,
                firstTrigger: true,
                onStart: () =>
                {
                    lessons.modal.TouchInvalid(false);
                    _gardenManager.IsTutorial = true;
                },
                onEnd: () => StartRoutine(TutorialSpecialTalk())
            );
            // The manager hands over the button through GetSpecialTalkObj. Whether that happens
            // before or after the lesson's end does not matter, as the routine started by onEnd
            // waits for it.
            _gardenManager.TutorialSpecialTalk(GetSpecialTalkObj);
        });
    }

    private void GetSpecialTalkObj(Button button) => specialTalk = button;

    private IEnumerator<Wait> TutorialSpecialTalk()
    {
        yield return Wait.Until(() => specialTalk != null);
        // The two who talk stand below it.
        TutorialPlayer.instance.modal.PointAt(specialTalk!, handZRote: TutorialModalManager.FromAbove);
    }
}
