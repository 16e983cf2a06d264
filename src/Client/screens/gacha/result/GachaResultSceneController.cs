using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.VO;
using Scenes.GachaResult;

namespace Orvane.SceneController;

/// <summary>
/// What a draw has brought: a film, then a shelf of shut books, then one after the other opens, and at last all lie in an album and the player may draw
/// again.
/// </summary>
public sealed partial class GachaResultSceneController : SceneControllerBase
{
    public enum GachaState
    {
        /// <summary>The film plays.</summary>
        MOVIE = 0,

        /// <summary>The books stand there, and wait for a tap.</summary>
        WAITE = 1,

        /// <summary>The books open, or lie open.</summary>
        RESULT = 2,
    }

    /// <summary>Draws, and shows what comes of it.</summary>
    /// <param name="count">How many at once. What may be drawn again is always drawn whole.</param>
    /// <param name="onApiReturnd">Runs when the server has answered.</param>
    /// <param name="timeRatio">How many times the ten.</param>
    public static void Load(string gachaCode, int count, Action? onApiReturnd, int timeRatio = 1)
    {
        if (IsRedoing(MasterVO.Instance.GachaMasterDic[gachaCode]))
            App.proxy.gachaProxy.PostRedoingRollAGacha(gachaCode, isRepick: false, result => LoadFinished(gachaCode, result, onApiReturnd));
        else
            App.proxy.gachaProxy.GachaChooseShot(
                gachaCode,
                count,
                result =>
                {
                    if (count == ten)
                        LearnToDraw();
                    LoadFinished(gachaCode, result, onApiReturnd);
                },
                count == ten ? timeRatio : 1
            );
    }

    public static void LoadAsFiveShot(string gachaCode, Action? onApiReturnd) =>
        App.proxy.gachaProxy.GachaChooseShot(gachaCode, 5, result => LoadFinished(gachaCode, result, onApiReturnd));

    /// <param name="itemCodes">What the player has chosen.</param>
    public static void LoadAsSelect(string gachaCode, List<string> itemCodes, Action? onApiReturnd) =>
        App.proxy.gachaProxy.GachaSelect(gachaCode, itemCodes, result => LoadFinished(gachaCode, result, onApiReturnd));

    public static void LoadFinished(string gachaCode, GachaResultVO result, Action? onApiReturnd)
    {
        onApiReturnd?.Invoke();
        SceneLoader.Instance.LoadSceneAsync(
            SceneName.GachaResult,
            _ => BuildAssetBundlePaths(result),
            controller => ((GachaResultSceneController)controller).Initialize(gachaCode, result)
        );
    }

    public override string sceneName => SceneName.GachaResult;

    public override string headerTitle => "ガチャ結果";

    public override string headerSubTitle => "SummonResult";

    public override string bgmName => BgmMasterVO.PickBgmName("bgm_summon", (int)BgmMasterVO.BGM_LOCATION_ENUM.GACHA_RESULT, 0, "", "", "");

    /// <summary>The player may draw until he likes what comes. Nothing is his before he says so.</summary>
    public bool isRedoingGacha => IsRedoing(gachaVO);

    /// <summary>Before the scene enters.</summary>
    public void Initialize(string gachaCode, GachaResultVO gachaResults)
    {
        (this.gachaCode, gachaResultVO) = (gachaCode, gachaResults);
        gachaVO = MasterVO.Instance.GachaMasterDic.GetValueOrDefault(gachaCode);
        if (isRedoingGacha)
            _rewardEffectGroup.SetResultUnitData([.. gachaResults.items.Select(static reward => reward.unit).OfType<UnitVO>()]);
        _unitMessage.Initialize();
        SceneLoader.Instance.globalMenu.OriginalNotActive();
        bool isOne = gachaResults.items.Count == 1;
        _footerParent.Active = !isOne;
        _oneFooterParent.Active = isOne;
        if (isOne)
            _invite.Text = "この一冊が、開くのを待っています";
        foreach (var reward in gachaResults.items)
            CreateResultList(reward, isOne ? _oneFooterParent : _footerParent);
        _resultShelf.Stand(createdFooterRewardItems);
        PlayFilm();
    }

    /// <summary>The books wait: the first one opens.</summary>
    public void OnClickGachaResult()
    {
        if (state != GachaState.WAITE)
            return;
        _listTapScrren.Active = false;
        state = GachaState.RESULT;
        _rewardEffectGroup.Node.Active = true;
        Run(FromRewardResult());
    }

    public void OnClickCloseButton()
    {
        talkOp = null;
        AnswerBackKey(null);
        ReturnGachaScene();
    }

    public override void Dispose()
    {
        AnswerBackKey(null);
        // It is led from outside the scene, which is hidden while a story is told.
        steps.ForEach(static step => step.Stop());
        steps.Clear();
        base.Dispose();
        createdFooterRewardItems.Clear();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        HideButtons();
        _footerResultGO.Active = false;
        _gachaResultHighRarityUnitEffect.Node.Active = false;
        _rewardEffectGroup.Hide();
        _bgGO.DrawWhenLoaded(Core.AssetBundle.AssetBundlePaths.Gacha_bg_path + "gacha_result_bg");
        onQuitComplete += static () =>
        {
            SoundManager.Instance.bgmPlayer.SetVolumeMultiplier(1);
            SceneLoader.Instance.globalMenuGO.Active = true;
        };
    }

    protected override void OnDestroyed() => App.DropAndroidBackAction(OnBackKey);

    private const int ten = 10;

    [Bound]
    private Image _bgGO = null!;

    /// <summary>Where the books stand: several, or a single one.</summary>
    [Bound]
    private Node _footerParent = null!,
        _oneFooterParent = null!,
        _footerResultGO = null!,
        _listTapScrren = null!;

    [Bound]
    private Label _invite = null!;

    [Bound]
    private ResultShelf _resultShelf = null!;

    [Bound]
    private RewardEffectGroup _rewardEffectGroup = null!;

    [Bound]
    private UnitMessage _unitMessage = null!;

    [Bound]
    private GachaResultHighRarityUnitEffect _gachaResultHighRarityUnitEffect = null!;

    private readonly List<FooterGachaRewardListItem> createdFooterRewardItems = [];
    private readonly List<Routine> steps = [];
    private GachaState state;
    private string gachaCode = "";
    private GachaMasterVO? gachaVO;
    private GachaResultVO gachaResultVO = null!;

    /// <summary>Somebody has come as his soul alone.</summary>
    private bool daburiFlg;

    private Action? backAction;

    /// <summary>The first ten are a lesson. Nothing waits for the server to hear of it: what was drawn is shown in any case.</summary>
    private static void LearnToDraw()
    {
        if (!TutorialDatas.HasHad(TutorialDatas.KIND.GACHA))
            App.proxy.tutorialProxy.Show((int)TutorialDatas.KIND.GACHA);
    }

    private static bool IsRedoing(GachaMasterVO? gacha) =>
        gacha is { kind: (int)GachaMasterVO.KIND.TUTORIAL or (int)GachaMasterVO.KIND.UNIT_REDOING };

    private static void BuildAssetBundlePaths(GachaResultVO result)
    {
        var (names, rows) = (SceneLoader.Instance.loadAssetBundleNameList, MasterVO.Instance);
        names.Add(SummonFilm.ChooseBearer());
        foreach (var reward in result.items)
        {
            if (reward.item is not null && rows.ItemMasterDic[reward.item.item_code] is var item)
            {
                if (item.kind == (int)ItemMasterVO.ITEM_KIND.SOUL && rows.UnitMasterDic[item.kind_code] is var owner)
                    names.AddRange(owner.face_scene_image_path_none_torn, owner.face_icon_path);
                names.Add(item.activeAbilityMaster?.icon_image_path ?? item.asset_bundle_icon_path);
            }
            if (reward.unit?.unitMaster is { } unit)
                names.AddRange(unit.face_icon_path, unit.face_scene_image_path_none_torn);
            if (reward.weapon?.master?.itemMaster is { } weapon)
                names.Add(weapon.asset_bundle_icon_path);
            if (!string.IsNullOrEmpty(reward.story?.code))
                names.AddRange(StoryManager.GetStoryAssetBundleList(reward.story));
        }
    }

    private void CreateResultList(GachaResultRewardVO reward, Node targetParent)
    {
        var row = Dialogs.New<FooterGachaRewardListItem>(targetParent);
        row.Node.Active = false;
        row.Init(reward, OnClickFooterGachaReward);
        createdFooterRewardItems.Add(row);
        row.Node.Active = true;
        daburiFlg |=
            reward.item is not null && MasterVO.Instance.ItemMasterDic[reward.item.item_code].kind == (int)ItemMasterVO.ITEM_KIND.SOUL;
    }

    private Routine Run(IEnumerator<Wait> step)
    {
        var running = SceneLoader.Instance.StartRoutine(step);
        steps.Add(running);
        return running;
    }

    private void ReturnGachaScene()
    {
        if (TutorialDatas.HasHad(TutorialDatas.KIND.QUEST_LIST))
            GachaSceneController.Load(gachaCode);
        else
            HomeSceneController.Load(login: false);
    }

    /// <summary>What the back key does from now on. A dialog answers it first.</summary>
    private void AnswerBackKey(Action? action)
    {
        backAction = action;
        if (action is null)
            App.DropAndroidBackAction(OnBackKey);
        else
            App.SetAndroidBackAction(OnBackKey);
    }

    private void OnBackKey()
    {
        if (DialogManager.isOpenAnyDialog)
            DialogManager.TapBeside();
        else
            backAction?.Invoke();
    }
}
