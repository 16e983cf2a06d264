using Orvane.Core;
using Orvane.Extensions;
using Orvane.Util;
using Orvane.VO;

namespace Scenes.Shop;

// Who keeps the shop, and what he says.
public sealed partial class ShopScreen
{
    private const float secondsToRead = 4;

    [Bound]
    private Figure _owner = null!;

    [Bound]
    private Label _ownerNameText = null!,
        _speechText = null!;

    [Bound]
    private Animator _balloon = null!;

    private int lines;

    private void ShowOwner(NpcMasterVO owner)
    {
        _ownerNameText.Text = owner.name;
        _owner.WhenLoaded<FigureSheet>(owner.FaceSceneIconPath, sheet =>
        {
            _owner.Sheet = sheet;
            _owner.Play(FaceSceneAnimator.cACTION_STORY02, loop: true);
        });
    }

    private void Say(string line) => StartRoutine(Speak(line, ++lines));

    /// <summary>The last thing that he said stays for its whole time.</summary>
    private IEnumerator<Wait> Speak(string line, int number)
    {
        // Each sentence begins a line of its own.
        _speechText.Text = line.Replace("。", "。\n").Replace("？ ", "？\n").TrimEnd();
        _balloon.Node.Active = true;
        _balloon.PlayInAnimation();
        yield return Wait.Seconds(secondsToRead);
        if (number == lines)
            _balloon.PlayOutAnimation();
    }
}
