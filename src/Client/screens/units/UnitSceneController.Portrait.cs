using Orvane.Core;
using Orvane.Core.AssetBundle;
using Orvane.Sound;
using Orvane.Util;
using Orvane.VO;
using Scenes.Book;
using Scenes.Shared;
using Scenes.Unit.Grade;

namespace Orvane.SceneController;

// Who is shown: his portrait, his name over it, what he says when he is tapped, and his clothes.
public sealed partial class UnitSceneController
{
    /// <summary>How many pictures of a kind stay loaded: whoever leafs through the list comes back to the last ones.</summary>
    private const int maxCacheNum = 10;

    [Bound]
    private FaceSceneController _portrait = null!;

    [Bound]
    private SpokenLine _spokenLine = null!;

    [Bound]
    private Image _unitBackTextImage = null!;

    [Bound]
    private Button _changeButton = null!;

    /// <summary>What the next change of clothes asks for.</summary>
    [Bound]
    private Label _changeButtonBallon = null!;

    [Bound]
    private Node _clothesLockObject = null!;

    /// <summary>One for each of his clothes.</summary>
    [Bound]
    private List<Picture> _changeButtonSprite = [];

    private readonly List<string> _cachedFaceSceneImagePaths = [];
    private readonly List<string> _cachedVoicePaths = [];
    private readonly List<string> _cachedNameImagePaths = [];

    /// <summary>Made when it is first asked for.</summary>
    private UnitDetailInfo? detail;

    /// <summary>Whose portrait is shown or on its way.</summary>
    private UnitVO? _faceSceneUnitVOCache;

    /// <summary>Shows the fighter's portrait, also when it was taken to another place before.</summary>
    public void SetUnitSceneCharacter(UnitVO unit)
    {
        _faceSceneUnitVOCache = null;
        _unitVO = unit;
        UpdateSelectUnit();
    }

    private void ShowNamePlate()
    {
        string path = _unitVO.unitMaster.card_unit_bg_path;
        Remember(_cachedNameImagePaths, path);
        _unitBackTextImage.Node.Active = false;
        _unitBackTextImage.ShowWhenLoaded(path);
        AssetBundleManager.RemoveToAssetMap(_cachedNameImagePaths, maxCacheNum);
    }

    private static void Remember(List<string> paths, string path)
    {
        if (path.Length > 0 && !paths.Contains(path))
            paths.Add(path);
    }

    /// <summary>Shows the chosen fighter's portrait, and what is offered beside it. Nothing happens when it is his already.</summary>
    private void UpdateSelectUnit()
    {
        if (_faceSceneUnitVOCache?.id == _unitVO.id)
            return;
        UpdateFaceScene(_unitVO);
        UpdateUnitTapVoice();
        BreakLockUpdate();
        ShowStoriesAndMemories();
    }

    private void UpdateFaceScene(UnitVO unit)
    {
        HideMessage();
        _portrait.Dispose();
        _faceSceneUnitVOCache = unit;
        string path = unit.unitMaster.FaceSceneImagePathForMultiBreak(unit.break_num);
        Remember(_cachedFaceSceneImagePaths, path);
        _portrait.WhenLoaded<FigureSheet>(path, sheet =>
        {
            _portrait.CreateFaceScene(sheet, unit.unitMaster);
            AssetBundleManager.RemoveToAssetMap(_cachedFaceSceneImagePaths, maxCacheNum);
        });
    }

    private void UpdateUnitTapVoice()
    {
        AssetBundleManager.RemoveToAssetMap(_cachedVoicePaths, 0);
        _cachedVoicePaths.Clear();
        _cachedVoicePaths.AddRange(SpokenLine.TapVoicePaths(_unitVO.unit_code));
        SceneLoader.Instance.LoadAssetBundlesAsync(_cachedVoicePaths, static _ => { });
    }

    private void OnClickCharacterAnimation() => SayWhenTapped(VoiceMasterVO.KIND_ENUM.HOME_CHARACTER_TAP);

    private void OnClickCharacterAnimationBody()
    {
        SayWhenTapped(VoiceMasterVO.KIND_ENUM.HOME_CHARACTER_TAP_BODY);
        if (_portrait.created)
            _portrait.Animator!.ActionAnimation(FaceSceneAnimator.cACTION_TAP);
    }

    private void SayWhenTapped(VoiceMasterVO.KIND_ENUM kind)
    {
        if (VoiceManager.PickVoice((int)kind, _unitVO.unit_code, isSwitchBurstBreakVoice: _unitVO.break_num > 0) is { } voice)
            _spokenLine.Say(voice);
    }

    private void HideMessage() => _spokenLine.End();

    /// <summary>All about him, as in the book of everyone.</summary>
    private void OnClickFaceScene()
    {
        if (!_portrait.created || _menu != MENU.VISUAL || _tab != TAB_MENU.DETAIL)
            return;
        if (detail == null)
        {
            detail = Dialogs.New<UnitDetailInfo>(Node);
            detail.Initialize(onClickCursor: null, OnDetailClosed);
        }
        HideMessage();
        SetMainUIActive(false);
        detail.SetData(_unitVO.unit_code);
    }

    private void OnDetailClosed()
    {
        SetMainUIActive(true);
        SetUnitSceneCharacter(_unitVO);
    }

    /// <param name="isFirstBreak">He is breaking out of his clothes just now: his grade counts already.</param>
    private void BreakLockUpdate(bool isFirstBreak = false)
    {
        bool isLocked = !isFirstBreak && _unitVO.grade < UnitGradeAttributeMasterVO.BREAK_LEVELS[1];
        _clothesLockObject.Active = isLocked;
        _changeButton.Interactable = !isLocked;
        ShowClothes(_unitVO.break_num);
        ShowChangeButtonBallon();
    }

    private void ShowClothes(int number) =>
        _changeButton.Face!.Picture = _changeButtonSprite[Math.Clamp(number, 0, _changeButtonSprite.Count - 1)];

    private void ShowChangeButtonBallon()
    {
        int next = Enumerable
            .Range(1, _unitVO.unitMaster.burst_break_count)
            .FirstOrDefault(number => _unitVO.grade < UnitGradeAttributeMasterVO.BREAK_LEVELS[number]);
        _changeButtonBallon.Node.Parent!.Active = next > 0;
        if (next > 0)
            _changeButtonBallon.Text =
                $"<color=#CE2F53FF>Next</color>　親愛度{UnitGradeAttributeMasterVO.BREAK_LEVELS[next]}"
                + GradeBonus.BURST_BREAKE_TEXT_ARRAY[next - 1];
    }

    private void OnClickChangeUnitVersion() => ChangeSpecifiedUnitVersion(_unitVO.break_num + 1);

    /// <summary>Shows the fighter in the chosen clothes; after the last come the first again.</summary>
    private void ChangeSpecifiedUnitVersion(int breakNum)
    {
        var unit = _unitVO;
        int chosen = breakNum % (unit.currentMaxBreakLevel + 1);
        App.proxy.unitProxy.UpdateBreakUnits(unit, chosen, () =>
        {
            if (this == null || _unitVO.id != unit.id)
                return;
            ShowClothes(chosen);
            UpdateFaceScene(unit);
        });
    }
}
