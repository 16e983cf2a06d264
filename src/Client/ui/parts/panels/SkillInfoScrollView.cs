namespace Scenes.Shared;

/// <summary>The levels of a skill, one below the other.</summary>
public sealed class SkillInfoScrollView : Component
{
    /// <summary>Begins with that level, as far as there is something below it.</summary>
    public void SetFirstDrawPos(int skillLevel)
    {
        var rows = Node.Get<ScrollView>()!.Content;
        int row = Math.Clamp(skillLevel - 1, 0, Math.Max(0, rows.ChildCount - 1));
        float above = 0;
        for (int i = 0; i < row; i++)
            above += rows[i].Height + rows.Get<Column>()!.Spacing;
        float most = Math.Max(0, rows.Height - Node.Height);
        rows.Position = rows.Position with { Y = Math.Min(above, most) };
    }
}
