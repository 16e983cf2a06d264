using Orvane.Core;
using Orvane.Sound;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.MemorialCard;

/// <summary>The pack, still shut. A stroke tears its upper edge off, and the cards come out.</summary>
public sealed class PackOpenScreenFlickWindow : Component
{
    /// <summary>The pack without its torn edge; none until it is loaded.</summary>
    public Picture? GetPackTexture => _imageUnder.Picture;

    /// <param name="cards">How many are in it.</param>
    /// <param name="changeWindowAction">Runs when they are out.</param>
    public void Initialize(ItemMasterVO pack, int cards, Action changeWindowAction)
    {
        this.changeWindowAction = changeWindowAction;
        for (int place = 0; place < _fan.Count; place++)
            _fan[place].Active = place < cards;
        pack.GetCardPackTexture(picture =>
        {
            float cut = _imageUnder.Node.Height / (_imageUnder.Node.Height + _imageTop.Node.Height);
            _imageUnder.Picture = picture.Cut(new Area(0, 0, 1, cut));
            _imageTop.Picture = picture.Cut(new Area(0, cut, 1, 1 - cut));
        });
        Node.Active = true;
        SoundManager.Instance.PlaySE(packIn);
    }

    /// <summary>Wired to the flick detector.</summary>
    public void FlickAction()
    {
        if (flickAnimator.State == tear)
            return;
        flickAnimator.Play(tear);
        SoundManager.Instance.PlaySE(packOpen);
    }

    /// <summary>Called by the tear at its end.</summary>
    public void ChangeWindow() => changeWindowAction();

    private const string tear = "pack_slash";
    private static readonly SEData packIn = new("slide", null);
    private static readonly SEData packOpen = new("scissors", null);

    [Bound]
    private Image _imageTop = null!,
        _imageUnder = null!;

    /// <summary>The cards as they come out, the first in front.</summary>
    [Bound]
    private List<Node> _fan = [];

    private Animator flickAnimator => Get<Animator>()!;

    private Action changeWindowAction = null!;
}
