using Orvane.Core;
using Scenes.Shared.Icon;

namespace Orvane.SceneController;

/// <summary>Shows the weapons of one kind of fighter alone.</summary>
public sealed class BazaarFilterDialog : DialogBase
{
    /// <param name="kinds">One for each switch, in their order.</param>
    /// <param name="onChoose">Gets the kind, or an empty text when none is chosen any more.</param>
    public void Initialize(List<string> kinds, Action<string> onChoose)
    {
        for (int i = 0; i < _toggles.Count; i++)
        {
            var (toggle, kind) = (_toggles[i], kinds[i]);
            toggle.Word!.Text = UnitKindIcon.GetKindText(kind);
            toggle.IsOn = kind == FilterStatus.Instance.bazaar_weapon_kind;
            toggle.Change.Add(isOn =>
            {
                SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.SELECT);
                if (isOn)
                    onChoose(kind);
                else if (!_toggles.Exists(static other => other.IsOn))
                    onChoose("");
            });
        }
    }

    [Bound]
    private List<Toggle> _toggles = [];
}
