using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.World;

// The areas on the map, and the way from one of them into a quest.
public sealed partial class WorldManager
{
    private readonly List<WorldAreaSymbol> _worldAreaSymbols = [];

    private void MakeWorldMap()
    {
        foreach (var symbol in _worldAreaSymbols)
            symbol.Node.Destroy();
        _worldAreaSymbols.Clear();
        foreach (var area in App.core.playerVO.areas)
            if (area.master is { kind: (int)AreaMasterVO.Kinds.Quest } master && Lies(master))
                Add(area);
        foreach (var master in MasterVO.Instance.area_masters)
            if (master.kind == (int)AreaMasterVO.Kinds.Event && Lies(master) && EventOf(master) is { isView: true })
                Add(new AreaVO { area_code = master.code });
    }

    private bool Lies(AreaMasterVO area) => area.isOpen && area.world == worldCode;

    private static EventMasterVO? EventOf(AreaMasterVO area) => MasterVO.Instance.event_masters.Find(row => row.code == area.event_code);

    private void Add(AreaVO area)
    {
        var symbol = Dialogs.New<WorldAreaSymbol>(_symbols);
        symbol.Initialize(area, () => OpenQuestList(area.master, quickFadeIn: false), OnAreaRewardReceived);
        _worldAreaSymbols.Add(symbol);
    }

    private void OnAreaRewardReceived(string areaCode) => App.proxy.areaProxy.RewardReceive(areaCode, reward =>
        {
            DialogManager.Open(GetItemDialog.Build([reward], "クエスト進行報酬として以下のアイテムを入手しました"));
            foreach (var symbol in _worldAreaSymbols.FindAll(symbol => symbol != null && symbol.areaMasterVO.code == areaCode))
                symbol.UpdateRewardIcon();
        });

    private void OpenQuestList(AreaMasterVO area, bool quickFadeIn)
    {
        _mapView.Enabled = false;
        ShowSymbols(area.code, withIcons: false);
        _footer.Active = false;
        _worldQuestListManager!.Open(area.code, quickFadeIn, EventOf(area));
        LetReturnButtonCloseTheList();
        SceneLoader.Instance.globalMenu.ChangeHedarCanvas(false);
    }

    private void LetReturnButtonCloseTheList()
    {
        Action close = _worldQuestListManager!.OnClickCloseButton;
        SceneLoader.Instance.SetOnClickReturnButtonAction(close);
        ScreenManager.SetQuestList(close);
    }

    /// <summary>Only that area's symbol stays; all of them when there is none.</summary>
    private void ShowSymbols(string areaCode, bool withIcons)
    {
        foreach (var symbol in _worldAreaSymbols)
        {
            symbol.Node.Active = areaCode.Length == 0 || symbol.areaMasterVO.code == areaCode;
            symbol.SetDispIcons(withIcons);
        }
    }

    private void OpenQuestInfo(string questCode)
    {
        var quest = MasterVO.Instance.QuestMasterDic[questCode];
        if (quest.target_kind == (int)QuestMasterVO.TARGET_KIND.DELIVERY)
            _questInfoScreenContainer.OpenDelivery(questCode, Return, _worldQuestListManager!.CreateQuestList);
        else
            _questInfoScreenContainer.Open(questCode, viewjoin: true, Return, _worldQuestListManager!.CreateQuestList);
        _worldQuestListManager.Node.Active = false;
        foreach (var symbol in _worldAreaSymbols)
            symbol.Node.Active = false;

        void Return() => CloseQuestInfo(quest.area_code);
    }

    private void CloseQuestInfo(string areaCode)
    {
        _worldQuestListManager!.Node.Active = true;
        ShowSymbols(areaCode, withIcons: false);
        LetReturnButtonCloseTheList();
    }

    private void ReturnToWorld()
    {
        ShowSymbols("", withIcons: true);
        _footer.Active = true;
        _mapView.Enabled = true;
        ScreenManager.SetQuestList(null);
        CheckWorldMap();
        SceneLoader.Instance.SetOnClickReturnButtonAction(null);
    }
}
