using Scenes.Home.Achievement;

namespace Orvane.Tools;

/// <summary>A skill that a mission is after.</summary>
public sealed class BookSkillDetailInfoSample : ISample
{
    public void Show(Stage stage)
    {
        SampleGame.OpenHeader();
        MissionTargets.OpenSkill("code_active_ability_3101_01_1_01");
    }
}
