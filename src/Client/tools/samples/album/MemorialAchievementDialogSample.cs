/*
 * Opens card packs on a server and shows the achievements they bring. Each step of Show waits in
 * the callback of the one before: packs, scene, then dialog.
 */
using Orvane.Core;
using Orvane.VO;
using Scenes.MemorialCard;

namespace Orvane.Tools;

/// <summary>What the cards of a few packs bring: to be taken, one row of goals, and just taken.</summary>
public sealed class MemorialAchievementDialogSample : ISample
{
    public IReadOnlyList<string> States => ["row", "taken"];

    public bool IsOnline => true;

    public void Show(Stage stage)
    {
        // The pattern also passes over stacks without a master. The player must own a pack of this
        // kind.
        var pack = App.core.items.Find(static stack => stack.master is { kind: (int)ItemMasterVO.ITEM_KIND.MEMORIAL_NOMAL_PACK })!;
        // Opens ten at most: a stack of 14 gives 10, a stack of 3 gives 3.
        App.proxy.memorialCardProxy.PackOpen(pack.master!, Math.Min(pack.num, 10), _ =>
        {
            SceneLoader.Instance.LoadSceneAsync(SceneName.MemorialCard, static scene =>
            {
                ((MemorialCardSceneController)scene).manager.Initialize();
                scene.Node.GetBelow<MemorialCardHeader>()!.OnClickMemorialAchivementButton();
            });
        });
    }

    public void Enter(Stage stage, string state)
    {
        // Both states need the dialog, so they work only after the callbacks of Show have run.
        if (state == "row")
            stage.Root.GetBelow<MemorialAchievementScrollView>()!.Node.GetBelow<MemorialAchievementListItem>()!.OnClickDataParentButton();
        else
            stage.Root.GetBelow<MemorialAchievementDialog>()!.AllCompleteAction();
    }
}
