using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Shared;

/// <summary>A place for a portrait, which is made when it is first needed.</summary>
public sealed class ProfileFaceIconCreator : Component
{
    public ProfileFaceIcon? faceIcon { get; private set; }

    public void Create(PlayerVOBase playerVOBase, bool showRank) => Make().Initialize(playerVOBase, showRank);

    public void Create(RankingVO rakingVO, bool showRank) => Make().Initialize(rakingVO, showRank);

    private ProfileFaceIcon Make()
    {
        if (faceIcon == null)
        {
            faceIcon = Dialogs.New<ProfileFaceIcon>(Node);
            // A crown that stands on the portrait stays in sight.
            faceIcon.Node.Index = 0;
        }
        return faceIcon;
    }
}
