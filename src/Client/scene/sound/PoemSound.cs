using Orvane.Core;

namespace Orvane.Sound;

/// <summary>The effects of a poem, which its clips call by their places: <c>call PlaySe(0) @1.2</c>.</summary>
public class PoemSound : Component
{
    public void PlaySe(int num)
    {
        if (CheckSe(num))
            SoundManager.Instance.PlaySE(new SEData(_seDatas[num], null));
    }

    /// <summary>Whether the poem has a sound at that place; what is wrong there is logged.</summary>
    public bool CheckSe(int num)
    {
        string? fault =
            num < 0 || num >= _seDatas.Count ? "リストに存在しない番号を指定しています"
            : _seDatas[num].Length == 0 ? $"リスト[{num}]がnullです"
            : null;
        if (fault is not null)
            Log.Warning(fault);
        return fault is null;
    }

    /// <summary>The names of the poem's sounds.</summary>
    [Bound]
    private List<string> _seDatas = [];
}
