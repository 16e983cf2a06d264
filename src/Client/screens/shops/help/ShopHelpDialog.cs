using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Home;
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

    /// <param name="questCode">What opens it; empty when the lesson itself does.</param>
    public static bool IsUnlockTutorial(TutorialDatas.KIND kind, string questCode)
    {
        bool isOpen =
            questCode.Length > 0
                ? MasterVO.Instance.QuestMasterDic.GetValueOrDefault(questCode) is { isCleared: true }
                : App.core.playerVO.IsUnlockTutorial((int)kind);
        return IsOpen(isOpen, TutorialDatas.TutorialUnlockMessage[kind]);
    }

    /// <summary>The entries after it belong to the shop for fighters.</summary>
    private const int lastOfShop = 99;

    [Bound(Below = true)]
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
                if (!IsOpen(QuestListScreen.isOpenFree, TutorialDatas.TUTORIAL_SHORTMESSAGE_FREE_QUEST))
                    return false;
                WorldSceneController.LoadWithOpenQuest(null, "", false, false, false, false, 1);
                return true;
            case FUNCITON.TO_PAYMENT_SHOP:
                SceneLoader.Instance.globalMenu.OnClickPaymentShopButton();
                return true;
            case FUNCITON.TO_GACHA:
                return Ways.Open(Place.Gacha);
            case FUNCITON.TO_TOWER:
                WorldSceneController.LoadWithOpenTower(null, "");
                return true;
            case FUNCITON.TO_BAZAAR:
                onClickGoBazaar?.Invoke();
                return true;
            case FUNCITON.TO_UNIT:
                return Ways.Open(Place.Units);
            case FUNCITON.TO_RAID:
                if (!IsUnlockTutorial(TutorialDatas.KIND.RAID, TutorialDatas.TUTORIAL_RAID4_QUEST_CODE))
                    return false;
                SceneLoader.Instance.globalMenu.OnClickRaidHelpButton();
                return true;
            case FUNCITON.TO_MAGE_WARS:
                return Ways.Open(Place.AllianceBattle);
            case FUNCITON.TO_BLACKSMITH:
                return Ways.Open(Place.Weapons);
            case FUNCITON.TO_EVENT:
                return GoToEvent();
            case FUNCITON.TO_PVP:
                return IsOpen(QuestListScreen.isOpenPvP, "闘技場は1部2章5節をクリアすると解放") && Ways.Open(Place.Arena);
            case FUNCITON.TO_SCORE_ATTACK:
                return Ways.Open(Place.ScoreAttack);
            case FUNCITON.TO_WEEKLY_MISSION:
                MainAchievementWindow.LoadAndOpen(MainAchievementWindow.MENU.ACHIEVE_WEEKLY, updateCurrency);
                return true;
            default:
                Log.Error($"ShopHelpDialog.OnClickListItem, not found button_function:{buttonFunction}");
                return true;
        }
    }

    private static bool GoToEvent()
    {
        if (!IsOpen(App.core.playerVO.IsUnlockTutorial((int)TutorialDatas.KIND.UNIT), TutorialDatas.TUTORIAL_SHORTMESSAGE_EVENT))
            return false;
        var latest = MasterVO
            .Instance.event_masters.Where(static row => row is { isOpen: true, isIncludePvpEvent: false, isIncludeClanEvent: false })
            .Reverse()
            .MaxBy(static row => row.beginningAt);
        if (!IsOpen(latest is not null, "現在イベントが開催されておりません"))
            return false;
        EventViewDialog.EventPageSceneLoad(latest!.code);
        return true;
    }

    private static bool IsOpen(bool isOpen, string otherwise)
    {
        if (!isOpen)
            ShortMessage.Show(otherwise);
        return isOpen;
    }
}
