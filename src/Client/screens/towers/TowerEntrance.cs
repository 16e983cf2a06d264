/*
 * Holds what the entrance screens of towers have in common. OpenFromList picks the kind of screen
 * by IsYomotu, and Initialize stores the tower and fills in name, guide, drops and the schedule
 * button. Entering runs the BeforeEnter hook and then loads the tower's scene. The guide's picture
 * arrives later than the rest, so disposal has to call off its loading.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Ranking;
using Scenes.Shared;

namespace Scenes.World;

/// <summary>Before a tower is entered: who guards it, what can be found in it, and the ways to its ranking and its days.</summary>
public abstract class TowerEntrance : ScreenBase
{
    /// <summary>Whoever turns round is back at the list of towers.</summary>
    public static void OpenFromList(TowerMasterVO tower, Action? onClose)
    {
        if (tower.IsYomotu)
            YomotuInfoScreen.Open(tower, onClose, isFromList: true);
        else
            TowerInfoScreen.Open(tower, onClose);
    }

    /// <summary>
    /// An override has to call this before it reads _towerMasterVO, which is null until then.
    /// </summary>
    public virtual void Initialize(TowerMasterVO towerMasterVO, Action? onClose)
    {
        (_towerMasterVO, this.onClose) = (towerMasterVO, onClose);
        _titleText.Text = towerMasterVO.name;
        // The container goes by the code, but name and picture go by the record behind it: without
        // a record the name is empty and the picture stays hidden.
        _npcContainer.Active = !string.IsNullOrEmpty(towerMasterVO.npc_code);
        _npcNameText.Text = towerMasterVO.npcMasterVO?.name ?? "";
        _npcSpeechText.Text = towerMasterVO.message;
        LoadNpcImage();
        CreateDropItemList();
        _scheduleButtonGO.Active = towerMasterVO.groups.Count > 0;
    }

    public void OnClickEnter()
    {
        BeforeEnter();
        TowerSceneController.Load(_towerMasterVO, returningFromAutoRepeat: false, callback: null, isWin: false);
    }

    public void OnClickRankingButton() => RankingDialog.Create(_towerMasterVO);

    public void OnClickScheDuleButton()
    {
        var dialog = Dialogs.New<TowerScheduleDialog>();
        dialog.Initialize(_towerMasterVO);
        DialogManager.Open(dialog);
    }

    public void OnClickCloseButton() => onReturnClick();

    public override void Dispose()
    {
        // Called off before onClose runs, so that a late picture does not reach a screen that is
        // being taken down.
        CancelLoadingNpcImage();
        onClose?.Invoke();
        base.Dispose();
    }

    protected TowerMasterVO _towerMasterVO { get; private set; } = null!;

    /// <summary>
    /// Does nothing by default; a derived screen overrides it for work that has to be done before
    /// the scene is loaded.
    /// </summary>
    protected virtual void BeforeEnter() { }

    [Bound]
    private Label _titleText = null!,
        _npcNameText = null!,
        _npcSpeechText = null!;

    [Bound]
    private Node _npcContainer = null!,
        _scheduleButtonGO = null!;

    [Bound]
    private Figure _npcImage = null!;

    [Bound]
    private FindList _drops = null!;

    private Action? onClose;

    private void CreateDropItemList()
    {
        // AddKinds adds to what is there, so a second Initialize would otherwise mix two towers'
        // drops.
        _drops.Clear();
        // An ordinary tower's row tells the order itself.
        _drops.AddKinds(_towerMasterVO.currentDropItemMasters.Select(static drop => drop.item_code), sorted: _towerMasterVO.IsYomotu);
    }

    /// <summary>Whoever has turned round needs no guide any more.</summary>
    private void CancelLoadingNpcImage() => _npcImage.ExpectNothing();

    private void LoadNpcImage()
    {
        // Hidden until the sheet has arrived, so that no empty or earlier figure is seen
        // meanwhile; a tower without a guide keeps it hidden.
        _npcImage.Node.Active = false;
        if (_towerMasterVO.npcMasterVO is { } guide)
            _npcImage.WhenLoaded<FigureSheet>(guide.FaceSceneIconPath, sheet =>
            {
                _npcImage.Sheet = sheet;
                _npcImage.Node.Active = true;
                _npcImage.Play("story_01", loop: true);
            });
    }
}
