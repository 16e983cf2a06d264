using Orvane.Util;
using Orvane.VO;

namespace Scenes.MageWars;

/// <summary>Some whose crystals can be reached tonight.</summary>
public sealed class MageWarsRandomList : Component
{
    public Animator animator => Get<Animator>()!;

    /// <param name="onClick">Gets whoever was chosen.</param>
    public void Initialize(List<RankingVO> targets, Action<RankingVO> onClick)
    {
        (this.targets, this.onClick) = (targets, onClick);
        foreach (var (place, slot) in _playerInfoList.Index())
        {
            slot.Node.Active = place < targets.Count;
            if (slot.Node.Active)
                slot.Iniaitlize(targets[place]);
        }
    }

    public void OnClick(int index)
    {
        if (_playerInfoList[index].Node.Active)
            onClick?.Invoke(targets[index]);
        else
            Utils.LogError("有効な状態でないボタンがタップされました");
    }

    // Content would find the button's own method by that name.
    private void OnClickTarget(int index) => OnClick(index);

    [Bound]
    private List<MageWarsPlayerInfo> _playerInfoList = [];

    private List<RankingVO> targets = [];
    private Action<RankingVO>? onClick;
}
