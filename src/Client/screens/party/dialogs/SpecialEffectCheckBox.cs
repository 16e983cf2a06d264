using Orvane.SceneController;

namespace Scenes.Shared.UnitList;

/// <summary>Whether those come first whom the battle favours.</summary>
public sealed class SpecialEffectCheckBox : Component
{
    public bool IsSelect => CheckBox.IsOn;

    /// <summary>Chosen from the beginning, if it can be.</summary>
    public void Initialize(bool defaultSelection)
    {
        CheckBox.ClickWhenDisabled.Add(OnNotInteract);
        if (CheckBox.Interactable)
            CheckBox.IsOn = defaultSelection;
    }

    /// <param name="isUsable">The battle favours somebody.</param>
    public void SetInteract(bool isUsable)
    {
        if (!isUsable)
            CheckBox.IsOn = false;
        CheckBox.Interactable = isUsable;
    }

    public void OnSelectButton() => CheckBox.IsOn = !CheckBox.IsOn;

    public void OnNotInteract() => ShortMessage.Show("このクエストに特効闘士は存在しません");

    private Toggle CheckBox => Node.Get<Toggle>()!;
}
