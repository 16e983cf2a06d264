namespace Rules.Lessons;

/// <summary>What lessons are given with: the server hands it out, and the client finds it again to point at it.</summary>
public static class LessonThings
{
    /// <summary>Teaches the first skill.</summary>
    public const string SkillBook = "code_item_0100_0000_03";

    /// <summary>Lies about in a new room until it is put away.</summary>
    public const string Dust = "code_furniture_0201_03";

    /// <summary>The first piece that a player puts up in his room.</summary>
    public const string Furniture = "code_furniture_0107_09";
}
