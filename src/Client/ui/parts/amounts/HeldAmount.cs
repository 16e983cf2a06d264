namespace Scenes.Shared;

/// <summary>What the player has of something beside what it takes: "3/10". Too few are blue, and a lowered price has a colour of its own.</summary>
public static class HeldAmount
{
    public const string Lacking = "#2F74A8";
    public const string LackingOnDark = "#7A8BFFFF";
    public const string Discounted = "#A84A0CFF";

    public static string Text(int held, int needed, bool isDiscounted = false, string lacking = Lacking) =>
        held < needed ? $"<color={lacking}>{held}</color>/{needed}"
        : isDiscounted ? $"{held}/<color={Discounted}>{needed}</color>"
        : $"{held}/{needed}";
}
