using Orvane.UI;
using Orvane.VO;

namespace Scenes.Home;

/// <summary>One banner; it can be tapped once its picture has come from the game's site.</summary>
public sealed class HomeBannerListItem : Component
{
    /// <summary>The picture is there, or it is known that it will not come.</summary>
    public bool TextureLoadEnd { get; private set; }

    public string BannerName => banner.name;

    public bool IsMoving => movement is not null;

    /// <param name="bannerNum">Its place in the row, from 1.</param>
    /// <param name="onSwipe">Told true for a stroke to the left; null for a banner that stands alone.</param>
    public void Initialize(int bannerNum, HomeBannerVO banner, Action<HomeBannerVO> onClick, Action<bool>? onSwipe)
    {
        this.banner = banner;
        this.onClick = onClick;
        Node.Position = new(Node.Width * (bannerNum - 0.5f), 0);
        _swipe.onSwipeLeft = () => onSwipe?.Invoke(true);
        _swipe.onSwipeRight = () => onSwipe?.Invoke(false);
        if (string.IsNullOrEmpty(banner.image_name))
            TextureLoadEnd = true;
        else
            StartRoutine(_picture.SetTexture(banner.bannerURL, ShowPicture, () => TextureLoadEnd = true));
    }

    /// <summary>The last one stands before the first, so that both neighbours are there.</summary>
    public void LastBannerSetting() => Node.Position = new(-Node.Width / 2, 0);

    /// <param name="bannerMaxCount">The places of the row but one: who leaves it at one end comes back at the other.</param>
    public void ChangeBannerPosition(int bannerMaxCount, bool toRight)
    {
        float width = Node.Width;
        var goal = Node.Position with { X = Node.Position.X + (toRight ? -width : width) };
        movement = Tween.Place(Node, goal, moveSeconds).Ease(Easing.QuartOut).Then(Arrive).Start();

        void Arrive()
        {
            movement = null;
            if (Node.Position.X > width * bannerMaxCount)
                LastBannerSetting();
            else if (Node.Position.X < -width)
                Node.Position = new(width * (bannerMaxCount - 0.5f), 0);
        }
    }

    /// <summary>Nobody is led anywhere any more, and the picture need not come.</summary>
    public void Dispose()
    {
        Get<Button>()!.Click.Clear();
        _picture.Dispose();
    }

    public void OnClickBannar()
    {
        if (!_swipe.IsDrag)
            onClick(banner);
    }

    protected override void OnDestroyed() => movement?.Stop();

    private const float moveSeconds = 1;

    [Bound]
    private WWWTexture _picture = null!;

    [Bound]
    private Swipe _swipe = null!;

    private HomeBannerVO banner = null!;
    private Action<HomeBannerVO> onClick = null!;
    private Tween? movement;

    private void ShowPicture()
    {
        TextureLoadEnd = true;
        Get<Button>()!.Interactable = true;
    }
}
