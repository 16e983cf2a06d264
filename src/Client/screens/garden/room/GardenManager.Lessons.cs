using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.Util;
using Rules.Lessons;
using static Orvane.Core.Tutorial.TutorialDatas;

namespace Scenes.Garden;

// The room's lesson: a talk, tidying up, and the first piece of furniture. Which part comes next follows from what stands in the room, so that nobody
// loses his way who leaves in between.
public sealed partial class GardenManager
{
    /// <summary>The room is as dusty as at first.</summary>
    public bool TutorialSelect => CountOf(LessonThings.Dust) >= dustAtFirst;

    /// <param name="callback">Gets the button that starts the talk.</param>
    public void TutorialSpecialTalk(Action<Button> callback) => _talks.TutoriakSpecialTalk(callback);

    public void changeEnableScrollRect(bool isEnabled) => _scrollRect.Enabled = isEnabled;

    /// <summary>Goes on with what is left to learn.</summary>
    public void TutorialPutAway()
    {
        if (CountOf(LessonThings.Furniture) > 0)
            RoomTutorialNavi();
        else if (!TutorialSelect)
            LayoutTutorial();
        else
            Say(tidyUp, () => StartRoutine(TidyUp()));
    }

    public void LayoutTutorial() => Say(putSomethingUp, () =>
        {
            changeEnableScrollRect(true);
            TutorialPlayer.instance.modal.PointAt(Find<Button>(Targets[layoutButton])!);
        });

    /// <summary>The last words; the lesson counts as had from then on.</summary>
    public void RoomTutorialNavi() =>
        Utils.DelayCall(pause, () => Say(wellDone, () => Utils.DelayCall(pause, () => Say(farewell, Finish))));

    private const int dustAtFirst = 3;
    private const float pause = 0.5f;

    /// <summary>What the navigator says.</summary>
    private const int tidyUp = 0;
    private const int putSomethingUp = 1;
    private const int wellDone = 2;
    private const int farewell = 3;

    /// <summary>What she points at.</summary>
    private const int storageButton = 2;
    private const int layoutButton = 3;
    private const int cabinetTab = 4;
    private const int firstRow = 5;
    private const int setButton = 6;

    private static List<string> Targets => targetName[KIND.ROOM];

    private int CountOf(string code) => gardenVO.objects.Count(record => record.garden_object_code == code);

    private static void Say(int line, Action then)
    {
        var dialog = Dialogs.New<NavigationMessageDialog>();
        dialog.Initialize(naviTextList[KIND.ROOM][line], then);
        DialogManager.Open(dialog);
    }

    private static T? Find<T>(string name)
        where T : Component
    {
        var found = ScreenManager.instance.mainCanvasParent.Find(name);
        return found == null ? null : found.GetBelow<T>(hiddenToo: true);
    }

    /// <summary>The player puts away one piece of dust.</summary>
    private IEnumerator<Wait> TidyUp()
    {
        var modal = TutorialPlayer.instance.modal;
        changeEnableScrollRect(false);
        modal.TouchInvalid(true, useText: false);
        var piece = gardenBuildings.Find(static piece => piece.gardenObjectVO.garden_object_code == LessonThings.Dust)!;
        yield return Wait.Until(() => piece.Drawing != null);
        modal.Set(piece.Drawing!, () => Choose(piece));
        yield return Wait.Until(() => _gardenBuildingMenu.Node.Active);
        yield return StartRoutine(modal.LetPress(Find<Button>(Targets[storageButton])!));
        LayoutTutorial();
    }

    /// <summary>Until the lesson has been had, the store room shows how something is taken out of it.</summary>
    private void ShowHowToTakeOut()
    {
        if (!HasHad(KIND.ROOM))
            StartRoutine(TakeOut());
    }

    private IEnumerator<Wait> TakeOut()
    {
        var modal = TutorialPlayer.instance.modal;
        modal.TouchInvalid(true, useText: false);
        yield return Wait.Until(() => Find<Toggle>(Targets[cabinetTab]) != null);
        var tab = Find<Toggle>(Targets[cabinetTab])!;
        modal.Set(tab.Node, () => tab.IsOn = true);
        yield return Wait.Until(() => tab.IsOn && !modal.AllModalActiveCheck && Find<Button>(Targets[firstRow]) != null);
        yield return StartRoutine(modal.LetPress(Find<Button>(Targets[firstRow])!));
        yield return Wait.Until(() => _gardenBuildingMenu.IsMoving);
        yield return StartRoutine(modal.LetPress(Find<Button>(Targets[setButton])!));
        RoomTutorialNavi();
    }

    private static void Finish()
    {
        App.proxy.tutorialProxy.Show((int)KIND.ROOM);
        App.core.playerVO.UnlockTutorial((int)KIND.ROOM);
        var lessons = TutorialPlayer.instance;
        (lessons.playingKind, lessons.playingStep) = (KIND.NONE, 0);
        lessons.tapLock.Active = false;
    }
}
