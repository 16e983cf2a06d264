using System.Numerics;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Shared;

/// <summary>A window that opens at its button, on the side that has room for it, and is full of switches.</summary>
public abstract class Balloon : Component, IUnfolds
{
    public bool isShowWindow => _windowGO.Active;

    public void Show()
    {
        _beforeShow?.Invoke();
        _windowGO.Active = true;
        ChooseSide();
    }

    public void Hide() => _windowGO.Active = false;

    public bool FoldUp()
    {
        bool wasOpen = isShowWindow;
        Hide();
        return wasOpen;
    }

    /// <summary>Tells why a force cannot be chosen.</summary>
    public void DisableGroupFilter(int groupCode) =>
        ShortMessage.Show(UnitMasterVO.groupLabelDic[groupCode] + "勢力は使用が制限されています");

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

    /// <summary>Points at the button.</summary>
    [Bound(Optional = true)]
    private Node? _tail;

    /// <summary>How much of the window's height lies off the screen.</summary>
    private float Hidden
    {
        get
        {
            var area = _windowGO.Rect;
            float edge = Stage.DesignSize.Y / 2;
            return Math.Max(0, _windowGO.ToStage(new(0, area.Top)).Y - edge)
                + Math.Max(0, -edge - _windowGO.ToStage(new(0, area.Bottom)).Y);
        }
    }

    /// <summary>Its template lets it open upwards or downwards; where that leads off the screen, it opens the other way.</summary>
    private void ChooseSide()
    {
        float hidden = Hidden;
        if (hidden == 0)
            return;
        TurnOver();
        if (Hidden >= hidden)
            TurnOver();
    }

    private void TurnOver()
    {
        Mirror(_windowGO);
        _windowGO.Pivot = _windowGO.Pivot with { Y = 1 - _windowGO.Pivot.Y };
        if (_tail == null)
            return;
        Mirror(_tail);
        _tail.Scale *= new Vector2(1, -1);
    }

    private static void Mirror(Node node)
    {
        var (min, max) = node.Anchors;
        node.Anchors = (min with { Y = 1 - max.Y }, max with { Y = 1 - min.Y });
        node.Position *= new Vector2(1, -1);
    }
}
