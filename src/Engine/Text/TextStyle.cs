namespace Engine;

/// <summary>How a text is set. Two equal ones share their layout.</summary>
/// <param name="MaxHeight">Up to there a further line may keep a word whole; 0 for never.</param>
public readonly record struct TextStyle(
    string Family,
    int Weight,
    float Size,
    float LineHeight,
    float LetterSpacing,
    float MaxWidth,
    float Align,
    bool Plain = false,
    float MaxHeight = 0
);
