namespace Engine;

/// <summary>How a text is set. Two equal ones share their layout.</summary>
public readonly record struct TextStyle(
    string Family,
    int Weight,
    float Size,
    float LineHeight,
    float LetterSpacing,
    float MaxWidth,
    int MaxLines,
    float Align,
    bool Plain = false
);
