using Orvane.Core;
using Orvane.VO;

namespace Orvane.SceneController;

/// <summary>What the next level of a fighter's special skill takes.</summary>
public sealed class FCLevelUpDialog : DialogBase
{
    /// <param name="callback">It has risen.</param>
    public void Initialize(UnitVO unit, Action callback)
    {
        unitVO = unit;
        callBack = callback;
        CreateItemList(unit.unit_code);
    }

    public void CreateItemList(string unitCode)
    {
        unitSpecialMaster = MasterVO.Instance.unit_special_level_masters.Find(row => row.unit_code == unitCode);
        _fcLevelUpItem.Node.Active = false;
        bool isEnough = unitSpecialMaster is not null;
        foreach (var needed in unitSpecialMaster?.required_item_masters ?? [])
        {
            var row = _fcLevelUpItem.Node.Copy(_fcLevelUpItem.Node.Parent).Get<FcLevelUpItem>()!;
            row.Initialize(needed);
            row.Node.Active = true;
            isEnough &= row.IsSufficient();
        }
        _decideButton.Interactable = isEnough;
    }

    public void OnClickDecideButton() =>
        App.proxy.activeAbilityProxy.UseItemFcLevelUp(unitVO, unitSpecialMaster!.required_item_masters, () =>
        {
            // He has seen it rise: it doesn't rise once more when the fighter comes again.
            unitVO._beforeSpecialLevel = unitVO.SpecialLevelGroupVO!.level;
            Close();
            callBack?.Invoke();
        });

    public void OnClickUnInteractableDecideButton() => ShortMessage.Show("FCLvの強化に必要なアイテムが足りません");

    public void OnClickCloseButton() => Close();

    /// <summary>Copied for each item; it lies hidden among its copies.</summary>
    [Bound]
    private FcLevelUpItem _fcLevelUpItem = null!;

    [Bound]
    private Button _decideButton = null!;

    private UnitVO unitVO = null!;
    private UnitSpecialLevelMasterVO? unitSpecialMaster;
    private Action? callBack;
}
