using Orvane.UI;

namespace Scenes.Book;

/// <summary>Hides its object as soon as the way back is pressed. Nothing opens it.</summary>
public sealed class AchieveBookBackButton : Component
{
    protected override void OnStarted()
    {
        var back = Stage.Root.Find("Btn_Back");
        if (back == null || back.Get<Button>() == null)
            return;
        press = back.Add<LongTap>();
        press.onPress = () => Node.Active = false;
    }

    protected override void OnDestroyed()
    {
        if (press != null)
            press.Destroy();
    }

    private LongTap? press;
}
