namespace Orvane.SceneController;

/// <summary>The player lacks rice balls for what he wants to do.</summary>
public static class StaminaShortage
{
    public const string Text = "おにぎりが足りません";

    public static void Tell() => ShortMessage.Show(Text);
}
