/*
 * Shows the name, position, size and scale of some nodes as text. LogCreate makes one line from
 * the template for each node and keeps the two as a pair; OnUpdate then writes the node's present
 * values into its line again.
 */
namespace Orvane.LocalDebug;

/// <summary>Where some objects are and how large, as they move.</summary>
public sealed class DebugMenu : Component
{
    /// <summary>Only the first call makes lines.</summary>
    public void LogCreate(List<Node> rectTransformList)
    {
        // A later call with other nodes changes nothing. An empty first list makes no lines, so
        // the next call can still make them.
        if (logObjList.Count > 0)
            return;
        foreach (var target in rectTransformList)
        {
            var line = _logObjPrefab.Create<UntiDebugInfo>(_holder);
            line.DisplayDebugInfo(target);
            logObjList.Add((line, target));
        }
    }

    public void OnCloseButton() => Node.Active = false;

    protected override void OnUpdate()
    {
        // A node may be gone while its line remains; the line then keeps the last values that it
        // showed.
        foreach (var (line, target) in logObjList)
            if (target != null)
                line.DisplayDebugInfo(target);
    }

    [Bound]
    private Template _logObjPrefab = null!;

    [Bound]
    private Node _holder = null!;

    private readonly List<(UntiDebugInfo Line, Node Target)> logObjList = [];
}

public sealed class UntiDebugInfo : Component
{
    public void DisplayDebugInfo(Node targetTransform)
    {
        _objectNameText.Text = targetTransform.Name;
        _posXText.Text = $"Pos X : {targetTransform.Position.X}";
        _posYText.Text = $"Pos Y : {targetTransform.Position.Y}";
        _widthText.Text = $"Width : {targetTransform.Width}";
        _heightText.Text = $"Height : {targetTransform.Height}";
        _scaleXText.Text = $"Scale X : {targetTransform.Scale.X}";
        _scaleYText.Text = $"Scale Y : {targetTransform.Scale.Y}";
    }

    [Bound]
    private Label _objectNameText = null!,
        _posXText = null!,
        _posYText = null!,
        _widthText = null!,
        _heightText = null!,
        _scaleXText = null!,
        _scaleYText = null!;
}
