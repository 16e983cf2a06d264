using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.Sound;
using Orvane.Util;
using KIND = Orvane.Core.Tutorial.TutorialDatas.KIND;

namespace Scenes.Shared.UnitList;

/// <summary>
/// Opens the two parties behind the main one, once: their locks break, and a hand leads to filling them. Whoever leaves in the middle finds them
/// open the next time.
/// </summary>
public sealed class TutorialSubPartyOpen : Component
{
    /// <param name="recommendButton">Puts the parties together.</param>
    public IEnumerator<Wait> TutorialExec(Button recommendButton)
    {
        Utils.Log("サブパーティ解放のチュートリアル開始");
        _isTutorialModal.Active = true;
        BringLocksToLight();
        yield return StartRoutine(TutorialPlayer.Report(KIND.SUB_PARTY_OPEN));
        yield return Wait.Seconds(0.5f);
        SoundManager.Instance.PlaySE(lockBreakSE);
        _lockAnimator_01.Play("LockBreak");
        _lockAnimator_02.Play("LockBreak");
        yield return Wait.Seconds(2.5f);
        ShowDusk(0);
        _sub01.SetActive();
        _sub02.SetActive();
        _tutorialSub01.Active = _tutorialSub02.Active = false;
        yield return StartRoutine(Say(0));
        yield return StartRoutine(PartyEditScreen.LetDeploy(recommendButton));
        yield return StartRoutine(Say(1));
        _isTutorialModal.Active = false;
        Utils.Log("サブパーティ解放のチュートリアル終了");
        App.proxy.tutorialProxy.Show((int)KIND.SUB_PARTY_OPEN);
    }

    [Bound]
    private PartyEditItem _sub01 = null!;

    [Bound]
    private PartyEditItem _sub02 = null!;

    [Bound]
    private Node _tutorialSub01 = null!;

    [Bound]
    private Node _tutorialSub02 = null!;

    [Bound]
    private Animator _lockAnimator_01 = null!;

    [Bound]
    private Animator _lockAnimator_02 = null!;

    /// <summary>Nothing on the screen can be tapped meanwhile.</summary>
    [Bound]
    private Node _isTutorialModal = null!;

    private readonly SEData lockBreakSE = new();

    /// <summary>Dusk lies over all that doesn't answer meanwhile.</summary>
    private void BringLocksToLight()
    {
        Node.MoveTo(_isTutorialModal.Parent!);
        Node.CatchesTaps = false;
        ShowDusk(1);
    }

    private void ShowDusk(float opacity) => Tween.Opacity(_isTutorialModal, opacity, 0.2f).Start();

    private static IEnumerator<Wait> Say(int line)
    {
        bool isSaid = false;
        var dialog = Dialogs.New<NavigationMessageDialog>();
        dialog.Initialize(TutorialDatas.naviTextList[KIND.SUB_PARTY_OPEN][line], () => isSaid = true);
        DialogManager.Open(dialog);
        yield return Wait.Until(() => isSaid);
    }
}
