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
        (_alpha, _charaCount, IsEnd) = (0, 0, false);
    }

    /// <summary>Shows all at once.</summary>
    public void ForceEnd()
    {
        TextComponent.ShownCharacters = null;
        IsEnd = true;
    }

    protected override void OnUpdate()
    {
        if (IsEnd)
            return;
        int standing = _charaCount * _cntrCharNum;
        if (standing >= TextComponent.CharacterCount)
        {
            ForceEnd();
            return;
        }
        TextComponent.ShownCharacters = standing + (_alpha > 0 ? _cntrCharNum : 0);
        _alpha += _alphaSpeed;
        if (_alpha < 1)
            return;
        _alpha = 0;
        _charaCount++;
    }

    /// <summary>What a letter gains in a frame; it stands at 1.</summary>
    [Bound]
    private float _alphaSpeed = 0.8f;

    /// <summary>How many letters come together.</summary>
    [Bound]
    private int _cntrCharNum = 1;

    private Label TextComponent => Get<Label>()!;

    private float _alpha;
    private int _charaCount;
}
