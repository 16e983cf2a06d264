using Orvane.Core;

namespace Orvane.SceneController;

/// <summary>By what a list of the market is ordered.</summary>
public sealed class BazaarSortDialog : DialogBase
{
    public void CreateToggle(string label, bool isOn, Action<bool> onChange)
    {
        var node = _toggleBase.Copy(_content);
        node.Active = true;
        node.Find("Label")!.Get<Label>()!.Text = label;
        var toggle = node.Get<Toggle>()!;
        toggle.IsOn = isOn;
        toggle.Change.Add(value =>
        {
            if (value)
                SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.SELECT);
            onChange(value);
        });
    }

    /// <summary>The heading stands above as many switches as there are.</summary>
    public IEnumerator<Wait> FixLogoPos()
    {
        yield return Wait.Frame;
        _logoRT.Position = _logoRT.Position with { Y = _content.Height / 2 + 10 };
    }

    [Bound]
    private Node _content = null!,
        _toggleBase = null!,
        _logoRT = null!;
}
