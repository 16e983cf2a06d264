/*
 * Holds the fixed table of enemies that the drawing code works from, each entry giving a code, a
 * size, an attribute and a body, and mostly colours and features too. The order of the arguments
 * carries their meaning.
 */
namespace Art;

/// <summary>The enemies, one line each; the code is what package paths call them.</summary>
internal static class Enemies
{
    private const string Paper = "#FCF4E0";
    private const string Lead = "#96A3A9";
    private const string Wood = "#A8733F";
    private const string InkPurple = "#5B4A92";

    /// <summary>
    /// The three bosses stop after the body, since Boss brings its own colours. A feature counts by
    /// its place: "quill" is the tenth argument for enemy_0007 but the ninth for enemy_0008.
    /// enemy_0020 repeats the turtle of enemy_0011 with a larger size and "town" added, and the
    /// four guardians differ only in code and first colour. A body must be spelt as the drawing
    /// code spells it: among bosses, an unknown one is drawn as the dragon.
    /// </summary>
    public static readonly Enemy[] All =
    {
        new("enemy_0001", "small", "wind", "dog", Paper, "#3DA377", "round", "tongue"),
        new("enemy_0002", "small", "fire", "candle", Paper, Brass, "sleepy", "flat", "flame"),
        new("enemy_0003", "small", "water", "crab", Wood, "#C94F3A"),
        new("enemy_0004", "small", "holy", "ant", Lead, "#5F6C74", "slit", "fangs"),
        new("enemy_0005", "small", "curse", "snake", "#B0386A", Brass),
        new("enemy_0006", "small", "light", "snail", "#C9B45E", Wax, "sleepy", "flat"),
        new("enemy_0007", "medium", "dark", "octopus", "#8DBDB8", InkPurple, "slit", "fangs", "", "quill"),
        new("enemy_0008", "medium", "fire", "heron", Paper, Wax, "slit", "none", "quill"),
        new("enemy_0009", "medium", "curse", "scissors", "#A83C78", "#4A2E4E", "slit", "teeth"),
        new("enemy_0010", "medium", "dark", "jacket", "#6E4C96", Brass, "slit", "fangs"),
        new("enemy_0011", "medium", "water", "turtle", "#4C9CC0", "#7FA35A", "glasses", "flat"),
        new("enemy_0012", "medium", "wind", "owl", "#8A6142", "#3D8A72", "slit", "none"),
        new("enemy_0013", "large", "curse", "chair", "#9C3350", Brass),
        new("enemy_0014", "large", "wind", "spider", "#3F8A6A", "#B07B45"),
        new("enemy_0015", "large", "holy", "golem", "#8E5A38", Brass, "slit", "none", "plant"),
        new("enemy_0016", "large", "light", "clock", "#7B4530", "#2F5F66", "slit", "flat"),
        new("enemy_0017", "boss", "light", "moth"),
        new("enemy_0018", "boss", "water", "whale"),
        new("enemy_0019", "boss", "fire", "dragon"),
        new("enemy_0020", "large", "water", "turtle", "#4C9CC0", "#7FA35A", "glasses", "flat", "town"),
        // The guardians of the four forces: in their colours, by the numbers that clients show for them.
        new("1065", "large", "light", "guardian", "#5E4478", Brass, "slit", "none"),
        new("1066", "large", "light", "guardian", "#B9642B", Brass, "slit", "none"),
        new("1064", "large", "light", "guardian", "#1F7078", Brass, "slit", "none"),
        new("1063", "large", "light", "guardian", "#A8343C", Brass, "slit", "none"),
    };
}
