/*
 * Plays the lesson that opens the further parties, on a party screen and without a server. Show
 * puts the player back to before the unlocking, builds the menu and the screen from that, and
 * leaves a routine to clear away the dialog that follows.
 */
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.UnitList;
using KIND = Orvane.Core.Tutorial.TutorialDatas.KIND;

namespace Orvane.Tools;

/// <summary>The parties behind the main one are opened.</summary>
public sealed class PartyLessonSample : ISample
{
    public void Show(Stage stage)
    {
        var player = SampleGame.LogIn();
        player.unlocked_tutorials.Remove((int)KIND.SUB_PARTY_OPEN);
        player.quests.RemoveAll(static quest => quest.quest_code == TutorialDatas.SUB_PARTY_OPEN_QUEST_CDOE);
        SceneLoader.Instance.globalMenu.Initialize(player);
        var screen = Dialogs.New<PartyEditScreen>();
        screen.Initialize(TutorialDatas.SUB_PARTY_OPEN_QUEST_CDOE, (int)PartyVO.KINDS.MAIN, PartyVO.MAX_PARTY_NUM, static (_, _) => { });
        screen.Present();
        TutorialPlayer.instance.StartRoutine(DoWithoutServer());
    }

    /// <summary>
    /// Nothing happens until some dialog is open; then all dialog children are destroyed at once,
    /// whichever dialog it was.
    /// </summary>
    private static IEnumerator<Wait> DoWithoutServer()
    {
        yield return Wait.Until(static () => DialogManager.isOpenAnyDialog);
        DialogManager.DestroyChildObjects();
    }
}
