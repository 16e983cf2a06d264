using Orvane.Core;
using Orvane.SceneController;

namespace Scenes.GachaResult;

/// <summary>The book out of which somebody or something comes, on a desk in its own light. How rare its guest is shows in leather, light and sky.</summary>
public sealed class BookStage : Component
{
    /// <param name="isOpen">It lies open already.</param>
    public void Open(int rarity, bool isOpen)
    {
        var look = RarityLook.Of(rarity);
        (_frameBottomImage.Picture, _frameUpImage.Picture) = (look.Book, look.Tear);
        (_bgImage.Picture, _shutBook.Picture) = (look.Sky, look.Cover);
        string opening = rarity switch
        {
            1 => "Gacha_UnitResult_normal",
            2 => "Gacha_UnitResult_gold",
            _ => "Gacha_UnitResult",
        };
        Node.Get<Animator>()!.Play(opening, isOpen ? 1 : 0);
    }

    public void ShowBook(bool isShown) => _frameBottomImage.Node.Active = _frameUpImage.Node.Active = isShown;

    /// <summary>Behind it appears the place where somebody lives, if it is drawn. Nothing waits for it; without a path there is none.</summary>
    public void ShowPlace(string path)
    {
        _unitBgParent.ClearChildren();
        _bgImage.WhenLoaded<SceneryPlan>(path, place => Dialogs.New<Scenery>(_unitBgParent).Place = place);
    }

    [Bound]
    private Image _frameBottomImage = null!,
        _frameUpImage = null!,
        _bgImage = null!,
        _shutBook = null!;

    [Bound]
    private Node _unitBgParent = null!;
}
