namespace Orvane.Battle;

/// <summary>Tells over the book how the battle has ended.</summary>
public sealed class ResultRibbon : Component
{
    public void Show(bool isWon)
    {
        _titleText.Text = isWon ? "勝利" : "敗北";
        if (!isWon)
            Get<Image>()!.Colour = faded;
    }

    [Bound]
    private Label _titleText = null!;

    /// <summary>A defeat is no feast.</summary>
    private static readonly Colour faded = new(0.42f, 0.5f, 0.58f);
}
