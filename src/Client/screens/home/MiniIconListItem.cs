using Orvane.UI;
using Orvane.VO;

namespace Scenes.Home;

/// <summary>One of the small pictures at home that lead to offers. It can be tapped even if its picture does not come.</summary>
public sealed class MiniIconListItem : Component
{
    public void Initialize(MiniIconVO icon, Action<MiniIconVO> onClick)
    {
        Get<Button>()!.Click.Add(() => onClick(icon));
        if (!string.IsNullOrEmpty(icon.image_name))
            StartRoutine(_picture.SetTexture(icon.miniIconURL));
    }

    /// <summary>Nobody is led anywhere any more, and the picture need not come.</summary>
    public void Dispose()
    {
        Get<Button>()!.Click.Clear();
        _picture.Dispose();
    }

    [Bound]
    private WWWTexture _picture = null!;
}
