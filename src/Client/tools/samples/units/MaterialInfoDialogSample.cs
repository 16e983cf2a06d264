/*
 * Shows the material dialog for three items in turn, each with 120 as the second argument. Enter
 * closes all dialogs before it opens the next one.
 */
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Unit.Enhancement;

namespace Orvane.Tools;

/// <summary>A material that quests drop, money, and something that no quest has.</summary>
public sealed class MaterialInfoDialogSample : ISample
{
    public IReadOnlyList<string> States => ["money", "nowhere"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        Open("code_item_1020_0001");
    }

    public void Enter(Stage stage, string state)
    {
        DialogManager.CloseAll();
        Open(state == "money" ? "code_item_0000_0001" : "code_item_1999_0003");
    }

    private static void Open(string item)
    {
        var dialog = Dialogs.New<MaterialInfoDialog>();
        // The item's code must be a key of ItemMasterDic; the codes above are the only ones that
        // come here.
        dialog.Initialize(MasterVO.Instance.ItemMasterDic[item], 120, static _ => { });
        DialogManager.Open(dialog);
    }
}
