using Orvane.SceneController;

namespace Scenes.Unit.Enhancement;

/// <summary>Where a material can be had.</summary>
public sealed class MaterialInfoDialog : DialogBase
{
    /// <param name="onQuest">The player wants to look for it there.</param>
    public void Initialize(Orvane.VO.ItemMasterVO item, int requireNum, Action<string> onQuest) { }
}
