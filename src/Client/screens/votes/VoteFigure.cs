using Orvane.Core;
using Orvane.VO;

namespace Scenes.Vote;

/// <summary>Somebody who stands for the vote, in person.</summary>
public sealed class VoteFigure : Component
{
    /// <summary>Smiles at whoever may vote for him.</summary>
    public void ShowPortrait(VoteMasterVO candidate) => Show(candidate.fighter?.face_scene_image_path_none_torn, "story_02");

    /// <param name="isFirst">He is glad about it.</param>
    public void ShowChip(VoteMasterVO candidate, bool isFirst) =>
        Show(candidate.fighter is { } fighter ? UnitMasterVO.ChipPath(fighter.code, false) : null, isFirst ? "win_R" : "wait_R");

    private string shown = "";

    private void Show(string? path, string clip)
    {
        if (shown == path + clip)
            return;
        shown = path + clip;
        var figure = Get<Figure>()!;
        figure.Enabled = false;
        figure.WhenLoaded<FigureSheet>(path ?? "", sheet =>
        {
            figure.Sheet = sheet;
            figure.Enabled = true;
            figure.Play(clip, loop: true);
        });
    }
}
