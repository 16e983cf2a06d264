using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Gacha;

/// <summary>Skills, one below the other; or a word that there are none.</summary>
public sealed class GachaSkillsDetailInfo : Component
{
    /// <param name="activeAbilityCodes">Null where nothing is known yet.</param>
    public void Set(IReadOnlyList<string>? activeAbilityCodes)
    {
        this.activeAbilityCodes = activeAbilityCodes ?? [];
        _abilityInfListParent.ClearChildren();
        _nonSkillTextGO.Active = this.activeAbilityCodes.Count == 0;
        _scrollView.Node.Active = this.activeAbilityCodes.Count > 0;
        foreach (string code in this.activeAbilityCodes)
            Dialogs.New<GachaSkillInfoListItem>(_abilityInfListParent).UpdateContent(MasterVO.Instance.ActiveAbilityMasterDic[code]);
    }

    [Bound]
    private Node _nonSkillTextGO = null!;

    [Bound]
    private ScrollView _scrollView = null!;

    [Bound]
    private Node _abilityInfListParent = null!;

    private IReadOnlyList<string> activeAbilityCodes = [];
}

/// <summary>A row of it.</summary>
public sealed class GachaSkillInfoListItem : SkillRow;
