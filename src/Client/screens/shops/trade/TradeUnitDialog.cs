using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.Icon;

namespace Scenes.TradeShop;

/// <summary>Asks before a fighter is traded for, and introduces him.</summary>
public sealed class TradeUnitDialog : DialogBase
{
    /// <param name="skillLevel">Of the fighter who is there already; 0 when he would come.</param>
    public TradeUnitDialog Init(UnitMasterVO master, UnitTradeMasterVO offer, int cost, int skillLevel)
    {
        (this.offer, this.cost) = (offer, cost);
        _unitIcon.Set(master.code);
        _unitKind.Set(master.kind);
        _unitName.Text = master.name;
        _unitVersion.Text = master.name_version ?? "";
        _price.Initialize(offer.first_trade_item_code, cost);
        _skillLevelGO.Active = skillLevel != 0;
        _beforeSkillLevel.Text = $"{skillLevel}";
        _afterSkillLevel.Text = $"{skillLevel + 1}";
        return this;
    }

    public void OnClick()
    {
        if (mode != Mode.Opened)
            return;
        // The proxy lets him join before it calls back.
        List<UnitVO> kept = [.. App.core.unitVOs];
        // Afterwards nobody can tell a skill that has just reached its top from one that stood there before.
        List<string> finished =
        [
            .. kept.Where(unit => unit.unit_code == offer.unit_code)
                .SelectMany(static unit => unit.active_abilities)
                .Where(static skill => skill.GetIsMaxLevel)
                .Select(static skill => skill.master!.group_code),
        ];
        App.proxy.unitTradeProxy.trade(offer.code, offer.first_trade_item_code, cost, result => ReceiveResponse(result, kept, finished));
    }

    /// <param name="finished">The families of the skills that had nothing left to learn.</param>
    public void ReceiveResponse(UnitTradeResultVO result, List<UnitVO> kept, List<string> finished)
    {
        ShowUnitEffectScreen(result.unit, kept, finished);
        if (this != null)
            Close();
        if (Stage.Current.Root.GetBelow<TradeShopScene>() is var scene && scene != null)
            scene.ReInit();
    }

    public static void ShowUnitEffectScreen(UnitVO unit, List<UnitVO> kept, List<string> finished)
    {
        var screen = Dialogs.New<UnitGetScreen>();
        screen.raisesSkills = true;
        screen.finishedSkills = finished;
        screen.Initialize([unit], null, keptUnits: kept, isFromTrade: true);
        ScreenManager.Open(screen, backModal: true);
    }

    [Bound]
    private SimpleUnitIcon _unitIcon = null!;

    [Bound]
    private UnitKindIcon _unitKind = null!;

    [Bound]
    private Label _unitName = null!,
        _unitVersion = null!,
        _beforeSkillLevel = null!,
        _afterSkillLevel = null!;

    [Bound]
    private Node _skillLevelGO = null!;

    [Bound]
    private PriceTag _price = null!;

    private UnitTradeMasterVO offer = null!;
    private int cost;
}
