namespace Orvane.UI;

/// <summary>Lets a text appear letter by letter, each gaining strength until it stands.</summary>
public sealed class TextAlphaSending : Component
{
    /// <summary>The whole text is to be seen.</summary>
    public bool IsEnd { get; private set; } = true;

    public void Initialize(string text)
    {
        TextComponent.Text = text;
        TextComponent.ShownCharacters = 0;
        (alpha, charaCount, IsEnd) = (0, 0, false);
    }

    /// <summary>Shows all at once.</summary>
    public void ForceEnd()
    {
        TextComponent.ShownCharacters = null;
        TextComponent.NewestOpacity = 1;
        IsEnd = true;
    }

    protected override void OnUpdate()
    {
        if (IsEnd)
            return;
        int standing = charaCount * _cntrCharNum;
        if (standing >= TextComponent.CharacterCount)
        {
            ForceEnd();
            return;
        }
        TextComponent.ShownCharacters = standing + _cntrCharNum;
        TextComponent.NewestCharacters = _cntrCharNum;
        TextComponent.NewestOpacity = (int)(alpha * byte.MaxValue) / (float)byte.MaxValue;
        alpha += _alphaSpeed;
        if (alpha < 1)
            return;
        alpha = 0;
        charaCount++;
    }

    /// <summary>What a letter gains in a frame; it stands at 1.</summary>
    [Bound]
    private float _alphaSpeed = 0.8f;

    /// <summary>How many letters come together.</summary>
    [Bound]
    private int _cntrCharNum = 1;

    private Label TextComponent => Get<Label>()!;

    private float alpha;
    private int charaCount;
}
