namespace Orvane.Util;

public static class ScreenShot
{
    /// <summary>A routine that hands over the frame that is being drawn, once it is finished.</summary>
    public static IEnumerator<Wait> Take(Action<Picture> onTakeCallBack)
    {
        yield return Wait.EndOfFrame;
        onTakeCallBack(Stage.Current.TakePicture());
    }
}
