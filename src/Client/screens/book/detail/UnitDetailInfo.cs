using Orvane.Core;
using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Unit;

namespace Scenes.Book;

/// <summary>All about a fighter whom the player has: his portrait in each of his clothes, who he is, and his voice.</summary>
public sealed partial class UnitDetailInfo : Component
{
    /// <param name="onClickCursor">Shows the next one, or the one before; without it there are no arrows.</param>
    public void Initialize(Action<int>? onClickCursor, Action? onClickClose)
    {
        (this.onClickCursor, onClose) = (onClickCursor, onClickClose);
        _faceSceneView.Initialize(CloseView);
        _faceSceneView.Node.Active = false;
    }

    public void SetData(string unitCode)
    {
        Node.Active = true;
        _infoModeParentGO.Active = true;
        _debugBase.Active = false;
        _leftArrowGO.Active = _rightArrowGO.Active = onClickCursor is not null;
        App.SetAndroidBackAction(OnClickCloseButton);
        SceneLoader.Instance.globalMenu.CloseHeader();
        unitMaster = MasterVO.Instance.UnitMasterDic[unitCode];
        currentUnitVO = UnitVO.FindByCode(unitCode)!;
        currentBreakNum = 0;
        if (unitMaster.unit_detail_bg_path.Length > 0)
            _infoModeBg.DrawWhenLoaded(unitMaster.unit_detail_bg_path);
        _unitInfo.Set(unitMaster);
        // Each sentence is a thought of its own.
        _flavorText.Text = unitMaster.description.Replace("。", "。\n", StringComparison.Ordinal).TrimEnd();
        UpdateFaceScene();
        ViewButtonUpdate();
        SetVoice();
    }

    /// <summary>The portrait on the whole screen.</summary>
    public void OnClickViewButton()
    {
        if (!_faceSceneController.created)
            return;
        _infoModeParentGO.Active = false;
        _faceSceneView.Node.Active = true;
        _faceSceneView.Show(_faceSceneController.TargetCreatedObject!.Parent!, _infoModeBg.Picture);
        App.SetAndroidBackAction(_faceSceneView.OnClickCloseButton);
    }

    public void OnClickArrowButton(int step)
    {
        DisposeVoiceLoadCallBack();
        onClickCursor?.Invoke(step);
    }

    public void OnClickCloseButton()
    {
        DisposeVoiceLoadCallBack();
        _faceSceneController.ExpectNothing();
        _faceSceneController.Dispose();
        App.DropAndroidBackAction(OnClickCloseButton);
        Node.Active = false;
        SceneLoader.Instance.globalMenu.OpenHeader();
        onClose?.Invoke();
    }

    /// <summary>Lets the portrait answer a tap.</summary>
    public void OnCharacterAnimation()
    {
        if (_faceSceneController.created)
            _faceSceneController.Animator!.ActionAnimation(FaceSceneAnimator.cACTION_TAP);
    }

    /// <summary>Shows him in other clothes, or tells how fond of the player he must be for them.</summary>
    public void OnClickChangeUnitVersion(int version)
    {
        if (IsLocked(version))
        {
            ShortMessage.Show(
                $"親愛度{UnitGradeAttributeMasterVO.BREAK_LEVELS[version]}で{UnitGradeAttributeMasterVO.BREAK_TEXTS[version - 1]}"
            );
            return;
        }
        if (version == currentBreakNum)
            return;
        currentBreakNum = version;
        UpdateFaceScene();
        ViewButtonUpdate();
        if (isSwitchVoice)
            SetVoice();
    }

    /// <summary>All but the portrait on the whole screen.</summary>
    [Bound]
    private Node _infoModeParentGO = null!;

    [Bound]
    private UnitInfo _unitInfo = null!;

    [Bound]
    private Label _flavorText = null!;

    [Bound]
    private FaceSceneController _faceSceneController = null!;

    [Bound]
    private Image _infoModeBg = null!;

    [Bound]
    private Node _leftArrowGO = null!,
        _rightArrowGO = null!,
        _changeButtonParent = null!;

    /// <summary>For developers, who show it themselves.</summary>
    [Bound]
    private Node _debugBase = null!;

    [Bound]
    private FaceSceneView _faceSceneView = null!;

    /// <summary>One for each of his clothes.</summary>
    [Bound]
    private List<Picture> _changeButtonIcons = [];

    private Action<int>? onClickCursor;
    private Action? onClose;
    private UnitMasterVO unitMaster = null!;
    private UnitVO currentUnitVO = null!;

    /// <summary>Which of his clothes he wears here.</summary>
    private int currentBreakNum;

    private bool IsLocked(int version) => currentUnitVO.grade < UnitGradeAttributeMasterVO.BREAK_LEVELS[version];

    private void CloseView()
    {
        App.DropAndroidBackAction(_faceSceneView.OnClickCloseButton);
        _infoModeParentGO.Active = true;
    }

    private void UpdateFaceScene()
    {
        _faceSceneController.Dispose();
        var unit = unitMaster;
        string path = currentBreakNum < 1 ? unit.face_scene_image_path_none_torn : unit.FaceSceneImagePathForMultiBreak(currentBreakNum);
        _faceSceneController.WhenLoaded<FigureSheet>(path, sheet => _faceSceneController.CreateFaceScene(sheet, unit));
    }

    /// <summary>Makes a button for each of the fighter's clothes, the latest first.</summary>
    private void ViewButtonUpdate()
    {
        _changeButtonParent.ClearChildren();
        for (int version = unitMaster.burst_break_count; version >= 0; version--)
            Dialogs
                .New<VersionButton>(_changeButtonParent)
                .Initialize(_changeButtonIcons[version], IsLocked(version), version, OnClickChangeUnitVersion, version == currentBreakNum);
    }
}
