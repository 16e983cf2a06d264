namespace Orvane.Util;

public static class ScreenShot
{
    /// <summary>A routine that hands over the frame that is being drawn, once it is finished. Whoever takes it disposes it.</summary>
    public static IEnumerator<Wait> Take(Action<PictureDisplay> onTakeCallBack)
    {
        yield return Wait.EndOfFrame;
        var display = new PictureDisplay();
        display.Show(Stage.Current);
        onTakeCallBack(display);
    }
}
