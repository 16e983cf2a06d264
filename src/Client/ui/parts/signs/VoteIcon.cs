using Orvane.VO;

namespace Scenes.Shared.Icon;

/// <summary>The picture of something that players vote for. Nothing opens it.</summary>
public sealed class VoteIcon : LoadingIcon
{
    public void Set(string targetVoteCode) => SetByPath(MasterVO.Instance.VoteMasterDic[targetVoteCode].VoteIconPath);

    public void SetByPath(string path) => Load(_voteIconRawImage, path);

    [Bound]
    private Image _voteIconRawImage = null!;
}
