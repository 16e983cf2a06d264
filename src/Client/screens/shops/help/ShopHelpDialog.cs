using Orvane.Core;
using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;
using Scenes.Home.Achievement;
using static Orvane.VO.ShopHelpMasterVO;

namespace Scenes.Shop;

/// <summary>Where everything that the shops take is earned, and the way there.</summary>
public sealed class ShopHelpDialog : DialogBase
{
    /// <param name="updateCurrency">Runs when the player may have earned or spent something; the shop for fighters has nothing to show.</param>
    /// <param name="onClickGoBazaar">Leads to the market.</param>
    /// <param name="isTradeShop">Tells about the shop for fighters alone.</param>
    public void Initialize(Action? updateCurrency, Action? onClickGoBazaar, bool isTradeShop)
    {
        (this.updateCurrency, this.onClickGoBazaar) = (updateCurrency, onClickGoBazaar);
        _scrollView.Initialize(isTradeShop ? CreateTradeShopListItems() : CreateShopHelpListItemDatas(), fixedPosition: true);
    }

    public List<ShopHelpListItemData> CreateShopHelpListItemDatas() =>
        MasterVO.Instance.shop_help_masters.FindAll(static help => help.sort <= lastOfShop).ConvertAll(RowOf);

    public List<ShopHelpListItemData> CreateTradeShopListItems()
    {
        if (MasterVO.Instance.shop_help_masters.Find(static help => help.sort > lastOfShop) is { } help)
            return [RowOf(help)];
        Log.Error("ShopHelpDialog.CreateTradeShopListItems, shop_help_master == null");
        return [];
    }

    /// <summary>Goes where something is earned. Whoever may not go there yet stays and hears why.</summary>
    public void OnClickListItem(int buttonFunction)
    {
        if (mode == Mode.Opened && Go(buttonFunction))
            Close();
    }

    /// <summary>The entries after it belong to the shop for fighters.</summary>
    private const int lastOfShop = 99;

    [Bound]
    private ShopHelpListScrollView _scrollView = null!;

    private Action? updateCurrency;
    private Action? onClickGoBazaar;

    private ShopHelpListItemData RowOf(ShopHelpMasterVO help)
    {
        Complete(help);
        return new() { shopHelpMasterVO = help, onClick = () => OnClickListItem(help.button_function) };
    }

    /// <summary>An entry may name only how its codes begin: then it counts the first of them.</summary>
    private static void Complete(ShopHelpMasterVO help)
    {
        var items = MasterVO.Instance.ItemMasterDic;
        string last = help.item_codes[^1];
        if (!items.ContainsKey(last) && items.Keys.FirstOrDefault(code => code.Contains(last, StringComparison.Ordinal)) is { } whole)
            help.item_codes.Add(whole);
    }

    /// <returns>Whether the window has done its work.</returns>
    private bool Go(int buttonFunction)
    {
        switch ((FUNCITON)buttonFunction)
        {
            case FUNCITON.TO_WORLD_MAP:
                return Ways.Open(Place.FreeQuests);
            case FUNCITON.TO_PAYMENT_SHOP:
                return Ways.Open(Place.PaymentShop);
            case FUNCITON.TO_GACHA:
                return Ways.Open(Place.Gacha);
            case FUNCITON.TO_TOWER:
                return Ways.Open(Place.Towers);
            case FUNCITON.TO_BAZAAR:
                onClickGoBazaar?.Invoke();
                return true;
            case FUNCITON.TO_UNIT:
                return Ways.Open(Place.Units);
            case FUNCITON.TO_RAID:
                return Ways.Send(Place.RaidRooms);
            case FUNCITON.TO_MAGE_WARS:
                return Ways.Open(Place.AllianceBattle);
            case FUNCITON.TO_BLACKSMITH:
                return Ways.Open(Place.Weapons);
            case FUNCITON.TO_EVENT:
                return Ways.Open(Place.Event);
            case FUNCITON.TO_PVP when !Ways.IsOpen(Place.Arena):
                ShortMessage.Show("闘技場は1部2章5節をクリアすると解放");
                return false;
            case FUNCITON.TO_PVP:
                return Ways.Open(Place.Arena);
            case FUNCITON.TO_SCORE_ATTACK:
                return Ways.Open(Place.ScoreAttack);
            case FUNCITON.TO_WEEKLY_MISSION:
                Utils.Log("Function Weekly mission");
                MainAchievementWindow.LoadAndOpen(MainAchievementWindow.MENU.ACHIEVE_WEEKLY, updateCurrency);
                return true;
            default:
                Log.Error($"ShopHelpDialog.OnClickListItem, not found button_function:{buttonFunction}");
                return true;
        }
    }
}
