/*
 * Runs the screen on which fighters are given roles in the guardian. Show clones the player's
 * record and draws the first page; a tap on a card opens the fighter list with the detail panel,
 * whose deploy button writes to the clone and leads back to the pages. Save sends the clone to the
 * server proxy, while going back with unsaved changes asks first. Two flags steer the way out:
 * saved decides whether to ask, and unitChanged whether Hide loads the fighters' chips and hands
 * them to onHide. Leave then plays the closing animation and switches the screen off.
 */
using Orvane.Core;
using Orvane.Core.AssetBundle;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Garden.GardianDeploy.UnitList;
using Scenes.Shared;

namespace Scenes.Garden.GardianDeploy;

/// <summary>
/// Which fighter does what in the player's guardian: three pages of roles, and a list of fighters for the one that is tapped. It works on a
/// copy, which counts when the player says so.
/// </summary>
public sealed class GardianDeployControl : Component
{
    public enum STATE
    {
        DEPLOYED_UNIT = 1,
        SELECT_UNIT = 2,
    }

    /// <param name="gardenVO">The room whose furniture strengthens the guardian.</param>
    /// <param name="onHide">Gets some of the guardian's fighters when they have changed, and nothing otherwise.</param>
    public void Initialize(GardenVO? gardenVO, Action<List<UnitVO>?> onHide) => (this.gardenVO, this.onHide) = (gardenVO, onHide);

    /// <param name="texture">What lies behind.</param>
    public void Show(Picture texture, GuardianBaseVO baseGuardianBaseVO)
    {
        Node.Active = true;
        // Comes before UpdatePage, since the groups need their room and their click handlers
        // before they are drawn.
        Prepare();
        guardianBaseVO = baseGuardianBaseVO.Clone();
        _bgImage.Picture = texture;
        // The first wallpaper among the room's objects is used; with no room, no such object or no
        // item master, it falls back to firstPaper.
        var paper = gardenVO?.objects.Find(static record => record.category == (int)GardenObjectMasterVO.CATEGORY.WALL_PAPER);
        _wall.ShowWhenLoaded(AssetBundlePaths.garden_gallery_path + (paper?.itemMaster?.image_name ?? firstPaper));
        _animator.Play("UnitDeploy_in");
        (saved, unitChanged) = (true, false);
        ShowPages();
        _scroll.Initialize(UpdatePage);
        UpdatePage(1);
        SceneLoader.Instance.SetOnClickReturnButtonAction(OnClickReturn);
    }

    public void OnClickReturn()
    {
        // The return button means one step back: from the list to the pages, and only from the
        // pages out of the screen. The page is drawn again because a role may just have been
        // given.
        if (state == STATE.SELECT_UNIT)
        {
            _unitWindow.Close();
            ShowPages();
            UpdatePage(_scroll.page);
        }
        else if (saved)
            Hide();
        else
            Ask("変更せずに戻る", "設定に変更がありますが、\n変更を適用せずに画面を戻してよろしいですか？", () =>
            {
                // Makes Hide report nothing to onHide; otherwise it would load and hand over the
                // fighters of the clone that is being dropped.
                unitChanged = false;
                Hide();
            });
    }

    public void OnClicCompleteButton()
    {
        if (guardianBaseVO.HaveEmptyUnit)
            Ask("配備確認", "配備されていないポジションがありますが\n配備を完了してよろしいですか？", Save);
        else
            Save();
    }

    public void OnClickAutoButton() =>
        Ask("おまかせ配備", "おまかせ配備を行うと元の状態は破棄されます。\nおまかせ配備を行ってもよろしいですか？", () =>
            App.proxy.guardianProxy.SetRecommendedUnits(recommended =>
            {
                ShortMessage.Show("おまかせ配備が完了しました");
                // The handlers read this field when a card is tapped, so they work on the new
                // record without being tied again. It counts as saved, so going back doesn't ask,
                // but as changed, so onHide gets the fighters.
                guardianBaseVO = recommended.Clone();
                (saved, unitChanged) = (true, true);
                UpdatePage(_scroll.page);
            })
        );

    /// <summary>Wired to the arrows.</summary>
    public void Turn(bool back) => _scroll.TweenOutScrollContent(tweenToRight: back);

    private const float closingSeconds = 0.2f;
    private const int lastPage = 3;

    /// <summary>Of a room that has no wallpaper of its own yet.</summary>
    private const string firstPaper = "furniture_0401_01";

    [Bound]
    private Animator _animator = null!;

    [Bound]
    private Image _bgImage = null!,
        _wall = null!;

    [Bound]
    private Node _deployedUnitsGO = null!,
        _pageDot = null!,
        _rightArrowGO = null!,
        _leftArrowGO = null!,
        _footerGO = null!;

    [Bound]
    private MainStatusUnitGroup _mainStatusUnitGroup = null!;

    [Bound]
    private AttrRegistUnitGroup _attrRegistUnitGroup = null!;

    [Bound]
    private HpUnitGroup _hpUnitGroup = null!;

    [Bound]
    private GuardianUnitWindow _unitWindow = null!;

    [Bound]
    private DeployedGuardianUnitDetailInfo _detailInfo = null!;

    [Bound]
    private CarouselScrollView _scroll = null!;

    [Bound]
    private GuardianStatusBalloon _statusBalloon = null!;

    private STATE state = STATE.DEPLOYED_UNIT;

    /// <summary>Nobody was given a role since the record was stored.</summary>
    private bool saved = true;

    /// <summary>Others are to live in the room.</summary>
    private bool unitChanged;
    private bool isPrepared;
    private GardenVO? gardenVO;
    private Action<List<UnitVO>?> onHide = null!;
    private GuardianBaseVO guardianBaseVO = null!;

    private DeployedUnitGroup[] Groups => [_mainStatusUnitGroup, _attrRegistUnitGroup, _hpUnitGroup];

    /// <summary>Most visits to the room don't come here: what it takes waits for the first that does.</summary>
    private void Prepare()
    {
        // The handlers are tied once and outlive a visit, since closing only deactivates the node.
        if (isPrepared)
            return;
        isPrepared = true;
        _mainStatusUnitGroup.Initialize(gardenVO, OnClickStatusGuardianUnitListItem);
        _attrRegistUnitGroup.Initialize(gardenVO, OnClickAttrRegistGuardianUnitListItem);
        _hpUnitGroup.Initialize(gardenVO, OnClickHpGuardianUnitListItem);
        // A choice in the list goes straight to the detail panel, which shows the figures it would
        // give. The record stays as it is until the deploy button is pressed.
        _unitWindow.Initialize(App.core.unitVOs, _detailInfo.UpdateUnit);
        _detailInfo.Initialize(gardenVO, OnClickDeployButtonInDetailInfo);
    }

    private void OnClickStatusGuardianUnitListItem(UnitVO? unit, StatusVO.KIND kind, UnitSortBalloon.TYPE sortType)
    {
        _detailInfo.ShowAsStatusGuardian(unit, guardianBaseVO, kind);
        ShowList(unit, sortType);
    }

    private void OnClickAttrRegistGuardianUnitListItem(UnitVO? unit, StatusVO.ATTR_REGIST_KIND kind, UnitSortBalloon.TYPE sortType)
    {
        _detailInfo.ShowAsAttrRegistGuardian(unit, guardianBaseVO, kind);
        ShowList(unit, sortType);
    }

    private void OnClickHpGuardianUnitListItem(UnitVO? unit, int place)
    {
        _detailInfo.ShowAsStatusGuardian(unit, guardianBaseVO, StatusVO.KIND.HP, place);
        ShowList(unit, UnitSortBalloon.TYPE.HP);
    }

    private void OnClickDeployButtonInDetailInfo()
    {
        (saved, unitChanged) = (false, true);
        // The state is still SELECT_UNIT here, so this closes the list and goes back to the pages;
        // it doesn't leave the screen.
        OnClickReturn();
    }

    private void ShowList(UnitVO? chosen, UnitSortBalloon.TYPE sortType)
    {
        // OnClickReturn goes by this state, so it has to change together with what is visible.
        state = STATE.SELECT_UNIT;
        _deployedUnitsGO.Active = _footerGO.Active = false;
        _unitWindow.Show(chosen, guardianBaseVO, sortType);
    }

    private void ShowPages()
    {
        state = STATE.DEPLOYED_UNIT;
        _detailInfo.Hide();
        _deployedUnitsGO.Active = _footerGO.Active = true;
    }

    private void UpdatePage(int newPage)
    {
        // Pages count from 1 and groups from 0: page 3 draws Groups[2], sets the dot to 2 and
        // hides the right arrow.
        Groups[newPage - 1].Set(guardianBaseVO);
        _statusBalloon.InitVO(gardenVO, guardianBaseVO);
        _pageDot.Index = newPage - 1;
        _rightArrowGO.Active = newPage < lastPage;
        _leftArrowGO.Active = newPage > 1;
    }

    private void Save() => App.proxy.guardianProxy.SetUnits(guardianBaseVO, () =>
        {
            ShortMessage.Show("変更を適用しました");
            Hide();
        });

    private static void Ask(string title, string question, Action yes) =>
        DialogManager.Open(YesNoDialog.Build(title, question, yes, null, "決定", "戻る"));

    private void Hide()
    {
        // With nothing changed there is nothing to load, so the screen closes at once and onHide
        // gets null.
        if (!unitChanged)
        {
            onHide(null);
            Leave();
            return;
        }
        // Has to run before gardenUnitVOs is read, so that the list follows the roles as they are
        // now.
        guardianBaseVO.ResetGardenUnitVOs();
        // Whoever is at a camp can't come.
        var away = App.core.playerVO.TrainingCampPartyIds;
        var lodgers = guardianBaseVO.gardenUnitVOs.FindAll(unit => !away.Contains(unit.id));
        SceneLoader.Instance.ShowHTTPConnectionModal(AppLoader.MODAL_TYPE.NORMAL);
        // Fighters can share a chip path, so each path is asked for once. The fighters go to
        // onHide only after the load, and the connection modal stays up until then.
        SceneLoader.Instance.LoadAssetBundlesAsync([.. lodgers.Select(static unit => unit.chip_path).Distinct()], _ =>
        {
            onHide(lodgers);
            Leave();
            SceneLoader.Instance.HideHTTPConnectionModal();
        });
    }

    private void Leave()
    {
        // Takes back the action that Show set, so the return button no longer leads here.
        SceneLoader.Instance.SetOnClickReturnButtonAction(null);
        CanvasModal.Instance.Show(this);
        _animator.Play("UnitDeploy_out");
        // Only the page in view is faded. The chips take 0.2 seconds, as long as the delay before
        // the node is switched off.
        Groups[_scroll.index].FadeOutChips();
        ShownData.Instance.Save();
        Stage.Timers.Delay(closingSeconds, () =>
        {
            // Comes before the test for a destroyed screen, because the modal is shared and would
            // otherwise stay up if the screen went away during the delay.
            CanvasModal.Instance.Hide();
            if (this == null)
                return;
            Node.Active = false;
            _bgImage.Picture = null;
            SceneLoader.Instance.ReleaseMemory();
        });
    }
}
