using Orvane.SceneController;
using Orvane.VO;
using Scenes.Book;

namespace Orvane.Tools;

/// <summary>Skills for one weapon, for several, for all, and such as nobody can learn.</summary>
public sealed class NormalSkillListDialogSample : ISample
{
    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        var dialog = Dialogs.New<NormalSkillListDialog>();
        DialogManager.Open(dialog);
        dialog._scrollView.Initialize([
            .. MasterVO
                .Instance.active_ability_masters.DistinctBy(static skill => string.Join(' ', skill.equipment_type ?? []))
                .Select(static skill => new NormalSkillItemData(skill)),
        ]);
    }
}
