/*
 * Finds tower steps that leave out one of their story keys. It reads the rows as written, where an
 * absent key can be told from an empty one.
 */
using System.Text.Json;

namespace Orvane.VO.Checks;

/// <summary>A step whose row is silent about its stories plays two of another chapter.</summary>
public sealed class TowerStepsNameTheirStories : IMasterCheck
{
    private static readonly string[] keys = ["before_story_code", "after_story_code"];

    /// <summary>
    /// Only presence counts: a step with before_story_code "" and no after_story_code gives one
    /// problem, under its tower's row.
    /// </summary>
    public IEnumerable<MasterProblem> Run(MasterContent content) =>
        content
            .Rows("tower_masters")
            .SelectMany(
                (tower, index) =>
                    Children(tower, "floors")
                        .SelectMany(floor => Children(floor, "steps"))
                        .SelectMany(step => keys.Where(key => !step.TryGetProperty(key, out _)))
                        .Select(key => new MasterProblem("tower_masters", index + 1, $"a step has no {key}; write \"\" for none"))
            );

    /// <summary>
    /// A missing list counts as empty, so a tower without floors passes.
    /// </summary>
    private static IEnumerable<JsonElement> Children(JsonElement row, string list) =>
        row.TryGetProperty(list, out var children) ? children.EnumerateArray() : [];
}
