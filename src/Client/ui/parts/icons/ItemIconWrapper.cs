using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.BuildingList;

namespace Scenes.Shared.Icon;

/// <summary>Any item: a thing, a weapon with its rarity and special effect, or a piece for the garden.</summary>
public abstract class ItemIconWrapper : Component
{
    /// <summary>The size for which its inside is laid out.</summary>
    public const float BASE_SIZE = 128;

    public Image? ItemIconRawImage => itemIconRawImage;

    /// <summary>What is hard to come by lies on gold, what grows fighters on silver, what is eaten and spent on copper.</summary>
    public static int MetalOf(ItemMasterVO item) =>
        (ItemMasterVO.ITEM_KIND)item.kind switch
        {
            ItemMasterVO.ITEM_KIND.POWER or ItemMasterVO.ITEM_KIND.PAID_POWER => 5,
            ItemMasterVO.ITEM_KIND.GACHA_TICKET
            or ItemMasterVO.ITEM_KIND.GOLD_TICKET
            or ItemMasterVO.ITEM_KIND.ABILITY_UNLOCK_TICKET
            or ItemMasterVO.ITEM_KIND.PREMIUM_SEAL
            or ItemMasterVO.ITEM_KIND.PLAYER_TITLE
            or ItemMasterVO.ITEM_KIND.MEMORIAL_SPECIAL_PACK => 4,
            ItemMasterVO.ITEM_KIND.SOUL
            or ItemMasterVO.ITEM_KIND.ENHANCEMENT
            or ItemMasterVO.ITEM_KIND.SKILL_BOOK
            or ItemMasterVO.ITEM_KIND.PASSIVE_SEAL
            or ItemMasterVO.ITEM_KIND.RANKING_MEDAL => 3,
            ItemMasterVO.ITEM_KIND.AP
            or ItemMasterVO.ITEM_KIND.BP
            or ItemMasterVO.ITEM_KIND.EBP
            or ItemMasterVO.ITEM_KIND.MONEY
            or ItemMasterVO.ITEM_KIND.PRESENT
            or ItemMasterVO.ITEM_KIND.COIN => 2,
            _ => 1,
        };

    public void Initialize(string itemCode, float iconSize, WeaponVO? weaponVO = null)
    {
        Node.Size = new(iconSize);
        _picture.Scale = new(iconSize / BASE_SIZE);
        var item = MasterVO.Instance.ItemMasterDic[itemCode];
        bool isBuilding = item.kind == (int)ItemMasterVO.ITEM_KIND.GARDEN_OBJECT;
        _itemIcon.Show(!isBuilding);
        _buildingIcon.Show(isBuilding);
        _passiveRarityFrame.Show(false);
        ShowRarity(0);
        if (_cell != null)
            _cell.Metal = MetalOf(item);
        if (isBuilding)
        {
            if (_buildingIcon != null)
            {
                _buildingIcon.SetIcon(item);
                itemIconImageList = _buildingIcon.imageList;
            }
        }
        else
        {
            if (_itemIcon != null)
            {
                _itemIcon.SetItemIcon(item);
                itemIconRawImage = _itemIcon.itemIconRawImage;
            }
            if (item.weaponMaster is { } weapon)
                ShowWeapon(weapon, weaponVO);
        }
        SetColor(Colour.White);
    }

    public void SetColor(Colour colour)
    {
        itemIconRawImage.Tint(colour);
        foreach (var image in itemIconImageList)
            image.Colour = colour;
    }

    /// <summary>On a small icon letters don't get smaller than can be read.</summary>
    /// <param name="words">What grows for it: the text, or the plate on which it stands.</param>
    /// <param name="shownAt">The scale of what the icon lies in.</param>
    protected void KeepReadable(Label text, Node words, float shownAt = 1)
    {
        float scale = shownAt;
        for (var above = words.Parent; above != null && above != Node; above = above.Parent)
            scale *= above.Scale.Y;
        words.Scale = new(MathF.Max(1, smallestLetters / (text.Size * scale)));
    }

    protected override void OnDestroyed() => passiveLoad?.Dispose();

    private const float smallestLetters = 12;

    /// <summary>All that grows with the icon.</summary>
    [Bound]
    private Node _picture = null!;

    [Bound(Optional = true)]
    private ItemIconBase? _itemIcon;

    [Bound(Optional = true)]
    private BuildingIcon? _buildingIcon;

    [Bound(Optional = true)]
    private RarityStraIcon? _rarityIcon;

    /// <summary>The metal and the diamonds of the frame.</summary>
    [Bound(Optional = true)]
    private RarityFrame? _cell;

    [Bound(Optional = true)]
    private Image? _passiveIcon;

    [Bound(Optional = true)]
    private Image? _passiveRarityFrame;

    private List<Image> itemIconImageList = [];
    private Image? itemIconRawImage;
    private IDisposable? passiveLoad;

    private void ShowRarity(int rarity)
    {
        if (_rarityIcon != null)
        {
            _rarityIcon.Node.Active = rarity > 0;
            _rarityIcon.Set(rarity);
        }
        if (_cell != null)
            _cell.Rarity = rarity;
    }

    private void ShowWeapon(WeaponMasterVO weapon, WeaponVO? owned)
    {
        ShowRarity(weapon.rarity);
        if (!weapon.havePassiveAbilitySlot || _passiveRarityFrame == null)
            return;
        _passiveRarityFrame.Show(true);
        passiveLoad?.Dispose();
        passiveLoad = owned is null
            ? weapon.SetPassiveIcon(_passiveRarityFrame, ShowPassive)
            : owned.SetPassiveIcon(_passiveRarityFrame, ShowPassive);
    }

    private void ShowPassive(Picture picture) => _passiveIcon.Draw(picture);
}
