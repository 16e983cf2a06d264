using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Unit;
using Scenes.Unit.Grade;

namespace Orvane.Tools;

public sealed class GradeBonusInfoDialogSample : ISample
{
    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        var unit = App.core.unitVOs[0];
        unit.grade = 6;
        var dialog = Dialogs.New<GradeBonusInfoDialog>();
        dialog.Initialize(unit.grade, unit.unitMaster.unit_grade_attribute_group_code, unit.unit_code, static _ => { });
        DialogManager.Open(dialog);
    }
}

/// <summary>Soul crystals; and where there are none.</summary>
public sealed class EnhanceTicketListDialogSample : ISample
{
    public IReadOnlyList<string> States => ["empty"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        Open();
    }

    public void Enter(Stage stage, string state)
    {
        DialogManager.Close();
        App.core.items.RemoveAll(static item => item.master?.kind == (int)ItemMasterVO.ITEM_KIND.GOLD_TICKET);
        Open();
    }

    private static void Open()
    {
        var dialog = Dialogs.New<EnhanceTicketListDialog>();
        dialog.Initialize(App.core.unitVOs[0], static _ => { });
        DialogManager.Open(dialog);
    }
}

public sealed class AbilityUnlockTicketListDialogSample : ISample
{
    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        var dialog = Dialogs.New<AbilityUnlockTicketListDialog>();
        dialog.Initialize(App.core.unitVOs[0], static _ => { });
        DialogManager.Open(dialog);
    }
}

public sealed class FCLevelUpDialogSample : ISample
{
    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        var dialog = Dialogs.New<FCLevelUpDialog>();
        dialog.Initialize(App.core.unitVOs[0], static () => { });
        DialogManager.Open(dialog);
    }
}
