using Orvane.Core;
using Orvane.Sound;
using Orvane.Util;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.Icon;

namespace Scenes.GachaResult;

/// <summary>
/// A fighter who has just come out of his book. One whom the player knows already makes him stronger: the panel raises the skills, in the record too, and
/// shows it.
/// </summary>
public sealed partial class GachaResultUnitInfo : Component
{
    /// <summary>The player may go on.</summary>
    public bool ableToNext { get; private set; }

    /// <summary>The portrait that the panel shows; null while there is none.</summary>
    public Node? GetUnitObject => _faceScene.TargetCreatedObject;

    /// <summary>Who is shown.</summary>
    public UnitVO? unitVO
    {
        get;
        private set
        {
            field = value;
            shownSkills = null;
        }
    }

    /// <param name="lookBackOrSkip">He stands there at once, and nothing is waited for.</param>
    /// <param name="addUnitNum">How many of him have come.</param>
    public void SetAsNewUnit(UnitVO unit, bool lookBackOrSkip, int addUnitNum)
    {
        Begin(lookBackOrSkip, addUnitNum);
        CountDrawn();
        unitVO = unit;
        SetUnit(unit);
        SetSkillsInfo(unit, isKnown: false, addUnitNum);
        if (MasterVO.Instance.EnhancementGradeMasterDic.TryGetValue(unit.enhancement_level, out var grade))
            unit.max_weapon_count = grade.max_weapon_count;
        _newImage.Active = true;
        if (!lookBackOrSkip)
            wait = Stage.Timers.Delay(secondsUntilNext, () => ableToNext = true);
    }

    /// <summary>Somebody whom the player knows, or his soul, from a draw.</summary>
    /// <param name="isLookBack">The whole draw has been seen, and he is looked at again.</param>
    /// <param name="isRedoingGacha">Nothing of it is the player's yet: what he would become is worked out here.</param>
    public void SetAsSoul(GachaResultRewardVO reward, bool lookBackOrSkip, bool isLookBack, int addUnitNum, bool isRedoingGacha)
    {
        Begin(lookBackOrSkip, addUnitNum);
        CountDrawn();
        string code = reward.item is null ? reward.unit.unit_code : MasterVO.Instance.ItemMasterDic[reward.item.item_code].kind_code;
        var unit =
            !isRedoingGacha ? UnitVO.FindByCode(code)
            : isLookBack ? AsHeWouldBe(code)
            : AfterThoseBefore(reward);
        // He has left the player's service meanwhile, or a row is wrong: there is nobody to show, but the way on.
        if (unit is null)
        {
            ableToNext = true;
            return;
        }
        ShowKnown(unit, isLevelCheck: true, isFromTrade: false, grows: true);
        if (reward.item is not null)
            ShowSoul(reward.item.item_code, reward.quantity);
    }

    /// <summary>Somebody whom the player knows, from elsewhere.</summary>
    /// <param name="bringsSoul">He has brought his soul, and his skills stay as they are.</param>
    /// <param name="finished">The families of the skills that a trade could not raise any more.</param>
    public void SetAsSoul(UnitVO unit, bool lookBackOrSkip, int addUnitNum, bool isFromTrade, bool bringsSoul, List<string> finished)
    {
        Begin(lookBackOrSkip, addUnitNum);
        ShowKnown(unit, isLevelCheck: false, isFromTrade, grows: !bringsSoul, finished);
        if (bringsSoul && SoulOf(unit) is { } soul)
            ShowSoul(soul.code, addUnitNum);
    }

    private const string coming = "come";
    private const float secondsUntilNext = 1;
    private const float soulIconSize = 102.4f;

    [Bound]
    private Shared.UnitInfo _unitInfo = null!;

    [Bound]
    private Label _costNum = null!;

    [Bound]
    private FaceSceneController _faceScene = null!;

    [Bound]
    private Entrance _entrance = null!;

    [Bound]
    private ItemIcon _itemIcon = null!;

    [Bound]
    private BookStage _bookStage = null!;

    [Bound]
    private Node _newImage = null!;

    [Bound(Optional = true)]
    private UnitPositionIcon? _unitPositionIcon;

    [Bound]
    private Image _iconImage = null!;

    private bool lookBackOrSkip;
    private int addUnitNum = 1;
    private Routine? growth;
    private IDisposable? wait;

    private void Begin(bool lookBackOrSkip, int addUnitNum)
    {
        // What the one before still had to show is over.
        growth?.Stop();
        wait?.Dispose();
        (this.lookBackOrSkip, ableToNext, this.addUnitNum) = (lookBackOrSkip, lookBackOrSkip, addUnitNum);
        _itemIcon.Node.Active = false;
    }

    private static ItemMasterVO? SoulOf(UnitVO unit) =>
        MasterVO.Instance.item_masters.Find(item => item.kind == (int)ItemMasterVO.ITEM_KIND.SOUL && item.kind_code == unit.unit_code);

    private void ShowSoul(string itemCode, int count)
    {
        _itemIcon.Initialize(itemCode, soulIconSize, count);
        _itemIcon.Node.Active = true;
    }

    private void ShowKnown(UnitVO unit, bool isLevelCheck, bool isFromTrade, bool grows, List<string>? finished = null)
    {
        unitVO = unit;
        SetUnit(unit);
        SetSkillsInfo(unit, isKnown: true, 0, risen: isFromTrade ? addUnitNum : 0, finished);
        _newImage.Active = false;
        if (!lookBackOrSkip)
            growth = StartRoutine(SoulResult(isLevelCheck, isFromTrade, grows));
    }

    private void SetUnit(UnitVO unit)
    {
        var master = unit.unitMaster;
        _iconImage.Picture = RarityLook.Of(master.rarity).Seal;
        _bookStage.Open(master.rarity, lookBackOrSkip);
        _bookStage.ShowPlace(master.unit_bg_gachadisplay ? master.NormalBgPath : "");
        Node.Get<Animator>()!.Play(coming, lookBackOrSkip ? 1 : 0);
        _unitInfo.Set(master);
        _costNum.Write(unit.cost);
        if (_unitPositionIcon != null)
            _unitPositionIcon.Set(master);
        _faceScene.Dispose();
        _faceScene.WhenLoaded<FigureSheet>(master.face_scene_image_path_none_torn, sheet => _faceScene.CreateFaceScene(sheet, master));
        _entrance.Begin(lookBackOrSkip);
        ShowSpecialSkills(unit);
        if (VoiceManager.PickVoice((int)VoiceMasterVO.KIND_ENUM.GACHA_FIRST_GET, master.code) is { } voice)
            SoundManager.Instance.PlayVoice(voice.voice_path);
    }
}
