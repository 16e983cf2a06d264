using Engine;
using Orvane.Tools;
using Orvane.VO;
using Scenes.Unit;

namespace Client.Tests.ui.parts;

public class SkillTextTests : GameTest
{
    /// <summary>A text that is too long runs over the name above it.</summary>
    [Fact]
    public void Every_text_of_a_fighter_s_skill_fits_on_the_narrowest_card()
    {
        var card = PartSheet.Open(Stage).Add<UnitSceneSkillListItem>();
        var text = card.Node.Find("Description")!.Get<Label>()!;
        Assert.Empty(
            MasterVO
                .Instance.active_ability_masters.Where(static skill => !skill.code.Contains("_enemy_"))
                .Where(skill =>
                {
                    card.UpdateContent(skill, levelUp: false, isClosed: false);
                    return text.PreferredSize.Y > text.Node.Size.Y + air;
                })
                .Select(static skill => $"{skill.name}: {skill.description}")
                .Distinct()
        );
    }

    /// <summary>Signs of another typeface make a line a little higher.</summary>
    private const float air = 1;
}
