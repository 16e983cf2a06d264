using Orvane.Util;
using Orvane.VO;

namespace Scenes.MageWars;

/// <summary>Some whose crystals can be reached tonight.</summary>
public sealed class MageWarsRandomList : Component
{
    public Animator animator => Get<Animator>()!;

    /// <param name="onClick">Gets the public number and the force of whoever was chosen.</param>
    public void Initialize(List<RankingVO> targets, Action<string, int> onClick)
    {
        _onClick = onClick;
        foreach (var (place, slot) in _playerInfoList.Index())
        {
            slot.Node.Active = place < targets.Count;
            if (slot.Node.Active)
                slot.Iniaitlize(targets[place]);
        }
    }

    public void OnClick(int index)
    {
        var slot = _playerInfoList[index];
        if (slot.Node.Active)
            _onClick?.Invoke(slot.displayId, slot.group);
        else
            Utils.LogError("有効な状態でないボタンがタップされました");
    }

    // Content would find the button's own method by that name.
    private void OnClickTarget(int index) => OnClick(index);

    [Bound]
    private List<MageWarsPlayerInfo> _playerInfoList = [];

    private Action<string, int>? _onClick;
}
