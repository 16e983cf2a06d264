using Orvane.Extensions;

namespace Orvane.VO;

/// <summary>A draw of the past.</summary>
public class GachaHistoryVO
{
    public string picked_at;
    public List<GachaHistoryItemVO> items;

    public DateTime pickAtTime => picked_at.ToDateTime(default);
}
