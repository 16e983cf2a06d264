/*
 * Looks through a folder of story files and yields each problem as a line of text. FindProblems
 * takes the files one by one, lets ProblemsOf examine the fields and scenes of each, and gathers
 * the file names as the known story codes. Only then can it tell whether the stories named by
 * quests and play_story_masters exist. Problems are found lazily, so the files are read while the
 * caller enumerates.
 */
using System.Text.Json;

namespace Orvane.VO.Checks;

/// <summary>The stories of a folder, checked against the master data and the drawn pictures: whatever a line names must exist.</summary>
/// <param name="hasPicture">Whether there is a picture or figure of that asset path.</param>
public sealed class StoryContent(string folder, MasterVO masters, Func<string, bool> hasPicture)
{
    /// <summary>
    /// The scenes are read one by one as SceneVO, so their key is added by hand to those of the
    /// story's own fields.
    /// </summary>
    private static readonly IReadOnlyList<string> storyKeys = [.. RecordBinder.KeysOf(typeof(StoryVO)), "scenes"];
    private static readonly IReadOnlyList<string> sceneKeys = RecordBinder.KeysOf(typeof(SceneVO));

    public IEnumerable<string> FindProblems()
    {
        var codes = new HashSet<string>();
        // Ordinal order keeps the reports in the same order on every machine.
        foreach (var file in Directory.EnumerateFiles(folder, "*.json").Order(StringComparer.Ordinal))
        {
            codes.Add(Path.GetFileNameWithoutExtension(file));
            using var document = JsonDocument.Parse(File.ReadAllBytes(file));
            foreach (var problem in ProblemsOf(document.RootElement, Path.GetFileNameWithoutExtension(file)))
                yield return $"{Path.GetFileName(file)}: {problem}";
        }
        // A quest may leave either code empty, which means that it tells no story there.
        foreach (var quest in masters.quest_masters)
        foreach (var code in (string?[])[quest.before_story_code, quest.after_story_code])
            if (!string.IsNullOrEmpty(code) && !codes.Contains(code))
                yield return $"{quest.code} tells '{code}', which is no story";
        // Here an empty code is not excused as it is for quests.
        foreach (var story in masters.play_story_masters)
            if (!codes.Contains(story.story_code))
                yield return $"{story.code} tells '{story.story_code}', which is no story";
    }

    private IEnumerable<string> ProblemsOf(JsonElement story, string code)
    {
        foreach (var key in UnknownKeys(story, storyKeys))
            yield return $"no field is called '{key}'";
        // Both 'code' and 'scenes' must be present: GetProperty throws when a key is missing, and
        // that ends the whole enumeration.
        if (story.GetProperty("code").GetString() != code)
            yield return "the code is not the file's name";
        SceneVO? before = null;
        foreach (var element in story.GetProperty("scenes").EnumerateArray())
        {
            var scene = RecordBinder.Read<SceneVO>(element.GetRawText());
            // Whether a sound is heard depends on this scene and the one before. A TEXT scene with
            // a sound passes after a CHARA scene whose anim_id is 0, but not as the first scene,
            // where before is null.
            if (!string.IsNullOrEmpty(scene.se_name) && !IsSoundHeard(scene, before))
                yield return $"line {scene.id}: nobody hears '{scene.se_name}', which needs a scene of music before it";
            if (!string.IsNullOrEmpty(scene.bgm_name) && !IsMusicHeard(scene, before))
                yield return $"line {scene.id}: nobody hears '{scene.bgm_name}', which needs a scene of music before it";
            // Must come after both hearing checks, which need the previous scene, and ahead of the
            // continue below, or scenes without a speaker would never become the previous one.
            before = scene;
            foreach (var key in UnknownKeys(element, sceneKeys))
                yield return $"line {scene.id}: no field is called '{key}'";
            if (scene.story_code != code)
                yield return $"line {scene.id}: belongs to '{scene.story_code}'";
            if (scene.bg_asset_bundle_path is { Length: > 0 } place && !hasPicture(place))
                yield return $"line {scene.id}: there is no place '{scene.background_name}'";
            // Leaves the loop's body for this scene, so a check that concerns every scene belongs
            // above it.
            if (scene.speaker_kind is null or SceneVO.SPEAKER_NONE or SceneVO.SPEAKER_CLOSE)
                continue;
            if (PortraitOf(scene.speaker_kind) is not { } portrait)
                yield return $"line {scene.id}: nobody has the code '{scene.speaker_kind}'";
            else if (!hasPicture(portrait))
                yield return $"line {scene.id}: '{scene.speaker_kind}' has no portrait";
        }
    }

    /// <summary>Who comes without a movement of his own lets the next scene's sound be heard, and with one his own.</summary>
    private static bool IsSoundHeard(SceneVO scene, SceneVO? before) =>
        scene.scene_type == (int)SceneVO.eSceneType.BGM
        || scene is { scene_type: (int)SceneVO.eSceneType.CHARA, anim_id: > 0 }
        || before is { scene_type: (int)SceneVO.eSceneType.CHARA, anim_id: 0 };

    /// <summary>Music changes as the reader goes on.</summary>
    private static bool IsMusicHeard(SceneVO scene, SceneVO? before) =>
        scene.scene_type == (int)SceneVO.eSceneType.BGM
        || before is { scene_type: (int)SceneVO.eSceneType.TEXT or (int)SceneVO.eSceneType.EFFECT };

    /// <summary>
    /// Units are asked first, so a code that both lists hold gets the unit's picture. Null means
    /// that nobody has the code, or that the one found has no path.
    /// </summary>
    private string? PortraitOf(string speaker) =>
        masters.UnitMasterDic.TryGetValue(speaker, out var unit)
            ? unit.face_scene_image_path_none_torn
            : masters.npc_masters.Find(npc => npc.code == speaker)?.StoryPath;

    private static IEnumerable<string> UnknownKeys(JsonElement record, IReadOnlyList<string> known) =>
        record.EnumerateObject().Select(member => member.Name).Where(name => !known.Contains(name));
}
