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

    private readonly List<string> cachedFaceSceneImagePaths = [];
    private readonly List<string> cachedVoicePaths = [];
    private readonly List<string> cachedNameImagePaths = [];

    /// <summary>Made when it is first asked for.</summary>
    private UnitDetailInfo? detail;

    /// <summary>Whose portrait is shown or on its way.</summary>
    private UnitVO? faceSceneUnitVOCache;

    /// <summary>Shows the fighter's portrait, also when it was taken to another place before.</summary>
    public void SetUnitSceneCharacter(UnitVO unit)
    {
        faceSceneUnitVOCache = null;
        unitVO = unit;
        UpdateSelectUnit();
    }

    private void ShowNamePlate()
    {
        string path = unitVO.unitMaster.card_unit_bg_path;
        Remember(cachedNameImagePaths, path);
        _unitBackTextImage.Node.Active = false;
        _unitBackTextImage.ShowWhenLoaded(path);
        AssetBundleManager.RemoveToAssetMap(cachedNameImagePaths, maxCacheNum);
    }

    private static void Remember(List<string> paths, string path)
    {
        if (path.Length > 0 && !paths.Contains(path))
            paths.Add(path);
    }

    /// <summary>Shows the chosen fighter's portrait, and what is offered beside it. Nothing happens when it is his already.</summary>
    private void UpdateSelectUnit()
    {
        if (faceSceneUnitVOCache?.id == unitVO.id)
            return;
        UpdateFaceScene(unitVO);
        UpdateUnitTapVoice();
        BreakLockUpdate();
        ShowStoriesAndMemories();
    }

    private void UpdateFaceScene(UnitVO unit)
    {
        HideMessage();
        _portrait.Dispose();
        faceSceneUnitVOCache = unit;
        string path = unit.unitMaster.FaceSceneImagePathForMultiBreak(unit.break_num);
        Remember(cachedFaceSceneImagePaths, path);
        _portrait.WhenLoaded<FigureSheet>(path, sheet =>
        {
            _portrait.CreateFaceScene(sheet, unit.unitMaster);
            AssetBundleManager.RemoveToAssetMap(cachedFaceSceneImagePaths, maxCacheNum);
        });
    }

    private void UpdateUnitTapVoice()
    {
        AssetBundleManager.RemoveToAssetMap(cachedVoicePaths, 0);
        cachedVoicePaths.Clear();
        cachedVoicePaths.AddRange(SpokenLine.TapVoicePaths(unitVO.unit_code));
        SceneLoader.Instance.LoadAssetBundlesAsync(cachedVoicePaths, static _ => { });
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
        if (VoiceManager.PickVoice((int)kind, unitVO.unit_code, isSwitchBurstBreakVoice: unitVO.break_num > 0) is { } voice)
            _spokenLine.Say(voice);
    }

    private void HideMessage() => _spokenLine.End();

    /// <summary>All about him, as in the book of everyone.</summary>
    private void OnClickFaceScene()
    {
        if (!_portrait.created || menu != MENU.VISUAL || tab != TAB_MENU.DETAIL)
            return;
        if (detail == null)
        {
            detail = Dialogs.New<UnitDetailInfo>(Node);
            detail.Initialize(onClickCursor: null, OnDetailClosed);
        }
        HideMessage();
        SetMainUIActive(false);
        detail.SetData(unitVO.unit_code);
    }

    private void OnDetailClosed()
    {
        SetMainUIActive(true);
        SetUnitSceneCharacter(unitVO);
    }

    /// <param name="isFirstBreak">He is breaking out of his clothes just now: his grade counts already.</param>
    private void BreakLockUpdate(bool isFirstBreak = false)
    {
        bool isLocked = !isFirstBreak && unitVO.grade < UnitGradeAttributeMasterVO.BREAK_LEVELS[1];
        _clothesLockObject.Active = isLocked;
        _changeButton.Interactable = !isLocked;
        ShowClothes(unitVO.break_num);
        ShowChangeButtonBallon();
    }

    private void ShowClothes(int number) =>
        _changeButton.Face!.Picture = _changeButtonSprite[Math.Clamp(number, 0, _changeButtonSprite.Count - 1)];

    private void ShowChangeButtonBallon()
    {
        int next = Enumerable
            .Range(1, unitVO.unitMaster.burst_break_count)
            .FirstOrDefault(number => unitVO.grade < UnitGradeAttributeMasterVO.BREAK_LEVELS[number]);
        _changeButtonBallon.Node.Parent!.Active = next > 0;
        if (next > 0)
            _changeButtonBallon.Text =
                $"<color=#CE2F53FF>Next</color>　親愛度{UnitGradeAttributeMasterVO.BREAK_LEVELS[next]}"
                + GradeBonus.BURST_BREAKE_TEXT_ARRAY[next - 1];
    }

    private void OnClickChangeUnitVersion() => ChangeSpecifiedUnitVersion(unitVO.break_num + 1);

    /// <summary>Shows the fighter in the chosen clothes; after the last come the first again.</summary>
    private void ChangeSpecifiedUnitVersion(int breakNum)
    {
        var unit = unitVO;
        int chosen = breakNum % (unit.currentMaxBreakLevel + 1);
        ShowClothes(chosen);
        App.proxy.unitProxy.UpdateBreakUnits(unit, chosen, () =>
        {
            if (this != null && unitVO.id == unit.id)
                UpdateFaceScene(unit);
        });
    }
}
