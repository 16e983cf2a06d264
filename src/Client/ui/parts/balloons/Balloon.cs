using Orvane.Core;

namespace Scenes.Shared;

/// <summary>A window that opens at its button and is full of switches.</summary>
public abstract class Balloon : Component, IUnfolds
{
    public bool isShowWindow => _windowGO.Active;

    public void Show()
    {
        _beforeShow?.Invoke();
        _windowGO.Active = true;
    }

    public void Hide() => _windowGO.Active = false;

    public bool FoldUp()
    {
        bool wasOpen = isShowWindow;
        Hide();
        return wasOpen;
    }

    /// <summary>Runs before the window opens.</summary>
    protected Action? _beforeShow;

    /// <summary>Wires the switches of one row, each standing for one of the options. Earlier listeners go.</summary>
    protected static void Wire<T>(Node row, IReadOnlyList<T> options, Predicate<T> isChosen, Action<T, bool> changed)
    {
        for (int i = 0; i < options.Count; i++)
        {
            var option = options[i];
            Wire(row[i].Get<Toggle>()!, isChosen(option), on => changed(option, on));
        }
    }

    protected static void Wire(Toggle toggle, bool isOn, Action<bool> changed)
    {
        toggle.Change.Clear();
        toggle.IsOn = isOn;
        toggle.Change.Add(on =>
        {
            SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.SELECT);
            changed(on);
        });
    }

    [Bound]
    private Node _windowGO = null!;
}
