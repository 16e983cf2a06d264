#pragma warning disable CS0649 // Content fills the fields.
namespace Scenes.Shared;

/// <summary>
/// What the navigator shows beside some lines: <c>App.tutorialAssets</c>. <c>templates/parts/TutorialTextureAssets.txt</c> fills it.
/// </summary>
public sealed class TutorialTextureAssets : Component
{
    [Bound]
    public Picture shopTexture = null!,
        unitTexture = null!,
        skillTexture = null!,
        free_quest_weapon_kind_week_point_Texture = null!;
}
