using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Shop;

/// <summary>Orders the things of the market, and finds the weapons for one kind of fighter.</summary>
public sealed class BazaarSortManager : BazaarSortBar<BazaarItem>
{
    public enum TYPE
    {
        EXHIBIT_NUM = 1,
        HAVE_NUM = 2,
    }

    /// <summary>The kind of list in which fighters can be chosen.</summary>
    public const int WeaponsOfSomebody = 2;

    /// <summary>The kinds of fighters, in the order of the switches.</summary>
    public static readonly List<string> requiredKindList = ["02", "03", "01", "22", "11", "21", "13", "12", "23", "31", "32", "41", "42"];

    public override IReadOnlyList<string> Labels { get; } = ["出品数", "所持数"];

    public override int currentSortType
    {
        get => isWeapon == 0 ? Order.bazaar_sort_type : Order.bazaar_weapon_sort_type;
        set
        {
            if (isWeapon == 0)
                Order.bazaar_sort_type = value;
            else
                Order.bazaar_weapon_sort_type = value;
        }
    }

    public override bool currentSortIsAscending
    {
        get => isWeapon == 0 ? Order.bazaar_sort_is_ascending : Order.bazaar_weapon_sort_is_ascending;
        set
        {
            if (isWeapon == 0)
                Order.bazaar_sort_is_ascending = value;
            else
                Order.bazaar_weapon_sort_is_ascending = value;
        }
    }

    /// <param name="isWeapon">0 for things, 1 for weapons that anybody can carry, 2 for those that belong to somebody.</param>
    public void Initialize(int isWeapon, Action onChangeSort)
    {
        this.isWeapon = isWeapon;
        Initialize(onChangeSort);
        ShowFilter();
    }

    public void OpenFilterDialog()
    {
        var dialog = Dialogs.New<BazaarFilterDialog>();
        dialog.Initialize(requiredKindList, OnClickFilterButton);
        DialogManager.Open(dialog);
    }

    /// <param name="unitKind">Empty shows all again.</param>
    public void OnClickFilterButton(string unitKind)
    {
        FilterStatus.Instance.bazaar_weapon_kind = unitKind;
        _onChangeSort();
        ShowFilter();
        UpdateSortTypeLabel();
        FilterStatus.Instance.Save();
    }

    protected override Func<BazaarItem, long>? KeyOf(int sortType) =>
        (TYPE)sortType switch
        {
            TYPE.EXHIBIT_NUM => static item => item.exhibitNum,
            TYPE.HAVE_NUM => static item => item.itemMaster.have_num_in_bazaar,
            _ => null,
        };

    protected override List<BazaarItem> Filter(List<BazaarItem> list)
    {
        string kind = FilterStatus.Instance.bazaar_weapon_kind;
        return isWeapon != WeaponsOfSomebody || kind.Length == 0 ? list : list.FindAll(item => OwnerOf(item)?.kind == kind);
    }

    /// <summary>Names the kind for which weapons are shown.</summary>
    [Bound]
    private Label _filterLabel = null!;

    private int isWeapon;

    private void ShowFilter() =>
        _filterLabel.Text = FilterStatus.Instance.bazaar_weapon_kind is { Length: > 0 } kind ? UnitKindIcon.GetKindText(kind) : "絞り込み";

    private static SortStatus Order => SortStatus.Instance;

    private static UnitMasterVO? OwnerOf(BazaarItem item) =>
        item.itemMaster.weaponMaster is { } weapon ? MasterVO.Instance.UnitMasterDic.Find(weapon.required_unit_code ?? "") : null;
}
