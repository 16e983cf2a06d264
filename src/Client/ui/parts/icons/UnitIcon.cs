using Orvane.Core;
using Orvane.VO;

namespace Scenes.Shared.Icon;

/// <summary>
/// A fighter's portrait in the frame of its rarity, with small signs around it and one line that follows the sort key of its list.
/// </summary>
/// <remarks>
/// Every operation may be called again on the same icon. Screens leave out the signs that they do not need; a template's objects
/// have the names of these properties.
/// </remarks>
public partial class UnitIcon : LoadingIcon
{
    /// <summary>An owned fighter with everything.</summary>
    /// <param name="unitVO">The fighter.</param>
    /// <param name="sortType">A <see cref="UnitSortBalloon.TYPE"/>; 0 for none.</param>
    /// <param name="hp">What is left of them under the sort key HP; -1 for all.</param>
    /// <param name="mp">The same of the skill points.</param>
    /// <param name="noEquip">Values without weapons.</param>
    /// <param name="isBeginnerBonus">Values with the bonus of beginners.</param>
    public void Initialize(UnitVO unitVO, int sortType, int hp = -1, int mp = -1, bool noEquip = false, bool isBeginnerBonus = false)
    {
        this.unitVO = unitVO;
        var master = unitVO.unitMaster;
        var status = isBeginnerBonus ? unitVO.beginnerBuffStatusVO : unitVO.statusVO;
        this.hp = hp == -1 ? status.hp : hp;
        this.mp = mp == -1 ? status.mp : mp;
        SetUnitFaceIcon(unitVO);
        ShowRarity(master.rarity);
        if (emptyIcon != null)
            emptyIcon.SetIcon(unitVO.empty_flg);
        SetStatusText(sortType, noEquip, isBeginnerBonus);
        ShowKind(master);
        ShowLove(unitVO.grade, sortType == (int)UnitSortBalloon.TYPE.LOVE);
        favoriteIcon.Show(unitVO.favorited);
        if (costImageNum != null)
        {
            costImageNum.CreateNum(unitVO.cost);
            if (BaseCostImageNum != null)
                BaseCostImageNum.CreateNum(master.cost);
        }
        ShowGroup(master);
        ShowAttribute(master);
        ShowPosition(master);
        ShowFrame(unitVO.rarity);
    }

    /// <summary>What a fighter is, whoever owns it: for previews. The signs of owned ones stay as they were.</summary>
    public void Initialize(UnitMasterVO unitMasterVO)
    {
        SetUnitFaceIcon(unitMasterVO.face_icon_path);
        ShowKind(unitMasterVO);
        ShowFrame(0);
        if (forceIcon != null)
            forceIcon.SetIcon(unitMasterVO.group);
        ShowAttribute(unitMasterVO);
        ShowPosition(unitMasterVO);
        ShowGroup(unitMasterVO);
    }

    /// <summary>Fills the icon in lists that hide the signs of what is not owned. A record without a code stands for nobody.</summary>
    public void Initialize(UnitMasterVO unitMasterVO, bool view, bool viewselect)
    {
        if (unitMasterVO.code is not null)
        {
            SetUnitFaceIcon(unitMasterVO.face_icon_path);
            ShowKind(unitMasterVO);
            ShowFrame(0);
            ShowAttribute(unitMasterVO);
            ShowPosition(unitMasterVO);
            ShowGroup(unitMasterVO);
        }
        ShowSignsOfOwned(view);
        rarityIcon.Show(view);
        unitKindIcon.Show(view);
        forceIcon.Show(view);
        cursorObject.Show(viewselect);
        unitPositionIcon.Show(view);
        _unitGroupIcon.Show(view);
    }

    /// <summary>A fighter as a reward or as merchandise.</summary>
    public void Initialize(string kind_code)
    {
        var master = MasterVO.Instance.UnitMasterDic[kind_code];
        SetUnitFaceIcon(master.face_icon_path);
        ShowKind(master);
        ShowFrame(master.rarity);
        ShowAttribute(master);
        ShowRarity(master.rarity);
        ShowPosition(master);
        ShowGroup(master);
        ShowSignsOfOwned(false);
    }

    public void SetUnitFaceIcon(string faceIconPath) => Load(unitIconRawImage, faceIconPath);

    public void SetUnitFaceIcon(UnitVO unitVO) => SetUnitFaceIcon(unitVO.face_icon_image_path);

    /// <summary>What somebody is tinted with who cannot be chosen.</summary>
    public static readonly Colour Unavailable = new(0.5f, 0.5f, 0.5f);

    public static readonly Colour SupporterColour = new(1, 225 / 255f, 98 / 255f);

    public static int SupporterCost(UnitVO unit) => unit.cost * App.core.gameInfoVO.support_unit_cost_ratio / 1000;

    /// <summary>The cost of the fighter as a supporter, which is a share of the full one; the full one while a battle party is put together.</summary>
    public void SetCostForSupportList(bool isEditBattleParty)
    {
        if (costImageNum == null)
            return;
        costImageNum.CreateNum(isEditBattleParty ? unitVO!.cost : SupporterCost(unitVO!));
        costImageNum.SetColor(isEditBattleParty ? Colour.White : SupporterColour);
    }

    public void ActiveKindIcon() => unitKindIcon.Show(true);

    public void SetActiveCost(bool active) => costObject.Show(active);

    /// <summary>Greys out a fighter who cannot be chosen, or makes them bright again.</summary>
    public void SetIconColor(Colour colour)
    {
        TintChildren(rarityIcon, colour);
        TintChildren(unitKindIcon, colour);
        SetFaceIconImage(colour);
        rankFrameImage.Tint(colour);
    }

    public void SetFaceIconImage(Colour colour) => unitIconRawImage.Tint(colour);

    public void SetFaceIconMaterial(Material? material)
    {
        if (unitIconRawImage != null)
            unitIconRawImage.Look = material?.Look ?? Look.Plain;
    }

    private UnitVO? unitVO;
    private int hp;
    private int mp;

    private void ShowRarity(int rarity)
    {
        if (rarityIcon != null)
            rarityIcon.SetIcon(rarity);
    }

    private void ShowKind(UnitMasterVO master)
    {
        if (unitKindIcon != null)
            unitKindIcon.Set(master.kind);
    }

    private void ShowLove(int grade, bool shown)
    {
        if (loveIcon == null)
            return;
        loveIcon.Node.Active = shown;
        loveIcon.SetIcon(grade);
    }

    private void ShowGroup(UnitMasterVO master)
    {
        if (unitGroupIcon == null)
            return;
        _unitGroupIcon.Show(true);
        unitGroupIcon.Set(master.forceGroup);
    }

    private void ShowAttribute(UnitMasterVO master)
    {
        if (attributeIcon == null)
            return;
        attributeIcon.Node.Active = true;
        attributeIcon.Set(master.attribute_kind);
    }

    private void ShowPosition(UnitMasterVO master)
    {
        if (unitPositionIcon == null)
            return;
        unitPositionIcon.Node.Active = true;
        unitPositionIcon.Set(master);
    }

    private void ShowFrame(int rarity)
    {
        rankFrameImage.Draw(App.uiAssets.RankFrame(rarity));
        if (_ornaments != null)
            _ornaments.Rarity = rarity;
    }

    private void ShowSignsOfOwned(bool shown)
    {
        costImageNum.Show(shown);
        BaseCostImageNum.Show(shown);
        statusText.Show(shown);
        loveIcon.Show(shown);
        favoriteIcon.Show(shown);
        costObject.Show(shown);
    }

    private static void TintChildren(Component? sign, Colour colour)
    {
        if (sign == null)
            return;
        foreach (var graphic in sign.Node.GetAllBelow<Graphic>(hiddenToo: true))
            graphic.Colour = colour;
    }
}
