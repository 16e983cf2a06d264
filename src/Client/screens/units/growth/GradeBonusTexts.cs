namespace Scenes.Unit.Grade;

/// <summary>What a step of affection brings, in words.</summary>
public static class GradeBonusTexts
{
    public static readonly string[] BURST_BREAKE_TEXT_ARRAY =
    [
        "\nバーストブレイク♡",
        "\nダブルブレイク♡",
        "\nトリプルブレイク♡",
        "\nクアッドブレイク♡",
    ];
}
