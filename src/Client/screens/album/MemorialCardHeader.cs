using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.MemorialCard;

/// <summary>How many cards the player has, and the ways to packs, rewards and help.</summary>
public sealed class MemorialCardHeader : Component
{
    public void Initialize(MemorialCardList list)
    {
        memorialCardList = list;
        App.core.badgeVO?.Update(BadgeVO.Kinds.MemorialAchivement);
        ShowCount();
    }

    public void OnClickMemorialTutorialButton()
    {
        var dialog = Dialogs.New<TutorialDialog>();
        dialog.Initialize("メモリアルカード", ["tips_memorial_01", "tips_memorial_02", "tips_memorial_03"], isFullPath: false);
        DialogManager.Open(dialog);
    }

    /// <param name="isBuy">Begin with what the shop has, not with the player's own.</param>
    public void OnClickPackListButton(bool isBuy) =>
        App.proxy.shopProxy.LoadMemorial(offers =>
        {
            var dialog = Dialogs.New<CardPacksDialog>();
            dialog.Initialize(offers, isBuy, isPackOpenComeback: false, ShowNewCards);
            DialogManager.Open(dialog);
        });

    /// <summary>To what the collection brings. The window opens when all in it is known.</summary>
    public void OnClickMemorialAchivementButton() =>
        App.proxy.achievementProxy.LoadAchievements(() =>
        {
            if (this != null)
                StartRoutine(OpenAchievements());
        });

    public void OnClickBackButton() => SceneLoader.Instance.globalMenu.OnClickGoHomeButton();

    [Bound]
    private Label _haveCountText = null!;

    private MemorialCardList memorialCardList = null!;

    private static IEnumerator<Wait> OpenAchievements()
    {
        var dialog = Dialogs.NewForLater<MemorialAchievementDialog>();
        dialog.Initialize();
        yield return Wait.Until(() => dialog.UpdateComplete);
        DialogManager.Open(dialog);
    }

    /// <summary>Packs were opened over the album, which may be gone by now.</summary>
    private void ShowNewCards()
    {
        if (this == null)
            return;
        memorialCardList.ShowNewCards();
        ShowCount();
    }

    private void ShowCount() =>
        _haveCountText.Text =
            $"{App.core.playerVO.memorial_cards.Count} / {MasterVO.Instance.memory_masters.Count(static card => card.isOpen)}";
}
