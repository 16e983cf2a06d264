/*
 * Opens a fighter's skill panel for strengthening and clicks through it. "teaching" goes straight
 * to the learning item; "skill" stops once a learned skill is chosen, and "books" goes on from
 * there to the book list.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Unit.List;
using Scenes.Unit.List.LearnedSkill;

namespace Orvane.Tools;

/// <summary>What a fighter has learned, the books that strengthen it, and those that teach more.</summary>
public sealed class SkillBuildGroupSample : ISample
{
    public IReadOnlyList<string> States => ["skill", "books", "teaching"];

    public void Show(Stage stage)
    {
        SampleGame.OpenHeader();
        panel = Dialogs.New<SkillBuildGroup>(SceneLoader.Instance.mainContentGO);
        panel.Initialize(static () => { });
        panel.ShowAsPowerUp(UnitVO.FindByCode("code_unit_3312_01")!);
    }

    public void Enter(Stage stage, string state)
    {
        if (state == "teaching")
        {
            panel.OnClickLearnSkillListItem();
            return;
        }
        // The second item in the list, counted from 0.
        panel.Node.GetAllBelow<LearnedSkillListItem>()[1].OnClick();
        if (state == "skill")
            return;
        panel.Node.GetBelow<UnitSkillInfo>()!.OnClickToProduceButton();
        // The cells are looked up again for each click, so it doesn't matter if a click rebuilds
        // the list. At least four books are needed.
        for (int i = 0; i < 4; i++)
            panel.Node.GetBelow<PowerUpSkillBookGroup>()!.Node.GetAllBelow<SkillBookCell>()[i].OnClick();
    }

    private SkillBuildGroup panel = null!;
}
